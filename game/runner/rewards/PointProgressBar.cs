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
