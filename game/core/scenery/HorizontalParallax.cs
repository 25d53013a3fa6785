/// <summary>Goes along with the camera, or with something else: scenery that follows almost all the way seems far away.</summary>
[StepOrder(1000)] // after the camera has moved
public sealed class HorizontalParallax : Component
{
    /// <summary>The camera unless set.</summary>
    public Transform? target;
    /// <summary>The share of its way: 1 for the stars, 0 for what stands in the room.</summary>
    public float rate = 0.65f;

    private float home;

    public override void OnCreated()
    {
        home = Transform.LocalPosition.X;
        if (!target.IsAlive) target = Camera.Main.OrNone?.Transform;
    }

    public override void OnLateFrame()
    {
        if (!target.IsAlive) return;
        float x = home + target.WorldPosition.X * rate;
        if (Transform.LocalPosition.X != x) Transform.LocalPosition = Transform.LocalPosition with { X = x };
    }
}
