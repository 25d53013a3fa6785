/// <summary>Particle systems that play together for a while, with a sound that goes on meanwhile.</summary>
public sealed class ParticleParentController : Component
{
    public enum ControllerStates { Off = 0, Delaying = 1, Playing = 2 }

    private const float SOUND_FADE_OUT_DURATION = 0.35f;

    public List<ParticleSystem> particles = [];
    public MainRoomToysSounds loopingSoundToPlay = MainRoomToysSounds.None;

    private ControllerStates state;
    /// <summary>
    /// The one clock, time, measures first the delay and then the duration.
    /// </summary>
    private float duration, delay, time;
    private PlayedSound? loopingAudioSource;

    /// <summary>With its own sound, at once.</summary>
    public void PlayParticles(float spawningDuration) => PlayParticles(spawningDuration, 0, loopingSoundToPlay);

    /// <summary>
    /// Stops the previous run first, so its looping sound fades out before the handle to it can be
    /// overwritten. The sound given here replaces the field, so a later call with only a duration
    /// repeats it.
    /// </summary>
    public void PlayParticles(float spawningDuration, float delay, MainRoomToysSounds loopingSoundToPlay)
    {
        StopParticles();
        (duration, time) = (spawningDuration, 0);
        (this.delay, this.loopingSoundToPlay) = (delay, loopingSoundToPlay);
        if (delay <= 0) StartParticles();
        else state = ControllerStates.Delaying;
    }

    private void StartParticles()
    {
        foreach (ParticleSystem one in particles) one.Play();
        if (loopingSoundToPlay != MainRoomToysSounds.None)
            loopingAudioSource = SoundController.Instance.OrNone?.PlayMainRoomToySound(loopingSoundToPlay, 1, true, Position.X, _isLooping: true);
        state = ControllerStates.Playing;
    }

    public void StopParticles()
    {
        state = ControllerStates.Off;
        foreach (ParticleSystem one in particles) one.Stop();
        // Fades the loop out and forgets it, so a second stop has no old sound to act on.
        SoundController.Instance.OrNone?.StopAudioSourceWithFade(loopingAudioSource, SOUND_FADE_OUT_DURATION);
        loopingAudioSource = null;
    }

    public override void OnDisabled() => StopParticles();

    public override void OnFrame()
    {
        // With a delay of 0.5 and a duration of 2, the first frame at or past 0.5 starts the
        // particles and sets the clock to 0; the first at or past 2 stops them. While off, the
        // clock stands still.
        if (state == ControllerStates.Off || (time += Clock.FrameTime) < (state == ControllerStates.Delaying ? delay : duration)) return;
        time = 0;
        if (state == ControllerStates.Delaying) StartParticles();
        else StopParticles();
    }
}
