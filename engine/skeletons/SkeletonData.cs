namespace Engine;

/// <summary>What all skeletons of one rig share: bones, slots, views, clips and skins. Measures are the drawing's: y runs down, turns are clockwise degrees.</summary>
public sealed class SkeletonData : Asset, IAssetGroup
{
    /// <summary>Channels of a bone in a pose: turn, move x and y, scale x and y, alpha. Two more at a pose's end are the wind.</summary>
    public const int CHANNELS = 6;

    public required string[] Bones { get; init; }
    /// <summary>A parent comes before its children; -1 for the first.</summary>
    public required int[] Parents { get; init; }
    public required SkeletonView[] Views { get; init; }
    /// <summary>The slots of all views, one view after the other, each in drawing order.</summary>
    public required Slot[] Slots { get; init; }
    public required Expression[] Expressions { get; init; }
    /// <summary>How many units of the drawing make one of the world.</summary>
    public required float UnitsPerWorld { get; init; }
    /// <summary>Seconds in which one clip takes over from another.</summary>
    public float Mix { get; init; }
    public required NameTable Names { get; init; }
    public IReadOnlyDictionary<string, Clip> Clips { get; internal set; } = new Dictionary<string, Clip>();
    public IReadOnlyDictionary<string, Skin> Skins { get; internal set; } = new Dictionary<string, Skin>();
    /// <summary>How far any of its pictures reaches beyond its bone, in units of the drawing.</summary>
    internal float Room { get; set; }
    /// <summary>Where its pictures are read from.</summary>
    public PictureStore? Pictures { get; internal set; }

    // Slots in which nothing is drawn. Clips key them like the others.
    public int ExpressionSlot => Slots.Length;
    public int RaiseSlot => Slots.Length + 1;
    public int LowerSlot => Slots.Length + 2;
    internal int SlotValues => Slots.Length + 3;
    public int PoseLength => Bones.Length * CHANNELS + 2;

    // Where a mirrored clip puts a channel or a slot: left and right change places.
    internal ushort[] OtherChannels { get; private set; } = [];
    internal float[] MirrorSigns { get; private set; } = [];
    internal ushort[] OtherSlots { get; private set; } = [];
    /// <summary>For each slot the bone at the end of a limb that carries its picture alone, as a heart beside the head or a thing in a hand, or -1.</summary>
    internal short[] Carriers { get; private set; } = [];

    /// <summary>The number of a bone, or -1.</summary>
    public int Bone(string name) => Array.IndexOf(Bones, name);
    /// <summary>The number of a slot such as "front/skirt", or -1.</summary>
    public int Slot(string name) => Array.FindIndex(Slots, slot => slot.Name == name);
    public int View(string name) => Array.FindIndex(Views, view => view.Name == name);

    public Clip? FindClip(string name) => Clips.GetValueOrDefault(name);
    public Skin? FindSkin(string name) => Skins.GetValueOrDefault(name);

    /// <summary>Each clip as it is and mirrored, for tables and scenes that name it.</summary>
    IEnumerable<(string Path, Asset Asset)> IAssetGroup.Parts => Clips.Values.SelectMany(clip => (IEnumerable<(string, Asset)>)
        [($"{Path}/{clip.Name}", new ClipReference(clip, isMirrored: false)), ($"{Path}/{clip.Name} mirrored", new ClipReference(clip, isMirrored: true))]);

    protected override void OnReleased() => Pictures?.Dispose();

    /// <summary>Works out what follows from the names of bones and slots.</summary>
    internal void Prepare()
    {
        OtherChannels = new ushort[PoseLength];
        MirrorSigns = new float[PoseLength];
        OtherSlots = new ushort[SlotValues];
        for (int channel = 0; channel < PoseLength; channel++) (OtherChannels[channel], MirrorSigns[channel]) = ((ushort)channel, 1);
        for (int bone = 0; bone < Bones.Length; bone++)
        {
            int other = Bone(OtherSide(Bones[bone])) is >= 0 and int found ? found : bone;
            for (int i = 0; i < CHANNELS; i++) OtherChannels[bone * CHANNELS + i] = (ushort)(other * CHANNELS + i);
            MirrorSigns[bone * CHANNELS] = MirrorSigns[bone * CHANNELS + 1] = -1;
        }
        MirrorSigns[PoseLength - 2] = -1;
        for (int slot = 0; slot < SlotValues; slot++)
            OtherSlots[slot] = (ushort)(slot < Slots.Length && Slot(OtherSide(Slots[slot].Name)) is >= 0 and int found ? found : slot);
        Carriers = [.. Slots.Select(slot => Bone(slot.Name[(slot.Name.IndexOf('/', StringComparison.Ordinal) + 1)..]) is int bone && (slot.IsProp || !Parents.Contains(bone)) ? (short)bone : (short)-1)];
    }

