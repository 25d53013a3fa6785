using System.Runtime.InteropServices;
using Rectangle = Microsoft.Xna.Framework.Rectangle;

namespace Engine;

/// <summary>
/// The figures' pictures of one size, on one sheet. Once that is full, whoever comes next lies wholly on a further one, also with
/// what she shares with others: a figure costs a draw call each time its pictures change sheets.
/// </summary>
internal sealed class PicturePage(bool isLarge)
{
    private const int STEP = 1 << PageTexture.COPIES; // reduced copies have whole pixels too
    private const int RIM = 1; // clear pixels round each picture: what lay beside it in an earlier scene must not shine in
    private const int LONGEST_SIDE = 4096, HEIGHT_STEP = 512;
    private const int LATER_WIDTH = 1024; // a further sheet is made while something moves: a larger one takes more than a frame
    private const int MOST_LATER = 3; // full further sheets; after that the oldest from which nobody wears anything begins anew
    private const float SPARE = 1.4f; // room for what is put on later
    private const float DENSITY = 0.9f; // about so much of a sheet can be filled in rows

    private readonly int fullWidth = isLarge ? 2048 : LONGEST_SIDE; // a close-up shows few figures
    private readonly OrderedDictionary<Skin, List<SkeletonPicture>> asked = [];
    private readonly HashSet<Skin> laid = [], shown = [];
    private readonly List<SkeletonPicture> known = [];
    private readonly HashSet<SkeletonPicture> onSheet = [];
    private readonly List<Upload> coming = [];
    private readonly List<(PageTexture Sheet, SkeletonPicture[] Pictures)> full = []; // further sheets, the oldest first
    private PageTexture? first; // serves the next scene too if it is high enough
    private PageTexture? sheet; // the one that is being filled
    private Shelves shelves = new(0, 0);
    private int gathered; // of the known pictures

    public bool IsBusy => asked.Count > 0 || coming.Count > 0;

    public void Ask(Skin skin, Skin? seen)
    {
        shown.Add(skin);
        if (seen is not null) shown.Add(seen);
        int before = known.Count;
        for (int i = 0; i < skin.Count; i++)
        {
            SkeletonPicture picture = skin[i].Attachment.Picture;
            if (picture.Store is null || picture.Number < 0 || picture.IsAsked(isLarge)) continue;
            picture.SetAsked(isLarge);
            known.Add(picture);
        }
        if (known.Count == before) return;
        if (!asked.TryGetValue(skin, out List<SkeletonPicture>? figure)) asked[skin] = figure = [];
        figure.AddRange(laid.Contains(skin) ? known[before..] : PicturesOf(skin)); // what she puts on later does not move her
    }

    public void Prepare()
    {
        if (!first.IsAlive) _ = (first = Make(fullWidth, LONGEST_SIDE)).Storage;
    }

    public void Clear()
    {
        foreach (SkeletonPicture picture in known) picture.Forget(isLarge);
        foreach (Upload upload in coming) upload.Cancel();
        known.Clear();
        onSheet.Clear();
        asked.Clear();
        laid.Clear();
        shown.Clear();
        coming.Clear();
        full.Clear();
        (sheet, gathered) = (null, 0);
    }

    /// <summary>Once a frame: gives what was asked for its place and sends its pixels on their way.</summary>
    public void Fill()
    {
        coming.RemoveAll(static upload => upload.IsOver);
        if (asked.Count == 0) return;
        if (Assets.IsScreenCovered && known.Count != gathered) // more may come, and together they take less room
        {
            gathered = known.Count;
            return;
        }
        KeyValuePair<Skin, List<SkeletonPicture>>[] figures = [.. asked];
        asked.Clear();

        if (!sheet.IsAlive) BeginFirstSheet();
        int done = LayOut(Array.ConvertAll(figures, static figure => figure.Value));
        laid.UnionWith(figures[..done].Select(static figure => figure.Key));
        foreach ((Skin skin, List<SkeletonPicture> figure) in figures[done..]) asked.Add(skin, figure);
    }

    /// <returns>So many of them have their places. Behind a cover the frame may have no time for the rest.</returns>
    private int LayOut(ReadOnlySpan<List<SkeletonPicture>> figures)
    {
        int done = 0;
        while (done < figures.Length && !(done > 0 && Assets.IsScreenCovered && FrameShare.IsLong))
        {
            ReadOnlySpan<List<SkeletonPicture>> rest = figures[done..];
            int count = CountWithRoom(rest);
            while (count > 0 && !TryLay(rest[..count])) count--;
            if (count == 0 && !TryBeginLaterSheet()) throw new InvalidDataException("A figure has more pictures than a page can hold");
            done += count;
        }
        return done;
    }

    /// <summary>So many of the next figures would have room, going by their area alone.</summary>
    private int CountWithRoom(ReadOnlySpan<List<SkeletonPicture>> figures)
    {
        HashSet<SkeletonPicture> counted = [.. onSheet];
        float free = shelves.FreeArea * DENSITY;
        int count = 0;
        while (count < figures.Length && (free -= figures[count].Where(counted.Add).Sum(AreaOf)) >= 0) count++;
        return count;
    }

