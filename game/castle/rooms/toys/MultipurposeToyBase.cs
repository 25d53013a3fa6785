/// <summary>
/// A toy on which princesses and animals come together. Whoever is dropped there hops on, company is fetched if the toy wants it, each
/// does what its kind does there, and all hop down again.
/// </summary>
public class MultipurposeToyBase : UnlockableItem
{
    /// <summary>For a moment nobody who has just left is taken again.</summary>
    private const float COOLDOWN = 0.3f;
    /// <summary>How far beside each other guests stand afterwards.</summary>
    private const float NEAREST = 4, FURTHEST = 8, WALL_DISTANCE = 2;

    private static readonly CreatureStates busyStates = new(CreatureState.Dragging, CreatureState.GetBackUp, CreatureState.Talking, CreatureState.InToy, CreatureState.InPod,
        CreatureState.MidAir, CreatureState.MovingToToy, CreatureState.AwaitMoveToToyState, CreatureState.Petting, CreatureState.HorseRiding, CreatureState.InBed, CreatureState.Eating);

    /// <summary>Where the one lands that was dropped here.</summary>
    public Transform toySnapPosition = null!;
    public float timeInToy = 5;
    /// <summary>Whatever the guests do, they stay for the whole time.</summary>
    public bool forceToWaitTimeInToy;
    public List<CreatureTypeAnimationHandler> creatureTypesAnimationHandlers = [];
    /// <summary>Places of their own for all guests, drawn anew for each visit.</summary>
    public List<TransformAndDirectionCreatureType> handlerPositionsList = [];
    public bool shouldDisableCollideableWhileInUse = true;
    public bool disableShadowOnEquip = true;
    /// <summary>A swipe takes guests out.</summary>
    public bool canBeRemovedManually = true;
    /// <summary>How many are fetched to keep the first one company.</summary>
    public int numberOfHandlersToSummon = 1;
    /// <summary>Appears where somebody was fetched to.</summary>
    public Template? fXSpawnedHandler;

    private sealed class Guest(CreatureBehaviourBase creature, CreatureTypeAnimationHandler way)
    {
        public CreatureBehaviourBase Creature => creature;
        public CreatureTypeAnimationHandler Way => way;
        public Direction Direction { get; } = creature.CurrentDirection;
        public Vector3 Home { get; set; }
        public Routine? Show { get; set; }
    }

    /// <summary>The first was dropped here.</summary>
    private readonly List<Guest> guests = [];
    private readonly List<TransformAndDirectionCreatureType> freePlaces = [];
    private EquippableMapObjectState state;
    private float equippedTimer;

    public EquippableMapObjectState State => state;
    public override bool IsFree => state == EquippableMapObjectState.Empty;
    public override bool GivesWay => IsFree;
    public CreatureBehaviourBase? Creature => guests.Count > 0 ? guests[0].Creature.OrNone : null;
    /// <summary>The side to which the first one looks.</summary>
    protected Direction MainDirection { get; private set; }

    public override void OnStarted()
    {
        if (Hover is { } hover) hover.OnHoveredCreature += OnHovered;
    }

    public override void OnDestroyed()
    {
        if (Hover is { } hover) hover.OnHoveredCreature -= OnHovered;
    }

    /// <summary>Somebody who could use it was carried over it, or away from it.</summary>
    protected virtual void OnHovered(bool isAbove) { }

    // ---- getting in

    /// <summary>Takes a creature, if it is free and the creature may come.</summary>
    public bool EquipToy(CreatureBehaviourBase creature)
    {
        if (state != EquippableMapObjectState.Empty || FindWay(creature.creatureType) is not { } way) return false;
        if (!creature.CanInteract || !MayCome(creature) || !creature.CanUseObject(Object, ignoreCooldown: false)) return false;
        freePlaces.Clear();
        freePlaces.AddRange(handlerPositionsList);
        Guest guest = Seat(creature, way, out Transform place);
        guest.Home = PlaceBefore(creature.Position.X, creature.Position.Z);
        MainDirection = creature.CurrentDirection;
        creature.AnimateFromToHandler.Set(creature.Position, place.WorldPosition, shouldScale: way.scaleToZero);
        if (creature is PrincessBehaviour) creature.PlayLeap(); // a horse was heard when the finger let it go
        state = EquippableMapObjectState.Equipping;
        if (Hover is { } hover)
        {
            hover.CanHover = false;
            HoverFeedbackController.Instance.OrNone?.StopActiveHover();
        }
        BeginEquip();
        return true;
    }

