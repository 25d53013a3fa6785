/*
 * Draws a camera's sorted pieces onto a texture or the window. For each camera, Draw first lets
 * effects prepare textures and move points, then uploads points and corners in drawing order, then
 * walks the same order and issues a call when material, picture or limit changes. Shapes that
 * confine drawing are counted in the stencil buffer; sheets are textures that take the drawing for
 * a while and are then shown through a mask. The fields target, view and inside mirror the state
 * of the card, so targets are switched through Turn and shapes through Enter and Leave.
 */
using Microsoft.Xna.Framework.Graphics;
using CardBlend = Microsoft.Xna.Framework.Graphics.Blend;
using Xna = Microsoft.Xna.Framework;

namespace Engine;

/// <summary>How triangles are shown: which textures, in which colours, mixed how with what lies behind.</summary>
internal struct Paint
{
    /// <summary>
    /// Without a living picture Apply refuses and nothing is drawn; without a mask it takes the
    /// plain effect instead of the masked one.
    /// </summary>
    public Texture? Picture, Mask;
    /// <summary>
    /// Multiplied into colour and alpha, so a paint that is to be seen has to set it.
    /// </summary>
    public Color Tint;
    /// <summary>
    /// Its number is the place in the painter's list of blend states.
    /// </summary>
    public Blend Blend;
    public bool IsTiled;
    /// <summary>For covering a texture: the part of the picture that is drawn, from its upper left (0, 0). Empty: all of it.</summary>
    public Rect Part;
    /// <summary>The picture's colours go this share of the way towards one colour.</summary>
    public Color Towards;
    /// <summary>
    /// From 0 to 1, and used only where there is no mask; 0 turns the fog off.
    /// </summary>
    public float Share;
}

/// <summary>A run of the corners that were handed to the graphics card.</summary>
internal readonly record struct Triangles(int FirstCorner, int CornerCount);

/// <summary>Hands draw lists to the graphics card: one upload for each camera, one call for each run of equal materials.</summary>
internal sealed partial class Painter
{
    /// <summary>
    /// Stencil states exist for levels 0 to 15; a deeper level would index past the arrays.
    /// </summary>
    private const int MOST_SHAPES = 16;
    /// <summary>So far behind that all of a view is equally deep in the fog that turns pictures towards a colour.</summary>
    private const float FAR = 1e6f;

    /// <summary>
    /// Must match the layout of Vertex byte for byte: 12 for the position, 4 for the colour and 8
    /// for each of two texture places, 32 in all. The first place belongs to the picture, the
    /// second to the mask.
    /// </summary>
    private static readonly VertexDeclaration vertexParts = new(
        new VertexElement(0, VertexElementFormat.Vector3, VertexElementUsage.Position, 0),
        new VertexElement(12, VertexElementFormat.Color, VertexElementUsage.Color, 0),
        new VertexElement(16, VertexElementFormat.Vector2, VertexElementUsage.TextureCoordinate, 0),
        new VertexElement(24, VertexElementFormat.Vector2, VertexElementUsage.TextureCoordinate, 1));

    /// <summary>Reduced copies come in late: slightly smaller figures stay as clear as drawn.</summary>
    private readonly SamplerState clear = new() { Filter = TextureFilter.Linear, AddressU = TextureAddressMode.Clamp, AddressV = TextureAddressMode.Clamp, MipMapLevelOfDetailBias = -0.6f };
    /// <summary>
    /// Triangles show from both sides, so mirrored ones stay visible. With the scissor test on, the
    /// scissor rectangle has to be right before each draw.
    /// </summary>
    private readonly RasterizerState clipped = new() { CullMode = CullMode.None, ScissorTestEnable = true };
    /// <summary>
    /// Picked by the number of the Blend value, so the order must follow that enum. Colours are
    /// premultiplied. The second entry only wipes away what lies behind, by the source's alpha; the
    /// third multiplies it and leaves its alpha alone; the fourth adds.
    /// </summary>
    private readonly BlendState[] blends =
    [
        BlendState.AlphaBlend,
        Mix(CardBlend.Zero, CardBlend.InverseSourceAlpha),
        new()
        {
            ColorSourceBlend = CardBlend.DestinationColor,
            ColorDestinationBlend = CardBlend.InverseSourceAlpha,
            AlphaSourceBlend = CardBlend.Zero,
            AlphaDestinationBlend = CardBlend.One,
        },
        Mix(CardBlend.One, CardBlend.One),
    ];
    private readonly BlendState unseen = new() { ColorWriteChannels = ColorWriteChannels.None };
    /// <summary>
    /// One state for each level. A pixel's stencil value tells how many nested shapes cover it:
    /// within draws where that equals the level, entering raises it by one there, and leaving
    /// lowers it by one.
    /// </summary>
    private readonly DepthStencilState[] within = Levels(StencilOperation.Keep), entering = Levels(StencilOperation.Increment), leaving = Levels(StencilOperation.Decrement);

