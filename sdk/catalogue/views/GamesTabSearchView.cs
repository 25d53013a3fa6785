/*
 * Searches the catalogue on every change of the text and shows either cards or a note that nothing
 * was found, with recommended games below. Setup stores the catalogue, and UpdateSearchGroups
 * decides from the text which groups are visible. While assets is null the page counts as cleared
 * and changes of the text are ignored. SearchedGamesGroup keeps its cards between answers and
 * reuses them. GamesTabSeachGroup works apart from the search itself and fits the search button
 * beside the shortcuts.
 */
using KamoKIDS.Subscription.Assets;

namespace KamoKIDS.Subscription.UI;

/// <summary>Finds games while a parent writes. Below the answer lie games that most parents like.</summary>
[StepOrder(-697)]
public sealed class GamesTabSearchView : GamesTabSubView
{
    private const int SHORTEST_QUERY = 3;

    private GamesTabAssets? assets;

    public ScrollView rootScrollRect = null!;
    public SearchedGamesGroup searchedGamesGroup = null!;
    public NoSearchResultsGroup noSearchResultsGroup = null!;
    public BaseGamesGroup recommendedGamesGroup = null!;
    /// <summary>Between the answer and those games.</summary>
    public SceneObject recommendedGamesSeparator = null!;
    public TextInput searchField = null!;

    public Signal<GamesTabGame> GameClicked { get; } = new();

    public override void OnCreated()
    {
        base.OnCreated();
        searchedGamesGroup.GameClicked.Add(card => GameClicked.Raise(card.Game!));
        recommendedGamesGroup.GameClicked.Add(card => GameClicked.Raise(card.Game!));
        searchField.Changed.Add(_ => UpdateSearchGroups());
    }

    public void Setup(GamesTabAssets catalogue)
    {
        assets = catalogue;
        Object.Active = true;
        recommendedGamesGroup.Setup(catalogue.GetGamesFromIDs(catalogue.recommended_for_you_short), SubscriptionLocalizationManager.GetUIValue("recommended_games_header"));
        searchField.Focus();
        // Called by hand, since an untouched field reports no change and the groups would keep the
        // state of the last visit.
        UpdateSearchGroups();
    }

    public override void Dispose()
    {
        // Comes first, so that a change of the text during clearing starts no search.
        assets = null;
        rootScrollRect.Stop();
        rootScrollRect.Content!.AnchoredPosition = Vector2.Zero;
        recommendedGamesGroup.Dispose();
        searchedGamesGroup.Dispose();
        searchField.SetQuietly("");
        base.Dispose();
    }

    private void UpdateSearchGroups()
    {
        if (assets is null) return;
        string query = searchField.Text;
        // Blanks count towards the length but are not enough alone: "ab" and three blanks fail,
        // while " ab" is searched.
        bool isValid = !string.IsNullOrWhiteSpace(query) && query.Length >= SHORTEST_QUERY;
        // Games without a title or large icon are dropped, so hits consisting only of such games
        // end in the note that nothing was found.
        List<GamesTabGame> found = isValid ? assets.GetSearchedGameResults(query).FindAll(static game => !string.IsNullOrWhiteSpace(game.title) && !string.IsNullOrWhiteSpace(game.large_icon)) : [];
        searchedGamesGroup.Object.Active = found.Count > 0;
        noSearchResultsGroup.Object.Active = isValid && found.Count == 0;
        // With too short a text neither group is visible, and there is nothing to separate.
        recommendedGamesSeparator.Active = isValid;
        if (found.Count > 0) searchedGamesGroup.Setup(found);
        else if (isValid) noSearchResultsGroup.Setup(query);
    }
}

/// <summary>The games that were found. Cards that are not needed wait for the next answer.</summary>
public sealed class SearchedGamesGroup : Component
{
    private readonly List<BaseGameView> views = [];
    private readonly Queue<BaseGameView> pooled = [];

    public RectTransform contentHolder = null!;
    public Template gameViewTemplate = null!;

    public Signal<BaseGameView> GameClicked { get; } = new();

    public void Setup(List<GamesTabGame> games)
    {
        // Parks the cards of the last answer first, so that the loop can take them again before it
        // copies new ones.
        Dispose();
        foreach (GamesTabGame game in games)
        {
            BaseGameView view = GetView();
            view.Setup(game);
            view.Clicked.Add(GameClicked.Raise);
            // Parked cards stay in the same holder, so the order of the answer has to be set anew.
            view.Transform.SiblingIndex = views.Count;
            views.Add(view);
        }
    }

    public void Dispose()
    {
        foreach (BaseGameView view in views)
        {
            view.Dispose();
            // The counterpart to Add in Setup. Without it a reused card would raise one tap
            // several times. It finds the handler because delegates to the same method of the same
            // object are equal.
            view.Clicked.Remove(GameClicked.Raise);
            view.Object.Active = false;
            pooled.Enqueue(view);
        }
        views.Clear();
    }

    private BaseGameView GetView()
    {
        BaseGameView view = pooled.TryDequeue(out BaseGameView? kept) ? kept : gameViewTemplate.Copy(contentHolder).GetComponent<BaseGameView>()!;
        view.Object.Active = true;
        return view;
    }
}

/// <summary>
/// Puts the parent's words into the translated sentence in place of the marker; a sentence without
/// the marker is shown unchanged.
/// </summary>
public sealed class NoSearchResultsGroup : Component
{
    private const string SEARCH_STRING_TEMPLATE = "*SEARCH_STRING*";

    public Label noResultsText = null!;

    public void Setup(string searchString)
    {
        noResultsText.HasTags = false; // a parent may write anything
        noResultsText.Text = SubscriptionLocalizationManager.GetUIValue("no_results_label").Replace(SEARCH_STRING_TEMPLATE, searchString, StringComparison.Ordinal);
    }
}

/// <summary>Makes the way to the search as wide as the shortcuts leave room.</summary>
public sealed class GamesTabSeachGroup : Component
{
    /// <summary>On a narrower button there is only its sign.</summary>
    private const float WIDTH_WITH_WORDS = 400;

    private LineLayout line = null!;

    public RectTransform holder = null!, searchGroup = null!, shortcutGroup = null!;
    public SceneObject words = null!;
    public float minSearchWidth = 400, maxSearchWidth = 700;

    public override void OnCreated() => line = holder.GetComponent<LineLayout>()!;

    public override void OnFrame()
    {
        // The least width the content needs. Side by side, shortcuts of 900, a gap of 20 and a
        // search of 400 need 1320, so a holder of 1056 is scaled to 0.8. One above the other, only
        // the shortcuts count.
        float needed = shortcutGroup.Size.X + (line.IsVertical ? 0 : line.Spacing.X + minSearchWidth);
        holder.LocalScale = Vector3.One * MathF.Min(1, holder.Size.X / needed); // long words stay on the page
        // Holder 1500 and shortcuts 900 leave 600. The minimum must not exceed the maximum, or
        // Math.Clamp throws.
        float width = Math.Clamp(holder.Size.X - shortcutGroup.Size.X, minSearchWidth, maxSearchWidth);
        words.Active = width >= WIDTH_WITH_WORDS;
        // Reached only with a minimum below 400: if that is 100 and 156 are left, the words go and
        // the button shrinks to 100.
        if (!words.Active) width = minSearchWidth;
        // Runs every frame, so the size is written only when it differs.
        if (searchGroup.Size.X != width) searchGroup.SetSize(0, width);
    }
}
