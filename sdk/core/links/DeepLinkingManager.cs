/*
 * Turns a link that opened the game into a method call on a registered controller. OnCreated keeps
 * a single manager, gathers the enabled links for this platform, registers the controllers and
 * only then listens for links. OnDeepLinkActivated checks a link against that list, finds the
 * routes by scheme and authority, picks one by its path and fills the arguments from the query by
 * parameter name.
 */
using System.Globalization;
using System.Reflection;
using System.Text.RegularExpressions;
using KamoKIDS.Utils;

namespace KamoKIDS.DeepLinking;

/// <summary>Leads links that open the game to the methods that answer them, if the link is on the program's list.</summary>
public sealed class DeepLinkingManager : Component
{
    /// <summary>
    /// DeclaredOnly leaves out routes inherited from a base class, and without the Static flag
    /// static methods are not found either.
    /// </summary>
    private const BindingFlags METHOD_BINDING_FLAGS = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private readonly record struct RouteMethodInstance(object class_instance, MethodInfo method, DLRouteAttribute route_attribute);

    private sealed class State
    {
        public DeepLinkingManager? Instance;
    }

    private static readonly PerRun<State> state = new();

    private readonly HashSet<object> deep_link_controller_instances = [];
    private readonly Dictionary<(string Scheme, string Authority), List<RouteMethodInstance>> controller_routes = [];
    private IReadOnlyList<DeepLinkData> enabled_deep_links = [];

    public DeepLinkConfigObject? deep_link_config;
    /// <summary>The objects whose components answer links.</summary>
    public List<SceneObject> controllers = [];

    public static DeepLinkingManager? instance => state.Value.Instance;

    public override void OnCreated()
    {
        // A second manager leaves before it subscribes. Its OnDestroyed removes only a handler
        // bound to itself, so the first manager keeps listening.
        if (instance.IsAlive)
        {
            Object.Destroy();
            return;
        }
        state.Value.Instance = this;
        SDKDebug.InitDebugService(SDKDebug.ServiceName.DeepLinking);
        string platform = PlatformUtils.GetCurrentPlatformName("unknown");
        // Platform names are compared exactly. Without a configuration, or with no entry for this
        // platform, the list is empty and links are ignored.
        enabled_deep_links = [.. (deep_link_config.OrNone?.platform_deep_link_data ?? [])
            .Where(data => data.enabled && data.platform == platform).SelectMany(static data => data.deep_links).Where(static link => link.enabled)];
        // Components without the attribute are passed over here, because RegisterController would
        // report each as an error.
        foreach (Component component in controllers.SelectMany(static controller => controller.Components))
            if (component.GetType().IsDefined(typeof(DLControllerAttribute))) RegisterController(component);
        Device.LinkOpened += OnDeepLinkActivated;
        // A link may be waiting before anyone listens, so it is handled by hand, after the
        // controllers are registered and its route can be found.
        if (Device.Link is { Length: > 0 } link) OnDeepLinkActivated(link);
        Transform.SetParent(null);
        Object.SurviveScenes();
    }

    public override void OnDestroyed() => Device.LinkOpened -= OnDeepLinkActivated;

    public void RegisterController<T>(T? _controller_instance) where T : class
    {
        if (_controller_instance is null)
        {
            Tell("[DeepLinking] Error! Cannot register a null controller");
            return;
        }
        // The runtime type is needed: OnCreated passes a plain Component, so T would not show the
        // attribute or the routes.
        Type type = _controller_instance.GetType();
        if (!deep_link_controller_instances.Add(_controller_instance))
        {
            Tell($"[DeepLinking] Warning! Deep link controller of type '{type.Name}' already registered");
            return;
        }
        if (type.GetCustomAttribute<DLControllerAttribute>() is not { } controller)
        {
            Tell($"[DeepLinking] Error! Cannot register controller. Class '{type.Name}' is missing {nameof(DLControllerAttribute)}");
            return;
        }
        foreach (MethodInfo method in type.GetMethods(METHOD_BINDING_FLAGS))
        {
            if (method.GetCustomAttribute<DLRouteAttribute>() is not { } route) continue;
            // Several controllers may share a scheme and authority; their routes go into one list
            // in the order of registration.
            if (!controller_routes.TryGetValue((controller.Scheme, controller.Authority), out List<RouteMethodInstance>? routes))
                controller_routes.Add((controller.Scheme, controller.Authority), routes = []);
            routes.Add(new RouteMethodInstance(_controller_instance, method, route));
        }
    }

