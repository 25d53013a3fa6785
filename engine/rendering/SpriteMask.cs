namespace Engine;

/// <summary>A shape through which renderers are seen: whoever names it as its mask shows only inside.</summary>
public sealed class SpriteMask : Component
{
    public Sprite? sprite;

    private int drawing = -1, outer, limit;

    /// <summary>Confines what is added next. Several that share a mask share its shape too.</summary>
    internal void Confine(DrawList list)
    {
        if (drawing == list.Number && outer == list.Limit)
        {
            list.Limit = limit;
            return;
        }
        outer = list.Limit;
        if (sprite.IsAlive) sprite.Write(list.LimitTo(sprite.Texture), Transform.World, uint.MaxValue);
        else list.Clip = default(Rect); // nothing to look through
        drawing = list.Number;
        limit = list.Limit;
    }
}
