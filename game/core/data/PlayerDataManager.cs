/// <summary>Everything the player has reached: coins, stars, levels, the portal, the machines and how wide the rooms have become.</summary>
[StepOrder(-900)] // others read it in their own creation steps
public sealed partial class PlayerDataManager : GenericComponentSingleton<PlayerDataManager>
{
    /// <summary>The names are the keys of saved games; nothing is stored under those that only older games used.</summary>
    public enum SavedDataKeys
    {
        /// <summary>
        /// Some members are only the beginning of a key: PictureLocks with picture 3 becomes
        /// PictureLocks3, and EggRewardAnimalData is followed by the name of a princess.
        /// </summary>
        Portal = 0, MinigameLevel = 1, JumperPlatforms = 2, PortalMinigameLevel = 3, PortalCooldownTime = 4, PortalCooldownStartTime = 5, AvailableStars = 6,
        SpawnedPortalLockedEgg = 7, CollectedJumperPortalStar = 8, CollectedBasketballPortalStar = 9, trophieLevel = 10, PortalClosedTimes = 11,
        PictureLocks = 12, AvailableDrawingStars = 13, RestaurantLevelData = 14, Coins = 15, AnimalClothes = 16, UnlockedClothes = 17, LastTime = 18,
        AnimalAges = 19, BirthdayCake = 20, StickerLocks = 21, AnimalMakeUp = 22, UnlockedMakeUpTools = 23, EggRewardAnimalData = 24, FailedFoodLevels = 25,
        JumperHighscoreV2 = 26, MatchingMachineActive = 27, MatchingAnimalType = 28, MatchingCount = 29, AnimalId = 30, Number = 31,
        WashingMachineStartTime = 32, WashingMachineWorkEnd = 33, WashingMachineWorkDuration = 34, WashingAnimal = 35, SmoothieMakerFill = 36,
        SmoothieMakerColor = 37, KitchenDoorState = 38, TeleportingTutorialComplete = 39, UnlockedKitchenFood = 40, AnimalTypeToWinMerge = 41,
        PermanentRoomExtensions = 42, MermaidBedState = 43, RunnerTotalLevel = 44, RunnerLevelSetIndex = 45, RunnerStoryFinished = 46,
        RunnerPrincessPoints = 47, RunnerLevelInSetIndex = 48, RunnerHighscore = 49, RunnerCoinPoints = 50, UnlockedNailItems = 51,
        CurrentlySelectedMinigamePrincess = 52, LastPrincessCount = 53, UnlockedHorseWashTools = 54, DirtyHorses = 55, IsFirstHorseRanchEquipCompleted = 56,
        HorseClothes = 57, UnlockedHorseSalonBrushes = 58, HorseHair = 59, HorseId = 60, UnlockedHorseClothes = 61, CurrentlySelectedMinigameHorse = 62,
        LastHorseCount = 63, UnlockedAvatarCustomizationItems = 64, AvatarCustomizations = 65, TeleportingTutorialBegun = 66,
    }

    /// <summary>
    /// Paths for Assets.Load. The creatures stay in a field for as long as this component lives,
    /// while of the egg rewards only the princesses' names are needed during loading.
    /// </summary>
    private const string CREATURES = "princesses/Creatures", EGG_REWARDS = "events/EggRewards";

    /// <summary>Every kind of creature that can live with the player.</summary>
    public EntitySpawnDataHolder? princessesEntityData;

    /// <summary>
    /// The fields below are copies in memory of the saved data. Init fills most of them directly.
    /// After that, changes should go through the properties, since setting a field alone saves
    /// nothing.
    /// </summary>
    private PortalStates portalState;
    private int minigameLevel, portalMinigameLevel, unlockedJumperPlatformTypes, jumperHighScore, portalClosedTimes;
    private int runnerLevelSetIndex, runnerLevelInSetIndex, runnerTotalLevel, runnerHighscore, runnerCoinPoints;
    private int currentlySelectedMinigamePrincess, currentlySelectedMinigameHorse, lastPrincessCount, lastHorseCount;
    private int coins, matchingCount, globalPrincessId, globalHorseId;
    private bool runnerStoryFinished, spawnedPortalLockedEgg, collectedJumperPortalStar, matchingMachineActive;
    private bool begunTeleportingTutorial, completedTeleportingTutorial, isMermaidBedOpened, isFirstHorseRanchEquipCompleted;
    /// <summary>
    /// lastTime is more than a copy: LoadLastTime may correct it, and the repair of other moments
    /// compares them with it. The two cooldown times are not read in Init.
    /// </summary>
    private DateTime portalCooldownTime, portalCooldownStartTime, lastTime;
    /// <summary>
    /// A princess without an entry has no points and age 0; the methods that read these maps supply
    /// the zero.
    /// </summary>
    private Dictionary<PrincessType, int> runnerPrincessPoints = [], princessAges = [];
    private Dictionary<int, SerializableVector2> permanentRoomExtensions = [];
    private IReadOnlyList<int> availableStars = [], availableDrawingStars = [];
    /// <summary>
    /// Its keys are the princesses in the table of egg rewards and no others. The methods below
    /// index it directly, so asking for any other princess throws KeyNotFoundException.
    /// </summary>
    private readonly Dictionary<PrincessType, EggRewardsPlayerData> eggRewardPrincesses = [];

