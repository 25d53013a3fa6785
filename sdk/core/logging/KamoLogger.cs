/*
 * Passes the SDK's messages on to the engine's log, with an optional tag in front, and gives
 * access to the log configuration.
 */
using System.Globalization;

namespace KamoKIDS.Logging;

/// <summary>The SDK's way into the program's log.</summary>
public static class KamoLogger
{
    private sealed class State
    {
        public LogConfig? LogConfig;
    }

    private static readonly PerRun<State> state = new();

    /// <summary>
    /// Loaded on first use and then kept. If the asset is missing, a new LogConfig with its default
    /// kinds is kept instead, so callers need no null check.
    /// </summary>
    public static LogConfig LogConfig => state.Value.LogConfig ??= Assets.Load<LogConfig>("core/LogConfig").OrNone ?? new LogConfig();

    public static void Log(object? _message, string? _tag = null, object? _context = null) => Engine.Log.Info(Tagged(_message, _tag), _context);
    public static void LogWarning(object? _message, string? _tag = null, object? _context = null) => Engine.Log.Warning(Tagged(_message, _tag), _context);
    public static void LogError(object? _message, string? _tag = null, object? _context = null) => Engine.Log.Error(Tagged(_message, _tag), _context);
    public static void LogException(Exception exception, object? context = null) => Engine.Log.Exception(exception, context);

    /// <summary>
    /// A placeholder without a matching argument makes string.Format throw.
    /// </summary>
    public static void LogFormat(LogLevel level, string format, params object?[] args) =>
        Engine.Log.Write(level, string.Format(CultureInfo.InvariantCulture, format, args));

    /// <summary>
    /// Tag "Ads" and message "ready" give "[Ads] ready"; a null message becomes empty text.
    /// </summary>
    private static string Tagged(object? message, string? tag) => string.IsNullOrEmpty(tag) ? $"{message}" : $"[{tag}] {message}";
}