    private readonly BasicEffect plain;
    private readonly DualTextureEffect masked;
    private readonly AlphaTestEffect outline;
    private readonly Vertex[] cover = new Vertex[4];
    /// <summary>
    /// One for each depth of nesting, kept for the next use.
    /// </summary>
    private readonly List<RenderTexture> sheets = [];
    private readonly Stack<RenderTarget2D?> below = new();
    private DynamicVertexBuffer vertexBuffer;
    private DynamicIndexBuffer indexBuffer;
    /// <summary>
    /// The corners as the card gets them: the pieces in drawing order, then the shapes.
    /// </summary>
    private int[] sorted = new int[8192];
    /// <summary>
    /// Where the corners of each shape begin in sorted.
    /// </summary>
    private int[] shapeCorners = new int[16];
    /// <summary>Of each shape, the pixels where anything is seen through it. No more of it is drawn: some fill the screen and hold a spark.</summary>
    private Xna.Rectangle[] shapeReaches = new Xna.Rectangle[16];
    /// <summary>
    /// Null stands for the window. The first is what the card draws onto now, the second what
    /// cameras without a texture of their own draw onto.
    /// </summary>
    private RenderTarget2D? target, screen;
    /// <summary>
    /// The pixels of the current camera on its target, counted from the top.
    /// </summary>
    private Xna.Rectangle view;
    /// <summary>
    /// The innermost shape that is counted in the stencil buffer now; 0 is none.
    /// </summary>
    private int inside;

    public Painter(GraphicsDevice device)
    {
        Device = device;
        plain = new BasicEffect(device) { TextureEnabled = true, VertexColorEnabled = true, FogStart = FAR };
        masked = new DualTextureEffect(device) { VertexColorEnabled = true };
        outline = new AlphaTestEffect(device) { VertexColorEnabled = true, AlphaFunction = CompareFunction.GreaterEqual, ReferenceAlpha = 128 };
        vertexBuffer = new DynamicVertexBuffer(device, vertexParts, 4096, BufferUsage.WriteOnly);
        indexBuffer = new DynamicIndexBuffer(device, IndexElementSize.ThirtyTwoBits, 8192, BufferUsage.WriteOnly);
    }

    public GraphicsDevice Device { get; }

    private Vector2 TargetSize => target is null
        ? new Vector2(Device.PresentationParameters.BackBufferWidth, Device.PresentationParameters.BackBufferHeight)
        : new Vector2(target.Width, target.Height);

    // ---- where it draws

    /// <summary>The cameras from now on draw the player's picture.</summary>
    public void BeginScreen(RenderTexture? picture)
    {
        Device.PresentationParameters.RenderTargetUsage = RenderTargetUsage.PreserveContents; // turning to a texture and back keeps the picture
        screen = picture.OrNone?.Target;
        Turn(screen);
        // Shapes count upwards from a stencil of 0, so it is emptied together with the colours.
        Device.Clear(ClearOptions.Target | ClearOptions.Stencil, Xna.Color.Black, 1, 0);
    }

    public void EndScreen() => Turn(screen = null);

    /// <summary>Back to the player's picture, or to the window between two frames.</summary>
    public void Return() => Turn(screen);

