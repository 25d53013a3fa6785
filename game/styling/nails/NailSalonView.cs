/// <summary>An upright window shows the side of the salon with the mirror, and before it a larger hand.</summary>
public sealed class NailSalonView : AspectRatioManager
{
    /// <summary>How much larger, and the height that stays where it is. Fingers reach the window's lower edge.</summary>
    private const float HAND_SCALE = 1.3f, HAND_HEIGHT = 324, FINGER_SCALE = 1.45f, FINGER_HEIGHT = 1044;

    public RectTransform hand = null!, finger = null!, cleanSparkles = null!;

    // How everything was before the first fitting.
    private readonly Dictionary<RectTransform, (Vector2 Place, Vector3 Scale)> before = [];
    private float roomBefore;

    public override void OnCreated()
    {
        base.OnCreated();
        foreach (RectTransform part in (ReadOnlySpan<RectTransform>)[hand, finger, cleanSparkles]) before[part] = (part.AnchoredPosition, part.LocalScale);
        roomBefore = spriteBackgrounds[0].Transform.LocalPosition.X;
    }

    public override void UpdateAssets()
    {
        base.UpdateAssets();
        bool isUpright = mainCamera.Aspect < 1;
        Transform room = spriteBackgrounds[0].Transform;
        float edge = -mainCamera.HalfHeight(room.WorldPosition.Z - mainCamera.Position.Z) * mainCamera.Aspect;
        room.LocalPosition = room.LocalPosition with { X = isUpright ? edge : roomBefore };
        if (spriteBackgrounds[0].Bounds is { } drawn && drawn.Min.X > edge) room.LocalPosition += new Vector3(edge - drawn.Min.X, 0, 0);
        Enlarge(hand, isUpright ? HAND_SCALE : 1, HAND_HEIGHT);
        Enlarge(finger, isUpright ? FINGER_SCALE : 1, FINGER_HEIGHT);
        Enlarge(cleanSparkles, isUpright ? FINGER_SCALE : 1, FINGER_HEIGHT);
    }

    private void Enlarge(RectTransform part, float scale, float height)
    {
        (Vector2 place, Vector3 size) = before[part];
        part.AnchoredPosition = new Vector2(place.X * scale, height + (place.Y - height) * scale);
        part.LocalScale = size * scale;
    }
}
