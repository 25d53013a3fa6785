/// <summary>Somebody who crosses the sky from right to left, again and again.</summary>
[StepOrder(1000)] // after the camera has moved
public sealed class RunnerTraveller : Component
{
    private const float EDGE = 2.5f;

    public Camera view = null!;
    public SkeletonRenderer figure = null!;
    /// <summary>World units a second, as seen by her who runs.</summary>
    public float speed = 0.9f;
    /// <summary>How high, and after how many seconds the next one comes.</summary>
    public Vector2 height = new(4.1f, 5.3f), pause = new(5, 14);

    private float fromMiddle;

    private float HalfWidth => view.HalfHeight(0) * view.Aspect;

    /// <param name="look">Its skin.</param>
    public void Show(string look)
    {
        if (look == "") return;
        figure.Wear(figure.data.FindSkin(look));
        figure.Object.Active = true;
        SetOut(HalfWidth * Chance.Value);
    }

    public override void OnLateFrame()
    {
        if (!figure.Object.Active) return;
        fromMiddle -= speed * Clock.FrameTime;
        if (fromMiddle < -HalfWidth - EDGE) SetOut(HalfWidth + EDGE + speed * Chance.Range(pause.X, pause.Y));
        figure.Position = figure.Position with { X = view.Position.X + fromMiddle };
    }

    private void SetOut(float x)
    {
        fromMiddle = x;
        figure.Position = figure.Position with { Y = Chance.Range(height.X, height.Y) };
    }
}
