namespace Engine;

public enum ImageKind
{
    /// <summary>The whole picture, stretched over the rectangle.</summary>
    Plain,
    /// <summary>The picture's border keeps its size, the rest stretches.</summary>
    NinePart,
    /// <summary>Repeated in its own size.</summary>
    Tiled,
    /// <summary>Only a share of it, as a bar or a clock hand uncovers it.</summary>
    Filled,
}

/// <summary>From where a filled image grows.</summary>
public enum FillFrom { Left, Right, Bottom, Top, ClockwiseFromTop, CounterclockwiseFromTop }

/// <summary>A picture on a canvas.</summary>
public sealed class Image : Graphic
{
    private Sprite? sprite;
    private ImageKind kind;
    private FillFrom fillFrom;
    private float fillAmount = 1, borderScale = 1;
    private bool keepsAspect;

    /// <summary>Without one it is a plain surface in its colour.</summary>
    [Data] public Sprite? Sprite { get => sprite; set => sprite = value; }
    [Data] public ImageKind Kind { get => kind; set => kind = value; }
    [Data] public FillFrom FillFrom { get => fillFrom; set => fillFrom = value; }
    /// <summary>From 0 to 1.</summary>
    [Data] public float FillAmount { get => fillAmount; set => fillAmount = Math.Clamp(value, 0, 1); }
    /// <summary>Canvas units that a pixel of the border or of a tile takes.</summary>
    [Data] public float BorderScale { get => borderScale; set => borderScale = value; }
    /// <summary>The picture stays in proportion and is centred in the rectangle.</summary>
    [Data] public bool KeepsAspect { get => keepsAspect; set => keepsAspect = value; }
}
