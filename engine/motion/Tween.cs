namespace Engine;

/// <summary>
/// Something that changes over a stretch of time, and the handle to it. Settings can be chained on it:
/// <c>Tween.Scale(button, 1.2f, 0.3f).With(Ease.OutBack).After(0.5f).OnComplete(Hide)</c>. A tween whose object is destroyed ends
/// silently, a cancelled one too; what is asked of an ended one does nothing. Where it starts from is read when its delay is over.
/// </summary>
public readonly partial struct Tween : IOperation
{
    private readonly Motion? motion;

    internal Tween(Motion motion)
    {
        this.motion = motion;
        Id = motion.Id;
    }

    /// <summary>No other tween of this run has this number; 0 is none.</summary>
    public int Id { get; }
    public bool IsRunning => Running is not null;
    bool IOperation.IsDone => !IsRunning;

    private Motion? Running => motion is not null && motion.Id == Id ? motion : null;

    public Tween With(Ease ease, float overshoot = Easing.OVERSHOOT)
    {
        if (Running is { } running) (running.Ease, running.Overshoot, running.Curve) = (ease, overshoot, null);
        return this;
    }

    public Tween With(Curve curve)
    {
        if (Running is { } running) running.Curve = curve;
        return this;
    }

    /// <summary>Waits this many seconds first.</summary>
    public Tween After(float seconds)
    {
        if (Running is { } running) running.Delay = seconds;
        return this;
    }

    /// <summary>Does it this many times, each time from the start.</summary>
    public Tween Repeat(int times = Motion.ENDLESS) => SetRounds(times, isPingPong: false);

    /// <summary>Goes there and back this many times.</summary>
    public Tween PingPong(int times = Motion.ENDLESS) => SetRounds(times, isPingPong: true);

    private Tween SetRounds(int times, bool isPingPong)
    {
        if (Running is { } running) (running.Rounds, running.IsPingPong) = (times, isPingPong);
        return this;
    }

    /// <summary>Called once, when the delay is over.</summary>
    public Tween OnStart(Action handler)
    {
        if (Running is { } running) running.Started = handler;
        return this;
    }

    /// <summary>Called after each of its steps.</summary>
    public Tween OnStep(Action handler)
    {
        if (Running is { } running) running.Stepped = handler;
        return this;
    }

    /// <summary>Called once, when all of it is done.</summary>
    public Tween OnComplete(Action handler)
    {
        if (Running is { } running) running.Completed = handler;
        return this;
    }

    /// <summary>Ends it where it is. It does not count as completed.</summary>
    public void Cancel() => Running?.End();

    public static void Cancel(int id) => Motions.Find(id)?.End();
    /// <summary>All tweens of an object and its components.</summary>
    public static void CancelAll(SceneObject of) => Motions.EndAll(of, static (motion, of) => ReferenceEquals(motion.Owner, of));
    public static void CancelAll(Component of) => CancelAll(of.Object);
    public static void CancelAll(Scene of) => Motions.EndAll(of, static (motion, of) => motion.Owner is { } owner && owner.Scene == of);
    public static void CancelAll() => Motions.EndAll(0, static (_, _) => true);
}