    /// <summary>Fills a texture with one colour.</summary>
    public void Clear(RenderTarget2D texture, Color color)
    {
        (RenderTarget2D? before, Viewport port, Xna.Rectangle cut) = (target, Device.Viewport, Device.ScissorRectangle);
        // Changing the target also resets the viewport and scissor rectangle, which is why both
        // are put back below.
        Turn(texture);
        Device.Clear(ClearOptions.Target | ClearOptions.Stencil, new Xna.Color(color.Premultiplied), 1, 0);
        Turn(before);
        Device.Viewport = port;
        Device.ScissorRectangle = cut;
    }

    /// <summary>Draws one picture over all of a texture.</summary>
    public void Cover(RenderTarget2D texture, in Paint paint)
    {
        (RenderTarget2D? before, Viewport port, Xna.Rectangle cut) = (target, Device.Viewport, Device.ScissorRectangle);
        (Xna.Matrix eye, Xna.Matrix lens, DepthStencilState stencil) = (plain.View, plain.Projection, Device.DepthStencilState);
        // Blend state and textures are not put back at the end, because Apply and Stencil set them
        // anew before their triangles are drawn.
        Turn(texture);
        for (int i = 0; i < 4; i++)
        {
            // Runs through upper left, lower left, upper right and lower right, the order a strip
            // needs. The picture follows Part, while the mask spans the whole texture.
            Vector2 at = new(i / 2, i % 2);
            Vector2 source = paint.Part.IsEmpty ? at : paint.Part.Min + at * paint.Part.Size;
            cover[i] = new Vertex(new Vector3(at.X * 2 - 1, 1 - at.Y * 2, 0.5f), uint.MaxValue, source, at);
        }
        See(Matrix4x4.Identity, Matrix4x4.Identity);
        Device.RasterizerState = clipped;
        Device.DepthStencilState = DepthStencilState.None;
        Device.ScissorRectangle = new Xna.Rectangle(0, 0, texture.Width, texture.Height);
        if (Apply(paint)) Device.DrawUserPrimitives(PrimitiveType.TriangleStrip, cover, 0, 2, vertexParts);
        Turn(before); // a texture may be drawn first in the middle of a camera's view: everything is put back
        See(eye, lens);
        Device.DepthStencilState = stencil;
        Device.Viewport = port;
        Device.ScissorRectangle = cut;
    }

    private void Turn(RenderTarget2D? texture)
    {
        // The target is set only if it changes, but the viewport is opened to the full size each
        // time. Callers with a smaller view must set theirs afterwards.
        if (!ReferenceEquals(texture, target)) Device.SetRenderTarget(texture);
        target = texture;
        Device.Viewport = new Viewport(0, 0, (int)TargetSize.X, (int)TargetSize.Y);
    }

    // ---- a camera's view

    /// <summary>Draws what a camera sees, or, without one, what lies over all cameras.</summary>
    public void Draw(DrawList list, Camera? camera)
    {
        Turn(camera.OrNone?.target.OrNone?.Target ?? screen);
        RenderTarget2D? wanted = target;
        Vector2 whole = wanted is null ? Screen.Size : TargetSize;
        Rect area = camera.OrNone?.area ?? new Rect(0, 0, 1, 1);
        // The area is a share of the target, counted from the bottom: at a height of 600 pixels,
        // (0, 0, 1, 0.5) becomes the rows from 300 to 600 below the top.
        view = PixelsOf(new Rect(area.X * whole.X, area.Y * whole.Y, area.Width * whole.X, area.Height * whole.Y));
        Matrix4x4 eye = camera.OrNone?.View ?? Matrix4x4.Identity;
        // Without a camera, one unit is one pixel of the screen, counted from its lower left.
        Matrix4x4 lens = camera.OrNone?.Projection ?? Matrix4x4.CreateOrthographicOffCenter(0, Screen.Width, 0, Screen.Height, -10000, 10000);

        ReadOnlySpan<int> order = list.Sort();
        if (order.Length > 0)
        {
            // Comes before the upload because effects still move points here. They may also draw
            // textures of their own, so the target is set again afterwards.
            Finish(list, order, eye * lens);
            Upload(list, order);
            Turn(wanted);
        }
        Device.Viewport = new Viewport(view);
        if (camera.OrNone?.background is { } background) Device.Clear(ClearOptions.Target, new Xna.Color(background.Premultiplied), 1, 0);
        if (order.Length > 0) DrawRuns(list, order, eye, lens);
    }

