namespace Engine;

/// <summary>
/// Follows a target as if held by a damped spring: gently off, gently in, without swinging, alike at every frame rate.
/// The caller keeps the velocity between the frames. What it follows is really reached in the end.
/// </summary>
public static class Smooth
{
    private const float NEAR = 1e-4f;

    /// <param name="time">About how many seconds it takes.</param>
    public static float Follow(float value, float target, ref float velocity, float time) => Follow(value, target, ref velocity, time, Clock.FrameTime);

    /// <param name="time">About how many seconds it takes.</param>
    /// <param name="passed">Seconds since the last call, where that is not the frame's time.</param>
    public static float Follow(float value, float target, ref float velocity, float time, float passed)
    {
        if (time > 0)
        {
            float pull = 2 / time, away = value - target, push = (velocity + pull * away) * passed, decay = MathF.Exp(-pull * passed);
            float left = (away + push) * decay;
            velocity = (velocity - pull * push) * decay;
            float near = NEAR + MathF.Abs(target) * 1.2e-7f / MathF.Max(pull * passed, 0.01f); // large numbers cannot take the last small steps
            bool hasArrived = MathF.Abs(left) < near && MathF.Abs(velocity) * time < 4 * near, hasPassed = left * away < 0;
            if (!hasArrived && !hasPassed) return target + left;
        }
        velocity = 0;
        return target;
    }

    public static Vector2 Follow(Vector2 value, Vector2 target, ref Vector2 velocity, float time) => new(
        Follow(value.X, target.X, ref velocity.X, time),
        Follow(value.Y, target.Y, ref velocity.Y, time));

    public static Vector3 Follow(Vector3 value, Vector3 target, ref Vector3 velocity, float time) => new(
        Follow(value.X, target.X, ref velocity.X, time),
        Follow(value.Y, target.Y, ref velocity.Y, time),
        Follow(value.Z, target.Z, ref velocity.Z, time));

    /// <summary>Turns the short way round. All in degrees.</summary>
    public static float FollowAngle(float angle, float target, ref float velocity, float time)
    {
        float nearest = angle + Angles.Between(angle, target);
        float turned = Follow(angle, nearest, ref velocity, time);
        return turned == nearest ? target : turned;
    }
}
