namespace Engine;

/// <summary>A knob on a line that a finger moves to choose a value.</summary>
public sealed class Slider : Control, IDrag
{
    private float value;

    public float lowest, highest = 1;
    /// <summary>Only whole numbers.</summary>
    public bool isWhole;
    /// <summary>From the bottom to the top instead of from left to right.</summary>
    public bool isVertical;
    /// <summary>Stretched from the start of its parent to the value.</summary>
    public RectTransform? fill;
    /// <summary>Moved along its parent, which is as long as the way it has.</summary>
    public RectTransform? knob;

    [Data]
    public float Value
    {
        get => value;
        set
        {
            float before = this.value;
            SetQuietly(value);
            if (this.value != before) Changed.Raise(this.value);
        }
    }

    [Data] public Signal<float> Changed { get; private set; } = new();

    /// <summary>The value as a part of the way, from 0 to 1.</summary>
    public float Share
    {
        get => highest > lowest ? (value - lowest) / (highest - lowest) : 0;
        set => Value = lowest + value * (highest - lowest);
    }

    /// <summary>Nobody is told.</summary>
    public void SetQuietly(float wanted)
    {
        if (IsCreated) wanted = Math.Clamp(isWhole ? MathF.Round(wanted) : wanted, lowest, MathF.Max(lowest, highest));
        value = wanted;
        if (IsCreated) ShowValue();
    }

    public override void OnCreated()
    {
        base.OnCreated();
        SetQuietly(value);
    }

    public override void OnPointerDown(Pointer pointer)
    {
        base.OnPointerDown(pointer);
        Follow(pointer);
    }

    public void OnDrag(Pointer pointer) => Follow(pointer);

    private void Follow(Pointer pointer)
    {
        RectTransform way = knob is { Parent: RectTransform around } ? around : RectTransform;
        if (!IsUsable || !Canvases.TryLocate(pointer.Position, way, out Vector2 point)) return;
        int axis = isVertical ? 1 : 0;
        Share = Math.Clamp((point[axis] - way.Rect.Min[axis]) / MathF.Max(way.Size[axis], 1e-3f), 0, 1);
    }

    private void ShowValue()
    {
        int axis = isVertical ? 1 : 0;
        if (fill.IsAlive)
        {
            Vector2 end = fill.AnchorMax;
            end[axis] = Share;
            fill.AnchorMax = end;
        }
        if (!knob.IsAlive) return;
        (Vector2 low, Vector2 high) = (knob.AnchorMin, knob.AnchorMax);
        low[axis] = high[axis] = Share;
        (knob.AnchorMin, knob.AnchorMax) = (low, high);
    }
}
