/// <summary>A creature that can live with the player, as the egg shop shows it.</summary>
public sealed record EntitySpawnData : ItemSpawnData
{
    public required EntityType EntityType { get; init; }
    public PrincessType PrincessType { get; init; }
    public HorseType HorseType { get; init; }
    public SkinColorType SkinColorType { get; init; } = SkinColorType.None;
    /// <summary>How a horse wears its hair until the player chooses.</summary>
    public HorseHairType DefaultHorseHairType { get; init; }

    // Pictures are found by the princess's name and not held: the table lives as long as the game, eggs are seen now and then.
    public Sprite? Egg => Assets.Load<Sprite>($"princesses/egg/{PrincessType}");
    /// <summary>Her face when she is grown up, for lists that show many.</summary>
    public static Sprite? FaceOf(PrincessType princess) => Assets.Load<Sprite>($"princesses/faces/{princess}");
    public static Sprite? SilhouetteOf(PrincessType princess) => Assets.Load<Sprite>($"princesses/silhouettes/{princess}");
    public Sprite? LockKeySprite => Assets.Load<Sprite>($"princesses/key/{PrincessType}");
}

public enum EntityType { None = 0, Princess = 1, Cat = 2, Horse = 3 }
