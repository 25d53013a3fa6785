using System.Globalization;

namespace KamoKIDS;

/// <summary>Who this program is, and texts of versions and dates from outside.</summary>
public static class SystemUtils
{
    public const double MAX_DATE_DIFF_SECONDS = 604800;
    private const string EXPECTED_BUNDLE_ID = "com.kamokids.app.crownlings";
    private const int SMALLEST_CODE = 1_000_000;

    private sealed class State
    {
        public CultureInfo? CurrentCulture;
    }

    private static readonly PerRun<State> state = new();

    /// <summary>The given identifier or the program's own, without a leading "air.".</summary>
    public static string GetBundleID(string? _bundle_id = null)
    {
        string id = _bundle_id ?? Device.AppId;
        return id.StartsWith("air.", StringComparison.Ordinal) ? id[4..] : id;
    }

    public static bool IsBundleIdValid() => GetBundleID() == GetBundleID(EXPECTED_BUNDLE_ID);

    /// <summary>1.2.3 gives 1002003; a text that is such a number already stays it; anything else with other than three parts gives 0.</summary>
    public static int ConvertVersionStringToCode(string _version)
    {
        string[] parts = _version.Split('.');
        if (int.TryParse(parts[0], NumberStyles.None, CultureInfo.InvariantCulture, out int first) && first > SMALLEST_CODE) return first;
        if (parts.Length != 3) return 0;
        return int.Parse(parts[0] + parts[1].PadLeft(3, '0') + parts[2].PadLeft(3, '0'), NumberStyles.None, CultureInfo.InvariantCulture);
    }

    public static string ConvertVersionCodeToString(int _code) => $"{_code / 1_000_000}_{_code / 1000 % 1000}_{_code % 1000}";

    /// <summary>Reads a date that a service wrote: a device that counts years in its own way must not take 2026 for one of those.</summary>
    public static DateTime DateTimeParse(string _date_string) => DateTime.TryParse(_date_string, CultureInfo.InvariantCulture, out DateTime date)
        ? GetValidatedDate(date, Clock.Now.DateTime)
        : DateTimeParse(_date_string, Clock.Now.DateTime);

    /// <summary>Reads a date however the device that wrote it put it.</summary>
    public static DateTime DateTimeParse(string? _date_string, DateTime _default_date_time)
    {
        State now = state.Value;
        if (DateTime.TryParse(_date_string, CultureInfo.CurrentCulture, out DateTime date)
            || now.CurrentCulture is { } last && DateTime.TryParse(_date_string, last, out date))
            return GetValidatedDate(date, _default_date_time);
        foreach (CultureInfo culture in CultureInfo.GetCultures(CultureTypes.AllCultures))
        {
            if (!DateTime.TryParse(_date_string, culture, out date)) continue;
            now.CurrentCulture = culture;
            return GetValidatedDate(date, _default_date_time);
        }
        return _default_date_time;
    }

    /// <summary>A date far ahead had its day and month exchanged on the way; if that does not explain it, the default holds.</summary>
    public static DateTime GetValidatedDate(DateTime _date_to_validate, DateTime _default_date_time)
    {
        DateTime latest = Clock.Now.DateTime.AddSeconds(MAX_DATE_DIFF_SECONDS);
        if (_date_to_validate < latest) return _date_to_validate;
        try
        {
            DateTime exchanged = new(_date_to_validate.Year, _date_to_validate.Day, _date_to_validate.Month,
                _date_to_validate.Hour, _date_to_validate.Minute, _date_to_validate.Second);
            DateTime earlier = exchanged < _date_to_validate ? exchanged : _date_to_validate;
            return earlier < latest ? earlier : _default_date_time;
        }
        catch (ArgumentOutOfRangeException exception)
        {
            KamoLogger.Log($"GetValidatedDate failed to retrieve alternative date with error: {exception.Message}");
            return _default_date_time;
        }
    }

    /// <summary>Two letters; "en" for languages beyond the ones the services know.</summary>
    public static string GetSystemLanguageISOCode() => Device.LanguageCode;

    public static string GetSystemLanguageBCPCode() => KamoTools.GetDeviceLanguage();

    public static string ConvertDoubleNullableToString(double? value) => value?.ToString("R", CultureInfo.InvariantCulture) ?? "";
    public static double ConvertDoubleNullableToDouble(double? value) => value ?? 0;
    public static string ConvertIntegerNullableToString(int? value) => value?.ToString(CultureInfo.InvariantCulture) ?? "";
    public static int ConvertIntegerNullableToInteger(int? value) => value ?? 0;
}
