/*
 * Keeps one setting as two bits, offered and on, in a single saved number. The stored number is
 * read when the object is made, and both setters go through SetFlag, which saves and lets the
 * matching event fire only on a real change.
 */
namespace KamoKIDS.Indicators;

/// <summary>
/// The names become part of the saved keys, so renaming a member leaves its stored choice behind.
/// </summary>
public enum IndicatorType { Music = 0, Sounds = 1, Vibration = 2, Notifications = 3 }

/// <summary>One switch of the parents' settings: whether it is offered, and whether it is on.</summary>
public sealed class IndicatorController(IndicatorType type, IndicatorController.IndicatorSaveFlags defaultValue)
{
    private const string INDICATOR_SAVE_PREFIX = "KamoIndicator_";

    [Flags]
    public enum IndicatorSaveFlags { enabled = 1, value = 2 }

    private readonly string saved_data_key = INDICATOR_SAVE_PREFIX + type;
    private IndicatorSaveFlags state = (IndicatorSaveFlags)SavedData.GetInt(INDICATOR_SAVE_PREFIX + type, (int)defaultValue);

    public event Action<bool>? OnValueChanged, OnEnabledChanged;

    public bool Enabled
    {
        get => state.HasFlag(IndicatorSaveFlags.enabled);
        set
        {
            if (SetFlag(IndicatorSaveFlags.enabled, value)) OnEnabledChanged?.Invoke(value);
        }
    }

    public bool Value
    {
        get => state.HasFlag(IndicatorSaveFlags.value);
        set
        {
            if (SetFlag(IndicatorSaveFlags.value, value)) OnValueChanged?.Invoke(value);
        }
    }

    private bool SetFlag(IndicatorSaveFlags _flag, bool _value)
    {
        if (state.HasFlag(_flag) == _value) return false;
        // From 3, switching value off gives 3 & ~2 = 1, so the enabled bit stays.
        state = _value ? state | _flag : state & ~_flag;
        SavedData.SetInt(saved_data_key, (int)state);
        return true;
    }
}
