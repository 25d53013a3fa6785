/*
 * Flattens the views of a rig into the lists of skeleton data: bones merged by name, slots one
 * view after another, and for each view its rests and reaches. Make does the work and calls RestOf
 * for each pair of view and bone, turning names into numbers on the way, with -1 for no reference.
 * SlotsNamed counts slots in the same order as Make adds them, so its numbers fit the finished
 * skeleton; a change to one order must be made in both.
 */
using System.Numerics;
using Engine;
using SkiaSharp;

namespace ContentBuild.Skeletons;

/// <summary>Turns a rig as it is drawn into what the game loads. Views share one list of bones; a bone that a view lacks rests with its parent.</summary>
static class RigBuild
{
    private const string BACK = "back";
    private const float MIX = 0.12f; // seconds; only chains such as falling asleep meet exactly

    public static SkeletonData Make(DrawnRig rig, float unitsPerWorld)
    {
        // The first view that has a bone settles its number and its parent; later views give only
        // their own rest.
        DrawnBone[] bones = [.. rig.Views.Values.SelectMany(view => view.Bones).DistinctBy(bone => bone.Name)];
        string[] names = [.. bones.Select(bone => bone.Name)];
        List<Slot> slots = [];
        List<SkeletonView> views = [];
        foreach ((string viewName, DrawnView view) in rig.Views)
        {
            int first = slots.Count;
            slots.AddRange(view.Slots.Select(slot => new Slot($"{viewName}/{slot.Name}", SlotNamed(slot.Follows), ArmOf(slot), slot.ArtName is "prop" or "hand" or "glove", slot.ArtName == "prop",
                slot.Tint is null ? uint.MaxValue : Premultiplied(SKColor.Parse(slot.Tint)), SlotNamed(slot.Without?.Split('/')[0]), slot.Without ?? "", slot.Group == BACK)));
            views.Add(new SkeletonView
            {
                Name = viewName, FirstSlot = first, SlotCount = view.Slots.Length, Rest = [.. bones.Select(bone => RestOf(view, bone, names))],
                Reaches = [.. view.Reach.Select(reach => new Reach(Array.IndexOf(names, reach.Bones[0]), Array.IndexOf(names, reach.Bones[1]), Array.IndexOf(names, reach.Target), reach.Bend))],
            });

            // Counts within the view and adds where it starts: with 10 slots in the views before,
            // the fourth slot here is 13.
            int SlotNamed(string? name) => name is null ? -1 : first + Array.FindIndex(view.Slots, slot => slot.Name == name);
        }
        NameTable table = new();
        SkeletonData data = new()
        {
            UnitsPerWorld = unitsPerWorld, Mix = MIX, Bones = names, Parents = [.. bones.Select(bone => bone.Parent is null ? -1 : Array.IndexOf(names, bone.Parent))],
            Views = [.. views], Slots = [.. slots], Names = table,
            Expressions = [.. rig.Faces.Select(face => new Expression(face.Key,
                [.. face.Value.Parts.SelectMany(part => SlotsNamed(rig, part.Key).Select(slot => new SlotPicture((ushort)slot, table[part.Value])))], face.Value.Lift, face.Value.Tilt))],
        };
        data.Prepare();
        return data;
    }

    /// <summary>All slots that a clip means by a name: the slot itself, or every slot with that art, in each view.</summary>
    public static IEnumerable<int> SlotsNamed(DrawnRig rig, string name) =>
        rig.Views.Values.SelectMany(view => view.Slots).Index().Where(slot => slot.Item.Name == name || slot.Item.ArtName == name).Select(slot => slot.Index);

    /// <summary>
    /// Channels go from bytes to the range 0 to 1 first, so 255 becomes 1.
    /// </summary>
    public static uint Premultiplied(SKColor color) => new Engine.Color(color.Red / 255f, color.Green / 255f, color.Blue / 255f, color.Alpha / 255f).Premultiplied;

    /// <summary>
    /// Goes by the last letter of the group: an L is left, any other group but back is right, and
    /// no group is no arm.
    /// </summary>
    private static Arms ArmOf(DrawnSlot slot) => slot.Group switch { null or BACK => Arms.None, [.., 'L'] => Arms.Left, _ => Arms.Right };

    private static BoneRest RestOf(DrawnView view, DrawnBone bone, string[] names)
    {
        // A view may lack the bone itself but not its parent, since First throws then.
        DrawnBone? parent = bone.Parent is null ? null : view.Bones.First(other => other.Name == bone.Parent);
        Vector2 origin = parent is null ? Vector2.Zero : new Vector2(parent.X, parent.Y);
        if (view.Bones.FirstOrDefault(other => other.Name == bone.Name) is not { } own) return new BoneRest(origin, default, default, 0, Vector2.One, null, -1, 0);
        Vector2 at = new(own.X, own.Y);
        (float sin, float cos) = MathF.SinCos(own.Rotation * MathF.PI / 180);
        // The place is given in the view and again as seen from the parent. A bone of length 40
        // turned by 90 degrees reaches to 0, 40.
        return new BoneRest(at, at - origin, new Vector2(cos, sin) * own.Length, own.Turn, own.Scale is null ? Vector2.One : new Vector2(own.Scale[0], own.Scale[1]),
            SwayOf(own), own.Half is null ? -1 : Array.IndexOf(names, own.Half), own.Name switch { "browL" => -1, "browR" => 1, _ => 0 });
    }

    private static Sway? SwayOf(DrawnBone bone)
    {
        if (bone.Sway is not { } sway) return null;
        (float sin, float cos) = MathF.SinCos(sway.Limit * MathF.PI / 180);
        // The limit is kept as cosine and sine: 60 degrees become 0.5 and 0.87.
        return new Sway(sway.Stiff, sway.Damp, cos, sin, bone.Length);
    }
}
