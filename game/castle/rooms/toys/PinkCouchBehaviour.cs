/// <summary>The cauldron before it has two spells for those who sit there: ears like a bunny's, or slime to smack.</summary>
public sealed class PinkCouchBehaviour : MultipleSeatsToy
{
    /// <summary>
    /// The numbers must match what effects.Next(2) yields, since TellShow casts its result straight
    /// to this enum. A third effect needs a higher count there and a branch of its own, because
    /// TellShow takes whatever is not Slime for the ears.
    /// </summary>
    private enum PinkCouchEffects { BunnyEars = 0, Slime = 1 }

    /// <summary>From the slime's appearance to the hand that comes down on it.</summary>
    private const float SLIME_POP_TIME = 2.52f;
    /// <summary>So long somebody wears her ears: a whole number of turns of each clip.</summary>
    private const float EARS_TIME = 4.8f;

    /// <summary>What is heard as ears appear, while they are worn and as they vanish, and what their owner says to that.</summary>
    private static readonly IReadOnlyList<(MainRoomToysSounds Sound, PrincessSounds? Voice)>
        leftEars = [(MainRoomToysSounds.PinkCouch_BunnyEarsLeftAppear, PrincessSounds.PinkCouch_BunnyEarsLeftAppear),
            (MainRoomToysSounds.PinkCouch_BunnyEarsLeftIdle, PrincessSounds.PinkCouch_BunnyEarsLeftIdle), (MainRoomToysSounds.PinkCouch_BunnyEarsLeftDisappear, null)],
        rightEars = [(MainRoomToysSounds.PinkCouch_BunnyEarsRightAppear01, PrincessSounds.PinkCouch_BunnyEarsRightAppear01),
            (MainRoomToysSounds.PinkCouch_BunnyEarsRightIdle01, null), (MainRoomToysSounds.PinkCouch_BunnyEarsRightDisappear01, PrincessSounds.PinkCouch_BunnyEarsRightDisappear01)],
        otherRightEars = [(MainRoomToysSounds.PinkCouch_BunnyEarsRightAppear02, PrincessSounds.PinkCouch_BunnyEarsRightAppear02),
            (MainRoomToysSounds.PinkCouch_BunnyEarsRightIdle02, PrincessSounds.PinkCouch_BunnyEarsRightIdle02),
            (MainRoomToysSounds.PinkCouch_BunnyEarsRightDisappear02, PrincessSounds.PinkCouch_BunnyEarsRightDisappear02)];

    public SkeletonRenderer figure = null!, slime = null!, cauldron = null!;
    public ClipReference sit = null!, slimeHidden = null!, slimeAppear = null!, slimeIdle = null!, slimePoof = null!, cauldronIdle = null!, cauldronBunny = null!, cauldronSlime = null!;
    /// <summary>What rises from the cauldron as it brews.</summary>
    public ParticleParentController bunnyCauldronParticles = null!, slimeCauldronParticles = null!;

    /// <summary>
    /// Lives as long as the couch and is not touched by Rest, so the order carries over from one
    /// show to the next. Each pair of shows has both effects, but across two pairs one may come
    /// twice running: ears, slime, then slime, ears.
    /// </summary>
    private readonly ShuffledTurns effects = new();

    public override float HidingWidth => 2.8f;

    /// <summary>
    /// The one on seat 0 always holds the wand. The steps run in turn: she waves, the wait lasts
    /// for the wave clip and 0.2 seconds more, and only then does the chosen effect begin. The show
    /// is over when that effect's own steps have ended.
    /// </summary>
    protected override IEnumerator<Wait> TellShow()
    {
        figure.Tracks.Play(sit);
        yield return Wait.Seconds(0.1f);
        PinkCouchEffects effect = (PinkCouchEffects)effects.Next(2);
        SpineAni wave = Doings["waves wand"][0];
        Play(0, wave);
        Then(0, Doings["sits with wand"][0]);
        Loop(0, Moves.Happy);
        Show.Play(PrincessSounds.PinkCouch_SittingWand, 0.15f);
        yield return Wait.Seconds(wave.RefAni.Duration + 0.2f);
        yield return Wait.For(effect == PinkCouchEffects.Slime ? PlaySlimeEffect() : PlayBunnyEffect());
    }

    /// <summary>
    /// A lone princess conjures the ears onto herself, and the story waits for WearEars itself.
    /// With company the ears go to seats 1 and 2 while seat 0 looks on. Those run side by side with
    /// this story, which therefore waits a fixed time.
    /// </summary>
    private IEnumerator<Wait> PlayBunnyEffect()
    {
        cauldron.Tracks.Loop(cauldronBunny);
        bunnyCauldronParticles.PlayParticles(PrincessCount switch { 1 => 5.5f, 2 => 7, _ => 9 });
        yield return Wait.Seconds(PrincessCount == 1 ? 1 : 0.75f);
        if (PrincessCount == 1) yield return Wait.For(WearEars(0, "left", 0, leftEars));
        else
        {
            Loop(0, Moves.Surprise);
            Show.Play(PrincessSounds.AnimalSurprise);
            Show.Begin(WearEars(1, "right", 0, rightEars));
            if (PrincessCount > 2)
            {
                yield return Wait.Seconds(0.5f);
                Show.Begin(WearEars(2, "right", 1, otherRightEars));
            }
            // Has to outlast the ears begun above, since nothing else waits for them: appearing,
            // 4.8 seconds of wearing and vanishing. With three guests the first wearer started 0.5
            // seconds earlier, so she has 10.5 seconds and the second has 10; with two guests the
            // only wearer has 9.5.
            yield return Wait.Seconds(PrincessCount > 2 ? 10 : 9.5f);
        }
        cauldron.Tracks.Loop(cauldronIdle);
        Loop(0, Moves.SitDirectional.Left);
        Loop(0, Moves.Happy);
        PrincessSounds.AnimalLaugh.PlayAt(Position.X); // still as they hop off
        yield return Wait.Seconds(0.3f);
    }

