/// <summary>Takes a princess up, floats far off in the window for a minute and brings her back.</summary>
public sealed class ToyHotAirBaloon : PlainToy
{
    private const float ANIMATION_DURATION = 5, TRAVEL_TIME_IN_BACKGROUND = 60, WAND_ANIMATION_DELAY = 1.5f;
    /// <summary>Outside: before the hills, behind the frames of the windows.</summary>
    private const int OUTDOORS_LAYER = -1, OUTDOORS_ORDER = 1;

    /// <summary>The balloon with its passenger, as it travels.</summary>
    public Transform hotAirBaloonWithPrincessVisuals = null!;
    /// <summary>Where it floats when it is far away, and how small it is there.</summary>
    public Vector3 farPlace;
    public float farScale = 0.3f;
    public ClipReference fly = null!, idle = null!, farArrive = null!, far = null!, farLeave = null!, land = null!;

    /// <summary>
    /// Remembered from the start of the show until Rest(), so that SetFarAway() can change her
    /// together with the balloon.
    /// </summary>
    private PrincessBehaviour? passenger;

    protected override void BeginEquip(PrincessBehaviour princess)
    {
        base.BeginEquip(princess);
        Show.Play(MainRoomToysSounds.AirBalloon_JumpIn);
    }

    /// <summary>
    /// From the wand to BeginRemove() it takes 1.5 + 5 + 5 + 60 + 5 + 5 = 81.5 seconds. The flight
    /// clips are given ANIMATION_DURATION each, not their own length, so a longer clip would be cut
    /// short by the next.
    /// </summary>
    protected override IEnumerator<Wait> TellShow(PrincessBehaviour guest)
    {
        PrincessAnimationsData moves = guest.AnimationsData;
        // Has to be set before the first SetFarAway(), or the balloon would shrink and go outside
        // without her.
        passenger = guest;
        Show.Play(MainRoomToysSounds.AirBalloon_MagicWandSpell);
        guest.SpineAnimationsController.Loop(moves.WandPullOut.Right, moves.WandPulse.Right);
        yield return Wait.Seconds(WAND_ANIMATION_DELAY);

        guest.SpineAnimationsController.Loop(moves.WandPutBack.Right, moves.Wave);
        guest.Loop(moves.Happy2);
        figure!.Tracks.Play(fly);
        Show.Play(MainRoomToysSounds.AirBalloon_GoingUp);
        yield return Wait.Seconds(ANIMATION_DURATION);

        // Place, size and layer change at one stroke, so this waits until the time for rising is
        // over and comes right before the clip of the arrival.
        SetFarAway(true);
        figure.Tracks.Play(farArrive);
        Show.Play(MainRoomToysSounds.AirBalloon_HotAirBursts);
        yield return Wait.Seconds(ANIMATION_DURATION);
        figure.Tracks.Loop(far);
        yield return Wait.Seconds(TRAVEL_TIME_IN_BACKGROUND);

        Show.Play(MainRoomToysSounds.AirBalloon_HotAirBursts);
        figure.Tracks.Play(farLeave);
        yield return Wait.Seconds(ANIMATION_DURATION);

        SetFarAway(false);
        figure.Tracks.Play(land);
        Show.Play(MainRoomToysSounds.AirBalloon_GoingDown);
        yield return Wait.Seconds(ANIMATION_DURATION);
        // The show itself ends the ride, as touches do nothing here.
        BeginRemove();
    }

    /// <summary>
    /// Sets every value for either state outright instead of changing the present one, so calling
    /// it twice for the same state does no harm. At home that is the local origin, scale 1, layer 0
    /// and order 0.
    /// </summary>
    private void SetFarAway(bool isFar)
    {
        hotAirBaloonWithPrincessVisuals.LocalPosition = isFar ? farPlace : Vector3.Zero;
        hotAirBaloonWithPrincessVisuals.LocalScale = new Vector3(isFar ? farScale : 1);
        (int layer, int order) = isFar ? (OUTDOORS_LAYER, OUTDOORS_ORDER) : (0, 0);
        (figure!.sortingLayer, figure.sortingOrder) = (layer, order);
        // The parts have a layer and order of their own; left out, they would stay in front of the
        // window frames while the figure is behind them.
        foreach (SkeletonPart part in figure.parts) (part.sortingLayer, part.sortingOrder) = (layer, order);
        // With no passenger, or one who has been destroyed, only the balloon changes.
        if (passenger is not { IsDestroyed: false } guest) return;
        guest.Transform.LocalScale = new Vector3(isFar ? farScale : 1);
        (guest.sortingGroup.sortingLayer, guest.sortingGroup.sortingOrder) = (layer, order);
    }

    protected override void Rest()
    {
        base.Rest();
        // Must come before passenger is cleared: if the ride is broken off while she is far away,
        // this is what gives her back her size and layer.
        SetFarAway(false);
        passenger = null;
        figure!.Tracks.Loop(idle);
    }

    /// <summary>No finger holds it up.</summary>
    public override void OnTouch(KamoTouch touch) { }
}
