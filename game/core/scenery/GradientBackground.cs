/// <summary>A sky as wide as the view, whatever the window's shape, hung up at the view's upper edge.</summary>
public sealed class GradientBackground : Component
{
    /// <summary>From the top to the horizon.</summary>
    public Gradient activeGradient = null!;
    /// <summary>The main camera unless set.</summary>
    public Camera? gameCamera;
    public MeshRenderer skyRenderer = null!;
    /// <summary>How high it is, measured in views.</summary>
    public float YSize = 1;
    /// <summary>Where between horizon and top its middle colour lies.</summary>
    public float Middle = 0.5f;

    private float previousYPosition;

    public override void OnCreated()
    {
        Material colors = new("Sky", Effect.Sky);
        colors.SetColor("_TopColor", activeGradient.At(0));
        colors.SetColor("_MiddleColor", activeGradient.At(0.5f));
        colors.SetColor("_BottomColor", activeGradient.At(1));
        colors.SetFloat("_Middle", Middle);
        skyRenderer.material = colors;
        AspectRatioListener.OnAspectRatioChanged += UpdateSize;
        UpdateSize(AspectRatioListener.CurrentAspectRatio);
    }

    public override void OnDestroyed()
    {
        AspectRatioListener.OnAspectRatioChanged -= UpdateSize;
        skyRenderer.material.OrNone?.Release();
    }

    public void UpdateSize(float aspect)
    {
        if ((gameCamera.OrNone ?? Camera.Main) is not { } camera) return;
        float half = camera.HalfHeight(Position.Z - camera.Position.Z), height = 2 * half * YSize;
        Transform.LocalScale = new Vector3(2 * half * aspect, height, 1);
        Position = new Vector3(camera.Position.X, camera.Position.Y + half - height / 2, Position.Z);
        previousYPosition = Transform.LocalPosition.Y;
    }

    /// <summary>Hangs it up again after somebody has moved it.</summary>
    public void SetBackToPreviousLocalYPosition() => Transform.LocalPosition = Transform.LocalPosition with { Y = previousYPosition };
}
