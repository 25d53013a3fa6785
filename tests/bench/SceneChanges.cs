using System.Diagnostics;
using System.Text.Json;
using KamoKIDS.AssetDeliveryPackage;

namespace Bench;

/// <summary>Goes from the title to a room with princesses and toys and back five times: the cover must move evenly and not hide the game for long, and nothing of a scene may stay behind.</summary>
public sealed class SceneChanges : IRow
{
    private const double SLOWEST_MS = 33, WAIT = 0.5, GROWTH = 1.05;
    /// <summary>Seconds that the cover takes to close.</summary>
    private const double CLOSING = 1, CLOSING_BY_BACK_KEY = 1.15;

    public string Name => "ten scene changes";

    public bool Measure()
    {
        (List<JsonElement> stats, double wait) = Play();
        double slowest = stats.Max(static change => change.GetProperty("slowestMs").GetDouble());
        // the presents of the first visit make the room wider, which shows more of its background from the second on
        double Growth(string of) => stats[^1].GetProperty(of).GetDouble() / stats[3].GetProperty(of).GetDouble();
        double growth = Math.Max(Growth("textureBytes"), Math.Max(Growth("objects"), Growth("heapBytes")));
        bool isWithin = slowest <= SLOWEST_MS && wait <= WAIT && growth <= GROWTH;
        Console.WriteLine(FormattableString.Invariant($"{(isWithin ? "ok      " : "TOO MUCH")} {Name,-50} {slowest,7:0.000} ms of {SLOWEST_MS:0} at the slowest frame, {wait:0.00} s of {WAIT:0.0} from the closed cover to the new scene, {growth:0.000} of {GROWTH:0.0##} times the memory"));
        return isWithin;
    }

    /// <summary>What the frames behind the cover cost, for each change, and how long the closed cover waited for the next scene at most.</summary>
    private static (List<JsonElement> Stats, double Wait) Play()
    {
        string program = Waiting.Program, data = Path.Combine(Path.GetTempPath(), "crownlings-bench"), log = Path.GetTempFileName();
        using Process game = Process.Start(new ProcessStartInfo("dotnet", [program, "--data", data, "--scene", nameof(Scenes.IntroScene), "--services", "none", "--window", "320x180", "--log", log, "--script", "-"])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        game.ErrorDataReceived += static (_, _) => { };
        game.BeginErrorReadLine();
        game.StandardInput.WriteLine("household 8\nuntil scene IntroScene within 30");
        for (int i = 0; i < 10; i++)
            game.StandardInput.WriteLine($"""
                {(i % 2 == 0 ? "tap PlayButton" : "back")}
                until SceneTransition.SceneTransitionController.SceneLoadInProgress == true within 10
                print stats
                until scene {(i % 2 == 0 ? nameof(Scenes.MainRoom) : nameof(Scenes.IntroScene))} within 10
                print stats
                """);
        game.StandardInput.Close();
        string[] lines = game.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
        game.WaitForExit();
        JsonElement[] events = [.. File.ReadLines(log).Select(static line => JsonElement.Parse(line))];
        File.Delete(log);
        double[] covers = [.. Times("sound", "cover-1")], arrivals = [.. Times("scene", nameof(Scenes.IntroScene), nameof(Scenes.MainRoom))];
        // the first cover is the way to the title, and the first visit to the room also shows the popup that brings its bundle
        double wait = Enumerable.Range(1, 10).Max(i => arrivals[i] - covers[i] - (i % 2 == 0 ? CLOSING_BY_BACK_KEY : CLOSING) - (i == 1 ? AssetLoaderPopup.FAKE_LOAD_TIME : 0));
        return ([.. lines.Where(static (_, i) => i % 2 == 1).Select(static line => JsonElement.Parse(line))], wait);

        IEnumerable<double> Times(string kind, params string[] names) => events
            .Where(one => one.GetProperty("kind").GetString() == kind && names.Contains(one.GetProperty("name").GetString()) && !(one.TryGetProperty("phase", out JsonElement phase) && phase.GetString() == "left"))
            .Select(static one => one.GetProperty("t").GetDouble());
    }
}
