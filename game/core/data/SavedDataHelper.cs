using System.Globalization;
using System.Text.Json;
using KamoKIDS.Utils;

/// <summary>
/// Gives each kind of value one form in the saved data: yes and no, moments, places and whole records. Texts, numbers and the file are
/// the business of <see cref="SavedData"/>.
/// </summary>
public static class SavedDataHelper
{
    /// <summary>The length of a moment without its time zone.</summary>
    private const int PLAIN_MOMENT = 27;
    private const string MINUS = "\u2212";

    public static bool GetBool(string _key, bool _defaultValue) => SavedData.GetInt(_key, _defaultValue ? 1 : 0) > 0;
    public static void SetBool(string _key, bool _value) => SavedData.SetInt(_key, _value ? 1 : 0);
    public static bool GetBool<TEnum>(TEnum _key, bool _defaultValue) where TEnum : struct, Enum => GetBool(_key.ToString(), _defaultValue);
    public static void SetBool<TEnum>(TEnum _key, bool _value) where TEnum : struct, Enum => SetBool(_key.ToString(), _value);

    /// <summary>A moment of the player's clock with its time zone, the same in every language.</summary>
    public static string DateToString(DateTime _date) => _date.Kind == DateTimeKind.Utc || IsAtTheEdge(_date)
        ? _date.ToString("O", CultureInfo.InvariantCulture)
        : new DateTimeOffset(DateTime.SpecifyKind(_date, DateTimeKind.Unspecified), Clock.Now.Offset).ToString("O", CultureInfo.InvariantCulture);

    public static void SetDateTime(string _key, DateTime _date) => SavedData.SetString(_key, DateToString(_date));

    /// <summary>Reads a moment in the player's time zone; none gives the smallest one.</summary>
    /// <returns>False when an older form of the game wrote it: day and month may be exchanged.</returns>
    public static bool TryGetUnfixedDateTime(string? _dateTimeStr, out DateTime _dateTime)
    {
        _dateTime = DateTime.MinValue;
        if (string.IsNullOrWhiteSpace(_dateTimeStr)) return true;
        if (_dateTimeStr.Length == PLAIN_MOMENT && DateTime.TryParseExact(_dateTimeStr, "O", CultureInfo.InvariantCulture, DateTimeStyles.None, out _dateTime)) return true;
        if (DateTimeOffset.TryParseExact(_dateTimeStr, "O", CultureInfo.InvariantCulture, DateTimeStyles.None, out DateTimeOffset moment))
        {
            _dateTime = IsAtTheEdge(moment.DateTime) ? moment.DateTime : moment.ToOffset(Clock.Now.Offset).DateTime;
            return true;
        }
        _dateTime = SystemUtils.DateTimeParse(_dateTimeStr, Clock.Now.DateTime);
        return false;
    }

    public static bool TryGetUnfixedDateTimeByKey(string _key, out DateTime _dateTime) => TryGetUnfixedDateTime(SavedData.GetString(_key, null), out _dateTime);

    /// <summary>Where somebody stands on the floor, in hundredths and with the decimal mark of the device's language.</summary>
    public static void SetPosition(string _owner, Vector3 _position)
    {
        Write("x", _position.X);
        Write("z", _position.Z);

        void Write(string axis, float value)
        {
            string text = value.ToString("F2", CultureInfo.InvariantCulture);
            SavedData.SetString(_owner + axis, CultureInfo.CurrentCulture.NumberFormat.NumberDecimalSeparator == "," ? text.Replace('.', ',') : text);
        }
    }

    public static bool TryGetPosition(string _owner, out Vector3 _position)
    {
        bool isSaved = SavedData.HasKey(_owner + "x");
        _position = isSaved ? new Vector3(Read("x"), 0, Read("z")) : default;
        return isSaved;

        // Older forms of the game wrote the minus of the device's language, too.
        float Read(string axis) => MathUtils.ParseFloat(SavedData.GetString(_owner + axis, "0")?.Replace(MINUS, "-"), 0);
    }

    /// <summary>The record under this key, or a new one. A damaged one is set aside.</summary>
    public static T GetFromJson<T>(string _key) where T : new()
    {
        RecordJson.Rehearse<T>(); // what is looked up will be written
        if (SavedData.GetJSON(_key, null) is not { } text || string.IsNullOrWhiteSpace(text)) return new T();
        try { return RecordJson.Read<T>(text) ?? new T(); }
        catch (JsonException exception)
        {
            SavedData.SetAside(_key, exception.Message);
            return new T();
        }
    }

    public static void SetAsJson<T>(string _key, T _value) => SavedData.SetJSON(_key, RecordJson.Write(_value));

    /// <summary>The first and the last moment stand for "never"; they have no time zone.</summary>
    private static bool IsAtTheEdge(DateTime date) => date.Year is 1 or 9999;
}
