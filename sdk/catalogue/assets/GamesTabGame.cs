using System.Text.Json.Serialization;

namespace KamoKIDS.Subscription.Assets;

/// <summary>The pictures of a game.</summary>
public enum GamesTabAssetType { Icon = 0, Top = 1, New = 2, Updated = 3, Screenshot = 4 }

/// <summary>The groups in which the catalogue shows games.</summary>
public enum GamesTabGroupType { All = 0, Top = 1, New = 2, Recommended = 3, Updated = 4 }

/// <summary>One of the maker's games, as the catalogue tells of it.</summary>
public sealed class GamesTabGame
{
    /// <summary>The catalogue's own number for it, and the number in the maker's shop.</summary>
    public int id, app_id;
    public string bundle_id = "", title = "", subtitle = "", description = "", store_url = "";
    // Paths of pictures below the catalogue's folder.
    public string large_icon = "", top_games_image = "", new_games_image = "", new_content_image = "";
    public string new_content_title = "", new_content_description_short = "", new_content_description_long = "", new_content_accent_color = "";
    public int[] similar_games = [];

    // Pictures that somebody has asked the catalogue for. It owns them: they are gone when nobody needs them any more.
    [JsonIgnore] public Texture? IconTexture { get; private set; }
    [JsonIgnore] public Texture? TopGamesTexture { get; private set; }
    [JsonIgnore] public Texture? NewGamesTexture { get; private set; }
    [JsonIgnore] public Texture? NewContentTexture { get; private set; }

    /// <summary>It is on this device.</summary>
    [JsonIgnore] public bool IsInstalled { get; set; }

    /// <summary>Its screenshots are on their way.</summary>
    [JsonIgnore]
    public bool ScreenshotZipLoading
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            ScreenshotZipLoadingChanged?.Invoke(value);
        }
    }

    public event Action<bool>? ScreenshotZipLoadingChanged;

    /// <summary>Empty for what has no picture in the catalogue.</summary>
    public string GetAssetPathForType(GamesTabAssetType type) => type switch
    {
        GamesTabAssetType.Icon => large_icon,
        GamesTabAssetType.Top => top_games_image,
        GamesTabAssetType.New => new_games_image,
        GamesTabAssetType.Updated => new_content_image,
        _ => "",
    };

    public void SetAssetForType(GamesTabAssetType type, Texture texture)
    {
        if (type == GamesTabAssetType.Icon) IconTexture = texture;
        else if (type == GamesTabAssetType.Top) TopGamesTexture = texture;
        else if (type == GamesTabAssetType.New) NewGamesTexture = texture;
        else if (type == GamesTabAssetType.Updated) NewContentTexture = texture;
    }

    public override string ToString() => $"""
        title: {title}
        subtitle: {subtitle}
        description: {description}
        store_url: {store_url}
        large_icon: {large_icon}
        top_games_image: {top_games_image}
        new_games_image: {new_games_image}
        new_content_image: {new_content_image}
        new_content_title: {new_content_title}
        new_content_description_short: {new_content_description_short}
        new_content_description_long: {new_content_description_long}
        new_content_accent_color: {new_content_accent_color}
        similar_games: {similar_games.Length}
        """;
}
