using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Premultiplied pixels with their reduced copies, outside the managed memory: a scene brings a hundred megabytes of them
/// that live for a few frames, and the collector would stop the game to move and sweep them.
/// </summary>
internal sealed unsafe class PixelBuffer : SafeHandle
{
    private readonly int width, height, copies;

    /// <param name="copies">Each has half the width and height of the one before.</param>
    public PixelBuffer(int width, int height, int copies) : base(0, ownsHandle: true)
    {
        (this.width, this.height, this.copies) = (width, height, copies);
        SetHandle((nint)NativeMemory.Alloc((nuint)StartOf(copies + 1), sizeof(uint)));
    }

    public override bool IsInvalid => handle == 0;

    /// <summary>Rows from the top. Copy 0 is the whole size.</summary>
    public Span<uint> this[int copy] => new((uint*)handle + StartOf(copy), SizeOf(copy).Width * SizeOf(copy).Height);

    public (int Width, int Height) SizeOf(int copy) => (Math.Max(1, width >> copy), Math.Max(1, height >> copy));

    /// <summary>Works out the copies from the whole size.</summary>
    public void Reduce()
    {
        for (int copy = 1; copy <= copies; copy++) Pixels.Halve(this[copy - 1], SizeOf(copy - 1).Width, this[copy], SizeOf(copy).Width, SizeOf(copy).Height);
    }

    private long StartOf(int copy) => copy == 0 ? 0 : StartOf(copy - 1) + (long)SizeOf(copy - 1).Width * SizeOf(copy - 1).Height;

    protected override bool ReleaseHandle()
    {
        NativeMemory.Free((void*)handle);
        return true;
    }
}
