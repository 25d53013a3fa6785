/// <summary>At night she is a bat that blows kisses.</summary>
public sealed class BatCake_EatingActivityItem : TransformationItem;
