/// <summary>Everything a princess can do, gathered by occasion: moods that come when she is bumped into, lines of a talk, answers to either side.</summary>
public sealed class PrincessAnimationsList : AnimationListBase
{
    public PrincessAnimationsData animationsData = null!;
    /// <summary>For figures that sit at toys, and for those who show what they wear.</summary>
    public ToyAnimations? toyAnimations;
    public DressUpAnimationsData? dressUpAnimations;
    public SkeletonRenderer skeletonAnimation = null!;

    /// <summary>
    /// Looks the track up in Actions on each call, so it can be used only after Init has set the
    /// controller. PrincessBehaviour reads it to tell whether a change of gait is still playing.
    /// </summary>
    public SpineTrack TrackMovement => Actions.GetTrackByIndex((int)AnimationTrack.Movement);
    public PrincessAnimationsData AnimationsData => animationsData;

    /// <summary>
    /// This list and those below are empty until Init fills them from animationsData, so nothing
    /// can be picked from them earlier.
    /// </summary>
    public IReadOnlyList<SpineAni> ActionClickEmotions { get; private set; } = [];
    public IReadOnlyList<SpineAni> ActionOnCollisionEmotions { get; private set; } = [];
    /// <summary>
    /// StandAbout loops a random one of these, so each entry has to bear repeating while she waits.
    /// </summary>
    public IReadOnlyList<SpineAni> ActionCommunicationEmotions { get; private set; } = [];
    public IReadOnlyList<SpineAni> ActionHappyInteractionEmotions { get; private set; } = [];
    public IReadOnlyList<SpineAni> DialogueTalkAnimations { get; private set; } = [];
    public IReadOnlyList<SpineAni> ScalesReactionEmotions { get; private set; } = [];
    public IReadOnlyList<SpineAni> DraggedEmotions { get; private set; } = [];
    public IReadOnlyList<SpineAni> FrontIdleAnimations { get; private set; } = [];
    public IReadOnlyList<SpineAni> DressUpReactionAnimations { get; private set; } = [];
    public IReadOnlyList<SpineAni> DressUpAnimations { get; private set; } = [];
    public IReadOnlyList<SpineAni> RegularSitEmotionAnimations { get; private set; } = [];
    /// <summary>
    /// Entries here are not yet playable: each has to be resolved with GetDirectionAnimation for
    /// the side she faces.
    /// </summary>
    public IReadOnlyList<PrincessDirectionalAnimationData> DirectionalSitEmotionAnimations { get; private set; } = [];

    private IReadOnlyList<PrincessDirectionalAnimationData> greetings = [], responses = [], horsePetting = [];

    public override SpineAnimationsController Init() => Init(skeletonAnimation.Skeleton);

    /// <summary>
    /// Binds a new controller to the given skeleton and fills the lists again. A second call
    /// replaces Actions, so whoever kept the earlier controller would still be driving that one.
    /// </summary>
    public SpineAnimationsController Init(Skeleton skeleton)
    {
        Actions = new SpineAnimationsController(skeleton);
        PrincessAnimationsData all = animationsData;
        ActionClickEmotions = [all.InLove, all.Happy, all.Surprise];
        ActionOnCollisionEmotions = [all.Happy, all.Happy2, all.Surprise];
        ActionCommunicationEmotions = [all.InLove, all.Surprise, all.Neutral, all.Happy, all.Sad, all.Laugh];
        ActionHappyInteractionEmotions = [all.InLove, all.Surprise, all.Happy, all.Laugh];
        DialogueTalkAnimations = [all.Talk1Emotion, all.Talk2Emotion, all.Talk3Emotion, all.Talk4Emotion, all.Talk5Emotion];
        // The very same list object, not a copy: a mood added to the happy ones above also becomes
        // an answer to the scales.
        ScalesReactionEmotions = ActionHappyInteractionEmotions;
        DraggedEmotions = [all.Neutral, all.Happy, all.Laugh];
        FrontIdleAnimations = [all.Idle, all.Idle3, all.Idle3];
        DressUpReactionAnimations =
        [
            all.DressUp1Reaction, all.DressUp2Reaction, all.DressUp3Reaction, all.DressUp4Reaction, all.DressUp5Reaction, all.DressUp6Reaction, all.DressUp7Reaction,
            all.DressUp8Reaction, all.DressUp9Reaction, all.DressUp10Reaction, all.DressUp11Reaction, all.DressUp12Reaction, all.DressUp13Reaction,
        ];
        // Only figures with dress-up data get these; for others the list stays as it was, empty at
        // first. Each idle is wrapped anew for the movement track, so it takes the place of
        // walking or standing there.
        if (dressUpAnimations.IsAlive) DressUpAnimations = [.. dressUpAnimations.IdleAnimations.Select(static idle => new SpineAni(idle.Animation, AnimationTrack.Movement))];
        DirectionalSitEmotionAnimations = [all.NodDirectional, all.HeadShakeDirectional, all.InterestedSittingDirectional]; // not CatInteraction: she stands up for it
        RegularSitEmotionAnimations = [all.Surprise, all.Neutral, all.InLove, all.Happy];
        // MapIdleDirectional is also among the responses, so a greeting and its answer can turn
        // out to be the same movement.
        greetings = [all.MapIdleDirectional, all.WaveDirectional];
        responses = [all.MapIdleDirectional, all.MapIdleDirectional2, all.MapIdleDirectional3];
        horsePetting = [all.HorsePettingDirectional1, all.HorsePettingDirectional2, all.HorsePettingDirectional3];
        return Actions;
    }

    /// <summary>
    /// Chance picks the movement first, and only then is its variant for the direction taken, so
    /// the side has no influence on which greeting comes up. Nothing is played here; that is left
    /// to the caller.
    /// </summary>
    public SpineAni GetAnimByRandom(Direction direction) => Chance.Pick(greetings).GetDirectionAnimation(direction);
    public SpineAni GetResponseAnimByRandom(Direction direction) => Chance.Pick(responses).GetDirectionAnimation(direction);
    public SpineAni GetRandomHorsePettingAnimation(Direction direction) => Chance.Pick(horsePetting).GetDirectionAnimation(direction);
    public SpineAni GetRandomHappyInteractionEmotionAnim() => Chance.Pick(ActionHappyInteractionEmotions);
}