    public override void OnCreated()
    {
        // Everything saved has to be read before PrincessDataManager is touched, so the order of
        // these three steps matters. Its value is dropped; only the access counts.
        base.OnCreated();
        Init();
        _ = PrincessDataManager.Instance; // the first room then has her household at once
    }

    /// <summary>Whoever goes by way of the title or out of a game has been away as well, once there is a household to come back to.</summary>
    public override void OnQuitting()
    {
        // The number is 0 until the first princess has come. Then no exit time is written, and
        // SecondsAway, which takes the present moment for a missing one, gives about 0.
        if (globalPrincessId > 0) SaveAppExitTime();
    }

    /// <summary>Reads everything that was saved. What was not keeps its default.</summary>
    public void Init()
    {
        // A table that is already set is kept, so a second Init reads the saved values again but
        // does not load the creatures again.
        princessesEntityData ??= Assets.Load<EntitySpawnDataHolder>(CREATURES);
        ToyOrder.Convert();
        // These two always stand in the saved data: whether a level was ever played is told by the key.
        PortalState = (PortalStates)Int(SavedDataKeys.Portal);
        // The setter is used on purpose, as it writes the value back and so creates the key. A
        // level saved below zero comes out of Int as 0, and that 0 is then stored in its place.
        MinigameLevel = Int(SavedDataKeys.MinigameLevel);

        // From here on mostly fields are set, not properties: going through the setters would
        // write each value back right after reading it.
        unlockedJumperPlatformTypes = Int(SavedDataKeys.JumperPlatforms);
        portalMinigameLevel = Int(SavedDataKeys.PortalMinigameLevel);
        jumperHighScore = Int(SavedDataKeys.JumperHighscoreV2);
        runnerCoinPoints = Int(SavedDataKeys.RunnerCoinPoints);
        // This runs before globalPrincessId is set below, so it reads AnimalId from the saved data
        // itself. Only after it can lastTime serve to repair the portal's times.
        LoadLastTime();
        availableStars = Record<List<int>>(SavedDataKeys.AvailableStars);
        availableDrawingStars = Record<List<int>>(SavedDataKeys.AvailableDrawingStars);
        spawnedPortalLockedEgg = Bool(SavedDataKeys.SpawnedPortalLockedEgg);
        collectedJumperPortalStar = Bool(SavedDataKeys.CollectedJumperPortalStar);
        portalClosedTimes = Int(SavedDataKeys.PortalClosedTimes);
        coins = Int(SavedDataKeys.Coins);
        permanentRoomExtensions = Record<Dictionary<int, SerializableVector2>>(SavedDataKeys.PermanentRoomExtensions);
        princessAges = Record<Dictionary<PrincessType, int>>(SavedDataKeys.AnimalAges);
        // The only reading of this key. The property has no saving setter, so a change during the
        // game is forgotten at its end.
        IsBirthdayCakeUnlocked = Bool(SavedDataKeys.BirthdayCake);
        matchingMachineActive = Bool(SavedDataKeys.MatchingMachineActive);
        matchingCount = Int(SavedDataKeys.MatchingCount);
        // OnQuitting relies on this number, so a failed read that left it at 0 would also stop the
        // exit time from being saved.
        globalPrincessId = Int(SavedDataKeys.AnimalId);
        globalHorseId = Int(SavedDataKeys.HorseId);
        begunTeleportingTutorial = Bool(SavedDataKeys.TeleportingTutorialBegun);
        completedTeleportingTutorial = Bool(SavedDataKeys.TeleportingTutorialComplete);
        isMermaidBedOpened = Bool(SavedDataKeys.MermaidBedState);
        runnerLevelSetIndex = Int(SavedDataKeys.RunnerLevelSetIndex);
        runnerTotalLevel = Int(SavedDataKeys.RunnerTotalLevel);
        runnerLevelInSetIndex = Int(SavedDataKeys.RunnerLevelInSetIndex);
        runnerStoryFinished = Bool(SavedDataKeys.RunnerStoryFinished);
        runnerPrincessPoints = Record<Dictionary<PrincessType, int>>(SavedDataKeys.RunnerPrincessPoints);
        runnerHighscore = Int(SavedDataKeys.RunnerHighscore);
        currentlySelectedMinigamePrincess = Int(SavedDataKeys.CurrentlySelectedMinigamePrincess);
        currentlySelectedMinigameHorse = Int(SavedDataKeys.CurrentlySelectedMinigameHorse);
        lastPrincessCount = Int(SavedDataKeys.LastPrincessCount);
        lastHorseCount = Int(SavedDataKeys.LastHorseCount);
        isFirstHorseRanchEquipCompleted = Bool(SavedDataKeys.IsFirstHorseRanchEquipCompleted);
        // Egg rewards and items have loaders of their own because one key per princess and many
        // maps are involved. Neither needs the other.
        LoadEggRewards();
        LoadItems();
    }

