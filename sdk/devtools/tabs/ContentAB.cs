/*
 * Lists the tests of the loaded configuration and lets a tester join one. ContentAB makes a group
 * for each test, and the group makes a line for each of its variants. A press on a variant goes
 * through its group's Assign and event to AssignTest, where typed numbers arrive too. AssignTest
 * changes the static values of ABTesting, and OnFrame notices the new ids there and updates the
 * labels.
 */
using System.Globalization;

namespace KamoKIDS;

/// <summary>The maker's tests and their variants. A tester can take part in any of them.</summary>
public sealed class ContentAB : Component
{
    public Label current_test_id_label_text = null!, current_variant_id_label_text = null!;
    public RectTransform content = null!;
    public Template groupTemplate = null!;
    public TextInput custom_test_input_field = null!, custom_variant_input_field = null!;
    public Button custom_test_assign_button = null!;

    /// <summary>
    /// What the labels show now. They start at -1 so that the first frame writes ids from 0 up, and
    /// after that a label is written only when its id changes.
    /// </summary>
    private int cached_current_test = -1, cached_current_variant = -1;

    /// <summary>
    /// The configuration may have arrived before this tab was made. Then no event may follow, so
    /// the state is asked first.
    /// </summary>
    public override void OnCreated()
    {
        custom_test_assign_button.Clicked.Add(AssignCustomTest);
        if (AppConfig.state == AppConfig.STATE_LOADED) InitEntries();
        else AppConfig.OnStateChanged += TakeConfiguration;
    }

    /// <summary>
    /// The event is static and would otherwise go on calling this component after its end. Removing
    /// a handler that was not added does nothing.
    /// </summary>
    public override void OnDestroyed() => AppConfig.OnStateChanged -= TakeConfiguration;

    private void TakeConfiguration(int state)
    {
        if (state == AppConfig.STATE_LOADED) InitEntries();
    }

    public override void OnFrame()
    {
        // Only asks for some text in both fields. Whether it is a number is decided in
        // AssignCustomTest.
        custom_test_assign_button.Interactable = !string.IsNullOrWhiteSpace(custom_test_input_field.Text) && !string.IsNullOrWhiteSpace(custom_variant_input_field.Text);
        ShowIfNew(ref cached_current_test, ABTesting.test_id, current_test_id_label_text);
        ShowIfNew(ref cached_current_variant, ABTesting.variant_id, current_variant_id_label_text);
    }

    private static void ShowIfNew(ref int shown, int value, Label label)
    {
        if (shown == value) return;
        shown = value;
        label.SetNumber(value);
    }

    /// <summary>
    /// Can run again, as it clears the list first. The old entries must go at once with DestroyNow,
    /// because the loop ends only when the child count has fallen to 0.
    /// </summary>
    public void InitEntries()
    {
        while (content.ChildCount > 0) content[0].Object.DestroyNow();
        foreach (AppConfigABTest test in AppConfig.settings?.ab_tests?.tests ?? [])
        {
            if (test is null) continue;
            ABTestGroup group = groupTemplate.Copy(content).GetComponent<ABTestGroup>()!;
            group.Init(test);
            // A test assigned without a variant gets variant 0 and no parameters.
            group.ABTestAssignedEvent += static (test, variant) => AssignTest(test.test_id, variant?.variant_id ?? 0, variant?.parameters);
        }
    }

    private void AssignCustomTest()
    {
        // Both texts must be whole numbers. Otherwise nothing is assigned and the fields keep
        // their text, so that it can be corrected.
        if (!int.TryParse(custom_test_input_field.Text, CultureInfo.InvariantCulture, out int test) || !int.TryParse(custom_variant_input_field.Text, CultureInfo.InvariantCulture, out int variant)) return;
        custom_test_input_field.Text = custom_variant_input_field.Text = "";
        AssignTest(test, variant, null);
    }

    /// <summary>
    /// Sets the values in use and the saved ones together. A change to one set needs the same
    /// change to the other.
    /// </summary>
    public static void AssignTest(int _test_id, int _variant_id, string? _parameters)
    {
        (ABTesting.test_id, ABTesting.variant_id, ABTesting.variant_parameters) = (_test_id, _variant_id, _parameters ?? "");
        SavedData.SetInt(ABTesting.KEY_AB_TEST_ID, _test_id);
        SavedData.SetInt(ABTesting.KEY_AB_TEST_VARIANT_ID, _variant_id);
        SavedData.SetString(ABTesting.KEY_AB_TEST_VARIANT_PARAMETERS, _parameters);
    }
}

/// <summary>One test: a line that opens to its variants.</summary>
public sealed class ABTestGroup : Component
{
    private static readonly Color grey = new(0.5f, 0.5f, 0.5f);

    public Template variantTemplate = null!;
    public SceneObject expanded_group_object = null!;
    public Button expand_button = null!, assign_test_button = null!;
    public Label expand_button_text = null!, text_label = null!;

    private AppConfigABTest ab_test = null!;

    /// <summary>The test, and the variant if one was chosen.</summary>
    public event Action<AppConfigABTest, AppConfigABTestVariant?>? ABTestAssignedEvent;

    /// <summary>
    /// Meant to run once for a copy: the label's own text is the pattern, and its placeholders are
    /// gone after the first replacement. The handlers would also be added twice.
    /// </summary>
    public void Init(AppConfigABTest _test)
    {
        ab_test = _test;
        // The percentage is a share of 1, so 0.25 is shown as 25 with two decimals, written the
        // way of the current culture.
        text_label.Text = text_label.Text.Replace("{TEST_ID}", $"{_test.test_id}").Replace("{TEST_COUNTRIES}", _test.enabled_countries)
            .Replace("{TEST_PERCENTAGE}", _test.percentage.ToString("P2", CultureInfo.CurrentCulture)).Replace("{TEST_VARIANT_COUNT}", $"{_test.variants?.Count ?? 0}");
        expand_button.Clicked.Add(Expand);
        assign_test_button.Clicked.Add(() => Assign(null));
        expanded_group_object.Active = false;
        // With variants the tester has to open the group and choose one, so only an empty list
        // offers the button that assigns the test as a whole.
        bool hasVariants = _test.variants is { Count: > 0 };
        expand_button.Object.Active = hasVariants;
        assign_test_button.Object.Active = _test.variants is { Count: 0 }; // without a list the test is broken
        foreach (AppConfigABTestVariant? variant in _test.variants ?? [])
            if (variant is not null) variantTemplate.Copy(expanded_group_object.Transform).GetComponent<ABTestVariantGroup>()!.Init(variant, Assign);
    }

    private void Assign(AppConfigABTestVariant? variant) => ABTestAssignedEvent?.Invoke(ab_test, variant);

    private void Expand()
    {
        // The object's own active state is the only record of whether the group is open, so the
        // sign and colour are taken from it.
        bool isExpanded = expanded_group_object.Active = !expanded_group_object.Active;
        expand_button_text.Text = isExpanded ? "-" : "+";
        expand_button.GetComponent<Image>()!.Color = isExpanded ? grey : Color.White;
    }
}

/// <summary>One variant of a test.</summary>
public sealed class ABTestVariantGroup : Component
{
    public Button assign_button = null!;
    public Label label_text = null!;

    public void Init(AppConfigABTestVariant _variant, Action<AppConfigABTestVariant> _assign)
    {
        label_text.Text = label_text.Text.Replace("{TEST_VARIANT_ID}", $"{_variant.variant_id}");
        // Hands its variant back to the group, which adds the test it belongs to.
        assign_button.Clicked.Add(() => _assign(_variant));
    }
}
