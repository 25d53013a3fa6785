/*
 * Holds the values of the build as constants; only the commit is read from the running program's
 * assembly.
 */
using System.Reflection;

namespace KamoKIDS;

/// <summary>What the maker's build writes into a program.</summary>
public static class GeneratorConstants
{
    public const string PRODUCTION_APP_ID = "1632";
    public const string APP_ID = "983";
    public const string SHARED_DATA_NAME = "";
    public const string GENERATOR_NAME = "testing";
    public const string BRANCH_NAME = "india-offer";
    /// <summary>
    /// An informational version of 1.4.0+ab12 gives ab12. With no plus or more than one, no
    /// attribute or no entry assembly, the placeholder stands.
    /// </summary>
    public static readonly string COMMIT_ID =
        Assembly.GetEntryAssembly()?.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion.Split('+') is [_, string commit] ? commit : "commit-id-placeholder";
    public const string BUNDLE_ID = "com.kamokids.app.crownlings";
    public const string ANDROID_SDK_VERSION = "35";
}
