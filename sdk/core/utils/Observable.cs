/*
 * Holds a value and tells subscribers only when an assigned one differs from it.
 */
namespace KamoKIDS.Utils;

/// <summary>A value that says when it changes.</summary>
public sealed class Observable<T>(T initialValue)
{
    private T current = initialValue;

    public event Action<T>? OnValueChanged;

    public T Value
    {
        get => current;
        set
        {
            if (EqualityComparer<T>.Default.Equals(current, value)) return;
            current = value;
            OnValueChanged?.Invoke(value);
        }
    }

    /// <summary>
    /// Makes a new object without subscribers; assigning a plain value to an Observable variable
    /// therefore replaces the old one.
    /// </summary>
    public static implicit operator Observable<T>(T value) => new(value);
}
