/// <summary>Something on the make-up table. Its name is its type and its number among them.</summary>
public sealed class MakeUpToolData : CustomizationItemDataBase<MakeUpType>
{
    /// <summary>What the child holds, where that is only a part of it: the brush without its pot.</summary>
    public Sprite? InHand { get; init; }
}
