/*
 * Paints form fields by state and judges what was typed, with variants for e-mail addresses and
 * passwords and a checklist of password rules. Leaving a field runs Check, which hands the field's
 * text to SetValidVisual; that asks the overridable IsValid and ends in SetFailed and Paint. A
 * password field passes the question on to PasswordChecksManager, which updates the rule marks and
 * may repaint the first password field in return. Whether a field counts as wrong is kept in its
 * isFailed flag, and listeners hear of it only when the flag flips. Subscriptions made on enabling
 * are undone on disabling.
 */
using KamoKIDS.Subscription.UI;

namespace KamoKIDS.Subscription;

/// <summary>Colours a field of a form by its state: empty, being written into, good or wrong. Guided forms look at what was written as soon as the field is left.</summary>
public class InputOnFocusUpdate : Component
{
    private static readonly Color failedColor = new(246 / 255f, 46 / 255f, 118 / 255f), emptyColor = new(0.5f, 0.5f, 0.5f), completedColor = new(0, 0, 0), focusColor = new(97 / 255f, 38 / 255f, 237 / 255f);

    /// <summary>
    /// Colours the text and placeholder had at creation. SetFocusVisual puts them back, which also
    /// undoes a red that a popup such as FeedbackEmailPopup has set on them.
    /// </summary>
    private Color placeholderTextColor, textCompontentColor;
    private bool isFailed;

    public TextInput inputField = null!;
    public Image seperatorImage = null!;
    public Label? labelText;
    public bool newFlow;

    /// <summary>It has become wrong, or no longer is.</summary>
    [Data] public Signal OnFailedChanged { get; private set; } = new();

    public virtual bool IsValid(string text) => true;
    public virtual string FailedMessageText() => "Incorrect Data!";
    public string GetFailedMessage() => isFailed ? FailedMessageText() : "";

    public override void OnCreated()
    {
        textCompontentColor = inputField.label.Color;
        if (inputField.placeholder.IsAlive) placeholderTextColor = inputField.placeholder.Color;
    }

    public override void OnEnabled()
    {
        inputField.Selected.Add(SetFocusVisual);
        inputField.Deselected.Add(Check);
        // An empty text leads straight to the empty look, whatever the field holds, so enabling
        // also clears an earlier failure and tells the listeners if there was one.
        SetValidVisual("", getInputText: false);
    }

    public override void OnDisabled()
    {
        inputField.Selected.Remove(SetFocusVisual);
        inputField.Deselected.Remove(Check);
    }

    public void SetFailed(bool failed)
    {
        // Listeners are told only of a change, so painting the same state twice raises nothing the
        // second time.
        if (isFailed == failed) return;
        isFailed = failed;
        OnFailedChanged.Raise();
    }

    /// <summary>
    /// Only colours change here. isFailed stays as it was, so a wrong field keeps its message while
    /// it is being corrected, until it is judged again.
    /// </summary>
    public void SetFocusVisual()
    {
        inputField.label.Color = textCompontentColor;
        if (inputField.placeholder.IsAlive) inputField.placeholder.Color = placeholderTextColor;
        Paint(newFlow ? focusColor : completedColor);
    }

    /// <param name="getInputText">What stands in the field counts, not the text.</param>
    public void SetValidVisual(string text, bool getInputText)
    {
        if (getInputText) text = inputField.Text;
        // Without newFlow the text is not judged: the field turns grey and IsValid is not asked.
        // With newFlow, "" gives the empty look, and "abc" gives the completed or failed look
        // depending on IsValid.
        if (!newFlow || text.Length == 0) SetEmptyVisual();
        else if (IsValid(text)) SetCompletedVisual();
        else SetFailedVisual();
    }

    public void SetEmptyVisual() => Show(failed: false, emptyColor);
    public void SetCompletedVisual() => Show(failed: false, completedColor);
    public void SetFailedVisual() => Show(failed: true, failedColor);

    /// <summary>
    /// The empty text is only a filler, since getInputText replaces it with what stands in the
    /// field.
    /// </summary>
    private void Check() => SetValidVisual("", getInputText: true);

