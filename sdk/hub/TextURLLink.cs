namespace KamoKIDS.Subscription;

/// <summary>What the words behind a link do.</summary>
public sealed class TextURLLinkData
{
    /// <summary>As the text's link tag calls it.</summary>
    public string id = "";
    public Signal on_pointer_click_event { get; init; } = new();
}

/// <summary>Lets single words of a text be tapped.</summary>
public sealed class TextURLLink : Component, IPointerClick
{
    private Label text_component = null!;

    public List<TextURLLinkData> links = [];
    /// <summary>A word that is no link.</summary>
    [Data] public Signal OtherWordClicked { get; private set; } = new();

    public override void OnCreated() => text_component = GetComponent<Label>()!;

    public void OnPointerClick(Pointer pointer)
    {
        if (text_component.LinkAt(pointer.PressPosition) is { Length: > 0 } id) links.Find(link => link.id == id)?.on_pointer_click_event.Raise();
        else OtherWordClicked.Raise();
    }
}
