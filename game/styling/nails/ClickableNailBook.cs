/// <summary>The small book on the nail stand. A tap opens it.</summary>
public sealed class ClickableNailBook : Touchable
{
    public Template book = null!;
    public SkeletonRenderer stand = null!;
    public ClipReference press = null!, rest = null!;

    private SceneObject? open;

    public override void OnFrame()
    {
        // Nothing is decided while the finger is still down; the frame after it lifts does the
        // rest.
        if (activeTouch is null || activeTouch.Active) return;
        bool isTap = Vector2.Distance(activeTouch.ScreenPos, firstTouchPos) <= Pointers.DragThreshold;
        // Ends the touch before the checks below, so a drag or a covered room finishes it too.
        OnTouchEnd(force: false);
        if (!isTap || IsRoomCovered || open.IsAlive) return;
        stand.Tracks.Play(press);
        stand.Tracks.ThenLoop(rest);
        open = book.Copy();
    }
}
