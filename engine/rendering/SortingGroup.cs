namespace Engine;

/// <summary>Everything on and below its object is sorted among itself and then stands as one thing between its neighbours.</summary>
public sealed class SortingGroup : Renderer
{
    public override void Draw(DrawList list) { }
}
