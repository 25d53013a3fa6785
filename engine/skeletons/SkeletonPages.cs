namespace Engine;

/// <summary>
/// The pages on which the pictures of all figures in a scene lie side by side, so that a figure is one draw call whatever it wears.
/// A scene's figures are gathered and laid out together; what is put on later goes into the free rest. The next scene begins anew.
/// </summary>
public static class SkeletonPages
{
    private const int MOST_AT_ONCE = 600_000; // pixels; a whole figure. More is unpacked beside the game

    private sealed class State
    {
        public readonly PicturePage[] Pages = [new(isLarge: false), new(isLarge: true)];
        public int Generation = 1;
        public bool IsWatching;
    }

    private static readonly PerRun<State> state = new();

    /// <summary>Everything that was asked for can be drawn.</summary>
    public static bool IsReady => !state.Value.Pages[0].IsBusy && !state.Value.Pages[1].IsBusy;

    /// <summary>For a cover that hides the scene until everything that was asked for can be drawn. A stepped run goes on without its pictures.</summary>
    public static IEnumerator<Wait> Arrive()
    {
        while (!Run.Options.IsStepped && !IsReady) yield return Wait.NextFrame;
    }

    /// <summary>Makes the page for figures now: that takes long, and later something moves on the screen.</summary>
    public static void Prepare()
    {
        if (Drawing.IsOn) state.Value.Pages[0].Prepare();
    }

    /// <summary>Grows when the pages are emptied: whoever is still there asks again.</summary>
    internal static int Generation => state.Value.Generation;

    /// <summary>Wants everything that a skin can show to lie on a page until the next scene.</summary>
    /// <param name="isLarge">For close-ups, twice as fine.</param>
    public static void Ask(Skin skin, bool isLarge = false)
    {
        if (!Drawing.IsOn) return;
        PicturePage page = state.Value.Pages[isLarge ? 1 : 0];
        for (int i = 0; i < skin.Count; i++) page.Ask(skin[i].Attachment.Picture);
    }

    /// <summary>Once a frame, when all figures have been moved.</summary>
    internal static void Fill()
    {
        State now = state.Value;
        if (!now.IsWatching)
        {
            now.IsWatching = true;
            SceneLoader.Loaded += (_, isAdditive) => { if (!isAdditive) Renew(); };
        }
        foreach (PicturePage page in now.Pages) page.Fill(MOST_AT_ONCE);
    }

    private static void Renew()
    {
        state.Value.Generation++;
        foreach (PicturePage page in state.Value.Pages) page.Clear();
    }
}

/// <summary>Pictures of one size, in rows on as few textures as hold them.</summary>
internal sealed class PicturePage(bool isLarge)
{
    private const int PIECE = 1 << 17; // pixels
    private const int MOST_HEIGHT = 4096, HEIGHT_STEP = 512;
    private const int LATER_HEIGHT = 1024; // what comes later comes in small groups
    private const float SPARE = 1.4f; // room for what is put on later
    private const float LEAST_FILLED = 0.7f; // a picture that is lower than its row by more goes elsewhere, while there is room

    private sealed class Sheet(PageTexture texture)
    {
        public readonly PageTexture Texture = texture;
        public readonly List<Row> Rows = [];
        public int Used;
    }

    private sealed record Row(int Top, int Height)
    {
        public int Used;
    }

    private readonly int fullWidth = isLarge ? 2048 : 4096; // a close-up shows few figures
    private readonly List<SkeletonPicture> asked = [], placed = [];
    private readonly List<Sheet> sheets = [];
    private PageTexture? first; // serves the next scene too if it is high enough
    private int generation, unpacking, gathered;

    public bool IsBusy => asked.Count > 0 || unpacking > 0;

    public void Ask(SkeletonPicture picture)
    {
        if (picture.Store is null || picture.Number < 0 || picture.IsAsked(isLarge)) return;
        picture.SetAsked(isLarge, true);
        asked.Add(picture);
    }

