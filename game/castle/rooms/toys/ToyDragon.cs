/// <summary>A dragon with a life of his own: he sleeps, plays and eats in turn. Whoever sits down on his back is flown about.</summary>
public sealed class ToyDragon : PlainToy
{
    private enum DragonState { None = -1, Sleeping = 0, Playing = 1, Eating = 2, Interacting = 3 }

    private const float DEFAULT_SLEEP_DURATION = 10, SLEEP_DURATION_WHEN_INTERACTING = 3, NORMAL_ANIMATION_DURATION = 5, SHORT_ANIMATION_DURATION = 2.5f;
    private const int MAX_PLAY_TIMES = 3, MAX_EAT_TIMES = 3;

    public ClipReference stand = null!, hover = null!, play = null!, soar = null!, landing = null!, lift = null!, eating = null!, fallAsleep = null!, sleeping = null!, wakeUp = null!;
    /// <summary>The dragon himself, who leaves his place.</summary>
    public Transform dragonSpine = null!;
    /// <summary>Where he spends his time, seen from his place.</summary>
    public Vector3 idlePlace, sleepingPlace, eatingPlace;
    /// <summary>With somebody on his back he crosses the room from here to there.</summary>
    public Vector3 rideStart, rideEnd;

    private DragonState previousDragonState = DragonState.None;

    private bool IsInteracting => state == EquippableMapObjectState.Equipped;

    public override void OnEnabled()
    {
        dragonSpine.LocalPosition = idlePlace;
        StartRoutine(Live());
    }

    private IEnumerator<Wait> Live()
    {
        figure!.Tracks.Loop(hover);
        while (true)
        {
            DragonState next = (DragonState)Chance.Range(0, previousDragonState is DragonState.None or DragonState.Interacting ? 3 : 2);
            if (previousDragonState != DragonState.None && next >= previousDragonState) next++; // never what he has just done
            previousDragonState = next;
            yield return Wait.For(next switch { DragonState.Sleeping => Sleep(), DragonState.Playing => PlayAbout(), _ => Eat() });
            if (!IsInteracting) continue;
            previousDragonState = DragonState.Interacting;
            yield return Wait.For(FlyRound());
        }
    }

    private IEnumerator<Wait> Sleep()
    {
        yield return FlyTo(sleepingPlace, NORMAL_ANIMATION_DURATION);
        figure!.Tracks.Play(landing);
        Sound(MainRoomToysSounds.Dragon_Land);
        figure.Tracks.ThenLoop(stand);
        yield return Wait.Seconds(2);
        figure.Tracks.Play(fallAsleep);
        figure.Tracks.ThenLoop(sleeping);
        Sound(MainRoomToysSounds.Dragon_FallAsleep);
        yield return Wait.Seconds(2);
        yield return Wait.Seconds(IsInteracting ? SLEEP_DURATION_WHEN_INTERACTING : DEFAULT_SLEEP_DURATION);
        figure.Tracks.Play(wakeUp);
        Sound(MainRoomToysSounds.Dragon_WakeUp);
        yield return Wait.Seconds(3.3f);
        figure.Tracks.Play(lift);
        figure.Tracks.ThenLoop(hover);
        Sound(MainRoomToysSounds.Dragon_Lift);
        yield return Wait.Seconds(3);
        yield return FlyHome();
    }

    private IEnumerator<Wait> PlayAbout()
    {
        int playAmount = Chance.Range(1, MAX_PLAY_TIMES + 1);
        for (int i = 0; i < (IsInteracting ? 1 : playAmount); i++)
        {
            figure!.Tracks.Play(play);
            figure.Tracks.ThenLoop(hover);
            Sound(MainRoomToysSounds.Dragon_IdleFly02);
            yield return Wait.Seconds(NORMAL_ANIMATION_DURATION);
        }
    }

    private IEnumerator<Wait> Eat()
    {
        yield return FlyTo(eatingPlace, NORMAL_ANIMATION_DURATION);
        int eatAmount = Chance.Range(1, MAX_EAT_TIMES + 1);
        for (int i = 0; i < (IsInteracting ? 1 : eatAmount); i++)
        {
            figure!.Tracks.Play(eating);
            figure.Tracks.ThenLoop(hover);
            Sound(MainRoomToysSounds.Dragon_Eating);
            yield return Wait.Seconds(4.5f);
        }
        yield return Wait.Seconds(1);
        yield return FlyHome();
    }

    protected override void TakePose()
    {
        base.TakePose();
        LookAhead();
    }

    /// <summary>She looks where he flies.</summary>
    private void LookAhead() =>
        Princess.OrNone?.Loop(princess!.AnimationsData.RideIdleDirectional.GetDirectionAnimation(dragonSpine.LocalScale.X < 0 ? Direction.Right : Direction.Left));

    /// <summary>She is glad to sit there, and waits until he has done what he is doing.</summary>
    protected override void EndEquip()
    {
        base.EndEquip();
        LookAhead(); // he may have turned under her
        princess!.SpineAnimationsController.Loop(princess.AnimationsData.Happy2, princess.AnimationsData.Neutral);
    }

    /// <summary>The ride ends where it began.</summary>
    private IEnumerator<Wait> FlyRound()
    {
        PrincessBehaviour rider = princess!;
        yield return FlyTo(rideStart, SHORT_ANIMATION_DURATION);
        figure!.Tracks.Play(soar);
        figure.Tracks.ThenLoop(hover);
        Sound(MainRoomToysSounds.Dragon_IdleFly04);
        FlyTo(rideEnd, soar.Duration);
        yield return Wait.Seconds(1);
        if (ReferenceEquals(Princess, rider)) rider.SpineAnimationsController.Loop(rider.AnimationsData.Surprise, rider.AnimationsData.Happy2);
        yield return Wait.Seconds(3);
        yield return FlyTo(idlePlace, SHORT_ANIMATION_DURATION);
        if (IsInteracting && ReferenceEquals(Princess, rider)) BeginRemove();
    }

    /// <summary>Nobody on his back has to wait for long.</summary>
    private Wait FlyHome() => FlyTo(idlePlace, IsInteracting ? SHORT_ANIMATION_DURATION : NORMAL_ANIMATION_DURATION);

    /// <summary>Sets out, and lets the caller wait until he is there.</summary>
    private Wait FlyTo(Vector3 place, float time)
    {
        float way = place.X - dragonSpine.LocalPosition.X;
        if (MathF.Abs(way) > 0.5f) dragonSpine.LocalScale = new Vector3(way > 0 ? -1 : 1, 1, 1); // he is drawn looking to the left
        if (IsInteracting) LookAhead();
        Tween.LocalPosition(dragonSpine, place, time).With(Ease.InOutSine);
        return Wait.Seconds(time);
    }

    private void Sound(MainRoomToysSounds sound) => sound.PlayAt(Position.X);

    /// <summary>He minds no finger.</summary>
    public override void OnTouch(KamoTouch touch) { }
}
