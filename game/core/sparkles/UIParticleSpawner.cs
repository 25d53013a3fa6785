/// <summary>Bursts sparkles from a point of the interface, and wherever a finger touches what it sits on.</summary>
public sealed class UIParticleSpawner : Component, IPointerDown
{
    /// <summary>
    /// Shrinking is twice as fast as growing. With a duration of 1, a sparkle that starts at scale
    /// 1 grows to about 1.5 by half time, then loses about 1 and goes out near 0.5.
    /// </summary>
    private const float SCALE_SPEEDUP_VALUE = 2;

    public UIParticle _uIParticleGO = null!;
    public Sprite? _particleSprite;
    /// <summary>How many fly: from the first to one below the second.</summary>
    public Vector2 amountMinMaxRange = new(10, 30);
    public Vector2 _scaleMinMaxRange = new(1, 2);
    public Vector2 _travelLengthMinMaxRange = new(10, 20);
    /// <summary>
    /// Must be above zero, for the speeds are divided by it. They are fixed at launch while Fly
    /// reads this in each frame, so a change reaches sparkles in flight only in part.
    /// </summary>
    public float _particleAnimationDuration = 1;
    /// <summary>Under a finger each burst has one of these colours, and one of these sounds.</summary>
    public List<Color> tapColors = [Color.White];
    public List<AudioClip> tapSounds = [];

    /// <summary>
    /// It only grows. An inactive object marks a sparkle as free, so whoever makes one must launch
    /// it or switch it off.
    /// </summary>
    private readonly List<UIParticle> _UIParticlesPool = [];

    public override void OnFrame()
    {
        foreach (UIParticle particle in _UIParticlesPool)
            if (particle.Object.Active) Fly(particle);
    }

    /// <summary>Makes as many as a burst can have, so that the first one is no more work than the next.</summary>
    public void Prepare()
    {
        while (_UIParticlesPool.Count < amountMinMaxRange.Y) Make(Transform.WorldPosition).Object.Active = false;
    }

    public void OnPointerDown(Pointer pointer)
    {
        SpawnParticlesAtLocation(new Vector3(pointer.Position, 0), Chance.Pick(tapColors));
        if (tapSounds.Count > 0) SoundController.Instance.OrNone?.PlayAudioClip(Chance.Pick(tapSounds));
    }

    public void SpawnParticlesAtLocation(Vector3 location, Color color)
    {
        // Both ends lose their fraction first: 10.9 counts as 10.
        int count = Chance.Range((int)amountMinMaxRange.X, (int)amountMinMaxRange.Y);
        for (int i = 0; i < count; i++)
        {
            Vector3 scale = new(Chance.Range(_scaleMinMaxRange.X, _scaleMinMaxRange.Y));
            (float sine, float cosine) = MathF.SinCos(Chance.Range(0, MathF.Tau));
            // Cosine and sine give a direction of length 1, so the factor alone sets how far it
            // flies: angle 0 and length 15 make (15, 0, 0).
            Launch(location, scale, new Vector3(cosine, sine, 0) * Chance.Range(_travelLengthMinMaxRange.X, _travelLengthMinMaxRange.Y), color);
        }
    }

    private void Launch(Vector3 location, Vector3 scale, Vector3 way, Color color)
    {
        UIParticle? particle = _UIParticlesPool.Find(static one => !one.Object.Active);
        if (particle.IsAlive)
        {
            particle.Transform.WorldPosition = location;
            particle.Transform.LocalScale = scale;
        }
        else particle = Make(location);
        particle.Image.Color = color;
        // A used sparkle still carries the time of its last flight, and without this would go out
        // in its first frame.
        particle.TimePassed = 0;
        particle.PositionIncrement = way / _particleAnimationDuration;
        particle.ScaleIncrement = scale / _particleAnimationDuration;
        particle.Object.Active = true;
    }

    private UIParticle Make(Vector3 location)
    {
        UIParticle particle = _uIParticleGO.Copy(location, Quaternion.Identity, Transform);
        particle.Init(Transform, _particleSprite);
        _UIParticlesPool.Add(particle);
        return particle;
    }

    private void Fly(UIParticle particle)
    {
        Transform place = particle.Transform;
        place.LocalPosition += particle.PositionIncrement * Clock.FrameTime;
        if (particle.TimePassed < _particleAnimationDuration / 2) place.LocalScale += particle.ScaleIncrement * Clock.FrameTime;
        else
        {
            Vector3 scale = place.LocalScale - particle.ScaleIncrement * Clock.FrameTime * SCALE_SPEEDUP_VALUE;
            // A long frame can take off more than is left, and below zero the sparkle would be
            // mirrored and grow again.
            place.LocalScale = MathF.Min(scale.X, MathF.Min(scale.Y, scale.Z)) < 0 ? Vector3.Zero : scale;
        }
        // The time is compared before this frame is added to it, so a new sparkle outlasts its
        // first frame, however long that was.
        if (particle.TimePassed > _particleAnimationDuration) particle.Object.Active = false;
        particle.TimePassed += Clock.FrameTime;
    }
}
