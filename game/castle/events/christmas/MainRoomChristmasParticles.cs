/// <summary>
/// Fairy lights below the ceiling of the great room. Those to either side come with a toy, and all of them go on and off as they please.
/// </summary>
public sealed class MainRoomChristmasParticles : Component
{
    /// <summary>
    /// Bounds in seconds for the time until the lights change again.
    /// </summary>
    private const int PARTICLE_DURATION_START = 5, PARTICLE_DURATION_END = 20;

    public ParticleSystem leftParticles = null!, leftParticles2 = null!, middleParticles = null!, rightParticles = null!, rightParticles2 = null!;

    /// <summary>
    /// Each goes from false to true once and stays so; until then its side is neither active nor
    /// toggled.
    /// </summary>
    private bool hasUnlockedLeftParticles, hasUnlockedRightParticles;
    /// <summary>
    /// interval begins at 0, so the very first frame already switches animationState to true and
    /// draws the first real interval.
    /// </summary>
    private float elapsedTime, interval;
    private bool animationState;

    public override void OnStarted()
    {
        foreach (ParticleSystem side in new[] { leftParticles, leftParticles2, rightParticles, rightParticles2 }) side.Object.Active = false;
    }

    public override void OnFixedStep()
    {
        // Asked again at each step because a toy can be unlocked while the player is in the room.
        // It stops once both sides are there, and does nothing while another room, or none, is
        // shown.
        if (hasUnlockedLeftParticles && hasUnlockedRightParticles || RoomBase.Current.OrNone?.itemsDisplay.OrNone is not ItemsDisplayMainRoom display) return;
        TryUnlock(ref hasUnlockedLeftParticles, display, UnlockableItemType.Swings, leftParticles, leftParticles2);
        TryUnlock(ref hasUnlockedRightParticles, display, UnlockableItemType.DragonPet, rightParticles, rightParticles2);
    }

    /// <summary>
    /// The flag comes by reference, so one method serves both sides and sets the field of the side
    /// it was called for.
    /// </summary>
    private static void TryUnlock(ref bool isUnlocked, ItemsDisplayMainRoom display, UnlockableItemType toy, ParticleSystem one, ParticleSystem other)
    {
        if (isUnlocked || !display.IsJumperToyDataUnlocked(toy)) return;
        // One assignment sets the flag and makes both systems active, which has to happen before
        // they are played.
        isUnlocked = one.Object.Active = other.Object.Active = true;
        one.Play();
        other.Play();
    }

    public override void OnFrame()
    {
        if ((elapsedTime += Clock.FrameTime) < interval) return;
        // Both sides share this state and so change together. A side unlocked while it is false
        // plays already, and the next change merely plays it again.
        animationState = !animationState;
        if (hasUnlockedLeftParticles) Toggle(leftParticles, leftParticles2);
        if (hasUnlockedRightParticles) Toggle(rightParticles, rightParticles2);
        elapsedTime = 0;
        interval = Chance.Range(PARTICLE_DURATION_START, PARTICLE_DURATION_END);
    }

    private void Toggle(ParticleSystem one, ParticleSystem other)
    {
        if (animationState)
        {
            one.Play();
            other.Play();
        }
        else
        {
            one.Stop();
            other.Stop();
        }
    }
}
