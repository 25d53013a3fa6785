using System.Globalization;
using System.Text.Json;
using Crownlings;

namespace Tests;

/// <summary>A stepped game inside the test's process, with a data folder of its own. One play runs at a time.</summary>
public sealed class GamePlay : IDisposable
{
    private readonly SynchronizationContext? before = SynchronizationContext.Current;
    private readonly StartOptions options;
    private readonly bool ownsData;
    private readonly List<string> printed = [];

    private GamePlay(StartOptions options, bool ownsData, Action? begin)
    {
        this.ownsData = ownsData;
        this.options = options;
        Player.Begin(options);
        Script.Printed += printed.Add;
        Log.Written += Messages.Add;
        if (begin is not null) begin();
        else Startup.Begin(options);
        Step();
        if (begin is null && Enum.TryParse(options.Scene, out Scenes _)) Do($"until scene {options.Scene} within 30"); // the way there takes its time
    }

    /// <summary>What the log said so far.</summary>
    public List<LogLine> Messages { get; } = [];
    public string DataFolder => options.Run.DataFolder;

    /// <param name="scene">Starts in this scene, without logo and menu.</param>
    /// <param name="begin">Fills the world in place of the game: for tests of the engine alone.</param>
    /// <param name="data">A folder with saved data to go on with. By default a new one, which goes when the play ends.</param>
    /// <param name="settings">Settings that differ from the built-in ones.</param>
    /// <param name="content">Built content that differs from the project's own.</param>
    /// <param name="size">The window that it is started in, if not the usual one.</param>
    /// <param name="hasSilentServices">Some never answer. Otherwise every answer is waited for, however busy the machine is.</param>
    public static GamePlay Start(string? scene = null, int seed = 1, int framesPerSecond = 60, Action? begin = null, string? data = null, string? log = null,
        DateTimeOffset? now = null, IReadOnlyDictionary<string, string>? settings = null, string services = "none", string language = "en-US", string? content = null, bool hasSilentServices = false,
        (int Width, int Height)? size = null)
    {
        RunOptions run = new()
        {
            IsStepped = true,
            Seed = seed,
            Language = language,
            Services = services,
            WebPatience = hasSilentServices ? 4 : 60,
            ContentFolder = content,
            DataFolder = data ?? Directory.CreateTempSubdirectory("crownlings-").FullName,
        };
        if (size is { } window) run = run with { Width = window.Width, Height = window.Height };
        if (now is { } start) run = run with { Start = start };
        if (settings is not null) run = run with { Settings = settings };
        return new GamePlay(new StartOptions { Run = run, Scene = scene, FramesPerSecond = framesPerSecond, Log = log }, data is null, begin);
    }

    // ---- act

    /// <summary>Plays a line of a script, such as <c>drag Ball to Basket in 0.5</c>, and lets as much time pass as it needs.</summary>
    public void Do(string line)
    {
        ScriptStep step = Script.Begin(line);
        while (!step.IsDone && !GameLoop.IsQuitting)
        {
            Step();
            step.GoOn();
        }
        if (step.Failure is { } failure) throw new PlayFailed($"{line}: {(failure is PlayFailed ? failure.Message : failure)}");
    }

    /// <summary>Plays a file of <c>tests/plays</c>.</summary>
    public void DoFile(string name)
    {
        foreach (string line in File.ReadLines(Path.Combine(AppContext.BaseDirectory, "plays", name + ".play")))
            if (line.Length > 0 && line[0] != '#') Do(line);
    }

    public void Wait(float seconds) => Do($"wait {Text(seconds)}");
    public void Tap(string thing) => Do($"tap \"{thing}\"");
    public void Press(string thing) => Do($"press \"{thing}\"");
    public void MoveTo(string thing, float seconds) => Do($"move \"{thing}\" in {Text(seconds)}");
    public void Release() => Do("release");
    public void Drag(string thing, string target, float seconds = 0.3f) => Do($"drag \"{thing}\" to \"{target}\" in {Text(seconds)}");
    public void Until(string condition, float within = 10) => Do($"until {condition} within {Text(within)}");

    /// <summary>Lets frames pass.</summary>
    public void Step(int frames = 1)
    {
        for (; frames > 0 && !GameLoop.IsQuitting; frames--) Player.PlayFrame(1d / options.FramesPerSecond);
    }

    // ---- look

    /// <summary>The only living component of this type, or the one on the object with this name.</summary>
    public T Find<T>(string? name = null) where T : class
    {
        T? found = name is null ? SceneObject.FindFirst<T>() : Inspect.Find(name).OrNone?.GetComponent<T>();
        return found ?? throw new PlayFailed($"there is no living {typeof(T).Name}{(name is null ? "" : $" on '{name}'")}");
    }

    public SceneObject Object(string name) => Inspect.Find(name).OrNone ?? throw new PlayFailed($"there is no object '{name}'");

    /// <summary>How many sounds with this in their name play now, of those that have a source of their own.</summary>
    public static int CountSounds(string name) => SceneObject.FindAll<SoundSource>().Count(one => one.source is { IsPlaying: true, Clip.Name: { } heard } && heard.Contains(name, StringComparison.Ordinal));

    /// <summary>What a <c>print</c> line answers.</summary>
    public JsonElement Print(string what)
    {
        Do($"print {what}");
        return JsonElement.Parse(printed[^1]);
    }

    public void Dispose()
    {
        GameLoop.Finish();
        EventLog.Close();
        SynchronizationContext.SetSynchronizationContext(before);
        if (ownsData) Directory.Delete(DataFolder, recursive: true);
    }

    private static string Text(float number) => number.ToString(CultureInfo.InvariantCulture);
}
