namespace Engine;

/// <summary>A named place in the tree of a scene, with the components that make it something.</summary>
public sealed class SceneObject : IDestroyable
{
    private readonly List<Component> components = [];
    private bool active = true;
    /// <summary>Its number in tree order, and the first one behind everything below it.</summary>
    internal int TreeOrder, TreeEnd;

    /// <summary>A new object in the active scene, or below a parent. Below a part of the interface it is one too.</summary>
    public SceneObject(string name, Transform? parent = null) : this(parent is RectTransform ? new RectTransform() : new Transform(), name)
    {
        if (parent.IsAlive) Transform.SetParent(parent, keepsPlace: false);
        else Life.Enter(this, SceneTree.Active);
    }

    private SceneObject(Transform transform, string name)
    {
        Name = name;
        Id = SceneTree.NextId();
        Transform = transform;
        transform.Object = this;
        components.Add(transform);
    }

    /// <summary>An object outside every scene: nothing runs in it until it is given a place in one. Templates stay that way.</summary>
    public static SceneObject Draft(string name, Transform? transform = null) => new(transform.OrNone ?? new Transform(), name);

    public string Name { get; set; }
    public string Tag { get; set; } = "";
    public int Layer { get; set; }
    /// <summary>A number no other object of this run has.</summary>
    public int Id { get; }
    public Transform Transform { get; }
    /// <summary>None for drafts and templates.</summary>
    public Scene? Scene { get; internal set; }
    public bool IsDestroyed { get; internal set; }
    public IReadOnlyList<Component> Components => components;
    /// <summary>What one of its components wants to hear of its colliders.</summary>
    internal Touching Feels { get; private set; }

