/// <summary>How everybody comes to the party and goes on with her life afterwards.</summary>
public abstract partial class CelebrationEventBase
{
    private const float ANIMAL_POS_Z_OFFSET = -3, ANIMAL_POS_Z_OFFSET_PICNIC = -1.9f, ANIMAL_POS_Z_RANDOM = 1.5f, MOST_DEPTH_AT_PICNIC = 1.4f;
    private const float MINIMUM_ANIM_TIME_SCALE = 0.95f, MAXIMUM_ANIM_TIME_SCALE = 5.5f, SLOWEST = 3, FASTEST = 5.5f;
    /// <summary>Who has to come from further away starts at the edge of the view.</summary>
    private const float TELEPORT_DISTANCE = 6;
    private const float TELEPORT_INITIAL_PICNIC_Z = 1.85f;
    /// <summary>How much of the room's width a guest needs, and with how little she can do.</summary>
    private const float SHOULDERS = 1.3f, CLOSEST = 1;
    /// <summary>From the middle of the party to its last guest.</summary>
    private const float REACH = 7;
    /// <summary>Further back, balloons would hang before her face.</summary>
    private const float BEFORE_BALLOONS = -0.1f;

    /// <summary>The nearest place for a party where no toy is in its guests' way.</summary>
    protected float FindFreePlace(float x, float left, float right)
    {
        const float STEP = 0.5f, FURTHEST = 6;
        for (float way = 0; way <= FURTHEST; way += STEP)
        {
            if (x + way <= right && HasRoomAt(x + way)) return x + way;
            if (x - way >= left && HasRoomAt(x - way)) return x - way;
        }
        return x;
    }

    private bool HasRoomAt(float x)
    {
        const float STEP_FORWARD = 0.65f;
        foreach (Transform place in currentFormation.AnimalPositions)
            if (RoomBase.Instance.GetDepthBeforeToys(x + place.LocalPosition.X) < MAIN_DEPTH + place.LocalPosition.Z - STEP_FORWARD) return false;
        return true;
    }

    /// <summary>Of how much of a party's width the window shows.</summary>
    public static float SeenShare => MathF.Min(1, HalfView / REACH);

    /// <param name="aside">How far beside her the middle of the view is, in a window that shows all.</param>
    protected void LookAtParty(float aside)
    {
        middleOfView = RoomBase.Instance.CameraMovement.ClampX(eventPositionX + aside * SeenShare);
        StartRoutine(Look());
    }

    private IEnumerator<Wait> Look()
    {
        CameraMovement view = RoomBase.Instance.CameraMovement;
        while (view.IsLed) yield return Wait.NextFrame; // to a new toy, perhaps
        if (isInProgress) view.MoveCameraTo(middleOfView);
    }

    protected void ManagePartyParticipants(Vector3 formationAnchorPosition)
    {
        hatManager.PutHatOnAnimal(mainAnimal!);
        PlayClothesParticles(mainAnimal!);
        currentFormation.SetAnchorPosition(formationAnchorPosition);
        takenPlaces.Clear();
        takenPlaces.Add(formationAnchorPosition.X);
        participants.AddRange(RoomBase.Instance.PrincessesManager.Princesses.Where(IsAnimalAbleToJoinParty).OrderBy(one => Vector3.DistanceSquared(one.Position, mainAnimal!.Position)));
        foreach (PrincessBehaviour guest in participants) ManageParticipant(guest);
        CallFromToys();
        StartRoutine(AwaitOthers());
    }

    /// <summary>Toys beside the party let their guests go while there are places, and others too if hardly anybody is free: nobody has her party alone. Whoever celebrates on the Christmas tree stays there.</summary>
    private void CallFromToys()
    {
        const int FEWEST_GUESTS = 3;
        int coming = participants.Count;
        foreach (PrincessBehaviour one in RoomBase.Instance.PrincessesManager.Princesses)
        {
            bool isNear = MathF.Abs(one.Position.X - eventPositionX) < REACH;
            if (ReferenceEquals(one, mainAnimal) || coming >= (isNear ? currentFormation.AnimalPositions.Count : FEWEST_GUESTS)) continue;
            if (one is { Enabled: true, State: CreatureState.InToy, toy: { IsDestroyed: false, State: EquippableMapObjectState.Equipped } } && one.TryLeaveToy()) coming++;
        }
    }

    /// <summary>Whoever has time only a little later comes then, while there are places.</summary>
    private IEnumerator<Wait> AwaitOthers()
    {
        const float GLANCE_TIME = 0.5f, LATEST = 6;
        for (float time = 0; time < LATEST && isInProgress; time += GLANCE_TIME)
        {
            yield return Wait.Seconds(GLANCE_TIME);
            foreach (PrincessBehaviour princess in RoomBase.Instance.PrincessesManager.Princesses)
                if (positionSlot < currentFormation.AnimalPositions.Count && !participants.Contains(princess)) AddParticipant(princess);
        }
    }

