/*
 * Holds fixed lists of package and library versions, one list in each class, and hands them to
 * DebugConsole when OnPackageVersionAdd is called. The first class also cuts its own version text
 * into a major and a minor number for callers that need them as integers.
 */
using System.Globalization;

namespace KamoKIDS;

/// <summary>The version by which the event service knows its client.</summary>
public sealed class KamoPulsePackageVersions : IOnPackageVersionAdd
{
    /// <summary>
    /// GetPart reads the first entry, so the client's own version must stay in front and begin with
    /// two whole numbers parted by a dot.
    /// </summary>
    private static readonly PackageVersion[] packageVersions = [new("KamoKIDS KamoPulse", "2.1.24", new DateOnly(2026, 5, 13))];

    public static int GetMajorVersion() => GetPart(0);
    public static int GetMinorVersion() => GetPart(1);

    public void OnPackageVersionAdd() => DebugConsole.AddSDKVersion(packageVersions);

    /// <summary>
    /// Splits the text at the dots on every call: "2.1.24" gives 2 for part 0 and 1 for part 1. A
    /// part that is not a number makes int.Parse throw, and one that is not there makes the index
    /// throw.
    /// </summary>
    private static int GetPart(int number) => int.Parse(packageVersions[0].version.Split('.')[number], CultureInfo.InvariantCulture);
}

/// <summary>The versions of the analytics service's package and library.</summary>
public sealed class FirebaseAnalyticsPackageVersions : IOnPackageVersionAdd
{
    private static readonly PackageVersion[] packageVersions = [new("KamoKIDS FirebaseAnalytics", "2.3.3", new DateOnly(2026, 1, 27)), new("Firebase Analytics Gamehost SDK", "13.4.0")];

    public void OnPackageVersionAdd() => DebugConsole.AddSDKVersion(packageVersions);
}

/// <summary>The versions of what the analytics library stands on.</summary>
public sealed class FirebaseCorePackageVersions : IOnPackageVersionAdd
{
    private static readonly PackageVersion[] packageVersions =
    [
        new("KamoKIDS Firebase", "2.3.4", new DateOnly(2026, 1, 27)), new("Google Firebase Gamehost SDK", "13.4.0"), new("com.google.firebase:firebase-analytics", "23.0.0"),
        new("com.google.firebase:firebase-common", "22.0.1"), new("com.google.android.gms:play-services-base", "18.9.0"),
    ];

    public void OnPackageVersionAdd() => DebugConsole.AddSDKVersion(packageVersions);
}

/// <summary>The versions of the attribution service's package and library.</summary>
public sealed class SingularPackageVersions : IOnPackageVersionAdd
{
    private static readonly PackageVersion[] packageVersions =
        [new("KamoKIDS SingularKids", "2.2.2", new DateOnly(2025, 9, 23)), new("Gamehost Singular Plugin", "5.4.1-KIDS"), new("Singular SDK", "12.9.1")];

    public void OnPackageVersionAdd() => DebugConsole.AddSDKVersion(packageVersions);
}
