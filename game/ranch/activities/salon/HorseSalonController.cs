/// <summary>The horse salon: whoever brushes long enough gives mane and tail a new style, and a bow goes on top.</summary>
public sealed class HorseSalonController : HorseDressingController
{
    /// <summary>
    /// Seconds on the horse, added up from fixed steps.
    /// </summary>
    private const float BRUSH_TIME_REQUIRED_TO_CHANGE_HAIR = 1;

    private static readonly IReadOnlyList<CustomizationTypeButtonData<HorseDressUpCustomizationItemType>> categories =
        [new("0", 0, [HorseDressUpCustomizationItemType.HeadAccessory]), new("1", 1, [HorseDressUpCustomizationItemType.TailAccessory])];

    public List<HorseSalonBrush> horseBrushes = [];
    public HorseSalonHairAnimationHandler horseSalonHairAnimationHandler = null!;
    /// <summary>Appears over the horse when its hair changes.</summary>
    public Template hairChangeParticles = null!;
    public Transform hairParticleSpawnPosition = null!;

    private readonly Dictionary<HorseSalonBrushType, int> toolUsageCounts = [];
    /// <summary>One change each time a brush is taken.</summary>
    private bool canChangeHair;
    /// <summary>
    /// Grows only in steps that count towards a change and goes back to 0 when one happens, so a
    /// stroke may be broken off and taken up again.
    /// </summary>
    private float hairChangeTimer;

    protected override Scenes Place => Scenes.HorseSalon;
    protected override (AnalyticsEventGroups, string) Event => (AnalyticsEventGroups.HorseSalon, "ranch_horse_salon");
    protected override (string, string, string) ClothEvents => ("bought_horse_salon_cloth_with_coins", "bought_horse_salon_cloth_with_ad", "cloth");
    protected override IReadOnlyList<CustomizationTypeButtonData<HorseDressUpCustomizationItemType>> Categories => categories;

    protected override void Open()
    {
        base.Open();
        foreach (HorseSalonBrush brush in horseBrushes)
        {
            // Each brush needs its entry before the first tap, since counting up a missing key
            // would throw. It also lets unused brushes be reported with 0.
            toolUsageCounts[brush.HorseSalonBrushType] = 0;
            brush.Tapped = () => HandleToolClick(brush);
            brush.Taken = HandleToolTaken;
            brush.Released = horseSalonHairAnimationHandler.HandleToolRelease;
            brush.OnHorseCollisionStay = () => HandleHorseCollision(brush);
        }
    }

    private void HandleToolClick(HorseSalonBrush brush)
    {
        // A brush that is still locked goes to the sale and is neither counted nor allowed to
        // reset the hair or permit a change.
        if (!brush.IsUsable)
        {
            Sell(brush, "bought_horse_salon_brush", AdLocation.KEYWORD_DRESS_UP_ITEM, "horseSalonBrush");
            return;
        }
        toolUsageCounts[brush.HorseSalonBrushType]++;
        HandleToolTaken();
    }

    private void HandleToolTaken()
    {
        horseSalonHairAnimationHandler.HandleToolClick();
        canChangeHair = true;
    }

    private void HandleHorseCollision(HorseSalonBrush brush)
    {
        // The hair gives way in every step, even when no new style can come of it.
        horseSalonHairAnimationHandler.BrushHair();
        // Brushing hair that already has this style adds no time and spends no use.
        if (!canChangeHair || horseHairController.CurrentlySelectedHair == brush.HorseHairType) return;
        hairChangeTimer += Clock.FIXED_STEP;
        // The sum must exceed one second; at exactly 1 the next step decides.
        if (hairChangeTimer <= BRUSH_TIME_REQUIRED_TO_CHANGE_HAIR) return;
        hairChangeTimer = 0;
        // The rest of this stroke only moves the hair. Another change needs the brush to be tapped
        // or taken again.
        canChangeHair = false;
        // A use is spent here, with the change itself, so letting go too early costs nothing in
        // this method.
        brush.UseUpItem();
        horseHairController.TryChangeHorseHair(brush.HorseHairType);
        hairChangeParticles.Copy(hairParticleSpawnPosition.WorldPosition, Quaternion.Identity);
        SoundController.Instance.OrNone?.PlayMinigameHorseSound(HorseRanchSoundType.HairIdle);
        BeGlad();
    }

    protected override void TrackVisit()
    {
        base.TrackVisit();
        TrackToolUse(toolUsageCounts);
    }
}
