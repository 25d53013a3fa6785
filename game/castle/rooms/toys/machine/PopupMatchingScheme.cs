/// <summary>The chart of all that the matching machine can make. What can be made with those who live here stands on its first page.</summary>
public sealed class PopupMatchingScheme : PopupController
{
    private const int PAGE = 12;
    /// <summary>What the chart needs beside it and, for crown and arrows, above and below.</summary>
    private static readonly Vector2 edge = new(18, 300);

    public MatchingSchemeData matchingSchemeData = null!;
    /// <summary>Is copied for each recipe of a page.</summary>
    public Template item = null!;
    public GridLayout list = null!;
    public RectTransform chart = null!;
    /// <summary>Its size with three recipes in a row, and in an upright window with two.</summary>
    public Vector2 wideSize, uprightSize;
    public SceneObject leftArrowButton = null!, rightArrowButton = null!;

    private readonly List<DisplayMatchingSchemeListItem> items = [];
    private PrincessCombination[] recipes = [];
    private int page;

    public override void OnEnabled()
    {
        base.OnEnabled();
        Screen.Resized += Fit;
        Fit();
        Init();
    }

    public override void OnDisabled()
    {
        base.OnDisabled();
        Screen.Resized -= Fit;
    }

    /// <summary>As large as the window allows.</summary>
    private void Fit()
    {
        Vector2 window = ((RectTransform)Transform.Parent!).Size;
        bool isUpright = window.Y > window.X;
        list.Columns = isUpright ? 2 : 3;
        chart.SizeDelta = isUpright ? uprightSize : wideSize;
        Vector2 room = window / (chart.SizeDelta + edge);
        chart.LocalScale = new Vector3(MathF.Min(room.X, room.Y));
    }

    /// <summary>Shows who is there by now.</summary>
    public void Init()
    {
        while (items.Count < PAGE) items.Add(item.Copy(list.RectTransform).GetComponent<DisplayMatchingSchemeListItem>()!);
        recipes = [.. matchingSchemeData.Combinations.OrderBy(CountMissingParents).ThenBy(static one => DisplayMatchingSchemeListItem.IsHere(one.ResultType))];
        Show(0);
    }

    private static int CountMissingParents(PrincessCombination one) => (DisplayMatchingSchemeListItem.IsHere(one.Type1) ? 0 : 1) + (DisplayMatchingSchemeListItem.IsHere(one.Type2) ? 0 : 1);

    public void OnLeftArrowButtonClick() => Turn(-1);
    public void OnRightArrowButtonClick() => Turn(1);

    private void Turn(int by)
    {
        UISounds.ButtonClick.Play();
        Show(page + by);
    }

    private void Show(int page)
    {
        this.page = page;
        int first = page * PAGE;
        leftArrowButton.Active = first > 0;
        rightArrowButton.Active = first + PAGE < recipes.Length;
        for (int i = 0; i < PAGE; i++)
        {
            bool isTaken = first + i < recipes.Length;
            items[i].Object.Active = isTaken;
            if (isTaken) items[i].Init(recipes[first + i]);
        }
    }
}
