/*
 * Turns a type name from a text source into a loadable type. The first lookup reads the references
 * of the DLLs beside the engine, loads those that lead to it directly or through others, and
 * indexes their usable types by short and full name. Each index is built on first use and then
 * kept, so assemblies loaded later are not seen. Names that match nothing or stay ambiguous raise
 * an error at the caller's text position.
 */
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;

namespace Engine;

/// <summary>Finds component and data types by the names that text sources use: the bare name, or with its namespace where two share one.</summary>
internal static class TypeNames
{
    [OutlivesRuns] private static readonly Lazy<ILookup<string, Type>> components = new(() => Find(typeof(Component)));
    [OutlivesRuns] private static readonly Lazy<ILookup<string, Type>> assets = new(() => Find(typeof(Asset)));
    [OutlivesRuns] private static readonly Lazy<Assembly[]> assemblies = new(FindAssemblies);

    /// <summary>All program parts that know the engine, whether something in them was used yet or not.</summary>
    public static IReadOnlyList<Assembly> Assemblies => assemblies.Value;
    /// <summary>
    /// A type inside a namespace stands under two keys, so without Distinct it would come twice.
    /// </summary>
    public static IEnumerable<Type> Components => components.Value.SelectMany(static group => group).Distinct();
    public static IEnumerable<Type> DataAssets => assets.Value.SelectMany(static group => group).Distinct();

    public static bool IsComponent(string name) => components.Value.Contains(name);
    public static Type Component(DataText at, string name) => Choose(components.Value, at, name, "component");
    public static Type DataAsset(DataText at, string name) => Choose(assets.Value, at, name, "kind of data");

    /// <summary>
    /// With A.Door and B.Door, "Door" finds two and fails, while "A.Door" finds one. An unknown
    /// name gives an empty group, not an exception.
    /// </summary>
    private static Type Choose(ILookup<string, Type> known, DataText at, string name, string what)
    {
        Type[] found = [.. known[name]];
        return found.Length switch
        {
            1 => found[0],
            0 => throw at.Error($"there is no {what} '{name}'.{Nearest.Hint(name, known.Select(static group => group.Key))}"),
            _ when Array.Find(found, type => type.FullName == name) is { } exact => exact, // one outside all namespaces has no longer name
            _ => throw at.Error($"'{name}' can be {string.Join(" or ", found.Select(static type => type.FullName))}: write it out"),
        };
    }

    /// <summary>
    /// Only concrete, closed types with a public constructor without parameters get in. DistinctBy
    /// keeps a type without a namespace, whose two names are equal, from being listed twice and
    /// seeming ambiguous.
    /// </summary>
    private static ILookup<string, Type> Find(Type kind) => assemblies.Value
        .SelectMany(static assembly => assembly.GetTypes())
        .Where(type => !type.IsAbstract && !type.ContainsGenericParameters && type.IsAssignableTo(kind) && type.GetConstructor(Type.EmptyTypes) is not null)
        .SelectMany(static type => new[] { (Name: type.Name, type), (Name: type.FullName!, type) }.DistinctBy(static entry => entry.Name))
        .ToLookup(static entry => entry.Name, static entry => entry.type);

    private static Assembly[] FindAssemblies()
    {
        Assembly engine = typeof(TypeNames).Assembly;
        (string Name, string[] Knows)[] parts = [.. Directory.EnumerateFiles(Path.GetDirectoryName(engine.Location)!, "*.dll").Order(StringComparer.Ordinal).Select(static file => (Path.GetFileNameWithoutExtension(file), ReferencesOf(file)))];
        // Passes repeat until one adds nothing. If A knows B and B knows the engine, the first
        // adds B, the second A, the third ends it.
        HashSet<string> found = [engine.GetName().Name!];
        // A part can know the engine by way of another only.
        while (parts.Count(part => part.Knows.Any(found.Contains) && found.Add(part.Name)) > 0) { }
        return [engine, .. parts.Where(part => found.Contains(part.Name) && part.Name != engine.GetName().Name).Select(static part => Assembly.Load(part.Name))];
    }

    /// <summary>
    /// Reads metadata without loading the file. Native libraries give an empty list, so they are
    /// never loaded here.
    /// </summary>
    private static string[] ReferencesOf(string file)
    {
        using PEReader reader = new(File.OpenRead(file));
        if (!reader.HasMetadata) return [];
        MetadataReader metadata = reader.GetMetadataReader();
        return metadata.IsAssembly ? [.. metadata.AssemblyReferences.Select(handle => metadata.GetString(metadata.GetAssemblyReference(handle).Name))] : [];
    }
}
