/// <summary>One of the two places in a matching machine, and where princesses are dropped into it.</summary>
public sealed class MachinePod : Component
{
    /// <summary>Where she sits.</summary>
    public Transform podSnap = null!;
    /// <summary>Where she can be dropped; off while somebody sits there.</summary>
    public Collider2 boxCol = null!;
    /// <summary>The side of the machine on which it stands.</summary>
    public Direction direction;
    public MachineToy machine = null!;

    /// <summary>Who sits there now, or none.</summary>
    public PrincessBehaviour? Princess { get; internal set; }
}
