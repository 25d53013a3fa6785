/*
 * Collects what was put on during a visit and reports it as analytics events. CountAsWorn feeds
 * two stores: counters for each tab, created when the tab is shown, and finalClothes, from which
 * the code that takes things off removes them again through RemoveFinalCloth and ClearFinalCloth.
 * Save then sends both through TrackUsedClothes and TrackFinalClothes. Tabs are known by their
 * position in Categories, and items by the number in their name.
 */
using System.Globalization;

/// <summary>What the statistics hear: how often each thing was put on, and how she looked in the end.</summary>
public sealed partial class DressUpController
{
    /// <summary>For each tab, how often each of its items was put on; empty until the tab is opened.</summary>
    private readonly Dictionary<int, int[]> triedClothesTrackingDictionary = [];
    /// <summary>
    /// Starts empty with the controller, so clothes loaded from a saved look are not in it unless
    /// they are put on again.
    /// </summary>
    private readonly List<ClothData> finalClothes = [];

    /// <summary>
    /// The index in this list is the category number in the counters and in the final_clothes
    /// event, so reordering the tabs changes what reported numbers mean.
    /// </summary>
    private IReadOnlyList<CustomizationTypeButtonData<ClothType>> Categories => clothesPanel.clothTypesScroll.buttonDataHolder.ButtonData;

    private (AnalyticsEventGroups Group, string Name) Event => princessDressUpType switch
    {
        PrincessDressUpType.MainRoomRegular => (AnalyticsEventGroups.DressUpActivity, "dress_up"),
        PrincessDressUpType.Ranch => (AnalyticsEventGroups.RanchPrincessDressUp, "ranch_princess_dress_up"),
        PrincessDressUpType.MainRoomYear2000 => (AnalyticsEventGroups.Year2000PrincessDressUp, "dress_up_year_2000"),
        _ => (AnalyticsEventGroups.None, "undefined"),
    };

    private void TrackEntry()
    {
        TempDataManager journey = TempDataManager.Instance;
        // The entry event with the group is tried only when the first-entry call returns false.
        if (!AnalyticsWrapper.TryTrackFirstEntry(Event.Name, journey.EntryTypeToActivity)) AnalyticsWrapper.TryTrackEntry(Event.Group, Event.Name, journey.EntryTypeToActivity);
        // Reset after use, so that a later entry does not inherit this one's origin.
        journey.EntryTypeToActivity = ActivityEntryType.NotSpecified;
    }

    private void TrackBought(ClothData data, string category) => AnalyticsWrapper.TryTrackEvent(Event.Group, Event.Name, category, data.Name);

    // ---- counting

    /// <summary>A tab is shown: from now on its items are counted.</summary>
    public void TrySetTrackingItemCount(IReadOnlyList<ClothType> types, int itemCount)
    {
        // The first type stands for the whole tab, so the list must not be empty. A type found in
        // no tab gives -1, which becomes tab 0.
        int category = Math.Max(0, CategoryOf(types[0]));
        // TryAdd keeps the existing counts when a tab is opened again.
        if (itemCount >= 0) triedClothesTrackingDictionary.TryAdd(category, new int[itemCount]);
    }

    private void CountAsWorn(ClothData cloth)
    {
        finalClothes.Add(cloth);

        int category = CategoryOf(cloth.Type);
        // Numbers in names are taken to start at 1 and slots start at 0: "Hat3" goes to slot 2. A
        // name without digits gives -2, which the range check below rejects. Outfits use the
        // princess's index instead.
        int slot = cloth.PrincessType == PrincessType.None ? NumberOf(cloth) - 1 : PrincessData.GetPrincessTypeOutfitIndex(cloth.PrincessType);
        if (category < 0) return;
        if (cloth.Type == ClothType.Outfit) triedClothesTrackingDictionary.TryAdd(category, new int[PrincessData.GetPrincessTypeCount()]); // her own, from the stand
        if (triedClothesTrackingDictionary.TryGetValue(category, out int[]? counts) && slot >= 0 && slot < counts.Length) counts[slot]++;
    }

    private void RemoveFinalCloth(ClothType type) => finalClothes.RemoveAll(cloth => cloth.Type == type);
    private void ClearFinalCloth() => finalClothes.Clear();

    private int CategoryOf(ClothType type)
    {
        for (int i = 0; i < Categories.Count; i++)
            if (Categories[i].Types.Contains(type)) return i;
        return -1;
    }

    /// <summary>The number in its name.</summary>
    private static int NumberOf(ClothData cloth)
    {
        // Only the first run of digits counts: "Top12_3" gives 12, and a name without digits gives
        // -1.
        ReadOnlySpan<char> name = cloth.Name;
        int start = name.IndexOfAnyInRange('0', '9');
        if (start < 0) return -1;
        name = name[start..];
        int end = name.IndexOfAnyExceptInRange('0', '9');
        return int.Parse(end < 0 ? name : name[..end], CultureInfo.InvariantCulture);
    }

    // ---- telling

    private void TrackUsedClothes()
    {
        // Tabs where nothing was tried send no event. Counts of 0, 2 and 1 are sent as "0;2;1;",
        // in slot order.
        foreach ((int category, int[] counts) in triedClothesTrackingDictionary.OrderBy(static one => one.Key))
            if (counts.Sum() > 0) AnalyticsWrapper.TryTrackEvent(Event.Group, Event.Name, "tried_cloth", Categories[category].Name, string.Concat(counts.Select(static count => $"{count};")));
    }

    private void TrackFinalClothes()
    {
        // Each tab starts at 0, so that tabs without a worn item are reported too, as in
        // "0,3;1,0;".
        Dictionary<int, int> worn = Enumerable.Range(0, Categories.Count).ToDictionary(static category => category, static _ => 0);
        // A later item overwrites an earlier one of the same tab. Outfits are reported by the enum
        // value of their princess, not by the slot used for counting.
        foreach (ClothData cloth in finalClothes) worn[CategoryOf(cloth.Type)] = cloth.PrincessType == PrincessType.None ? NumberOf(cloth) : (int)cloth.PrincessType;
        AnalyticsWrapper.TryTrackEvent(Event.Group, Event.Name, "final_clothes", string.Concat(worn.Select(static one => $"{one.Key},{one.Value};")), CurrentPrincess.ToString());
    }
}
