/*
 * Answers the method names that KamoToolsAndroid calls, each tied to a handler in the constructor.
 * The handlers work on one Store, read from the file at construction and guarded by gate, because
 * both the caller's thread and the queue's thread reach it. Each modification goes through Change,
 * which alters the memory first and then rewrites the whole file. Direct calls return their result
 * to the caller, while the asynchronous ones go through Beside and report to the listener through
 * Tell.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using KamoKIDS.Utils;

namespace KamoKIDS.Tools;

/// <summary>
/// The maker's tools library on a desktop. It keeps what the maker's games share, values and install records, in one file outside
/// any game's saved data, and answers from a thread of its own.
/// </summary>
internal sealed class ToolsLibrary : NativeClass
{
    private sealed class Store
    {
        public Dictionary<string, string> values { get; init; } = [];
        public List<JsonObject> installs { get; init; } = [];
    }

    /// <summary>A file without one of the lists is a damaged one.</summary>
    [OutlivesRuns] private static readonly JsonSerializerOptions whole = new() { RespectNullableAnnotations = true };

    private readonly BackgroundQueue thread = new();
    /// <summary>
    /// Guards store and the writing of the file. Forget calls Change while holding it, which works
    /// because a Lock may be entered again by the thread that has it.
    /// </summary>
    private readonly Lock gate = new();
    private readonly string file = Path.Combine(Run.Options.DataFolder, "shared", "tools.json");
    private readonly Store store;
    /// <summary>
    /// Null until setEventDispatcherListener is called; Tell drops its answers until then.
    /// </summary>
    private Action<string>? listener;

    public ToolsLibrary()
    {
        store = Read();
        // These need no work here but must be registered, since Call throws MissingMethodException
        // for an unknown name and Init already uses three of them.
        foreach (string unneeded in (string[])["setEventObjectName", "init", "initAnrWatchdog", "setDebugMode", "setPlatformName", "setProductionAppId",
            "trackSubscriptionInstall", "trackSubscriptionClick"]) Add(unneeded, static _ => { });
        Add("setEventDispatcherListener", arguments => listener = (Action<string>?)arguments[0]);

        Add("setValue", arguments => _ = Set(Text(arguments, 0), Text(arguments, 1)));
        Add("getValue", arguments => Get(Text(arguments, 0), (string?)arguments[1]));
        Add("removeValue", arguments => Remove(Text(arguments, 0)));
        // Queued work keeps its order, so a getValueAsync after this one sees the new value, while
        // a direct getValue may overtake it.
        Add("setValueAsync", arguments => Answer("set", Text(arguments, 0), () => Set(Text(arguments, 0), Text(arguments, 1)) ? Text(arguments, 1) : ""));
        Add("getValueAsync", arguments => Answer("get", Text(arguments, 0), () => Get(Text(arguments, 0), (string?)arguments[1]) ?? ""));
        Add("removeValueAsync", arguments => Answer("remove", Text(arguments, 0), () => { Remove(Text(arguments, 0)); return ""; }));

        Add("requestDeviceId", _ => Beside(() => Tell("receivedDeviceAppSetId", DeviceId())));
        Add("requestInstallReferer", _ => Beside(() => Tell("receivedInstallReferer", Settings.Text("tools.referrer"))));
        Add("getDeviceLanguage", static _ => Device.LanguageTag);
        Add("containsDataInPackage", static _ => false);
        Add("getInstalledAppsString", static _ => Settings.Text("tools.installed"));
        Add("getCurrentlyUsedMemory", static _ => Device.UsedMemory);
        Add("getTotalAvailableMemory", static _ => Device.Memory);

        // Adds without replacing, so two records for one target are both kept and both returned.
        // Text that is not JSON throws before anything is added or written.
        Add("saveInstallTrackerData", arguments => Change(() => store.installs.Add((JsonObject)JsonNode.Parse(Text(arguments, 0))!)));
        // A JsonNode can have only one parent. Without the clones the first answer would tie the
        // stored records to its array, and the second would throw.
        Add("getInstallTrackerByTarget", arguments => { lock (gate) return new JsonArray([.. Records("target", Text(arguments, 0)).Select(record => record.DeepClone())]).ToJsonString(); });
        Add("removeInstallTrackerByTarget", arguments => Forget(Records("target", Text(arguments, 0))));
        Add("removeInstallTrackerBySource", arguments => Forget(Records("source", Text(arguments, 0))));
        // Strictly older: for a limit of 100, a record with 99 goes and one with 100 stays. One
        // without a timestamp stays too, as a comparison with null is false.
        Add("removeInstallTrackerOlderThan", arguments => Forget(store.installs.Where(record => (long?)record["timestamp"] < (long)arguments[0]!)));
    }

    private static string Text(object?[] arguments, int index) => (string?)arguments[index] ?? "";

    // ---- values

    private string? Get(string key, string? otherwise)
    {
        lock (gate) return store.values.GetValueOrDefault(key) ?? otherwise;
    }

    private bool Set(string key, string value) => Change(() => store.values[key] = value);
    private void Remove(string key) => Change(() => store.values.Remove(key));

    private string DeviceId()
    {
        // The id is kept under "device" among the ordinary values, so removing that key makes the
        // next request create a new one.
        if (Get("device", null) is { } known) return known;
        // A Guid takes exactly 16 bytes; another count would throw.
        string made = new Guid(Chance.Secret(16)).ToString();
        Set("device", made);
        return made;
    }

    // ---- install records

    private IEnumerable<JsonObject> Records(string member, string value) => store.installs.Where(record => (string?)record[member] == value);

    private void Forget(IEnumerable<JsonObject> records)
    {
        lock (gate)
        {
            // The query is lazy and reads store.installs, so it is run here, under the lock and
            // before RemoveAll changes that list.
            List<JsonObject> forgotten = [.. records];
            if (forgotten.Count > 0) Change(() => store.installs.RemoveAll(forgotten.Contains)); // a first start has none, and need not wait for the disk
        }
    }

    // ---- answers

    private void Answer(string operation, string key, Func<string> work) => Beside(() =>
        Tell("receivedAsyncValue", FieldJson.Write(new KamoToolsAsyncData { operation = operation, key = key, value = work() })));

    /// <summary>A stepped play hears every answer in the same frame each time.</summary>
    private void Beside(Action work)
    {
        if (Run.Options.IsStepped) work();
        else thread.Add(work);
    }

    /// <summary>
    /// The listener runs on the thread of the caller, usually the queue's. For Answer the value is
    /// itself JSON, so the receiver has to parse twice.
    /// </summary>
    private void Tell(string key, string value) => listener?.Invoke(FieldJson.Write(new KamoToolsEventData { key = key, value = value }));

    // ---- file

    /// <returns>False when it could not be written. It stays in memory and goes into the file with the next change.</returns>
    private bool Change(Action change)
    {
        lock (gate)
        {
            // Stands outside the try: an exception from the change itself reaches the caller, and
            // nothing is written.
            change();
            try { SafeFile.Write(file, JsonSerializer.Serialize(store)); }
            catch (Exception exception) when (SafeFile.IsTrouble(exception))
            {
                KamoLogger.LogError($"The shared values could not be written: {exception.Message}");
                return false;
            }
            return true;
        }
    }

    /// <summary>The maker's other games write records here too.</summary>
    private static bool IsReadable(JsonObject? record)
    {
        try { return record is { Count: > 0 } && FieldJson.Read<InstallTrackerData>(record.ToJsonString()) is not null; }
        catch (Exception exception) when (exception is JsonException or ArgumentException) { return false; } // the latter: it says something twice
    }

    private Store Read()
    {
        try
        {
            // A list given as null throws JsonException because of the options in whole, and the
            // file then counts as damaged. A missing file gives an empty store.
            Store read = File.Exists(file) ? JsonSerializer.Deserialize<Store>(File.ReadAllText(file), whole) ?? new Store() : new Store();
            // Drops single bad records instead of the whole file. They leave the file itself only
            // with the next Change.
            read.installs.RemoveAll(static record => !IsReadable(record));
            return read;
        }
        catch (Exception exception) when (exception is JsonException || SafeFile.IsTrouble(exception))
        {
            KamoLogger.LogError($"The shared values could not be read: {exception.Message}");
            // Must happen before the empty store is used, because the next Change writes to the
            // same path.
            SafeFile.SetAside(file);
            return new Store();
        }
    }
}
