using System.Runtime.Intrinsics;

namespace ContentBuild.Sound;

/// <summary>
/// Room sound: short diffusers smear each hit, then sixteen delay lines of unrelated lengths feed each
/// other through a matrix that keeps their energy, darker and weaker on every round.
/// </summary>
public sealed class Reverb
{
    private const int LINES = 16;

    private static readonly int[] LineLengths =
        [1031, 1187, 1301, 1447, 1559, 1693, 1811, 1949, 2087, 2237, 2381, 2539, 2693, 2851, 3023, 3191];

    private static readonly int[] DiffuserLengths = [149, 211, 307, 419];

    private static readonly Vector512<float> Even = Each(static line => 1 - line % 2), Odd = Each(static line => line % 2);
    private static readonly Vector512<float> HeardLeft = Each(static line => (line % 4) switch { 0 => 0.5f, 2 => -0.5f, _ => 0 });
    private static readonly Vector512<float> HeardRight = Each(static line => (line % 4) switch { 1 => 0.5f, 3 => -0.5f, _ => 0 });
    private static readonly Vector512<int> Neighbour = Other(1), Second = Other(2), Fourth = Other(4), Eighth = Other(8);
    private static readonly Vector512<float> NeighbourSign = Sign(1), SecondSign = Sign(2), FourthSign = Sign(4), EighthSign = Sign(8);

    private readonly double seconds;
    private readonly double size;
    private readonly double darkness;

    /// <param name="seconds">Time until the room is silent (−60 dB).</param>
    /// <param name="darkness">Share of the highs lost on each round: 0.3 for tiles, 0.6 for a furnished room.</param>
    public Reverb(double seconds, double darkness = 0.35)
    {
        this.seconds = seconds;
        this.darkness = darkness;
        size = Math.Clamp(0.5 + seconds / 2.5, 0.5, 1.5);
    }

    /// <summary>The room's answer alone. A loop is played twice and the second round kept, so that its end rings into its beginning.</summary>
    public Sound Process(Sound dry, bool loop)
    {
        Sound wet = new(dry.Frames);
        Diffuser[] left = [.. DiffuserLengths.Select(static length => new Diffuser(length))];
        Diffuser[] right = [.. DiffuserLengths.Select(static length => new Diffuser(length + 23))];
        float[][] lines = [.. LineLengths.Select(length => new float[(int)(length * size)])];
        Vector512<float> gains = Vector512.Create([.. lines.Select(line => (float)Math.Pow(10, -3.0 * line.Length / (seconds * Sound.RATE)))]);
        int[] positions = new int[LINES];
        Span<float> heard = stackalloc float[LINES];
        Vector512<float> dull = default;
        float kept = (float)(1 - darkness);
        for (int round = loop ? 0 : 1; round < 2; round++)
        {
            for (int i = 0; i < dry.Frames; i++)
            {
                float inLeft = dry.Left[i], inRight = dry.Right[i];
                for (int stage = 0; stage < left.Length; stage++)
                {
                    inLeft = left[stage].Next(inLeft);
                    inRight = right[stage].Next(inRight);
                }
                for (int line = 0; line < LINES; line++) heard[line] = lines[line][positions[line]];
                dull += (Vector512.Create<float>(heard) * gains - dull) * kept;
                wet.Left[i] = Vector512.Sum(dull * HeardLeft);
                wet.Right[i] = Vector512.Sum(dull * HeardRight);
                (Mix(dull) + inLeft * Even + inRight * Odd).CopyTo(heard);
                for (int line = 0; line < LINES; line++)
                {
                    lines[line][positions[line]] = heard[line];
                    positions[line] = positions[line] + 1 == lines[line].Length ? 0 : positions[line] + 1;
                }
            }
        }
        return wet;
    }

    /// <summary>Hadamard transform: every line hears every other, and the energy stays the same.</summary>
    private static Vector512<float> Mix(Vector512<float> lines)
    {
        lines = Vector512.Shuffle(lines, Neighbour) + lines * NeighbourSign;
        lines = Vector512.Shuffle(lines, Second) + lines * SecondSign;
        lines = Vector512.Shuffle(lines, Fourth) + lines * FourthSign;
        return (Vector512.Shuffle(lines, Eighth) + lines * EighthSign) * 0.25f;
    }

    private static Vector512<float> Each(Func<int, float> value) => Vector512.Create([.. Enumerable.Range(0, LINES).Select(value)]);
    private static Vector512<int> Other(int step) => Vector512.Create([.. Enumerable.Range(0, LINES).Select(line => line ^ step)]);
    private static Vector512<float> Sign(int step) => Each(line => (line & step) == 0 ? 1 : -1);

    /// <summary>All-pass delay: passes every pitch equally loud but spread in time.</summary>
    private sealed class Diffuser(int length)
    {
        private const float AMOUNT = 0.6f;

        private readonly float[] line = new float[length];
        private int position;

        public float Next(float input)
        {
            float delayed = line[position];
            float stored = input + delayed * AMOUNT;
            line[position] = stored;
            position = position + 1 == line.Length ? 0 : position + 1;
            return delayed - stored * AMOUNT;
        }
    }
}
