/// <summary>A dragon with a life of his own: he sleeps, plays and eats in turn. Whoever sits down on his back is flown about.</summary>
public sealed class ToyDragon : PlainToy
{
    private enum DragonState { None = -1, Sleeping = 0, Playing = 1, Eating = 2 }

    private const float DEFAULT_SLEEP_DURATION = 10, SLEEP_DURATION_WHEN_INTERACTING = 3, NORMAL_ANIMATION_DURATION = 5, SHORT_ANIMATION_DURATION = 2.5f;
    private const int MAX_PLAY_TIMES = 3, MAX_EAT_TIMES = 3;

    public ClipReference stand = null!, hover = null!, play = null!, soar = null!, landing = null!, lift = null!, eating = null!, fallAsleep = null!, sleeping = null!, wakeUp = null!;
    /// <summary>The dragon himself, who leaves his place.</summary>
    public Transform dragonSpine = null!;
    /// <summary>Where he spends his time, seen from his place.</summary>
    public Vector3 idlePlace, sleepingPlace, eatingPlace;
    /// <summary>Turning points of a flight with somebody on his back.</summary>
    public List<Vector3> round = [];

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
            DragonState next = (DragonState)Chance.Range(0, previousDragonState == DragonState.None ? 3 : 2);
            if (previousDragonState != DragonState.None && next >= previousDragonState) next++; // never what he has just done
            previousDragonState = next;
            yield return Wait.For(next switch { DragonState.Sleeping => Sleep(), DragonState.Playing => PlayAbout(), _ => Eat() });
            if (IsInteracting) yield return Wait.For(FlyRound());
        }
    }

    private IEnumerator<Wait> Sleep()
    {
        yield return Wait.For(FlyTo(sleepingPlace));
        figure!.Tracks.Play(landing);
        Sound(MainRoomToysSounds.Dragon_Land);
        figure.Tracks.ThenLoop(stand);
        yield return Wait.Seconds(2);
        figure.Tracks.Play(fallAsleep);
        figure.Tracks.ThenLoop(sleeping);
        Sound(MainRoomToysSounds.Dragon_FallAsleep);
        yield return Wait.Seconds(2);
        for (float slept = 0; slept < (IsInteracting ? SLEEP_DURATION_WHEN_INTERACTING : DEFAULT_SLEEP_DURATION); slept += Clock.FrameTime) yield return Wait.NextFrame;
        figure.Tracks.Play(wakeUp);
        Sound(MainRoomToysSounds.Dragon_WakeUp);
        yield return Wait.Seconds(3.3f);
        figure.Tracks.Play(lift);
        figure.Tracks.ThenLoop(hover);
        Sound(MainRoomToysSounds.Dragon_Lift);
        yield return Wait.Seconds(2.2f);
        yield return Wait.For(FlyTo(idlePlace));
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
        yield return Wait.For(FlyTo(eatingPlace));
        int eatAmount = Chance.Range(1, MAX_EAT_TIMES + 1);
        for (int i = 0; i < (IsInteracting ? 1 : eatAmount); i++)
        {
            figure!.Tracks.Play(eating);
            figure.Tracks.ThenLoop(hover);
            Sound(MainRoomToysSounds.Dragon_Eating);
            yield return Wait.Seconds(4.5f);
        }
        yield return Wait.For(FlyTo(idlePlace));
    }

    /// <summary>The ride ends where it began.</summary>
    private IEnumerator<Wait> FlyRound()
    {
        PrincessBehaviour rider = princess!;
        Sound(MainRoomToysSounds.Dragon_IdleFly04);
        figure!.Tracks.Loop(soar);
        rider.Loop(rider.AnimationsData.Surprise);
        foreach (Vector3 place in round)
        {
            yield return Wait.For(FlyTo(place));
            if (ReferenceEquals(Princess, rider)) rider.Loop(rider.AnimationsData.Happy2);
        }
        yield return Wait.For(FlyTo(idlePlace));
        figure.Tracks.Loop(hover);
        if (IsInteracting && ReferenceEquals(Princess, rider)) BeginRemove();
    }

    private IEnumerator<Wait> FlyTo(Vector3 place)
    {
        float way = place.X - dragonSpine.LocalPosition.X, time = IsInteracting ? SHORT_ANIMATION_DURATION : NORMAL_ANIMATION_DURATION;
        if (MathF.Abs(way) > 0.5f) dragonSpine.LocalScale = new Vector3(way > 0 ? -1 : 1, 1, 1); // he is drawn looking to the left
        Tween.LocalPosition(dragonSpine, place, time).With(Ease.InOutSine);
        yield return Wait.Seconds(time);
    }

    private void Sound(MainRoomToysSounds sound) => SoundController.Instance.OrNone?.PlayMainRoomToySound(sound, 1, true, Position.X);

    public override void OnTouch(KamoTouch touch) { }
}
