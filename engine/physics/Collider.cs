namespace Engine;

/// <summary>
/// A shape that follows its object and touches others of its world. Switched off and on again, even inside one call, it leaves what
/// it touched and enters it anew in the next fixed step.
/// </summary>
public abstract class Collider : Component
{
    /// <summary>It only reports what enters it; nothing bumps into it.</summary>
    public bool isTrigger;

    /// <summary>Grows with each collider of a run: the order in which they came.</summary>
    internal int Number;
    /// <summary>How often it was switched on.</summary>
    internal int Epoch;
    /// <summary>Where it begins and ends on the x axis.</summary>
    internal float Left, Right;

    private int seenVersion = -1;

    public string Tag => Object.Tag;

    /// <summary>The data of its shape changed.</summary>
    protected void MarkChanged() => seenVersion = -1;

    /// <summary>Brings its shape to where its object is now.</summary>
    internal void Refresh()
    {
        int version = Transform.Version;
        if (version == seenVersion) return;
        seenVersion = version;
        Place(Transform.World);
    }

    private protected abstract void Place(in Matrix4x4 world);

    protected void Set<T>(ref T field, T value)
    {
        field = value;
        MarkChanged();
    }

    /// <summary>Looks for what carries it now: on its own object or the nearest parent.</summary>
    internal abstract void FindBody();

    private protected TBody? FindBody<TBody>() where TBody : Body
    {
        for (Transform? at = Transform; at.IsAlive; at = at.Parent)
            if (at.Object.GetComponent<TBody>() is { IsEffective: true } body) return body;
        return null;
    }

    internal static int ByPlace(Collider a, Collider b) => a.Left != b.Left ? a.Left.CompareTo(b.Left) : a.Number.CompareTo(b.Number);
}

/// <summary>What a component wants to hear of the colliders of its object.</summary>
[Flags]
internal enum Touching : byte { Nothing = 0, Contact = 1, RoomTrigger = 2, FlatTrigger = 4 }

/// <summary>Two solid colliders that touch, as one of them feels it.</summary>
/// <param name="Normal">Points from the other one to the own one.</param>
public readonly record struct Contact(Collider Own, Collider Other, Vector3 Normal, Vector3 Point);
