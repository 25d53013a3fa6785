/// <summary>A brush gives a horse's hair the style it is made for.</summary>
public sealed class HorseSalonBrush : HorseToolBase
{
    public HorseSalonBrushDataSo horseSalonBrushDataSo = null!;

    /// <summary>
    /// True from the first fixed step on the horse until the brush leaves it or is let go. It makes
    /// sure that sound and work start once and end once for each stroke.
    /// </summary>
    private bool isBrushing;
    private PlayedSound? brushSound;

    public override HorseToolDataBase Data => horseSalonBrushDataSo;
    public override string TypeName => HorseSalonBrushType.ToString();
    protected override string SavedDataSuffix => "_salonTool";
    public HorseSalonBrushType HorseSalonBrushType => horseSalonBrushDataSo.HorseSalonBrushType;
    public HorseHairType HorseHairType => horseSalonBrushDataSo.HorseHairType;

    /// <summary>In every fixed step in which it is on the horse.</summary>
    public Action? OnHorseCollisionStay { get; set; }

    public override void OnTriggerStayed(Collider2 other)
    {
        if (!IsHeld || other.Tag != HORSE_TAG) return;
        // The trigger reports in every fixed step, so without this check each step would start
        // another looping sound.
        if (!isBrushing)
        {
            isBrushing = true;
            brushSound = SoundController.Instance.OrNone?.PlayMinigameHorseSound(HorseRanchSoundType.BrushingHair, _isLooping: true);
            Work();
        }
        // Comes after the start of the stroke and is repeated in each step, because the salon adds
        // up these calls to measure how long the hair was brushed.
        OnHorseCollisionStay?.Invoke();
    }

    public override void OnTriggerLeft(Collider2 other)
    {
        if (other.Tag == HORSE_TAG) StopBrushing();
    }

    protected override void HasBeenReleased() => StopBrushing();
    protected override void Remember(PlayerDataManager player) => player.UnlockHorseSalonBrush(HorseSalonBrushType);

    private void StopBrushing()
    {
        // Leaving the horse and being released can both end the same stroke. Whichever comes
        // second returns here, and so does a release that never touched the horse.
        if (!isBrushing) return;
        isBrushing = false;
        SoundController.Instance.OrNone?.StopAudioSource(brushSound);
        Rest();
    }
}

public sealed class HorseSalonBrushDataSo : HorseToolDataBase
{
    public required HorseSalonBrushType HorseSalonBrushType { get; init; }
    public required HorseHairType HorseHairType { get; init; }
}
