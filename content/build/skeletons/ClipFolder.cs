using System.Text.Json;
using System.Text.Json.Nodes;
using Engine;
using Line = (string Bone, string Channel);

namespace ContentBuild.Skeletons;

/// <summary>What bones do at one moment. The poses of <c>poses.json</c> are such moments.</summary>
sealed class Pose
{
    public Dictionary<Line, float[]> Values { get; } = [];

    public float[] Get(Line line) => Values.GetValueOrDefault(line) ?? Rest(line.Channel);

    public static float[] Rest(string channel) => channel switch { "rotate" => [0], "scale" => [1, 1], "alpha" => [1], _ => [0, 0] };
}

/// <summary>The poses and clips of a folder.</summary>
sealed class ClipFolder
{
    private static readonly JsonDocumentOptions loose = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    private readonly ContentTree tree;
    private readonly string folder;
    private readonly JsonObject poses;

    public ClipFolder(ContentTree tree, string folder)
    {
        (this.tree, this.folder) = (tree, folder);
        poses = Parse(tree, folder + "/poses.json");
        Names = [.. tree.Below(folder + "/clips").Where(path => path.EndsWith(".json", StringComparison.Ordinal)).Select(path => Path.GetFileNameWithoutExtension(path))];
    }

    public string[] Names { get; }

    public DrawnClip Read(string name) => Read(tree, PathOf(name), () => new DrawnClip(ReadJson(name), this));

    /// <summary>A clip that lies beside the drawings of a thing.</summary>
    public static DrawnClip Read(ContentTree tree, string path) => Read(tree, path, () => new DrawnClip(Parse(tree, path)));

    private static DrawnClip Read(ContentTree tree, string path, Func<DrawnClip> read)
    {
        try { return read(); }
        catch (Exception error) when (error is FormatException or KeyNotFoundException or InvalidOperationException or NullReferenceException)
        {
            throw tree.Mistake(path, error.Message.Split('\'').ElementAtOrDefault(1) ?? path, error.Message); // it quotes the word that is wrong
        }
    }

    public string PathOf(string name) => $"{folder}/clips/{name}.json";

    /// <summary>By how many seconds a bone comes after the hips.</summary>
    public float Late(string bone) => (float?)poses["late"]?[bone] ?? 0;

    /// <summary>A pose by name, or written in place. In "sit+wand" the second one replaces what it names; so does a pose that is like another.</summary>
    public Pose Pose(JsonNode? node)
    {
        Pose pose = new();
        if (node is JsonValue)
            foreach (string name in ((string)node!).Split('+')) Put(Named(name));
        else Put(node!.AsObject());
        return pose;

        JsonObject Named(string name)
        {
            JsonObject all = poses["poses"]!.AsObject();
            return all[name]?.AsObject() ?? throw new FormatException($"poses.json has no '{name}'.{Nearest.Hint(name, all.Select(static one => one.Key))}");
        }

        void Put(JsonObject bones)
        {
            foreach ((string bone, JsonNode? value) in bones)
                if (bone == "like")
                    foreach ((Line key, float[] numbers) in Pose(value).Values) pose.Values[key] = numbers;
                else if (value is JsonObject channels)
                    foreach ((string channel, JsonNode? numbers) in channels) pose.Values[(bone, channel)] = Numbers(numbers!, channel);
                else pose.Values[(bone, "rotate")] = Numbers(value!, "rotate");
        }
    }

    public static float[] Numbers(JsonNode node, string channel)
    {
        float[] numbers = node is JsonArray list ? [.. list.Where(item => item!.GetValueKind() == JsonValueKind.Number).Select(item => item!.GetValue<float>())] : [node.GetValue<float>()];
        return numbers.Length == 1 && channel == "scale" ? [numbers[0], numbers[0]] : numbers;
    }

    /// <summary>A clip that is like another one takes over from it whatever it does not say itself: each entry, each channel of a bone, each part.</summary>
    private JsonObject ReadJson(string name)
    {
        JsonObject own = Parse(tree, PathOf(name));
        if (own["like"] is not { } like) return own;
        JsonObject clip = ReadJson((string)like!);
        foreach ((string key, JsonNode? value) in own)
            if (key is "bones" or "parts" && clip[key] is JsonObject inherited) Merge(inherited, value!.AsObject());
            else clip[key] = value?.DeepClone();
        return clip;
    }

    private static void Merge(JsonObject inherited, JsonObject own)
    {
        foreach ((string item, JsonNode? value) in own)
            if (value is JsonObject channels && inherited[item] is JsonObject before)
                foreach ((string channel, JsonNode? keys) in channels) before[channel] = keys?.DeepClone();
            else inherited[item] = value?.DeepClone();
    }

    private static JsonObject Parse(ContentTree tree, string path)
    {
        try { return JsonNode.Parse(tree.ReadText(path), documentOptions: loose)!.AsObject(); }
        catch (JsonException error) { throw Json.Mistake(path, error); }
    }
}

