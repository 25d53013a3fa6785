/// <summary>The gate to the climb behind the moonbeam. After each climb it rests for a while; the first one that is won brings an egg with stars.</summary>
public sealed class PortalController : PassageToy
{
    private const float APPEAR_TIME = 0.3f, BUTTON_TIME = 0.5f, BUTTON_PULSE = 1.1f, BUTTON_PULSE_TIME = 0.7f;

    public PortalData portalData = null!;
    public RewardsData rewardsData = null!;
    public SkeletonRenderer gateSkeleton = null!;
    public ClipReference idleAnimation = null!, openAnimation = null!, closeAnimation = null!;
    public SceneObject particles = null!;
    /// <summary>How long it still rests. A tap on it offers not to wait.</summary>
    public Timer timer = null!;
    /// <summary>Says that there is a way not to wait: a film, or coins where there are none.</summary>
    public SpriteRenderer skipTimeVisual = null!;
    public Sprite skipForFilm = null!, skipForCoins = null!;

    /// <summary>
    /// OfferToSkip fills these two, and OnFrame uses them to refresh the open popup and to close it
    /// when the rest ends.
    /// </summary>
    private SimpleAdPopup? popup;
    private TimerCanvas? popupTime;

    /// <summary>
    /// True from the moment a rest begins, even while the gate still looks open behind the player.
    /// IsFree, and through it EquipToy, turns every princess away until Open clears it.
    /// </summary>
    public bool IsWaitingForPortal { get; private set; }
    public override bool IsFree => !IsWaitingForPortal && base.IsFree;
    protected override Scenes Destination => Scenes.PortalJumper;

    private static PlayerDataManager Player => PlayerDataManager.Instance;
    /// <summary>
    /// None in any room but MainRoom; callers go through OrNone, so nothing is done with stars
    /// there.
    /// </summary>
    private static CollectableStarsController? Stars => RoomBase.Instance is MainRoom room ? room.starsController.OrNone : null;

    /// <summary>
    /// The event only tells of changes, so ShowPayment is also called once here to give the sign
    /// its first picture.
    /// </summary>
    public override void OnEnabled()
    {
        timer.OnTouched += OfferToSkip;
        AdServices.OnRewardedAdsChange += ShowPayment;
        ShowPayment();
    }

    public override void OnDisabled()
    {
        timer.OnTouched -= OfferToSkip;
        AdServices.OnRewardedAdsChange -= ShowPayment;
        base.OnDisabled();
    }

    /// <summary>
    /// The saved times must be loaded before they are compared with the clock, and BringReward must
    /// come before the level check: it may set the star level, and the initial level is then only
    /// given where the level is still 0.
    /// </summary>
    public override void Init()
    {
        base.Init();
        Player.LoadAndTryFixPortalCooldownTimes(portalData.PortalCooldownTime);
        if (!SavedDataHelper.GetBool(SpecialUnlockableItems.PortalToy, false)) Appear();
        // ClosePortal goes before the saved time, because BeginRest writes a new time itself.
        // Without the flag, a saved end that lies ahead resumes the old rest, and one that has
        // passed leaves the gate open.
        if (TempDataManager.Instance.ClosePortal) BeginRest();
        else if (Player.PortalCooldownTime > PlayerClock.Now) Rest();
        else Open();
        BringReward();
        if (Player.PortalMinigameLevel == 0) Player.PortalMinigameLevel = portalData.InitialPortalJumperDifficultyLevel;
    }

    private void ShowPayment() => skipTimeVisual.sprite = Payments.FilmOrCoins == Payment.Film ? skipForFilm : skipForCoins;

    private void Appear()
    {
        // The skeleton needs two parents above it: the outer one is scaled, so that everything
        // under it grows together.
        Transform figure = gateSkeleton.Transform.Parent!;
        figure.Parent!.LocalScale = Vector3.Zero;
        Tween.Scale(figure.Parent!, 1, APPEAR_TIME).With(Ease.OutBack);
    }