    private void Show(bool failed, Color color)
    {
        // The flag comes before the paint, so a listener of OnFailedChanged runs while the line
        // still has its former colour.
        SetFailed(failed);
        Paint(color);
    }

    private void Paint(Color color)
    {
        seperatorImage.Color = color;
        if (newFlow && labelText.IsAlive) labelText.Color = color;
    }
}

public sealed class InputEmailOnFocusUpdate : InputOnFocusUpdate
{
    public override bool IsValid(string text) => SubscriptionUtils.IsEmailValid(text);
    public override string FailedMessageText() => SubscriptionLocalizationManager.GetUIValue("email_is_not_valid") + "\n";
}

/// <summary>A field for a password: an eye beside it shows what was written.</summary>
public sealed class PasswordAsteriskUpdate : InputOnFocusUpdate
{
    private const char MASK = '\u2219';

    public BasicButton showPasswordButton = null!;
    public Image eyeIconImage = null!;
    public Sprite showIconSprite = null!, hideIconSprite = null!;
    public PasswordChecksManager? passwordChecks;
    /// <summary>The password is repeated here.</summary>
    public bool isConfirmPassword;
    /// <summary>
    /// Font sizes of the field's text: the first while it is masked, the second while it can be
    /// read.
    /// </summary>
    public int hiddenCharSize = 200, visibleCharSize = 75;
    public bool checksEnabled = true;

    /// <summary>
    /// Passes everything when checks are off or no manager is alive. Otherwise the answer has
    /// visible effects: the repetition field compares both passwords and repaints the first field,
    /// while the first field tests the rules and updates their marks.
    /// </summary>
    public override bool IsValid(string text) =>
        !checksEnabled || !passwordChecks.IsAlive || (isConfirmPassword ? passwordChecks.DoPasswordsMatch() : passwordChecks.CheckPasswordPassability());

    public override string FailedMessageText() => SubscriptionLocalizationManager.GetUIValue("passwords_do_not_match") + "\n";

    public override void OnEnabled()
    {
        base.OnEnabled();
        inputField.maskCharacter = MASK;
        showPasswordButton.OnClick.Add(OnClick);
        inputField.Changed.Add(OnValueChanged);
        // Every enabling starts masked, even if the password was readable when the field was
        // disabled.
        SetHidden();
        SetIconVisible(false);
    }

    public override void OnDisabled()
    {
        base.OnDisabled();
        showPasswordButton.OnClick.Remove(OnClick);
        inputField.Changed.Remove(OnValueChanged);
    }

    public void SetHidden() => Show(TextContent.Password, showIconSprite, hiddenCharSize);
    public void SetVisible() => Show(TextContent.Standard, hideIconSprite, visibleCharSize);
    /// <summary>
    /// In the new account creation design the eye stays shown even when false is passed.
    /// </summary>
    public void SetIconVisible(bool state) => eyeIconImage.Object.Active = state || SubscriptionDisplaySettings.NewAccountCreationDesign;

    public void OnValueChanged(string text)
    {
        SetIconVisible(text.Length > 0);
        // An emptied field goes back to masked, so a password typed afterwards is not readable by
        // surprise.
        if (text.Length == 0) SetHidden();
    }

    public void OnClick(BasicButton eye)
    {
        // Both are read before the switch, because SetVisible and SetHidden change Content.
        // isHidden therefore means the state before the click.
        bool isHidden = inputField.Content == TextContent.Password, isEmpty = inputField.Text.Length == 0;
        if (isEmpty && !SubscriptionDisplaySettings.NewAccountCreationDesign) return;
        if (isHidden) SetVisible();
        else SetHidden();
        // With nothing typed, the placeholder stands in for the text: it is switched off when the
        // field becomes readable and on again when it is masked.
        if (isEmpty && inputField.placeholder.IsAlive) inputField.placeholder.Enabled = !isHidden;
    }

    private void Show(TextContent content, Sprite eye, int size)
    {
        eyeIconImage.Sprite = eye;
        inputField.label.FontSize = size;
        inputField.Content = content;
    }
}

