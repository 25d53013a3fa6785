/// <summary>Knows which games the player can play, lists them and starts them.</summary>
public sealed class GamesManager : Component
{
    public enum GameType { None = 0, Minigame = 1, Activity = 2, Scenes = 3 }

    /// <summary>
    /// The keys hold the names of the enum members, such as "Jumper_isPlayed". Renaming a member
    /// loses what players have saved, and two members with the same value would make ToDictionary
    /// throw.
    /// </summary>
    private static readonly IReadOnlyDictionary<GamesList, string> playedKeys = Enum.GetValues<GamesList>().ToDictionary(static game => game, static game => game + "_isPlayed");
    private static readonly IReadOnlyDictionary<GamesList, string> seenKeys = Enum.GetValues<GamesList>().ToDictionary(static game => game, static game => NewItemNotification.SEEN_KEY + game);
    private const float POINT_SIZE = 1.12f, POINT_TIME = 0.2f, OPEN_TAB_SIZE = 1.25f;

    /// <summary>
    /// OnGameClick indexes this table directly, so a game without an entry here throws when it is
    /// started. GamesList.None has none.
    /// </summary>
    internal static readonly IReadOnlyDictionary<GamesList, Scenes> gamesScenes = new Dictionary<GamesList, Scenes>
    {
        [GamesList.Jumper] = Scenes.Jumper,
        [GamesList.JumperPortal] = Scenes.PortalJumper,
        [GamesList.Drawing] = Scenes.Drawing,
        [GamesList.Runner] = Scenes.Runner,
        [GamesList.DressUpActivity] = Scenes.DressUp,
        [GamesList.EatingActivity] = Scenes.None, // in the room itself
        [GamesList.MakeUpActivity] = Scenes.MakeUp,
        [GamesList.NailActivity] = Scenes.NailActivity,
        [GamesList.HorseHairWash] = Scenes.HorseWash,
        [GamesList.HorseSalon] = Scenes.HorseSalon,
        [GamesList.HorseDressUp] = Scenes.HorseDressUp,
        [GamesList.HorseRanch] = Scenes.HorseRanch,
        [GamesList.AvatarActivity] = Scenes.AvatarCustomization,
        [GamesList.HorsePrincessDressUp] = Scenes.HorseRanchPrincessDressUp,
        [GamesList.Y2kDressUp] = Scenes.Y2kDressUp,
    };

    /// <summary>The bubbles on the buttons that open the list and the egg shop.</summary>
    public NewItemNotification? gamesNotification, shopNotification;
    /// <summary>In the order of the list.</summary>
    public List<LockedGames> lockableGameData = [];
    public Color defaultButtonColor = Color.White, pressedButtonColor = Color.White;
    public SceneObject minigameContent = null!, activityContent = null!, scenesContent = null!;
    public Image minigameImage = null!, activityImage = null!, scenesImage = null!;

    /// <summary>
    /// Stays None until ShowTab first runs, which turns it into Minigame. It outlives disabling, so
    /// the same tab comes back.
    /// </summary>
    private GameType currentGameType;
    /// <summary>What the bubble points at.</summary>
    private GamesList news = GamesList.None;
    /// <summary>
    /// Held only between OnEnabled and OnDisabled, so that the handler is taken off the same popup
    /// it was added to.
    /// </summary>
    private GamesPopup? popup;

    public NewItemNotification? GamesNotification => gamesNotification.OrNone;
    public GamesPopup? GamesPopup => popup.OrNone;

    private static PopupsManager PopupsManager => PopupsManager.Instance!;
    private bool IsShopBubbleShown => shopNotification is { IsDestroyed: false, State: NotificationState.Enabled };

    public override void OnEnabled()
    {
        if (PopupsManager.TryGetPopupOfType(Popups.Games, out popup)) popup.OnGameClick += OnGameClick;
        ShowTab(currentGameType);
    }

    public override void OnDisabled()
    {
        if (popup.IsAlive) popup.OnGameClick -= OnGameClick;
        popup = null;
    }

