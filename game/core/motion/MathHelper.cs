/// <summary>Small reckonings that many things of the game share.</summary>
public static class MathHelper
{
    /// <summary>A place on the way of a hop: the straight way, raised by the height in its middle. Past its end it goes on falling.</summary>
    public static Vector3 Parabola(Vector3 start, Vector3 end, float height, float t) =>
        Vector3.Lerp(start, end, Math.Clamp(t, 0, 1)) + new Vector3(0, ParabolaHelper(t, height), 0);

    /// <summary>How high an arc is at a place between 0 and 1.</summary>
    public static float ParabolaHelper(float x, float height) => 4 * height * x * (1 - x);

    /// <param name="areaBounds">The lower and the upper bound; both belong to the area.</param>
    public static bool IsInAreaBounds(Vector2 areaBounds, float pos) => pos >= areaBounds.X && pos <= areaBounds.Y;

    /// <summary>Says a value of one scale in another: 1 and 2 are its ends.</summary>
    public static float Remap(float value, float from1, float to1, float from2, float to2) => (value - from1) / (to1 - from1) * (to2 - from2) + from2;

    public static bool EqualsFloat(float _value, float _compareValue, float _precision) => MathF.Abs(_value - _compareValue) < _precision;
}
