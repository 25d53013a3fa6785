/// <summary>The games list. Before a game that needs a princess or a horse the player chooses who comes along.</summary>
public sealed class GamesPopup : PopupController
{
    public CharacterSelectionUI characterSelectionUI = null!;
    /// <summary>On the ranch, where there are games for horses.</summary>
    public SelectionPopup? horseSelection;
    /// <summary>The list, which makes room for the choice.</summary>
    public SceneObject popupVisuals = null!;
    /// <summary>Where the portal stands, in rooms that have one.</summary>
    public Transform? portalPlace;

    private GamesList selectedGame = GamesList.None;

    public Action<GamesList>? OnGameClick { get; set; }
    /// <summary>It is about who comes along.</summary>
    public bool IsChoosing => IsOpen && !popupVisuals.Active;

    private static TempDataManager Journey => TempDataManager.Instance;

    public override void OnEnabled()
    {
        base.OnEnabled();
        popupVisuals.Active = true;
    }

    public override void OnDisabled()
    {
        base.OnDisabled();
        characterSelectionUI.OnActionPerformed -= OnPrincessChosen;
        if (horseSelection.IsAlive) horseSelection.OnActionPerformed -= OnHorseChosen;
    }

    public void PlayJumperV2() => ChoosePrincess(GamesList.Jumper);
    public void PlayRunner() => ChoosePrincess(GamesList.Runner);
    public void PlayHorseRanch() => ChoosePrincess(GamesList.HorseRanch);
    public void PlayDressUp() => ChoosePrincess(GamesList.DressUpActivity);
    public void PlayY2kDressUp() => ChoosePrincess(GamesList.Y2kDressUp);
    public void PlayNails() => ChoosePrincess(GamesList.NailActivity);
    public void PlayEating() => ChoosePrincess(GamesList.EatingActivity);
    public void PlayHorseRanchPrincessDressUp() => ChoosePrincess(GamesList.HorsePrincessDressUp);
    public void PlayMakeUp() => ChoosePrincess(GamesList.MakeUpActivity);
    public void PlayDrawing() => Play(GamesList.Drawing);
    public void PlayHorseHairWash() => PlayWithHorse(GamesList.HorseHairWash, ActivityEntryType.FromUI);
    public void PlayHorseSalon() => PlayWithHorse(GamesList.HorseSalon, ActivityEntryType.FromUI);
    public void PlayHorseDressUp() => PlayWithHorse(GamesList.HorseDressUp, Journey.EntryTypeToActivity);

    public void PlayAvatarRoom()
    {
        EnterFromListUnlessKnown();
        AvatarMachine.BringAvatar();
        Play(GamesList.AvatarActivity);
    }

    /// <summary>An open portal lets her in. To one that rests, or to the place where it will stand, the room only moves.</summary>
    public void PlayJumperPortal()
    {
        RoomBase room = RoomBase.Instance;
        PortalController? portal = (room.itemsDisplay.OrNone?.GetSpecialItem<PortalController>(SpecialUnlockableItems.PortalToy)).OrNone;
        if (portal is { IsWaitingForPortal: false })
        {
            ChoosePrincess(GamesList.JumperPortal);
            return;
        }
        Close();
        Transform? place = portal.IsAlive ? portal.Transform : portalPlace;
        if (place.IsAlive) room.CameraMovement.MoveCameraTo(place.WorldPosition.X);
    }

    private void Play(GamesList game)
    {
        selectedGame = game;
        OnGameClick?.Invoke(game);
    }

    private void PlayWithHorse(GamesList game, ActivityEntryType entry)
    {
        (Journey.EntryTypeToActivity, Journey.LastSelectedGame) = (entry, game);
        if (horseSelection.IsAlive && horseSelection.CandidateCount > 1) Choose(horseSelection, game, OnHorseChosen);
        else Play(game);
    }

    private void OnHorseChosen()
    {
        horseSelection!.OnActionPerformed -= OnHorseChosen;
        if (!horseSelection.CharacterSelectionClosed) OnGameClick?.Invoke(selectedGame);
        else Journey.LastSelectedGame = GamesList.None;
        Close();
    }

    private void ChoosePrincess(GamesList game)
    {
        if (characterSelectionUI.CandidateCount > 0) Choose(characterSelectionUI, game, OnPrincessChosen);
        else UISounds.NotEnough.Play(); // the first egg has not hatched yet
    }

    private void Choose(SelectionPopup selection, GamesList game, Action chosen)
    {
        selectedGame = game;
        popupVisuals.Active = false;
        selection.OnActionPerformed += chosen;
        selection.Object.Active = true;
    }

    private void OnPrincessChosen()
    {
        characterSelectionUI.OnActionPerformed -= OnPrincessChosen;
        PrincessType chosen = Journey.PrincessSelectedForActivity;
        if (selectedGame == GamesList.EatingActivity) Journey.PrincessSelectedForActivity = PrincessType.None; // the table stands in the room
        Journey.PrincessSelectedForMovingBetweenRooms = Journey.PrincessSelectedForActivity;
        if (!characterSelectionUI.CharacterSelectionClosed)
        {
            if (selectedGame is GamesList.Jumper or GamesList.JumperPortal or GamesList.Runner) EnterFromListUnlessKnown();
            else if (selectedGame == GamesList.HorsePrincessDressUp) Journey.EntryTypeToActivity = ActivityEntryType.NoItemUIOnly;
            else if (selectedGame != GamesList.EatingActivity) Journey.EntryTypeToActivity = ActivityEntryType.FromUI;
            else EatAtTable(chosen);
            OnGameClick?.Invoke(selectedGame);
        }
        Close();
    }

    /// <summary>As soon as she can leave what she is doing, the room moves to the table and she sits down there.</summary>
    private static void EatAtTable(PrincessType type)
    {
        RoomBase room = RoomBase.Instance;
        if (room.itemsDisplay is not ItemsDisplayMainRoom { IsDestroyed: false } items || items.GetJumperToyData(UnlockableItemType.FoodTray) is not ToyFoodTray table) return;
        room.StartRoutine(SitDown(type, table));
    }

    private static IEnumerator<Wait> SitDown(PrincessType type, ToyFoodTray table)
    {
        PrincessManager princesses = RoomBase.Instance.PrincessesManager;
        yield return Wait.Until(() => ActivityManager.IsAnyActive || princesses.CallAway(type));
        if (ActivityManager.IsAnyActive) yield break; // somebody else was put there meanwhile
        table.TryForceRemove(); // and the last one may still be getting up
        table.SetEmpty();
        RoomBase.Instance.CameraMovement.SetPosition(table.Position.X, clamp: true);
        if (princesses.MovePrincessOnScreen(type, playParticles: true)) table.EquipToyFromGamesPopup(princesses.FindPrincessByType(type)!);
    }

    private static void EnterFromListUnlessKnown()
    {
        if (Journey.EntryTypeToActivity == ActivityEntryType.NotSpecified) Journey.EntryTypeToActivity = ActivityEntryType.FromUI;
    }
}
