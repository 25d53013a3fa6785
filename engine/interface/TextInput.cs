/*
 * Edits one line of text by keys and finger and shows it through a label. Caret and anchor are
 * gaps counted in chars of the text; where they differ, what lies between them is selected. Typed
 * keys go from OnFrame to Take, and those that alter the text go on to Replace, which filters,
 * shortens, stores and shows it before Changed is raised. Text set by code takes the way through
 * SetQuietly. OnCreated prepares the label and hangs InputMarks below it, which asks the field at
 * each drawing where caret or selection lie.
 */
namespace Engine;

/// <summary>What may be written into a text field, and how it is shown.</summary>
public enum TextContent { Standard, Password, Number, Decimal, LettersAndDigits, Email }

/// <summary>A line that keys are written into, while it has the focus.</summary>
public sealed class TextInput : Control, IFocusable, IDrag
{
    private string text = "";
    /// <summary>
    /// The caret is the end that moves, the anchor the end that stays while a selection grows. The
    /// anchor may lie behind the caret; Selection puts the two in order.
    /// </summary>
    private int caret, anchor;
    /// <summary>
    /// How far KeepCaretInSight has moved the label to the left, so that it only needs to add the
    /// difference.
    /// </summary>
    private float scrolled;
    /// <summary>
    /// When the field last got the focus or took keys. The blinking counts from here, so the caret
    /// is lit right after either.
    /// </summary>
    private double changedAt;

    /// <summary>Shows the text. It gets neither tags nor line breaks.</summary>
    public Label label = null!;
    /// <summary>Seen while there is no text.</summary>
    public Graphic? placeholder;
    /// <summary>0 for any number.</summary>
    public int longest;
    /// <summary>What is typed into a full text takes the place of the letters behind the caret.</summary>
    public bool replacesWhenFull;
    public char maskCharacter = '\u2022';
    /// <summary>0 for that of the text.</summary>
    public float caretHeight;
    public Color caretColor = new(0.29f, 0.13f, 0.27f), selectionColor = new(1, 0.48f, 0.66f, 0.45f);

    [Data]
    public string Text
    {
        get => text;
        set
        {
            if (text == value) return;
            SetQuietly(value);
            Changed.Raise(text);
        }
    }

    [Data]
    public TextContent Content
    {
        get;
        set
        {
            // The text that is already there stays unfiltered; only the way it is shown changes.
            field = value;
            if (IsCreated) Show();
        }
    }

    /// <summary>After every change of the text.</summary>
    [Data] public Signal<string> Changed { get; private set; } = new();
    /// <summary>The enter key.</summary>
    [Data] public Signal<string> Submitted { get; private set; } = new();
    /// <summary>The enter key, or the focus went elsewhere.</summary>
    [Data] public Signal<string> Ended { get; private set; } = new();
    [Data] public Signal Selected { get; private set; } = new();
    [Data] public Signal Deselected { get; private set; } = new();

    public bool IsFocused => ReferenceEquals(Interface.Focus, this);
    /// <summary>The caret stands before the letter with this number.</summary>
    public int Caret { get => caret; set => Select(value, value); }
    public (int From, int To) Selection => (Math.Min(caret, anchor), Math.Max(caret, anchor));

    public void Focus()
    {
        if (IsUsable) Interface.SetFocus(this);
    }

    /// <summary>
    /// Both ends are clamped to the text as it is now, so a new text must be stored before this is
    /// called.
    /// </summary>
    public void Select(int from, int to) => (anchor, caret) = (Math.Clamp(from, 0, text.Length), Math.Clamp(to, 0, text.Length));

    /// <summary>Nobody is told.</summary>
    public void SetQuietly(string newText)
    {
        // Content and longest are not applied here, only to what passes through Replace. Before
        // the object is created the text is just kept, and OnCreated shows it.
        text = newText;
        Select(text.Length, text.Length);
        if (IsCreated) Show();
    }

    public override void OnCreated()
    {
        base.OnCreated();
        // Without tags and line breaks a letter's Source in the layout is also its place in the
        // text, which PlaceOf and GapAt rely on.
        label.HasTags = label.Wraps = false;
        // As a child that fills the label, the marks move along when the text is scrolled, and
        // they take no hits from the field.
        InputMarks marks = new SceneObject("Marks", label.Transform).AddComponent<InputMarks>();
        marks.input = this;
        marks.isHit = false;
        marks.RectTransform.Fill();
        Show();
    }

    public override void OnDisabled()
    {
        base.OnDisabled();
        if (IsFocused) Interface.SetFocus(null);
    }

