/// <summary>Random choices of the way, apart from all others: what is heard and shown meanwhile does not change it.</summary>
public sealed class Draw
{
    private Dice dice = new((ulong)Chance.Range(1, int.MaxValue));

    /// <summary>From 0 up to, but never, 1.</summary>
    public float Share => MathF.Min(dice.Value, 0.9999999f);

    /// <summary>From <paramref name="from"/> up to, but never, <paramref name="to"/>.</summary>
    public int Range(int from, int to) => from + (int)(Share * (to - from));

    /// <summary>One of them by weight; none when the padding is drawn.</summary>
    public T? Weighted<T>(IReadOnlyList<T> choices, int padding) where T : class, IWeighted
    {
        int total = padding;
        for (int i = 0; i < choices.Count; i++) total += choices[i].SpawnWeighting;
        int drawn = Range(0, total);
        for (int i = 0; i < choices.Count; i++)
            if ((drawn -= choices[i].SpawnWeighting) < 0) return choices[i];
        return null;
    }
}