    /// <summary>Lets effects move the points of what wears them and make their own textures.</summary>
    private void Finish(DrawList list, ReadOnlySpan<int> order, in Matrix4x4 toView)
    {
        Material? material = null;
        Texture? picture = null;
        if (shapeReaches.Length < list.Shapes.Length) shapeReaches = new Xna.Rectangle[list.Shapes.Length * 2];
        Array.Clear(shapeReaches);
        foreach (int place in order)
        {
            ref readonly Piece piece = ref list.Pieces[place];
            // Prepares once for each run of equal material and picture, so a material that comes
            // back later in the order is prepared again.
            if (!ReferenceEquals(piece.Material, material) || !ReferenceEquals(piece.Picture, picture))
            {
                (material, picture) = (piece.Material, piece.Picture);
                material.Effect.Prepare(material, material.Texture.OrNone ?? picture);
            }
            // Points are moved before they are measured below, or the reach would belong to their
            // old places.
            if (material.Effect.PlacesPoints) material.Effect.Place(material, list.PointsOf(piece), list.Camera);
            if (ReferenceEquals(material, Material.SheetEnd)) PlaceSheet(list.PointsOf(piece), toView);
            int shape = list.Limits[piece.Limit].Shape;
            if (shape == 0 || piece.PointCount == 0) continue;
            Xna.Rectangle reach = ReachOf(list.PointsOf(piece), toView);
            // An outer shape has to be drawn wherever something within an inner one is, so the
            // reach widens the whole chain. The first reach is taken as it is: a union with the
            // empty rectangle would stretch to the corner at (0, 0).
            for (; shape != 0; shape = list.Shapes[shape].Outer)
                shapeReaches[shape] = shapeReaches[shape].IsEmpty ? reach : Xna.Rectangle.Union(shapeReaches[shape], reach);
        }
    }

    /// <summary>The pixels among which these points lie; all of the view if one is behind the eye.</summary>
    private Xna.Rectangle ReachOf(ReadOnlySpan<Vertex> points, in Matrix4x4 toView)
    {
        // The box starts inside out, so the first point sets both of its ends.
        Vector2 low = Vector2.One, high = -Vector2.One;
        foreach (ref readonly Vertex point in points)
        {
            Vector4 seen = Vector4.Transform(point.Position, toView);
            // Dividing by such a W would mirror the point or fail to place it, so the largest
            // possible reach is given.
            if (seen.W <= 0) return view;
            Vector2 at = Vector2.Clamp(new Vector2(seen.X, -seen.Y) / seen.W, -Vector2.One, Vector2.One);
            (low, high) = (Vector2.Min(low, at), Vector2.Max(high, at));
        }
        Vector2 size = new(view.Width, view.Height);
        (low, high) = ((low + Vector2.One) / 2 * size, (high + Vector2.One) / 2 * size);
        // Rounded outwards, so that pixels touched only in part count too: 10.4 to 19.2 becomes 10
        // to 20.
        int left = (int)low.X, top = (int)low.Y;
        return new Xna.Rectangle(view.X + left, view.Y + top, (int)MathF.Ceiling(high.X) - left, (int)MathF.Ceiling(high.Y) - top);
    }

    private void Upload(DrawList list, ReadOnlySpan<int> order)
    {
        int count = 0, needed = list.CornerCount;
        if (sorted.Length < needed) sorted = new int[list.Corners.Length];
        // Laid end to end in drawing order, each run is one unbroken range, which DrawRuns finds
        // by adding up corner counts over the same order.
        foreach (int place in order) Append(list, list.Pieces[place], ref count);
        if (shapeCorners.Length < list.Shapes.Length) shapeCorners = new int[list.Shapes.Length * 2];
        // Shape 0 means none. The others go behind the pieces, since Stencil draws them apart from
        // the runs, once on entering and again on leaving.
        for (int i = 1; i < list.Shapes.Length; i++)
        {
            shapeCorners[i] = count;
            Append(list, list.Pieces[list.Shapes[i].Piece], ref count);
        }
        // The buffers are replaced only by larger ones. Corners count from the start of the list's
        // points, so the points go up as one block and the draw calls use 0 as their base.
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
    }

