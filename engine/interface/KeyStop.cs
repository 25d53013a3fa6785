namespace Engine;

/// <summary>Lets the tab key come to something that can be tapped. The space bar and the enter key tap it then.</summary>
public sealed class KeyStop : Component, IFocusable
{
    private Image? shownRing;

    /// <summary>Lies around it while it has the keys.</summary>
    public Sprite ring = null!;
    /// <summary>How far out the ring lies.</summary>
    public float ringDistance = 12;

    public bool IsUsable => IsEffective;

    public void OnFocusGained()
    {
        if (!shownRing.IsAlive)
        {
            shownRing = new SceneObject("Ring", Transform).AddComponent<Image>();
            (shownRing.Sprite, shownRing.Kind, shownRing.isHit) = (ring, ImageKind.NinePart, false);
            shownRing.RectTransform.Fill(-ringDistance, -ringDistance, -ringDistance, -ringDistance);
        }
        shownRing.Object.Active = true;
    }

    public void OnFocusLost()
    {
        if (shownRing.IsAlive) shownRing.Object.Active = false;
    }

    public override void OnDisabled()
    {
        if (ReferenceEquals(Interface.Focus, this)) Interface.SetFocus(null);
    }

    public override void OnFrame()
    {
        if (!ReferenceEquals(Interface.Focus, this) || Touches.Typed.Length == 0 || Interface.HasTabbed) return;
        if (!Interface.TryTab() && Touches.Typed.AsSpan().ContainsAny(' ', Key.ENTER)) Pointers.Tap(Object);
    }
}