    /// <summary>She comes late.</summary>
    public void AddParticipant(PrincessBehaviour participant)
    {
        if (!isInProgress || !IsAnimalAbleToJoinParty(participant)) return;
        if (!participants.Contains(participant)) participants.Add(participant);
        ManageParticipant(participant);
    }

    public bool IsAnimalAbleToJoinParty(PrincessBehaviour participant) =>
        (participant.CanEat() || participant.State == CreatureState.Talking) && participant.IsGrounded && !ReferenceEquals(participant, mainAnimal) && participant.Enabled;

    private void ManageParticipant(PrincessBehaviour guest)
    {
        RoomBase room = RoomBase.Instance;
        Vector3 place;
        if (positionSlot < currentFormation.AnimalPositions.Count)
        {
            place = currentFormation.AnimalPositions[positionSlot++].WorldPosition;
            if (!IsInRoom(place.X)) return;
            if (!IsSeen(place.X) && FindGap(HalfView - SHOULDERS / 2) is var gap && GetFreeWidth(gap.X) >= CLOSEST) place = gap;
        }
        else if (room.ObjIsInCameraArea(guest.Object)) place = GetRandomPosition(guest);
        else return;
        place.Z = MathF.Min(place.Z, MathF.Min(BEFORE_BALLOONS, room.GetDepthBeforeToys(place.X)));
        place = RoomBase.OnFloor(place);
        if (Vector3.Distance(guest.Position, place) >= TELEPORT_DISTANCE) TeleportParticipant(guest);
        takenPlaces.Add(place.X);
        hatManager.PutHatOnAnimal(guest);
        PlayClothesParticles(guest);
        MoveToPosition(guest, place, OnMoveToPositionComplete(guest));
    }

    /// <summary>Whoever is out of sight starts where the player sees her come in.</summary>
    protected void TeleportParticipant(PrincessBehaviour participant)
    {
        Vector3 place = participant.Position;
        float half = sceneCamera!.size * sceneCamera.Aspect, seen = sceneCamera.Position.X;
        if (MathF.Abs(place.X - seen) <= half) return;
        float depth = IsPicnic ? TELEPORT_INITIAL_PICNIC_Z : place.Z;
        participant.Position = RoomBase.OnFloor(seen + MathF.CopySign(half, place.X - seen), depth);
    }

    /// <summary>Somewhere beside the party, on her side of it, or behind the others if she would stand before somebody there.</summary>
    private Vector3 GetRandomPosition(PrincessBehaviour princess)
    {
        Vector3 place = DrawPosition(princess), gap = FindGap(REACH);
        return GetFreeWidth(place.X) >= SHOULDERS || GetFreeWidth(place.X) >= GetFreeWidth(gap.X) ? place : gap;
    }

    /// <summary>The middle of the widest gap behind the others.</summary>
    /// <param name="reach">From the middle of the view to either side.</param>
    private Vector3 FindGap(float reach)
    {
        const float STEP = 0.3f;
        float widest = middleOfView;
        for (float x = middleOfView - reach; x <= middleOfView + reach; x += STEP)
            if (IsInRoom(x) && GetFreeWidth(x) > GetFreeWidth(widest)) widest = x;
        return new Vector3(widest, 0, BEFORE_BALLOONS);
    }

    private static float HalfView => RoomBase.Instance.CameraMovement.CameraHalfWidth;
    /// <summary>In an upright window most places are out of sight.</summary>
    private bool IsSeen(float x) => MathF.Abs(x - middleOfView) <= HalfView;
    private static bool IsInRoom(float x) => x >= -RoomBase.Instance.RoomWidthLeftWithoutExt && x <= RoomBase.Instance.RoomWidthRightWithoutExt;

    private float GetFreeWidth(float x) => takenPlaces.Min(taken => MathF.Abs(taken - x));

    private Vector3 DrawPosition(PrincessBehaviour princess)
    {
        float way = Chance.Range(0.8f, 3), x = princess.Position.X;
        float depth = IsPicnic ? MathF.Min(way / ANIMAL_POS_Z_RANDOM, MOST_DEPTH_AT_PICNIC) + ANIMAL_POS_Z_OFFSET_PICNIC : way + ANIMAL_POS_Z_OFFSET;
        return new Vector3(eventPositionX > x ? x + way / ANIMAL_POS_Z_RANDOM : x - way, 0, depth);
    }

