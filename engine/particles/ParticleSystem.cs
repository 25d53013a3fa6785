namespace Engine;

/// <summary>
/// A stream or burst of small pictures: sparkles, bubbles, confetti, leaves. Pairs of numbers are the ends between which each particle
/// gets its own value.
/// </summary>
public sealed class ParticleSystem : Renderer, ICanvasPart
{
    // ---- when
    /// <summary>Seconds in which particles appear.</summary>
    public float duration = 5;
    /// <summary>After its duration it begins again.</summary>
    public bool isLooping = true;
    public bool playsWhenEnabled = true;
    /// <summary>Seconds from the start until the first particle.</summary>
    public float delay;
    /// <summary>How fast time passes for it.</summary>
    public float speed = 1;
    public WhenFinished whenFinished;

    // ---- how many and where
    /// <summary>Particles a second.</summary>
    public float rate = 10;
    public List<Burst> bursts = [];
    public int capacity = 1000;
    public EmitterShape shape;
    public float radius = 0.5f;
    /// <summary>Width and height of a rectangle.</summary>
    public Vector2 area = new(1, 1);
    /// <summary>How far their ways may lean to either side, in degrees. 180: anywhere.</summary>
    public float spread = 20;
    /// <summary>Particles stay where they are when the system moves on.</summary>
    public bool isInWorld = true;

    // ---- each particle
    public Vector2 lifetime = new(1, 1);
    public Vector2 startSpeed = new(1, 1);
    public Vector2 startSize = new(0.3f, 0.3f);
    public Vector2 startAngle;
    /// <summary>Degrees a second.</summary>
    public Vector2 spin;
    /// <summary>Each particle takes a colour from anywhere in here.</summary>
    public Gradient startColors = new(Color.White);
    /// <summary>Units a second by which each gets faster every second.</summary>
    public Vector3 gravity;
    /// <summary>The share of its speed that it loses in a second, roughly; 0 for none.</summary>
    public float drag;
    public Curve? sizeOverLife;
    public Gradient? colorsOverLife;

    // ---- pictures
    /// <summary>Each particle begins with any of them.</summary>
    public List<Sprite> sprites = [];
    /// <summary>How often it shows all pictures, one after the other, during its life. 0: it keeps its own.</summary>
    public float cycles;
    public bool startsWithFirstPicture;
    public bool isGlowing;
    public Material? material;

    // ---- trails
    /// <summary>The share of particles that leave a trail.</summary>
    public float trailShare;
    /// <summary>Seconds until a trail's end.</summary>
    public float trailTime = 0.3f;
    /// <summary>Compared with the particle's own size.</summary>
    public float trailWidth = 0.5f;
    public Gradient trailColors = new((0, Color.White), (1, Color.Clear));

    private Particle[] particles = [];
    private Trail[] trails = [];
    private int count;
    private Dice dice;
    private double time;
    private float owed;
    private bool isStarted;
    private Bounds box;

    /// <summary>After its last particle is gone, if it was not to go on forever.</summary>
    public event Action? Finished;

    /// <summary>Particles appear, or will.</summary>
    public bool IsEmitting { get; private set; }
    /// <summary>It has something to show, or will have.</summary>
    public bool IsPlaying => isStarted;
    public int Count => count;
    /// <summary>Those that live now, for reading and changing. It is good until the next frame.</summary>
    public Span<Particle> Particles => particles.AsSpan(0, count);

    public override Bounds? Bounds => isInWorld ? box : box.In(Transform.World);

    /// <summary>Begins, or goes on after a stop.</summary>
    public void Play(bool withChildren = true)
    {
        if (withChildren)
        {
            TellAll(Object, withInactive: false, static each => each.Play(withChildren: false));
            return;
        }
        if (!isStarted)
        {
            dice = new Dice((ulong)Run.Options.Seed * 1_000_003 + (ulong)Object.Id * 7919 + (ulong)Clock.Frame);
            (time, owed) = (-delay, 0);
        }
        else if (!IsEmitting) (time, owed) = (0, 0);
        isStarted = IsEmitting = true;
        if (IsEffective) ParticleSteps.Add(this);
    }

    /// <summary>No more particles appear. Those that live go on unless they are to vanish too.</summary>
    public void Stop(bool withChildren = true, bool vanishes = false)
    {
        if (withChildren)
        {
            if (vanishes) TellAll(Object, withInactive: true, static each => each.Stop(withChildren: false, vanishes: true));
            else TellAll(Object, withInactive: true, static each => each.Stop(withChildren: false));
            return;
        }
        IsEmitting = false;
        if (vanishes) Clear();
    }

    private static void TellAll(SceneObject at, bool withInactive, Action<ParticleSystem> what)
    {
        if (!at.Active && !withInactive) return;
        for (int i = 0; i < at.Components.Count; i++)
            if (at.Components[i] is ParticleSystem { IsDestroyed: false } each) what(each);
        for (int i = 0; i < at.Transform.ChildCount; i++) TellAll(at.Transform[i].Object, withInactive, what);
    }

