/*
 * Turns tagged text into one flat array of letters and a table of lines over it. Read fills the
 * array; Flow then finds line ends through FindEnd, either just to measure or, when called by
 * Place, to record the lines so that PlaceLine can set positions. Cut relies on the positions and
 * line numbers Place has written, so the order is Read, Measure as often as needed, Place, and
 * then Cut if wanted. The top edge is y = 0 and y grows upwards, so lower lines have smaller
 * values.
 */
using System.Globalization;

namespace Engine;

/// <summary>How a text looks before its tags have a say.</summary>
internal record struct TextStyle(Font Font, float Size, float LineSpacing, float DigitWidth, bool HasTags, IReadOnlyList<Sprite> Sprites);

/// <summary>
/// A Space moves the pen without counting as visible width, while a Break has neither glyph nor
/// advance and ends its line.
/// </summary>
internal enum LetterKind : byte { Ink, Space, Break, Sprite }

/// <summary>Where a line may end besides spaces.</summary>
[Flags]
internal enum LineBreaks : byte { None = 0, Before = 1, After = 2 }

/// <summary>One character in its place: x from the left edge, y of its baseline from the top edge, upwards.</summary>
internal struct Letter
{
    public LetterKind Kind;
    public LineBreaks Breaks;
    public bool HasOwnColor, IsHidden;
    public Glyph? Glyph;
    public Sprite? Sprite;
    public Color Color;
    /// <summary>
    /// Kern is added before X is set, so it moves this letter and those after it. Shift moves only
    /// the ink within the advance and leaves the pen alone.
    /// </summary>
    public float Size, Advance, Kern, Shift, X, Y;
    /// <summary>Where it stands in the text, tags included.</summary>
    public int Source;
    /// <summary>
    /// Link counts from 1 and 0 means no link; Line is valid once PlaceLine has run.
    /// </summary>
    public int Line, Link;
}

/// <summary>
/// End is exclusive. Letters from End up to the next line's Start are the break or the spaces
/// swallowed there, and Width does not include them.
/// </summary>
internal record struct TextLine(int Start, int End, float Width, float Ascent, float Descent, float Baseline)
{
    public readonly float Top => Baseline + Ascent;
    public readonly float Bottom => Baseline - Descent;
}

/// <summary>
/// Reads the tags of a text, breaks it into lines and gives every character its place. It knows nothing of windows or
/// textures, so its answers are the same whether anything is drawn or not. Its lists are kept: laying out again allocates nothing.
/// </summary>
internal sealed class TextLayout
{
    /// <summary>
    /// Absorbs float rounding, so that a line measured at exactly the available width does not
    /// break or get cut.
    /// </summary>
    private const float TOLERANCE = 0.01f;
    /// <summary>
    /// Limits the search for '&gt;' after each '&lt;'; a tag that is not closed within this many
    /// characters stays text.
    /// </summary>
    private const int LONGEST_TAG = 200;

    private readonly List<string> links = [];
    /// <summary>
    /// Colors and sizes are stacks: an opening tag pushes, its closing tag pops, and the last entry
    /// applies to new letters.
    /// </summary>
    private readonly List<Color> colors = [];
    private readonly List<float> sizes = [];
    private Letter[] letters = new Letter[16];
    private TextLine[] lines = new TextLine[2];
    private TextStyle style;
    /// <summary>
    /// readCount is what Read produced; count may be higher after Cut has appended dots. Flow and
    /// FindEnd go by readCount, so the dots never take part in line breaking.
    /// </summary>
    private int count, readCount, lineCount, bold, link;
    /// <summary>
    /// A share of the font size, multiplied by each digit's own size in Add; 0 leaves digits at
    /// their natural widths.
    /// </summary>
    private float digitWidth;

    public Span<Letter> Letters => letters.AsSpan(0, count);
    public ReadOnlySpan<TextLine> Lines => lines.AsSpan(0, lineCount);
    /// <summary>
    /// Takes the number from a letter's Link, which must be above 0.
    /// </summary>
    public string Link(int number) => links[number - 1];
    /// <summary>How often texts were laid out in this run.</summary>
    public int Runs { get; private set; }

