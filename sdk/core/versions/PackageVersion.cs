using System.Globalization;
using System.Text.RegularExpressions;

namespace KamoKIDS;

/// <summary>Name, version and release day of one package of the service layer.</summary>
public sealed partial record PackageVersion(string name, string version, DateOnly? date = null)
{
    public string GetFormattedDate() => date is { } day ? day.ToString("MMMM dd, yyyy", CultureInfo.InvariantCulture) : "";

    /// <summary>The name as separate words, with "Package" at its end.</summary>
    public string GetFormattedName() => (WordStart().Replace(name, " $0").Replace("Package", "") + " Package").Trim();

    public override string ToString() => $"{name}: {version} {GetFormattedDate()}";

    [GeneratedRegex("[A-Z](?=[a-z])")]
    private static partial Regex WordStart();
}

/// <summary>A package hands in its versions here when the developer console starts.</summary>
public interface IOnPackageVersionAdd
{
    void OnPackageVersionAdd();
}
