// What the player has unlocked, and what everybody wears.
public sealed partial class PlayerDataManager
{
    /// <summary>
    /// These follow the name of a princess or a horse, as in storm_costumeIndex or
    /// mint_costumeIndexRemoved. Both families use the second ending, so a princess and a horse of
    /// the same name would share one key.
    /// </summary>
    private const string DEFAULT_CLOTHES_KEY = "_costumeIndex", DEFAULT_CLOTHES_WANTED_KEY = "_costumeIndexRemoved";

    /// <summary>
    /// Worn things go from the creature to the kind to the item's name. The kind is the key, so
    /// nobody can wear two items of one kind.
    /// </summary>
    private Dictionary<PrincessType, Dictionary<ClothType, string>> princessClothes = [];
    private Dictionary<PrincessType, Dictionary<MakeUpType, string>> princessMakeUp = [];
    private Dictionary<HorseType, Dictionary<HorseDressUpCustomizationItemType, string>> horseClothes = [];
    private Dictionary<AvatarCustomizationItemType, string> avatarCustomizations = [];
    private Dictionary<HorseType, HorseHairType> currentHorseHair = [];
    /// <summary>
    /// Used as a set: SetHorseDirtState adds a horse only if it is not in the list yet.
    /// </summary>
    private List<HorseType> dirtyHorses = [];

    /// <summary>
    /// Unlocked things go from the kind to the names, in the order they were unlocked. Unlock keeps
    /// each name single, and a kind without an entry has nothing unlocked.
    /// </summary>
    private Dictionary<ClothType, List<string>> unlockedClothes = [];
    private Dictionary<MakeUpType, List<string>> unlockedMakeUpTools = [];
    private Dictionary<NailActivitySelectableItemType, List<string>> unlockedNailItems = [];
    private Dictionary<AvatarCustomizationItemType, List<string>> unlockedAvatarCustomizationItems = [];
    private Dictionary<HorseDressUpCustomizationItemType, List<string>> unlockedHorseClothes = [];
    private List<HorseWashToolType> unlockedHorseWashTools = [];
    private List<HorseSalonBrushType> unlockedHorseSalonBrushes = [];

    /// <summary>
    /// Init calls this last. It puts new objects into the fields, so changes that were not saved
    /// are lost, and a map handed out before the call no longer follows the player's state.
    /// </summary>
    private void LoadItems()
    {
        // Key and field differ in their words, Animal here and princess there. The key decides
        // what is found in saved games, so only the field may be renamed.
        princessClothes = Record<Dictionary<PrincessType, Dictionary<ClothType, string>>>(SavedDataKeys.AnimalClothes);
        princessMakeUp = Record<Dictionary<PrincessType, Dictionary<MakeUpType, string>>>(SavedDataKeys.AnimalMakeUp);
        horseClothes = Record<Dictionary<HorseType, Dictionary<HorseDressUpCustomizationItemType, string>>>(SavedDataKeys.HorseClothes);
        avatarCustomizations = Record<Dictionary<AvatarCustomizationItemType, string>>(SavedDataKeys.AvatarCustomizations);
        currentHorseHair = Record<Dictionary<HorseType, HorseHairType>>(SavedDataKeys.HorseHair);
        dirtyHorses = Record<List<HorseType>>(SavedDataKeys.DirtyHorses);

        unlockedClothes = Record<Dictionary<ClothType, List<string>>>(SavedDataKeys.UnlockedClothes);
        unlockedMakeUpTools = Record<Dictionary<MakeUpType, List<string>>>(SavedDataKeys.UnlockedMakeUpTools);
        unlockedNailItems = Record<Dictionary<NailActivitySelectableItemType, List<string>>>(SavedDataKeys.UnlockedNailItems);
        unlockedAvatarCustomizationItems = Record<Dictionary<AvatarCustomizationItemType, List<string>>>(SavedDataKeys.UnlockedAvatarCustomizationItems);
        unlockedHorseClothes = Record<Dictionary<HorseDressUpCustomizationItemType, List<string>>>(SavedDataKeys.UnlockedHorseClothes);
        unlockedHorseWashTools = Record<List<HorseWashToolType>>(SavedDataKeys.UnlockedHorseWashTools);
        unlockedHorseSalonBrushes = Record<List<HorseSalonBrushType>>(SavedDataKeys.UnlockedHorseSalonBrushes);
    }

