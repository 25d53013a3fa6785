/// <summary>The towel wipes water and foam away.</summary>
public sealed class HorseWashTowel : HorseWashToolBase
{
    /// <summary>
    /// Droplets carry this tag on their colliders, and the entering collider's tag alone decides
    /// whether the towel works on the horse or dries a drop.
    /// </summary>
    private const string WATER_DROPLET_TAG = "WaterDroplets";
    private const float BURST_TIME = 0.1f;

    protected override HorseRanchSoundType Sound => HorseRanchSoundType.Towel;

    public override void OnTriggerEntered(Collider2 other)
    {
        base.OnTriggerEntered(other);
        // The base has already reacted by now, held or not; only the wiping needs a hand on the
        // towel.
        if (!IsHeld) return;
        if (other.Tag == HORSE_TAG) Work();
        else if (other.Tag == WATER_DROPLET_TAG) other.GetComponent<HorseWashReactionarySprite>().OrNone?.TryQueueDisable();
    }

    public override void OnAdditionalTriggerEnter2D(Collider2 other)
    {
        // A bubble goes only when the push succeeds, while merely staying in touch pushes it
        // harder without destroying it.
        if (TryPush(other, isAmplified: false, out HorseWashReactionarySprite? bubble)) bubble.OrNone?.TryQueueDestroy(BURST_TIME);
    }

    public override void OnAdditionalTriggerStay2D(Collider2 other) => TryPush(other, isAmplified: true, out _);
}
