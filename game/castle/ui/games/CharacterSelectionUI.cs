/// <summary>A carousel of the grown-up princesses. The one in the middle comes along.</summary>
public sealed class CharacterSelectionUI : PopupController
{
    public enum PrincessPosition { LeftOuter = -2, Left = -1, Middle = 0, Right = 1, RightOuter = 2 }

    private const string SKIN_NAME = "jumperSkin", AVATAR_NAME = "My Princess";
    private const float TURN_TIME = 0.3f, JOY_TIME = 0.8f;
    private const int IDLE_TRACK = 0, VFX_TRACK = 1;

    /// <summary>The nearer to the middle, the sooner a place is dressed.</summary>
    private static readonly PrincessPosition[] princessPositionIndexList =
        [PrincessPosition.Middle, PrincessPosition.Right, PrincessPosition.Left, PrincessPosition.RightOuter, PrincessPosition.LeftOuter];

    /// <summary>Who stands at a place of the carousel, and what she does there.</summary>
    public sealed class AnimationData
    {
        public PrincessPosition position;
        public SkeletonGraphic skeletonAnimation = null!;

        internal ClipReference? CurrentAnimation { get; set; }
        internal Vector2 Home { get; set; }
    }

    /// <summary>All five places. The outer ones lie out of sight and come in when the carousel turns.</summary>
    public List<AnimationData> animationDatas = [];
    /// <summary>At least four, so that neighbours never do the same.</summary>
    public List<ClipReference> idleAnimations = [];
    public ClipReference vfxAnimation = null!;
    /// <summary>What she does who comes into the middle, and who may come along.</summary>
    public ClipReference greeting = null!, joy = null!;
    public EntitySpawnDataHolder creatures = null!;
    public Label princessNameText = null!;
    public SceneObject leftArrowButton = null!, rightArrowButton = null!, leftClickableAreaButton = null!, rightClickableAreaButton = null!;

    private readonly Dictionary<PrincessPosition, AnimationData> places = [];
    private readonly List<PrincessType> unlockedPrincessList = [];
    private int currentlySelectedPrincessIndex;
    private bool isChosen;

    /// <summary>A princess was chosen, or the carousel was closed.</summary>
    public Action? OnActionPerformed { get; set; }
    /// <summary>It was closed without a choice.</summary>
    public bool CharacterSelectionClosed { get; private set; }

    public static bool IsAnybodyThere => FindUnlocked().Any();

    private PrincessType Selected => unlockedPrincessList[currentlySelectedPrincessIndex];

    public override void OnCreated()
    {
        base.OnCreated();
        currentlySelectedPrincessIndex = PlayerDataManager.Instance.GetCurrentlySelectedMinigamePrincess;
        foreach (AnimationData place in animationDatas)
        {
            place.Home = place.skeletonAnimation.RectTransform.AnchoredPosition;
            places[place.position] = place;
        }
    }

    public override void OnEnabled()
    {
        base.OnEnabled();
        isChosen = false;
        unlockedPrincessList.Clear();
        unlockedPrincessList.AddRange(FindUnlocked());
        int count = unlockedPrincessList.Count;
        bool hasLostPrincess = PlayerDataManager.Instance.GetLastPrincessCount > count;
        if (currentlySelectedPrincessIndex < 0 || currentlySelectedPrincessIndex >= count || hasLostPrincess) currentlySelectedPrincessIndex = 0;
        PlayerDataManager.Instance.GetLastPrincessCount = count;
        SetPopupSkins();
        TempDataManager.Instance.PrincessSelectedForActivity = PrincessType.None;
    }

    public override void OnDisabled()
    {
        base.OnDisabled();
        PlayerDataManager.Instance.GetCurrentlySelectedMinigamePrincess = currentlySelectedPrincessIndex;
    }

    public void OnLeftArrowButtonClick() => Turn(-1);
    public void OnRightArrowButtonClick() => Turn(1);

    /// <summary>She is glad, and off it goes.</summary>
    public void OnCheckmarkClick()
    {
        if (isChosen) return;
        isChosen = true;
        TempDataManager.Instance.PrincessSelectedForActivity = Selected;
        SoundController.Instance.OrNone?.PlayUISound(UISounds.ButtonClick);
        places[PrincessPosition.Middle].skeletonAnimation.Tracks.Set(IDLE_TRACK, joy);
        StartRoutine(Leave());

        IEnumerator<Wait> Leave()
        {
            yield return Wait.Seconds(JOY_TIME);
            CharacterSelectionClosed = false;
            OnActionPerformed?.Invoke();
            Close();
        }
    }

