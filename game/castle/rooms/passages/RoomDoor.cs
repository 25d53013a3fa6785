/// <summary>The door between two rooms of the castle. A tap leads through, and a princess who is dropped there comes along.</summary>
public sealed class RoomDoor : PassageToy
{
    private const float WAY_TIME = 0.5f;

    public Scenes leadsTo;
    public SkeletonRenderer figure = null!;
    public ClipReference open = null!, idle = null!;

    /// <summary>
    /// Set by PassAlone and not cleared here. It makes IsFree false, so a second tap during the
    /// wait is ignored, and it tells OnDisabled that this door has locked the input.
    /// </summary>
    private bool isPassing;

    protected override Scenes Destination => leadsTo;
    public override bool IsFree => !isPassing && base.IsFree;
    /// <summary>Nobody goes where nobody could follow.</summary>
    private static bool HasHousehold => PrincessDataManager.Instance.GetPrincessesCount(PrincessLifeType.Adult) > 0;

    public override void OnStarted() => figure.Tracks.Loop(idle.Clip.Track, idle);

    protected override void BeginEquip(PrincessBehaviour princess)
    {
        base.BeginEquip(princess);
        Open();
    }

    protected override void GoThrough(PrincessType traveller) => TakeAlong(traveller, ActivityEntryType.FromMainRoom);

    public override void OnTouchEnd(bool force)
    {
        base.OnTouchEnd(force);
        if (force || !IsFree) return;
        // One grown-up princess is enough to pass. With none, the tap gets only the sound of a
        // door that closes, and the scene stays.
        if (HasHousehold) StartRoutine(PassAlone());
        else SecondRoomToysSounds.CabinetRightClose.PlayAt(Position.X);
    }

    private IEnumerator<Wait> PassAlone()
    {
        isPassing = true;
        // The room takes no input from here on, so nothing else can be started in the half second
        // before the scene changes.
        InputManager.SetRoomInput(false, this);
        Open();
        yield return Wait.Seconds(WAY_TIME);
        RoomBase.Instance.ToScene(leadsTo);
    }

    public override void OnDisabled()
    {
        base.OnDisabled();
        // Gives back the input that PassAlone took. A door that was not being passed leaves it
        // alone.
        if (isPassing) InputManager.SetRoomInput(true, this);
    }

    private void Open()
    {
        figure.Tracks.LoopInTurn([open, idle]);
        SecondRoomToysSounds.CabinetLeftOpen.PlayAt(Position.X);
    }
}
