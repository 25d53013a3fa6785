/// <summary>
/// Names every movement of a princess that the game plays. Code asks for what she does; which clip shows it is the table's business.
/// </summary>
public sealed class PrincessAnimationsData : Asset
{
    /// <summary>
    /// Every member of this class is both required and init-only. Code that builds the table with
    /// an object initializer must name each one or it does not compile, so a member added here
    /// breaks every such initializer until it is given a clip there. Once the object is built, no
    /// member can be pointed at another clip by ordinary assignment.
    /// </summary>
    public required SpineAni VFX { get; init; }
    /// <summary>
    /// The three Eat members are independent clips, and the order of declaration is not an order of
    /// play: EatEnd stands before EatStart. Nothing in this class chains them, so whoever plays
    /// them decides what follows what. EatBottle, EatBottleEnd and EatBottleStart are laid out the
    /// same way.
    /// </summary>
    public required SpineAni Eat { get; init; }
    public required SpineAni EatEnd { get; init; }
    public required SpineAni EatStart { get; init; }
    public required SpineAni EatBottle { get; init; }
    public required SpineAni EatBottleEnd { get; init; }
    public required SpineAni EatBottleStart { get; init; }
    public required SpineAni EyesClose { get; init; }
    /// <summary>
    /// Happy and Happy2 are separate members, not a list, and so are the other numbered families.
    /// Code that wants one of several variants, say at random, has to name each candidate itself,
    /// and a new variant is not picked up until that code names it too.
    /// </summary>
    public required SpineAni Happy { get; init; }
    public required SpineAni Happy2 { get; init; }
    /// <summary>
    /// HeadShake, Idle, Nod, Walk and Wave each have a namesake further down that ends in
    /// Directional. The single clip and the left and right pair are set independently, so changing
    /// Walk leaves WalkDirectional as it was, and code using one does not fall back to the other.
    /// </summary>
    public required SpineAni HeadShake { get; init; }
    public required SpineAni Idle { get; init; }
    public required SpineAni Idle2 { get; init; }
    public required SpineAni Idle3 { get; init; }
    public required SpineAni Idle4 { get; init; }
    public required SpineAni Idle5 { get; init; }
    public required SpineAni InLove { get; init; }
    public required SpineAni InTheAir { get; init; }
    public required SpineAni Lay { get; init; }
    public required SpineAni Neutral { get; init; }
    public required SpineAni Nod { get; init; }
    public required SpineAni Sad { get; init; }
    public required SpineAni Squat { get; init; }
    public required SpineAni Surprise { get; init; }
    public required SpineAni Talk { get; init; }
    public required SpineAni ToungeOut { get; init; }
    public required SpineAni Walk { get; init; }
    public required SpineAni Wave { get; init; }
    public required SpineAni TongueEyes { get; init; }
    public required SpineAni Airplane { get; init; }
    public required SpineAni Slide { get; init; }
    public required SpineAni Sing { get; init; }
    /// <summary>
    /// A single clip in spite of the Side in its name: there is no left and right pair to choose
    /// from, and GetDirectionAnimation cannot be asked for it.
    /// </summary>
    public required SpineAni EatStartSide { get; init; }
    public required SpineAni Whoops { get; init; }
    public required SpineAni Hungry { get; init; }
    public required SpineAni PlayIdle { get; init; }
    public required SpineAni YouWon { get; init; }
    public required SpineAni LayingRightUpwards { get; init; }
    public required SpineAni Drink { get; init; }
    /// <summary>
    /// The number stands in the middle of the name here, Talk1Emotion to Talk5Emotion, whereas
    /// Idle2 and RunnerJump1 carry it at the end. Code that builds member names from a prefix and a
    /// number has to allow for both forms.
    /// </summary>
    public required SpineAni Talk1Emotion { get; init; }
    public required SpineAni Talk2Emotion { get; init; }
    public required SpineAni Talk3Emotion { get; init; }
    public required SpineAni Talk4Emotion { get; init; }
    public required SpineAni Talk5Emotion { get; init; }
    public required SpineAni Jump { get; init; }
    public required SpineAni Laugh { get; init; }
    public required SpineAni BasicCourtsie { get; init; }
    /// <summary>
    /// The side is fixed in the name and has no opposite in this table. The same goes for the
    /// Runner members with Right in their names: a facing cannot be passed in to get the other
    /// side.
    /// </summary>
    public required SpineAni ReactionLeft { get; init; }
    public required SpineAni RunnerCrouch { get; init; }
    public required SpineAni RunnerFail1 { get; init; }
    public required SpineAni RunnerFail2 { get; init; }
    /// <summary>
    /// The plain jump is split over three members, and so is the plain slide below. Going from 1 to
    /// 2 to 3 is left to the code that plays them, since no member knows its successor.
    /// </summary>
    public required SpineAni RunnerJump1 { get; init; }
    public required SpineAni RunnerJump2 { get; init; }
    public required SpineAni RunnerJump3 { get; init; }
    public required SpineAni RunnerSlide1 { get; init; }
    public required SpineAni RunnerSlide2 { get; init; }
    public required SpineAni RunnerSlide3 { get; init; }
    public required SpineAni RunnerRunRight { get; init; }
    /// <summary>
    /// Cloud and magnet are not layered over a base clip; each combination has a member of its own.
    /// For crouching, neither gives RunnerCrouch, cloud alone RunnerPowerUpCrouchRightCloud, magnet
    /// alone RunnerPowerUpCrouchRightMagnet, and both RunnerPowerUpCrouchRightCloudMagnet. A
    /// further power-up would therefore need a member for every combination it can occur in.
    /// </summary>
    public required SpineAni RunnerPowerUpCloudRight { get; init; }
    public required SpineAni RunnerPowerUpCloudRightMagnet { get; init; }
    /// <summary>
    /// With the magnet alone the jump keeps the three parts of RunnerJump1 to RunnerJump3. With the
    /// cloud it is a single clip, RunnerPowerUpJumpCloud or RunnerPowerUpJumpCloudMagnet, so code
    /// that steps through three parts must treat the cloud as a case of its own.
    /// </summary>
    public required SpineAni RunnerPowerUpJumpMagnet1 { get; init; }
    public required SpineAni RunnerPowerUpJumpMagnet2 { get; init; }
    public required SpineAni RunnerPowerUpJumpMagnet3 { get; init; }
    public required SpineAni RunnerPowerUpJumpCloud { get; init; }
    public required SpineAni RunnerPowerUpJumpCloudMagnet { get; init; }
    public required SpineAni RunnerPowerUpCrouchRightCloud { get; init; }
    public required SpineAni RunnerPowerUpCrouchRightCloudMagnet { get; init; }
    public required SpineAni RunnerPowerUpCrouchRightMagnet { get; init; }
    public required SpineAni RunnerPowerUpRunRightMagnet { get; init; }
    public required SpineAni RunnerPowerUpSlideRightCloudMagnet { get; init; }
    public required SpineAni RunnerPowerUpSlideRightCloud { get; init; }
    public required SpineAni RunnerPowerUpSlideRightMagnet { get; init; }
    public required SpineAni PortalBoxMagicWandRight { get; init; }
    public required SpineAni AvatarMachineMagicWandLeft { get; init; }
    public required SpineAni CatForwardInteraction { get; init; }
    /// <summary>
    /// These run from 1 to 13 without a gap. A reaction chosen by number needs a mapping outside
    /// this class, and that mapping has to grow along with the members.
    /// </summary>
    public required SpineAni DressUp1Reaction { get; init; }
    public required SpineAni DressUp2Reaction { get; init; }
    public required SpineAni DressUp3Reaction { get; init; }
    public required SpineAni DressUp4Reaction { get; init; }
    public required SpineAni DressUp5Reaction { get; init; }
    public required SpineAni DressUp6Reaction { get; init; }
    public required SpineAni DressUp7Reaction { get; init; }
    public required SpineAni DressUp8Reaction { get; init; }
    public required SpineAni DressUp9Reaction { get; init; }
    public required SpineAni DressUp10Reaction { get; init; }
    public required SpineAni DressUp11Reaction { get; init; }
    public required SpineAni DressUp12Reaction { get; init; }
    public required SpineAni DressUp13Reaction { get; init; }
    public required SpineAni FoodApple { get; init; }
    public required SpineAni FoodCabbage { get; init; }
    public required SpineAni FoodCorn { get; init; }
    /// <summary>
    /// The 4 is part of the name, not the end of a series: the table has no member for 1, 2 or 3.
    /// </summary>
    public required SpineAni PrincessJailSofa4 { get; init; }
    public required SpineAni HorseCarrySitDown { get; init; }
    public required SpineAni HorseCarryGetUp { get; init; }
    public required SpineAni HorseCarryGetDown { get; init; }
    public required SpineAni HorseCarryWalk { get; init; }
    public required SpineAni HorseCarryGetOff { get; init; }
    /// <summary>
    /// This family counts from 0, whereas the DressUp, Runner and Talk families count from 1, so a
    /// shared index needs an offset. PrincessDanceDirectional0 below is a separate pair, not the
    /// two sides of this clip.
    /// </summary>
    public required SpineAni PrincessDance0 { get; init; }
    public required SpineAni PrincessDance1 { get; init; }
    public required SpineAni BlowOutCandles { get; init; }
    public required SpineAni EatCake { get; init; }
    public required SpineAni FoodBurp { get; init; }
    public required SpineAni FoodCleaning { get; init; }
    /// <summary>
    /// Here the numbers have two digits, 01 and 02, as in the FoodWait and FoodTasty members. Food1
    /// style names do not exist.
    /// </summary>
    public required SpineAni FoodEat01 { get; init; }
    public required SpineAni FoodEat02 { get; init; }
    public required SpineAni FoodWait01 { get; init; }
    public required SpineAni FoodWait02 { get; init; }
    public required SpineAni FoodSour { get; init; }
    public required SpineAni FoodHot { get; init; }
    public required SpineAni FoodCold { get; init; }
    public required SpineAni FoodTasty01 { get; init; }
    public required SpineAni FoodTasty02 { get; init; }