    /// <summary>Lays figures out together, their highest pictures first, if all of them have room on the sheet.</summary>
    private bool TryLay(ReadOnlySpan<List<SkeletonPicture>> figures)
    {
        SkeletonPicture[] pictures = [.. figures.ToArray().SelectMany(static figure => figure).Except(onSheet).OrderByDescending(picture => CellOf(picture).Height * LONGEST_SIDE + CellOf(picture).Width)];
        if (shelves.TryLay(Array.ConvertAll(pictures, CellOf)) is not { } pieces) return false;
        onSheet.UnionWith(pictures);
        int next = 0;
        foreach ((Rectangle part, int count) in pieces) SetOff(pictures[next..(next += count)], sheet!, part);
        return true;
    }

    private void SetOff(SkeletonPicture[] piece, PageTexture to, Rectangle part)
    {
        coming.Add(new Upload(to, part, PageTexture.COPIES, Unpack) { Arrived = Show });
        Uploads.Add(coming[^1]);

        void Unpack(Span<byte> into)
        {
            Span<uint> pixels = MemoryMarshal.Cast<byte, uint>(into);
            pixels.Clear();
            using PixelBuffer tight = new(part.Width, part.Height, copies: 0);
            int left = 0;
            foreach (SkeletonPicture picture in piece)
            {
                (int width, int height) = SizeOf(picture);
                picture.Store!.Read(picture.Number, isLarge, tight[0][..(width * height)]);
                for (int y = 0; y < height; y++) tight[0].Slice(y * width, width).CopyTo(pixels[((y + RIM) * part.Width + left + RIM)..]);
                left += CellOf(picture).Width;
            }
        }

        void Show()
        {
            int left = part.X;
            foreach (SkeletonPicture picture in piece)
            {
                (int width, int height) = SizeOf(picture);
                picture.AddPlace(isLarge, new PicturePlace(to.Plain, new Vector2(left + RIM, part.Y + RIM) / to.Size, new Vector2(width, height) / to.Size));
                left += CellOf(picture).Width;
            }
        }
    }

    private void BeginFirstSheet()
    {
        float height = known.Sum(AreaOf) * SPARE / fullWidth + known.Max(picture => CellOf(picture).Height);
        int enough = Math.Min(LONGEST_SIDE, (int)MathF.Ceiling(height / HEIGHT_STEP) * HEIGHT_STEP);
        if (!first.IsAlive || first.Height < enough)
        {
            first.OrNone?.Release();
            first = Make(fullWidth, enough);
        }
        Begin(first);
    }

    /// <summary>If the last of them is empty and still too small, a wider one.</summary>
    private bool TryBeginLaterSheet()
    {
        int width = onSheet.Count > 0 || ReferenceEquals(sheet, first) ? LATER_WIDTH : sheet!.Width * 2;
        if (onSheet.Count > 0 && !ReferenceEquals(sheet, first)) full.Add((sheet!, [.. onSheet]));
        if (width <= LONGEST_SIDE) Begin((width == LATER_WIDTH ? TakeOldSheet() : null).OrNone ?? Make(width, LONGEST_SIDE));
        return width <= LONGEST_SIDE;
    }

    /// <summary>Forgets what was tried on long ago. Whoever puts it on again asks for it again.</summary>
    private PageTexture? TakeOldSheet()
    {
        if (full.Count < MOST_LATER || Assets.IsScreenCovered) return null; // a new scene wears all of them
        HashSet<SkeletonPicture> worn = [.. shown.SelectMany(PicturesOf)];
        int oldest = full.FindIndex(one => !worn.Overlaps(one.Pictures));
        if (oldest < 0) return null;
        (PageTexture free, SkeletonPicture[] pictures) = full[oldest];
        full.RemoveAt(oldest);
        foreach (SkeletonPicture picture in pictures) picture.Forget(isLarge);
        HashSet<SkeletonPicture> gone = [.. pictures];
        known.RemoveAll(gone.Contains);
        return free;
    }

    private void Begin(PageTexture empty)
    {
        (sheet, shelves) = (empty, new Shelves(empty.Width, empty.Height));
        onSheet.Clear();
    }

    private PageTexture Make(int width, int height) => new(width, height) { Name = isLarge ? "close-ups" : "figures" };

    private IEnumerable<SkeletonPicture> PicturesOf(Skin skin) => Enumerable.Range(0, skin.Count).Select(i => skin[i].Attachment.Picture).Where(picture => picture.IsAsked(isLarge));

    private (int Width, int Height) SizeOf(SkeletonPicture picture) => picture.Store!.Pictures[picture.Number].SizeOf(isLarge);
    private (int Width, int Height) CellOf(SkeletonPicture picture) => (Rounded(SizeOf(picture).Width), Rounded(SizeOf(picture).Height));
    private int AreaOf(SkeletonPicture picture) => CellOf(picture).Width * CellOf(picture).Height;
    private static int Rounded(int pixels) => (pixels + 2 * RIM + STEP - 1) / STEP * STEP;
}
