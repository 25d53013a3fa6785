/// <summary>
/// The table laid for one. Whoever is put there gets a room of sweets round her: she grows, a row of dishes turns before her, and she
/// eats whatever the player gives her.
/// </summary>
public sealed class ToyFoodTray : ActivityToyBase
{
    private const float CHARACTER_SCALE_DURATION_START = 0.6f, CHARACTER_SCALE_DURATION_END = 0.1f;
    private const int MIN_INTERVAL = 15, MAX_INTERVAL = 24;
    private const string ANALYTICS_CATEGORY = "eating_activity";
    private const float SLIDE_TIME = 0.8f, VEIL_TIME = 0.3f, GLOW_TIME = 0.5f;
    /// <summary>The stage lies over everything in the room; on it, she stands between backdrop and table.</summary>
    private const int STAGE_LAYER = 3;
    private const float FRONT_EDGE = -4;
    /// <summary>The coins cover what is higher above the floor of the stage than this.</summary>
    private const float HIGHEST_CROWN = 7.25f, SHRINK_TIME = 0.3f;

    public SkeletonRenderer figure = null!;
    /// <summary>What the table does while nobody sits there: always, and now and then.</summary>
    public ClipReference foodTrayIdleAnim = null!;
    public List<ClipReference> foodTrayActiveAnims = [];
    /// <summary>The lid is lifted, and put back.</summary>
    public ClipReference uncover = null!, cover = null!;
    public float shownYPos, hiddenYPos = -10;
    /// <summary>What stands before her and behind her.</summary>
    public Transform bgObjectParent = null!, backgroundGOBack = null!;
    /// <summary>Veils the room while the stage comes and goes.</summary>
    public SpriteRenderer extraBackground = null!;
    /// <summary>Shines for a moment when it is over.</summary>
    public SpriteRenderer glowSprite = null!;
    public FeedingItemManager feedingItemManager = null!;
    /// <summary>What she does while she waits for the next dish.</summary>
    public List<SpineAni> idleAnims = [];
    public float modifiedPrincessScale = 1;
    public Template puff = null!;
    public Transform puffPlace = null!;
    /// <summary>Her face and hands: dishes are dropped there.</summary>
    public Collider2 foodCollisionCollider = null!;
    public TableGift gift = null!;
    /// <summary>Boards on both sides of the table.</summary>
    public InGameAd inGameAdLeft = null!, inGameAdRight = null!;

    private readonly List<Tween> slides = [];
    private float carouselY, timer, nextActionTime;
    private int previousAnimIndex = -1, lastPlayedActiveAnimationIndex;
    private double activityEnterTime;
    private Tween growing, veil;
    private TrackEntry? idling;
    private bool hasBeenRunForcefullyThroughGamesPopup;

    private static ItemsDisplayMainRoom? Display => RoomBase.Current.OrNone?.itemsDisplay.OrNone as ItemsDisplayMainRoom;

    public override void OnCreated()
    {
        base.OnCreated();
        carouselY = feedingItemManager.Transform.LocalPosition.Y;
        feedingItemManager.Object.Active = false;
        SetHeight(bgObjectParent, hiddenYPos);
        SetHeight(backgroundGOBack, hiddenYPos);
        ShowStage(false);
    }

    private static void SetHeight(Transform thing, float height) => thing.LocalPosition = thing.LocalPosition with { Y = height };
    private void ShowStage(bool isOn) => bgObjectParent.Object.Active = backgroundGOBack.Object.Active = isOn;

    /// <summary>Any but the last one.</summary>
    internal static int PickOther(int count, int previous)
    {
        int index = Chance.Range(0, Math.Max(1, count - 1));
        return count > 1 && index >= previous ? index + 1 : index;
    }

    // ---- the table by itself

