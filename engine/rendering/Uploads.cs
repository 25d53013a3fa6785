namespace Engine;

/// <summary>
/// Brings every picture that is loaded to the graphics card, whether it is drawn yet or not: several are unpacked at the same time,
/// and each frame hands over as much as its share reaches.
/// </summary>
internal static class Uploads
{
    /// <summary>Pixels that are being unpacked or wait for the card. The memory of those that arrive serves the next.</summary>
    private const int MOST_UNDER_WAY = 8 << 20;

    private sealed class State
    {
        public readonly Queue<Upload> Waiting = [], Begun = [];
        public int UnderWay;
    }

    private static readonly PerRun<State> state = new();

    /// <summary>Some pictures have not arrived yet.</summary>
    public static bool IsBusy => state.Value.Waiting.Count + state.Value.Begun.Count > 0;

    /// <summary>From any thread.</summary>
    public static void Add(Upload upload)
    {
        if (MainThread.IsCurrent) state.Value.Waiting.Enqueue(upload);
        else MainThread.Post(() => Add(upload));
    }

    /// <summary>Once a frame, after everything that cannot wait.</summary>
    public static void GoOn()
    {
        State now = state.Value;
        while (now.Begun.TryPeek(out Upload? first) && !first.IsWorking)
        {
            first.Send(isAtOnce: false);
            if (!first.IsOver) break;
            first.Release();
            now.UnderWay -= now.Begun.Dequeue().PixelCount;
        }
        while (now.UnderWay < MOST_UNDER_WAY && now.Waiting.TryDequeue(out Upload? next))
        {
            next.Begin();
            now.UnderWay += next.PixelCount;
            now.Begun.Enqueue(next);
        }
    }
}