    // ---- single values: each is saved in the call that changes it

    public PortalStates PortalState { get => portalState; set => Save(SavedDataKeys.Portal, (int)(portalState = value)); }
    /// <summary>
    /// LoadAndTryFixPortalCooldownTimes sets this and the start once their day and month are in
    /// order. Until then both are DateTime.MinValue, even if the saved game holds other times.
    /// </summary>
    public DateTime PortalCooldownTime { get => portalCooldownTime; set => Save(SavedDataKeys.PortalCooldownTime, portalCooldownTime = value); }
    public DateTime PortalCooldownStartTime { get => portalCooldownStartTime; set => Save(SavedDataKeys.PortalCooldownStartTime, portalCooldownStartTime = value); }
    /// <summary>
    /// As in the properties around it, the assignment inside the argument sets the field first and
    /// hands the same value to Save, so memory and saved data cannot differ.
    /// </summary>
    public int PortalClosedTimes { get => portalClosedTimes; set => Save(SavedDataKeys.PortalClosedTimes, portalClosedTimes = value); }
    public bool SpawnedPortalLockedEgg { get => spawnedPortalLockedEgg; set => Save(SavedDataKeys.SpawnedPortalLockedEgg, spawnedPortalLockedEgg = value); }

    /// <summary>Level of the ordinary jumper.</summary>
    public int MinigameLevel { get => minigameLevel; set => Save(SavedDataKeys.MinigameLevel, minigameLevel = value); }
    /// <summary>
    /// Also counts for the ordinary jumper while the portal offers a star; see
    /// GetCurrentPresetJumperLevel.
    /// </summary>
    public int PortalMinigameLevel { get => portalMinigameLevel; set => Save(SavedDataKeys.PortalMinigameLevel, portalMinigameLevel = value); }
    /// <summary>How many kinds of platforms the jumper may build with.</summary>
    public int UnlockedJumperPlatformTypes { get => unlockedJumperPlatformTypes; set => Save(SavedDataKeys.JumperPlatforms, unlockedJumperPlatformTypes = value); }
    /// <summary>
    /// The setter does not compare, so a lower value replaces a higher one. The caller has to check
    /// that the score is a record.
    /// </summary>
    public int JumperHighScore { get => jumperHighScore; set => Save(SavedDataKeys.JumperHighscoreV2, jumperHighScore = value); }