    public override void OnFixedStep()
    {
        base.OnFixedStep();
        timer += Clock.FIXED_STEP;
        if (timer < MIN_INTERVAL) return;
        if (nextActionTime == 0) nextActionTime = Chance.Range(MIN_INTERVAL, MAX_INTERVAL);
        if (timer < nextActionTime || state != EquippableMapObjectState.Empty || foodTrayActiveAnims.Count == 0) return;
        lastPlayedActiveAnimationIndex = (lastPlayedActiveAnimationIndex + 1) % foodTrayActiveAnims.Count;
        figure.Tracks.Play(foodTrayActiveAnims[lastPlayedActiveAnimationIndex]);
        figure.Tracks.ThenLoop(foodTrayIdleAnim);
        timer = nextActionTime = 0;
    }

    // ---- she comes

    /// <summary>She was chosen in the games list and stands before the player.</summary>
    public void EquipToyFromGamesPopup(PrincessBehaviour princessBehaviour)
    {
        hasBeenRunForcefullyThroughGamesPopup = true;
        EquipToy(princessBehaviour);
        hasBeenRunForcefullyThroughGamesPopup = false;
    }

    public override bool EquipToy(PrincessBehaviour princess, bool selfEquipped = false, bool equippedByMovingPrincess = false, bool fixPrincessYPositionInToy = false, bool equippedByDraggingPrincess = false)
    {
        if (ActivityManager.IsAnyActive || !base.EquipToy(princess, selfEquipped)) return false;
        if (Display.OrNone?.previewBoxJumper is { IsDestroyed: false } preview) preview.Object.Active = false;
        ActivityEntryType entry = hasBeenRunForcefullyThroughGamesPopup ? ActivityEntryType.FromUI : ActivityEntryType.FromMainRoom;
        if (!AnalyticsWrapper.TryTrackFirstEntry(ANALYTICS_CATEGORY, entry)) AnalyticsWrapper.TryTrackEntry(AnalyticsEventGroups.EatingActivity, ANALYTICS_CATEGORY, entry);
        return true;
    }

    protected override void BeginEquip(PrincessBehaviour princess)
    {
        base.BeginEquip(princess);
        princess.EnableShadow(false);
        princess.SetAllColliders(false);
        princess.sortingGroup.sortingLayer = STAGE_LAYER;
        growing = Tween.Scale(princess.Transform, modifiedPrincessScale, CHARACTER_SCALE_DURATION_START);
        FadeVeil(1, 0);
        figure.Tracks.Play(uncover);
        UISounds.EatingTransitionIn.Play();
        ShowStage(true);
        inGameAdLeft.TryEnableAd();
        inGameAdRight.TryEnableAd();
        StopSlides();
        puff.Copy(puffPlace.WorldPosition, Quaternion.Identity, Transform);
        Slide(bgObjectParent, shownYPos, SLIDE_TIME);
        Slide(backgroundGOBack, shownYPos, 0.7f);
        feedingItemManager.Object.Active = true;
        feedingItemManager.Initialize(OnItemDragged, gift.CountDish, StartIdling);
        feedingItemManager.Enable(true);
        SetHeight(feedingItemManager.Transform, carouselY + hiddenYPos);
        Slide(feedingItemManager.Transform, carouselY, SLIDE_TIME);
        activityEnterTime = Clock.RealTime;
    }

    protected override void StartActivity()
    {
        InGameAd.EnabledClick = false;
        foodCollisionCollider.Object.Active = true;
        ShrinkIfTall(princess!);
        StartIdling();
        if (ActivityManager.Instance is { } stage) gift.Show(stage.uiManager.exitButton.Transform);
        float depth = MathF.Max(RoomBase.GetZFromY(beginPos.Y - 1), FRONT_EDGE); // before the table, where she is seen
        beginPos = RoomBase.OnFloor(beginPos.X, depth);
    }

    /// <summary>Crowns and hats on towers of hair stay below the coins, and her mouth above the table.</summary>
    private void ShrinkIfTall(PrincessBehaviour guest)
    {
        float size = HIGHEST_CROWN / guest.skeletonAnimation.ShownArea.Max.Y;
        if (size >= modifiedPrincessScale) return;
        growing.Cancel();
        growing = Tween.Scale(guest.Transform, size, SHRINK_TIME).With(Ease.InOutCubic);
    }

