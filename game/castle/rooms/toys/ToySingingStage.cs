/// <summary>Swans, birds, a bunny and a deer come to listen to whoever sings here.</summary>
public sealed class ToySingingStage : PlainToy
{
    /// <summary>
    /// Swans and birds are picked by the numbers 0 to 2, so each list needs three, in the order the
    /// clips expect.
    /// </summary>
    public List<SkeletonRenderer> swans = [];
    public List<SkeletonRenderer> birds = [];
    public SkeletonRenderer bunny = null!, deer = null!;
    public ClipReference swanIdleAnim = null!, swanActiveAnim = null!, birdFirstInAnim = null!, birdFirstLoopAnim = null!, birdFirstOutAnim = null!,
        birdSecondInAnim = null!, birdSecondLoopAnim = null!, birdSecondOutAnim = null!, birdThirdInAnim = null!, bunnyInAnim = null!, bunnyLoopAnim = null!,
        bunnyOutAnim = null!, deerInAnim = null!, deerLoopAnim = null!, deerOutAnim = null!;
    public SpineAni singingAnim = null!;

    public override void Init()
    {
        base.Init();
        Rest();
        // Rest() leaves the third bird alone, so it gets its first pose here.
        SendBack(birds[2], birdThirdInAnim);
    }

    protected override IEnumerator<Wait> TellShow(PrincessBehaviour guest)
    {
        // Still on the arch from the last song, the third bird is taken back to the start of its
        // clip, so that it can fly in anew.
        SendBack(birds[2], birdThirdInAnim);
        yield return Wait.Seconds(0.3f);
        guest.Loop(singingAnim);
        Show.Play(PrincessSounds.AnimalSinging);
        yield return Wait.Seconds(0.5f);
        // All these acts begin at the same moment, 0.8 seconds into the show, and each counts its
        // own times from there. As they belong to the show, they stop with it.
        Show.Begin(PlayAlong(swans[0], 0.1f, 21.5f, isHeard: true));
        Show.Begin(PlayAlong(swans[2], 0.32f, 21.9f, isHeard: true));
        // Only two of the three swans are heard; this one moves in silence.
        Show.Begin(PlayAlong(swans[1], 0.65f, 21.15f, isHeard: false));
        Show.Begin(Visit(birds[0], 0.2f, 20.2f, birdFirstInAnim, birdFirstLoopAnim, birdFirstOutAnim,
            MainRoomToysSounds.SingingStage_Bird1In, MainRoomToysSounds.SingingStage_Bird1Loop, MainRoomToysSounds.SingingStage_Bird1Out));
        Show.Begin(Visit(birds[1], 0.7f, 22, birdSecondInAnim, birdSecondLoopAnim, birdSecondOutAnim,
            MainRoomToysSounds.SingingStage_Bird2In, MainRoomToysSounds.SingingStage_Bird2Loop, MainRoomToysSounds.SingingStage_Bird2Out));
        Show.Begin(Visit(bunny, 1, 21, bunnyInAnim, bunnyLoopAnim, bunnyOutAnim,
            MainRoomToysSounds.SingingStage_BunnyIn, MainRoomToysSounds.SingingStage_BunnyLoop, MainRoomToysSounds.SingingStage_BunnyOut));
        // None means that the deer makes no sound while it listens.
        Show.Begin(Visit(deer, 1.8f, 20.5f, deerInAnim, deerLoopAnim, deerOutAnim,
            MainRoomToysSounds.SingingStage_DeerIn, MainRoomToysSounds.None, MainRoomToysSounds.SingingStage_DeerOut));
        yield return Wait.Seconds(1.5f);
        birds[2].Tracks.Play(birdThirdInAnim);
        // With the 1.5 seconds before, 24 have passed since the acts began. The last one to leave,
        // the second bird, sets off at 22, which gives it two seconds before the singer greets.
        yield return Wait.Seconds(22.5f);
        guest.Loop(guest.AnimationsData.MapIdleDirectionalGreet.Right);
    }

    /// <param name="from">Seconds from now.</param>
    private IEnumerator<Wait> PlayAlong(SkeletonRenderer swan, float from, float to, bool isHeard)
    {
        yield return Wait.Seconds(from);
        PlayedSound? song = isHeard ? Show.Loop(MainRoomToysSounds.SingingStage_SwanActive, pitch: 1) : null;
        swan.Tracks.Loop(swanActiveAnim);
        // Both times count from the beginning of the act, so the wait is their difference: 0.1 to
        // 21.5 makes 21.4 seconds of dancing.
        yield return Wait.Seconds(to - from);
        swan.Tracks.Loop(swanIdleAnim);
        // For the silent swan this is null, which Stop() passes over.
        Show.Stop(song);
    }

    private IEnumerator<Wait> Visit(SkeletonRenderer animal, float from, float to, ClipReference comes, ClipReference listens, ClipReference leaves,
        MainRoomToysSounds coming, MainRoomToysSounds listening, MainRoomToysSounds leaving)
    {
        yield return Wait.Seconds(from);
        Show.Play(coming);
        animal.Tracks.Play(comes);
        animal.Tracks.ThenLoop(listens);
        // Waits out the arrival, so that the listening sound sets in together with the listening
        // loop.
        yield return Wait.Seconds(comes.Duration);
        PlayedSound? song = listening == MainRoomToysSounds.None ? null : Show.Loop(listening, pitch: 1);
        // The arrival is part of the stay. From 1 to 21 with an arrival of 2 seconds leaves 18 for
        // listening. The clip must therefore be shorter than the stay.
        yield return Wait.Seconds(to - from - comes.Duration);
        Show.Play(leaving);
        Show.Stop(song);
        // No loop follows; the animal gets its waiting pose back from Rest().
        animal.Tracks.Play(leaves);
    }

    /// <summary>The swans live here; the others come when somebody sings. The third bird stays on the arch until the next song.</summary>
    protected override void Rest()
    {
        base.Rest();
        // A song that is broken off leaves the swans in their active loop, since PlayAlong() is
        // stopped before it can calm them.
        foreach (SkeletonRenderer swan in swans) swan.Tracks.Loop(swanIdleAnim);
        // The waiting pose is the arrival clip with its time standing still, so Visit() can start
        // from the very same picture.
        SendBack(birds[0], birdFirstInAnim);
        SendBack(birds[1], birdSecondInAnim);
        SendBack(bunny, bunnyInAnim);
        SendBack(deer, deerInAnim);
    }

    /// <summary>Birds are out of sight before they come; bunny and deer peep out of their bushes.</summary>
    private static void SendBack(SkeletonRenderer animal, ClipReference comes) => animal.Tracks.Set(comes).TimeScale = 0;
}