    /// <summary>One bubble at a time is enough: that of the shop.</summary>
    public override void OnFrame()
    {
        // Checked on each frame because either bubble may come up after the other, whoever shows
        // it.
        if (IsShopBubbleShown && gamesNotification is { IsDestroyed: false, State: NotificationState.Enabled }) gamesNotification.Hide(instant: false);
    }

    // ---- the list

    /// <summary>Opens the list. The game that the bubble points at is seen at once, whatever tab it is on.</summary>
    public void ShowGames()
    {
        if (GamesPopup is { IsChoosing: true }) return; // another finger was quicker
        // Must be read before the bubble is hidden on the next line. The field news is never
        // reset, so it counts only while the bubble is up with a picture; otherwise an older game
        // would be pointed at.
        GamesList announced = gamesNotification is { IsDestroyed: false, State: NotificationState.Enabled, HasPicture: true } ? news : GamesList.None;
        gamesNotification.OrNone?.HideNewContentNotification();
        // Also saves the open games as seen, which keeps TryShowNotification from announcing them
        // again.
        RefreshGameList();
        PopupsManager.ShowPopup(Popups.Games);
        UISounds.ButtonClick.Play();
        PointAt(announced);
    }

    /// <summary>Opens the list and points at a game.</summary>
    public void ShowGames(GamesList _gameToFocusOn)
    {
        ShowGames();
        // Runs after the announced game was pointed at, so this game decides which tab stays open.
        PointAt(_gameToFocusOn);
    }

    /// <summary>Leads past the list to the choice of who comes along to a game. What is new in the list stays new, unless there is nobody to choose: then the list is seen.</summary>
    public void ShowChoice(Action<GamesPopup> choose)
    {
        // Leaves when there is no popup as well as when a choice is already running.
        if (GamesPopup is not { IsChoosing: false } games) return;
        // Only ShowGames refreshes the list and marks games as seen; the other branch shows the
        // popup without either. The callback runs after both, so with no candidates ChoosePrincess
        // answers with the NotEnough sound over the open list.
        if (games.characterSelectionUI.CandidateCount == 0) ShowGames();
        else if (PopupsManager.ShowPopup(Popups.Games).IsAlive) UISounds.ButtonClick.Play();
        choose(games);
    }

    private void PointAt(GamesList game)
    {
        // GamesList.None, or a game this room does not list, normally finds no entry and nothing
        // moves.
        if (Find(game) is not { } entry) return;
        Transform card = entry.gameListGame.Transform;
        // The tab follows from the card's direct parent. A card nested any deeper, or placed
        // elsewhere, counts as a minigame.
        ShowTab(ReferenceEquals(card.Parent, activityContent.Transform) ? GameType.Activity : ReferenceEquals(card.Parent, scenesContent.Transform) ? GameType.Scenes : GameType.Minigame);
        Tween.CancelAll(card);
        // A cancelled tween can leave the card anywhere between 1 and 1.12; without this reset the
        // next pulse would start from there and the card could stay too big.
        card.LocalScale = Vector3.One;
        Tween.Scale(card, POINT_SIZE, POINT_TIME).With(Ease.OutQuad).After(POINT_TIME).PingPong(2);
    }

    public void EnableMinigamePopup() => OpenTab(GameType.Minigame);
    public void EnableActivityPopup() => OpenTab(GameType.Activity);
    public void EnableScenesPopup() => OpenTab(GameType.Scenes);

    private void OpenTab(GameType type)
    {
        // The click belongs here and not in ShowTab, which also runs on enabling and from PointAt,
        // where no tab was pressed.
        UISounds.ButtonClick.Play();
        ShowTab(type);
    }

    private void ShowTab(GameType type)
    {
        // All three tabs are set below against this one value, so exactly one content is active.
        currentGameType = type == GameType.None ? GameType.Minigame : type;
        Show(GameType.Minigame, minigameContent, minigameImage);
        Show(GameType.Activity, activityContent, activityImage);
        Show(GameType.Scenes, scenesContent, scenesImage);

        void Show(GameType tab, SceneObject content, Image image)
        {
            content.Active = tab == currentGameType;
            image.Color = tab == currentGameType ? pressedButtonColor : defaultButtonColor;
            Tween.CancelAll(image.Transform);
            Tween.Scale(image.Transform, tab == currentGameType ? OPEN_TAB_SIZE : 1, POINT_TIME).With(Ease.OutBack);
        }
    }

