using KamoKIDS.Subscription;
using Utility;

/// <summary>What lies over a room: the coins and the buttons that lead on.</summary>
public sealed class RoomUIManager : Singleton<RoomUIManager>
{
    public CoinsBar coinsBar = null!;
    /// <summary>All of it.</summary>
    public SceneObject ui = null!;
    /// <summary>What goes away while only the coins are to be seen.</summary>
    public SceneObject noDecorateMode = null!;
    public SceneObject topBar = null!;
    public FoodItemsManager? foodItemsManager;
    public Button gamesButton = null!, shopButton = null!, mainRoomButton = null!;
    public SubscriptionMenuButton subscriptionMenuButton = null!;

    public CoinsBar CoinsBar => coinsBar;
    public FoodItemsManager? FoodItemsManager => foodItemsManager.OrNone;
    public SceneObject TopUIBar => topBar;
    public Signal OnShopButtonClick => shopButton.Clicked;
    public Signal OnGamesButtonClick => gamesButton.Clicked;
    public Signal OnGoBackToMainRoomClick => mainRoomButton.Clicked;

    public override void OnEnabled()
    {
        coinsBar.OnCoinsBarClick?.Add(WatchAdPopup.Offer);
        subscriptionMenuButton.OnClick.Add(OnSubscriptionMenuClicked);
    }

    public override void OnDisabled()
    {
        coinsBar.OnCoinsBarClick?.Remove(WatchAdPopup.Offer);
        subscriptionMenuButton.OnClick.Remove(OnSubscriptionMenuClicked);
    }

    public void ToggleUI(bool isOn) => ui.Active = isOn;

    public void ToggleUINoDecorateAndSafeArea(bool isOn) => noDecorateMode.Active = topBar.Active = isOn;

    public void ShowCoinsBarOnly(bool isOn)
    {
        noDecorateMode.Active = !isOn;
        if (!isOn) coinsBar.UpdateBarDisplay();
    }

    public void ToggleAllButtons(bool isOn)
    {
        ToggleGamesButton(isOn);
        ToggleShopButton(isOn);
    }

    public void ToggleGamesButton(bool isOn) => Toggle(gamesButton, isOn);
    public void ToggleShopButton(bool isOn) => Toggle(shopButton, isOn);

    private static void Toggle(Button button, bool isOn)
    {
        if (isOn) button.ToggleAnimated(true);
        else button.Object.Active = false;
    }

    /// <summary>The hub is about to open over the room. Nobody and nothing stays in the player's hand meanwhile, and no finger reaches the room.</summary>
    private void OnSubscriptionMenuClicked(SubscriptionMenuButton button)
    {
        InputManager.Instance.OrNone?.DropAllDraggingCreatures();
        CameraMovement.Instance.OrNone?.Stay();
        FoodItemsManager.OrNone?.CancelInteraction();
        InputManager.DisableTouch();
    }
}
