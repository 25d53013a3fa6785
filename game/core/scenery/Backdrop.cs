/// <summary>Scenery far behind the room: it moves past more slowly than what is near.</summary>
[StepOrder(1000)] // after the camera has moved
public sealed class Backdrop : Component
{
    /// <summary>How much of the camera's movement it seems to make: 0 for the stars, 1 for what stands in the room.</summary>
    public float share = 0.35f;

    private Vector3 home;

    public override void OnCreated() => home = Transform.LocalPosition;

    public override void OnLateFrame()
    {
        if (Camera.Main is not { } camera) return;
        Vector3 place = home with { X = home.X + camera.Position.X * (1 - share) };
        if (Transform.LocalPosition != place) Transform.LocalPosition = place;
    }
}
