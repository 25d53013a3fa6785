using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One figure: plays clips on its tracks, moves its bones and knows what each slot shows.</summary>
public sealed class Skeleton
{
    /// <summary>From so many degrees on, a bone lies.</summary>
    private const float LYING = 70;

    private readonly float[] own, pose, shown, offsets; // written by code; of this frame; of the last one; what a mix still has to lose
    private readonly bool[] isMixed;
    private readonly short[] ownSlots, slots;
    private readonly Vector2[] tips, speeds, shifts;
    private readonly bool[] isSwaying;
    private readonly Attachment?[] attachments;
    private readonly short[] attached;
    private Skin? attachedSkin;
    private int attachedVersion = -1;
    private bool areShiftsStale, isNew = true, hasTurned;
    private float mixLeft, mixLength;

    public Skeleton(SkeletonData data)
    {
        Data = data;
        View = data.Views[0];
        Tracks.DefaultMix = data.Mix;
        int bones = data.Bones.Length;
        (World, Alpha) = (new Matrix3x2[bones], new float[bones]);
        (own, pose, shown, offsets) = (new float[data.PoseLength], new float[data.PoseLength], new float[data.PoseLength], new float[data.PoseLength]);
        isMixed = new bool[data.PoseLength];
        (ownSlots, slots) = (new short[data.SlotValues], new short[data.SlotValues]);
        (tips, speeds, shifts, isSwaying) = (new Vector2[bones], new Vector2[bones], new Vector2[bones], new bool[bones]);
        (attachments, attached) = (new Attachment?[data.Slots.Length], new short[data.Slots.Length]);
        Rest();
    }

    public SkeletonData Data { get; }
    public Tracks Tracks { get; } = new();
    /// <summary>Bones on the figure as of the last update, in units of the drawing.</summary>
    public Matrix3x2[] World { get; }
    /// <summary>How much is seen of what hangs on a bone.</summary>
    public float[] Alpha { get; }
    public SkeletonView View { get; private set; }
    /// <summary>Drawn as in a mirror: a side view that looks to the right.</summary>
    public bool IsFlipped { get; private set; }
    public Skin? Skin { get; set; }
    /// <summary>Bones that look at a point, whatever plays.</summary>
    public List<Aim> Aims { get; } = [];

    /// <summary>What is seen of its skin while pictures of that are still on their way.</summary>
    internal Skin? Seen { get; set; }

    internal Arms Raised { get; private set; }
    internal Arms Lowered { get; private set; }
    internal Arms Holding { get; private set; }

    /// <summary>A bone's own movement. What no clip keys keeps the written value.</summary>
    public BoneValues this[int bone]
    {
        get => OwnBones[bone];
        set => OwnBones[bone] = value;
    }

    private Span<BoneValues> OwnBones => MemoryMarshal.Cast<float, BoneValues>(own.AsSpan(0, World.Length * SkeletonData.CHANNELS));

    /// <summary>Back to the setup pose, for bones, pictures and what cleared tracks left. Playing clips go on.</summary>
    public void Rest()
    {
        Array.Clear(own);
        OwnBones.Fill(BoneValues.Rest);
        RestSlots();
    }

    /// <summary>Shows in every slot what is worn again, as far as no playing clip says otherwise.</summary>
    public void RestSlots()
    {
        Array.Clear(Tracks.Left);
        Array.Fill(ownSlots, NameTable.UNSET);
        ownSlots[Data.RaiseSlot] = ownSlots[Data.LowerSlot] = 0;
    }

    /// <summary>What a slot shows now.</summary>
    public Attachment? Shown(int slot) => attachments[slot];

    /// <summary>The one step of a frame. Zero seconds apply what was just set, first pictures included.</summary>
    public void Update(float seconds)
    {
        Tracks.Advance(seconds);
        ChooseView();
        MakePose(seconds);
        Tracks.Reuse();
        ChoosePictures(); // before the bones: hair lifts the crown
        Constrain();
        MoveBones(seconds);
        foreach (Reach reach in View.Reaches) Stretch(reach);
    }

    /// <summary>The highest track whose clip needs a view has it; otherwise the first, from the front.</summary>
    private void ChooseView()
    {
        SkeletonView view = Data.Views[0];
        IsFlipped = false;
        for (int track = Tracks.COUNT - 1; track >= 0; track--)
        {
            TrackEntry? entry = Tracks[track]?.Clip is not null ? Tracks[track] : Tracks.Left[track];
            if (entry?.Clip is not { View: >= 0 } clip) continue;
            view = Data.Views[clip.View];
            IsFlipped = entry.IsMirrored && !view.IsFront;
            break;
        }
        if (view == View) return;
        View = view;
        hasTurned = areShiftsStale = true;
        Array.Clear(isSwaying);
    }

