/// <summary>How wide the room is. Its walls move out as more comes to stand in it.</summary>
public partial class RoomBase
{
    private const int INITIAL_LEFT_BOUND = -1, INITIAL_RIGHT_BOUND = 40;
    protected const float ROOM_BOUND_PADDING = 8;
    /// <summary>A thing further back stands higher on the screen: its depth for each unit of height.</summary>
    private const float ROOM_PROJECTION_COF = 2.7475f;
    /// <summary>The walls stand this far inside the room's edges.</summary>
    private const float WALL_INSET = 1;

    public Transform leftWall = null!, rightWall = null!;
    public float maxRoomSizeLeft = 88, maxRoomSizeRight = 106;
    public RoomBackgroundLoader? backgroundLoader;

    public Transform LeftWall => leftWall;
    public Transform RightWall => rightWall;
    public float MaxRoomSizeLeft => maxRoomSizeLeft;
    public float MaxRoomSizeRight => maxRoomSizeRight;

    /// <summary>How far the room reaches from its middle.</summary>
    public float RoomWidthLeft { get; private set; } = 7;
    public float RoomWidthRight { get; private set; } = 7;
    /// <summary>The part of it where creatures go by themselves.</summary>
    public float RoomWidthLeftWithoutExt { get; private set; } = 7;
    public float RoomWidthRightWithoutExt { get; private set; } = 7;

    /// <summary>Between which places somebody may stroll who keeps off the walls.</summary>
    public virtual (float Left, float Right) GetStroll(CreatureBehaviourBase creature, float wallDistance) =>
        (wallDistance - RoomWidthLeftWithoutExt, RoomWidthRightWithoutExt - wallDistance);

    public static float GetZFromY(float y) => y * ROOM_PROJECTION_COF;
    public static float GetYFromZ(float z) => z / ROOM_PROJECTION_COF;
    public static Vector3 OnFloor(float x, float depth) => new(x, GetYFromZ(depth), depth);
    /// <summary>The place below or above it where somebody stands who is as deep in the room.</summary>
    public static Vector3 OnFloor(Vector3 place) => OnFloor(place.X, place.Z);

    /// <summary>The outermost places, in whole units, of all that stands in the room.</summary>
    public virtual (float Left, float Right) GetRoomWidth(bool includeRoomExtensions)
    {
        float left = INITIAL_LEFT_BOUND, right = INITIAL_RIGHT_BOUND;
        SerializableVector2 extension = includeRoomExtensions ? PlayerDataManager.Instance.GetRoomExtension((int)roomID) : new SerializableVector2();
        Include((extension.x, extension.y));
        Include(princessesManager.GetEggPrincessMinMax());
        Include(GetItemsMinMax());
        Include(GiftsDataManager.Instance.GetGiftsMinMax());
        Include(GetPaintingsMinMax());
        return (left, right);

        void Include((float Min, float Max) stretch)
        {
            left = MathF.Min(left, MathF.Truncate(stretch.Min));
            right = MathF.Max(right, MathF.Truncate(stretch.Max));
        }
    }

    /// <summary>Puts the walls where the room ends now.</summary>
    /// <param name="includeRoomExtensions">False also takes over the new width for creatures that walk by themselves.</param>
    public virtual void ExtendRoom(bool includeRoomExtensions)
    {
        (float left, float right) = GetRoomWidth(true);
        (RoomWidthLeft, RoomWidthRight) = (MathF.Min(MathF.Abs(left) + ROOM_BOUND_PADDING, maxRoomSizeLeft), MathF.Min(MathF.Abs(right) + ROOM_BOUND_PADDING, maxRoomSizeRight));
        if (!includeRoomExtensions) (RoomWidthLeftWithoutExt, RoomWidthRightWithoutExt) = (RoomWidthLeft, RoomWidthRight);
        MoveWalls();
    }

    /// <summary>Widens the room until this place lies well inside, as long as nothing else changes its width.</summary>
    public void ExtendRoomWidth(float x)
    {
        ExtendRoom(false);
        if (x - ROOM_BOUND_PADDING < -RoomWidthLeft) RoomWidthLeft = Math.Clamp(ROOM_BOUND_PADDING - x, 0, maxRoomSizeLeft);
        else if (RoomWidthRight < x + ROOM_BOUND_PADDING) RoomWidthRight = Math.Clamp(x + ROOM_BOUND_PADDING, 0, maxRoomSizeRight);
        MoveWalls();
    }

    /// <summary>Widens the room for good, as far as this place.</summary>
    public void CreatePermanentExtension(float pos)
    {
        SerializableVector2 extension = PlayerDataManager.Instance.GetRoomExtension((int)roomID);
        if (pos > 0) extension.y = MathF.Max(extension.y, pos);
        else extension.x = MathF.Min(extension.x, pos);
        PlayerDataManager.Instance.AddRoomExtension((int)roomID, extension);
        ExtendRoom(true);
    }

    private void MoveWalls()
    {
        leftWall.LocalPosition = leftWall.LocalPosition with { X = WALL_INSET - RoomWidthLeft };
        rightWall.LocalPosition = rightWall.LocalPosition with { X = RoomWidthRight - WALL_INSET };
        (camMovement.reachLeft, camMovement.reachRight) = (RoomWidthLeft, RoomWidthRight);
        backgroundLoader.OrNone?.CheckForLoad(forceLoad: false);
    }

    public bool IsInValidPosition(Vector3 position) =>
        !IsInRestrictedArea(position, out RestricedArea? area) || area.yRangeInArea.X <= position.Y && position.Y <= area.yRangeInArea.Y;
}
