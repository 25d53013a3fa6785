/*
 * Changes which princesses exist, how far their eggs have come and what they wear, in the player's
 * data and, while the room is alive, in the figures there. Egg commands look for missing types
 * first and lay most of them through LayEggs. The three unlock commands go through Unlock to
 * UnlockPrincesses, which lays eggs, welcomes adults and then reloads the scene. Clothes and
 * make-up are drawn at random by PickFrom from what is loaded. Since the room may be absent,
 * Room.IsAlive is asked before its figures are touched, and the data are changed either way.
 */
using System.Runtime.CompilerServices;

/// <summary>Commands for eggs, princesses, and what they wear.</summary>
public sealed partial class DebugCommandsController
{
    /// <summary>A thinned outfit leaves out this share of what is left.</summary>
    private const float LEFT_OUT = 0.3f;

    /// <summary>
    /// The order matters: the unlock commands take the first 3, 5 or 7 of these as adults. Moving a
    /// type forward can make one command ask for the same princess both as an egg and as an adult.
    /// </summary>
    private static readonly PrincessType[] hatchable =
    [
        PrincessType.baroque, PrincessType.ancient_greek, PrincessType.chinese, PrincessType.fire, PrincessType.cloud, PrincessType.forest, PrincessType.flower,
        PrincessType.rose, PrincessType.butterfly, PrincessType.swan, PrincessType.cleopatra, PrincessType.seamaid, PrincessType.alien, PrincessType.ice,
        PrincessType.candy, PrincessType.heart, PrincessType.cat, PrincessType.peacock, PrincessType.cherry,
    ];
    /// <summary>
    /// Each of these is in hatchable too, so after GetAllEggs none of them is missing.
    /// </summary>
    private static readonly PrincessType[] buyable =
    [
        PrincessType.ancient_greek, PrincessType.fire, PrincessType.forest, PrincessType.rose, PrincessType.swan, PrincessType.seamaid, PrincessType.ice,
        PrincessType.heart, PrincessType.cherry,
    ];
    /// <summary>
    /// These come as rewards recorded with the player, so GetRunnerEggs handles them without
    /// LayEggs.
    /// </summary>
    private static readonly PrincessType[] runners = [PrincessType.jellyfish, PrincessType.goldfish, PrincessType.ocean];

    /// <summary>Of each group one is worn: a dress, or a top with something below it.</summary>
    private static readonly ClothType[] uppers = [ClothType.Dresses, ClothType.Top], lowers =
    [
        ClothType.Dresses, ClothType.Skirt, ClothType.Pants, ClothType.SkirtMedium, ClothType.SkirtNarrow, ClothType.SkirtPuffyLong, ClothType.SkirtPuffyShort,
        ClothType.SkirtTrapeze, ClothType.SkirtNarrowShort,
    ];

    // ---- eggs

    public void CompleteHatching(string line)
    {
        Tell(line);
        TempDataManager.Instance.SkipTimesDebug = true;
        Princesses.SkipAllHatching();
        // The list holds only eggs in the living room. Elsewhere it is empty and the warning
        // appears, though SkipAllHatching has been called on the data before.
        IReadOnlyList<AnimalBabyBehaviour> eggs = Room.IsAlive ? Room.PrincessesManager.EggPrincesses : [];
        if (eggs.Count == 0) Warn("No eggs in hatching state found");
        foreach (AnimalBabyBehaviour egg in eggs) End(egg.timer);
    }

    private static void End(Timer timer) => timer.SetTime(PlayerClock.Now, timer.StartTime);

    public void RemoveEggLocks(string line)
    {
        Tell(line);
        if (Princesses.RemoveEggLocks()) ReloadMainRoom();
        else Warn("No eggs in wand unlocking state found");
    }

    public void GetAllEggs(string line)
    {
        Tell(line);
        // The answer is not needed here: the runner and portal commands follow in any case, with
        // an empty line, and give their own warnings.
        LayEggs(hatchable);
        GetRunnerEggs("");
        GetPortalEgg("");
    }

    public void GetBuyableEggs(string line)
    {
        Tell(line);
        if (!LayEggs(buyable)) Warn("All buyable eggs or princesses already exist");
    }

    public void GetRunnerEggs(string line)
    {
        Tell(line);
        PrincessType[] missing = [.. runners.Where(static type => !Princesses.PrincessExists(type))];
        foreach (PrincessType type in missing)
        {
            Player.SetEggRewardPrincessUnlocked(type);
            Player.SetEggRewardsStickerUnlocked(type, 0, 1);
        }
        if (missing.Length > 0) ReloadMainRoom();
        else Warn("Runner eggs or princesses already exist");
    }

