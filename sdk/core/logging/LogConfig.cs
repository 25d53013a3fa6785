namespace KamoKIDS.Logging;

/// <summary>Which kinds of log entries the developer tools show.</summary>
public sealed class LogConfig : Asset
{
    public LogType selectedlogType = LogType.Info | LogType.Warning | LogType.Error | LogType.Format | LogType.Exception;

    public bool IsLogTypeEnabled(LogType logType) => (selectedlogType & logType) == logType;
}
