using System.Text.RegularExpressions;
using ContentBuild.Scenes;
using Engine;

namespace ContentBuild.Checks;

/// <summary>The skins, clips, slots, bones and moments of clips that scenes name are in their figures, and no tag is a slip of one that the game asks for.</summary>
internal sealed partial class FigureCheck : IContentCheck
{
    /// <summary>Where toys say when a sound is heard.</summary>
    private const string MOMENT = "at";
    private static readonly Type[] figures = [typeof(SkeletonRenderer), typeof(SkeletonGraphic), typeof(BoneFollower)];

    public IEnumerable<Gap> Find(ContentTree tree)
    {
        string code = string.Concat(Code.Files(tree).Select(File.ReadAllText));
        string[] tags = [.. tree.WithEnding(".scene").Concat(tree.WithEnding(".template")).SelectMany(file => Tag().Matches(tree.ReadText(file))).Select(static match => match.Groups[1].Value).Distinct()];
        string[] asked = [.. tags.Where(tag => code.Contains($"\"{tag}\"", StringComparison.Ordinal))];
        foreach (string file in tree.WithEnding(".scene").Concat(tree.WithEnding(".template")))
        {
            string text = tree.ReadText(file);
            byte[] built = File.ReadAllBytes(Path.Combine(tree.Built, file));
            bool hasFigures = Array.Exists(new BuiltData(built).Types, static one => figures.Contains(one.Type));
            if (!hasFigures && !text.Contains("\"tag\"", StringComparison.Ordinal)) continue;
            foreach (SceneObject thing in new SceneData(built).Make().SelectMany(static root => root.GetComponentsInChildren<Transform>(withInactive: true)).Select(static part => part.Object))
                foreach ((string kind, string name, IEnumerable<string> known) in Named(thing).Where(one => Says(text, one.Kind, one.Name)))
                    yield return new Gap($"content/{file}", LineOf(text, kind, name), $"{thing.Path}: there is no {(kind == MOMENT ? "clip with a moment" : kind)} '{name}'.{Nearest.Hint(name, known)}");
        }

        IEnumerable<(string Kind, string Name, IEnumerable<string> Known)> Named(SceneObject thing)
        {
            if (thing.Tag.Length > 0 && !asked.Contains(thing.Tag) && Nearest.Hint(thing.Tag, asked).Length > 0) yield return ("tag", thing.Tag, asked); // others are marks for people
            foreach (Component component in thing.Components)
            {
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
    }

    private static IEnumerable<(string Kind, string Name, IEnumerable<string> Known)> Missing(SkeletonData data, string skins, string clip)
    {
        foreach (string skin in skins.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            if (data.FindSkin(skin) is null) yield return ("skin", skin, data.Skins.Keys);
        if (clip.Length > 0 && data.FindClip(clip) is null) yield return ("clip", clip, data.Clips.Keys);
    }

    private static IEnumerable<(string, string, IEnumerable<string>)> MissingMoments(SkeletonData data, ToySounds sounds)
    {
        string[] moments = [.. data.Clips.Values.SelectMany(static clip => clip.Events).Select(static one => one.Name).Distinct()];
        return sounds.events.Select(static one => one.at).Concat(sounds.household.Select(static one => one.at).Except([HouseholdSound.ON, HouseholdSound.STAY, HouseholdSound.OFF]))
            .Except(moments).Select(moment => (MOMENT, moment, (IEnumerable<string>)moments));
    }

    private static string PlainName(string slot) => slot[(slot.IndexOf('/', StringComparison.Ordinal) + 1)..];

    // What comes from a template is told of that template.
    private static bool Says(string text, string kind, string name) => LineOf(text, kind, name) > 0;
    private static int LineOf(string text, string kind, string name) =>
        1 + Array.FindIndex(text.Split('\n'), line => line.Contains($"\"{kind}\"", StringComparison.Ordinal) && line.Contains(name, StringComparison.Ordinal));

    [GeneratedRegex("\"tag\": *\"([^\"]+)\"")] private static partial Regex Tag();
}
