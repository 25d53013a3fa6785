/// <summary>Something to hold: it follows the finger, and glides back to its place when it is let go. Its price hangs on it until it is paid.</summary>
public abstract class HorseToolBase : Component, IPointerClick, IDrag
{
    protected const string HORSE_TAG = "Horse";
    private const float MOVE_TIME = 0.584f, ROTATION_ANIMATION_DURATION = 0.3f;

    public SkeletonRenderer picture = null!;
    /// <summary>How it moves when it is taken, and while it is at work.</summary>
    public ClipReference pick = null!, work = null!;
    public HorseToolTag tag = null!;
    /// <summary>The player has it now.</summary>
    public Template sparkles = null!;

    private Vector3 initialPos;
    private float originalZRotation;
    private Pointer? holder;
    private bool isToolMovingBackToPlace;

    public abstract HorseToolDataBase Data { get; }
    /// <summary>What saved games and statistics call it.</summary>
    public abstract string TypeName { get; }
    protected abstract string SavedDataSuffix { get; }

    /// <summary>How often it can still be used; free ones have no number.</summary>
    public int UnlockedAmount { get; private set; }
    public bool IsUsable => !Data.IsConsumable || UnlockedAmount > 0;
    public bool IsHeld => holder is not null;

    /// <summary>A tap that is no drag.</summary>
    public Action? Tapped { get; set; }
    public Action? Taken { get; set; }
    public Action? Released { get; set; }

    public override void OnCreated()
    {
        (initialPos, originalZRotation) = (Position, Transform.LocalAngles.Z);
        UnlockedAmount = SavedData.GetInt(TypeName + SavedDataSuffix, 0);
        RefreshUI();
    }

    public override void OnEnabled() => AdServices.OnRewardedAdsChange += RefreshUI;

    // ---- the finger

    public void OnPointerClick(Pointer pointer)
    {
        if (isToolMovingBackToPlace) return;
        if (IsUsable)
        {
            picture.Tracks.Play(pick);
            UISounds.Pop.Play();
        }
        Tapped?.Invoke();
    }

    public void OnDragBegin(Pointer pointer)
    {
        if (!IsUsable)
        {
            tag.PlayCoinLockAnimation();
            UISounds.Pop.Play();
        }
        if (!IsUsable || IsHeld) return;
        holder = pointer;
        isToolMovingBackToPlace = false;
        Tween.CancelAll(Object);
        Tween.Angle(Transform, Data.SpriteZRotationWhenHeld, ROTATION_ANIMATION_DURATION);
        picture.Tracks.Play(pick);
        RefreshUI();
        HasBeenTaken();
        Taken?.Invoke();
    }

    public void OnDrag(Pointer pointer)
    {
        if (pointer == holder && Camera.Main is { } camera) Position = camera.ScreenToWorld(pointer.Position, 0) with { Z = initialPos.Z };
    }

    public void OnDragEnd(Pointer pointer)
    {
        if (pointer == holder) LetGo();
    }

    public override void OnDisabled()
    {
        AdServices.OnRewardedAdsChange -= RefreshUI;
        if (IsHeld) LetGo();
    }

    private void LetGo()
    {
        holder = null;
        Rest();
        HasBeenReleased();
        Released?.Invoke();
        Glide(initialPos, ROTATION_ANIMATION_DURATION);
    }

    protected virtual void HasBeenTaken() { }
    protected virtual void HasBeenReleased() { }

    // ---- where it is

    public void MoveToInitialPosition() => Glide(initialPos);

    protected void Glide(Vector3 to, float delay = 0)
    {
        if (IsHeld) return;
        Tween.CancelAll(Object);
        isToolMovingBackToPlace = true;
        Tween.Angle(Transform, originalZRotation, ROTATION_ANIMATION_DURATION);
        Tween.Position(Transform, to, MOVE_TIME).With(Ease.OutSine).After(delay).OnComplete(HandleMovedBackToPlace);
    }

    private void HandleMovedBackToPlace()
    {
        isToolMovingBackToPlace = false;
        RefreshUI();
    }

    /// <summary>It moves as it does at work.</summary>
    protected void Work() => picture.Tracks.Loop(work);
    protected void Rest() => picture.Tracks.Loop(work.Clip.Track, null);

    // ---- what it costs

    /// <summary>Paid for: it can be used at once.</summary>
    public void UnlockTool()
    {
        SetAmount(UnlockedAmount + Data.TryAmounts);
        Remember(PlayerDataManager.Instance);
        sparkles.Copy(Position, Quaternion.Identity);
    }

    /// <summary>The player has had it.</summary>
    protected abstract void Remember(PlayerDataManager player);

    public void UseUpItem()
    {
        if (UnlockedAmount > 0) SetAmount(UnlockedAmount - 1);
    }

    private void SetAmount(int number)
    {
        UnlockedAmount = number;
        SavedData.SetInt(TypeName + SavedDataSuffix, number);
        RefreshUI();
    }

    private void RefreshUI() => tag.Show(this, isAtHome: !IsHeld && !isToolMovingBackToPlace);

    public void PlayCoinLockAnimation() => tag.PlayCoinLockAnimation();
}
