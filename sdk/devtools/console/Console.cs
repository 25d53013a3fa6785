namespace KamoKIDS;

/// <summary>The console's window: a button for each tab, of which one at a time is seen, and a mark that tells whether one of them has bad news.</summary>
public sealed class Console : Component
{
    /// <summary>What the tabs leave free for the menu above and the command line below.</summary>
    private const float MENU_HEIGHT = 96, LINE_HEIGHT = 50;
    private const string LOGS = "Logs";
    private static readonly Color red = new(1, 0, 0), yellow = new(1, 0.92156863f, 0.015686275f);

    public Image warningImage = null!;
    public RectTransform navigation_menu = null!, content = null!;
    public Template buttonTemplate = null!;

    [NotData] public ContentText content_versions = null!, content_logs = null!, content_sdk_debugging_logs = null!;
    [NotData] public ContentAds content_ads = null!;
    [NotData] public ContentSDKDebugging content_sdk_debugging = null!;
    [NotData] public ContentIntegrationTest content_integration_tests = null!;
    [NotData] public ContentGeneral content_general = null!;
    /// <summary>While it is off, the program's log goes past.</summary>
    [NotData] public bool logsActive = true;

    private readonly List<SceneObject> custom_tabs = [];
    private readonly List<ConsoleButton> custom_tabs_buttons = [];
    private bool buttons_enabled, has_errors;

    public ConsoleButton? LogsConsoleButton => GetButtonForTab(LOGS);

    public SceneObject AddTab(string _name, Template _tab)
    {
        SceneObject tab = _tab.Copy(content, made => (made.Name, made.Active) = (NameOf(_name), false));
        ConsoleButton button = buttonTemplate.Copy(navigation_menu, made => (made.Name, made.Active) = ("Button-" + _name, buttons_enabled)).GetComponent<ConsoleButton>()!;
        button.ButtonText = _name;
        button.OnWarningImageUpdate += UpdateWarningImage;
        button.OnClick += () => ShowCustomTab(tab);
        custom_tabs.Add(tab);
        custom_tabs_buttons.Add(button);
        UpdateSizes();
        return tab;
    }

    public void RemoveTab(string _name)
    {
        if (custom_tabs.Find(tab => tab.Name == NameOf(_name)) is { } old)
        {
            custom_tabs.Remove(old);
            old.Destroy();
        }
        if (GetButtonForTab(_name) is not { } button) return;
        custom_tabs_buttons.Remove(button);
        button.Object.Destroy();
    }

    private static string NameOf(string tab) => "Tab-" + tab;

    public ConsoleButton? GetButtonForTab(string _name) => custom_tabs_buttons.Find(button => button.ButtonText == _name);

    public void ShowCustomTab(SceneObject _tab)
    {
        HideAllTabs();
        _tab.Active = true;
    }

    public void HideAllTabs() => custom_tabs.ForEach(static tab => tab.Active = false);

    /// <summary>The menu button. Without its buttons no tab stays: the game is free to be played.</summary>
    public void ShowHideButtons()
    {
        buttons_enabled = !buttons_enabled;
        foreach (ConsoleButton button in custom_tabs_buttons) button.Object.Active = buttons_enabled;
        if (!buttons_enabled) HideAllTabs();
    }

    public void UpdateSizes()
    {
        foreach (SceneObject tab in custom_tabs)
        {
            RectTransform area = (RectTransform)tab.Transform;
            area.OffsetMin = new Vector2(0, LINE_HEIGHT);
            area.OffsetMax = area.OffsetMax with { Y = -MENU_HEIGHT };
        }
    }

    // ---- news

    public void HandleLog(DebugLog _log)
    {
        if (!logsActive) return;
        if (_log.type is LogKind.Error or LogKind.Exception)
        {
            has_errors = true;
            Mark(red, isError: true);
        }
        else if (!has_errors && _log.type == LogKind.Warning) Mark(yellow, isError: false);
        content_logs.AddLog(_log);
    }

    private void Mark(Color color, bool isError)
    {
        if (LogsConsoleButton is not { } button) return;
        button.HasError = isError;
        button.WarningColor = color;
        button.WarningEnabled = true;
    }

    public void LogVersion(string _text) => content_versions.AddLog(_text, LogKind.Error);

    public void ClearIndicator()
    {
        has_errors = false;
        warningImage.Object.Active = false;
    }

    /// <summary>Takes the colour of the first button with an error, or else of the last one with a mark.</summary>
    public void UpdateWarningImage()
    {
        warningImage.Object.Active = false;
        foreach (ConsoleButton button in custom_tabs_buttons)
        {
            if (!button.WarningEnabled) continue;
            warningImage.Color = button.WarningColor;
            warningImage.Object.Active = true;
            if (button.HasError) return;
        }
    }
}
