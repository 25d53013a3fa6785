/*
 * Keeps a position and a knob length as shares of the track and draws them by setting the knob's
 * anchors along one axis. Dragging sets Value, which goes through Show and then raises Changed. A
 * scroll view calls Show directly, so reporting its own place does not call it back.
 */
namespace Engine;

/// <summary>Shows which part of a list is seen, and moves it.</summary>
public sealed class ScrollBar : Control, IDrag
{
    private float value, size = 0.2f, grabbedAt;

    public RectTransform knob = null!;
    public bool isVertical = true;

    /// <summary>From 0 at the left or lower end to 1.</summary>
    [Data]
    public float Value
    {
        get => value;
        set
        {
            value = Math.Clamp(value, 0, 1);
            // Compared after clamping, so setting 1.3 at 1 raises nothing.
            if (this.value == value) return;
            Show(value, size);
            Changed.Raise(value);
        }
    }

    /// <summary>The knob's part of the whole length.</summary>
    [Data] public float Size { get => size; set => Show(this.value, value); }
    [Data] public Signal<float> Changed { get; private set; } = new();

    public override void OnCreated()
    {
        base.OnCreated();
        Show(value, size);
    }

    /// <summary>Nobody is told.</summary>
    public void Show(float newValue, float newSize)
    {
        value = Math.Clamp(newValue, 0, 1);
        size = Math.Clamp(newSize, 0.05f, 1);
        // Until creation only the numbers are kept; OnCreated then places the knob.
        if (!IsCreated || !knob.IsAlive) return;
        int axis = isVertical ? 1 : 0;
        (Vector2 low, Vector2 high) = (knob.AnchorMin, knob.AnchorMax);
        // Value covers only the free length: 0.5 with size 0.2 gives anchors 0.4 and 0.6.
        low[axis] = value * (1 - size);
        high[axis] = low[axis] + size;
        (knob.AnchorMin, knob.AnchorMax) = (low, high);
    }

    public override void OnPointerDown(Pointer pointer)
    {
        base.OnPointerDown(pointer);
        float at = Locate(pointer), start = value * (1 - size);
        grabbedAt = at >= start && at <= start + size ? at - start : size / 2; // beside the knob, it jumps under the finger
        OnDrag(pointer);
    }

    public void OnDrag(Pointer pointer)
    {
        // Inverts the placing in Show; a full-length knob would divide by zero.
        if (IsUsable && size < 1) Value = (Locate(pointer) - grabbedAt) / (1 - size);
    }

    private float Locate(Pointer pointer)
    {
        RectTransform way = (RectTransform)knob.Parent!;
        int axis = isVertical ? 1 : 0;
        // The minimum length keeps an empty track from dividing by zero.
        return Canvases.TryLocate(pointer.Position, way, out Vector2 point) ? (point[axis] - way.Rect.Min[axis]) / MathF.Max(way.Size[axis], 1e-3f) : 0;
    }
}
