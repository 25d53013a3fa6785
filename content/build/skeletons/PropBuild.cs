/*
 * Builds the skeleton and pictures of a thing from its SVG drawings and clips. The constructor
 * first gathers from the clips which groups move, then takes each drawing apart into shared lists
 * of bones, parents and moving groups, and last lays out the pieces as slots. The static Make then
 * has the instance turn these into skeleton data, adding pictures to the book, painting them
 * together and only then making the skins. Because the looks share the lists, a bone or slot
 * number means the same in each of them.
 */
using System.Globalization;
using System.Numerics;
using System.Xml.Linq;
using Engine;

namespace ContentBuild.Skeletons;

/// <summary>
/// A thing is a folder: its drawings are its looks, its clips fit all of them. Named groups that clips move are bones, marked places too;
/// what is drawn between them are the slots.
/// </summary>
sealed class PropBuild
{
    private const float UNITS_PER_WORLD = 80;
    private const string ROOT = "root", SHOWN = "shown", PLACE = "at-", VIEW = "side";
    /// <summary>A group of this name is drawn apart even if no clip moves it: whoever is in the thing is seen before what it covers.</summary>
    private const string FRONT = "front";

    /// <summary>A run of drawing that moves as one piece: in which group, after how many of its moving groups.</summary>
    private readonly record struct Piece(string Group, int Index);

    /// <summary>A drawing taken apart.</summary>
    private sealed record Drawn(string Name, XElement Svg, Dictionary<string, Vector2> Pivots, HashSet<string> Hidden, Dictionary<Piece, List<XElement>> Pieces);

    /// <summary>
    /// A parent stands before its children, since TakeApart adds a group before it goes into it.
    /// The place in this list is the bone's number.
    /// </summary>
    private readonly List<string> bones = [ROOT];
    private readonly Dictionary<string, string> parents = [];
    private readonly Dictionary<string, List<string>> groups = new() { [ROOT] = [] }; // the moving groups in each, as drawn
    /// <summary>
    /// Must be complete before a drawing is taken apart, because IsMoving decides there what
    /// becomes a bone.
    /// </summary>
    private readonly HashSet<string> moving = [FRONT];
    private readonly Drawn[] looks;
    private readonly Piece[] pieces;
    private readonly (string Name, DrawnClip Clip)[] clips;

    private PropBuild(ContentTree tree, string[] drawings, string[] clipFiles)
    {
        clips = [.. clipFiles.Select(file => (Path.GetFileNameWithoutExtension(file), ClipFolder.Read(tree, file)))];
        foreach ((_, DrawnClip clip) in clips)
        {
            moving.UnionWith(clip.Lines.Select(line => line.Bone));
            moving.UnionWith(clip.Parts.Keys);
            // A key of a group may name a group inside it, which then has to be a bone to be shown
            // alone; all and none are words, not groups.
            moving.UnionWith(clip.Parts.Values.SelectMany(keys => keys).Select(key => key.Name!).Except(["all", "none"]));
        }
        looks = [.. drawings.Select(file => TakeApart(Path.GetFileNameWithoutExtension(file), XElement.Parse(tree.ReadText(file))))];
        string[] named = [.. looks.SelectMany(static look => Named(look.Svg)).Select(static group => group.Attribute("id")!.Value).Distinct()];
        ClipCheck.Tell(clipFiles.Zip(clips, (file, clip) => ClipCheck.FindInThing(tree, file, clip.Clip, named)));
        HashSet<Piece> drawn = [.. looks.SelectMany(look => look.Pieces.Keys)];
        // Pieces that no look draws get no slot. Slot numbers follow the order of drawing, so
        // later slots lie over earlier ones.
        pieces = [.. InOrder(ROOT).Where(drawn.Contains)];
    }

    public static (byte[] Skeleton, byte[] Pictures) Make(ContentTree tree, string[] drawings, string[] clipFiles, string pictureFile)
    {
        using PictureStore? before = File.Exists(pictureFile) ? new PictureStore(pictureFile) : null;
        PictureBook book = new(new Dictionary<string, string>(), PictureStore.LARGE_SCALE / 2 / UNITS_PER_WORLD, before, hasLarge: false);
        SkeletonData data = new PropBuild(tree, drawings, clipFiles).Make(book);
        MemoryStream pictures = new();
        book.Write(pictures);
        return (SkeletonFile.Write(data), pictures.ToArray());
    }

