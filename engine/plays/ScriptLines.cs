/*
 * Fills the command table of Script with the basic lines: waiting, checking, touching, steering
 * the game and printing. A command is either an action done at once or a story that yields a Wait
 * whenever a frame has to pass; ScriptPlayer resumes the story before the next frame. Failures are
 * thrown as PlayFailed, which ends the line and the script. The touch commands share the table of
 * fingers: Put enters a finger, Glide moves it and Release takes it out, so a press has to come
 * before a move or release. Object paths and values are looked up through Inspect.
 */
using System.Globalization;

namespace Engine;

/// <summary>The lines every script can use. What belongs to an upper layer is added there.</summary>
internal static class ScriptLines
{
    /// <summary>
    /// In seconds; at 60 frames a second a tap is held for three frames.
    /// </summary>
    private const float TAP_TIME = 0.05f;

    private sealed class State
    {
        /// <summary>Where the script's fingers are, in pixels from the lower left.</summary>
        public readonly Dictionary<int, Vector2> Fingers = [];
    }

    private static readonly PerRun<State> state = new();

    /// <summary>Seconds a script has lived: game time, and real time while the game stands still.</summary>
    private static double Time => Clock.ExactGameTime + Clock.StillTime;

    /// <summary>
    /// Player.Begin calls this after Run.Begin, because the command table belongs to the run. The
    /// order of the entries is free: Script tries two words before one, so "until scene" wins over
    /// "until". Adding a name again replaces its command.
    /// </summary>
    public static void AddAll()
    {
        Script.Add("wait", static line => Seconds(line.Number(0)));
        Script.Add("frames", static line => Frames((int)line.Number(0)));
        Script.Add("until scene", UntilScene);
        Script.Add("until object", static line => Until(line, $"there is no active object '{line[0]}'", static path => Inspect.Find(path).OrNone is { ActiveInHierarchy: true }));
        // An object that is switched off counts as gone too.
        Script.Add("until gone", static line => Until(line, $"'{line[0]}' is still there", static path => Inspect.Find(path).OrNone is not { ActiveInHierarchy: true }));
        Script.Add("until", UntilValue);
        Script.Add("expect", Expect);

        // These commands play finger 1, so "press" and "finger 1 release" deal with the same
        // finger.
        foreach ((string command, Func<ScriptLine, int, IEnumerator<Wait>> story) in new (string, Func<ScriptLine, int, IEnumerator<Wait>>)[]
            { ("tap", Tap), ("press", Press), ("move", Move), ("release", Release), ("drag", Drag) })
        {
            Script.Add(command, line => story(line, 1));
        }
        Script.Add("finger", OtherFinger);
        Script.Add("type", static line => Tell(() => Touches.Type(line[0])));
        Script.Add("back", static _ => Tell(Touches.PressBack));

        Script.Add("link", static line => Tell(() => Device.OpenLink(line[0])));
        Script.Add("clock", MoveClock);
        Script.Add("pause", static _ => Tell(static () => GameLoop.SetMinimised(true)));
        Script.Add("resume", static _ => Tell(static () => GameLoop.SetMinimised(false)));
        Script.Add("focus", static line => Tell(() => GameLoop.SetFocus(line[0] is "on" or "off" ? line[0] == "on" : throw new PlayFailed("write 'focus on' or 'focus off'"))));
        Script.Add("resize", static line => Tell(() =>
        {
            if (!StartOptions.TrySize(line[0], out int width, out int height)) throw new PlayFailed("write a size such as 1024x768");
            if (Run.Options.HasWindow) WindowHost.Current!.Resize(width, height);
            else Screen.Resize(width, height);
        }));
        // Takes no frame; ScriptPlayer reads no further line once the game is quitting.
        Script.Add("quit", static _ => GameLoop.Quit());

        Script.Add("screenshot", static line =>
        {
            if (!Run.Options.HasWindow) throw new PlayFailed("a screenshot needs a window");
            Screenshot.Save(line[0]);
        });
        Script.Add("print scene", static _ => Script.Print(Inspect.Write(static writer =>
        {
            writer.WriteStartObject();
            writer.WriteString("scene", SceneTree.Active.Name);
            writer.WriteNumber("time", Math.Round(Clock.ExactGameTime, 4));
            writer.WriteEndObject();
        })));
        // Uses Find rather than FindActive, so objects that are switched off can be printed too.
        Script.Add("print object", static line =>
        {
            SceneObject thing = Inspect.Find(line[0]).OrNone ?? throw new PlayFailed($"there is no object '{line[0]}'");
            Script.Print(Inspect.Write(writer => Inspect.WriteObject(writer, thing)));
        });
        Script.Add("print all", static line => Script.Print(Inspect.Write(writer =>
        {
            writer.WriteStartArray();
            // Goes by components, so an object with two matching ones is written twice. Without a
            // match the line prints an empty array.
            foreach (Component component in SceneObject.FindAll<Component>())
                if (Inspect.IsCalled(component.GetType(), line[0])) Inspect.WriteObject(writer, component.Object);
            writer.WriteEndArray();
        })));
        Script.Add("print stats", static _ => Script.Print(Inspect.Write(FrameStats.Write)));
    }

