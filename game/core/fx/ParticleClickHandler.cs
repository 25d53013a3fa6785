/// <summary>Lets the child pop what floats about.</summary>
public sealed class ParticleClickHandler : Component
{
    /// <summary>How near to a particle's middle a finger must come, in world units.</summary>
    private const float REACH = 0.5f;

    public List<ParticleSystem> particleSystems = [];
    /// <summary>What is left in a particle's place and shrinks away.</summary>
    public Template rendererTemplate = null!;
    public Template? sparkleEffectTemplate;
    /// <summary>One of them is heard.</summary>
    public List<AudioClip> particleClickSound = [];
    public float squashAndStretchDuration = 0.5f;

    private readonly List<Hit> covering = [];

    /// <summary>
    /// Only a touch that begins in this frame counts, so a finger that drags across particles pops
    /// none of them.
    /// </summary>
    public override void OnFrame()
    {
        foreach (Touch touch in Touches.All)
            if (touch.Phase == TouchPhase.Began && Camera.Main is { } camera && !IsCovered(touch.Position)) Tap(camera.ScreenToWorld(touch.Position, 0));
    }

    private bool IsCovered(Vector2 pixel)
    {
        // The list is kept between taps to save allocations, so old hits must go first or the next
        // tap would seem covered.
        covering.Clear();
        Pointers.RaycastCanvases(pixel, covering);
        return covering.Count > 0;
    }

    private void Tap(Vector3 point)
    {
        foreach (ParticleSystem system in particleSystems)
        {
            foreach (ref Particle particle in system.Particles)
            {
                // Particles of a system that is not in world space lie relative to its transform;
                // both kinds must be in world units to be compared with the finger.
                Vector3 place = system.isInWorld ? particle.Position : system.Transform.ToWorld(particle.Position);
                // Each axis is tested alone, so the reach is a square and depth is ignored. One
                // tap pops all particles within it, in each listed system.
                if (MathF.Abs(place.X - point.X) < REACH && MathF.Abs(place.Y - point.Y) < REACH) Pop(system, ref particle, place);
            }
        }
    }

    private void Pop(ParticleSystem system, ref Particle particle, Vector3 place)
    {
        Sprite picture = system.sprites[particle.Picture];
        SceneObject left = rendererTemplate.Root.Copy(place, Quaternion.Identity);
        SpriteRenderer shown = left.GetComponent<SpriteRenderer>()!;
        (shown.sprite, shown.color) = (picture, particle.Color);
        left.Transform.LocalAngles = particle.Angles;
        // Size over the picture's width gives the scale: a particle of size 0.5 with a picture 2
        // wide gets 0.25.
        left.Transform.LocalScale = new Vector3(particle.Size / picture.Area.Width);
        StartRoutine(AnimationEffects.SquashAndStretch(left.Transform, true, 1, true, 1, squashAndStretchDuration));
        left.Destroy(squashAndStretchDuration);
        sparkleEffectTemplate.OrNone?.Root.Copy(place, Quaternion.Identity);
        if (particleClickSound.Count > 0) SoundController.Instance.OrNone?.PlayAudioClip(Chance.Pick(particleClickSound));
        // Written through the ref, so it reaches the element being looped over and not a local
        // copy.
        particle.Remaining = 0;
    }
}
