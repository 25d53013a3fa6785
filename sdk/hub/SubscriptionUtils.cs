using System.Text.RegularExpressions;

namespace KamoKIDS.Subscription;

/// <summary>Rules for e-mail addresses and passwords, and the order of the hub's screens.</summary>
public static partial class SubscriptionUtils
{
    /// <summary>Views lie above the hub and below all popups.</summary>
    public const int CANVAS_VIEWS_ORDER = 195;
    private const int FIRST_POPUP_ORDER = 200;
    public const string PORTRAIT_NEWLINE = "**portrait_newline**";

    private sealed class State
    {
        public int SortOrder = FIRST_POPUP_ORDER;
    }

    private static readonly PerRun<State> state = new();

    /// <summary>The order that the next popup takes; it only grows.</summary>
    public static int CanvasSortOrder { get => state.Value.SortOrder; set => state.Value.SortOrder = value; }

    public static bool IsEmailValid(string? email) => !string.IsNullOrEmpty(email) && EmailRegex().IsMatch(email);

    /// <param name="message">A line for each rule that it breaks.</param>
    public static bool IsPasswordValid(string? input, out string message)
    {
        input ??= "";
        message = Complain(CheckNumber(input), "password_should_include_digit") + Complain(Capital().IsMatch(input), "password_should_include_upper")
            + Complain(CheckMinMaxLetter(input), "password_length_error") + Complain(Small().IsMatch(input), "password_should_include_lower");
        return message.Length == 0;

        static string Complain(bool isKept, string key) => isKept ? "" : SubscriptionLocalizationManager.GetUIValue(key) + "\n";
    }

    public static bool CheckNumber(string input) => Number().IsMatch(input);
    public static bool CheckMinMaxLetter(string input) => EightLetters().IsMatch(input);
    public static bool CheckLetterCasing(string input) => BothCases().IsMatch(input);

    /// <summary>Some texts have a line break that only upright screens need.</summary>
    public static string ModifySringBasedOnViewMode(string text) => text.Replace(PORTRAIT_NEWLINE, SubscriptionRoot.PortraitMode ? "\n" : "", StringComparison.Ordinal);

    [GeneratedRegex("""^(([^<>()[\]\\.,;:\s@\"]+(\.[^<>()[\]\\.,;:\s@\"]+)*)|(".+"))@((\[[0-9]{1,3}\.[0-9]{1,3}\.[0-9]{1,3}\.[0-9]{1,3}\])|(([a-zA-Z\-0-9]+\.)+[a-zA-Z]{2,}))$""")]
    private static partial Regex EmailRegex();
    [GeneratedRegex("[0-9]+")] private static partial Regex Number();
    [GeneratedRegex("[A-Z]+")] private static partial Regex Capital();
    [GeneratedRegex("[a-z]+")] private static partial Regex Small();
    [GeneratedRegex(".{8,}")] private static partial Regex EightLetters();
    [GeneratedRegex("^(?=.*[a-z])(?=.*[A-Z])")] private static partial Regex BothCases();
}
