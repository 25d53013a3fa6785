/// <summary>How the room is left: it saves where everybody is, and the next scene comes behind the cover.</summary>
public partial class RoomBase
{
    private static readonly IReadOnlySet<Scenes> SCENES_WITHOUT_CELEBRATION = new HashSet<Scenes>
    {
        Scenes.MainRoom, Scenes.DressUp, Scenes.MakeUp, Scenes.NailActivity, Scenes.HorseRanch, Scenes.AvatarCustomization,
    };

    private Scenes playScene = Scenes.None;
    /// <summary>Everybody has come to her place.</summary>
    private bool isLivedIn;

    /// <summary>The player is on the way to another scene.</summary>
    public bool IsLeaving => playScene > 0;

    /// <summary>Two may ask at once, one at a door and one at a button: the first one is heard.</summary>
    public void ToScene(Scenes scene)
    {
        if (IsLeaving || scene <= 0) return;
        playScene = scene;
        PopupsManager.HideAll();
        SceneTransitionController.instance.CoverAndThen(GoToScene);
        TrackVisit();
    }

    private void TrackVisit() => TrackingManager.instance.OrNone?.TrackSceneCoinsAndTime("MainRoom", coinsCollected, (float)(Clock.RealTime - startTime));

    private void LeaveByBackKey()
    {
        PopupsManager.HideAll();
        TrackVisit();
        ClearToys();
        OnRoomExit();
    }

    /// <summary>Whoever sits on something stands beside it when she is saved.</summary>
    private void ClearToys()
    {
        foreach (UnlockableItem item in items)
            if (item.IsAlive) item.Object.Active = false;
    }

    /// <summary>The screen is covered.</summary>
    protected virtual void GoToScene()
    {
        ClearToys();
        if (SCENES_WITHOUT_CELEBRATION.Contains(playScene)) MusicController.Instance.OrNone?.StopAndUnloadCelebrationMusic();
        OnRoomExit();
        SceneTransitionController.instance.StartSceneLoad(playScene, roomID switch { RoomID.Main => Scenes.MainRoom, RoomID.HorseRanch => Scenes.HorseRanch, _ => Scenes.None });
        if (playScene is not (Scenes.MainRoom or Scenes.SecondRoom)) OnMiniGamePlay();
    }

    /// <summary>The player goes on in an activity or a mini-game.</summary>
    protected virtual void OnMiniGamePlay() => TempDataManager.Instance.RecentlyVisitedRoom = roomID;

    /// <summary>The room is left or the game ends: from now on the player is away.</summary>
    protected virtual void OnRoomExit()
    {
        princessesManager.StopPrincessReplacement();
        SavePlaces();
        SavedData.Save();
    }

    /// <summary>Where everybody is, and when the player was last seen here.</summary>
    protected virtual void SavePlaces()
    {
        PlayerDataManager.Instance.LastTime = PlayerClock.Now;
        if (KMCCat.OrNone is { } cat) SavedDataHelper.SetAsJson(KMC_CAT_SAVE, cat.SaveState);
        princessesManager.SaveAllPrincessPositions();
    }

    /// <summary>Not every end of a program is announced: a battery is empty, a system gives it no time.</summary>
    private IEnumerator<Wait> KeepPlacesSaved()
    {
        const float PAUSE = 5;
        isLivedIn = true;
        while (true)
        {
            yield return Wait.RealSeconds(PAUSE);
            TrySavePlaces();
        }
    }

    private void TrySavePlaces()
    {
        if (isLivedIn && !IsLeaving) SavePlaces();
    }

    /// <summary>Whoever shuts the machine down has gone out of the game's window for it.</summary>
    public override void OnFocused(bool hasFocus)
    {
        if (!hasFocus) TrySavePlaces();
    }

    public override void OnPaused(bool isPaused)
    {
        if (isPaused) TrySavePlaces();
    }

    public override void OnQuitting() => OnRoomExit();
}
