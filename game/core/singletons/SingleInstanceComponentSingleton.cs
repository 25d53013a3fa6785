/// <summary>A component that exists once, and that others can do without: they ask first whether it is there.</summary>
public abstract class SingleInstanceComponentSingleton<T> : GenericComponentSingleton<T> where T : SingleInstanceComponentSingleton<T>, new()
{
    public static bool InstanceExists => state.Value.Instance.IsAlive;
}
