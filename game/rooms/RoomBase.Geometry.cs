/// <summary>How wide the room is. Its walls move out as more comes to stand in it.</summary>
public partial class RoomBase
{
    /// <summary>A thing further back stands higher on the screen: its depth for each unit of height.</summary>
    private const float ROOM_PROJECTION_COF = 2.7475f;

    public Transform leftWall = null!, rightWall = null!;
    public float maxRoomSizeLeft = 88, maxRoomSizeRight = 106;

    public Transform LeftWall => leftWall;
    public Transform RightWall => rightWall;

    /// <summary>How far the room reaches from its middle.</summary>
    public float RoomWidthLeft { get; private set; } = 7;
    public float RoomWidthRight { get; private set; } = 7;
    /// <summary>The part of it where creatures go by themselves.</summary>
    public float RoomWidthLeftWithoutExt { get; private set; } = 7;
    public float RoomWidthRightWithoutExt { get; private set; } = 7;

    public static float GetZFromY(float y) => y * ROOM_PROJECTION_COF;
    public static float GetYFromZ(float z) => z / ROOM_PROJECTION_COF;
}
