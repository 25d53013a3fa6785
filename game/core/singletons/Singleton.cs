namespace Utility;

/// <summary>A component that exists once in its scene and is never made by asking for it.</summary>
public abstract class Singleton<T> : Component where T : Singleton<T>
{
    private sealed class State
    {
        public T? Instance;
    }

    private static readonly PerRun<State> state = new();

    public static T? Instance
    {
        get => state.Value.Instance.OrNone;
        set => state.Value.Instance = value;
    }

    public sealed override void OnCreated()
    {
        if (Instance.IsAlive)
        {
            Object.DestroyNow();
            return;
        }
        Instance = (T)this;
        ValidAwake();
    }

    public override void OnDestroyed()
    {
        if (ReferenceEquals(state.Value.Instance, this)) Instance = null;
    }

    /// <summary>The creation step of the one that stays.</summary>
    protected virtual void ValidAwake() { }
}
