/// <summary>Bends a text: letters swim on a wave or stand on an arch.</summary>
public sealed class TextWarper : Component
{
    /// <summary>Canvas units that a letter rises on the wave.</summary>
    private const float WAVE_HEIGHT = 5, WAVE_SPEED = 2, WAVE_LENGTH = 0.01f;
    private const float ARCH_WIDTH = 10, ARCH_HEIGHT = 0.001f;

    public Label textComponent = null!;
    public WarpingMode warpingMode;
    public bool refreshOnUpdate = true;

    public override void OnStarted() => WarpText();

    public override void OnFrame()
    {
        if (refreshOnUpdate) WarpText();
    }

    public void WarpText()
    {
        // One buffer serves all letters; stack memory is freed only when the method returns, so
        // allocating inside the loop would pile up.
        Span<Vector2> corners = stackalloc Vector2[4];
        for (int letter = 0; letter < textComponent.LetterCount; letter++)
        {
            if (!textComponent.IsLetterSeen(letter)) continue;
            textComponent.GetCorners(letter, corners);
            // Each corner moves by its own x, so letters slant along the curve instead of rising
            // as blocks.
            textComponent.ShiftCorners(letter, Shift(corners[0].X), Shift(corners[1].X), Shift(corners[2].X), Shift(corners[3].X));
        }
    }

    private Vector2 Shift(float x)
    {
        // A wave repeats after about 628 units of x and about 3.14 seconds.
        if (warpingMode == WarpingMode.ContinuousSineWave) return new Vector2(0, WAVE_HEIGHT * MathF.Sin(WAVE_SPEED * Clock.GameTime + WAVE_LENGTH * x));
        // Measured against the font size: x 200 at size 40 gives 50, hence a shift of 2.5. At x 0
        // there is none.
        float across = ARCH_WIDTH * x / textComponent.FontSize;
        return new Vector2(0, across * across * ARCH_HEIGHT);
    }
}

public enum WarpingMode { ContinuousSineWave = 0, StaticUpwardsParabola = 1 }
