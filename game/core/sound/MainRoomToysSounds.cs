/// <summary>Toys and furniture of the main room. Tables and saved scenes hold these names.</summary>
public enum MainRoomToysSounds
{
    /// <summary>
    /// The names count up from 0 here, so a field that nobody has set means Archery_BowReleaseArrow
    /// and not None.
    /// </summary>
    Archery_BowReleaseArrow, Archery_ArrowHitsTarget, Archery_ArrowSplitsArrow, Archery_ArrowDisapper, AirBalloon_JumpIn, AirBalloon_MagicWandSpell,
    AirBalloon_GoingUp, AirBalloon_HotAirBursts, AirBalloon_GoingDown, AirBalloon_JumpOut, BookShelf_BookFlying, BookShelf_BookFlippingPages,
    /// <summary>
    /// The numbers follow from the order: Closet_click is 12 and Dragon_Eating 13. A name put in
    /// between moves each one after it up to None, which matters wherever a number is kept instead
    /// of a name.
    /// </summary>
    Closet_click, Dragon_Eating, Dragon_FallAsleep, Dragon_Sleeping, Dragon_WakeUp, Dragon_Lift, Dragon_IdleFly01, Dragon_IdleFly02, Dragon_IdleFly03,
    Dragon_IdleFly04, Dragon_Land, Dragon_Idle02, Fountain_WaterRunning, Fountain_MagicLayer, Fountain_DefaultTo1, Fountain_DefaultTo2,
    Fountain_DefaultTo3, Harp_NotePlaying, MatchMachine_Active, MatchMachine_Correct, MatchMachine_Wrong, Plant_GrowBlue, Plant_GrowFire,
    Plant_GrowPurple, Plant_ClosesUp, SingingStage_Bird1In, SingingStage_Bird1Loop, SingingStage_Bird1Out, SingingStage_Bird2In,
    SingingStage_Bird2Loop, SingingStage_Bird2Out, SingingStage_BunnyIn, SingingStage_BunnyLoop, SingingStage_BunnyOut, SingingStage_DeerIn,
    SingingStage_DeerOut, SingingStage_SwanActive, TeaTime_FlyingAndFillingCups, Swings_GetOn, Swings_Swing1, Swings_Swing2, Sofa_SitOn, Sofa_GetOff,
    Sink_WaterDroplet, Sink_WaterRunning, Bathtub_JumpInSplash, Bathtub_WaterMovement, Bathtub_Bubbling, Bathtub_JumpOutSplash, FlyingCarpet_JumpOn,
    FlyingCarpet_Flying, FlyingCarpet_DirectionChange, FlyingCarpet_JumpOff, Plant_WaterRunning, Portal_Open, Portal_Close,
    /// <summary>
    /// PrincessSounds has names like these with other numbers: PinkCouch_BunnyEarsRightAppear01 is
    /// 68 here and 65 there. A cast from one family to the other would therefore pick a different
    /// sound.
    /// </summary>
    PinkCouch_BunnyEarsRightAppear01, PinkCouch_BunnyEarsRightAppear02, PinkCouch_BunnyEarsRightDisappear01, PinkCouch_BunnyEarsRightDisappear02,
    PinkCouch_BunnyEarsRightIdle01, PinkCouch_BunnyEarsRightIdle02, PinkCouch_BunnyEarsLeftAppear, PinkCouch_BunnyEarsLeftDisappear,
    PinkCouch_BunnyEarsLeftIdle, PinkCouch_CauldronBubbleBunny, PinkCouch_CauldronBubbleSlime, PinkCouch_CauldronSlimeAppear,
    PinkCouch_CauldronSlimePop, CastleBed_PillowAloneLeft01, CastleBed_PillowAloneRight01, CastleBed_PillowFightLeft01, CastleBed_PillowFightLeft02,
    CastleBed_PillowFightLeftStart, CastleBed_PillowFightRight01, CastleBed_PillowFightRight02, CastleBed_PillowFightRightStart, Plant_PrincessPickUp,
    /// <summary>
    /// None is fixed at 999 in the middle of the list, and counting goes on from it: Plant_Moving
    /// is 92, Bookshelf_Dragon_Wing_Flap is 1000. Names added before None leave the later numbers
    /// as they are.
    /// </summary>
    Plant_PrincessDrop, Plant_MagicDustBurst, Plant_Moving, None = 999, Bookshelf_Dragon_Wing_Flap, Bookshelf_Dragon_Portal_Active,
    Bookshelf_Dragon_Portal_Open, Bookshelf_Dragon_Portal_Close, HorseRanchDoorActivate, HorseRanchDoorUnlock, HorseRanchDoorClick,
    AvatarMachine_Activate, AvatarMachine_LockedClick, AvatarMachine_UnlockLock1, AvatarMachine_UnlockLock2, AvatarMachine_WithCorrectPrincess,
    AvatarMachine_WithIncorrectPrincess, AvatarMachine_UnlockedJump1, AvatarMachine_UnlockedJump2, AvatarMachine_UnlockedJumpParticles,
    /// <summary>
    /// The last name, MakeUpStand_Idle3, is 1020, so a name added behind it becomes 1021 and moves
    /// no other.
    /// </summary>
    MakeUpTable_Idle1, MakeUpTable_Idle2, MakeUpTable_Click2, MakeUpStand_Idle2, MakeUpStand_Idle3,
}
