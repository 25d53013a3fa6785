namespace KamoKIDS;

/// <summary>Writes files beside the game: one at a time, in the order asked for, none left out.</summary>
internal sealed class WriteQueue
{
    private readonly Queue<(Action Write, Action<Exception> Failed)> waiting = [];
    private readonly Lock writing = new();
    private bool isRunning;

    public bool IsEmpty
    {
        get { lock (waiting) return !isRunning; }
    }

    /// <param name="failed">Called on the main thread.</param>
    public void Add(Action write, Action<Exception> failed)
    {
        lock (waiting)
        {
            waiting.Enqueue((write, failed));
            if (isRunning) return;
            isRunning = true;
        }
        MainThread.RunBeside(WriteAll);
    }

    /// <summary>Forgets what has not begun and waits for what has: afterwards nothing old is written any more.</summary>
    public void Drop()
    {
        lock (waiting) waiting.Clear();
        lock (writing) { }
    }

    private void WriteAll()
    {
        while (true)
        {
            lock (writing)
            {
                (Action Write, Action<Exception> Failed) next;
                lock (waiting)
                {
                    if (!waiting.TryDequeue(out next))
                    {
                        isRunning = false;
                        return;
                    }
                }
                try { next.Write(); }
                catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
                {
                    MainThread.Post(() => next.Failed(exception));
                }
            }
        }
    }
}
