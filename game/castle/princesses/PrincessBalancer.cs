/// <summary>Decides which grown-up princesses live in the room that is entered: as many as the device can show.</summary>
public sealed class PrincessBalancer
{
    private const int LOW_MEMORY_THRESHOLD = 1500, MED_MEMORY_THRESHOLD = 2500, HIGH_MEMORY_THRESHOLD = 3500;
    private const int MIN_CHAR_COUNT = 12, MID_CHAR_COUNT = 16, MID_HIGH_COUNT_COUNT = 18, HIGH_CHAR_COUNT = 22;
    private const int NEWCOMERS_TO_RANCH = 3;
    /// <summary>Where the teleport tutorial places princesses.</summary>
    private static readonly float[] tutorialPlaces = [-14, -12, 9, 7];

    private static readonly PerRun<PrincessBalancer> instance = new();

    private readonly List<PrincessType> princessesInRoom = [], availablePrincesses;
    /// <summary>How often the player picked each of them up in this run.</summary>
    private readonly Dictionary<PrincessType, int> princessUsage = [];

    public PrincessBalancer()
    {
        availablePrincesses = PrincessDataManager.Instance.GetUnlockedPrincesses();
        MaxAllowedPrincesses = CapFor(Device.Memory, Device.GraphicsInterface);
    }

    public static PrincessBalancer Instance => instance.Value;

    public IReadOnlyList<PrincessType> PrincessesInRoom => princessesInRoom;
    public IReadOnlyList<PrincessType> AvailablePrincesses => availablePrincesses;
    public int PrincessCountInRoom => princessesInRoom.Count;
    public int MaxAllowedPrincesses { get; set; }

    private int Cap => Math.Min(MaxAllowedPrincesses, RoomBase.Instance.PrincessesManager.AllowedPrincessesInRoom);
    public bool IsRoomFull => princessesInRoom.Count >= Cap;

    /// <summary>How many princesses a device can show at once.</summary>
    public static int CapFor(int megabytes, string graphicsApi) => megabytes switch
    {
        < LOW_MEMORY_THRESHOLD => MIN_CHAR_COUNT,
        < MED_MEMORY_THRESHOLD => graphicsApi is "Metal" or "Vulkan" ? MID_HIGH_COUNT_COUNT : MID_CHAR_COUNT,
        < HIGH_MEMORY_THRESHOLD => HIGH_CHAR_COUNT,
        _ => Enum.GetValues<PrincessType>().Length,
    };

    // ---- who is there

    public bool IsPrincessInRoom(PrincessType princess) => princessesInRoom.Contains(princess);
    public void ClearPrincessesInRoom() => princessesInRoom.Clear();

    public void TryToAddToRoomPrincesses(PrincessType princess)
    {
        if (!princessesInRoom.Contains(princess)) princessesInRoom.Add(princess);
    }

    /// <summary>She has hatched.</summary>
    public void AddNewAvailablePrincess(PrincessType princess)
    {
        if (!availablePrincesses.Contains(princess)) availablePrincesses.Add(princess);
        TryToAddToRoomPrincesses(princess);
    }

    /// <summary>Whoever has lived elsewhere for the longest time, or None.</summary>
    public PrincessType FindAvailablePrincessNotInRoom()
    {
        foreach (PrincessType princess in availablePrincesses)
            if (!princessesInRoom.Contains(princess)) return princess;
        return PrincessType.None;
    }

    /// <summary>Those asleep stay in bed, and the ranch keeps whoever is there.</summary>
    private static bool PrincessIsBusyInSpecificRoom(PrincessType princess, RoomID room) =>
        room == RoomID.HorseRanch || BedDataManager.Instance.IsPrincessSleepingAnywhere(princess);

    private static bool IsBusyAtHome(PrincessType princess) => PrincessIsBusyInSpecificRoom(princess, PrincessDataManager.Instance.GetPrincessRoomID(princess));

    // ---- who is loved most

    public void UpdatePrincessUse(PrincessType princess) => princessUsage[princess] = princessUsage.GetValueOrDefault(princess) + 1;

    /// <summary>The least used first.</summary>
    public IEnumerable<PrincessType> GetSortedByUsagePrincessesInRoom() => princessesInRoom.OrderBy(one => princessUsage.GetValueOrDefault(one)).ThenBy(static one => one);

    /// <summary>Makes place in a full room. The least used one who can go has to.</summary>
    public bool TryReplaceRarelyUsedPrincess(PrincessType newType, out PrincessType replaced)
    {
        replaced = PrincessType.None;
        if (!IsRoomFull) return false;
        PrincessManager manager = RoomBase.Instance.PrincessesManager;
        foreach (PrincessType princess in GetSortedByUsagePrincessesInRoom())
            if (princess != newType && manager.FindPrincessByType(princess) is { CanMakePlace: true }) return ReplaceSpecificPrincess(newType, replaced = princess);
        return false;
    }

    public bool ReplaceSpecificPrincess(PrincessType newType, PrincessType replaced)
    {
        int place = princessesInRoom.IndexOf(replaced);
        if (!IsRoomFull || place < 0) return false;
        princessesInRoom[place] = newType;
        if (availablePrincesses.Remove(replaced)) availablePrincesses.Add(replaced); // the others have waited longer
        UpdatePrincessUse(newType);
        return true;
    }

    // ---- going from room to room

