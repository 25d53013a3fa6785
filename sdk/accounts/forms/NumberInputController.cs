namespace KamoKIDS.Subscription;

/// <summary>Shows what is typed into a field one character a box, with a caret that blinks on the box that comes next.</summary>
public sealed class NumberInputController : Component, IPointerUp
{
    /// <summary>How fast the caret's time runs back and forth between -1 and 1.</summary>
    private const float BLINK_SPEED = 2;

    private float timer, multiplier = BLINK_SPEED;

    public TextInput inputField = null!;
    public SceneObject caret = null!;
    public List<Label> digitFields = [];

    public override void OnEnabled()
    {
        caret.Active = false;
        inputField.Changed.Add(SetText);
        SetText("");
    }

    public override void OnDisabled() => inputField.Changed.Remove(SetText);

    /// <summary>What is typed now takes the place of every character that the finger was on.</summary>
    public void OnPointerUp(Pointer pointer) => inputField.Select(inputField.Selection.To + 1, inputField.Selection.From);

    public void SetText(string text)
    {
        for (int i = 0; i < digitFields.Count; i++) digitFields[i].Text = i < text.Length ? text[i..(i + 1)] : "";
    }

    public override void OnFrame()
    {
        int place = inputField.Caret;
        if (!inputField.IsUsable || !inputField.IsFocused || place >= digitFields.Count)
        {
            caret.Active = false;
            return;
        }
        caret.Transform.WorldPosition = digitFields[place].Position;
        if (timer is < -1 or > 1) multiplier = timer < 0 ? BLINK_SPEED : -BLINK_SPEED;
        timer += multiplier * Clock.FrameTime;
        caret.Active = multiplier > 0;
    }
}
