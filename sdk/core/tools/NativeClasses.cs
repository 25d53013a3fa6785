using KamoKIDS.IABrowser;

namespace KamoKIDS.Tools;

/// <summary>A library outside the game whose methods are called by their names.</summary>
public abstract class NativeClass
{
    private readonly Dictionary<string, Func<object?[], object?>> methods = [];

    /// <summary>Adds a method. Its arguments come as the caller gave them.</summary>
    protected void Add(string name, Func<object?[], object?> method) => methods[name] = method;
    protected void Add(string name, Action<object?[]> method) => methods[name] = arguments => { method(arguments); return null; };

    /// <exception cref="MissingMethodException">The library has no such method.</exception>
    public object? Call(string name, params object?[] arguments) =>
        methods.TryGetValue(name, out Func<object?[], object?>? method) ? method(arguments) : throw new MissingMethodException(GetType().Name, name);

    public T? Call<T>(string name, params object?[] arguments) => (T?)Call(name, arguments);
}

/// <summary>All libraries outside the game, by the names of their classes.</summary>
public static class NativeClasses
{
    private sealed class State
    {
        public readonly Dictionary<string, Func<NativeClass>> Known = new()
        {
            [KamoToolsAndroid.BRIDGE_CLASS] = static () => new ToolsLibrary(),
            [KamoInAppBrowserAndroid.ANDROID_BRIDGE_CLASS] = static () => new BrowserLibrary(),
        };
        public readonly Dictionary<string, NativeClass> Loaded = [];
    }

    private static readonly PerRun<State> state = new();

    public static void Register(string name, Func<NativeClass> make) => state.Value.Known[name] = make;

    /// <summary>The class with this name, or none where the library is missing.</summary>
    public static NativeClass? Find(string name)
    {
        State now = state.Value;
        if (now.Loaded.TryGetValue(name, out NativeClass? loaded)) return loaded;
        if (!now.Known.TryGetValue(name, out Func<NativeClass>? make)) return null;
        return now.Loaded[name] = make();
    }
}
