/// <summary>A piece of ground with what drifts over it.</summary>
public sealed class RunnerChunk : Component
{
    private const float ENABLE_PARALLAX_OFFSET = 25;

    public string chunkName = "";
    public ActType actType;
    /// <summary>Its width in world units.</summary>
    public int chunkSize = 10;
    public List<RunnerBackgroundParallax> runnerBackgroundParallaxes = [];

    private float currentAlwaysMovingGOPositionX;

    public string ChunkName => chunkName;
    public int ChunkSize => chunkSize;
    /// <summary>Once it lies to the left of this it is put away.</summary>
    public float? DisableAfterXDistance { get; set; }

    /// <summary>How far the run has come. What is near it drifts.</summary>
    public float CurrentAlwaysMovingGOPositionX
    {
        get => currentAlwaysMovingGOPositionX;
        set
        {
            currentAlwaysMovingGOPositionX = value;
            if (MathF.Abs(Position.X - value) < ENABLE_PARALLAX_OFFSET) SetParallax(true);
        }
    }

    public override void OnCreated() => Object.Name = $"[{actType}] {chunkName}";

    public override void OnFixedStep()
    {
        if (Position.X < DisableAfterXDistance) Object.Active = false;
    }

    public void SetParallax(bool isEnabled)
    {
        foreach (RunnerBackgroundParallax layer in runnerBackgroundParallaxes) layer.IsParallaxEnabled = isEnabled;
    }

    public void ResetParallax()
    {
        foreach (RunnerBackgroundParallax layer in runnerBackgroundParallaxes) layer.ResetPosition();
    }
}
