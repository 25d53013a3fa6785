/// <summary>The clothes of a princess who is being dressed.</summary>
public sealed class PrincessClothesManager : PrincessItemsManagerBase<ClothType, ClothData, ClothSkinsCacheManager>
{
    protected override ClothSkinsManager SkinsManager => ClothSkinsManager.Instance;
    public SlotAttachmentsData AttachmentsData => SkinsManager.AttachmentsData;

    public override void SelectedItemsUpdated() => PlayerDataManager.Instance.SetPrincessClothing(Princess, SelectedItems, _save: false);
    public override void SaveSkinData() => PlayerDataManager.Instance.SetPrincessClothing(Princess, SelectedItems, _save: true);

    protected override Dictionary<ClothType, string> LoadData()
    {
        _ = AttachmentsData.ClothAttachments; // read at the first tap, they would stop her for more than a frame
        return new(PlayerDataManager.Instance.GetPrincessClothing(Princess));
    }

    /// <summary>She has another dress on over this whole look, or half of one.</summary>
    public bool IsHidden(ClothType look) => SelectedItems.Keys.Any(type => type.Layer > look.Layer && SkinsManager.IsDress(type));

    /// <summary>Makes room for a whole look: where it has something of its own, nothing is worn over it.</summary>
    /// <returns>The types that came off.</returns>
    public IReadOnlyList<ClothType> MakeRoom(ClothType newType, Skin look) => TryRemoveItemsGetModifiedList(
        [.. SelectedItems.Where(one => one.Key.Layer > newType.Layer && ClothSkinsCacheManager.FindSkin(one.Value) is { } worn && look.Covers(worn)).Select(static one => one.Key)], ignoreCache: false);

    /// <summary>In each place of the new type, one worn thing has to go. An outfit lies under everything.</summary>
    protected override void OnProcessAddNewAndRemoveOldItem(ClothType newType, Dictionary<ClothType, string> displaced)
    {
        if (!AttachmentsData.ClothAttachments.TryGetValue(newType, out SlotAttachment? places)) return;
        foreach (ClothingSlot slot in places.Slots)
            foreach ((ClothType type, string name) in SelectedItems)
            {
                if (type == ClothType.Outfit || !AttachmentsData.Shares(type, slot)) continue;
                displaced[type] = name;
                SelectedItems.Remove(type);
                break;
            }
    }
}
