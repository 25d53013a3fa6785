/*
 * Plays small scenes through GamePlay and compares the log with the exact order in which a
 * component's callbacks have to come. Witness writes a line for each callback, Draft builds the
 * objects it sits on, and Told joins the lines logged so far and empties the list, so an assertion
 * sees just what came since the last call. A test starts a play, steps it or gives it commands,
 * and reads the log after each stretch. A frame lasts 0.02 s and holds one fixed step.
 */
namespace Tests;

public class LifeTests
{
    /// <summary>Tells of every step it gets.</summary>
    private class Witness : Component
    {
        /// <summary>
        /// Runs after the "frame" line is written, so whatever it logs stands behind that line.
        /// </summary>
        public Action<Witness>? onFrame;

        public override void OnCreated()
        {
            Say("created");
            // Surviving also changes its place: Lasting is enabled after Child but started and
            // stepped before Parent.
            if (Name == "Lasting") Object.SurviveScenes();
        }

        public override void OnEnabled() => Say("enabled");
        public override void OnStarted() => Say("started");
        public override void OnFixedStep() => Say("fixed step");
        public override void OnFrame()
        {
            Say("frame");
            onFrame?.Invoke(this);
        }

        public override void OnLateFrame() => Say("late frame");
        public override void OnDisabled() => Say("disabled");
        public override void OnDestroyed() => Say("destroyed");
        public override void OnPaused(bool isPaused) => Say(isPaused ? "paused" : "resumed");
        public override void OnFocused(bool hasFocus) => Say(hasFocus ? "focused" : "unfocused");
        public override void OnQuitting() => Say("quitting");

        protected void Say(string what) => Log.Info($"{Name} {what}");
    }

    /// <summary>
    /// The order outranks the place in the scene: Early stands last in Morning's list and is still
    /// created first.
    /// </summary>
    [StepOrder(-10)]
    private sealed class EarlyWitness : Witness;

    /// <summary>
    /// Serves in three lists of the game loop; the logged name tells which of them ran.
    /// </summary>
    private sealed class System(string name) : IFrameSystem
    {
        public int Order => 0;
        public void Step() => Log.Info(name);
    }

    /// <summary>Plays in frames of one fixed step each.</summary>
    private static GamePlay Play(Action begin) => GamePlay.Start(framesPerSecond: 50, begin: begin);

    private static string Told(GamePlay play)
    {
        string told = string.Join(", ", play.Messages.Select(line => line.Text));
        play.Messages.Clear();
        return told;
    }

    /// <summary>
    /// A draft runs no callbacks yet. They wait until its scene comes alive, or Parent, drafted
    /// first, would log "created" before Early.
    /// </summary>
    private static SceneObject Draft<T>(string name, Action<Witness>? onFrame = null, Transform? parent = null) where T : Witness, new()
    {
        SceneObject thing = SceneObject.Draft(name);
        thing.AddComponent<T>().onFrame = onFrame;
        // Child alone is given a parent; for the others IsAlive is asked of null and has to answer
        // false.
        if (parent.IsAlive) thing.Transform.SetParent(parent);
        return thing;
    }

