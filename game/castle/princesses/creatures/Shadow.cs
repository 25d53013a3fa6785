/// <summary>The shadow that stays on the floor under a creature and shrinks as the creature rises.</summary>
public sealed class Shadow : Component
{
    /// <summary>From this height on there is none.</summary>
    private const float HIGHEST = 3;

    public Transform target = null!;
    public float yOffset, zOffset;

    private Vector3 startScale;

    public void Enable(bool state) => Object.Active = state;

    public override void OnCreated() => startScale = Transform.LocalScale;

    public override void OnLateFrame()
    {
        Vector3 above = target.WorldPosition;
        float floor = RoomBase.GetYFromZ(above.Z) + yOffset;
        Position = new Vector3(above.X, floor, above.Z + zOffset);
        Transform.WorldRotation = Quaternion.Identity;
        Transform.LocalScale = startScale * (1 - Math.Clamp((above.Y - floor) / HIGHEST, 0, 1));
    }
}
