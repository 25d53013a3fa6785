/// <summary>What she can have for a few seconds.</summary>
public enum PowerUpType { None = -1, Boost = 0, Magnet = 1, Shield = 2 }

/// <summary>Gives her a power.</summary>
public sealed class RunnerSinglePowerUp : RunnerSingleCollectible
{
    public PowerUpType powerUpType;

    public PowerUpType PowerUpType => powerUpType;
    public override PowerUpType PowerUp => powerUpType;
}
