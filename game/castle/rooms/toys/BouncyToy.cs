/// <summary>A toy that hops about on its place with whoever sits on it.</summary>
public sealed class BouncyToy : PlainToy
{
    private const float HOP_TIME = 0.62f, HEIGHT = 0.55f;
    /// <summary>How flat it gets on the floor, and for which part of a hop.</summary>
    private const float SQUASH = 0.16f, FLOOR_SHARE = 0.3f;

    /// <summary>The part that hops, held at its foot, with the seat on it.</summary>
    public Transform bouncing = null!;

    private float time;

    public override void OnFrame()
    {
        base.OnFrame();
        bool isUsed = state == EquippableMapObjectState.Equipped;
        if (!isUsed && time == 0) return;
        time += Clock.FrameTime / HOP_TIME;
        if (time >= 1) time = isUsed ? time % 1 : 0; // it ends on the floor
        float onFloor = MathF.Min(time / FLOOR_SHARE, 1), inAir = MathF.Max((time - FLOOR_SHARE) / (1 - FLOOR_SHARE), 0);
        float flat = SQUASH * MathF.Sin(MathF.PI * onFloor);
        bouncing.LocalScale = new Vector3(1 + flat, 1 - flat, 1);
        bouncing.LocalPosition = new Vector3(0, 4 * HEIGHT * inAir * (1 - inAir), 0);
    }
}
