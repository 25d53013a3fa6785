/*
 * Serves one fixed page and the pictures on it. The page's picture addresses lead to the second
 * route of MapJam, and FindPicture reads the picture from an archive in the catalogue that
 * HubService finds. The archive is opened anew for each picture.
 */
using System.IO.Compression;

namespace Services.Hub;

/// <summary>The KamoJam page. It knows who is looking by its address and tells the game what a parent wants to see.</summary>
internal static class JamService
{
    /// <summary>
    /// The picture addresses must fit both the route and the archive:
    /// /jam/pictures/pond-parade/banner.png asks for the entry pond-parade/banner.png. The links
    /// that start with "message:" carry a command as JSON in place of an address.
    /// </summary>
    private const string PAGE = """
        <!DOCTYPE html>
        <title>KamoJam</title>
        <h1>Sing with the whole pond</h1>
        <p>New songs every Friday. Clap along: one frog, two drums and everybody who has wet feet.</p>
        <img src="/jam/pictures/pond-parade/banner.png">
        <h2>A story for tonight</h2>
        <p>The hedgehog has lost his cap. Who has slept in it?</p>
        <img src="/jam/pictures/hedgehog-says-hush/banner.png">
        <h2>Make it at home</h2>
        <p>A garden fits into an egg box. Fill it with earth, sow some cress and wait for three days.</p>
        <a href='message:{"command": "open_appstore", "arguments": {"url": "https://kamokids.example/games/sproutosaurs"}}'>Grow more in Sproutosaurs</a>
        <a href='message:{"command": "open_games_tab"}'>See all our games</a>
        """;

    public static void MapJam(this WebApplication app)
    {
        // The platform only has to be there; its value is not read.
        app.MapGet("/jam/{platform}", static () => Results.Text(PAGE, "text/html"));
        app.MapGet("/jam/pictures/{game}/{name}", static (string game, string name) => FindPicture($"{game}/{name}"));
    }

    /// <summary>The page shows what the catalogue has.</summary>
    private static IResult FindPicture(string name)
    {
        if (HubService.Catalogue is not { } folder || Directory.EnumerateFiles(folder, "games_*.zip").FirstOrDefault() is not { } file) return Results.NotFound();
        using ZipArchive archive = ZipFile.OpenRead(file);
        if (archive.GetEntry(name) is not { } entry) return Results.NotFound();
        using MemoryStream picture = new();
        // Copied to memory because the archive is closed when this method returns, and the result
        // is written to the response only after that.
        using (Stream from = entry.Open()) from.CopyTo(picture);
        return Results.File(picture.ToArray(), "image/png");
    }
}
