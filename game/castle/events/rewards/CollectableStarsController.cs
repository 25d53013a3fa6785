/// <summary>
/// A locked egg has shot its stars all over the room. More wait in the jumper and in pictures to colour. When the last one is found, the
/// egg is free.
/// </summary>
public sealed class CollectableStarsController : Component
{
    /// <summary>
    /// FLIGHT_TIME is for a way as long as the whole room; shorter ways take their share of it, but
    /// not less than LEAST_FLIGHT_TIME.
    /// </summary>
    private const float EGG_DELAY = 0.25f, STARS_DELAY = 2, FLIGHT_TIME = 5, LEAST_FLIGHT_TIME = 0.8f, TO_BAR_TIME = 0.5f;
    /// <summary>They burst out into a fan over the egg, from right to left, before each flies to its place.</summary>
    private const float BURST_TIME = 0.5f, BURST_REACH = 3, FAN_FROM = 15, FAN_TO = 165;

    /// <summary>Star 0 lies in the first place, and so on.</summary>
    public List<Transform> starSpots = [];
    public Template starTemplate = null!, lockedEggTemplate = null!;
    public StarsBar starsBar = null!;
    public PortalData portalData = null!;
    public EggRewardsCollectablesController? eggRewardsCollectables;

    /// <summary>
    /// Places in starSpots whose stars are still to be found. Collect writes the list to the
    /// player's data after each change; stars in games and pictures are not in it.
    /// </summary>
    private readonly List<int> availableStars = [];
    private LockedEggController? lockedEgg;
    /// <summary>Stars on their way to the bar.</summary>
    private int flyingCount;
    private StarHintsPopupController hintsPopup = null!;

    private static PlayerDataManager Player => PlayerDataManager.Instance;
    private static RoomBase Room => RoomBase.Instance;

    /// <summary>
    /// With 10 spots and 3 pictures the total is 15. GetTotalStarsCount tells how many are left, so
    /// with 4 left CollectedStars is 11.
    /// </summary>
    public int TotalStars => starSpots.Count + portalData.SpawnEggInPictureIndexes.Count + 2;
    public int CollectedStars => TotalStars - Player.GetTotalStarsCount();
    public LockedEggController? LockedEgg => lockedEgg.OrNone;

    // ---- they come

    /// <summary>The egg comes into the room for the first time.</summary>
    public void SpawnStars()
    {
        // Comes first because it fetches hintsPopup, which RefreshHints needs. If room stars are
        // already saved, the method ends there and leaves them as they are.
        EnableController();
        if (Player.AvailableStars.Count > 0) return;
        Player.AvailableStars = [.. Enumerable.Range(0, starSpots.Count)];
        Player.AvailableDrawingStars = [.. portalData.SpawnEggInPictureIndexes];
        availableStars.AddRange(Player.AvailableStars);
        RefreshHints();
        StartRoutine(ShootStars());
    }

    private IEnumerator<Wait> ShootStars()
    {
        yield return Wait.Until(static () => RoomBase.IsWatched);
        Vector3 place = Room.PrincessesManager.GetEggSpawnPosition();
        CameraMovement camera = Room.CameraMovement;
        // Set by the camera's callback and polled by the next wait, which turns the callback into
        // a step of this routine.
        bool hasArrived = false;
        camera.MoveCameraTo(place.X, () => hasArrived = true);
        yield return Wait.Until(() => hasArrived);
        // The room's input is locked only once the camera has arrived, and is given back below
        // with the same key, this component, just before the stars fly.
        InputManager.SetRoomInput(false, this);
        yield return Wait.Seconds(EGG_DELAY);
        // The egg has to exist before the effects and CreateStars, since BurstOut lets the stars
        // start from its lock.
        CreateEgg(place).ShowAppearEffects();
        yield return Wait.Seconds(STARS_DELAY);
        starsBar.Show(CollectedStars, portalData.SpawnEgg);
        lockedEgg!.ShowSpawnStarsEffects();
        InputManager.SetRoomInput(true, this);
        CreateStars(fly: true);
        PrincessSounds.EggHatch.Play();
    }

    /// <summary>The room is entered again while stars are left.</summary>
    public void Init()
    {
        EnableController();
        // Numbers without a spot and repeated ones are dropped: with 5 spots, a saved 0, 3, 3, 7
        // becomes 0, 3. As entries can only be lost here, a different count is enough to tell that
        // the cleaned list must be saved.
        availableStars.AddRange(Player.AvailableStars.Where(star => star >= 0 && star < starSpots.Count).Distinct());
        if (availableStars.Count != Player.AvailableStars.Count) Player.AvailableStars = [.. availableStars];
        RefreshHints();
        // The last star may have been found outside the room. Then neither stars nor a locked egg
        // are made, and OpenEgg goes on without one.
        if (Player.GetTotalStarsCount() == 0)
        {
            StartRoutine(OpenEgg());
            return;
        }
        CreateStars(fly: false);
        CreateEgg(Room.PrincessesManager.GetEggSpawnPosition());
        starsBar.Show(CollectedStars, portalData.SpawnEgg);
    }

