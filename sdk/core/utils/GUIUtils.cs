namespace KamoKIDS.Utils;

/// <summary>How a developer tool writes.</summary>
public sealed record GUIStyle(float Size, Color Color);

public static class GUIStyles
{
    public static readonly GUIStyle label_bold_24 = new(24, Color.White);
}

/// <summary>Texts for developer tools that can be read over everything.</summary>
public static class GUIUtils
{
    /// <summary>Writes with a thin edge, for this frame alone.</summary>
    /// <param name="position">Pixels of the screen; the text begins at its upper left corner.</param>
    public static void OutlinedLabel(Rect position, ReadOnlySpan<char> text, GUIStyle text_style, Color outline_color)
    {
        Vector2 place = new(position.Min.X, position.Max.Y - text_style.Size);
        foreach (Vector2 shift in (ReadOnlySpan<Vector2>)[new(-1, 0), new(1, 0), new(0, -1), new(0, 1)])
            Sketch.Label(text, place + shift, outline_color, text_style.Size);
        Sketch.Label(text, place, text_style.Color, text_style.Size);
    }
}
