using System.Globalization;
using KamoKIDS.PerformanceMonitor;

namespace KamoKIDS;

/// <summary>Tools for the running game: its speed, its figures, where its buttons can be tapped, and which build it is.</summary>
public sealed class ContentGeneral : Component
{
    private const string SAVED_DATA_KEY = "kamo_perfomance_monitor_enabled", TEXT_ENABLED = "Disable Pop Up", TEXT_DISABLED = "Enable Pop Up",
        ICONS_NAME_PATH = "devtools/kamo_debug_icons_names";
    private static readonly string BUILD_INFO = $"Build Generator: '{GeneratorConstants.GENERATOR_NAME}'\nBranch: '{GeneratorConstants.BRANCH_NAME}'\nCommit id: '{GeneratorConstants.COMMIT_ID}'";

    public Button performanceMonitorEnableButton = null!, alternativeIconsButton = null!;
    public Label performanceMonitorEnableButtonText = null!, buildInfoText = null!, copyInfoText = null!;
    public Template popUpTemplate = null!, hitboxTemplate = null!;
    public TextInput gameSpeedInput = null!;
    public Dropdown alternativeIconsDropdown = null!;

    private readonly List<SceneObject> hitboxes = [];
    private SceneObject? popUp;

    public static bool PopUpEnabled { get => SavedData.GetInt(SAVED_DATA_KEY, 0) == 1; set => SavedData.SetInt(SAVED_DATA_KEY, value ? 1 : 0); }

    /// <summary>Before the console is opened for the first time.</summary>
    public void Init()
    {
        if (PopUpEnabled) EnablePopUp("");
        DebugConsole.AddCommand("performance", "Enables performance graph", EnablePopUp, true);
    }

    public override void OnCreated()
    {
        ShowGameSpeed("");
        alternativeIconsDropdown.Choices = ["Default", .. (Assets.Load<TextAsset>(ICONS_NAME_PATH).OrNone?.Text ?? "").Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries)];
        alternativeIconsDropdown.SetQuietly(0);
        alternativeIconsButton.Clicked.Add(SetAlternateIcon);
        performanceMonitorEnableButton.Clicked.Add(OnClick);
        gameSpeedInput.Ended.Add(ChangeGameSpeed);
        buildInfoText.Text = BUILD_INFO;
    }

    public override void OnEnabled() => ShowPopUpState();

    // ---- the figures

    /// <summary>They stay when the console is closed, and the next start does not know of them.</summary>
    public void EnablePopUp(string _command_line)
    {
        popUp = popUp.OrNone ?? popUpTemplate.Copy(DebugConsole.instance!.input.Transform.Parent);
        popUp.Active = true;
    }

    public void DisablePopUp()
    {
        if (popUp.IsAlive) popUp.Active = false;
    }

    /// <summary>The switch, which is remembered.</summary>
    public void OnClick()
    {
        PopUpEnabled = !PopUpEnabled;
        if (PopUpEnabled) EnablePopUp("");
        else DisablePopUp();
        ShowPopUpState();
    }

    private void ShowPopUpState() => performanceMonitorEnableButtonText.Text = PopUpEnabled ? TEXT_ENABLED : TEXT_DISABLED;

    // ---- the game's speed

    public void ChangeGameSpeed(string _text)
    {
        if (!float.TryParse(_text, NumberStyles.Float, CultureInfo.InvariantCulture, out float speed) || float.IsNaN(speed)) return;
        Clock.TimeScale = speed;
        ShowGameSpeed("");
    }

    public void IncreaseGameSpeed(float _amount)
    {
        Clock.TimeScale += _amount;
        ShowGameSpeed("F2");
    }

    /// <param name="_amount">Below 0.</param>
    public void DecreaseGameSpeed(float _amount) => IncreaseGameSpeed(_amount);

    private void ShowGameSpeed(string format) => gameSpeedInput.SetQuietly(Clock.TimeScale.ToString(format, CultureInfo.InvariantCulture));

    // ---- where something can be tapped

    /// <summary>Marks everything of the interface that answers a finger, but neither the lists as a whole nor the console itself.</summary>
    public void TryShowAllButtonsClickArea()
    {
        RemoveAllHitboxes();
        foreach (Graphic graphic in SceneObject.FindAll<Graphic>())
        {
            if (!graphic.isHit || Pointers.Find<IFingerTarget>(graphic.Object) is not { } target || target.GetComponent<ScrollView>().IsAlive) continue;
            bool isPart = target != graphic.Object && target.GetComponent<Graphic>() is { isHit: true }; // the whole is marked already
            if (!isPart && !graphic.GetComponentInParents<DebugConsole>().IsAlive) hitboxes.Add(hitboxTemplate.Copy(graphic.Transform));
        }
    }

    public void RemoveAllHitboxes()
    {
        foreach (SceneObject hitbox in hitboxes) hitbox.Destroy();
        hitboxes.Clear();
    }

    // ---- the build

    public void CopyInfo() => StartRoutine(ClipboardNote.Copy(BUILD_INFO, copyInfoText, "Copied!", "Copy Info"));

    private void SetAlternateIcon() => KamoLogger.Log(
        $"[AlternateIconManager] Native call to set icon '{alternativeIconsDropdown.caption.Text}' triggered. (This only works on iOS devices).");
}
