namespace Bench;

/// <summary>One line of the table.</summary>
public interface IRow
{
    string Name { get; }

    /// <returns>Whether it stays within its limits.</returns>
    bool Measure();
}
