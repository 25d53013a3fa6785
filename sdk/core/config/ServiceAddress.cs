namespace KamoKIDS;

/// <summary>Where the maker's web services are. Each has a setting of its own; those that are not set lie below one common address.</summary>
public static class ServiceAddress
{
    private const string NONE = "none";

    /// <summary>Ends in "/". None where there is no such service, or no network at all.</summary>
    public static string? Of(string service)
    {
        if (Run.Options.Services == NONE) return null;
        string address = Settings.Text($"services.{service}"), common = Run.Options.Services ?? Settings.Text("services.default", NONE);
        if (address.Length == 0 && common == NONE) return null;
        if (address.Length == 0) address = $"{common.TrimEnd('/')}/{service}";
        return address.EndsWith('/') ? address : address + "/";
    }
}