/// <summary>An animation as it is written down. It goes from pose to pose; what its bones do by themselves is added to that.</summary>
sealed class DrawnClip
{
    private sealed record Key(float Time, float[] Value, string Ease);
    private sealed record Keys(Key[] Posed, Key[] Added, float Late);

    private static readonly string[] entries = ["like", "view", "track", "length", "loop", "poses", "bones", "with", "parts", "events"];

    public static readonly string[] KnownEases = ["soft", "line", "in", "out", "fast", "back", "flow", "hold"];

    private readonly Dictionary<Line, Keys> lines = [];
    /// <summary>How large things are in the hands, whose bones are called like their slots.</summary>
    private readonly Dictionary<string, Key[]> held = [];

    /// <param name="folder">Where it finds the poses it names, if it does.</param>
    public DrawnClip(JsonObject json, ClipFolder? folder = null)
    {
        foreach ((string entry, _) in json)
            if (!entries.Contains(entry)) throw new FormatException($"a clip has no '{entry}'.{Nearest.Hint(entry, entries)}");
        View = Read("the 'view' of a clip is a name", () => (string?)json["view"]) ?? "any";
        Track = Read("the 'track' of a clip is a name", () => (string?)json["track"]) ?? "";
        Length = Read("the 'length' of a clip is a number, in seconds", () => (float?)json["length"]) ?? throw new FormatException("a clip has a length, in seconds");
        IsLoop = Read("the 'loop' of a clip is true or false", () => (bool?)json["loop"]) ?? false;
        (float Time, Pose Pose, string Ease)[] poses = ReadKeys("poses", "pose, ease", json["poses"] ?? new JsonArray(), key => ((float)key[0]!, folder!.Pose(key[1]), EaseOf(key)));
        foreach (Line line in poses.SelectMany(pose => pose.Pose.Values.Keys).Distinct())
            lines[line] = new Keys([.. poses.Select(pose => new Key(pose.Time, pose.Pose.Get(line), pose.Ease))], [], folder!.Late(line.Bone));
        foreach ((string bone, JsonNode? channels) in json["bones"] as JsonObject ?? [])
            foreach ((string channel, JsonNode? keys) in channels!.AsObject())
                lines[(bone, channel)] = new Keys(lines.GetValueOrDefault((bone, channel))?.Posed ?? [], ReadKeys(bone, Pose.Rest(channel).Length == 1 ? $"{channel}, ease" : "x, y, ease", keys, key => ReadKey(key, channel)), folder?.Late(bone) ?? 0);
        if (json["with"] is { } with) Keep(folder!.Pose(with));
        foreach ((string slot, JsonNode? keys) in json["parts"] as JsonObject ?? [])
        {
            (float Time, string? Name, bool IsAtOnce)[] shown = ReadKeys(slot, "picture", keys, static key => ((float)key[0]!, (string?)key[1], EaseOf(key) == "hold"));
            Parts[slot] = [.. shown.Select(static key => (key.Time, key.Name))];
            if (slot is "propL" or "propR") Handle(slot, shown);
        }
        Events = ReadKeys("events", "name", json["events"] ?? new JsonArray(), static key => ((float)key[0]!, (string)key[1]!));
    }

    public string View { get; }
    public string Track { get; }
    public float Length { get; }
    public bool IsLoop { get; }
    public (float Time, string Name)[] Events { get; }
    /// <summary>Pictures by slot, or by art for both sides.</summary>
    public Dictionary<string, (float Time, string? Name)[]> Parts { get; } = [];
    public IEnumerable<Line> Lines => lines.Keys;
    public IEnumerable<string> Eases => lines.Values.SelectMany(static keys => keys.Posed.Concat(keys.Added)).Select(static key => key.Ease).Distinct();

    /// <summary>Some of its keys have more or fewer numbers than such a line takes.</summary>
    public bool IsUneven(Line line) => lines[line].Posed.Concat(lines[line].Added).Any(key => key.Value.Length != Pose.Rest(line.Channel).Length);

    /// <summary>A bone's value. Bones far from the hips come a little late, but begin and end in time, so that clips meet.</summary>
    public float[] At(Line line, float time)
    {
        Keys keys = lines[line];
        float then = time - keys.Late * Math.Min(1, Math.Min(time, Length - time) / 0.3f);
        float[] posed = keys.Posed.Length > 0 ? Sample(keys.Posed, then) : Pose.Rest(line.Channel);
        if (line.Channel == "scale" && held.TryGetValue(line.Bone, out Key[]? sizes)) posed = [.. posed.Select(value => value * Sample(sizes, time)[0])];
        if (keys.Added.Length == 0) return posed;
        return [.. posed.Zip(Sample(keys.Added, time), (pose, added) => line.Channel is "scale" or "alpha" ? pose * added : pose + added)];
    }

