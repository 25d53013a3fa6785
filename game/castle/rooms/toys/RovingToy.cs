/// <summary>Carries whoever uses it to and fro. A tap sends it another way.</summary>
public abstract class RovingToy : PlainToy
{
    protected enum WalkingState { Left = 0, Right = 1 }

    public float walkingSpeed = 1;
    public float minActionTime = 1.5f, maxActionTime = 3;
    /// <summary>How far it may go.</summary>
    public float minX, maxX;

    private WalkingState walkingState;
    private float actionTime;

    public override bool GivesWay => IsFree;

    /// <summary>Sets out, to whichever side, but back from the end of its way.</summary>
    protected virtual void UpdateAction(bool resetTimer)
    {
        actionTime = Chance.Range(minActionTime, maxActionTime);
        if (resetTimer) equipedTimer = MathF.Max(0, equipedTimer - actionTime);
        bool isLeft = Position.X > maxX || Position.X >= minX && Chance.Happens(0.5f);
        SetOut(isLeft ? WalkingState.Left : WalkingState.Right);
    }

    protected virtual void SetOut(WalkingState way) => walkingState = way;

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
}