    public void Prepare()
    {
        if (!first.IsAlive) _ = (first = Make(MOST_HEIGHT)).OnCard;
    }

    public void Clear()
    {
        foreach (SkeletonPicture picture in placed) Forget(picture);
        foreach (SkeletonPicture picture in asked) Forget(picture);
        placed.Clear();
        asked.Clear();
        sheets.Clear();
        generation++;

        void Forget(SkeletonPicture picture)
        {
            picture.SetAsked(isLarge, false);
            picture.Place(isLarge) = default;
        }
    }

    public void Fill(int mostAtOnce)
    {
        if (asked.Count == 0) return;
        if (Assets.IsScreenCovered && asked.Count != gathered) // more may come, and together they take less room
        {
            gathered = asked.Count;
            return;
        }
        gathered = 0;
        SkeletonPicture[] pictures = [.. asked.OrderByDescending(picture => SizeOf(picture).Height).ThenByDescending(picture => SizeOf(picture).Width)];
        asked.Clear();
        placed.AddRange(pictures);
        if (pictures.Sum(picture => SizeOf(picture).Width * SizeOf(picture).Height) <= mostAtOnce && !Assets.IsScreenCovered) Lay(pictures, Unpack(pictures));
        else LayLater(pictures);
    }

    private async void LayLater(SkeletonPicture[] pictures)
    {
        int asOf = generation;
        unpacking++;
        try
        {
            uint[][][] pixels = await MainThread.RunBeside(() => Unpack(pictures));
            for (int next = 0; asOf == generation && next < pictures.Length;)
            {
                if (FrameShare.IsUsedUp)
                {
                    await MainThread.NextFrame();
                    continue;
                }
                int end = LayNext(pictures, pixels, next);
                for (; next < end; next++) FrameShare.Use(pixels[next][0].Length);
            }
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException) { Log.Exception(exception, "pictures of skeletons"); }
        finally { unpacking--; }
    }

    /// <summary>The pixels of each picture, and of its reduced copies.</summary>
    private uint[][][] Unpack(SkeletonPicture[] pictures)
    {
        uint[][][] pixels = new uint[pictures.Length][][];
        Parallel.For(0, pictures.Length, i =>
        {
            (int width, int height) = pictures[i].Store!.Pictures[pictures[i].Number].SizeOf(isLarge);
            (int Width, int Height) cell = SizeOf(pictures[i]);
            uint[] tight = new uint[width * height], whole = new uint[cell.Width * cell.Height];
            pictures[i].Store!.Read(pictures[i].Number, isLarge, tight);
            for (int row = 0; row < height; row++) tight.AsSpan(row * width, width).CopyTo(whole.AsSpan(row * cell.Width));
            pixels[i] = new uint[PageTexture.COPIES + 1][];
            pixels[i][0] = whole;
            for (int copy = 1; copy <= PageTexture.COPIES; copy++)
            {
                int across = cell.Width >> copy, down = cell.Height >> copy;
                Pixels.Halve(pixels[i][copy - 1], across * 2, pixels[i][copy] = new uint[across * down], across, down);
            }
        });
        return pixels;
    }

    private void Lay(SkeletonPicture[] pictures, uint[][][] pixels)
    {
        for (int next = 0; next < pictures.Length;) next = LayNext(pictures, pixels, next);
    }

    /// <summary>Lays as many pictures side by side as go to the graphics card in one piece. The answer is the first of the rest.</summary>
    private int LayNext(SkeletonPicture[] pictures, uint[][][] pixels, int first)
    {
        (int width, int height) = SizeOf(pictures[first]); // the highest comes first
        (Sheet sheet, Row row) = FindPlace(width, height, LEAST_FILLED) ?? OpenRow(height) ?? FindPlace(width, height, 0) ?? Begin(pictures.AsSpan(first));
        int end = first + 1, most = Math.Min(fullWidth - row.Used, PIECE / height);
        for (; end < pictures.Length && SizeOf(pictures[end]) is var next && width + next.Width <= most && next.Height >= row.Height * LEAST_FILLED; end++) width += next.Width;
        LayRow(pictures.AsSpan(first, end - first), pixels.AsSpan(first, end - first), width, height, sheet.Texture, row);
        return end;
    }

