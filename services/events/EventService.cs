/*
 * Serves the configuration that tells a program which events to send and where, and answers
 * whatever arrives below /events with success. MakeConfig builds the configuration anew for each
 * request from the two lists of names, then lays the keys of an optional file over it. Events are
 * not stored here, as the request log has taken them before these routes run.
 */
using System.Text.Json.Nodes;

namespace Services.Events;

/// <summary>
/// Tells programs which events it wants, and takes whatever they have to tell; the log of requests keeps it. What a file
/// <c>events/config.json</c> in the services' folder says comes before its own rules.
/// </summary>
internal static class EventService
{
    /// <summary>
    /// Each name becomes one rule in MakeRules; "fps" and "ping" also get settings there, matched
    /// by these exact names.
    /// </summary>
    private static readonly string[] defaultEvents =
    [
        "first_open", "app_open", "session_start", "gameplay_time", "ping", "ad_impression", "ad_revenue", "ad_load", "ad_finished", "ad_click", "ad_misconfiguration", "app_config",
        "kamopulse_config", "kamoclub_config", "fps", "fps_location", "page_view", "crosspromo_install", "kmc", "kmc_a", "kamoclub_age_feedback", "kamojam", "kmj_open", "kmj_close",
    ];

    /// <summary>What Crownlings calls its own.</summary>
    private static readonly string[] customEvents =
    [
        "milestones", "balance", "map", "kmc_objects", "ads", "global", "page_views", "princess_collecting", "teleport", "tool_use_count", "dress_up", "dress_up_year_2000", "make_up",
        "drawing", "runner", "jumper", "jumper_portal", "nail_activity", "eating_activity", "avatar_activity", "christmas", "ab_testing", "horse_ranch", "horseRanchHorseToy",
        "ranch_horse_hair_wash", "ranch_horse_salon", "ranch_horse_dress_up", "ranch_princess_dress_up",
    ];

    public static void MapEvents(this WebApplication app, LocalServices services)
    {
        app.MapGet("/events/api/v1/config", (string? cl) => Results.Text(MakeConfig(services, cl).ToJsonString(), "application/json"));
        // Also matches the path of the configuration, but routing prefers the literal route above,
        // whichever is registered first.
        app.MapMethods("/events/{**what}", ["GET", "POST"], static () => Results.Json(new { status = "success" }));
    }

    private static JsonObject MakeConfig(LocalServices services, string? language)
    {
        JsonObject config = new()
        {
            ["country"] = LocalServices.CountryOf(language),
            ["trackingEndpoint"] = services.Address + "events/api/v1/records",
            ["defaultEventsEnabled"] = true,
            ["customEventsEnabled"] = true,
            ["maxSessionLength"] = 86400,
            ["platformId"] = 1,
            ["timestamp"] = DateTimeOffset.UtcNow.ToUnixTimeMilliseconds(),
            ["defaultEvents"] = MakeRules(defaultEvents),
            ["customEvents"] = MakeRules(customEvents),
        };
        string own = Path.Combine(services.Folder, "events", "config.json");
        // Replaces whole top-level keys: a file with customEvents drops the built-in list instead
        // of adding to it. DeepClone is needed because a JsonNode can have one parent and these
        // still belong to the parsed file. Reading on each request lets edits work without a
        // restart.
        if (File.Exists(own))
            foreach ((string key, JsonNode? value) in JsonNode.Parse(File.ReadAllText(own))!.AsObject()) config[key] = value?.DeepClone();
        return config;
    }

    /// <summary>
    /// Builds new nodes for each rule, since a JsonNode cannot hang in two places.
    /// </summary>
    private static JsonArray MakeRules(string[] names) => [.. names.Select(static name => new JsonObject
    {
        ["ev"] = name, ["en"] = true, ["mts"] = -1, ["mp"] = -1, ["p"] = 1,
        ["pr"] = name switch
        {
            "fps" => MakeSettings(("tracked_on", "60;300;900")),
            "ping" => MakeSettings(("0-600", "60"), ("600-7200", "300")),
            _ => [],
        },
    })];

    /// <summary>
    /// Keeps the order given: ("0-600", "60") becomes {"k":"0-600","v":"60"}.
    /// </summary>
    private static JsonArray MakeSettings(params (string Key, string Value)[] settings) =>
        [.. settings.Select(static setting => new JsonObject { ["k"] = setting.Key, ["v"] = setting.Value })];
}
