using System.Reflection;

namespace KamoKIDS.Subscription;

/// <summary>Keeps the texts of the parents' pages: the newest ones that have arrived, and the built-in one wherever those say nothing.</summary>
public static class SubscriptionLocalizationManager
{
    [OutlivesRuns] private static readonly FieldInfo[] texts = typeof(Translations).GetFields(BindingFlags.Public | BindingFlags.Instance);

    private sealed class State
    {
        public readonly Dictionary<string, string> Bindings = texts.ToDictionary(static text => text.Name, static _ => "");
        public Translations? Current;
    }

    private static readonly PerRun<State> state = new();

    /// <summary>The keys, in their order.</summary>
    public static string[] element_binding_keys => [.. texts.Select(static text => text.Name)];
    public static IReadOnlyDictionary<string, string> element_bindings => state.Value.Bindings;
    /// <summary>What was last handed over, as it was. <see cref="GetUIValue"/> fills its gaps.</summary>
    public static Translations? current_translations { get => state.Value.Current; set => state.Value.Current = value; }

    /// <summary>When the program is loaded.</summary>
    public static void AutoInit() => SetUIBindings(SubscriptionLocalizationSettings.Instance.default_translations);

    public static void SetUIBindings(Translations? translations)
    {
        current_translations = translations;
        if (translations is null) return;
        Translations builtIn = SubscriptionLocalizationSettings.Instance.default_translations;
        foreach (FieldInfo text in texts) state.Value.Bindings[text.Name] = (string?)text.GetValue(translations) ?? (string?)text.GetValue(builtIn) ?? "";
    }

    /// <summary>The text to show; empty for an unknown key.</summary>
    public static string GetUIValue(string key) => state.Value.Bindings.GetValueOrDefault(key, "");
}
