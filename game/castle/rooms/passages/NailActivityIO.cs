/// <summary>The nail stand, with the book of its appointments. Whoever sits down there gets her nails done.</summary>
public sealed class NailActivityIO : PassageToy
{
    public SkeletonRenderer skeletonAnimation = null!;
    public ClipReference idleAnimation = null!, photosAnimation = null!, readyAnimation = null!;
    /// <summary>Of the book; they take turns.</summary>
    public List<ClipReference> idleBookAnimations = [];
    public SpineAni sitPrincessAnimation = null!;

    protected override Scenes Destination => Scenes.NailActivity;
    /// <summary>
    /// She keeps her size on the way, since she is still to be seen on the chair.
    /// </summary>
    protected override bool SwallowsHer => false;

    public override void OnEnabled()
    {
        skeletonAnimation.Tracks.Loop(idleAnimation);
        skeletonAnimation.Tracks.Loop(photosAnimation);
        StartRoutine(LeafThroughBook());
    }

    private IEnumerator<Wait> LeafThroughBook()
    {
        // IsFree is asked only between clips, so one that has begun plays to its end before the
        // loop stops. The remainder leads back to the start: three clips run 0, 1, 2, 0. The list
        // must not be empty, or the division by its count throws.
        for (int i = 0; IsFree; i++) yield return Wait.For(skeletonAnimation.Tracks.Set(idleBookAnimations[i % idleBookAnimations.Count]));
    }

    protected override void TakePose()
    {
        // The base goes first, so that the sitting clip is the last one set.
        base.TakePose();
        princess!.Loop(sitPrincessAnimation);
    }

    protected override void GoThrough(PrincessType traveller)
    {
        skeletonAnimation.Tracks.Loop(readyAnimation);
        MainRoomToysSounds.MakeUpStand_Idle2.PlayAt(Position.X);
        BeginActivity(traveller, ActivityEntryType.FromMainRoom);
    }
}
