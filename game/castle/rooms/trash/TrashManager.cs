/// <summary>Owns the litter that lies about in a room until somebody picks it up.</summary>
public abstract class TrashManager : Component
{
    /// <param name="trashLoadName">The room's place in the saved data.</param>
    public abstract void Load(string trashLoadName);
    public abstract void SpawnRandomTrash(int count);
    /// <summary>An activity wants a clean room.</summary>
    public abstract void SetAllTrashVisibility(bool isVisible);

    // ---- for developers

    /// <summary>Strews ten things about.</summary>
    public abstract void CheatSpawnTrash();
    /// <summary>As if somebody had picked up everything.</summary>
    public abstract void CheatRemoveAllTrash();
}
