/// <summary>Grows when it is enchanted, in another colour each time, and takes two princesses up on its flowers.</summary>
public sealed class ToyMagicalPlant : MultipleSeatsToy
{
    /// <summary>
    /// The names are those of the skins, letter for letter, since Grow() looks a skin up by
    /// color.ToString(). The numbers must match what colors.Next() gives.
    /// </summary>
    private enum PlantSkinTypes { blue = 0, fire = 1, purple = 2 }

    /// <summary>Seconds before the end of the lifting at which the flowers take somebody and put her down.</summary>
    private const float PLANT_PICK_UP_PADDING = 6.8f, PLANT_DROP_PADDING = 1;
    private const string PLANT_DEFAULT_SKIN = "default", FLOWER_OPENS = "flower", STEMS_SWING = "swing";

    public SkeletonRenderer figure = null!;
    public Transform leftFlower = null!, rightFlower = null!;
    public ClipReference growAnim = null!, customIdleAnim = null!, pinkIdleAnim = null!, pickUpAnim = null!, foldAnim = null!, stateReturnAnim = null!;

    /// <summary>
    /// The 3 is the number of colours in PlantSkinTypes; a new colour needs a higher number here, a
    /// skin and a case in SoundOf().
    /// </summary>
    private readonly OtherEachTime colors = new(3);
    /// <summary>
    /// Kept from Grow() on, because the sound of the colour is played only later, when the clip
    /// reports that the flower opens.
    /// </summary>
    private PlantSkinTypes color;

    public override void Init()
    {
        base.Init();
        // Sounds that belong to a moment of a clip hang on its events, not on waits in TellShow().
        // Subscribed once, as the plant keeps its figure from show to show.
        figure.Tracks.Happened += OnMoment;
    }

    protected override IEnumerator<Wait> TellShow()
    {
        Grow();
        SpineAni magic = Doings["makes it grow, left"][0];
        Play(0, magic);
        Then(0, Moves.MapIdleDirectional2.Left);
        yield return Wait.Seconds(magic.RefAni.Duration);

        figure.Tracks.Play(pickUpAnim);
        if (PrincessCount == 1)
        {
            ToyShow.Call(PrincessSounds.AnimalHappy);
            Loop(0, Doings["is delighted"][0]);
            yield return Wait.Seconds(pickUpAnim.Duration);
            // A single princess stays on the ground, so the plant folds only after the whole
            // lifting clip. With more, folding begins a second before its end.
            Fold();
        }
        else
        {
            Show.Play(MainRoomToysSounds.Plant_PrincessPickUp);
            ToyShow.Call(PrincessSounds.Plant_FloatOnPlantLeft);
            if (PrincessCount > 2) ToyShow.Call(PrincessSounds.Plant_FloatOnPlantRight);
            // The three waits add up to the lifting clip. If it lasted 10 seconds, the flowers
            // would take them at 3.2 and put them down at 9, and the clip would end at 10. It must
            // be longer than 6.8 seconds.
            yield return Wait.Seconds(pickUpAnim.Duration - PLANT_PICK_UP_PADDING);
            if (PrincessCount == 2) ToyShow.Call(PrincessSounds.AnimalSurprise);
            Lift(1, leftFlower, Doings["sits on flower, left"][0]);
            Lift(2, rightFlower, Doings["sits on flower, right"][0]);
            Loop(0, Doings["is delighted"][0]);
            yield return Wait.Seconds(PLANT_PICK_UP_PADDING - PLANT_DROP_PADDING);
            PutDown();
            // Somebody may have left while in the air; the cry is heard only if one of the two is
            // still there.
            if (Find(1).IsAlive || Find(2).IsAlive) Show.Play(PrincessSounds.AnimalDrop);
            Loop(0, Moves.MapIdleDirectional.Left);
            Loop(1, Moves.MapIdleDirectional3.Right);
            Loop(2, Moves.MapIdleDirectional2.Left);
            ToyShow.Call(PrincessSounds.AnimalHappy);
            Fold();
            yield return Wait.Seconds(PLANT_DROP_PADDING);
            Show.Play(MainRoomToysSounds.Plant_PrincessDrop);
        }
        figure.Tracks.Play(stateReturnAnim);
        yield return Wait.Seconds(stateReturnAnim.Duration);
        Loop(0, Moves.MapIdleDirectional2.Left);
        Bud();
    }

    private void Grow()
    {
        color = (PlantSkinTypes)colors.Next();
        // The skin is put on before the growing starts, so the first sprout already has the new
        // colour.
        figure.Wear(figure.data.FindSkin(color.ToString()));
        figure.Tracks.Play(growAnim);
        figure.Tracks.ThenLoop(customIdleAnim);
    }

    private void OnMoment(string moment)
    {
        if (moment == STEMS_SWING) Show.Play(MainRoomToysSounds.Plant_Moving);
        if (moment != FLOWER_OPENS) return;
        Show.Play(MainRoomToysSounds.Plant_MagicDustBurst);
        Show.Play(SoundOf(color));
    }

    private static MainRoomToysSounds SoundOf(PlantSkinTypes color) => color switch
    {
        PlantSkinTypes.blue => MainRoomToysSounds.Plant_GrowBlue,
        PlantSkinTypes.fire => MainRoomToysSounds.Plant_GrowFire,
        _ => MainRoomToysSounds.Plant_GrowPurple,
    };

    private void Lift(int who, Transform flower, SpineAni pose)
    {
        // With two princesses seat 2 is empty, and its flower rises without anybody.
        if (Find(who) is not { } guest) return;
        guest.Loop(pose);
        guest.Loop(Moves.Happy);
        // From now on the seat is held by the flower, until PutDown() lets go.
        SeatOf(guest)!.HeldBy = flower;
    }

    private void PutDown()
    {
        // Lets go of all seats, lifted or not, so it can be called at any time.
        foreach (SeatBase seat in seats) seat.HeldBy = null;
    }

    private void Fold()
    {
        Show.Play(MainRoomToysSounds.Plant_ClosesUp);
        figure.Tracks.Play(foldAnim);
    }

    private void Bud()
    {
        // The folded pose is taken off its track first; afterwards, it could wipe out the idle
        // loop if both used the same track.
        figure.Tracks.Loop(foldAnim.Clip.Track, null);
        figure.Tracks.Loop(pinkIdleAnim);
        figure.Wear(figure.data.FindSkin(PLANT_DEFAULT_SKIN));
    }

    protected override void Rest()
    {
        base.Rest();
        // A show broken off between Lift() and PutDown() would otherwise leave seats tied to the
        // flowers.
        PutDown();
        Bud();
    }
}
