/// <summary>The one button that is left while an activity runs in the room: it ends it. So does the back key.</summary>
[StepOrder(-550)] // the back key is the activity's before it is the room's
public sealed class ActivityUIManager : Component
{
    public Button exitButton = null!;
    /// <summary>Seconds in which the button comes and goes.</summary>
    public float animTime = 0.35f;
    /// <summary>The player can buy something there.</summary>
    public bool leaveCoinsBarShowing = true;

    private Tween buttonTween;
    private Action? ended;

    private static RoomUIManager RoomUI => RoomBase.Instance.UiManager;

    public void Show(Action activityEndCallback)
    {
        ToggleRoomUI(false);
        ended = activityEndCallback;
        exitButton.Object.Active = true;
        Grow(1, Ease.OutBack);
    }

    public void Hide()
    {
        ToggleRoomUI(true);
        ended = null;
        Grow(0, Ease.InOutCubic).OnComplete(() => exitButton.Object.Active = false);
    }

    /// <summary>Once for each time the button is shown.</summary>
    public void End()
    {
        Action? callback = ended;
        ended = null;
        if (callback is null) return;
        UISounds.ButtonExit.Play();
        callback();
    }

    public override void OnFrame()
    {
        if (ended is not null && Touches.TakeBack()) End();
    }

    private Tween Grow(float size, Ease ease)
    {
        buttonTween.Cancel();
        return buttonTween = Tween.Scale(exitButton.Transform, size, animTime).With(ease);
    }

    private void ToggleRoomUI(bool isOn)
    {
        if (leaveCoinsBarShowing) RoomUI.ShowCoinsBarOnly(!isOn);
        else RoomUI.ToggleUI(isOn);
        if (RoomUI.FoodItemsManager is { } tools) tools.Object.Active = isOn;
    }
}
