/// <summary>Remembers which horses live on the ranch and where they stood when it was left.</summary>
public sealed class HorseDataManager
{
    private static readonly PerRun<HorseDataManager> instance = new();

    /// <summary>
    /// Only unlocked horses are loaded into this, so a missing key means that the player does not
    /// have the horse.
    /// </summary>
    private readonly Dictionary<HorseType, HorseData> horseData = [];
    private readonly Dictionary<HorseType, Vector3> horsePositions = [];

    public HorseDataManager()
    {
        foreach (HorseType type in All)
        {
            HorseData data = SavedDataHelper.GetFromJson<HorseData>(GetHorseDataKey(type));
            if (!data.IsUnlocked) continue;
            horseData[type] = data;
            // A horse without a saved place gets no entry, which tells HorseManager to choose a
            // first place for it.
            if (TryLoadHorsePosition(type, out Vector3 position)) horsePositions[type] = position;
        }
    }

    public static HorseDataManager Instance => instance.Value;

    /// <summary>Every horse there can be.</summary>
    public static IReadOnlyList<HorseType> All { get; } = [.. Enum.GetValues<HorseType>().Where(static type => type != HorseType.None)];

    /// <summary>
    /// The bare type name is already the key of the position, so the data needs its own ending:
    /// purple uses "purpleData", "purple" and "purpleRoomID".
    /// </summary>
    public static string GetHorseDataKey(HorseType type) => type + "Data";

    public bool HorseExists(HorseType type) => horseData.ContainsKey(type);

    /// <summary>
    /// A missing horse is logged as an error; ask HorseExists first where it may well be missing.
    /// </summary>
    public HorseData? GetHorseData(HorseType type)
    {
        if (horseData.TryGetValue(type, out HorseData? data)) return data;
        Log.Error($"Horse data was not found! HorseType: {type}");
        return null;
    }

    public void AddNewHorseData(HorseType type, HorseData data)
    {
        // Add throws when the type is there already, so callers check HorseExists before.
        horseData.Add(type, data);
        SavedDataHelper.SetAsJson(GetHorseDataKey(type), data);
    }

    public bool TryGetSavedHorsePosition(HorseType type, out Vector3 position) => horsePositions.TryGetValue(type, out position);

    public void SaveHorsePosition(HorseType type, Vector3 position)
    {
        // Memory and save change together, because the saved places are read only once, in the
        // constructor.
        horsePositions[type] = position;
        SavedDataHelper.SetPosition(type.ToString(), position);
        SavedData.SetInt(type + "RoomID", (int)TempDataManager.Instance.CurrentRoom);
    }

    public static bool TryLoadHorsePosition(HorseType type, out Vector3 position) => SavedDataHelper.TryGetPosition(type.ToString(), out position);
}