    private Tween Slide(Transform thing, float height, float seconds)
    {
        Tween slide = Tween.LocalY(thing, height, seconds).With(Ease.InOutCubic);
        slides.Add(slide);
        return slide;
    }

    private void StopSlides()
    {
        foreach (Tween slide in slides) slide.Cancel();
        slides.Clear();
    }

    private void FadeVeil(float alpha, float wait)
    {
        veil.Cancel();
        extraBackground.Object.Active = true;
        veil = Tween.Change(extraBackground, alpha, VEIL_TIME, static it => it.Alpha, static (it, now) => it.Alpha = now).After(wait);
        if (alpha == 0) veil.OnComplete(() => extraBackground.Object.Active = false);
    }

    // ---- she eats

    /// <summary>The dish is held to her mouth or hands.</summary>
    public bool ItemOnPrincess(FeedingItem item) => foodCollisionCollider.IsEffective && foodCollisionCollider.Contains(new Vector2(item.Position.X, item.Position.Y));

    private void OnItemDragged(FeedingItem item)
    {
        if (!ItemOnPrincess(item) || state != EquippableMapObjectState.Equipped || Princess is not { } guest)
        {
            item.AnimateMoveBack();
            return;
        }
        idling = null;
        item.AnimateConsume();
        item.HandleEatingAnimations(guest);
    }

    /// <summary>Until the next dish comes she does this and that.</summary>
    private void StartIdling()
    {
        if (state != EquippableMapObjectState.Equipped || Princess is not { } guest) return;
        previousAnimIndex = PickOther(idleAnims.Count, previousAnimIndex);
        TrackEntry entry = idling = guest.PlayAnimation(idleAnims[previousAnimIndex], loop: false);
        entry.Completed += done =>
        {
            if (ReferenceEquals(idling, done)) StartIdling();
        };
    }

    // ---- it is over

    public override void EndActivity()
    {
        InGameAd.EnabledClick = true;
        idling = null;
        feedingItemManager.DestroyTemplatePool(); // she is herself again before she jumps
        gift.Leave(); // the last dish counts
        base.EndActivity();
        foodCollisionCollider.Object.Active = false;
        feedingItemManager.Enable(false);
        StopSlides();
        Slide(bgObjectParent, hiddenYPos, 0.5f);
        Slide(backgroundGOBack, hiddenYPos, 0.6f).OnComplete(() => ShowStage(false));
        Slide(feedingItemManager.Transform, carouselY + hiddenYPos, SLIDE_TIME);
        growing.Cancel();
        if (Princess is { } guest) growing = Tween.Scale(guest.Transform, 1, CHARACTER_SCALE_DURATION_END);
        figure.Tracks.Play(cover);
        figure.Tracks.ThenLoop(foodTrayIdleAnim);
        UISounds.EatingTransitionOut.Play();
        glowSprite.Alpha = 1;
        Tween.Change(glowSprite, 0f, GLOW_TIME, static it => it.Alpha, static (it, now) => it.Alpha = now);
        FadeVeil(0, GLOW_TIME);
        TrackVisit();
        Display.OrNone?.TryInitJumperPreviewBox();
    }

    private void TrackVisit()
    {
        float seconds = (float)(Clock.RealTime - activityEnterTime);
        AnalyticsWrapper.TrackPageView(ANALYTICS_CATEGORY, seconds);
        AnalyticsWrapper.RemoveSecondsFromCurrentPageView(seconds);
    }

    protected override void EndRemove()
    {
        if (Princess is { } guest)
        {
            growing.Cancel();
            guest.Transform.LocalScale = Vector3.One;
            guest.sortingGroup.sortingLayer = 0;
            guest.SetAllColliders(true);
        }
        base.EndRemove();
    }
}
