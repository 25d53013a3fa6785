/// <summary>A way into another scene: a princess hops in, becomes smaller until she is gone, and the player follows her.</summary>
public abstract class PassageToy : ToyBase
{
    private bool isPassing;

    /// <summary>Only the player sends somebody through: the scene never changes because somebody strolls by.</summary>
    public override void OnTriggerEntered(Collider3 other) { }

    /// <summary>Who is only tapped while she stands before it stays in the room.</summary>
    public override bool EquipToy(PrincessBehaviour princess, bool selfEquipped = false, bool equippedByMovingPrincess = false, bool fixPrincessYPositionInToy = false, bool equippedByDraggingPrincess = false) =>
        !(equippedByDraggingPrincess && princess.Touch is { HasCarried: false })
        && base.EquipToy(princess, selfEquipped, equippedByMovingPrincess, fixPrincessYPositionInToy, equippedByDraggingPrincess);

    protected override void BeginEquip(PrincessBehaviour princess)
    {
        base.BeginEquip(princess);
        isPassing = MayPass(princess.PrincessType);
        if (!isPassing) return;
        InputManager.Instance.OrNone?.DropAllDraggingCreatures();
        InputManager.SetRoomInput(false, this);
    }

    protected override void UpdateInAir()
    {
        if (SwallowsHer) princess!.Transform.LocalScale = new Vector3(1 - JumpShare);
        base.UpdateInAir();
    }

    protected override void EndEquip()
    {
        base.EndEquip();
        if (isPassing) StartRoutine(Pass(princess!.PrincessType));
    }

    private IEnumerator<Wait> Pass(PrincessType traveller)
    {
        if (RoomBase.Instance.IsLeaving) yield break; // somebody else went first
        GoThrough(traveller);
        yield return Wait.Seconds(GoToSceneDelay);
        RoomBase.Instance.ToScene(Destination);
    }

    protected abstract Scenes Destination { get; }
    /// <summary>Whoever may not only stays for a while.</summary>
    protected virtual bool MayPass(PrincessType traveller) => true;
    /// <summary>Seconds from her arrival until the scene changes.</summary>
    protected virtual float GoToSceneDelay => 0.2f;
    /// <summary>She gets smaller on her way, until she is gone.</summary>
    protected virtual bool SwallowsHer => true;
    /// <summary>She is inside.</summary>
    protected abstract void GoThrough(PrincessType traveller);

    /// <summary>She is in for an activity, and comes back afterwards.</summary>
    protected static void BeginActivity(PrincessType traveller, ActivityEntryType entry)
    {
        (TempDataManager.Instance.PrincessSelectedForActivity, TempDataManager.Instance.EntryTypeToActivity) = (traveller, entry);
        MusicController.Instance.OrNone?.StopCurrentTrack();
    }

    /// <summary>She lives there from now on.</summary>
    protected static void TakeAlong(PrincessType traveller, ActivityEntryType entry)
    {
        TempDataManager journey = TempDataManager.Instance;
        (journey.PrincessSelectedForMovingBetweenRooms, journey.UsedPrincessToMoveBetweenRooms, journey.EntryTypeToActivity) = (traveller, true, entry);
    }

    /// <summary>She stays inside until the scene has changed.</summary>
    protected override void EquipedUpdate()
    {
        if (!isPassing) base.EquipedUpdate();
    }

    protected override void EndRemove()
    {
        if (Princess is { } guest) guest.Transform.LocalScale = Vector3.One;
        if (isPassing) InputManager.SetRoomInput(true, this);
        isPassing = false;
        base.EndRemove();
    }
}
