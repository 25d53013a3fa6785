using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>What objects and components can be told to do by name: their public methods with at most one value, and setting a property.</summary>
internal static class Operations
{
    [OutlivesRuns] private static readonly ConcurrentDictionary<(Type Holder, string Name), MethodInfo[]> known = new();

    /// <summary>The ways to do something by this name, in a lasting order.</summary>
    public static MethodInfo[] Named(Type holder, string name) => known.GetOrAdd((holder, name), static key =>
        [.. All(key.Holder).Where(method => method.Name == key.Name && !method.IsSpecialName || method.Name == $"set_{key.Name}")
            .OrderBy(static method => method.GetParameters().Length).ThenBy(static method => method.ToString(), StringComparer.Ordinal)]);

    public static IEnumerable<string> AllNames(Type holder) => All(holder)
        .Where(static method => !method.IsSpecialName || method.Name.StartsWith("set_", StringComparison.Ordinal))
        .Select(static method => method.IsSpecialName ? method.Name[4..] : method.Name);

    private static IEnumerable<MethodInfo> All(Type holder) => holder.GetMethods(BindingFlags.Public | BindingFlags.Instance)
        .Where(static method => !method.IsGenericMethod && method.GetParameters().Length <= 1);
}