    private static string OtherSide(string name) => name switch
    {
        [.. string rest, 'L'] => rest + 'R',
        [.. string rest, 'R'] => rest + 'L',
        _ => name,
    };
}

/// <summary>How a figure looks from one side: where its bones rest and which slots are drawn.</summary>
public sealed class SkeletonView
{
    public required string Name { get; init; }
    public required BoneRest[] Rest { get; init; }
    public required Reach[] Reaches { get; init; }
    public required int FirstSlot { get; init; }
    public required int SlotCount { get; init; }
    /// <summary>Mirrored, left and right change places and hair stays as it is. Other views are turned over as a whole.</summary>
    public bool IsFront => Name == "front";

    private readonly ushort[]?[] orders = new ushort[64][];

    /// <summary>The drawing order when arms are raised above everything, lowered behind it, or hold something.</summary>
    internal ushort[] Order(Slot[] slots, Arms raised, Arms lowered, Arms holding) =>
        orders[(int)raised << 4 | (int)lowered << 2 | (int)holding] ??= MakeOrder(slots, raised, lowered, holding);

    private ushort[] MakeOrder(Slot[] slots, Arms raised, Arms lowered, Arms holding)
    {
        ushort[] order = new ushort[SlotCount];
        int[] places = new int[SlotCount];
        for (int i = 0; i < SlotCount; i++)
        {
            Slot slot = slots[FirstSlot + i];
            Arms arm = slot.Arm;
            int layer = slot.IsBack ? 0 : (raised & arm) != 0 ? 3 : (lowered & arm) != 0 ? 1 : 2;
            // a hand lies below its sleeve, but in front of it when it holds something
            int place = slot.IsHand && (holding & arm) != 0 ? Array.FindLastIndex(slots, FirstSlot + SlotCount - 1, SlotCount, other => other.Arm == arm) - FirstSlot : i;
            order[i] = (ushort)(FirstSlot + i);
            places[i] = layer * 1_000_000 + place * 1000 + i;
        }
        Array.Sort(places, order);
        return order;
    }
}

[Flags]
public enum Arms : byte { None = 0, Left = 1, Right = 2 }

/// <summary>A bone in the standing pose, where all axes are upright.</summary>
/// <param name="At">Its place on the figure.</param>
/// <param name="Tip">From there to its end.</param>
/// <param name="Half">The bone it follows half way, as an elbow does, or -1.</param>
/// <param name="Brow">1 or -1: an expression lifts it and tilts it that way.</param>
public readonly record struct BoneRest(Vector2 At, Vector2 FromParent, Vector2 Tip, float Turn, Vector2 Scale, Sway? Sway, int Half, int Brow);

/// <summary>Lets the end of a bone hang behind on a spring, at most as far as the limit.</summary>
public sealed record Sway(float Stiffness, float Damping, float CosLimit, float SinLimit, float Length);

/// <summary>Two bones that always reach a third. Bend 0 squashes them when it is near, 1 or -1 bends the joint.</summary>
public readonly record struct Reach(int Upper, int Lower, int Target, float Bend);

/// <summary>Pictures for slots, and what the brows do.</summary>
public readonly record struct Expression(string Name, SlotPicture[] Pictures, float Lift, float Tilt);

public readonly record struct SlotPicture(ushort Slot, short Name);

/// <summary>A place in the drawing order.</summary>
/// <param name="Follows">The slot whose picture it goes with, as lips with the mouth, or -1.</param>
/// <param name="Tint">Premultiplied.</param>
/// <param name="Under">The slot whose picture can take its place, as a fish tail that of legs, or -1.</param>
/// <param name="Without">The picture there that does.</param>
/// <param name="IsBack">What hangs down the figure's back: lowered arms lie before it.</param>
public sealed record Slot(string Name, int Follows, Arms Arm, bool IsHand, bool IsProp, uint Tint, int Under = -1, string Without = "", bool IsBack = false);

/// <summary>Gives names small numbers.</summary>
public sealed class NameTable
{
    /// <summary>Left to lower tracks, to the expression or to what is worn.</summary>
    public const short UNSET = -1;
    /// <summary>What a slot shows when no clip says otherwise.</summary>
    public const short WORN = 0;
    public const short NONE = 1;

    private readonly List<string> names = ["worn", "none"];
    private readonly Dictionary<string, short> numbers = new() { ["worn"] = WORN, ["none"] = NONE };

    public int Count => names.Count;
    public string this[int number] => names[number];

    /// <summary>The number of a name; a new name gets the next one.</summary>
    public short this[string name]
    {
        get
        {
            if (numbers.TryGetValue(name, out short number)) return number;
            names.Add(name);
            return numbers[name] = (short)(names.Count - 1);
        }
    }
}
