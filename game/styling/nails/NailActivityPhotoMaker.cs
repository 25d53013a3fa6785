/// <summary>Takes a photo of the hand: a flash, and the card falls into the picture.</summary>
public sealed class NailActivityPhotoMaker : Component
{
    private const float BEFORE_FLASH = 0.25f, FLASH_IN = 0.12f, FLASH_OUT = 0.35f, BEFORE_CARD = 0.4f, FALL_TIME = 0.7f, SHOWN_TIME = 1.5f, GONE_TIME = 0.3f, SHADE = 0.4f;
    /// <summary>Where the card comes from and how it lies, on the canvas.</summary>
    private const float HEIGHT = 1500, LEAN = 5, FIRST_LEAN = -24;

    public Image flashImage = null!;
    /// <summary>Lies over everything but the card.</summary>
    public Image shade = null!;
    public NailPhoto nailPhotoObj = null!;
    public MirrorReactionController mirror = null!;

    /// <summary>The photo is kept before anything is seen of it.</summary>
    public IEnumerator<Wait> StartPhotoActions(HandItemData hand, SkinColorType skin)
    {
        int number = HandItemDataController.SavePhotoData(hand, skin);
        yield return Wait.Seconds(BEFORE_FLASH);
        flashImage.Object.Active = true;
        flashImage.Alpha = 0;
        yield return Wait.For(Tween.Alpha(flashImage, 1, FLASH_IN));
        MinigameSounds.NailsTakePhotoClick.Play();
        mirror.TrySetRandomReactionAnim();
        yield return Wait.For(Tween.Alpha(flashImage, 0, FLASH_OUT));
        flashImage.Object.Active = false;
        yield return Wait.Seconds(BEFORE_CARD);

        MinigameSounds.NailsShowPhotoAfter.Play();
        RectTransform card = (RectTransform)nailPhotoObj.Transform;
        nailPhotoObj.Object.Active = true;
        nailPhotoObj.SetVisuals(hand, skin, number);
        shade.Object.Active = true;
        shade.Alpha = 0;
        Tween.Alpha(shade, SHADE, FALL_TIME);
        Vector2 place = card.AnchoredPosition;
        card.AnchoredPosition = place + new Vector2(0, HEIGHT);
        card.LocalAngles = new Vector3(0, 0, FIRST_LEAN);
        Tween.Angle(card, LEAN, FALL_TIME).With(Ease.OutBack);
        yield return Wait.For(Tween.AnchoredPosition(card, place, FALL_TIME).With(Ease.OutBounce));
        yield return Wait.Seconds(SHOWN_TIME);
        Tween.Alpha(shade, 0, GONE_TIME);
        yield return Wait.For(Tween.AnchoredPosition(card, place - new Vector2(0, HEIGHT), GONE_TIME).With(Ease.InQuad));
        card.AnchoredPosition = place;
        nailPhotoObj.Object.Active = shade.Object.Active = false;
    }
}
