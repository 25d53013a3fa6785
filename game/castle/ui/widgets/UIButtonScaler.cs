/// <summary>Gives a button a spring under the finger, and a breath while nobody touches it.</summary>
public sealed class UIButtonScaler : Component, IPointerDown, IPointerUp
{
    /// <summary>What moves; its own object unless set.</summary>
    public Transform? activeTransform;
    public float ScaleTime = 0.15f, ScaleMin = 0.8f, ScaleMax = 1;
    /// <summary>Each axis has a size of its own.</summary>
    public bool separate;
    public Vector3 ScaleMinVec = new(0.85f, 0.85f, 1), ScaleMaxVec = Vector3.One;
    public bool idleAnimationEnabled, clickAnimationEnabled = true;
    public float idleAnimationTime = 0.7f, idleScaleMin = 0.9f;
    /// <summary>Tells listeners which of several buttons it was.</summary>
    public int indexForEvent = -1;

    private Tween activeTween;
    private bool isHeld;

    public event Action<int>? OnAnimateIn, OnAnimateOut;

    private Transform Moved => activeTransform.OrNone ?? Transform;
    private Vector3 Rest => separate ? ScaleMaxVec : new Vector3(ScaleMax);
    private Vector3 Pressed => separate ? ScaleMinVec : new Vector3(ScaleMin);

    public override void OnCreated() => Breathe();

    public override void OnDisabled()
    {
        if (!isHeld) return; // or nobody would tell it that the finger is gone
        isHeld = false;
        Stop();
        Breathe();
    }

    public void OnPointerDown(Pointer pointer)
    {
        if (!clickAnimationEnabled) return;
        isHeld = true;
        OnAnimateIn?.Invoke(indexForEvent);
        Stop();
        activeTween = Tween.Scale(Moved, Pressed, ScaleTime).With(Ease.OutBack);
    }

    public void OnPointerUp(Pointer pointer)
    {
        isHeld = false;
        if (clickAnimationEnabled) Release(Breathe);
    }

    public void EnableScaling(bool _isEnabled)
    {
        clickAnimationEnabled = _isEnabled;
        if (!_isEnabled) Release(null);
    }

    public void DisableIdleAnimation()
    {
        idleAnimationEnabled = false;
        Stop();
    }

    public void SetIndex(int _index) => indexForEvent = _index;

    private void Breathe()
    {
        if (!idleAnimationEnabled) return;
        Stop();
        activeTween = Tween.Scale(Moved, idleScaleMin, idleAnimationTime).With(Ease.InOutSine).PingPong();
    }

    private void Release(Action? then)
    {
        activeTween.Cancel();
        activeTween = Tween.Scale(Moved, Rest, ScaleTime).With(Ease.OutBack).OnComplete(() =>
        {
            then?.Invoke();
            OnAnimateOut?.Invoke(indexForEvent);
        });
    }

    private void Stop()
    {
        activeTween.Cancel();
        Moved.LocalScale = Rest;
    }
}
