/*
 * Turns looks into skins. The constructor gathers which names each slot can be asked for; Find
 * then goes through slots and names and lists the pictures that a look shows there. Make, MakeOver
 * and Hide fill skins from such lists, with a stiff plate or a bending grid as the mesh of each
 * picture. Between Find and Make the pictures have to be painted, because the meshes are cut from
 * their size and opacity. Meshes, pictures and shifts are kept and shared by all skins of one
 * instance.
 */
using System.Numerics;
using Engine;

namespace ContentBuild.Skeletons;

/// <summary>What a look shows in a slot under a name.</summary>
readonly record struct ShownPicture(int Slot, short Name, Picture Picture, uint Tint, Vector2 HairTop);

/// <summary>Finds the picture for every slot and name that can be seen, and gives each shape its mesh.</summary>
sealed class SkinBuild
{
    private const float FINENESS = 0.8f; // distance of mesh points in parts of the slot's softness: arms bend sharply, skirts and hair gently
    private const int BARELY_SEEN = 2;

    private readonly SkeletonData data;
    private readonly DrawnRig rig;
    private readonly PictureBook book;
    /// <summary>
    /// In the order of data.Slots, so that one index serves both.
    /// </summary>
    private readonly (DrawnView View, string ViewName, DrawnSlot Slot)[] slots;
    /// <summary>
    /// For each slot the names that it can be asked for: what is worn, and what clips and
    /// expressions set there.
    /// </summary>
    private readonly HashSet<short>[] names;
    /// <summary>
    /// The slot is part of the key because its mirror, shift and bones change the mesh of the same
    /// picture.
    /// </summary>
    private readonly Dictionary<(int Slot, string Path), SkeletonMesh> meshes = [];
    private readonly Dictionary<int, SkeletonPicture> pictures = [];
    private readonly Dictionary<Vector2, BoneShift[]> shifts = [];
    /// <summary>
    /// Has no triangles. Set in a skin it covers what is worn below, while a slot left unset lets
    /// that through.
    /// </summary>
    private readonly Attachment nothing = new("none", new SkeletonMesh { Points = [], Picture = [], Triangles = [], Weights = [], Bone = -1, IsInPlace = false }, new SkeletonPicture(null, -1));

    public SkinBuild(SkeletonData data, DrawnRig rig, PictureBook book)
    {
        (this.data, this.rig, this.book) = (data, rig, book);
        slots = [.. rig.Views.SelectMany(view => view.Value.Slots.Select(slot => (view.Value, view.Key, slot)))];
        names = [.. slots.Select(_ => new HashSet<short> { NameTable.WORN })];
        foreach (SlotKey key in data.Clips.Values.SelectMany(clip => clip.SlotKeys))
            if (key.Slot < names.Length && key.Name >= 0) names[key.Slot].Add(key.Name);
        foreach (SlotPicture picture in data.Expressions.SelectMany(expression => expression.Pictures)) names[picture.Slot].Add(picture.Name);
        // A slot that follows another has to change along with it, so it takes over the names of
        // the other.
        for (int slot = 0; slot < names.Length; slot++)
            if (data.Slots[slot].Follows is >= 0 and int other) names[slot].UnionWith(names[other]);
    }

    /// <summary>All that somebody with this look can show, in any clip. Its pictures are painted later.</summary>
    /// <param name="where">The slots that count; all unless given.</param>
    public List<ShownPicture> Find(Look look, HashSet<int>? where = null)
    {
        List<ShownPicture> found = [];
        Vector2 top = rig.HairTops.TryGetValue(look("hair").Part ?? "", out float[]? by) ? new Vector2(by[0], by[1]) : default;
        foreach (int i in where?.Order() ?? Enumerable.Range(0, slots.Length))
            foreach (short name in names[i].Order())
            {
                (_, string view, DrawnSlot slot) = slots[i];
                // No part, the part none and a picture that the book does not find all leave the
                // name out.
                if (Part(look, i, name) is not { } part || part == "none" || book.Find(view, slot.ArtName, part, look(slot.LookName).Colors) is not { } picture) continue;
                found.Add(new ShownPicture(i, name, picture.Picture, picture.Tint, slot.ArtName is "hair-back" or "hair-front" ? top : default));
            }
        return found;
    }

    /// <summary>The slots that show something of an entry of a look.</summary>
    public HashSet<int> SlotsOf(IEnumerable<string> entries)
    {
        HashSet<string> wanted = [.. entries];
        return [.. slots.Index().Where(slot => wanted.Contains(slot.Item.Slot.LookName)).Select(slot => slot.Index)];
    }

    public Skin Make(string name, IEnumerable<ShownPicture> shown)
    {
        Skin skin = new(name);
        foreach (ShownPicture one in shown)
            if (!one.Picture.IsEmpty) skin.Set(one.Slot, one.Name, Attach(one));
        return skin;
    }

