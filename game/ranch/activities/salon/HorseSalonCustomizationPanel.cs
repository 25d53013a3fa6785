/// <summary>Bows and flowers for head and tail, in one list.</summary>
public sealed class HorseSalonCustomizationPanel : HorseClothesPanel
{
    public override IReadOnlyList<HorseDressUpCustomizationItemType> CurrentTypes { get; } = [HorseDressUpCustomizationItemType.HeadAccessory, HorseDressUpCustomizationItemType.TailAccessory];
}
