namespace Engine;

/// <summary>One play of the program, from its start to its quit. Several can follow one another in a process.</summary>
public static class Run
{
    [OutlivesRuns] private static int number = 1;
    [OutlivesRuns] private static RunOptions options = new();

    public static int Number => Volatile.Read(ref number);
    public static RunOptions Options => options;

    /// <summary>Forgets everything the last run changed and starts anew with these options.</summary>
    public static void Begin(RunOptions newOptions)
    {
        options = newOptions;
        Interlocked.Increment(ref number);
        MainThread.Claim();
    }
}

/// <summary>What a run is started with. Everything that could differ between two equal plays stands here.</summary>
public sealed record RunOptions
{
    /// <summary>The clock is moved by a script instead of by the system, and nothing is heard.</summary>
    public bool IsStepped { get; init; }
    /// <summary>Something is drawn: without a window no draw lists, glyphs or mesh points are made.</summary>
    public bool HasWindow { get; init; }
    public int Seed { get; init; } = 1;
    public DateTimeOffset Start { get; init; } = new(2026, 6, 1, 10, 0, 0, TimeSpan.Zero);
    public string Language { get; init; } = "en-US";
    /// <summary>Saved data, pictures and caches lie in <c>files</c> in here, stored preferences in <c>preferences.json</c>.</summary>
    public string DataFolder { get; init; } = Path.Combine(Path.GetTempPath(), "crownlings");
    /// <summary>The built content, where it is not the program's own.</summary>
    public string? ContentFolder { get; init; }
    public int Width { get; init; } = 1280;
    public int Height { get; init; } = 720;
    /// <summary>Base address of the maker's web services, <c>none</c> without network, or null for the built-in setting.</summary>
    public string? Services { get; init; }
    /// <summary>Real seconds that a stepped run waits for a web service. Who has not answered by then stays silent.</summary>
    public float WebPatience { get; init; } = 1;
    /// <summary>The link that opened the game.</summary>
    public string? Link { get; init; }
    /// <summary>File that is to hold what is heard.</summary>
    public string? Recording { get; init; }
    /// <summary>Settings that differ from <c>app/settings.txt</c>.</summary>
    public IReadOnlyDictionary<string, string> Settings { get; init; } = new Dictionary<string, string>();
}

/// <summary>Marks a static field that may keep its value from one run to the next: caches of things that cannot change.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class OutlivesRunsAttribute : Attribute;

/// <summary>Marks code that serves the machine and not the game, such as the window's clock or a sound device: it may ask the system for time and threads.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Method | AttributeTargets.Constructor | AttributeTargets.Property)]
public sealed class OutsideGameAttribute : Attribute;
