using System.Runtime.InteropServices;
using StbTrueTypeSharp;

namespace Engine;

/// <summary>A typeface. What it does not have is taken from the fallback, so that every name a child types can be read.</summary>
public sealed unsafe class Font : Asset
{
    private const string STANDARD = "fonts/Fredoka_600SemiBold", BOLD = "fonts/Fredoka_700Bold", FALLBACK = "fonts/MPLUSRounded1c_700Bold";

    private sealed class State
    {
        public Font? Standard, Bold, Fallback;
        public bool IsFallbackSought;
    }

    private static readonly PerRun<State> state = new();

    private readonly StbTrueType.stbtt_fontinfo info;
    private readonly float unit;
    private readonly Glyph?[] common = new Glyph?[0x500];
    private readonly Dictionary<int, Glyph> rare = [];
    private readonly Dictionary<(int, int), float> kerning = [];

    internal Font(byte[] data)
    {
        info = StbTrueType.CreateFont(data, 0) ?? throw new InvalidDataException("This file holds no typeface");
        unit = StbTrueType.stbtt_ScaleForMappingEmToPixels(info, 1);
        int ascent, descent, gap;
        StbTrueType.stbtt_GetFontVMetrics(info, &ascent, &descent, &gap);
        (Ascent, Descent, LineHeight) = (ascent * unit, -descent * unit, (ascent - descent + gap) * unit);
    }

    /// <summary>Above and below the baseline, and from one baseline to the next, as shares of the font size.</summary>
    public float Ascent { get; }
    public float Descent { get; }
    public float LineHeight { get; }

    /// <summary>What a text is written in that names no typeface.</summary>
    public static Font Standard => Need(ref state.Value.Standard, STANDARD);
    /// <summary>What stands between <c>&lt;b&gt;</c> and <c>&lt;/b&gt;</c>.</summary>
    public static Font Bold => Need(ref state.Value.Bold, BOLD);

    private static Font Need(ref Font? known, string path)
    {
        if (!known.IsAlive) known = Assets.Load<Font>(path);
        return known.IsAlive ? known : throw new FileNotFoundException($"The built content lacks {path}");
    }

    private static Font? Fallback
    {
        get
        {
            State now = state.Value;
            if (now.IsFallbackSought) return now.Fallback;
            now.IsFallbackSought = true;
            return now.Fallback = Assets.Load<Font>(FALLBACK);
        }
    }

    /// <summary>The shape of a character, in this typeface or the fallback; what neither has is an empty box.</summary>
    internal Glyph GlyphOf(int character)
    {
        if ((uint)character < common.Length) return common[character] ??= Find(character);
        if (!rare.TryGetValue(character, out Glyph? glyph)) rare[character] = glyph = Find(character);
        return glyph;
    }

    /// <summary>How much closer (below 0) or wider two neighbours stand than their widths say, as a share of the font size.</summary>
    internal float Kerning(Glyph left, Glyph right)
    {
        if (left.Font != this || right.Font != this) return 0;
        ref float known = ref CollectionsMarshal.GetValueRefOrAddDefault(kerning, (left.Index, right.Index), out bool isKnown);
        if (!isKnown) known = StbTrueType.stbtt_GetGlyphKernAdvance(info, left.Index, right.Index) * unit;
        return known;
    }

    private Glyph Find(int character)
    {
        int index = StbTrueType.stbtt_FindGlyphIndex(info, character);
        if (index == 0 && Fallback is { IsDestroyed: false } other && other != this) return other.GlyphOf(character);
        int advance, bearing, left = 0, bottom = 0, right = 0, top = 0;
        StbTrueType.stbtt_GetGlyphHMetrics(info, index, &advance, &bearing);
        StbTrueType.stbtt_GetGlyphBox(info, index, &left, &bottom, &right, &top);
        return new Glyph(this, index, advance * unit, new Rect(left * unit, bottom * unit, (right - left) * unit, (top - bottom) * unit));
    }

    /// <summary>Draws a glyph as coverage from 0 to 255, row by row from the top.</summary>
    /// <param name="pixels">The font size in pixels.</param>
    /// <param name="margin">Empty pixels around it.</param>
    internal GlyphPicture Draw(Glyph glyph, float pixels, int margin)
    {
        float scale = unit * pixels;
        int left, top, right, bottom;
        StbTrueType.stbtt_GetGlyphBitmapBox(info, glyph.Index, scale, scale, &left, &top, &right, &bottom);
        int width = right - left + 2 * margin, height = bottom - top + 2 * margin;
        byte[] coverage = new byte[width * height];
        if (right > left && bottom > top)
            fixed (byte* pixel = coverage)
                StbTrueType.stbtt_MakeGlyphBitmap(info, pixel + margin * width + margin, right - left, bottom - top, width, scale, scale, glyph.Index);
        return new GlyphPicture(coverage, width, height, left - margin, margin - top);
    }

    protected override void OnReleased() => info.Dispose();
}

/// <summary>The shape of one character. Widths and the box around its ink (counted from the baseline) are shares of the font size.</summary>
internal sealed class Glyph(Font font, int index, float advance, Rect ink)
{
    public Font Font => font;
    public int Index => index;
    public float Advance => advance;
    public Rect Ink => ink;
}

/// <summary>The pixels of a glyph, and where its upper left corner lies from the pen: to the right and upwards.</summary>
internal readonly record struct GlyphPicture(byte[] Coverage, int Width, int Height, int Left, int Top);
