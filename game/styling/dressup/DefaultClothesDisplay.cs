/// <summary>A stand with the princess's own outfit. While she wears something else, a tap puts it on her.</summary>
public sealed class DefaultClothesDisplay : Component, IPointerClick
{
    private const float POP_TIME = 0.4f;

    public SpriteRenderer front = null!, back = null!;

    private DressUpController? controller;
    private ClothData? clothData;
    /// <summary>
    /// The state that was last asked for, not what is visible: Activate without changeVisual turns
    /// it off and leaves the stand in sight, where a tap then does nothing.
    /// </summary>
    private bool canBeClicked;

    public void Init(PrincessType princess, bool shown, DressUpController dressUp)
    {
        controller = dressUp;
        string name = PrincessData.ToStringAssetBundle(princess);
        // The avatar has no outfit loaded, so clothData stays null and the stand hidden. For
        // others the item's name is the bundle's with a capital first letter, as "abc" gives
        // "Abc"; the name must not be empty.
        if (princess != PrincessType.avatar) clothData = ClothSkinsCacheManager.LoadItem(ClothType.Outfit, char.ToUpperInvariant(name[0]) + name[1..]);
        front.sprite = clothData.OrNone?.FrontIcon;
        back.sprite = clothData.OrNone?.BackIcon;
        (canBeClicked, Object.Active) = (shown && clothData.IsAlive, shown && clothData.IsAlive);
    }

    /// <param name="changeVisual">Otherwise it only stops being of use.</param>
    public void Activate(bool shouldBeShown, bool changeVisual)
    {
        // Asking for the present state again does nothing, so the stand does not pop up anew.
        if (!clothData.IsAlive || shouldBeShown == canBeClicked) return;
        canBeClicked = shouldBeShown;
        if (!changeVisual) return;
        // A shrinking still under way would end by switching off the stand that is now to appear.
        Tween.CancelAll(Object);
        Object.Active = true;
        if (shouldBeShown)
        {
            Transform.LocalScale = Vector3.Zero;
            Tween.Scale(Transform, 1, POP_TIME).With(Ease.OutBack);
        }
        else Tween.Scale(Transform, 0, POP_TIME / 2).OnComplete(() => Object.Active = false);
    }

    public void OnPointerClick(Pointer pointer)
    {
        if (canBeClicked) controller!.AddDefaultClothes(clothData!);
    }
}
