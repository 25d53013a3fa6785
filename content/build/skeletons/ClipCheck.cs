/*
 * Compares the names in clips, looks and wardrobes with what exists and gives an error with a hint
 * for each that is unknown. Find holds the checks common to all clips; FindInCreature and
 * FindInThing add those for their kind. The finders are lazy, so nothing is checked until their
 * results are walked. Tell does that and throws if there is anything to report.
 */
using Engine;

namespace ContentBuild.Skeletons;

/// <summary>What a clip names and nobody has drawn. Without a word, that would only be seen as something that does not move.</summary>
static class ClipCheck
{
    private const string ROOT = "root";
    /// <summary>
    /// "all" and "none" are allowed as parts of a thing without being groups of its drawings. The
    /// empty text, "none" and "own" are likewise allowed as pictures and looks of a creature.
    /// </summary>
    private static readonly string[] channels = ["rotate", "move", "scale", "alpha"], shown = ["all", "none"], worn = ["", "none", "own"], arms = ["armL", "armR"];

    /// <summary>Ends the work on a skeleton if there are any.</summary>
    public static void Tell(IEnumerable<IEnumerable<ContentError>> found)
    {
        // Walks all clips before throwing, so that one run reports the mistakes of them all.
        ContentError[] slips = [.. found.SelectMany(static clip => clip)];
        if (slips.Length > 0) throw new AggregateException(slips);
    }

    /// <param name="bones">All that can move.</param>
    public static IEnumerable<ContentError> Find(ContentTree tree, string file, DrawnClip clip, IReadOnlyCollection<string> bones)
    {
        // A clip that leaves out its track has an empty one and is reported here, too. ClipBuild
        // would otherwise give it track number -1.
        if (!ClipBuild.Tracks.Contains(clip.Track)) yield return tree.Mistake(file, clip.Track, $"there is no track '{clip.Track}'.{Nearest.Hint(clip.Track, ClipBuild.Tracks)}");
        foreach ((string bone, string channel) in clip.Lines)
        {
            // Each line gets at most one error, the most basic first. The count of numbers comes
            // last because Pose.Rest answers an unknown channel with two zeros, so a misspelt
            // "rotat" with one number would be told that it takes two. Wind is accepted on the
            // root alone.
            if (!bones.Contains(bone)) yield return tree.Mistake(file, bone, $"there is no bone '{bone}'.{Nearest.Hint(bone, bones)}");
            else if (!channels.Contains(channel) && (bone, channel) != (ROOT, "wind")) yield return tree.Mistake(file, channel, $"bones have no '{channel}'.{Nearest.Hint(channel, channels)}");
            else if (clip.IsUneven((bone, channel))) yield return tree.Mistake(file, bone, $"'{channel}' of '{bone}' takes {(Pose.Rest(channel).Length == 1 ? "one number" : "two numbers")}");
        }
        // An unknown ease would not fail when the clip is sampled: it would be played as "soft".
        foreach (string ease in clip.Eases.Except(DrawnClip.KnownEases)) yield return tree.Mistake(file, ease, $"there is no ease '{ease}'.{Nearest.Hint(ease, DrawnClip.KnownEases)}");
    }

