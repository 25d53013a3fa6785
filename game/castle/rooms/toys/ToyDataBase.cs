/// <summary>Where a toy of a room stands, and the gift box that brings it.</summary>
public abstract class ToyDataBase : Asset
{
    public required Vector3 ToyPosition { get; init; }
    /// <summary>The path of the toy's template, if no bundle brings it.</summary>
    public string LoadPath { get; init; } = "";

    /// <summary>Where the box stands that shows the toy before it comes.</summary>
    public Vector3 ToyPreviewBoxPosition { get; init; }
    /// <summary>The box moves aside once toys that enough princesses brought stand in its place.</summary>
    public bool UseToyPreviewExceptionPositions { get; init; }
    public Vector3 ToyPreviewNailsException { get; init; }
    public Vector3 ToyPreviewMakeUpException { get; init; }
    public Vector3 ToyPreviewDressUpException { get; init; }

    // The gift box's place, seen from the toy.
    public float GiftXOffset { get; init; }
    public float GiftYOffset { get; init; }
    public float GiftZOffset { get; init; }
    public Vector3 GiftPositionOffset { get; init; }
}

/// <summary>A toy that the jumper's gifts bring.</summary>
public sealed class JumperUnlockableToyData : ToyDataBase
{
    public required UnlockableItemType ToyType { get; init; }
    /// <summary>Shown before the toy comes. Without one it is a surprise.</summary>
    public Sprite? Picture { get; init; }
}

/// <summary>A toy of the second room.</summary>
public sealed class MatchingGameUnlockableToyData : ToyDataBase
{
    public required SecondRoomUnlockableItemType ToyType { get; init; }
}

/// <summary>A toy that comes in a way of its own.</summary>
public sealed class SpecialUnlockableToyData : ToyDataBase
{
    public required SpecialUnlockableItems ToyType { get; init; }
}

/// <summary>A toy that comes once enough princesses are grown up.</summary>
public sealed class ToyUnlockableByPrincessData : ToyDataBase
{
    /// <summary>So many princesses.</summary>
    public required int UnlockRequirement { get; init; }
    public required ToyTypesUnlockedByPrincesses ToyType { get; init; }
    public required GiftboxType GiftboxType { get; init; }
}
