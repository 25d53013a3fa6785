/// <summary>How powers look about her.</summary>
public sealed class PowerUpDataSO : Asset
{
    public required IReadOnlyList<AuraData> AuraData { get; init; }
}

public sealed record AuraData(PowerUpType PowerUpType, Sprite AuraSprite);
