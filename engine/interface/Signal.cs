namespace Engine;

/// <summary>
/// Something that happens to a part of the interface, a toy or a popup, for code and scene data to answer.
/// What scene data bound to it stays for good; what code added, code can take off again, singly or all at once.
/// </summary>
public sealed class Signal : ISignal, ICopied
{
    private readonly SignalHandlers<Action> handlers = new();

    public Signal() { }
    private Signal(SignalHandlers<Action> original, Copying copying) => handlers.CopyBindings(original, copying);

    public void Add(Action handler) => handlers.Add(handler);
    public void Remove(Action handler) => handlers.Remove(handler);
    /// <summary>Takes off everything that code added.</summary>
    public void RemoveAll() => handlers.RemoveAll();
    void ISignal.Bind(Binding binding) => handlers.Bind(binding);
    object ICopied.Copy(Copying copying) => new Signal(handlers, copying);

    /// <summary>Tells everybody who listens now, in the order in which they came. A failing one does not keep the others from hearing it.</summary>
    public void Raise()
    {
        foreach (Binding binding in handlers.Bound) binding.Call(null);
        foreach (Action handler in handlers.Added) Try(handler);

        static void Try(Action handler)
        {
            try { handler(); }
            catch (Exception exception) { Log.Exception(exception, handler.Target); }
        }
    }
}

/// <summary>A signal that says something: the new value of a slider, the text that was entered.</summary>
public sealed class Signal<T> : ISignal, ICopied
{
    private readonly SignalHandlers<Action<T>> handlers = new();

    public Signal() { }
    private Signal(SignalHandlers<Action<T>> original, Copying copying) => handlers.CopyBindings(original, copying);

    public void Add(Action<T> handler) => handlers.Add(handler);
    public void Remove(Action<T> handler) => handlers.Remove(handler);
    /// <summary>Takes off everything that code added.</summary>
    public void RemoveAll() => handlers.RemoveAll();
    void ISignal.Bind(Binding binding) => handlers.Bind(binding);
    object ICopied.Copy(Copying copying) => new Signal<T>(handlers, copying);

    public void Raise(T value)
    {
        foreach (Binding binding in handlers.Bound) binding.Call(value);
        foreach (Action<T> handler in handlers.Added) Try(handler, value);

        static void Try(Action<T> handler, T value)
        {
            try { handler(value); }
            catch (Exception exception) { Log.Exception(exception, handler.Target); }
        }
    }
}

/// <summary>Lists that are replaced, never changed: whoever is being told may add and remove meanwhile.</summary>
internal sealed class SignalHandlers<T> where T : Delegate
{
    public Binding[] Bound = [];
    public T[] Added = [];

    public void Bind(Binding binding) => Bound = [.. Bound, binding];
    public void CopyBindings(SignalHandlers<T> original, Copying copying) => Bound = [.. original.Bound.Select(binding => binding.Copy(copying))];
    public void Add(T handler) => Added = [.. Added, handler];
    public void RemoveAll() => Added = [];

    public void Remove(T handler)
    {
        int at = Array.LastIndexOf(Added, handler);
        if (at >= 0) Added = [.. Added[..at], .. Added[(at + 1)..]];
    }
}
