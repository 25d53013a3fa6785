/*
 * Builds the bytes of a skeleton and of its picture store from one content folder. Make reads the
 * rig and kinds, turns the clips into data, and lets the folder's name choose how skins are put
 * together. Each way of making skins shares one PictureBook and keeps one order: find every
 * picture, paint, then build the skins. Paint handles only what was found before it, and gives
 * pictures the bounds and numbers they lack until then.
 */
using Engine;

namespace ContentBuild.Skeletons;

/// <summary>One rig with its clips, pictures and skins: everything in a folder that holds <c>rig.json</c>.</summary>
static class CreatureBuild
{
    /// <summary>
    /// Divides LARGE_SCALE to give the pixels that one unit of a drawing gets in the large size.
    /// </summary>
    private const float UNITS_PER_WORLD = 160;

    /// <summary>
    /// The picture file is only read here, as the last store; the new bytes go back to the caller.
    /// </summary>
    public static (byte[] Skeleton, byte[] Pictures) Make(ContentTree tree, string folder, IReadOnlyDictionary<string, string> drawings, string pictureFile)
    {
        DrawnRig rig = Json.Read<DrawnRig>(tree, folder + "/rig.json");
        KindSheet kinds = Json.Read<KindSheet>(tree, folder + "/kinds.json");
        SkeletonData data = RigBuild.Make(rig, UNITS_PER_WORLD);
        // Art to picture names, whatever the view: "front/skirt/ball" files "ball" under "skirt".
        // Shorter paths are left out.
        ILookup<string, string> pictures = drawings.Keys.Select(static path => path.Split('/', 3)).Where(static path => path.Length == 3).ToLookup(static path => path[1], static path => path[2]);
        ClipCheck.Tell([ClipCheck.FindInLooks(tree, folder + "/kinds.json", kinds.Kinds.Select(static kind => kind.Look), rig, pictures)]);
        data.Clips = ReadClips(tree, new ClipFolder(tree, folder), data, rig, pictures);

        using PictureStore? before = File.Exists(pictureFile) ? new PictureStore(pictureFile) : null;
        // Without a last store everything is painted anew. With one, it has to stay open while
        // skins are made, because the opacity of a picture taken over is read from it on first
        // use.
        PictureBook book = new(drawings, PictureStore.LARGE_SCALE / UNITS_PER_WORLD, before);
        SkinBuild build = new(data, rig, book);
        IEnumerable<Skin> skins = folder switch
        {
            "princesses" => new PrincessSkins(build, kinds, ReadWardrobe(tree, rig, pictures)).Make(book.Paint),
            "ranch/horse" => HorseSkins(build, rig, kinds, drawings.Keys, book.Paint),
            _ => PlainSkins(build, kinds, book.Paint),
        };
        // Runs the lazy skin makers to their end, for horses even the finding and painting, so the
        // book can be written only after this. Two skins of one name throw.
        data.Skins = skins.ToDictionary(skin => skin.Name);
        MemoryStream painted = new();
        book.Write(painted);
        return (SkeletonFile.Write(data), painted.ToArray());
    }

    private static Wardrobe ReadWardrobe(ContentTree tree, DrawnRig rig, ILookup<string, string> pictures)
    {
        const string FILE = "wardrobe/wardrobe.json";
        Wardrobe wardrobe = Json.Read<Wardrobe>(tree, FILE);
        ClipCheck.Tell([ClipCheck.FindTypes(tree, FILE, wardrobe), ClipCheck.FindInLooks(tree, FILE, wardrobe.Items.Select(static item => item.Parts).OfType<Dictionary<string, string>>(), rig, pictures)]);
        return wardrobe;
    }

    private static Dictionary<string, Clip> ReadClips(ContentTree tree, ClipFolder clips, SkeletonData data, DrawnRig rig, ILookup<string, string> drawings)
    {
        // Read in parallel but kept in order, since clips and names are matched by index below.
        DrawnClip[] drawn = [.. clips.Names.AsParallel().AsOrdered().Select(clips.Read)];
        ClipCheck.Tell(clips.Names.Zip(drawn, (name, clip) => ClipCheck.FindInCreature(tree, clips.PathOf(name), clip, rig, data.Bones, drawings)));
        // ToArray finishes the numbering before the parallel step starts.
        SlotKey[][] keys = [.. drawn.Select(clip => ClipBuild.Pictures(data, rig, clip).ToArray())]; // in order: names get their numbers here
        return clips.Names.Index().AsParallel().AsOrdered()
            .Select(name => ClipBuild.Make(data, name.Item, drawn[name.Index], keys[name.Index])).AsSequential().ToDictionary(clip => clip.Name); // in order, or each build would write another file
    }

    private static IEnumerable<Skin> PlainSkins(SkinBuild build, KindSheet kinds, Action paint)
    {
        (string Name, List<ShownPicture> Shown)[] all = [.. kinds.Kinds.Select(kind => (kind.Name, build.Find(kinds.LookOf(kind))))];
        paint();
        return all.Select(one => build.Make(one.Name, one.Shown));
    }

    /// <summary>A horse's coat and its hair are skins of their own, and so is each thing it can wear.</summary>
    private static IEnumerable<Skin> HorseSkins(SkinBuild build, DrawnRig rig, KindSheet kinds, IEnumerable<string> drawings, Action paint)
    {
        string[] worn = ["saddle", "rug", "halter", "shoes", "accessory", "head-accessory", "tail-accessory"];
        HashSet<int> hair = build.SlotsOf(["hair"]);
        (string Name, List<ShownPicture> Shown)[] all = [.. kinds.Kinds.Select(kind => ($"horse/{kind.Name}", build.Find(kinds.LookOf(kind))))];
        (string Name, List<ShownPicture> Shown)[] items = [.. worn.SelectMany(entry => ItemsOf(entry).Select(item => ($"items/{item}", Wear(entry, item))))];
        paint();
        foreach ((string name, List<ShownPicture> shown) in all)
        {
            // A kind "bay" gives "horse/bay" without the hair slots and "horse/bay hair" with only
            // those.
            yield return build.Make(name, shown.Where(one => !hair.Contains(one.Slot)));
            yield return build.Make(name + " hair", shown.Where(one => hair.Contains(one.Slot)));
        }
        foreach ((string name, List<ShownPicture> shown) in items) yield return build.Make(name, shown);

        IEnumerable<string> ItemsOf(string entry)
        {
            string[] arts = [.. rig.Views.Values.SelectMany(view => view.Slots).Where(slot => slot.LookName == entry).Select(slot => slot.ArtName)];
            // An item drawn for several views counts once.
            return drawings.Select(drawing => drawing.Split('/')).Where(parts => arts.Contains(parts[1])).Select(parts => parts[2]).Distinct();
        }

        List<ShownPicture> Wear(string entry, string item)
        {
            Look look = kinds.LookOf(kinds.Kinds[0]);
            // The first kind's look with one entry swapped for the item, in that entry's slots
            // only. Its palette colours the item for all horses.
            return build.Find(other => other == entry ? (item, look(other).Colors) : look(other), build.SlotsOf([entry]));
        }
    }
}
