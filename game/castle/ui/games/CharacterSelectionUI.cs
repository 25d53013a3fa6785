/// <summary>A carousel of the grown-up princesses.</summary>
public sealed class CharacterSelectionUI : CarouselPopup<PrincessType>
{
    private const string SKIN_NAME = "jumperSkin", AVATAR_NAME = "My Princess";
    private const int VFX_TRACK = 1;

    public ClipReference vfxAnimation = null!;

    protected override int SavedIndex { get => PlayerDataManager.Instance.GetCurrentlySelectedMinigamePrincess; set => PlayerDataManager.Instance.GetCurrentlySelectedMinigamePrincess = value; }
    protected override int SavedCount { get => PlayerDataManager.Instance.GetLastPrincessCount; set => PlayerDataManager.Instance.GetLastPrincessCount = value; }

    /// <summary>
    /// Candidates come in the numeric order of the enum, and a princess who is not unlocked is left
    /// out.
    /// </summary>
    protected override IEnumerable<PrincessType> FindCandidates() => Enum.GetValues<PrincessType>().Where(PrincessDataManager.Instance.PrincessExistsAndIsUnlocked);
    /// <summary>
    /// GamesPopup.OnPrincessChosen reads this value back, so it must be written before
    /// OnActionPerformed is raised.
    /// </summary>
    protected override void Choose(PrincessType one) => TempDataManager.Instance.PrincessSelectedForActivity = one;
    protected override void Cheer() => PrincessSounds.AnimalHappy.Play();
    /// <summary>
    /// The avatar has a fixed name and needs no spawn data; a princess without spawn data gets an
    /// empty name, not null.
    /// </summary>
    protected override string NameOf(PrincessType one) => one == PrincessType.avatar ? AVATAR_NAME : creatures.GetPrincessSpawnDataByType(one)?.Name ?? "";

    /// <summary>She wears her own outfit; the avatar wears what the player gave her.</summary>
    protected override void Dress(PrincessType one, SkeletonGraphic skeleton)
    {
        // Set before the branch, because the avatar returns early and needs the effect too.
        skeleton.Tracks.Loop(VFX_TRACK, vfxAnimation);
        if (one == PrincessType.avatar)
        {
            PrincessLooks.Show(one, skeleton);
            return;
        }
        PrincessSkinsManager skins = PrincessSkinsManager.Instance;
        skins.TrySetDataAsset(skeleton.data);
        // The cached skin is dropped before a new one is made under the same name, so that an
        // earlier look is not shown again.
        skins.RemoveCustomSkinFromCache(one);
        skeleton.Wear(skins.CreateAndPreLoadCustomSkin(one, SKIN_NAME));
    }
}
