using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Two colliders that touch in a fixed step.</summary>
internal struct Pair
{
    public ulong Key;
    public int Epochs;
    /// <summary>Where its bump stands among those of the step, -1 for pairs that do not bump.</summary>
    public int Bump;
    public Collider A, B;
    public bool IsTrigger;
    /// <summary>Points from B to A.</summary>
    public Vector3 Normal;
    public Vector3 Point;
    /// <summary>What the bump ended with; the next step starts from it.</summary>
    public float Push;
    public Vector3 Grip;
}

/// <summary>Compares the pairs of this step with those of the last one and tells the components the difference.</summary>
internal sealed class ContactLog(Touching trigger)
{
    private enum News { Enter, Stay, Leave }

    private List<Pair> now = [], before = [];
    private readonly List<(Pair Pair, News News)> news = [];
    private readonly List<Component> listeners = [];
    private readonly List<ulong> keys = [];

    public Span<Pair> Now => CollectionsMarshal.AsSpan(now);
    public ReadOnlySpan<Pair> Before => CollectionsMarshal.AsSpan(before);

    public void Begin()
    {
        (before, now) = (now, before);
        now.Clear();
    }

    /// <param name="normal">Points from the second to the first.</param>
    public void Note(Collider a, Collider b, bool isTrigger, Vector3 normal, Vector3 point, int bump)
    {
        if (a.Number > b.Number) (a, b, normal) = (b, a, -normal);
        now.Add(new Pair
        {
            Key = (ulong)a.Number << 32 | (uint)b.Number, Epochs = a.Epoch + b.Epoch, Bump = bump,
            A = a, B = b, IsTrigger = isTrigger, Normal = normal, Point = point,
        });
    }

    /// <summary>By their keys alone: comparing whole pairs would copy both of them each time.</summary>
    public void Sort()
    {
        keys.Clear();
        foreach (ref readonly Pair pair in Now) keys.Add(pair.Key);
        CollectionsMarshal.AsSpan(keys).Sort(Now);
    }

    /// <summary>Handlers may switch, destroy, create and re-parent anything, so what happened is written down first.</summary>
    public void Tell()
    {
        for (int i = 0, k = 0; i < now.Count || k < before.Count;)
        {
            ulong next = i < now.Count ? now[i].Key : ulong.MaxValue, old = k < before.Count ? before[k].Key : ulong.MaxValue;
            if (next == old && now[i].Epochs == before[k].Epochs && now[i].IsTrigger == before[k].IsTrigger)
            {
                news.Add((now[i++], News.Stay));
                k++;
            }
            else if (old <= next) news.Add((before[k++], News.Leave)); // a pair that parted and met again comes twice
            else news.Add((now[i++], News.Enter));
        }
        foreach ((Pair pair, News what) in news)
        {
            Tell(pair.A, pair.B, pair, pair.Normal, what);
            Tell(pair.B, pair.A, pair, -pair.Normal, what);
        }
        news.Clear();
        before.Clear();
    }

    private void Tell(Collider own, Collider other, in Pair pair, Vector3 normal, News what)
    {
        Touching kind = pair.IsTrigger ? trigger : Touching.Contact;
        if (own.IsDestroyed || other.IsDestroyed || (own.Object.Feels & kind) == 0) return;
        if (what != News.Leave && !(own.IsEffective && other.IsEffective)) return;

        listeners.AddRange(own.Object.Components);
        foreach (Component listener in listeners)
        {
            if ((listener.Type.Feels & kind) == 0 || !listener.IsEffective || !listener.IsStarted) continue;
            try { Tell(listener, other, new Contact(own, other, normal, pair.Point), kind, what); }
            catch (Exception exception) { Log.Exception(exception, listener); }
        }
        listeners.Clear();
    }

    private static void Tell(Component listener, Collider other, in Contact contact, Touching kind, News what)
    {
        switch (kind, what)
        {
            case (Touching.Contact, News.Enter): listener.OnContactBegun(contact); break;
            case (Touching.Contact, News.Stay): listener.OnContactStayed(contact); break;
            case (Touching.Contact, News.Leave): listener.OnContactEnded(contact); break;
            case (Touching.RoomTrigger, News.Enter): listener.OnTriggerEntered((Collider3)other); break;
            case (Touching.RoomTrigger, News.Stay): listener.OnTriggerStayed((Collider3)other); break;
            case (Touching.RoomTrigger, News.Leave): listener.OnTriggerLeft((Collider3)other); break;
            case (Touching.FlatTrigger, News.Enter): listener.OnTriggerEntered((Collider2)other); break;
            case (Touching.FlatTrigger, News.Stay): listener.OnTriggerStayed((Collider2)other); break;
            case (Touching.FlatTrigger, News.Leave): listener.OnTriggerLeft((Collider2)other); break;
        }
    }
}
