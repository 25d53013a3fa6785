/// <summary>Tells when the picture's proportions change: width divided by height.</summary>
public static class AspectRatioListener
{
    private sealed class State
    {
        public Action<float>? Changed;

        /// <summary>
        /// Passes on each resize without comparing ratios, so a handler may get the same value
        /// twice running; with nobody subscribed, the null check makes it do nothing.
        /// </summary>
        public State() => Screen.Resized += () => Changed?.Invoke(Screen.Aspect);
    }

    private static readonly PerRun<State> state = new();

    public static float CurrentAspectRatio => Screen.Aspect;

    public static event Action<float> OnAspectRatioChanged
    {
        add => state.Value.Changed += value;
        remove => state.Value.Changed -= value;
    }
}
