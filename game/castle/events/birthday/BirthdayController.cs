/*
 * Runs one birthday party from the surprise to the clearing away. StartCelebration chooses the
 * spot and starts Open, which sends the princess to her place, calls the guests and drops the
 * cake; once she has arrived, StartCoreCelebrationSequence leads the party and moves State
 * forward. Guests run OnMoveToPositionComplete side by side with it and follow it only by reading
 * State and isInProgress. ClearAway removes the decorations both at the regular end and when
 * BreakOff cuts the party short. Initialize has to come first, since it keeps the cake's starting
 * place and scale and finds the candle skins that later steps use.
 */
using System.Globalization;

/// <summary>
/// A princess's birthday: her friends come, a cake drops beside her with a candle for each year, she blows them out, and everybody has cake.
/// Where in the room she stands decides whether it is a birthday, a picnic, a pool party or a dance.
/// </summary>
public sealed class BirthdayController : CelebrationEventBase
{
    /// <summary>
    /// StartCelebration sets the first state and StartCoreCelebrationSequence moves on through the
    /// others in order. Guests compare against Celebrate and BlowCandles, so a new state between
    /// these would change when they dance and when they hold still.
    /// </summary>
    public enum BirthdayState { Celebrate = 0, BlowCandles = 1, EatCake = 2, EndCelebrate = 3 }

    private const string CAKE_DAY_KEY = "BirthdayCakeDay", DAY_FORMAT = "yyyyMMdd";
    private const float PICNIC_RUG_MOVE_DURATION = 0.85f, CELEBRATE_ANIM_DURATION = 4.3f, CAKE_DROP_TIME = 1.15f;
    /// <summary>Seconds in which she is glad before anything else happens.</summary>
    private const float SURPRISE_TIME = 1.4f, LIGHT_TIME = 1.2f;
    private const float GARLAND_WIDTH = 16;
    /// <summary>
    /// The cake lands to the right of her spot, 2.2 - 0.9 = 1.3 beyond the middle of the party.
    /// </summary>
    private const float CAKE_DEPTH = -3.45f, CAKE_DISTANCE = 2.2f;
    /// <summary>From her to the middle of the party, and from there to where its last guest stands.</summary>
    private const float MIDDLE = 0.9f, HALF_WIDTH = 6.5f;
    /// <summary>A little further, since the food at the edge of the screen would hide a guest.</summary>
    private const float MIDDLE_OF_VIEW = 1.4f;
    /// <summary>On the rug everybody sits a little lower.</summary>
    private const float SEAT = 0.21f, SIT_DOWN_TIME = 0.15f;

    public BalloonGroupManager balloonManager = null!;
    public SkeletonRenderer cake = null!;
    /// <summary>The cake itself, and a look for each year; who is older has the last one alone.</summary>
    public string cakeSkinName = "", finalCandleSkinName = "";
    /// <summary>
    /// The order counts: the first entry is the candle of the first year, and each year adds the
    /// next one.
    /// </summary>
    public List<string> candleSkinNames = [];
    public SpriteRenderer picnicRug = null!, picnicBasket = null!;
    public ClipReference emptyCakeAnimation = null!, appearCakeCandlesAnimation = null!, burnCakeCandlesAnimation = null!, blowCakeCandlesAnimation = null!,
        blownOutCakeCandlesAnimation = null!, eatCakeAnimation = null!;
    /// <summary>What she does when she sees the cake.</summary>
    public SpineAni surprise = null!;
    /// <summary>Guests on the rug look at the cake from both sides.</summary>
    public PrincessDirectionalAnimationData seated = null!;
    /// <summary>Hangs across the room, except at picnics and at the pool.</summary>
    public SpriteRenderer garland = null!;
    /// <summary>Lies warm over the room as long as the party lasts.</summary>
    public SpriteRenderer candlelight = null!;
    public float candlelightAlpha = 0.07f;

