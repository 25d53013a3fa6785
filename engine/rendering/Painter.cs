using Microsoft.Xna.Framework.Graphics;
using Xna = Microsoft.Xna.Framework;

namespace Engine;

/// <summary>Hands draw lists to the graphics card: one upload for each camera, one call for each run of equal materials.</summary>
internal sealed class Painter
{
    private static readonly VertexDeclaration vertexParts = new(
        new VertexElement(0, VertexElementFormat.Vector3, VertexElementUsage.Position, 0),
        new VertexElement(12, VertexElementFormat.Color, VertexElementUsage.Color, 0),
        new VertexElement(16, VertexElementFormat.Vector2, VertexElementUsage.TextureCoordinate, 0),
        new VertexElement(24, VertexElementFormat.Vector2, VertexElementUsage.TextureCoordinate, 1));

    private static readonly RasterizerState clipped = new() { CullMode = CullMode.None, ScissorTestEnable = true };
    private static readonly BlendState erase = Mix(Microsoft.Xna.Framework.Graphics.Blend.Zero, Microsoft.Xna.Framework.Graphics.Blend.InverseSourceAlpha);
    private static readonly BlendState sum = Mix(Microsoft.Xna.Framework.Graphics.Blend.One, Microsoft.Xna.Framework.Graphics.Blend.One);
    private static readonly BlendState multiply = new()
    {
        ColorSourceBlend = Microsoft.Xna.Framework.Graphics.Blend.DestinationColor,
        ColorDestinationBlend = Microsoft.Xna.Framework.Graphics.Blend.InverseSourceAlpha,
        AlphaSourceBlend = Microsoft.Xna.Framework.Graphics.Blend.Zero,
        AlphaDestinationBlend = Microsoft.Xna.Framework.Graphics.Blend.One,
    };

    private readonly BasicEffect plain;
    private DynamicVertexBuffer vertexBuffer;
    private DynamicIndexBuffer indexBuffer;
    private int[] sorted = new int[8192];
    private RenderTarget2D? screen;

    public Painter(GraphicsDevice device)
    {
        Device = device;
        plain = new BasicEffect(device) { TextureEnabled = true, VertexColorEnabled = true };
        vertexBuffer = new DynamicVertexBuffer(device, vertexParts, 4096, BufferUsage.WriteOnly);
        indexBuffer = new DynamicIndexBuffer(device, IndexElementSize.ThirtyTwoBits, 8192, BufferUsage.WriteOnly);
    }

    public GraphicsDevice Device { get; }

    /// <summary>The cameras from now on draw the player's picture.</summary>
    public void BeginScreen(RenderTexture? picture)
    {
        screen = picture.OrNone?.Target;
        Device.SetRenderTarget(screen);
        Device.Clear(ClearOptions.Target | ClearOptions.Stencil, Xna.Color.Black, 1, 0);
    }

    public void EndScreen()
    {
        if (screen is not null) Device.SetRenderTarget(null);
        screen = null;
    }

    public void Begin(RenderTexture target)
    {
        Device.SetRenderTarget(target.Target);
        Device.Clear(ClearOptions.Stencil, Xna.Color.Black, 1, 0);
    }

    /// <summary>Draws what a camera sees, or, without one, what lies over all cameras.</summary>
    public void Draw(DrawList list, Camera? camera)
    {
        Vector2 whole = new(Device.PresentationParameters.BackBufferWidth, Device.PresentationParameters.BackBufferHeight);
        if (Device.RenderTargetCount > 0) whole = new Vector2(((Texture2D)Device.GetRenderTargets()[0].RenderTarget).Width, ((Texture2D)Device.GetRenderTargets()[0].RenderTarget).Height);
        Vector4 area = camera.OrNone?.area ?? new Vector4(0, 0, 1, 1);
        int left = (int)MathF.Round(area.X * whole.X), right = (int)MathF.Round((area.X + area.Z) * whole.X);
        int top = (int)MathF.Round((1 - area.Y - area.W) * whole.Y), bottom = (int)MathF.Round((1 - area.Y) * whole.Y);
        Xna.Rectangle view = new(left, top, right - left, bottom - top);
        Device.Viewport = new Viewport(view);
        Device.ScissorRectangle = view;
        Device.RasterizerState = clipped;
        Device.DepthStencilState = DepthStencilState.None;
        if (camera.OrNone?.background is { } background) Fill(background);

        plain.View = camera.OrNone?.View ?? Matrix4x4.Identity;
        plain.Projection = camera.OrNone?.Projection ?? Matrix4x4.CreateOrthographicOffCenter(0, Screen.Width, 0, Screen.Height, -10000, 10000);
        ReadOnlySpan<int> order = list.Sort();
        if (order.Length == 0) return;
        Upload(list, order);
        DrawRuns(list, order);
    }

