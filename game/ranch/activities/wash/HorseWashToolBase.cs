/// <summary>A sponge, the towel or the dryer. Each time it is let go one of its uses is spent.</summary>
public abstract class HorseWashToolBase : HorseToolBase
{
    protected const string BUBBLE_TAG = "Bubbles";
    private const float BUBBLE_PUSH_FORCE = 10, BUBBLE_PUSH_FORCE_AMPLIFIER = 2, NO_DISTANCE = 1e-5f;

    public HorseWashToolDataSo horseWashToolDataSo = null!;
    /// <summary>A second area, in which it works while it is held.</summary>
    public SceneObject additionalCollider = null!;
    /// <summary>Where it waits out of sight.</summary>
    public Transform appearFromTransform = null!;

    private PlayedSound? sound;
    private Vector3 outside;

    public override HorseToolDataBase Data => horseWashToolDataSo;
    public override string TypeName => HorseWashToolType.ToString();
    protected override string SavedDataSuffix => "_washTool";
    public HorseWashToolType HorseWashToolType => horseWashToolDataSo.HorseWashToolType;
    /// <summary>What it sounds like while it is held.</summary>
    protected abstract HorseRanchSoundType Sound { get; }

    /// <summary>It has come to the horse.</summary>
    public Action? OnHorseCollision { get; set; }

    public override void OnCreated()
    {
        base.OnCreated();
        additionalCollider.Active = false;
        Position = outside = appearFromTransform.WorldPosition;
    }

    public void MoveToAppearFromPosition() => Glide(outside);

    protected override void HasBeenTaken()
    {
        additionalCollider.Active = true;
        sound = SoundController.Instance.OrNone?.PlayMinigameHorseSound(Sound, _isLooping: true);
    }

    protected override void HasBeenReleased()
    {
        additionalCollider.Active = false;
        SoundController.Instance.OrNone?.StopAudioSource(sound);
        UseUpItem();
    }

    protected override void Remember(PlayerDataManager player) => player.UnlockHorseWashTool(HorseWashToolType);

    public override void OnTriggerEntered(Collider2 other)
    {
        if (IsHeld && other.Tag == HORSE_TAG) OnHorseCollision?.Invoke();
    }

    public virtual void OnAdditionalTriggerEnter2D(Collider2 other) { }
    public virtual void OnAdditionalTriggerStay2D(Collider2 other) { }

    /// <summary>Blows a bubble away from here.</summary>
    /// <returns>False for what is no bubble.</returns>
    protected bool TryPush(Collider2 other, bool isAmplified, out HorseWashReactionarySprite? bubble)
    {
        bubble = null;
        if (other.Tag != BUBBLE_TAG || other.GetComponent<Body2>() is not { } body) return false;
        bubble = other.GetComponent<HorseWashReactionarySprite>();
        Vector3 way = other.Position - Position;
        Vector2 flat = new(way.X, way.Y);
        if (flat.Length() > NO_DISTANCE) body.AddForce(Vector2.Normalize(flat) * BUBBLE_PUSH_FORCE * (isAmplified ? BUBBLE_PUSH_FORCE_AMPLIFIER : 1));
        return true;
    }
}

public sealed class HorseWashToolDataSo : HorseToolDataBase
{
    public required HorseWashToolType HorseWashToolType { get; init; }
}

/// <summary>The second area of a tool.</summary>
public sealed class HorseWashToolAdditionalCollider : Component
{
    public HorseWashToolBase horseWashToolBase = null!;

    public override void OnTriggerEntered(Collider2 other) => horseWashToolBase.OnAdditionalTriggerEnter2D(other);
    public override void OnTriggerStayed(Collider2 other) => horseWashToolBase.OnAdditionalTriggerStay2D(other);
}
