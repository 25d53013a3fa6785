namespace KamoKIDS.Utils;

/// <summary>Under which name the maker's services know this kind of device.</summary>
public static class PlatformUtils
{
    public static string GetCurrentPlatformName(string default_value) =>
        Device.Platform.Length > 0 ? Device.Platform.ToLowerInvariant() : default_value;
}
