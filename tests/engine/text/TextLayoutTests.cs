/*
 * Checks how TextLayout breaks lines, reads tags and cuts off what does not fit. The tests go
 * through Lines, which reads the text and then places the letters it has read, and look at the
 * layout afterwards; a further call overwrites it.
 */
namespace Tests;

public sealed class TextLayoutTests
{
    private readonly TextLayout layout = new();

    public TextLayoutTests() => Engine.Run.Begin(new RunOptions { IsStepped = true });

    private string[] Lines(string text, float width, float size = 40, bool hasTags = true)
    {
        layout.Read(text, new TextStyle(Font.Standard, size, 1, 0, hasTags, []));
        layout.Place(width, TextAlign.Left, width);
        // Source is a letter's index in the written text, so tags drop out. Spaces and line breaks
        // at which a line ends are in no line.
        return [.. layout.Lines.ToArray().Select(line => string.Concat(layout.Letters[line.Start..line.End].ToArray().Select(letter => text[letter.Source])))];
    }

    [Theory]
    [InlineData("The princess sleeps in her bed", 300, "The princess|sleeps in her|bed")]
    [InlineData("one\ntwo\n", 300, "one|two|")]
    [InlineData("Unbreakableandlong", 150, "Unbrea|kablean|dlong")]
    [InlineData("ねむっています。", 130, "ねむっ|ていま|す。")]
    public void Lines_end_at_the_last_place_that_fits(string text, float width, string lines) => Assert.Equal(lines.Split('|'), Lines(text, width));

    [Fact]
    public void Tags_change_letters_and_take_no_room()
    {
        Lines("a<color=#FF0000>b</color><size=200%>c</size><link=\"shop\">d</link> < 3 <x>", 2000);
        Letter[] letters = layout.Letters.ToArray();
        // Twelve letters: a lone "<" and the unknown tag "<x>" stay as text.
        Assert.Equal("abcd < 3 <x>".Length, letters.Length);
        Assert.Equal((false, true, new Color(1, 0, 0)), (letters[0].HasOwnColor, letters[1].HasOwnColor, letters[1].Color));
        // 200% of 40 is 80, and the closing tag brings back 40.
        Assert.Equal((80f, 40f), (letters[2].Size, letters[3].Size));
        Assert.Equal("shop", layout.Link(letters[3].Link));
    }

    [Fact]
    public void Digits_of_fixed_width_do_not_tremble()
    {
        Lines("<mspace=0.6em>11:11", 2000);
        float narrow = layout.Lines[0].Width;
        Lines("<mspace=0.6em>08:40", 2000);
        Assert.Equal(narrow, layout.Lines[0].Width, 0.001f);
    }

    [Fact]
    public void What_does_not_fit_ends_in_dots()
    {
        Lines("The princess sleeps in her bed", 300);
        // A height of 100 holds two lines of size 40, so the third is dropped and the dots must
        // fit into the second.
        Vector2 left = layout.Cut(new Vector2(300, 100), hasEllipsis: true);
        Letter[] seen = [.. layout.Letters.ToArray().Where(letter => !letter.IsHidden)];
        Assert.Equal(2, layout.Lines.Length);
        Assert.Same(Font.Standard.GlyphOf('…'), seen[^1].Glyph);
        Assert.True(left.X <= 300 && seen[^1].X + seen[^1].Advance <= 300.1f);
    }
}
