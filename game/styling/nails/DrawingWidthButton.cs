/// <summary>How wide the brush paints.</summary>
public sealed class DrawingWidthButton : Component
{
    private const float CHOSEN_SIZE = 1.15f, CHANGE_TIME = 0.2f;

    public Button button = null!;
    /// <summary>In pixels of the painted texture.</summary>
    public float width;
    public float pitch = 1;

    public event Action<DrawingWidthButton>? OnClick;

    /// <summary>
    /// Paired with the removal in OnDisabled; without it, a button enabled twice would answer one
    /// click twice.
    /// </summary>
    public override void OnEnabled() => button.Clicked.Add(Choose);
    public override void OnDisabled() => button.Clicked.Remove(Choose);

    public void SetButtonActivity(bool isActive)
    {
        button.Interactable = !isActive;
        // Stops a change still under way, so that two tweens do not pull the size in different
        // directions.
        Tween.CancelAll(this);
        Tween.Scale(Transform, isActive ? CHOSEN_SIZE : 1, CHANGE_TIME).With(Ease.OutBack);
    }

    private void Choose()
    {
        SoundController.Instance.OrNone?.PlayUISound(UISounds.ButtonClick, _customPitch: pitch);
        // The button does not mark itself as chosen; that takes a call to SetButtonActivity.
        OnClick?.Invoke(this);
    }
}
