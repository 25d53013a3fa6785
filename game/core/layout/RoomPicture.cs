/// <summary>The picture of a room, over which the camera steps back in upright windows. It is as high as the view, with its floor at the lower edge.</summary>
public sealed class RoomPicture : Component
{
    public CameraSizeAdjuster view = null!;

    private SpriteRenderer picture = null!;
    private Camera viewer = null!;
    // How it was before the first fitting.
    private Vector3 scale;
    private Bounds whole;

    public override void OnCreated()
    {
        (picture, viewer) = (GetComponent<SpriteRenderer>()!, view.GetComponent<Camera>()!);
        (scale, whole) = (Transform.LocalScale, picture.Bounds!.Value);
    }

    public override void OnEnabled()
    {
        view.OnCameraChanged += Fit;
        Fit();
    }

    public override void OnDisabled() => view.OnCameraChanged -= Fit;

    private void Fit()
    {
        viewer.Position = viewer.Position with { Y = whole.Min.Y + viewer.size };
        picture.ScaleOnGround(scale * MathF.Max(1, 2 * viewer.size / (whole.Max.Y - whole.Min.Y)));
    }
}