    public override void Close()
    {
        if (!IsOpen) return;
        CharacterSelectionClosed = true;
        TempDataManager.Instance.PrincessSelectedForActivity = Selected;
        base.Close();
        OnActionPerformed?.Invoke();
    }

    /// <summary>Everybody goes one place on.</summary>
    private void Turn(int by)
    {
        if (isChosen) return;
        SoundController.Instance.OrNone?.PlayUISound(UISounds.ButtonClick);
        currentlySelectedPrincessIndex = Wrap(currentlySelectedPrincessIndex + by);
        SetPopupSkins();
        foreach ((PrincessPosition position, AnimationData place) in places)
        {
            if (!places.TryGetValue(position + by, out AnimationData? before)) continue;
            RectTransform figure = place.skeletonAnimation.RectTransform;
            Tween.CancelAll(figure);
            figure.AnchoredPosition = before.Home;
            figure.LocalScale = new Vector3(before.skeletonAnimation.size / place.skeletonAnimation.size);
            Tween.AnchoredPosition(figure, place.Home, TURN_TIME).With(Ease.OutQuad);
            Tween.Scale(figure, 1, TURN_TIME).With(Ease.OutQuad);
        }
        AnimationData middle = places[PrincessPosition.Middle];
        middle.skeletonAnimation.Tracks.Set(IDLE_TRACK, greeting);
        middle.skeletonAnimation.Tracks.Queue(IDLE_TRACK, middle.CurrentAnimation!, isLoop: true);
    }

    private static IEnumerable<PrincessType> FindUnlocked() => Enum.GetValues<PrincessType>().Where(PrincessDataManager.Instance.PrincessExistsAndIsUnlocked);

    private int Wrap(int index) => (index + unlockedPrincessList.Count) % unlockedPrincessList.Count;

    private void SetPopupSkins()
    {
        int count = unlockedPrincessList.Count;
        // Two stand side by side; nobody stands on both sides of herself.
        bool hasLeft = count > 2 || count == 2 && currentlySelectedPrincessIndex == 1, hasRight = count > 2 || count == 2 && currentlySelectedPrincessIndex == 0;
        leftArrowButton.Active = leftClickableAreaButton.Active = hasLeft;
        rightArrowButton.Active = rightClickableAreaButton.Active = hasRight;
        foreach (PrincessPosition position in princessPositionIndexList)
        {
            AnimationData place = places[position];
            bool isTaken = position == PrincessPosition.Middle || count > 2 || position == PrincessPosition.Left && hasLeft || position == PrincessPosition.Right && hasRight;
            place.skeletonAnimation.Object.Active = isTaken;
            if (!isTaken) continue;
            SetNonRepeatingAnimationReference(place);
            SetSkin(unlockedPrincessList[Wrap(currentlySelectedPrincessIndex + (int)position)], place.skeletonAnimation);
        }
        princessNameText.Text = Selected == PrincessType.avatar ? AVATAR_NAME : creatures.GetPrincessSpawnDataByType(Selected)?.Name ?? "";
    }

    /// <summary>Something else than before, and than her neighbours do.</summary>
    private void SetNonRepeatingAnimationReference(AnimationData place)
    {
        List<ClipReference> candidates = [.. idleAnimations];
        candidates.Remove(place.CurrentAnimation!);
        if (place.position is PrincessPosition.Left or PrincessPosition.Right) candidates.Remove(places[PrincessPosition.Middle].CurrentAnimation!);
        if (place.position == PrincessPosition.Left) candidates.Remove(places[PrincessPosition.Right].CurrentAnimation!);
        place.CurrentAnimation = candidates[Chance.Range(0, candidates.Count)];
        place.skeletonAnimation.Tracks.Loop(IDLE_TRACK, place.CurrentAnimation);
        place.skeletonAnimation.Tracks.Loop(VFX_TRACK, vfxAnimation);
    }

    /// <summary>She wears her own outfit; the avatar wears what the player gave her.</summary>
    private static void SetSkin(PrincessType princess, SkeletonGraphic skeleton)
    {
        PrincessSkinsManager skins = PrincessSkinsManager.Instance;
        skins.TrySetDataAsset(skeleton.data);
        if (princess == PrincessType.avatar && skins.TryGetCustomizationSkin(princess, out Skin? custom))
        {
            skeleton.Wear(custom);
            return;
        }
        skins.RemoveCustomSkinFromCache(princess);
        skeleton.Wear(skins.CreateAndPreLoadCustomSkin(princess, SKIN_NAME));
    }
}
