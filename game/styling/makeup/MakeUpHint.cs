/// <summary>Shows where to paint: a line around the place, and the tool that goes to and fro until the child does it.</summary>
public sealed class MakeUpHint : Component
{
    private const int POINTS = 64;
    /// <summary>
    /// SWINGS is in full swings per second. MARGIN widens the line around the area, and LEAST is
    /// the smallest half size in world units.
    /// </summary>
    private const float FADE_TIME = 0.35f, SWINGS = 0.9f, MARGIN = 1.25f, LEAST = 0.3f;

    public LineRenderer hintRenderer = null!;
    public SpriteRenderer toolHintSprite = null!;

    /// <summary>
    /// Null while the hint is hidden; the drawing below then does nothing.
    /// </summary>
    private MakeUpPaintArea? area;
    private bool isToolShown;

    public void Show(MakeUpPaintArea place, Sprite? tool)
    {
        area = place;
        toolHintSprite.sprite = tool;
        Object.Active = true;
        hintRenderer.Alpha = 0;
        Tween.Value(0, 1, FADE_TIME, alpha => hintRenderer.Alpha = alpha, hintRenderer);
        // Set to false so that Follow does not take the tool for shown already and skip its fading
        // in.
        isToolShown = false;
        Follow(isStuck: true);
    }

    /// <summary>The tool is shown again whenever nothing got better.</summary>
    public void Follow(bool isStuck)
    {
        // Painting calls this again and again; without the check the fade would start anew each
        // time.
        if (isToolShown == isStuck) return;
        isToolShown = isStuck;
        Tween.CancelAll(toolHintSprite);
        // Starts from the present alpha, so turning round in the middle of a fade makes no jump.
        Tween.Value(toolHintSprite.Alpha, isStuck ? 0.9f : 0, FADE_TIME, alpha => toolHintSprite.Alpha = alpha, toolHintSprite);
    }

    public void Hide()
    {
        area = null;
        toolHintSprite.Alpha = 0;
        Object.Active = false;
    }

    public override void OnCreated() => Hide();

    /// <summary>Her face moves a little all the time.</summary>
    public override void OnLateFrame()
    {
        if (area is null) return;
        Vector3 middle = area.PaintPosition;
        // Keeps small places visible: a half size of 0.1 by 0.4 becomes 0.125 by 0.5 with the
        // margin, then 0.3 by 0.5.
        Vector2 half = Vector2.Max(area.HalfSize * MARGIN, new Vector2(LEAST));
        while (hintRenderer.points.Count < POINTS) hintRenderer.points.Add(default);
        // An ellipse, from the right side over the top: point 16 of 64 is a quarter turn and lies
        // at the top.
        for (int i = 0; i < POINTS; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / POINTS);
            hintRenderer.points[i] = new Vector3(middle.X + cos * half.X, middle.Y + sin * half.Y, hintRenderer.Position.Z);
        }
        // The remainder keeps the number small enough for a float. 100 seconds are 90 whole
        // swings, so the tool does not jump when it starts over.
        float swing = MathF.Sin((float)(Clock.ExactGameTime % 100) * SWINGS * MathF.Tau);
        Vector2 way = area.Mode == MakeUpApplyMode.EyelashesPaint ? new Vector2(0, half.Y) : new Vector2(half.X, half.Y * 0.2f);
        if (toolHintSprite.sprite is not { } tool) return;
        // The top middle of the picture is what should touch the face, so its offset is taken off
        // the position. One scale serves both axes, so the tool has to be scaled evenly.
        Vector2 tip = new Vector2(tool.Area.Center.X, tool.Area.Max.Y) * toolHintSprite.Transform.LocalScale.X;
        toolHintSprite.Transform.WorldPosition = new Vector3(middle.X + way.X * swing - tip.X, middle.Y + way.Y * swing - tip.Y, toolHintSprite.Position.Z);
    }
}
