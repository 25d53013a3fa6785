/*
 * Times things that happen once and are waited for, in seconds rather than in milliseconds a
 * frame. Measure runs Do a single time and compares its answer with Limit; Do holds its own clock,
 * so it decides what counts.
 */
using System.Diagnostics;
using Tests;

namespace Bench;

/// <summary>Something that somebody waits for.</summary>
/// <param name="Limit">Seconds.</param>
/// <param name="Do">Does it once and answers how long it took.</param>
public sealed record Waiting(string Name, double Limit, Func<double> Do) : IRow
{
    public static IEnumerable<Waiting> Rows =>
    [
        new("from the start to the end of the first frame", 0.75, Start),
        new("a stepped minute in the meadow", 1, static () =>
        {
            using GamePlay play = GamePlay.Start(scene: "Meadow");
            // The clock starts after the play has begun, so loading the meadow is not counted.
            Stopwatch watch = Stopwatch.StartNew();
            play.Wait(60);
            return watch.Elapsed.TotalSeconds;
        }),
    ];

    /// <summary>The game as players start it.</summary>
    public static string Program => Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../../../app/bin/Release/net10.0/Crownlings.dll"));

    /// <summary>
    /// Memory is not judged here, so a row that is too slow may be measured again.
    /// </summary>
    public Measured Measure()
    {
        double seconds = Do();
        return new Measured(seconds <= Limit, true, $"{seconds,7:0.000#} s of {Limit:0.0###}");
    }

    private static double Start()
    {
        // The folder has a fixed name and is left in place, so later runs start with what earlier
        // ones saved.
        string program = Program, data = Path.Combine(Path.GetTempPath(), "crownlings-bench");
        Stopwatch watch = Stopwatch.StartNew();
        using Process game = Process.Start(new ProcessStartInfo("dotnet", [program, "--data", data, "--script", "-"])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
        })!;
        game.StandardInput.WriteLine("frames 1\nprint scene");
        game.StandardInput.Close();
        // The scene's name is printed after one frame, and that line stops the clock; the exit is
        // waited for but not counted.
        game.StandardOutput.ReadLine();
        double seconds = watch.Elapsed.TotalSeconds;
        game.WaitForExit();
        return seconds;
    }
}
