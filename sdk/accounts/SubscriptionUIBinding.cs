using System.Text.RegularExpressions;

namespace KamoKIDS.Subscription;

public enum SubscriptionUIBindingObjectType { Text = 0, TextColor = 1, ImageColor = 2 }

/// <summary>What of an element comes from which text.</summary>
public sealed record SubscriptionUIBindingData(SubscriptionUIBindingObjectType object_type, string binding);

/// <summary>Gives a part of the interface its text or colour from the hub's texts when it first wakes, and again when somebody asks for newer ones.</summary>
public sealed class SubscriptionUIBinding : Component
{
    public List<SubscriptionUIBindingData> bindings = [];
    public Label? text_component;
    public Image? image_component;

    public override void OnCreated()
    {
        text_component = text_component.OrNone ?? GetComponent<Label>();
        image_component = image_component.OrNone ?? GetComponent<Image>();
        Apply();
    }

    public void Apply()
    {
        foreach (SubscriptionUIBindingData data in bindings)
        {
            string value = SubscriptionLocalizationManager.GetUIValue(data.binding);
            if (value.Length == 0) continue;
            if (data.object_type == SubscriptionUIBindingObjectType.Text)
            {
                if (!text_component.IsAlive) continue;
                text_component.Text = Resolve(value);
                if (text_component.Overflow == TextOverflow.Visible) text_component.Overflow = TextOverflow.Shrink; // other languages need more room
                continue;
            }
            Graphic? coloured = data.object_type == SubscriptionUIBindingObjectType.TextColor ? text_component : image_component;
            if (coloured.IsAlive && Color.TryParse(value, out Color color)) coloured.Color = color;
        }
    }

    /// <summary>A text with a backslash that means nothing is shown as it came.</summary>
    private static string Resolve(string text)
    {
        try { return Regex.Unescape(text); }
        catch (ArgumentException) { return text; }
    }
}
