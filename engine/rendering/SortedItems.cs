namespace Engine;

/// <summary>
/// Puts numbered things in the order of their keys, equal ones in the order of adding. Some of them can be folded into one,
/// which then moves as a whole.
/// </summary>
internal sealed class SortedItems
{
    /// <summary>Up to here inserting beats sorting byte by byte.</summary>
    private const int FEW = 48;

    private struct Item
    {
        public ulong Key;
        /// <summary>The thing's number, or where the folded ones begin.</summary>
        public int First;
        /// <summary>How many were folded; 0 for a single thing.</summary>
        public int Folded;
    }

    private Item[] items = new Item[1024], spare = new Item[1024];
    private int[] folded = new int[8192];
    private int foldedCount;
    private readonly int[] counts = new int[8 * 256];

    public int Count { get; private set; }

    /// <summary>Layer before order before depth; what is farther away comes first.</summary>
    public static ulong Key(int layer, int order, float depth)
    {
        uint bits = BitConverter.SingleToUInt32Bits(depth);
        bits = (int)bits < 0 ? ~bits : bits | 0x8000_0000; // now sorts like the number
        return (ulong)(ushort)(Math.Clamp(layer, short.MinValue, short.MaxValue) + 32768) << 48
            | (ulong)(ushort)(Math.Clamp(order, short.MinValue, short.MaxValue) + 32768) << 32 | ~bits;
    }

    public void Clear() => Count = foldedCount = 0;

    public void Add(ulong key, int thing) => Add(new Item { Key = key, First = thing });

    /// <summary>Sorts everything from this place on and leaves one item with the given key instead.</summary>
    public void Fold(int from, ulong key)
    {
        if (Count == from) return;
        int first = foldedCount;
        Flatten(from);
        Count = from;
        Add(new Item { Key = key, First = first, Folded = foldedCount - first });
    }

    public ReadOnlySpan<int> Sort()
    {
        int first = foldedCount;
        Flatten(0);
        return folded.AsSpan(first, foldedCount - first);
    }

    private void Add(Item item)
    {
        if (Count == items.Length)
        {
            Array.Resize(ref items, Count * 2);
            Array.Resize(ref spare, Count * 2);
        }
        items[Count++] = item;
    }

    private void Flatten(int from)
    {
        Sort(from);
        int needed = foldedCount;
        for (int i = from; i < Count; i++) needed += Math.Max(1, items[i].Folded);
        if (needed > folded.Length) Array.Resize(ref folded, needed * 2);
        for (int i = from; i < Count; i++)
        {
            Item item = items[i];
            if (item.Folded == 0) folded[foldedCount++] = item.First;
            else
            {
                folded.AsSpan(item.First, item.Folded).CopyTo(folded.AsSpan(foldedCount));
                foldedCount += item.Folded;
            }
        }
    }

    private void Sort(int from)
    {
        Span<Item> open = items.AsSpan(from, Count - from);
        if (open.Length > FEW) SortByBytes(open, spare.AsSpan(0, open.Length));
        else
        {
            for (int i = 1; i < open.Length; i++)
            {
                Item item = open[i];
                int at = i;
                for (; at > 0 && open[at - 1].Key > item.Key; at--) open[at] = open[at - 1];
                open[at] = item;
            }
        }
    }

    private void SortByBytes(Span<Item> open, Span<Item> other)
    {
        Array.Clear(counts);
        foreach (ref Item item in open)
        {
            ulong key = item.Key;
            for (int place = 0; place < 8; place++, key >>= 8) counts[place * 256 + (int)(key & 255)]++;
        }
        Span<Item> from = open, to = other;
        for (int place = 0; place < 8; place++)
        {
            Span<int> starts = counts.AsSpan(place * 256, 256);
            if (starts[(int)(open[0].Key >> place * 8 & 255)] == open.Length) continue; // equal in all keys
            int next = 0;
            foreach (ref int start in starts) (start, next) = (next, next + start);
            foreach (ref Item item in from) to[starts[(int)(item.Key >> place * 8 & 255)]++] = item;
            Span<Item> swap = from;
            from = to;
            to = swap;
        }
        if (from != open) from.CopyTo(open);
    }
}
