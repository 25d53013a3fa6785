/// <summary>Drifts sideways between two places, now faster, now slower, and looks where it goes.</summary>
public sealed class CloudMoveInteractions : Component
{
    /// <summary>Speeds are given for this many frames a second.</summary>
    private const float TUNED_AT = 60;

    /// <summary>Within its parent.</summary>
    public float minX, maxX;
    /// <summary>One of these many seconds it keeps its speed.</summary>
    public List<float> switchSpeedAfterTime = [];
    /// <summary>World units for each sixtieth of a second.</summary>
    public List<float> speeds = [];
    public float currentSpeed;
    /// <summary>It turns round with its way; clouds look alike from both sides.</summary>
    public bool facesItsWay = true;

    private float timeUntilSwitch;
    private Renderer? seen;

    public override void OnCreated() => seen = GetComponent<Renderer>();

    public override void OnFrame()
    {
        timeUntilSwitch -= Clock.FrameTime;
        if (timeUntilSwitch <= 0 && (currentSpeed == 0 || seen is not { IsVisible: true })) ChooseSpeed(); // changes are made while nobody looks
        float x = Transform.LocalPosition.X;
        if (x >= maxX && currentSpeed > 0 || x <= minX && currentSpeed < 0)
        {
            currentSpeed = -currentSpeed;
            Face();
        }
        Transform.LocalPosition += new Vector3(currentSpeed * TUNED_AT * Clock.FrameTime, 0, 0);
    }

    private void ChooseSpeed()
    {
        if (switchSpeedAfterTime.Count > 0) timeUntilSwitch = Chance.Pick(switchSpeedAfterTime);
        if (speeds.Count > 0) currentSpeed = Chance.Pick(speeds);
        Face();
    }

    private void Face()
    {
        Vector3 scale = Transform.LocalScale;
        if (facesItsWay && currentSpeed * scale.X > 0) Transform.LocalScale = scale with { X = -scale.X };
    }
}
