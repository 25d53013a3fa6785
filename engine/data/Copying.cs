/*
 * Copies a tree of scene objects in two passes. Grow first makes every object and component and
 * notes each pair in twins; Fill then copies the members of the noted components. During the
 * second pass Copy decides for each value whether it is shared, looked up among the twins or
 * rebuilt part by part. HasOwnParts makes that choice by type, and DataMember asks it too, so its
 * answers shape every copy.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Numerics;
using System.Reflection;

namespace Engine;

/// <summary>A value that copies itself when the object that holds it is copied.</summary>
internal interface ICopied
{
    /// <summary>
    /// Copying calls this instead of looking at the type, and puts the result where the old value
    /// stood, so it must fit the same member or element. Values inside can be passed back to
    /// copying.Copy.
    /// </summary>
    object Copy(Copying copying);
}

/// <summary>One copy of an object tree while it is made. References inside the original lead into the copy, all others stay.</summary>
internal sealed class Copying
{
    /// <summary>
    /// Shared by all copies and threads, since the answer depends on the type alone.
    /// </summary>
    [OutlivesRuns] private static readonly ConcurrentDictionary<Type, bool> withOwnParts = new();
    /// <summary>
    /// MemberwiseClone is protected, so it is bound once as a delegate whose first argument is the
    /// object to clone.
    /// </summary>
    private static readonly Func<object, object> shallow =
        typeof(object).GetMethod("MemberwiseClone", BindingFlags.NonPublic | BindingFlags.Instance)!.CreateDelegate<Func<object, object>>();

    /// <summary>
    /// Compared by reference, so that an Equals of some component's own cannot merge two of them.
    /// </summary>
    private readonly Dictionary<IDestroyable, IDestroyable> twins = new(ReferenceEqualityComparer.Instance);
    private readonly List<(Component From, Component To)> parts = [];

    /// <summary>A copy outside every scene.</summary>
    public static SceneObject Draft(SceneObject original)
    {
        Copying copying = new();
        SceneObject copy = copying.Grow(original);
        // Only now does every twin exist. Filled while growing, a component that refers to a later
        // sibling would not find the twin and would go on pointing at the original.
        foreach ((Component from, Component to) in copying.parts) copying.Fill(from, to);
        return copy;
    }

    /// <summary>What stands in the copy for something in the original; the thing itself when it lies outside.</summary>
    public IDestroyable? Twin(IDestroyable? thing) => thing is { IsDestroyed: false } ? twins.GetValueOrDefault(thing, thing) : null;

    private SceneObject Grow(SceneObject original)
    {
        // The transform comes first because the draft object is made around it. It is noted like
        // any other component, so its members are filled as well.
        Transform transform = (Transform)Twin(original.Transform, ComponentType.Make(original.Transform.GetType()));
        SceneObject copy = SceneObject.Draft(original.Name, transform);
        twins.Add(original, copy);
        copy.Tag = original.Tag;
        copy.Layer = original.Layer;
        copy.Active = original.Active;
        // The transform is skipped because the copy already has one.
        foreach (Component component in original.Components)
            if (component is not Engine.Transform && !component.IsDestroyed) copy.AddComponent(Twin(component, ComponentType.Make(component.GetType())));
        for (int i = 0; i < original.Transform.ChildCount; i++) transform.Adopt(Grow(original.Transform[i].Object).Transform);
        return copy;
    }

    private Component Twin(Component from, Component to)
    {
        twins.Add(from, to);
        parts.Add((from, to));
        return to;
    }

    /// <summary>
    /// Both must be of the same type, as the members are looked up on the first and set on the
    /// second.
    /// </summary>
    private void Fill(object from, object to)
    {
        foreach (DataMember member in DataType.Of(from.GetType()).Members)
        {
            if (member.IsCopiedDeep) member.Set(to, Copy(member.Get(from)));
            else member.Carry(from, to);
        }
    }

    /// <summary>
    /// Scene objects and components must be caught before HasOwnParts is asked: it says true for
    /// them, and they would be cloned instead of looked up. A reference to something destroyed
    /// becomes null.
    /// </summary>
    public object? Copy(object? value)
    {
        switch (value)
        {
            case null: return null;
            case SceneObject or Component: return Twin((IDestroyable)value);
            case ICopied itself: return itself.Copy(this);
        }
        Type type = value.GetType();
        if (!HasOwnParts(type)) return value;
        if (value is Array array)
        {
            // Clone shares the elements, which is enough for numbers or texts; only elements with
            // parts of their own are replaced.
            Array copy = (Array)array.Clone();
            if (HasOwnParts(type.GetElementType()!))
                for (int i = 0; i < copy.Length; i++) copy.SetValue(Copy(copy.GetValue(i)), i);
            return copy;
        }
        if (value is IDictionary map)
        {
            IDictionary copy = (IDictionary)Activator.CreateInstance(type)!;
            // Keys are copied too, so a map keyed by components of the original is keyed by their
            // twins.
            foreach (DictionaryEntry entry in map) copy.Add(Copy(entry.Key)!, Copy(entry.Value));
            return copy;
        }
        if (value is IList list)
        {
            IList copy = (IList)Activator.CreateInstance(type)!;
            foreach (object? item in list) copy.Add(Copy(item));
            return copy;
        }
        // The clone also takes over what is no data member; then the deep members are replaced. A
        // struct is boxed here, and the members are set inside that box.
        object twin = shallow(value);
        foreach (DataMember member in DataType.Of(type).Members)
            if (member.IsCopiedDeep) member.Set(twin, Copy(member.Get(value)));
        return twin;
    }

    /// <summary>Whether a copy must not share values of this type: they can be changed, or may point at objects.</summary>
    public static bool HasOwnParts(Type type)
    {
        if (type.IsPrimitive || type.IsEnum || type == typeof(string) || type.Namespace == typeof(Vector3).Namespace) return false;
        if (withOwnParts.TryGetValue(type, out bool known)) return known;
        // A class Node with a field of type Node asks about itself again while Find runs; this
        // entry answers at once and ends the recursion.
        withOwnParts[type] = true; // for types that contain themselves
        return withOwnParts[type] = Find();

        bool Find()
        {
            // Components are IDestroyable as well, so this must come before the next test, which
            // shares such things.
            if (type == typeof(SceneObject) || type.IsAssignableTo(typeof(Component)) || type.IsAssignableTo(typeof(ICopied)) || type.IsArray) return true;
            if (type.IsAssignableTo(typeof(IDestroyable))) return false; // materials and assets are shared by all who show them
            // List<int> gives true, as it can be changed. IReadOnlyList<string> gives false, but
            // IReadOnlyList<Component> gives true, because its elements must lead into the copy.
            if (type.IsGenericType && type.GetInterfaces().Append(type).Any(static i => i.IsGenericType && i.GetGenericTypeDefinition() == typeof(IEnumerable<>)))
                return !type.Name.StartsWith("IReadOnly", StringComparison.Ordinal) || type.GetGenericArguments().Any(HasOwnParts);
            if (type.IsInterface || type.IsAbstract || type == typeof(object)) return true; // only the value itself can tell
            // A class whose members can be set later would show a change in both holders. A struct
            // is copied by assignment, so only its deep members count.
            return DataType.Of(type).Members.Any(member => member.IsCopiedDeep || !type.IsValueType && CanChange(member.Info));
        }
    }

    /// <summary>
    /// Fields count as changeable. An init-only setter is known by the IsExternalInit modifier that
    /// C# puts on its return value.
    /// </summary>
    private static bool CanChange(MemberInfo member) => member is not PropertyInfo property
        || !property.SetMethod!.ReturnParameter.GetRequiredCustomModifiers().Contains(typeof(System.Runtime.CompilerServices.IsExternalInit));
}
