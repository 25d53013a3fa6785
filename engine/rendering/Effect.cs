using System.Buffers;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>What a material does with its textures; content names it: "Masked". Each names the properties that it reads besides "_Color" and "_MainTex".</summary>
[JsonConverter(typeof(EffectReader))]
public abstract class Effect
{
    public static readonly Effect
        Plain = new PlainEffect(), Masked = new MaskedEffect(), Coloured = new ColouredEffect(), Painted = new PaintedEffect(),
        CrossFade = new CrossFadeEffect(), Sky = new SkyEffect(), Scrolling = new ScrollingEffect(), Sheet = new SheetEffect(),
        Spinning = new SpinningEffect(), Grey = new GreyEffect(), Towards = new TowardsEffect(), Patterned = new PatternedEffect();

    private static readonly Effect[] all = [Plain, Masked, Coloured, Painted, CrossFade, Sky, Scrolling, Sheet, Spinning, Grey, Towards, Patterned];

    public string Name => GetType().Name[..^nameof(Effect).Length];
    public virtual IReadOnlyList<string> Properties => [];

    public static Effect? Named(string name) => all.FirstOrDefault(effect => effect.Name == name);

    /// <summary>It moves the texture or mask points of what wears it.</summary>
    internal virtual bool PlacesPoints => false;
    internal virtual void Place(Material material, Span<Vertex> points, Camera? camera) { }

    /// <summary>Before the camera's first piece is drawn.</summary>
    internal virtual void Prepare(Material material, Texture? picture) { }

    internal virtual void Draw(Painter painter, Material material, Texture? picture, Triangles triangles) => painter.Draw(Look(material, picture), triangles);

    /// <summary>How most of them are drawn: in one go.</summary>
    internal virtual Paint Look(Material material, Texture? picture) => new() { Picture = picture, Tint = material.Color, Blend = material.Blend };
}

internal sealed class EffectReader : JsonConverter<Effect>
{
    public override Effect Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        Effect.Named(reader.GetString() ?? "") ?? throw new JsonException($"there is no effect '{reader.GetString()}'");

    public override void Write(Utf8JsonWriter writer, Effect value, JsonSerializerOptions options) => writer.WriteStringValue(value.Name);
}

/// <summary>The picture in its tint.</summary>
internal sealed class PlainEffect : Effect;

/// <summary>A picture seen only where a mask is solid: make-up, or what a finger rubs free. Without a mask all of it is seen.</summary>
internal sealed class MaskedEffect : Effect
{
    public override IReadOnlyList<string> Properties => ["_ReplaceTex", "_MaskTex", "_IsFlipped"];

    internal override bool PlacesPoints => true;

    internal override void Place(Material material, Span<Vertex> points, Camera? camera)
    {
        if (material.GetFloat("_IsFlipped") != 1) return;
        foreach (ref Vertex point in points) point.Mask.X = 1 - point.Mask.X;
    }

    internal override Paint Look(Material material, Texture? picture) =>
        base.Look(material, material.GetTexture("_ReplaceTex").OrNone ?? picture) with { Mask = material.GetTexture("_MaskTex") };
}

/// <summary>Line art on white, coloured by a second texture. White there is unpainted.</summary>
internal sealed class ColouredEffect : Effect
{
    public override IReadOnlyList<string> Properties => ["_ColorTex"];

    internal override Paint Look(Material material, Texture? picture) => base.Look(material, picture) with { Mask = material.GetTexture("_ColorTex") };
}

/// <summary>
/// A pattern in the outline of a picture, as a brush leaves it. The pattern lies still in the world, so that strokes beside each other
/// join; the tiling says how often it is repeated in a world unit.
/// </summary>
internal sealed class PatternedEffect : Effect
{
    public override IReadOnlyList<string> Properties => ["_PatternTex"];

    internal override bool PlacesPoints => true;

    internal override void Place(Material material, Span<Vertex> points, Camera? camera)
    {
        foreach (ref Vertex point in points) (point.Mask, point.Picture) = (point.Picture, new Vector2(point.Position.X, -point.Position.Y) * material.Tiling);
    }

