/*
 * Lets testers log in, then upload, list, fetch and delete saved games. A login puts a random key
 * into the sessions, which all routes share, and the other routes check it through IsKnown before
 * they touch a folder. FolderOf and FileOf turn the request's values into paths below the
 * snapshots folder. A refusal is told by the status field of the JSON answer, not by the HTTP
 * status.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Security.Cryptography;

namespace Services.Snapshots;

/// <summary>Keeps the saved games that testers share. Sessions are asked for with the name and password of a tester.</summary>
internal static class SnapshotService
{
    private const string SUCCESS = "success", FAILED = "failed", UNAUTHENTICATED = "unauthenticated";

    public static void MapSnapshots(this WebApplication app, LocalServices services)
    {
        // Requests can run at the same time, so the dictionary must bear that. Only the keys
        // count, not the values. They live in memory: a restart asks everybody to log in again.
        ConcurrentDictionary<string, bool> sessions = new();
        RouteGroupBuilder group = app.MapGroup("/snapshots/saved_data_manager");

        group.MapGet("/login", (HttpRequest request) =>
        {
            // The headers are expected percent-encoded, so "a%20b" is compared as "a b". A missing
            // header becomes an empty text.
            Tester asked = new(Header("login-username"), Header("login-password"));
            if (asked != services.Tester) return Failed();
            string session = RandomNumberGenerator.GetHexString(32);
            sessions[session] = true;
            return Results.Json(new { status = SUCCESS, SID = session });

            string Header(string name) => Uri.UnescapeDataString(request.Headers[name].ToString());
        });

        group.MapPost("/upload", async (HttpRequest request) =>
        {
            if (!IsKnown(request)) return Unauthenticated();
            // Exactly one file with content is taken. None, two or an empty one fail before
            // anything is written.
            if ((await request.ReadFormAsync()).Files is not [{ Length: > 0 } file]) return Failed();
            string path = LocalServices.Inside(FolderOf(request), file.FileName);
            if (path.Length == 0) return Failed();
            // A file of the same name is replaced. The list of /get shows only names that end in
            // .zip.
            await using FileStream kept = File.Create(path);
            await file.CopyToAsync(kept);
            return Results.Json(new { status = SUCCESS });
        });

        // Each address repeats the whole query of this request, so the key stays in first place,
        // where IsKnown looks for it, and the bundle goes along: ?KEY&bundle_id=a becomes
        // file?KEY&bundle_id=a&file=NAME. The name goes without .zip, which FileOf adds again.
        group.MapGet("/get", (HttpRequest request) => !IsKnown(request) ? Unauthenticated() : Results.Json(new
        {
            status = SUCCESS,
            files = Directory.GetFiles(FolderOf(request), "*.zip").Order(StringComparer.Ordinal).Select(file => new
            {
                creation_date = File.GetCreationTime(file).ToString("O", CultureInfo.InvariantCulture),
                name = Path.GetFileNameWithoutExtension(file),
                url = $"{services.Address}snapshots/saved_data_manager/file{request.QueryString}&file={Uri.EscapeDataString(Path.GetFileNameWithoutExtension(file))}",
            }),
        }));

        group.MapGet("/file", (HttpRequest request) =>
            !IsKnown(request) ? Unauthenticated() : FileOf(request) is { } file ? Results.File(file, "application/zip") : Failed());

        group.MapGet("/delete", (HttpRequest request) =>
        {
            if (!IsKnown(request)) return Unauthenticated();
            if (FileOf(request) is not { } file) return Failed();
            File.Delete(file);
            return Results.Json(new { status = SUCCESS });
        });

        // The session's key is the first thing behind the question mark, without a name.
        bool IsKnown(HttpRequest request) => sessions.ContainsKey(request.QueryString.ToString().TrimStart('?').Split('&')[0]);

        // A bundle for which Inside gives no path shares the folder "unknown". The folder is made
        // if it is missing, so that listing a new bundle gives an empty list instead of an
        // exception.
        string FolderOf(HttpRequest request)
        {
            string folder = LocalServices.Inside(Path.Combine(services.Folder, "snapshots"), request.Query["bundle_id"].ToString());
            return Directory.CreateDirectory(folder.Length > 0 ? folder : Path.Combine(services.Folder, "snapshots", "unknown")).FullName;
        }

        // Null stands both for a name without a path and for a file that does not exist, so /file
        // and /delete answer both with "failed".
        string? FileOf(HttpRequest request) =>
            LocalServices.Inside(FolderOf(request), request.Query["file"] + ".zip") is { Length: > 0 } file && File.Exists(file) ? file : null;

        static IResult Unauthenticated() => Results.Json(new { status = UNAUTHENTICATED });
        static IResult Failed() => Results.Json(new { status = FAILED });
    }
}
