namespace Engine;

/// <summary>Every random choice of the game. The same seed gives the same choices.</summary>
public static class Chance
{
    private sealed class State
    {
        public ulong Seed = (ulong)Run.Options.Seed;
    }

    private static readonly PerRun<State> state = new();

    /// <summary>From 0 to 1, both included.</summary>
    public static float Value => (Next() >> 40) / (float)((1 << 24) - 1);

    /// <summary>From <paramref name="from"/> up to, but never, <paramref name="to"/>.</summary>
    public static int Range(int from, int to) => to <= from ? from : from + (int)(Next() % (ulong)((long)to - from));

    /// <summary>Between both ends, which are included.</summary>
    public static float Range(float from, float to) => from + (to - from) * Value;

    /// <summary>True in this share of all cases.</summary>
    public static bool Happens(float share) => Value < share;

    public static T Pick<T>(IReadOnlyList<T> choices) => choices[Range(0, choices.Count)];

    public static void Shuffle<T>(IList<T> things)
    {
        for (int i = things.Count - 1; i > 0; i--)
        {
            int other = Range(0, i + 1);
            (things[i], things[other]) = (things[other], things[i]);
        }
    }

    private static ulong Next() // SplitMix64: one number of state, no weak seeds
    {
        ulong mixed = state.Value.Seed += 0x9E3779B97F4A7C15;
        mixed = (mixed ^ (mixed >> 30)) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ (mixed >> 27)) * 0x94D049BB133111EB;
        return mixed ^ (mixed >> 31);
    }
}
