using System.Text.Json;
using Tests;

namespace Bench;

/// <summary>A level of a mini-game, played by somebody who sees what comes: what its frames cost, and that none of them makes it stumble.</summary>
/// <param name="Enter">Comes to the level, twice in a play: by the second time all code is compiled.</param>
/// <param name="Play">Plays it to its end.</param>
public sealed record PlayedLevel(string Name, Func<GamePlay> Enter, Action<GamePlay> Play) : IRow
{
    private const double MEDIAN = 2, SLOWEST = 8;

    public static IEnumerable<IRow> Rows =>
    [
        new PlayedLevel("a level of the runner", static () => new RunnerPlay(set: 2, level: 8).Game, static game => new RunnerPlay(game).Finish()),
        new PlayedLevel("a climb of the jumper", static () => new JumperPlay(level: 9, platformKinds: 3).Game, static game => new JumperPlay(game).Follow(100)),
    ];

    public Measured Measure()
    {
        using GamePlay game = Enter();
        string scene = SceneTree.Active.Name;
        Play(game);
        game.Do("go MainRoom");
        game.Do("until scene MainRoom within 30");
        game.Do($"go {scene}");
        game.Do($"until scene {scene} within 30");
        game.Wait(1);
        game.Print("stats");
        Play(game);
        JsonElement stats = game.Print("stats");
        (double median, double slowest, long bytes) = (stats.GetProperty("medianMs").GetDouble(), stats.GetProperty("slowestMs").GetDouble(), stats.GetProperty("p95AllocatedBytes").GetInt64());
        return new Measured(median <= MEDIAN && slowest <= SLOWEST, bytes == 0,
            $"{median,7:0.000} ms of {MEDIAN:0.0##}, {slowest:0.0} ms of {SLOWEST:0.0} at the slowest, {bytes} bytes in 95 of 100 frames, {stats.GetProperty("allocatedBytes")} on average with those that save something");
    }
}
