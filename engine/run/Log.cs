namespace Engine;

public enum LogLevel { Info, Warning, Error, Exception }

/// <summary>One line of the log. The context is the path of the object it is about.</summary>
public readonly record struct LogLine(LogLevel Level, string Text, string? Context, Exception? Exception);

/// <summary>The program's log. It can be written from any thread; whoever listens hears it on the main thread.</summary>
public static class Log
{
    private sealed class State
    {
        public Action<LogLine>? Written;
    }

    private static readonly PerRun<State> state = new();

    public static event Action<LogLine> Written
    {
        add => state.Value.Written += value;
        remove => state.Value.Written -= value;
    }

    public static void Info(string text, object? context = null) => Write(LogLevel.Info, text, context, null);
    public static void Warning(string text, object? context = null) => Write(LogLevel.Warning, text, context, null);
    public static void Error(string text, object? context = null) => Write(LogLevel.Error, text, context, null);
    public static void Exception(Exception exception, object? context = null) =>
        Write(LogLevel.Exception, $"{exception.GetType().Name}: {exception.Message}", context, exception);

    public static void Write(LogLevel level, string text, object? context = null, Exception? exception = null)
    {
        string? about = context switch
        {
            Component component => $"{component.Object.Path} ({component.GetType().Name})",
            SceneObject thing => thing.Path,
            _ => context?.ToString(),
        };
        LogLine line = new(level, text, about, exception);
        if (MainThread.IsCurrent) Tell(line);
        else MainThread.Post(() => Tell(line));
    }

    /// <summary>For whoever reads the terminal, or the file that takes its place: on a full disk nobody does, and the game goes on.</summary>
    internal static void Say(string text)
    {
        try { Console.Error.WriteLine(text); }
        catch (Exception exception) when (SafeFile.IsTrouble(exception)) { }
    }

    private static void Tell(LogLine line)
    {
        try { state.Value.Written?.Invoke(line); }
        catch (Exception failure) { Say($"Somebody who listens to the log failed at '{line.Text}': {failure}"); } // logging it could go round in circles
    }
}