    private readonly Skin cakeSkin = new("cakeCandles");
    private Skin[] candleSkins = [];
    private Skin finalCandleSkin = null!;
    /// <summary>
    /// Kept by Initialize before any party moves the cake, because every drop begins from this
    /// height and grows to this scale.
    /// </summary>
    private Vector3 cakeInitialScale, cakeInitialPosition;
    /// <summary>
    /// True from StartCelebration until the candles have appeared on the landed cake; she does not
    /// blow before that.
    /// </summary>
    private bool isCakeSpawning;
    /// <summary>Whose cake it is; it may be eaten after midnight.</summary>
    private string day = "";

    public BirthdayState State { get; private set; }

    // ---- once a day

    /// <summary>Nobody has had a birthday today.</summary>
    public static bool IsCakeDue => SavedData.GetString(CAKE_DAY_KEY, "") != Today;
    /// <summary>
    /// The invariant culture keeps the digits and the calendar the same whatever language the
    /// device is set to, so that a saved day still matches after a change of language.
    /// </summary>
    private static string Today => PlayerClock.Now.ToString(DAY_FORMAT, CultureInfo.InvariantCulture);

    public static void BakeAnother() => SavedData.SetString(CAKE_DAY_KEY, "");

    // ---- beginning

    public override void Initialize()
    {
        base.Initialize();
        balloonManager.Initialize();
        candleSkins = [.. candleSkinNames.Select(FindSkin)];
        finalCandleSkin = FindSkin(finalCandleSkinName);
        (cakeInitialScale, cakeInitialPosition) = (cake.Transform.LocalScale, cake.Transform.WorldPosition);
        PlayerDataManager.Instance.IsBirthdayCakeUnlocked = true;
    }

    /// <summary>
    /// The names must exist in the cake's data, since the result goes into the skins without a
    /// check for null.
    /// </summary>
    private Skin FindSkin(string name) => cake.data.FindSkin(name)!;

    public override void StartCelebration(PrincessBehaviour princessBehaviour, CelebrationTypes celebrationType)
    {
        if (isInProgress) return;
        PrepareForCelebrationEvent(princessBehaviour, celebrationType);
        State = BirthdayState.Celebrate;
        (isCakeSpawning, day) = (true, Today);
        balloonManager.ResetBalloons();
        RoomBase room = RoomBase.Instance;
        // Keeps the whole party inside the room with 0.9 to spare at both ends. In a room reaching
        // 20 to each side, left is -13.5 and right is 20 - 6.5 - 1.8 = 11.7, so the middle of the
        // party, 0.9 to her right, lies between -12.6 and 12.6. Clamp throws if left exceeds
        // right, so the room must be at least 14.8 wide.
        float left = HALF_WIDTH - room.RoomWidthLeftWithoutExt, right = room.RoomWidthRightWithoutExt - HALF_WIDTH - 2 * MIDDLE;
        // FindFreePlace looks up to 6 to either side for a spot without toys in the way and falls
        // back on the clamped one. eventPositionX has to be set before Open runs, which uses it
        // for the view, the light and the sounds.
        float x = eventPositionX = FindFreePlace(Math.Clamp(princessBehaviour.Position.X, left, right), left, right);
        // MoveToPosition takes her over again later, but without this call she could still be
        // touched and moved during the surprise.
        TakeOver(princessBehaviour);
        Begin(princessBehaviour, Open(RoomBase.OnFloor(x, MAIN_DEPTH)));
    }

