/// <summary>The bed for pillow fights: whoever is hit first strikes back.</summary>
public sealed class ToyCastleBed : MultipleSeatsToy
{
    /// <summary>What is heard of whoever is hit, for each way she takes it.</summary>
    private static readonly PrincessSounds[] criesRight = [PrincessSounds.CastleBed_PillowFightRightReaction01, PrincessSounds.CastleBed_PillowFightRightReaction02],
        criesLeft = [PrincessSounds.CastleBed_PillowFightLeftReaction01, PrincessSounds.CastleBed_PillowFightLeftReaction02];

    public SkeletonRenderer figure = null!;
    public ClipReference idle = null!, fight = null!;
    /// <summary>Fly out of the pillow that hits somebody.</summary>
    public ParticleSystem featherParticles = null!;

    /// <summary>
    /// Goes in three steps: the pillows are taken, the blows fall, and idle poses return. Each wait
    /// takes its length from a clip, so other clips change the timing without a change here.
    /// </summary>
    protected override IEnumerator<Wait> TellShow()
    {
        SpineAni start = Doings["takes pillow, right"][0];
        Play(0, start);
        Play(1, Doings["takes pillow, left"][0]);
        Play(2, Doings["takes pillow, left"][0]);
        Show.Play(MainRoomToysSounds.CastleBed_PillowFightRightStart);
        yield return Wait.Seconds(start.RefAni.Duration);
        // Goes on under all the blows until the idle loop replaces it, at the end of the show or
        // in Rest().
        figure.Tracks.Loop(fight);

        if (PrincessCount == 1)
        {
            SpineAni alone = Doings["alone"][0];
            for (int i = 0; i < 2; i++)
            {
                Play(0, alone);
                Show.Play(MainRoomToysSounds.CastleBed_PillowAloneRight01);
                yield return Wait.Seconds(alone.RefAni.Duration);
            }
        }
        else
        {
            int victim = Chance.Range(0, 2);
            // Subtracting from 1 swaps seats 0 and 1: if 1 is hit first, 0 is hit second. Seat 2
            // is not drawn as a victim.
            for (int i = 0; i < 2; i++, victim = 1 - victim) yield return Wait.Seconds(Strike(victim, i % 2 == 0));
        }
        figure.Tracks.Loop(idle);
        Loop(0, Moves.MapIdleDirectional.Right);
        Loop(1, Moves.MapIdleDirectional.Left);
        Loop(2, Moves.MapIdleDirectional2.Left);
    }

    /// <returns>Seconds until the next blow.</returns>
    private float Strike(int victim, bool isFirst)
    {
        // With two, the first blow gives true == true, so light, and the second false == true, so
        // heavy. With three, true == false makes the first heavy and false == false the second
        // light.
        bool isLight = isFirst == (PrincessCount == 2); // three begin with the heavier blow
        Show.Play(isLight ? MainRoomToysSounds.CastleBed_PillowFightLeft01 : MainRoomToysSounds.CastleBed_PillowFightLeft02);
        (string hit, string strikes) = victim == 0 ? ("is hit, right", "strikes, left") : ("is hit, left", "strikes, right");
        int which = Chance.Range(0, 2); // blow and answer of the same number fit together
        SpineAni reaction = Doings[hit][which];
        Play(victim, reaction);
        Play(1 - victim, Doings[strikes][which]);
        // The third seat strikes from the left at both blows, whichever of the other two is hit.
        Play(2, Doings["strikes, left"][which]);
        // Without anybody in the victim's seat only feathers and cry are left out; the sound of
        // the blow and the pause after it stay.
        if (Find(victim) is { } soft)
        {
            featherParticles.Position = soft.Position + new Vector3(0, 1.4f, -0.2f);
            featherParticles.Play();
            Show.Play((victim == 0 ? criesRight : criesLeft)[which]);
        }
        // The clip of the one who is hit sets the pause, not that of the one who strikes.
        return reaction.RefAni.Duration;
    }

    protected override void Rest()
    {
        base.Rest();
        // A show that is broken off does not reach its own last lines, so the fight loop has to be
        // replaced here too.
        figure.Tracks.Loop(idle);
    }
}
