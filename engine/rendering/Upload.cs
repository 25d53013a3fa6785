using System.Runtime.InteropServices;
using Microsoft.Xna.Framework;

namespace Engine;

/// <summary>Writes pixels, on any thread: rows from the top; red, green, blue and opacity, the colours already multiplied with the opacity.</summary>
public delegate void PixelSource(Span<byte> premultiplied);

/// <summary>Pixels on their way into a part of a texture: worked out beside the game, then handed to the graphics card strip by strip.</summary>
/// <param name="copies">How many reduced copies go with them.</param>
internal sealed class Upload(Texture texture, Rectangle part, int copies, PixelSource source)
{
    private const int LARGE = 2 << 20; // pixels
    private const int STRIP = 1 << 17; // pixels that go to the graphics card in one piece

    private sealed class State
    {
        public readonly uint[] Strip = new uint[STRIP];
    }

    private static readonly PerRun<State> state = new();

    private readonly Lock gate = new();
    private PixelBuffer? pixels;
    private Lazy<Exception?>? failure; // whoever asks first does the work, the other one waits
    private Task? work;
    private int copy, rowsThere;
    private bool isEnded;

    /// <summary>Told once all of it is there.</summary>
    public Action? Arrived { get; init; }
    public int PixelCount => part.Width * part.Height;
    /// <summary>It has arrived, or nobody wants it any more.</summary>
    public bool IsOver => isEnded || !texture.IsAlive;
    /// <summary>Its pixels are still being worked out.</summary>
    public bool IsWorking => work is { IsCompleted: false };

    public void Begin()
    {
        if (IsOver || work is not null) return;
        Lazy<Exception?> result = MakeRoom();
        work = MainThread.RunBeside(() => result.Value);
    }

    /// <summary>From any thread: works its pixels out inside this call.</summary>
    public void WorkAhead() => _ = MakeRoom().Value;

    public void Cancel() => isEnded = true;

    /// <summary>Hands over as much as the work of one frame reaches, or all of it, however long that takes.</summary>
    public void Send(bool isAtOnce)
    {
        if (IsOver) return;
        Begin();
        Exception? damage = MakeRoom().Value;
        while (copy <= copies)
        {
            if (!isAtOnce && (FrameShare.IsUsedUp || IsLargeStep && !FrameShare.HasTimeForLongPiece)) return;
            SendStrip();
        }
        isEnded = true;
        if (damage is not null) Log.Exception(damage, texture);
        Arrived?.Invoke();
    }

    /// <summary>Gives its memory back, once it is over and no longer working. Whoever still works ahead keeps it for that long.</summary>
    public void Release()
    {
        if (failure is { IsValueCreated: true }) pixels?.Dispose();
    }

    /// <summary>Making room for a texture on the card cannot be split.</summary>
    private bool IsLargeStep => !texture.HasStorage && texture.Width * texture.Height > LARGE;

    private Lazy<Exception?> MakeRoom()
    {
        lock (gate)
        {
            if (failure is not null) return failure;
            PixelBuffer buffer = pixels = new PixelBuffer(part.Width, part.Height, copies);
            return failure = new Lazy<Exception?>(() => WorkOut(buffer));
        }
    }

    private Exception? WorkOut(PixelBuffer buffer)
    {
        Exception? damage = null;
        try { source(MemoryMarshal.AsBytes(buffer[0])); }
        catch (Exception exception)
        {
            damage = exception;
            buffer[0].Clear();
        }
        buffer.Reduce();
        GC.KeepAlive(buffer);
        return damage;
    }

    private void SendStrip()
    {
        uint[] strip = state.Value.Strip;
        (int width, int height) = pixels!.SizeOf(copy);
        int rows = Math.Min(height - rowsThere, STRIP / width);
        pixels[copy].Slice(rowsThere * width, rows * width).CopyTo(strip);
        texture.Storage.SetData(copy, new Rectangle(part.X >> copy, (part.Y >> copy) + rowsThere, width, rows), strip, 0, rows * width);
        FrameShare.Use(); // the first of a frame also waits for what is still being drawn
        rowsThere += rows;
        if (rowsThere == height) (copy, rowsThere) = (copy + 1, 0);
    }
}
