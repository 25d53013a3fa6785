namespace KamoKIDS;

/// <summary>The name of a place in the game where an ad may be shown.</summary>
public sealed class AdLocationKeyword(string _keyword)
{
    public readonly string keyword = _keyword;
    public string getKeyword() => keyword;
    public override string ToString() => keyword;
}

/// <summary>One enabled ad of one place, and the words for all places.</summary>
public sealed class AdLocation
{
    public static readonly AdLocationKeyword
        KEYWORD_START = new("start"),
        KEYWORD_BETWEEN_SCENES = new("between_scenes"),
        KEYWORD_MOVIE_THEATER = new("movie_theater"),
        KEYWORD_SCENE_BANNER = new("scene_banner"),
        KEYWORD_BRANCH_END = new("forced"),
        KEYWORD_PURCHASE_BRANCH = new("purchase_branch"),
        KEYWORD_PURCHASE_UNLOCK_ALL = new("purchase_unlock_all"),
        KEYWORD_PURCHASE_TIME_LIMIT = new("purchase_time_limit"),
        KEYWORD_DRESS_UP_ITEM = new("dressup_item"),
        KEYWORD_DECORATE_ITEM = new("decorate_item"),
        KEYWORD_DRAWING_COLOR = new("drawing_color"),
        KEYWORD_DRAWING_ITEM = new("drawing_item"),
        KEYWORD_MAIN_MAP_PANEL = new("main_map_panel"),
        KEYWORD_MAP_PANEL = new("map_panel"),
        KEYWORD_START_PANEL = new("start_panel"),
        KEYWORD_PURCHASE_LIVE = new("purchase_live"),
        KEYWORD_INCREASE_STATUS = new("increase_status"),
        KEYWORD_DRAG_ITEM = new("drag_and_drop_item"),
        KEYWORD_REWARD_COINS = new("reward_coins"),
        KEYWORD_DOUBLE_COINS = new("double_coins"),
        KEYWORD_TOOL_UNLOCK = new("tool_unlock"),
        KEYWORD_NOT_ENOUGH_COINS = new("not_enough_coins"),
        KEYWORD_TIMED_GIFT = new("timed_gift"),
        KEYWORD_CUSTOM_MORE_APPS = new("custom_more_apps"),
        KEYWORD_WATCH_AD_BUTTON = new("watch_ad_button"),
        KEYWORD_BRANCH_START_END = new("branch_start_end"),
        KEYWORD_IN_GAME = new("in_game"),
        KEYWORD_DEBUG_CONSOLE = new("debug_console");

    /// <summary>Those in the game.</summary>
    public static readonly IReadOnlyList<AdLocationKeyword> all_locations =
    [
        KEYWORD_START, KEYWORD_BETWEEN_SCENES, KEYWORD_MOVIE_THEATER, KEYWORD_SCENE_BANNER, KEYWORD_BRANCH_END, KEYWORD_PURCHASE_BRANCH, KEYWORD_PURCHASE_UNLOCK_ALL,
        KEYWORD_PURCHASE_TIME_LIMIT, KEYWORD_DRESS_UP_ITEM, KEYWORD_DECORATE_ITEM, KEYWORD_DRAWING_COLOR, KEYWORD_DRAWING_ITEM, KEYWORD_MAIN_MAP_PANEL,
        KEYWORD_MAP_PANEL, KEYWORD_START_PANEL, KEYWORD_PURCHASE_LIVE, KEYWORD_INCREASE_STATUS, KEYWORD_DRAG_ITEM, KEYWORD_REWARD_COINS, KEYWORD_DOUBLE_COINS,
        KEYWORD_TOOL_UNLOCK, KEYWORD_NOT_ENOUGH_COINS, KEYWORD_TIMED_GIFT, KEYWORD_CUSTOM_MORE_APPS, KEYWORD_WATCH_AD_BUTTON, KEYWORD_BRANCH_START_END,
        KEYWORD_IN_GAME,
    ];

    /// <summary>These wait until the last ad is long enough ago.</summary>
    public static readonly IReadOnlyList<string> forced_locations = ["start", "between_scenes", "forced", "branch_start_end"];
    /// <summary>The only ones in a program that was paid for.</summary>
    public static readonly IReadOnlyList<string> soft_locations = ["start_panel", "main_map_panel", "map_panel", "movie_theater"];

    public required AdLocationKeyword keyword;
    public int location_id, campaign_id, ad_id;
    /// <summary>Lower numbers come first.</summary>
    public int priority;
    public double fill_rate;
    /// <summary>What is shown there.</summary>
    public AdData ad = null!;

    public static bool IsLocationForced(string keyword) => forced_locations.Contains(keyword);
    public static bool IsLocationSoft(string keyword) => soft_locations.Contains(keyword);
}

public enum BannerSizeOptions { Small = 0, Large = 1, Smart = 2 }
public enum BannerPositionOptions { Top = 0, Bottom = 1 }

/// <summary>How ads are to be loaded.</summary>
public sealed class AdPreferences
{
    public BannerSizeOptions BannerSize;
    public BannerPositionOptions BannerPosition;

    public static AdPreferences DefaultSettings => new() { BannerSize = BannerSizeOptions.Small, BannerPosition = BannerPositionOptions.Bottom };
}

/// <summary>What an ad is to be shown with.</summary>
public sealed class AdShowParameters
{
    /// <summary>The surface in the game that it is to fill, instead of the screen.</summary>
    public InGameAdUnit? in_game_ad_unit;
}
