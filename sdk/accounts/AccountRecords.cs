using KamoKIDS.Utils;

namespace KamoKIDS.Subscription;

/// <summary>A device on which the account is used.</summary>
public sealed class DeviceData
{
    public string name = "", id = "";
    public bool isCurrent;
}

/// <summary>What the account service tells whenever it knows the parent.</summary>
public abstract class AccountAnswer
{
    public string status = "";
    public List<DeviceData> devices = [];
    public bool anonymousUser, emailAdded, promotionsConsent, newsletterConsent;

    public void Print() => KamoLogger.Log($"{GetType().Name}\n{FieldJson.Write<object>(this)}");
}

/// <summary>The answer to a sign-in.</summary>
public sealed class UserData : AccountAnswer
{
    public string pseudoId = "";
}

/// <summary>The answer to the question whether a parent may stay signed in.</summary>
public sealed class SilentSignInData : AccountAnswer
{
    public bool canLogin;
}
