/// <summary>One region of a picture to colour: white within dark lines, and whatever paint it got. No paint leaves it.</summary>
public sealed class ColoringPart : Component
{
    public Sprite sprite = null!;
    public SpriteRenderer rend = null!;

    private RenderTexture? rt, wiped;

    /// <summary>Somebody has painted here.</summary>
    public bool IsPainted => rt.IsAlive;

    /// <summary>Its paint; white where there is none.</summary>
    public RenderTexture Paint
    {
        get
        {
            if (rt.IsAlive) return rt;
            RenderTexture made = new((int)sprite.Size.X, (int)sprite.Size.Y);
            made.Clear(Color.White);
            Show(made);
            return made;
        }
    }

    public override void OnCreated() => rend.sprite = sprite;

    public override void OnDestroyed()
    {
        rt.OrNone?.Release();
        wiped.OrNone?.Release();
    }

    /// <summary>Where a point of the world lies on it: from the lower left (0, 0) to the upper right (1, 1).</summary>
    public Vector2 PlaceOf(Vector3 point)
    {
        Vector3 own = Transform.ToLocal(point);
        return (new Vector2(own.X, own.Y) - sprite.Area.Min) / sprite.Area.Size;
    }

    /// <summary>White again. Its paint is kept until the next time.</summary>
    public void Wipe()
    {
        wiped.OrNone?.Release();
        wiped = rt;
        Show(null);
    }

    /// <summary>As it was before it was wiped, if that has any paint.</summary>
    public void BringBack()
    {
        if (!wiped.IsAlive) return;
        Show(wiped);
        wiped = null;
    }

    private void Show(RenderTexture? paint)
    {
        rt = paint;
        rend.material = null;
        if (!paint.IsAlive) return;
        rend.material = new Material(Object.Name, Effect.Coloured);
        rend.material.SetTexture("_ColorTex", paint);
    }
}