    /// <summary>She claps her hands, the light turns warm, and from all sides her friends come.</summary>
    private IEnumerator<Wait> Open(Vector3 destination)
    {
        PrincessBehaviour main = mainAnimal!;
        soundController.PlaySound(CelebrationSounds.StartBirthday, eventPositionX);
        main.Loop(surprise);
        main.Loop(main.AnimationsData.Happy);
        LookAtParty(MIDDLE_OF_VIEW);
        ShowCandlelight(true);
        Machine.OrNone?.MatchingHint.Hide(); // it hangs where guests sit at a picnic
        yield return Wait.Seconds(SURPRISE_TIME);
        if (!main.IsAlive) yield break;
        // The sequence is only created here; Walk runs it after she has arrived. MoveToPosition
        // also replaces Open with the walk as what doings holds for her.
        MoveToPosition(main, destination, StartCoreCelebrationSequence());
        ManagePartyParticipants(destination);
        // The cake shows the age she is about to reach, while the saved age rises only in
        // Remember. With a saved age of 4 she gets 5 candles, and a party broken off before they
        // are out leaves her at 4.
        SpawnBirthdayCake(destination.X + CAKE_DISTANCE, PlayerDataManager.Instance.GetPrincessAge(main.PrincessType) + 1);
        particlesController.PlayConfettiParticles(destination.X + MIDDLE);
        soundController.PlaySound(CelebrationSounds.ConfettiChimes, eventPositionX);
        balloonManager.SpawnBirthdayBalloons(currentType, destination.X + MIDDLE, firstHalf: true);
        if (IsPicnic) ShowPicnicRug(true, destination.X + MIDDLE + 1);
        else if (currentType != CelebrationTypes.PoolParty) ShowGarland(destination.X + MIDDLE);
        ActivateColliders(true, destination);
    }

    private void ShowGarland(float x)
    {
        garland.Object.Active = true;
        // The position is taken as the garland's left end, so half its width is subtracted: around
        // a middle of 2.9 it hangs from -5.1 to 10.9.
        garland.Transform.WorldPosition = garland.Transform.WorldPosition with { X = x - GARLAND_WIDTH / 2 };
        FadeTo(garland, 1, LIGHT_TIME);
    }

    private void ShowCandlelight(bool isOn)
    {
        // A fade-out left from the party before would otherwise go on and switch the light off in
        // the middle of this one.
        Tween.CancelAll(candlelight);
        candlelight.Object.Active = true;
        candlelight.Transform.WorldPosition = candlelight.Transform.WorldPosition with { X = eventPositionX };
        FadeTo(candlelight, isOn ? candlelightAlpha : 0, LIGHT_TIME);
    }

    private static void FadeTo(SpriteRenderer picture, float alpha, float seconds)
    {
        Tween fade = Tween.Change(picture, alpha, seconds, static it => it.Alpha, static (it, now) => it.Alpha = now);
        // A picture faded to nothing is also switched off, and ClearAway relies on that to tell
        // which decorations are out.
        if (alpha == 0) fade.OnComplete(() => picture.Object.Active = false);
    }

    // ---- cake and rug

    private void SetCakeCandles(int animalAge)
    {
        // The same skin serves every party, so the candles of the last princess have to go first.
        cakeSkin.Clear();
        cakeSkin.Add(FindSkin(cakeSkinName));
        // With five candle looks, an age of 3 adds the first three and an age of 5 all five, while
        // 6 adds the final look and no single candles.
        if (candleSkins.Length < animalAge) cakeSkin.Add(finalCandleSkin);
        else
            for (int i = 0; i < animalAge; i++) cakeSkin.Add(candleSkins[i]);
        cake.Wear(cakeSkin);
        cake.Skeleton.Rest();
        cake.Tracks.Set(0, emptyCakeAnimation, isLoop: true);
    }

    private void SpawnBirthdayCake(float xOffset, int animalAge)
    {
        Tween.CancelAll(cake);
        cake.Object.Active = true;
        SetCakeCandles(animalAge);
        // After a party the cake is still down on the floor, so the height comes from the kept
        // position; only X follows the party.
        cake.Transform.WorldPosition = cakeInitialPosition with { X = xOffset };
        cake.Transform.LocalScale = Vector3.Zero;
        Tween.Scale(cake.Transform, cakeInitialScale, CAKE_DROP_TIME);
        Tween.Position(cake.Transform, RoomBase.OnFloor(xOffset, CAKE_DEPTH), CAKE_DROP_TIME).With(Ease.OutBounce).OnComplete(OnCakeLanded);
        soundController.PlaySound(CelebrationSounds.CakeDrop, eventPositionX);
    }

