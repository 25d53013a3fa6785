/// <summary>An upright window shows the side of the salon with the mirror, and before it a larger hand. In a nearly square one, a finger and the buttons beside it make room for each other.</summary>
public sealed class NailSalonView : AspectRatioManager
{
    /// <summary>How much larger, and the height that stays where it is. Fingers reach the window's lower edge.</summary>
    private const float HAND_SCALE = 1.3f, HAND_HEIGHT = 324, FINGER_SCALE = 1.45f, FINGER_HEIGHT = 1044;
    /// <summary>In windows from one shape to the other, finger and buttons move so far.</summary>
    private const float ROOMY = 16f / 9, TIGHT = 4f / 3, FINGER_ASIDE = -100, WIPE_ASIDE = 183, FINISH_ASIDE = 113;

    public Transform room = null!;
    public RectTransform hand = null!, finger = null!, cleanSparkles = null!;
    /// <summary>The buttons beside a finger.</summary>
    public RectTransform wipe = null!, finish = null!;

    // How everything was before the first fitting.
    private readonly Dictionary<RectTransform, (Vector2 Place, Vector3 Scale)> before = [];
    private float roomBefore;

    public override void OnCreated()
    {
        base.OnCreated();
        foreach (RectTransform part in (ReadOnlySpan<RectTransform>)[hand, finger, cleanSparkles, wipe, finish]) before[part] = (part.AnchoredPosition, part.LocalScale);
        roomBefore = room.LocalPosition.X;
    }

    public override void UpdateAssets()
    {
        base.UpdateAssets();
        bool isUpright = mainCamera.Aspect < 1;
        room.LocalPosition = room.LocalPosition with { X = isUpright ? -mainCamera.HalfHeight(room.WorldPosition.Z - mainCamera.Position.Z) * mainCamera.Aspect : roomBefore };
        float tightness = isUpright ? 0 : Math.Clamp((ROOMY - mainCamera.Aspect) / (ROOMY - TIGHT), 0, 1);
        Enlarge(hand, isUpright ? Math.Min(HAND_SCALE, 1 / mainCamera.Aspect) : 1, HAND_HEIGHT); // in a nearly square one, her face in the mirror stays free
        Enlarge(finger, isUpright ? FINGER_SCALE : 1, FINGER_HEIGHT);
        Enlarge(cleanSparkles, isUpright ? FINGER_SCALE : 1, FINGER_HEIGHT);
        finger.AnchoredPosition += new Vector2(FINGER_ASIDE * tightness, 0);
        cleanSparkles.AnchoredPosition += new Vector2(FINGER_ASIDE * tightness, 0);
        wipe.AnchoredPosition = before[wipe].Place + new Vector2(WIPE_ASIDE * tightness, 0);
        finish.AnchoredPosition = before[finish].Place + new Vector2(FINISH_ASIDE * tightness, 0);
    }

    private void Enlarge(RectTransform part, float scale, float height)
    {
        (Vector2 place, Vector3 size) = before[part];
        part.AnchoredPosition = new Vector2(place.X * scale, height + (place.Y - height) * scale);
        part.LocalScale = size * scale;
    }
}
