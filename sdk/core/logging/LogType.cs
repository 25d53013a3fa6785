/*
 * Gives each kind of log entry its own bit, so one value can select several.
 */
namespace KamoKIDS.Logging;

[Flags]
public enum LogType { Info = 1, Warning = 2, Error = 4, Format = 8, Exception = 16 }
