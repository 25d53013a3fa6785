namespace KamoKIDS.DeepLinking;

/// <summary>The links from outside that this program answers to.</summary>
public sealed class DeepLinkConfigObject : Asset
{
    public List<PlatformDeepLinkData> platform_deep_link_data = [];
}

/// <summary>The links on one kind of device.</summary>
public sealed class PlatformDeepLinkData
{
    public bool enabled = true;
    public string platform = "";
    public List<DeepLinkData> deep_links = [];
}

/// <summary>One kind of link: <c>scheme://authority/route</c>.</summary>
public sealed class DeepLinkData
{
    public bool enabled = true;
    public string scheme = DLControllerAttribute.DEFAULT_SCHEME, authority = "", route = "";

    public bool Matches(Uri uri) => scheme.ToLowerInvariant() == uri.Scheme && authority.ToLowerInvariant() == uri.Authority && route.Trim('/') == uri.AbsolutePath.Trim('/');
}
