namespace KamoKIDS.Subscription.Testing;

/// <summary>Lets the hub take part in one of the maker's tests, and remembers that it did.</summary>
public static class SubscriptionABTesting
{
    private const int NO_TEST = -1;

    private sealed class State
    {
        public int TestId = NO_TEST;
        public string SaveKey = "";
        public readonly Signal<bool> Initialized = new();
    }

    private static readonly PerRun<State> state = new();

    public static int AB_TEST_ID => state.Value.TestId;
    public static int ABVariant => ABTesting.variant_id;

    /// <summary>Whether the player is in any test, each time that is decided.</summary>
    public static event Action<bool> OnInitialized { add => state.Value.Initialized.Add(value); remove => state.Value.Initialized.Remove(value); }

    /// <summary>When the program is loaded.</summary>
    public static void AutoInit() => ABTesting.OnStateChanged += static news =>
    {
        state.Value.Initialized.Raise(news == ABTesting.STATE_ENABLED);
        TryToMark();
    };

    public static void Setup(int abTestID, string uniqueLocalSaveID)
    {
        (state.Value.TestId, state.Value.SaveKey) = (abTestID, uniqueLocalSaveID);
        TryToMark();
    }

    public static bool IsInitialized() => ABTesting.state == ABTesting.STATE_ENABLED;
    public static bool TestEnabled() => AB_TEST_ID != NO_TEST && AB_TEST_ID == ABTesting.test_id;

    private static void TryToMark()
    {
        string key = state.Value.SaveKey;
        if (string.IsNullOrWhiteSpace(key)) KamoLogger.Log("Subscription AB testing local save ID not set. Aborting...");
        else if (TestEnabled() && IsInitialized() && SavedData.GetInt(key, 0) == 0) SavedData.SetInt(key, 1);
    }
}
