/// <summary>A card with a picture of a hand.</summary>
public sealed class NailPhoto : Component
{
    public NailImageSetter hand = null!;

    private readonly Texture?[] nails = new Texture?[HandItemData.FINGER_COUNT];

    public void SetVisuals(HandItemData handData, SkinColorType skin, int photoNumber)
    {
        RemoveVisuals();
        hand.ShowHand(skin);
        // The hand appears at once with bare nails, and BringPolish adds the polish as it is read.
        hand.ShowAll(handData, static _ => null);
        _ = BringPolish(handData, photoNumber);
    }

    /// <summary>One nail after the other, beside the game: a full book has thirty.</summary>
    private async Task BringPolish(HandItemData wears, int photoNumber)
    {
        for (int i = 0; i < nails.Length && this.IsAlive; i++)
        {
            // The lambda holds on to this copy, as i is one variable shared by all rounds.
            int finger = i;
            Texture? polish = await MainThread.RunBeside(() => HandItemDataController.TryGetPictureNail(photoNumber, finger));
            // The card may be destroyed during the wait. OnDestroyed has then already run, so a
            // texture that comes late is released here.
            if (this.IsAlive) hand.SetFinger(finger, wears.FingerItemData[finger], nails[finger] = polish);
            else polish.OrNone?.Release();
        }
    }

    public override void OnDestroyed() => RemoveVisuals();

    private void RemoveVisuals()
    {
        foreach (Texture? nail in nails) nail.OrNone?.Release();
    }
}