    private void OnCakeLanded()
    {
        // Clearing the flag is what allows the main sequence to go on to the candles, so this
        // animation must not loop and must be allowed to finish.
        cake.Tracks.Set(0, appearCakeCandlesAnimation).Completed += _ => isCakeSpawning = false;
        cake.Tracks.Queue(0, burnCakeCandlesAnimation, isLoop: true);
    }

    /// <summary>
    /// The offset matters only for showing: with 3.9 the rug starts there and slides left to 2.9,
    /// which is the middle of the party. When hiding, it is not read.
    /// </summary>
    private void ShowPicnicRug(bool isActivated, float xOffset)
    {
        Tween.CancelAll(picnicRug);
        Tween.CancelAll(picnicBasket);
        if (isActivated)
        {
            picnicRug.Transform.WorldPosition = picnicRug.Transform.WorldPosition with { X = xOffset };
            picnicRug.Object.Active = picnicBasket.Object.Active = true;
            Tween.X(picnicRug.Transform, xOffset - 1, PICNIC_RUG_MOVE_DURATION).With(Ease.OutSine);
        }
        FadeTo(picnicRug, isActivated ? 1 : 0, PICNIC_RUG_MOVE_DURATION);
        FadeTo(picnicBasket, isActivated ? 1 : 0, PICNIC_RUG_MOVE_DURATION);
    }

    // ---- the party

    protected override IEnumerator<Wait> StartCoreCelebrationSequence()
    {
        // Her object may be gone after any of the waits below, so each is followed by a check
        // before she is used again.
        PrincessBehaviour main = mainAnimal!;
        PrincessAnimationsData moves = main.AnimationsData;
        // This also takes her off walkingAnimals; otherwise the wait for the walkers below would
        // count her as well.
        PrepareAnimalForSequence(main);
        AnimationTrack track = GetDefaultTrack();
        main.Loop(moves.Idle);
        FillWithAnimations(main, CELEBRATE_ANIM_DURATION, track);
        main.AddToPlaySequence(moves.Idle, loop: true);
        main.AddToPlaySequence(moves.Neutral, loop: true);
        yield return Wait.Seconds(CELEBRATE_ANIM_DURATION);
        // She goes on dancing until nobody is walking any more and the candles are on the cake,
        // whichever takes longer. A latecomer who sets out in this time prolongs it.
        yield return Wait.For(PlayAnimationWhile(main, () => isInProgress && (WalkingAnimals > 0 || isCakeSpawning), track));
        if (!main.IsAlive) yield break;

        // Ends the guests' first dance: their condition asks for Celebrate, and they hold still as
        // long as this state lasts.
        State = BirthdayState.BlowCandles;
        cake.Tracks.Set(0, blowCakeCandlesAnimation);
        cake.Tracks.Queue(0, blownOutCakeCandlesAnimation, isLoop: true);
        ResetAnimationAllTracks(main);
        main.PlayAnimation(moves.BlowOutCandles, loop: false);
        main.AddToPlaySequence(moves.Idle, loop: true);
        soundController.PlaySound(CelebrationSounds.CandleBlowOut, eventPositionX);
        // Long enough for the blowing and one round of the blown-out loop, which then repeats
        // until the eating replaces it.
        yield return Wait.Seconds(blowCakeCandlesAnimation.Duration + blownOutCakeCandlesAnimation.Duration);
        if (!main.IsAlive) yield break;

        // From here on the birthday counts, even if the party is broken off while they eat.
        Remember(main.PrincessType);
        particlesController.Intensify();
        State = BirthdayState.EatCake;
        balloonManager.SpawnBirthdayBalloons(currentType, eventPositionX + MIDDLE, firstHalf: false);
        cake.Tracks.Set(0, eatCakeAnimation);
        main.PlayAnimation(moves.EatCake, loop: false);
        main.AddToPlaySequence(moves.Idle, loop: true);
        soundController.PlaySound(CelebrationSounds.MoreBalloons, eventPositionX);
        soundController.PlaySound(CelebrationSounds.CandleThrowAway, eventPositionX);
        soundController.PlaySound(CelebrationSounds.CakeEat, eventPositionX);
        soundController.PlaySound(CelebrationSounds.EmptyPlateSlide, eventPositionX);
        yield return Wait.Seconds(eatCakeAnimation.Duration);
        if (!main.IsAlive) yield break;

        State = BirthdayState.EndCelebrate;
        ResetAnimationAllTracks(main);
        FillWithAnimations(main, CELEBRATE_ANIM_DURATION, track);
        main.AddToPlaySequence(moves.Happy, loop: true);
        main.AddToPlaySequence(moves.Idle, loop: true);
        yield return Wait.Seconds(CELEBRATE_ANIM_DURATION);
        if (!main.IsAlive) yield break;
        ClearAway();
        EndCelebrationEvent();
        soundController.PlaySound(CelebrationSounds.EndBirthday, eventPositionX);
    }

