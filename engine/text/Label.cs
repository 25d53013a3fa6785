namespace Engine;

public enum TextAlign { Left, Center, Right }
public enum TextPlace { Top, Middle, Bottom }
/// <summary>What becomes of text that does not fit its rectangle.</summary>
public enum TextOverflow { Visible, Cut, Ellipsis }

/// <summary>
/// Text on a canvas. With tags on, <c>&lt;color=#FF8800&gt;</c>, <c>&lt;size=50&gt;</c> or <c>&lt;size=120%&gt;</c>, <c>&lt;b&gt;</c>,
/// <c>&lt;link=ID&gt;</c> (each closed by its <c>&lt;/…&gt;</c>), <c>&lt;sprite=0&gt;</c> and <c>&lt;br&gt;</c> mean something.
/// </summary>
public sealed class Label : Graphic
{
    [Data] public string Text { get; set; } = "";
    /// <summary>Of a capital letter with all that may stand above and below it, in units of the canvas.</summary>
    [Data] public float FontSize { get; set; } = 48;
    [Data] public TextAlign Align { get; set; } = TextAlign.Center;
    [Data] public TextPlace Place { get; set; } = TextPlace.Middle;
    [Data] public TextOverflow Overflow { get; set; }
    /// <summary>Breaks lines at the rectangle's width.</summary>
    [Data] public bool Wraps { get; set; } = true;
    [Data] public bool HasTags { get; set; } = true;
    [Data] public float LineSpacing { get; set; } = 1;
    /// <summary>All digits take this share of the font size, so that a counting number does not tremble; 0 leaves them as they are.</summary>
    [Data] public float DigitWidth { get; set; }
    /// <summary>In units of the canvas.</summary>
    [Data] public float OutlineWidth { get; set; }
    [Data] public Color OutlineColor { get; set; } = Color.White;
    [Data] public Vector2 ShadowOffset { get; set; }
    [Data] public Color ShadowColor { get; set; } = new(0, 0, 0, 0.35f);
}
