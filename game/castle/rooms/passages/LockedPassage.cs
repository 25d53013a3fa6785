/// <summary>
/// A way that two locks keep shut. Each belongs to a princess: once she has grown up, she comes and opens it with her wand.
/// </summary>
public abstract class LockedPassage : PassageToy
{
    public KeySpell keySpell = null!;
    /// <summary>Beside it, where she opens a lock.</summary>
    public Transform princessMovePosition = null!;

    private readonly bool[] isLockOpen = new bool[2];

    public bool IsBothLocksUnlocked => isLockOpen[0] && isLockOpen[1];
    public bool IsAnyLocksUnlocked => isLockOpen[0] || isLockOpen[1];
    /// <summary>Somebody is about to open a lock.</summary>
    protected bool IsOpening => keySpell.IsInProgress;

    protected bool IsLockOpen(int which) => isLockOpen[which];

    /// <summary>Whose lock it is.</summary>
    protected abstract PrincessType GetKeeper(int which);
    /// <summary>What it shows when her spell meets the lock.</summary>
    protected abstract IEnumerator<Wait> OpenLock(int which);
    /// <summary>She is on her way.</summary>
    protected virtual void MakeWay(PrincessBehaviour keeper) { }
    /// <summary>Whoever came has opened her lock, and the player can play on.</summary>
    protected virtual void OnOpened() { }

    public override void Init()
    {
        base.Init();
        for (int i = 0; i < isLockOpen.Length; i++) isLockOpen[i] = PrincessDataManager.Instance.PrincessExistsAndIsUnlocked(GetKeeper(i));
        keySpell.OnOpened = OnOpened;
    }

    /// <summary>Locked, it takes nobody.</summary>
    public override bool IsFree => IsBothLocksUnlocked && !IsOpening && base.IsFree;

    public override bool EquipToy(PrincessBehaviour princess, bool selfEquipped = false, bool equippedByMovingPrincess = false, bool fixPrincessYPositionInToy = false, bool equippedByDraggingPrincess = false) =>
        IsFree && base.EquipToy(princess, selfEquipped, equippedByMovingPrincess, fixPrincessYPositionInToy, equippedByDraggingPrincess);

    /// <summary>If a closed lock is hers, she comes and opens it.</summary>
    protected void LetOpen(PrincessBehaviour princess)
    {
        int which = princess.PrincessType == GetKeeper(0) ? 0 : 1;
        if (princess.PrincessType != GetKeeper(which) || isLockOpen[which]) return;
        keySpell.Open(new LockToOpen(princess, princessMovePosition.WorldPosition, () =>
        {
            isLockOpen[which] = true;
            return OpenLock(which);
        }) { MakeWay = () => MakeWay(princess) });
    }
}
