/// <summary>Tells what enters its collider.</summary>
public sealed class RunnerCollisionDetector : Component
{
    /// <summary>
    /// Lets everything through, whatever its tag. While it is false, triggers need a tag from
    /// CollisionTags.
    /// </summary>
    public bool isAnyCollisionEnabled;

    public IReadOnlyList<string> CollisionTags { get; set; } = [];

    public event Action? OnCollisionEvent;

    public void EnableAnyCollision() => isAnyCollisionEnabled = true;

    public override void OnTriggerEntered(Collider2 other)
    {
        if (isAnyCollisionEnabled || CollisionTags.Contains(other.Tag)) OnCollisionEvent?.Invoke();
    }

    public override void OnContactBegun(Contact contact)
    {
        // Contacts are not compared by tag, so without the flag they raise nothing.
        if (isAnyCollisionEnabled) OnCollisionEvent?.Invoke();
    }
}