    private void Append(DrawList list, in Piece piece, ref int count)
    {
        list.Corners.AsSpan(piece.FirstCorner, piece.CornerCount).CopyTo(sorted.AsSpan(count));
        count += piece.CornerCount;
    }

    private void DrawRuns(DrawList list, ReadOnlySpan<int> order, in Matrix4x4 eye, in Matrix4x4 lens)
    {
        See(eye, lens);
        Device.SetVertexBuffer(vertexBuffer);
        Device.Indices = indexBuffer;
        Device.RasterizerState = clipped;
        // No limit is numbered -1, so the first piece sets its own. The run that is closed before
        // it has no corners and draws nothing.
        int first = 0, count = 0, limit = -1;
        Material? material = null;
        Texture? picture = null;
        foreach (int place in order)
        {
            ref readonly Piece piece = ref list.Pieces[place];
            Texture? own = piece.Material.Texture.OrNone ?? piece.Picture;
            if (!ReferenceEquals(piece.Material, material) || !ReferenceEquals(own, picture) || piece.Limit != limit)
            {
                // The finished run has to go out before a sheet or a limit changes the state it
                // was meant for.
                DrawRun(material, picture, new Triangles(first, count));
                (material, picture, first, count) = (piece.Material, own, first + count, 0);
                RenderTexture? sheet = null;
                if (ReferenceEquals(material, Material.SheetBegin)) BeginSheet(list);
                else if (ReferenceEquals(material, Material.SheetEnd)) sheet = EndSheet(list);
                if (piece.Limit != limit) Confine(list, limit = piece.Limit);
                if (sheet.IsAlive) // its texture is the shape through which the sheet is seen
                {
                    // With the material emptied, the next piece is sure to begin a new run, and
                    // first skips the corners drawn here.
                    Draw(new Paint { Picture = sheet, Mask = own, Tint = Color.White }, new Triangles(first, piece.CornerCount));
                    (material, first) = (null, first + piece.CornerCount);
                    continue;
                }
            }
            count += piece.CornerCount;
        }
        DrawRun(material, picture, new Triangles(first, count));
        // Shapes still entered are left now, while their corners are in the buffers: the next
        // upload replaces these.
        Confine(list, 0);
    }

    private void DrawRun(Material? material, Texture? picture, Triangles triangles)
    {
        if (triangles.CornerCount == 0 || !material.IsAlive) return;
        // Nobody sees what lies behind the cover: its pictures may arrive one by one, and the cover moves on. While the game stands still, none does.
        if (Assets.IsScreenCovered && !Run.Options.IsStepped && !GameLoop.IsMinimised && picture.IsAlive && picture.IsOnItsWay) return;
        material.Effect.Draw(this, material, picture, triangles);
    }

    /// <summary>Draws triangles of the current camera.</summary>
    public void Draw(in Paint paint, Triangles triangles)
    {
        if (Apply(paint)) Device.DrawIndexedPrimitives(PrimitiveType.TriangleList, 0, triangles.FirstCorner, triangles.CornerCount / 3);
    }

