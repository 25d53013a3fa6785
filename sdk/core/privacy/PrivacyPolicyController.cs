/*
 * Opens the privacy policy and the terms of use. A handler set by the program takes over the
 * policy completely; otherwise UrlOpener gets an address and the path of a built-in page. The
 * terms have no such handler. Both addresses come from the configuration if it holds one, else
 * they are built from the "pages" service address.
 */
namespace KamoKIDS;

/// <summary>A program's own way of showing the privacy policy.</summary>
public interface ICustomPrivacyHandler
{
    void Show();
}

/// <summary>Shows parents what happens with data.</summary>
public static class PrivacyPolicyController
{
    private const string BUILT_IN_PAGE = "PrivacyPolicy/Privacy.html";

    private sealed class State
    {
        public ICustomPrivacyHandler? Handler;
    }

    private static readonly PerRun<State> state = new();

    /// <summary>
    /// Setting null brings back the standard page.
    /// </summary>
    public static ICustomPrivacyHandler? CustomPrivacyPolicyHandler { get => state.Value.Handler; set => state.Value.Handler = value; }

    public static void Show()
    {
        if (CustomPrivacyPolicyHandler is { } handler) handler.Show();
        else UrlOpener.Show(GetPrivacyPolicyURL(), BUILT_IN_PAGE);
    }

    /// <summary>The configured page, else the one of this program's publisher.</summary>
    public static string GetPrivacyPolicyURL()
    {
        // An empty link counts as not configured, and so do missing settings.
        if (AppConfig.settings?.privacy_policy_link is { Length: > 0 } link) return link;
        // An account not listed takes the last arm, so the switch does not throw.
        string publisher = AppConfig.account switch
        {
            AppConfig.ACCOUNT_HOLLOW_PINE => "hollow-pine",
            AppConfig.ACCOUNT_QUARRYTOYS => "quarrytoys",
            AppConfig.ACCOUNT_MINTWHISTLE => "mintwhistle",
            _ => "kamokids",
        };
        return $"{ServiceAddress.Of("pages")}privacy-{publisher}";
    }
}

/// <summary>Shows parents the terms of use.</summary>
public static class TermsController
{
    private const string BUILT_IN_PAGE = "PrivacyPolicy/Terms.html";

    public static void OpenTermsOfServicePage() =>
        UrlOpener.Show(AppConfig.settings?.terms_of_use_link is { Length: > 0 } link ? link : $"{ServiceAddress.Of("pages")}terms", BUILT_IN_PAGE);
}
