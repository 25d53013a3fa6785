/*
 * Keeps the princesses' records and positions in two dictionaries and mirrors changes to the saved
 * game. The constructor fills both, either from JSON records or, once, by converting the keys of
 * older saves. Queries then read the dictionaries, except for the room, which is read from the
 * save each time. Most setters pass through Change, which edits the live record and saves it at
 * once; code that edits a record from GetPrincessData must call SavePrincessData itself. Positions
 * and rooms have keys of their own, and a change of room discards the position.
 */
using System.Globalization;

/// <summary>Remembers every princess of the household: what she is, where she stands and when her egg hatches.</summary>
public sealed class PrincessDataManager
{
    /// <summary>
    /// The member names, not their numbers, become part of the save keys, as Key and Old append
    /// them as text. Renaming a member makes existing saves unreadable under that key.
    /// </summary>
    public enum SavedDataKeys
    {
        Data = 0, IsAnimalDataConverted = 1, Number = 2, EggHatching = 3, EggStart = 4, EggSkipMinutes = 5, Egg = 6, tapToHatchCounter = 7,
        feedToGrowCounter = 8, babyType = 9, babyState = 10, babyStatus = 11, RoomID = 12,
    }

    /// <summary>Two princesses this near to each other stand in each other's way.</summary>
    private const float OCCUPIED_WIDTH = 1;

    private static readonly PerRun<PrincessDataManager> instance = new();

    private readonly Dictionary<PrincessType, PrincessData> princessesData = [];
    /// <summary>
    /// Kept apart from the records: SavePrincessPosition does not ask whether she has one, so a
    /// position may exist without a record. Readers that care must check both.
    /// </summary>
    private readonly Dictionary<PrincessType, Vector3> princessesPositions = [];

    public PrincessDataManager()
    {
        bool isDataConverted = SavedDataHelper.GetBool(SavedDataKeys.IsAnimalDataConverted, false);
        foreach (PrincessType princess in Enum.GetValues<PrincessType>())
        {
            // Old keys are read only if the save is neither converted nor from a first run.
            // Otherwise the JSON record is taken, and a kind without one is skipped below.
            PrincessData? data = isDataConverted || SavedData.first_run ? SavedDataHelper.GetFromJson<PrincessData>(Key(princess, SavedDataKeys.Data)) : Convert(princess);
            if (data is null || data.LifeType < 0) continue;
            princessesData[princess] = data;
            if (!isDataConverted && !SavedData.first_run) SavePrincessData(princess);
            if (SavedDataHelper.TryGetPosition(princess.ToString(), out Vector3 position)) princessesPositions[princess] = position;
        }
        // Set after the loop, so a conversion that breaks off halfway is tried again at the next
        // start.
        if (!isDataConverted) SavedDataHelper.SetBool(SavedDataKeys.IsAnimalDataConverted, true);
    }

    public static PrincessDataManager Instance => instance.Value;

    public bool PrincessExists(PrincessType _princess) => princessesData.ContainsKey(_princess);
    public bool PrincessExists(PrincessType _princess, PrincessLifeType _expectedLifeType) => princessesData.TryGetValue(_princess, out PrincessData? data) && data.LifeType == _expectedLifeType;
    public bool PrincessExistsAndIsUnlocked(PrincessType _princess) => princessesData.TryGetValue(_princess, out PrincessData? data) && data.HasAdultAppeared;

    /// <summary>Her record itself. What is changed in it is saved by <see cref="SavePrincessData"/>.</summary>
    public PrincessData? GetPrincessData(PrincessType _princess)
    {
        if (princessesData.TryGetValue(_princess, out PrincessData? data)) return data;
        Log.Error($"Princess data was not found! PrincessType: {_princess}");
        return null;
    }

    /// <summary>
    /// None has two causes: no record, or a record whose stage is None. PrincessExists tells them
    /// apart.
    /// </summary>
    public PrincessLifeType GetPrincessLifeType(PrincessType _princess) => princessesData.TryGetValue(_princess, out PrincessData? data) ? data.LifeType : PrincessLifeType.None;
    /// <summary>The grown-up ones, in the order in which they came.</summary>
    public List<PrincessType> GetUnlockedPrincesses() => [.. princessesData.Where(static one => one.Value.LifeType == PrincessLifeType.Adult).Select(static one => one.Key)];

    public int GetPrincessesCount(PrincessLifeType _lifeType)
    {
        int count = 0;
        foreach (PrincessData data in princessesData.Values)
            if (data.LifeType == _lifeType) count++;
        return count;
    }

