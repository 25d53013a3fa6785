/// <summary>Makes every move of another thing, larger or smaller: a cloud's shadow goes with its cloud.</summary>
[StepOrder(1000)] // after that one has moved
public sealed class MirrorTargetMovement : Component
{
    public Transform? target;
    /// <summary>The share of its way; below 0 it goes the other way.</summary>
    public float weight = 1;

    private Vector3 lastTargetPosition;

    public override void OnCreated()
    {
        if (target.IsAlive) lastTargetPosition = target.WorldPosition;
    }

    public override void OnLateFrame()
    {
        if (!target.IsAlive || target.WorldPosition == lastTargetPosition) return;
        Position += (target.WorldPosition - lastTargetPosition) * weight;
        lastTargetPosition = target.WorldPosition;
    }
}