    private void MakePose(float seconds)
    {
        own.CopyTo(pose, 0);
        ownSlots.CopyTo(slots, 0);
        for (int track = 0; track < Tracks.COUNT; track++)
        {
            Apply(Tracks.Left[track]);
            Apply(Tracks[track]);
        }
        Mix(seconds);
        pose.CopyTo(shown, 0);
    }

    private void Apply(TrackEntry? entry) => entry?.Clip?.Apply(pose, slots, (float)entry.Time, entry.IsMirrored && !IsFlipped);

    /// <summary>A new clip plays in full from its first frame. What the figure would jump by is added to it and melts away. Seen from another side, only heights go over: whoever sat rises.</summary>
    private void Mix(float seconds)
    {
        bool onlyHeights = hasTurned;
        if (isNew) Tracks.Changes.Clear(); // there is nothing before it to go over from
        if (hasTurned) mixLeft = 0;
        isNew = hasTurned = false;
        mixLeft = MathF.Max(0, mixLeft - seconds);
        float left = mixLength > 0 ? Soft(mixLeft / mixLength) : 0;
        if (Tracks.Changes.Count > 0 && NoteChanges() is > 0 and float length)
        {
            for (int channel = 0; channel < pose.Length; channel++)
            {
                float jump = shown[channel] - pose[channel];
                if (channel % SkeletonData.CHANNELS == 0 && channel < pose.Length - 2) jump = MathF.IEEERemainder(jump, 360);
                offsets[channel] = isMixed[channel] && (!onlyHeights || IsHeight(channel)) ? jump : offsets[channel] * left;
            }
            StartInPlace(onlyHeights);
            mixLength = mixLeft = MathF.Max(length, mixLeft);
            left = 1;
        }
        if (mixLeft <= 0) return;
        for (int channel = 0; channel < pose.Length; channel++) pose[channel] += offsets[channel] * left;
    }

    /// <summary>A move or a scale along y. Not of a bone that lay: upright at that height, she would hover.</summary>
    private bool IsHeight(int channel)
    {
        int turn = channel - channel % SkeletonData.CHANNELS;
        return channel - turn is 2 or 4 && MathF.Abs(shown[turn] - pose[turn]) < LYING;
    }

    /// <summary>What was not seen comes from nowhere: a heart would fly out of her nose, where its bone rests.</summary>
    private void StartInPlace(bool isNewView)
    {
        for (int i = View.FirstSlot; i < View.FirstSlot + View.SlotCount; i++)
            if ((isNewView || attachments[i] is null) && Data.Carriers[i] is >= 0 and short bone) Array.Clear(offsets, bone * SkeletonData.CHANNELS, SkeletonData.CHANNELS);
    }

    /// <returns>The longest mix among the clips that have just begun.</returns>
    private float NoteChanges()
    {
        float length = 0;
        Array.Clear(isMixed);
        foreach ((TrackEntry? old, TrackEntry entry) in Tracks.Changes)
        {
            if (entry.Mix <= 0) continue;
            length = MathF.Max(length, entry.Mix);
            Mark(old?.Clip);
            Mark(entry.Clip);
        }
        Tracks.Changes.Clear();
        return length;
    }

    private void Mark(Clip? clip)
    {
        if (clip is null) return;
        foreach (ushort channel in clip.Channels) isMixed[channel] = true;
        foreach (ushort channel in clip.HeldChannels) isMixed[channel] = true;
    }

