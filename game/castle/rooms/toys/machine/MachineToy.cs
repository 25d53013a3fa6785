/// <summary>A machine with pods for princesses.</summary>
public abstract class MachineToy : UnlockableItem
{
    /// <summary>Nobody gets in or out while it works.</summary>
    public abstract bool MatchingInProgress { get; }
    public abstract bool PrincessCanBeTeleportedOut { get; }
    public override bool CameraMovementAllowed => false;
    public override float HidingWidth => 4;

    public abstract void TryPutPrincessInPod(PrincessBehaviour princess, MachinePod pod);
    public abstract void TryForceRemove(PrincessBehaviour princess);
    /// <summary>The pod is empty again.</summary>
    public abstract void ResetMachineOnPrincessDraggedOut(MachinePod pod);

    public override void OnTouch(KamoTouch touch)
    {
        base.OnTouch(touch);
        Hover.OrNone?.HoverFor(touch);
    }
}