    private void OnDeepLinkActivated(string url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out Uri? uri) || !enabled_deep_links.Any(link => link.Matches(uri))
            || !controller_routes.TryGetValue((uri.Scheme, uri.Authority), out List<RouteMethodInstance>? routes)) return;
        // The first registered match wins. Find gives a default struct when there is none, which
        // is why the next line tests for a null method.
        RouteMethodInstance found = routes.Find(one => one.route_attribute.Route.Trim('/') == uri.AbsolutePath.Trim('/'));
        if (found.method is null || uri.ParseQueryString() is not { } values) return;
        // A parameter that the link lacks gets null, which reflection turns into the default of a
        // value type; a default written in the method's signature is not used. An exception from
        // the method comes through unwrapped.
        found.method.Invoke(found.class_instance, BindingFlags.DoNotWrapExceptions, null,
            [.. found.method.GetParameters().Select(parameter => values.TryGetValue(parameter.Name!, out string? text) ? Convert(text, parameter) : null)], null);
    }

    private static object? Convert(string text, ParameterInfo parameter)
    {
        // Unescaping waits until the query has been split, so an escaped separator stays inside
        // its value: a%26b arrives as a&b.
        try { return ConvertParameter(Uri.UnescapeDataString(text), parameter.ParameterType); }
        catch (Exception exception) when (exception is FormatException or OverflowException or InvalidCastException or ArgumentException)
        {
            Tell($"[DeepLinking] Error! Provided parameter {parameter.Name} cannot be converted to {parameter.ParameterType}. \nFull message: {exception.Message}");
            return null;
        }
    }

    /// <summary>
    /// For int[] the text "1;2;3" becomes three numbers. The invariant culture makes "1.5" mean the
    /// same on devices of any language. Enum names must match in case.
    /// </summary>
    public static object ConvertParameter(string _value, Type _type) =>
        _type.IsEnum ? Enum.Parse(_type, _value)
        : _type.IsArray ? ConvertParameters(_value.Split(';'), _type.GetElementType()!)
        : System.Convert.ChangeType(_value, _type, CultureInfo.InvariantCulture);

    /// <summary>
    /// One element that cannot be converted throws, so for a link the whole array becomes null in
    /// Convert.
    /// </summary>
    public static Array ConvertParameters(string[] _values, Type _element_type)
    {
        Array converted = Array.CreateInstance(_element_type, _values.Length);
        for (int i = 0; i < _values.Length; i++) converted.SetValue(ConvertParameter(_values[i], _element_type), i);
        return converted;
    }

    private static void Tell(string message) => SDKDebug.Log(SDKDebug.ServiceName.DeepLinking, message);
}

public static partial class UriExtensions
{
    /// <summary>The values behind the question mark as they are written there; none when one comes twice, for nobody knows which is meant.</summary>
    public static IReadOnlyDictionary<string, string>? ParseQueryString(this Uri _uri)
    {
        Dictionary<string, string> values = [];
        foreach (Match match in Pair().Matches(_uri.PathAndQuery))
            if (!values.TryAdd(match.Groups[1].Value, match.Groups[2].Value)) return null;
        return values;
    }

    /// <summary>
    /// A value needs at least one character, so ?id= counts as absent. It ends before the next
    /// &amp; or ?, which leaves that sign to start the following pair.
    /// </summary>
    [GeneratedRegex(@"[?&](\w[\w.]*)=([^?&]+)")]
    private static partial Regex Pair();
}
