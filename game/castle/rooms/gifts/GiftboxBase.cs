/// <summary>A present that stands in a room until the player taps it.</summary>
public abstract class GiftboxBase : Touchable
{
    private const float PULSE = 0.08f, OPENING_TIME = 1.4f;

    [NotData] public GiftData giftData = null!;
    [NotData] public GiftboxType type;
    public ScaleByZ scaleByZ = null!;
    public SkeletonRenderer figure = null!;
    public Collider2 boxCollider = null!;
    public SpineAni drop = null!, idle = null!, open = null!;
    /// <summary>Where the stars burst.</summary>
    public Transform pivot = null!;

    private SpineAnimationsController animations = null!;
    private float startZScale;

    public override bool CameraMovementAllowed => false;
    /// <summary>Princesses like to stand in front of presents.</summary>
    public override bool ComesFirst => true;

    public override void OnCreated() => startZScale = scaleByZ.scaleMultiplier;

    public override void OnStarted()
    {
        animations = new SpineAnimationsController(figure.Skeleton);
        figure.Wear(figure.data.FindSkin(ChooseLook()));
        animations.PlayAnimation(drop, loop: false);
        animations.AddToPlaySequence(idle, loop: true);
        BurstStars();
    }

    protected abstract string ChooseLook();
    /// <summary>What was in it is the player's.</summary>
    protected abstract void GiveContent();

    public override void OnFrame() => scaleByZ.scaleMultiplier = startZScale * (1 + PULSE * (MathF.Sin(MathF.Tau * (float)(Clock.ExactGameTime % 1 - 0.5)) + 1) / 2);

    public override void OnTouch(KamoTouch touch)
    {
        if (!boxCollider.Enabled) return;
        boxCollider.Enabled = false;
        InteractionSounds.BoxOpen.Play();
        BurstStars();
        animations.PlayAnimation(open, loop: false);
        GiveContent();
    }

    /// <summary>The gift is gone; its box flies apart for a moment longer.</summary>
    protected void Leave()
    {
        figure.Transform.SetParent(RoomBase.Instance.GameParent);
        figure.Object.Destroy(OPENING_TIME);
        Object.DestroyNow();
        RoomBase.Instance.ExtendRoom(true);
        RoomBase.Instance.itemsDisplay.OrNone?.TryInitJumperPreviewBox(isWatched: true);
    }

    protected void BurstStars() => RoomBase.Instance.StarFXPrefab.Copy(pivot.WorldPosition - Vector3.UnitZ, Quaternion.Identity, RoomBase.Instance.GameParent);
}
