/// <summary>A party round one princess: her friends come, get hats, and dance until it is over. Then everybody is as she was before.</summary>
public abstract partial class CelebrationEventBase : Component
{
    private const float AFTERGLOW = 7;
    /// <summary>Before everybody else.</summary>
    protected const float MAIN_DEPTH = -3.2f;

    /// <summary>One for each kind of party that can be held here.</summary>
    public List<AnimalsFormation> formations = [];
    public CelebrationHatsManager hatManager = null!;
    public CelebrationParticlesController particlesController = null!;
    public CelebrationSoundsController soundController = null!;
    public CelebrationAnimationData birthdayAnimationsData = null!;
    /// <summary>The room's own, if none is set.</summary>
    public Camera? sceneCamera;
    /// <summary>Whoever comes into them while the party is on joins it.</summary>
    public List<Collider3> colliders = [];

    protected PrincessBehaviour? mainAnimal;
    protected CelebrationTypes currentType;
    protected bool isInProgress;
    /// <summary>Where the party is.</summary>
    protected float eventPositionX;
    private readonly List<PrincessBehaviour> participants = [];
    /// <summary>Where along the room somebody stands by now or will stand.</summary>
    private readonly List<float> takenPlaces = [];
    private IReadOnlyDictionary<CelebrationTypes, AnimalsFormation> celebrationFormations = new Dictionary<CelebrationTypes, AnimalsFormation>();
    private AnimalsFormation currentFormation = null!;
    private CelebrationWeightedAnimations celebrationAnimations = null!;
    /// <summary>What the party has everybody do, and who is still on her way.</summary>
    private readonly Dictionary<PrincessBehaviour, Routine> doings = [];
    private readonly HashSet<PrincessBehaviour> walkingAnimals = [];
    private int positionSlot;
    private float middleOfView, end = float.NegativeInfinity;

    public bool IsInProgress => isInProgress;
    /// <summary>It is on, or it is only just over and the player pops the balloons.</summary>
    public bool IsWatched => isInProgress || Clock.GameTime < end + AFTERGLOW;
    public CelebrationTypes CurrentType => currentType;
    public PrincessBehaviour? MainAnimal => mainAnimal.OrNone;
    public IReadOnlyList<PrincessBehaviour> Participants => participants;
    /// <summary>How many are still on their way, with her whose party it is.</summary>
    public int WalkingAnimals => walkingAnimals.Count;

    public virtual void Initialize()
    {
        particlesController.Initialize();
        birthdayAnimationsData.InitializeAnimationWeights();
        celebrationFormations = formations.ToDictionary(static formation => formation.Type);
        currentFormation = formations[0];
        if (!sceneCamera.IsAlive) sceneCamera = RoomBase.Instance.GameCamera;
    }

    public abstract void StartCelebration(PrincessBehaviour princessBehaviour, CelebrationTypes celebrationType);
    /// <summary>What she does whose party it is.</summary>
    protected abstract IEnumerator<Wait> StartCoreCelebrationSequence();

    protected void PrepareForCelebrationEvent(PrincessBehaviour princessBehaviour, CelebrationTypes celebrationType)
    {
        participants.Clear();
        walkingAnimals.Clear();
        (mainAnimal, isInProgress, positionSlot) = (princessBehaviour, true, 0);
        SetBirthdayTypeAndFormation(celebrationType);
        MusicController.Instance.OrNone?.PlayCelebrationMusic(currentType);
    }

    /// <summary>What kind of party a birthday becomes depends on where in the room it is.</summary>
    private void SetBirthdayTypeAndFormation(CelebrationTypes celebrationType)
    {
        float x = mainAnimal!.Position.X;
        if (celebrationType != CelebrationTypes.BirthdayParty) currentFormation = celebrationFormations[celebrationType];
        else if (formations.Find(one => one.RoomBoundaries.X < x && x < one.RoomBoundaries.Y) is { } here) currentFormation = here;
        currentType = currentFormation.Type;
        celebrationAnimations = birthdayAnimationsData.BirthdayAnimations[currentType];
    }

    protected bool IsPicnic => currentType == CelebrationTypes.PicnicParty;
    /// <summary>On a rug they only move their faces.</summary>
    protected AnimationTrack GetDefaultTrack() => IsPicnic ? AnimationTrack.Emotion : AnimationTrack.Movement;

    protected void ActivateColliders(bool isActivated, Vector3 position)
    {
        foreach (Collider3 area in colliders)
        {
            area.Transform.WorldPosition = position;
            area.Object.Active = isActivated;
        }
    }

    public override void OnFrame()
    {
        if (isInProgress && !mainAnimal.IsAlive) BreakOff();
    }

    /// <summary>She is called away. Without her whose party it is, it is over.</summary>
    public void LetGo(PrincessBehaviour princess)
    {
        if (!doings.TryGetValue(princess, out Routine? doing)) return;
        doing.Stop();
        Tween.CancelAll(princess);
        if (ReferenceEquals(princess, mainAnimal)) BreakOff();
        else ResetParticipant(princess);
    }

    /// <summary>She whose party it is has gone.</summary>
    protected virtual void BreakOff()
    {
        soundController.Hush();
        hatManager.RemoveHat(mainAnimal!);
        EndCelebrationEvent();
    }

    /// <summary>The guests find out by themselves.</summary>
    protected void EndCelebrationEvent()
    {
        if (mainAnimal.IsAlive) ResetParticipant(mainAnimal);
        ActivateColliders(false, Vector3.Zero);
        particlesController.StopConfettiParticles();
        walkingAnimals.Clear();
        (isInProgress, positionSlot, end) = (false, 0, Clock.GameTime);
        MusicController.Instance.OrNone?.FadeOutCelebrationMusic(currentType);
    }

    /// <summary>The room is left: looks outlive it.</summary>
    public override void OnDestroyed()
    {
        hatManager.RemoveHats();
        if (isInProgress) MusicController.Instance.OrNone?.FadeOutCelebrationMusic(currentType);
        isInProgress = false;
    }
}