    public void GetPortalEgg(string line)
    {
        Tell(line);
        // Asked without a stage of life, so a grown princess of this type stops the command just
        // as an egg does.
        if (Princesses.PrincessExists(PrincessType.storm))
        {
            Warn("Portal egg or princess already exists");
            return;
        }
        Princesses.AddNewPrincessData(PrincessType.storm, new PrincessData(PrincessManager.GetSpecialSpawnId(PrincessType.storm), PrincessType.storm, PrincessLifeType.Egg));
        ReloadMainRoom();
    }

    /// <summary>Before the player's eyes, or where no eggs can lie for when she comes home.</summary>
    /// <returns>False when all of them are there already, in whatever stage of life.</returns>
    private static bool LayEggs(PrincessType[] types)
    {
        PrincessType[] missing = [.. types.Where(static type => !Princesses.PrincessExists(type))];
        foreach (PrincessType type in missing)
        {
            // The manager can spawn the egg only with a living egg prefab. Otherwise just the data
            // are written, and the global id is counted up so that the next princess gets another.
            if (Room.OrNone?.PrincessesManager is { princessEggPrefab.IsAlive: true } manager) manager.SpawnNewPrincess(type, specialSpawn: false, CameraMoveTypesOnSpawn.Instant);
            else Princesses.AddNewPrincessData(type, new PrincessData(Player.GlobalPrincessId++, type, PrincessLifeType.Egg));
        }
        return missing.Length > 0;
    }

    // ---- princesses

    public void WakeUp(string line)
    {
        Tell(line);
        // The beds' saved times are reset even without a room; the timers that show are then ended
        // one by one.
        BedDataManager.Instance.ResetAllBedsEndTimes();
        if (!Room.IsAlive) return;
        foreach (BedBehaviour bed in Room.GameParent.GetComponentsInChildren<BedBehaviour>())
            if (bed.timer.IsShowing) End(bed.timer);
    }

    public void GetPrincessesForPortalJumperIoUnlock(string line)
    {
        Tell(line);
        // Fire and rose become eggs; baroque, ancient_greek and chinese become adults.
        Unlock([PrincessType.fire, PrincessType.rose], hatchable[..3]);
    }

    public void GetPrincessesForRanchDoorUnlock(string line)
    {
        Tell(line);
        Unlock([PrincessType.flower, PrincessType.swan], hatchable[..5]);
    }

    public void GetPrincessesForAvatarMachineUnlock(string line)
    {
        Tell(line);
        Unlock([PrincessType.cleopatra, PrincessType.seamaid], [.. hatchable[..7], PrincessType.swan]);
    }

    /// <summary>
    /// The compiler fills in handler with the name of the calling command, so the warning names
    /// that command and not this helper.
    /// </summary>
    private static void Unlock(PrincessType[] eggs, PrincessType[] adults, [CallerMemberName] string handler = "")
    {
        if (!UnlockPrincesses(eggs, adults)) Warn("Princesses already exist", handler);
    }

    /// <returns>False when all of them were there.</returns>
    public static bool UnlockPrincesses(PrincessType[] unlockAsEggs, PrincessType[] unlockAsAdults)
    {
        bool hasNew = LayEggs(unlockAsEggs);
        foreach (PrincessType type in unlockAsAdults)
        {
            // Only an adult counts here: a princess who is still an egg is welcomed all the same.
            if (Princesses.PrincessExists(type, PrincessLifeType.Adult)) continue;
            HouseholdScript.Welcome(type);
            hasNew = true;
        }
        if (hasNew && Room.IsAlive) ReloadScene(); // whichever room it is: her egg may lie there
        return hasNew;
    }

    // ---- clothes and make-up

