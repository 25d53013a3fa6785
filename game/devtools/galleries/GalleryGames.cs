/*
 * Turns each title into a game with the same icon name and hands them all to the grid once, at the
 * start.
 */
using KamoKIDS.Subscription.Assets;
using KamoKIDS.Subscription.UI;

/// <summary>Fills the hub's grid of games.</summary>
public sealed class GalleryGames : Component
{
    public SingleSelectionGroup grid = null!;
    public string[] titles = [];

    public override void OnStarted() => grid.Setup([.. titles.Select(static title => new GamesTabGame { title = title, large_icon = "icon" })], "More games");
}
