namespace KamoKIDS.PerformanceMonitor;

/// <summary>A panel that can be dragged anywhere and shows more when it is expanded. Its layout gives it the height of what it shows.</summary>
public abstract class KamoDragableUI : Component, IDrag
{
    public const string EXPAND_TEXT = "Expand", COLLAPSE_TEXT = "Collapse";

    public Button expandCollapseButton = null!;
    public Label expandCollapseButtonText = null!;

    private Vector3 offset;
    private bool expanded;

    public override void OnCreated()
    {
        expandCollapseButtonText.Text = EXPAND_TEXT;
        expandCollapseButton.Clicked.Add(ExpandCollapse);
    }

    public void OnDragBegin(Pointer pointer) => offset = Position - new Vector3(pointer.PressPosition, 0);
    public void OnDrag(Pointer pointer) => Position = new Vector3(pointer.Position, 0) + offset;

    public void ExpandCollapse()
    {
        expanded = !expanded;
        expandCollapseButtonText.Text = expanded ? COLLAPSE_TEXT : EXPAND_TEXT;
        if (expanded) OnExpand();
        else OnCollapse();
    }

    protected virtual void OnExpand() { }
    protected virtual void OnCollapse() { }
}
