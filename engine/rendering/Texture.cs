using Microsoft.Xna.Framework.Graphics;
using StbImageSharp;

namespace Engine;

/// <summary>Pixels on the graphics card; without a window only their size.</summary>
public class Texture(int width, int height) : Asset
{
    private const int STRIP = 1 << 17; // pixels that go to the graphics card in one piece

    private Texture2D? onCard;
    private Lazy<byte[][]>? pixels; // the whole size first, then the reduced copies
    private byte[][]? arriving;
    private int copy, rowsThere;
    private Material? plain;
    private Texture? grey, shape;

    public int Width { get; private set; } = width;
    public int Height { get; private set; } = height;
    public Vector2 Size => new(Width, Height);
    /// <summary>Enlarged, its pixels stay squares.</summary>
    public bool IsSharp { get; set; }
    /// <summary>Shown much reduced, it does not flicker.</summary>
    public bool HasSmallCopies { get; init; }
    /// <summary>Its pixels are there; drawing it earlier would wait for them.</summary>
    public bool IsReady => pixels is null || pixels.IsValueCreated;

    /// <summary>Shows this texture as it is. Everything that does so lands in one draw call.</summary>
    public Material Plain => plain ??= new Material(Name) { Texture = this };

    /// <summary>The same without its colours, for what is locked. Made at first use.</summary>
    public Texture Grey => grey.OrNone ?? (grey = MakeGrey());

    /// <summary>White where it is solid: the mask of its own outline. Made at first use.</summary>
    internal Texture Shape
    {
        get
        {
            if (shape.IsAlive) return shape;
            RenderTexture made = new(Width, Height);
            Drawing.Painter.Cover(made.Target, new Paint { Picture = this, Tint = Color.White, Towards = Color.White, Share = 1 });
            return shape = made;
        }
    }

    /// <summary>A texture of these pixels.</summary>
    /// <param name="premultiplied">Rows from the top; red, green, blue and opacity, the colours already multiplied with the opacity.</param>
    public static Texture Of(int width, int height, byte[] premultiplied) => new(width, height) { pixels = new Lazy<byte[][]>([premultiplied]) };

    /// <summary>A texture whose pixels are worked out beside the game.</summary>
    /// <param name="premultiply">Gives them as for <see cref="Of(int, int, byte[])"/>.</param>
    public static Texture Of(int width, int height, Func<byte[]> premultiply, bool hasSmallCopies = false)
    {
        Texture texture = new(width, height) { HasSmallCopies = hasSmallCopies };
        texture.pixels = new Lazy<byte[][]>(() => texture.WithCopies(premultiply(), width, height));
        if (!Run.Options.HasWindow) return texture; // then only those who ask for pixels cause the work
        if (MainThread.IsCurrent) MainThread.RunBeside(() => texture.pixels.Value);
        else _ = texture.pixels.Value;
        return texture;
    }

    /// <summary>A PNG or JPEG file as a texture. It is decoded beside the game.</summary>
    /// <param name="largest">Most pixels it may have along a side: a small file can claim to be a picture that fills the memory.</param>
    /// <exception cref="InvalidDataException">It is no picture, or too large.</exception>
    public static Texture Of(byte[] file, int largest = int.MaxValue)
    {
        using MemoryStream stream = new(file);
        ImageInfo info = ImageInfo.FromStream(stream) ?? throw new InvalidDataException("This is neither a PNG nor a JPEG picture");
        if (Math.Max(info.Width, info.Height) > largest) throw new InvalidDataException("This picture is too large");
        return Of(info.Width, info.Height, () => Pixels.Decode(file));
    }

    /// <summary>The texture as the graphics card knows it. The pixels go there at first use.</summary>
    internal Texture2D OnCard
    {
        get
        {
            if (onCard is null || arriving is not null) BringToCard(isAtOnce: true);
            return onCard!;
        }
    }

    /// <summary>Brings its pixels to the graphics card strip by strip, as far as the work of one frame reaches; true once all are there.</summary>
    internal bool BringToCard(bool isAtOnce)
    {
        if (onCard is null)
        {
            if (!isAtOnce && FrameShare.IsUsedUp) return false;
            onCard = Create(Drawing.Device);
            FrameShare.Use(0);
            Drawing.Remember(this);
            Assets.Hold(this, onCard);
            if (pixels is null) return true;
            arriving = TakePixels();
            copy = rowsThere = 0;
        }
        while (arriving is not null)
        {
            if (!isAtOnce && FrameShare.IsUsedUp) return false;
            int width = Math.Max(1, Width >> copy), height = Math.Max(1, Height >> copy), rows = Math.Min(height - rowsThere, Math.Max(1, STRIP / width));
            onCard.SetData(copy, new Microsoft.Xna.Framework.Rectangle(0, rowsThere, width, rows), arriving[copy], rowsThere * width * 4, rows * width * 4);
            FrameShare.Use(rows * width);
            rowsThere += rows;
            if (rowsThere < height) continue;
            rowsThere = 0;
            if (++copy == arriving.Length) arriving = null;
        }
        return true;
    }