    // ---- time

    private static IEnumerator<Wait> Seconds(float seconds)
    {
        // The small allowance absorbs rounding. "wait 0.1" at 60 frames a second should take six
        // frames, but 0.1 as a float is slightly above 0.1, and without the allowance a seventh
        // would follow. Zero or less takes no frame.
        double end = Time + seconds;
        while (Time < end - 1e-6) yield return Wait.NextFrame;
    }

    private static IEnumerator<Wait> Frames(int count)
    {
        // The caller cuts the number to a whole one, so 2.9 gives two frames; zero or less gives
        // none.
        for (; count > 0; count--) yield return Wait.NextFrame;
    }

    /// <summary>Something happens to the game, and a frame goes by in which it answers.</summary>
    private static IEnumerator<Wait> Tell(Action news)
    {
        news();
        yield return Wait.NextFrame;
    }

    private static IEnumerator<Wait> UntilScene(ScriptLine line)
    {
        string name = line[0];
        float within = line.NumberAfter("within", 10);
        double end = Time + within;
        // Tested before the first wait, so the line takes no frame if the scene is already there
        // and ready.
        while (SceneTree.Active.Name != name || !Script.IsReadyForInput)
        {
            if (Time > end) throw new PlayFailed($"after {Number(within)} s the scene is {SceneTree.Active.Name}{(Script.IsReadyForInput ? "" : ", not ready for input")}");
            yield return Wait.NextFrame;
        }
    }

    private static IEnumerator<Wait> Until(ScriptLine line, string complaint, Func<string, bool> isSo)
    {
        float within = line.NumberAfter("within", 10);
        double end = Time + within;
        // A PlayFailed from the test itself, such as for an ambiguous path, is not caught here and
        // ends the line at once, unlike in UntilValue.
        while (!isSo(line[0]))
        {
            if (Time > end) throw new PlayFailed($"after {Number(within)} s {complaint}");
            yield return Wait.NextFrame;
        }
    }

    private static IEnumerator<Wait> UntilValue(ScriptLine line)
    {
        float within = line.NumberAfter("within", 10);
        double end = Time + within;
        // The wanted text may have several words, so the time limit must be cut off its end.
        // "until Hud.Label.Text == Level 2 within 5" gives "Level 2 within 5" here and "Level 2"
        // after the cut, while NumberAfter has read the 5.
        string wanted = line.Rest(2);
        int tail = wanted.LastIndexOf(" within ", StringComparison.Ordinal);
        if (tail >= 0) wanted = wanted[..tail];
        while (true)
        {
            string complaint;
            try
            {
                object? value = Inspect.Value(line[0]);
                if (Inspect.Compare(value, line[1], wanted)) yield break;
                complaint = $"it is {Inspect.Text(value)}";
            }
            catch (PlayFailed notYet) { complaint = notYet.Message; }
            // A failed lookup counts as "not yet", since the object may still appear; its message
            // is reported when time is up. The wait stands outside the try because C# allows no
            // yield return in a try with a catch.
            if (Time > end) throw new PlayFailed($"after {Number(within)} s {complaint}");
            yield return Wait.NextFrame;
        }
    }

    private static void Expect(ScriptLine line)
    {
        // Looks once and does not wait. All words after the sign belong to the wanted text,
        // "within" included.
        object? value = Inspect.Value(line[0]);
        if (!Inspect.Compare(value, line[1], line.Rest(2))) throw new PlayFailed($"it is {Inspect.Text(value)}");
    }

    private static void MoveClock(ScriptLine line)
    {
        // A sign means a shift by seconds, so "+3600" is an hour ahead. A full time is turned into
        // a shift from Clock.Now, as MoveWall takes a difference.
        if (line[0][0] is '+' or '-') Clock.MoveWall(TimeSpan.FromSeconds(line.Number(0)));
        else if (StartOptions.TryTime(line.Rest(), out DateTimeOffset time)) Clock.MoveWall(time - Clock.Now);
        else throw new PlayFailed("write +SECONDS or a time such as 2026-06-01T10:00:00+02:00");
    }

    // ---- fingers

    private static IEnumerator<Wait> OtherFinger(ScriptLine line)
    {
        int finger = (int)line.Number(0);
        // Skips the number and the action, so the stories find their words where the plain
        // commands have them: "finger 2 tap 100 50" hands "100 50" to Tap.
        return line[1] switch
        {
            "tap" => Tap(line.Skip(2), finger),
            "press" => Press(line.Skip(2), finger),
            "move" => Move(line.Skip(2), finger),
            "release" => Release(line.Skip(2), finger),
            "drag" => Drag(line.Skip(2), finger),
            _ => throw new PlayFailed("a finger can tap, press, move, release and drag"),
        };
    }

