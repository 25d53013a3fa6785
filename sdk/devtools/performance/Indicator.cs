namespace KamoKIDS.PerformanceMonitor;

/// <summary>A value with a colour that tells how good it is, and a graph of its last minute.</summary>
public sealed class Indicator : Component
{
    public Label textLabel = null!;
    public Image image = null!;
    public Graph graph = null!;

    public override void OnCreated() => graph.Init();

    public void SetValue(ReadOnlySpan<char> characters, float value)
    {
        textLabel.SetText(characters);
        graph.AddValue(value);
        image.Color = graph.GetColorForIndicator();
    }

    public void Expand() => graph.Object.Active = true;
    public void Collapse() => graph.Object.Active = false;
}
