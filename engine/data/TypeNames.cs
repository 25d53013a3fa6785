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
    public static IEnumerable<Type> Components => components.Value.SelectMany(static group => group).Distinct();
    public static IEnumerable<Type> DataAssets => assets.Value.SelectMany(static group => group).Distinct();

    public static Type Component(DataText at, string name) => Choose(components.Value, at, name, "component");
    public static Type DataAsset(DataText at, string name) => Choose(assets.Value, at, name, "kind of data");

    private static Type Choose(ILookup<string, Type> known, DataText at, string name, string what)
    {
        Type[] found = [.. known[name]];
        return found.Length switch
        {
            1 => found[0],
            0 => throw at.Error($"there is no {what} '{name}'.{Nearest.Hint(name, known.Select(static group => group.Key))}"),
            _ => throw at.Error($"'{name}' can be {string.Join(" or ", found.Select(static type => type.FullName))}: write it out"),
        };
    }

    private static ILookup<string, Type> Find(Type kind) => assemblies.Value
        .SelectMany(static assembly => assembly.GetTypes())
        .Where(type => !type.IsAbstract && !type.ContainsGenericParameters && type.IsAssignableTo(kind) && type.GetConstructor(Type.EmptyTypes) is not null)
        .SelectMany(static type => new[] { (Name: type.Name, type), (Name: type.FullName!, type) }.DistinctBy(static entry => entry.Name))
        .ToLookup(static entry => entry.Name, static entry => entry.type);

    private static Assembly[] FindAssemblies()
    {
        string engine = typeof(TypeNames).Assembly.GetName().Name!;
        string folder = Path.GetDirectoryName(typeof(TypeNames).Assembly.Location)!;
        return [typeof(TypeNames).Assembly, .. Directory.EnumerateFiles(folder, "*.dll").Order(StringComparer.Ordinal).Where(KnowsEngine)
            .Select(static file => Assembly.Load(Path.GetFileNameWithoutExtension(file)))];

        bool KnowsEngine(string file)
        {
            using PEReader reader = new(File.OpenRead(file));
            if (!reader.HasMetadata) return false;
            MetadataReader metadata = reader.GetMetadataReader();
            return metadata.IsAssembly && metadata.AssemblyReferences.Any(handle => metadata.StringComparer.Equals(metadata.GetAssemblyReference(handle).Name, engine));
        }
    }
}
