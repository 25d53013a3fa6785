/// <summary>Lets the matching machine work.</summary>
public sealed class ButtonMachineStart : MachineButton
{
    public Machine machine = null!;

    public override void OnFrame()
    {
        base.OnFrame();
        if (!HasClicked()) return;
        SoundController.Instance.OrNone?.PlayUISound(UISounds.ButtonClick);
        machine.BeginMatching();
    }
}