    // ---- unlocked items, by their names in the wardrobe

    public void UnlockCloth(ClothType _type, string _name) => Unlock(SavedDataKeys.UnlockedClothes, unlockedClothes, _type, _name);
    /// <summary>
    /// This and its neighbours only choose the key and the map of their family. The two must belong
    /// together: with a wrong pair, one family's record would be written over another's.
    /// </summary>
    public void UnlockMakeUpTool(MakeUpType _type, string _toolName) => Unlock(SavedDataKeys.UnlockedMakeUpTools, unlockedMakeUpTools, _type, _toolName);
    public void UnlockNailItem(NailActivitySelectableItemType _type, string _toolName) => Unlock(SavedDataKeys.UnlockedNailItems, unlockedNailItems, _type, _toolName);
    public void UnlockAvatarCustomizationItem(AvatarCustomizationItemType _type, string _name) =>
        Unlock(SavedDataKeys.UnlockedAvatarCustomizationItems, unlockedAvatarCustomizationItems, _type, _name);
    public void UnlockHorseClothingItem(HorseDressUpCustomizationItemType _type, string _name) => Unlock(SavedDataKeys.UnlockedHorseClothes, unlockedHorseClothes, _type, _name);

    public bool IsMakeUpToolUnlocked(MakeUpType _type, string _toolName) => IsUnlocked(unlockedMakeUpTools, _type, _toolName);
    public bool IsNailItemUnlocked(NailActivitySelectableItemType _type, string _toolName) => IsUnlocked(unlockedNailItems, _type, _toolName);
    public bool IsAvatarCustomizationItemUnlocked(AvatarCustomizationItemType _type, string _itemName) => IsUnlocked(unlockedAvatarCustomizationItems, _type, _itemName);
    /// <summary>
    /// No name simply means locked here, with no warning, unlike in IsClothUnlocked.
    /// </summary>
    public bool IsHorseClothesUnlocked(HorseDressUpCustomizationItemType _type, string? _name) => !string.IsNullOrEmpty(_name) && IsUnlocked(unlockedHorseClothes, _type, _name);

    /// <summary>The outfit of a princess needs no unlocking: it comes with her.</summary>
    public bool IsClothUnlocked(ClothType _type, string? _name)
    {
        // An empty name ends the question before the lookup, so it can never match an entry in the
        // list.
        if (string.IsNullOrEmpty(_name))
        {
            Log.Warning("Name is NULL or EMPTY", this);
            return false;
        }
        // An outfit bears the name of its princess. If the table of creatures knows her, the
        // outfit counts as unlocked without being in the list.
        if (_type == ClothType.Outfit)
        {
            // Without the table the answer for an outfit is no, even if its name stands in the
            // unlocked list, because the method returns before it looks there.
            if (princessesEntityData.OrNone is not { } creatures)
            {
                Log.Warning("Princess entity data is NULL", this);
                return false;
            }
            // Parsing heeds case, so the name is lowered first: "Storm" finds storm. TryParse also
            // takes digits, and IsDefined turns down a number that has no member. A name that
            // fails only causes a warning, and the list below still decides.
            if (!Enum.TryParse(_name.ToLowerInvariant(), out PrincessType princess) || !Enum.IsDefined(princess)) Log.Warning($"Princess name has potential issues {_name}", this);
            else if (creatures.GetPrincessSpawnDataByType(princess) is not null) return true;
        }
        // Reached by all other kinds, and by outfits whose name is no princess or whose princess
        // is missing from the table.
        return IsUnlocked(unlockedClothes, _type, _name);
    }

