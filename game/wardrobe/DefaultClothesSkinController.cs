/// <summary>Puts a princess's own outfit, or that of another kind, on her and takes it off.</summary>
public sealed class DefaultClothesSkinController(PrincessSkinsManager skins)
{
    /// <summary>
    /// Read once and kept, because taking off an unknown outfit goes through every kind.
    /// </summary>
    private static readonly PrincessType[] kinds = Enum.GetValues<PrincessType>();

    /// <summary>Whose outfit everybody wears.</summary>
    private readonly Dictionary<PrincessType, PrincessType> worn = [];

    /// <summary>
    /// Asks the player data and not the worn table, which starts empty: an outfit can be noted
    /// there before it is put on here.
    /// </summary>
    public bool ContainsClothes(PrincessType princess) => PlayerDataManager.Instance.GetHasDefaultClothes(princess, false);

    /// <summary>What she has on under everything else. There may be nothing.</summary>
    public Skin? WornBy(PrincessType princess) => worn.TryGetValue(princess, out PrincessType kind) ? skins.FindDefaultClothes(kind) : null;

    /// <param name="force">Also over other clothes.</param>
    public void TryAddDefaultClothes(PrincessType princess, bool force) => TryAddCustomDefaultClothes(princess, princess, force);

    public void TryAddCustomDefaultClothes(PrincessType currentPrincess, PrincessType newPrincessOutfit, bool force)
    {
        // Bare means no saved clothing and no outfit noted. One saved item is enough to make an
        // unforced call do nothing.
        bool isBare = PlayerDataManager.Instance.GetPrincessClothing(currentPrincess).Count == 0 && !ContainsClothes(currentPrincess);
        // Force does not help when she has neither a customization skin nor pending items: then
        // the table and the flags stay as they were.
        if (!isBare && !force || skins.GetPrincessCustomizationSkin(currentPrincess) is not { } skin) return;
        skin.Add(skins.CreateDefaultClothesSkin(newPrincessOutfit));
        // GiveBodyBack reads this through WornBy, so that an item taken off uncovers this outfit
        // and not bare skin.
        worn[currentPrincess] = newPrincessOutfit;
        SetFlags(currentPrincess, true);
    }

    public void TryRemoveDefaultClothes(PrincessType princess, bool force)
    {
        if (!ContainsClothes(princess) && !force || skins.GetPrincessCustomizationSkin(princess) is not { } skin) return;
        skin.Remove(skins.CreateDefaultClothesSkin(princess));
        // The body goes on after the removal, to fill the places that the outfit's pieces leave
        // empty.
        skin.Add(skins.CreateNakedSkin(princess));
        worn.Remove(princess);
        SetFlags(princess, false);
    }

    /// <summary>Takes them off for a moment: she is still to wear them.</summary>
    public void FakeRemoveClothes(PrincessType princess)
    {
        if (!ContainsClothes(princess) || skins.GetPrincessCustomizationSkin(princess) is not { } skin) return;
        skin.Remove(skins.CreateDefaultClothesSkin(princess));
        worn.Remove(princess);
        // Only this flag falls. The one for what she should wear stays, so PrincessLooks still
        // dresses her in an outfit later.
        PlayerDataManager.Instance.SetHasDefaultClothes(princess, false);
    }

    /// <summary>Takes off every kind's outfit, whichever she wears. Hair stays.</summary>
    public void TryRemoveAllPossibleAttachments(PrincessType princess)
    {
        if (skins.GetPrincessCustomizationSkin(princess) is not { } skin) return;
        TryRemoveAllPossibleAttachmentsWithoutChangingSkin(princess);
        // Must come last: the removal goes by slot and name and would take the body's pieces too.
        skin.Add(skins.CreateNakedSkin(princess));
    }

    public void TryRemoveAllPossibleAttachmentsWithoutChangingSkin(PrincessType princess)
    {
        if (skins.GetPrincessCustomizationSkin(princess) is not { } skin) return;
        foreach (PrincessType kind in kinds)
        {
            // A kind without a drawn outfit yields an empty skin, and the inner loop does not run.
            Skin outfit = skins.CreateDefaultClothesSkin(kind);
            // The attachment's own name decides, and case counts: "hair_back" stays, "Hair_back"
            // goes.
            for (int i = 0; i < outfit.Count; i++)
                if (!outfit[i].Attachment.Name.Contains("hair")) skin.Remove(outfit[i].Slot, outfit[i].Name);
        }
        worn.Remove(princess);
        SetFlags(princess, false);
    }

    private static void SetFlags(PrincessType princess, bool wears)
    {
        PlayerDataManager.Instance.SetHasDefaultClothes(princess, wears);
        PlayerDataManager.Instance.SetShouldHaveDefaultClothes(princess, wears);
    }
}