    /// <summary>Takes in a new text. Nothing has a place until <see cref="Place"/>.</summary>
    public void Read(ReadOnlySpan<char> text, in TextStyle newStyle)
    {
        style = newStyle;
        // Tag state starts afresh here, so a tag left open in one text cannot affect the next. The
        // lines keep describing the former text until Place.
        count = bold = link = 0;
        digitWidth = style.DigitWidth;
        links.Clear();
        colors.Clear();
        sizes.Clear();
        for (int i = 0; i < text.Length;)
        {
            if (text[i] == '<' && style.HasTags && TryReadTag(text[i..], i, out int length))
            {
                i += length;
                continue;
            }
            // Characters outside the basic plane take two chars, so a letter's number can differ
            // from its place in the text; Source keeps the latter. Malformed input decodes to the
            // replacement character and still moves the loop on.
            System.Text.Rune.DecodeFromUtf16(text[i..], out System.Text.Rune rune, out int used);
            Add(rune.Value, i);
            i += used;
        }
        readCount = count;
    }

    /// <summary>Breaks lines at this width and puts every character in its place.</summary>
    /// <param name="room">The width within which lines are aligned.</param>
    public Vector2 Place(float width, TextAlign align, float room)
    {
        Runs++;
        count = readCount; // without the dots of an earlier cut
        // Must come before PlaceLine, which looks up the next line's Start to know how far its own
        // letters reach.
        Vector2 size = Flow(width, isPlaced: true);
        for (int i = 0; i < lineCount; i++)
        {
            TextLine line = lines[i];
            float x = align switch { TextAlign.Left => 0, TextAlign.Right => room - line.Width, _ => (room - line.Width) / 2 };
            PlaceLine(line, i, x);
        }
        return size;
    }

    /// <summary>How large the text would be with lines of this width.</summary>
    public Vector2 Measure(float width) => Flow(width, isPlaced: false);

    /// <summary>Hides what does not fit into this height and width, with three dots in its place if wanted.</summary>
    /// <returns>The size of what is left.</returns>
    public Vector2 Cut(Vector2 room, bool hasEllipsis)
    {
        // The first line is kept even when it is taller than the room, so the result has at least
        // one line.
        int kept = 1;
        while (kept < lineCount && -lines[kept].Bottom <= room.Y + TOLERANCE) kept++;
        for (int i = 0; i < kept; i++)
        {
            // When whole lines are dropped, the last one kept gets the dots even if it fits by
            // itself.
            bool isEnd = i == kept - 1 && kept < lineCount;
            if (isEnd || lines[i].Width > room.X + TOLERANCE) CutLine(lines[i], room.X, isEnd, hasEllipsis);
        }
        // Or-ing keeps hidden what CutLine has already hidden. The dots carry the line number of
        // their neighbour and so stay visible.
        for (int i = 0; i < count; i++) letters[i].IsHidden |= letters[i].Line >= kept;
        lineCount = kept;
        float widest = 0;
        foreach (TextLine line in Lines) widest = MathF.Max(widest, line.Width);
        // CutLine does not update the stored widths, hence the limit to the room's width here.
        return new Vector2(MathF.Min(widest, room.X), -lines[kept - 1].Bottom);
    }

    /// <summary>The character at this point, or -1 beside the text.</summary>
    public int LetterAt(Vector2 point)
    {
        foreach (TextLine line in Lines)
        {
            if (point.Y > line.Top || point.Y < line.Bottom) continue;
            // The test below includes the left edge and excludes the right one, so a point on the
            // border of two adjoining letters belongs to the second.
            for (int i = line.Start; i < line.End; i++)
                if (point.X >= letters[i].X && point.X < letters[i].X + letters[i].Advance) return i;
        }
        return -1;
    }

    /// <summary>The gap between two characters that lies next to this point: before the character with this number.</summary>
    public int GapAt(Vector2 point)
    {
        // Points above the first or below the last line count towards that line, so unlike
        // LetterAt this gives an answer beside the text too.
        int number = 0;
        while (number < lineCount - 1 && point.Y < lines[number].Bottom) number++;
        TextLine line = lines[number];
        int gap = line.Start;
        while (gap < line.End && point.X > letters[gap].X + letters[gap].Advance / 2) gap++;
        return gap;
    }

