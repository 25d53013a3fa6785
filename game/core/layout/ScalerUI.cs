/// <summary>Makes the more of a wide window the less of it its own rectangle fills: up to twice its size.</summary>
public sealed class ScalerUI : Component
{
    public RectTransform canvasTransform = null!;

    public override void OnCreated() => Fit();
    public override void OnFrame() => Fit();

    private void Fit()
    {
        float scale = 2 - ((RectTransform)Transform).Rect.Width / canvasTransform.Rect.Width;
        if (Transform.LocalScale.X != scale) Transform.LocalScale = new Vector3(scale);
    }
}
