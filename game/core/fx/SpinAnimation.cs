/// <summary>Turns something slowly and for ever.</summary>
public sealed class SpinAnimation : Component
{
    /// <summary>Seconds for once around.</summary>
    private const float ROUND_TIME = 40;

    /// <summary>Its own object unless set.</summary>
    public SceneObject? objectToSpin;

    public override void OnStarted() => Tween.Turn((objectToSpin.OrNone ?? Object).Transform, -360, ROUND_TIME).Repeat();
}
