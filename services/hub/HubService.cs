using System.Text.Json.Nodes;

namespace Services.Hub;

/// <summary>Gives the parents' hub its configuration. A file <c>hub/games_data.json</c> in the services' folder comes before the usual one; archives of media lie in <c>hub/media</c>.</summary>
internal static class HubService
{
    public static void MapHub(this WebApplication app, LocalServices services)
    {
        foreach (string path in (string[])["get_data", "get_data_test"])
            app.MapGet($"/hub/api/v2/{path}", (string bundle_id, string? cl) => Find(services, bundle_id, cl));
        app.MapGet("/hub/media/{name}", (string name) =>
            LocalServices.Inside(Path.Combine(services.Folder, "hub", "media"), name) is var file && File.Exists(file) ? Results.File(file, "application/zip") : Results.NotFound());
    }

    private static IResult Find(LocalServices services, string program, string? language)
    {
        string own = Path.Combine(services.Folder, "hub", "games_data.json");
        if (File.Exists(own)) return Results.File(own, "application/json");
        JsonNode config = JsonNode.Parse(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "hub", "games_data.json")))!;
        config["app_info"]!["bundle"] = program;
        config["country"] = LocalServices.CountryOf(language);
        return Results.Text(config.ToJsonString(), "application/json");
    }
}
