/// <summary>Lets its object beat once whenever it is asked to, and remembers a few more beats that are asked for meanwhile.</summary>
public sealed class PulsateEffect : Component
{
    private const int MOST_PENDING = 3;

    public float pulseDuration = 0.5f, pulseScale = 1.2f;

    private CustomTweenManager beats = null!;
    private Action goOn = null!;
    private Vector3 initialScale;
    private int pulsationCount;
    private bool isPulsating;

    public override void OnCreated()
    {
        initialScale = Transform.LocalScale;
        goOn = GoOn;
        beats = Object.AddComponent<CustomTweenManager>();
    }

    public void Pulsate()
    {
        if (isPulsating) pulsationCount = Math.Min(pulsationCount + 1, MOST_PENDING);
        else Beat();
    }

    private void Beat()
    {
        isPulsating = true;
        Transform.LocalScale = initialScale; // a beat that somebody cut short left it in between
        beats.AddTween(Tween.Scale(Transform, initialScale * pulseScale, pulseDuration / 2).With(Ease.InOutSine).PingPong(1), goOn);
    }

    private void GoOn()
    {
        isPulsating = pulsationCount > 0;
        if (!isPulsating) return;
        pulsationCount--;
        Beat();
    }
}
