namespace Engine;

/// <summary>
/// Shows how far something has come. In its frame step after the value has reached 1 it says so once; then everybody who
/// listened is forgotten.
/// </summary>
public sealed class ProgressBar : Component
{
    private float value;
    private bool isTold;

    /// <summary>Filled up to the value if it is a filled image, otherwise stretched over its parent.</summary>
    public Image? fill;
    /// <summary>Shows whole percent.</summary>
    public Label? percent;

    [Data]
    public float Value
    {
        get => value;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (this.value == value) return;
            this.value = value;
            if (value < 1) isTold = false;
            ShowValue();
            Changed.Raise(value);
        }
    }

    [Data] public Signal<float> Changed { get; private set; } = new();
    [Data] public Signal Done { get; private set; } = new();

    public override void OnCreated() => ShowValue();

    public override void OnFrame()
    {
        if (value < 1 || isTold) return;
        isTold = true;
        Done.Raise();
        Done.RemoveAll();
        Changed.RemoveAll();
    }

    private void ShowValue()
    {
        if (fill is { IsDestroyed: false, Kind: ImageKind.Filled }) fill.FillAmount = value;
        else if (fill.IsAlive) fill.RectTransform.AnchorMax = new Vector2(value, fill.RectTransform.AnchorMax.Y);
        if (!percent.IsAlive) return;
        Span<char> text = stackalloc char[5];
        ((int)(value * 100)).TryFormat(text, out int length, provider: System.Globalization.CultureInfo.InvariantCulture);
        text[length++] = '%';
        percent.SetText(text[..length]);
    }
}
