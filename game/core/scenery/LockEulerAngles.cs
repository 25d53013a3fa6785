/// <summary>Hangs upright, however that turns on which it hangs.</summary>
public sealed class LockEulerAngles : Component
{
    public override void OnLateFrame() => Transform.WorldRotation = Quaternion.Identity;
}
