/// <summary>Says whom a finger touches that meets the collider of its object.</summary>
public sealed class Collideable : Component, IFingerTarget
{
    public Touchable touchable = null!;

    public Touchable Touchable => touchable;
}
