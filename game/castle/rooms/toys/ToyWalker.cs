/// <summary>A ring on wheels. It rolls about the room with whoever walks in it; a tap sends it another way.</summary>
public sealed class ToyWalker : PlainToy
{
    private enum WalkingState { Left = 0, Right = 1 }

    /// <summary>Walks in her place: it comes along with the toy.</summary>
    public FakeAnimal fakeAnimal = null!;
    public ClipReference rollLeft = null!, rollRight = null!;
    /// <summary>As fast as her feet go.</summary>
    public float walkingSpeed = 1.06f;
    public float minActionTime = 1.5f, maxActionTime = 3;
    /// <summary>How far it may roll.</summary>
    public float minX, maxX;

    private WalkingState walkingState;
    private float actionTime;

    public override void Init()
    {
        base.Init();
        fakeAnimal.Object.Active = false;
    }

    protected override void EndEquip()
    {
        base.EndEquip();
        SetFakeAnimalActive(true);
        UpdateAction(resetTimer: false);
    }

    private void SetFakeAnimalActive(bool active)
    {
        if (Princess is not { } guest) active = false;
        else guest.Object.Active = !active;
        fakeAnimal.Object.Active = active;
        if (active) fakeAnimal.ActivateWithData(princess!);
    }

    /// <summary>Sets out, to whichever side.</summary>
    private void UpdateAction(bool resetTimer)
    {
        actionTime = Chance.Range(minActionTime, maxActionTime);
        if (resetTimer) equipedTimer = MathF.Max(0, equipedTimer - actionTime);
        walkingState = Chance.Range(0, 2) == 0 ? WalkingState.Left : WalkingState.Right;
        bool isRight = walkingState == WalkingState.Right;
        fakeAnimal.PlayAnimation(isRight ? AnimationDirection.Right : AnimationDirection.Left);
        ClipReference roll = isRight ? rollRight : rollLeft;
        figure!.Tracks.Loop(roll.Clip.Track, roll);
    }

    protected override void EquipedUpdate()
    {
        base.EquipedUpdate();
        if (state != EquippableMapObjectState.Equipped) return;
        actionTime -= Clock.FIXED_STEP;
        bool isRight = walkingState == WalkingState.Right;
        if (actionTime <= 0 || (isRight ? Position.X > maxX : Position.X < minX)) UpdateAction(resetTimer: false);
        else Position += new Vector3((isRight ? walkingSpeed : -walkingSpeed) * Clock.FIXED_STEP, 0, 0);
    }

    public override void OnTouch(KamoTouch touch)
    {
        base.OnTouch(touch);
        if (state != EquippableMapObjectState.Equipped || !Princess.IsAlive) return;
        UpdateAction(resetTimer: true);
        equipedTimer = 0;
    }

    public override void BeginRemove()
    {
        SetFakeAnimalActive(false); // her jump is her own
        base.BeginRemove();
    }

    protected override void EndRemove()
    {
        SetFakeAnimalActive(false);
        base.EndRemove();
    }

    public override void TryForceRemove() => EndRemove();
}
