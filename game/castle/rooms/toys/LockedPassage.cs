/// <summary>
/// A way that two locks keep shut. Each belongs to a princess: once she has grown up, she comes and opens it with her wand.
/// </summary>
public abstract class LockedPassage : PassageToy
{
    private const float WALK_SPEED = 7, HATCHING_TIME = 2, SPELL_TIME = 0.91f, KEY_TIME = 1, KEY_END_TIME = 0.6f, KEY_RISE = 0.5f, KEY_SWELL = 0.15f;

    public SpriteRenderer keySpriteRenderer = null!;
    public Template keyFxTemplate = null!;
    /// <summary>Beside it, where she opens a lock.</summary>
    public Transform princessMovePosition = null!;

    /// <summary>
    /// Lock is an index into isLockOpen, 0 or 1.
    /// </summary>
    private readonly Queue<(PrincessBehaviour Princess, int Lock)> waiting = new();
    /// <summary>
    /// Filled in Init from the princess data, then set lock by lock in OpenLocks as each turn
    /// begins, before the walk.
    /// </summary>
    private readonly bool[] isLockOpen = new bool[2];
    private float originalKeyY;

    public bool IsBothLocksUnlocked => isLockOpen[0] && isLockOpen[1];
    public bool IsAnyLocksUnlocked => isLockOpen[0] || isLockOpen[1];
    /// <summary>Somebody is about to open a lock.</summary>
    protected bool IsOpening { get; private set; }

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
        // Asks GetKeeper for 0 and 1, so a subclass must be able to name both keepers by the time
        // Init runs.
        for (int i = 0; i < isLockOpen.Length; i++) isLockOpen[i] = PrincessDataManager.Instance.PrincessExistsAndIsUnlocked(GetKeeper(i));
        originalKeyY = keySpriteRenderer.Transform.LocalPosition.Y;
        keySpriteRenderer.Object.Active = false;
    }

    /// <summary>Locked, it takes nobody.</summary>
    public override bool IsFree => IsBothLocksUnlocked && !IsOpening && base.IsFree;

    /// <summary>
    /// Refuses before the base is reached while a lock is shut or being opened, even if the caller
    /// never asked IsFree.
    /// </summary>
    public override bool EquipToy(PrincessBehaviour princess, bool selfEquipped = false, bool equippedByMovingPrincess = false, bool fixPrincessYPositionInToy = false, bool equippedByDraggingPrincess = false) =>
        IsFree && base.EquipToy(princess, selfEquipped, equippedByMovingPrincess, fixPrincessYPositionInToy, equippedByDraggingPrincess);

    /// <summary>If a closed lock is hers, she comes and opens it.</summary>
    protected void LetOpen(PrincessBehaviour princess)
    {
        // Anyone who does not keep lock 0 is tried as keeper of lock 1, and the next line turns
        // away whoever keeps neither. If one princess kept both, this would choose lock 0 each
        // time.
        int which = princess.PrincessType == GetKeeper(0) ? 0 : 1;
        if (princess.PrincessType != GetKeeper(which) || isLockOpen[which]) return;
        waiting.Enqueue((princess, which));
        if (!IsOpening) StartRoutine(OpenLocks());
    }

    /// <summary>One lock after the other, should two princesses hatch at once.</summary>
    private IEnumerator<Wait> OpenLocks()
    {
        // Raised before the first wait, so that LetOpen only queues those who come later and no
        // second routine starts.
        IsOpening = true;
        yield return Wait.Seconds(HATCHING_TIME); // her birth comes first
        InputManager.Instance.OrNone?.DropAllDraggingCreatures();
        InputManager.SetRoomInput(false);
        while (waiting.TryDequeue(out (PrincessBehaviour Princess, int Lock) next))
        {
            // The same princess can be queued twice before her turn, since her lock is still shut
            // then. The second entry is dropped here, so she does not walk and open again.
            if (isLockOpen[next.Lock]) continue;
            // Set before OpenLock runs, so a subclass can ask IsBothLocksUnlocked there to learn
            // whether this is the last lock.
            isLockOpen[next.Lock] = true;
            if (next.Princess.IsAlive) yield return Wait.For(WalkHere(next.Princess));
            yield return Wait.For(Open(next.Princess, next.Lock));
        }
        InputManager.SetRoomInput(true);
        IsOpening = false;
        // Called once the queue is empty, not once for each lock. IsOpening is already false, so
        // an override finds the passage free if both locks are open.
        OnOpened();
    }

    /// <summary>
    /// Switches off her component and collider and makes her body kinematic, so that only the tween
    /// moves her. Open undoes this when the key is gone.
    /// </summary>
    private IEnumerator<Wait> WalkHere(PrincessBehaviour princess)
    {
        princess.SetState(CreatureState.InToy);
        princess.Enabled = false; // her states would lead her elsewhere
        princess.sphereCollider.Enabled = false;
        princess.rigidBody.isKinematic = true;
        princess.ResetTrack(AnimationTrack.Emotion);
        // Runs before the goal is read, so an override that moves princessMovePosition still sends
        // her to the right place.
        MakeWay(princess);
        Vector3 goal = princessMovePosition.WorldPosition;
        goal.Y = RoomBase.GetYFromZ(goal.Z);
        princess.PlayWalkingAnimation(new Vector2(goal.X - princess.Position.X, 0));
        // At 7 units a second, 21 units take 3 seconds, for her and for the camera alike.
        float time = Vector3.Distance(princess.Position, goal) / WALK_SPEED;
        CameraMovement camera = RoomBase.Instance.CameraMovement;
        Tween.X(camera.CameraToMove.Transform, camera.ClampX(goal.X), time).With(Ease.InOutSine);
        yield return Wait.For(Tween.Position(princess.Transform, goal, time));
    }

    private IEnumerator<Wait> Open(PrincessBehaviour princess, int which)
    {
        if (princess.IsAlive) CastSpell(princess);
        SoundController.Instance.OrNone?.PlayPrincessSound(PrincessSounds.AnimalHappy);
        ShowKey(Assets.Load<Sprite>($"princesses/key/{GetKeeper(which)}"));
        yield return Wait.Seconds(SPELL_TIME);
        // The subclass decides how long this lasts, and the key floats until it is done.
        yield return Wait.For(OpenLock(which));
        RoomBase.Instance.SpawnStarParticles(keySpriteRenderer.Position);
        // The swelling from ShowKey drives the same scale, so it is ended before the key shrinks
        // to nothing.
        Tween.CancelAll(keySpriteRenderer);
        yield return Wait.For(Tween.Scale(keySpriteRenderer.Transform, 0, KEY_END_TIME).With(Ease.InBack));
        keySpriteRenderer.Object.Active = false;
        // She may have vanished during any of the waits above; then there is nobody to give back
        // her freedom to.
        if (!princess.IsAlive) yield break;
        princess.Enabled = princess.sphereCollider.Enabled = true;
        princess.rigidBody.isKinematic = false;
        princess.SetWalkState();
    }

    /// <summary>She looks at the lock from whichever side she stands on.</summary>
    private void CastSpell(PrincessBehaviour princess)
    {
        PrincessAnimationsData clips = princess.AnimationsData;
        // If she stands at X 12 and the passage is at 10, it lies to her left. At the same X she
        // looks right.
        bool looksLeft = princessMovePosition.WorldPosition.X > Position.X;
        princess.PlayAnimation(looksLeft ? clips.TransitionWandStart.Left : clips.TransitionWandStart.Right, loop: false);
        princess.AddToPlaySequence(looksLeft ? clips.AvatarMachineMagicWandLeft : clips.PortalBoxMagicWandRight, loop: false);
        princess.AddToPlaySequence(looksLeft ? clips.TransitionWandEnd.Left : clips.TransitionWandEnd.Right, loop: false);
    }

    private void ShowKey(Sprite? sprite)
    {
        Transform key = keySpriteRenderer.Transform;
        keySpriteRenderer.sprite = sprite;
        keySpriteRenderer.Object.Active = true;
        // An earlier showing may have ended anywhere up to 0.5 above the resting height, so each
        // one starts from the stored value.
        key.LocalPosition = key.LocalPosition with { Y = originalKeyY };
        key.LocalScale = Vector3.Zero;
        // The swelling waits for the growing to finish, because both drive the scale.
        Tween.Scale(key, 1, KEY_TIME).With(Ease.OutBack).OnComplete(() => Tween.Scale(key, 1 + KEY_SWELL, KEY_TIME * 2).With(Ease.InOutSine).PingPong());
        Tween.LocalY(key, originalKeyY + KEY_RISE, KEY_TIME).With(Ease.InOutSine).PingPong();
        keyFxTemplate.Copy(key.WorldPosition, Quaternion.Identity, Transform);
    }
}
