using System.Diagnostics.CodeAnalysis;

/// <summary>Knows the popups of its scene, opens one at a time and keeps fingers from the room meanwhile.</summary>
public sealed class PopupsManager : InputBlocker
{
    private static readonly Current<PopupsManager> current = new();

    public List<PopupKeyValue> popups = [];

    private Dictionary<Popups, PopupController>? popupsMap;
    private PopupController? activePopup;

    /// <summary>That of the present scene.</summary>
    public static PopupsManager? Instance => current.Value;

    public bool IsInitialized => popupsMap is not null;
    public override bool IsBlocking => activePopup.IsAlive || Fade.Instance is { IsNeeded: true };
    public Action? OnShow { get; set; }
    /// <summary>Each time one of its popups closes.</summary>
    public Action? OnHide { get; set; }

    public override void OnCreated() => Init();

    public void Init()
    {
        foreach (PopupKeyValue entry in popups) entry.popup.popupType = entry.popupType; // it is asked for by either
        popupsMap ??= popups.ToDictionary(static entry => entry.popupType, static entry => entry.popup);
        current.Value = this;
    }

    public override void OnEnabled()
    {
        foreach (PopupKeyValue entry in popups) entry.popup.OnPopupClose += OnHidePopup;
    }

    public override void OnDisabled()
    {
        foreach (PopupKeyValue entry in popups) entry.popup.OnPopupClose -= OnHidePopup;
    }

    /// <summary>Opens it in place of whatever is open. An unknown one just closes the others.</summary>
    public PopupController? ShowPopup(Popups _popupType) => Show(popups.Find(entry => entry.popupType == _popupType)?.popup);

    /// <summary>For those who have something to tell the popup they open.</summary>
    public bool TryShowPopup<T>(Popups _popupType, [NotNullWhen(true)] out T? _popupOfType) where T : PopupController
    {
        _popupOfType = popups.Find(entry => entry.popup.popupType == _popupType)?.popup as T;
        return Show(_popupOfType).IsAlive;
    }

    public bool TryGetPopupOfType<T>(Popups _type, [NotNullWhen(true)] out T? _popup) where T : PopupController
    {
        _popup = popupsMap?.GetValueOrDefault(_type) as T;
        return _popup.IsAlive;
    }

    public PopupController GetPopup(Popups _type) => popupsMap![_type];

    public void CloseActivePopup()
    {
        if (activePopup.IsAlive) activePopup.Close();
        activePopup = null;
    }

    public void HideAll()
    {
        foreach (PopupKeyValue entry in popups) entry.popup.ForceClose();
    }

    /// <summary>It cannot be opened any more.</summary>
    public void RemovePopup(Popups _type)
    {
        if (popups.Find(entry => entry.popupType == _type) is { } removed) popups.Remove(removed);
    }

    private PopupController? Show(PopupController? wanted)
    {
        foreach (PopupKeyValue entry in popups)
            if (!ReferenceEquals(entry.popup, wanted)) entry.popup.ForceClose();
        activePopup = wanted;
        if (!wanted.IsAlive) return null;
        wanted.Object.Active = true;
        OnShow?.Invoke();
        return wanted;
    }

    private void OnHidePopup()
    {
        if (!activePopup.IsAlive || !activePopup.IsOpen) activePopup = null;
        OnHide?.Invoke();
    }
}

/// <summary>A popup under the name by which the game asks for it.</summary>
public sealed class PopupKeyValue
{
    public Popups popupType;
    public PopupController popup = null!;
}
