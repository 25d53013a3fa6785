using System.Diagnostics;

namespace Bench;

/// <summary>Something that happens once a frame, with the time it may take. It must allocate nothing.</summary>
/// <param name="Limit">Milliseconds of one core, on average.</param>
/// <param name="Prepare">Makes what is needed and returns the work of a frame.</param>
public sealed record Row(string Name, double Limit, Func<Action> Prepare) : IRow
{
    private const int FRAMES = 2000, ROUNDS = 10;

    /// <summary>The least that each frame has taken so far: it does the same whenever it is measured, but others may use the machine too.</summary>
    private readonly double[] times = [.. Enumerable.Repeat(double.MaxValue, FRAMES)];

    public Measured Measure()
    {
        Run.Begin(new RunOptions { IsStepped = true });
        Action frame = Prepare();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: true, compacting: true); // or its objects lie scattered in what earlier rows left
        for (int round = 0; round < ROUNDS; round++) // until all of it is compiled at its best
        {
            for (int i = 0; i < FRAMES / ROUNDS; i++) frame();
            Thread.Sleep(150);
        }
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < FRAMES; i++)
        {
            long start = Stopwatch.GetTimestamp();
            frame();
            times[i] = Math.Min(times[i], Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        long bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / FRAMES;
        double average = times.Average();
        return new Measured(average <= Limit, bytes == 0, $"{average,7:0.000} ms of {Limit:0.0##}, {bytes} bytes a frame");
    }
}
