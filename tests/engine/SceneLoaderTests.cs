/*
 * Checks when scenes are built, shown, unloaded and forgotten. Define registers a scene whose
 * Tellers write their life steps into one shared list, so the order across objects can be compared
 * as a whole. Requests to SceneLoader take effect during a later Step, so the tests ask first,
 * step, then read the list.
 */
using System.Runtime.CompilerServices;

namespace Tests;

public sealed class SceneLoaderTests
{
    private readonly List<string> told = [];

    public sealed class Teller : Component
    {
        public string then = "";
        public List<string> told = [];

        public override void OnCreated()
        {
            told.Add($"{Name} created");
            // Asks for another scene in the middle of creation, to show that the current one is
            // still completed before the change.
            if (then.Length > 0) SceneLoader.Load(then);
        }

        public override void OnEnabled() => told.Add($"{Name} enabled");
        public override void OnStarted() => told.Add($"{Name} started");
        public override void OnDestroyed() => told.Add($"{Name} destroyed");
    }

    private void Define(string scene, params string[] names) => SceneLoader.Define(scene, () =>
        [.. names.Select(name =>
        {
            SceneObject made = SceneObject.Draft(name);
            // Every Teller gets the test's own list; the object called Link also asks for Garden
            // when it is created.
            made.AddComponent(new Teller { told = told, then = name == "Link" ? "Garden" : "" });
            return made;
        })]);

    private static void Step()
    {
        GameLoop.Step(1 / 60.0);
        GameLoop.End();
    }

    [Fact]
    public void Scenes_change_between_frames_and_create_everything_before_they_enable_anything()
    {
        Run.Begin(new RunOptions { IsStepped = true });
        told.Clear();
        Define("Door", "Link", "Mat");
        Define("Garden", "Tree");
        Define("Rain", "Cloud");
        SceneLoader.Loaded += (scene, isAdditive) => told.Add($"{scene} {(isAdditive ? "added" : "loaded")}");

        SceneLoader.Load("Door");
        // Load just notes the request; nothing is built until the next frame.
        Assert.Empty(told);
        Step();
        Assert.Equal(["Link created", "Mat created", "Link enabled", "Mat enabled", "Door loaded", "Link started", "Mat started"], told);

        told.Clear();
        Step(); // the load that Link's creation asked for
        Assert.Equal(["Link destroyed", "Mat destroyed", "Tree created", "Tree enabled", "Garden loaded", "Tree started"], told);

        told.Clear();
        SceneOperation rain = SceneLoader.LoadInBackground("Rain", isAdditive: true, mayActivate: false);
        // However many frames pass, a scene that may not activate waits at 0.9 and creates
        // nothing.
        for (int i = 0; i < 10; i++) Step();
        Assert.Equal((0.9f, false), (rain.Progress, rain.IsDone));
        Assert.Empty(told);
        rain.MayActivate = true;
        Step();
        // An added scene doesn't become the active one, so Garden keeps that place.
        Assert.Equal((1f, true, "Garden"), (rain.Progress, rain.IsDone, SceneTree.Active.Name));
        Assert.Equal(["Cloud created", "Cloud enabled", "Rain added", "Cloud started"], told);

        told.Clear();
        // A name that was never defined still finishes its operation, with a null Scene, and
        // leaves the active scene alone.
        SceneOperation missing = SceneLoader.Load("Nowhere");
        SceneLoader.Unload(rain.Scene!);
        Step();
        Assert.True(missing.IsDone);
        Assert.Null(missing.Scene);
        Assert.Equal(["Cloud destroyed"], told);
        Assert.Equal("Garden", SceneTree.Active.Name);
    }

    [Fact]
    public void A_prepared_scene_that_nobody_wants_any_more_never_appears()
    {
        Run.Begin(new RunOptions { IsStepped = true });
        told.Clear();
        Define("Garden", "Tree");
        SceneOperation garden = SceneLoader.LoadInBackground("Garden", mayActivate: false);
        for (int i = 0; i < 3; i++) Step();
        garden.Cancel();
        // Permission after the cancelling must change nothing: the operation ends as done, without
        // a scene, and no Teller speaks.
        garden.MayActivate = true;
        Step();
        Assert.Equal((true, null), (garden.IsDone, garden.Scene));
        Assert.Empty(told);
    }

    [Fact]
    public void Without_a_window_too_a_scene_that_was_left_is_forgotten()
    {
        Run.Begin(new RunOptions { IsStepped = true });
        SceneLoader.Define("Garden", static () => [Seen()]);
        WeakReference left = Visit();
        // The second visit replaces the first scene, so the renderer from the first should have no
        // owner left.
        Visit();
        // A few whole frames, drawing included, give the engine time to drop references it still
        // keeps from the earlier scene.
        for (int i = 0; i < 3; i++) Draw();
        GC.Collect();
        Assert.False(left.IsAlive);

        // Not inlined, so that no strong reference to the renderer remains in the test's frame;
        // one would keep it alive through the collection.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference Visit()
        {
            SceneLoader.Load("Garden");
            Draw();
            return new WeakReference(SceneObject.FindFirst<SpriteRenderer>());
        }

        static SceneObject Seen()
        {
            SceneObject made = SceneObject.Draft("Tree");
            made.AddComponent<SpriteRenderer>();
            return made;
        }

        static void Draw()
        {
            GameLoop.Step(1 / 60.0);
            Drawing.DrawFrame();
            GameLoop.End();
        }
    }
}
