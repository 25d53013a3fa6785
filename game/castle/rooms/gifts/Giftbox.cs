/// <summary>Brings a toy into the room.</summary>
public sealed class Giftbox : GiftboxBase
{
    /// <summary>Looks of boxes for toys of the mini-games; one of them comes up.</summary>
    public List<string> defaultGiftBoxes = [];
    public string matchingMachineBox = "machine", specialObjectsBox = "special";

    protected override string ChooseLook() => type switch
    {
        GiftboxType.ClothesRack or GiftboxType.Wardrobe or GiftboxType.MakeUpMirror or GiftboxType.NailStand => specialObjectsBox,
        GiftboxType.MatchingMachine or GiftboxType.Kitchen => matchingMachineBox,
        _ => Chance.Pick(defaultGiftBoxes),
    };

    /// <summary>
    /// Takes the gift out of the saved data before unlocking anything. A kitchen brings no toy,
    /// only a log line, yet its gift is used up and the box leaves too. The pivot is read before
    /// Leave destroys the box.
    /// </summary>
    protected override void GiveContent()
    {
        GiftsDataManager.Instance.RemoveGiftAndSave(giftData);
        if (type == GiftboxType.Kitchen) Log.Info("Tried spawning kitchen but its disabled");
        else if (RoomBase.Instance.itemsDisplay.OrNone is { } display) OutOfBox.Bring(Unlock(display), pivot.WorldPosition);
        Leave();
    }

    /// <summary>
    /// Level gifts are found by their index and a clothes rack unlocks the demasking machine; other
    /// types are looked up by type. On null, OutOfBox.Bring does nothing.
    /// </summary>
    private UnlockableItem? Unlock(ItemsDisplayBase display) => type switch
    {
        GiftboxType.ItemLevel => display.UnlockMinigameUnlockableItem(giftData.giftIndex),
        GiftboxType.ClothesRack => display.UnlockSpecialItem(SpecialUnlockableItems.DemaskingMachine),
        _ => display.UnlockPrincessItem(type),
    };
}
