/// <summary>Each of several effects has its turn before one comes again, in an order that changes.</summary>
public sealed class ShuffledTurns
{
    private readonly List<int> left = [];

    public int Next(int count)
    {
        if (left.Count == 0) left.AddRange(Enumerable.Range(0, count));
        int next = Chance.Pick(left);
        left.Remove(next);
        return next;
    }
}
