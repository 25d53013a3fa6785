/// <summary>A tool beside the paper. The one in hand stands in light.</summary>
public sealed class PaintingToolButton : Component
{
    public PaintingTools tool;
    public Button button = null!;
    public Image _imageRenderer = null!;
    public Sprite _activeSprite = null!, _inactiveSprite = null!;

    public event Action<PaintingTools>? OnClick;

    public override void OnEnabled() => button.Clicked.Add(Choose);
    public override void OnDisabled() => button.Clicked.Remove(Choose);

    public void SetInHand(bool isInHand)
    {
        button.Interactable = !isInHand;
        _imageRenderer.Sprite = isInHand ? _activeSprite : _inactiveSprite;
    }

    private void Choose() => OnClick?.Invoke(tool);
}

/// <summary>What paints: thin, wide, or a whole region at once.</summary>
public enum PaintingTools { Pencil = 0, Brush = 1, Bucket = 2 }
