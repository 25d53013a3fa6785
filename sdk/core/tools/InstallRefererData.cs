using System.Text.Json;
using KamoKIDS;
using KamoKIDS.Utils;

/// <summary>The campaign through which the store installed the game.</summary>
public sealed class InstallRefererData
{
    private const string NAME_KEY = "utm_campaign", MEDIUM_KEY = "utm_medium", SOURCE_KEY = "utm_source", SAVED_DATA_KEY = "install_referrer_json";

    public string name = "", medium = "", source = "";

    public InstallRefererData() { }

    /// <summary>Reads the store's text and remembers what it said. Parts that are no pair are passed over, of repeated ones the first counts.</summary>
    public InstallRefererData(string? referrerData)
    {
        if (string.IsNullOrEmpty(referrerData)) return;
        Dictionary<string, string> parts = [];
        foreach (string part in Uri.UnescapeDataString(referrerData).Split('&'))
            if (part.Split('=') is [string key, string value, ..]) parts.TryAdd(key, value);
        name = parts.GetValueOrDefault(NAME_KEY, "");
        medium = parts.GetValueOrDefault(MEDIUM_KEY, "");
        source = parts.GetValueOrDefault(SOURCE_KEY, "");
        SavedData.SetJSON(SAVED_DATA_KEY, FieldJson.Write(this));
    }

    /// <summary>A damaged record counts as none: the store can be asked again.</summary>
    public static bool TryGetFromSavedData(out InstallRefererData? _result)
    {
        _result = null;
        try { _result = SavedData.GetJSON(SAVED_DATA_KEY, null) is { } text ? FieldJson.Read<InstallRefererData>(text) : null; }
        catch (JsonException exception) { SavedData.SetAside(SAVED_DATA_KEY, exception.Message); }
        return _result is not null;
    }

    public override string ToString() => $"Name: '{name}', medium: '{medium}', source: '{source}'";
}
