namespace Engine;

/// <summary>Carries out the lines that play the game from outside. Upper layers add lines of their own.</summary>
public static class Script
{
    private sealed class State
    {
        public readonly Dictionary<string, Func<ScriptLine, IEnumerator<Wait>?>> Commands = [];
        public readonly List<Func<bool>> Readiness = [];
        public Action<string>? Printed;
    }

    private static readonly PerRun<State> state = new();

    /// <summary>A line that takes time: its story goes on before each frame.</summary>
    /// <param name="command">One word, or two as in <c>print saved</c>.</param>
    public static void Add(string command, Func<ScriptLine, IEnumerator<Wait>> story) => state.Value.Commands[command] = story;

    /// <summary>A line that is done at once.</summary>
    public static void Add(string command, Action<ScriptLine> act) => state.Value.Commands[command] = line => { act(line); return null; };

    /// <summary>Says when the game can be played: <c>until scene</c> waits until every one of these agrees.</summary>
    public static void AddReadiness(Func<bool> isReady) => state.Value.Readiness.Add(isReady);

    public static bool IsReadyForInput => state.Value.Readiness.TrueForAll(static isReady => isReady());

    /// <summary>Gives whoever plays the game one line of JSON.</summary>
    public static void Print(string json) => state.Value.Printed?.Invoke(json);

    internal static event Action<string> Printed
    {
        add => state.Value.Printed += value;
        remove => state.Value.Printed -= value;
    }

    /// <summary>Begins a line. The answer is done at once if the line takes no time.</summary>
    internal static ScriptStep Begin(string text)
    {
        ScriptStep step = new(Tell(text));
        step.GoOn();
        return step;
    }

    private static IEnumerator<Wait> Tell(string text)
    {
        if (ScriptLine.Read(text) is not { } line) yield break;
        Dictionary<string, Func<ScriptLine, IEnumerator<Wait>?>> commands = state.Value.Commands;
        int length = line.Count > 1 && commands.ContainsKey($"{line[0]} {line[1]}") ? 2 : 1;
        if (!commands.TryGetValue(length == 2 ? $"{line[0]} {line[1]}" : line[0], out Func<ScriptLine, IEnumerator<Wait>?>? begin))
            throw new PlayFailed($"there is no such command. There are: {string.Join(", ", commands.Keys.Order(StringComparer.Ordinal))}");
        if (begin(line.Skip(length)) is { } story) yield return Wait.For(story);
    }
}

/// <summary>A line on its way.</summary>
internal sealed class ScriptStep
{
    private readonly Routine routine;

    public ScriptStep(IEnumerator<Wait> story) => routine = new Routine(story, null, exception => Failure = exception);

    public Exception? Failure { get; private set; }
    public bool IsDone => routine.IsDone;

    /// <summary>Before each frame.</summary>
    public void GoOn()
    {
        try
        {
            if (!routine.IsDone && routine.IsReady) routine.GoOn();
        }
        catch (PlayFailed failure)
        {
            Failure = failure;
            routine.Stop();
        }
    }
}

/// <summary>Plays a whole text, line by line.</summary>
internal sealed class ScriptPlayer(IEnumerable<string> lines)
{
    private readonly IEnumerator<string> rest = lines.GetEnumerator();
    private ScriptStep? step;
    private string text = "";
    private int number;

    /// <summary>What went wrong: line, command and what was found.</summary>
    public string? Failure { get; private set; }

    /// <summary>Before each frame. Answers false once the last line is done or one has failed.</summary>
    public bool GoOn()
    {
        step?.GoOn();
        while (step is null || step.IsDone)
        {
            if (step?.Failure is { } failure)
            {
                Failure = $"Line {number}: {text}: {(failure is PlayFailed ? failure.Message : failure.ToString())}";
                return false;
            }
            if (GameLoop.IsQuitting || !rest.MoveNext()) return false;
            number++;
            text = rest.Current.Trim();
            step = Script.Begin(text);
        }
        return true;
    }
}
