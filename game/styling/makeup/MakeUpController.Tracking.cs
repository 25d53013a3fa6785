/// <summary>What the statistics hear of a visit.</summary>
public sealed partial class MakeUpController
{
    private const string MAKE_UP_EVENT_GROUP_NAME = "make_up", MAKE_UP_NONE_STRING = "none", CLEANED = "make_up_clean_tool_uses";
    /// <summary>
    /// The order of cleanOrder is the order in which the counts of unfinished make-up are joined
    /// for the statistics; moving an entry changes what a position in that text means.
    /// </summary>
    private static readonly IReadOnlyList<MakeUpType> types = Enum.GetValues<MakeUpType>(),
        cleanOrder = [MakeUpType.Eyelids, MakeUpType.Blush, MakeUpType.Lips, MakeUpType.Facepaint, MakeUpType.Eyelash];

    private readonly Dictionary<MakeUpType, string> results = [];
    private readonly Dictionary<MakeUpType, int[]> uses = [];
    /// <summary>
    /// Indexed by the numeric value of a MakeUpType, so those values must run from 0 without gaps.
    /// </summary>
    private readonly int[] unfinished = new int[types.Count];
    private int timesRemovedMakeUpFully;

    private static void Tell(string category, string? action, string? label = null, double? value = null) =>
        AnalyticsWrapper.TryTrackEvent(AnalyticsEventGroups.MakeUpActivity, MAKE_UP_EVENT_GROUP_NAME, category, action, label, value);

    private static void TrackEntry()
    {
        TempDataManager journey = TempDataManager.Instance;
        if (!AnalyticsWrapper.TryTrackFirstEntry(MAKE_UP_EVENT_GROUP_NAME, journey.EntryTypeToActivity))
            AnalyticsWrapper.TryTrackEntry(AnalyticsEventGroups.MakeUpActivity, MAKE_UP_EVENT_GROUP_NAME, journey.EntryTypeToActivity);
        // Reset once it is reported, so that a later entry is not booked under the same origin.
        journey.EntryTypeToActivity = ActivityEntryType.NotSpecified;
    }

    /// <summary>
    /// The counters of a type are made on first request, one per tool and all zero, so a type that
    /// was not touched is still reported as zeros.
    /// </summary>
    private int[] UsesOf(MakeUpType type)
    {
        if (!uses.TryGetValue(type, out int[]? counts)) uses[type] = counts = new int[makeupPanelController.GetToolsData(type).Count];
        return counts;
    }

    /// <summary>
    /// Tool numbers start at 1, so tool 3 is counted at index 2. Cancelling passes -1 to take a use
    /// back.
    /// </summary>
    private void CountUse(MakeUpToolData tool, int by) => UsesOf(tool.Type)[MakeUpPanelController.NumberOf(tool.Name) - 1] += by;

    private void TrackVisit()
    {
        // Lips wiped twice while being painted, and nothing else, give "0;0;2;0;0" with the value
        // 2.
        Tell(CLEANED, string.Join(';', cleanOrder.Select(type => unfinished[(int)type])), null, unfinished.Sum());
        Tell(CLEANED, "Full clean", null, timesRemovedMakeUpFully);
        foreach (MakeUpType type in types) Tell($"final_{type}", results.GetValueOrDefault(type, MAKE_UP_NONE_STRING));
        foreach (MakeUpType type in types) Tell($"tried_{type}", string.Concat(UsesOf(type).Select(static count => $"{count};")));
        makeupPanelController.TrackPageSwitch();
        foreach (MakeUpPage page in Enum.GetValues<MakeUpPage>())
            Tell("page_views", page.ToString(), $"{makeupPanelController.Pages[(int)page].Visits}", makeupPanelController.Pages[(int)page].Seconds);
    }
}
