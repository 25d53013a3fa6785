/// <summary>A picture that is seen only where a finger has rubbed it free, or everywhere until a finger scratches it away.</summary>
public sealed class EraseTextureInitialization : Component
{
    public SpriteRenderer spriteToErase = null!;
    /// <summary>Each time it appears, all of it is there.</summary>
    public bool isSeenAtFirst;

    private Material temporaryMaterial = null!;

    /// <summary>What was rubbed free so far.</summary>
    public RenderTexture GetRenderTexture { get; private set; } = null!;

    public override void OnEnabled()
    {
        Vector2 size = spriteToErase.sprite!.Size;
        GetRenderTexture = new RenderTexture((int)size.X, (int)size.Y);
        if (isSeenAtFirst) GetRenderTexture.Clear(Color.White);
        temporaryMaterial = new Material($"{Name}_Material", Effect.Masked);
        temporaryMaterial.SetTexture("_MaskTex", GetRenderTexture);
        temporaryMaterial.SetFloat("_IsFlipped", spriteToErase.flipX ? 1 : 0);
        spriteToErase.material = temporaryMaterial;
    }

    public override void OnDisabled()
    {
        if (spriteToErase.IsAlive) spriteToErase.material = null;
        temporaryMaterial.Release();
        GetRenderTexture.Release();
    }

    /// <summary>Whether a point of the world lies on the picture.</summary>
    public bool Covers(Vector3 point) => spriteToErase.Bounds is { } bounds
        && MathHelper.IsInAreaBounds(new Vector2(bounds.Min.X, bounds.Max.X), point.X) && MathHelper.IsInAreaBounds(new Vector2(bounds.Min.Y, bounds.Max.Y), point.Y);
}