    /// <summary>A clip's picture, else the expression's, else what is worn. Looks into the skin only when something has changed.</summary>
    private void ChoosePictures()
    {
        int expression = slots[Data.ExpressionSlot];
        if (expression >= 0)
            foreach (SlotPicture picture in Data.Expressions[expression].Pictures)
                if (slots[picture.Slot] == NameTable.UNSET) slots[picture.Slot] = picture.Name;
        Skin? skin = Seen ?? Skin;
        if (attachedSkin != skin || attachedVersion != skin?.Version)
        {
            Array.Fill(attached, short.MinValue);
            (attachedSkin, attachedVersion) = (skin, skin?.Version ?? -1);
        }
        Arms holding = Arms.None;
        for (int i = View.FirstSlot; i < View.FirstSlot + View.SlotCount; i++)
        {
            Slot slot = Data.Slots[i];
            short name = slots[i];
            if (name == NameTable.UNSET) name = slot.Follows >= 0 && slots[slot.Follows] != NameTable.UNSET ? slots[slot.Follows] : NameTable.WORN;
            if (name != attached[i])
            {
                Attachment? now = slot.Under >= 0 && skin?.Get(slot.Under)?.Name == slot.Without ? null : skin?.Get(i, name);
                areShiftsStale |= now?.Shifts is not null || attachments[i]?.Shifts is not null;
                (attached[i], attachments[i]) = (name, now);
            }
            if (slot.IsProp && attachments[i] is not null) holding |= slot.Arm;
        }
        (Raised, Lowered, Holding) = ((Arms)slots[Data.RaiseSlot], (Arms)slots[Data.LowerSlot], holding);
        if (areShiftsStale) CollectShifts();
    }

    private void CollectShifts()
    {
        areShiftsStale = false;
        Array.Clear(shifts);
        for (int i = View.FirstSlot; i < View.FirstSlot + View.SlotCount; i++)
            if (attachments[i]?.Shifts is { } some)
                foreach (BoneShift shift in some) shifts[shift.Bone] = shift.By;
    }

    /// <summary>Rules that only change a bone's own values: expressions, elbows, hair under a crown.</summary>
    private void Constrain()
    {
        int expression = slots[Data.ExpressionSlot];
        for (int bone = 0; bone < World.Length; bone++)
        {
            ref readonly BoneRest rest = ref View.Rest[bone];
            int turn = bone * SkeletonData.CHANNELS, moveX = turn + 1, moveY = turn + 2, scaleX = turn + 3;
            if (rest.Brow != 0 && expression >= 0)
            {
                (float sin, float cos) = MathF.SinCos(pose[turn] * (MathF.PI / 180));
                Expression face = Data.Expressions[expression];
                pose[moveX] += sin * face.Lift;
                pose[moveY] -= cos * face.Lift;
                pose[turn] += rest.Brow * face.Tilt;
            }
            if (rest.Half >= 0)
            {
                float fold = MathF.IEEERemainder(pose[rest.Half * SkeletonData.CHANNELS], 360) / 2;
                pose[turn] += fold;
                pose[scaleX] /= MathF.Cos(MathF.Min(MathF.Abs(fold), 55) * (MathF.PI / 180)); // a bent hose is wider there
            }
            pose[moveX] += shifts[bone].X;
            pose[moveY] += shifts[bone].Y;
        }
    }

    private void MoveBones(float seconds)
    {
        Vector2 wind = new(pose[^2], pose[^1]);
        for (int bone = 0; bone < World.Length; bone++)
        {
            ref readonly BoneRest rest = ref View.Rest[bone];
            int channel = bone * SkeletonData.CHANNELS, above = Data.Parents[bone];
            Matrix3x2 parent = above < 0 ? Matrix3x2.Identity : World[above];
            Vector2 move = new(pose[channel + 1], pose[channel + 2]);
            foreach (Aim aim in Aims)
                if (aim.Bone == bone) move = aim.Turn(move, rest.FromParent, parent);
            Vector2 root = Vector2.Transform(rest.FromParent + move, parent);
            Vector2 x = new(parent.M11, parent.M12), y = new(parent.M21, parent.M22);
            float turn = rest.Turn + pose[channel];
            if (turn != 0)
            {
                (float sin, float cos) = MathF.SinCos(turn * (MathF.PI / 180));
                (x, y) = (x * cos + y * sin, y * cos - x * sin);
            }
            if (rest.Sway is not null)
            {
                Vector2 swing = Swing(bone, rest.Sway, root, x * rest.Tip.X + y * rest.Tip.Y, wind, seconds);
                (x, y) = (x * swing.X + y * swing.Y, y * swing.X - x * swing.Y);
            }
            x *= pose[channel + 3] * rest.Scale.X;
            y *= pose[channel + 4] * rest.Scale.Y;
            World[bone] = new Matrix3x2(x.X, x.Y, y.X, y.Y, root.X, root.Y);
            Alpha[bone] = Math.Clamp(pose[channel + 5], 0, 1) * (above < 0 ? 1 : Alpha[above]);
        }
    }

