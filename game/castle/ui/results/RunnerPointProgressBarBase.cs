/// <summary>A ring that fills clockwise, with a knob at its end.</summary>
public class RunnerPointProgressBarBase : Component
{
    public Image circleFillImage = null!;
    /// <summary>The arm that turns the knob about the middle, and the knob, which stays upright.</summary>
    public Transform fillHandler = null!, handlerEdgeImage = null!;

    /// <param name="value">In percent.</param>
    public void FillCircleValue(float value)
    {
        value = Math.Clamp(value, 0, 100);
        float angle = value / 100 * 360;
        circleFillImage.FillAmount = value / 100;
        fillHandler.LocalAngles = new Vector3(0, 0, -angle);
        handlerEdgeImage.LocalAngles = new Vector3(0, 0, angle);
    }
}
