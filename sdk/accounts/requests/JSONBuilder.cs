using System.Globalization;
using System.Text;

namespace KamoKIDS.Subscription;

/// <summary>Writes an object as the identity service expects it: its keys in the order in which they came, a space behind each colon and comma.</summary>
public sealed class JSONBuilder
{
    private readonly OrderedDictionary<string, object?> data = [];

    public JSONBuilder AddKeyValue(string key, object? value)
    {
        data[key] = value;
        return this;
    }

    public JSONBuilder AddKeyList(string key, IReadOnlyList<object?> values) => AddKeyValue(key, values);
    public JSONBuilder AddKeyObject(string key, IReadOnlyDictionary<string, object?> members) => AddKeyValue(key, members);

    public string Build()
    {
        StringBuilder text = new();
        Write(text, data);
        return text.ToString();
    }

    private static void Write(StringBuilder text, object? value)
    {
        switch (value)
        {
            case null: text.Append("null"); break;
            case string words: WriteText(text, words); break;
            case bool truth: text.Append(truth ? "true" : "false"); break;
            case IEnumerable<KeyValuePair<string, object?>> members:
                WriteAll(text, '{', members, '}', static (text, member) =>
                {
                    WriteText(text, member.Key);
                    text.Append(": ");
                    Write(text, member.Value);
                });
                break;
            case IEnumerable<object?> values: WriteAll(text, '[', values, ']', Write); break;
            default: text.Append(Convert.ToString(value, CultureInfo.InvariantCulture)); break;
        }
    }

    private static void WriteAll<T>(StringBuilder text, char start, IEnumerable<T> parts, char end, Action<StringBuilder, T> write)
    {
        text.Append(start);
        bool isFirst = true;
        foreach (T part in parts)
        {
            if (!isFirst) text.Append(", ");
            isFirst = false;
            write(text, part);
        }
        text.Append(end);
    }

    private static void WriteText(StringBuilder text, string words) =>
        text.Append('"').Append(words.Replace("\\", "\\\\").Replace("\"", "\\\"").Replace("\n", "\\n").Replace("\r", "\\r").Replace("\t", "\\t").Replace("\b", "\\b").Replace("\f", "\\f")).Append('"');
}
