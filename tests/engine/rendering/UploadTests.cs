/*
 * Follows textures and the skeletons' shared sheets until they are on the graphics card, and
 * checks what is there and what is shown meanwhile. Uploading takes several frames: Step runs a
 * single one to look at the state in between, and Arrive runs twenty and insists that everything
 * is finished. Results are read back with OnCard or, without drawing, from the pieces that a
 * figure puts into a DrawList.
 */
namespace Tests;

/// <summary>Pictures on their way to a real graphics card.</summary>
public sealed class UploadTests
{
    private const int SIZE = 600; // a figure is shown as large as her pictures are

    public UploadTests() => Offscreen.Begin(SIZE, SIZE);

    [Fact]
    public void A_picture_arrives_whole_before_anybody_draws_it_and_neither_a_damaged_nor_a_released_one_holds_it_up()
    {
        List<LogLine> said = [];
        Log.Written += said.Add;
        byte[] pixels = new byte[701 * 499 * 4]; // several strips, and no whole half
        new Random(1).NextBytes(pixels);
        // Writes part of its pixels and then fails. The card must hold zeros for it, not sevens,
        // and the failure must be logged just once.
        Texture damaged = Texture.Of(8, 8, static into =>
        {
            into.Fill(7);
            throw new InvalidDataException("cut short");
        });
        Texture released = Texture.Of(8, 8, static into => into.Fill(7));
        Texture picture = Texture.Of(701, 499, into => pixels.CopyTo(into), hasSmallCopies: true);
        // One frame lets the work begin, so the release comes while textures are still on their
        // way.
        Step();
        released.Release();
        Arrive();

        // The damaged texture still counts beside the whole one; only the released one is gone.
        Assert.Equal(2, Drawing.Textures.Count);
        Assert.Equal(pixels, OnCard(picture));
        Assert.Equal(new byte[8 * 8 * 4], OnCard(damaged));
        Assert.Contains("cut short", Assert.Single(said).Text);
    }

    /// <summary>Its reader once looked for the rest for ever.</summary>
    [Fact]
    public void A_picture_that_says_it_is_longer_than_its_file_is_refused() =>
        Assert.Throws<InvalidDataException>(static () => Texture.Decode([0xFF, 0xD8, 0xFF, 0xE0, 0x27, 0x10, 0, 0], largest: 4096));

    [Fact]
    public void Whoever_finds_the_page_full_looks_the_same_and_does_not_change_sheets_with_every_picture()
    {
        SkeletonData data = Assets.Load<SkeletonData>("princesses/princess")!;
        // Takes only the princesses that also have a skin of the same name with " dressup" added,
        // as each is dressed in both.
        string[] kinds = [.. data.Skins.Keys.Where(name => name.StartsWith("princess/", StringComparison.Ordinal) && data.FindSkin(name + " dressup") is not null)];
        Camera camera = new SceneObject("Camera").AddComponent<Camera>();
        (camera.Position, camera.size) = (new Vector3(0, 2, -10), 2.5f);
        SkeletonRenderer[] crowd = [.. kinds.Select(kind =>
        {
            SkeletonRenderer princess = new SceneObject(kind).AddComponent<SkeletonRenderer>();
            (princess.data, princess.skin, princess.Alpha) = (data, $"{kind}, {kind} dressup", 0);
            return princess;
        })];
        Arrive();
        Material[][] sheets = [.. crowd.Select(SheetsOf)];
        Assert.All(sheets, static runs => Assert.InRange(runs.Length, 1, 2));
        // The last princess has to be on another sheet than the first, or the crowd was too small
        // to fill one and the rest would prove nothing.
        Assert.NotSame(sheets[0][^1], sheets[^1][^1]);
        byte[] inCrowd = Look(crowd[^1]);

        foreach (SkeletonRenderer other in crowd[..^1]) other.Object.DestroyNow();
        // Figure and camera must outlive the change to the empty scene, after which she has to
        // move to the sheet that the first princess used.
        crowd[^1].Object.SurviveScenes();
        camera.Object.SurviveScenes();
        SceneLoader.Define("Alone", static () => []);
        SceneLoader.Load("Alone");
        Arrive();
        Assert.Same(sheets[0][^1], Assert.Single(SheetsOf(crowd[^1])));
        byte[] alone = Look(crowd[^1]);
        // Two empty pictures would also be alike, so the picture must first show a good many
        // different values.
        Assert.True(alone.Distinct().Count() > 100);
        Assert.InRange(alone.Zip(inCrowd, static (a, b) => Math.Abs(a - b)).Count(static difference => difference > 32), 0, 100); // edges take in a little of what lies beside them on the sheet
    }

