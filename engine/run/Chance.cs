using System.Security.Cryptography;

namespace Engine;

/// <summary>Every random choice of the game. The same seed gives the same choices.</summary>
public static class Chance
{
    private sealed class State
    {
        public Dice Dice = new((ulong)Run.Options.Seed);
        /// <summary>Secrets are asked for beside the game, at any moment: the game's own choices must not depend on that.</summary>
        public Dice Secrets = new(~(ulong)Run.Options.Seed);
    }

    private static readonly PerRun<State> state = new();

    /// <summary>From 0 to 1, both included.</summary>
    public static float Value => state.Value.Dice.Value;

    /// <summary>From <paramref name="from"/> up to, but never, <paramref name="to"/>.</summary>
    public static int Range(int from, int to) => to <= from ? from : from + (int)(state.Value.Dice.Next() % (ulong)((long)to - from));

    /// <summary>Between both ends, which are included.</summary>
    public static float Range(float from, float to) => from + (to - from) * Value;

    /// <summary>True in this share of all cases.</summary>
    public static bool Happens(float share) => Value < share;

    /// <summary>Bytes that nobody outside can guess, for keys and identifiers. A stepped run takes them from its seed.</summary>
    [OutsideGame]
    public static byte[] Secret(int count)
    {
        byte[] bytes = new byte[count];
        if (!Run.Options.IsStepped) RandomNumberGenerator.Fill(bytes);
        else
            for (int i = 0; i < count; i++) bytes[i] = (byte)state.Value.Secrets.Next();
        return bytes;
    }

    public static T Pick<T>(IReadOnlyList<T> choices) => choices[Range(0, choices.Count)];
}

/// <summary>Random numbers of one thing's own, for what is only seen: however many it takes, the game's choices stay the same.</summary>
public struct Dice(ulong seed)
{
    /// <summary>From 0 to 1, both included.</summary>
    public float Value => (Next() >> 40) / (float)((1 << 24) - 1);

    /// <summary>Between both numbers of a pair, which are included.</summary>
    public float Between(Vector2 ends) => ends.X == ends.Y ? ends.X : float.Lerp(ends.X, ends.Y, Value);

    internal ulong Next() // SplitMix64: one number of state, no weak seeds
    {
        ulong mixed = seed += 0x9E3779B97F4A7C15;
        mixed = (mixed ^ (mixed >> 30)) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ (mixed >> 27)) * 0x94D049BB133111EB;
        return mixed ^ (mixed >> 31);
    }
}