    internal override Paint Look(Material material, Texture? picture) => base.Look(material, material.GetTexture("_PatternTex")) with { Mask = picture, IsTiled = true };
}

/// <summary>A picture with paint on it that never leaves its outline: a nail and its polish. Transparent is unpainted.</summary>
internal sealed class PaintedEffect : Effect
{
    public override IReadOnlyList<string> Properties => ["_ColorTex"];

    internal override void Prepare(Material material, Texture? picture) => _ = picture.OrNone?.Shape;

    internal override void Draw(Painter painter, Material material, Texture? picture, Triangles triangles)
    {
        base.Draw(painter, material, picture, triangles);
        if (picture.IsAlive && material.GetTexture("_ColorTex").OrNone is { } paint)
            painter.Draw(new Paint { Picture = picture.Shape, Mask = paint, Tint = material.Color }, triangles);
    }
}

/// <summary>Shows a texture of the material's own over the whole picture, whatever part of another texture the picture was.</summary>
internal abstract class WholeTextureEffect : Effect
{
    internal override bool PlacesPoints => true;

    internal override void Place(Material material, Span<Vertex> points, Camera? camera)
    {
        Vector2 offset = new(material.Offset.X, -material.Offset.Y);
        foreach (ref Vertex point in points) point.Picture = point.Mask * material.Tiling + offset;
    }
}

/// <summary>Tiles of "_MainTex" that move with the material's offset.</summary>
internal sealed class ScrollingEffect : WholeTextureEffect
{
    internal override Paint Look(Material material, Texture? picture) => base.Look(material, picture) with { IsTiled = true };
}

/// <summary>One texture turns into another while "_Transition" goes from 0 to 1.</summary>
internal sealed class CrossFadeEffect : WholeTextureEffect
{
    public override IReadOnlyList<string> Properties => ["_LerpTex1", "_LerpTex2", "_Transition"];

    internal override void Prepare(Material material, Texture? picture)
    {
        Texture? from = material.GetTexture("_LerpTex1"), to = material.GetTexture("_LerpTex2");
        if ((from.OrNone ?? to.OrNone) is not { IsDestroyed: false } one || !material.IsChanged) return;
        RenderTexture mixed = material.Made as RenderTexture is { IsDestroyed: false } known && known.Size == one.Size ? known : new RenderTexture(one.Width, one.Height);
        float share = Math.Clamp(material.GetFloat("_Transition"), 0, 1);
        mixed.Clear(Color.Clear);
        if (from.IsAlive) mixed.Draw(from, Color.White.WithAlpha(1 - share), Blend.Sum);
        if (to.IsAlive) mixed.Draw(to, Color.White.WithAlpha(share), Blend.Sum);
        material.Made = mixed;
    }

    internal override Paint Look(Material material, Texture? picture) => base.Look(material, material.Made);
}

/// <summary>Two colours, or three if "_MiddleColor" is set, from top to bottom. They meet at the height "_Middle", from 0 to 1.</summary>
internal sealed class SkyEffect : WholeTextureEffect
{
    private const int STEPS = 256;

    public override IReadOnlyList<string> Properties => ["_TopColor", "_MiddleColor", "_BottomColor", "_Middle"];

    internal override void Prepare(Material material, Texture? picture)
    {
        if (!material.IsChanged) return;
        Color top = material.GetColor("_TopColor"), bottom = material.GetColor("_BottomColor");
        Color between = material.Colors.ContainsKey("_MiddleColor") ? material.GetColor("_MiddleColor") : Color.Lerp(bottom, top, 0.5f);
        float middle = material.Numbers.ContainsKey("_Middle") ? Math.Clamp(material.GetFloat("_Middle"), 0.001f, 0.999f) : 0.5f;
        byte[] steps = ArrayPool<byte>.Shared.Rent(STEPS * 4);
        for (int i = 0; i < STEPS; i++)
        {
            float height = 1 - i / (STEPS - 1f);
            Color step = height < middle ? Color.Lerp(bottom, between, height / middle) : Color.Lerp(between, top, (height - middle) / (1 - middle));
            BitConverter.TryWriteBytes(steps.AsSpan(i * 4), step.Premultiplied);
        }
        material.Made = material.Made.OrNone ?? new Texture(1, STEPS);
        material.Made.Write(0, 0, 1, STEPS, steps);
        ArrayPool<byte>.Shared.Return(steps);
    }

