namespace Engine;

/// <summary>A place in the atlas, in pixels of its texture, and where it lies from the pen: to the right and upwards.</summary>
internal readonly record struct GlyphPlace(Texture Page, int X, int Y, int Width, int Height, int Left, int Top);

/// <summary>
/// The letters that are on the screen, each drawn once in exactly the size in which it is seen. White, so that the text gives them
/// its colour; outlines are letters grown wider.
/// </summary>
internal sealed class GlyphAtlas
{
    private const int SIZE = 1024, MOST_PAGES = 6, WHITE = 3;
    /// <summary>The largest font size in pixels; what is larger on the screen is enlarged.</summary>
    public const int LARGEST = 220;

    private sealed class State
    {
        public readonly GlyphAtlas Atlas = new();
    }

    private static readonly PerRun<State> state = new();

    private readonly Dictionary<(Glyph, int, int), GlyphPlace> places = [];
    private readonly HashSet<(Glyph, int, int)> wanted = [];
    private readonly List<Texture> pages = [];
    private bool isDrawing;
    private int x, y, rowHeight;

    public static GlyphAtlas Current => state.Value.Atlas;

    /// <summary>Grows when all places were given up because there was no room left.</summary>
    public int Version { get; private set; }

    /// <summary>A texture with a white spot in its upper left corner, for plain surfaces: they go into one draw call with the texts.</summary>
    public Texture White => Page(0);
    public static Vector2 WhitePoint => new(WHITE / 2f / SIZE);

    /// <summary>Where a letter is; it is drawn at once if need be.</summary>
    /// <param name="pixels">The font size in pixels.</param>
    /// <param name="growth">How much wider it is on every side, in quarters of a pixel.</param>
    public GlyphPlace Find(Glyph glyph, int pixels, int growth)
    {
        if (!places.TryGetValue((glyph, pixels, growth), out GlyphPlace place)) place = Take((glyph, pixels, growth), Draw((glyph, pixels, growth)));
        return place;
    }

    /// <summary>Where a letter is. One that is not there yet will be drawn beside the game after <see cref="Fetch"/>.</summary>
    public bool TryFind(Glyph glyph, int pixels, int growth, out GlyphPlace place)
    {
        if (places.TryGetValue((glyph, pixels, growth), out place)) return true;
        wanted.Add((glyph, pixels, growth));
        return false;
    }

    /// <summary>Has all letters drawn that were missed, beside the game: a title's take too long for a frame.</summary>
    public void Fetch()
    {
        if (!isDrawing && wanted.Count > 0) DrawMissed(); // on its own: what it remembers for later would cost memory in every frame
    }

    private void DrawMissed()
    {
        isDrawing = true;
        (Glyph, int, int)[] missed = [.. wanted];
        wanted.Clear();
        MainThread.RunBeside(() => Array.ConvertAll(missed, Draw)).ContinueWith(drawn =>
        {
            isDrawing = false;
            for (int i = 0; i < missed.Length; i++)
                if (!places.ContainsKey(missed[i])) Take(missed[i], drawn.Result[i]);
        }, CancellationToken.None, TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default); // where results are handed over: on the main thread
    }

    private static GlyphPicture Draw((Glyph Glyph, int Pixels, int Growth) letter)
    {
        GlyphPicture picture = letter.Glyph.Font.Draw(letter.Glyph, letter.Pixels, 1 + (letter.Growth + 3) / 4);
        if (letter.Growth > 0) Growth.Widen(picture, letter.Growth / 4f);
        return picture;
    }

    private GlyphPlace Take((Glyph, int, int) letter, GlyphPicture picture)
    {
        (Texture page, int left, int top) = Reserve(picture.Width, picture.Height);
        byte[] colors = new byte[picture.Coverage.Length * 4];
        for (int i = 0; i < picture.Coverage.Length; i++) colors.AsSpan(i * 4, 4).Fill(picture.Coverage[i]);
        page.Write(left, top, picture.Width, picture.Height, colors);
        return places[letter] = new GlyphPlace(page, left, top, picture.Width, picture.Height, picture.Left, picture.Top);
    }

    private (Texture Page, int X, int Y) Reserve(int width, int height)
    {
        if (width > SIZE || height > SIZE - 4) throw new ArgumentException($"A letter of {width} x {height} pixels is too large");
        if (pages.Count == 0) Page(0);
        if (x + width > SIZE) (x, y, rowHeight) = (0, y + rowHeight, 0);
        if (y + height > SIZE)
        {
            if (pages.Count == MOST_PAGES) Clear();
            else Page(pages.Count);
        }
        (int left, int top) = (x, y);
        x += width;
        rowHeight = Math.Max(rowHeight, height);
        return (pages[^1], left, top);
    }

    private Texture Page(int number)
    {
        if (number < pages.Count) return pages[number];
        RenderTexture page = new(SIZE, SIZE); // which the graphics card itself makes empty
        page.Write(0, 0, WHITE, WHITE, [.. Enumerable.Repeat(byte.MaxValue, WHITE * WHITE * 4)]);
        pages.Add(page);
        (x, y, rowHeight) = (0, 4, 0);
        return pages[^1];
    }

    private void Clear()
    {
        Version++;
        places.Clear();
        for (int i = 1; i < pages.Count; i++) pages[i].Release();
        pages.RemoveRange(1, pages.Count - 1);
        (x, y, rowHeight) = (0, 4, 0);
    }
}

/// <summary>Makes letters wider for outlines and for bold text.</summary>
internal static class Growth
{
    private const float FAR = 1e7f;

    /// <summary>Every pixel becomes as full as its distance from the letter says, so that edges stay smooth.</summary>
    public static void Widen(GlyphPicture picture, float by)
    {
        (int width, int height) = (picture.Width, picture.Height);
        float[] squares = new float[width * height];
        for (int i = 0; i < squares.Length; i++)
        {
            float full = picture.Coverage[i] / 255f;
            squares[i] = full <= 0 ? FAR : full >= 1 ? 0 : MathF.Pow(MathF.Max(0, 1 - full), 2);
        }
        int longest = Math.Max(width, height);
        float[] line = new float[longest], edges = new float[longest + 1];
        int[] tops = new int[longest];
        for (int x = 0; x < width; x++) Spread(squares, x, width, height, line, tops, edges);
        for (int y = 0; y < height; y++) Spread(squares, y * width, 1, width, line, tops, edges);
        for (int i = 0; i < squares.Length; i++)
            picture.Coverage[i] = (byte)(255 * Math.Clamp(by + 1 - MathF.Sqrt(squares[i]), 0, 1));
    }

    /// <summary>One row or column: each place takes the smallest sum of another's square and its squared distance to it.</summary>
    private static void Spread(float[] squares, int first, int step, int count, float[] line, int[] tops, float[] edges)
    {
        for (int i = 0; i < count; i++) line[i] = squares[first + i * step];
        int last = 0;
        tops[0] = 0;
        (edges[0], edges[1]) = (float.NegativeInfinity, float.PositiveInfinity);
        for (int i = 1; i < count; i++)
        {
            float meet;
            while ((meet = Meet(line, i, tops[last])) <= edges[last]) last--;
            tops[++last] = i;
            (edges[last], edges[last + 1]) = (meet, float.PositiveInfinity);
        }
        last = 0;
        for (int i = 0; i < count; i++)
        {
            while (edges[last + 1] < i) last++;
            int away = i - tops[last];
            squares[first + i * step] = away * away + line[tops[last]];
        }

        static float Meet(float[] line, int a, int b) => (line[a] + a * a - line[b] - b * b) / (2f * (a - b));
    }
}
