/// <summary>Horses, their neighbours and the tools that wash and brush them. Tables and saved scenes hold these names.</summary>
public enum HorseRanchSoundType
{
    EatingFood, HairIdle, Bath, HoverToIdle, MapIdle, MapKick, MapSleep, MapWalk, PrincessCuddle, PrincessGreet, ReactionHappy, ReactionPose,
    TeleportFromMainToRanch, TeleportFromRanchToMainRainbowAppears, TeleportFromRanchToMainPrincessGoesThrough, RabbitInteraction, SheepIdle,
    SheepSleepEnd, DoorLockedClick, DoorUnlock, DoorActivate, SpongeRegular, SpongeRainbow, SpongeRoyal, BubblingLoop, Shower, FanOn, FanOff, FanLoop,
    Towel, BrushingHair,
}
