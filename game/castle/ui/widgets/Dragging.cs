/// <summary>Pulls a thing along below a finger, at the depth in which it lives.</summary>
public sealed class Dragging : Component
{
    public SpringJoint joint = null!;
    /// <summary>How deep in the room.</summary>
    public float z;

    private KamoTouch? touch;

    public bool isDragging => touch is not null;

    public void dragObject(Body3 _rigidBody, KamoTouch _touch) => (joint.body, touch) = (_rigidBody, _touch);
    public void stopDragging() => (joint.body, touch) = (null, null);

    public override void OnFrame()
    {
        if (touch is null || Camera.Main is not { } camera) return;
        Vector3 point = camera.ScreenToWorld(touch.ScreenPos, 0), forward = camera.Transform.Forward;
        Position = point - (point.Z - z) / forward.Z * forward;
    }
}
