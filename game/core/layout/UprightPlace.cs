/// <summary>Gives something another place and size in an upright window. The game stays upright or lying as it was started.</summary>
public sealed class UprightPlace : Component
{
    /// <summary>In an interface, from its anchors.</summary>
    public Vector2 at;
    public Vector2 scale = Vector2.One;

    public override void OnCreated()
    {
        if (Screen.Aspect >= 1) return;
        if (Transform is RectTransform rectangle) rectangle.AnchoredPosition = at;
        else Transform.LocalPosition = new Vector3(at, Transform.LocalPosition.Z);
        Transform.LocalScale = new Vector3(scale, 1);
    }
}