    // She does these to the left or to the right.

    public required PrincessDirectionalAnimationData Fawn { get; init; }
    /// <summary>
    /// From Fawn onwards a member holds two clips, so it cannot be handed to code that expects a
    /// single SpineAni. Pick a side first: WalkDirectional.GetDirectionAnimation(Direction.Left)
    /// yields the Left clip of that pair.
    /// </summary>
    public required PrincessDirectionalAnimationData HeadShakeDirectional { get; init; }
    public required PrincessDirectionalAnimationData IdleDirectional { get; init; }
    public required PrincessDirectionalAnimationData MapIdleDirectional { get; init; }
    public required PrincessDirectionalAnimationData MapIdleDirectional2 { get; init; }
    public required PrincessDirectionalAnimationData MapIdleDirectional3 { get; init; }
    public required PrincessDirectionalAnimationData MapIdleDirectionalGreet { get; init; }
    public required PrincessDirectionalAnimationData NodDirectional { get; init; }
    public required PrincessDirectionalAnimationData WalkDirectional { get; init; }
    public required PrincessDirectionalAnimationData WalkDirectionalArmsUp { get; init; }
    public required PrincessDirectionalAnimationData CrawlDirectional { get; init; }
    public required PrincessDirectionalAnimationData WaveDirectional { get; init; }
    public required PrincessDirectionalAnimationData Swing { get; init; }
    public required PrincessDirectionalAnimationData WalkDizzy { get; init; }
    public required PrincessDirectionalAnimationData IdleSit { get; init; }
    public required PrincessDirectionalAnimationData InterestedDirectional { get; init; }
    public required PrincessDirectionalAnimationData SittingIdle01Directional { get; init; }
    public required PrincessDirectionalAnimationData SittingIdle02Directional { get; init; }
    public required PrincessDirectionalAnimationData InterestedSittingDirectional { get; init; }
    public required PrincessDirectionalAnimationData LayingDirectional { get; init; }
    /// <summary>
    /// Start, end and the sitting itself are three pairs. Take all three with the same Direction,
    /// or she changes sides between one clip and the next; no member here remembers which side was
    /// used before.
    /// </summary>
    public required PrincessDirectionalAnimationData SitStartDirectional { get; init; }
    public required PrincessDirectionalAnimationData SitEndDirectional { get; init; }
    public required PrincessDirectionalAnimationData SitDirectional { get; init; }
    public required PrincessDirectionalAnimationData RideIdleDirectional { get; init; }
    public required PrincessDirectionalAnimationData RideDirectional01 { get; init; }
    public required PrincessDirectionalAnimationData RideDirectional02 { get; init; }
    public required PrincessDirectionalAnimationData MapFly { get; init; }
    public required PrincessDirectionalAnimationData MinigameFallDirectional { get; init; }
    public required PrincessDirectionalAnimationData CatInteraction { get; init; }
    public required PrincessDirectionalAnimationData CatInteractionPlay { get; init; }
    public required PrincessDirectionalAnimationData BunnyInteraction { get; init; }
    public required PrincessDirectionalAnimationData SheepInteraction { get; init; }
    public required PrincessDirectionalAnimationData HorsePettingDirectional1 { get; init; }
    public required PrincessDirectionalAnimationData HorsePettingDirectional2 { get; init; }
    public required PrincessDirectionalAnimationData HorsePettingDirectional3 { get; init; }
    public required PrincessDirectionalAnimationData RanchTakeDirectional { get; init; }
    public required PrincessDirectionalAnimationData VolleyballHitDirectional0 { get; init; }
    public required PrincessDirectionalAnimationData VolleyballIdleDirectional0 { get; init; }
    public required PrincessDirectionalAnimationData PrincessDanceDirectional0 { get; init; }
    public required PrincessDirectionalAnimationData WandIle { get; init; }
    public required PrincessDirectionalAnimationData WandPullOut { get; init; }
    public required PrincessDirectionalAnimationData WandPutBack { get; init; }
    public required PrincessDirectionalAnimationData WandPulse { get; init; }
    public required PrincessDirectionalAnimationData WandFailed { get; init; }
    /// <summary>
    /// A change of posture has one pair for each way, so TransitionSitToStand is not
    /// TransitionStandToSit played backwards, and replacing one leaves the other alone. Variants
    /// for the cloud exist for sitting and standing, but not for sleeping.
    /// </summary>
    public required PrincessDirectionalAnimationData TransitionSitToStand { get; init; }
    public required PrincessDirectionalAnimationData TransitionSleepToStand { get; init; }
    public required PrincessDirectionalAnimationData TransitionStandToSit { get; init; }
    public required PrincessDirectionalAnimationData TransitionStandToSleep { get; init; }
    public required PrincessDirectionalAnimationData TransitionWandEnd { get; init; }
    public required PrincessDirectionalAnimationData TransitionWandStart { get; init; }
    public required PrincessDirectionalAnimationData TransitionSitToStandCloud { get; init; }
    public required PrincessDirectionalAnimationData TransitionStandToSitCloud { get; init; }
}

/// <summary>A movement that looks different to the left and to the right.</summary>
public sealed record PrincessDirectionalAnimationData(SpineAni Left, SpineAni Right)
{
    /// <summary>
    /// Tests for Left alone, so any other value gives the Right clip, even a number cast to
    /// Direction that names no member. An unset Direction is 0, which is Right, and so also ends
    /// there. If the enum gains a member, it will silently use Right until this line is changed.
    /// </summary>
    public SpineAni GetDirectionAnimation(Direction direction) => direction == Direction.Left ? Left : Right;
}

/// <summary>The side a creature faces.</summary>
public enum Direction { Right = 0, Left = 1 }