    public void OnFocusGained()
    {
        changedAt = Clock.RealTime;
        Selected.Raise();
    }

    public void OnFocusLost()
    {
        // The selection is dropped before anybody is told, so listeners find only a caret.
        anchor = caret;
        Ended.Raise(text);
        Deselected.Raise();
    }

    public override void OnPointerDown(Pointer pointer)
    {
        base.OnPointerDown(pointer);
        Focus();
        // Focus does nothing on a field that is not usable, hence the second look. Setting the
        // caret sets the anchor too, from which OnDrag then selects.
        if (IsFocused) Caret = GapAt(pointer);
    }

    public void OnDrag(Pointer pointer)
    {
        if (IsFocused) Select(anchor, GapAt(pointer));
    }

    public override void OnFrame()
    {
        if (!IsFocused || !IsUsable || Touches.Typed.Length == 0 || Interface.HasTabbed) return;
        // A key may take the focus away, as enter does; what was typed behind it in the same frame
        // is then left out.
        foreach (char key in Touches.Typed)
            if (IsFocused) Take(key);
        changedAt = Clock.RealTime;
    }

    private void Take(char key)
    {
        (int from, int to) = Selection;
        switch (key)
        {
            case Key.ENTER:
                // Listeners hear of the enter key while the field still has the focus. If one of
                // them moves the focus elsewhere, it is not taken away again below.
                Submitted.Raise(text);
                if (IsFocused) Interface.SetFocus(null);
                break;
            case Key.TAB or Key.BACK_TAB: Interface.FocusNext(isBack: key == Key.BACK_TAB); break;
            // With nothing selected, one letter before the caret goes. At the start of the text
            // Step returns 0, the range is empty and nothing changes.
            case Key.BACK: Replace(from == to ? Step(from, -1) : from, to, ""); break;
            case Key.DELETE: Replace(from, from == to ? Step(to, 1) : to, ""); break;
            // With a selection, the arrow only collapses it to its near end instead of taking a
            // step.
            case Key.LEFT: Caret = from == to ? Step(caret, -1) : from; break;
            case Key.RIGHT: Caret = from == to ? Step(caret, 1) : to; break;
            case Key.SELECT_LEFT: Select(anchor, Step(caret, -1)); break;
            case Key.SELECT_RIGHT: Select(anchor, Step(caret, 1)); break;
            case Key.HOME: Caret = 0; break;
            case Key.END: Caret = text.Length; break;
            case Key.SELECT_ALL: Select(0, text.Length); break;
            case Key.COPY or Key.CUT:
                if (Content != TextContent.Password && from != to) Device.Clipboard = text[from..to]; // a password never leaves its field
                if (key == Key.CUT) Replace(from, to, "");
                break;
            case Key.PASTE: Replace(from, to, Device.Clipboard); break;
            default: Replace(from, to, key.ToString()); break;
        }
        // Arrow keys move the caret without a call of Show, so the scrolling has to be done here
        // as well.
        KeepCaretInSight();
    }

    /// <summary>
    /// Puts a string in place of the letters from one gap to another. An empty string deletes.
    /// </summary>
    private void Replace(int from, int to, string by)
    {
        string allowed = string.Concat(by.Where((letter, place) => !char.IsControl(letter) && MayStand(letter, from + place)));
        // If no letter of the input is allowed, a selection stays instead of being deleted.
        if (by.Length > 0 && allowed.Length == 0) return;
        // Widens the range by as many letters as would be too many. With longest 4, text "1234"
        // and the caret at 1, a "9" gives 1 + 4 + 1 - 4 = 2, so the "2" is replaced: "1934".
        if (replacesWhenFull) to = Math.Clamp(from + text.Length + allowed.Length - longest, to, text.Length);
        // Cuts off what finds no room, counting the replaced letters as free. With longest 5 and
        // "abcd", pasting "xyz" without a selection leaves room for 1, the "x".
        if (longest > 0) allowed = allowed[..Math.Min(allowed.Length, Math.Max(0, longest - text.Length + to - from))];
        string before = text;
        text = text[..from] + allowed + text[to..];
        Caret = from + allowed.Length; // also behind a letter that was typed over itself
        if (text == before) return;
        Show();
        Changed.Raise(text);
    }

