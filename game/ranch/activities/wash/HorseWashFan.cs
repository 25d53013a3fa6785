/// <summary>The dryer: its wind blows bubbles away and dries the mane.</summary>
public sealed class HorseWashFan : HorseWashToolBase
{
    public ParticleSystem windParticles = null!;

    protected override HorseRanchSoundType Sound => HorseRanchSoundType.FanLoop;

    protected override void HasBeenTaken()
    {
        // The base switches on the second area and the looping sound; the short switching sound
        // below is played on top of that.
        base.HasBeenTaken();
        SoundController.Instance.OrNone?.PlayMinigameHorseSound(HorseRanchSoundType.FanOn);
        windParticles.Play();
    }

    protected override void HasBeenReleased()
    {
        base.HasBeenReleased();
        SoundController.Instance.OrNone?.PlayMinigameHorseSound(HorseRanchSoundType.FanOff);
        windParticles.Stop();
    }

    public override void OnAdditionalTriggerEnter2D(Collider2 other)
    {
        // The horse gets its reaction, while a bubble gets a first push and starts to fade.
        // Touching it again does not shorten that fade.
        if (other.Tag == HORSE_TAG) OnHorseCollision?.Invoke();
        else if (TryPush(other, isAmplified: false, out HorseWashReactionarySprite? bubble)) bubble.OrNone?.TryQueueDestroy();
    }

    /// <summary>
    /// Pushes in every fixed step with twice the force, 20 instead of 10. The fade was already
    /// started on entering, so the bubble is not needed here.
    /// </summary>
    public override void OnAdditionalTriggerStay2D(Collider2 other) => TryPush(other, isAmplified: true, out _);
}
