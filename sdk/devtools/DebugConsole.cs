namespace KamoKIDS;

/// <summary>The testers' console.</summary>
public sealed class DebugConsole : Component
{
    private sealed class State
    {
        public readonly List<PackageVersion> Versions = [];
    }

    private static readonly PerRun<State> state = new();

    /// <summary>A tester reads it now.</summary>
    public static bool IsOpen => false;

    /// <summary>What its page of versions shows, a line each.</summary>
    public static IReadOnlyList<PackageVersion> Versions => state.Value.Versions;

    public static void AddSDKVersion(IEnumerable<PackageVersion>? _package_versions) => state.Value.Versions.AddRange(_package_versions ?? []);
}
