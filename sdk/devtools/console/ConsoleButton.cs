namespace KamoKIDS;

/// <summary>Opens a tab of the console. A mark on it tells that there is news.</summary>
public sealed class ConsoleButton : Component
{
    public Button button = null!;
    public Image warningImage = null!;
    public Label text = null!;

    public event Action? OnClick, OnWarningImageUpdate;

    public bool HasError { get; set; }

    public string ButtonText { get => text.Text; set => text.Text = value; }

    public bool WarningEnabled
    {
        get => warningImage.Object.Active;
        set
        {
            warningImage.Object.Active = value;
            OnWarningImageUpdate?.Invoke();
        }
    }

    public Color WarningColor
    {
        get => warningImage.Color;
        set
        {
            warningImage.Color = value;
            OnWarningImageUpdate?.Invoke();
        }
    }

    public override void OnCreated() => button.Clicked.Add(() => OnClick?.Invoke());
}
