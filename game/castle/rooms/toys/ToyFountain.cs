/// <summary>Its water dances for those who enchant it, in three ways that take turns.</summary>
public sealed class ToyFountain : MultipleSeatsToy
{
    public SkeletonRenderer figure = null!;
    public ClipReference defaultIdleAnim = null!;
    /// <summary>For each dance: into it, the dance, and back.</summary>
    public List<ClipReference> transitionToSpecialIdles = [], specialIdles = [], transitionFromSpecialIdles = [];

    private static readonly MainRoomToysSounds[] effectSounds = [MainRoomToysSounds.Fountain_DefaultTo1, MainRoomToysSounds.Fountain_DefaultTo2, MainRoomToysSounds.Fountain_DefaultTo3];

    /// <summary>
    /// Its number picks from the three clip lists and from effectSounds alike, so all four must be
    /// in the same order, and there can be no more dances than the three sounds.
    /// </summary>
    private readonly ShuffledTurns effects = new();

    protected override IEnumerator<Wait> TellShow()
    {
        // An odd number of princesses lets seat 0 work the magic, an even number seat 1: with
        // three it is seat 0, with four seat 1.
        if (PrincessCount % 2 == 1) Play(0, Doings["works it, right"][0]);
        else Play(1, Doings["works it, left"][0]);
        yield return Wait.Seconds(3);
        Dance(effects.Next(specialIdles.Count));
        StandAbout();
        yield return Wait.Seconds(5.66f);
        // Call() does not keep the voice in the show, so End() does not cut it off as it does the
        // sounds of Show.Play().
        ToyShow.Call(PrincessSounds.AnimalSurprise);
        Play(0, Moves.Surprise);
        Play(1, Moves.Happy);
        Play(2, Moves.Happy);
        Play(3, Moves.Surprise);
        yield return Wait.Seconds(1.66f);
        StandAbout();
        yield return Wait.Seconds(2);
    }

    private void Dance(int effect)
    {
        // The dance and the way back are queued behind the way in, on the track of the default
        // idle, which loops again at the end. No wait in TellShow() has to bring the water back.
        int track = defaultIdleAnim.Clip.Track;
        figure.Tracks.Play(transitionToSpecialIdles[effect]);
        figure.Tracks.Queue(track, specialIdles[effect]);
        figure.Tracks.Queue(track, transitionFromSpecialIdles[effect]);
        figure.Tracks.ThenLoop(defaultIdleAnim);
        Show.Play(effectSounds[effect]);
        // Nothing here stops this layer; it sounds until the show ends.
        Show.Loop(MainRoomToysSounds.Fountain_MagicLayer);
    }

    private void StandAbout()
    {
        Loop(0, Moves.MapIdleDirectional.Right);
        Loop(1, Moves.MapIdleDirectional2.Left);
        Loop(2, Moves.MapIdleDirectional2.Right);
        Loop(3, Moves.MapIdleDirectional3.Left);
    }

    protected override void Rest()
    {
        base.Rest();
        // The show may end in the middle of a dance, so the water is calmed here.
        figure.Tracks.Loop(defaultIdleAnim);
    }
}
