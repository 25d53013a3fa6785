using System.Collections.Concurrent;
using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace KamoKIDS.Utils;

/// <summary>
/// The game's saved records as JSON: their public members in the order of declaration, absent ones as null, enumeration values as
/// numbers but as names where they are the keys of a map, and fractions always with a point. Keys that this version of the game does
/// not know are passed over.
/// </summary>
public static class RecordJson
{
    [OutlivesRuns] private static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new FloatForm(), new DoubleForm(), new NamedMaps() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { FieldJson.KeepDefaults } },
    };

    [OutlivesRuns] private static readonly ConcurrentDictionary<Type, bool> rehearsed = new();

    /// <exception cref="JsonException">The text is no such record.</exception>
    public static T? Read<T>(string text) => JsonSerializer.Deserialize<T>(text, options);
    public static string Write<T>(T record) => JsonSerializer.Serialize(record, options);

    /// <summary>The first record of a kind takes several frames to write: this has it rehearsed beside the game.</summary>
    public static void Rehearse<T>() where T : new()
    {
        if (rehearsed.TryAdd(typeof(T), true)) MainThread.RunBeside(static () => Write(new T()));
    }

    private static void WriteNumber(Utf8JsonWriter writer, string digits) => writer.WriteRawValue(digits.AsSpan().ContainsAny('.', 'E') ? digits : digits + ".0");

    private sealed class FloatForm : JsonConverter<float>
    {
        public override float Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetSingle();
        public override void Write(Utf8JsonWriter writer, float value, JsonSerializerOptions options) => WriteNumber(writer, value.ToString("R", CultureInfo.InvariantCulture));
    }

    private sealed class DoubleForm : JsonConverter<double>
    {
        public override double Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetDouble();
        public override void Write(Utf8JsonWriter writer, double value, JsonSerializerOptions options) => WriteNumber(writer, value.ToString("R", CultureInfo.InvariantCulture));
    }

    /// <summary>Maps whose keys are the names of an enumeration.</summary>
    private sealed class NamedMaps : JsonConverterFactory
    {
        public override bool CanConvert(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Dictionary<,>) && type.GenericTypeArguments[0].IsEnum;
        public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
            (JsonConverter)Activator.CreateInstance(typeof(NamedMap<,>).MakeGenericType(type.GenericTypeArguments))!;
    }

    private sealed class NamedMap<TKey, TValue> : JsonConverter<Dictionary<TKey, TValue>> where TKey : struct, Enum
    {
        public override Dictionary<TKey, TValue> Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            if (reader.TokenType != JsonTokenType.StartObject) throw new JsonException("this is no map");
            Dictionary<TKey, TValue> map = [];
            while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
            {
                bool isKnown = Enum.TryParse(reader.GetString(), out TKey key);
                reader.Read();
                if (!isKnown) reader.Skip();
                else if (JsonSerializer.Deserialize<TValue>(ref reader, options) is { } value) map[key] = value;
            }
            return map;
        }

        public override void Write(Utf8JsonWriter writer, Dictionary<TKey, TValue> map, JsonSerializerOptions options)
        {
            writer.WriteStartObject();
            foreach ((TKey key, TValue value) in map)
            {
                writer.WritePropertyName(key.ToString());
                JsonSerializer.Serialize(writer, value, options);
            }
            writer.WriteEndObject();
        }
    }
}
