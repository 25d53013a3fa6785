namespace Engine;

/// <summary>Changes what the graphic on its object leaves to be drawn.</summary>
public abstract class MeshEffect : Component
{
    private Graphic? graphic;

    public override void OnEnabled()
    {
        graphic = GetComponent<Graphic>();
        if (graphic.IsAlive) graphic.Effect = this;
    }

    public override void OnDisabled()
    {
        if (graphic.IsAlive) graphic.Effect = null;
    }

    /// <param name="points">In the order in which the graphic left them; a plain picture has lower left, upper left, upper right and lower right.</param>
    /// <param name="shade">What fades and darkens the graphic beside its own colour.</param>
    public abstract void Change(Span<Vertex> points, Color shade);
}