    /// <summary>
    /// Judges one char at the place it would get. Halves of two-part letters pass for
    /// LettersAndDigits, since a half alone does not count as a letter.
    /// </summary>
    private bool MayStand(char letter, int place) => Content switch
    {
        TextContent.Number => char.IsAsciiDigit(letter) || letter == '-' && place == 0,
        TextContent.Decimal => char.IsAsciiDigit(letter) || letter == '-' && place == 0 || letter == '.' && !text.Contains('.'),
        TextContent.LettersAndDigits => char.IsLetterOrDigit(letter) || char.IsSurrogate(letter),
        TextContent.Email => char.IsLetterOrDigit(letter) || "@.!#$%&'*+-/=?^_`{|}~".Contains(letter),
        _ => true,
    };

    /// <summary>The next gap between two letters; letters of two parts stay whole.</summary>
    private int Step(int from, int by)
    {
        // With "a" and a two-part letter behind it, a step from 1 forward reaches 2, inside the
        // pair, and goes on to 3; a step back from 3 goes on to 1.
        int to = Math.Clamp(from + by, 0, text.Length);
        return to > 0 && to < text.Length && char.IsLowSurrogate(text[to]) && char.IsHighSurrogate(text[to - 1]) ? to + by : to;
    }

    private void Show()
    {
        // One mask character for each char of the text keeps the places in the label equal to
        // those in the text.
        label.Text = Content == TextContent.Password ? new string(maskCharacter, text.Length) : text;
        if (placeholder.IsAlive) placeholder.Enabled = text.Length == 0;
        KeepCaretInSight();
    }

    // ---- where things are

    /// <summary>From the left edge of the text to a gap between two letters.</summary>
    internal float PlaceOf(int gap)
    {
        float end = 0;
        foreach (ref readonly Letter letter in label.Layout.Letters)
        {
            // Compares with "at or behind", because a gap need not have a letter of its own in the
            // layout. Behind the last letter its right edge counts, and in an empty text 0.
            if (letter.Source >= gap) return letter.X;
            end = letter.X + letter.Advance;
        }
        return end;
    }

    /// <summary>Shown for half a second, hidden for half a second.</summary>
    internal bool IsCaretLit => IsFocused && (Clock.RealTime - changedAt) % 1 < 0.5;

    private int GapAt(Pointer pointer)
    {
        // A finger that cannot be placed on the label counts as behind the last letter.
        if (!Canvases.TryLocate(pointer.Position, label.RectTransform, out Vector2 point)) return text.Length;
        TextLayout layout = label.Layout;
        int letter = layout.GapAt(new Vector2(point.X - label.RectTransform.Rect.X, 0));
        return letter < layout.Letters.Length ? layout.Letters[letter].Source : text.Length;
    }

    /// <summary>A text longer than its field moves along under it.</summary>
    private void KeepCaretInSight()
    {
        if (label.Align != TextAlign.Left) return;
        float room = label.RectTransform.Size.X, at = PlaceOf(caret);
        // Moves only as far as needed. With room 100 and the caret at 130, a scroll of 0 becomes
        // 30; when the caret then goes back to 20, it becomes 20.
        float wanted = Math.Clamp(scrolled, at - room, at);
        if (label.PreferredWidth <= room) wanted = 0;
        // Only the difference is applied, so the place the label was given in the scene is kept.
        label.RectTransform.AnchoredPosition -= new Vector2(wanted - scrolled, 0);
        scrolled = wanted;
    }
}

/// <summary>The caret of a text field and what is selected in it.</summary>
internal sealed class InputMarks : Graphic
{
    private const float CARET_WIDTH = 4;

    [NotData] public TextInput input = null!;

    public override void Draw(DrawList list, Color color)
    {
        (int from, int to) = input.Selection;
        if (from != to) Mark(list, input.PlaceOf(from), input.PlaceOf(to), input.selectionColor * color);
        else if (input.IsCaretLit) Mark(list, input.PlaceOf(from) - CARET_WIDTH / 2, input.PlaceOf(from) + CARET_WIDTH / 2, input.caretColor * color);
    }

    private void Mark(DrawList list, float from, float to, Color color)
    {
        // PlaceOf measures from the label's left edge, which is also the left edge of this filled
        // child. Without a caretHeight, a font size of 30 gives a mark 36 high.
        float middle = RectTransform.Rect.Center.Y, half = (input.caretHeight > 0 ? input.caretHeight : input.label.FontSize * 1.2f) / 2, left = RectTransform.Rect.X;
        (Vector2 low, Vector2 high) = (new(left + from, middle - half), new(left + to, middle + half));
        DrawSurface(list, low, new Vector2(low.X, high.Y), high, new Vector2(high.X, low.Y), color);
    }
}
