/// <summary>A button with a badge that goes once it is pressed.</summary>
public sealed class NotificationButton : Component
{
    public NotificationType notificationType;
    public Button button = null!;
    public NotificationController notification = null!;
    /// <summary>What is new behind it.</summary>
    public string notifKey = "";

    public override void OnEnabled()
    {
        notification.InitNotification(notifKey, notificationType, true);
        button.Clicked.Add(ClearNotification);
    }

    public override void OnDisabled() => button.Clicked.Remove(ClearNotification);

    public void ClearNotification() => notification.TryRemoveNotification();
}
