/// <summary>A party at the Christmas tree, for her who was put there.</summary>
public sealed class ChristmasPartyController : CelebrationEventBase
{
    /// <summary>
    /// Seconds for each half of the party. With the wait for guests in between, it lasts at least
    /// 10.
    /// </summary>
    private const float CELEBRATE_ANIM_DURATION = 5;
    /// <summary>A little beside her, since the food at the edge of the screen would hide a guest.</summary>
    private const float MIDDLE_OF_VIEW = 0.5f;

    public override void StartCelebration(PrincessBehaviour princessBehaviour, CelebrationTypes celebrationType)
    {
        // One party at a time: a call during a running one changes nothing.
        if (isInProgress) return;
        PrepareForCelebrationEvent(princessBehaviour, celebrationType);
        Vector3 place = princessBehaviour.Position;
        // Set before the confetti and the sounds below, which are placed by it.
        eventPositionX = place.X;
        LookAtParty(MIDDLE_OF_VIEW);
        // The call in the last argument only makes the iterator. None of its body runs until it is
        // advanced, so mainAnimal is read then and not here.
        MoveToPosition(princessBehaviour, place, StartCoreCelebrationSequence());
        ManagePartyParticipants(place);
        particlesController.PlayConfettiParticles(eventPositionX);
        particlesController.Intensify();
        soundController.PlaySound(CelebrationSounds.StartBirthday, eventPositionX);
        soundController.PlaySound(CelebrationSounds.ConfettiChimes, eventPositionX);
        ActivateColliders(true, place);
        AnalyticsWrapper.TryTrackEventOnce(AnalyticsEventGroups.AlwaysOn, "global", ChristmasEventDataManager.XMAS_TRACKING_CATEGORY, true, "Start Xmas party");
    }

    protected override IEnumerator<Wait> StartCoreCelebrationSequence()
    {
        PrincessBehaviour main = mainAnimal!;
        PrepareAnimalForSequence(main);
        main.Loop(main.AnimationsData.Idle);
        FillWithAnimations(main, CELEBRATE_ANIM_DURATION, GetDefaultTrack());
        main.AddToPlaySequence(main.AnimationsData.Idle, loop: true);
        main.AddToPlaySequence(main.AnimationsData.Neutral, loop: true);
        yield return Wait.Seconds(CELEBRATE_ANIM_DURATION);
        // The second half waits for guests still on their way. She keeps on playing meanwhile, and
        // the wait also ends if the party is over.
        yield return Wait.For(PlayAnimationWhile(main, () => isInProgress && WalkingAnimals > 0, GetDefaultTrack()));
        // Time has passed and she may be gone; her animations must not be touched then.
        if (!main.IsAlive) yield break;
        // Clears the looping animations queued for the first half, so that the second half starts
        // at once.
        ResetAnimationAllTracks(main);
        FillWithAnimations(main, CELEBRATE_ANIM_DURATION, GetDefaultTrack());
        main.AddToPlaySequence(main.AnimationsData.Happy, loop: true);
        main.AddToPlaySequence(main.AnimationsData.Idle, loop: true);
        yield return Wait.Seconds(CELEBRATE_ANIM_DURATION);
        if (!main.IsAlive) yield break;
        soundController.PlaySound(CelebrationSounds.EndBirthday, eventPositionX);
        // ToyChristmasTree watches IsInProgress every update and lets her go when it turns false.
        EndCelebrationEvent();
    }
}
