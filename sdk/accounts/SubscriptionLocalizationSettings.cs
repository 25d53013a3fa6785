/*
 * Loads the built-in texts as an asset on first use and keeps it in the state for later calls.
 */
namespace KamoKIDS.Subscription;

/// <summary>The texts that the program brings along.</summary>
public sealed class SubscriptionLocalizationSettings : Asset
{
    private sealed class State
    {
        public SubscriptionLocalizationSettings? Instance;
    }

    private static readonly PerRun<State> state = new();

    public required Translations default_translations { get; init; }

    /// <summary>
    /// A kept asset is used again unless OrNone gives null for it; then it is loaded anew, and a
    /// failed load throws.
    /// </summary>
    public static SubscriptionLocalizationSettings Instance => state.Value.Instance = state.Value.Instance.OrNone ?? LoadOnly();

    private static SubscriptionLocalizationSettings LoadOnly() => AccountContent.Load<SubscriptionLocalizationSettings>("SubscriptionLocalizationSettings").OrNone
        ?? throw new InvalidOperationException("Couldn't find Subscription Localization Settings file in Resources");
}
