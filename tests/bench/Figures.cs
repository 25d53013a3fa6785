/*
 * Measures twenty animated skeletons, once in their plain dress and once in a full set of items.
 * Make builds them from the built content, and Move wraps them in an action that advances and
 * draws each one for a single frame. Loading and dressing happen before that action exists, so
 * they are no part of it.
 */
namespace Bench;

/// <summary>What princesses cost while they move.</summary>
public static class Figures
{
    private const float FRAME = 1 / 60f;

    /// <summary>As much as can be worn at once.</summary>
    private static readonly string[] everything = ["Top1", "SkirtPuffyLong1", "Shoes1", "Gloves1", "Necklace1", "Earrings1", "Glasses1", "Tiara1", "Wings1", "Eyelids_1", "Eyelash_1", "Blush_1", "Lips_1", "Facepaint_1"];

    public static IEnumerable<Row> Rows =>
    [
        new("20 princesses on three tracks, posed and skinned", 0.4, static () => Move(Make(20, []))),
        new("20 princesses in all that can be worn, posed", 0.44, static () => Move(Make(20, everything))),
    ];

    private static Action Move(SkeletonRenderer[] princesses)
    {
        // Made once and kept by the action, so that the frames share one list.
        DrawList list = new();
        return () =>
        {
            list.Begin(null);
            foreach (SkeletonRenderer princess in princesses)
            {
                princess.Advance(FRAME);
                princess.Draw(list);
            }
        };
    }

    private static SkeletonRenderer[] Make(int count, string[] items)
    {
        SkeletonData data = Assets.Load<SkeletonData>("princesses/princess").OrNone ?? throw new FileNotFoundException("Build the content first");
        Texture page = Texture.Of(1, 1, [255, 255, 255, 255]);
        Sprite picture = new(page, Vector2.Zero, Vector2.One);
        string[] movements = ["walk", "idle", "eat-apple", "dance-1", "run"];
        // The skins that end in " dressup" are left out because they are only a layer on top of a
        // kind. At least as many kinds must remain as princesses are asked for, as each one takes
        // kinds[i].
        Skin[] kinds = [.. data.Skins.Values.Where(static skin => skin.Name.StartsWith("princess/", StringComparison.Ordinal) && !skin.Name.EndsWith(" dressup", StringComparison.Ordinal))];
        return [.. Enumerable.Range(0, count).Select(i =>
        {
            SkeletonRenderer princess = new SceneObject($"Princess {i}").AddComponent<SkeletonRenderer>();
            princess.data = data;
            // Without items the second layer is the kind's own dress, "princess/x" with
            // "princess/x dressup". With items it is one skin for each, such as "items/Top1". A
            // skin that is missing stops the run in OnOnePage, where its layers are read.
            princess.Wear(OnOnePage([kinds[i], .. items.Length == 0 ? [data.FindSkin(kinds[i].Name + " dressup")!] : items.Select(item => data.FindSkin("items/" + item)!)]));
            // Princess 7 gets movements[2], which is "eat-apple", and like the others "happy" and
            // "talk". Each clip names its own track, and one that the data lacks is skipped.
            foreach (string name in new[] { movements[i % movements.Length], "happy", "talk" })
                if (data.FindClip(name) is { } clip) princess.Tracks.Set(clip.Track, clip, isLoop: true);
            return princess;
        })];

        // without a window there is no page, so all pictures are the same
        Skin OnOnePage(Skin[] layers)
        {
            Skin whole = new("whole");
            foreach (Skin layer in layers)
                for (int i = 0; i < layer.Count; i++) whole.Set(layer[i].Slot, layer[i].Name, layer[i].Attachment.On(picture, page.Plain));
            return whole;
        }
    }
}
