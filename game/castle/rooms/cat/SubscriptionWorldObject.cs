/// <summary>Furniture of the club.</summary>
public abstract class SubscriptionWorldObject : Touchable
{
    public Collider2 col = null!;

    public override void OnStarted() => UpdateObjState();

    /// <summary>Shows it as it is now.</summary>
    public abstract void UpdateObjState();
}
