/// <summary>What princesses do at toys that seat several of them, with the movements that show it.</summary>
public sealed class ToyAnimations : Asset
{
    public required IReadOnlyDictionary<string, IReadOnlyDictionary<string, SpineAni[]>> Toys { get; init; }
}
