/// <summary>The end of a run: its result, the bar once more, and the egg of who was won.</summary>
public sealed class SimpleRunnerPopUp : PopupController
{
    private const float FILL_DELAY = 0.65f;

    public PointProgressBar pointProgressBar = null!, coinProgressBar = null!;
    /// <summary>With a new egg the way leads home, where it hatches.</summary>
    public SceneObject goToNextLevelButton = null!, eggDisplayBubble = null!;
    public Image eggImage = null!;

    public void AnimateProgressBar(CurrentRewardUnlockData data)
    {
        coinProgressBar.Object.Active = data.progressBarType == ProgressBarType.Coin && !data.princessEgg.IsAlive;
        pointProgressBar.Object.Active = data.progressBarType == ProgressBarType.Princess && !data.princessEgg.IsAlive;
        if (data.princessEgg.IsAlive) SetPrincessEgg(data.princessEgg);
        StartRoutine(Fill(data));
    }

    public void SetPrincessEgg(Sprite egg)
    {
        eggImage.Sprite = egg;
        eggDisplayBubble.Active = true;
        goToNextLevelButton.Active = false;
    }

    private IEnumerator<Wait> Fill(CurrentRewardUnlockData data)
    {
        PointProgressBar bar = data.progressBarType == ProgressBarType.Coin ? coinProgressBar : pointProgressBar;
        bar.FillCircleValue((float)data.startingPointAmount / data.pointsLeftToUnlockReward * 100);
        yield return Wait.Seconds(FILL_DELAY);
        if (bar.Object.Active) bar.SetValuesForPopUp(data);
    }
}