    /// <summary>Lets the end of a bone hang behind on a spring.</summary>
    /// <returns>Cosine and sine of how far it swings out.</returns>
    private Vector2 Swing(int bone, Sway sway, Vector2 root, Vector2 along, Vector2 wind, float seconds)
    {
        Vector2 rest = root + along;
        float length = along.Length();
        if (!isSwaying[bone]) (tips[bone], speeds[bone], isSwaying[bone]) = (rest, default, true);
        if (length < 0.001f) return Vector2.UnitX;

        int steps = (int)MathF.Ceiling(seconds * 59); // a longer step would shake the spring
        seconds /= Math.Max(steps, 1);
        Vector2 before = tips[bone];
        for (; steps > 0; steps--)
        {
            speeds[bone] = speeds[bone] * MathF.Exp(-sway.Damping * seconds) + ((rest - tips[bone]) * sway.Stiffness + wind) * seconds;
            Vector2 away = tips[bone] + speeds[bone] * seconds - root;
            before = tips[bone];
            tips[bone] = root + away * (sway.Length / MathF.Max(away.Length(), 1));
            if (steps > 1) speeds[bone] = (tips[bone] - before) / seconds;
        }
        Vector2 way = tips[bone] - root;
        float size = length * MathF.Max(way.Length(), 0.001f);
        Vector2 swing = new Vector2(Vector2.Dot(along, way), along.X * way.Y - along.Y * way.X) / size;
        if (swing.X < sway.CosLimit)
        {
            swing = new Vector2(sway.CosLimit, MathF.CopySign(sway.SinLimit, swing.Y));
            tips[bone] = root + Turned(along, swing) * (sway.Length / length);
        }
        if (seconds > 0) speeds[bone] = (tips[bone] - before) / seconds;
        return swing;
    }

    /// <summary>Bends or squashes a pair of bones so that its end meets the target bone.</summary>
    private void Stretch(Reach reach)
    {
        BoneRest[] rest = View.Rest;
        Vector2 from = World[reach.Upper].Translation, to = World[reach.Target].Translation, way = to - from;
        Vector2 first = rest[reach.Lower].At - rest[reach.Upper].At, second = rest[reach.Target].At - rest[reach.Lower].At, whole = first + second;
        float upper = first.Length(), lower = second.Length(), distance = MathF.Max(way.Length(), 1);
        if (reach.Bend == 0 || distance >= upper + lower)
        {
            float stretch = distance / whole.Length();
            World[reach.Upper] = Matrix(from, Between(whole, way), 1 / MathF.Sqrt(MathF.Max(stretch, 0.3f)), stretch);
            World[reach.Lower] = World[reach.Upper] with { Translation = Vector2.Transform(first, World[reach.Upper]) };
            return;
        }
        // part of what is too long squashes, the rest bends the joint
        float squash = 1 - (1 - MathF.Abs(reach.Bend)) * (1 - distance / (upper + lower));
        upper *= squash;
        lower *= squash;
        distance = MathF.Max(distance, MathF.Abs(upper - lower) + 1);
        float cos = Math.Clamp((upper * upper + distance * distance - lower * lower) / (2 * upper * distance), -1, 1);
        Vector2 inner = new(cos, MathF.CopySign(MathF.Sqrt(1 - cos * cos), reach.Bend));
        World[reach.Upper] = Matrix(from, Turned(Between(first, way), inner), 1, squash);
        Vector2 knee = Vector2.Transform(first, World[reach.Upper]);
        World[reach.Lower] = Matrix(knee, Between(second, to - knee), 1, squash);
    }

    internal Vector2 ShiftOf(int bone) => shifts[bone];

    /// <summary>From places in the picture that a slot shows to points of the figure, for a picture that hangs on a single bone.</summary>
    internal Matrix3x2? PlacingOf(int slot)
    {
        if (Shown(slot) is not { Mesh: { Bone: >= 0, Points.Length: > 2 } mesh }) return null;
        Matrix3x2 bone = mesh.IsInPlace ? Matrix3x2.CreateTranslation(-ShiftOf(mesh.Bone)) * World[mesh.Bone] : World[mesh.Bone];
        return mesh.Placing * bone;
    }

    /// <summary>A point on the figure in world units around its object, where y runs up.</summary>
    internal Vector3 ToWorldUnits(Vector2 point) => new Vector3(IsFlipped ? -point.X : point.X, -point.Y, 0) / Data.UnitsPerWorld;

    internal Vector2 FromWorldUnits(Vector3 point) => new Vector2(IsFlipped ? -point.X : point.X, -point.Y) * Data.UnitsPerWorld;

