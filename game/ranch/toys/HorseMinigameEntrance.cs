/// <summary>A gate to one of the horses' rooms. Its wings open for whoever is carried there; the player follows the horse inside.</summary>
public sealed class HorseMinigameEntrance : MultipurposeToyBase
{
    public GamesList game;
    public Scenes minigameScene;
    public SkeletonRenderer figure = null!;
    public HorseGateAnimationsSo horseGateAnimationsData = null!;

    private SpineAnimationsController gateAniController = null!;
    /// <summary>
    /// Lets a hover and the equipping that follows it share one opening.
    /// </summary>
    private bool isOpen;

    public override void OnStarted()
    {
        base.OnStarted();
        gateAniController = new SpineAnimationsController(figure.Skeleton);
        gateAniController.Loop(horseGateAnimationsData.DoorIdleAni);
    }

    protected override void OnHovered(bool isAbove)
    {
        // When the creature moves away, the wings close only if the toy is empty; with a guest in
        // place they stay open until EndRemove.
        if (isAbove) Open();
        else if (State == EquippableMapObjectState.Empty) Close();
    }

    /// <summary>Who is only tapped while it stands before the gate stays on the ranch.</summary>
    protected override bool MayCome(CreatureBehaviourBase creature) => creature.Touch is not { HasCarried: false };

    protected override void BeginEquip() => Open();

    /// <summary>
    /// The scene changes as soon as removal starts, without waiting for EndRemove to close the
    /// gate.
    /// </summary>
    protected override void HasStartedRemoving() => GoToScene();

    protected override void EndRemove()
    {
        Close();
        base.EndRemove();
    }

    private void Open()
    {
        // Open is called both on hover and in BeginEquip. Without this check the opening clip and
        // its sound would start again when a hovering creature is dropped.
        if (isOpen) return;
        isOpen = true;
        gateAniController.PlayAnimation(horseGateAnimationsData.DoorOpenAni, loop: false);
        HorseRanchSoundType.DoorActivate.PlayAt(Position.X);
    }

    private void Close()
    {
        isOpen = false;
        gateAniController.PlayAnimation(horseGateAnimationsData.DoorCloseAni, loop: false);
        // Queued behind the closing clip, so the idle loop takes over only when the wings have
        // shut.
        gateAniController.AddToPlaySequence(horseGateAnimationsData.DoorIdleAni, loop: true);
    }

    private void GoToScene()
    {
        // The chosen game is noted down before the scene change is asked for, so it is already
        // there for whoever reads it afterwards.
        TempDataManager.Instance.LastSelectedGame = game;
        RoomBase.Instance.ToScene(minigameScene);
    }
}

public sealed class HorseGateAnimationsSo : Asset
{
    public required AniTrackRef DoorOpenAni { get; init; }
    public required AniTrackRef DoorCloseAni { get; init; }
    public required AniTrackRef DoorIdleAni { get; init; }
}
