/*
 * Carries a command name and optional text arguments between the KamoJam page and the game as
 * JSON. FromJson reads what the page sends and ToJson writes what goes to it, both by way of the
 * private fields, since the properties are kept out of the JSON.
 */
using System.ComponentModel;
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;
using KamoKIDS.Utils;

namespace KamoKIDS.Subscription.KamoJam;

/// <summary>What the KamoJam page and the game tell each other.</summary>
public sealed class KamoJamCommand
{
    [JsonInclude, JsonPropertyName("command")] private string command = "";
    [JsonInclude, JsonPropertyName("arguments")] private Dictionary<string, string>? arguments;

    [JsonConstructor] private KamoJamCommand() { }
    public KamoJamCommand(string command, Dictionary<string, string>? arguments) => (this.command, this.arguments) = (command, arguments);

    [JsonIgnore] public string Command => command;
    [JsonIgnore] public IReadOnlyDictionary<string, string>? Arguments => arguments;

    /// <summary>None for a text that is no command.</summary>
    public static KamoJamCommand? FromJson(string text)
    {
        try { return FieldJson.Read<KamoJamCommand>(text); }
        catch (JsonException) { return null; }
    }

    public string ToJson() => FieldJson.Write(this);

    public string? GetArgument(string key, string? defaultReturnValue) => arguments is not null && arguments.TryGetValue(key, out string? value) ? value : defaultReturnValue;

    public T? GetArgument<T>(string key, T? defaultValue)
    {
        string? text = GetArgument(key, null);
        // An empty text counts as missing here, while the overload above hands it back as it is.
        if (string.IsNullOrEmpty(text)) return defaultValue;
        // The invariant culture reads "1.5" alike on a device that writes decimal commas. For an
        // int, "abc" ends in the default.
        try { return (T?)TypeDescriptor.GetConverter(typeof(T)).ConvertFromString(null, CultureInfo.InvariantCulture, text); }
        catch (Exception exception) when (exception is ArgumentException or FormatException or NotSupportedException) { return defaultValue; }
    }
}
