/// <summary>The princesses themselves, from the egg on. Tables and saved scenes hold these names.</summary>
public enum PrincessSounds
{
    /// <summary>
    /// Counting starts at 0, so an unset field means PrincessConversation and not None.
    /// </summary>
    PrincessConversation, AnimalInLove, AnimalHappy, AnimalPickup, AnimalDrop, AnimalJump, AnimalBirthday, EggCrack, EggHatch, NewbornEatStart,
    NewbornEating, AnimalThrown, NewbornEatEnd, NewbornSleepStart, AnimalYaaYY, AnimalOuch, AnimalDropOnBed, NewbornSleep, AnimalEggAppear,
    AnimalEggJump, AnimalSinging, AnimalSleeping, AnimalSigh, AnimalLaugh, AnimalFoodEat01, AnimalFoodEat02, AnimalFoodCleaning, AnimalFoodBurp,
    AnimalFoodCold, AnimalFoodHot, AnimalFoodGross, AnimalFoodSour, AnimalFoodTasty01, AnimalFoodTasty02, BowlKick, RollDown, NewbornSleepEnd,
    NewbornIdleShort, NewbornIdleLong, NewbornReady, BabyDrinkStart, BabyDrink, BabyDrinkEnd, BabyEatStart, BabyEat, BabyEatEnd, EggUnlock, EggOpen,
    EggHatchWandAppear, AnimalSad, AnimalSurprise, AnimalCurtsy, AnimalEat, AnimalDrink, RunnerJumpEmotions, RunnerFallObstacleHitEmotions,
    NailReaction1, NailReaction2, NailReaction3, NailIdle2, NailIdle3, NailIdle4, NailIdle5, InteractionWithCat1, InteractionWithCat2,
    /// <summary>
    /// Toys have sounds of the same names in MainRoomToysSounds. These are looked up in the
    /// princesses' own table, so both can be played for one event.
    /// </summary>
    PinkCouch_BunnyEarsRightAppear01, PinkCouch_BunnyEarsRightAppear02, PinkCouch_BunnyEarsRightDisappear01, PinkCouch_BunnyEarsRightDisappear02,
    PinkCouch_BunnyEarsRightIdle02, PinkCouch_BunnyEarsLeftAppear, PinkCouch_BunnyEarsLeftIdle, PinkCouch_SittingWand, PinkCouch_SmackSlime,
    CastleBed_PillowFightRightReaction01, CastleBed_PillowFightRightReaction02, CastleBed_PillowFightLeftReaction01,
    CastleBed_PillowFightLeftReaction02, Bookshelf_DragonReactionLeft01, Bookshelf_DragonReactionLeft02, Bookshelf_DragonReactionRight01,
    Bookshelf_DragonReactionRight02, Plant_FloatOnPlantLeft, Plant_FloatOnPlantRight, DressUp_Reaction1General, DressUp_Reaction2General,
    /// <summary>
    /// The number in a name is not its value: DressUp_Reaction1General is 84 and
    /// DressUp_Reaction13FullSet is 96, so a reaction's value is its number plus 83.
    /// </summary>
    DressUp_Reaction3General, DressUp_Reaction4General, DressUp_Reaction5General, DressUp_Reaction6Glasses, DressUp_Reaction7Crowns,
    DressUp_Reaction8Shoes, DressUp_Reaction9WideSkirtsAndDresses, DressUp_Reaction10Shirts, DressUp_Reaction11Pants, DressUp_Reaction12Wings,
    /// <summary>
    /// RanchFood is 97 and None is fixed at 999. A name added between them becomes 98 and moves
    /// nothing; one added after None becomes 1000.
    /// </summary>
    DressUp_Reaction13FullSet, RanchFood, None = 999,
}
