/*
 * Checks that a page file turns SVG drawings into sprites with the right size, place, border and
 * pixels, and that a page naming something unknown is refused. Build writes the page into a
 * temporary folder, adds two drawings that exist only in memory, runs the single step that
 * PageMaker plans and reads the result back as sprites by path. PixelOf then looks into their
 * textures.
 */
using ContentBuild;
using ContentBuild.Pictures;

namespace Tests;

public sealed class PageTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so each has a folder of its own, which
    /// Dispose removes.
    /// </summary>
    private readonly string content = Directory.CreateTempSubdirectory("content").FullName;

    public void Dispose() => Directory.Delete(content, recursive: true);

    private Dictionary<string, Sprite> Build(string page)
    {
        File.WriteAllText(Path.Combine(content, "garden.page"), page);
        ContentTree tree = new(content, new Dictionary<string, WrittenText>
        {
            // a red box of 40 x 20 in the middle of a wide empty frame, with a blue lid that turns, and a place above it
            ["garden/box.svg"] = new("""
                <svg xmlns="http://www.w3.org/2000/svg" width="200" height="100" viewBox="-100 -50 200 100" data-pivot="0 10">
                  <rect x="-20" y="-10" width="40" height="20" fill="#ff0000"/>
                  <g id="lid" data-pivot="-20 -10"><rect x="-20" y="-20" width="40" height="10" fill="#0000ff"/></g>
                  <g transform="translate(0 -20)"><g id="at-bird" transform="translate(0 -10)"/></g>
                </svg>
                """),
            ["garden/frame.svg"] = new("""
                <svg xmlns="http://www.w3.org/2000/svg" width="60" height="40" viewBox="0 0 60 40" data-border="20 5 10 5"><rect x="10" y="10" width="40" height="20" fill="#00ff00" opacity="0.5"/></svg>
                """),
        });
        // One page must give exactly one step; what the step makes is read back at once, without a
        // built file between.
        BuildStep step = Assert.Single(new PageMaker().Plan(tree));
        return ((IAssetGroup)SpritePage.Read("garden", step.Make())).Parts.ToDictionary(static part => part.Path, static part => (Sprite)part.Asset);
    }

    /// <summary>
    /// Takes x and y as parts of the sprite's size, from 0 to just below 1: at 1 it would read
    /// beside the sprite. A pixel has four bytes, so the index is row times texture width plus
    /// column, times 4.
    /// </summary>
    private static (byte, byte, byte, byte) PixelOf(Sprite sprite, float x, float y)
    {
        int at = ((int)(sprite.Corner.Y + sprite.Size.Y * y) * sprite.Texture.Width + (int)(sprite.Corner.X + sprite.Size.X * x)) * 4;
        byte[] pixels = sprite.Texture.ReadPixels();
        return (pixels[at], pixels[at + 1], pixels[at + 2], pixels[at + 3]);
    }

    [Fact]
    public void Drawings_become_sprites_that_lie_where_they_were_drawn()
    {
        Run.Begin(new RunOptions { IsStepped = true });
        Dictionary<string, Sprite> sprites = Build("""{"pictures": ["garden"], "apart": {"garden/box": ["lid"]}, "scale": 2}""");

        Sprite box = sprites["garden/box"], lid = sprites["garden/box/lid"], frame = sprites["garden/frame"];
        // The scale of 2 turns 40 x 20 into 80 x 40 pixels, while 80 units of the drawing are one
        // unit of the Area.
        Assert.Equal((new Vector2(80, 40), new Rect(-0.25f, 0, 0.5f, 0.25f)), (box.Size, box.Area)); // its empty frame is gone, its foot stands on 0
        Assert.Equal(new Rect(0, 0, 0.5f, 0.125f), lid.Area); // it turns about its lower left corner
        // Places are measured from the box's pivot at 0, 10, with y upwards: the lid's pivot at
        // -20, -10 gives -0.25, 0.25. The bird's two nested shifts add up to 0, -30, which is 40
        // above the pivot and gives 0.5.
        Assert.Equal((new Vector2(-0.25f, 0.25f), new Vector2(0, 0.5f)), (box.Places["lid"], box.Places["at-bird"]));
        // The size stays 60 x 40, doubled, though the green covers only 40 x 20 of it; the border
        // is doubled as well.
        Assert.Equal((new Vector2(120, 80), new Vector4(40, 10, 20, 10)), (frame.Size, frame.Border)); // what stretches keeps its frame

        // A pixel this near the corner is red only if the empty space around the box was cut off.
        Assert.Equal(((byte)255, (byte)0, (byte)0, (byte)255), PixelOf(box, 0.01f, 0.01f));
        Assert.Equal(((byte)0, (byte)0, (byte)255, (byte)255), PixelOf(lid, 0.99f, 0.99f));
        // Half opacity shows in the alpha alone: the green stays 255 and is not multiplied by it.
        Assert.Equal(((byte)0, (byte)255, (byte)0, (byte)128), PixelOf(frame, 0.5f, 0.5f));
    }

    [Theory]
    [InlineData("""{"pictures": ["gadren"]}""", "there is no drawing and no folder 'gadren'. Did you mean 'garden'?")]
    [InlineData("""{"pictures": ["garden"], "apart": {"garden/box": ["lit"]}}""", "garden/box has no group 'lit'")]
    public void A_page_that_names_something_unknown_is_refused(string page, string sentence)
    {
        Exception? refusal = Record.Exception(() => Build(page));
        // The refusal may come wrapped in an AggregateException, and then the sentence is in the
        // inner one. If nothing was thrown, the test fails here.
        Assert.Contains(sentence, (refusal is AggregateException several ? several.InnerException : refusal)!.Message);
    }
}
