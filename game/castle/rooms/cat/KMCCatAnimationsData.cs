/// <summary>Everything the cat can do.</summary>
public sealed class KMCCatAnimationsData : Asset
{
    public required SpineAni Walk { get; init; }
    public required SpineAni InTheAir { get; init; }
    public required SpineAni Land { get; init; }
    public required SpineAni HouseInteraction { get; init; }
    /// <summary>From the fourth on with a sound of their own.</summary>
    public required IReadOnlyList<SpineAni> Idles { get; init; }
    /// <summary>A rub of her legs, petting, a ball of yarn, a lick, and her toy.</summary>
    public required IReadOnlyList<SpineAni> PrincessInteractions { get; init; }
    public required IReadOnlyList<SleepAnimationsStruct> SleepAnimations { get; init; }
    /// <summary>The twinkle that is always about the cat.</summary>
    public required SpineAni Vfx { get; init; }
}

public sealed record SleepAnimationsStruct(SpineAni StandToSleep, SpineAni Sleep, SpineAni SleepToStand);
