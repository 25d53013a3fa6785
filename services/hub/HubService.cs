/*
 * Answers the hub's requests for configuration, archives and screenshot links with what lies on
 * this machine. MapHub sets up the routes. Find builds the configuration from the names of the
 * archives in the catalogue, and the addresses it writes there lead back to the routes for media
 * and links. Catalogue is searched for again at each use, so content that is built while the
 * services run is found without a restart.
 */
using System.Text.Json.Nodes;

namespace Services.Hub;

/// <summary>
/// Gives the parents' hub its configuration and its media. A file <c>hub/games_data.json</c> in the services' folder
/// comes before the usual one, and archives in <c>hub/media</c> before those that the content's build has packed.
/// </summary>
internal static class HubService
{
    private const string CATALOGUE = "content/built/hub/catalogue";

    public static void MapHub(this WebApplication app, LocalServices services)
    {
        foreach (string path in (string[])["get_data", "get_data_test"])
            app.MapGet($"/hub/api/v2/{path}", (string bundle_id, string? cl) => Find(services, bundle_id, cl));
        app.MapGet("/hub/media/{name}", (string name) => FindArchive(services, name) is { } file ? Results.File(file, "application/zip") : Results.NotFound());
        // Looks for the name with ".zip" added: file=12 needs 12.zip and gets an address that ends
        // in hub/media/12.zip. Another method or a missing archive is told by success = false in a
        // normal answer, not by a status of 404.
        app.MapGet("/hub/link", (string method, string file) => method == "screenshots" && FindArchive(services, file + ".zip") is not null
            ? Results.Json(new { success = true, url = $"{services.Address}hub/media/{Uri.EscapeDataString(file)}.zip", duration = 3600 }) : Results.Json(new { success = false }));
    }

    private static IResult Find(LocalServices services, string program, string? language)
    {
        string own = Path.Combine(services.Folder, "hub", "games_data.json");
        if (File.Exists(own)) return Results.File(own, "application/json");
        JsonNode config = JsonNode.Parse(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "hub", "games_data.json")))!;
        config["app_info"]!["bundle"] = program;
        config["country"] = LocalServices.CountryOf(language);
        config["settings"]!["kamojam_enabled"] = true;
        // Sorted, so that the choice below does not depend on the order in which the disk lists
        // files. With 12.zip, 7.zip and games_a.zip, the media are games_a and the screenshots are
        // "12" and "7", in this order because the names are compared as text.
        string[] archives = Catalogue is { } folder ? [.. Directory.EnumerateFiles(folder, "*.zip").Select(static file => Path.GetFileNameWithoutExtension(file)).Order(StringComparer.Ordinal)] : [];
        if (Array.Find(archives, static name => name.StartsWith("games_", StringComparison.Ordinal)) is { } media)
            config["media_files"] = new JsonObject { ["app_assets"] = $"{services.Address}hub/media/{media}.zip" };
        config["R2_url_endpoint"] = $"{services.Address}hub/link";
        config["screenshot_files"] = new JsonArray([.. archives.Where(static name => char.IsAsciiDigit(name[0])).Select(static name => JsonValue.Create(name))]);
        return Results.Text(config.ToJsonString(), "application/json");
    }

    /// <summary>
    /// The order of the two folders decides which archive wins. OfType drops the catalogue when
    /// there is none, and an empty path from Inside counts as not found, because File.Exists is
    /// false for it.
    /// </summary>
    private static string? FindArchive(LocalServices services, string name) =>
        ((string?[])[Path.Combine(services.Folder, "hub", "media"), Catalogue]).OfType<string>().Select(folder => LocalServices.Inside(folder, name)).FirstOrDefault(File.Exists);

    /// <summary>None before the content has been built.</summary>
    internal static string? Catalogue
    {
        get
        {
            // Climbs from the program's own folder towards the root and takes the nearest folder
            // that holds the catalogue.
            for (DirectoryInfo? at = new(AppContext.BaseDirectory); at is not null; at = at.Parent)
                if (Path.Combine(at.FullName, CATALOGUE) is var folder && Directory.Exists(folder)) return folder;
            return null;
        }
    }
}
