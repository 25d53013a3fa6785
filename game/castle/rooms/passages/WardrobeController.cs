/// <summary>The wardrobe with everything that a princess can wear.</summary>
public sealed class WardrobeController : DressUpToy
{
    private const string WARDROBE_SAVED_DATA_KEY = "WardrobeFirstTime";

    /// <summary>Until somebody has been dressed.</summary>
    public NotificationController notification = null!;

    protected override Scenes Destination => Scenes.DressUp;

    public override void OnEnabled()
    {
        string key = nameof(NotificationLocation.Wardrobe);
        // The saved flag is missing, and so false, until BeginEquip has run once. Until then each
        // enabling adds the notification again, under the key with which it is then initialised.
        if (!SavedDataHelper.GetBool(WARDROBE_SAVED_DATA_KEY, false)) NotificationDataManager.Instance.AddPendingNotification(key, NotificationType.Clothes);
        notification.InitNotification(key, NotificationType.Clothes, true);
    }

    protected override void BeginEquip(PrincessBehaviour princess)
    {
        // Saved as soon as the first princess is put in, so the next OnEnabled adds no
        // notification, even if she leaves without new clothes.
        SavedDataHelper.SetBool(WARDROBE_SAVED_DATA_KEY, true);
        notification.TryRemoveNotification();
        base.BeginEquip(princess);
    }
}
