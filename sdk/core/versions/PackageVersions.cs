using System.Reflection;

namespace KamoKIDS;

/// <summary>Finds every package's list of versions in the program, for the developer console.</summary>
public static class PackageVersions
{
    /// <summary>Once, when the console starts. The search takes long, so it goes on beside the game.</summary>
    public static async void Init()
    {
        foreach (Type package in await MainThread.RunBeside(FindPackages)) ((IOnPackageVersionAdd)Activator.CreateInstance(package)!).OnPackageVersionAdd();
    }

    private static Type[] FindPackages()
    {
        Assembly own = typeof(PackageVersions).Assembly;
        return [.. AppDomain.CurrentDomain.GetAssemblies().Where(KnowsPackages).SelectMany(TypesOf)
            .Where(static type => type is { IsInterface: false, IsAbstract: false } && typeof(IOnPackageVersionAdd).IsAssignableFrom(type))];

        bool KnowsPackages(Assembly assembly) => assembly == own || Array.Exists(assembly.GetReferencedAssemblies(), other => other.Name == own.GetName().Name);
    }

    private static IEnumerable<Type> TypesOf(Assembly assembly)
    {
        try { return assembly.GetTypes(); }
        catch (ReflectionTypeLoadException partly) { return partly.Types.OfType<Type>(); } // some libraries name others that are not here
    }
}

/// <summary>The versions of the service layer's own core.</summary>
public sealed class KamoKidsBasePackageVersions : IOnPackageVersionAdd
{
    private static readonly PackageVersion[] packageVersions = [new("KamoKIDS Base", "2.1.136", new DateOnly(2026, 5, 13))];

    public void OnPackageVersionAdd() => DebugConsole.AddSDKVersion(packageVersions);
}
