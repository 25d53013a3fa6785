using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization.Metadata;
using System.Text.RegularExpressions;

namespace KamoKIDS.Utils;

/// <summary>
/// Records as JSON by their public fields. Reading is forgiving: what the text lacks, or has as null, keeps the record's own
/// default; what the record does not know is passed over.
/// </summary>
public static partial class FieldJson
{
    private const int MOST_MISTAKES = 100;

    [OutlivesRuns] private static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepDefaults, FillTexts } },
    };

    /// <exception cref="JsonException">The text is no such record.</exception>
    public static T? Read<T>(string text) => JsonSerializer.Deserialize<T>(text, options);
    public static string Write<T>(T record) => JsonSerializer.Serialize(record, options);

    /// <summary>
    /// For what a service sends: one bad value costs that value, or the entry of the list in which it stands, and never the whole record.
    /// Entries that are null are left out.
    /// </summary>
    /// <exception cref="JsonException">The text is no JSON, says something twice, or hardly anything in it fits.</exception>
    public static T? ReadWhatFits<T>(string text)
    {
        try
        {
            if (!text.Contains("null", StringComparison.Ordinal)) return Read<T>(text);
        }
        catch (JsonException exception) when (exception.Path is { Length: > 1 }) { }
        JsonNode? whole = JsonNode.Parse(text, documentOptions: new JsonDocumentOptions { AllowDuplicateProperties = false });
        DropNulls(whole);
        for (int mistakes = 0; ; mistakes++)
        {
            try { return whole.Deserialize<T>(options); }
            catch (JsonException exception) when (mistakes < MOST_MISTAKES && Drop(whole, exception.Path ?? ""))
            {
                KamoLogger.LogWarning($"A value does not fit and is left out: {exception.Path}");
            }
        }
    }

    private static void DropNulls(JsonNode? node)
    {
        if (node is JsonObject record)
            foreach ((_, JsonNode? member) in record) DropNulls(member);
        if (node is not JsonArray list) return;
        list.RemoveAll(static entry => entry is null);
        foreach (JsonNode? entry in list) DropNulls(entry);
    }

    /// <summary>Takes out the innermost entry of a list on the way to this place, or else the place itself.</summary>
    private static bool Drop(JsonNode? whole, string path)
    {
        JsonNode? node = whole;
        Action? drop = null;
        bool isEntry = false;
        foreach (Match step in Step().Matches(path))
        {
            if (node is JsonArray list && int.TryParse(step.Groups[2].Value, out int index) && index < list.Count)
            {
                node = list[index];
                (drop, isEntry) = (() => list.RemoveAt(index), true);
            }
            else if (node is JsonObject record && (step.Groups[1].Value + step.Groups[3].Value) is var name && record.ContainsKey(name))
            {
                node = record[name];
                if (!isEntry) drop = () => record.Remove(name);
            }
            else break;
        }
        drop?.Invoke();
        return drop is not null;
    }

    [GeneratedRegex(@"\.([^.\[]+)|\[(\d+)\]|\['([^']*)'\]")]
    private static partial Regex Step();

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
