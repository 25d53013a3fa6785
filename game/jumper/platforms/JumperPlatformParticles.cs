/// <summary>Looks like the piece that it comes from.</summary>
public sealed class JumperPlatformParticles : Component
{
    public ParticleSystem _mainParticleSystem = null!, _extraParticleSystem = null!;
    public SceneObject _extraParticlesObject = null!;
    /// <summary>The piece flies as it is; otherwise in crumbs.</summary>
    public bool isWhole;

    public void UpdateMainParticles(SpriteRenderer spriteRenderer)
    {
        // The main burst takes the renderer's own tint, whereas UpdateExtraParticles leaves the
        // tint to its caller.
        Wear(_mainParticleSystem, spriteRenderer, spriteRenderer.color);
        // Only the width counts, and it serves both axes: 256 pixels at 100 pixels per unit give
        // 2.56. In crumbs, or without a live sprite, startSize stays as it was.
        if (isWhole && spriteRenderer.sprite.IsAlive) _mainParticleSystem.startSize = new Vector2(spriteRenderer.sprite.Size.X / spriteRenderer.sprite.PixelsPerUnit);
    }

    public void UpdateExtraParticles(SpriteRenderer spriteRenderer, Color color)
    {
        _extraParticlesObject.Active = true;
        Wear(_extraParticleSystem, spriteRenderer, color);
    }

    private static void Wear(ParticleSystem particles, SpriteRenderer spriteRenderer, Color color)
    {
        // A new gradient is made only if the colour at its start differs, so repeated calls with
        // one colour cost little.
        if (particles.startColors.At(0) != color) particles.startColors = new Gradient(color);
        // Without a live sprite the particles keep their last picture.
        if (spriteRenderer.sprite.IsAlive) particles.SetSprite(spriteRenderer.sprite);
    }
}
