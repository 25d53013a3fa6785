/*
 * Parses text with one kind of mark by reading a comma as a decimal point, and turns to cultures
 * only when both marks occur.
 */
using System.Globalization;

namespace KamoKIDS;

/// <summary>Reads numbers whichever decimal mark the device that wrote them uses.</summary>
public static class MathUtils
{
    private sealed class State
    {
        /// <summary>
        /// The culture that last succeeded in the full search; it spares later calls that search.
        /// </summary>
        public CultureInfo? CultureInfo;
    }

    private static readonly PerRun<State> state = new();

    public static double ParseDouble(string? _double_string, double _default_val)
    {
        if (_double_string is null) return _default_val;
        // "1,5" gives 1.5 and "1,234" gives 1.234, never a thousand; "1.234.567" fails and gives
        // the default.
        if (!_double_string.Contains('.') || !_double_string.Contains(','))
            return double.TryParse(_double_string.Replace(',', '.'), NumberStyles.Any, CultureInfo.InvariantCulture, out double plain) ? plain : _default_val;

        State now = state.Value;
        // "1.234,5" gives 1234.5 under a German culture; elsewhere the remembered culture and then
        // the others are tried.
        if (double.TryParse(_double_string, NumberStyles.Any, CultureInfo.CurrentCulture, out double value)
            || now.CultureInfo is { } last && double.TryParse(_double_string, NumberStyles.Any, last, out value)) return value;
        foreach (CultureInfo culture in CultureInfo.GetCultures(CultureTypes.AllCultures))
        {
            if (!double.TryParse(_double_string, NumberStyles.Any, culture, out value)) continue;
            now.CultureInfo = culture;
            return value;
        }
        return _default_val;
    }

    public static float ParseFloat(string? _float_string, float _default_val)
    {
        float value = (float)ParseDouble(_float_string, _default_val);
        return float.IsNaN(value) ? _default_val : value;
    }
}