    private void EnableController()
    {
        // The popup must be there before the object is activated, because OnEnabled subscribes to
        // it and leaves without doing anything when it is missing.
        hintsPopup = (StarHintsPopupController)PopupsManager.Instance!.GetPopup(Popups.StarHints);
        Object.Active = true;
    }

    public override void OnEnabled()
    {
        if (!hintsPopup.IsAlive) return;
        starsBar.OnBarClick.Add(ShowHints);
        hintsPopup.OnMapHintClick.Add(ShowStarInRoom);
        hintsPopup.OnMiniGameHintClick.Add(OpenGameWithStar);
    }

    /// <summary>
    /// Uses the same guard as OnEnabled, so being switched off before the popup was fetched does no
    /// harm.
    /// </summary>
    public override void OnDisabled()
    {
        if (!hintsPopup.IsAlive) return;
        starsBar.OnBarClick.Remove(ShowHints);
        hintsPopup.OnMapHintClick.Remove(ShowStarInRoom);
        hintsPopup.OnMiniGameHintClick.Remove(OpenGameWithStar);
    }

    private LockedEggController CreateEgg(Vector3 place)
    {
        // Kept in the field for BurstOut and OpenEgg. The egg is also entered in LockedNewborns,
        // from which OpenEgg takes it out again.
        lockedEgg = lockedEggTemplate.Copy(place, Quaternion.Identity, Room.GameParent).GetComponent<LockedEggController>()!;
        lockedEgg.SetStars(TotalStars);
        lockedEgg.OnTouched += TouchEgg;
        Room.PrincessesManager.LockedNewborns.Add(lockedEgg);
        return lockedEgg;
    }

    private void CreateStars(bool fly)
    {
        float width = Room.RoomWidthLeft + Room.RoomWidthRight;
        foreach (int index in availableStars)
        {
            // Each star's handler holds its own number and star, so a tap collects just that one.
            int number = index;
            Transform spot = starSpots[index];
            CollectableStar star = starTemplate.Copy(spot).GetComponent<CollectableStar>()!;
            star.OnTouched = () => Collect(number, star);
            if (!fly)
            {
                star.EnableAnimations();
                continue;
            }
            // The speed is the same for all stars: in a room 50 units wide it is 0.1 seconds per
            // unit, so 30 units take 3 seconds.
            BurstOut(star, spot.WorldPosition, FLIGHT_TIME / width);
        }
    }