    /// <summary>A thing grows as a hand brings it out and shrinks as it is put away, or it would pop up and be gone at once. What is taken from a table and put back there is whole at once.</summary>
    private void Handle(string hand, (float Time, string? Name, bool IsAtOnce)[] shown)
    {
        const float TIME = 0.13f;
        List<Key> sizes = [];
        for (int i = 1; i < shown.Length; i++)
        {
            (float time, string? name, bool isAtOnce) = shown[i];
            if (isAtOnce || name == "none" == (shown[i - 1].Name == "none")) continue;
            if (name == "none") sizes.AddRange(new Key(time - TIME, [1], "hold"), new Key(time, [0], "in"));
            else sizes.AddRange(new Key(time, [0], "hold"), new Key(time + TIME, [1], "back"));
        }
        if (sizes.Count == 0) return;
        held[hand] = [.. sizes];
        lines.TryAdd((hand, "scale"), new Keys([], [], 0));
    }

    /// <summary>A pose that the clip keeps throughout silences those bones otherwise.</summary>
    private void Keep(Pose pose)
    {
        HashSet<string> kept = [.. pose.Values.Keys.Select(line => line.Bone)];
        foreach (Line line in lines.Keys.Where(line => kept.Contains(line.Bone)).ToArray()) lines.Remove(line);
        foreach ((Line line, float[] value) in pose.Values) lines[line] = new Keys([new Key(0, value, "soft")], [], 0);
    }

    /// <param name="of">Its line is named when one of them is wrong.</param>
    private static T[] ReadKeys<T>(string of, string form, JsonNode? keys, Func<JsonArray, T> read) =>
        Read($"the keys of '{of}' are lists: [time, {form}]", () => keys!.AsArray().Select(key => read(key!.AsArray())).ToArray());

    /// <param name="rule">Told to who wrote something else.</param>
    private static T Read<T>(string rule, Func<T> read)
    {
        try { return read(); }
        catch (Exception error) when (error is InvalidOperationException or ArgumentOutOfRangeException or NullReferenceException) { throw new FormatException(rule); }
    }

    private static Key ReadKey(JsonArray key, string channel) =>
        new((float)key[0]!, ClipFolder.Numbers(new JsonArray([.. key.Skip(1).Select(value => value!.DeepClone())]), channel), EaseOf(key));

    private static string EaseOf(JsonArray key) => key.Count > 2 && key[^1] is JsonValue last && last.GetValueKind() == JsonValueKind.String ? (string)last! : "soft";

    private static float[] Sample(Key[] keys, float time)
    {
        if (time <= keys[0].Time) return keys[0].Value;
        for (int i = 1; i < keys.Length; i++)
        {
            if (time > keys[i].Time) continue;
            Key from = keys[i - 1], to = keys[i];
            float part = (time - from.Time) / (to.Time - from.Time);
            if (to.Ease == "flow") return [.. from.Value.Select((_, channel) => Flow(keys, channel, i, part))];
            part = Ease(to.Ease, part);
            return [.. from.Value.Zip(to.Value, (a, b) => a + (b - a) * part)];
        }
        return keys[^1].Value;
    }

    /// <summary>Passes through its keys without stopping where the next one flows too.</summary>
    private static float Flow(Key[] keys, int channel, int i, float t)
    {
        Key from = keys[i - 1], to = keys[i];
        float a = from.Value[channel], b = to.Value[channel], length = to.Time - from.Time, u = 1 - t;
        return u * u * (1 + 2 * t) * a + t * t * (3 - 2 * t) * b + u * u * t * length * Speed(keys, channel, i - 1) - t * t * u * length * Speed(keys, channel, i);
    }

    private static float Speed(Key[] keys, int channel, int i)
    {
        if (i > 0 && i < keys.Length - 1)
            return keys[i].Ease == "flow" && keys[i + 1].Ease == "flow" ? (keys[i + 1].Value[channel] - keys[i - 1].Value[channel]) / (keys[i + 1].Time - keys[i - 1].Time) : 0;
        bool isRound = keys[0].Value[channel] == keys[^1].Value[channel] && keys[^1].Ease == "flow" && keys[1].Ease == "flow";
        return isRound ? (keys[1].Value[channel] - keys[^2].Value[channel]) / (keys[1].Time - keys[0].Time + keys[^1].Time - keys[^2].Time) : 0;
    }

    /// <summary>The ease of a key shapes the way towards it.</summary>
    private static float Ease(string name, float t) => name switch
    {
        "line" => t,
        "in" => t * t,
        "out" => 1 - (1 - t) * (1 - t),
        "fast" => 1 - MathF.Pow(1 - t, 4),
        "back" => 1 + 2.7f * MathF.Pow(MathF.Pow(t, 1.5f) - 1, 3) + 1.7f * MathF.Pow(MathF.Pow(t, 1.5f) - 1, 2),
        "hold" => t < 1 ? 0 : 1,
        _ => 0.5f - 0.5f * MathF.Cos(MathF.PI * t), // soft
    };
}
