/// <summary>Figures of the bar, for testers who have opened their console.</summary>
public sealed partial class RunnerRewardHandler
{
    private const string PRINCESS_IS_BEING_UNLOCKED_TEXT = "Princess being unlocked: ", PRINCESS_UNLOCKED_TEXT = "Princess unlocked: ",
        COIN_IS_BEING_UNLOCKED_TEXT = "Coins being unlocked: ", COINS_UNLOCKED_TEXT = "Coins unlocked: ";

    public SceneObject infoBar = null!;
    public Label currentPointsText = null!, toUnlockPointsText = null!;
    public Label princessBeingUnlockedText = null!, princessBeingUnlockedTextValue = null!, princessUnlockedText = null!, princessUnlockedTextValue = null!;

    public override void OnFixedStep()
    {
        // A missing key reads as 0 and keeps the bar hidden. Once the bar is open, later steps
        // leave here without reading the saved value.
        if (infoBar.Active || SavedData.GetInt(DebugConsole.KEY_SAVED_STATE, 0) != 1) return;
        // Has to come first, since UpdateInfoBar does nothing while the bar is inactive.
        infoBar.Active = true;
        UpdateInfoBar();
    }

    private void UpdateInfoBar()
    {
        if (!infoBar.Active) return;
        currentPointsText.SetNumber(CurrentRewardData.collectedPoints);
        toUnlockPointsText.SetNumber(CurrentRewardData.pointsLeftToUnlockReward);
        // Any type other than Coin, None included, is shown with the princess texts.
        bool isCoin = CurrentRewardData.progressBarType == ProgressBarType.Coin, hasWon = unlockedPrincess != PrincessType.None;
        princessBeingUnlockedText.Text = isCoin ? COIN_IS_BEING_UNLOCKED_TEXT : PRINCESS_IS_BEING_UNLOCKED_TEXT;
        princessUnlockedText.Text = isCoin ? COINS_UNLOCKED_TEXT : PRINCESS_UNLOCKED_TEXT;
        if (isCoin)
        {
            princessBeingUnlockedTextValue.SetNumber(Data.CoinUnlockData.CoinsRewardedAmount);
            princessUnlockedTextValue.SetNumber(RewardedCoins);
            // Coins and princesses share the two value labels, so going on would overwrite the
            // numbers just set.
            return;
        }
        // After a win this label reads None and the princess appears in the label below; before
        // it, currentPrincess stands here and None there.
        princessBeingUnlockedTextValue.Text = $"{(hasWon ? PrincessType.None : currentPrincess)}";
        princessUnlockedTextValue.Text = $"{unlockedPrincess}";
    }
}