    private void CutLine(in TextLine line, float width, bool isEnd, bool hasEllipsis)
    {
        Glyph dots = style.Font.GlyphOf('…');
        float size = line.End > line.Start ? letters[line.End - 1].Size : style.Size;
        float dotsWidth = hasEllipsis ? dots.Advance * size : 0;
        // Goes back from the end past spaces and past letters that leave no room for the dots.
        // Widths count from the line's first letter, so alignment plays no part.
        int last = line.End;
        while (last > line.Start && (letters[last - 1].Kind is LetterKind.Space or LetterKind.Break || letters[last - 1].X + letters[last - 1].Advance - letters[line.Start].X + dotsWidth > width + TOLERANCE)) last--;
        if (last == line.End && !isEnd) return;
        for (int i = last; i < line.End; i++) letters[i].IsHidden = true;
        if (!hasEllipsis) return;
        // A copy, because Append may replace the array. If no letter is left, the dots take the
        // place and look of the line's first one.
        Letter end = last > line.Start ? letters[last - 1] : letters[line.Start];
        Append() = end with
        {
            Kind = LetterKind.Ink, Glyph = dots, Sprite = null, Size = size, Advance = dotsWidth, Shift = 0, Kern = 0, IsHidden = false,
            X = last > line.Start ? end.X + end.Advance : end.X, Line = end.Line,
        };
    }

    private Vector2 Flow(float width, bool isPlaced)
    {
        float widest = 0, top = 0;
        int line = 0, next = 0;
        bool isLast = false;
        while (!isLast)
        {
            int start = next;
            (int end, float ink) = FindEnd(start, width, out next, out isLast);
            // An empty line still needs a height: it takes the size of the letter at its start,
            // such as its break, or the type size at the end of the text.
            float size = end > start ? 0 : start < readCount ? letters[start].Size : style.Size;
            for (int i = start; i < end; i++) size = MathF.Max(size, letters[i].Size);
            float ascent = style.Font.Ascent * size, descent = style.Font.Descent * size;
            // Only the space beyond ascent and descent is added between lines. With ascent 0.9,
            // descent 0.3, line height 1.2, spacing 1.5 and size 50 that is (1.8 - 1.2) * 50 = 30.
            if (line > 0) top -= (style.Font.LineHeight * style.LineSpacing - style.Font.Ascent - style.Font.Descent) * size;
            if (isPlaced)
            {
                if (line == lines.Length) Array.Resize(ref lines, lines.Length * 2);
                lines[line] = new TextLine(start, end, ink, ascent, descent, top - ascent);
            }
            line++;
            top -= ascent + descent;
            widest = MathF.Max(widest, ink);
        }
        // Measuring leaves the recorded lines alone, so it can be repeated without disturbing an
        // earlier Place.
        if (isPlaced) lineCount = line;
        return new Vector2(widest, -top);
    }

