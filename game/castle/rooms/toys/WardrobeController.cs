/// <summary>A wardrobe: she jumps in, its doors close behind her, and she is dressed.</summary>
public sealed class WardrobeController : SceneToy
{
    private const string WARDROBE_SAVED_DATA_KEY = "WardrobeFirstTime";
    private const float Y2K_DRESS_UP_LOCATION = -23.4f, DOORS_CLOSED_AFTER = 0.55f;

    public WardrobeAnimationsData animations = null!;
    /// <summary>Until somebody has been dressed.</summary>
    public NotificationController notification = null!;

    /// <summary>
    /// Taken from X alone and put back on all axes, so she must be scaled evenly.
    /// </summary>
    private float initialPrincessScale;

    protected override Scenes Destination => Scenes.DressUp;

    public override void OnEnabled()
    {
        string key = nameof(NotificationLocation.Wardrobe);
        // Until the saved flag is set by the first BeginEquip, each enabling adds the notification
        // again, under the key that InitNotification then reads.
        if (!SavedDataHelper.GetBool(WARDROBE_SAVED_DATA_KEY, false)) NotificationDataManager.Instance.AddPendingNotification(key, NotificationType.Clothes);
        notification.InitNotification(key, NotificationType.Clothes, true);
        RoomBase.Instance.CreatePermanentExtension(Y2K_DRESS_UP_LOCATION);
    }

    protected override void BeginEquip(PrincessBehaviour princess)
    {
        // Must be read before she starts to shrink, since UpdateInAir scales down from it and
        // EndRemove returns to it.
        initialPrincessScale = princess.Transform.LocalScale.X;
        SavedDataHelper.SetBool(WARDROBE_SAVED_DATA_KEY, true);
        notification.TryRemoveNotification();
        figure!.Tracks.Play(animations.IdleToOpen);
        figure.Tracks.ThenLoop(animations.IdleOpen);
        base.BeginEquip(princess);
    }

    /// <summary>She gets smaller, the deeper she is inside.</summary>
    protected override void UpdateInAir()
    {
        // At a JumpTime of 0.25 a scale of 1 becomes 0.75. The clamp keeps it from going below 0
        // when the time passes 1.
        princess!.Transform.LocalScale = new Vector3(float.Lerp(initialPrincessScale, 0, Math.Clamp(JumpTime, 0, 1)));
        base.UpdateInAir();
    }

    protected override void EndEquip()
    {
        base.EndEquip();
        // The clip ends after the same 0.55 seconds that GoOnceClosed waits, so changing the
        // constant keeps doors and departure together.
        figure!.Tracks.Play(animations.OpenToClosedBoth).End = DOORS_CLOSED_AFTER;
        Show.Begin(GoOnceClosed());
    }

    private IEnumerator<Wait> GoOnceClosed()
    {
        yield return Wait.Seconds(DOORS_CLOSED_AFTER);
        Leave();
    }

    protected override void EndRemove()
    {
        // The jump in has brought her down to 0; without this she would come out too small to see.
        if (Princess is { } guest) guest.Transform.LocalScale = new Vector3(initialPrincessScale);
        base.EndRemove();
    }
}
