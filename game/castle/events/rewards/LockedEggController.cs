/// <summary>The egg of a princess who is still to be earned, with a chain round it and the number of stars or stickers it takes.</summary>
public sealed class LockedEggController : Touchable
{
    private const float MIN_THOUGHT_PAUSE = 4, MAX_THOUGHT_PAUSE = 12, THOUGHT_TIME = 2, THOUGHT_SIZE = 100;

    public PrincessType princessType = PrincessType.storm;
    public Label starsLabel = null!;
    public MindBubble mindBubble = null!;
    public Template appearFx = null!, spawnStarsFx = null!;
    public SpriteRenderer lockIcon = null!;
    public SkeletonRenderer skeletonAnimation = null!;

    /// <summary>
    /// Seconds until the bubble may come again. OnFrame counts it down and lets it run below zero;
    /// ShowThought refuses while it is above zero.
    /// </summary>
    private float thoughtLeft;

    public Action? OnTouched { get; set; }
    public override bool CameraMovementAllowed => false;

    public override void OnStarted()
    {
        mindBubble.parentTouchable = this;
        SetSkin();
        StartRoutine(Think());
    }

    public void SetStars(int count) => starsLabel.SetNumber(count);

    public void SetAnimalType(PrincessType type)
    {
        princessType = type;
        SetSkin();
    }

    /// <summary>
    /// The skin is found by the enum member's name, so a renamed PrincessType member needs a
    /// renamed skin. It is put on at the start and again by SetAnimalType, so the order of the two
    /// does not matter.
    /// </summary>
    private void SetSkin() => skeletonAnimation.Wear(skeletonAnimation.Skeleton.Data.FindSkin(princessType.ToString()));

    public void SetLockIcon(Sprite icon) => lockIcon.sprite = icon;

    public void ShowAppearEffects()
    {
        appearFx.Copy(Position, Quaternion.Identity, Transform);
        PrincessSounds.AnimalEggAppear.Play();
    }

    public void ShowSpawnStarsEffects() => spawnStarsFx.Copy(lockIcon.Position, Quaternion.Identity, Transform);

    public override void OnFrame()
    {
        thoughtLeft -= Clock.FrameTime;
        if (!TakeTap()) return;
        OnTouched?.Invoke();
        ShowThought();
    }

    private IEnumerator<Wait> Think()
    {
        while (true)
        {
            yield return Wait.Seconds(Chance.Range(MIN_THOUGHT_PAUSE, MAX_THOUGHT_PAUSE));
            ShowThought();
        }
    }

    private void ShowThought()
    {
        // Taps and the Think routine share this check. A tap at second 5 shows the icon until 7,
        // so a thought due at 6 is dropped and Think draws a new pause of 4 to 12 seconds.
        if (thoughtLeft > 0) return;
        thoughtLeft = THOUGHT_TIME;
        mindBubble.ShowCustomIcon(lockIcon.sprite!, THOUGHT_SIZE, THOUGHT_TIME);
    }
}