    /// <summary>
    /// Sets everything a draw call needs except target, camera, stencil and scissor. Callers must
    /// not draw if it returns false.
    /// </summary>
    private bool Apply(in Paint paint)
    {
        if (!paint.Picture.IsAlive) return false;
        // Both textures are fetched before any state is set, so whatever fetching does to the
        // device is overwritten below.
        Texture2D picture = paint.Picture.OnCard;
        Texture2D? mask = paint.Mask.OrNone?.OnCard;
        Device.BlendState = blends[(int)paint.Blend];
        Xna.Vector3 tint = new(paint.Tint.R, paint.Tint.G, paint.Tint.B);
        if (mask is null)
        {
            plain.DiffuseColor = tint;
            plain.Alpha = paint.Tint.A;
            plain.FogEnabled = paint.Share > 0;
            if (paint.Share > 0)
            {
                // The fog's strength is FAR / (FAR - FogEnd) for points near the eye, compared
                // with FAR. A share of 0.25 gives an end of -3 FAR, hence FAR / 4 FAR = 0.25; a
                // share of 1 gives an end of 0 and full fog.
                plain.FogEnd = FAR * (1 - 1 / paint.Share);
                plain.FogColor = new Xna.Vector3(paint.Towards.R, paint.Towards.G, paint.Towards.B);
            }
            plain.CurrentTechnique.Passes[0].Apply();
            Device.Textures[1] = null; // or its sampler would also hold for the picture, if that was the last mask
        }
        else
        {
            masked.DiffuseColor = tint * 0.5f; // the effect doubles colours
            masked.Alpha = paint.Tint.A;
            masked.CurrentTechnique.Passes[0].Apply();
            Device.Textures[1] = mask;
            Device.SamplerStates[1] = paint.Mask!.IsSharp ? SamplerState.PointClamp : SamplerState.LinearClamp;
        }
        Device.Textures[0] = picture; // after Apply, which empties it
        Device.SamplerStates[0] = paint.Picture.IsSharp ? paint.IsTiled ? SamplerState.PointWrap : SamplerState.PointClamp
            : paint.IsTiled ? SamplerState.LinearWrap : clear;
        return true;
    }

    private void See(Xna.Matrix eye, Xna.Matrix lens)
    {
        // The effects must agree, or the outline of a shape would miss what it confines. No world
        // matrix is set, as renderers hand over points in world space.
        plain.View = masked.View = outline.View = eye;
        plain.Projection = masked.Projection = outline.Projection = lens;
    }

    // ---- limits

    private void Confine(DrawList list, int limit)
    {
        // Leaves shapes until the current one encloses the wanted one or is it, then enters the
        // rest. From shape 3 to shape 2, both within shape 1, it leaves 3, stays in 1 and enters
        // 2.
        Limit wanted = list.Limits[limit];
        while (inside != 0 && !IsWithin(list, wanted.Shape, inside)) Leave(list);
        Enter(list, wanted.Shape);
        // Stencil and scissor are set last, because entering and leaving shapes use their own.
        Device.DepthStencilState = inside == 0 ? DepthStencilState.None : within[list.Shapes[inside].Level];
        Device.ScissorRectangle = wanted.Clip is { } clip ? Xna.Rectangle.Intersect(view, PixelsOf(clip)) : view;
    }

    private static bool IsWithin(DrawList list, int shape, int outer)
    {
        while (shape != 0 && shape != outer) shape = list.Shapes[shape].Outer;
        // A shape counts as within itself, so staying in the same one leaves nothing.
        return shape == outer;
    }

    private void Enter(DrawList list, int shape)
    {
        // The recursion ends here, so the current shape must lie on the chain outwards from the
        // wanted one; the loop in Confine sees to that.
        if (shape == inside) return;
        Enter(list, list.Shapes[shape].Outer);
        // Raises pixels that stand at the outer shape's level, so a shape's own level has to be
        // one more than that. Overlapping triangles count once: a pixel raised from 1 to 2 no
        // longer passes the test for 1.
        Stencil(list, shape, entering[list.Shapes[inside].Level]);
        inside = shape;
    }

    private void Leave(DrawList list)
    {
        // Draws the same triangles within the same reach as on entering, so exactly the pixels
        // that were raised are lowered again.
        Stencil(list, inside, leaving[list.Shapes[inside].Level]);
        inside = list.Shapes[inside].Outer;
    }

    private void Stencil(DrawList list, int shape, DepthStencilState change)
    {
        Piece piece = list.Pieces[list.Shapes[shape].Piece];
        // A shape without a texture marks no pixels.
        if (piece.Material.Texture.OrNone is not { } picture) return;
        Texture2D onCard = picture.OnCard;
        // Empty if nothing is seen through the shape, and then no pixel is touched.
        Device.ScissorRectangle = shapeReaches[shape];
        Device.DepthStencilState = change;
        Device.BlendState = unseen;
        // The alpha test drops pixels below 128 of 255, so the picture's own outline cuts the
        // shape, with hard edges. Only the stencil changes, as no colour is written.
        outline.CurrentTechnique.Passes[0].Apply();
        Device.Textures[0] = onCard;
        Device.SamplerStates[0] = SamplerState.LinearClamp;
        Device.DrawIndexedPrimitives(PrimitiveType.TriangleList, 0, shapeCorners[shape], piece.CornerCount / 3);
    }