    /// <summary>
    /// Tools and brushes have neither kinds nor names, so a plain list of enum members is enough
    /// and the other Unlock overload is chosen.
    /// </summary>
    public void UnlockHorseWashTool(HorseWashToolType _type) => Unlock(SavedDataKeys.UnlockedHorseWashTools, unlockedHorseWashTools, _type);
    public bool IsHorseWashToolUnlocked(HorseWashToolType _type) => unlockedHorseWashTools.Contains(_type);
    public void UnlockHorseSalonBrush(HorseSalonBrushType _type) => Unlock(SavedDataKeys.UnlockedHorseSalonBrushes, unlockedHorseSalonBrushes, _type);
    public bool IsHorseSalonBrushUnlocked(HorseSalonBrushType _type) => unlockedHorseSalonBrushes.Contains(_type);

    /// <summary>
    /// Only the unlocking is taken back: make-up that princesses wear stays in its own map until
    /// ClearPrincessMakeUpData.
    /// </summary>
    public void ClearUnlockedMakeUpTools() => Clear(SavedDataKeys.UnlockedMakeUpTools, unlockedMakeUpTools);
    public void ClearUnlockedNailItems() => Clear(SavedDataKeys.UnlockedNailItems, unlockedNailItems);

    // ---- what princesses wear

    /// <summary>The worn clothes by their types, or none. The map given in <see cref="SetPrincessClothing"/> is kept as it is.</summary>
    public IReadOnlyDictionary<ClothType, string> GetPrincessClothing(PrincessType _princessType) => princessClothes.GetValueOrDefault(_princessType) ?? [];
    /// <summary>
    /// The outer map is a copy, the inner ones are those in use. A princess dressed afterwards
    /// through SetPrincessClothing keeps her former map in a result fetched earlier.
    /// </summary>
    public IReadOnlyDictionary<PrincessType, IReadOnlyDictionary<ClothType, string>> GetPrincessesClothing() =>
        princessClothes.ToDictionary(static one => one.Key, static IReadOnlyDictionary<ClothType, string> (one) => one.Value);

    /// <param name="_save">Without it the change waits until clothes are saved again.</param>
    public void SetPrincessClothing(PrincessType _princessType, Dictionary<ClothType, string> _clothing, bool _save)
    {
        // The caller's map itself is stored, not a copy. If the caller changes it later, she wears
        // the change at once, and it is saved with the next writing of clothes.
        princessClothes[_princessType] = _clothing;
        // The clothes of all princesses are one record, so saving one of them also writes what was
        // set earlier for others without saving.
        if (_save) SaveRecord(SavedDataKeys.AnimalClothes, princessClothes);
    }

    /// <summary>
    /// A princess without an entry gives a new empty map that is not stored, so callers need no
    /// null check.
    /// </summary>
    public IReadOnlyDictionary<MakeUpType, string> GetPrincessMakeUp(PrincessType _princessType) => princessMakeUp.GetValueOrDefault(_princessType) ?? [];
    public IReadOnlyDictionary<PrincessType, IReadOnlyDictionary<MakeUpType, string>> GetPrincessesMakeUp() =>
        princessMakeUp.ToDictionary(static one => one.Key, static IReadOnlyDictionary<MakeUpType, string> (one) => one.Value);

    /// <summary>
    /// Make-up has no way to wait: each call writes the record of all princesses.
    /// </summary>
    public void SetPrincessMakeUp(PrincessType _princessType, Dictionary<MakeUpType, string> _makeUp)
    {
        princessMakeUp[_princessType] = _makeUp;
        SaveRecord(SavedDataKeys.AnimalMakeUp, princessMakeUp);
    }

