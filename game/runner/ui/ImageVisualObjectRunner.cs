/// <summary>A small picture of something that was picked up, on its way to where it counts.</summary>
public sealed class ImageVisualObjectRunner : Component
{
    private const float SCALE_TIME = 0.1f, MOVE_TIME = 0.7f;

    public Image image = null!;

    private Action<int>? onComplete;
    private Action arrive = null!, putAway = null!;
    private int amount;

    public Sprite? CurrentSprite => image.Sprite;
    /// <summary>What it carries does not count yet.</summary>
    public bool IsOnItsWay => onComplete is not null;

    public override void OnCreated() => (arrive, putAway) = (Arrive, PutAway);

    /// <param name="onComplete">Counts what it carries, once, when it arrives or when nobody waits for it any longer.</param>
    public void Fly(Sprite? sprite, Vector3 from, Transform to, Action<int>? onComplete, int amount)
    {
        (this.onComplete, this.amount) = (onComplete, amount);
        image.Sprite = sprite;
        Transform.WorldPosition = from;
        Transform.LocalScale = Vector3.Zero;
        Tween.Scale(Transform, 1, SCALE_TIME).With(Ease.InExpo);
        Tween.Towards(Transform, to, MOVE_TIME).With(Ease.InOutSine).After(SCALE_TIME).OnComplete(arrive);
    }

    /// <summary>It counts now.</summary>
    public void Land()
    {
        Tween.CancelAll(Object);
        Arrive();
    }

    private void Arrive()
    {
        Action<int>? count = onComplete;
        onComplete = null;
        count?.Invoke(amount);
        Tween.Scale(Transform, 0, SCALE_TIME).With(Ease.InExpo).OnComplete(putAway);
    }

    private void PutAway() => Object.Active = false;
}
