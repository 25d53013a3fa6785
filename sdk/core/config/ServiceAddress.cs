namespace KamoKIDS;

/// <summary>Where the maker's web services are. Each has a setting of its own; those that are not set lie below one common address.</summary>
public static class ServiceAddress
{
    /// <summary>Ends in "/". None when the program was started without network.</summary>
    public static string? Of(string service)
    {
        if (Run.Options.Services is not { } common || common == "none") return null;
        string own = Settings.Text($"services.{service}");
        string address = own.Length > 0 ? own : $"{common.TrimEnd('/')}/{service}";
        return address.EndsWith('/') ? address : address + "/";
    }
}