    /// <summary>
    /// This hands out the map in use, not a copy. After SetAvatarPrincessCustomizationData a reader
    /// has to fetch it again, since that call puts another map in its place.
    /// </summary>
    public IReadOnlyDictionary<AvatarCustomizationItemType, string> GetAvatarPrincessCustomizations => avatarCustomizations;

    /// <summary>
    /// The given map replaces the whole former one, so a kind that is missing from it is no longer
    /// worn. Without save the change stays in memory until a later call saves.
    /// </summary>
    public void SetAvatarPrincessCustomizationData(Dictionary<AvatarCustomizationItemType, string> customizations, bool save)
    {
        avatarCustomizations = customizations;
        if (save) SaveRecord(SavedDataKeys.AvatarCustomizations, avatarCustomizations);
    }

    /// <summary>She is the only one who can go without clothes that came with her.</summary>
    public bool IsAvatarDressedInAvatarCostume() => GetPrincessClothing(PrincessType.avatar).TryGetValue(ClothType.Costume, out string? name) && !string.IsNullOrEmpty(name);

    /// <summary>Undresses everybody and locks all clothes.</summary>
    public void ClearClothingData()
    {
        // Replacing the value of an existing key does not disturb this loop in current .NET, but
        // adding a key would. Each princess gets a new map, so maps handed out earlier keep their
        // contents.
        foreach (PrincessType princess in princessClothes.Keys) princessClothes[princess] = [];
        SaveRecord(SavedDataKeys.AnimalClothes, princessClothes);
        // What is worn and what is unlocked are two records, so both have to be written for the
        // undressing and the locking to last.
        Clear(SavedDataKeys.UnlockedClothes, unlockedClothes);
    }

    /// <summary>
    /// Unlike with clothes, the princesses' entries go too. GetPrincessMakeUp then answers with an
    /// empty map for everybody.
    /// </summary>
    public void ClearPrincessMakeUpData() => Clear(SavedDataKeys.AnimalMakeUp, princessMakeUp);

    /// <summary>
    /// These flags have no field in this class: each question goes to the saved data, and the
    /// caller says what holds if nothing is stored.
    /// </summary>
    public bool GetHasDefaultClothes(PrincessType _princessType, bool _defaultValue) => SavedDataHelper.GetBool(_princessType + DEFAULT_CLOTHES_KEY, _defaultValue);
    public void SetHasDefaultClothes(PrincessType _princessType, bool _clothes) => SavedDataHelper.SetBool(_princessType + DEFAULT_CLOTHES_KEY, _clothes);
    public bool GetShouldHaveDefaultClothes(PrincessType princessType, bool defaultValue) => SavedDataHelper.GetBool(princessType + DEFAULT_CLOTHES_WANTED_KEY, defaultValue);
    /// <summary>
    /// Horses share the ending with princesses, and only the name in front keeps their keys apart.
    /// </summary>
    public bool GetShouldHaveDefaultClothes(HorseType _horseType, bool _defaultValue) => SavedDataHelper.GetBool(_horseType + DEFAULT_CLOTHES_WANTED_KEY, _defaultValue);
    public void SetShouldHaveDefaultClothes(PrincessType _princessType, bool _value) => SavedDataHelper.SetBool(_princessType + DEFAULT_CLOTHES_WANTED_KEY, _value);

    // ---- horses

    public IReadOnlyDictionary<HorseDressUpCustomizationItemType, string> GetHorseClothing(HorseType _horseType) => horseClothes.GetValueOrDefault(_horseType) ?? [];
    /// <summary>
    /// As with princesses, the outer map is new and the inner ones are those in use.
    /// </summary>
    public IReadOnlyDictionary<HorseType, IReadOnlyDictionary<HorseDressUpCustomizationItemType, string>> GetHorseClothing() =>
        horseClothes.ToDictionary(static one => one.Key, static IReadOnlyDictionary<HorseDressUpCustomizationItemType, string> (one) => one.Value);

