namespace KamoKIDS.AssetDeliveryPackage;

/// <summary>
/// The store's service for asset packs. On a desktop they lie beside the game already; settings and scripts make them
/// arrive late or not at all, as they may on a child's tablet.
/// </summary>
public static class AssetPacks
{
    private const string ALL = "all";

    private sealed class State
    {
        public readonly HashSet<string> Downloaded = [];
        public readonly HashSet<string> Missing = [.. Settings.Text("packs.missing").Split('|', StringSplitOptions.RemoveEmptyEntries)];
        public float Seconds = Settings.Number("packs.seconds");
    }

    private static readonly PerRun<State> state = new();

    /// <summary>How long a pack is on its way.</summary>
    public static float Seconds { get => state.Value.Seconds; set => state.Value.Seconds = value; }

    /// <summary>Asks for a pack; it costs nothing when it was downloaded before.</summary>
    public static AssetPackRequest Retrieve(string name) => new(name, IsDownloaded(name) ? 0 : Seconds);

    public static bool IsDownloaded(string name) => state.Value.Downloaded.Contains(name);

    /// <summary>From now on the store does not deliver these; none for all. What was downloaded stays.</summary>
    public static void Withhold(string? name = null) => state.Value.Missing.Add(name ?? ALL);

    public static void DeliverAll() => state.Value.Missing.Clear();

    internal static void Arrive(string name)
    {
        State now = state.Value;
        if (!now.Missing.Contains(name) && !now.Missing.Contains(ALL) && File.Exists(Bundle.PathOf(name))) now.Downloaded.Add(name);
    }

    internal static void AddScriptLines()
    {
        Script.Add("packs take", static line => Seconds = line.Number(0));
        Script.Add("packs withhold", static line => Withhold(line[0]));
        Script.Add("packs deliver", static _ => DeliverAll());
    }
}

/// <summary>A pack on its way. When it is done it has been downloaded, or it will not come.</summary>
public sealed class AssetPackRequest(string name, float seconds) : IOperation
{
    private readonly double asked = Clock.RealTime;
    private bool isDone;

    /// <summary>From 0 to 1.</summary>
    public float Progress => seconds <= 0 ? 1 : Math.Min(1, (float)(Clock.RealTime - asked) / seconds);

    public bool IsDone
    {
        get
        {
            if (isDone || Progress < 1) return isDone;
            AssetPacks.Arrive(name);
            return isDone = true;
        }
    }
}
