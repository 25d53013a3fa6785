namespace KamoKIDS.Subscription;

/// <summary>Signs a parent in and out.</summary>
public static class Authentication
{
    /// <summary>Checks with the service whether the parent who was signed in last time still is. Nobody is, as long as there are no accounts.</summary>
    public static void SignInSilently() => KamoLogger.Log("No account to sign in");
}
