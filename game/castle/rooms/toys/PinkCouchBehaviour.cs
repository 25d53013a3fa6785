/// <summary>The cauldron before it has two spells for those who sit there: ears like a bunny's, or slime to smack.</summary>
public sealed class PinkCouchBehaviour : MultipleSeatsToy
{
    private enum PinkCouchEffects { BunnyEars = 0, Slime = 1 }

    /// <summary>From the slime's appearance to the hand that comes down on it.</summary>
    private const float SLIME_POP_TIME = 2.52f;

    public SkeletonRenderer figure = null!, slime = null!, cauldron = null!;
    public ClipReference sit = null!, slimeHidden = null!, slimeAppear = null!, slimeIdle = null!, slimePoof = null!, cauldronIdle = null!, cauldronBunny = null!, cauldronSlime = null!;
    /// <summary>What rises from the cauldron as it brews.</summary>
    public ParticleParentController bunnyCauldronParticles = null!, slimeCauldronParticles = null!;

    private readonly ShuffledTurns effects = new();

    public override float HidingWidth => 2.8f;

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

    private IEnumerator<Wait> PlayBunnyEffect()
    {
        cauldron.Tracks.Loop(cauldronBunny);
        bunnyCauldronParticles.PlayParticles(PrincessCount switch { 1 => 5.5f, 2 => 7, _ => 9 });
        yield return Wait.Seconds(PrincessCount == 1 ? 1 : 0.75f);
        if (PrincessCount == 1)
        {
            yield return Wait.For(WearEars(0, "left", 0, MainRoomToysSounds.PinkCouch_BunnyEarsLeftAppear, MainRoomToysSounds.PinkCouch_BunnyEarsLeftIdle,
                MainRoomToysSounds.PinkCouch_BunnyEarsLeftDisappear));
        }
        else
        {
            Loop(0, Moves.Surprise);
            Show.Play(PrincessSounds.AnimalSurprise);
            Show.Begin(WearEars(1, "right", 0, MainRoomToysSounds.PinkCouch_BunnyEarsRightAppear01, MainRoomToysSounds.PinkCouch_BunnyEarsRightIdle01,
                MainRoomToysSounds.PinkCouch_BunnyEarsRightDisappear01));
            yield return Wait.Seconds(0.5f);
            if (PrincessCount > 2) Show.Begin(WearEars(2, "right", 1, MainRoomToysSounds.PinkCouch_BunnyEarsRightAppear02, MainRoomToysSounds.PinkCouch_BunnyEarsRightIdle02,
                MainRoomToysSounds.PinkCouch_BunnyEarsRightDisappear02));
            yield return Wait.Seconds(1.6f);
            Loop(0, Moves.Laugh);
            yield return Wait.Seconds(6);
        }
        cauldron.Tracks.Loop(cauldronIdle);
        Loop(0, Moves.Happy);
        Show.Play(PrincessSounds.AnimalLaugh);
        yield return Wait.Seconds(0.8f);
    }

    private IEnumerator<Wait> WearEars(int who, string side, int which, MainRoomToysSounds appearing, MainRoomToysSounds wearing, MainRoomToysSounds vanishing)
    {
        Find(who).OrNone?.ResetTrack(AnimationTrack.Emotion);
        foreach ((string step, MainRoomToysSounds sound, int times) in new[] { ("appear", appearing, 1), ("stay", wearing, 2), ("vanish", vanishing, 1) })
        {
            SpineAni ears = Doings[$"ears {step}, {side}"][which];
            Show.Play(sound);
            Loop(who, ears);
            yield return Wait.Seconds(ears.RefAni.Duration * times);
        }
        Loop(who, Doings["sits"][which]);
        Loop(who, Moves.Happy);
    }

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
        Show.Play(PrincessSounds.PinkCouch_SmackSlime);
        Loop(1, Moves.Surprise);
        Loop(2, Moves.Surprise);
        if (PrincessCount > 1) Show.Play(PrincessSounds.AnimalSurprise, 0.12f, 1.2f);
        yield return Wait.Seconds(SLIME_POP_TIME);

        slime.Tracks.Play(slimePoof);
        slime.Tracks.ThenLoop(slimeHidden);
        Show.Play(MainRoomToysSounds.PinkCouch_CauldronSlimePop);
        cauldron.Tracks.Loop(cauldronIdle);
        Loop(1, Moves.Happy);
        Loop(2, Moves.Happy2);
        if (PrincessCount > 1) Show.Play(PrincessSounds.AnimalHappy, 0.2f);
        yield return Wait.Seconds(smack.RefAni.Duration - SLIME_POP_TIME);
        Loop(0, Doings["sits with wand"][0]);
        Loop(0, Moves.Happy);
        yield return Wait.Seconds(0.65f);
    }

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
