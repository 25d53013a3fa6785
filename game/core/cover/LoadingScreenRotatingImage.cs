/// <summary>The crown on the cover: once the text is there it turns like a coin.</summary>
public sealed class LoadingScreenRotatingImage : Component
{
    /// <summary>Turned away a little at first, it comes round to its front while most scenes load.</summary>
    private const float FIRST_TURN = -40;
    /// <summary>The share of its width below which the edge begins to show.</summary>
    private const float EDGE_SHOWS = 0.4f;

    public float _rotatedDegreesPerSec = 50;
    public Image rotatingImage = null!;
    /// <summary>What is left to see when it turns its edge.</summary>
    public Image edge = null!;

    private bool _rotationEnabled;

    public Image RotatingImage { get => rotatingImage; set => rotatingImage = value; }

    public override void OnCreated()
    {
        _rotationEnabled = false;
        Transform.LocalRotation = Quaternion.Identity;
    }

    public override void OnFrame()
    {
        RotateImage();
        float facing = MathF.Abs(Vector3.Transform(Vector3.UnitX, Transform.LocalRotation).X);
        edge.Color = Color.White.WithAlpha(rotatingImage.Alpha * Math.Clamp(EDGE_SHOWS - facing, 0, EDGE_SHOWS / 2) / (EDGE_SHOWS / 2));
    }

    /// <summary>Each cover begins with the crown well in view.</summary>
    public void BeginAnew()
    {
        _rotationEnabled = false;
        Transform.LocalRotation = Quaternion.Identity;
        Transform.Rotate(new Vector3(0, FIRST_TURN, 0));
    }

    public void EnableRotation() => _rotationEnabled = true;

    public void RotateImage()
    {
        if (_rotationEnabled) Transform.Rotate(new Vector3(0, _rotatedDegreesPerSec * Clock.FrameTime, 0));
    }
}