    /// <summary>Where a line ends that starts here, and how wide what is seen of it is.</summary>
    private (int End, float Width) FindEnd(int start, float width, out int next, out bool isLast)
    {
        // x is the pen including spaces, ink the width up to the last visible letter, and
        // inkAtBreak that width at the latest possible break.
        float x = 0, ink = 0, inkAtBreak = 0;
        int breakAt = -1;
        isLast = false;
        for (int i = start; i < readCount; i++)
        {
            ref Letter letter = ref letters[i];
            if (letter.Kind == LetterKind.Break)
            {
                next = i + 1;
                // isLast stays false, so a break at the very end of the text is followed by one
                // more, empty line.
                return (i, ink);
            }
            if (letter.Kind == LetterKind.Space)
            {
                x += letter.Advance;
                (breakAt, inkAtBreak) = (i + 1, ink);
                continue;
            }
            if (i > start && (letter.Breaks & LineBreaks.Before) != 0) (breakAt, inkAtBreak) = (i, ink);
            float after = x + (i > start ? letter.Kern : 0) + letter.Advance;
            // The first letter of a line is accepted however wide it is; otherwise a narrow width
            // would never let the text advance.
            if (after > width + TOLERANCE && i > start)
            {
                // With letters 10 wide, a space of 5 and width 30, "ab cd" overflows at c (35).
                // The line goes back to the break after the space, drops that space, and ends
                // after b with width 20; the next starts at c.
                int end = breakAt > start ? breakAt : i;
                next = end;
                while (next < readCount && letters[next].Kind == LetterKind.Space) next++;
                while (end > start && letters[end - 1].Kind == LetterKind.Space) end--;
                return (end, breakAt > start ? inkAtBreak : ink);
            }
            x = ink = after;
            if ((letter.Breaks & LineBreaks.After) != 0) (breakAt, inkAtBreak) = (i + 1, ink);
        }
        isLast = true;
        next = readCount;
        return (readCount, ink);
    }

    private void PlaceLine(in TextLine line, int number, float x)
    {
        // Swallowed letters get a position and line number as well, which Cut needs to hide them
        // together with their line.
        int upTo = number + 1 < lineCount ? lines[number + 1].Start : count; // with what was swallowed at the break
        for (int i = line.Start; i < upTo; i++)
        {
            ref Letter letter = ref letters[i];
            if (i > line.Start) x += letter.Kern;
            letter.X = x;
            letter.Y = line.Baseline;
            letter.Line = number;
            letter.IsHidden = false;
            if (i < line.End) x += letter.Advance;
        }
    }

    private ref Letter Append()
    {
        if (count == letters.Length) Array.Resize(ref letters, letters.Length * 2);
        return ref letters[count++];
    }

    private void Add(int character, int source)
    {
        // Dropped so that a carriage return with a line feed makes one break.
        if (character == '\r') return;
        float size = sizes.Count > 0 ? sizes[^1] : style.Size;
        Letter letter = new() { Source = source, Size = size, Link = link, HasOwnColor = colors.Count > 0, Color = colors.Count > 0 ? colors[^1] : Color.White };
        if (character == '\n') letter.Kind = LetterKind.Break;
        else
        {
            letter.Glyph = (bold > 0 ? Font.Bold : style.Font).GlyphOf(character);
            letter.Kind = character is ' ' or '\t' or '\u3000' ? LetterKind.Space : LetterKind.Ink;
            letter.Advance = letter.Glyph.Advance * size;
            if (digitWidth > 0 && character is >= '0' and <= '9')
            {
                // Centres the digit in its cell: at size 50 and width 0.6 the cell is 30, so a
                // digit 24 wide shifts by 3.
                letter.Shift = (digitWidth * size - letter.Advance) / 2;
                letter.Advance = digitWidth * size;
            }
            else if (count > 0 && letters[count - 1] is { Glyph: { } left, Shift: 0 } before && before.Size == size)
                letter.Kern = letter.Glyph.Font.Kerning(left, letter.Glyph) * size;
            letter.Breaks = BreaksAround(character);
        }
        Append() = letter;
    }

    private void AddSprite(ReadOnlySpan<char> which, bool isTinted, int source)
    {
        Sprite? sprite = null;
        // Only plain digits count as a number, so it cannot be negative; anything else is looked
        // up by name, where the last match wins.
        if (int.TryParse(which, NumberStyles.None, CultureInfo.InvariantCulture, out int number)) sprite = number < style.Sprites.Count ? style.Sprites[number] : null;
        else
            for (int i = 0; i < style.Sprites.Count; i++)
                if (which.SequenceEqual(style.Sprites[i].Name)) sprite = style.Sprites[i];
        if (!sprite.IsAlive) return;
        float size = sizes.Count > 0 ? sizes[^1] : style.Size;
        // The height equals the type size and the width follows the picture's proportions: 64 x 32
        // at size 50 advances by 100. Without tint the sprite counts as having its own color, so
        // the label's color changes only its opacity.
        Append() = new Letter
        {
            Kind = LetterKind.Sprite, Sprite = sprite, Source = source, Size = size, Link = link,
            Advance = size * sprite.Size.X / sprite.Size.Y, HasOwnColor = !isTinted || colors.Count > 0, Color = isTinted && colors.Count > 0 ? colors[^1] : Color.White,
        };
    }

