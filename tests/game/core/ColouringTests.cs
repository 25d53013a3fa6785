/*
 * Checks the flood fills on a five by five page written as text, and then the colouring gallery as
 * a whole. The text is turned into pixels, one fill runs on the texture, and the pixels are turned
 * back into text for comparison.
 */
namespace Tests;

public sealed class ColouringTests
{
    private static readonly Color red = new(1, 0, 0), ink = new(0, 0, 0);

    /// <summary># is ink, + grey, . white.</summary>
    private const string PAGE = """
        ..#..
        ..#+.
        ###..
        .+...
        .....
        """;

    /// <summary>
    /// From the right corner, area and grey stop at grey pixels, while border takes them and stops
    /// only at ink. Starting on ink, or at x 9 outside the page, changes nothing.
    /// </summary>
    [Theory]
    [InlineData("area", 0, 0, "RR#.. RR#+. ###.. .+... .....")]
    [InlineData("area", 4, 0, "..#RR ..#+R ###RR R+RRR RRRRR")]
    [InlineData("border", 4, 0, "..#RR ..#RR ###RR RRRRR RRRRR")]
    [InlineData("grey", 4, 0, "..#RR ..#+R ###RR R+RRR RRRRR")]
    [InlineData("grey", 2, 0, "..#.. ..#+. ###.. .+... .....")]
    [InlineData("area", 9, 0, "..#.. ..#+. ###.. .+... .....")]
    public void Colour_runs_up_to_the_lines(string way, int x, int y, string expected)
    {
        using GamePlay play = GamePlay.Start(begin: static () => { });
        string[] rows = PAGE.Split('\n', StringSplitOptions.TrimEntries);
        Texture page = Texture.Of(5, 5, [.. string.Concat(rows).SelectMany(static mark => mark switch { '#' => new byte[] { 0, 0, 0, 255 }, '+' => [128, 128, 128, 255], _ => [255, 255, 255, 255] })]);
        switch (way)
        {
            case "area": page.FloodFillArea(x, y, red); break;
            case "border": page.FloodFillBorder(x, y, red, ink); break;
            default:
                byte[] filled = page.FloodFillBorderGrayScale(x, y, red, 0.6f, out TextureExtension.Point[] corners);
                bool isAnything = expected.Contains('R');
                // Each filled pixel has all four bytes at 255 in the returned array, hence four
                // per R.
                Assert.Equal(expected.Count(static mark => mark == 'R') * 4, filled.Count(static part => part == 255));
                // The corners are the smallest and largest filled point. With nothing filled they
                // keep their starting values, the smallest above the largest.
                Assert.Equal(isAnything ? [new(0, 0), new(4, 4)] : [new(10000, 10000), new(-10000, -10000)], corners);
                break;
        }
        byte[] pixels = page.ReadPixels();
        // Red and green are enough to tell the four kinds apart: white has both at 255, the fill
        // only red.
        string seen = string.Concat(Enumerable.Range(0, 25).Select(i => (pixels[4 * i], pixels[4 * i + 1]) switch { (255, 0) => "R", (0, 0) => "#", (128, _) => "+", _ => "." }));
        Assert.Equal(expected.Replace(" ", ""), seen);
    }

    [Fact]
    public void A_coloured_page_hangs_beside_itself_in_small()
    {
        using GamePlay play = GamePlay.Start(scene: "GalleryColouring");
        play.Tap("Color4");
        play.Tap("Page");
        Texture page = play.Find<RawImage>("Page").Texture!, small = play.Find<RawImage>("Small").Texture!;
        Assert.Equal(page.Width / 3, small.Width);
        byte[] pixels = small.ReadPixels();
        // Index of the centre pixel, four bytes each. Its colour shows that the fill also reached
        // the small copy.
        int middle = (small.Height / 2 * small.Width + small.Width / 2) * 4;
        Assert.Equal((0x7A, 0xCB, 0x6A), (pixels[middle], pixels[middle + 1], pixels[middle + 2]));
    }
}
