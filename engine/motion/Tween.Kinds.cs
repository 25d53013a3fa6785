using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Something that is seen in a colour of its own.</summary>
public interface IColored
{
    Color Color { get; set; }
}

// What a tween can change.
public readonly partial struct Tween
{
    public static Tween Position(Transform of, Vector3 to, float seconds) =>
        Change(of, to, seconds, static it => it.WorldPosition, static (it, place) => it.WorldPosition = place);

    public static Tween LocalPosition(Transform of, Vector3 to, float seconds) =>
        Change(of, to, seconds, static it => it.LocalPosition, static (it, place) => it.LocalPosition = place);

    // One axis only: the others are free for somebody else.
    public static Tween X(Transform of, float to, float seconds) =>
        Change(of, to, seconds, static it => it.WorldPosition.X, static (it, x) => it.WorldPosition = it.WorldPosition with { X = x });
    public static Tween Y(Transform of, float to, float seconds) =>
        Change(of, to, seconds, static it => it.WorldPosition.Y, static (it, y) => it.WorldPosition = it.WorldPosition with { Y = y });
    public static Tween LocalX(Transform of, float to, float seconds) =>
        Change(of, to, seconds, static it => it.LocalPosition.X, static (it, x) => it.LocalPosition = it.LocalPosition with { X = x });
    public static Tween LocalY(Transform of, float to, float seconds) =>
        Change(of, to, seconds, static it => it.LocalPosition.Y, static (it, y) => it.LocalPosition = it.LocalPosition with { Y = y });

    public static Tween Scale(Transform of, Vector3 to, float seconds) =>
        Change(of, to, seconds, static it => it.LocalScale, static (it, size) => it.LocalScale = size);
    public static Tween Scale(Transform of, float to, float seconds) => Scale(of, new Vector3(to), seconds);

    /// <summary>Turns it to this angle about the line of sight, the short way round. In degrees.</summary>
    public static Tween Angle(Transform of, float to, float seconds)
    {
        Tween tween = Change(of, to, seconds, static it => it.LocalAngles.Z, static (it, angle) => it.LocalAngles = it.LocalAngles with { Z = angle });
        tween.motion!.Begin = static motion =>
        {
            motion.From.X = ((Transform)motion.Target!).LocalAngles.Z;
            motion.To.X = motion.From.X + Angles.Between(motion.From.X, motion.To.X);
        };
        return tween;
    }

    /// <summary>Turns it on by this many degrees about the line of sight: 360 is once around.</summary>
    public static Tween Turn(Transform of, float by, float seconds) => Turn(of, Vector3.UnitZ, by, seconds);

    /// <summary>Turns it on about one of its own axes.</summary>
    public static Tween Turn(Transform of, Vector3 axis, float by, float seconds)
    {
        Motion motion = Motions.Start(of, seconds);
        motion.To = new Vector4(axis, by * (MathF.PI / 180));
        motion.Begin = static motion => motion.From = ((Transform)motion.Target!).LocalRotation.AsVector4();
        motion.Apply = static (motion, way) => ((Transform)motion.Target!).LocalRotation =
            motion.From.AsQuaternion() * Quaternion.CreateFromAxisAngle(motion.To.AsVector3(), motion.To.W * way);
        return new Tween(motion);
    }

    /// <summary>Moves it to something that may move itself meanwhile. If that is destroyed, it goes to where that was last.</summary>
    public static Tween Towards(Transform of, Transform target, float seconds)
    {
        Motion motion = Motions.Start(of, seconds);
        motion.Aim = target;
        motion.Begin = static motion => motion.From = ((Transform)motion.Target!).WorldPosition.AsVector4();
        motion.Apply = static (motion, way) =>
        {
            if (((Transform)motion.Aim!).OrNone is { } target) motion.To = target.WorldPosition.AsVector4();
            ((Transform)motion.Target!).WorldPosition = Vector4.Lerp(motion.From, motion.To, way).AsVector3();
        };
        return new Tween(motion);
    }

    /// <summary>Moves it along a path, evenly.</summary>
    /// <param name="isLocal">The path's points are places within its parent instead of the world.</param>
    public static Tween Along(Transform of, BezierPath path, float seconds, bool isLocal = false)
    {
        Motion motion = Motions.Start(of, seconds);
        motion.Aim = path;
        motion.Apply = isLocal
            ? static (motion, way) => ((Transform)motion.Target!).LocalPosition = ((BezierPath)motion.Aim!).At(way)
            : static (motion, way) => ((Transform)motion.Target!).WorldPosition = ((BezierPath)motion.Aim!).At(way);
        return new Tween(motion);
    }

    public static Tween AnchoredPosition(RectTransform of, Vector2 to, float seconds) =>
        Change(of, to, seconds, static it => it.AnchoredPosition, static (it, place) => it.AnchoredPosition = place);

    public static Tween Size(RectTransform of, Vector2 to, float seconds) =>
        Change(of, to, seconds, static it => it.SizeDelta, static (it, size) => it.SizeDelta = size);

    public static Tween Color(IColored of, Color to, float seconds) => Change(of, to, seconds, static it => it.Color, static (it, color) => it.Color = color);
    public static Tween Alpha(IColored of, float to, float seconds) => Change(of, to, seconds, static it => it.Color.A, static (it, alpha) => it.Color = it.Color.WithAlpha(alpha));
    public static Tween Alpha(CanvasGroup of, float to, float seconds) => Change(of, to, seconds, static it => it.alpha, static (it, alpha) => it.alpha = alpha);

    /// <summary>Everything coloured on this object and below it, each from its own opacity.</summary>
    public static Tween Alpha(SceneObject tree, float to, float seconds)
    {
        Motion motion = Motions.Start(tree, seconds);
        motion.To = new Vector4(to);
        motion.Begin = static motion =>
        {
            List<IColored> parts = ((SceneObject)motion.Target!).GetComponentsInChildren<IColored>(withInactive: true);
            motion.Aim = parts.ConvertAll(static part => (part, part.Color.A));
        };
        motion.Apply = static (motion, way) =>
        {
            foreach ((IColored part, float from) in (List<(IColored, float)>)motion.Aim!)
                if (part is not IDestroyable { IsDestroyed: true }) part.Color = part.Color.WithAlpha(float.Lerp(from, motion.To.X, way));
        };
        return new Tween(motion);
    }

    /// <summary>Hands every value on the way to <paramref name="set"/>.</summary>
    /// <param name="owner">With its object the tween ends.</param>
    public static Tween Value(float from, float to, float seconds, Action<float> set, Component? owner = null)
    {
        Motion motion = Motions.Start(owner, seconds);
        (motion.From, motion.To, motion.Write) = (new Vector4(from), new Vector4(to), set);
        motion.Apply = static (motion, way) => ((Action<float>)motion.Write!)(float.Lerp(motion.From.X, motion.To.X, way));
        return new Tween(motion);
    }

    /// <summary>Calls something later.</summary>
    public static Tween Call(float after, Action what, Component? owner = null) => new Tween(Motions.Start(owner, 0)).After(after).OnComplete(what);

    /// <summary>Any value of anything, with functions that read and write it. Static ones allocate nothing.</summary>
    /// <typeparam name="TValue">A number, a vector or a colour.</typeparam>
    public static Tween Change<T, TValue>(T of, TValue to, float seconds, Func<T, TValue> read, Action<T, TValue> write)
        where T : class where TValue : unmanaged
    {
        Motion motion = Motions.Start(of, seconds);
        (motion.Read, motion.Write) = (read, write);
        Get<TValue>(ref motion.To) = to;
        motion.Begin = static motion => Get<TValue>(ref motion.From) = ((Func<T, TValue>)motion.Read!)((T)motion.Target!);
        motion.Apply = static (motion, way) =>
        {
            Vector4 now = Vector4.Lerp(motion.From, motion.To, way);
            ((Action<T, TValue>)motion.Write!)((T)motion.Target!, Get<TValue>(ref now));
        };
        return new Tween(motion);
    }

    /// <summary>All that a tween changes is one to four floats.</summary>
    private static ref TValue Get<TValue>(ref Vector4 numbers) where TValue : unmanaged => ref Unsafe.As<Vector4, TValue>(ref numbers);
}
