/*
 * Turns a path from a clip into a function that writes one number of a scene object or component.
 * Find picks the object and the component, and Compile builds the writer for a type and member
 * path, which is kept in a shared table; "active", "turn" and "scale" alone have ready-made
 * writers. Set is then called with the value for the moment. A path that leads nowhere throws a
 * ContentError, which Animator logs before it goes on with the other tracks.
 */
using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Reflection;
using System.Runtime.CompilerServices;
using Code = System.Linq.Expressions.Expression;

namespace Engine;

/// <summary>One number of an object or component that clips move: a place, an opacity, any field.</summary>
internal readonly record struct AnimatedNumber(object Owner, Action<object, float> Write)
{
    /// <summary>
    /// The functions get their owner as an argument and hold no object, so all components of a type
    /// share them. The table is concurrent because Prepare may fill it beside the game.
    /// </summary>
    [OutlivesRuns] private static readonly ConcurrentDictionary<(Type, string), Action<object, float>> known = new();

    /// <summary>Beside the game, while the window opens: the first function that is made takes as long as a frame, all others little.</summary>
    internal static void Prepare() => known.GetOrAdd((typeof(SpriteRenderer), "color.a"), static key => Compile(key.Item1, key.Item2));

    public void Set(float value)
    {
        // A clip may outlast what it moves: a destroyed owner is passed over. Owners that are not
        // IDestroyable are written to without a check.
        if (Owner is not IDestroyable { IsDestroyed: true }) Write(Owner, value);
    }

    /// <param name="path"><c>"scale"</c>, <c>"SpriteRenderer.color.a"</c>, <c>"Lid/Knob: at.x"</c>.</param>
    public static AnimatedNumber Find(SceneObject root, string path)
    {
        (string? child, string what) = path.Split(": ") is [string first, string second] ? (first, second) : (null, path);
        // "Lid/Knob: at.x" looks for the child "Lid/Knob" and moves its "at.x"; without ": " the
        // root itself is meant.
        Transform at = child is null ? root.Transform : root.Transform.FindChild(child).OrNone ?? throw new ContentError($"'{root.Name}' has no child '{child}'");
        SceneObject holder = at.Object;
        switch (what)
        {
            case "active": return new AnimatedNumber(holder, static (owner, value) => ((SceneObject)owner).Active = value >= 0.5f);
            case "turn": return new AnimatedNumber(holder.Transform, static (owner, value) => ((Transform)owner).LocalAngles = new Vector3(0, 0, value));
            case "scale": return new AnimatedNumber(holder.Transform, static (owner, value) => ((Transform)owner).LocalScale = new Vector3(value));
        }
        // The short names come before component names. "at.x" becomes AnchoredPosition.x on a
        // RectTransform and LocalPosition.x elsewhere; "SpriteRenderer.color.a" becomes that
        // component with "color.a".
        string[] names = what.Split('.');
        (string type, string rest) = names switch
        {
            ["at", string axis] => (nameof(Transform), $"{(holder.Transform is RectTransform ? nameof(RectTransform.AnchoredPosition) : nameof(Transform.LocalPosition))}.{axis}"),
            ["turn", string axis] => (nameof(Transform), $"{nameof(Transform.LocalAngles)}.{axis}"),
            ["scale", string axis] => (nameof(Transform), $"{nameof(Transform.LocalScale)}.{axis}"),
            [string component, .. string[] members] => (component, string.Join('.', members)),
            _ => ("", ""),
        };
        // The first component whose own type has this name is taken; a base type's name does not
        // match, except that Transform also finds a RectTransform. The table is asked with the
        // actual type, so members of RectTransform are found.
        foreach (Component component in holder.Components)
            if (component.GetType().Name == type || component is Transform && type == nameof(Transform))
                return new AnimatedNumber(component, known.GetOrAdd((component.GetType(), rest), static key => Compile(key.Item1, key.Item2)));
        throw new ContentError($"'{holder.Name}' has no {type} for '{path}'");
    }

    /// <summary>Makes a function of a field's name, so that setting it costs no more than in written code.</summary>
    private static Action<object, float> Compile(Type type, string path)
    {
        // For "color.a" of a SpriteRenderer this builds: owner.color = Exchange(owner.color, 3,
        // value), with the owner cast to its type.
        ParameterExpression owner = Code.Parameter(typeof(object)), value = Code.Parameter(typeof(float));
        string[] names = path.Split('.');
        MemberInfo member = type.GetMember(names[0], BindingFlags.Public | BindingFlags.Instance).FirstOrDefault(static one => one is FieldInfo or PropertyInfo { CanWrite: true })
            ?? throw new ContentError($"{type.Name} has no '{names[0]}' that can be set");
        MemberExpression target = Code.MakeMemberAccess(Code.Convert(owner, type), member);
        // A whole number is rounded first, as a bare conversion would cut 1.9 down to 1. A vector
        // or colour is read, changed and written back whole, because a property hands out only a
        // copy.
        Code next = names switch
        {
            [_] when target.Type == typeof(float) => value,
            [_] when target.Type == typeof(int) => Code.Convert(Code.Call(typeof(MathF), nameof(MathF.Round), null, value), typeof(int)),
            [_] when target.Type == typeof(bool) => Code.GreaterThanOrEqual(value, Code.Constant(0.5f)),
            [_, string part] when PartOf(target.Type, part) is >= 0 and int place =>
                Code.Call(typeof(AnimatedNumber), nameof(Exchange), [target.Type], target, Code.Constant(place), value),
            _ => throw new ContentError($"{type.Name}.{path} is no number"),
        };
        return Code.Lambda<Action<object, float>>(Code.Assign(target, next), owner, value).Compile();
    }

    /// <summary>
    /// The place of the letter in the string is the place of its number within the struct, "a"
    /// being 3 in a colour; -1 means there is no such part.
    /// </summary>
    private static int PartOf(Type type, string part) =>
        type == typeof(Color) ? "rgba".IndexOf(part, StringComparison.Ordinal)
        : type == typeof(Vector2) ? "xy".IndexOf(part, StringComparison.Ordinal)
        : type == typeof(Vector3) ? "xyz".IndexOf(part, StringComparison.Ordinal) : -1;

    /// <summary>The same vector or colour with another number in one place.</summary>
    private static T Exchange<T>(T whole, int place, float value) where T : struct
    {
        // Treats the struct as a row of floats without checking bounds, so T may only be a type
        // that PartOf knows, with a place that it returned.
        Unsafe.Add(ref Unsafe.As<T, float>(ref whole), place) = value;
        return whole;
    }
}
