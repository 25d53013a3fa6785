/// <summary>The cat's house. Dropped here, it jumps to one of its places, sleeps or plays, and comes out by itself.</summary>
public sealed class SubscriptionCatHouseObject : SubscriptionWorldObject
{
    private const float JUMP_HEIGHT = 1.7f, JUMP_SPEED = 1.3f, FRONT = -4, BACK = 1.5f, NAP = 20, SETTLING = 0.1f;

    public List<CatPosition> catPositions = [];
    /// <summary>Swells a little at a finger.</summary>
    public HoverFeedback hoverFeedback = null!;
    /// <summary>The house itself, and how it moves when the cat plays with it.</summary>
    public SkeletonRenderer figure = null!;
    public ClipReference play = null!;

    private int lastPosIndex;
    private KMCCatBehaviour? cat;
    private Routine? visit;
    private PlayedSound? purr;

    /// <summary>The cat is there, or on its way in or out.</summary>
    public KMCCatBehaviour? Cat => cat.OrNone;
    public override bool GivesWay => !cat.IsAlive;

    public override void UpdateObjState() => Object.Active = col.Enabled = true;

    public override void OnTouch(KamoTouch touch)
    {
        base.OnTouch(touch);
        hoverFeedback.HoverFor(touch);
    }

    /// <param name="asleepFor">So many seconds it still sleeps there; 0 if it comes now.</param>
    /// <returns>False if another cat is in there.</returns>
    public bool EquipHouse(KMCCatBehaviour newCat, float asleepFor = 0)
    {
        if (cat.IsAlive) return false;
        cat = newCat;
        visit = StartRoutine(Visit(newCat, MathF.Min(asleepFor, NAP))); // the clock may have been turned back since
        return true;
    }

    /// <summary>The cat is taken elsewhere.</summary>
    public void Release(KMCCatBehaviour taken)
    {
        if (!ReferenceEquals(cat, taken)) return;
        visit?.Stop();
        End();
    }

    /// <summary>Never the same place twice in a row, if there is another.</summary>
    public CatPosition GetRandomPosition()
    {
        int place = Chance.Range(0, catPositions.Count);
        if (place == lastPosIndex) place = (place + 1) % catPositions.Count;
        return catPositions[lastPosIndex = place];
    }

    /// <summary>Where it fell asleep before the room was left.</summary>
    private CatPosition FindBed(Vector3 sleeper) =>
        catPositions.Where(static place => place.AnimationSequence is CatHouseAnimationSequences.TopPlatform or CatHouseAnimationSequences.InHouse)
            .MinBy(place => Vector3.DistanceSquared(place.Place.WorldPosition, sleeper))!;

    private IEnumerator<Wait> Visit(KMCCatBehaviour guest, float asleepFor)
    {
        if (asleepFor > 0) yield return Wait.Seconds(SETTLING); // the house has only just been put up
        CatPosition place = asleepFor > 0 ? FindBed(guest.Position) : GetRandomPosition();
        if (place.Looks is { } way) guest.ChangeDirection(way);
        float side = guest.CurrentDirection == Direction.Left ? 1 : -1, x = guest.Position.X;
        float z = Math.Clamp(guest.Position.Z, FRONT, Math.Clamp(RoomBase.Instance.GetDepthBeforeToys(x), FRONT, BACK)); // outside its walls
        Vector3 begin = RoomBase.OnFloor(x, z), there = place.CatScaleInHouse * new Vector3(side, 1, 1), home = new(side, 1, 1);
        if (asleepFor > 0)
        {
            (guest.Position, guest.Transform.LocalScale) = (place.Place.WorldPosition, there);
            yield return Wait.For(Sleep(guest, place.AnimationSequence, asleepFor - SETTLING));
        }
        else
        {
            yield return Wait.For(Jump(guest, place.Place, null, home, there));
            yield return Wait.For(Enjoy(guest, place.AnimationSequence));
        }
        yield return Wait.For(Jump(guest, null, begin, there, home));
        End();
        guest.SetWalkState();
    }

    private void End()
    {
        SoundController.Instance.OrNone?.StopAudioSource(purr);
        if (cat.IsAlive) cat.Transform.LocalAngles = default;
        cat = null;
    }

    /// <param name="to">Where it lands; the house may still be swelling. Without it, at a place of the floor.</param>
    private static IEnumerator<Wait> Jump(KMCCatBehaviour guest, Transform? to, Vector3? floor, Vector3 from, Vector3 size)
    {
        Vector3 start = guest.Position;
        guest.Say(KMCCatSounds.Jump);
        guest.Loop(guest.KMCCatAnimationsData.InTheAir);
        for (float time = 0; time < 1;)
        {
            yield return Wait.NextFrame;
            time = MathF.Min(time + Clock.FrameTime * JUMP_SPEED, 1);
            guest.Transform.LocalScale = Vector3.Lerp(from, size, time);
            guest.Position = MathHelper.Parabola(start, floor ?? to!.WorldPosition, JUMP_HEIGHT, time);
        }
        guest.Say(KMCCatSounds.Land);
    }

    private IEnumerator<Wait> Enjoy(KMCCatBehaviour guest, CatHouseAnimationSequences sequence)
    {
        KMCCatAnimationsData all = guest.KMCCatAnimationsData;
        if (sequence == CatHouseAnimationSequences.InHouse)
        {
            yield return Wait.For(Sleep(guest, sequence, NAP));
            yield break;
        }
        yield return Wait.For(guest.PlayAnimation(all.Land, loop: false));
        if (sequence == CatHouseAnimationSequences.TopPlatform)
        {
            guest.Say(KMCCatSounds.StandToSleep2);
            yield return Wait.For(guest.PlayAnimation(all.SleepAnimations[1].StandToSleep, loop: false));
            yield return Wait.For(Sleep(guest, sequence, NAP));
            yield break;
        }
        guest.Say(KMCCatSounds.HouseInteraction);
        figure.Tracks.Play(play);
        yield return Wait.For(guest.PlayAnimation(all.HouseInteraction, loop: false));
        int idle = Chance.Range(2, 4);
        if (idle == 3) guest.Say(KMCCatSounds.Idle3);
        yield return Wait.For(guest.PlayAnimation(all.Idles[idle], loop: false));
    }

    private IEnumerator<Wait> Sleep(KMCCatBehaviour guest, CatHouseAnimationSequences sequence, float seconds)
    {
        bool isOnTop = sequence == CatHouseAnimationSequences.TopPlatform;
        SleepAnimationsStruct nap = guest.KMCCatAnimationsData.SleepAnimations[isOnTop ? 1 : 0];
        guest.Loop(nap.Sleep);
        purr = null;
        for (float left = seconds; left > 0; left -= Clock.FrameTime)
        {
            purr ??= guest.Say(KMCCatSounds.SleepingLoop, isLooping: true); // not before the cover opens
            yield return Wait.NextFrame;
        }
        SoundController.Instance.OrNone?.StopAudioSource(purr);
        if (!isOnTop) yield break;
        guest.Say(KMCCatSounds.SleepToStand2);
        yield return Wait.For(guest.PlayAnimation(nap.SleepToStand, loop: false));
    }
}
