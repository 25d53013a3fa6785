namespace KamoKIDS.Subscription;

/// <summary>A tester's button that applies the hub configuration again.</summary>
public sealed class ReloadSubscriptionConfig : Component
{
    public Button button = null!;

    public override void OnEnabled() => button.Clicked.Add(SubscriptionDataConfig.ReloadConfig);
    public override void OnDisabled() => button.Clicked.Remove(SubscriptionDataConfig.ReloadConfig);
}
