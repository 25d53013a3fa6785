/// <summary>A ring that fills clockwise, with a knob at its end.</summary>
public class RunnerPointProgressBarBase : Component
{
    public Image circleFillImage = null!;
    /// <summary>The arm that turns the knob about the middle, and the knob, which stays upright.</summary>
    public Transform fillHandler = null!, handlerEdgeImage = null!;

    /// <param name="value">In percent.</param>
    public void FillCircleValue(float value)
    {
        value = Math.Clamp(value, 0, 100);
        float angle = value / 100 * 360;
        circleFillImage.FillAmount = value / 100;
        fillHandler.LocalAngles = new Vector3(0, 0, -angle);
        handlerEdgeImage.LocalAngles = new Vector3(0, 0, angle);
    }
}

/// <summary>Shows how much is missing to the next reward of the runner, and runs after every new point.</summary>
public sealed class PointProgressBar : RunnerPointProgressBarBase
{
    /// <summary>In percent a second, and the share of what is missing by which it hurries besides.</summary>
    public float progressBarFillSpeed = 1.5f;
    private const float HURRY = 3;

    public PulsateEffect pulsateEffect = null!;

    private float currentProgressBarFillValue;

    public PulsateEffect PulsateEffect => pulsateEffect;
    public float PointCollected { get; set; }
    public float PointsLeftToUnlockReward { get; set; } = 1;

    private float Target => Math.Clamp(PointCollected / PointsLeftToUnlockReward * 100, 0, 100);

    /// <summary>Shows it at once.</summary>
    public void SetupFillValues(CurrentRewardUnlockData data)
    {
        Take(data);
        FillCircleValue(currentProgressBarFillValue = Target);
    }

    /// <summary>Runs up from where this run began.</summary>
    public void SetValuesForPopUp(CurrentRewardUnlockData data)
    {
        Take(data);
        FillCircleValue(currentProgressBarFillValue = Math.Clamp((float)data.startingPointAmount / data.pointsLeftToUnlockReward * 100, 0, Target));
    }

    public override void OnFrame()
    {
        float left = Target - currentProgressBarFillValue;
        if (left <= 0) return;
        currentProgressBarFillValue = MathF.Min(Target, currentProgressBarFillValue + (progressBarFillSpeed + left * HURRY) * Clock.FrameTime);
        FillCircleValue(currentProgressBarFillValue);
    }

    private void Take(CurrentRewardUnlockData data) => (PointCollected, PointsLeftToUnlockReward) = (data.collectedPoints, data.pointsLeftToUnlockReward);
}
