/// <summary>A toy that takes over the room: whoever sits down there is alone with the player until the player has had enough.</summary>
public abstract class ActivityToyBase : ToyBase
{
    public ActivityManager.ActivityType activityType;
    /// <summary>The middle of its stage, from the toy.</summary>
    public Vector2 activityCenterPos;
    /// <summary>The left and right end of the stage, from its middle.</summary>
    public Vector2 activityXBounds;
    /// <summary>How much of the usual view is seen, on a screen of this shape or a wider one. On a narrower one it is more.</summary>
    public float zoomAmount = 1, zoomAspectRatio = 4f / 3;

    public ActivityManager.ActivityType ActivityType => activityType;
    public float AdjustedZoomAmount => MathF.Max(zoomAmount, zoomAmount * zoomAspectRatio / AspectRatioListener.CurrentAspectRatio);

    /// <summary>Only the player puts somebody here.</summary>
    public sealed override void OnTriggerEntered(Collider3 other) { }

    protected override void BeginEquip(PrincessBehaviour princess)
    {
        base.BeginEquip(princess);
        StartRoutine(TakeStage());
    }

    private IEnumerator<Wait> TakeStage()
    {
        yield return Wait.NextFrame;
        ActivityManager.Instance.OrNone?.StartActivity(this, activityCenterPos + new Vector2(Position.X, Position.Y), activityXBounds, AdjustedZoomAmount);
    }

    protected override void EndEquip()
    {
        base.EndEquip();
        StartActivity();
    }

    /// <summary>She stays until the activity ends.</summary>
    protected override void EquipedUpdate() { }

    /// <summary>She sits: the activity's own work begins.</summary>
    protected virtual void StartActivity() { }

    /// <summary>The player has had enough.</summary>
    public virtual void EndActivity()
    {
        if (Princess.IsAlive) BeginRemove();
        ActivityManager.Instance.OrNone?.StopCurrentActivity();
    }
}
