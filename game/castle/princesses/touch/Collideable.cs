/// <summary>Says whom a finger touches that meets the collider of its object.</summary>
public sealed class Collideable : Component
{
    public Touchable touchable = null!;

    public Touchable Touchable => touchable;
}
