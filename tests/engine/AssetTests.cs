/*
 * Checks that a resource tied to an asset with Assets.Hold is disposed once the asset is
 * unreachable, but not before the screen is covered.
 */
using System.Runtime.CompilerServices;

namespace Tests;

public sealed class AssetTests
{
    private sealed class Balloon : Asset;
    private sealed class Air : IDisposable
    {
        public bool IsOut { get; private set; }
        public void Dispose() => IsOut = true;
    }

    [Fact]
    public void What_nobody_refers_to_goes_behind_the_next_cover()
    {
        Run.Begin(new RunOptions { IsStepped = true });
        Balloon held = new();
        Air heldAir = new(), looseAir = Blow();
        Assets.Hold(held, heldAir);

        IOperation asked = Assets.ReleaseUnused();
        GameLoop.Step(0.02);
        Assert.True(asked.IsDone);
        Assert.False(looseAir.IsOut); // somebody might see the game stand still

        Assets.IsScreenCovered = true;
        GameLoop.Step(0.02);
        Assert.Equal((true, false), (looseAir.IsOut, heldAir.IsOut));
        // Keeps the asset reachable up to here; otherwise the collector could take it earlier and
        // heldAir would be let out too.
        GC.KeepAlive(held);
    }

    /// <summary>
    /// Inlined, the balloon's reference could linger in the test's own frame and keep it alive.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static Air Blow()
    {
        Air air = new();
        Assets.Hold(new Balloon(), air);
        return air;
    }
}
