using System.Diagnostics;
using System.Text.Json;

namespace Bench;

/// <summary>Goes from the title to the main room and back five times: the cover must move evenly, and nothing of a scene may stay behind.</summary>
public sealed class SceneChanges : IRow
{
    private const double SLOWEST_MS = 33, GROWTH = 1.05;

    public string Name => "ten scene changes";

    public bool Measure()
    {
        List<JsonElement> stats = Play();
        double slowest = stats.Max(static change => change.GetProperty("slowestMs").GetDouble());
        double Growth(string of) => stats[^1].GetProperty(of).GetDouble() / stats[1].GetProperty(of).GetDouble();
        double growth = Math.Max(Growth("textureBytes"), Math.Max(Growth("objects"), Growth("heapBytes")));
        bool isWithin = slowest <= SLOWEST_MS && growth <= GROWTH;
        Console.WriteLine(FormattableString.Invariant($"{(isWithin ? "ok      " : "TOO MUCH")} {Name,-50} {slowest,7:0.000} ms of {SLOWEST_MS:0} at the slowest frame, {growth:0.000} of {GROWTH:0.0##} times the memory"));
        return isWithin;
    }

    /// <summary>What the frames behind the cover cost, for each change.</summary>
    private static List<JsonElement> Play()
    {
        string program = Waiting.Program, data = Path.Combine(Path.GetTempPath(), "crownlings-bench");
        using Process game = Process.Start(new ProcessStartInfo("dotnet", [program, "--data", data, "--scene", nameof(Scenes.IntroScene), "--services", "none", "--window", "320x180", "--script", "-"])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        game.ErrorDataReceived += static (_, _) => { };
        game.BeginErrorReadLine();
        game.StandardInput.WriteLine("until scene IntroScene within 30");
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
        return [.. lines.Where(static (_, i) => i % 2 == 1).Select(static line => JsonElement.Parse(line))];
    }
}
