/// <summary>A machine with pods for princesses.</summary>
public abstract class MachineToy : Component
{
    /// <summary>Nobody gets in or out while it works.</summary>
    public abstract bool MatchingInProgress { get; }
    public abstract bool PrincessCanBeTeleportedOut { get; }

    public abstract void TryForceRemove(PrincessBehaviour princess);
    /// <summary>The pod is empty again.</summary>
    public abstract void ResetMachineOnPrincessDraggedOut(MachinePod pod);
}
