/// <summary>What stands nearer to the viewer is larger.</summary>
public sealed class ScaleByZ : Component
{
    private const float OFFSET_STEP = 0.0001f;

    private sealed class State
    {
        public int Offset;
    }

    private static readonly PerRun<State> state = new();

    public bool ignoreScaleByZ;
    public float scaleMultiplier = 1;
    /// <summary>Puts it a hair behind the one before it, so that no two of a kind share a depth.</summary>
    public bool incrementOffset;

    /// <summary>The highlight that swells it now.</summary>
    [NotData] public HoverFeedback? activeFeedback;

    public static float ScaleAtZ(float z) => 1 - z / 40;

    /// <summary>A new room counts anew.</summary>
    public static void ResetOffsets() => state.Value.Offset = 0;

    public override void OnCreated() => Apply();

    public override void OnStarted()
    {
        if (incrementOffset) Transform.LocalPosition += new Vector3(0, 0, state.Value.Offset++ * OFFSET_STEP);
    }

    public override void OnFrame() => Apply();

    private void Apply() => Transform.LocalScale = new Vector3(ignoreScaleByZ ? scaleMultiplier : scaleMultiplier * ScaleAtZ(Position.Z));
}