    /// <param name="_save">Without it the change waits until horses' clothes are saved again.</param>
    public void SetHorseClothing(HorseType _horseType, Dictionary<HorseDressUpCustomizationItemType, string> _clothing, bool _save)
    {
        horseClothes[_horseType] = _clothing;
        // One record holds all horses, so changes that waited for other horses are written along
        // with this one.
        if (_save) SaveRecord(SavedDataKeys.HorseClothes, horseClothes);
    }

    /// <summary>Whether the player has chosen its hair. Ask before <see cref="GetCurrentHorseHair"/>.</summary>
    public bool GetIsHairChanged(HorseType _horseType) => currentHorseHair.ContainsKey(_horseType);
    /// <summary>
    /// A horse without an entry throws KeyNotFoundException here instead of answering Default, so
    /// GetIsHairChanged has to be true first.
    /// </summary>
    public HorseHairType GetCurrentHorseHair(HorseType _horseType) => currentHorseHair[_horseType];

    /// <summary>
    /// Any entry makes GetIsHairChanged true, even one with HorseHairType.Default, because it looks
    /// for the key and not for the value.
    /// </summary>
    public void SetHorseSelectedHair(HorseType _horseType, HorseHairType _horseHairType, bool _save)
    {
        currentHorseHair[_horseType] = _horseHairType;
        if (_save) SaveRecord(SavedDataKeys.HorseHair, currentHorseHair);
    }

    public bool IsHorseDirty(HorseType _horseType) => dirtyHorses.Contains(_horseType);

    public void SetHorseDirtState(HorseType _horseType, bool _dirty)
    {
        // Remove takes out one entry at most. That is enough to make a horse clean because the
        // line below never adds it twice.
        if (!_dirty) dirtyHorses.Remove(_horseType);
        else if (!dirtyHorses.Contains(_horseType)) dirtyHorses.Add(_horseType);
        // Written even when nothing changed, for example when a clean horse is washed again.
        SaveRecord(SavedDataKeys.DirtyHorses, dirtyHorses);
    }

    // ---- one way for all families

    private static bool IsUnlocked<TType>(Dictionary<TType, List<string>> unlocked, TType type, string name) where TType : struct, Enum =>
        unlocked.TryGetValue(type, out List<string>? names) && names.Contains(name);

    /// <summary>
    /// Shared by all families whose items have a kind and a name. The map changes in memory first
    /// and is then written whole under the key.
    /// </summary>
    private static void Unlock<TType>(SavedDataKeys key, Dictionary<TType, List<string>> unlocked, TType type, string name) where TType : struct, Enum
    {
        // Unlocking twice leaves the list as it is and costs no writing. Names are compared
        // exactly, so "Hat" and "hat" would be two items.
        if (IsUnlocked(unlocked, type, name)) return;
        // The first item of a kind creates its list. The double assignment puts the same list into
        // the map and into the variable, so the Add below reaches the map.
        if (!unlocked.TryGetValue(type, out List<string>? names)) unlocked[type] = names = [];
        names.Add(name);
        SaveRecord(key, unlocked);
    }

    /// <summary>
    /// The same for families without kinds: a tool that is already there changes nothing and writes
    /// nothing.
    /// </summary>
    private static void Unlock<TTool>(SavedDataKeys key, List<TTool> unlocked, TTool tool)
    {
        if (unlocked.Contains(tool)) return;
        unlocked.Add(tool);
        SaveRecord(key, unlocked);
    }

    /// <summary>
    /// Empties the map itself instead of replacing it, so whoever holds it sees it empty too. The
    /// empty map is then saved, or the old entries would be back at the next start.
    /// </summary>
    private static void Clear<TKey, TValue>(SavedDataKeys key, Dictionary<TKey, TValue> map) where TKey : notnull
    {
        map.Clear();
        SaveRecord(key, map);
    }
}
