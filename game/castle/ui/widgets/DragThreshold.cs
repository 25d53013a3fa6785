/// <summary>On a finer screen a finger covers more pixels: it may tremble over more of them before that counts as a drag.</summary>
public sealed class DragThreshold : Component
{
    public float referenceDPI = 100, referencePixelDrag = 8;

    public override void OnCreated() => Pointers.DragThreshold = For(Device.Dpi);

    /// <summary>Pixels.</summary>
    public float For(float dpi) => MathF.Round(referencePixelDrag * dpi / referenceDPI);
}
