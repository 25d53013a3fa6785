/*
 * Keeps the player's age and consent answers in memory and in saved data. A program that asks for
 * them itself calls WaitForPrivacySettings before the first Init, which opens the methods that
 * record answers; without that call they do nothing. Init reads back what was stored and closes
 * the time for that call.
 */
namespace KamoKIDS;

/// <summary>What the player may be asked and told: age and consent, as answered, as stored or as the configuration demands.</summary>
public static class PrivacySettings
{
    /// <summary>
    /// These names are the stored format: with a changed key, earlier answers are no longer found.
    /// </summary>
    private const string AGE_OVER_KIDS_PROTECTION_LIMIT_KEY = "age_over_kids_protection_limit", GAVE_CONSENT_TO_COLLECT_DATA_KEY = "gave_consent_to_collect_data",
        AGE_PRIVACY_KEY = "age_privacy", PRIVACY_SETTINGS_COLLECTED_KEY = "privacy_settings_collected";

    private sealed class State
    {
        /// <summary>
        /// MayChange is set only by WaitForPrivacySettings and lets answers be recorded.
        /// Initialized is set by Init and makes a later WaitForPrivacySettings fail.
        /// </summary>
        public bool AgeOverLimit, Consent, Collected, InitLocked, ShowNativePopup, MayChange, Initialized;
        /// <summary>
        /// Until an age is given or read it is 1, the same age that the override sets.
        /// </summary>
        public int UserAge = 1;
        public Action? Changed;
    }

    private static readonly PerRun<State> state = new();

    public static bool age_over_kids_protection_limit { get => state.Value.AgeOverLimit; set => state.Value.AgeOverLimit = value; }
    /// <summary>A child cannot consent, whatever is stored or said.</summary>
    public static bool consent_to_collect_data { get => state.Value.Consent && age_over_kids_protection_limit; set => state.Value.Consent = value; }
    public static int user_age { get => state.Value.UserAge; set => state.Value.UserAge = value; }
    public static bool is_privacy_settings_collected { get => state.Value.Collected; set => state.Value.Collected = value; }
    public static bool is_privacy_init_locked { get => state.Value.InitLocked; set => state.Value.InitLocked = value; }
    public static bool ShowNativePrivacyPopup { get => state.Value.ShowNativePopup; set => state.Value.ShowNativePopup = value; }

    /// <summary>An answer was recorded: whoever shows them reads them again.</summary>
    public static event Action Changed
    {
        add => state.Value.Changed += value;
        remove => state.Value.Changed -= value;
    }

    /// <summary>After each configuration.</summary>
    public static void Init()
    {
        if (AppConfig.settings is { override_privacy_comp: true } settings)
        {
            if (settings.override_age_settings) (age_over_kids_protection_limit, user_age) = (false, 1);
            if (settings.override_data_settings) consent_to_collect_data = false;
        }
        ReadPrivacySettings();
        state.Value.Initialized = true;
    }

    /// <summary>Holds the ads back until the program has asked for the answers itself.</summary>
    public static void WaitForPrivacySettings(bool lockPrivacyInit, bool autoShowConsentPopup)
    {
        // After Init it is too late: nothing is changed, the refusal is only logged, and the
        // caller gets no result to check.
        if (state.Value.Initialized)
        {
            KamoLogger.Log("PrivacySettings.WaitForPrivacySettings: Failed to initialize.");
            return;
        }
        is_privacy_init_locked = lockPrivacyInit;
        state.Value.MayChange = true;
        ShowNativePrivacyPopup = autoShowConsentPopup;
        AdServices.state = AdServices.STATE_WAITING_FOR_PRIVACY_SETTINGS;
        KamoLogger.Log("PrivacySettings.WaitForPrivacySettings: Initialized successfully!");
    }

    /// <summary>
    /// Clears only this flag; the state given to the ad services and the permission to record
    /// answers stay as they are.
    /// </summary>
    public static void UnlockPrivacyInit() => is_privacy_init_locked = false;

    public static void SetDataCollectionConsent(bool _value)
    {
        if (!state.Value.MayChange) return;
        // The negated pattern also holds when there are no settings at all, so the answer reaches
        // memory unless both override switches are on.
        if (AppConfig.settings is not { override_privacy_comp: true, override_data_settings: true }) consent_to_collect_data = _value;
        SaveDataCollectionConsentSetting(_value);
        // Raised after memory and saved data are written, so that listeners who read again find
        // the new answer.
        state.Value.Changed?.Invoke();
    }

    public static void SetAgeOverKidsProtectionLimit(bool _value)
    {
        if (!state.Value.MayChange) return;
        if (AppConfig.settings is not { override_privacy_comp: true, override_age_settings: true }) age_over_kids_protection_limit = _value;
        // An answer below the limit that comes before the configuration is loaded ends the asking:
        // no popup, and the settings count as collected. That mark is set in memory only, whereas
        // PrivacySettingsCollected also stores it.
        if (AppConfig.state != AppConfig.STATE_LOADED && !_value) (ShowNativePrivacyPopup, is_privacy_settings_collected) = (false, true);
        SavePrivacyAgeSetting(_value);
    }

    public static void SetUserAge(int _age)
    {
        if (!state.Value.MayChange) return;
        if (AppConfig.settings is not { override_privacy_comp: true, override_age_settings: true }) user_age = _age;
        SaveUserAge(_age);
        state.Value.Changed?.Invoke();
    }

    /// <summary>
    /// Call this when the program has finished asking; the stored mark is read again by
    /// ReadPrivacySettings.
    /// </summary>
    public static void PrivacySettingsCollected()
    {
        if (!state.Value.MayChange) return;
        is_privacy_settings_collected = true;
        SavePrivacySettingsCollected(true);
    }

    /// <summary>
    /// A key that was never saved leaves the value in memory alone, so this can run again after
    /// each configuration.
    /// </summary>
    public static void ReadPrivacySettings()
    {
        age_over_kids_protection_limit = Flag(AGE_OVER_KIDS_PROTECTION_LIMIT_KEY, age_over_kids_protection_limit);
        // The fallback is the raw answer, not the property: that reads false while the age is
        // below the limit, and a consent given earlier would be lost.
        consent_to_collect_data = Flag(GAVE_CONSENT_TO_COLLECT_DATA_KEY, state.Value.Consent);
        is_privacy_settings_collected = Flag(PRIVACY_SETTINGS_COLLECTED_KEY, is_privacy_settings_collected);
        if (SavedData.HasKey(AGE_PRIVACY_KEY)) user_age = SavedData.GetInt(AGE_PRIVACY_KEY, 1);

        // A stored 1 is true, 0 or less is false.
        static bool Flag(string key, bool otherwise) => SavedData.HasKey(key) ? SavedData.GetInt(key, 0) > 0 : otherwise;
    }

    /// <summary>
    /// These four write saved data only. They check neither MayChange nor the overrides, and memory
    /// follows at the next ReadPrivacySettings.
    /// </summary>
    public static void SavePrivacyAgeSetting(bool _value) => SavedData.SetInt(AGE_OVER_KIDS_PROTECTION_LIMIT_KEY, _value ? 1 : 0);
    public static void SaveDataCollectionConsentSetting(bool _value) => SavedData.SetInt(GAVE_CONSENT_TO_COLLECT_DATA_KEY, _value ? 1 : 0);
    public static void SaveUserAge(int _age) => SavedData.SetInt(AGE_PRIVACY_KEY, _age);
    public static void SavePrivacySettingsCollected(bool _value) => SavedData.SetInt(PRIVACY_SETTINGS_COLLECTED_KEY, _value ? 1 : 0);
}