    internal override Paint Look(Material material, Texture? picture) => base.Look(material, material.Made);
}

/// <summary>
/// One frame of a grid of them, from the upper left, row by row. With "_AutoUpdate" 1 they run by themselves. With "_Billboard" 1 the
/// picture faces the camera.
/// </summary>
internal sealed class SheetEffect : Effect
{
    public override IReadOnlyList<string> Properties =>
        ["_GridX", "_GridY", "_AutoUpdate", "_AnimationSpeed", "_CurrentFrame", "_EndFrameOffset", "_Billboard"];

    internal override bool PlacesPoints => true;

    internal override void Place(Material material, Span<Vertex> points, Camera? camera)
    {
        int columns = Math.Max(1, (int)material.GetFloat("_GridX")), rows = Math.Max(1, (int)material.GetFloat("_GridY"));
        int frames = Math.Max(1, columns * rows - (int)material.GetFloat("_EndFrameOffset"));
        float time = material.GetFloat("_AutoUpdate") == 1 ? (float)(Clock.ExactGameTime * material.GetFloat("_AnimationSpeed") % frames) : material.GetFloat("_CurrentFrame");
        int frame = Math.Clamp((int)time, 0, columns * rows - 1);
        Vector2 low = points[0].Picture, high = low;
        foreach (ref Vertex point in points) (low, high) = (Vector2.Min(low, point.Picture), Vector2.Max(high, point.Picture));
        Vector2 cell = (high - low) / new Vector2(columns, rows), corner = low + cell * new Vector2(frame % columns, frame / columns);
        foreach (ref Vertex point in points) point.Picture = corner + (point.Picture - low) / new Vector2(columns, rows);
        if (material.GetFloat("_Billboard") == 1 && points.Length == 4 && camera.IsAlive) Face(camera, points);
    }

    /// <summary>Turns the four points of a quad about their middle.</summary>
    private static void Face(Camera camera, Span<Vertex> points)
    {
        Vector3 middle = (points[0].Position + points[2].Position) / 2;
        Vector3 across = camera.Transform.Right * (points[3].Position - points[0].Position).Length() / 2;
        Vector3 up = camera.Transform.Up * (points[1].Position - points[0].Position).Length() / 2;
        points[0].Position = middle - across - up;
        points[1].Position = middle - across + up;
        points[2].Position = middle + across + up;
        points[3].Position = middle + across - up;
    }
}

/// <summary>The texture turns about its middle: once around while "_TimeFactor" grows by 4.</summary>
internal sealed class SpinningEffect : WholeTextureEffect
{
    public override IReadOnlyList<string> Properties => ["_TimeFactor"];

    internal override void Place(Material material, Span<Vertex> points, Camera? camera)
    {
        base.Place(material, points, camera);
        Matrix3x2 turn = Matrix3x2.CreateRotation(material.GetFloat("_TimeFactor") * -MathF.PI / 2, new Vector2(0.5f));
        foreach (ref Vertex point in points) point.Picture = Vector2.Transform(point.Picture, turn);
    }
}

/// <summary>Without its colours: what is locked.</summary>
internal sealed class GreyEffect : Effect
{
    internal override Paint Look(Material material, Texture? picture) => base.Look(material, picture.OrNone?.Grey);
}

/// <summary>On its way to "_TowardsColor": "_Towards" 0 is the picture itself, 1 its outline filled with that colour.</summary>
internal sealed class TowardsEffect : Effect
{
    public override IReadOnlyList<string> Properties => ["_TowardsColor", "_Towards"];

    internal override Paint Look(Material material, Texture? picture) =>
        base.Look(material, picture) with { Towards = material.GetColor("_TowardsColor"), Share = material.GetFloat("_Towards") };
}
