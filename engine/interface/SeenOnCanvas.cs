namespace Engine;

/// <summary>Particles, lines and trails that lie below a canvas: they are drawn between its pictures, in the order of the tree.</summary>
internal sealed class SeenOnCanvas : Graphic
{
    private readonly Renderer renderer;

    public SeenOnCanvas(Renderer renderer)
    {
        this.renderer = renderer;
        Object = renderer.Object;
        isHit = false;
    }

    public override void Draw(DrawList list, Color color)
    {
        if (!renderer.IsEffective) return;
        int first = list.PointCount, limit = list.Limit;
        list.OpenGroup();
        renderer.mask.OrNone?.Confine(list);
        renderer.Draw(list);
        list.Limit = limit;
        list.CloseGroup(0, 0, 0);
        if (color.A < 1) list.Fade(first, color.A);
    }
}
