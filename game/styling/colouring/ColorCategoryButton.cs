/// <summary>A tab of the paint box. The open one stands before the box, the other one behind it.</summary>
public sealed class ColorCategoryButton : Component
{
    public Button _button = null!;
    public SceneObject _activeImage = null!;
    /// <summary>What lies in the box while it is open.</summary>
    public SceneObject content = null!;

    public event Action? OnClick;

    public override void OnEnabled() => _button.Clicked.Add(Choose);
    public override void OnDisabled() => _button.Clicked.Remove(Choose);

    public void SetActive(bool active) => (_activeImage.Active, content.Active, _button.Interactable) = (active, active, !active);

    private void Choose() => OnClick?.Invoke();
}

/// <summary>What a tab of the paint box holds.</summary>
public enum PaletteTypes { Color = 0, Effect = 1 }
