/// <summary>Lets something drift to a place and back, or each time to another one nearby.</summary>
public abstract class LerpPlace : BaseLerp
{
    public float lerpSpeed = 5;
    /// <summary>Within its parent.</summary>
    public Vector3 startPos, endPos;
    /// <summary>What follows a delay.</summary>
    public LerpState nextLerpState;

    private Vector3 randomEndPos;

    protected abstract Transform Moved { get; }
    /// <summary>Random places lie this far around the middle.</summary>
    protected abstract Vector2 Area { get; }

    public override void OnStarted()
    {
        if (lerpState == LerpState.Random) StartRandomLerp();
    }

    public override void OnFrame()
    {
        if (lerpState == LerpState.Delay)
        {
            if (nextLerpState == LerpState.Random && HasWaited()) StartRandomLerp();
            return;
        }
        if (lerpState == LerpState.Neutral) return;
        bool goesOn = Step(lerpSpeed, out float way, out bool isRoundOver);
        if (lerpState == LerpState.Random && isRoundOver) ChoosePlace();
        if (goesOn) Moved.LocalPosition = Vector3.Lerp(startPos, lerpState == LerpState.Random ? randomEndPos : endPos, way);
        else if (lerpState == LerpState.Lerp) EndLerp();
    }

    public void StartWithDelay(float delay, LerpState nextLerpState) =>
        (delayTime, delayTimer, lerpState, this.nextLerpState) = (delay, 0, LerpState.Delay, nextLerpState);

    public void StartRandomLerp()
    {
        ChoosePlace();
        lerpState = LerpState.Random;
    }

    private void ChoosePlace()
    {
        Vector2 half = Area / 2;
        randomEndPos = startPos + new Vector3(Chance.Range(-half.X, half.X), Chance.Range(-half.Y, half.Y), 0);
    }
}

/// <summary>Lets a part of the interface drift.</summary>
public sealed class LerpPosition : LerpPlace
{
    public RectTransform obj = null!, bounds = null!;

    protected override Transform Moved => obj;
    protected override Vector2 Area => bounds.Rect.Size;
}

/// <summary>Lets its object drift around the place where it was put.</summary>
public sealed class LerpWorldPosition : LerpPlace
{
    public Vector2 bounds;

    protected override Transform Moved => Transform;
    protected override Vector2 Area => bounds;

    public override void OnCreated() => startPos = Transform.LocalPosition;

    public override void EndLerp()
    {
        base.EndLerp();
        Transform.LocalPosition = startPos;
    }
}
