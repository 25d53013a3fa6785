using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>
/// Holds the game back while the graphics card is several frames behind. Without that a slow card would gather more and more of them:
/// they keep their memory, answer fingers late, and the next picture that is brought to the card waits until all of them are drawn.
/// </summary>
/// <param name="most">So many frames may wait to be drawn.</param>
[OutsideGame]
internal sealed class FramesAhead(GraphicsDevice device, int most)
{
    private static readonly TimeSpan pause = TimeSpan.FromMilliseconds(1);
    /// <summary>So many pauses, and the game goes on all the same: a card that was taken away never answers.</summary>
    private const int PATIENCE = 1000;

    private readonly OcclusionQuery?[] ends = new OcclusionQuery?[most];
    private int next;

    /// <summary>Before a frame.</summary>
    public void Wait()
    {
        for (int i = 0; i < PATIENCE && ends[next] is { IsComplete: false }; i++) Thread.Sleep(pause);
    }

    /// <summary>After its drawing. The card passes this mark when it has done all that came before.</summary>
    public void Mark()
    {
        OcclusionQuery end = ends[next] ??= new OcclusionQuery(device);
        end.Begin();
        end.End();
        next = (next + 1) % most;
    }
}