    /// <summary>What the last climbs have earned comes into the room.</summary>
    private void BringReward()
    {
        // The cases are tried in order. SpawnStar without a spawned egg starts the star hunt. In
        // the second case "or" belongs to the pattern, so HasStars is asked for both states and
        // the hunt is resumed. The egg comes only for SpawnCoins with no stars left and no such
        // princess yet.
        PortalStates won = Player.PortalState;
        if (won == PortalStates.SpawnStar && !Player.SpawnedPortalLockedEgg)
        {
            // Marks the egg as spawned, so a later visit in the same state falls through to the
            // next case and resumes the stars instead of scattering them again.
            Player.SpawnedPortalLockedEgg = true;
            Stars.OrNone?.SpawnStars();
            Player.PortalMinigameLevel = portalData.InitialPortalJumperStarDifficultyLevel;
        }
        else if (won is PortalStates.SpawnStar or PortalStates.SpawnCoins && Player.HasStars) Stars.OrNone?.Init();
        else if (won == PortalStates.SpawnCoins && !PrincessDataManager.Instance.PrincessExists(portalData.SpawnEgg)) StartRoutine(BringEgg());
    }

    /// <summary>The last star was found in a game: her egg lies there when the player comes home.</summary>
    private IEnumerator<Wait> BringEgg()
    {
        yield return Wait.Until(static () => RoomBase.IsWatched);
        RoomBase.Instance.PrincessesManager.SpawnNewPrincess(portalData.SpawnEgg, specialSpawn: true, CameraMoveTypesOnSpawn.Animated);
    }

    // ---- open and closed

    private void BeginRest()
    {
        // Cleared at once, or the next Init would begin another rest.
        TempDataManager.Instance.ClosePortal = false;
        // Both times come from one reading of the clock, so their distance is exactly the length
        // of the rest, on which the progress in OnFrame is based.
        DateTime now = PlayerClock.Now;
        Player.PortalCooldownTime = now.AddSeconds(UpdateAndGetPortalCooldownTime());
        Player.PortalCooldownStartTime = now;
        RoomBase.Instance.ExtendRoomWidth(Position.X);
        RoomBase.Instance.SetCameraX(Position.X, true);
        // Open clears IsWaitingForPortal, so the flag has to be set after it. The gate then looks
        // open but lets nobody in until ShutBehindPlayer calls Rest.
        Open();
        IsWaitingForPortal = true;
        StartRoutine(ShutBehindPlayer());
    }

    /// <summary>She has just come out of it, and sees it fall shut.</summary>
    private IEnumerator<Wait> ShutBehindPlayer()
    {
        // Where there is no transition controller the comparison is null against true, which
        // counts as no fade, so the wait ends.
        yield return Wait.Until(static () => SceneTransitionController.instance.OrNone?.FadeActive != true);
        Rest();
    }

    /// <summary>The first rests are short.</summary>
    private int UpdateAndGetPortalCooldownTime()
    {
        // With TimesInitialPortalCooldown at 3, the counts 0 and 1 give the short rest and rise to
        // 1 and 2; at 2 the sum reaches 3, and each later rest is the long one. The count then
        // stays at 2.
        if (Player.PortalClosedTimes + 1 >= portalData.TimesInitialPortalCooldown) return portalData.PortalCooldownTime;
        Player.PortalClosedTimes++;
        return portalData.InitialPortalCooldownTime;
    }

    private void Open()
    {
        IsWaitingForPortal = false;
        particles.Active = true;
        timer.Hide(onlyCollider: false);
        Tween.CancelAll(skipTimeVisual);
        skipTimeVisual.Object.Active = false;
        MainRoomToysSounds.Portal_Open.PlayAt(Position.X);
        gateSkeleton.Tracks.Play(openAnimation);
        gateSkeleton.Tracks.ThenLoop(idleAnimation);
    }