    protected virtual bool MayCome(CreatureBehaviourBase creature) => true;
    /// <summary>Somebody is on the way in.</summary>
    protected virtual void BeginEquip() { }

    private CreatureTypeAnimationHandler? FindWay(CreatureType kind) => creatureTypesAnimationHandlers.Find(way => way.creatureType == kind);

    private Guest Seat(CreatureBehaviourBase creature, CreatureTypeAnimationHandler way, out Transform place)
    {
        Guest guest = new(creature, way);
        guests.Add(guest);
        creature.AnimateFromToHandler.StopAndReset();
        creature.MultipurposeToyBase = this;
        creature.Transform.WorldRotation = Quaternion.Identity;
        (creature.rigidBody.usesGravity, creature.rigidBody.isKinematic, creature.rigidBody.Velocity) = (false, true, default);
        creature.SetState(CreatureState.InToy);
        place = (way.animationHandler.OrNone?.TryHandleAnimationSelection(guests.Count == 1)).OrNone ?? toySnapPosition;
        Direction direction = way.defaultDirection;
        if (freePlaces.Count > 0)
        {
            int drawn = Chance.Range(0, freePlaces.Count);
            (place, direction) = (freePlaces[drawn].newTransform, freePlaces[drawn].newDirection);
            freePlaces.RemoveAt(drawn);
        }
        creature.ChangeDirection(direction, forceDirectionChange: true);
        return guest;
    }

    /// <summary>The first one has landed: with company, if it needs any, the visit begins.</summary>
    private void EndEquip()
    {
        guests[0].Creature.PlayLanding();
        guests[0].Creature.ShowInFront(false);
        if (guests[0].Way.useAdditionalAnimationHandler)
            for (int i = 0; i < numberOfHandlersToSummon; i++)
            {
                if (TrySummon()) continue;
                if (Creature is PrincessBehaviour lonely) lonely.Decline();
                EndRemove();
                return;
            }
        if (shouldDisableCollideableWhileInUse) ToggleArea(false);
        state = EquippableMapObjectState.Equipped;
        equippedTimer = 0;
        foreach (Guest guest in guests)
        {
            if (disableShadowOnEquip) guest.Creature.EnableShadow(false);
            if (guest.Way.animationHandler.OrNone is { } handler) guest.Show = StartRoutine(handler.PlayAnimations(guest.Creature, ReferenceEquals(guest, guests[0]), OnShowEnded));
        }
        BeginVisit();
    }

    /// <summary>All are there.</summary>
    protected virtual void BeginVisit() { }

    /// <summary>Fetches the nearest one of the other kind who is free.</summary>
    private bool TrySummon()
    {
        int own = creatureTypesAnimationHandlers.IndexOf(guests[0].Way);
        CreatureTypeAnimationHandler way = creatureTypesAnimationHandlers[(own + 1) % creatureTypesAnimationHandlers.Count];
        CreatureBehaviourBase? friend = null;
        float nearest = float.MaxValue;
        foreach (CreatureBehaviourBase other in RoomBase.Instance.GetCreaturesAbleToParticipate(way.creatureType))
        {
            float distance = MathF.Abs(other.Position.X - Position.X);
            if (distance < nearest && IsAbleToJoin(other)) (friend, nearest) = (other, distance);
        }
        if (!friend.IsAlive) return false;
        Guest guest = Seat(friend, way, out Transform place);
        friend.Position = place.WorldPosition;
        float aside = Chance.Range(NEAREST, FURTHEST) * (Chance.Happens(0.5f) ? 1 : -1);
        RoomBase room = RoomBase.Instance;
        guest.Home = PlaceBefore(Math.Clamp(guests[0].Home.X + aside, WALL_DISTANCE - room.RoomWidthLeft, room.RoomWidthRight - WALL_DISTANCE), guests[0].Home.Z);
        if (!way.ignoreDefaultScaling)
        {
            friend.AnimateFromToHandler.Set(default, default, shouldScale: true, scaleOnly: true, scaleSpeed: 3, reverseScale: true);
            friend.AnimateFromToHandler.StartAnimationSequence();
        }
        fXSpawnedHandler.OrNone?.Copy(friend.Position + Vector3.UnitY, Quaternion.Identity, room.GameParent);
        return true;
    }

