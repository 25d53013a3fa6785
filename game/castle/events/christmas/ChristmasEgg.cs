/// <summary>The last thing in the calendar: an egg in ice, until every door is open.</summary>
public sealed class ChristmasEgg : Component
{
    private const float UNLOCKED_EGG_SCALE = 3, EGG_PULSATE_SCALE = 3.5f, BOB = 60;

    public Image icon = null!;
    public RectTransform unlockedPosition = null!;
    /// <summary>Wrapping, and the ice on it, which melts on the last day.</summary>
    public List<Image> wrapping = [], ice = [];
    /// <summary>Around the locked egg.</summary>
    public Image frame = null!;
    public SceneObject lightEffect = null!;

    private ChristmasEggGiftData data = null!;

    public event Action<ChristmasGiftDataBase>? OnEggSpawned;

    public bool IsUnlocked { get; private set; }
    public bool IsSpawned => ChristmasEventDataManager.Instance.IsEggHatched;

    /// <summary>Whoever has that princess already gets another one she does not know.</summary>
    public static PrincessType FindKind(ChristmasEggGiftData data)
    {
        PrincessDataManager household = PrincessDataManager.Instance;
        if (!household.PrincessExists(data.UnlockedAnimal)) return data.UnlockedAnimal;
        foreach (EntitySpawnData kind in PlayerDataManager.Instance.princessesEntityData!.AllEntitySpawnData)
            if (kind.PrincessType is not (PrincessType.None or PrincessType.avatar or PrincessType.storm) && !household.PrincessExists(kind.PrincessType)) return kind.PrincessType;
        return data.UnlockedAnimal;
    }

    public void SetData(ChristmasEggGiftData gift)
    {
        data = gift;
        PrincessType kind = FindKind(gift);
        icon.Sprite = Assets.Load<Sprite>($"princesses/egg/{kind}").OrNone ?? gift.Icon;
        if (!IsSpawned) ChristmasEventDataManager.Instance.EventAnimalType = kind; // once she has come, she is no reason for another one
        if (ChristmasEventDataManager.Instance.GetChristmasEggHatchSeconds() <= 0) HideIce();
    }

    private void HideIce()
    {
        foreach (Image part in ice) part.Object.Active = false;
    }

    public void Unlock(bool playMoveAnimation)
    {
        IsUnlocked = true;
        if (!playMoveAnimation) return;
        Tween.CancelAll(this);
        foreach (Image part in ice) Tween.Alpha(part, 0, 0.5f);
        Tween.Alpha(frame, 0, 0.5f);
        Tween.Position(Transform, unlockedPosition.WorldPosition, 0.5f).With(Ease.OutQuart).OnComplete(PlayReadyToHatchAnimation);
    }

    private void PlayReadyToHatchAnimation()
    {
        Tween.CancelAll(this);
        lightEffect.Active = true;
        lightEffect.Transform.LocalScale = Vector3.Zero;
        Tween.Scale(lightEffect.Transform, 1, 0.5f);
        HideIce();
        frame.Object.Active = false;
        foreach (Image part in wrapping) Tween.Alpha(part, 0, 0.5f).OnComplete(() => part.Object.Active = false);
        Transform.WorldPosition = unlockedPosition.WorldPosition;
        Transform.LocalAngles = new Vector3(0, 0, -5);
        Transform.LocalScale = Vector3.One;
        Tween.Scale(Transform, UNLOCKED_EGG_SCALE, 0.65f).With(Ease.OutBounce).OnComplete(() => Tween.Scale(Transform, EGG_PULSATE_SCALE, 1).With(Ease.InQuad).PingPong());
        Tween.LocalY(Transform, Transform.LocalPosition.Y + BOB, 1).With(Ease.InQuad).PingPong();
        Tween.Turn(Transform, 10, 2).With(Ease.InOutSine).PingPong();
        PrincessSounds.AnimalEggAppear.Play();
        PrincessSounds.AnimalBirthday.Play();
    }

    public override void OnEnabled()
    {
        if (IsUnlocked) PlayReadyToHatchAnimation();
    }

    /// <summary>The calendar may close while it is still on its way to the middle.</summary>
    public override void OnDisabled() => Tween.CancelAll(this);

    /// <summary>The egg was tapped.</summary>
    public void SpawnEgg()
    {
        if (IsSpawned || !IsUnlocked) return;
        UISounds.ButtonClick.Play();
        OnEggSpawned?.Invoke(data);
    }
}
