/*
 * Turns JSON text into a tree of values that remember their file and line, so that errors can
 * point at the source. Parse runs a Utf8JsonReader over the text and Read builds the tree
 * recursively, while Lines turns byte positions into line numbers. Nothing is converted at that
 * stage: the As methods check kind and form only when a caller asks, and throw a ContentError at
 * the value's own line. Values cannot be changed after they are made; Part, Repeated and With give
 * new lists that share the old items.
 */
using System.Globalization;
using System.Text;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Empty is a written null, and Truth covers both true and false.
/// </summary>
internal enum TextKind { Empty, Truth, Number, Text, List, Group }

/// <summary>A value as it stands in a text source (JSON with comments), with its place, so that mistakes can be pointed at.</summary>
internal sealed class DataText
{
    public required string File { get; init; }
    public required int Line { get; init; }
    public required TextKind Kind { get; init; }
    /// <summary>Text, number or truth as written.</summary>
    public string Raw { get; private init; } = "";
    public IReadOnlyList<DataText> Items { get; private init; } = [];
    /// <summary>
    /// A list keeps the members in the order of the source.
    /// </summary>
    public IReadOnlyList<(string Name, DataText Value)> Members { get; private init; } = [];

    /// <summary>
    /// Null means that the member is missing or that this is no group. A member written as null
    /// comes back as a value of kind Empty.
    /// </summary>
    public DataText? this[string name]
    {
        get
        {
            foreach ((string member, DataText value) in Members)
                if (member == name) return value;
            return null;
        }
    }

    /// <summary>A member's name as a value of its own, at the member's place.</summary>
    public DataText Named(string name, bool isNumber = false) =>
        new() { File = File, Line = Line, Kind = isNumber ? TextKind.Number : TextKind.Text, Raw = name };

    /// <summary>Some neighbours of a list.</summary>
    public DataText Part(int start, int count) => new() { File = File, Line = Line, Kind = TextKind.List, Items = [.. Items.Skip(start).Take(count)] };
    /// <summary>
    /// The list holds this same value count times, not copies of it.
    /// </summary>
    public DataText Repeated(int count) => new() { File = File, Line = Line, Kind = TextKind.List, Items = [.. Enumerable.Repeat(this, count)] };
    /// <summary>The list with one more number.</summary>
    public DataText With(string number) =>
        new() { File = File, Line = Line, Kind = TextKind.List, Items = [.. Items, Named(number, isNumber: true)] };

    public ContentError Error(string sentence) => new(File, Line, sentence);

    public string AsText() => Kind == TextKind.Text ? Raw : throw Error($"a text in quotes belongs here, not {this}");
    public bool AsTruth() => Kind == TextKind.Truth ? Raw == "true" : throw Error($"true or false belongs here, not {this}");

    /// <summary>
    /// The invariant culture keeps 0.5 the same number on a machine that writes decimals with a
    /// comma.
    /// </summary>
    public double AsNumber() => Kind == TextKind.Number && double.TryParse(Raw, NumberStyles.Float, CultureInfo.InvariantCulture, out double number)
        ? number
        : throw Error($"a number belongs here, not {this}");

    public float[] AsNumbers(int atLeast, int atMost)
    {
        // A lone number passes for a list of one, but only where one is enough: 5 is taken for 1
        // to 3 numbers and refused for exactly 2.
        if (Kind == TextKind.Number && atLeast == 1) return [(float)AsNumber()];
        string count = atLeast == atMost ? $"{atLeast}" : $"{atLeast} to {atMost}";
        if (Kind != TextKind.List || Items.Count < atLeast || Items.Count > atMost) throw Error($"a list of {count} numbers belongs here, not {this}");
        // An item that is no number throws at its own line, not at that of the list.
        return [.. Items.Select(static item => (float)item.AsNumber())];
    }

    /// <summary>As it would be written without comments and blanks.</summary>
    public string ToJson() => Kind switch
    {
        TextKind.Empty => "null",
        TextKind.Text => JsonSerializer.Serialize(Raw),
        TextKind.List => $"[{string.Join(',', Items.Select(static item => item.ToJson()))}]",
        TextKind.Group => $"{{{string.Join(',', Members.Select(static member => $"{JsonSerializer.Serialize(member.Name)}:{member.Value.ToJson()}"))}}}",
        _ => Raw,
    };

