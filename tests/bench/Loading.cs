/*
 * Times how long one large scene takes to replace another. ChangeScene writes the scene as JSON,
 * builds it and defines it under a name before the watch starts, then loads it five times and
 * returns the last time.
 */
using System.Diagnostics;

namespace Bench;

/// <summary>What happens while a cover hides the game: scenes come and go.</summary>
public static class Loading
{
    public static IEnumerable<Waiting> Rows => [new("a scene of 5,000 objects in place of another", 0.05, ChangeScene)];

    /// <summary>
    /// The component and its fields are found by name, so "Grower", "size" and "target" must match
    /// the class below. Replacing "Thing" changes the name and the target together: Thing 7 points
    /// to itself.
    /// </summary>
    private const string THING = """{"name": "Thing", "at": [1, 2, 3], "scale": 2, "SpriteRenderer": {"color": "#FF8800", "sortingOrder": 3}, "Grower": {"size": 2, "target": "Thing"}}""";

    public sealed class Grower : Component
    {
        public float size;
        public Transform target = null!;
    }

    private static double ChangeScene()
    {
        string things = string.Join(',', Enumerable.Range(0, 49).Select(static i => THING.Replace("Thing", $"Thing {i}")));
        // 100 groups with 49 children each make 100 times 50, or 5,000 objects.
        string groups = string.Join(',', Enumerable.Range(0, 100).Select(i => $"{{\"name\": \"Group {i}\", \"children\": [{things}]}}"));
        SceneData scene = new(SceneWriter.Build("Large.scene", $"[{groups}]", static _ => null, new NoAssets()).Built);
        Run.Begin(new RunOptions { IsStepped = true });
        SceneLoader.Define("Large", () => scene.Make());
        double seconds = 0;
        // Each round overwrites the seconds, so the early ones, which also pay for compiling the
        // code, do not count.
        for (int i = 0; i < 5; i++) // the last one leaves a scene of the same size
        {
            Stopwatch watch = Stopwatch.StartNew();
            SceneLoader.Load("Large");
            GameLoop.Step(Clock.FIXED_STEP);
            GameLoop.End();
            seconds = watch.Elapsed.TotalSeconds;
        }
        return seconds;
    }

    /// <summary>
    /// Empty answers are enough, because the scene's text names neither an asset nor a template.
    /// </summary>
    private sealed class NoAssets : IAssetNames
    {
        public IReadOnlySet<string> Of(Type type) => new HashSet<string>();
        public IReadOnlyList<Type> ComponentsOf(string template) => [];
    }
}