    public int RunnerTotalLevel { get => runnerTotalLevel; set => Save(SavedDataKeys.RunnerTotalLevel, runnerTotalLevel = value); }
    public int RunnerLevelSetIndex { get => runnerLevelSetIndex; set => Save(SavedDataKeys.RunnerLevelSetIndex, runnerLevelSetIndex = value); }
    public int RunnerLevelInSetIndex { get => runnerLevelInSetIndex; set => Save(SavedDataKeys.RunnerLevelInSetIndex, runnerLevelInSetIndex = value); }
    /// <summary>
    /// Takes any value, like the jumper's: whether it beats the old one is for the caller to
    /// decide.
    /// </summary>
    public int RunnerHighscore { get => runnerHighscore; set => Save(SavedDataKeys.RunnerHighscore, runnerHighscore = value); }
    public int RunnerCoinPoints { get => runnerCoinPoints; set => Save(SavedDataKeys.RunnerCoinPoints, runnerCoinPoints = value); }
    public bool RunnerStoryFinished { get => runnerStoryFinished; set => Save(SavedDataKeys.RunnerStoryFinished, runnerStoryFinished = value); }
    /// <summary>
    /// The getter hands out the map in use. Entries changed in it directly are not saved until this
    /// setter or AddToPrincessPointDictionary writes the map.
    /// </summary>
    public Dictionary<PrincessType, int> RunnerPrincessPoints { get => runnerPrincessPoints; set => SaveRecord(SavedDataKeys.RunnerPrincessPoints, runnerPrincessPoints = value); }

    /// <summary>
    /// Nothing here stops a negative sum. It would be saved as it is, but at the next start Int
    /// sets it aside and the player has 0, so callers check the price before they subtract.
    /// </summary>
    public int Coins { get => coins; set => Save(SavedDataKeys.Coins, coins = value); }
    /// <summary>When the player was last seen in a room.</summary>
    public DateTime LastTime { get => lastTime; set => Save(SavedDataKeys.LastTime, lastTime = value); }
    /// <summary>The number given to the last princess that came.</summary>
    public int GlobalPrincessId { get => globalPrincessId; set => Save(SavedDataKeys.AnimalId, globalPrincessId = value); }
    /// <summary>
    /// Horses are numbered apart from princesses, so a horse and a princess can have the same
    /// number.
    /// </summary>
    public int GlobalHorseId { get => globalHorseId; set => Save(SavedDataKeys.HorseId, globalHorseId = value); }
    public bool MatchingMachineActive { get => matchingMachineActive; set => Save(SavedDataKeys.MatchingMachineActive, matchingMachineActive = value); }
    public int MatchingCount { get => matchingCount; set => Save(SavedDataKeys.MatchingCount, matchingCount = value); }
    /// <summary>
    /// Together with the flag below this gives three states: not begun, begun, completed.
    /// IsLearningToTeleport is true only in the middle one.
    /// </summary>
    public bool CompletedTeleportingTutorial { get => completedTeleportingTutorial; set => Save(SavedDataKeys.TeleportingTutorialComplete, completedTeleportingTutorial = value); }
    public bool BegunTeleportingTutorial { get => begunTeleportingTutorial; set => Save(SavedDataKeys.TeleportingTutorialBegun, begunTeleportingTutorial = value); }
    /// <summary>The second room is showing how princesses are fetched. Whoever never went there needs no lesson to go on.</summary>
    public bool IsLearningToTeleport => begunTeleportingTutorial && !completedTeleportingTutorial;
    public bool IsMermaidBedOpened { get => isMermaidBedOpened; set => Save(SavedDataKeys.MermaidBedState, isMermaidBedOpened = value); }
    public bool IsFirstHorseRanchEquipCompleted { get => isFirstHorseRanchEquipCompleted; set => Save(SavedDataKeys.IsFirstHorseRanchEquipCompleted, isFirstHorseRanchEquipCompleted = value); }
    /// <summary>Parties can be held, so their music is needed. It holds until the game ends; only older games saved it.</summary>
    public bool IsBirthdayCakeUnlocked { get; set; }

    /// <summary>The place of the princess that was last chosen for a mini-game.</summary>
    public int GetCurrentlySelectedMinigamePrincess { get => currentlySelectedMinigamePrincess; set => Save(SavedDataKeys.CurrentlySelectedMinigamePrincess, currentlySelectedMinigamePrincess = value); }
    /// <summary>
    /// Despite the Get in its name it can be set as well, and setting it saves at once.
    /// </summary>
    public int GetCurrentlySelectedMinigameHorse { get => currentlySelectedMinigameHorse; set => Save(SavedDataKeys.CurrentlySelectedMinigameHorse, currentlySelectedMinigameHorse = value); }
    /// <summary>How many princesses there were when the player last chose among them.</summary>
    public int GetLastPrincessCount { get => lastPrincessCount; set => Save(SavedDataKeys.LastPrincessCount, lastPrincessCount = value); }
    public int GetLastHorseCount { get => lastHorseCount; set => Save(SavedDataKeys.LastHorseCount, lastHorseCount = value); }