    /// <summary>
    /// Meant for error messages, so it stays within 40 characters: longer JSON is cut to 37 and
    /// three dots.
    /// </summary>
    public override string ToString()
    {
        string json = ToJson();
        return json.Length <= 40 ? json : $"{json[..37]}...";
    }

    public static DataText Parse(string file, string text)
    {
        // The reader reports positions in UTF-8 bytes, so Lines must count in these same bytes and
        // not in the characters of the string.
        byte[] bytes = Encoding.UTF8.GetBytes(text);
        Utf8JsonReader reader = new(bytes, new JsonReaderOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
        Lines lines = new(bytes);
        try
        {
            reader.Read();
            DataText whole = Read(ref reader, file, lines);
            reader.Read(); // anything after the end is a mistake
            return whole;
        }
        catch (JsonException mistake)
        {
            // The exception counts lines from zero, while people and editors count from one. Its
            // message ends with a position of its own, which is cut off because file and line
            // already stand in front. A ContentError from Read passes by this catch unchanged.
            throw new ContentError(file, (int)(mistake.LineNumber ?? 0) + 1, $"this cannot be read: {mistake.Message.Split(" LineNumber")[0]}");
        }
    }

    /// <summary>
    /// Expects the reader on the first token of a value and leaves it on the last one, which the
    /// loops for groups and lists rely on. The reader is a struct that moves on, so it must go by
    /// ref; a copy would leave the caller's position behind.
    /// </summary>
    private static DataText Read(ref Utf8JsonReader reader, string file, Lines lines)
    {
        // Taken before the parts are read, since Lines cannot go back.
        int line = lines.At(reader.TokenStartIndex);
        switch (reader.TokenType)
        {
            case JsonTokenType.StartObject:
                List<(string, DataText)> members = [];
                while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
                {
                    string name = reader.GetString()!;
                    int at = lines.At(reader.TokenStartIndex);
                    // The JSON reader lets repeated names pass, and the indexer would find only
                    // the first, so they are refused here.
                    if (members.Exists(member => member.Item1 == name)) throw new ContentError(file, at, $"'{name}' stands here twice");
                    // Steps from the name to the first token of its value, where the nested call
                    // must begin.
                    reader.Read();
                    members.Add((name, Read(ref reader, file, lines)));
                }
                return new DataText { File = file, Line = line, Kind = TextKind.Group, Members = members };
            case JsonTokenType.StartArray:
                List<DataText> items = [];
                while (reader.Read() && reader.TokenType != JsonTokenType.EndArray) items.Add(Read(ref reader, file, lines));
                return new DataText { File = file, Line = line, Kind = TextKind.List, Items = items };
            case JsonTokenType.Number:
                // Kept as written, so ToJson gives back 1.50 and not 1.5; AsNumber parses it on
                // demand.
                return new DataText { File = file, Line = line, Kind = TextKind.Number, Raw = Encoding.UTF8.GetString(reader.ValueSpan) };
            case JsonTokenType.True or JsonTokenType.False:
                return new DataText { File = file, Line = line, Kind = TextKind.Truth, Raw = reader.GetBoolean() ? "true" : "false" };
            case JsonTokenType.Null:
                return new DataText { File = file, Line = line, Kind = TextKind.Empty };
            default:
                return new DataText { File = file, Line = line, Kind = TextKind.Text, Raw = reader.GetString()! };
        }
    }

    /// <summary>Counts lines as the reader moves on.</summary>
    private sealed class Lines(byte[] text)
    {
        /// <summary>
        /// Byte index up to which line breaks are counted, and the line reached there.
        /// </summary>
        private int counted, line = 1;

        /// <summary>
        /// Indexes must not go down, as only the bytes since the last call are searched; a smaller
        /// one would give a negative length and throw. If a brace at 0 is followed by a line break
        /// and a name at 2, the answers are 1 and then 2.
        /// </summary>
        public int At(long index)
        {
            line += text.AsSpan(counted, (int)index - counted).Count((byte)'\n');
            counted = (int)index;
            return line;
        }
    }
}
