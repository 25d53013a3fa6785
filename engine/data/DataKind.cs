using System.Collections.Concurrent;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>Everything about one type of value in scene data: how it is written in text, how it is built and read, what editors should know.</summary>
internal abstract class DataKind
{
    [OutlivesRuns] private static readonly ConcurrentDictionary<Type, DataKind?> known = new();

    /// <summary>Checks a value and writes its built form.</summary>
    public abstract void Write(DataText text, DataWriter to);
    public abstract object? Read(DataReader from);
    /// <summary>What a JSON schema says of it.</summary>
    public abstract JsonObject Describe(DataSchema schema);

    /// <summary>None for types that scene data cannot set.</summary>
    public static DataKind? Of(Type type) => known.TryGetValue(type, out DataKind? kind) ? kind : known.GetOrAdd(type, Find);

    private static DataKind? Find(Type type)
    {
        if (Nullable.GetUnderlyingType(type) is { } inner) return Of(inner) is { } value ? new OptionalKind(value) : null;
        if (type.IsEnum) return new EnumKind(type);
        if (PlainKind.For(type) is { } plain) return plain;
        if (type == typeof(Signal) || type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Signal<>)) return new SignalKind(type);
        if (Attribute.GetCustomAttribute(type, typeof(JsonConverterAttribute)) is JsonConverterAttribute { ConverterType: { } converter }) return new JsonKind(type, converter);
        if (type == typeof(SceneObject) || type.IsAssignableTo(typeof(Component))) return new ObjectKind(type);
        if (type.IsAssignableTo(typeof(Asset))) return new AssetKind(type);
        if (ListKind.For(type) is { } list) return list;
        if (MapKind.For(type) is { } map) return map;
        if (type.IsInterface) return new ObjectKind(type);
        return type.IsAbstract || type == typeof(object) || type.IsAssignableTo(typeof(Delegate)) || type.IsPointer || type.IsByRefLike ? null : new RecordKind(type);
    }
}

/// <summary>Writes down for editors what scene text may hold. Types that occur often are described once.</summary>
internal sealed class DataSchema
{
    public JsonObject Definitions { get; } = [];

    public JsonObject Refer(string name, Func<JsonObject> describe)
    {
        if (!Definitions.ContainsKey(name))
        {
            Definitions[name] = new JsonObject(); // so that a type may contain itself
            Definitions[name] = describe();
        }
        return new JsonObject { ["$ref"] = $"#/definitions/{name}" };
    }

    public static JsonObject Type(string type) => new() { ["type"] = type };
    public static JsonObject List(JsonObject items) => new() { ["type"] = "array", ["items"] = items };

    public static JsonObject Either(params JsonObject[] forms) => new() { ["anyOf"] = new JsonArray(forms) };
}
