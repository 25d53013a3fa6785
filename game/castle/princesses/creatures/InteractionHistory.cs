/// <summary>Chooses what a horse and a princess do together: whoever comes to the other never does the same thing three times in a row.</summary>
public sealed class InteractionHistory
{
    private HorseInteraction last = (HorseInteraction)(-1), beforeLast; // nothing yet

    public HorseInteraction Next()
    {
        HorseInteraction next = last != beforeLast ? (HorseInteraction)Chance.Range(0, 2) : last == HorseInteraction.Petting ? HorseInteraction.Riding : HorseInteraction.Petting;
        (beforeLast, last) = (last, next);
        return next;
    }
}

public enum HorseInteraction { Petting = 0, Riding = 1 }
