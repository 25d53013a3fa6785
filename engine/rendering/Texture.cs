using Microsoft.Xna.Framework.Graphics;
using StbImageSharp;

namespace Engine;

/// <summary>Pixels on the graphics card; without a window only their size.</summary>
public class Texture(int width, int height) : Asset
{
    private Texture2D? onCard;
    private PixelSource? source; // until its pixels lie on the card, or without a window in its own memory
    private Upload? upload;
    private byte[]? own;
    private Material? plain;
    private Texture? grey, shape;

    public int Width { get; private set; } = width;
    public int Height { get; private set; } = height;
    public Vector2 Size => new(Width, Height);
    /// <summary>Enlarged, its pixels stay squares.</summary>
    public bool IsSharp { get; set; }
    /// <summary>Shown much reduced, it does not flicker.</summary>
    public bool HasSmallCopies { get; init; }
    /// <summary>How its pixels are had once more. Without that it never rests.</summary>
    internal PixelSource? Again { get; init; }
    /// <summary>Its pixels have not all arrived; drawing it now would wait for them.</summary>
    internal bool IsOnItsWay => upload is not null;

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
    public static Texture Of(int width, int height, byte[] premultiplied) => new(width, height) { source = into => premultiplied.CopyTo(into) };

    /// <summary>A texture whose pixels are worked out beside the game. Without a window only those who ask for pixels cause the work.</summary>
    /// <param name="again">The same pixels, for a texture that may rest meanwhile.</param>
    public static Texture Of(int width, int height, PixelSource source, bool hasSmallCopies = false, PixelSource? again = null)
    {
        Texture texture = new(width, height) { HasSmallCopies = hasSmallCopies, source = source, Again = again };
        if (Run.Options.HasWindow) texture.SetOff(source);
        return texture;
    }

    /// <summary>A PNG or JPEG file as a texture. It is decoded beside the game.</summary>
    /// <param name="largest">Most pixels it may have along a side: a small file can claim to be a picture that fills the memory.</param>
    /// <exception cref="InvalidDataException">It is no picture, or too large.</exception>
    public static Texture Of(byte[] file, int largest = int.MaxValue)
    {
        (int width, int height) = SizeOf(file, largest);
        return Of(width, height, into => Pixels.Decode(file).CopyTo(into));
    }

    /// <summary>The same, decoded inside this call and on any thread: a file that is damaged further in is found out too.</summary>
    public static Texture Decode(byte[] file, int largest, string name = "", bool hasSmallCopies = false)
    {
        (int width, int height) = SizeOf(file, largest);
        byte[] pixels = Pixels.Decode(file);
        return new Texture(width, height) { Name = name, HasSmallCopies = hasSmallCopies, source = into => pixels.CopyTo(into) };
    }

    private static (int Width, int Height) SizeOf(byte[] file, int largest)
    {
        using PictureFile stream = new(file);
        ImageInfo info = ImageInfo.FromStream(stream) ?? throw new InvalidDataException("This is neither a PNG nor a JPEG picture");
        if (Math.Max(info.Width, info.Height) > largest) throw new InvalidDataException("This picture is too large");
        return (info.Width, info.Height);
    }

    /// <summary>The texture as the graphics card knows it. Pixels that have not arrived yet go there now.</summary>
    internal Texture2D OnCard
    {
        get
        {
            if (source is not null) (upload ?? SetOff(source)).Send(isAtOnce: true);
            return Storage;
        }
    }

    /// <summary>From any thread: what can be done for its pixels before the graphics card takes them is done inside this call.</summary>
    internal void WorkAhead() => upload?.WorkAhead();

    internal bool HasStorage => onCard is not null;

    /// <summary>Its room on the graphics card, whatever lies in it so far.</summary>
    internal Texture2D Storage
    {
        get
        {
            if (onCard is not null) return onCard;
            onCard = Create(Drawing.Device);
            Drawing.Remember(this);
            Assets.Hold(this, onCard);
            return onCard;
        }
    }

    private Upload SetOff(PixelSource pixels)
    {
        int copies = HasSmallCopies ? int.Log2(Math.Max(Width, Height)) : 0;
        upload = new Upload(this, new Microsoft.Xna.Framework.Rectangle(0, 0, Width, Height), copies, pixels) { Arrived = () => (source, upload) = (null, null) };
        Uploads.Add(upload);
        return upload;
    }

    /// <summary>Without a window: its pixels themselves, to look at and to paint on.</summary>
    internal byte[] OwnPixels
    {
        get
        {
            if (own is not null) return own;
            own = new byte[Width * Height * 4];
            try { source?.Invoke(own); }
            catch (Exception exception) { Log.Exception(exception, this); }
            source = null;
            return own;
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
        RenderTexture scaled = new(width, height), steps = new(Width, Height) { HasSmallCopies = true };
        steps.Draw(this); // reducing by much needs the steps between
        scaled.Draw(steps);
        steps.Release();
        byte[] result = new byte[width * height * 4];
        scaled.ReadPremultiplied(result);
        scaled.Release();
        ForgetPixels();
        source = into => result.CopyTo(into);
        (Width, Height) = (width, height);
    }

    internal void ReadPremultiplied(byte[] into)
    {
        if (source is not null) source(into);
        else if (Drawing.IsOn) OnCard.GetData(into);
        else OwnPixels.CopyTo(into, 0);
    }

    private Texture MakeGrey()
    {
        byte[] made = new byte[Width * Height * 4];
        ReadPremultiplied(made);
        Pixels.TakeColour(made);
        return Of(Width, Height, made);
    }

    /// <summary>Nobody shows it for a while: it gives back its room on the graphics card until somebody does.</summary>
    public void Rest()
    {
        if (Again is null || onCard is null || source is not null) return;
        ForgetPixels();
        source = Again;
    }

    /// <summary>It will be shown soon: its pixels come back beside the game, not while it is drawn.</summary>
    public void Wake()
    {
        if (source is { } pixels && upload is null && Run.Options.HasWindow) SetOff(pixels);
    }

    protected override void OnReleased() => ForgetPixels();

    private void ForgetPixels()
    {
        upload?.Cancel();
        onCard?.Dispose();
        (onCard, source, upload, own) = (null, null, null, null);
        ForgetVersions();
    }

    private void ForgetVersions()
    {
        grey.OrNone?.Release();
        shape.OrNone?.Release();
    }
}
