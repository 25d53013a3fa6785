using System.Diagnostics;

namespace Bench;

/// <summary>Something that happens once a frame, with the time it may take. It must allocate nothing.</summary>
/// <param name="Limit">Milliseconds of one core, at the median of the calmest stretch: others may use the machine too.</param>
/// <param name="Prepare">Makes what is needed and returns the work of a frame.</param>
public sealed record Row(string Name, double Limit, Func<Action> Prepare) : IRow
{
    private const int FRAMES = 2000, ROUNDS = 10, STRETCH = 100;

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
        double[] times = new double[STRETCH];
        double median = double.MaxValue;
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < FRAMES; i += STRETCH)
        {
            for (int j = 0; j < STRETCH; j++)
            {
                long start = Stopwatch.GetTimestamp();
                frame();
                times[j] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            }
            Array.Sort(times);
            median = Math.Min(median, times[STRETCH / 2]);
        }
        long bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / FRAMES;
        return new Measured(median <= Limit, bytes == 0, $"{median,7:0.000} ms of {Limit:0.0##}, {bytes} bytes a frame");
    }
}
