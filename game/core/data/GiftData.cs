using System.Text.Json.Serialization;

/// <summary>A gift box that waits in a room. Names and order of its fields are those of saved games.</summary>
public sealed class GiftData : IEquatable<GiftData>
{
    public float x, z;
    public byte type;
    public int coinAmount;
    /// <summary>Which of the room's toys is in the box.</summary>
    public byte giftIndex;
    public int scene;
    /// <summary>The box while it stands in the room.</summary>
    [JsonIgnore] public SceneObject? go;

    [JsonConstructor]
    public GiftData() { }

    public GiftData(float _x, float _z, GiftboxType _type, int _coinAmount, byte _giftIndex, int _scene) =>
        (x, z, type, coinAmount, giftIndex, scene) = (_x, _z, (byte)_type, _coinAmount, _giftIndex, _scene);

    [JsonIgnore] public GiftboxType Type => (GiftboxType)type;
    [JsonIgnore] public bool IsMainRoomToy => Type == GiftboxType.ItemLevel && scene == (int)RoomID.Main;

    /// <summary>Gifts are equal when the same is in them, wherever they stand.</summary>
    public bool Equals(GiftData? other) => other is not null && (type, coinAmount, giftIndex) == (other.type, other.coinAmount, other.giftIndex);
    public override bool Equals(object? other) => Equals(other as GiftData);
    public override int GetHashCode() => HashCode.Combine(type, coinAmount, giftIndex);
}

/// <summary>All gift boxes that wait.</summary>
public sealed class GiftList
{
    public List<GiftData> list = [];
}