    /// <summary>Shows which games are open and what the others take.</summary>
    public void RefreshGameList()
    {
        int count = 0;
        foreach (LockedGames entry in lockableGameData)
        {
            // A fully unlocked game skips every rule: it is opened even when isEnabled is false,
            // and it is not counted.
            if (!entry.isFullyUnlocked)
            {
                entry.gameListGame.Object.Active = entry.isEnabled;
                if (!entry.isEnabled) continue;
                // Only ever turns the flag on, so a game that IsNews already found to be seen
                // stays that way.
                entry.IsPlayed |= IsGamePlayed(entry.game);
                // The call also fills the card with what is missing. Disable leaves that on
                // display, while Enable hides it.
                if (!ShowWhatItTakes(entry))
                {
                    entry.gameListGame.Disable();
                    continue;
                }
                count++;
            }
            entry.gameListGame.Enable();
            SavedData.SetInt(seenKeys[entry.game], 1);
        }
        SavedData.SetInt(TrackingManager.UNLOCKED_GAMES_COUNT_KEY, count);
    }

    /// <returns>True when it takes nothing more.</returns>
    private static bool ShowWhatItTakes(LockedGames entry)
    {
        GameListGame card = entry.gameListGame;
        // Shown first, as the default for a locked card; the branches below only refine it.
        card.ShowNeeds(true);
        if (entry.isUnlockedBySpecificPrincesses)
        {
            // The ranch is open whatever its princesses are.
            if (entry.game == GamesList.HorseRanch || entry.HasLockPrincesses) return true;
            // With two princesses of whom one is grown up, only the egg of the other is shown. If
            // both are missing the sprite is null and all eggs stay.
            card.DisplayOnlySpecifiedEggImage(entry.OnlyMissingEgg);
            return false;
        }
        if (entry.isUnlockedByJumperToy) return entry.HasJumperToy;
        // An entry with no rule set stays locked.
        if (!entry.isUnlockedByPrincessAmount && !entry.toyUnlockedByPrincessAmount.IsAlive) return false;
        // If 5 are required and 3 are grown up, the card reads "x2". The toy's own requirement
        // goes before princessCountToUnlock.
        card.ShowMissingPrincesses(entry.MissingPrincesses);
        if (entry.MissingPrincesses > 0) return false;
        if (entry.isUnlockedByPrincessAmount) return true;
        // Enough princesses, but the toy may still be boxed. This swaps the needs for the gift
        // sign, which stays on the card because Disable does not touch it.
        card.ShowNeeds(false);
        return !entry.IsToyStillInItsBox;
    }

    /// <summary>
    /// Looks at the saved gifts of all rooms, not just the current one.
    /// </summary>
    public static bool CheckIfPrincessAmountGiftExists(GiftboxType _type) => GiftsDataManager.Instance.Gifts.Any(gift => gift.Type == _type);

    /// <summary>Counts the open games for the statistics; nothing changes on screen.</summary>
    public void RefreshUnlockedGameCount()
    {
        int count = 0;
        foreach (LockedGames entry in lockableGameData)
        {
            // The rules are asked in the same order as in ShowWhatItTakes, but the ranch counts
            // only with its princesses, and a toy still in its box counts as open.
            bool isOpen = entry.isEnabled && (entry.isUnlockedBySpecificPrincesses ? entry.HasLockPrincesses
                : entry.isUnlockedByJumperToy ? entry.HasJumperToy
                : (entry.isUnlockedByPrincessAmount || entry.toyUnlockedByPrincessAmount.IsAlive) && entry.MissingPrincesses <= 0);
            if (!isOpen) continue;
            AnalyticsWrapper.TryTrackActivityUnlock(entry.game.ToString());
            count++;
        }
        // Writes the same key as RefreshGameList; whichever ran last stands.
        SavedData.SetInt(TrackingManager.UNLOCKED_GAMES_COUNT_KEY, count);
    }

