/*
 * Puts a new player into at most one test and keeps the choice in SavedData, so that later runs
 * read it back instead of drawing again. In a first run Init only sets STATE_INITIALIZING; the
 * draw waits until AppConfig applies a configuration and calls AssignTest, because the tests and
 * the player's country come with it. SavedData must be ready before Init, and Init must run before
 * that call, else AssignTest finds another state and returns.
 */
namespace KamoKIDS;

/// <summary>Places a new player in one of the maker's tests, once and for good.</summary>
public static class ABTesting
{
    public const int STATE_DISABLED = 0, STATE_INITIALIZING = 1, STATE_ENABLED = 2;
    public const string KEY_AB_TEST_ID = "ab_test_id", KEY_AB_TEST_VARIANT_ID = "ab_test_variant_id", KEY_AB_TEST_VARIANT_PARAMETERS = "ab_test_variant_parameters";
    private const string ALL_COUNTRIES = "ALL";

    private sealed class State
    {
        public int Phase, TestId, VariantId;
        public string VariantParameters = "";
        public Action<int>? OnStateChanged;
    }

    private static readonly PerRun<State> current = new();

    /// <summary>0: no test. Testers may set it.</summary>
    public static int test_id { get => current.Value.TestId; set => current.Value.TestId = value; }
    public static int variant_id { get => current.Value.VariantId; set => current.Value.VariantId = value; }
    public static string variant_parameters { get => current.Value.VariantParameters; set => current.Value.VariantParameters = value; }

    public static int state
    {
        get => current.Value.Phase;
        private set
        {
            if (current.Value.Phase == value) return;
            current.Value.Phase = value;
            current.Value.OnStateChanged?.Invoke(value);
        }
    }

    public static event Action<int> OnStateChanged
    {
        add => current.Value.OnStateChanged += value;
        remove => current.Value.OnStateChanged -= value;
    }

    public static void Init()
    {
        if (SavedData.first_run)
        {
            state = STATE_INITIALIZING;
            return;
        }
        test_id = SavedData.GetInt(KEY_AB_TEST_ID, 0);
        if (test_id != 0)
        {
            variant_id = SavedData.GetInt(KEY_AB_TEST_VARIANT_ID, 0);
            variant_parameters = SavedData.GetString(KEY_AB_TEST_VARIANT_PARAMETERS, "")!;
        }
        state = test_id == 0 ? STATE_DISABLED : STATE_ENABLED;
    }

    /// <summary>Draws the player's test when the first configuration arrives in the first run.</summary>
    public static void AssignTest()
    {
        // Lets one configuration through in a first run: both ways out below leave this state, so
        // a later one cannot move the player.
        if (state != STATE_INITIALIZING) return;
        double draw = Draw(), sum = 0;
        foreach (AppConfigABTest test in AppConfig.settings?.ab_tests.tests ?? [])
        {
            if (test.variants.Count == 0 || !CountriesStringHasCurrentCountry(test.enabled_countries)) continue;
            // One draw serves the whole list, and each test that fits takes the next slice. With
            // shares 0.2 and 0.3 a draw of 0.35 passes the first (sum 0.2) and lands in the second
            // (sum 0.5); 0.5 or more gets no test. Skipped tests take up no slice.
            sum += test.percentage;
            if (draw >= sum) continue;
            // Draw stays below 1, so the index stays below Count: of 3 variants, 0.7 gives 2.1,
            // cut to 2.
            AppConfigABTestVariant variant = test.variants[(int)(Draw() * test.variants.Count)];
            (test_id, variant_id, variant_parameters) = (test.test_id, variant.variant_id, variant.parameters);
            SavedData.SetInt(KEY_AB_TEST_ID, test_id);
            SavedData.SetInt(KEY_AB_TEST_VARIANT_ID, variant_id);
            SavedData.SetString(KEY_AB_TEST_VARIANT_PARAMETERS, variant_parameters);
            state = STATE_ENABLED;
            KamoLogger.Log($"ABTesting selected test: {test_id}, variant: {variant_id}");
            return;
        }
        // Nothing is stored here, so the next run reads test id 0 and is disabled too.
        state = STATE_DISABLED;
    }

    /// <summary>From 0 up to, but never, 1. Not from the game's dice: what a play brings must not depend on the maker's tests.</summary>
    private static double Draw() => BitConverter.ToUInt32(Chance.Secret(sizeof(uint))) / (uint.MaxValue + 1d);

    public static void DisableTest() => state = STATE_DISABLED;

    /// <summary>
    /// Codes must match exactly, without trimming: "DE;FR" fits "FR" but not "fr". Null or empty
    /// fits nobody, and an unknown country fits only "ALL".
    /// </summary>
    public static bool CountriesStringHasCurrentCountry(string? countries) =>
        !string.IsNullOrEmpty(countries) && (countries == ALL_COUNTRIES || countries.Split(';').Contains(AppConfig.info?.country));
}
