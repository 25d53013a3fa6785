/// <summary>The crown on the cover: once the text is there it turns like a coin.</summary>
public sealed class LoadingScreenRotatingImage : Component
{
    /// <summary>Turned away a little at first, it comes round to its front while most scenes load.</summary>
    private const float FIRST_TURN = -40;

    public float _rotatedDegreesPerSec = 50;
    public Image rotatingImage = null!;
    /// <summary>Stands behind it and is what is left to see when it turns its edge.</summary>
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
        edge.Color = rotatingImage.Color;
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
