/// <summary>What keeps an egg from hatching. Saved games hold these numbers.</summary>
public enum PrincessEggState { TimerLocked = 0, LockLocked = 1, CanCrack = 2 }
