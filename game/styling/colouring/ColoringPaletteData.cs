/// <summary>What there is to paint with. The first of each that is not locked is chosen at the beginning.</summary>
public sealed class ColoringPaletteData : Asset
{
    public required IReadOnlyList<PaletteColorData> DrawingColors { get; init => field = Checked(value); }
    public required IReadOnlyList<PaletteEffectData> DrawingEffects { get; init => field = Checked(value); }

    private static IReadOnlyList<T> Checked<T>(IReadOnlyList<T> all) where T : PaletteColorData =>
        all.Any(static one => !one.IsLocked) ? all : throw new ContentError("at least one must be open from the beginning");
}

public record PaletteColorData
{
    public required Color Color { get; init; }
    /// <summary>An ad opens it.</summary>
    public bool IsLocked { get; init; }
    /// <summary>On its button.</summary>
    public required Sprite ColorSprite { get; init; }
}

/// <summary>A pattern that the brush leaves. Its colour is that of the sparkles around the brush.</summary>
public sealed record PaletteEffectData : PaletteColorData
{
    public required Sprite Pattern { get; init; }
    public Material Material => field ??= Paintbrush.MakePattern(Pattern);
}
