namespace Engine;

/// <summary>Shows one of several choices; a tap opens the list of all.</summary>
public sealed class Dropdown : Control, IPointerClick
{
    private readonly List<SceneObject> lines = [];
    private int value;
    private SceneObject? cover;

    /// <summary>Shows the choice that is made.</summary>
    public Label caption = null!;
    /// <summary>Opened and closed; a layout puts the lines in it in order.</summary>
    public RectTransform list = null!;
    /// <summary>Copied for each choice.</summary>
    public Button lineTemplate = null!;
    [Data] public List<string> Choices { get; set; } = [];

    /// <summary>The number of the choice, from 0.</summary>
    [Data]
    public int Value
    {
        get => value;
        set
        {
            if (this.value == value) return;
            SetQuietly(value);
            Changed.Raise(this.value);
        }
    }

    [Data] public Signal<int> Changed { get; private set; } = new();
    public bool IsOpen => lines.Count > 0;

    /// <summary>Nobody is told.</summary>
    public void SetQuietly(int choice)
    {
        value = choice;
        if (IsCreated) caption.Text = choice >= 0 && choice < Choices.Count ? Choices[choice] : "";
    }

    public override void OnCreated()
    {
        base.OnCreated();
        list.Object.Active = lineTemplate.Object.Active = false;
        SetQuietly(value);
    }

    public override void OnDisabled()
    {
        base.OnDisabled();
        Close();
    }

    public void OnPointerClick(Pointer pointer)
    {
        if (!IsUsable) return;
        if (IsOpen) Close();
        else Open();
    }

    public void Open()
    {
        if (IsOpen) return;
        cover = MakeCover();
        list.Object.Active = true;
        for (int i = 0; i < Choices.Count; i++)
        {
            int choice = i;
            Button line = lineTemplate.Copy(lineTemplate.Transform.Parent);
            line.Object.Name = $"Choice{i}";
            line.Object.Active = true;
            if (line.GetComponentInChildren<Label>() is { IsDestroyed: false } text) text.Text = Choices[i];
            line.Clicked.Add(() =>
            {
                Value = choice;
                Close();
            });
            lines.Add(line.Object);
        }
    }

    public void Close()
    {
        foreach (SceneObject line in lines) line.Destroy();
        lines.Clear();
        cover.OrNone?.Destroy();
        if (list.IsAlive) list.Object.Active = false;
    }

    /// <summary>Lies over everything else of the canvas, so that a tap beside the list closes it; the list lies above.</summary>
    private SceneObject MakeCover()
    {
        Canvas canvas = Canvases.Of(Transform)!;
        SceneObject sheet = new("DropdownCover", canvas.Root.Transform);
        ((RectTransform)sheet.Transform).Fill();
        Canvas above = sheet.AddComponent<Canvas>();
        above.Order = canvas.Order + 1;
        sheet.AddComponent<Image>().Color = Color.Clear;
        sheet.AddComponent<Button>().Clicked.Add(Close);
        Canvas own = list.GetComponent<Canvas>().OrNone ?? list.AddComponent<Canvas>();
        own.Order = canvas.Order + 2;
        return sheet;
    }
}
