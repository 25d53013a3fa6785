/// <summary>The signpost to the castle: a princess who is dropped there takes the player home with her.</summary>
public sealed class HorseRanchExit : PassageToy
{
    /// <summary>Where it begins to perk up.</summary>
    private const float HOVER_START = 1.8f;

    public SkeletonRenderer skeletonAnim = null!;
    public AniTrackRef hover = null!, hoverEnd = null!, hoverStart = null!, idle = null!;

    private SpineAnimationsController spineAnimationsController = null!;

    protected override Scenes Destination => Scenes.MainRoom;

    public override void OnStarted()
    {
        spineAnimationsController = new SpineAnimationsController(skeletonAnim.Skeleton);
        spineAnimationsController.Loop(idle);
        // Without hover feedback the signpost stays in its idle loop, as nothing else calls
        // OnHovered.
        if (Hover is { } feedback) feedback.OnHoveredCreature += OnHovered;
    }

    /// <summary>
    /// Each change plays one passing clip and queues the loop that belongs to the new state:
    /// hoverStart then hover, or hoverEnd then idle.
    /// </summary>
    private void OnHovered(bool isAbove)
    {
        TrackEntry first = spineAnimationsController.PlayAnimation(isAbove ? hoverStart : hoverEnd, loop: false);
        // Skips the first 1.8 seconds of hoverStart, so the signpost answers at once. The clip has
        // to be longer than that; hoverEnd plays from its beginning.
        if (isAbove) first.Time = HOVER_START;
        spineAnimationsController.AddToPlaySequence(isAbove ? hover : idle, loop: true);
    }

    protected override void GoThrough(PrincessType traveller)
    {
        TakeAlong(traveller, ActivityEntryType.FromHorseRanch);
        AnalyticsWrapper.TryTrackEvent(AnalyticsEventGroups.HorseRanch, "horse_ranch", "exit_type", "main_map_gates", traveller.ToString());
    }
}
