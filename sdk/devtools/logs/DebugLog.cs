namespace KamoKIDS;

/// <summary>How serious a line of the program's log is. The number chooses its colour.</summary>
public enum LogKind { Error = 0, Assert = 1, Warning = 2, Log = 3, Exception = 4 }

/// <summary>A line of the program's log, and where and when it was written.</summary>
public sealed record DebugLog(string logString, string stackTrace, LogKind type)
{
    public string sceneName { get; } = SceneTree.Active.Name;
    public DateTime time { get; } = Clock.Now.DateTime;

    public static LogKind KindOf(LogLevel level) => level switch
    {
        LogLevel.Error => LogKind.Error,
        LogLevel.Warning => LogKind.Warning,
        LogLevel.Exception => LogKind.Exception,
        _ => LogKind.Log,
    };

    /// <summary>Whom the line is about, and the way to what failed.</summary>
    public static string TraceOf(LogLine line) =>
        (line.Context is null ? "" : line.Context + "\n") + (line.Exception?.StackTrace is { } trace ? trace + "\n" : "");
}
