/// <summary>A platform whose pieces can be seen to break off.</summary>
public sealed class JumperBreakablePlatformV2 : JumperPlatformV2
{
    /// <summary>Its pieces burst; otherwise they fall.</summary>
    public bool _useSpawnPopParticles = true;
    public Transform _platformOffsetAndScaleTransform = null!;
    /// <summary>Something falls with them, in a colour of its own.</summary>
    public bool _useExtraParticles;
    public Color _extraParticlesColor = Color.White;

    protected override void BreakPart(int index)
    {
        if (HasAnimal) MinigameSounds.GroundBreak.Play();
        SceneObject part = brokenParts[index];
        part.Active = false;
        if (JumperParticleController.Instance is not { } particles || part.GetComponent<SpriteRenderer>() is not { } picture) return;
        if (_useSpawnPopParticles) particles.SpawnPopParticles(part.Transform.WorldPosition, _platformOffsetAndScaleTransform, picture);
        else particles.SpawnGoDownParticles(part.Transform.WorldPosition, _platformOffsetAndScaleTransform, picture, _useExtraParticles, _extraParticlesColor);
    }
}