    /// <summary>
    /// Needs the end and start of the rest in the player's data: BeginRest has just written them,
    /// or Init has loaded them. The flag is set here too, since Init can come straight to this
    /// method.
    /// </summary>
    private void Rest()
    {
        IsWaitingForPortal = true;
        timer.SetTime(Player.PortalCooldownTime, Player.PortalCooldownStartTime);
        MainRoomToysSounds.Portal_Close.PlayAt(Position.X);
        particles.Active = false;
        gateSkeleton.Tracks.Play(closeAnimation);
        timer.Show();
        skipTimeVisual.Object.Active = true;
        skipTimeVisual.Transform.LocalScale = Vector3.Zero;
        // The pulse starts only when the sign has grown from 0 to full size, so it swings between
        // 1 and 1.1 and not from a half-grown size.
        Tween.Scale(skipTimeVisual.Transform, 1, BUTTON_TIME).OnComplete(() => Tween.Scale(skipTimeVisual.Transform, BUTTON_PULSE, BUTTON_PULSE_TIME).PingPong());
    }

    public override void OnFrame()
    {
        base.OnFrame();
        if (!IsWaitingForPortal) return;
        // The popup may be none, destroyed or closed while the field still holds it, so all of
        // that is checked before its clock is touched.
        if (popup is { IsDestroyed: false, IsOpen: true } && popupTime.IsAlive)
        {
            DateTime now = timer.GetCurrentTimerTime();
            popupTime.ShowTime(timer.TargetTime - now);
            // The share of the rest that is over: with 240 of 600 seconds gone it is 0.4.
            popupTime.ShowProgress((float)((now - timer.StartTime) / (timer.TargetTime - timer.StartTime)));
        }
        // Both ways out of a rest end here, the time running out and a paid skip, so Open is
        // called in one place for the two.
        if (!timer.IsDone()) return;
        popup.OrNone?.ForceClose(); // nobody pays for what has come by itself
        Open();
    }

    /// <summary>
    /// Nothing is offered while another popup blocks or where the portal popup cannot be had. The
    /// popup gets its callback and price before it is shown.
    /// </summary>
    private void OfferToSkip()
    {
        if (PopupsManager.Instance is not { IsBlocking: false } popups || !popups.TryGetPopupOfType(Popups.Portal, out popup)) return;
        popup.Initialize(Skip, rewardsData.SkipPortalCost);
        popupTime = popup.GetComponentInChildren<TimerCanvas>(withInactive: true);
        popups.ShowPopup(Popups.Portal);
        UISounds.ButtonClick.Play();
    }

    /// <summary>
    /// Does not open the gate itself: OnFrame does that once the timer says it is done. The saved
    /// end is moved to the earliest possible time, so that Init finds no rest left when the room is
    /// entered again.
    /// </summary>
    private void Skip(bool isPaid)
    {
        if (!isPaid) return;
        timer.Skip();
        Player.PortalCooldownTime = DateTime.MinValue;
    }

    // ---- through it

    public override bool EquipToy(PrincessBehaviour princess, bool selfEquipped = false, bool equippedByMovingPrincess = false, bool fixPrincessYPositionInToy = false, bool equippedByDraggingPrincess = false) =>
        IsFree && base.EquipToy(princess, selfEquipped, equippedByMovingPrincess, fixPrincessYPositionInToy, equippedByDraggingPrincess);

    protected override void BeginEquip(PrincessBehaviour princess)
    {
        base.BeginEquip(princess);
        InteractionSounds.EnteringPortal.Play(); // it swallows her in the air
    }

    protected override void GoThrough(PrincessType traveller)
    {
        // The traveller and the way she came are left in the shared TempDataManager, outside this
        // room's objects.
        TempDataManager journey = TempDataManager.Instance;
        (journey.PrincessSelectedForActivity, journey.EntryTypeToActivity) = (traveller, ActivityEntryType.FromMainRoom);
        GamesManager.SetGamePlayed(GamesList.JumperPortal);
        MusicController.Instance.OrNone?.StopCurrentTrack();
    }
}
