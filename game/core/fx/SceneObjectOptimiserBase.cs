/// <summary>Knows whether its object is in the room's view or near it, for effects that need not run elsewhere.</summary>
public abstract class SceneObjectOptimiserBase : Component
{
    /// <summary>The share of half the view that still counts beside it.</summary>
    private const float VISIBILITY_MULTIPLIER = 0.5f;

    /// <summary>How far it reaches to either side of its place, which may be its corner.</summary>
    protected float leftEnd, rightEnd;

    protected bool InCameraView { get; private set; }

    public override void OnFrame()
    {
        if (Camera.Main is not { } camera) return;
        float half = camera.HalfHeight(Position.Z - camera.Position.Z) * camera.Aspect, way = Position.X - camera.Position.X;
        InCameraView = MathF.Abs(way) < half * (1 + VISIBILITY_MULTIPLIER) || way + leftEnd < half && way + rightEnd > -half;
    }
}

/// <summary>Lets particles play only where they can be seen.</summary>
public sealed class ParticleSystemOptimiser : SceneObjectOptimiserBase
{
    public ParticleSystem particles = null!;

    public override void OnFrame()
    {
        base.OnFrame();
        if (InCameraView && !particles.IsEmitting) particles.Play();
        else if (!InCameraView && particles.IsEmitting) particles.Stop();
    }
}