    private void BurstOut(CollectableStar star, Vector3 place, float secondsPerUnit)
    {
        // Counts the stars whose places lie further right, so the rightmost gets 0 and the
        // leftmost the highest number, and their ways do not need to cross the fan.
        int number = availableStars.Count(index => starSpots[index].WorldPosition.X > place.X);
        // Five stars get 15, 52.5, 90, 127.5 and 165 degrees. The divisor is at least 1, so a
        // single star gets 15 and nothing is divided by zero.
        float angle = float.Lerp(FAN_FROM, FAN_TO, number / MathF.Max(1, availableStars.Count - 1)) * (MathF.PI / 180);
        // The way is measured from the end of the burst, not from the egg, so that the trail and
        // the flight time fit the second leg.
        Vector3 from = lockedEgg!.lockIcon.Position, burst = BURST_REACH * new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0), way = place - from - burst;
        // The copy was made at its spot, so it is first moved to the lock.
        star.Position = from;
        star.ShowFlight(new Vector2(burst.X, burst.Y));
        Tween.Position(star.Transform, from + burst, BURST_TIME).With(Ease.OutCubic).OnComplete(() =>
        {
            star.ShowFlight(new Vector2(way.X, way.Y));
            // A way of 4 units at 0.1 seconds each would take 0.4 and is raised to 0.8 seconds. On
            // landing, EnableAnimations ends the flight and makes the star tappable.
            Tween.Position(star.Transform, place, MathF.Max(LEAST_FLIGHT_TIME, secondsPerUnit * way.Length())).With(Ease.InOutQuad).OnComplete(star.EnableAnimations);
        });
    }

    /// <summary>From where to where stars lie.</summary>
    public Vector2 GetMinMaxStars()
    {
        // X is the least and Y the greatest place, and both start at 0, so the reach includes 0:
        // stars at 3 and 8 give (0, 8), and no stars give (0, 0). It reads the saved numbers,
        // hence its own range check.
        Vector2 reach = default;
        foreach (int star in Player.AvailableStars)
            if (star >= 0 && star < starSpots.Count) reach = new Vector2(MathF.Min(reach.X, starSpots[star].WorldPosition.X), MathF.Max(reach.Y, starSpots[star].WorldPosition.X));
        return reach;
    }

    // ---- one is found

    private void Collect(int number, CollectableStar star)
    {
        // Remove fails for a number that is already gone, so a star counts once.
        if (!availableStars.Remove(number)) return;
        starsBar.Interactable = false;
        flyingCount++;
        AnalyticsWrapper.TryTrackEvent(AnalyticsEventGroups.PortalJumper, "jumper_portal", "portal_diamond_collected", $"diamond_{number}", "game_time", SavedData.total_play_time);
        // Saved at the tap and not on landing, so a star is not lost if the player leaves while it
        // flies.
        Player.AvailableStars = [.. availableStars];
        // The bar's place on the screen is turned into a place in the room; the star keeps its own
        // depth.
        Vector3 target = Room.GameCamera.ScreenToWorld(new Vector2(starsBar.starsBar.Transform.WorldPosition.X, starsBar.starsBar.Transform.WorldPosition.Y), 0) with { Z = star.Position.Z };
        star.ShowFlight(new Vector2(target.X - star.Position.X, target.Y - star.Position.Y));
        Tween.Scale(star.Transform, 0.3f, TO_BAR_TIME).With(Ease.InQuad);
        Tween.Position(star.Transform, target, TO_BAR_TIME).With(Ease.InQuad).OnComplete(() =>
        {
            flyingCount--;
            star.Object.Destroy();
            RefreshHints();
            starsBar.ChangeStars(CollectedStars).OnComplete(() =>
            {
                starsBar.Interactable = true;
                // The saved count reaches zero as soon as the last star is tapped, so flyingCount
                // keeps the egg shut while any star is still in the air.
                if (flyingCount == 0 && Player.GetTotalStarsCount() == 0) StartRoutine(OpenEgg());
            });
        });
    }

    /// <summary>The last star is there: the chain falls, and her own egg lies in its place.</summary>
    private IEnumerator<Wait> OpenEgg()
    {
        yield return Wait.Until(static () => RoomBase.IsWatched);
        // The bar stays, with new contents, if the other collection still has a locked egg;
        // otherwise it goes.
        if (eggRewardsCollectables is { IsDestroyed: false, DoesLockedEggExists: true }) eggRewardsCollectables.UpdateBar();
        else starsBar.Hide();
        if (lockedEgg.IsAlive)
        {
            Room.PrincessesManager.LockedNewborns.Remove(lockedEgg);
            lockedEgg.Object.Destroy();
        }
        // Does nothing if she exists already, so the egg is not given twice.
        if (!PrincessDataManager.Instance.PrincessExists(portalData.SpawnEgg))
            Room.PrincessesManager.SpawnNewPrincess(portalData.SpawnEgg, specialSpawn: true, CameraMoveTypesOnSpawn.Animated);
        // Comes last, as it ends the controller's work and lets OnDisabled drop the handlers.
        Object.Active = false;
    }

    // ---- hints

    private void RefreshHints()
    {
        // Each button and sticker shows only while stars of its kind are left, so this is called
        // whenever the lists are filled or a star lands.
        hintsPopup.ToggleMapButton(availableStars.Count > 0);
        hintsPopup.ToggleMiniGamesButton(!Player.CollectedStarsInMiniGames);
        hintsPopup.jumperStarSticker.Active = !Player.CollectedJumperPortalStar;
        hintsPopup.drawingStarSticker.Active = Player.HasDrawingMiniGameStars;
    }

    private void ShowHints()
    {
        UISounds.ButtonClick.Play();
        if (ActivityManager.IsAnyActive) starsBar.Flash(); // the player is busy at the table
        else PopupsManager.Instance!.ShowPopup(Popups.StarHints);
    }

    private void TouchEgg()
    {
        ShowHints();
        starsBar.Flash();
    }

    private void ShowStarInRoom()
    {
        // Goes to a random star among those left; with none left only the popup closes.
        if (availableStars.Count > 0) Room.CameraMovement.MoveCameraTo(starSpots[Chance.Pick(availableStars)].WorldPosition.X);
        hintsPopup.Close();
    }

    private void OpenGameWithStar()
    {
        if (Player.CollectedStarsInMiniGames || Room.gamesManager.OrNone is not { } games) return;
        // Colouring needs both a star left in the pictures and the grown princess who opens that
        // game.
        bool canColour = Player.HasDrawingMiniGameStars && PrincessDataManager.Instance.PrincessExists(PrincessType.ancient_greek, PrincessLifeType.Adult);
        // If both games are possible, chance decides evenly. With the jumper star left and no
        // colouring it is the jumper; with that star found it is the drawing, or the list of games
        // if she is missing.
        bool isJumper = !Player.CollectedJumperPortalStar && (!canColour || Chance.Happens(0.5f));
        hintsPopup.Close();
        if (isJumper) games.ShowChoice(static popup => popup.PlayJumperV2());
        else if (canColour) games.PlayGame(GamesList.Drawing);
        else games.ShowGames(GamesList.Drawing); // it says who opens it
    }
}