    // ---- stars

    /// <summary>The places in the room whose stars nobody has found yet.</summary>
    public IReadOnlyList<int> AvailableStars { get => availableStars; set => SaveRecord(SavedDataKeys.AvailableStars, availableStars = value); }
    /// <summary>The colouring pictures whose stars nobody has found yet.</summary>
    public IReadOnlyList<int> AvailableDrawingStars { get => availableDrawingStars; set => SaveRecord(SavedDataKeys.AvailableDrawingStars, availableDrawingStars = value); }
    /// <summary>
    /// True means the star is gone. The two lists work the other way round and hold what is still
    /// to be found, which is why the counts below turn this flag over.
    /// </summary>
    public bool CollectedJumperPortalStar { get => collectedJumperPortalStar; set => Save(SavedDataKeys.CollectedJumperPortalStar, collectedJumperPortalStar = value); }
    public bool HasDrawingMiniGameStars => availableDrawingStars.Count > 0;
    /// <summary>
    /// Counts games, not stars: with the portal star still there and two pictures open it gives 1 +
    /// 1 = 2. Stars in the room play no part.
    /// </summary>
    public int MiniGamesWithStarsCount => (collectedJumperPortalStar ? 0 : 1) + (HasDrawingMiniGameStars ? 1 : 0);
    public bool CollectedStarsInMiniGames => MiniGamesWithStarsCount == 0;
    /// <summary>All stars together bring the princess of storms; once she is here, there is nothing to find.</summary>
    public bool HasStars => !PrincessDataManager.Instance.PrincessExists(PrincessType.storm) && GetTotalStarsCount() > 0;
    /// <summary>
    /// Counts single stars: three places in the room, the portal star and two pictures make 3 + 1 +
    /// 2 = 6.
    /// </summary>
    public int GetTotalStarsCount() => availableStars.Count + (collectedJumperPortalStar ? 0 : 1) + availableDrawingStars.Count;

    // ---- mini-games

    public int GetCurrentPresetJumperLevel(JumperPresetTypes _preset) => _preset switch
    {
        JumperPresetTypes.Portal => portalMinigameLevel,
        JumperPresetTypes.Normal => portalState == PortalStates.SpawnStar ? portalMinigameLevel : minigameLevel,
        _ => 0,
    };

    /// <summary>
    /// With the key present, which Init sees to, a level of 0 becomes 1. If the key is missing,
    /// counting starts at 0 again whatever the field holds. Either way the setter writes the key.
    /// </summary>
    public void BumpMinigameLevel() => MinigameLevel = SavedData.HasKey(nameof(SavedDataKeys.MinigameLevel)) ? minigameLevel + 1 : 0;

    /// <param name="_saveData">Without it the points wait until they are saved again.</param>
    public void AddToPrincessPointDictionary(PrincessType _princessType, int _points, bool _saveData)
    {
        // Adds to what she has and begins at 0 for a princess without an entry: 5 points and then
        // 3 make 8.
        runnerPrincessPoints[_princessType] = runnerPrincessPoints.GetValueOrDefault(_princessType) + _points;
        // Writes the points of all princesses, so points that were added earlier without saving
        // are stored as well.
        if (_saveData) SaveRecord(SavedDataKeys.RunnerPrincessPoints, runnerPrincessPoints);
    }

    /// <summary>
    /// Each picture has its own key, and one without a stored value is locked. New pictures
    /// therefore start locked without any entry being made for them.
    /// </summary>
    public bool GetPictureLock(int _imageIndex) => SavedDataHelper.GetBool(Key(SavedDataKeys.PictureLocks, _imageIndex), true);
    public void SetPictureLock(int _imageIndex, bool _isLocked) => SavedDataHelper.SetBool(Key(SavedDataKeys.PictureLocks, _imageIndex), _isLocked);
    /// <summary>
    /// Stickers follow the same rule: no stored value means locked.
    /// </summary>
    public bool IsStickerLocked(int _index) => SavedDataHelper.GetBool(Key(SavedDataKeys.StickerLocks, _index), true);
    /// <summary>
    /// The flag tells whether the sticker is locked, so unlocking stores false. There is no way
    /// back here, unlike with pictures.
    /// </summary>
    public void UnlockSticker(int _index) => SavedDataHelper.SetBool(Key(SavedDataKeys.StickerLocks, _index), false);

