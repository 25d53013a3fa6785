/// <summary>Rises along with something that climbs, and stays up when that comes down again.</summary>
[StepOrder(1000)] // after what climbs has moved
public sealed class VerticalParallax : Component
{
    public Transform target = null!;
    /// <summary>The share of its way.</summary>
    public float _rate = 0.5f;
    public float _offsetYBy;

    private float home;

    public override void OnCreated() => home = Transform.LocalPosition.Y;

    public override void OnLateFrame()
    {
        if (!target.IsAlive) return;
        float height = home + target.LocalPosition.Y * _rate + _offsetYBy;
        if (Transform.LocalPosition.Y < height) Transform.LocalPosition = Transform.LocalPosition with { Y = height };
    }
}
