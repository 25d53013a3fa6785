/// <summary>The club's cat. Tables and saved scenes hold these names.</summary>
public enum KMCCatSounds
{
    Footsteps, Idle3, Idle4, Idle5, HouseInteraction, PrincessInteraction1, PrincessInteraction2, PickUps, SleepingLoop, Land, StandToSleep1,
    StandToSleep2, SleepToStand1, SleepToStand2, PrincessInteraction3, PrincessInteraction4, Meow, Idle6, Idle7, Idle8, PrincessInteraction5, Jump,
    None = 999,
}
