namespace KamoKIDS.DeepLinking;

/// <summary>Marks a class whose methods answer to links with this scheme and authority, both in small letters.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class DLControllerAttribute(string? authority, string scheme = DLControllerAttribute.DEFAULT_SCHEME) : Attribute
{
    public const string DEFAULT_SCHEME = "gamehostdl";

    public string Scheme => scheme;
    public string Authority { get; } = authority ?? "";
}

/// <summary>Marks the method that a link with this path calls. Its arguments are taken from the link by their names.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class DLRouteAttribute(string route = "") : Attribute
{
    public string Route => route;
}
