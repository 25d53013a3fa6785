/// <summary>What a creature is doing. Sets of states are tested by their numbers.</summary>
public enum CreatureState
{
    None = 0, Walking = 1, Running = 2, Waiting = 3, Dragging = 4, GetBackUp = 5, Talking = 6, InToy = 7, Eating = 8, InPod = 9,
    Sleeping = 10, PhysicsTakeOver = 11, MidAir = 12, ShowAffection = 13, Pooping = 14, InBed = 15, WaitingForFood = 16, StopForFood = 17,
    Dizzy = 18, Teleported = 19, Hungry = 20, EatingBottle = 21, TransitioningWalkState = 22, Petting = 23, MovingToToy = 24,
    AwaitMoveToToyState = 25, HorseRiding = 26,
}

/// <summary>Several states at once: asking whether a creature is in one of them costs nothing.</summary>
public readonly struct CreatureStates
{
    private readonly int bits;

    public CreatureStates(params ReadOnlySpan<CreatureState> states)
    {
        foreach (CreatureState state in states) bits |= 1 << (int)state;
    }

    public bool Contains(CreatureState state) => (bits >> (int)state & 1) != 0;
}