    /// <summary>Its particles vanish at once.</summary>
    public void Clear()
    {
        count = 0;
        if (!IsEmitting) isStarted = false;
    }

    /// <summary>That many particles appear now.</summary>
    public void Emit(int number)
    {
        if (!isStarted) dice = new Dice((ulong)Run.Options.Seed * 1_000_003 + (ulong)Object.Id * 7919 + (ulong)Clock.Frame);
        isStarted = true;
        for (int i = 0; i < number; i++) EmitOne(age: 0);
        if (IsEffective) ParticleSteps.Add(this);
    }

    /// <summary>From now on its particles show this picture alone.</summary>
    public void SetSprite(Sprite sprite)
    {
        sprites.Clear();
        sprites.Add(sprite);
    }

    /// <summary>Where a particle is in the world.</summary>
    public Vector3 PositionOf(in Particle particle) => isInWorld ? particle.Position : Transform.ToWorld(particle.Position);

    /// <summary>How wide a particle is now.</summary>
    public float SizeOf(in Particle particle) => particle.Size * (sizeOverLife?.At(particle.Age) ?? 1);

    public Color ColorOf(in Particle particle) => colorsOverLife is null ? particle.Color : particle.Color * colorsOverLife.At(particle.Age);

    /// <summary>Makes room for all that live at a time, so that no frame has to.</summary>
    public override void OnCreated()
    {
        float most = rate * lifetime.Y;
        foreach (Burst burst in bursts) most += burst.To;
        if (particles.Length == 0 && most > 0) particles = new Particle[Math.Min(capacity, (int)most + 2)];
    }

    public override void OnEnabled()
    {
        if (playsWhenEnabled && !isStarted) Play(withChildren: false);
        else if (isStarted) ParticleSteps.Add(this);
    }

    public override void OnDisabled()
    {
        IsEmitting = false;
        Clear();
    }

    /// <returns>Whether it wants to go on.</returns>
    internal bool Step(float seconds)
    {
        if (!IsEffective || !isStarted) return false;
        seconds *= speed;
        Move(seconds);
        if (IsEmitting) Emit(time, time += seconds);
        Measure();
        if (IsEmitting || count > 0) return true;
        isStarted = false;
        Finished?.Invoke();
        if (isStarted) return true; // a handler played it again
        if (whenFinished == WhenFinished.SwitchOff) Object.Active = false;
        else if (whenFinished == WhenFinished.Destroy) Object.Destroy();
        return false;
    }

    private void Move(float seconds)
    {
        float kept = drag > 0 ? MathF.Exp(-drag * seconds) : 1;
        int living = 0;
        for (int i = 0; i < count; i++)
        {
            ref Particle particle = ref particles[i];
            particle.Remaining -= seconds;
            if (particle.Remaining <= 0) continue;
            Move(ref particle, seconds, kept);
            if (particle.HasTrail) trails[i].Follow(particle.Position, seconds, trailTime);
            if (living != i)
            {
                particles[living] = particle;
                if (particle.HasTrail) trails[living] = trails[i];
            }
            living++;
        }
        count = living;
    }

    private void Move(ref Particle particle, float seconds, float kept)
    {
        particle.Position += (particle.Velocity + gravity * (seconds / 2)) * seconds;
        particle.Velocity = (particle.Velocity + gravity * seconds) * kept;
        particle.Angles.Z += particle.Spin * seconds;
    }

    /// <summary>What appears in a span of its time, each as old as it would be at any other frame rate.</summary>
    private void Emit(double from, double to)
    {
        while (IsEmitting)
        {
            double end = Math.Min(to, duration);
            foreach (Burst burst in bursts)
                if (burst.Time >= from && burst.Time < end)
                    for (int number = burst.From + (int)(dice.Value * (burst.To - burst.From + 0.999f)); number > 0; number--) EmitOne((float)(to - burst.Time));
            float span = (float)Math.Max(0, end - Math.Max(0, from));
            owed += span * rate;
            for (; owed >= 1; owed--) EmitOne((float)(to - end) + (owed - 1) / rate);
            if (to < duration) return;
            if (!isLooping) IsEmitting = false;
            (from, to) = (0, to - Math.Max(duration, 0.01));
            time = to;
        }
    }