    private static IEnumerator<Wait> Tap(ScriptLine line, int finger)
    {
        // The place is asked for once; during the tap the finger does not follow a moving object.
        Put(finger, Point(line, 0, out _)());
        yield return Wait.For(Seconds(TAP_TIME));
        yield return Wait.For(Release(line, finger));
    }

    private static IEnumerator<Wait> Press(ScriptLine line, int finger)
    {
        Put(finger, Point(line, 0, out _)());
        yield return Wait.NextFrame;
    }

    /// <summary>
    /// Without "in" the time is 0, and Glide reaches the target in a single frame.
    /// </summary>
    private static IEnumerator<Wait> Move(ScriptLine line, int finger) => Glide(finger, Point(line, 0, out _), line.NumberAfter("in", 0));

    private static IEnumerator<Wait> Release(ScriptLine line, int finger)
    {
        if (!state.Value.Fingers.Remove(finger, out Vector2 place)) throw new PlayFailed($"finger {finger} is not down");
        // Finger 1 goes to Touches as -2, finger 2 as -3. Put, Glide and Release must use the same
        // formula, or the game would see different fingers.
        Touches.Release(-1 - finger, place);
        yield return Wait.NextFrame;
    }

    private static IEnumerator<Wait> Drag(ScriptLine line, int finger)
    {
        Put(finger, Point(line, 0, out int to)());
        // Point has set the index behind the start: 2 after two numbers, 1 after an object name.
        // The word "to" must stand there, and the target follows it.
        if (to >= line.Count || line[to] != "to") throw new PlayFailed("write 'drag FROM to TARGET in SECONDS'");
        Func<Vector2> target = Point(line, to + 1, out _);
        // Gives the game a frame with the finger down at its start before the first move.
        yield return Wait.NextFrame;
        yield return Wait.For(Glide(finger, target, line.NumberAfter("in", 0.3f)));
        yield return Wait.For(Release(line, finger));
    }

    private static void Put(int finger, Vector2 place)
    {
        // Entered before Touches hears of it, so a finger that is already down fails without a
        // second press.
        if (!state.Value.Fingers.TryAdd(finger, place)) throw new PlayFailed($"finger {finger} is down already");
        Touches.Press(-1 - finger, place);
    }

    /// <summary>Moves a finger evenly, after its target if that moves.</summary>
    private static IEnumerator<Wait> Glide(int finger, Func<Vector2> target, float seconds)
    {
        if (!state.Value.Fingers.TryGetValue(finger, out Vector2 from)) throw new PlayFailed($"finger {finger} is not down");
        double start = Time;
        float share;
        do
        {
            // The finger stands where it would be at the end of the coming frame.
            double now = Time + (Clock.FrameTime > 0 ? Clock.FrameTime : 1d / 60) - start;
            // At 60 frames a second and 0.1 s the share grows by a sixth per frame and is 1 in the
            // sixth. With 0 seconds the first test already holds, so nothing is divided by zero.
            share = now >= seconds - 1e-6 ? 1 : (float)(now / seconds);
            // The start stays fixed while the target is asked for again in each frame, so the
            // finger ends on an object that moves meanwhile.
            Vector2 place = Vector2.Lerp(from, target(), share);
            state.Value.Fingers[finger] = place;
            Touches.Move(-1 - finger, place);
            yield return Wait.NextFrame;
        }
        while (share < 1);
    }

    /// <summary>Two numbers count from the upper left; otherwise it is an object, where it is when asked.</summary>
    private static Func<Vector2> Point(ScriptLine line, int at, out int next)
    {
        // Both words must be numbers; otherwise the first is taken as an object's name. Touches
        // count from the lower left, so on a screen 600 high "100 50" becomes (100, 550).
        if (line.IsNumber(at) && line.IsNumber(at + 1))
        {
            Vector2 place = new(line.Number(at), Screen.Height - line.Number(at + 1));
            next = at + 2;
            return () => place;
        }
        SceneObject thing = Inspect.FindActive(line[at]);
        next = at + 1;
        // The object is chosen now, but its place is worked out at each call, so it may vanish or
        // leave the screen in between; either fails the line.
        return () => !thing.IsAlive ? throw new PlayFailed($"'{thing.Name}' is gone")
            : Inspect.ScreenMiddle(thing) ?? throw new PlayFailed($"{thing.Path} cannot be seen");
    }

    /// <summary>
    /// Keeps the decimal point in messages whatever the system's language.
    /// </summary>
    private static string Number(float number) => number.ToString(CultureInfo.InvariantCulture);
}
