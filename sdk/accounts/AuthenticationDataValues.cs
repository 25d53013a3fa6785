using System.Globalization;
using System.Numerics;

namespace KamoKIDS.Subscription;

/// <summary>
/// A text that this game keeps and shares with the maker's other games on the device. At the start of the program theirs holds over its
/// own; after that each game goes its own way until the next start.
/// </summary>
public class AuthenticationDataStringValue
{
    private sealed class State
    {
        public readonly HashSet<string> LoadingValues = [];
    }

    private static readonly PerRun<State> state = new();

    private readonly string savedDataKey, defaultValue;
    private string? cachedValue;
    private bool isWritten;

    public AuthenticationDataStringValue(string key, string defaultValue)
    {
        (savedDataKey, this.defaultValue) = (key, defaultValue);
        Routines.Start(Init());
    }

    /// <summary>The other games have not answered yet for every value.</summary>
    public static bool IsAnyValueLoading => state.Value.LoadingValues.Count > 0;

    public Signal<string> OnValueChanged { get; } = new();

    public virtual string Value
    {
        get => cachedValue ??= SavedData.GetString(savedDataKey, defaultValue) ?? defaultValue;
        set
        {
            if (value == cachedValue) return;
            isWritten = true;
            SavedData.SetString(savedDataKey, value);
            if (KamoTools.instance.IsAlive) KamoTools.SetValueAsync(savedDataKey, value);
            cachedValue = value;
            OnValueChanged.Raise(value);
        }
    }

    /// <summary>The other games know another text.</summary>
    protected virtual void InvokeValueChangeEvent(string text) => OnValueChanged.Raise(text);

    private IEnumerator<Wait> Init()
    {
        state.Value.LoadingValues.Add(savedDataKey);
        while (!KamoTools.instance.IsAlive) yield return Wait.NextFrame;
        // What was saved stays if the others cannot be asked: a parent is not signed out by a missing file.
        KamoTools.GetValueAsync(savedDataKey, Take, SavedData.GetString(savedDataKey, defaultValue) ?? defaultValue);
    }

    private void Take(string answer)
    {
        state.Value.LoadingValues.Remove(savedDataKey);
        if (isWritten || answer == cachedValue) return; // what a parent did meanwhile is newer
        cachedValue = answer;
        SavedData.SetString(savedDataKey, answer);
        InvokeValueChangeEvent(answer);
    }
}

/// <summary>A value of another type, kept as text.</summary>
public abstract class AuthenticationDataTypedValue<T>(string key, string defaultText) : AuthenticationDataStringValue(key, defaultText)
{
    public new Signal<T> OnValueChanged { get; } = new();

    public new T Value
    {
        get => Read(base.Value);
        set
        {
            string text = Write(value);
            if (text == base.Value) return;
            base.Value = text;
            OnValueChanged.Raise(value);
        }
    }

    protected abstract T Read(string text);
    protected abstract string Write(T value);
    protected override void InvokeValueChangeEvent(string text) => OnValueChanged.Raise(Read(text));
}

public sealed class AuthenticationDataBoolValue(string key, bool defaultValue = false) : AuthenticationDataTypedValue<bool>(key, ToText(defaultValue))
{
    protected override bool Read(string text) => text == "1";
    protected override string Write(bool value) => ToText(value);
    private static string ToText(bool value) => value ? "1" : "0";
}

public sealed class AuthenticationDataNumberValue<T>(string key, T defaultNumValue) : AuthenticationDataTypedValue<T>(key, NumberToString(defaultNumValue)) where T : INumber<T>
{
    private readonly T otherwise = defaultNumValue;

    public T StringToNumber(string text) => T.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out T? number) ? number : otherwise;
    public static string NumberToString(T number) => number.ToString(null, CultureInfo.InvariantCulture);
    protected override T Read(string text) => StringToNumber(text);
    protected override string Write(T value) => NumberToString(value);
}

public sealed class AuthenticationDataEnumValue<T>(string key, T defaultEnumValue) : AuthenticationDataTypedValue<T>(key, ConvertToString(defaultEnumValue)) where T : struct, Enum
{
    private readonly T otherwise = defaultEnumValue;

    public T ConvertToEnum(string text) => Enum.TryParse(text, out T value) ? value : otherwise;
    public static string ConvertToString(T value) => value.ToString("D");
    protected override T Read(string text) => ConvertToEnum(text);
    protected override string Write(T value) => ConvertToString(value);
}
