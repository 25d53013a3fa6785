/// <summary>A mirror with lamps. Whoever sits down there is made up.</summary>
public sealed class MakeUpTable : PassageToy
{
    /// <summary>The share of its idle clips in which something special happens.</summary>
    private const float SPECIAL = 0.3f;

    public SkeletonRenderer skeletonAnimation = null!;
    public ClipReference idleAnimation = null!, sitAnimation = null!;
    /// <summary>What its lamps and little things do now and then. Clips tell when the things rattle.</summary>
    public List<ClipReference> idleSpecialAnimations = [];
    public SpineAni sitPrincessAnimation = null!;

    protected override Scenes Destination => Scenes.MakeUp;
    protected override bool SwallowsHer => false;

    public override void Init()
    {
        base.Init();
        skeletonAnimation.Tracks.Happened += _ => MainRoomToysSounds.MakeUpTable_Idle2.PlayAt(Position.X);
    }

    public override void OnEnabled() => StartRoutine(PlayToyIdles());

    private IEnumerator<Wait> PlayToyIdles()
    {
        while (IsFree) yield return Wait.For(skeletonAnimation.Tracks.Set(Chance.Happens(SPECIAL) ? Chance.Pick(idleSpecialAnimations) : idleAnimation));
    }

    /// <summary>She draws up her legs on her way to the chair.</summary>
    protected override void TakePose()
    {
        base.TakePose();
        princess!.Loop(sitPrincessAnimation);
    }

    protected override void GoThrough(PrincessType traveller)
    {
        skeletonAnimation.Tracks.Loop(sitAnimation);
        MainRoomToysSounds.MakeUpTable_Idle1.PlayAt(Position.X);
        BeginActivity(traveller, ActivityEntryType.FromMainRoom);
    }
}
