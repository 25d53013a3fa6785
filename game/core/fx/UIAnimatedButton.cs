/// <summary>Lets a button spring under the finger, and back when it is let go. Whatever size else it is given remains.</summary>
public sealed class UIAnimatedButton : Component, IPointerDown, IPointerUp
{
    public AnimationCurves curve;
    /// <summary>Runs along the curve in a second.</summary>
    public float animationSpeed = 2;
    /// <summary>By how much of its size it grows while it is held; below 0 it shrinks.</summary>
    public float amplitude = 1;

    private CurveRun run;
    private float scale;
    private bool clicked;

    public void OnPointerDown(Pointer pointer) => clicked = true;
    public void OnPointerUp(Pointer pointer) => clicked = false;

    public override void OnLateFrame()
    {
        if (!clicked && scale == 0 && run.IsAtStart) return;
        SetScale(run.Step(curve, animationSpeed, isBack: !clicked) * amplitude);
    }

    public override void OnDisabled()
    {
        (clicked, run) = (false, default);
        SetScale(0);
    }

    private void SetScale(float value)
    {
        Transform.LocalScale += new Vector3(value - scale);
        scale = value;
    }
}
