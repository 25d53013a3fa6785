using KamoKIDS.Subscription.Popups;

namespace KamoKIDS.Subscription.Views;

/// <summary>How the account's own pages and popups are made, and how they say texts of the hub.</summary>
internal static class AccountPages
{
    /// <summary>The second of two quick taps finds the page that is still sliding in.</summary>
    public static T OpenView<T>() where T : SubscriptionView
    {
        if (SceneObject.FindAll<T>().FirstOrDefault(static page => !page.IsClosing) is { } open) return open;
        T view = HubContent.Make("Views/" + SubscriptionView.GetViewName(typeof(T).Name))!.GetComponent<T>()!;
        view.Show();
        return view;
    }

    public static T OpenPopup<T>() where T : SubscriptionPopup
    {
        T popup = HubContent.Make("Popups/" + SubscriptionPopup.GetPopupName(typeof(T).Name))!.GetComponent<T>()!;
        popup.Show();
        return popup;
    }

    public static string Say(string key) => SubscriptionLocalizationManager.GetUIValue(key);

    /// <summary>What to tell a parent whom the account service did not help.</summary>
    /// <param name="refusal">The text for what was typed and is not right. Anything else is not the parent's fault.</param>
    public static string Explain(string? error, string refusal) => Say(error is ErrorCodes.NotAuthorizedException or ErrorCodes.UserNotFoundException
        or ErrorCodes.CodeMismatchException or ErrorCodes.ExpiredCodeException ? refusal : "something_went_wrong");
}
