using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace KamoKIDS.Utils;

/// <summary>
/// The game's saved records as JSON: their public members in the order of declaration, absent ones as null, enumeration values as
/// numbers but as names where they are the keys of a map, and fractions always with a point.
/// </summary>
public static class RecordJson
{
    [OutlivesRuns] private static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new FloatForm(), new DoubleForm() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { FieldJson.KeepDefaults } },
    };

    /// <exception cref="JsonException">The text is no such record.</exception>
    public static T? Read<T>(string text) => JsonSerializer.Deserialize<T>(text, options);
    public static string Write<T>(T record) => JsonSerializer.Serialize(record, options);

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
}