    private bool IsAbleToJoin(CreatureBehaviourBase other) => other.IsEffective && !busyStates.Contains(other.State) && other.IsGrounded && other.CanInteract
        && other.CanUseObject(Object, ignoreCooldown: false);

    // ---- the visit

    public override void OnFrame()
    {
        CheckForTouchEnd();
        switch (state)
        {
            case EquippableMapObjectState.Equipping when guests[0].Creature.AnimateFromToHandler.Animate():
                guests[0].Creature.AnimateFromToHandler.Stop();
                EndEquip();
                break;
            case EquippableMapObjectState.Equipped:
                equippedTimer += Clock.FrameTime;
                if (equippedTimer >= timeInToy) BeginRemove();
                break;
            case EquippableMapObjectState.Removing:
                bool haveAllArrived = true;
                foreach (Guest guest in guests) haveAllArrived &= guest.Creature.AnimateFromToHandler.Animate();
                if (!haveAllArrived || RoomBase.Instance.IsLeaving) break; // whoever went through a gate is seen here no more
                foreach (Guest guest in guests) guest.Creature.PlayLanding();
                EndRemove();
                break;
            case EquippableMapObjectState.Removed:
                state = EquippableMapObjectState.Empty;
                break;
        }
    }

    private void OnShowEnded()
    {
        if (!forceToWaitTimeInToy) BeginRemove();
    }

    /// <summary>Ends the visit of all.</summary>
    public void BeginRemove()
    {
        if (state != EquippableMapObjectState.Equipped) return;
        state = EquippableMapObjectState.Removing;
        StopShows();
        HasStartedRemoving();
        foreach (Guest guest in guests)
        {
            guest.Creature.ResetTrack(AnimationTrack.Emotion);
            guest.Creature.TakeOff();
            if (!RoomBase.Instance.IsLeaving) guest.Creature.PlayLeap();
            guest.Creature.AnimateFromToHandler.Set(guest.Creature.Position, guest.Home);
        }
    }

    /// <summary>The guests are about to leave.</summary>
    protected virtual void HasStartedRemoving() { }

    private void StopShows()
    {
        foreach (Guest guest in guests)
        {
            guest.Show?.Stop();
            if (guest.Show is not null) guest.Way.animationHandler.OrNone?.TryCancelAnimations();
            guest.Show = null;
        }
    }

    /// <summary>The visit is over, however it ended: everything is as it was before.</summary>
    protected virtual void EndRemove()
    {
        StopShows();
        if (shouldDisableCollideableWhileInUse) ToggleArea(true);
        if (Hover is { } hover) hover.CanHover = true;
        state = EquippableMapObjectState.Removed;
        foreach (Guest guest in guests)
            if (guest.Creature.IsAlive) Release(guest);
        guests.Clear();
    }

    private void Release(Guest guest)
    {
        CreatureBehaviourBase creature = guest.Creature;
        creature.AnimateFromToHandler.StopAndReset();
        creature.MultipurposeToyBase = null;
        creature.Transform.LocalScale = Vector3.One;
        creature.Transform.WorldRotation = Quaternion.Identity;
        creature.ChangeDirection(guest.Direction, forceDirectionChange: true);
        (creature.rigidBody.usesGravity, creature.rigidBody.isKinematic) = (true, false);
        creature.SetAllColliders(true);
        creature.EnableShadow(true);
        creature.Squash(CreatureBehaviourBase.LANDING);
        creature.CoolDownTimer.StartTimer(Object, COOLDOWN, false);
        creature.SetWalkState();
    }

    /// <summary>The room is left: whoever is here is saved where she stood before.</summary>
    public override void OnDisabled()
    {
        if (guests.Count == 0) return;
        foreach (Guest guest in guests)
            if (guest.Creature.IsAlive) guest.Creature.Position = guest.Home;
        EndRemove();
    }

    private void ToggleArea(bool isOn)
    {
        if (Hover.OrNone?.GetComponent<Collider2>() is { } area) area.Enabled = isOn;
    }

    public override void OnTouch(KamoTouch touch)
    {
        base.OnTouch(touch);
        if (guests.Count == 0) Hover.OrNone?.HoverFor(touch);
    }

    /// <summary>Tells who uses it.</summary>
    protected void TryTrackToyEvent(AnalyticsEventGroups group, string eventName, string toyName)
    {
        if (Creature is { } guest) AnalyticsWrapper.TryTrackEvent(group, eventName, "used_" + toyName, guest.creatureType.ToString(), guest.KindName);
    }
}
