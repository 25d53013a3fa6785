/// <summary>She flutters over a meadow as a butterfly.</summary>
public sealed class ButterflyPotion_EatingActivityItem : TransformationItem
{
    protected override float StayTime => eatingAnim.RefAni.Duration;
}
