using System.Text;

namespace KamoKIDS.Subscription;

/// <summary>What a form sends: fields in their order, a name more than once if need be.</summary>
public sealed class WebForm
{
    private readonly StringBuilder body = new();

    /// <summary>As it travels.</summary>
    public string Body => body.ToString();

    public void AddField(string name, string? value)
    {
        if (body.Length > 0) body.Append('&');
        body.Append(Escape(name)).Append('=').Append(Escape(value ?? ""));
    }

    public void AddField(string name, bool value) => AddField(name, value ? "1" : "0");

    private static string Escape(string text) => Uri.EscapeDataString(text).Replace("%20", "+", StringComparison.Ordinal);
}

public static class FormFieldExtensions
{
    /// <summary>Leaves out what is empty.</summary>
    public static void TryAddField(this WebForm form, string key, string? value, bool printError = false)
    {
        if (!string.IsNullOrEmpty(value)) form.AddField(key, value);
        else if (printError) KamoLogger.LogError(key + " is null or empty");
    }
}
