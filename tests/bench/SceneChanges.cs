using System.Diagnostics;
using System.Text.Json;
using KamoKIDS.AssetDeliveryPackage;

namespace Bench;

/// <summary>
/// Starts a new game with the logo and goes from the title to one scene after the other: the cover must move evenly from the moment
/// it begins to close until it is open again, it must not hide the game for long, and nothing of a scene may stay behind.
/// </summary>
/// <param name="Household">Script lines that fill the castle.</param>
public sealed record SceneChanges(string Name, string Household, Scenes[] Way) : IRow
{
    private const double SLOWEST_MS = 33, WAIT = 0.5, GROWTH = 1.05;
    /// <summary>Seconds that the cover takes to close.</summary>
    private const double CLOSING = 1;

    private static readonly Scenes[] thereAndBack = [Scenes.MainRoom, Scenes.IntroScene], nextDoor = [Scenes.MainRoom, Scenes.SecondRoom];

    public static IEnumerable<IRow> Rows =>
    [
        new SceneChanges("scene changes: to the first egg", "", [Scenes.MainRoom]),
        new SceneChanges("scene changes: ten, with eight princesses", "household 8", [.. Enumerable.Repeat(thereAndBack, 5).SelectMany(static way => way)]),
        new SceneChanges("scene changes: ten, to the next room and back", "household 8", [.. Enumerable.Repeat(nextDoor, 5).SelectMany(static way => way)]),
        new SceneChanges("scene changes: everywhere, with everybody", "household 37\ntoys 99",
            [.. Enum.GetValues<Scenes>().Where(static scene => scene > Scenes.KamoKIDSIntro && scene != Scenes.LoadingScene)]),
    ];

    public Measured? Measure()
    {
        if (Play() is not var (stats, events)) return null;
        double slowest = stats.Max(static change => change.GetProperty("slowestMs").GetDouble()), wait = Waits(events).Max(), growth = GrowthOf(stats);
        string memory = growth > 0 ? FormattableString.Invariant($", {growth:0.000} of {GROWTH:0.0##} times the memory") : "";
        return new Measured(slowest <= SLOWEST_MS && wait <= WAIT, growth <= GROWTH,
            $"{slowest,7:0.000} ms of {SLOWEST_MS:0} at the slowest frame, {wait:0.00} s of {WAIT:0.0} from the closed cover to the new scene{memory}");
    }

    /// <summary>
    /// The last scene against its second visit, or 0 without a third: the presents of the first visit make the room wider, which
    /// shows more of its background from then on.
    /// </summary>
    private double GrowthOf(JsonElement[] stats)
    {
        JsonElement[] visits = [.. stats.Where((_, i) => Way[i] == Way[^1])];
        return visits.Length < 3 ? 0 : ((string[])["textureBytes", "objects", "heapBytes"]).Max(of => visits[^1].GetProperty(of).GetDouble() / visits[1].GetProperty(of).GetDouble());
    }

    /// <summary>For each change, the seconds from the closed cover to the scene, besides those of the popup that brings a bundle.</summary>
    private static IEnumerable<double> Waits(JsonElement[] events)
    {
        double? closed = null;
        foreach (JsonElement one in events)
        {
            double time = one.GetProperty("t").GetDouble();
            if (Is(one, "name", "cover-1")) closed = time + CLOSING;
            else if (Is(one, "text", "AssetLoaderPopup::Init")) closed += AssetLoaderPopup.FAKE_LOAD_TIME;
            else if (closed is { } since && Is(one, "phase", "loaded") && !Is(one, "name", nameof(Scenes.LoadingScene))) yield return time - since;
        }

        static bool Is(JsonElement one, string member, string value) => one.TryGetProperty(member, out JsonElement found) && found.ValueEquals(value);
    }

    /// <summary>What the frames of each change cost, and the event log; nothing if the play fails.</summary>
    private (JsonElement[] Stats, JsonElement[] Events)? Play()
    {
        string data = Directory.CreateTempSubdirectory("crownlings-bench-").FullName, log = Path.Combine(data, "events.log");
        using Process game = Process.Start(new ProcessStartInfo("dotnet", [Waiting.Program, "--data", data, "--services", "none", "--window", "320x180", "--log", log, "--script", "-"])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        _ = game.StandardError.ReadToEndAsync();
        game.StandardInput.WriteLine($"{Household}\nuntil scene IntroScene within 30\nprint stats");
        foreach (Scenes scene in Way) game.StandardInput.WriteLine($"go {scene}\nuntil scene {scene} within 10\nprint stats");
        game.StandardInput.Close();
        string[] lines = game.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
        game.WaitForExit();
        JsonElement[] events = [.. File.ReadLines(log).Select(static line => JsonElement.Parse(line))];
        Directory.Delete(data, recursive: true);
        return game.ExitCode == 0 ? ([.. lines.Skip(1).Select(static line => JsonElement.Parse(line))], events) : null;
    }
}
