namespace Engine;

/// <summary>Something whose coming and going changes how a canvas is drawn and hit.</summary>
internal interface ICanvasPart;

/// <summary>A part of a canvas that is seen: a picture or a text in the rectangle of its object.</summary>
public abstract class Graphic : Component, IColored, ICanvasPart, IOnScreen
{
    /// <summary>Fingers can hit it. What is only decoration lets them through.</summary>
    public bool isHit = true;

    [Data] public Color Color { get; set; } = Color.White;

    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    public RectTransform RectTransform => (RectTransform)Transform;
    /// <summary>Multiplied with its colour by the control it belongs to.</summary>
    internal Color Shade { get; set; } = Color.White;
    internal MeshEffect? Effect { get; set; }
    /// <summary>The canvas that shows it.</summary>
    public Canvas? Canvas { get; internal set; }

    /// <summary>The middle of what is left of it inside the window and the masks around it.</summary>
    public Vector2? ScreenMiddle
    {
        get
        {
            if (!IsEffective) return null;
            Rect seen = Canvases.PixelsOf(RectTransform).Cut(new Rect(0, 0, Screen.Width, Screen.Height));
            for (Transform? at = Transform.Parent; at.IsAlive; at = at.Parent)
                if (at.Object.GetComponent<RectMask>() is { IsEffective: true }) seen = seen.Cut(Canvases.PixelsOf((RectTransform)at));
            return seen.IsEmpty ? null : seen.Center;
        }
    }

    /// <summary>Leaves its triangles, with <see cref="Transform.World"/> applied. They are drawn in the order in which they are added.</summary>
    /// <param name="color">Its own colour with everything that fades it.</param>
    public abstract void Draw(DrawList list, Color color);

    /// <summary>A plain surface between four points of its own rectangle, for what has no picture: lower left, upper left, upper right, lower right.</summary>
    protected void DrawSurface(DrawList list, Vector2 lowerLeft, Vector2 upperLeft, Vector2 upperRight, Vector2 lowerRight, Color color)
    {
        Texture white = GlyphAtlas.Current.White;
        Matrix4x4 world = Transform.World;
        Span<Vertex> points = list.AddQuad(white.Plain, white, 0, 0, 0);
        (points[0], points[1], points[2], points[3]) = (Corner(lowerLeft), Corner(upperLeft), Corner(upperRight), Corner(lowerRight));

        Vertex Corner(Vector2 place) => new(Vector3.Transform(new Vector3(place, 0), world), color.Premultiplied, GlyphAtlas.WhitePoint, default);
    }

    /// <summary>The size it would like to have where it may be this wide; layouts ask for it.</summary>
    public virtual Vector2 PreferredSize(float width) => Vector2.Zero;

    /// <summary>Whether a point of its own rectangle counts as hit. It lies inside.</summary>
    public virtual bool IsHitAt(Vector2 point) => true;
}
