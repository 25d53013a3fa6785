/*
 * Turns the present pose of a skeleton into vertices and triangles for a DrawList. Draw refreshes
 * the bone matrices, asks the view for the slot order and then works run by run: Gather measures
 * the next slots with one material and collects their triangles, the list gives room for the
 * vertices, and Write fills it. Both passes ask IsSeen about the same slots, so the pose must not
 * change between them, or counts and vertices part ways. The triangle buffer is shared between
 * drawings, so a run goes to the list before the next Gather writes over it.
 */
namespace Engine;

/// <summary>Writes what a skeleton shows into a draw list: one piece for each run of slots with the same material.</summary>
internal sealed class SkeletonDrawing
{
    private sealed class State
    {
        public ushort[] Triangles = new ushort[16384];
    }

    /// <summary>One figure is written after the other, so that all of them do with one list.</summary>
    private static readonly PerRun<State> state = new();

    private readonly Skeleton skeleton;
    private readonly Matrix3x2[] skins;

    public SkeletonDrawing(Skeleton skeleton)
    {
        this.skeleton = skeleton;
        skins = new Matrix3x2[skeleton.World.Length];
    }

    /// <summary>Where it is drawn, and what lies around it.</summary>
    /// <param name="World">From the skeleton's own world units, y up.</param>
    /// <param name="Tint">Premultiplied: a faded figure is darker in all four parts.</param>
    /// <param name="FromSlot">The first slot of the view that is drawn.</param>
    /// <param name="ToSlot">The first one that is not.</param>
    public readonly record struct Place(Matrix4x4 World, uint Tint, bool IsLarge, int Layer, int Order, float Depth, int FromSlot = 0, int ToSlot = int.MaxValue);

    public void Draw(DrawList list, in Place place)
    {
        SkeletonView view = skeleton.View;
        // All axes are upright at rest, so taking away the bone's place undoes the standing pose.
        // With the bone at (10, 20), the point (12, 20) becomes (2, 0) before the pose turns and
        // moves it.
        for (int bone = 0; bone < skins.Length; bone++) skins[bone] = Matrix3x2.CreateTranslation(-view.Rest[bone].At) * skeleton.World[bone];
        ReadOnlySpan<ushort> order = view.Order(skeleton.Data.Slots, skeleton.Raised, skeleton.Lowered, skeleton.Holding);
        for (int first = 0; first < order.Length;)
        {
            // The first visible slot of a run sets its material, so end lies beyond first and the
            // loop finishes. No points means that nothing visible was left.
            int end = Gather(order, first, place, out Material? material, out int points, out int corners);
            if (points > 0) Write(list.Add(material!, points, state.Value.Triangles.AsSpan(0, corners), place.Layer, place.Order, place.Depth), order[first..end], place, material);
            first = end;
        }
    }

    /// <summary>Collects the triangles of the next slots that share a material.</summary>
    /// <returns>The first slot that has another one.</returns>
    private int Gather(ReadOnlySpan<ushort> order, int first, in Place place, out Material? material, out int points, out int corners)
    {
        State now = state.Value;
        material = null;
        points = corners = 0;
        for (int i = first; i < order.Length; i++)
        {
            if (!IsSeen(order[i], place, out Attachment? attachment)) continue;
            Material own = attachment!.Picture.Place(place.IsLarge, material).Material!;
            material ??= own;
            // This slot is not counted here: it opens the next run.
            if (!ReferenceEquals(own, material)) return i;
            ushort[] some = attachment.Mesh.Triangles;
            // Resizing keeps the corners collected so far. With 16000 there and 600 to come, 16600
            // exceeds 16384 and the new length is 33200.
            if (corners + some.Length > now.Triangles.Length) Array.Resize(ref now.Triangles, (corners + some.Length) * 2);
            // A mesh counts its points from 0, but the run has one vertex list. After a mesh of 4
            // points, corner 2 of the next one becomes 6.
            Shift(some, (ushort)points, now.Triangles.AsSpan(corners));
            corners += some.Length;
            points += attachment.Mesh.Points.Length;
        }
        return order.Length;
    }

