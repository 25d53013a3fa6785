namespace ContentBuild.Sound;

/// <summary>Random numbers that are the same on every machine and in every build (SplitMix64).</summary>
public sealed class SeededRandom(string seed)
{
    private ulong state = Hash(seed);

    /// <summary>At least 0, below 1.</summary>
    public double Next()
    {
        state += 0x9E3779B97F4A7C15;
        ulong z = state;
        z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9;
        z = (z ^ (z >> 27)) * 0x94D049BB133111EB;
        return ((z ^ (z >> 31)) >> 11) * (1.0 / (1UL << 53));
    }

    public double Between(double low, double high) => low + (high - low) * Next();
    /// <summary>White noise from −1 to 1.</summary>
    public float Noise() => (float)(2 * Next() - 1);

    private static ulong Hash(string text)
    {
        ulong hash = 14695981039346656037;
        foreach (char character in text) hash = (hash ^ character) * 1099511628211;

        return hash;
    }
}
