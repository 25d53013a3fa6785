/// <summary>A carousel of the horses, each as it wears its hair.</summary>
public sealed class HorseSelectionUi : CarouselPopup<HorseType>
{
    public HorseHairController horseHairController = null!;

    /// <summary>
    /// Reads and writes both go straight to the player data, in spite of the Get in the property's
    /// name.
    /// </summary>
    protected override int SavedIndex { get => PlayerDataManager.Instance.GetCurrentlySelectedMinigameHorse; set => PlayerDataManager.Instance.GetCurrentlySelectedMinigameHorse = value; }
    protected override int SavedCount { get => PlayerDataManager.Instance.GetLastHorseCount; set => PlayerDataManager.Instance.GetLastHorseCount = value; }

    /// <summary>
    /// Horses that do not exist yet are left out, and the rest keep the order of
    /// HorseDataManager.All.
    /// </summary>
    protected override IEnumerable<HorseType> FindCandidates() => HorseDataManager.All.Where(HorseDataManager.Instance.HorseExists);
    protected override void Choose(HorseType one) => TempDataManager.Instance.HorseSelectedForActivity = one;
    protected override void Cheer() => SoundController.Instance.OrNone?.PlayMainHorseSound(HorseRanchSoundType.ReactionHappy);
    /// <summary>
    /// A horse without spawn data gets an empty name instead of a null.
    /// </summary>
    protected override string NameOf(HorseType one) => PlayerDataManager.Instance.GetHorseSpawnData(one)?.Name ?? "";

    protected override void Dress(HorseType one, SkeletonGraphic skeleton)
    {
        // The skin is bare, so the hair comes from the controller, which is pointed anew at this
        // horse and skeleton on each call.
        skeleton.Wear(HorseSkinsManager.CreateBareSkin(one, skeleton.data));
        horseHairController.Init(one, skeleton.Skeleton);
    }
}
