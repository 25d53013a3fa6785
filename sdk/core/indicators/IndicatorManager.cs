/*
 * Holds one controller for each indicator type and hands out that same object on each request, so
 * a change made in one place raises the events that others listen to.
 */
namespace KamoKIDS.Indicators;

/// <summary>Hands out the parents' switches. They exist once the saved data has been read.</summary>
public static class IndicatorManager
{
    /// <summary>
    /// Used only while nothing is saved: 3 is offered and on, 2 is on but not offered, which is how
    /// Vibration starts.
    /// </summary>
    private const IndicatorController.IndicatorSaveFlags
        OFFERED_AND_ON = IndicatorController.IndicatorSaveFlags.enabled | IndicatorController.IndicatorSaveFlags.value,
        ON = IndicatorController.IndicatorSaveFlags.value;

    private sealed class State
    {
        public readonly Dictionary<IndicatorType, IndicatorController> Indicators = new()
        {
            [IndicatorType.Music] = new(IndicatorType.Music, OFFERED_AND_ON),
            [IndicatorType.Sounds] = new(IndicatorType.Sounds, OFFERED_AND_ON),
            [IndicatorType.Vibration] = new(IndicatorType.Vibration, ON),
            [IndicatorType.Notifications] = new(IndicatorType.Notifications, OFFERED_AND_ON),
        };
    }

    private static readonly PerRun<State> state = new();

    /// <summary>
    /// A number cast to the enum without an entry above ends in the exception.
    /// </summary>
    public static IndicatorController GetController(IndicatorType _indicator) =>
        state.Value.Indicators.TryGetValue(_indicator, out IndicatorController? controller) ? controller
        : throw new ArgumentException("Indicator not added to list");
}