    private static void Shift(ReadOnlySpan<ushort> corners, ushort by, Span<ushort> to)
    {
        int i = 0;
        // Whole vectors first, the remainder singly. With 8 numbers to a vector and 20 corners,
        // this takes 0 to 15 and the loop below 16 to 19.
        for (; i <= corners.Length - Vector<ushort>.Count; i += Vector<ushort>.Count) (new Vector<ushort>(corners[i..]) + new Vector<ushort>(by)).CopyTo(to[i..]);
        for (; i < corners.Length; i++) to[i] = (ushort)(corners[i] + by);
    }

    private bool IsSeen(int slot, in Place place, out Attachment? attachment)
    {
        attachment = skeleton.Shown(slot);
        // The limits of a place count from the view's first slot: slot 12 of a view that starts at
        // 10 is 2, which a ToSlot of 2 leaves out.
        int inView = slot - skeleton.View.FirstSlot;
        return attachment is { Mesh.Points.Length: > 0 } && inView >= place.FromSlot && inView < place.ToSlot && attachment.Picture.Place(place.IsLarge).Material.IsAlive
            && (attachment.Mesh.Bone < 0 || skeleton.World[attachment.Mesh.Bone] is not { M11: 0, M12: 0 }); // sparks between two bursts
    }

    private void Write(Span<Vertex> vertices, ReadOnlySpan<ushort> slots, in Place place, Material? material)
    {
        float unit = 1 / skeleton.Data.UnitsPerWorld;
        Matrix4x4 world = place.World;
        // The drawing's y runs down and the world's up, hence the minus. At 100 units to the
        // world, a point 50 down lies half a world unit below the origin.
        Vector3 right = new Vector3(world.M11, world.M12, world.M13) * (skeleton.IsFlipped ? -unit : unit), down = new Vector3(world.M21, world.M22, world.M23) * -unit, origin = world.Translation;
        int written = 0;
        foreach (ushort slot in slots)
        {
            if (!IsSeen(slot, place, out Attachment? attachment)) continue;
            SkeletonMesh mesh = attachment!.Mesh;
            PicturePlace region = attachment.Picture.Place(place.IsLarge, material);
            uint color = Multiply(Multiply(skeleton.Data.Slots[slot].Tint, attachment.Tint), place.Tint);
            Span<Vertex> own = vertices.Slice(written, mesh.Points.Length);
            written += own.Length;
            Vector2[] points = mesh.Points, picture = mesh.Picture;
            // Points of a mesh on one bone are measured from that bone and go straight through its
            // matrix; those of a weighted mesh lie on the standing figure and need skins.
            if (mesh.Bone >= 0)
            {
                // Colours are premultiplied, so all four bytes are scaled alike: an alpha of 0.5
                // gives 127 in each.
                if (skeleton.Alpha[mesh.Bone] < 1) color = Multiply(color, (uint)(skeleton.Alpha[mesh.Bone] * 255) * 0x01010101);
                Matrix3x2 bone = skeleton.World[mesh.Bone];
                if (mesh.IsInPlace) bone = Matrix3x2.CreateTranslation(-skeleton.ShiftOf(mesh.Bone)) * bone;
                for (int i = 0; i < own.Length; i++)
                {
                    Vector2 at = Vector2.Transform(points[i], bone);
                    own[i] = new Vertex(origin + right * at.X + down * at.Y, color, region.Corner + picture[i] * region.Size, picture[i]);
                }
                continue;
            }
            BoneWeights[] weights = mesh.Weights;
            for (int i = 0; i < own.Length; i++)
            {
                ref readonly BoneWeights weight = ref weights[i];
                Vector2 point = points[i];
                // The third weight is what the others leave of 1: 0.5 and 0.3 leave 0.2.
                Vector2 at = Vector2.Transform(point, skins[weight.A]) * weight.WeightA + Vector2.Transform(point, skins[weight.B]) * weight.WeightB
                    + Vector2.Transform(point, skins[weight.C]) * (1 - weight.WeightA - weight.WeightB);
                own[i] = new Vertex(origin + right * at.X + down * at.Y, color, region.Corner + picture[i] * region.Size, picture[i]);
            }
        }
    }

    private static uint Multiply(uint a, uint b)
    {
        if (a == uint.MaxValue) return b;
        if (b == uint.MaxValue) return a;
        uint result = 0;
        // Adding 127 rounds to the nearest: 128 times 128 gives 64. 255 leaves the other byte as
        // it is, which the shortcuts above rely on.
        for (int shift = 0; shift < 32; shift += 8) result |= ((a >> shift & 255) * (b >> shift & 255) + 127) / 255 << shift;
        return result;
    }
}
