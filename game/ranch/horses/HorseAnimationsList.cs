/// <summary>Everything a horse can do, gathered by occasion.</summary>
public sealed class HorseAnimationsList : Component
{
    public HorseAnimationsData horseAnimationsData = null!;

    /// <summary>
    /// Both pools stay empty until OnCreated has filled them from the asset, so nothing can be
    /// picked before that.
    /// </summary>
    private AniTrackRef[] cuddleAnimations = [], reactionHappyAnimations = [];

    public HorseAnimationsData HorseAnimationsData => horseAnimationsData;

    public override void OnCreated()
    {
        HorseAnimationsData all = horseAnimationsData;
        cuddleAnimations = [all.Cuddle1, all.Cuddle2, all.Cuddle3];
        reactionHappyAnimations = [all.Happy1, all.Happy2, all.Happy3, all.Happy4];
    }

    /// <summary>
    /// HorsePettingState takes one clip from here for each cuddle and reads its duration, so the
    /// pick must be kept and not drawn twice.
    /// </summary>
    public AniTrackRef GetRandomCuddleAnimation() => Chance.Pick(cuddleAnimations);
    public AniTrackRef GetRandomReactionAnimation() => Chance.Pick(reactionHappyAnimations);
}
