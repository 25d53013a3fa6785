namespace Engine;

/// <summary>Something that is on or off and changes when it is tapped.</summary>
public sealed class Toggle : Control, IPointerClick
{
    private bool isOn;

    /// <summary>Seen only while it is on, with all that belongs to it.</summary>
    public Graphic? mark;
    /// <summary>Seen only while it is off.</summary>
    public Graphic? off;

    [Data]
    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value) return;
            SetQuietly(value);
            Changed.Raise(value);
        }
    }

    [Data] public Signal<bool> Changed { get; private set; } = new();

    /// <summary>Nobody is told.</summary>
    public void SetQuietly(bool value)
    {
        isOn = value;
        ShowMark();
    }

    public override void OnCreated()
    {
        base.OnCreated();
        ShowMark();
    }

    public void OnPointerClick(Pointer pointer) => Switch();

    /// <summary>As a tap does.</summary>
    public void Switch()
    {
        if (IsUsable) IsOn = !IsOn;
    }

    private void ShowMark()
    {
        if (mark.IsAlive) mark.Object.Active = isOn;
        if (off.IsAlive) off.Object.Active = !isOn;
    }
}
