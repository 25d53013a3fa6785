using System.Globalization;

/// <summary>A game in the list: its picture, and over it what it still takes.</summary>
public sealed class GameListGame : Component
{
    public GamesList gameId = GamesList.None;
    /// <summary>What is pressed to play.</summary>
    public CanvasGroup background = null!;
    /// <summary>The sign that it can be played.</summary>
    public SceneObject play = null!;
    /// <summary>Darkens the picture of a locked game.</summary>
    public SceneObject inactiveBackground = null!;
    /// <summary>Takes the taps on a locked game.</summary>
    public SceneObject inactiveClickHandler = null!;
    /// <summary>What is missing: eggs, a number of princesses or a toy.</summary>
    public SceneObject mainEggUIParent = null!;
    /// <summary>Nothing is missing: its toy waits in a gift box in the room.</summary>
    public SceneObject? waitingGift;
    /// <summary>The eggs of all who open it, and in their place the one who is still missing.</summary>
    public SceneObject? multipleEggDisplayGO, mainEggDisplayGO;
    public Image? mainEggImage;
    public Label? princessCounterText;
    public LerpScale? inactiveScaleFeedback;
    public LerpColor? inactiveColorFeedback;
    public NotificationController notification = null!;

    public NotificationController Notification => notification;

    public override void OnEnabled() => notification.InitNotification($"{NotificationLocation.GamesPanel}_{gameId}", NotificationType.Misc, true);

    public void Enable() => SetOpen(true);
    public void Disable() => SetOpen(false);

    private void SetOpen(bool isOpen)
    {
        background.interactable = play.Active = isOpen;
        inactiveBackground.Active = inactiveClickHandler.Active = !isOpen;
        if (isOpen) ShowNeeds(false);
    }

    public void ShowNeeds(bool isShown)
    {
        mainEggUIParent.Active = isShown;
        if (waitingGift.IsAlive) waitingGift.Active = !isShown;
    }

    public void ShowMissingPrincesses(int count)
    {
        if (princessCounterText.IsAlive) princessCounterText.Text = string.Create(CultureInfo.InvariantCulture, $"x{count}");
    }

    /// <param name="_sprite">Without one, all eggs stay.</param>
    public void DisplayOnlySpecifiedEggImage(Sprite? _sprite)
    {
        if (!_sprite.IsAlive) return;
        if (multipleEggDisplayGO.IsAlive) multipleEggDisplayGO.Active = false;
        if (mainEggDisplayGO.IsAlive) mainEggDisplayGO.Active = true;
        if (mainEggImage.IsAlive) mainEggImage.Sprite = _sprite;
    }

    /// <summary>It is locked: what is missing draws the eye.</summary>
    public void OnClickInactive()
    {
        inactiveScaleFeedback.OrNone?.StartLerp();
        inactiveColorFeedback.OrNone?.StartLerp();
        UISounds.NotEnough.Play();
    }
}
