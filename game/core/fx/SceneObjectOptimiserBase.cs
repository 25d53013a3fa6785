/// <summary>Knows whether its object is in the room's view or near it, for effects that need not run elsewhere.</summary>
public abstract class SceneObjectOptimiserBase : Component
{
    /// <summary>The share of half the view that still counts beside it.</summary>
    private const float VISIBILITY_MULTIPLIER = 0.5f;

    protected bool InCameraView { get; private set; }

    public override void OnFrame()
    {
        if (Camera.Main is not { } camera) return;
        float reach = camera.HalfHeight(Position.Z - camera.Position.Z) * camera.Aspect * (1 + VISIBILITY_MULTIPLIER);
        InCameraView = MathF.Abs(Position.X - camera.Position.X) < reach;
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
