/// <summary>A tool on the tray. It is taken by a tap, or dragged right to the face.</summary>
public sealed class MakeUpTool : CustomizationItemButton<MakeUpToolData>, IDrag
{
    [NotData] public MakeUpPanelController panel = null!;

    protected override (string Key, NotificationType Type)? Badge => null;

    public void OnDragBegin(Pointer pointer)
    {
        if (!Data.IsAlive || !panel.IsToolUnlocked(Data)) return;
        panel.SelectMakeupTool(this, isUnlocked: true);
        OnDrag(pointer);
    }

    public void OnDrag(Pointer pointer) => panel.brush.MoveTo(pointer.Position);
    public void OnDragEnd(Pointer pointer) => panel.brush.Park();
}
