/// <summary>A component that exists once in its scene. It is made when it is missing, but never again after one has gone.</summary>
public abstract class ComponentSingleton<T> : Component where T : ComponentSingleton<T>, new()
{
    private sealed class State
    {
        public T? Instance;
        public bool CanCreateInstance = true;
    }

    private static readonly PerRun<State> state = new();

    public static T? Instance
    {
        get
        {
            State now = state.Value;
            if (now.Instance.IsAlive) return now.Instance;
            now.Instance = SceneObject.FindFirst<T>();
            if (now.Instance is null && now.CanCreateInstance) now.Instance = new SceneObject(typeof(T).Name).AddComponent<T>();
            return now.Instance;
        }
        set => state.Value.Instance = value;
    }

    public sealed override void OnCreated()
    {
        if (state.Value.Instance.IsAlive && !ReferenceEquals(state.Value.Instance, this))
        {
            Object.Destroy();
            return;
        }
        state.Value.Instance = (T)this;
        ValidAwake();
    }

    public override void OnDestroyed()
    {
        state.Value.CanCreateInstance = false;
        if (ReferenceEquals(state.Value.Instance, this)) state.Value.Instance = null;
    }

    /// <summary>The creation step of the one that stays.</summary>
    protected virtual void ValidAwake() { }
}