    [Fact]
    public void Whoever_changes_clothes_is_seen_in_the_old_ones_until_all_of_the_new_ones_are_there()
    {
        SkeletonData data = Assets.Load<SkeletonData>("princesses/princess")!;
        SkeletonRenderer[] sisters = [.. Enumerable.Range(0, 2).Select(i =>
        {
            SkeletonRenderer sister = new SceneObject($"Sister {i}").AddComponent<SkeletonRenderer>();
            sister.data = data;
            return sister;
        })];
        Skin look = new("shared");
        // Both wear the same Skin object, so one change to it concerns them both at once.
        foreach (SkeletonRenderer sister in sisters) sister.Wear(look);
        Wear("princess/rose", "princess/rose dressup");
        Step();
        // With no older clothes to fall back on, they show nothing until the pictures are there.
        Assert.All(sisters, static sister => Assert.Equal(0, CornersOf(sister)));
        Arrive();
        int first = CornersOf(sisters[0]);
        Assert.True(first > 0);

        Wear("princess/rose", "items/Dresses1");
        Step();
        Assert.All(sisters, sister => Assert.Equal(first, CornersOf(sister)));
        Wear("princess/rose", "items/Top1", "items/Pants1"); // she has changed her mind before the dress was there
        Step();
        // One of the two goes away while the clothes they share are still awaited; the other must
        // neither change early nor wait for ever.
        sisters[1].Object.DestroyNow();
        Assert.Equal(first, CornersOf(sisters[0]));
        Arrive();
        int last = CornersOf(sisters[0]);
        Assert.NotEqual(first, last);
        Wear("princess/rose", "princess/rose dressup");
        Step();
        Assert.Equal(first, CornersOf(sisters[0])); // nothing has to come

        void Wear(params string[] layers)
        {
            look.Clear();
            foreach (string layer in layers) look.Add(data.FindSkin(layer)!);
        }
    }

    /// <summary>
    /// The number of corners serves as a mark of the outfit: it tells old from new without drawing
    /// a picture.
    /// </summary>
    private static int CornersOf(SkeletonRenderer figure) => PiecesOf(figure).Sum(static piece => piece.CornerCount);

    /// <summary>One for each draw call.</summary>
    private static Material[] SheetsOf(SkeletonRenderer figure)
    {
        // Raised only while the pieces are collected and lowered again, so the figure does not
        // show in a later picture of another.
        figure.Alpha = 1;
        Material[] sheets = [.. PiecesOf(figure).Select(static piece => piece.Material)];
        figure.Alpha = 0;
        return sheets;
    }

    private static Piece[] PiecesOf(SkeletonRenderer figure)
    {
        DrawList list = new();
        list.Begin(null);
        figure.Draw(list);
        return list.Pieces.ToArray();
    }

    private static byte[] Look(SkeletonRenderer figure)
    {
        RenderTexture picture = new(SIZE, SIZE);
        figure.Alpha = 1;
        Drawing.DrawFrame(picture);
        return OnCard(picture);
    }

    private static byte[] OnCard(Texture texture)
    {
        byte[] read = new byte[texture.Width * texture.Height * 4];
        texture.Storage.GetData(read);
        return read;
    }

    /// <summary>
    /// Twenty frames without any drawing have to be enough; otherwise the test fails here and not
    /// on half-finished pictures later.
    /// </summary>
    private static void Arrive()
    {
        for (int frame = 0; frame < 20; frame++) Step();
        Assert.False(Uploads.IsBusy);
        Assert.True(SkeletonPages.IsReady);
    }

    private static void Step()
    {
        GameLoop.Step(1 / 60d);
        GameLoop.End();
    }
}
