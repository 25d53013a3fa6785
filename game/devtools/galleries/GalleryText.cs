/// <summary>Lets the letters of a title rise and fall.</summary>
public sealed class GalleryWave : Component
{
    private const float HEIGHT = 14, LENGTH = 0.006f, SPEED = 3;

    /// <summary>
    /// The sine takes radians, so one full wave spans about 2π / 0.006 ≈ 1047 units of x and passes
    /// in 2π / 3 ≈ 2.1 seconds.
    /// </summary>
    public override void OnLateFrame()
    {
        Label label = GetComponent<Label>()!;
        Span<Vector2> corners = stackalloc Vector2[4];
        for (int i = 0; i < label.LetterCount; i++)
        {
            if (!label.IsLetterSeen(i)) continue;
            label.GetCorners(i, corners);
            // Each side of a letter gets one shift from its own x, so its edges stay upright while
            // its top and bottom slant along the wave.
            Vector2 left = Rise(corners[0].X), right = Rise(corners[3].X);
            label.ShiftCorners(i, left, left, right, right);
        }
    }

    private static Vector2 Rise(float x) => new(0, HEIGHT * MathF.Sin(x * LENGTH + Clock.GameTime * SPEED));
}

/// <summary>Says which link of its text was tapped last.</summary>
public sealed class GalleryLinks : Component, IPointerClick
{
    public string Tapped { get; private set; } = "";

    public void OnPointerClick(Pointer pointer) => Tapped = GetComponent<Label>()!.LinkAt(pointer.Position) ?? "";
}

/// <summary>Counts tenths of a second without trembling.</summary>
public sealed class GalleryClock : Component
{
    public override void OnFrame()
    {
        // The number is written into a buffer on the stack, so no string is made each frame; only
        // the part that was filled is handed on.
        Span<char> text = stackalloc char[16];
        Clock.GameTime.TryFormat(text, out int length, "0.0", System.Globalization.CultureInfo.InvariantCulture);
        GetComponent<Label>()!.SetText(text[..length]);
    }
}
