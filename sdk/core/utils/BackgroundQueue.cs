namespace KamoKIDS.Utils;

/// <summary>Work beside the game that keeps its order: one piece at a time, none left out.</summary>
internal sealed class BackgroundQueue
{
    private readonly Queue<(Action Work, Action<Exception>? Failed)> waiting = [];
    private readonly Lock working = new();
    private bool isRunning;

    /// <param name="failed">Called on the main thread.</param>
    public void Add(Action work, Action<Exception>? failed = null)
    {
        lock (waiting)
        {
            waiting.Enqueue((work, failed));
            if (isRunning) return;
            isRunning = true;
        }
        MainThread.RunBeside(WorkThrough);
    }

    /// <summary>Forgets what has not begun and waits for what has: afterwards nothing old is done any more.</summary>
    public void Drop()
    {
        lock (waiting) waiting.Clear();
        lock (working) { }
    }

    private void WorkThrough()
    {
        while (true)
        {
            lock (working)
            {
                (Action Work, Action<Exception>? Failed) next;
                lock (waiting)
                {
                    if (!waiting.TryDequeue(out next))
                    {
                        isRunning = false;
                        return;
                    }
                }
                try { next.Work(); }
                catch (Exception exception)
                {
                    MainThread.Post(() =>
                    {
                        if (next.Failed is { } failed) failed(exception);
                        else KamoLogger.LogException(exception);
                    });
                }
            }
        }
    }
}