    /// <returns>False when a time was written by an older form of the game; then it counts as from ever to never.</returns>
    public bool TryGetPrincessStartAndEndEggTimes(PrincessType _princess, out DateTime _startTime, out DateTime _endTime, out int _skipMinutes)
    {
        // Throws for a princess without a record, unlike GetPrincessData, so check PrincessExists
        // first.
        PrincessData data = princessesData[_princess];
        _skipMinutes = data.SkipMinutes;
        // The single & runs both parses. If either fails, both times are replaced, so a readable
        // start is not kept beside an unreadable end. The skipped minutes are valid either way.
        if (SavedDataHelper.TryGetUnfixedDateTime(data.EggStartTime, out _startTime) & SavedDataHelper.TryGetUnfixedDateTime(data.EggHatchTime, out _endTime)) return true;
        (_startTime, _endTime) = (DateTime.MinValue, DateTime.MaxValue);
        return false;
    }

    public bool TryGetSavedPrincessPosition(PrincessType _princess, out Vector3 _pos) => princessesPositions.TryGetValue(_princess, out _pos);

    public bool IsPrincessPositionOccupied(float _positionX, PrincessLifeType[] _lifTypesFilter, float _width = OCCUPIED_WIDTH)
    {
        // Compares X alone, neither Z nor room. The bound is strict: at width 1, princesses at 0
        // and 0.9 collide, those at 0 and 1 do not. Her own stored position counts too, and an
        // empty filter always gives false.
        foreach ((PrincessType princess, Vector3 position) in princessesPositions)
            if (MathF.Abs(position.X - _positionX) < _width && princessesData.TryGetValue(princess, out PrincessData? data) && _lifTypesFilter.Contains(data.LifeType)) return true;
        return false;
    }

    public RoomID GetPrincessRoomID(PrincessType _princess) => (RoomID)SavedData.GetInt(Key(_princess, SavedDataKeys.RoomID), (int)RoomID.Main);

    // ---- changes

    public void AddNewPrincessData(PrincessType key, PrincessData _princessData)
    {
        princessesData[key] = _princessData;
        SavePrincessData(key);
    }

    /// <summary>
    /// Needs an existing record; the indexer throws without one.
    /// </summary>
    public void SavePrincessData(PrincessType _princess) => SavedDataHelper.SetAsJson(Key(_princess, SavedDataKeys.Data), princessesData[_princess]);

    public void SetPrincessLifeType(PrincessType _princess, PrincessLifeType _princessLifeType) => Change(_princess, data => data.LifeType = _princessLifeType);
    public void SetTapToHatchCounter(PrincessType _princess, int _counter) => Change(_princess, data => data.TapToBreakCounter = _counter);
    public void SetIfAdultHasAppeared(PrincessType _princess, bool _hasAppeared) => Change(_princess, data => data.HasAdultAppeared = _hasAppeared);
    public void SetEggSkipMinutes(PrincessType _princess, int _minutes) => Change(_princess, data => data.SkipMinutes = _minutes);

    /// <summary>
    /// A new end time also puts the egg back to LockLocked, whatever state it was in.
    /// </summary>
    public void SetEggEndHatchTime(PrincessType princess, DateTime date) =>
        Change(princess, data => (data.EggHatchTime, data.EggState) = (SavedDataHelper.DateToString(date), PrincessEggState.LockLocked));

    /// <summary>
    /// Moves the egg to CanCrack for any number, not just for 0.
    /// </summary>
    public void SetEggLockNumber(PrincessType _princess, int _lockNum) => Change(_princess, data => (data.LockCounter, data.EggState) = (_lockNum, PrincessEggState.CanCrack));

    public void SkipAllHatching()
    {
        // An end at the earliest possible date lies before any current time. Records of every
        // stage are changed. The loop edits records but adds no key, which would make the
        // enumeration throw.
        foreach (PrincessType princess in princessesData.Keys) SetEggEndHatchTime(princess, DateTime.MinValue);
    }

    public bool RemoveEggLocks()
    {
        bool hasRemoved = false;
        foreach ((PrincessType princess, PrincessData data) in princessesData)
        {
            if (data.EggState != PrincessEggState.LockLocked) continue;
            SetEggLockNumber(princess, 0);
            hasRemoved = true;
        }
        return hasRemoved;
    }

