/// <summary>The pictures that can be coloured.</summary>
public sealed class ColoringDrawingsData : Asset
{
    public required IReadOnlyList<DrawingData> Drawings
    {
        get;
        init
        {
            // Locks, stars, counts and files go by these numbers.
            int[] numbers = [.. value.Select(static drawing => drawing.PaintingIndex).Order()];
            if (!numbers.SequenceEqual(Enumerable.Range(0, numbers.Length))) throw new ContentError("the pictures' numbers must run from 0 without gaps");
            if (value.Any(here => here.DrawingPlace == RoomID.Main && value.Any(there => there.DrawingPlace != RoomID.Main && there.PaintingIndex < here.PaintingIndex)))
                throw new ContentError("pictures that can be hidden need the highest numbers");
            field = value;
        }
    }

    public DrawingData GetPaintingDataByIndex(int index) => Drawings.First(drawing => drawing.PaintingIndex == index);
}

/// <summary>A picture that can be coloured.</summary>
public sealed record DrawingData
{
    /// <summary>The folder of its regions in <c>styling/colouring</c>.</summary>
    public required string PrefabName { get; init; }
    public required int PaintingIndex { get; init; }
    public required Sprite DrawingSprite { get; init; }
    public required Sprite FrameSprite { get; init; }
    /// <summary>Coins or an ad open it.</summary>
    public bool IsLockedByDefault { get; init; }
    /// <summary>Where it hangs on the wall that it is chosen from.</summary>
    public required Vector2 PositionOffset { get; init; }
    /// <summary>The room in which it hangs once it is finished.</summary>
    public RoomID DrawingPlace { get; init; }
}
