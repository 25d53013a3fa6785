/// <summary>A stretch of a room's background, held by its upper left corner.</summary>
public sealed class RoomBackgroundPart : Component
{
    public float width = 16;

    private float Left => Transform.WorldPosition.X;

    /// <summary>Between the walls there is something of it to see.</summary>
    public bool IsInside(RoomBase room) => Left < room.RoomWidthRight && Left + width > -room.RoomWidthLeft;
}
