/// <summary>A lock that is to be opened.</summary>
/// <param name="Princess">Whose lock it is.</param>
/// <param name="Place">Where she stands for it.</param>
/// <param name="Unlock">Shows how it opens.</param>
public sealed record LockToOpen(PrincessBehaviour Princess, Vector3 Place, Func<IEnumerator<Wait>> Unlock)
{
    /// <summary>As everywhere, a key is named after the princess to whom it belongs.</summary>
    public Sprite? Key { get; } = KeySpell.KeyOf(Princess.PrincessType);
    /// <summary>She is on her way.</summary>
    public Action? MakeWay { get; init; }
}

/// <summary>A princess who has just hatched walks to a lock that is hers and conjures its key, and the lock falls. One lock after the other.</summary>
public sealed class KeySpell : Component
{
    private const float HATCHING_TIME = 2, SPELL_TIME = 0.91f, KEY_TIME = 1, KEY_END_TIME = 0.6f, KEY_RISE = 0.5f, KEY_SWELL = 0.15f;

    private static readonly CreatureStates busy = new(CreatureState.InToy, CreatureState.InBed, CreatureState.InPod, CreatureState.HorseRiding);

    public SpriteRenderer keySpriteRenderer = null!;
    public Template keyFxTemplate = null!;
    public float walkSpeed = 7;

    private readonly Queue<LockToOpen> waiting = new();
    private float originalKeyY;

    public bool IsInProgress { get; private set; }
    /// <summary>All who came have opened their locks, and the player can play on.</summary>
    public Action? OnOpened { get; set; }

    /// <summary>Somebody else leads the player's eyes.</summary>
    private static bool IsRoomBusy =>
        !RoomBase.IsWatched || RoomBase.Instance.CameraMovement.IsLed || RoomBase.Instance.giftsManager is { IsDestroyed: false, IsGiving: true };

    public override void OnCreated()
    {
        originalKeyY = keySpriteRenderer.Transform.LocalPosition.Y;
        keySpriteRenderer.Object.Active = false;
    }

    public void Open(LockToOpen next)
    {
        waiting.Enqueue(next);
        if (!IsInProgress) StartRoutine(OpenLocks());
    }

    private IEnumerator<Wait> OpenLocks()
    {
        IsInProgress = true;
        yield return Wait.Seconds(HATCHING_TIME); // her birth comes first
        yield return Wait.Until(static () => !IsRoomBusy); // and whatever it brings
        InputManager.Instance.OrNone?.DropAllDraggingCreatures();
        InputManager.SetRoomInput(false, this);
        while (waiting.TryDequeue(out LockToOpen? next))
        {
            yield return Wait.Until(() => next.Princess is not { IsEffective: true, State: CreatureState.GetBackUp }); // she still falls out of the player's hand
            bool comes = next.Princess.IsAlive && !busy.Contains(next.Princess.State);
            if (comes) yield return Wait.For(WalkToLock(next));
            yield return Wait.For(OpenLock(next, comes));
        }
        InputManager.SetRoomInput(true, this);
        IsInProgress = false;
        OnOpened?.Invoke();
    }

    private IEnumerator<Wait> WalkToLock(LockToOpen next)
    {
        (PrincessBehaviour princess, Vector3 goal) = (next.Princess, next.Place);
        princess.SetState(CreatureState.InToy);
        princess.Enabled = false; // her states would lead her elsewhere
        princess.sphereCollider.Enabled = false;
        princess.rigidBody.isKinematic = true;
        princess.ResetTrack(AnimationTrack.Emotion);
        next.MakeWay?.Invoke();
        goal = RoomBase.OnFloor(goal);
        princess.PlayWalkingAnimation(new Vector2(goal.X - princess.Position.X, 0));
        float time = Vector3.Distance(princess.Position, goal) / walkSpeed;
        CameraMovement camera = RoomBase.Instance.CameraMovement;
        Tween.X(camera.CameraToMove.Transform, camera.ClampX(goal.X), time).With(Ease.InOutSine);
        yield return Wait.For(Tween.Position(princess.Transform, goal, time));
    }

    private IEnumerator<Wait> OpenLock(LockToOpen next, bool comes)
    {
        PrincessBehaviour princess = next.Princess;
        if (comes) CastSpell(princess, looksLeft: next.Place.X > keySpriteRenderer.Position.X);
        PrincessSounds.AnimalHappy.Play();
        ShowKey(next.Key);
        yield return Wait.Seconds(SPELL_TIME);
        yield return Wait.For(next.Unlock());
        RoomBase.Instance.SpawnStarParticles(keySpriteRenderer.Position);
        Tween.CancelAll(keySpriteRenderer);
        yield return Wait.For(Tween.Scale(keySpriteRenderer.Transform, 0, KEY_END_TIME).With(Ease.InBack));
        keySpriteRenderer.Object.Active = false;
        if (!comes || !princess.IsAlive) yield break;
        princess.Enabled = princess.sphereCollider.Enabled = true;
        princess.rigidBody.isKinematic = false;
        princess.SetWalkState();
    }

    /// <summary>She looks at the lock from whichever side she stands on.</summary>
    private static void CastSpell(PrincessBehaviour princess, bool looksLeft)
    {
        PrincessAnimationsData clips = princess.AnimationsData;
        princess.PlayAnimation(looksLeft ? clips.TransitionWandStart.Left : clips.TransitionWandStart.Right, loop: false);
        princess.AddToPlaySequence(looksLeft ? clips.AvatarMachineMagicWandLeft : clips.PortalBoxMagicWandRight, loop: false);
        princess.AddToPlaySequence(looksLeft ? clips.TransitionWandEnd.Left : clips.TransitionWandEnd.Right, loop: false);
    }

    private void ShowKey(Sprite? sprite)
    {
        Transform key = keySpriteRenderer.Transform;
        keySpriteRenderer.sprite = sprite;
        keySpriteRenderer.Object.Active = true;
        key.LocalPosition = key.LocalPosition with { Y = originalKeyY };
        key.LocalScale = Vector3.Zero;
        Tween.Scale(key, 1, KEY_TIME).With(Ease.OutBack).OnComplete(() => Tween.Scale(key, 1 + KEY_SWELL, KEY_TIME * 2).With(Ease.InOutSine).PingPong());
        Tween.LocalY(key, originalKeyY + KEY_RISE, KEY_TIME).With(Ease.InOutSine).PingPong();
        keyFxTemplate.Copy(key.WorldPosition, Quaternion.Identity, Transform);
    }

    public static Sprite? KeyOf(PrincessType princess) => Assets.Load<Sprite>($"princesses/key/{princess}");
}
