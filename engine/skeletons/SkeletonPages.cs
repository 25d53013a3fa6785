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

    /// <summary>Everything that was asked for can be drawn: for a cover that hides the scene until then.</summary>
    public static bool IsReady => !state.Value.Pages[0].IsBusy && !state.Value.Pages[1].IsBusy;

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
    private const int WIDTH = 4096, MOST_HEIGHT = 4096, HEIGHT_STEP = 512;
    private const float SPARE = 1.4f; // room for what is put on later

    private readonly List<SkeletonPicture> asked = [], placed = [];
    private Texture? texture;
    private int x, y, rowHeight, generation, unpacking;

    public bool IsBusy => asked.Count > 0 || unpacking > 0;

    public void Ask(SkeletonPicture picture)
    {
        if (picture.Store is null || picture.Number < 0 || picture.IsAsked(isLarge)) return;
        picture.SetAsked(isLarge, true);
        asked.Add(picture);
    }

    public void Clear()
    {
        foreach (SkeletonPicture picture in placed) Forget(picture);
        foreach (SkeletonPicture picture in asked) Forget(picture);
        placed.Clear();
        asked.Clear();
        texture.OrNone?.Release();
        texture = null;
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
        SkeletonPicture[] pictures = [.. asked.OrderByDescending(picture => SizeOf(picture).Height).ThenByDescending(picture => SizeOf(picture).Width)];
        asked.Clear();
        placed.AddRange(pictures);
        if (pictures.Sum(picture => SizeOf(picture).Width * SizeOf(picture).Height) <= mostAtOnce) Lay(pictures, Unpack(pictures));
        else LayLater(pictures);
    }

    private async void LayLater(SkeletonPicture[] pictures)
    {
        int asOf = generation;
        unpacking++;
        try
        {
            uint[][] pixels = await MainThread.RunBeside(() => Unpack(pictures));
            if (asOf == generation) Lay(pictures, pixels);
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException) { Log.Exception(exception, "pictures of skeletons"); }
        finally { unpacking--; }
    }

    private uint[][] Unpack(SkeletonPicture[] pictures)
    {
        uint[][] pixels = new uint[pictures.Length][];
        Parallel.For(0, pictures.Length, i =>
        {
            (int width, int height) = SizeOf(pictures[i]);
            pixels[i] = new uint[width * height];
            pictures[i].Store!.Read(pictures[i].Number, isLarge, pixels[i]);
        });
        return pixels;
    }

    /// <summary>Row by row, each uploaded at once.</summary>
    private void Lay(SkeletonPicture[] pictures, uint[][] pixels)
    {
        for (int first = 0, end; first < pictures.Length; first = end)
        {
            if (x + SizeOf(pictures[first]).Width > WIDTH) (x, y, rowHeight) = (0, y + rowHeight, 0);
            int height = SizeOf(pictures[first]).Height; // the highest comes first
            if (!texture.IsAlive || y + height > texture.Height) Begin(pictures.AsSpan(first));
            int width = 0;
            for (end = first; end < pictures.Length && x + width + SizeOf(pictures[end]).Width <= WIDTH; end++) width += SizeOf(pictures[end]).Width;
            LayRow(pictures.AsSpan(first, end - first), pixels.AsSpan(first, end - first), width, height);
        }
    }

    private void LayRow(ReadOnlySpan<SkeletonPicture> pictures, ReadOnlySpan<uint[]> pixels, int width, int height)
    {
        uint[] row = new uint[width * height];
        int left = 0;
        for (int i = 0; i < pictures.Length; i++)
        {
            (int Width, int Height) size = SizeOf(pictures[i]);
            for (int line = 0; line < size.Height; line++) pixels[i].AsSpan(line * size.Width, size.Width).CopyTo(row.AsSpan(line * width + left));
            pictures[i].Place(isLarge) = new PicturePlace(texture!.Plain, new Vector2(x + left, y) / texture.Size, new Vector2(size.Width, size.Height) / texture.Size);
            left += size.Width; // a clear edge is part of each picture
        }
        texture!.Write(x, y, width, height, row);
        x += width;
        rowHeight = Math.Max(rowHeight, height);
    }

    /// <summary>A fresh texture, high enough for these pictures and some more.</summary>
    private void Begin(ReadOnlySpan<SkeletonPicture> pictures)
    {
        int across = 0, down = 0, row = 0;
        foreach (SkeletonPicture picture in pictures)
        {
            (int width, int height) = SizeOf(picture);
            if (across + width > WIDTH) (across, down, row) = (0, down + row, 0);
            across += width;
            row = Math.Max(row, height);
        }
        int steps = (int)MathF.Ceiling((down + row) * SPARE / HEIGHT_STEP);
        texture = new Texture(WIDTH, Math.Min(MOST_HEIGHT, steps * HEIGHT_STEP)) { Name = isLarge ? "close-ups" : "figures" };
        x = y = rowHeight = 0;
    }

    private (int Width, int Height) SizeOf(SkeletonPicture picture) => picture.Store!.Pictures[picture.Number].SizeOf(isLarge);
}