/// <summary>The rules for a new password, ticked off while it is written. Only once the field has been left does a broken rule count as a mistake.</summary>
public sealed class PasswordChecksManager : Component
{
    /// <summary>
    /// Turns true when the field is first left or a form is submitted with mistakes, and is not set
    /// back, so from then on broken rules show as failed even while typing.
    /// </summary>
    private bool failingEnabled;

    public InputOnFocusUpdate passwordInputFocus = null!;
    public TextInput passwordInput = null!, confirmPasswordInput = null!;
    public PasswordCheckVisual characterCheck = null!, letterCasingCheck = null!, numberCheck = null!;

    public override void OnEnabled()
    {
        passwordInput.Changed.Add(Check);
        passwordInput.Ended.Add(EnableFailingVisuals);
    }

    public override void OnDisabled()
    {
        passwordInput.Changed.Remove(Check);
        passwordInput.Ended.Remove(EnableFailingVisuals);
    }

    /// <summary>
    /// The same check under a second name: it reads passwordInput, not the repetition.
    /// </summary>
    public bool ConfirmPasswordPassability() => CheckPasswordPassability();

    public bool CheckPasswordPassability()
    {
        string password = passwordInput.Text;
        // The single & is needed: it evaluates all three, so each mark is updated. With && a
        // password that breaks the first rule would leave the other two marks showing an older
        // state.
        return Show(characterCheck, SubscriptionUtils.CheckMinMaxLetter(password)) & Show(letterCasingCheck, SubscriptionUtils.CheckLetterCasing(password))
            & Show(numberCheck, SubscriptionUtils.CheckNumber(password));
    }

    public bool DoPasswordsMatch()
    {
        // Two empty fields count as the same.
        bool isSame = passwordInput.Text == confirmPasswordInput.Text;
        // The empty text clears a failure on the first field without testing the rules again. On a
        // mismatch this method marks the first field only; the repetition is painted by whoever
        // asked.
        if (isSame) passwordInputFocus.SetValidVisual("", getInputText: false);
        else passwordInputFocus.SetFailedVisual();
        return isSame;
    }

    public void EnableFailingVisuals(string text)
    {
        // Must be set before the check below, which otherwise would draw the broken rules as
        // merely not yet met. The text argument is not used, so callers may pass an empty one.
        failingEnabled = true;
        CheckPasswordPassability();
        // The password may have been made the same as its repetition.
        if (passwordInput.Text.Length > 0 && passwordInput.Text == confirmPasswordInput.Text) confirmPasswordInput.GetComponent<InputOnFocusUpdate>().OrNone?.SetCompletedVisual();
    }

    public void SetVisualIncorrectState(PasswordCheckVisual item)
    {
        if (failingEnabled) item.SetFailed();
        else item.SetDeactivated();
    }

    private void Check(string text) => CheckPasswordPassability();

    /// <summary>
    /// Hands the result back after drawing it, so that CheckPasswordPassability can join the three
    /// rules in one expression.
    /// </summary>
    private bool Show(PasswordCheckVisual item, bool isKept)
    {
        if (isKept) item.SetActivated();
        else SetVisualIncorrectState(item);
        return isKept;
    }
}

/// <summary>One of the rules.</summary>
public sealed class PasswordCheckVisual : Component
{
    public Image isPassedImage = null!;
    public Sprite activatedSprite = null!, deactivatedSprite = null!, failedSprite = null!;
    public Label label = null!;
    public Color activatedColor = new(0, 145 / 255f, 115 / 255f), deactivatedColor = new(165 / 255f, 165 / 255f, 165 / 255f), failedColor = new(246 / 255f, 46 / 255f, 118 / 255f);

    public void SetActivated() => Show(activatedSprite, activatedColor);
    public void SetDeactivated() => Show(deactivatedSprite, deactivatedColor);
    public void SetFailed() => Show(failedSprite, failedColor);

    /// <summary>The signs have their own colours.</summary>
    private void Show(Sprite sprite, Color color) => (isPassedImage.Sprite, label.Color) = (sprite, color);
}