    [Fact]
    public void Every_step_has_its_place_over_two_scenes()
    {
        using GamePlay play = Play(static () =>
        {
            GameLoop.AddBeforeFrame(new System("input"));
            GameLoop.AddAfterFixedStep(new System("physics"));
            GameLoop.AddMotion(new System("motion"));
            SceneLoader.Define("Morning", static () =>
            {
                SceneObject parent = Draft<Witness>("Parent"), off = Draft<Witness>("Off"), asleep = Draft<Witness>("Asleep"), eye = SceneObject.Draft("Eye");
                Draft<Witness>("Child", parent: parent.Transform);
                off.GetComponent<Witness>()!.Enabled = false;
                // An inactive object logs nothing, not even "created", while Off above, with just
                // its component disabled, is created but neither enabled nor started.
                asleep.Active = false;
                eye.AddComponent<Camera>().BeforeDrawing += static () => Log.Info("drawing");
                // Child is missing from the list because it comes along with its parent.
                return [parent, off, asleep, eye, Draft<Witness>("Lasting"), Draft<EarlyWitness>("Early")];
            });
            SceneLoader.Define("Evening", static () => [Draft<Witness>("Star")]);
            SceneLoader.Load("Morning");
        });
        Assert.Equal(
            "Early created, Parent created, Child created, Off created, Lasting created, " +
            "Early enabled, Parent enabled, Child enabled, Lasting enabled, " +
            "input, Early started, Lasting started, Parent started, Child started, " +
            "Early fixed step, Lasting fixed step, Parent fixed step, Child fixed step, physics, " +
            "Early frame, Lasting frame, Parent frame, Child frame, motion, " +
            "Early late frame, Lasting late frame, Parent late frame, Child late frame, drawing", Told(play));

        // A copy lives inside the call that makes it; what is destroyed now, later, or in a while goes at three moments.
        play.Object("Early").DestroyNow();
        play.Object("Lasting").GetComponent<Witness>()!.Enabled = false;
        play.Object("Parent").GetComponent<Witness>()!.onFrame = static witness =>
        {
            // Cleared first so that this happens in one frame; otherwise the copying and
            // destroying would be repeated in the next.
            witness.onFrame = null;
            // The copy is created and enabled inside Copy(), before it gets its new name, so these
            // two lines still say "Child".
            witness.Object.Transform[0].Object.Copy().Name = "Copy";
            Log.Info("copied");
            // One frame's time: Parent lives through the next frame and goes after its drawing,
            // while the child destroyed below goes at the end of this one.
            witness.Object.Destroy(after: 0.02f);
            witness.Object.Transform[0].Object.Destroy();
            witness.StartRoutine(Story());
        };
        // Drops the lines logged by destroying Early and disabling Lasting.
        Told(play);
        play.Step();
        // Copy was not there for the fixed step, so it starts and has its frame after the motion,
        // in time for the late frames.
        Assert.Equal(
            "input, Parent fixed step, Child fixed step, physics, Parent frame, Child created, Child enabled, copied, story begins, Child frame, motion, " +
            "Copy started, Copy frame, Parent late frame, Child late frame, Copy late frame, drawing, end of the story, Child disabled, Child destroyed", Told(play));
        play.Step();
        Assert.Equal(
            "input, Parent fixed step, Copy fixed step, physics, Parent frame, Copy frame, motion, Parent late frame, Copy late frame, drawing, " +
            "Parent disabled, Parent destroyed", Told(play));

        // The next scene comes alive only when the last one is gone; what lasts is told that the program ends.
        SceneLoader.Load("Evening");
        play.Do("focus off");
        // Lasting and Off are disabled and hear of the lost focus all the same; Asleep, never
        // created, does not.
        Assert.Equal("Lasting unfocused, Off unfocused, Copy unfocused", string.Join(", ", Told(play).Split(", ").Take(3)));
        play.Do("pause");
        play.Do("resume");
        // Do runs frames of its own, which is why Star is here without a Step and why just the
        // first six lines are compared.
        Assert.Equal("Lasting paused, Star paused, Lasting resumed, Star resumed, input, Star fixed step", string.Join(", ", Told(play).Split(", ").Take(6)));
        GameLoop.Finish();
        Assert.EndsWith("Lasting quitting, Star quitting", Told(play));

        static IEnumerator<Wait> Story()
        {
            Log.Info("story begins");
            yield return Wait.EndOfFrame;
            Log.Info("end of the story");
        }
    }

    /// <summary>
    /// The tween takes 0.02 s, one frame, and its end makes Late in the middle of a frame. Contains
    /// demands one unbroken run of lines, so nothing may slip in between.
    /// </summary>
    [Fact]
    public void Whoever_comes_up_late_in_a_frame_has_its_first_moment_before_it_is_drawn()
    {
        using GamePlay play = Play(static () => Tween.X(new SceneObject("Eye").AddComponent<Camera>().Transform, 1, 0.02f).OnComplete(static () =>
        {
            Log.Info("arrived");
            new SceneObject("Late").AddComponent<Witness>().onFrame = static witness => Tween.X(witness.Transform, 1, 1).OnStart(static () => Log.Info("moves"));
        }));
        play.Step(2);
        Assert.Contains("arrived, Late created, Late enabled, Late started, Late frame, moves, Late late frame", Told(play));
    }

    [Fact]
    public void An_exception_names_its_component_and_stops_nobody_else()
    {
        using GamePlay play = Play(static () =>
        {
            new SceneObject("First").AddComponent<Witness>().onFrame = static _ => throw new InvalidOperationException("Oh no");
            new SceneObject("Second").AddComponent<Witness>();
        });
        // The logged exception is an object the test cannot make an equal of, so it is blanked
        // before the lines are compared.
        Assert.Contains(new LogLine(LogLevel.Exception, "InvalidOperationException: Oh no", "First (Witness)", null), play.Messages.Select(static line => line with { Exception = null }));
        // One of each: First goes on to its own late frame after throwing, and Second misses
        // nothing.
        Assert.Equal(3, play.Messages.Count(static line => line.Text is "First late frame" or "Second frame" or "Second late frame"));
    }

    [Fact]
    public void Who_waits_for_the_next_frame_again_and_again_does_so_once_a_frame()
    {
        int rounds = 0;
        using GamePlay play = Play(() => _ = Walk());
        play.Step(9);
        // Starting the play runs one frame and nine steps follow, 1 + 9 = 10. If a wait asked for
        // during a frame were answered in that same frame, Walk would never let go.
        Assert.Equal(10, rounds);

        async Task Walk()
        {
            while (true)
            {
                await MainThread.NextFrame();
                rounds++;
            }
        }
    }
}
