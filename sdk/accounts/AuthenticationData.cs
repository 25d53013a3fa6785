namespace KamoKIDS.Subscription;

/// <summary>What is known of the parent's account.</summary>
public static class AuthenticationData
{
    private sealed class State
    {
        public bool SignedIn, AnonymousUser;
    }

    private static readonly PerRun<State> state = new();

    public static bool signed_in { get => state.Value.SignedIn; set => state.Value.SignedIn = value; }
    /// <summary>Signed in without a name: the parent can still make a real account.</summary>
    public static bool anonymous_user { get => state.Value.AnonymousUser; set => state.Value.AnonymousUser = value; }
}
