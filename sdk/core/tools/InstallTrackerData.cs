using System.Globalization;
using System.Text.Json.Serialization;

namespace KamoKIDS;

/// <summary>Remembers that one of the maker's games sent a child to another one.</summary>
public sealed class InstallTrackerData
{
    private const string DELIMITER = ";";

    public string? source = "", referrer = "", keyword = "", target = "";
    /// <summary>Unix seconds.</summary>
    public long timestamp;

    public InstallTrackerData() { }

    /// <summary>A record of this program, made now.</summary>
    public InstallTrackerData(string? _keyword, string? _target, string? _referrer)
    {
        (keyword, target, referrer) = (_keyword ?? "", _target ?? "", _referrer ?? "");
        timestamp = new DateTimeOffset(Clock.UtcNow).ToUnixTimeSeconds();
        source = string.Join(DELIMITER, SystemUtils.GetBundleID(), SystemUtils.ConvertVersionStringToCode(Device.AppVersion), ABTesting.test_id, ABTesting.variant_id);
    }

    // The maker's other games read a record by its five fields; these are no part of it.
    [JsonIgnore] public string SourceBundleId => SourceGetString(0);
    [JsonIgnore] public int SourceVersion => SourceGetInt(1);
    [JsonIgnore] public int SourceABTestId => SourceGetInt(2);
    [JsonIgnore] public int SourceABTestVariantId => SourceGetInt(3);

    public string SourceGetString(int _index) => (source ?? "").Split(DELIMITER) is var parts && _index < parts.Length ? parts[_index] : "";
    public int SourceGetInt(int _index) => int.TryParse(SourceGetString(_index), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int value) ? value : 0;

    public string ToJson() => Utils.FieldJson.Write(this);
}
