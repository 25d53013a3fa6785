/*
 * Builds one JSON object at a time in a text that all callers share. The order is Reset,
 * AddObjectStart, the pairs, AddObjectEnd and then GetJsonString, as CreateFromDictionary does it.
 * Because that method resets the shared text, calling it while another object is being built
 * discards what was written. AppendText touches only the builder it is given, so KamoPulseWrapper
 * can use it for its request body.
 */
using System.Globalization;
using System.Text;

namespace KamoKIDS.KamoPulsePackage;

/// <summary>Writes objects for the event service: without spaces, and every value as a text.</summary>
public static class StaticJsonBuilder
{
    private const int STRING_BUILDER_LENGTH = 256;

    private sealed class State
    {
        public readonly StringBuilder Text = new(STRING_BUILDER_LENGTH);
        /// <summary>
        /// True while the open object has no key yet; AddKey then leaves out the comma.
        /// </summary>
        public bool IsFirst = true;
    }

    private static readonly PerRun<State> state = new();

    public static void Reset()
    {
        state.Value.Text.Clear();
        state.Value.IsFirst = true;
    }

    public static void AddObjectStart()
    {
        state.Value.Text.Append('{');
        state.Value.IsFirst = true;
    }

    public static void AddObjectEnd() => state.Value.Text.Append('}');

    public static void AddKey(string key)
    {
        if (!state.Value.IsFirst) state.Value.Text.Append(',');
        state.Value.IsFirst = false;
        // The key is not escaped, so it must hold no quotes, backslashes or control characters.
        state.Value.Text.Append('"').Append(key).Append("\":");
    }

    public static void AddKeyValuePair(string key, string? value)
    {
        // A null leaves out the key as well: a = "1" and b = null give {"a":"1"}.
        if (value is null) return;
        AddKey(key);
        AppendText(state.Value.Text, value);
    }

    public static void AddKeyValuePair(string key, long? value)
    {
        if (value is not { } number) return;
        AddKey(key);
        state.Value.Text.Append(CultureInfo.InvariantCulture, $"\"{number}\"");
    }

    /// <param name="json">Written as it is.</param>
    public static void AddJsonString(string key, string? json)
    {
        if (json is null) return;
        AddKey(key);
        state.Value.Text.Append(json);
    }

    public static string CreateFromDictionary(IReadOnlyDictionary<string, string?> pairs)
    {
        Reset();
        AddObjectStart();
        foreach ((string key, string? value) in pairs) AddKeyValuePair(key, value);
        AddObjectEnd();
        return GetJsonString();
    }

    public static string GetJsonString() => state.Value.Text.ToString();

    /// <summary>Labels and errors come from elsewhere: one bare quote would spoil a whole batch.</summary>
    internal static void AppendText(StringBuilder text, string value)
    {
        text.Append('"');
        foreach (char sign in value)
        {
            if (sign is '"' or '\\') text.Append('\\').Append(sign);
            else if (sign < ' ') text.Append(CultureInfo.InvariantCulture, $"\\u{(int)sign:x4}");
            else text.Append(sign);
        }
        text.Append('"');
    }
}
