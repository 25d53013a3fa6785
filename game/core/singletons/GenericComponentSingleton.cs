/// <summary>A component that exists once. Whoever asks for it first makes it; at the root of its scene it lives on when scenes change.</summary>
public abstract class GenericComponentSingleton<T> : Component where T : GenericComponentSingleton<T>, new()
{
    private protected sealed class State
    {
        public T? Instance;
    }

    private protected static readonly PerRun<State> state = new();

    public static T Instance
    {
        get
        {
            if (state.Value.Instance.IsAlive) return state.Value.Instance;
            return state.Value.Instance = SceneObject.FindFirst<T>() ?? new SceneObject(typeof(T).Name).AddComponent<T>();
        }
    }

    public override void OnCreated()
    {
        if (!state.Value.Instance.IsAlive) state.Value.Instance = (T)this;
        if (!ReferenceEquals(state.Value.Instance, this)) Object.Destroy();
        else if (!Transform.Parent.IsAlive) Object.SurviveScenes();
    }

    /// <summary>Remembered, it would hold its whole scene with all pictures.</summary>
    public override void OnDestroyed()
    {
        if (ReferenceEquals(state.Value.Instance, this)) state.Value.Instance = null;
    }
}
