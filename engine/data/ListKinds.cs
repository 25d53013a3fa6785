/*
 * Turns lists, arrays and maps in scene data into bytes and back, handing items, keys and values
 * to the kinds of their own types. The static For methods decide whether a type is taken and
 * answer null when it is not. Write puts a count first and then the entries in order, and Read
 * must take them back in that same sequence. A bad entry is recorded through DataWriter.Try and
 * the others still follow, so bytes written alongside an error may not be readable.
 */
using System.Collections;
using System.Text.Json.Nodes;

namespace Engine;

/// <summary>Several values in their order.</summary>
internal sealed class ListKind(Type item, bool isArray) : DataKind
{
    private static readonly Type[] lists = [typeof(List<>), typeof(IList<>), typeof(IReadOnlyList<>), typeof(IReadOnlyCollection<>), typeof(ICollection<>), typeof(IEnumerable<>)];

    private readonly DataKind kind = Of(item) ?? throw new NotSupportedException($"Scene data cannot hold a list of {item.Name}");

    public static ListKind? For(Type type)
    {
        if (type.IsArray && type.GetArrayRank() == 1) return Of(type.GetElementType()!) is null ? null : new ListKind(type.GetElementType()!, isArray: true);
        // The listed interfaces can be taken because the List<T> that Read makes is assignable to
        // them.
        if (!type.IsGenericType || !lists.Contains(type.GetGenericTypeDefinition())) return null;
        Type item = type.GetGenericArguments()[0];
        return Of(item) is null ? null : new ListKind(item, isArray: false);
    }

    public override void Write(DataText text, DataWriter to)
    {
        if (text.Kind != TextKind.List) throw text.Error($"a list in [ ] belongs here, not {text}");
        to.WriteCount(text.Items.Count);
        foreach (DataText one in text.Items) to.Try(one, () => kind.Write(one, to));
    }

    public override object? Read(DataReader from)
    {
        int count = from.ReadCount();
        if (isArray)
        {
            Array array = Array.CreateInstance(item, count);
            for (int i = 0; i < count; i++) array.SetValue(kind.Read(from), i);
            return array;
        }
        // The count is only the capacity here: the list starts empty and Add fills it, while the
        // array above has its full length at once and is set by index.
        IList list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(item), count)!;
        for (int i = 0; i < count; i++) list.Add(kind.Read(from));
        return list;
    }

    public override JsonObject Describe(DataSchema schema) => DataSchema.List(kind.Describe(schema));
}

/// <summary>Values found by a text, a number or a choice.</summary>
internal sealed class MapKind(Type key, Type value) : DataKind
{
    private readonly DataKind keys = Of(key)!, values = Of(value)!;

    public static MapKind? For(Type type)
    {
        if (!type.IsGenericType || !(type.GetGenericTypeDefinition() is { } form
            && (form == typeof(Dictionary<,>) || form == typeof(IDictionary<,>) || form == typeof(IReadOnlyDictionary<,>)))) return null;
        Type[] parts = type.GetGenericArguments();
        // Keys are limited to what a name in { } can spell. If the values' type has no kind, the
        // map as a whole is refused.
        return (parts[0] == typeof(string) || parts[0] == typeof(int) || parts[0].IsEnum) && Of(parts[1]) is not null ? new MapKind(parts[0], parts[1]) : null;
    }

    public override void Write(DataText text, DataWriter to)
    {
        if (text.Kind != TextKind.Group) throw text.Error($"names with values in {{ }} belong here, not {text}");
        to.WriteCount(text.Members.Count);
        foreach ((string name, DataText one) in text.Members)
        {
            to.Try(one, () =>
            {
                // The key's kind writes from a DataText, so the bare name is turned into one,
                // marked as a number for int keys because their kind asks for AsNumber.
                keys.Write(one.Named(name, isNumber: key == typeof(int)), to);
                values.Write(one, to);
            });
        }
    }

    public override object? Read(DataReader from)
    {
        int count = from.ReadCount();
        IDictionary map = (IDictionary)Activator.CreateInstance(typeof(Dictionary<,>).MakeGenericType(key, value), count)!;
        // Arguments are evaluated from left to right, so the key is read before its value, as
        // Write put them. Add throws if two entries yield the same key.
        for (int i = 0; i < count; i++) map.Add(keys.Read(from)!, values.Read(from));
        return map;
    }

    public override JsonObject Describe(DataSchema schema)
    {
        JsonObject map = new() { ["type"] = "object", ["additionalProperties"] = values.Describe(schema) };
        if (key.IsEnum) map["propertyNames"] = keys.Describe(schema);
        return map;
    }
}
