namespace Services.Pages;

/// <summary>The pages for parents: what happens with data, for each publisher, and the terms of use. They are those that come with the game.</summary>
internal static class PageService
{
    private static readonly Dictionary<string, string> publishers = new()
    {
        ["kamokids"] = "KamoKIDS", ["hollow-pine"] = "Hollow Pine", ["quarrytoys"] = "Quarrytoys", ["mintwhistle"] = "Mintwhistle",
    };

    public static void MapPages(this WebApplication app)
    {
        app.MapGet("/pages/terms", static () => Page("terms"));
        app.MapGet("/pages/privacy-{publisher}", static (string publisher) =>
            publishers.TryGetValue(publisher, out string? name) ? Page("privacy", name) : Results.NotFound());
    }

    private static IResult Page(string name, string publisher = "KamoKIDS") =>
        Results.Text(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "pages", name + ".html"))
            .Replace("KamoKIDS", publisher).Replace("Privacy.html", "privacy-kamokids").Replace("Terms.html", "terms"), "text/html");
}
