namespace KamoKIDS.Subscription.Assets;

/// <summary>One of the maker's games, as the catalogue tells of it.</summary>
public sealed class GamesTabGame
{
    public int id, app_id;
    public string bundle_id = "", title = "", subtitle = "", description = "", store_url = "";
    // Paths of pictures below the catalogue's folder.
    public string large_icon = "", top_games_image = "", new_games_image = "", new_content_image = "";
    public string new_content_title = "", new_content_description_short = "", new_content_description_long = "", new_content_accent_color = "";
    public int[] similar_games = [];
}