    public void OnMovedToNewRoom(RoomID room)
    {
        for (int i = 0; i < availablePrincesses.Count && !IsRoomFull; i++)
        {
            TryToAddToRoomPrincesses(availablePrincesses[i]);
            if (IsRoomFull) return;
        }
        TakeInCarriedPrincess(room);
        PrincessDataManager household = PrincessDataManager.Instance;
        princessesInRoom.RemoveAll(princess => household.GetPrincessRoomID(princess) != room);
    }

    private void TakeInCarriedPrincess(RoomID room)
    {
        TempDataManager session = TempDataManager.Instance;
        if (!session.UsedPrincessToMoveBetweenRooms) return;
        session.UsedPrincessToMoveBetweenRooms = false;
        PrincessType carried = session.PrincessSelectedForMovingBetweenRooms;
        if (carried == PrincessType.None) return;
        if (!princessesInRoom.Contains(carried) && princessesInRoom.FindIndex(one => !PrincessIsBusyInSpecificRoom(one, room)) is >= 0 and int place)
            princessesInRoom[place] = carried;
        PrincessDataManager.Instance.SavePrincessPosition(carried, new Vector3(RoomBase.Instance.Position.X, 0, 0));
        PrincessDataManager.Instance.SetPrincessRoomID(carried, room);
    }

    /// <summary>The first visit to the ranch brings some idle princesses along.</summary>
    public void TryAddSomePrincessesIntoHorseRanch()
    {
        if (PlayerDataManager.Instance.IsFirstHorseRanchEquipCompleted) return;
        PlayerDataManager.Instance.IsFirstHorseRanchEquipCompleted = true;
        foreach (PrincessType princess in availablePrincesses)
        {
            if (princessesInRoom.Count >= Math.Min(NEWCOMERS_TO_RANCH, MaxAllowedPrincesses)) return;
            if (princessesInRoom.Contains(princess) || IsBusyAtHome(princess)) continue;
            princessesInRoom.Add(princess);
            PrincessDataManager.Instance.SetPrincessRoomID(princess, RoomID.HorseRanch);
        }
    }

    // ---- the second room

    public void FirstTimePrincessesInit()
    {
        princessesInRoom.Clear();
        availablePrincesses.Clear();
        availablePrincesses.AddRange(PrincessDataManager.Instance.GetUnlockedPrincesses());
        // Whom the player brings along comes in before the room can be full.
        TempDataManager session = TempDataManager.Instance;
        if (session.UsedPrincessToMoveBetweenRooms && session.PrincessSelectedForMovingBetweenRooms != PrincessType.None) TryToAddToRoomPrincesses(session.PrincessSelectedForMovingBetweenRooms);
        TakeInCarriedPrincess(session.CurrentRoom);
        SetPrincessesInRoom();
    }

    /// <summary>Whoever followed the player into a room follows her home again.</summary>
    public void ComeHomeFrom(RoomID room)
    {
        PrincessDataManager household = PrincessDataManager.Instance;
        foreach (PrincessType princess in household.GetUnlockedPrincesses())
        {
            if (household.GetPrincessRoomID(princess) != room) continue;
            PrincessManager.Wake(princess);
            household.SetPrincessRoomID(princess, RoomID.Main);
        }
    }

    /// <summary>If all have moved to the ranch, and the game ended there, one of them is back in the castle.</summary>
    public void KeepSomebodyAtHome()
    {
        PrincessDataManager household = PrincessDataManager.Instance;
        if (availablePrincesses.Count > 0 && availablePrincesses.TrueForAll(one => household.GetPrincessRoomID(one) != RoomID.Main)) household.SetPrincessRoomID(availablePrincesses[0], RoomID.Main);
    }

    /// <summary>Who is busy here comes first, even beyond the caps; then whoever is free. If all others sleep, one of them gets up.</summary>
    public void SetPrincessesInRoom()
    {
        PrincessDataManager household = PrincessDataManager.Instance;
        RoomID room = TempDataManager.Instance.CurrentRoom;
        foreach (PrincessType princess in availablePrincesses)
            if (household.GetPrincessRoomID(princess) == room && IsBusyAtHome(princess)) TryToAddToRoomPrincesses(princess);
        foreach (PrincessType princess in availablePrincesses)
            if (!IsRoomFull && (household.GetPrincessRoomID(princess) == room || !IsBusyAtHome(princess))) TryToAddToRoomPrincesses(princess);
        if (princessesInRoom.Count == 0 && availablePrincesses.Find(BedDataManager.Instance.IsPrincessSleepingAnywhere) is var sleeper and not PrincessType.None)
        {
            PrincessManager.Wake(sleeper);
            princessesInRoom.Add(sleeper);
        }
        foreach (PrincessType princess in princessesInRoom) household.SetPrincessRoomID(princess, room);
    }

    /// <summary>Places those who belong here and are not there yet, for the teleport tutorial.</summary>
    public void SpawnRoomPrincesses()
    {
        int placed = 0;
        foreach (PrincessType princess in princessesInRoom)
        {
            if (placed == tutorialPlaces.Length) return;
            float depth = Chance.Range(-4f, -3);
            if (RoomBase.Instance.PrincessesManager.SpawnExistingPrincess(princess, RoomBase.OnFloor(tutorialPlaces[placed], depth))) placed++;
        }
    }
}
