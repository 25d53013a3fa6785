/*
 * Plays a scene in a process of its own and judges the frame figures that the game itself reports.
 * Measure starts the built game on an empty data folder, hands it the script through standard
 * input and reads its output to the end. The last line printed is a JSON object, whose numbers are
 * held against Median and Slowest. A game that exits with an error gives null instead of figures.
 */
using System.Diagnostics;
using System.Text.Json;

namespace Bench;

/// <summary>A scene played in a window as the player sees it: what a frame's own work takes there.</summary>
/// <param name="Script">Ends with the second of two <c>print stats</c>, between which is measured.</param>
/// <param name="Median">Milliseconds.</param>
/// <param name="Slowest">Milliseconds that 99 of 100 frames may take at most.</param>
public sealed record PlayedScene(string Name, string Scene, string Script, double Median, double Slowest) : IRow
{
    public static IEnumerable<IRow> Rows =>
    [
        new PlayedScene("the main room with 20 princesses", "MainRoom", "household 20\nuntil scene MainRoom within 30\nwait 15\nprint stats\nwait 20\nprint stats", 4, 8),
        new PlayedScene("a birthday with 20 princesses, from the cake to the last balloon", "MainRoom", "household 20\nuntil scene MainRoom within 30\nwait 15\nprint stats\nbirthday 2\nwait 45\nprint stats", 5, 12),
    ];

    public Measured? Measure()
    {
        // The new folder keeps saved data of other runs out of the figures; it is deleted once the
        // game has exited.
        string program = typeof(Crownlings.Startup).Assembly.Location, data = Directory.CreateTempSubdirectory("crownlings-bench-").FullName;
        using Process game = Process.Start(new ProcessStartInfo("dotnet", [program, "--data", data, "--scene", Scene, "--services", "none", "--seed", "1", "--script", "-"])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        // Errors are read along and dropped: if nobody emptied that pipe, a game that fills it
        // would stall, and the wait for its output would never end.
        _ = game.StandardError.ReadToEndAsync();
        game.StandardInput.WriteLine(Script);
        game.StandardInput.Close();
        // The first print stats only begins the span, so the last line is the one that counts. No
        // output at all becomes "{}".
        string last = game.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries).LastOrDefault("{}");
        game.WaitForExit();
        Directory.Delete(data, recursive: true);
        if (game.ExitCode != 0) return null;
        JsonElement stats = JsonElement.Parse(last);
        (double median, double slowest, long bytes) = (stats.GetProperty("medianMs").GetDouble(), stats.GetProperty("p99Ms").GetDouble(), stats.GetProperty("p95AllocatedBytes").GetInt64());
        // The first answer is about time, the second about memory. A median of 4.2 ms against 4 is
        // only too slow and may be measured again; a single allocated byte is final.
        return new Measured(median <= Median && slowest <= Slowest, bytes == 0,
            $"{median,7:0.000} ms of {Median:0.0##}, {slowest:0.0} ms of {Slowest:0.0} at the 99th percentile, {bytes} bytes in 95 of 100 frames, {stats.GetProperty("allocatedBytes")} on average with those that save or check something");
    }
}