    /// <summary>What one look has on over another: its own pictures, and nothing where the other shows something that it hides.</summary>
    public Skin MakeOver(string name, List<ShownPicture> shown, List<ShownPicture> under)
    {
        Dictionary<(int, short), ShownPicture> below = under.Where(one => !one.Picture.IsEmpty).ToDictionary(one => (one.Slot, one.Name));
        // What both looks show with the same picture and tint is left out, as the skin below
        // already has it.
        Skin skin = Make(name, shown.Where(one => !below.TryGetValue((one.Slot, one.Name), out ShownPicture same) || same.Picture != one.Picture || same.Tint != one.Tint));
        // Counts the pictures left out above too, so that a shared one is not hidden. If the lower
        // look shows feet and the upper one only an empty picture there, the feet are hidden.
        HashSet<(int, short)> covered = [.. shown.Where(one => !one.Picture.IsEmpty).Select(one => (one.Slot, one.Name))];
        foreach ((int slot, short picture) in below.Keys)
            if (!covered.Contains((slot, picture))) skin.Set(slot, picture, nothing);
        return skin;
    }

    /// <summary>Adds what hides whatever else is worn in these slots.</summary>
    public void Hide(Skin skin, IEnumerable<int> where)
    {
        // Names already set are kept, so an item's own pictures must be in the skin before this is
        // called.
        foreach (int slot in where)
            foreach (short name in names[slot])
                if (skin.Get(slot, name) is null) skin.Set(slot, name, nothing);
    }

    private string? Part(Look look, int index, short name)
    {
        DrawnSlot slot = slots[index].Slot;
        if (name == NameTable.NONE) return null;
        string? worn = look(slot.LookName).Part ?? slot.Part;
        if (slot.Follows is not null)
        {
            // a lipstick knows no mouth of its own: it goes with the one that a face has by itself
            int followed = data.Slots[index].Follows;
            // With red worn and the followed slot showing smile, the part is red/smile. If that
            // slot shows nothing or none, its own part from the rig takes the place of smile.
            return worn is null ? null : $"{worn}/{(Part(look, followed, name) is { } part and not "none" ? part : slots[followed].Slot.Part)}";
        }
        if (name == NameTable.WORN) return worn;
        // A star stands for what is worn: *-bent with long gives long-bent. A name without a star
        // is the part as it is, and own asks the look under the slot's name instead of its look
        // name.
        return data.Names[name] == "own" ? look(slot.Name).Part : data.Names[name].Replace("*", worn, StringComparison.Ordinal);
    }

    private Attachment Attach(ShownPicture one)
    {
        if (!pictures.TryGetValue(one.Picture.Number, out SkeletonPicture? picture)) pictures[one.Picture.Number] = picture = new SkeletonPicture(null, one.Picture.Number);
        BoneShift[]? moved = null;
        // Only hair pictures carry a top to shift by. Bones that the skeleton lacks are dropped,
        // and hair with the same top shares one array.
        if (one.HairTop != default && !shifts.TryGetValue(one.HairTop, out moved))
            shifts[one.HairTop] = moved = [.. new[] { "crown", "ears" }.Select(data.Bone).Where(bone => bone >= 0).Select(bone => new BoneShift(bone, one.HairTop))];
        return new Attachment(one.Picture.Path[(one.Picture.Path.IndexOf('/') + 1)..], MeshFor(one.Slot, one.Picture), picture, one.Tint, moved);
    }

    private SkeletonMesh MeshFor(int index, Picture picture)
    {
        if (meshes.TryGetValue((index, picture.Path), out SkeletonMesh? mesh)) return mesh;
        (DrawnView view, _, DrawnSlot slot) = slots[index];
        DrawnBone[] bones = [.. slot.Bones.Select(name => view.Bones.First(bone => bone.Name == name))];
        // A picture about a bone, or with a single bone, moves stiffly and needs only four
        // corners; with several bones it needs a grid to bend.
        return meshes[(index, picture.Path)] = picture.IsAboutBone || bones.Length == 1 ? Plate(picture, slot, bones[0]) : Cloth(picture, slot, bones);
    }

    /// <summary>
    /// Mirrors first, then shifts: the point 30, 10 mirrored and shifted by 5, 0 lands at -25, 10.
    /// </summary>
    private static Vector2 Placed(DrawnSlot slot, Vector2 point) =>
        new Vector2(slot.Mirror ? -point.X : point.X, point.Y) + (slot.Shift is { } by ? new Vector2(by[0], by[1]) : default);

