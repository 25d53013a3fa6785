/// <summary>Hands on what falls into a part of a toy or bed.</summary>
public sealed class CollisionDetector : Component
{
    /// <summary>The toy goes first.</summary>
    public ToyBase? toy;
    public BedBehaviour? bed;

    public override void OnTriggerEntered(Collider3 other)
    {
        if (toy.IsAlive) toy.OnTriggerEntered(other);
        else if (bed.IsAlive) bed.OnTriggerEntered(other);
    }
}
