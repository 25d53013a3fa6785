/// <summary>How high the buttons of the wardrobe's lists are.</summary>
public sealed class CustomizationItemButtonDataHolder : Asset
{
    public required IReadOnlyList<CustomizationItemButtonData> ButtonData { get; init; }
}

public sealed record CustomizationItemButtonData(CustomizationItemButtonType ButtonType, float ButtonHeight);

/// <summary>The layouts of the buttons that show something to wear.</summary>
public enum CustomizationItemButtonType { RegularButton = 0, OutfitButton = 1, SemiLongButton = 2 }
