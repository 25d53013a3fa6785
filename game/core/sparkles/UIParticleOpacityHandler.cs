/// <summary>Moves and tints a group of sparkles together.</summary>
public sealed class UIParticleOpacityHandler : Component
{
    public List<AnimateUIParticle> _particles = [];

    /// <summary>One swell or shrink of each.</summary>
    public void PlayParticles()
    {
        foreach (AnimateUIParticle particle in _particles) particle.AnimateParticle();
    }

    public void UpdateParticleVisibility(Color color)
    {
        foreach (AnimateUIParticle particle in _particles) particle.Particle.Color = color;
    }
}