    /// <summary>From now on the party moves her, and no finger.</summary>
    protected void TakeOver(PrincessBehaviour princess)
    {
        princess.mindBubble.Hide();
        ResetAnimationAllTracks(princess);
        Tween.CancelAll(princess);
        princess.Transform.LocalScale = Vector3.One; // she may have been shrinking away from a stage
        princess.Enabled = false;
        princess.SetAllColliders(false);
        if (princess.State != CreatureState.InToy) princess.SetState(CreatureState.Waiting);
        princess.ResetTrack(AnimationTrack.Emotion);
        princess.rigidBody.isKinematic = true;
    }

    protected void MoveToPosition(PrincessBehaviour princess, Vector3 destination, IEnumerator<Wait> onCompleteMove)
    {
        TakeOver(princess);
        walkingAnimals.Add(princess);
        Begin(princess, Walk(princess, destination, onCompleteMove));
    }

    protected void Begin(PrincessBehaviour princess, IEnumerator<Wait> doing) => doings[princess] = StartRoutine(doing);

    private IEnumerator<Wait> Walk(PrincessBehaviour princess, Vector3 destination, IEnumerator<Wait> onArrival)
    {
        const float ALREADY_THERE = 1e-5f;
        float way = Vector3.Distance(princess.Position, destination), seconds = MathF.Max(way / Chance.Range(SLOWEST, FASTEST), MINIMUM_ANIM_TIME_SCALE);
        if (way >= ALREADY_THERE && seconds <= MAXIMUM_ANIM_TIME_SCALE)
        {
            princess.animList.TrackMovement.TimeScale = seconds;
            princess.Loop(princess.AnimationsData.WalkDirectional.GetDirectionAnimation(destination.X < princess.Position.X ? Direction.Left : Direction.Right));
            yield return Wait.For(Go(princess, destination, seconds));
        }
        else princess.Position = destination;
        if (princess.IsAlive) yield return Wait.For(onArrival);
        else
        {
            walkingAnimals.Remove(princess);
            hatManager.RemoveHat(princess);
        }
    }

    /// <summary>Straight there, or where a toy is in her way, first forward and then along before it.</summary>
    private static Tween Go(PrincessBehaviour princess, Vector3 destination, float seconds)
    {
        Vector3 start = princess.Position, corner = RoomBase.OnFloor(start.X, destination.Z);
        return RoomBase.Instance.LeadsThroughToy(new Vector2(start.X, start.Z), new Vector2(destination.X, destination.Z))
            ? Tween.Along(princess.Transform, new BezierPath(start, corner, corner, destination), seconds)
            : Tween.Position(princess.Transform, destination, seconds);
    }

    /// <summary>She has arrived.</summary>
    protected void PrepareAnimalForSequence(PrincessBehaviour princess)
    {
        walkingAnimals.Remove(princess);
        princess.animList.TrackMovement.TimeScale = 1;
        ResetAnimationAllTracks(princess);
    }

    protected static void ResetAnimationAllTracks(PrincessBehaviour princess)
    {
        princess.ResetTrack(AnimationTrack.Emotion);
        princess.ResetTrack(AnimationTrack.Eat);
    }

    /// <summary>What a guest does once she is there.</summary>
    protected virtual IEnumerator<Wait> OnMoveToPositionComplete(PrincessBehaviour princess)
    {
        PrepareAnimalForSequence(princess);
        yield return Wait.For(PlayAnimationWhile(princess, () => isInProgress, GetDefaultTrack()));
        SayGoodbye(princess);
    }

    protected void SayGoodbye(PrincessBehaviour guest)
    {
        ResetParticipant(guest);
        if (guest.IsAlive) guest.Loop(guest.AnimationsData.Happy);
    }

    /// <summary>It sparkles where a hat changes, and lower too if it is her own.</summary>
    private void PlayClothesParticles(PrincessBehaviour princess)
    {
        particlesController.PlayHatParticles(princess);
        if (!hatManager.HasHat(princess) && princess.HasHeadGear) particlesController.PlayMaskParticles(princess);
    }

    /// <summary>She is herself again, with her own hat.</summary>
    protected void ResetParticipant(PrincessBehaviour princess)
    {
        hatManager.RemoveHat(princess);
        walkingAnimals.Remove(princess);
        doings.Remove(princess);
        if (!princess.IsAlive) return;
        ResetAnimationAllTracks(princess);
        princess.Loop(princess.AnimationsData.Idle);
        PlayClothesParticles(princess);
        princess.Enabled = true;
        princess.SetAllColliders(true);
        if (princess.State == CreatureState.InToy) return; // the toy lets her go
        princess.SetState(CreatureState.Waiting);
        princess.rigidBody.isKinematic = false;
    }
}
