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
        Texture damaged = Texture.Of(8, 8, static into =>
        {
            into.Fill(7);
            throw new InvalidDataException("cut short");
        });
        Texture released = Texture.Of(8, 8, static into => into.Fill(7));
        Texture picture = Texture.Of(701, 499, into => pixels.CopyTo(into), hasSmallCopies: true);
        Step();
        released.Release();
        Arrive();

        Assert.Equal(2, Drawing.Textures.Count);
        Assert.Equal(pixels, OnCard(picture));
        Assert.Equal(new byte[8 * 8 * 4], OnCard(damaged));
        Assert.Contains("cut short", Assert.Single(said).Text);
    }

    [Fact]
    public void Whoever_finds_the_page_full_looks_the_same_and_does_not_change_sheets_with_every_picture()
    {
        SkeletonData data = Assets.Load<SkeletonData>("princesses/princess")!;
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
        Assert.NotSame(sheets[0][^1], sheets[^1][^1]);
        byte[] inCrowd = Look(crowd[^1]);

        foreach (SkeletonRenderer other in crowd[..^1]) other.Object.DestroyNow();
        crowd[^1].Object.SurviveScenes();
        camera.Object.SurviveScenes();
        SceneLoader.Define("Alone", static () => []);
        SceneLoader.Load("Alone");
        Arrive();
        Assert.Same(sheets[0][^1], Assert.Single(SheetsOf(crowd[^1])));
        byte[] alone = Look(crowd[^1]);
        Assert.True(alone.Distinct().Count() > 100);
        Assert.InRange(alone.Zip(inCrowd, static (a, b) => Math.Abs(a - b)).Count(static difference => difference > 32), 0, 100); // edges take in a little of what lies beside them on the sheet
    }

    /// <summary>One for each draw call.</summary>
    private static Material[] SheetsOf(SkeletonRenderer figure)
    {
        DrawList list = new();
        list.Begin(null);
        figure.Alpha = 1;
        figure.Draw(list);
        figure.Alpha = 0;
        return [.. list.Pieces.ToArray().Select(static piece => piece.Material)];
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
