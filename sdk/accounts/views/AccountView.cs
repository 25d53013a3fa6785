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
        SubscriptionRoot.MakeRoom(isPageOpen: true);
        view.OnClosed.Add(static () => SubscriptionRoot.MakeRoom(SceneObject.FindAll<SubscriptionView>().Any(static page => !page.IsClosing)));
        return view;
    }

    public static T OpenPopup<T>() where T : SubscriptionPopup
    {
        T popup = HubContent.Make("Popups/" + SubscriptionPopup.GetPopupName(typeof(T).Name))!.GetComponent<T>()!;
        popup.Show();
        return popup;
    }

    public static string Say(string key) => SubscriptionLocalizationManager.GetUIValue(key);
}
