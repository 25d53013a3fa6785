/// <summary>A card with a picture of a hand.</summary>
public sealed class NailPhoto : Component
{
    public NailImageSetter hand = null!;

    private readonly Texture?[] nails = new Texture?[HandItemData.FINGER_COUNT];

    public void SetVisuals(HandItemData handData, SkinColorType skin, int photoNumber)
    {
        RemoveVisuals();
        for (int i = 0; i < nails.Length; i++) nails[i] = HandItemDataController.TryGetPictureNail(photoNumber, i);
        hand.ShowHand(skin);
        hand.ShowAll(handData, finger => nails[finger]);
    }

    public override void OnDestroyed() => RemoveVisuals();

    private void RemoveVisuals()
    {
        foreach (Texture? nail in nails) nail.OrNone?.Release();
    }
}
