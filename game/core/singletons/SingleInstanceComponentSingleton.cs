/// <summary>A component that exists once, and that others can do without: they ask first whether it is there.</summary>
public abstract class SingleInstanceComponentSingleton<T> : GenericComponentSingleton<T> where T : SingleInstanceComponentSingleton<T>, new()
{
    public static bool InstanceExists => state.Value.Instance.IsAlive;

    /// <summary>The one of the scene that is played, or none: for what lives in scenes of every kind.</summary>
    public static T? Current => state.Value.Instance.OrNone;

    /// <summary>The one of the scene that is played. Who cannot be sure of it asks first.</summary>
    public static new T Instance => state.Value.Instance.IsAlive ? state.Value.Instance
        : throw new InvalidOperationException($"The scene {SceneTree.Active.Name} has no {typeof(T).Name}");
}
