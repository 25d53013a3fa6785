using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>Pixels on the graphics card; without a window only their size.</summary>
public class Texture(int width, int height) : Asset
{
    private Texture2D? onCard;
    private byte[]? waiting;
    private Material? plain;

    public int Width { get; private protected set; } = width;
    public int Height { get; private protected set; } = height;
    public Vector2 Size => new(Width, Height);

    /// <summary>Shows this texture as it is. Everything that uses it lands in one draw call.</summary>
    public Material Plain => plain ??= new Material { Name = Name, Texture = this };

    /// <summary>A texture of these pixels: rows from the top, red, green, blue and opacity, each part already multiplied with the opacity.</summary>
    public static Texture Of(int width, int height, byte[] premultiplied) => new(width, height) { waiting = premultiplied };

    /// <summary>The texture as the graphics card knows it. The pixels go there at first use.</summary>
    internal Texture2D OnCard
    {
        get
        {
            if (onCard is not null) return onCard;
            onCard = Create(Drawing.Device);
            if (waiting is not null) onCard.SetData(waiting);
            waiting = null;
            return onCard;
        }
    }

    private protected virtual Texture2D Create(GraphicsDevice device) => new(device, Width, Height);

    protected override void OnReleased()
    {
        onCard?.Dispose();
        onCard = null;
        waiting = null;
    }
}
