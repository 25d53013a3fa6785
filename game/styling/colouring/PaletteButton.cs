/// <summary>A pot of colour or a pattern.</summary>
public sealed class PaletteButton : Component
{
    public Button btn = null!;
    public Image _image = null!;
    /// <summary>A pot is one picture in many colours; patterns have pictures of their own.</summary>
    public bool isTinted;
    public SceneObject lockIcon = null!;

    public PaletteColorData Data { get; private set; } = null!;
    public bool IsLocked { get; private set; }

    /// <summary>The player chose it, and it is open.</summary>
    public event Action<PaletteButton>? OnChosen;

    public override void OnEnabled() => btn.Clicked.Add(OnButtonClick);
    public override void OnDisabled() => btn.Clicked.Remove(OnButtonClick);

    public void SetData(PaletteColorData data, bool isLocked)
    {
        Data = data;
        _image.Sprite = data.ColorSprite;
        if (isTinted) _image.Color = data.Color;
        SetLocked(isLocked);
    }

    public void SetLocked(bool isLocked) => IsLocked = lockIcon.Active = isLocked;

    private void OnButtonClick()
    {
        if (!IsLocked) OnChosen?.Invoke(this);
    }
}