    /// <summary>The lowest row with room for a picture that fills at least this share of its height.</summary>
    private (Sheet, Row)? FindPlace(int width, int height, float leastFilled)
    {
        (Sheet Sheet, Row Row)? best = null;
        foreach (Sheet sheet in sheets)
            foreach (Row row in sheet.Rows)
                if (row.Used + width <= fullWidth && row.Height >= height && height >= row.Height * leastFilled && !(best?.Row.Height <= row.Height)) best = (sheet, row);
        return best;
    }

    private (Sheet, Row)? OpenRow(int height)
    {
        if (sheets.Find(one => one.Used + height <= one.Texture.Height) is not { } sheet) return null;
        Row row = new(sheet.Used, height);
        sheet.Used += height;
        sheet.Rows.Add(row);
        return (sheet, row);
    }

    private void LayRow(ReadOnlySpan<SkeletonPicture> pictures, ReadOnlySpan<uint[][]> pixels, int width, int height, PageTexture texture, Row place)
    {
        for (int copy = 0; copy <= PageTexture.COPIES; copy++)
        {
            uint[] row = new uint[(width >> copy) * (height >> copy)];
            int left = 0;
            for (int i = 0; i < pictures.Length; i++)
            {
                (int Width, int Height) size = SizeOf(pictures[i]);
                int across = size.Width >> copy;
                for (int line = 0; line < size.Height >> copy; line++) pixels[i][copy].AsSpan(line * across, across).CopyTo(row.AsSpan(line * (width >> copy) + left));
                left += across;
            }
            texture.Write(copy, place.Used >> copy, place.Top >> copy, width >> copy, height >> copy, row);
        }
        foreach (SkeletonPicture picture in pictures)
        {
            (int Width, int Height) seen = picture.Store!.Pictures[picture.Number].SizeOf(isLarge);
            picture.Place(isLarge) = new PicturePlace(texture.Plain, new Vector2(place.Used, place.Top) / texture.Size, new Vector2(seen.Width, seen.Height) / texture.Size);
            place.Used += SizeOf(picture).Width;
        }
    }

    /// <summary>An empty texture, high enough for these pictures and some more.</summary>
    private (Sheet, Row) Begin(ReadOnlySpan<SkeletonPicture> pictures)
    {
        int across = 0, down = 0, row = 0;
        foreach (SkeletonPicture picture in pictures)
        {
            (int width, int height) = SizeOf(picture);
            if (across + width > fullWidth) (across, down, row) = (0, down + row, 0);
            across += width;
            row = Math.Max(row, height);
        }
        int enough = HeightFor((down + row) * (sheets.Count == 0 ? SPARE : 1));
        if (sheets.Count > 0) sheets.Add(new Sheet(Make(Math.Max(enough, LATER_HEIGHT))));
        else
        {
            if (!first.IsAlive || first.Height < enough)
            {
                first.OrNone?.Release();
                first = Make(enough);
            }
            sheets.Add(new Sheet(first));
        }
        return OpenRow(SizeOf(pictures[0]).Height)!.Value;
    }

    private static int HeightFor(float pixels) => Math.Min(MOST_HEIGHT, (int)MathF.Ceiling(pixels / HEIGHT_STEP) * HEIGHT_STEP);

    private PageTexture Make(int height) => new(fullWidth, height) { Name = isLarge ? "close-ups" : "figures" };

    /// <summary>The room it takes on the page, so that its reduced copies have whole pixels too.</summary>
    private (int Width, int Height) SizeOf(SkeletonPicture picture)
    {
        const int STEP = 1 << PageTexture.COPIES;
        (int width, int height) = picture.Store!.Pictures[picture.Number].SizeOf(isLarge);
        return ((width + STEP - 1) / STEP * STEP, (height + STEP - 1) / STEP * STEP);
    }
}
