/// <summary>Something on the make-up table, and what it paints.</summary>
public sealed class MakeUpToolData : SkinItemDataBase<MakeUpType>
{
    public required Sprite ToolSprite { get; init; }
}
