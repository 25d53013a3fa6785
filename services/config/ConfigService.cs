using System.Text.Json.Nodes;

namespace Services.Config;

/// <summary>
/// Gives every program its configuration, from two hosts. A file in the folder <c>config</c> with the name that is asked for comes
/// before the one for all.
/// </summary>
internal static class ConfigService
{
    public static void MapConfig(this WebApplication app, LocalServices services)
    {
        foreach (string host in (string[])["config", "config2"])
            app.MapGet($"/{host}/{{name}}", (string name, string? cl) => Find(services, name, cl));
    }

    private static IResult Find(LocalServices services, string name, string? language)
    {
        string own = LocalServices.Inside(Path.Combine(services.Folder, "config"), name);
        if (File.Exists(own)) return Results.File(own, "application/json");
        JsonNode config = JsonNode.Parse(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "config", "app_config.json")))!;
        config["info"]!["country"] = LocalServices.CountryOf(language);
        config["settings"]!["app_key"] = "local";
        return Results.Text(config.ToJsonString(), "application/json");
    }
}
