/// <summary>Furniture that leads on: whoever is put on it is taken to an activity of its own.</summary>
public abstract class SceneToy : PlainToy
{
    protected abstract Scenes Destination { get; }

    /// <summary>Only the player brings somebody there: the scene never changes because somebody strolls by.</summary>
    public override void OnTriggerEntered(Collider3 other) { }

    /// <summary>While somebody is on her way, nothing can stop her.</summary>
    public override void OnTouch(KamoTouch touch)
    {
        if (IsFree) base.OnTouch(touch);
    }

    protected override void BeginEquip(PrincessBehaviour princess)
    {
        SetInput(false);
        base.BeginEquip(princess);
    }

    /// <summary>She stays until the scene has changed.</summary>
    protected override void EquipedUpdate() { }

    protected override void EndRemove()
    {
        SetInput(true);
        base.EndRemove();
    }

    protected void Leave()
    {
        TempDataManager journey = TempDataManager.Instance;
        (journey.PrincessSelectedForActivity, journey.EntryTypeToActivity) = (princess!.PrincessType, ActivityEntryType.FromMainRoom);
        SetInput(true);
        RoomBase.Instance.ToScene(Destination);
        MusicController.Instance.OrNone?.StopCurrentTrack();
    }

    private static void SetInput(bool isOn)
    {
        if (CameraMovement.Instance is { } camera) camera.AllowMovement = isOn;
        if (isOn) InputManager.EnableTouch();
        else InputManager.DisableTouch();
    }
}
