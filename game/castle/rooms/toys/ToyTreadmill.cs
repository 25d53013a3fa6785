/// <summary>A belt to run on, faster and faster.</summary>
public sealed class ToyTreadmill : PlainToy
{
    /// <summary>How often it speeds up, and by how much.</summary>
    private const int GEARS = 3;
    /// <summary>
    /// Added to a rate of 1 for each gear, so the three gears run at 1, 1.2 and 1.4.
    /// </summary>
    private const float FASTER = 0.2f;

    public AnimationListTreadmill belt = null!;

    /// <summary>
    /// Set while a run is under way; null tells Rest that there is nothing to slow down.
    /// </summary>
    private SpineTrack? legs;

    public override void Init()
    {
        base.Init();
        belt.Init().Loop(belt.Idle);
    }

    protected override IEnumerator<Wait> TellShow(PrincessBehaviour guest)
    {
        belt.Actions.Loop(belt.ActionStart, belt.Action);
        legs = guest.SpineAnimationsController.GetTrackByIndex((int)AnimationTrack.Movement);
        for (int gear = 0; gear < GEARS; gear++)
        {
            // Legs and belt get the same rate, or her feet would slide on it.
            legs.TimeScale = belt.TrackMovement.TimeScale = 1 + gear * FASTER;
            yield return Wait.Seconds(timeInToy / GEARS);
        }
    }

    protected override void Rest()
    {
        base.Rest();
        if (legs is null) return;
        // The track is the guest's own, so its rate goes back to 1 before the reference is
        // dropped.
        legs.TimeScale = belt.TrackMovement.TimeScale = 1;
        legs = null;
        belt.Actions.Loop(belt.ActionEnd, belt.Idle);
    }
}
