/*
 * Puts random clothes on the current princess, one item from each group that fits the activity. A
 * click, bound in OnEnabled, takes the groups from RandomGroups, sends each pick through the same
 * PutOn as an ordinary choice and ends with a single FinishLook, which redraws and saves the look.
 * An activity without groups gets only that FinishLook.
 */
using KamoKIDS;

/// <summary>For testers: while their console is open, a button dresses her at random.</summary>
public sealed partial class DressUpController
{
    private static readonly ClothType[] heads = [ClothType.HeadAccessories, ClothType.Crown1, ClothType.Hat], wings = [ClothType.Wings, ClothType.WingsBird],
        skirts =
        [
            ClothType.Skirt, ClothType.SkirtNarrow, ClothType.SkirtNarrowShort, ClothType.SkirtPuffyLong, ClothType.SkirtPuffyShort, ClothType.SkirtTrapeze, ClothType.SkirtMedium,
        ];

    /// <summary>Of each group she puts on one thing.</summary>
    private ClothType[][] RandomGroups => (princessDressUpType, Chance.Range(0, 3)) switch
    {
        (PrincessDressUpType.MainRoomRegular, 0) => [heads, [ClothType.Glasses], [ClothType.Top], Chance.Range(0, 2) == 0 ? skirts : [ClothType.Pants], [ClothType.Shoes], wings],
        (PrincessDressUpType.MainRoomRegular, 1) => [heads, [ClothType.Glasses], [ClothType.Dresses], [ClothType.Shoes], wings],
        (PrincessDressUpType.MainRoomRegular, _) => [heads, [ClothType.Glasses], [ClothType.NightWear, ClothType.NightWearDress], [ClothType.Shoes], wings],
        (PrincessDressUpType.Ranch, _) => [[.. heads, ClothType.Hat2], [ClothType.Dresses], [ClothType.Shoes]],
        _ => [],
    };

    public void CheatPutOnRandomClothes()
    {
        // The property rolls again at each reading; the loop reads it once, so the groups belong
        // to one outfit and a dress never meets a skirt from another roll.
        foreach (ClothType[] group in RandomGroups)
        {
            ClothData[] choices = [.. ClothSkinsCacheManager.Instance.LoadRegularClothesByTypes(group).Where(static cloth => !cloth.IsRemoveEntry && !cloth.IsPartOfFusion)];
            // Random picks are not counted as tried or final, yet PutOn still strikes whatever
            // they displace from finalClothes.
            if (choices.Length > 0) PutOn(Chance.Pick(choices), isCounted: false);
        }
        FinishLook();
    }

    private void TrySetCheatButtonVisibility()
    {
        if (cheatButton.IsAlive) cheatButton.Object.Active = DebugConsole.console_open;
    }
}