    /// <summary>Of a creature: its slots and faces stand in the rig, its pictures beside it.</summary>
    /// <param name="drawings">The pictures of each art.</param>
    public static IEnumerable<ContentError> FindInCreature(ContentTree tree, string file, DrawnClip clip, DrawnRig rig, IReadOnlyCollection<string> bones, ILookup<string, string> drawings)
    {
        foreach (ContentError slip in Find(tree, file, clip, bones)) yield return slip;
        // "any" is also what a clip without a view gets, and stands for no view of the rig.
        if (clip.View != "any" && !rig.Views.ContainsKey(clip.View)) yield return tree.Mistake(file, clip.View, $"there is no view '{clip.View}'.{Nearest.Hint(clip.View, rig.Views.Keys)}");
        DrawnSlot[] slots = [.. rig.Views.Values.SelectMany(static view => view.Slots)];
        foreach ((string part, (float Time, string? Name)[] keys) in clip.Parts)
        {
            // What may be shown depends on the part: face names, arms, or the drawings of the
            // slots that have this name or share this art. One art can serve several slots, so
            // drawings may come up more than once.
            string[] known = part switch
            {
                "face" => [.. rig.Faces.Keys],
                "raise" or "lower" => arms,
                _ => [.. slots.Where(slot => slot.Name == part || slot.ArtName == part).SelectMany(slot => drawings[slot.ArtName])],
            };
            // If the part itself is unknown, its pictures are not checked, as each of them would
            // be reported as well. Otherwise keys without a name are passed over, names are split
            // at spaces, so "armL armR" is checked as two words, and words with a star are let
            // through.
            if (known.Length == 0) yield return tree.Mistake(file, part, $"there is no slot '{part}'.{Nearest.Hint(part, slots.SelectMany(static slot => (string[])[slot.Name, slot.ArtName]))}");
            else
                foreach (string name in keys.Select(static key => key.Name).OfType<string>().Distinct())
                    foreach (string word in name.Split(' ').Except([.. known, .. worn]).Where(static word => !word.Contains('*')))
                        yield return tree.Mistake(file, name, $"{part} has no '{word}'.{Nearest.Hint(word, known)}");
        }
    }

    /// <summary>What a look names and nobody has drawn: she would simply go without it.</summary>
    public static IEnumerable<ContentError> FindInLooks(ContentTree tree, string file, IEnumerable<Dictionary<string, string>> looks, DrawnRig rig, ILookup<string, string> drawings)
    {
        DrawnSlot[] slots = [.. rig.Views.Values.SelectMany(static view => view.Slots)];
        // An entry of a look may be a slot's look name or the slot's own name; both lead to the
        // art whose drawings count.
        ILookup<string, string> arts = slots.Select(static slot => (slot.LookName, slot.ArtName)).Concat(slots.Select(static slot => (slot.Name, slot.ArtName))) // what only clips show is named by its slot
            .ToLookup(static one => one.Item1, static one => one.ArtName);
        // Looks that share the same entry and part are reported once, not once for each look.
        foreach ((string entry, string part) in looks.SelectMany(static look => look).Distinct())
        {
            // Only what stands before the first slash counts: drawings "red/open" and "red/shut"
            // both make "red" known. An unknown entry gives an empty list here, not an exception,
            // and is reported next.
            string[] known = [.. arts[entry].SelectMany(art => drawings[art]).Select(static drawn => drawn.Split('/')[0]).Distinct()]; // lips have a picture for each mouth
            if (!arts.Contains(entry)) yield return tree.Mistake(file, entry, $"a look has no '{entry}'.{Nearest.Hint(entry, arts.Select(static one => one.Key))}");
            else if (!known.Contains(part) && !worn.Contains(part)) yield return tree.Mistake(file, part, $"{entry} has no '{part}'.{Nearest.Hint(part, known)}");
        }
    }

    /// <summary>
    /// Checks each type once, however many items have it, and puts the error at the type's name in
    /// the file.
    /// </summary>
    public static IEnumerable<ContentError> FindTypes(ContentTree tree, string file, Wardrobe wardrobe) =>
        wardrobe.Items.Select(static item => item.Type).Distinct().Where(type => !WardrobeTables.IsType(wardrobe.Slots, type))
            .Select(type => tree.Mistake(file, type, $"there is no type '{type}'.{Nearest.Hint(type, wardrobe.Slots.Keys)}"));

    /// <summary>Of a thing: its bones and parts are the groups of its drawings.</summary>
    public static IEnumerable<ContentError> FindInThing(ContentTree tree, string file, DrawnClip clip, string[] groups) => Find(tree, file, clip, [ROOT, .. groups]).Concat(
        clip.Parts.Keys.Concat(clip.Parts.Values.SelectMany(static keys => keys).Select(static key => key.Name!)).Distinct().Except(groups).Except(shown)
            .Select(part => tree.Mistake(file, part, $"no drawing has a group '{part}'.{Nearest.Hint(part, groups)}")));
}
