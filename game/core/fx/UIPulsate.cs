/// <summary>Lets its object swell and shrink in time with the game.</summary>
public sealed class UIPulsate : Component
{
    /// <summary>Radians a second.</summary>
    public float frequency = 4;
    public float amplitude = 0.05f;

    public override void OnFrame() => Transform.LocalScale = new Vector3(1 + amplitude * MathF.Sin(frequency * Clock.GameTime));
}