    // ---- the household

    /// <param name="_matchingId">1 and 2: the pods of the matching machine.</param>
    public PrincessType GetMatchingPrincessType(int _matchingId) => (PrincessType)SavedData.GetInt(Key(SavedDataKeys.MatchingAnimalType, _matchingId), 0);
    /// <summary>
    /// Stored as a number under a key such as MatchingAnimalType1, so the numbers of PrincessType
    /// have to stay as they are for saved games.
    /// </summary>
    public void SetMatchingPrincessType(int _matchingId, PrincessType _princessType) => SavedData.SetInt(Key(SavedDataKeys.MatchingAnimalType, _matchingId), (int)_princessType);

    /// <summary>
    /// An unknown princess is 0 years old, so the answer alone does not tell whether she has an
    /// entry.
    /// </summary>
    public int GetPrincessAge(PrincessType _princessType) => princessAges.GetValueOrDefault(_princessType);

    public void SetPrincessAge(PrincessType _princessType, int _age)
    {
        princessAges[_princessType] = _age;
        SaveRecord(SavedDataKeys.AnimalAges, princessAges);
    }

    /// <summary>How far a room has grown, x to the left and y to the right.</summary>
    public SerializableVector2 GetRoomExtension(int _room) => permanentRoomExtensions.GetValueOrDefault(_room) ?? new SerializableVector2();

    /// <summary>
    /// Replaces the former extension and does not add to it. If a room grew by 2 and grows by 1
    /// more, the caller has to pass 3.
    /// </summary>
    public void AddRoomExtension(int _room, SerializableVector2 _extension)
    {
        permanentRoomExtensions[_room] = _extension;
        SaveRecord(SavedDataKeys.PermanentRoomExtensions, permanentRoomExtensions);
    }

    /// <summary>
    /// The answer is null both when the table of creatures is missing and when it has no such
    /// horse.
    /// </summary>
    public EntitySpawnData? GetHorseSpawnData(HorseType _horseType) => princessesEntityData.OrNone?.GetHorseSpawnDataByType(_horseType);

    // ---- princesses that are won with stickers

    public IReadOnlyDictionary<PrincessType, EggRewardsPlayerData> EggRewardPrincessesData => eggRewardPrincesses;

    /// <summary>
    /// The princess must be in the table of egg rewards, otherwise the lookup throws. Only her own
    /// record is written, as each princess has her own key.
    /// </summary>
    public void SetEggRewardPrincessUnlocked(PrincessType _princessType)
    {
        eggRewardPrincesses[_princessType].IsEggUnlocked = true;
        SaveEggReward(_princessType);
    }

    /// <summary>
    /// Spawned is kept apart from unlocked, and this call neither checks nor sets the other flag.
    /// </summary>
    public void SetEggRewardPrincessSpawned(PrincessType _princessType)
    {
        eggRewardPrincesses[_princessType].IsEggSpawned = true;
        SaveEggReward(_princessType);
    }

    /// <summary>
    /// Makes the list long enough, marks one sticker and saves. With a list of one, a maximum of 5
    /// and index 2, four false entries are added and the third becomes true.
    /// </summary>
    public void SetEggRewardsStickerUnlocked(PrincessType _princessType, int _index, int _maxClickableStickers)
    {
        // This is the list inside her record, not a copy, so the changes below are part of what
        // SaveEggReward writes.
        List<bool> stickers = eggRewardPrincesses[_princessType].CollectedStickers;
        while (stickers.Count < _maxClickableStickers) stickers.Add(false); // the runner knows of one only
        // An index outside the list marks nothing and does not throw. The record is still saved,
        // as the list may have grown above.
        if (_index >= 0 && _index < stickers.Count) stickers[_index] = true;
        SaveEggReward(_princessType);
    }

    /// <summary>
    /// The list may be shorter than the number of stickers on show, since it grows only when one is
    /// collected. An index past its end counts as not collected.
    /// </summary>
    public bool IsEggRewardsStickerUnlocked(PrincessType _princessType, int _index) =>
        eggRewardPrincesses[_princessType].CollectedStickers is { } stickers && _index < stickers.Count && stickers[_index];

