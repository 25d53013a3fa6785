/*
 * Yields a repeatable row of random numbers from a number or a name. Both public constructors turn
 * their seed into words and hand them to the private one, which mixes them into the state. Next
 * refills that state in one go when it is used up and hands out one word per call; Share and the
 * whole-number Between build on it, and the rest on those two. As all share one state, an added or
 * dropped call changes every later result.
 */
using System.Security.Cryptography;
using System.Text;

namespace DrawingKit;

/// <summary>Scattered things that stay where they are: the same seed gives the same picture on every machine (Mersenne Twister).</summary>
public sealed class Dice
{
    private const int SIZE = 624;
    private readonly uint[] state = new uint[SIZE];
    /// <summary>
    /// Starts at the end, so that the first call of Next refills the state before anything is read.
    /// </summary>
    private int next = SIZE;

    /// <summary>
    /// The sign is dropped: 5 and -5 give the same row.
    /// </summary>
    public Dice(int seed) : this([(uint)Math.Abs(seed)]) { }

    /// <summary>Seeded by the name of what is drawn.</summary>
    public Dice(string name) : this(Words(Encoding.UTF8.GetBytes(name))) { }

    /// <summary>
    /// Needs at least one word, because the position in the seed is taken modulo its length. The
    /// arithmetic relies on uint wrapping round.
    /// </summary>
    private Dice(uint[] seed)
    {
        state[0] = 19650218;
        for (uint i = 1; i < SIZE; i++) state[i] = 1812433253 * Folded(i) + i;

        int at = 1, from = 0;
        // Runs long enough to use every word of a seed longer than the state; a shorter seed is
        // repeated.
        for (int step = Math.Max(SIZE, seed.Length); step > 0; step--)
        {
            state[at] = (state[at] ^ Folded((uint)at) * 1664525) + seed[from] + (uint)from;
            from = (from + 1) % seed.Length;
            Advance();
        }
        // Goes on from where the first round left "at"; starting again at 1 would give other
        // numbers.
        for (int step = SIZE - 1; step > 0; step--)
        {
            state[at] = (state[at] ^ Folded((uint)at) * 1566083941) - (uint)at;
            Advance();
        }
        // Guarantees a state that is not all zero, from which only zeros would follow.
        state[0] = 0x80000000;

        uint Folded(uint i) => state[i - 1] ^ state[i - 1] >> 30;

        void Advance()
        {
            // Slot 0 takes over the last word, because Folded reads the slot before "at".
            if (++at < SIZE) return;
            state[0] = state[SIZE - 1];
            at = 1;
        }
    }

    /// <summary>From low up to, but never, high.</summary>
    public int Between(int low, int high)
    {
        // High must be above low: with a range of 0 no value would pass and the loop below would
        // not end.
        uint range = (uint)(high - low);
        int bits = 32 - System.Numerics.BitOperations.LeadingZeroCount(range);
        uint value;
        // Throws again instead of taking a remainder, which would favour low values. A range of 5
        // takes 3 bits, 0 to 7, and rejects 5, 6 and 7, so the number of words used varies.
        do value = Next() >> 32 - bits; while (value >= range);
        return low + (int)value;
    }

    /// <summary>
    /// Two whole numbers choose the other overload: Between(0, 1) is always 0, Between(0.0, 1) a
    /// fraction.
    /// </summary>
    public double Between(double low, double high) => low + (high - low) * Share();

    /// <summary>From 0 up to, but never, 1.</summary>
    public double Share() => ((Next() >> 5) * 67108864.0 + (Next() >> 6)) / 9007199254740992.0;

    /// <summary>
    /// Needs at least one choice, as Between needs a range above 0.
    /// </summary>
    public T Pick<T>(params ReadOnlySpan<T> choices) => choices[Between(0, choices.Length)];

    private uint Next()
    {
        if (next == SIZE)
        {
            for (int i = 0; i < SIZE; i++)
            {
                uint mixed = state[i] & 0x80000000 | state[(i + 1) % SIZE] & 0x7fffffff;
                // Works in place: from i = 227 on, the word 397 further is one already renewed in
                // this pass, so the order matters.
                state[i] = state[(i + 397) % SIZE] ^ mixed >> 1 ^ (mixed & 1) * 0x9908b0df;
            }
            next = 0;
        }
        uint value = state[next++];
        // These steps scramble only the word handed out; the state stays as it is.
        value ^= value >> 11;
        value ^= value << 7 & 0x9d2c5680;
        value ^= value << 15 & 0xefc60000;
        return value ^ value >> 18;
    }

    private static uint[] Words(byte[] name)
    {
        // The hash adds 64 bytes, so even an empty name gives a seed.
        byte[] all = [.. name, .. SHA512.HashData(name)];
        Array.Reverse(all);
        // Fills up with zeros to whole words: 69 bytes become 72.
        Array.Resize(ref all, (all.Length + 3) / 4 * 4);
        return [.. all.Chunk(4).Select(word => BitConverter.ToUInt32(word))];
    }
}
