using KamoKIDS.Indicators;

/// <summary>Switches music or sounds on and off, wherever else that is shown or changed.</summary>
public sealed class SettingSwitch : Component
{
    public IndicatorType setting;
    public Toggle toggle = null!;

    private IndicatorController Controller => IndicatorManager.GetController(setting);

    public override void OnEnabled()
    {
        toggle.SetQuietly(Controller.Value);
        toggle.Changed.Add(Change);
        Controller.OnValueChanged += toggle.SetQuietly;
    }

    public override void OnDisabled()
    {
        toggle.Changed.Remove(Change);
        Controller.OnValueChanged -= toggle.SetQuietly;
    }

    private void Change(bool isOn) => Controller.Value = isOn;
}
