using KamoKIDS.Indicators;
using KamoKIDS.Subscription;

/// <summary>Owns a room: everything in it finds everything else here, and here it is decided in which order the room comes to life.</summary>
public partial class RoomBase : SingleInstanceComponentSingleton<RoomBase>
{
    public RoomID roomID;
    public Camera gameCamera = null!;
    public CameraMovement camMovement = null!;
    /// <summary>Galleries show rooms without an interface.</summary>
    public RoomUIManager? uiManager;
    public PopupsManager? popupsManager;
    public HoverFeedbackController hoverFeedbackController = null!;
    /// <summary>Creatures, gift boxes and the cat live below it.</summary>
    public Transform gameParent = null!;
    /// <summary>The layers of objects on which creatures stand, one bit each.</summary>
    public int groundMask = 1;

    /// <summary>Coins earned since the room was entered.</summary>
    [NotData] public int coinsCollected;

    private double startTime;

    public RoomID RoomID => roomID;
    public Camera GameCamera => gameCamera;
    public CameraMovement CameraMovement => camMovement;
    public RoomUIManager UiManager => uiManager!;
    public PopupsManager PopupsManager => popupsManager!;
    public HoverFeedbackController HoverFeedbackController => hoverFeedbackController;
    public Transform GameParent => gameParent;
    public int GroundMask => groundMask;
    /// <summary>Seconds of game time since the room was entered.</summary>
    public float TimeInRoom { get; private set; }

    public override void OnCreated()
    {
        base.OnCreated();
        TempDataManager.Instance.CurrentRoom = roomID;
        startTime = Clock.RealTime;
        SubscriptionRoot.BackgroundOverlayEnabled = true;
        IndicatorManager.GetController(IndicatorType.Vibration).Enabled = false;
    }

    public override void OnDestroyed()
    {
        if (!InstanceExists) TempDataManager.Instance.CurrentRoom = RoomID.Main;
        base.OnDestroyed();
    }

    public override void OnEnabled()
    {
        if (popupsManager.IsAlive)
        {
            popupsManager.OnShow += OnPopupShown;
            popupsManager.OnHide += OnPopupHidden;
        }
        uiManager.OrNone?.OnGamesButtonClick.Add(ShowGames);
        uiManager.OrNone?.OnShopButtonClick.Add(ShowShop);
        uiManager.OrNone?.OnGoBackToMainRoomClick.Add(GoBackToMainRoom);
        IndicatorManager.GetController(IndicatorType.Music).OnValueChanged += ToggleMusic;
        IndicatorManager.GetController(IndicatorType.Sounds).OnValueChanged += ToggleSFX;
        SubscriptionRoot.PlayButtonClicked += EnableInput;
        SubscriptionRoot.OnClosed += EnableInput;
        SceneTransitionController.instance.OrNone?.OnLeavingByBackKey.Add(LeaveByBackKey);
    }

    public override void OnDisabled()
    {
        if (popupsManager.IsAlive)
        {
            popupsManager.OnShow -= OnPopupShown;
            popupsManager.OnHide -= OnPopupHidden;
        }
        uiManager.OrNone?.OnGamesButtonClick.Remove(ShowGames);
        uiManager.OrNone?.OnShopButtonClick.Remove(ShowShop);
        uiManager.OrNone?.OnGoBackToMainRoomClick.Remove(GoBackToMainRoom);
        IndicatorManager.GetController(IndicatorType.Music).OnValueChanged -= ToggleMusic;
        IndicatorManager.GetController(IndicatorType.Sounds).OnValueChanged -= ToggleSFX;
        SubscriptionRoot.PlayButtonClicked -= EnableInput;
        SubscriptionRoot.OnClosed -= EnableInput;
        SceneTransitionController.instance.OrNone?.OnLeavingByBackKey.Remove(LeaveByBackKey);
    }

    public override void OnFrame() => TimeInRoom += Clock.FrameTime;

    /// <summary>The player has the room again, after whatever covered it.</summary>
    public void EnableInput()
    {
        UiManager.ToggleUI(true);
        InputManager.EnableTouch();
    }

    /// <summary>Rooms away from the great one have a button for it.</summary>
    protected virtual void GoBackToMainRoom() => ToScene(Scenes.MainRoom);

    private void ShowGames() => gamesManager.OrNone?.ShowGames();
    private void ShowShop() => shopController.OrNone?.ShowShop();

    /// <summary>Something lies over the room: nothing in it is held or dragged any more, and it stays where it is.</summary>
    public void OnPopupShown()
    {
        HideNotifications();
        camMovement.Stay();
        UiManager.FoodItemsManager.OrNone?.DeactivateNoDecorateGroup();
    }

    /// <summary>What points at the buttons would point at nothing now.</summary>
    private void HideNotifications()
    {
        if (shopController.OrNone?.EggNotification is { State: NotificationState.Enabled } egg) egg.Hide(instant: false);
        if (gamesManager.OrNone?.GamesNotification is { State: NotificationState.Enabled } game) game.Hide(instant: false);
    }

    /// <summary>The room is seen again, and what points at its buttons comes back.</summary>
    public void OnPopupHidden() => UiManager.FoodItemsManager.OrNone?.ActivateNoDecorateGroup();

    private static void ToggleMusic(bool isOn) => MusicController.Instance.OrNone?.SetMusicEnabled(isOn);
    private static void ToggleSFX(bool isOn) => SoundController.Instance.OrNone?.SetSFXEnabled(isOn);

    /// <summary>The player sees what happens: no cover and no popup lies over it, and nothing else has the player's eyes, such as a lock that opens, a meal, a party, or what is in her hand.</summary>
    public static bool IsWatched => IsInSight && Current.OrNone?.IsCelebrating != true;

    /// <summary>The same, though there may be a party.</summary>
    public static bool IsInSight => SceneTransitionController.instance.OrNone?.FadeActive != true && PopupsManager.Instance.OrNone?.IsBlocking != true
        && InputManager.Instance is not ({ CanInteract: false } or { IsHolding: true }) && Current.OrNone?.IsHidden != true;

    /// <summary>Another picture lies over the whole room.</summary>
    protected virtual bool IsHidden => false;

    /// <summary>There is a party to look at.</summary>
    public virtual bool IsCelebrating => bdayController is { IsDestroyed: false, IsWatched: true };

    /// <summary>She is called away from wherever there is a party.</summary>
    public virtual void LetGoFromParty(PrincessBehaviour princess) => bdayController.OrNone?.LetGo(princess);

    /// <summary>Whether a thing is seen, or no further than this beside the view.</summary>
    public bool ObjIsInCameraArea(SceneObject thing, float padding = 0) => gameCamera.IsBetweenEdges(thing.Transform.WorldPosition, padding);

    public void SetCameraX(float x, bool clamp) => camMovement.SetPosition(x, clamp);

    public void SpawnStarParticles(Vector3 position)
    {
        prefabFXStars.Copy(position - Vector3.UnitZ, Quaternion.Identity, gameParent);
        InteractionSounds.BoxOpen.Play();
    }

    /// <summary>Does something later, if the room is still there then.</summary>
    public Routine DelayAction(float delay, Action action)
    {
        return StartRoutine(Wait());

        IEnumerator<Wait> Wait()
        {
            yield return Engine.Wait.Seconds(delay);
            action();
        }
    }
}
