namespace ContentBuild.Sound;

/// <summary>State-variable filter whose frequency may change with every sample.</summary>
public struct BandFilter
{
    private double first, second, tunedTo, slope;

    public double Low { get; private set; }
    /// <summary>Level 1 at the filter's frequency, whatever the width.</summary>
    public double Band { get; private set; }
    public double High { get; private set; }

    /// <param name="input">The next sample.</param>
    /// <param name="frequency">Centre or edge in hertz.</param>
    /// <param name="damping">1/Q: 1.4 for plain low and high passes; the relative width of a band.</param>
    public void Next(double input, double frequency, double damping)
    {
        if (frequency != tunedTo)
        {
            tunedTo = frequency;
            slope = Math.Tan(Math.PI * Math.Clamp(frequency, 10, 21000) / Sound.RATE);
        }
        double g = slope, high = (input - (damping + g) * first - second) / (1 + g * (g + damping));
        double band = g * high + first;
        first = g * high + band;
        double low = g * band + second;
        second = g * band + low;
        (Low, Band, High) = (low, band * damping, high);
    }
}
