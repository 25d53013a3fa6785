/// <summary>The crown on the cover: once the text is there it turns like a coin.</summary>
public sealed class LoadingScreenRotatingImage : Component
{
    public float _rotatedDegreesPerSec = 50;
    public Image rotatingImage = null!;

    private bool _rotationEnabled;

    public Image RotatingImage { get => rotatingImage; set => rotatingImage = value; }

    public override void OnCreated() => FaceFront();
    public override void OnFrame() => RotateImage();

    /// <summary>Seen from its edge a crown is hardly seen at all: each cover begins with its front.</summary>
    public void FaceFront()
    {
        _rotationEnabled = false;
        Transform.LocalRotation = Quaternion.Identity;
    }

    public void EnableRotation() => _rotationEnabled = true;

    public void RotateImage()
    {
        if (_rotationEnabled) Transform.Rotate(new Vector3(0, _rotatedDegreesPerSec * Clock.FrameTime, 0));
    }
}
