/// <summary>A screen of 4 to 3 sees more of the height: the ground reaches further down there.</summary>
public sealed class JumperCamera : Component
{
    private const float NARROW = 4f / 3;

    public Camera mainCam = null!;
    public float camSize = 10, yAdjust = -1, groundScaleAdjust = 1.2f;
    public Transform groundObj = null!;

    public override void OnCreated()
    {
        if (MathF.Abs(mainCam.Aspect - NARROW) > 0.001f) return;
        mainCam.size = camSize;
        groundObj.LocalPosition += new Vector3(0, yAdjust, 0);
        groundObj.LocalScale = groundObj.LocalScale with { Y = groundScaleAdjust };
    }
}