    /// <summary>In the card's count, which begins at the top.</summary>
    private Xna.Rectangle PixelsOf(Rect area)
    {
        float height = TargetSize.Y;
        // Edges are rounded, not sizes, so neighbours meet without a gap: areas that touch at
        // 400.5 both put that edge at 400.
        int left = (int)MathF.Round(area.X), right = (int)MathF.Round(area.X + area.Width);
        int top = (int)MathF.Round(height - area.Y - area.Height), bottom = (int)MathF.Round(height - area.Y);
        return new Xna.Rectangle(left, top, right - left, bottom - top);
    }

    // ---- sheets

    /// <summary>What follows is drawn onto an empty sheet as large as the picture below it.</summary>
    private void BeginSheet(DrawList list)
    {
        while (inside != 0) Leave(list);
        // The stencil counts belong to the old target, so its shapes had to be left before this. A
        // null here is the window.
        below.Push(target);
        Vector2 size = TargetSize;
        if (sheets.Count < below.Count) sheets.Add(new RenderTexture((int)size.X, (int)size.Y));
        RenderTexture sheet = sheets[below.Count - 1];
        // A sheet is kept as long as its size fits. Since it is as large as the target, view holds
        // for both.
        if (sheet.Size != size)
        {
            sheet.Release();
            sheet = sheets[below.Count - 1] = new RenderTexture((int)size.X, (int)size.Y);
        }
        Clear(sheet.Target, Color.Clear);
        Turn(sheet.Target);
        Device.Viewport = new Viewport(view);
        Device.ScissorRectangle = view;
    }

    private RenderTexture EndSheet(DrawList list)
    {
        while (inside != 0) Leave(list);
        // Comes after the shapes are left, whose counts are in the sheet's own stencil.
        Turn(below.Pop());
        Device.Viewport = new Viewport(view);
        Device.ScissorRectangle = view;
        // The pop has already lowered the count, so it is the index of the sheet just closed: with
        // one open, sheets[0].
        return sheets[below.Count];
    }

    /// <summary>The points of a sheet's shape show what lies right there on the sheet.</summary>
    private void PlaceSheet(Span<Vertex> points, in Matrix4x4 toView)
    {
        foreach (ref Vertex point in points)
        {
            Vector4 seen = Vector4.Transform(point.Position, toView);
            // From the range -1 to 1, upwards, to 0 to 1, downwards. With a view of 400 by 300 at
            // (400, 0) on a target of 800 by 600, its middle is pixel (600, 150) and so (0.75,
            // 0.25) on the sheet.
            Vector2 part = new(seen.X / seen.W / 2 + 0.5f, 0.5f - seen.Y / seen.W / 2);
            point.Picture = (new Vector2(view.X, view.Y) + part * new Vector2(view.Width, view.Height)) / TargetSize;
        }
    }

    /// <summary>
    /// Treats alpha like the colours, which keeps premultiplied pixels consistent on textures that
    /// are drawn again later.
    /// </summary>
    private static BlendState Mix(CardBlend source, CardBlend destination) => new()
    {
        ColorSourceBlend = source,
        AlphaSourceBlend = source,
        ColorDestinationBlend = destination,
        AlphaDestinationBlend = destination,
    };

    /// <summary>
    /// The place in the array is the level that is compared. Pixels at another level fail the test
    /// and keep their value, as Keep is the default for failing.
    /// </summary>
    private static DepthStencilState[] Levels(StencilOperation whereEqual) => [.. Enumerable.Range(0, MOST_SHAPES).Select(level => new DepthStencilState
    {
        DepthBufferEnable = false,
        StencilEnable = true,
        ReferenceStencil = level,
        StencilFunction = CompareFunction.Equal,
        StencilPass = whereEqual,
    })];
}
