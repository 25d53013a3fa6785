namespace Services.Events;

/// <summary>Takes whatever the maker's programs have to tell. The log of requests keeps it.</summary>
internal static class EventService
{
    public static void MapEvents(this WebApplication app) =>
        app.MapMethods("/events/{**what}", ["GET", "POST"], static () => Results.Json(new { status = "success" }));
}
