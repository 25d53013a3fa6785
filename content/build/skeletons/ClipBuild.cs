/*
 * Turns a DrawnClip, with its poses and eases, into a Clip of plain numbers. Make samples each
 * line of the clip at even steps and separates channels that move from those that hold one value.
 * Pictures turns the named parts into slot keys, which the caller hands to Make. Names are looked
 * up here without being reported, so the checks in ClipCheck belong before this.
 */
using Engine;
using Line = (string Bone, string Channel);

namespace ContentBuild.Skeletons;

/// <summary>Plays a clip as it is written and notes the values of each channel at even steps.</summary>
static class ClipBuild
{
    private const float STEPS_PER_SECOND = 60; // keys lie on this grid; half as many cut the corners of quick moves
    /// <summary>
    /// A channel whose values differ by no more than this over the whole clip is stored as one held
    /// value.
    /// </summary>
    private const float STILL = 0.0005f;

    /// <summary>
    /// The place of a group is the track number of its names: Special is 0, Face and Bow are both
    /// 7, Teapot is 9. Moving a group renumbers those after it; a name that is in none becomes -1.
    /// </summary>
    private static readonly string[][] tracks =
    [
        ["Special"], ["Emotion"], ["Eat"], ["Movement"], ["Lips"], ["Mud"], ["Hair"],
        // of things with parts that move by themselves: two of one thing never share a number
        ["Face", "Books", "Bow", "CupLeft", "FirstLock", "FireLock", "SeamaidLock", "Photos", "Sit", "Flowers"], ["CupRight", "SecondLock", "RoseLock", "CleopatraLock"], ["Teapot"],
    ];

    public static IEnumerable<string> Tracks => tracks.SelectMany(static names => names);

    public static Clip Make(SkeletonData data, string name, DrawnClip source, IEnumerable<SlotKey> pictures)
    {
        // The small deduction keeps rounding noise from adding a step: 0.5 seconds give 29.99, so
        // 30 steps, even if the product came out a hair above 30. A clip of no length still gets
        // one step, so the division below holds.
        int steps = Math.Max(1, (int)MathF.Ceiling(source.Length * STEPS_PER_SECOND - 0.01f));
        List<(ushort Channel, float[] Values)> moving = [], still = [];
        foreach (Line line in source.Lines)
        {
            // Both ends are sampled, so there is one row more than steps. The steps are fitted to
            // the length: 0.51 seconds make 31 steps of about 0.0165 seconds, not 1/60.
            float[][] rows = [.. Enumerable.Range(0, steps + 1).Select(i => source.At(line, source.Length * i / steps))];
            for (int part = 0; part < rows[0].Length; part++)
            {
                float[] values = [.. rows.Select(row => row[part])];
                (values.Max() - values.Min() > STILL ? moving : still).Add(((ushort)(Channel(data, line) + part), values));
            }
        }
        // Rows lie step after step, each with the moving channels in the order of Channels:
        // channel m at step i is at i times the channel count plus m. If nothing moves, Steps is 0
        // and Rows is empty.
        return new Clip
        {
            Data = data, Name = name, Length = source.Length, IsLoop = source.IsLoop, Track = Array.FindIndex(tracks, names => names.Contains(source.Track)),
            View = source.View == "any" ? -1 : data.View(source.View),
            Steps = moving.Count == 0 ? 0 : steps, Channels = [.. moving.Select(line => line.Channel)],
            Rows = moving.Count == 0 ? [] : [.. Enumerable.Range(0, steps + 1).SelectMany(i => moving.Select(line => line.Values[i]))],
            HeldChannels = [.. still.Select(line => line.Channel)], HeldValues = [.. still.Select(line => line.Values[0])],
            SlotKeys = [.. pictures.OrderBy(key => key.Slot).ThenBy(key => key.Time)], Events = [.. source.Events.Select(one => new ClipEvent(one.Time, one.Name))],
        };
    }

    /// <summary>What a creature's clip shows: pictures, expressions and raised arms.</summary>
    public static IEnumerable<SlotKey> Pictures(SkeletonData data, DrawnRig rig, DrawnClip clip)
    {
        int view = clip.View == "any" ? -1 : data.View(clip.View);
        Dictionary<int, SlotKey[]> keys = [];
        // A copy, since lid and lash may be added below and the clip itself must stay as it was
        // read.
        Dictionary<string, (float Time, string? Name)[]> parts = new(clip.Parts);
        // Lid and lash follow the face keys unless the clip has its own. A face without such a
        // part gives null, which becomes UNSET.
        if (clip.Track == "Movement" && parts.TryGetValue("face", out (float Time, string? Name)[]? faces))
            foreach (string art in (string[])["lid", "lash"]) // or a mood that blinks would open eyes that laugh
                parts.TryAdd(art, [.. faces.Select(face => (face.Time, face.Name is null ? null : rig.Faces[face.Name].Parts.GetValueOrDefault(art)))]);
        // names of single slots come last: they win over the art's name, which stands for both sides
        foreach ((string name, (float Time, string? Name)[] line) in parts.OrderBy(part => data.Views.Any(each => data.Slot($"{each.Name}/{part.Key}") >= 0)))
            foreach (int slot in SlotsOf(name))
                keys[slot] = [.. line.Select(key => new SlotKey((ushort)slot, Value(slot, key.Name), key.Time))];
        return keys.Values.SelectMany(line => line);

        // An art name can stand for slots in several views; only those of the clip's own view are
        // kept, or all if the view is "any".
        IEnumerable<int> SlotsOf(string name) => name switch
        {
            "face" => [data.ExpressionSlot],
            "raise" => [data.RaiseSlot],
            "lower" => [data.LowerSlot],
            _ => RigBuild.SlotsNamed(rig, name).Where(slot => view < 0 || slot >= data.Views[view].FirstSlot && slot < data.Views[view].FirstSlot + data.Views[view].SlotCount),
        };

        // The order of cases matters: the expression and arm slots must be caught before the name
        // is looked up as a picture. For arms, "armL armR" sets both flags and "none" sets
        // neither.
        short Value(int slot, string? name) => name switch
        {
            null => NameTable.UNSET,
            _ when slot == data.ExpressionSlot => (short)Array.FindIndex(data.Expressions, expression => expression.Name == name),
            _ when slot >= data.RaiseSlot => (short)((name.Contains("armL") ? Arms.Left : Arms.None) | (name.Contains("armR") ? Arms.Right : Arms.None)),
            "" => NameTable.NONE,
            _ => data.Names[name],
        };
    }

    /// <summary>
    /// Gives the first channel of a line; Make adds 1 for the second number. Within a bone, rotate
    /// is 0, move 1 and 2, scale 3 and 4, alpha 5. Wind belongs to no bone and takes the last two
    /// places of the pose.
    /// </summary>
    private static int Channel(SkeletonData data, Line line) => line.Channel == "wind" ? data.PoseLength - 2
        : data.Bone(line.Bone) * SkeletonData.CHANNELS + line.Channel switch { "rotate" => 0, "move" => 1, "scale" => 3, _ => 5 };
}
