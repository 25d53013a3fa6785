using System.Text.Json.Serialization;

/// <summary>What the game remembers of one princess. Names and order of its members are those of saved games.</summary>
public sealed class PrincessData
{
    private const int TAPS_TO_BREAK = 4;

    [JsonConstructor]
    public PrincessData() { }

    public PrincessData(int spawnId, PrincessType princessType, PrincessLifeType lifeType)
    {
        (SpawnId, Type, LifeType) = (spawnId, princessType, lifeType);
        (TapToBreakCounter, LockCounter) = (TAPS_TO_BREAK, 1);
    }

    public PrincessData(int spawnId, PrincessType type, PrincessLifeType lifeType, string? babyLifeType, bool isEggPlaced, bool hasAdultAppeared, int hatchCounter, int feedToGrow)
    {
        (SpawnId, Type, LifeType, IsEggPlaced, HasAdultAppeared) = (spawnId, type, lifeType, isEggPlaced, hasAdultAppeared);
        (TapToBreakCounter, LockCounter) = (hatchCounter, feedToGrow);
        if (Enum.TryParse(babyLifeType, out PrincessLifeType baby) && Enum.IsDefined(baby)) BabyLifeType = baby;
    }

    /// <summary>The how-manieth creature of the household she is.</summary>
    public int SpawnId { get; set; }
    public PrincessType Type { get; set; }
    /// <summary>None: there is no princess of this kind.</summary>
    public PrincessLifeType LifeType { get; set; } = PrincessLifeType.None;
    /// <summary>The stage that older games kept apart.</summary>
    public PrincessLifeType BabyLifeType { get; set; } = PrincessLifeType.None;
    /// <summary>Taps that still break her egg.</summary>
    public int TapToBreakCounter { get; set; }
    /// <summary>Locks on her egg.</summary>
    public int LockCounter { get; set; }
    public PrincessEggState EggState { get; set; }
    public bool IsEggPlaced { get; set; }
    /// <summary>She has been seen grown up: her kind is unlocked.</summary>
    public bool HasAdultAppeared { get; set; }
    public string? EggStartTime { get; set; }
    public string? EggHatchTime { get; set; }
    /// <summary>Minutes by which her egg hatches sooner.</summary>
    public int SkipMinutes { get; set; }

    public void SetSavedTime(string _startTime, string _endTime, int _skipMinutes) => (EggStartTime, EggHatchTime, SkipMinutes) = (_startTime, _endTime, _skipMinutes);

    /// <summary>Her name as the player reads it, and the name of her skin.</summary>
    public static string ToString(PrincessType _princess) => _princess switch
    {
        PrincessType.ancient_greek => "ancient greek",
        PrincessType.stone_age => "stone age",
        PrincessType.kawaii_emo => "kawaii emo",
        PrincessType.kawaii_rainbow => "kawaii rainbow",
        PrincessType.kawaii_sheep => "kawaii sheep",
        _ => _princess.ToString(),
    };

    public static string ToStringAssetBundle(PrincessType _princess) => _princess.ToString().Replace("_", "");

    /// <summary>How many kinds there are; the two members that stand for nobody do not count.</summary>
    public static int GetPrincessTypeCount() => Enum.GetValues<PrincessType>().Length - 2;

    /// <summary>Her place among the outfits. The members that stand for nobody and the avatar have none.</summary>
    public static int GetPrincessTypeOutfitIndex(PrincessType _princess) => (int)_princess - (_princess switch
    {
        < PrincessType.TEMPORARY_EMPTY => 1,
        < PrincessType.avatar => 2,
        _ => 3,
    });
}
