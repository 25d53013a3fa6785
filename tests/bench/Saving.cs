/*
 * Checks two promises about saved data: that Save is quick on the game's own thread, and that a
 * killed game loses no more than LOSS seconds. Rows offers the first as a benchmark, with Save as
 * the work that Waiting measures. KillOften does the second: it starts the game over and over on
 * one data folder, kills it while it saves rising numbers, then opens the same folder in this
 * process and compares the number found with those the game had printed.
 */
using System.Diagnostics;
using System.Globalization;
using KamoKIDS;
using Tests;
using SdkRoot = KamoKIDS.KamoKIDS;

namespace Bench;

/// <summary>What the child did is never lost, and keeping it is never felt.</summary>
internal static class Saving
{
    private const int VALUES = 400, SAVES = 200;
    /// <summary>Seconds that a killed game may lose.</summary>
    private const double LOSS = 2;

    /// <summary>
    /// The limit is in seconds, so a save may take half a millisecond.
    /// </summary>
    public static IEnumerable<IRow> Rows => [new Waiting($"saving {VALUES} values, on the game's own thread", 0.0005, Save)];

    /// <summary>The longest of many but the very slowest, in which the machine did something else.</summary>
    private static double Save()
    {
        using GamePlay play = GamePlay.Start(begin: static () => new SceneObject("KamoKIDS").AddComponent<SdkRoot>());
        for (int i = 0; i < VALUES; i++) SavedData.SetJSON($"princess_{i}", $$"""{"kind":{{i}},"name":"Żaneta","clothes":[1,2,3,4,5,6,7,8]}""");
        List<double> times = [];
        for (int i = 0; i < SAVES; i++)
        {
            // A value changes before each save, so that there is something new to keep. The frame
            // that follows is stepped outside the timed span.
            SavedData.SetInt("coins", i);
            long start = Stopwatch.GetTimestamp();
            SavedData.Save();
            times.Add(Stopwatch.GetElapsedTime(start).TotalSeconds);
            play.Step();
        }
        // With 200 saves this is index 196 of the sorted times, so the three slowest are left out.
        return times.Order().ElementAt(SAVES * 98 / 100);
    }

    /// <summary>Kills the game again and again while it saves, and looks at what the next start finds.</summary>
    public static bool KillOften(int times)
    {
        // The folder outlives the rounds: each start goes on from what the one before has left.
        string data = Directory.CreateTempSubdirectory("crownlings-kill-").FullName, script = Path.Combine(data, "save.play");
        Random chance = new(1);
        string player = "";
        int last = 0, bad = 0;
        for (int i = 1; i <= times; i++)
        {
            // Numbers go on after the last one found, so a greater number is a later save in every
            // round.
            File.WriteAllLines(script, ["until object KamoKIDS within 20", .. Enumerable.Range(last + 1, 1000).Select(static number => $"save tick {number}\nprint saved tick\nframes 2")]);
            using Process game = Start(data, script);
            Stopwatch watch = new();
            _ = game.StandardError.ReadToEndAsync();
            List<(double At, int Number)> ticks = [];
            double end = 0;
            while (game.StandardOutput.ReadLine() is { } line)
            {
                // The clock starts at the first printed tick, not at the start of the process, and
                // the kill comes 0.2 to 3.7 seconds later.
                if (!watch.IsRunning) (watch, end) = (Stopwatch.StartNew(), 0.2 + chance.NextDouble() * 3.5);
                ticks.Add((watch.Elapsed.TotalSeconds, int.Parse(line.Trim('"'), CultureInfo.InvariantCulture)));
                if (watch.Elapsed.TotalSeconds < end) continue;
                game.Kill();
                break;
            }
            game.WaitForExit();
            double killed = watch.Elapsed.TotalSeconds;
            // Killed at 3.0 seconds, the game must have kept the ticks printed before 1.0. If
            // there are none that old, it must still have what the last round found.
            int expected = ticks.Where(tick => tick.At < killed - LOSS).Select(static tick => tick.Number).DefaultIfEmpty(last).Max();

            using GamePlay next = GamePlay.Start(data: data, begin: static () => new SceneObject("KamoKIDS").AddComponent<SdkRoot>());
            int found = SavedData.GetInt("tick", 0);
            // The first round sets the player id that later rounds must find again; a changed one
            // counts as a loss, too.
            if (player.Length == 0) player = SavedData.player_id;
            if (found >= expected && SavedData.player_id == player) { last = found; continue; }
            bad++;
            System.Console.WriteLine($"{i}: found {found} of at least {expected}, player {SavedData.player_id}");
            // Going on from what was found keeps one loss from being counted again in the next
            // round.
            last = found;
        }
        System.Console.WriteLine($"{(bad == 0 ? "ok      " : "TOO MUCH")} killed {times} times while saving: {bad} losses");
        Directory.Delete(data, recursive: true);
        return bad == 0;
    }

    private static Process Start(string data, string script) => Process.Start(new ProcessStartInfo("dotnet",
        [typeof(Crownlings.Startup).Assembly.Location, "--window", "none", "--services", "none", "--data", data, "--scene", "Meadow", "--script", script])
    {
        RedirectStandardOutput = true,
        RedirectStandardError = true,
    })!;
}
