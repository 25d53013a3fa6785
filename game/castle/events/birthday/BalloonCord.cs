/// <summary>Stretches from a balloon to where its bunch is tied.</summary>
public sealed class BalloonCord : Component
{
    /// <summary>Of its picture, in units.</summary>
    public float length = 2;

    public override void OnLateFrame()
    {
        Transform balloon = Transform.Parent!;
        Vector3 way = balloon.ToLocal(balloon.Parent!.WorldPosition) - Transform.LocalPosition;
        Transform.LocalAngles = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(way.X, -way.Y)));
        Transform.LocalScale = new Vector3(1, MathF.Sqrt(way.X * way.X + way.Y * way.Y) / length, 1);
    }
}
