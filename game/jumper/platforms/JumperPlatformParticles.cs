/// <summary>Looks like the piece that it comes from.</summary>
public sealed class JumperPlatformParticles : Component
{
    public ParticleSystem _mainParticleSystem = null!, _extraParticleSystem = null!;
    public SceneObject _extraParticlesObject = null!;

    public void UpdateMainParticles(SpriteRenderer spriteRenderer) => Wear(_mainParticleSystem, spriteRenderer, spriteRenderer.color);

    public void UpdateExtraParticles(SpriteRenderer spriteRenderer, Color color)
    {
        _extraParticlesObject.Active = true;
        Wear(_extraParticleSystem, spriteRenderer, color);
    }

    private static void Wear(ParticleSystem particles, SpriteRenderer spriteRenderer, Color color)
    {
        if (particles.startColors.At(0) != color) particles.startColors = new Gradient(color);
        if (spriteRenderer.sprite.IsAlive) particles.SetSprite(spriteRenderer.sprite);
    }
}
