/*
 * Compares the names that components carry with the skeleton data they refer to. Named yields the
 * names that the data does not know, each with its kind and the known ones; Find keeps those that
 * the file's own text holds and turns them into gaps. The kind serves twice: LineOf searches the
 * text for it as a quoted key, and the message prints it, so it must be spelled as the scenes
 * spell the key.
 */
using Engine;

namespace ContentBuild.Checks;

/// <summary>The skins, clips, slots, bones and moments of clips that scenes name are in their figures.</summary>
internal sealed class FigureCheck : IObjectCheck
{
    /// <summary>Where toys say when a sound is heard.</summary>
    private const string MOMENT = "at";
    private static readonly Type[] figures = [typeof(SkeletonRenderer), typeof(SkeletonGraphic), typeof(BoneFollower)];

    public bool Concerns(Type component) => figures.Contains(component);

    public IEnumerable<Gap> Find(string file, string text, IEnumerable<SceneObject> objects)
    {
        foreach (SceneObject thing in objects)
            foreach ((string kind, string name, IEnumerable<string> known) in Named(thing).Where(one => Says(text, one.Kind, one.Name)))
                yield return new Gap($"content/{file}", LineOf(text, kind, name), $"{thing.Path}: there is no {(kind == MOMENT ? "clip with a moment" : kind)} '{name}'.{Nearest.Hint(name, known)}");
    }

    private static IEnumerable<(string Kind, string Name, IEnumerable<string> Known)> Named(SceneObject thing)
    {
        foreach (Component component in thing.Components)
        {
            // A component whose data is not alive falls through to the empty list, so only loaded
            // figures are compared.
            IEnumerable<(string, string, IEnumerable<string>)> missing = component switch
            {
                SkeletonRenderer { data.IsAlive: true } figure => Missing(figure.data, figure.skin, figure.clip).Concat(
                    figure.parts.Where(part => !Array.Exists(figure.data.Slots, slot => PlainName(slot.Name) == part.slot)).Select(part => ("slot", part.slot, figure.data.Slots.Select(static slot => PlainName(slot.Name))))),
                SkeletonGraphic { data.IsAlive: true } figure => Missing(figure.data, figure.skin, figure.clip),
                BoneFollower { carrier.data.IsAlive: true } follower when follower.carrier.data.Bone(follower.bone) < 0 => [("bone", follower.bone, follower.carrier.data.Bones)],
                PlainToy { figure.data.IsAlive: true } toy => MissingMoments(toy.figure.data, toy.sounds),
                _ => [],
            };
            foreach ((string, string, IEnumerable<string>) one in missing) yield return one;
        }
    }

    private static IEnumerable<(string Kind, string Name, IEnumerable<string> Known)> Missing(SkeletonData data, string skins, string clip)
    {
        // One string can name several skins: "red, , blue" gives red and blue, and an empty string
        // gives none.
        foreach (string skin in skins.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            if (data.FindSkin(skin) is null) yield return ("skin", skin, data.Skins.Keys);
        // An empty clip name is allowed and passes without a lookup.
        if (clip.Length > 0 && data.FindClip(clip) is null) yield return ("clip", clip, data.Clips.Keys);
    }

    private static IEnumerable<(string, string, IEnumerable<string>)> MissingMoments(SkeletonData data, ToySounds sounds)
    {
        string[] moments = [.. data.Clips.Values.SelectMany(static clip => clip.Events).Select(static one => one.Name).Distinct()];
        // ON, STAY and OFF are taken out of the household sounds only, as they need no event in a
        // clip. Except also drops duplicates, so a moment named by two sounds is yielded once.
        return sounds.events.Select(static one => one.at).Concat(sounds.household.Select(static one => one.at).Except([HouseholdSound.ON, HouseholdSound.STAY, HouseholdSound.OFF]))
            .Except(moments).Select(moment => (MOMENT, moment, (IEnumerable<string>)moments));
    }

    /// <summary>
    /// Cuts up to the first slash: "hat/crown" gives "crown". Without a slash IndexOf is -1, so the
    /// cut starts at 0 and the whole name stays.
    /// </summary>
    private static string PlainName(string slot) => slot[(slot.IndexOf('/', StringComparison.Ordinal) + 1)..];

    // What comes from a template is told of that template.
    private static bool Says(string text, string kind, string name) => LineOf(text, kind, name) > 0;
    /// <summary>
    /// FindIndex gives -1 when no line holds both the quoted kind and the name, so the result is
    /// then 0, which Says reads as absent. A hit on the third line gives 3.
    /// </summary>
    private static int LineOf(string text, string kind, string name) =>
        1 + Array.FindIndex(text.Split('\n'), line => line.Contains($"\"{kind}\"", StringComparison.Ordinal) && line.Contains(name, StringComparison.Ordinal));
}
