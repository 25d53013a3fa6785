/// <summary>A hand with everything it wears: in the salon, on a photo and in the book. It is held by the upper left corner of its drawing.</summary>
public sealed class NailImageSetter : Component
{
    /// <summary>Canvas units to a world unit of a drawing.</summary>
    private const float UNIT = 80 * Image.DRAWN_PIXEL;

    /// <summary>From the thumb: how much smaller than drawn a nail is, and how far it leans to the left, in degrees.</summary>
    private static readonly IReadOnlyList<(float Size, float Lean)> fingers = [(0.318f, 38.9f), (0.311f, 12.2f), (0.318f, 3.4f), (0.311f, -8.3f), (0.274f, -21.5f)];

    public NailActivityData things = null!;

    private readonly NailPicture[] nails = new NailPicture[HandItemData.FINGER_COUNT];
    private readonly Image[] rings = new Image[HandItemData.FINGER_COUNT];
    private Image hand = null!, tattoo = null!;
    /// <summary>
    /// Kept for SetTattoo, whose colour depends on it; after a change of skin the tattoo has to be
    /// set again.
    /// </summary>
    private SkinColorType skin;

    private RectTransform RectTransform => (RectTransform)Transform;
    public Transform Tattoo => tattoo.Transform;
    public Transform RingOn(int finger) => rings[finger].Transform;

    public static string PathOf(SkinColorType skin, string part) => $"styling/nails/{skin}/{part}";
    public static Sprite? LoadPart(SkinColorType skin, string part) => Assets.Load<Sprite>(PathOf(skin, part));

    /// <summary>
    /// Has to run before any other method that places or shows something, since they read the
    /// hand's sprite and the images built here.
    /// </summary>
    public void ShowHand(SkinColorType skinColor)
    {
        skin = skinColor;
        Sprite drawn = LoadPart(skin, "hand")!;
        // The parts are built once; a later call only swaps the drawing, so no nail or ring is
        // added twice.
        if (!hand.IsAlive) Build(drawn);
        else hand.Sprite = drawn;
    }

    private void Build(Sprite drawn)
    {
        // The order of adding is the order of layers: the tattoo lies on the hand, and each ring
        // over the nail of its finger.
        hand = NailPicture.Add("Hand", RectTransform, drawn);
        tattoo = NailPicture.Add("Tattoo", RectTransform);
        for (int i = 0; i < HandItemData.FINGER_COUNT; i++)
        {
            nails[i] = new NailPicture($"Nail{i}", RectTransform);
            nails[i].Root.AnchoredPosition = PlaceOfNail(i);
            nails[i].Root.LocalScale = new Vector3(fingers[i].Size);
            nails[i].Root.LocalAngles = new Vector3(0, 0, fingers[i].Lean);
            rings[i] = NailPicture.Add($"Ring{i}", RectTransform);
        }
    }

    private Vector2 PlaceOfNail(int finger) => hand.Sprite!.Places[$"at-nail-{finger}"] * UNIT;
    /// <summary>
    /// Repeats for one point the scale and lean that Build gives the nail's root, so both must
    /// change together. For the thumb, 118 drawn pixels shrink to about 37.5, and the lean of 38.9
    /// degrees turns them to about 23.6 left and 29.2 up from the root.
    /// </summary>
    public Vector2 MiddleOfNail(int finger) =>
        PlaceOfNail(finger) + Vector2.Transform(NailPicture.Middle * fingers[finger].Size, Matrix3x2.CreateRotation(fingers[finger].Lean * (MathF.PI / 180)));
    public Vector2 PlaceOfRing(int finger) => hand.Sprite!.Places[$"at-ring-{finger}"] * UNIT;

    /// <summary>
    /// Asks paintOf once for each finger; null leaves that nail without polish.
    /// </summary>
    public void ShowAll(HandItemData wears, Func<int, Texture?> paintOf)
    {
        for (int i = 0; i < HandItemData.FINGER_COUNT; i++)
        {
            SetFinger(i, wears.FingerItemData[i], paintOf(i));
            SetRing(i, wears.RingNames[i]);
        }
        SetTattoo(wears.TattooName);
    }

    public void SetFinger(int finger, FingerItemData wears, Texture? paint) => nails[finger].Show(wears, paint, things);

    public void SetRing(int finger, string name)
    {
        // When no ring is found for the name, Put gets null and hides the image.
        NailPicture.Put(rings[finger], NailActivityData.Find(things.Rings, name)?.OnHandSprite);
        rings[finger].RectTransform.AnchoredPosition = PlaceOfRing(finger);
        // A ring leans like the nail of its finger but keeps its drawn size.
        rings[finger].Transform.LocalAngles = new Vector3(0, 0, fingers[finger].Lean);
    }

    public void SetTattoo(string name)
    {
        TattooData? data = NailActivityData.Find(things.Tattoos, name);
        NailPicture.Put(tattoo, data?.ButtonSprite);
        // Must follow Put, which sets the sprite's own pivot; the place below is meant for the
        // middle of the tattoo.
        tattoo.RectTransform.Pivot = new Vector2(0.5f);
        tattoo.RectTransform.AnchoredPosition = hand.Sprite!.Places["at-tattoo"] * UNIT;
        // Without a tattoo the image is hidden, so its old colour does not matter.
        if (data is not null) tattoo.Color = data.GetExceptionColor(skin);
    }
}
