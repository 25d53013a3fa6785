/// <summary>Her breath freezes the whole view, and the player scratches it free.</summary>
public sealed class FrostCocktail_EatingActivityItem : EatingActivityBaseItem
{
    private const float BREATH_TIME = 1.5f, FREEZE_TIME = 0.5f, PART_OPACITY = 0.8f, SCRATCH_TIME = 4, MELT_TIME = 2.5f, LAYER_OPACITY = 0.7f;

    /// <summary>How she shivers until she is found.</summary>
    public List<SpineAni> idleAnims = [];
    /// <summary>What freezes round the view.</summary>
    public List<SpriteRenderer> frost = [];
    /// <summary>The frost to scratch away, and the finger that does it.</summary>
    public SpriteRenderer layer = null!;
    public RevealTextureCollider finger = null!;
    /// <summary>Fly up where it scratches.</summary>
    public ParticleSystem eraserParticles = null!;

    /// <summary>
    /// -1 is no index of idleAnims, so before the first show no animation counts as the last one
    /// played.
    /// </summary>
    private int previousAnimIndex = -1;
    /// <summary>There is something to scratch, but not with a dish in hand.</summary>
    private bool isFrozen, isCarrying;
    /// <summary>
    /// What the last frame found. OnFrame compares it with the finger now, to act only when a
    /// stroke begins or ends.
    /// </summary>
    private bool isScratching;
    private PlayedSound? scraping;

    protected override IEnumerator<Wait> TellShow()
    {
        previousAnimIndex = ToyFoodTray.PickOther(idleAnims.Count, previousAnimIndex);
        // The breath comes 1.5 seconds before the end of the time that Eat returns: with 5 seconds
        // it waits 3.5.
        yield return Wait.Seconds(Eat() - BREATH_TIME);
        AnimateSpritesOpacityChange(frost, 1, FREEZE_TIME);
        yield return Wait.Seconds(1);
        layer.Object.Active = true;
        Fade(layer, LAYER_OPACITY, FREEZE_TIME); // she can still be guessed behind it
        AnimateSpritesOpacityChange(frost, PART_OPACITY, FREEZE_TIME);
        yield return Wait.Seconds(1);
        PrincessBehaviour.Loop(idleAnims[previousAnimIndex]);
        isFrozen = true;
        // With a dish in hand the finger stays off here, and TrySetParticlesState turns it on once
        // the dish is gone.
        finger.RevealTextureEnabled = !isCarrying;
        yield return Wait.Seconds(SCRATCH_TIME);
        StopScratching();
        Fade(layer, 0, FREEZE_TIME);
        AnimateSpritesOpacityChange(frost, 0, MELT_TIME);
        yield return Wait.Seconds(1);
        // By now the layer has faded, which takes half a second. The frost round the view needs
        // 2.5 and melts on after this routine ends.
        layer.Object.Active = false;
    }

    /// <summary>
    /// A false state means that a dish is being carried. It is remembered even while nothing is
    /// frozen, because TellShow asks for it when the layer has come.
    /// </summary>
    public override void TrySetParticlesState(bool state)
    {
        isCarrying = !state;
        finger.RevealTextureEnabled = isFrozen && state;
    }

    public override void OnFrame()
    {
        base.OnFrame();
        bool isHeld = Touches.TryGetLeading(out Touch touch) && !touch.IsOver && finger.RevealTextureEnabled;
        // The sparks follow the finger across the view but keep their own depth.
        if (isHeld && Camera.Main is { } eye) eraserParticles.Position = eye.ScreenToWorld(touch.Position, 0) with { Z = eraserParticles.Position.Z };
        // Without this the sparks and the looping sound would start afresh in each frame of a
        // stroke.
        if (isHeld == isScratching) return;
        isScratching = isHeld;
        if (!isHeld)
        {
            EndScraping();
            return;
        }
        eraserParticles.Play();
        scraping = SoundController.Instance.OrNone?.PlayActivitySound(ActivitySound.ScrapingScreen, _isLooping: true);
    }

    private void StopScratching()
    {
        // All three are cleared together, so the next OnFrame finds no finger and no stroke, and
        // does not end the scraping a second time.
        finger.RevealTextureEnabled = isFrozen = isScratching = false;
        EndScraping();
    }

    private void EndScraping()
    {
        eraserParticles.Stop();
        SoundController.Instance.OrNone?.StopAudioSource(scraping);
        scraping = null;
    }

    public override void OnDisabled()
    {
        base.OnDisabled();
        StopScratching();
    }

    protected override void Rest()
    {
        StopScratching();
        (layer.Alpha, layer.Object.Active) = (0, false);
        SetSpriteOpacity(frost, 0);
    }
}