    public void DressUpAll(string line)
    {
        Tell(line);
        // Any other argument, or none, gives thinned outfits; capitals do not matter.
        bool isFull = ArgumentOf(line)?.ToLowerInvariant() == "full";
        ILookup<ClothType, ClothData> clothes = ClothSkinsCacheManager.Instance.LoadRegularClothesByTypes(Enum.GetValues<ClothType>())
            .Where(static cloth => cloth is { IsRemoveEntry: false, Disabled: false, IsPartOfFusion: false }).ToLookup(static cloth => cloth.Type);
        if (clothes.Count == 0) // or everybody would lose what she wears
        {
            Warn($"No clothes are loaded in scene {SceneTree.Active.Name}");
            return;
        }
        // The old clothes are hidden before new outfits are stored.
        if (Room.IsAlive) HideClothes(Room.PrincessesManager);
        foreach (PrincessType princess in Princesses.GetUnlockedPrincesses())
        {
            // Draws anew for each princess, one piece of every type that is loaded. A group in a
            // lookup has at least one member, as PickFrom needs.
            Dictionary<ClothType, string> outfit = clothes.ToDictionary(static group => group.Key, static group => PickFrom(group).Name);
            if (!isFull) ThinOut(outfit);
            Player.SetPrincessClothing(princess, outfit, _save: true);
        }
        if (!Room.IsAlive) return;
        ClothSkinsManager.Instance.InitializePrincessesItemSkins(PrincessBalancer.Instance.PrincessesInRoom);
        ReloadScene();
    }

    private static void HideClothes(PrincessManager manager)
    {
        manager.TryInitSkins();
        foreach (ClothType type in Enum.GetValues<ClothType>()) manager.HideAllPrincessClothesOfType(type);
    }

    private static void ThinOut(Dictionary<ClothType, string> outfit)
    {
        // The upper choice is passed on because Dresses is in both groups. From a dress, top,
        // skirt and pants, keeping the dress removes the other three; keeping the top removes the
        // dress, and then either skirt or pants stays.
        ClothType? upper = KeepOne(uppers, null);
        KeepOne(lowers, upper);
        // Runs over a copy of the keys, as pieces are removed on the way. Each goes with a chance
        // of 0.3, so of 10 about 7 stay; the dress or top just kept can go too.
        foreach (ClothType type in outfit.Keys.ToArray())
            if (Chance.Value < LEFT_OUT) outfit.Remove(type);

        ClothType? KeepOne(ClothType[] group, ClothType? wanted)
        {
            ClothType[] worn = [.. group.Where(outfit.ContainsKey)];
            // Nothing of this group is worn, so there is nothing to keep; PickFrom would fail on
            // an empty array.
            if (worn.Length == 0) return null;
            ClothType kept = wanted is { } one && worn.Contains(one) ? one : PickFrom(worn);
            foreach (ClothType other in worn)
                if (other != kept) outfit.Remove(other);
            return kept;
        }
    }

    /// <summary>
    /// The choices must not be empty, since an element is read whatever the draw.
    /// </summary>
    private static T PickFrom<T>(IEnumerable<T> choices)
    {
        T[] all = [.. choices];
        return all[Chance.Range(0, all.Length)];
    }

    public void ApplyMakeUpToAll(string line)
    {
        Tell(line);
        ILookup<MakeUpType, MakeUpToolData> tools = Assets.LoadAll<MakeUpToolData>("").ToLookup(static tool => tool.Type);
        foreach (PrincessType princess in Princesses.GetUnlockedPrincesses())
        {
            // The new make-up is stored before the skins are set up for her; figures in the room
            // follow once everybody is done.
            Player.SetPrincessMakeUp(princess, tools.ToDictionary(static group => group.Key, static group => PickFrom(group).Name));
            MakeUpSkinsManager.Instance.TryInitPrincessFullMakeUp(princess);
        }
        if (Room.IsAlive) Room.PrincessesManager.TryInitSkins();
    }

    public void ClearDressUp(string line)
    {
        Tell(line);
        // Takes the clothes off the figures first, then clears the data, which happens without a
        // room as well.
        if (Room.IsAlive) HideClothes(Room.PrincessesManager);
        Player.ClearClothingData();
        if (!Room.IsAlive) return;
        foreach (PrincessBehaviour princess in Room.PrincessesManager.Princesses) princess.SetPrincessSkin(); // an outfit is none of the single things
    }

    public void ClearMakeUp(string line)
    {
        Tell(line);
        // Figures can lose their make-up only in a living room; the saved make-up is cleared in
        // any case.
        if (Room.IsAlive)
            foreach (MakeUpType type in Enum.GetValues<MakeUpType>()) Room.PrincessesManager.RemoveAllMakeUpOfType(type);
        Player.ClearPrincessMakeUpData();
    }

    /// <summary>The player's own princess keeps the looks that were chosen for her; testers' scripts may name the command all the same.</summary>
    public void ClearAvatarCustomizations(string line) => Tell(line);
}