    private void Fill(Color color)
    {
        uint mixed = color.Premultiplied;
        Device.Clear(ClearOptions.Target, new Xna.Color(mixed), 1, 0);
    }

    private void Upload(DrawList list, ReadOnlySpan<int> order)
    {
        if (sorted.Length < list.CornerCount) sorted = new int[list.Corners.Length];
        int count = 0;
        foreach (int place in order)
        {
            ref readonly Piece piece = ref list.Pieces[place];
            list.Corners.AsSpan(piece.FirstCorner, piece.CornerCount).CopyTo(sorted.AsSpan(count));
            count += piece.CornerCount;
        }
        if (vertexBuffer.VertexCount < list.PointCount)
        {
            vertexBuffer.Dispose();
            vertexBuffer = new DynamicVertexBuffer(Device, vertexParts, list.Points.Length, BufferUsage.WriteOnly);
        }
        if (indexBuffer.IndexCount < count)
        {
            indexBuffer.Dispose();
            indexBuffer = new DynamicIndexBuffer(Device, IndexElementSize.ThirtyTwoBits, sorted.Length, BufferUsage.WriteOnly);
        }
        vertexBuffer.SetData(list.Points, 0, list.PointCount, SetDataOptions.Discard);
        indexBuffer.SetData(sorted, 0, count, SetDataOptions.Discard);
        Device.SetVertexBuffer(vertexBuffer);
        Device.Indices = indexBuffer;
    }

    private void DrawRuns(DrawList list, ReadOnlySpan<int> order)
    {
        int first = 0, count = 0;
        Material? material = null;
        Texture? picture = null;
        int clip = -1;
        foreach (int place in order)
        {
            ref readonly Piece piece = ref list.Pieces[place];
            Texture? own = piece.Material.Texture.OrNone ?? piece.Picture.OrNone;
            if (!ReferenceEquals(piece.Material, material) || !ReferenceEquals(own, picture) || piece.Clip != clip)
            {
                DrawRun(material, picture, first, count);
                (material, picture, first, count) = (piece.Material, own, first + count, 0);
                if (piece.Clip != clip) Cut(list.ClipOf(piece));
                clip = piece.Clip;
            }
            count += piece.CornerCount;
        }
        DrawRun(material, picture, first, count);
    }

    private void Cut(Rect? clip)
    {
        Xna.Rectangle view = Device.Viewport.Bounds;
        if (clip is { } rect)
        {
            float height = Device.RenderTargetCount > 0 ? ((Texture2D)Device.GetRenderTargets()[0].RenderTarget).Height : Device.PresentationParameters.BackBufferHeight;
            int left = (int)MathF.Round(rect.X), right = (int)MathF.Round(rect.Max.X), top = (int)MathF.Round(height - rect.Max.Y), bottom = (int)MathF.Round(height - rect.Y);
            view = Xna.Rectangle.Intersect(view, new Xna.Rectangle(left, top, right - left, bottom - top));
        }
        Device.ScissorRectangle = view;
    }

    private void DrawRun(Material? material, Texture? picture, int first, int count)
    {
        if (count == 0 || !material.IsAlive || !picture.IsAlive) return;
        Texture2D texture = picture.OnCard;
        plain.DiffuseColor = new Xna.Vector3(material.Color.R, material.Color.G, material.Color.B);
        plain.Alpha = material.Color.A;
        Device.BlendState = material.Blend switch
        {
            Blend.Erase => erase,
            Blend.Multiply => multiply,
            Blend.Sum => sum,
            _ => BlendState.AlphaBlend,
        };
        plain.CurrentTechnique.Passes[0].Apply();
        Device.Textures[0] = texture; // after Apply, which empties it
        Device.SamplerStates[0] = SamplerState.LinearClamp;
        Device.DrawIndexedPrimitives(PrimitiveType.TriangleList, 0, first, count / 3);
    }

    private static BlendState Mix(Microsoft.Xna.Framework.Graphics.Blend source, Microsoft.Xna.Framework.Graphics.Blend destination) => new()
    {
        ColorSourceBlend = source,
        AlphaSourceBlend = source,
        ColorDestinationBlend = destination,
        AlphaDestinationBlend = destination,
    };
}
