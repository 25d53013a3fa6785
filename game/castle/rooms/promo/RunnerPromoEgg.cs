/// <summary>Floats in the great room and shows who can be won next in the runner. A tap leads there.</summary>
public sealed class RunnerPromoEgg : Touchable
{
    private const float HATCH_DELAY = 0.5f, GROW_TIME = 0.5f;

    /// <summary>All that is seen of it.</summary>
    public SceneObject parentObject = null!;
    /// <summary>Sparkles when she is new.</summary>
    public SceneObject? appearParticles;
    public Transform floatingObject = null!, shadowObject = null!;
    public Image eggInsideSpriteRenderer = null!;
    public Collider2 col = null!;
    /// <summary>How high it floats, and the seconds it takes for that.</summary>
    public float bouncingAmplitude = 0.25f, bouncingSpeed = 1.2f;
    public Vector3 shadowMinScale = new(0.75f, 0.75f, 1);
    /// <summary>The one of its room unless set.</summary>
    public GamesManager? gamesManager;
    public RunnerRewardUnlockData runnerRewardUnlockData = null!;
    public RunnerPointProgressBarBase progressBar = null!;

    /// <summary>
    /// Lets Show run only once. A second run would take the floating egg's momentary height as its
    /// base and start further endless tweens.
    /// </summary>
    private bool isShown;

    /// <summary>
    /// Hidden and out of reach until Refresh has found somebody who can still be won.
    /// </summary>
    public override void OnCreated() => parentObject.Active = col.Enabled = false;

    /// <param name="useDelay">Somebody has just hatched: it waits a moment, grows, and sparkles.</param>
    public void TryUpdateEgg(bool useDelay)
    {
        if (useDelay) Tween.Call(HATCH_DELAY, () => Refresh(isWatched: true), this);
        else Refresh(isWatched: false);
    }

    private void Refresh(bool isWatched)
    {
        gamesManager = gamesManager.OrNone ?? SceneObject.FindFirst<GamesManager>(withInactive: true);
        // Without a runner to play the egg stays hidden but is not destroyed, so a later
        // TryUpdateEgg can still bring it up.
        if (!gamesManager.IsAlive || !gamesManager.IsRunnerUnlocked()) return;
        PrincessUnlockData? next = null;
        foreach (PrincessUnlockData princess in runnerRewardUnlockData.PrincessUnlockData)
        {
            // The order of the list decides: the first who is neither in the household nor has
            // enough points is taken. PointsOf also enters the starting points of whoever has no
            // entry yet.
            if (PrincessDataManager.Instance.PrincessExists(princess.PrincessType) || RunnerRewardUnlockData.PointsOf(princess) >= princess.PointsToUnlock) continue;
            next = princess;
            break;
        }
        if (next is null) Object.Destroy();
        else if (!isShown) Show(next, isWatched);
    }

    private void Show(PrincessUnlockData princess, bool isWatched)
    {
        isShown = true;
        int points = RunnerRewardUnlockData.PointsOf(princess);
        parentObject.Active = col.Enabled = true;
        if (isWatched)
        {
            parentObject.Transform.LocalScale = Vector3.Zero;
            Tween.Scale(parentObject.Transform, 1, GROW_TIME).With(Ease.OutBack);
        }
        // Points that still equal the starting points mean that she has gained none so far. Only
        // then, and only while the player watches, does it sparkle.
        if (appearParticles.IsAlive) appearParticles.Active = isWatched && points == princess.PointsToStartFrom;
        // The bar is given a percentage. The cast keeps the fraction: 30 of 120 points give 25,
        // where whole numbers would give 0.
        progressBar.FillCircleValue((float)points / princess.PointsToUnlock * 100);
        eggInsideSpriteRenderer.Sprite = princess.Egg;
        // Swings between the height at which it was placed and bouncingAmplitude above it. The
        // shadow's tween has the same time and ease, so the shadow is smallest when the egg is
        // highest.
        Tween.LocalY(floatingObject, floatingObject.LocalPosition.Y + bouncingAmplitude, bouncingSpeed).With(Ease.InOutQuad).PingPong();
        Tween.Scale(shadowObject, shadowMinScale, bouncingSpeed).With(Ease.InOutQuad).PingPong();
    }

    public override void OnFrame()
    {
        if (activeTouch is not { } finger || !TakeTap()) return;
        // Counts only a finger that was lifted, did not swipe and is still over the egg.
        if (finger.Touch.Phase != TouchPhase.Ended || finger.Gesture == TouchGesture.Swipe || !col.Contains(new Vector2(finger.Pos.X, finger.Pos.Y))) return;
        TempDataManager.Instance.EntryTypeToActivity = ActivityEntryType.FromMainRoom;
        // The manager is there: the collider is enabled only in Show, which Refresh reaches after
        // it has found a living one.
        gamesManager!.ShowChoice(static games => games.PlayRunner());
    }
}