    private void EmitOne(float age)
    {
        if (count >= capacity) return;
        if (count == particles.Length) Array.Resize(ref particles, Math.Min(capacity, Math.Max(16, count * 2)));
        ref Particle particle = ref particles[count];
        float life = dice.Between(lifetime);
        (Vector3 place, Vector3 way) = Begin();
        particle = new Particle
        {
            Position = place,
            Velocity = way * dice.Between(startSpeed),
            Angles = new Vector3(0, 0, dice.Between(startAngle)),
            Spin = dice.Between(spin),
            Size = dice.Between(startSize),
            Color = startColors.At(dice.Value),
            Lifetime = life,
            Remaining = life - age,
            Picture = startsWithFirstPicture ? 0 : (int)(dice.Value * (sprites.Count - 0.001f)),
            HasTrail = trailShare > 0 && dice.Value <= trailShare,
        };
        if (isInWorld)
        {
            Matrix4x4 world = Transform.World;
            particle.Position = Vector3.Transform(place, world);
            particle.Velocity = Vector3.TransformNormal(particle.Velocity, world);
            particle.Size *= MathF.Abs(Transform.WorldScale.X);
        }
        if (particle.Remaining <= 0) return;
        if (age > 0) Move(ref particle, age, drag > 0 ? MathF.Exp(-drag * age) : 1);
        if (particle.HasTrail)
        {
            if (trails.Length < particles.Length) Array.Resize(ref trails, particles.Length);
            trails[count] = new Trail(particle.Position);
        }
        count++;
    }

    private (Vector3 Place, Vector3 Way) Begin()
    {
        float lean = spread * (dice.Value * 2 - 1) * (MathF.PI / 180);
        Vector3 way = new(MathF.Sin(lean), MathF.Cos(lean), 0);
        switch (shape)
        {
            case EmitterShape.Rectangle:
                return (new Vector3((dice.Value - 0.5f) * area.X, (dice.Value - 0.5f) * area.Y, 0), way);
            case EmitterShape.Circle or EmitterShape.Ring:
                (float sine, float cosine) = MathF.SinCos(dice.Value * MathF.Tau);
                Vector3 out_ = new(cosine, sine, 0);
                return (out_ * (radius * (shape == EmitterShape.Ring ? 1 : MathF.Sqrt(dice.Value))), out_);
            default:
                return (Vector3.Zero, way);
        }
    }

    private void Measure()
    {
        box = isInWorld ? new Bounds(Position, Position) : default;
        float widest = 0;
        for (int i = 0; i < count; i++)
        {
            box = box.With(particles[i].Position);
            widest = MathF.Max(widest, particles[i].Size);
        }
        box = Engine.Bounds.Around(box.Center, box.Extents + new Vector3(widest));
    }

    public override void Draw(DrawList list)
    {
        if (count == 0 || sprites.Count == 0) return;
        float depth = list.Depth(Position), scale = isInWorld ? 1 : MathF.Abs(Transform.WorldScale.X);
        Transform? eye = list.Camera.OrNone?.Transform;
        Quaternion facing = eye.OrNone?.WorldRotation ?? Quaternion.Identity;
        if (!isInWorld) facing = Transform.WorldRotation;
        if (trailShare > 0) DrawTrails(list, depth, scale);
        for (int i = 0; i < count; i++)
        {
            ref readonly Particle particle = ref particles[i];
            int step = cycles > 0 ? (int)(particle.Age * cycles * sprites.Count) : 0;
            Sprite sprite = sprites[(particle.Picture + step) % sprites.Count];
            uint shade = ColorOf(particle).Premultiplied;
            if (shade == 0 || !sprite.IsAlive) continue;
            float size = SizeOf(particle) * scale * sprite.PixelsPerUnit / sprite.Size.X;
            Matrix4x4 place = Matrix4x4.CreateTranslation(new Vector3(-sprite.Area.Center, 0)) * Matrix4x4.CreateScale(size) * Matrix4x4.CreateFromQuaternion(facing * Angles.Turn(particle.Angles));
            place.Translation += PositionOf(particle);
            sprite.Write(list.AddQuad(material.OrNone ?? sprite.Texture.Plain, sprite.Texture, sortingLayer, sortingOrder, depth), place, isGlowing ? shade & 0xFFFFFF : shade);
        }
    }

    private void DrawTrails(DrawList list, float depth, float scale)
    {
        Span<RibbonPoint> band = stackalloc RibbonPoint[Trail.LENGTH + 1];
        for (int i = 0; i < count; i++)
        {
            ref readonly Particle particle = ref particles[i];
            if (!particle.HasTrail) continue;
            Color own = ColorOf(particle);
            float width = SizeOf(particle) * scale * trailWidth;
            int length = trails[i].Count + 1;
            for (int at = 0; at < length; at++)
            {
                float along = (float)at / (length - 1);
                Vector3 place = at == 0 ? particle.Position : trails[i][at - 1];
                band[at] = new RibbonPoint(isInWorld ? place : Transform.ToWorld(place), width * (1 - along), (own * trailColors.At(along)).Premultiplied);
            }
            Ribbon.Draw(list, null, band[..length], sortingLayer, sortingOrder, depth);
        }
    }
}
