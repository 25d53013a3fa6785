using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace KamoKIDS.Utils;

/// <summary>
/// Records as JSON by their public fields. Reading is forgiving: what the text lacks, or has as null, keeps the record's own
/// default; what the record does not know is passed over.
/// </summary>
public static class FieldJson
{
    [OutlivesRuns] private static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepDefaults, FillTexts } },
    };

    /// <exception cref="JsonException">The text is no such record.</exception>
    public static T? Read<T>(string text) => JsonSerializer.Deserialize<T>(text, options);
    public static string Write<T>(T record) => JsonSerializer.Serialize(record, options);

    /// <summary>A member that the text has as null keeps what the record brings along.</summary>
    internal static void KeepDefaults(JsonTypeInfo type)
    {
        foreach (JsonPropertyInfo member in type.Properties)
        {
            if (member.Set is { } set && !member.PropertyType.IsValueType)
                member.Set = (record, value) =>
                {
                    if (value is not null) set(record, value);
                };
        }
    }

    private static void FillTexts(JsonTypeInfo type)
    {
        foreach (JsonPropertyInfo member in type.Properties)
            if (member.Get is { } get && member.PropertyType == typeof(string)) member.Get = record => get(record) ?? "";
    }
}
