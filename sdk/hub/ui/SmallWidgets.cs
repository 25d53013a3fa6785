/*
 * Holds small parts for forms and scenes. MatchLocalScale and MatchPosition copy one value from a
 * reference every frame. ErrorMessage swaps two sets of objects when it shows or hides an error.
 * RadioButtonController gives each RadioButtonSelection its place in the list as a number, and
 * gets that number back on a click to move the cursor and remember the choice.
 */
namespace KamoKIDS.Subscription.UI;

/// <summary>Keeps one thing as large as another.</summary>
public sealed class MatchLocalScale : Component
{
    public Transform? target, reference;

    public override void OnFrame()
    {
        // The local scale is copied, so under parents of different scale the two can still look
        // different in size.
        if (target.IsAlive && reference.IsAlive) target.LocalScale = reference.LocalScale;
    }
}

/// <summary>Keeps one thing where another is.</summary>
public sealed class MatchPosition : Component
{
    public Transform? target, reference;

    public override void OnFrame()
    {
        // Copied in world space, so the two may have different parents.
        if (target.IsAlive && reference.IsAlive) target.WorldPosition = reference.WorldPosition;
    }
}

/// <summary>Says what is wrong with a form, a line for each thing.</summary>
public sealed class ErrorMessage : Component
{
    private const string BULLET = "<sprite=0, tint=1>";

    public List<SceneObject> enableOnDisplay = [];
    /// <summary>What it takes the place of.</summary>
    public List<SceneObject> disableOnDisplay = [];
    public Label textComponent = null!;

    public bool IsShown { get; private set; }

    /// <summary>
    /// An error shown before the object was disabled does not come back with it.
    /// </summary>
    public override void OnEnabled() => Hide();
    public void Hide() => Show(false);

    public void ShowError(string error)
    {
        Show(true);
        // Empty lines are dropped, so two messages with a blank line between them give two
        // bullets. The text replaces the former one.
        textComponent.Text = string.Concat(error.Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(static line => $"{BULLET}{line}\n"));
    }

    private void Show(bool isShown)
    {
        IsShown = isShown;
        foreach (SceneObject part in enableOnDisplay) part.Active = isShown;
        foreach (SceneObject part in disableOnDisplay) part.Active = !isShown;
    }
}

/// <summary>Some choices, of which a cursor marks one.</summary>
public sealed class RadioButtonController : Component
{
    /// <summary>
    /// -1 until OnStarted, so nothing counts as chosen before then.
    /// </summary>
    private int index = -1;

    public List<RadioButtonSelection> buttons = [];
    public SceneObject currentlySelected = null!;
    /// <summary>Below 0 for none.</summary>
    public int initialSelection;

    public int CurrentlySelectedIndex => index;
    public string? CurrentlySelectedValue => CurrentlySelectedObject.OrNone?.Value;
    /// <summary>
    /// Gives null for an index outside the list, and CurrentlySelectedValue is then null as well.
    /// </summary>
    public RadioButtonSelection? CurrentlySelectedObject => index >= 0 && index < buttons.Count ? buttons[index] : null;

    public override void OnStarted()
    {
        // Set here because OnSelectionChange returns early for a negative number and would leave
        // index as it was.
        index = initialSelection;
        for (int i = 0; i < buttons.Count; i++) buttons[i].SetOnClickListener(i, OnSelectionChange);
        OnSelectionChange(index);
    }

    public void SetValues(IReadOnlyList<string> values)
    {
        if (values.Count > buttons.Count) KamoLogger.LogWarning("There are less buttons than reasons, ignoring last one(s)");
        // Goes through the buttons, not the values: with three buttons and two values the third is
        // hidden and keeps its old text, and values beyond the last button are left out.
        for (int i = 0; i < buttons.Count; i++)
        {
            buttons[i].Object.Active = i < values.Count;
            if (i < values.Count) buttons[i].Value = values[i];
        }
    }

    public void OnSelectionChange(int selected)
    {
        currentlySelected.Active = selected >= 0;
        if (selected < 0) return;
        index = selected;
        // Takes the place from the list without a check, so selected has to be below
        // buttons.Count.
        currentlySelected.Transform.WorldPosition = buttons[selected].CursorPosition;
    }
}

/// <summary>One of the choices.</summary>
public sealed class RadioButtonSelection : Component
{
    private int index;
    private Action<int>? onClick;

    public Label textComponent = null!;
    public RectTransform buttonBackgroundTransform = null!;

    public string Value { get => textComponent.Text; set => textComponent.Text = value; }
    public Vector3 CursorPosition => buttonBackgroundTransform.WorldPosition;

    /// <summary>
    /// Holds one listener, and a second call replaces the first. Until there is one, OnButtonClick
    /// does nothing.
    /// </summary>
    public void SetOnClickListener(int number, Action<int> listener) => (index, onClick) = (number, listener);
    /// <summary>Its button in the template.</summary>
    public void OnButtonClick() => onClick?.Invoke(index);
}
