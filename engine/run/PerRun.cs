namespace Engine;

/// <summary>Holds what a run can change. A static class keeps its state in one of these, so that each run starts fresh.</summary>
public sealed class PerRun<TState> where TState : class, new()
{
    private readonly Lock gate = new();
    private TState? value;
    private int run;

    public TState Value => run == Run.Number ? value! : Renew();

    private TState Renew()
    {
        lock (gate)
        {
            if (run == Run.Number) return value!;
            value = new TState();
            Volatile.Write(ref run, Run.Number);
            return value;
        }
    }
}
