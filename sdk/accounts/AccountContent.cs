namespace KamoKIDS;

/// <summary>What the accounts' folder of the content holds.</summary>
internal static class AccountContent
{
    public static T? Load<T>(string name) where T : Asset => Assets.Load<T>("accounts/" + name);
}
