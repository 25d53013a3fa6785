using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>
/// A graphics driver prepares each way of drawing when that first comes up, and some take as long for it as a frame or two: the first
/// stroke of a brush would stick. So all of them come up beforehand, a few in each frame, with surfaces that have no size.
/// </summary>
internal sealed partial class Painter
{
    private readonly Vertex[] point = new Vertex[3];
    private IEnumerator<(RenderTexture? Onto, DepthStencilState Stencil, Paint Paint)>? rehearsal;

    /// <summary>Once a frame, for as long as it has time. The first picture comes first.</summary>
    public void Rehearse()
    {
        if (rehearsal is null) rehearsal = Ways().GetEnumerator();
        else
            while (rehearsal.MoveNext())
            {
                Try(rehearsal.Current.Onto, rehearsal.Current.Stencil, rehearsal.Current.Paint);
                if (FrameShare.IsLong) return;
            }
    }

    private IEnumerable<(RenderTexture? Onto, DepthStencilState Stencil, Paint Paint)> Ways()
    {
        const int POWER = 8, OTHER = 6; // pixels; drivers tell powers of two from other sizes
        RenderTexture sheet = new(OTHER, OTHER), mask = new(OTHER, OTHER);
        Texture[] pictures =
        [
            new(OTHER, OTHER) { HasSmallCopies = true }, new(POWER, OTHER) { HasSmallCopies = true },
            new(OTHER, POWER) { HasSmallCopies = true }, new(POWER, POWER) { HasSmallCopies = true },
            new RenderTexture(OTHER, OTHER), new RenderTexture(POWER, POWER),
        ];
        foreach (RenderTexture? onto in (RenderTexture?[])[null, sheet])
            foreach (DepthStencilState stencil in (DepthStencilState[])[DepthStencilState.None, within[1]])
            {
                foreach (Texture picture in pictures)
                {
                    yield return (onto, stencil, new Paint { Picture = picture });
                    yield return (onto, stencil, new Paint { Picture = picture, Mask = mask });
                }
                yield return (onto, stencil, new Paint { Picture = pictures[0], Share = 0.5f });
            }
        foreach (Blend blend in Enum.GetValues<Blend>()) yield return (sheet, DepthStencilState.None, new Paint { Picture = mask, Blend = blend });
        foreach (Texture shape in pictures[..2]) yield return (null, DepthStencilState.None, new Paint { Picture = mask, Mask = shape });
        foreach (Texture pattern in pictures[^2..]) yield return (sheet, DepthStencilState.None, new Paint { Picture = pattern, Mask = pictures[^1], IsTiled = true });
        foreach (Texture texture in (Texture[])[sheet, mask, .. pictures]) texture.Release();
    }

    private void Try(RenderTexture? onto, DepthStencilState stencil, in Paint paint)
    {
        Turn(onto.OrNone?.Target);
        See(Matrix4x4.Identity, Matrix4x4.Identity);
        Device.RasterizerState = clipped;
        Device.DepthStencilState = stencil;
        if (Apply(paint)) Device.DrawUserPrimitives(PrimitiveType.TriangleList, point, 0, 1, vertexParts);
        if (stencil.StencilEnable && !paint.Mask.IsAlive) // what confines comes up with it
            foreach (DepthStencilState change in (DepthStencilState[])[entering[0], leaving[1]])
            {
                Device.DepthStencilState = change;
                Device.BlendState = unseen;
                outline.CurrentTechnique.Passes[0].Apply();
                Device.Textures[0] = paint.Picture!.OnCard;
                Device.SamplerStates[0] = SamplerState.LinearClamp;
                Device.DrawUserPrimitives(PrimitiveType.TriangleList, point, 0, 1, vertexParts);
            }
        Turn(null);
    }
}
