/// <summary>The room where one horse is dressed from head to hoof.</summary>
public sealed class HorseDressUpController : HorseDressingController
{
    /// <summary>
    /// About one change in six. The f matters: 1 / 6 in whole numbers would be 0.
    /// </summary>
    private const float REACTION = 1 / 6f;

    protected override Scenes Place => Scenes.HorseDressUp;
    protected override (AnalyticsEventGroups, string) Event => (AnalyticsEventGroups.HorseDressUp, "ranch_horse_dress_up");
    protected override (string, string, string) ClothEvents => ("bought_horse_dress_up_with_coins", "bought_horse_dress_up_cloth_with_ad", "horseDressUpClothItem");
    protected override UISounds LeavingSound => UISounds.ClothApprove;
    /// <summary>
    /// The panel set in scrollPanel has to be of this type, or the cast throws. The base reads
    /// these categories before it opens the panel.
    /// </summary>
    protected override IReadOnlyList<CustomizationTypeButtonData<HorseDressUpCustomizationItemType>> Categories => ((HorseDressUpCustomizationPanel)scrollPanel).Tabs;

    /// <summary>
    /// Bought things and those won by an ad come through here too, by way of Own.
    /// </summary>
    public override void HandleClothChange(HorseSingleClothData data)
    {
        base.HandleClothChange(data);
        if (Chance.Happens(REACTION)) BeGlad();
    }
}