    /// <summary>
    /// Until her egg is unlocked the count is 0, whatever stands in the list.
    /// </summary>
    public int GetUnlockedStickersCount(PrincessType _princessType) =>
        eggRewardPrincesses[_princessType] is { IsEggUnlocked: true } reward ? reward.CollectedStickers.Count(static isCollected => isCollected) : 0;

    public void ClearEggRewardsData()
    {
        // Goes through every princess type and not only the table's, so records saved for
        // princesses who are no longer in the table are emptied as well.
        foreach (PrincessType princess in Enum.GetValues<PrincessType>())
        {
            // The check keeps the keys as the table gave them: without it the assignment would add
            // every princess, and EggRewardPrincessesData would list ones that cannot be won.
            if (eggRewardPrincesses.ContainsKey(princess)) eggRewardPrincesses[princess] = new EggRewardsPlayerData();
            // Looks for the key first, so no entry is made for a princess who never had one.
            if (SavedData.HasKey(EggRewardKey(princess))) SavedData.SetJSON(EggRewardKey(princess), "");
        }
    }

    private void LoadEggRewards()
    {
        // Without the table the map stays empty on a first start. The game goes on, but the
        // methods that index the map then throw for every princess.
        if (Assets.Load<EggRewardsData>(EGG_REWARDS) is not { } rewards)
        {
            Log.Error("There is no table of the princesses that are won with stickers", this);
            return;
        }
        // Only the keys of the table are used: they decide who can be won, while her progress
        // comes from her own saved record.
        foreach (PrincessType princess in rewards.LockedPrincesses.Keys)
            eggRewardPrincesses[princess] = SavedDataHelper.GetFromJson<EggRewardsPlayerData>(EggRewardKey(princess));
        // The map holds only names and progress, and no field refers to the table, so it is not
        // needed after this point.
        Assets.ReleaseUnused();
    }

    /// <summary>
    /// Has to follow each change to a record, since changing the object alone saves nothing.
    /// </summary>
    private void SaveEggReward(PrincessType princess) => SavedDataHelper.SetAsJson(EggRewardKey(princess), eggRewardPrincesses[princess]);
    /// <summary>
    /// The name of the princess is part of the key, as in EggRewardAnimalDatastorm, so renaming a
    /// member of PrincessType would lose her stickers.
    /// </summary>
    private static string EggRewardKey(PrincessType type) => nameof(SavedDataKeys.EggRewardAnimalData) + type;

    // ---- the saved data

    private static string Key(SavedDataKeys family, int index) => family.ToString() + index.ToString(System.Globalization.CultureInfo.InvariantCulture);
    /// <summary>
    /// Reads a number that must not be negative. A missing key gives 0, and so does -3, which is
    /// set aside with a reason first. Values that may be below zero cannot be read this way.
    /// </summary>
    private static int Int(SavedDataKeys key)
    {
        int value = SavedData.GetInt(key.ToString(), 0);
        if (value >= 0) return value;
        SavedData.SetAside(key.ToString(), "nothing is counted below zero");
        return 0;
    }

    /// <summary>
    /// A missing flag is false, so each flag read this way has to be named so that false fits a new
    /// game. Locks, which start as true, do not go through here.
    /// </summary>
    private static bool Bool(SavedDataKeys key) => SavedDataHelper.GetBool(key, false);
    private static T Record<T>(SavedDataKeys key) where T : new() => SavedDataHelper.GetFromJson<T>(key.ToString());
    /// <summary>
    /// The type of the value picks the overload. An enum has to be cast to int first, as
    /// PortalState does, because none of the three takes it.
    /// </summary>
    private static void Save(SavedDataKeys key, int value) => SavedData.SetInt(key.ToString(), value);
    private static void Save(SavedDataKeys key, bool value) => SavedDataHelper.SetBool(key, value);
    private static void Save(SavedDataKeys key, DateTime value) => SavedDataHelper.SetDateTime(key.ToString(), value);
    /// <summary>
    /// Writes the whole record each time, however small the change. That is why some setters let
    /// the caller put off saving.
    /// </summary>
    private static void SaveRecord<T>(SavedDataKeys key, T value) => SavedDataHelper.SetAsJson(key.ToString(), value);
}

/// <summary>What the portal offers next.</summary>
public enum PortalStates { Unavailable = 0, SpawnEgg = 1, SpawnCoins = 2, SpawnStar = 3 }

/// <summary>Where the jumper is played.</summary>
public enum JumperPresetTypes { Normal = 0, Portal = 1 }