    private SkeletonMesh Plate(Picture picture, DrawnSlot slot, DrawnBone bone)
    {
        Vector2[] corners = [new(0, 0), new(1, 0), new(1, 1), new(0, 1)];
        // A picture about its bone already has its points around zero; any other is drawn in its
        // place in the view, so the bone's place is taken off.
        Vector2 pivot = picture.IsAboutBone ? default : new Vector2(bone.X, bone.Y);
        return new SkeletonMesh
        {
            Bone = data.Bone(bone.Name), IsInPlace = !picture.IsAboutBone, Picture = corners, Triangles = [0, 1, 2, 0, 2, 3], Weights = [],
            Points = [.. corners.Select(corner => Placed(slot, picture.At(corner.X, corner.Y)) - pivot)],
        };
    }

    /// <summary>A grid without its empty cells.</summary>
    private SkeletonMesh Cloth(Picture picture, DrawnSlot slot, DrawnBone[] bones)
    {
        float cell = Math.Clamp(slot.Soft * FINENESS, 10, 32);
        // Rounds up, so that cells are no larger than wanted: softness 20 gives a cell of 16, and
        // a width of 100 then takes 7.
        int across = Math.Max(1, (int)MathF.Ceiling((picture.Stored.Right - picture.Stored.Left) / cell)), down = Math.Max(1, (int)MathF.Ceiling((picture.Stored.Bottom - picture.Stored.Top) / cell));
        List<Vector2> points = [];
        List<ushort> triangles = [];
        Dictionary<(int, int), ushort> numbers = [];
        for (int y = 0; y < down; y++)
            for (int x = 0; x < across; x++)
            {
                if (!IsSeen(picture, x, y, across, down)) continue;
                foreach ((int X, int Y) corner in ((int, int)[])[(x, y), (x + 1, y), (x, y + 1), (x + 1, y), (x + 1, y + 1), (x, y + 1)])
                {
                    // Neighbouring cells share corners: two side by side have 6 points and not 8,
                    // each weighed once.
                    if (!numbers.TryGetValue(corner, out ushort number))
                    {
                        numbers[corner] = number = (ushort)points.Count;
                        points.Add(new Vector2((float)corner.X / across, (float)corner.Y / down));
                    }
                    triangles.Add(number);
                }
            }
        Vector2[] places = [.. points.Select(point => Placed(slot, picture.At(point.X, point.Y)))];
        return new SkeletonMesh
        {
            Bone = -1, IsInPlace = false, Points = places, Picture = [.. points], Triangles = [.. triangles], Weights = [.. places.Select(point => WeightsAt(point, bones, slot.Soft))],
        };
    }

    private static bool IsSeen(Picture picture, int x, int y, int across, int down)
    {
        (int width, int height) = (picture.Stored.Width, picture.Stored.Height);
        byte[] opacity = picture.Opacity.Value;
        // Looks slightly past the cell, so that rounding does not lose an edge: with 100 pixels in
        // 7 cells, cell 1 covers columns 13 to 28.
        int right = Math.Min(width, (x + 1) * width / across + 1), bottom = Math.Min(height, (y + 1) * height / down + 1);
        for (int row = Math.Max(0, y * height / down - 1); row < bottom; row++)
            for (int column = Math.Max(0, x * width / across - 1); column < right; column++)
                if (opacity[row * width + column] > BARELY_SEEN) return true;
        return false;
    }

    /// <summary>A point at distance d from a bone follows it with weight 1 / (d² + soft²)²; the three strongest count.</summary>
    private BoneWeights WeightsAt(Vector2 point, DrawnBone[] bones, float soft)
    {
        (byte Bone, float Weight)[] all = [.. bones.Select(bone => ((byte)data.Bone(bone.Name), 1 / MathF.Pow(SquareDistance(bone, point) + soft * soft, 2)))
            .OrderByDescending(weight => weight.Item2).Take(3)];
        // With softness 10 and two bones at distances 0 and 10, the weights are 1/10000 and
        // 1/40000, which gives shares of 0.8 and 0.2.
        float sum = all.Sum(one => one.Weight);
        // With fewer than three bones the last one fills the missing places. Only two shares are
        // passed on; the third is what is left to 1.
        return new BoneWeights(all[0].Bone, all[Math.Min(1, all.Length - 1)].Bone, all[Math.Min(2, all.Length - 1)].Bone, all[0].Weight / sum, all.Length > 1 ? all[1].Weight / sum : 0);
    }

    private static float SquareDistance(DrawnBone bone, Vector2 point)
    {
        (float sin, float cos) = MathF.SinCos(bone.Rotation * MathF.PI / 180);
        Vector2 end = new Vector2(cos, sin) * bone.Length, away = point - new Vector2(bone.X, bone.Y);
        // Kept within the bone, so past its end the distance is to the tip: length 40 along x and
        // the point 50, 10 give 10² + 10² = 200. A bone without length counts as a point.
        float along = bone.Length > 0 ? Math.Clamp(Vector2.Dot(away, end) / (bone.Length * bone.Length), 0, 1) : 0;
        return (away - end * along).LengthSquared();
    }
}