    /// <summary>Its own switch; whether it takes effect depends on its parents.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || IsDestroyed) return;
            active = value;
            if (Scene is not null && (Transform.Parent.OrNone?.Object.ActiveInHierarchy ?? true)) Life.SetActive(this, value);
        }
    }

    /// <summary>It and all its parents are active, in a living scene.</summary>
    public bool ActiveInHierarchy { get; internal set; }

    public string Path => Transform.Parent.OrNone is { } parent ? $"{parent.Object.Path}/{Name}" : Name;

    public T AddComponent<T>() where T : Component, new() => (T)AddComponent(new T());

    /// <summary>Adds a component that was just made. On an active object its creation step runs inside this call.</summary>
    public Component AddComponent(Component component)
    {
        component.Object = this;
        components.Add(component);
        Feels |= component.Type.Feels;
        if (ActiveInHierarchy) Life.Awaken(component);
        return component;
    }

    internal void Forget(Component component)
    {
        components.Remove(component);
        Feels = Touching.Nothing;
        foreach (Component other in components) Feels |= other.Type.Feels;
    }

    public T? GetComponent<T>() where T : class
    {
        foreach (Component component in components)
            if (component is T found && !component.IsDestroyed) return found;
        return null;
    }

    /// <summary>On this object or the nearest parent that has one.</summary>
    public T? GetComponentInParents<T>() where T : class
    {
        for (Transform? at = Transform; at.IsAlive; at = at.Parent)
            if (at.Object.GetComponent<T>() is { } found) return found;
        return null;
    }

    /// <summary>The first one on this object or below it, in tree order.</summary>
    public T? GetComponentInChildren<T>(bool withInactive = false) where T : class
    {
        if (!withInactive && !active) return null;
        if (GetComponent<T>() is { } own) return own;
        for (int i = 0; i < Transform.ChildCount; i++)
            if (Transform[i].Object.GetComponentInChildren<T>(withInactive) is { } found) return found;
        return null;
    }

    public List<T> GetComponentsInChildren<T>(bool withInactive = false) where T : class
    {
        List<T> found = [];
        Collect(found, withInactive);
        return found;
    }

    internal void Collect<T>(List<T> found, bool withInactive) where T : class
    {
        if (!withInactive && !active) return;
        foreach (Component component in components)
            if (component is T match && !component.IsDestroyed) found.Add(match);
        for (int i = 0; i < Transform.ChildCount; i++) Transform[i].Object.Collect(found, withInactive);
    }

    /// <summary>
    /// A copy of this object with all below it, of a template or of something living. It is created and enabled inside this call;
    /// what pointed into the original points into the copy.
    /// </summary>
    /// <param name="parent">Without one it becomes a root of the active scene. It keeps its place, turn and size as numbers within its parent.</param>
    /// <param name="prepare">Sets up the copy before its creation step.</param>
    public SceneObject Copy(Transform? parent = null, Action<SceneObject>? prepare = null)
    {
        SceneObject copy = Copying.Draft(this);
        if (parent.IsAlive) parent.Adopt(copy.Transform);
        return Enter(copy, prepare);
    }

    /// <summary>A copy at a place and turn in the world.</summary>
    public SceneObject Copy(Vector3 position, Quaternion rotation, Transform? parent = null, Action<SceneObject>? prepare = null)
    {
        SceneObject copy = Copying.Draft(this);
        if (parent.IsAlive) parent.Adopt(copy.Transform);
        copy.Transform.WorldPosition = position;
        copy.Transform.WorldRotation = rotation;
        return Enter(copy, prepare);
    }

    private static SceneObject Enter(SceneObject copy, Action<SceneObject>? prepare)
    {
        prepare?.Invoke(copy);
        if (copy.Transform.Parent.OrNone is not { } parent)
        {
            Life.Enter(copy, SceneTree.Active);
            return copy;
        }
        SceneTree.MarkReordered();
        Life.Rehome(copy, parent.Object.Scene);
        return copy;
    }

    /// <summary>Lives on when scenes change. Only objects without a parent can.</summary>
    public void SurviveScenes()
    {
        if (Transform.Parent.IsAlive) throw new InvalidOperationException($"{Path} has a parent: only root objects survive scene changes");
        if (Scene is not null) Life.Move(this, SceneTree.Lasting);
    }

    /// <summary>Goes at the end of the frame.</summary>
    public void Destroy() => Life.DestroyLater(this);
    /// <summary>Goes after this many seconds of game time.</summary>
    public void Destroy(float after) => Life.DestroyLater(this, after);
    /// <summary>Goes inside this call.</summary>
    public void DestroyNow() => Life.Destroy(this);

    /// <summary>The first active object with this name (or path end): lasting ones first, then the scenes in the order they were loaded.</summary>
    public static SceneObject? Find(string name) => SceneTree.First(name, static (thing, wanted) => thing.ActiveInHierarchy && thing.IsNamed(wanted));
    public static SceneObject? FindWithTag(string tag) => SceneTree.First(tag, static (thing, wanted) => thing.ActiveInHierarchy && thing.Tag == wanted);
    /// <summary>The first living component of a type, in the same order.</summary>
    public static T? FindFirst<T>(bool withInactive = false) where T : class => SceneTree.First<T>(withInactive);
    public static List<T> FindAll<T>(bool withInactive = false) where T : class => SceneTree.All<T>(withInactive);

    /// <summary>
    /// Has the object with this name do something, as answers from outside the program ask for it: every component that can, with the
    /// text where it takes one. Without such an object nothing happens.
    /// </summary>
    public static void Tell(string name, string operation, string text = "")
    {
        if (Find(name) is not { } receiver) return;
        foreach (Component component in receiver.components.ToArray())
        {
            System.Reflection.MethodInfo? fitting = Array.FindLast(Operations.Named(component.GetType(), operation),
                static method => method.GetParameters().All(static one => one.ParameterType == typeof(string)));
            if (fitting is not null) new Binding(component, fitting, text, takesRaised: false).Call(null);
        }
    }

    /// <summary>Whether this is its name, or the end of its path.</summary>
    public bool IsNamed(string nameOrPath)
    {
        ReadOnlySpan<char> rest = nameOrPath;
        for (SceneObject? at = this; at.IsAlive; at = at.Transform.Parent.OrNone?.Object)
        {
            if (!rest.EndsWith(at.Name)) return false;
            if (rest.Length == at.Name.Length) return true;
            if (rest[rest.Length - at.Name.Length - 1] != '/') return false;
            rest = rest[..(rest.Length - at.Name.Length - 1)];
        }
        return false;
    }

    public override string ToString() => IsDestroyed ? $"{Name} (gone)" : Path;
}