    // ---- the bubble on the button

    /// <summary>Lets a bubble point at a new game, if there is one.</summary>
    public void TryShowNotification()
    {
        if (gamesNotification.OrNone is not { } bubble) return;
        // Goes from the end, so of several new games the one furthest down the list is announced.
        for (int i = lockableGameData.Count - 1; i >= 0; i--)
        {
            if (!IsNews(lockableGameData[i])) continue;
            news = lockableGameData[i].game;
            // The sprite cannot be missing here, since IsNews turns down entries without one.
            bubble.Show(ButtonNotificationType.NewGame, lockableGameData[i].displaySprite!);
            return;
        }
        // With no new game, other new content may use the bubble, and it is hidden only if there
        // is none. While the shop bubble is up nothing is done here, as OnFrame hides this one.
        if (!IsShopBubbleShown && !bubble.ShowNewContentNotification()) bubble.Hide(instant: false);
    }

    private bool IsNews(LockedGames entry)
    {
        if (!entry.isEnabled || entry.IsPlayed || !entry.displaySprite.IsAlive) return false;
        // Saved data is read only until the answer is yes; then the entry remembers it.
        entry.IsPlayed = IsGamePlayed(entry.game) || SavedData.GetInt(seenKeys[entry.game], 0) == 1;
        if (entry.IsPlayed) return false;
        if (entry.isUnlockedBySpecificPrincesses)
            return entry.game != GamesList.HorseRanch && entry.HasLockPrincesses && !IsShopBubbleShown && RoomBase.Instance.PrincessesManager.SpawnedPrincessCount > 0;
        // True only at the exact number: with 3 required, the third grown princess makes the game
        // news, while a fourth gives -1 and does not. Games opened by a toy are not announced.
        return !entry.isUnlockedByJumperToy && entry.isUnlockedByPrincessAmount && entry.MissingPrincesses == 0;
    }

    // ---- playing

    public void OnGameClick(GamesList _game)
    {
        // Saved before the scene changes, so the game counts as played however it ends.
        SetGamePlayed(_game);
        PopupsManager.CloseActivePopup();
        // Eating has no scene of its own, so the room's music goes on.
        if (_game != GamesList.EatingActivity) MusicController.Instance.OrNone?.StopCurrentTrack();
        UISounds.ButtonClick.Play();
        // A game missing from this room's list has no card, but it is still started.
        Find(_game)?.gameListGame.Notification.TryRemoveNotification();
        RoomBase.Instance.ToScene(gamesScenes[_game]);
    }

    /// <summary>
    /// Skips the choice in GamesPopup, so whoever TempDataManager already holds is left as is.
    /// </summary>
    public void PlayGame(GamesList _game) => OnGameClick(_game);
    public void GoToMainRoom() => RoomBase.Instance.ToScene(Scenes.MainRoom);

    public static bool IsGamePlayed(GamesList _game) => SavedDataHelper.GetBool(playedKeys[_game], false);
    public static void SetGamePlayed(GamesList _game) => SavedDataHelper.SetBool(playedKeys[_game], true);

    /// <summary>The princess who opens a game, or None.</summary>
    public PrincessType GetGamePrincessLockType(GamesList _game) => Find(_game)?.lockItem ?? PrincessType.None;
    public PrincessType RunnerLockPrincess() => GetGamePrincessLockType(GamesList.Runner);
    /// <summary>
    /// Asks for lockItem alone. If the room does not list the runner, the question is put for
    /// PrincessType.None.
    /// </summary>
    public bool IsRunnerUnlocked() => PrincessDataManager.Instance.PrincessExists(RunnerLockPrincess(), PrincessLifeType.Adult);

    /// <summary>
    /// Gives the first match, or null when the list has no such game.
    /// </summary>
    private LockedGames? Find(GamesList game) => lockableGameData.Find(entry => entry.game == game);
}
