/// <summary>A princess shoots two to four arrows at the target. Now and then one splits the arrow before it.</summary>
public sealed class ToyBowShootingRange : PlainToy
{
    private const int MIN_ARROWS_TO_SHOOT = 2, MAX_ARROWS_TO_SHOOT = 4;
    /// <summary>
    /// The first two delays are parts of SHOT_TIME: 2.5 s until the arrow hits, 1.5 s in the target
    /// and the remaining 1 s before the next shot. Their sum must stay below 5.
    /// </summary>
    private const float SPLIT_ARROW_ODDS = 0.25f, SHOT_ARROW_HANDLE_DELAY = 2.5f, ARROW_IN_TARGET_DELAY = 1.5f, SHOT_TIME = 5;

    /// <summary>She shoots, and what she thinks of it.</summary>
    public SpineAni shootArrow = null!, happy = null!, surprised = null!, watch = null!;
    /// <summary>Leaves her the bow, whatever else she does.</summary>
    public SpineAni holdBow = null!;
    public ClipReference shoot = null!, hit = null!, hitGone = null!, split = null!, splitGone = null!, arrowStays = null!;
    public Template sparkles = null!;
    public Transform arrowSparklePosition = null!;

    public override bool GivesWay => IsFree;

    protected override IEnumerator<Wait> TellShow(PrincessBehaviour guest)
    {
        // Looped once before the first shot, it lasts through all of them until Rest resets its
        // track.
        guest.Loop(holdBow);
        int amountOfArrowsToShoot = Chance.Range(MIN_ARROWS_TO_SHOOT, MAX_ARROWS_TO_SHOOT + 1);
        // Arrows count from 1, so 0 matches none of them, neither as the one that splits nor as
        // the one after the present arrow.
        int splitArrow = Chance.Happens(SPLIT_ARROW_ODDS) ? Chance.Range(2, amountOfArrowsToShoot) : 0; // the first has none to split
        for (int arrow = 1; arrow <= amountOfArrowsToShoot; arrow++)
        {
            bool isSplitting = arrow == splitArrow;
            guest.SpineAnimationsController.Loop(shootArrow, watch);
            figure!.Tracks.Play(shoot);
            Show.Play(MainRoomToysSounds.Archery_BowReleaseArrow);
            yield return Wait.Seconds(SHOT_ARROW_HANDLE_DELAY);

            // Empties the track of an arrow left in the target, so that it is not drawn along with
            // the hit or the split.
            figure.Tracks.Loop(arrowStays.Clip.Track, null);
            figure.Tracks.Play(isSplitting ? split : hit);
            guest.Loop(isSplitting ? surprised : happy);
            Show.Play(isSplitting ? MainRoomToysSounds.Archery_ArrowSplitsArrow : MainRoomToysSounds.Archery_ArrowHitsTarget);
            if (isSplitting) Sparkle();
            yield return Wait.Seconds(ARROW_IN_TARGET_DELAY);

            // The arrow before the splitting one stays, with no sparkle and no sound of vanishing.
            // If the third splits, the second is held here until the third strikes.
            if (arrow + 1 == splitArrow) figure.Tracks.Loop(arrowStays);
            else
            {
                figure.Tracks.Play(isSplitting ? splitGone : hitGone);
                guest.Loop(happy);
                Sparkle();
                Show.Play(MainRoomToysSounds.Archery_ArrowDisapper);
            }
            yield return Wait.Seconds(SHOT_TIME - SHOT_ARROW_HANDLE_DELAY - ARROW_IN_TARGET_DELAY);
            guest.ResetTrack(AnimationTrack.Emotion);
        }
        // The number of arrows decides how long she stays, 10 s for two and 20 s for four, so the
        // show itself starts her jump back.
        BeginRemove();
    }

    private void Sparkle() => sparkles.Copy(arrowSparklePosition.WorldPosition, Quaternion.Identity, Transform);

    /// <summary>
    /// A show can be cut short between two shots, so the bow and a waiting arrow are both cleared
    /// here. She may be gone already, but the target is cleared all the same.
    /// </summary>
    protected override void Rest()
    {
        base.Rest();
        Princess.OrNone?.SpineAnimationsController.ResetTrack(holdBow.Ind);
        figure!.Tracks.Loop(arrowStays.Clip.Track, null);
    }

    /// <summary>Nobody disturbs her aim.</summary>
    public override void OnTouch(KamoTouch touch) { }
}
