namespace ContentBuild;

/// <summary>Says how far long work is, from its third second on.</summary>
internal sealed class Progress : IDisposable
{
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(3);

    private readonly System.Threading.Timer timer; // the game has a Timer of its own
    private int done;

    public Progress(string what, int all) => timer = new(_ => Console.WriteLine($"{what}: {done} of {all}"), null, patience, patience);

    public void Add() => Interlocked.Increment(ref done);

    public void Dispose() => timer.Dispose();
}