    /// <summary>
    /// Takes one guest through all three steps. The clip list is found by step and side, and which
    /// picks the variant in it: side "right" with 1 begins with the second clip of "ears appear,
    /// right". The entries of heard go by the same index as steps, so there must be three in that
    /// order.
    /// </summary>
    private IEnumerator<Wait> WearEars(int who, string side, int which, IReadOnlyList<(MainRoomToysSounds Sound, PrincessSounds? Voice)> heard)
    {
        Find(who).OrNone?.ResetTrack(AnimationTrack.Emotion);
        string[] steps = ["appear", "stay", "vanish"];
        for (int i = 0; i < steps.Length; i++)
        {
            if (!Find(who).IsAlive) yield break; // taken off the couch, she has lost them already
            SpineAni ears = Doings[$"ears {steps[i]}, {side}"][which];
            Show.Play(heard[i].Sound);
            if (heard[i].Voice is { } voice) Show.Play(voice);
            Loop(who, ears);
            // The worn ears loop for a set time, while appearing and vanishing take just one run
            // of their clip.
            yield return Wait.Seconds(steps[i] == "stay" ? EARS_TIME : ears.RefAni.Duration);
        }
        Loop(who, Doings["sits"][which]);
        Loop(who, Moves.Happy);
    }

    /// <summary>
    /// The smack clip of seat 0 sets the pace, and slime and onlookers are timed to it. The slime
    /// bursts 2.52 seconds in and the rest of the clip is waited out afterwards, so a clip of 4
    /// seconds would leave 1.48. The clip must be longer than SLIME_POP_TIME.
    /// </summary>
    private IEnumerator<Wait> PlaySlimeEffect()
    {
        cauldron.Tracks.Loop(cauldronSlime);
        slimeCauldronParticles.PlayParticles(5);
        yield return Wait.Seconds(0.75f);
        slime.Tracks.Play(slimeAppear);
        slime.Tracks.ThenLoop(slimeIdle);
        Show.Play(MainRoomToysSounds.PinkCouch_CauldronSlimeAppear);
        SpineAni smack = Doings["smacks slime"][0];
        Play(0, smack);
        // Begun beside the story, not waited for, so that it can watch seat 0 while the slime goes
        // on.
        Show.Begin(HushWithout(0, Show.Play(PrincessSounds.PinkCouch_SmackSlime)));
        Loop(1, Moves.Surprise);
        Loop(2, Moves.Surprise);
        if (PrincessCount > 1) Show.Play(PrincessSounds.AnimalSurprise, 0.12f, 1.2f);
        if (PrincessCount > 2) Show.Play(PrincessSounds.AnimalSurprise, 0.07f, 1);
        yield return Wait.Seconds(SLIME_POP_TIME);

        slime.Tracks.Play(slimePoof);
        slime.Tracks.ThenLoop(slimeHidden);
        Show.Play(MainRoomToysSounds.PinkCouch_CauldronSlimePop);
        cauldron.Tracks.Loop(cauldronIdle);
        Loop(1, Moves.Happy);
        Loop(2, Moves.Happy2);
        if (PrincessCount > 1) Show.Play(PrincessSounds.AnimalHappy, PrincessCount > 2 ? 0.25f : 0.12f);
        if (PrincessCount > 2) Show.Play(PrincessSounds.AnimalLaugh, 0.17f);
        yield return Wait.Seconds(smack.RefAni.Duration - SLIME_POP_TIME);
        Loop(0, Doings["sits with wand"][0]);
        Loop(0, Moves.Happy);
        yield return Wait.Seconds(0.65f);
    }

    /// <summary>Whoever is taken off the couch slaps nothing any more.</summary>
    private IEnumerator<Wait> HushWithout(int who, PlayedSound? voice)
    {
        yield return Wait.Until(() => !Find(who).IsAlive);
        Show.Stop(voice);
    }

    /// <summary>
    /// A show can be cut off at any step of either effect, so the props of both are put back,
    /// whichever was running.
    /// </summary>
    protected override void Rest()
    {
        base.Rest();
        figure.Tracks.Loop(sit.Clip.Track, null);
        slime.Tracks.Loop(slimeHidden);
        cauldron.Tracks.Loop(cauldronIdle);
        bunnyCauldronParticles.StopParticles();
        slimeCauldronParticles.StopParticles();
    }
}
