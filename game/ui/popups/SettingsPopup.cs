/// <summary>Leads to the settings.</summary>
public sealed class SettingsPopup : PopupController
{
    public PopupsManager popupsManager = null!;

    public void ShowSettings()
    {
        popupsManager.ShowPopup(Popups.Settings);
        // Without a living sound controller the click is skipped, but the popup has already
        // opened.
        SoundController.Instance.OrNone?.PlayUISound(UISounds.ButtonClick);
    }
}