    public void SavePrincessPosition(PrincessType _princess, Vector3 _pos)
    {
        // The room must come first: if it changes, SetPrincessRoomID deletes the stored position,
        // and would wipe the new one if called afterwards.
        SetPrincessRoomID(_princess, TempDataManager.Instance.CurrentRoom);
        princessesPositions[_princess] = _pos;
        SavedDataHelper.SetPosition(_princess.ToString(), _pos);
    }

    /// <summary>Her place in one room means nothing in another: there she gets a new one.</summary>
    public void SetPrincessRoomID(PrincessType _princess, RoomID _roomID)
    {
        if (GetPrincessRoomID(_princess) != _roomID) RemovePrincessPosition(_princess);
        // Written after the removal above, which deletes this very key.
        SavedData.SetInt(Key(_princess, SavedDataKeys.RoomID), (int)_roomID);
    }

    public void RemovePrincessPosition(PrincessType _princess)
    {
        princessesPositions.Remove(_princess);
        SavedData.DeleteKey(_princess + "x");
        SavedData.DeleteKey(_princess + "z");
        // Without this key GetPrincessRoomID answers Main again.
        SavedData.DeleteKey(Key(_princess, SavedDataKeys.RoomID));
    }

    public void RemovePrincess(PrincessType _princess)
    {
        princessesData.Remove(_princess);
        // The old keys may remain, but the conversion flag keeps them from bringing her back at
        // the next start.
        SavedData.DeleteKey(Key(_princess, SavedDataKeys.Data));
        RemovePrincessPosition(_princess);
    }

    public void ResetClothesToDefault(PrincessType _princess)
    {
        PlayerDataManager player = PlayerDataManager.Instance;
        player.SetHasDefaultClothes(_princess, true);
        player.SetShouldHaveDefaultClothes(_princess, true);
    }

    /// <summary>
    /// Uses the raw enum name, as in kawaii_emoData, not the spaced name from
    /// PrincessData.ToString.
    /// </summary>
    private static string Key(PrincessType princess, SavedDataKeys value) => princess.ToString() + value;

    private void Change(PrincessType princess, Action<PrincessData> change)
    {
        // For an unknown princess the error is logged, nothing is saved, and the setter returns
        // quietly.
        if (GetPrincessData(princess) is not { } data) return;
        change(data);
        SavePrincessData(princess);
    }

    /// <summary>Gathers what older forms of the game kept under many keys. Those stay as they are.</summary>
    private static PrincessData? Convert(PrincessType princess)
    {
        // Older saves kept the stage under her bare name; a missing key reads as -1 and means
        // there is no such princess.
        int lifeType = SavedData.GetInt(princess.ToString(), -1);
        if (lifeType < 0) return null;
        int number = SavedData.GetInt(Key(princess, SavedDataKeys.Number), 0);
        // These keys carry her number instead of her name: number 3 gives EggStart3 and Egg3.
        // Hence the number is read first.
        string startKey = Old(SavedDataKeys.EggStart), endKey = Old(SavedDataKeys.Egg);
        // Corrected times go back under their keys before those keys are read again below, so the
        // record receives the corrected values.
        if (PlayerDataManager.Instance.LoadAndFixDate(startKey, endKey, (int)EggSpawnTimesData.GetHatchTime(princess, number), out DateTime start, out DateTime end))
        {
            SavedDataHelper.SetDateTime(startKey, start);
            SavedDataHelper.SetDateTime(endKey, end);
        }
        // The stage is cast without a check, while the baby stage is text that the constructor
        // accepts only if it names a defined member.
        PrincessData data = new(number, princess, (PrincessLifeType)lifeType, SavedData.GetString(Old(SavedDataKeys.babyType), null),
            SavedDataHelper.GetBool(Old(SavedDataKeys.EggHatching), false), SavedDataHelper.GetBool($"animalId {number}_first_time_appear", false),
            SavedData.GetInt(Old(SavedDataKeys.tapToHatchCounter), 0), SavedData.GetInt(Old(SavedDataKeys.feedToGrowCounter), 0));
        SavedDataHelper.TryGetUnfixedDateTimeByKey(startKey, out start);
        SavedDataHelper.TryGetUnfixedDateTimeByKey(endKey, out end);
        data.SetSavedTime(SavedDataHelper.DateToString(start), SavedDataHelper.DateToString(end), SavedData.GetInt(Old(SavedDataKeys.EggSkipMinutes), 0));
        return data;

        string Old(SavedDataKeys value) => value.ToString() + number.ToString(CultureInfo.InvariantCulture);
    }
}
