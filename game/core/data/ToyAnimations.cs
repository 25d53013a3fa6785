/// <summary>What princesses do at each toy and in each activity, with the movements that show it.</summary>
public sealed class ToyAnimations : Asset
{
    public required IReadOnlyDictionary<string, IReadOnlyDictionary<string, SpineAni[]>> Toys { get; init; }
}
