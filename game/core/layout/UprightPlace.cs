/// <summary>Gives something another place and size while the window is upright.</summary>
public sealed class UprightPlace : Component
{
    /// <summary>In an interface, from its anchors.</summary>
    public Vector2 at;
    /// <summary>The same as ever unless set.</summary>
    public Vector2 scale;
    /// <summary>Width divided by height: only narrower windows have room for it there.</summary>
    public float below = 1;

    private Vector2 lyingAt;
    private Vector3 lyingScale;

    private Vector2 Place
    {
        get => Transform is RectTransform rectangle ? rectangle.AnchoredPosition : new Vector2(Transform.LocalPosition.X, Transform.LocalPosition.Y);
        set
        {
            if (Transform is RectTransform rectangle) rectangle.AnchoredPosition = value;
            else Transform.LocalPosition = new Vector3(value, Transform.LocalPosition.Z);
        }
    }

    public override void OnCreated()
    {
        (lyingAt, lyingScale) = (Place, Transform.LocalScale);
        Screen.Resized += TakePlace;
        TakePlace();
    }

    public override void OnDestroyed() => Screen.Resized -= TakePlace;

    private void TakePlace() => (Place, Transform.LocalScale) = Screen.Aspect < below ? (at, scale == default ? lyingScale : new Vector3(scale, 1)) : (lyingAt, lyingScale);
}