    /// <summary>The place of a slot in the present view, or -1.</summary>
    internal int SlotInView(string name)
    {
        for (int i = 0; i < View.SlotCount; i++)
        {
            string slot = Data.Slots[View.FirstSlot + i].Name;
            if (slot.Length == View.Name.Length + 1 + name.Length && slot.EndsWith(name, StringComparison.Ordinal)) return i;
        }
        return -1;
    }

    /// <summary>The room that what is shown takes up, in world units around its object.</summary>
    internal Rect ShownArea
    {
        get
        {
            Vector2 low = new(float.MaxValue), high = new(float.MinValue);
            for (int slot = View.FirstSlot; slot < View.FirstSlot + View.SlotCount; slot++)
            {
                if (attachments[slot]?.Mesh is not { Points.Length: > 0 } mesh || mesh.Bone >= 0 && World[mesh.Bone] is { M11: 0, M12: 0 }) continue;
                for (int i = 0; i < mesh.Points.Length; i++)
                {
                    Vector3 at = ToWorldUnits(PlaceOf(mesh, i));
                    (low, high) = (Vector2.Min(low, new Vector2(at.X, at.Y)), Vector2.Max(high, new Vector2(at.X, at.Y)));
                }
            }
            return low.X > high.X ? default : new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y);
        }
    }

    /// <summary>The room around its bones with everything that could hang on them.</summary>
    internal Rect BoneArea
    {
        get
        {
            Vector2 low = new(float.MaxValue), high = new(float.MinValue);
            foreach (Matrix3x2 bone in World) (low, high) = (Vector2.Min(low, bone.Translation), Vector2.Max(high, bone.Translation));
            Vector2 room = new(Data.Room);
            (low, high) = ((low - room) / Data.UnitsPerWorld, (high + room) / Data.UnitsPerWorld);
            return IsFlipped ? Rect.Between(new Vector2(-high.X, -high.Y), new Vector2(-low.X, -low.Y)) : Rect.Between(new Vector2(low.X, -high.Y), new Vector2(high.X, -low.Y));
        }
    }

    private Vector2 PlaceOf(SkeletonMesh mesh, int i)
    {
        if (mesh.Bone >= 0) return Vector2.Transform(mesh.Points[i] - (mesh.IsInPlace ? shifts[mesh.Bone] : default), World[mesh.Bone]);
        BoneWeights weight = mesh.Weights[i];
        return On(weight.A) * weight.WeightA + On(weight.B) * weight.WeightB + On(weight.C) * (1 - weight.WeightA - weight.WeightB);

        Vector2 On(int bone) => Vector2.Transform(mesh.Points[i] - View.Rest[bone].At, World[bone]);
    }

    private static float Soft(float t) => t <= 0 ? 0 : t >= 1 ? 1 : t * t * (3 - 2 * t);
    private static Matrix3x2 Matrix(Vector2 at, Vector2 turn, float width, float height) => new(turn.X * width, turn.Y * width, -turn.Y * height, turn.X * height, at.X, at.Y);
    /// <summary>Cosine and sine of the turn from one direction to another.</summary>
    private static Vector2 Between(Vector2 a, Vector2 b) => new Vector2(Vector2.Dot(a, b), a.X * b.Y - a.Y * b.X) / MathF.Max(a.Length() * b.Length(), 0.001f);
    private static Vector2 Turned(Vector2 v, Vector2 turn) => new(v.X * turn.X - v.Y * turn.Y, v.X * turn.Y + v.Y * turn.X);
}

/// <summary>The channels of one bone, as they lie in a pose.</summary>
[StructLayout(LayoutKind.Sequential)]
public record struct BoneValues(float Turn, Vector2 Move, Vector2 Scale, float Alpha = 1)
{
    public static readonly BoneValues Rest = new(0, default, Vector2.One);
}

/// <summary>Moves a bone towards a point on the figure, at most as far as it has room: an iris that follows a hand.</summary>
public sealed class Aim(int bone, Vector2 room)
{
    private const float NEAR = 60; // units; nearer than this the eye does not turn all the way

    public int Bone => bone;
    public Vector2 Target { get; set; }
    /// <summary>From 0, as the clip has it, to 1.</summary>
    public float Weight { get; set; } = 1;

    internal Vector2 Turn(Vector2 move, Vector2 rest, Matrix3x2 parent)
    {
        if (Weight <= 0 || !Matrix3x2.Invert(parent, out Matrix3x2 back)) return move;
        Vector2 way = Vector2.Transform(Target, back) - rest;
        return Vector2.Lerp(move, way / MathF.Max(NEAR, way.Length()) * room, Weight);
    }
}
