/// <summary>The face in a tree: it looks about and makes little noises, and is happy while somebody plays there.</summary>
public sealed class TreeFace : Component
{
    private const int MAX_REPETITIONS = 2;

    public SkeletonRenderer figure = null!;
    public List<ClipReference> faceIdleAnimations = [];
    public ClipReference faceActiveAnimation = null!;
    /// <summary>One for each way of looking about.</summary>
    public List<AudioClip> idleAudioClips = [];
    /// <summary>One of them is heard when somebody begins to play.</summary>
    public List<AudioClip> swingAudioClips = [];

    private bool isActive;
    private float timeTillIdleAnimChange;
    private int lastIdleAnimIndex, repetitionOfLastIdleAnim;
    private PlayedSound? sound;

    public void SetTreeStateActive(bool active)
    {
        if (active == isActive) return;
        isActive = active;
        timeTillIdleAnimChange = 0;
        if (!active) return;
        figure.Tracks.Loop(faceActiveAnimation);
        if (swingAudioClips.Count > 0) Say(Chance.Pick(swingAudioClips));
    }

    public override void OnFrame()
    {
        if (isActive || (timeTillIdleAnimChange -= Clock.FrameTime) > 0) return;
        int index = ChooseIdle();
        ClipReference next = faceIdleAnimations[index];
        figure.Tracks.Loop(next);
        timeTillIdleAnimChange = next.Duration;
        if (index < idleAudioClips.Count) Say(idleAudioClips[index]);
    }

    /// <summary>After two times the same, the last one has its turn.</summary>
    private int ChooseIdle()
    {
        int index = Chance.Range(0, faceIdleAnimations.Count);
        if (index != lastIdleAnimIndex)
        {
            (lastIdleAnimIndex, repetitionOfLastIdleAnim) = (index, 1);
            return index;
        }
        if (repetitionOfLastIdleAnim++ < MAX_REPETITIONS) return index;
        repetitionOfLastIdleAnim = 1;
        int last = faceIdleAnimations.Count - 1;
        return index == last ? 0 : last;
    }

    private void Say(AudioClip clip)
    {
        SoundController.Instance.OrNone?.StopAudioSource(sound);
        sound = SoundController.Instance.OrNone?.PlayAudioClip(clip, 1, _isSpatial: true, Position.X);
    }

    public override void OnDisabled() => SoundController.Instance.OrNone?.StopAudioSource(sound);
}