    /// <summary>She is a year older, and tomorrow somebody else can have her birthday.</summary>
    private void Remember(PrincessType princess)
    {
        PlayerDataManager.Instance.SetPrincessAge(princess, PlayerDataManager.Instance.GetPrincessAge(princess) + 1);
        // A party begun just before midnight and finished after it uses up the day on which it
        // began, so IsCakeDue is true again on the new day.
        SavedData.SetString(CAKE_DAY_KEY, day);
    }

    /// <summary>
    /// Null where the room has no display or the display has no machine, so callers have to allow
    /// for that.
    /// </summary>
    private static Machine? Machine => RoomBase.Instance.itemsDisplay.OrNone?.MatchingMachine;

    private void ClearAway()
    {
        Tween.CancelAll(cake);
        cake.Object.Active = false;
        // Only what is out gets faded, so this also works when the party breaks off during the
        // surprise, before any rug or garland has been shown.
        if (picnicRug.Object.Active) ShowPicnicRug(false, 0);
        if (garland.Object.Active) FadeTo(garland, 0, LIGHT_TIME);
        ShowCandlelight(false);
        Machine.OrNone?.Reconsider();
    }

    protected override void BreakOff()
    {
        ClearAway();
        base.BreakOff();
        // If she had not yet blown out the candles, the saved day is unchanged and the cake may
        // still be due, so the food items are asked about it once more.
        RoomBase.Instance.UiManager.FoodItemsManager.OrNone?.TryUnlockCake();
    }

    protected override IEnumerator<Wait> OnMoveToPositionComplete(PrincessBehaviour princess)
    {
        PrepareAnimalForSequence(princess);
        AnimationTrack track = GetDefaultTrack();
        bool isSeated = IsPicnic;
        // Measured before she sits down, so that she rises to exactly this height and does not
        // sink by another 0.21 at each picnic.
        float height = princess.Position.Y;
        // Everybody on the rug faces the middle: with the party at 2 it lies at 2.9, so a guest at
        // 1 looks right and one at 4 looks left.
        SpineAni idle = isSeated ? seated.GetDirectionAnimation(princess.Position.X < eventPositionX + MIDDLE ? Direction.Right : Direction.Left) : princess.AnimationsData.Idle;
        princess.Loop(idle);
        if (isSeated) Tween.Y(princess.Transform, height - SEAT, SIT_DOWN_TIME);
        yield return Wait.For(PlayAnimationWhile(princess, () => isInProgress && State == BirthdayState.Celebrate, track));
        // Puts an end to her last dance move, so that she waits quietly while the candles are
        // blown out.
        if (princess.IsAlive && State == BirthdayState.BlowCandles) princess.Loop(idle);
        while (princess.IsAlive && isInProgress && State == BirthdayState.BlowCandles) yield return Wait.NextFrame;
        yield return Wait.For(PlayAnimationWhile(princess, () => isInProgress, track));
        // She has to be up before SayGoodbye, which gives her back her colliders and physics.
        if (isSeated && princess.IsAlive) yield return Wait.For(Tween.Y(princess.Transform, height, SIT_DOWN_TIME));
        // Called even if she is gone, since her hat and her entries among the walkers and doings
        // must be removed all the same.
        SayGoodbye(princess);
    }
}
