/// <summary>Leads to the settings.</summary>
public sealed class SettingsPopup : PopupController
{
    /// <summary>That of the scene unless set.</summary>
    public PopupsManager? popupsManager;

    public void ShowSettings()
    {
        (popupsManager.OrNone ?? PopupsManager.Instance)!.ShowPopup(Popups.Settings);
        UISounds.ButtonClick.Play();
    }
}
