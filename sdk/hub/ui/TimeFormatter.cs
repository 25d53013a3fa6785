namespace KamoKIDS.Subscription.UI;

public static class TimeFormatter
{
    /// <summary>A text of minutes and seconds has to be written anew.</summary>
    public static bool ShouldUpdateTimeString(TimeSpan previous, TimeSpan current) => previous.Minutes != current.Minutes || previous.Seconds != current.Seconds;

    /// <summary>A time in its largest unit and the next one, where that has something to say: "2h 5m".</summary>
    public static string FormatTimespanToString(TimeSpan duration)
    {
        return duration switch
        {
            { Days: > 0 } => Write(duration.Days, 'd', duration.Hours, 'h'),
            { Hours: > 0 } => Write(duration.Hours, 'h', duration.Minutes, 'm'),
            { Minutes: > 0 } => Write(duration.Minutes, 'm', duration.Seconds, 's'),
            _ => Write(duration.Seconds, 's', 0, ' '),
        };

        static string Write(int count, char unit, int rest, char restUnit) =>
            rest == 0 ? FormattableString.Invariant($"{count}{unit}") : FormattableString.Invariant($"{count}{unit} {rest}{restUnit}");
    }
}
