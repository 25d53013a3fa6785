namespace KamoKIDS;

/// <summary>A self-check's report: its first line, or all of it after a tap.</summary>
public sealed class IntegrationTestEntry : Component
{
    private const float MARGIN = 8;

    public Button button = null!;
    public Label text = null!;

    private string fullText = "", firstLine = "";
    private bool showFull;

    /// <summary>Whose report it is.</summary>
    public string TestName { get; private set; } = "";

    public override void OnCreated() => button.Clicked.Add(() =>
    {
        showFull = !showFull;
        Show();
    });

    public override void OnStarted() => Show();

    public void Init(string _text, string _name)
    {
        (fullText, firstLine, TestName) = (_text, _text[.._text.IndexOf('\n')], _name);
        Show();
    }

    private void Show()
    {
        text.Text = showFull ? fullText.TrimEnd() : firstLine;
        ((RectTransform)Transform).SetSize(1, text.PreferredHeight + MARGIN);
    }
}
