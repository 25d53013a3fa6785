using System.Text.Encodings.Web;
using System.Text.Json;
using KamoKIDS.Utils;

namespace KamoKIDS;

/// <summary>How the house ads count what became of a campaign, as their library has it.</summary>
public sealed class ConversionModel
{
    private static readonly JsonSerializerOptions indented = new() { IncludeFields = true, WriteIndented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public string? name, keyword, ad_type;
    public ConversionLevel[]? levels;

    /// <returns>None when the text is no such model.</returns>
    public static ConversionModel? Read(string? text)
    {
        try { return text is null ? null : FieldJson.Read<ConversionModel>(text); }
        catch (JsonException) { return null; }
    }

    public override string ToString() => JsonSerializer.Serialize(this, indented);
}

public sealed class ConversionLevel
{
    public string? keyword, link;
}
