/// <summary>Remembers who sleeps where, so that she is found asleep again and wakes in time.</summary>
public sealed class BedDataManager
{
    private const int SEATS = 1;

    private static readonly PerRun<BedDataManager> instance = new();

    private readonly Dictionary<BedType, BedData> bedData = [];

    public BedDataManager()
    {
        foreach (BedType type in Enum.GetValues<BedType>())
        {
            BedData data = SavedDataHelper.GetFromJson<BedData>(Key(type));
            if (data.Seats is not { Length: > 0 } || data.Seats.Contains(null!)) data.Seats = [.. Enumerable.Range(0, SEATS).Select(static _ => new BedSeatSaveData())];
            bedData[type] = data;
        }
    }

    public static BedDataManager Instance => instance.Value;

    /// <summary>The record itself. What is changed in it is saved by <see cref="SaveBedData"/>.</summary>
    public BedData? GetBedData(BedType _bedType)
    {
        if (bedData.TryGetValue(_bedType, out BedData? data)) return data;
        Log.Error($"Bed data was not found! _bedType: {_bedType}");
        return null;
    }

    public void SaveBedData(BedType _type) => SavedDataHelper.SetAsJson(Key(_type), bedData[_type]);

    /// <returns>False when a time was written by an older form of the game; then it counts as from ever to never.</returns>
    public bool TryGetBedStartAndEndTimes(BedType _type, int _seatIndex, out DateTime _startTime, out DateTime _endTime)
    {
        BedSeatSaveData seat = bedData[_type].Seats[_seatIndex];
        if (SavedDataHelper.TryGetUnfixedDateTime(seat.SleepStartTime, out _startTime) & SavedDataHelper.TryGetUnfixedDateTime(seat.SleepEndTime, out _endTime)) return true;
        (_startTime, _endTime) = (DateTime.MinValue, DateTime.MaxValue);
        return false;
    }

    public void SetIfBedSeatIsActive(BedType _type, int _seatIndex, bool _isActive)
    {
        if (_seatIndex < 0 || _seatIndex >= bedData[_type].Seats.Length) return;
        bedData[_type].Seats[_seatIndex].IsActive = _isActive;
        SaveBedData(_type);
    }

    /// <summary>Wakes everybody.</summary>
    public void ResetAllBedsEndTimes()
    {
        foreach ((BedType type, BedData data) in bedData)
        {
            foreach (BedSeatSaveData seat in data.Seats) (seat.SleepEndTime, seat.IsActive) = (SavedDataHelper.DateToString(DateTime.MinValue), false);
            SaveBedData(type);
        }
    }

    public bool IsPrincessSleepingAnywhere(PrincessType _princess) => IsPrincessSleepingAnywhere(_princess, out _, out _);

    public bool IsPrincessSleepingAnywhere(PrincessType _princess, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out BedData? _data, out BedType _type)
    {
        foreach ((BedType type, BedData data) in bedData)
        {
            if (!Array.Exists(data.Seats, seat => seat.IsActive && seat.AnimalType == _princess)) continue;
            (_data, _type) = (data, type);
            return true;
        }
        (_data, _type) = (null, default);
        return false;
    }

    public void TryRemovePrincessFromBed(PrincessType _princess)
    {
        foreach ((BedType type, BedData data) in bedData)
        {
            foreach (BedSeatSaveData seat in data.Seats)
            {
                if (seat.AnimalType != _princess) continue;
                (seat.AnimalType, seat.IsActive, seat.IsSelfEquiped) = (PrincessType.None, false, false);
                SaveBedData(type);
            }
        }
    }

    private static string Key(BedType type) => type + "Data";
}

/// <summary>Who lies on a bed. Names and order of its members are those of saved games.</summary>
public sealed class BedData
{
    public BedSeatSaveData[] Seats { get; set; } = null!;
}

/// <summary>One place on a bed.</summary>
public sealed class BedSeatSaveData
{
    public PrincessType AnimalType { get; set; }
    /// <summary>She lies there now.</summary>
    public bool IsActive { get; set; }
    /// <summary>She lay down by herself.</summary>
    public bool IsSelfEquiped { get; set; }
    public string? SleepStartTime { get; set; }
    public string? SleepEndTime { get; set; }
}
