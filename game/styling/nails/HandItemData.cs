/// <summary>What a hand wears, by the names of the things. Photos keep it in this form.</summary>
public sealed class HandItemData
{
    public const string NO_ITEM_STRING = "None";
    public const int FINGER_COUNT = 5;

    public FingerItemData[] FingerItemData = [.. Enumerable.Range(0, FINGER_COUNT).Select(static _ => new FingerItemData())];
    public string[] RingNames = [.. Enumerable.Repeat(NO_ITEM_STRING, FINGER_COUNT)];
    public string TattooName = NO_ITEM_STRING;

    public bool HasRing(int fingerIndex) => RingNames[fingerIndex] != NO_ITEM_STRING;
    /// <summary>Not so if its file was damaged.</summary>
    public bool IsWhole() => FingerItemData is { Length: FINGER_COUNT } && FingerItemData.All(static finger => finger is { PatternName: not null, GemName: not null })
        && RingNames is { Length: FINGER_COUNT } && RingNames.All(static ring => ring is not null) && TattooName is not null;

    public bool HasAnyDecorations() => TattooName != NO_ITEM_STRING || RingNames.Any(static ring => ring != NO_ITEM_STRING)
        || FingerItemData.Any(static finger => finger.PatternName != NO_ITEM_STRING || finger.GemName != NO_ITEM_STRING);
}

/// <summary>A nail's polish is a picture of its own.</summary>
public sealed class FingerItemData
{
    public string PatternName = HandItemData.NO_ITEM_STRING, GemName = HandItemData.NO_ITEM_STRING;
}

/// <summary>A photo in the book.</summary>
public sealed class PhotoData
{
    public string HandSkinColor = nameof(SkinColorType.Medium2);
    public HandItemData HandItemData = new();

    /// <summary>A photo that was damaged shows what is left of it.</summary>
    public SkinColorType GetSkin() => Enum.TryParse(HandSkinColor, out SkinColorType skin) && skin != SkinColorType.None && Enum.IsDefined(skin) ? skin : SkinColorType.Medium2;
}
