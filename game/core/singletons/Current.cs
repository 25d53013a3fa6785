/// <summary>The one component of its kind that counts now: none before it comes and once it has gone. New things take this; the base classes beside it have lives that older ones rely on.</summary>
public sealed class Current<T> where T : Component
{
    private sealed class State
    {
        /// <summary>Weak, or the last room would stay in memory while a game is played that has none.</summary>
        public readonly WeakReference<T> Component = new(null!);
    }

    private readonly PerRun<State> state = new();

    public T? Value
    {
        get => state.Value.Component.TryGetTarget(out T? component) ? component.OrNone : null;
        set => state.Value.Component.SetTarget(value!);
    }
}
