using System.Reflection;

namespace Engine;

/// <summary>Marks an enumeration that names layers of objects. Scene text uses the names, code the numbers.</summary>
[AttributeUsage(AttributeTargets.Enum)]
public sealed class ObjectLayersAttribute : Attribute;

/// <summary>The layers that every game has.</summary>
[ObjectLayers]
public enum CommonLayer { Default = 0, Interface = 5 }

internal static class ObjectLayers
{
    [OutlivesRuns] private static readonly Lazy<Dictionary<string, int>> names = new(() => TypeNames.Assemblies
        .SelectMany(static assembly => assembly.GetTypes()).Where(static type => type.IsEnum && type.IsDefined(typeof(ObjectLayersAttribute)))
        .SelectMany(static type => Enum.GetNames(type).Select(name => (name, (int)Enum.Parse(type, name))))
        .ToDictionary());

    public static IReadOnlyDictionary<string, int> Names => names.Value;
}
