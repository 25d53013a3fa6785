/// <summary>A small picture of something that was picked up, on its way to where it counts.</summary>
public sealed class ImageVisualObjectRunner : Component
{
    private const float SCALE_TIME = 0.1f, MOVE_TIME = 0.7f;

    public Image image = null!;

    private Action? onComplete;

    public Sprite? CurrentSprite => image.Sprite;

    /// <param name="onComplete">Counts it, once, when it arrives or when nobody waits for it any longer.</param>
    public void Fly(Sprite? sprite, Vector3 from, Transform to, Action? onComplete)
    {
        this.onComplete = onComplete;
        image.Sprite = sprite;
        Transform.WorldPosition = from;
        Transform.LocalScale = Vector3.Zero;
        Tween.Scale(Transform, 1, SCALE_TIME).With(Ease.InExpo);
        Tween.Towards(Transform, to, MOVE_TIME).With(Ease.InOutSine).After(SCALE_TIME).OnComplete(Arrive);
    }

    /// <summary>It counts now.</summary>
    public void Land()
    {
        Tween.CancelAll(Object);
        Arrive();
    }

    private void Arrive()
    {
        Action? count = onComplete;
        onComplete = null;
        count?.Invoke();
        Tween.Scale(Transform, 0, SCALE_TIME).With(Ease.InExpo).OnComplete(PutAway);
    }

    private void PutAway() => Object.Active = false;
}
