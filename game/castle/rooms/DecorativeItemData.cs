/// <summary>Something pretty that comes into view as the room grows.</summary>
public sealed class DecorativeItemData : Asset
{
    public required Vector3 ItemPosition { get; init; }
    public required float XValueToShow { get; init; }
    public required string LoadPath { get; init; }
}