    /// <summary>
    /// The first matching arm wins, so single characters must stand before the ranges that contain
    /// them, as '。' does before the range up to 0xA000.
    /// </summary>
    private static LineBreaks BreaksAround(int character) => character switch
    {
        '-' or '\u2013' or '\u2014' or '\u200B' => LineBreaks.After,
        < 0x2E80 => LineBreaks.None,
        '、' or '。' or '」' or '』' or '）' or '！' or '？' or '，' or '：' or 'ー' or 'っ' or 'ッ' or 'ゃ' or 'ゅ' or 'ょ' => LineBreaks.After,
        '「' or '『' or '（' => LineBreaks.Before,
        < 0xA000 or (>= 0xFF00 and < 0xFFF0) or (>= 0x20000 and < 0x30000) => LineBreaks.Before | LineBreaks.After,
        _ => LineBreaks.None,
    };

    // ---- tags

    private bool TryReadTag(ReadOnlySpan<char> text, int source, out int length)
    {
        int end = text[..Math.Min(text.Length, LONGEST_TAG)].IndexOf('>');
        length = end + 1;
        // Covers both a missing '>' (-1) and an empty "<>". On false the caller adds just the '<'
        // and reads on behind it.
        if (end < 2) return false;
        ReadOnlySpan<char> tag = text[1..end];
        int equals = tag.IndexOf('=');
        ReadOnlySpan<char> name = equals < 0 ? tag : tag[..equals], value = equals < 0 ? default : tag[(equals + 1)..].Trim('"');
        switch (name)
        {
            case "color" when Color.TryParse(value, out Color color): colors.Add(color); return true;
            case "/color": Pop(colors); return true;
            case "size" when TryReadLength(value, style.Size, out float size): sizes.Add(size); return true;
            case "/size": Pop(sizes); return true;
            // Stored as a share of the type size: 0.6em gives 0.6, and 30 at type size 50 gives 30
            // / 50 = 0.6 too.
            case "mspace" when TryReadLength(value, 1, out float width): digitWidth = value.EndsWith("em") ? width : width / style.Size; return true;
            case "/mspace": digitWidth = style.DigitWidth; return true;
            case "b": bold++; return true;
            case "/b": bold = Math.Max(0, bold - 1); return true;
            case "link" when equals > 0:
                links.Add(value.ToString());
                link = links.Count;
                return true;
            case "/link": link = 0; return true;
            case "br": Add('\n', source); return true;
            case "sprite" when equals > 0:
                int comma = value.IndexOf(',');
                AddSprite(comma < 0 ? value : value[..comma].Trim('"'), comma >= 0 && value[comma..].Contains("tint=1", StringComparison.Ordinal), source);
                return true;
            default: return false; // then it is text
        }

        static void Pop<T>(List<T> open)
        {
            if (open.Count > 0) open.RemoveAt(open.Count - 1);
        }
    }

    /// <summary>30, +10, 120% or 1.5em.</summary>
    private static bool TryReadLength(ReadOnlySpan<char> text, float unit, out float length)
    {
        bool isShare = text.EndsWith("%"), isEm = text.EndsWith("em"), isMore = text.StartsWith("+") || text.StartsWith("-");
        if (!float.TryParse(isShare ? text[..^1] : isEm ? text[..^2] : text, NumberStyles.Float, CultureInfo.InvariantCulture, out length) || !float.IsFinite(length)) return false;
        // At a unit of 50, 120% gives 60, 1.5em gives 75, +10 gives 60, -10 gives 40 and 30 stays
        // 30. For size tags the unit is the type size, not that of an enclosing tag.
        length = isShare ? length / 100 * unit : isEm ? length * unit : isMore ? unit + length : length;
        // Zero or less is refused, which leaves the tag standing as text.
        return length > 0;
    }
}
