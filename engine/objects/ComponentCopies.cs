/*
 * Both overloads give the object's own copying a callback, which finds the twin by its place in
 * the component list, hands it to the caller's preparation and keeps it as the result.
 */
namespace Engine;

/// <summary>Copies the object of a component and answers with the same component of the copy.</summary>
public static class ComponentCopies
{
    public static T Copy<T>(this T component, Transform? parent = null, Action<T>? prepare = null) where T : Component
    {
        // Set only by the callback, so that must run before the object's copying returns.
        T twin = null!;
        component.Object.Copy(parent, copy =>
        {
            twin = TwinIn(copy, component);
            prepare?.Invoke(twin);
        });
        return twin;
    }

    public static T Copy<T>(this T component, Vector3 position, Quaternion rotation, Transform? parent = null, Action<T>? prepare = null) where T : Component
    {
        T twin = null!;
        component.Object.Copy(position, rotation, parent, copy =>
        {
            twin = TwinIn(copy, component);
            prepare?.Invoke(twin);
        });
        return twin;
    }

    /// <summary>
    /// Goes by place, not type, so two components of one type stay distinct: the third gives place
    /// 2. The copy must list its components in the same order.
    /// </summary>
    private static T TwinIn<T>(SceneObject copy, T component) where T : Component
    {
        int place = 0;
        foreach (Component other in component.Object.Components)
        {
            if (ReferenceEquals(other, component)) break;
            place++;
        }
        return (T)copy.Components[place];
    }
}
