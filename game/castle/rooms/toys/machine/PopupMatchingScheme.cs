/// <summary>The chart of all that the matching machine can make.</summary>
public sealed class PopupMatchingScheme : PopupBase
{
    public MatchingSchemeData matchingSchemeData = null!;
    /// <summary>Is copied for each recipe.</summary>
    public Template item = null!;
    public RectTransform list = null!;

    private readonly List<DisplayMatchingSchemeListItem> items = [];

    public override void Show()
    {
        base.Show();
        Init();
    }

    /// <summary>Shows who is there by now.</summary>
    public override void Init()
    {
        for (int i = items.Count; i < matchingSchemeData.Combinations.Count; i++) items.Add(item.Copy(list).GetComponent<DisplayMatchingSchemeListItem>()!);
        for (int i = 0; i < items.Count; i++) items[i].Init(matchingSchemeData.Combinations[i]);
    }
}
