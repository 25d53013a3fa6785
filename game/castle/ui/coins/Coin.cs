/// <summary>A coin on its way to the coin bar.</summary>
public sealed class Coin : Component
{
    [NotData] public int amount;
    /// <summary>When and where it set off.</summary>
    [NotData] public double time;
    [NotData] public Vector3 origin;
}
