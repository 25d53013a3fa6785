/// <summary>Chooses among a few things, never the same twice running.</summary>
public sealed class OtherEachTime(int count)
{
    private readonly List<int> next = [.. Enumerable.Range(0, count)];
    private int last = -1;

    public int Next()
    {
        int choice = next[Chance.Range(0, next.Count - 1)];
        next.Remove(choice);
        if (last >= 0) next.Add(last);
        return last = choice;
    }
}
