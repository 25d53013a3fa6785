/// <summary>Lets the matching machine work.</summary>
public sealed class ButtonMachineStart : MachineButton
{
    public Machine machine = null!;
    public SkeletonRenderer figure = null!;
    /// <summary>It goes in, and stays there as long as the finger.</summary>
    public ClipReference press = null!;

    public override void OnTouch(KamoTouch touch)
    {
        base.OnTouch(touch);
        figure.Tracks.Play(press);
    }

    public override void OnTouchEnd(bool force)
    {
        base.OnTouchEnd(force);
        figure.Tracks.Queue(press.Clip.Track, clip: null); // even the shortest tap is seen
    }

    public override void OnFrame()
    {
        base.OnFrame();
        if (!HasClicked()) return;
        UISounds.ButtonClick.Play();
        machine.BeginMatching();
    }
}
