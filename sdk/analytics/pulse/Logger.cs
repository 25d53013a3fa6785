namespace KamoKIDS.KamoPulsePackage;

/// <summary>The package's lines in the testers' log, each kind in its colour.</summary>
internal static class Logger
{
    public static void LogRequest(string message, params object?[] arguments) => Write("00FF00", message, arguments);
    public static void LogError(string message, params object?[] arguments) => Write("FF0000", message, arguments);

    /// <summary>Only while somebody reads them.</summary>
    public static void LogInfo(string message, params object?[] arguments)
    {
        if (DebugConsole.console_open) Write("808080", message, arguments);
    }

    private static void Write(string colour, string message, object?[] arguments) =>
        SDKDebug.LogFormattedString(SDKDebug.ServiceName.KamoPulse, $"<color=#{colour}>{message}</color>", arguments);
}
