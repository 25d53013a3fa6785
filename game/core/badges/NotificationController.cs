/// <summary>A badge on something new. It is seen until the player has looked.</summary>
public sealed class NotificationController : Component
{
    private const float BEAT = 1.2f, BEAT_TIME = 1;

    public bool animate = true;
    /// <summary>What beats.</summary>
    public Transform contentParent = null!;

    private string? key;
    private NotificationType type;
    private Tween beating;

    public bool ShouldShow => NotificationDataManager.Instance.PendingNotificationExists(key, type);

    /// <param name="_customShowCondition">Without it the badge stays hidden, new or not.</param>
    public void InitNotification(string? _key, NotificationType _type, bool _customShowCondition)
    {
        (key, type) = (_key, _type);
        ToggleNotificationState(_customShowCondition && ShouldShow);
    }

    public void RefreshNotification() => ToggleNotificationState(ShouldShow);

    /// <summary>The player has looked.</summary>
    public void TryRemoveNotification()
    {
        if (!ShouldShow) return;
        NotificationDataManager.Instance.ClearNotification(key!, type);
        ToggleNotificationState(false);
    }

    private void ToggleNotificationState(bool state)
    {
        Object.Active = state;
        if (!animate) return;
        if (beating.IsRunning)
        {
            beating.Cancel();
            contentParent.LocalScale = Vector3.One;
        }
        if (state) beating = Tween.Scale(contentParent, BEAT, BEAT_TIME).PingPong();
    }
}
