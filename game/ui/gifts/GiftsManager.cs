/// <summary>Puts the gift boxes into the room that wait to be opened.</summary>
public abstract class GiftsManager : Component
{
    /// <summary>Brings back the boxes that were left unopened.</summary>
    /// <returns>False when there are none.</returns>
    public abstract bool TryInitGifts(out float lastGiftX);
}
