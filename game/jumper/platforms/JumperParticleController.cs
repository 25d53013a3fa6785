/// <summary>Makes what flies about when platforms break. One in the scene.</summary>
public sealed class JumperParticleController : Component
{
    /// <summary>
    /// These double as positions in _particleTemplates, so the list must hold the bursting template
    /// first and the falling one second.
    /// </summary>
    private const int POP = 0, GO_DOWN = 1;

    private static readonly Current<JumperParticleController> current = new();

    /// <summary>Pieces that burst, and pieces that fall.</summary>
    public List<Template> _particleTemplates = [];

    /// <summary>Those that have come to rest fly again.</summary>
    private readonly List<(int Kind, JumperPlatformParticles Particles)> made = [];

    public static JumperParticleController? Instance => current.Value;

    public override void OnStarted()
    {
        // The first live controller keeps the place, and a later one destroys its own object. Once
        // the holder is dead, the next to start takes over.
        if (!Instance.IsAlive) current.Value = this;
        else if (!ReferenceEquals(Instance, this)) Object.Destroy();
    }

    public void SpawnPopParticles(Vector3 position, Transform parent, SpriteRenderer spriteRenderer) => Spawn(POP, position, parent).UpdateMainParticles(spriteRenderer);

    public void SpawnGoDownParticles(Vector3 position, Transform parent, SpriteRenderer spriteRenderer, bool useExtraParticles, Color extraParticlesColor)
    {
        JumperPlatformParticles particles = Spawn(GO_DOWN, position, parent);
        particles.UpdateMainParticles(spriteRenderer);
        if (useExtraParticles) particles.UpdateExtraParticles(spriteRenderer, extraParticlesColor);
    }

    /// <summary>
    /// Looks for an inactive set of the same kind before copying a template, so the list grows when
    /// all of that kind are still flying or gone.
    /// </summary>
    private JumperPlatformParticles Spawn(int kind, Vector3 position, Transform parent)
    {
        foreach ((int ofKind, JumperPlatformParticles old) in made)
        {
            if (ofKind != kind || !old.IsAlive || old.Object.Active) continue;
            old.Transform.SetParent(parent, keepsPlace: false);
            old.Position = position;
            // An earlier use may have switched the extra pieces on. They are turned off before the
            // object wakes, and UpdateExtraParticles is called afterwards if they are wanted.
            old._extraParticlesObject.Active = false;
            old.Object.Active = true;
            return old;
        }
        // Both kinds take their rotation from the bursting template, so turning the falling
        // template's root has no effect here.
        JumperPlatformParticles added = _particleTemplates[kind].Copy(position, _particleTemplates[POP].Root.Transform.LocalRotation, parent).GetComponent<JumperPlatformParticles>()!;
        made.Add((kind, added));
        return added;
    }
}
