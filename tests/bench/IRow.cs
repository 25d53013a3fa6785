namespace Bench;

/// <summary>One line of the table.</summary>
public interface IRow
{
    string Name { get; }

    /// <returns>Nothing if what is measured failed.</returns>
    Measured? Measure();
}

/// <param name="IsFast">Whether it took no longer than it may.</param>
/// <param name="IsLean">Whether it needed no more memory than it may.</param>
public sealed record Measured(bool IsFast, bool IsLean, FormattableString Figures);
