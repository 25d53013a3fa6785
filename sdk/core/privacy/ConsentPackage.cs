namespace KamoKIDS;

/// <summary>Popups for consent and privacy choices that a program may bring along.</summary>
public interface IConsentPackageImplementation
{
    bool CanShowSettingsPopup { get; }
    Action<bool>? OnCanShowSettingsValueChanged { get; set; }
    void ShowConsentPopup();
    void ShowSettingsPopup();
}

/// <summary>The place where such popups plug in. Without them there is nothing to show.</summary>
public static class ConsentPackage
{
    private sealed class State
    {
        public IConsentPackageImplementation? Impl;
    }

    private static readonly PerRun<State> state = new();

    public static void SetConsentPackageImplementation(IConsentPackageImplementation? _impl) => state.Value.Impl = _impl;

    public static bool CanShowSettingsPopup => state.Value.Impl?.CanShowSettingsPopup ?? false;

    public static event Action<bool> OnCanShowSettingsValueChanged
    {
        add
        {
            if (state.Value.Impl is { } impl) impl.OnCanShowSettingsValueChanged += value;
        }
        remove
        {
            if (state.Value.Impl is { } impl) impl.OnCanShowSettingsValueChanged -= value;
        }
    }

    public static void ShowConsentPopup() => state.Value.Impl?.ShowConsentPopup();
    public static void ShowSettingsPopup() => state.Value.Impl?.ShowSettingsPopup();
}
