/// <summary>A wardrobe: she jumps in, its doors close behind her, and she is dressed.</summary>
public abstract class DressUpToy : PassageToy
{
    /// <summary>
    /// Serves both as the end of the closing clip and as the wait before the scene changes. Pass
    /// starts that wait as soon as GoThrough has set the clip, so 0.55 seconds after her arrival
    /// both are over together; the two must stay equal.
    /// </summary>
    private const float DOORS_CLOSED_AFTER = 0.55f;

    public SkeletonRenderer skeletonAnimation = null!;
    public WardrobeAnimationsData animations = null!;

    protected override float GoToSceneDelay => DOORS_CLOSED_AFTER;
    protected virtual ActivityEntryType EntryType => ActivityEntryType.FromMainRoom;

    protected override void BeginEquip(PrincessBehaviour princess)
    {
        skeletonAnimation.Tracks.Play(animations.IdleToOpen);
        skeletonAnimation.Tracks.ThenLoop(animations.IdleOpen);
        MainRoomToysSounds.Closet_click.PlayAt(Position.X);
        base.BeginEquip(princess);
    }

    protected override void GoThrough(PrincessType traveller)
    {
        skeletonAnimation.Tracks.Set(animations.OpenToClosedBoth).End = DOORS_CLOSED_AFTER;
        BeginActivity(traveller, EntryType);
    }
}