    /// <summary>Without a window: its pixels themselves, to look at and to paint on.</summary>
    internal byte[] OwnPixels
    {
        get
        {
            byte[][] own = TakePixels();
            pixels = new Lazy<byte[][]>(own);
            return own[0];
        }
    }

    private protected virtual Texture2D Create(GraphicsDevice device) => new(device, Width, Height, HasSmallCopies, SurfaceFormat.Color);

    /// <summary>A copy of its pixels: rows from the top; red, green, blue and opacity, not multiplied with each other.</summary>
    /// <param name="into">Is filled and returned if it has the right length.</param>
    public byte[] ReadPixels(byte[]? into = null)
    {
        byte[] read = into?.Length == Width * Height * 4 ? into : new byte[Width * Height * 4];
        ReadPremultiplied(read);
        Pixels.Divide(read);
        return read;
    }

    /// <summary>Replaces its pixels.</summary>
    /// <param name="straight">As <see cref="ReadPixels"/> gives them.</param>
    public void WritePixels(ReadOnlySpan<byte> straight)
    {
        byte[] written = straight.ToArray();
        Pixels.Multiply(written);
        Write(0, 0, Width, Height, written);
    }

    /// <summary>Replaces the pixels of a part, counted from its upper left corner.</summary>
    /// <param name="premultiplied">As for <see cref="Of(int, int, byte[])"/>.</param>
    public void Write(int x, int y, int width, int height, byte[] premultiplied)
    {
        ForgetVersions();
        if (Drawing.IsOn) OnCard.SetData(0, new Microsoft.Xna.Framework.Rectangle(x, y, width, height), premultiplied, 0, width * height * 4);
        else
        {
            byte[] all = OwnPixels;
            for (int row = 0; row < height; row++) premultiplied.AsSpan(row * width * 4, width * 4).CopyTo(all.AsSpan(((y + row) * Width + x) * 4));
        }
    }

    /// <summary>The picture as a PNG file. Saving and loading again changes nothing.</summary>
    public byte[] ToPng() => Pixels.Encode(Width, Height, ReadPixels());

    /// <summary>Scales its picture to another size; whoever shows it goes on doing so.</summary>
    public void Resize(int width, int height)
    {
        if ((width, height) == (Width, Height)) return;
        RenderTexture scaled = new(width, height), source = new(Width, Height) { HasSmallCopies = true };
        source.Draw(this); // reducing by much needs the steps between
        scaled.Draw(source);
        source.Release();
        byte[] result = new byte[width * height * 4];
        scaled.ReadPremultiplied(result);
        scaled.Release();
        onCard?.Dispose();
        onCard = null;
        arriving = null;
        pixels = new Lazy<byte[][]>(WithCopies(result, width, height));
        ForgetVersions();
        (Width, Height) = (width, height);
    }

    internal void ReadPremultiplied(byte[] into)
    {
        if (onCard is not null || (pixels is null && Drawing.IsOn)) OnCard.GetData(into);
        else if (pixels is not null) pixels.Value[0].CopyTo(into, 0);
        else into.AsSpan().Clear();
    }

    private Texture MakeGrey()
    {
        byte[] made = new byte[Width * Height * 4];
        ReadPremultiplied(made);
        Pixels.TakeColour(made);
        return Of(Width, Height, made);
    }

    /// <summary>What the graphics card is given: the picture, each time half as wide and high as before if it is shown reduced.</summary>
    private byte[][] WithCopies(byte[] whole, int width, int height)
    {
        if (!HasSmallCopies || !Run.Options.HasWindow) return [whole];
        List<byte[]> all = [whole];
        for (; width > 1 || height > 1; (width, height) = (Math.Max(1, width / 2), Math.Max(1, height / 2))) all.Add(Pixels.Halve(all[^1], width, height));
        return [.. all];
    }

    private byte[][] TakePixels()
    {
        byte[][]? taken = null;
        try { taken = pixels?.Value; }
        catch (Exception exception) { Log.Exception(exception, this); }
        pixels = null;
        return taken ?? [new byte[Width * Height * 4]];
    }

    protected override void OnReleased()
    {
        onCard?.Dispose();
        onCard = null;
        pixels = null;
        arriving = null;
        ForgetVersions();
    }

    private void ForgetVersions()
    {
        grey.OrNone?.Release();
        shape.OrNone?.Release();
    }
}