    private SkeletonData Make(PictureBook book)
    {
        // The first look with a pivot for a bone sets where it rests; looks that differ are moved
        // by the shifts in Wear.
        Dictionary<string, Vector2> rest = bones.ToDictionary(bone => bone, bone => looks.Select(look => look.Pivots.TryGetValue(bone, out Vector2 pivot) ? pivot : (Vector2?)null).FirstOrDefault(pivot => pivot is not null) ?? default);
        SkeletonData data = new()
        {
            UnitsPerWorld = UNITS_PER_WORLD, Bones = [.. bones], Parents = [.. bones.Select(bone => bone == ROOT ? -1 : bones.IndexOf(parents[bone]))],
            Slots = [.. pieces.Select(piece => new Slot($"{VIEW}/{piece.Group}-{piece.Index}", -1, Arms.None, false, false, uint.MaxValue))], Expressions = [], Names = new NameTable(),
            Views = [new SkeletonView
            {
                Name = VIEW, FirstSlot = 0, SlotCount = pieces.Length, Reaches = [],
                Rest = [.. bones.Select(bone => new BoneRest(rest[bone], rest[bone] - (bone == ROOT ? default : rest[parents[bone]]), default, 0, Vector2.One, null, -1, 0))],
            }],
        };
        data.Prepare();
        data.Clips = clips.ToDictionary(clip => clip.Name, clip => ClipBuild.Make(data, clip.Name, clip.Clip, KeysOf(data, clip.Clip)));
        (Drawn Look, (int Slot, Picture Picture)[] Shown)[] shown = [.. looks.Select(look => (look, pieces.Index().Where(piece => look.Pieces.ContainsKey(piece.Item))
            .Select(piece => (piece.Index, book.Add($"any/{look.Name}/{piece.Item.Group}-{piece.Item.Index}", Alone(look, look.Pieces[piece.Item])))).ToArray()))];
        // Wear asks the pictures whether they are empty and where their corners lie, so painting
        // comes before it.
        book.Paint();
        data.Skins = shown.Select(one => Wear(data, one.Look, one.Shown, rest)).ToDictionary(skin => skin.Name);
        return data;
    }

    private Skin Wear(SkeletonData data, Drawn look, (int Slot, Picture Picture)[] shown, Dictionary<string, Vector2> rest)
    {
        // A shift is counted from the parent: if this look has parent and child both 10 further
        // right than at rest, the parent gets 10 and the child none. Shifts of 0.1 or less in
        // length are dropped.
        BoneShift[] shifts = [.. bones.Index().Where(bone => bone.Item != ROOT)
            .Select(bone => new BoneShift(bone.Index, OffsetOf(bone.Item) - OffsetOf(parents[bone.Item]))).Where(shift => shift.By.LengthSquared() > 0.01f)];
        Skin skin = new(look.Name);
        foreach ((int slot, Picture picture) in shown)
        {
            if (picture.IsEmpty) continue;
            // Points are kept relative to the pivot of this look, not to the shared rest; pieces
            // of the root have zero here.
            Vector2 pivot = look.Pivots.GetValueOrDefault(pieces[slot].Group);
            Vector2[] corners = [new(0, 0), new(1, 0), new(1, 1), new(0, 1)];
            SkeletonMesh mesh = new()
            {
                Bone = bones.IndexOf(pieces[slot].Group), IsInPlace = false, Picture = corners, Triangles = [0, 1, 2, 0, 2, 3], Weights = [],
                Points = [.. corners.Select(corner => picture.At(corner.X, corner.Y) - pivot)],
            };
            Attachment attachment = new($"{look.Name}/{data.Slots[slot].Name}", mesh, new SkeletonPicture(null, picture.Number), Shifts: shifts.Length > 0 ? shifts : null);
            skin.Set(slot, data.Names[SHOWN], attachment);
            if (IsSeen(pieces[slot].Group, look.Hidden, null, 0)) skin.Set(slot, NameTable.WORN, attachment);
        }
        return skin;

        // a look may have its pivots elsewhere
        Vector2 OffsetOf(string bone) => look.Pivots.TryGetValue(bone, out Vector2 pivot) ? pivot - rest[bone] : default;
    }

    /// <summary>What a clip says of groups, told for each piece of the drawing that it concerns.</summary>
    private IEnumerable<SlotKey> KeysOf(SkeletonData data, DrawnClip clip)
    {
        float[] times = [.. clip.Parts.Values.SelectMany(keys => keys).Select(key => key.Time).Append(0).Distinct().Order()];
        // One set of keys serves all looks, so a group hidden in one of them counts as hidden for
        // the clip.
        HashSet<string> hidden = [.. looks.SelectMany(look => look.Hidden)];
        short shown = data.Names[SHOWN];
        for (int slot = 0; slot < pieces.Length; slot++)
        {
            if (!IsConcerned(pieces[slot].Group, clip)) continue;
            short last = NameTable.UNSET;
            foreach (float time in times)
            {
                short now = IsSeen(pieces[slot].Group, hidden, clip, time) ? shown : NameTable.NONE;
                // Only changes are written: seen at 0 and 0.5 and gone at 1 gives keys at 0 and 1.
                if (now != last) yield return new SlotKey((ushort)slot, last = now, time);
            }
        }
    }

