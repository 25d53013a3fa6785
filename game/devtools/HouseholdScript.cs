/// <summary>Script lines that fill a room and let its princesses do something.</summary>
public static class HouseholdScript
{
    /// <summary>Ball, swing and couch.</summary>
    private const int TOYS = 3;

    public static void AddLines()
    {
        AddHousehold();
        AddToys();
        AddUse();
        AddBirthday();
    }

    /// <summary><c>household N</c>: the first N kinds live in the main room, grown up, with the first few toys.</summary>
    private static void AddHousehold() => Script.Add("household", BringHousehold);

    private static IEnumerator<Wait> BringHousehold(ScriptLine line)
    {
        int count = (int)line.Number(0);
        // A script's first line comes before all objects. A PlayerDataManager made so early would drive out the one that comes with the statistics, and them with it.
        if (!TrackingManager.instance.IsAlive) yield return Wait.NextFrame;
        Fill(count);
    }

    /// <summary><c>toys N</c>: the first N toys of the main room are the player's, and all that princesses bring.</summary>
    private static void AddToys() => Script.Add("toys", static line =>
    {
        SavedData.Init(false);
        ItemsDisplayMainRoom.UnlockToys((int)line.Number(0));
        foreach (ToyTypesUnlockedByPrincesses type in Enum.GetValues<ToyTypesUnlockedByPrincesses>()) SavedDataHelper.SetBool(type, true);
        if (RoomBase.InstanceExists) RoomBase.Instance.itemsDisplay.OrNone?.DisplayItems();
    });

    /// <summary><c>use TOY</c>, or <c>use TOY KIND KIND</c>: the camera looks at it, and as many as have room there jump on.</summary>
    private static void AddUse() => Script.Add("use", static line =>
    {
        if (Inspect.Find(line[0]).OrNone?.GetComponent<Touchable>() is not { } thing) throw new PlayFailed($"there is no toy '{line[0]}'");
        RoomBase.Instance.SetCameraX(thing.Position.X, clamp: true);
        if (thing is MultipurposeToyBase meeting)
        {
            RoomBase room = RoomBase.Instance;
            IEnumerable<CreatureBehaviourBase> all = room.PrincessesManager.Princesses.Concat(room.GetCreaturesAbleToParticipate(CreatureType.Horse));
            if (all.FirstOrDefault(creature => creature.CanInteract && (line.Count < 2 || creature.KindName == line[1])) is not { } guest) throw new PlayFailed("nobody walks about");
            guest.Position = RoomBase.OnFloor(thing.Position.X + 1, -3);
            if (!meeting.EquipToy(guest)) throw new PlayFailed($"'{line[0]}' does not take {guest.KindName}");
            return;
        }
        IReadOnlyList<ToyBase> seats = thing is MultipleSeatsToy several ? several.Seats : thing is ToyBase toy ? [toy] : [];
        if (seats.Count == 0) return;
        List<PrincessBehaviour> guests = [.. RoomBase.Instance.PrincessesManager.Princesses.Where(princess => princess.CanInteract && (line.Count < 2 || Enumerable.Range(1, line.Count - 1).Any(word => line[word] == princess.KindName))).Take(seats.Count)];
        if (guests.Count == 0) throw new PlayFailed("nobody walks about");
        for (int i = 0; i < guests.Count; i++) guests[i].Position = RoomBase.OnFloor(seats[i].Position.X + 1, -3);
        for (int i = 0; i < guests.Count; i++) seats[i].EquipToy(guests[i]); // or the first one calls the others
    });

    /// <summary><c>birthday X</c>: the camera looks at this place of the room, and somebody there has her birthday.</summary>
    private static void AddBirthday() => Script.Add("birthday", static line =>
    {
        RoomBase room = RoomBase.Instance;
        room.SetCameraX(line.Number(0), clamp: true);
        if (room.PrincessesManager.Princesses.FirstOrDefault(static princess => princess.CanEat()) is not { } child) throw new PlayFailed("nobody walks about");
        child.Position = RoomBase.OnFloor(line.Number(0), -3);
        room.bdayController!.StartCelebration(child, CelebrationTypes.BirthdayParty);
    });

    /// <summary>A princess lives here from now on, as if she had hatched elsewhere. The first one brings toys, coins and the way to the games.</summary>
    public static void Welcome(PrincessType type)
    {
        GiftsDataManager gifts = GiftsDataManager.Instance;
        if (!SavedDataHelper.GetBool(MainRoom.GAMES_UNLOCKED_STRING, false))
        {
            SavedDataHelper.SetBool(MainRoom.GAMES_UNLOCKED_STRING, true);
            for (int i = 0; i < RoomBase.FIRST_TOYS; i++) gifts.AddLevelItemGift(RoomID.Main, i);
            gifts.SaveGifts();
        }
        if (RoomBase.InstanceExists) RoomBase.Instance.giftsManager.OrNone?.TryCreateFirstCoinsGift();
        MoveIn(type);
        TrackingManager.TrackNewPrincess(type, isTrackedAsHatched: true);
    }

    private static void MoveIn(PrincessType type)
    {
        PrincessDataManager.Instance.AddNewPrincessData(type, new PrincessData(PlayerDataManager.Instance.GlobalPrincessId++, type, PrincessLifeType.Adult) { HasAdultAppeared = true });
        PrincessBalancer.Instance.AddNewAvailablePrincess(type);
    }

    /// <summary>Before the room starts or while it is there.</summary>
    public static void Fill(int count)
    {
        SavedDataHelper.SetBool(MainRoom.GAMES_UNLOCKED_STRING, true); // as the first hatched egg does
        if (RoomBase.InstanceExists) RoomBase.Instance.uiManager.OrNone?.ToggleAllButtons(true);
        PrincessDataManager household = PrincessDataManager.Instance;
        ItemsDisplayMainRoom.UnlockToys(TOYS);
        foreach (PrincessType type in Enum.GetValues<PrincessType>().Where(static type => type is not (PrincessType.None or PrincessType.TEMPORARY_EMPTY)).Take(count))
        {
            if (household.PrincessExists(type, PrincessLifeType.Adult)) continue;
            MoveIn(type);
            if (!RoomBase.InstanceExists) continue;
            RoomBase.Instance.PrincessesManager.FindEggPrincessByType(type).OrNone?.Object.DestroyNow();
            RoomBase.Instance.PrincessesManager.SpawnExistingPrincess(type);
        }
        if (!RoomBase.InstanceExists) return;
        RoomBase.Instance.itemsDisplay.OrNone?.DisplayItems();
        if (RoomBase.Instance.uiManager.IsAlive) RoomBase.Instance.TryActivateFoodUI();
    }
}
