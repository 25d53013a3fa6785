/// <summary>Lets something breathe for as long as it is there.</summary>
public sealed class PulsateAnimation : Component
{
    /// <summary>Its own object unless set.</summary>
    public Transform? objectToPulsate;
    /// <summary>Seconds of one way.</summary>
    public float time = 0.6f;
    public float scale = 1.1f;

    private Vector3 startScale;
    private Tween breath;

    private Transform Moved => objectToPulsate.OrNone ?? Transform;

    public override void OnEnabled()
    {
        startScale = Moved.LocalScale;
        breath = Tween.Scale(Moved, scale, time).With(Ease.InOutSine).PingPong();
    }

    public override void OnDisabled()
    {
        breath.Cancel();
        if (Moved.IsAlive) Moved.LocalScale = startScale;
    }
}