    private bool IsConcerned(string group, DrawnClip clip) =>
        group != ROOT && (clip.Parts.ContainsKey(group) || clip.Parts.ContainsKey(parents[group]) || IsConcerned(parents[group], clip));

    /// <summary>What a clip says of a group itself counts before what it says of the one around it.</summary>
    private bool IsSeen(string group, HashSet<string> hidden, DrawnClip? clip, float time)
    {
        if (group == ROOT) return true;
        // What the clip says of the group itself wins. Otherwise the group around it decides: all
        // leaves it to the drawing's own display, and a name shows just the inner group so called.
        // With lamp set to lit, its group lit is seen and its group dark is not.
        bool isSeen = Said(group) is { } own ? own != "none" : (Said(parents[group]) ?? "all") is var around && (around == "all" ? !hidden.Contains(group) : around == group);
        return isSeen && IsSeen(parents[group], hidden, clip, time);

        // The last key at or before the time counts, so keys must be in order of time; before the
        // first key, the first one already holds.
        string? Said(string about) => clip is not null && clip.Parts.TryGetValue(about, out (float Time, string? Name)[]? keys)
            ? keys.Where((key, i) => i == 0 || key.Time <= time + 0.0001f).Last().Name : null;
    }

    private Drawn TakeApart(string name, XElement svg)
    {
        Drawn look = new(name, svg, [], [], []);
        TakeApart(look, svg, ROOT);
        return look;
    }

    private void TakeApart(Drawn look, XElement group, string name)
    {
        int index = 0;
        foreach (XElement element in group.Elements())
        {
            string? id = element.Attribute("id")?.Value;
            if (id is not null && element.Name.LocalName == "g" && (IsMoving(element) || id.StartsWith(PLACE, StringComparison.Ordinal)))
            {
                if (parents.TryAdd(id, name))
                {
                    bones.Add(id);
                    groups[id] = [];
                    if (IsMoving(element)) groups[name].Add(id);
                }
                look.Pivots[id] = PlaceOf(element);
                // A marked place that does not move gives a bone and a pivot but is not drawn, and
                // what stands before and after it stays in one piece.
                if (!IsMoving(element)) continue;
                // The number comes from the shared list, not from a count in this drawing. If a
                // and b are known, a drawing with only b still puts what follows it at 2, in the
                // same slot as the others.
                index = groups[name].IndexOf(id) + 1;
                if (element.Attribute("display")?.Value == "none") look.Hidden.Add(id);
                if (id == FRONT) look.Pieces[new Piece(id, 0)] = [];
                TakeApart(look, element, id);
            }
            else if (element.Name.LocalName is not ("defs" or "title"))
            {
                if (!look.Pieces.TryGetValue(new Piece(name, index), out List<XElement>? still)) look.Pieces[new Piece(name, index)] = still = [];
                still.Add(element);
            }
        }
    }

    /// <summary>
    /// A root with the one moving group lid gives root-0, lid-0, root-1: what is drawn before it,
    /// in it and after it.
    /// </summary>
    private IEnumerable<Piece> InOrder(string group)
    {
        yield return new Piece(group, 0);
        foreach ((int index, string inner) in groups[group].Index())
        {
            foreach (Piece piece in InOrder(inner)) yield return piece;
            yield return new Piece(group, index + 1);
        }
    }

    /// <summary>
    /// Takes data-pivot, or else the numbers in the first brackets of the transform, split at
    /// spaces: translate(12 30) gives 12, 30. With neither it is 0, 0.
    /// </summary>
    private static Vector2 PlaceOf(XElement group)
    {
        string text = group.Attribute("data-pivot")?.Value ?? group.Attribute("transform")?.Value.Split('(', ')')[1] ?? "0 0";
        float[] numbers = [.. text.Split(' ').Select(number => float.Parse(number, CultureInfo.InvariantCulture))];
        return new Vector2(numbers[0], numbers[1]);
    }

    // named groups inside clip paths and placings belong to the picture around them
    private static IEnumerable<XElement> Named(XElement group) =>
        group.Elements().Where(element => element.Name.LocalName == "g" && element.Attribute("id") is not null).SelectMany(element => Named(element).Prepend(element));

    /// <summary>
    /// A group around a moving one counts as moving too, because TakeApart reaches the inner one
    /// only by going through it.
    /// </summary>
    private bool IsMoving(XElement element) => Named(element).Prepend(element).Any(group => moving.Contains(group.Attribute("id")!.Value));

    /// <summary>
    /// Elements that already have a parent are copied into the new one, so the look stays whole.
    /// Attributes of the groups around are not taken along: a group with display none is still
    /// painted, and a clip can show it.
    /// </summary>
    private static string Alone(Drawn look, IEnumerable<XElement> elements) =>
        new XElement(look.Svg.Name, look.Svg.Attributes(), look.Svg.Elements().Where(element => element.Name.LocalName == "defs"), elements).ToString(SaveOptions.DisableFormatting);
}
