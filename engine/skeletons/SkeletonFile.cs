/*
 * Stores a SkeletonData as one run of bytes and builds it again. Write puts down the rig, then the
 * clips, then the skins, and Read takes them up in that order. Nothing in the bytes names a field,
 * so a writer and its reader must change together. Lists carry their count in front, and unmanaged
 * values are copied as raw memory, which makes the layout of the stored structs part of the
 * format. What can be worked out again, such as the mirror tables and Room, is not stored but made
 * while reading.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A rig with its clips, shapes and skins as one file. Arrays lie in it as they lie in memory: loading copies them and parses nothing.</summary>
public static class SkeletonFile
{
    public const string ENDING = ".skeleton";
    public const string PICTURES_ENDING = ".pictures";

    public static byte[] Write(SkeletonData data)
    {
        MemoryStream bytes = new();
        BinaryWriter file = new(bytes);
        WriteRig(file, data);
        WriteClips(file, data);
        WriteSkins(file, data);
        file.Flush();
        return bytes.ToArray();
    }

    /// <summary>Its pictures lie in a file beside it and are read when somebody shows them.</summary>
    internal static SkeletonData ReadAsset(string path, byte[] bytes) => Read(bytes, new PictureStore(Path.Combine(Assets.Folder, path + PICTURES_ENDING)));

    public static SkeletonData Read(byte[] bytes, PictureStore? pictures)
    {
        using BinaryReader file = new(new MemoryStream(bytes));
        SkeletonData data = ReadRig(file);
        // Works from the bones, parents and slots that ReadRig has just set.
        data.Prepare();
        // Has to come before ReadSkins, which hands this store to every picture it makes; set
        // later, they would hold null.
        data.Pictures = pictures;
        data.Clips = ReadClips(file, data);
        data.Skins = ReadSkins(file, data);
        return data;
    }

    /// <summary>
    /// The order of these calls is the format, and ReadRig repeats it. Numbers are narrowed to the
    /// types read there, so a new field needs the same place and width in both.
    /// </summary>
    private static void WriteRig(BinaryWriter file, SkeletonData data)
    {
        file.Write(data.UnitsPerWorld);
        file.Write(data.Mix);
        WriteAll(file, data.Bones, file.Write);
        WriteArray(file, data.Parents);
        WriteAll(file, data.Views, view =>
        {
            file.Write(view.Name);
            file.Write(view.FirstSlot);
            file.Write(view.SlotCount);
            WriteArray(file, view.Reaches);
            WriteAll(file, view.Rest, rest =>
            {
                WriteOne(file, rest.At);
                WriteOne(file, rest.FromParent);
                WriteOne(file, rest.Tip);
                file.Write(rest.Turn);
                WriteOne(file, rest.Scale);
                // Signed, so that -1 for no bone survives; bone numbers must fit a short.
                file.Write((short)rest.Half);
                file.Write((sbyte)rest.Brow);
                // Tells the reader whether five more numbers follow. A bone without sway ends with
                // this byte.
                file.Write(rest.Sway is not null);
                if (rest.Sway is not { } sway) return;
                file.Write(sway.Stiffness);
                file.Write(sway.Damping);
                file.Write(sway.CosLimit);
                file.Write(sway.SinLimit);
                file.Write(sway.Length);
            });
        });
        WriteAll(file, data.Slots, slot =>
        {
            file.Write(slot.Name);
            file.Write((short)slot.Follows);
            file.Write((byte)slot.Arm);
            file.Write(slot.IsHand);
            file.Write(slot.IsProp);
            file.Write(slot.Tint);
            file.Write((short)slot.Under);
            file.Write(slot.Without);
            file.Write(slot.IsBack);
        });
        WriteAll(file, data.Expressions, expression =>
        {
            file.Write(expression.Name);
            WriteArray(file, expression.Pictures);
            file.Write(expression.Lift);
            file.Write(expression.Tilt);
        });
        // Written in the order of their numbers, with "worn" and "none" at the front, so that the
        // reader can give out the same numbers again.
        WriteAll(file, [.. Enumerable.Range(0, data.Names.Count).Select(i => data.Names[i])], file.Write);
    }

    /// <summary>
    /// C# evaluates declarations, arguments and initializers from left to right, so their order
    /// here is the order in the file. Moving a property within an initializer would read the wrong
    /// bytes.
    /// </summary>
    private static SkeletonData ReadRig(BinaryReader file)
    {
        float unitsPerWorld = file.ReadSingle(), mix = file.ReadSingle();
        string[] bones = ReadAll(file, file.ReadString);
        int[] parents = ReadArray<int>(file);
        SkeletonView[] views = ReadAll(file, () => new SkeletonView
        {
            Name = file.ReadString(), FirstSlot = file.ReadInt32(), SlotCount = file.ReadInt32(), Reaches = ReadArray<Reach>(file),
            Rest = ReadAll(file, () =>
            {
                // Sway starts as null because the byte that announces it comes after the other
                // fields.
                BoneRest rest = new(ReadOne<Vector2>(file), ReadOne<Vector2>(file), ReadOne<Vector2>(file), file.ReadSingle(), ReadOne<Vector2>(file), null, file.ReadInt16(), file.ReadSByte());
                return file.ReadBoolean() ? rest with { Sway = new Sway(file.ReadSingle(), file.ReadSingle(), file.ReadSingle(), file.ReadSingle(), file.ReadSingle()) } : rest;
            }),
        });
        Slot[] slots = ReadAll(file, () => new Slot(file.ReadString(), file.ReadInt16(), (Arms)file.ReadByte(), file.ReadBoolean(), file.ReadBoolean(), file.ReadUInt32(), file.ReadInt16(), file.ReadString(), file.ReadBoolean()));
        Expression[] expressions = ReadAll(file, () => new Expression(file.ReadString(), ReadArray<SlotPicture>(file), file.ReadSingle(), file.ReadSingle()));
        NameTable names = new();
        // Asking for a name adds it. The first two are in a new table already and keep 0 and 1,
        // and a third, say "smile", gets 2 as before. Slot pictures and skin entries store these
        // numbers, so they must not shift.
        foreach (string name in ReadAll(file, file.ReadString)) _ = names[name];
        return new SkeletonData { UnitsPerWorld = unitsPerWorld, Mix = mix, Bones = bones, Parents = parents, Views = views, Slots = slots, Expressions = expressions, Names = names };
    }

    /// <summary>
    /// The keys of the dictionary are not stored; reading takes the clip's own name as the key.
    /// Track and View must fit a signed byte.
    /// </summary>
    private static void WriteClips(BinaryWriter file, SkeletonData data) => WriteAll(file, [.. data.Clips.Values], clip =>
    {
        file.Write(clip.Name);
        file.Write(clip.Length);
        file.Write(clip.IsLoop);
        file.Write((sbyte)clip.Track);
        file.Write((sbyte)clip.View);
        file.Write(clip.Steps);
        WriteArray(file, clip.Channels);
        WriteArray(file, clip.Rows);
        WriteArray(file, clip.HeldChannels);
        WriteArray(file, clip.HeldValues);
        WriteArray(file, clip.SlotKeys);
        WriteAll(file, clip.Events, one =>
        {
            file.Write(one.Time);
            file.Write(one.Name);
        });
    });

    /// <summary>
    /// The initializer reads in the order in which WriteClips writes. Two clips of the same name
    /// make ToDictionary throw.
    /// </summary>
    private static Dictionary<string, Clip> ReadClips(BinaryReader file, SkeletonData data) => ReadAll(file, () => new Clip
    {
        Data = data, Name = file.ReadString(), Length = file.ReadSingle(), IsLoop = file.ReadBoolean(), Track = file.ReadSByte(), View = file.ReadSByte(),
        Steps = file.ReadInt32(), Channels = ReadArray<ushort>(file), Rows = ReadArray<float>(file), HeldChannels = ReadArray<ushort>(file), HeldValues = ReadArray<float>(file),
        SlotKeys = ReadArray<SlotKey>(file), Events = ReadAll(file, () => new ClipEvent(file.ReadSingle(), file.ReadString())),
    }).ToDictionary(clip => clip.Name);

    /// <summary>
    /// References become numbers: an entry names its attachment and an attachment its mesh by place
    /// in the arrays written before. An attachment worn in two skins is thus stored once, and both
    /// entries carry its number. Meshes come first and skins last, so that a reader has met
    /// whatever a number points to.
    /// </summary>
    private static void WriteSkins(BinaryWriter file, SkeletonData data)
    {
        Attachment[] attachments = [.. data.Skins.Values.SelectMany(skin => Enumerable.Range(0, skin.Count).Select(i => skin[i].Attachment)).Distinct()];
        SkeletonMesh[] meshes = [.. attachments.Select(attachment => attachment.Mesh).Distinct()];
        Dictionary<SkeletonMesh, int> meshNumbers = meshes.Index().ToDictionary(mesh => mesh.Item, mesh => mesh.Index);
        Dictionary<Attachment, int> numbers = attachments.Index().ToDictionary(attachment => attachment.Item, attachment => attachment.Index);
        WriteAll(file, meshes, mesh =>
        {
            WriteArray(file, mesh.Points);
            WriteArray(file, mesh.Picture);
            WriteArray(file, mesh.Triangles);
            WriteArray(file, mesh.Weights);
            file.Write((short)mesh.Bone);
            file.Write(mesh.IsInPlace);
        });
        WriteAll(file, attachments, attachment =>
        {
            file.Write(attachment.Name);
            file.Write(meshNumbers[attachment.Mesh]);
            // The picture itself stays in the store; its number is enough to find it again.
            file.Write(attachment.Picture.Number);
            file.Write(attachment.Tint);
            // No shifts are stored as an empty array, which ReadSkins turns back into null.
            WriteArray(file, attachment.Shifts ?? []);
        });
        WriteAll(file, [.. data.Skins.Values], skin =>
        {
            file.Write(skin.Name);
            WriteArray(file, [.. Enumerable.Range(0, skin.Count).Select(i => new StoredEntry((ushort)skin[i].Slot, skin[i].Name, numbers[skin[i].Attachment]))]);
        });
    }

    private static Dictionary<string, Skin> ReadSkins(BinaryReader file, SkeletonData data)
    {
        // Lets attachments with the same picture number share one object.
        Dictionary<int, SkeletonPicture> pictures = [];
        SkeletonMesh[] meshes = ReadAll(file, () => new SkeletonMesh
        {
            Points = ReadArray<Vector2>(file), Picture = ReadArray<Vector2>(file), Triangles = ReadArray<ushort>(file), Weights = ReadArray<BoneWeights>(file),
            Bone = file.ReadInt16(), IsInPlace = file.ReadBoolean(),
        });
        // Needs at least one mesh, as Max throws on an empty array.
        data.Room = meshes.Max(mesh => FarthestFromBone(mesh, data.Views[0]));
        Attachment[] attachments = ReadAll(file, () => new Attachment(file.ReadString(), meshes[file.ReadInt32()], Picture(file.ReadInt32()), file.ReadUInt32(),
            ReadArray<BoneShift>(file) is { Length: > 0 } shifts ? shifts : null));
        return ReadAll(file, () =>
        {
            string name = file.ReadString();
            StoredEntry[] entries = ReadArray<StoredEntry>(file);
            // The number indexes the attachments read above, which brings back the sharing between
            // skins.
            return new Skin(name, [.. entries.Select(entry => new SkinEntry(entry.Slot, entry.Name, attachments[entry.Attachment]))]);
        }).ToDictionary(skin => skin.Name);

        SkeletonPicture Picture(int number)
        {
            if (!pictures.TryGetValue(number, out SkeletonPicture? picture)) pictures[number] = picture = new SkeletonPicture(data.Pictures, number);
            return picture;
        }
    }

    /// <summary>
    /// Points of a mesh on one bone are measured from it already; a weighted point first loses the
    /// resting place of its bone A. Squares are compared and the root is taken once: (3, 4) gives
    /// 25 and then 5. A mesh without points gives 0.
    /// </summary>
    private static float FarthestFromBone(SkeletonMesh mesh, SkeletonView view)
    {
        float farthest = 0;
        for (int i = 0; i < mesh.Points.Length; i++)
            farthest = MathF.Max(farthest, (mesh.Bone >= 0 ? mesh.Points[i] : mesh.Points[i] - view.Rest[mesh.Weights[i].A].At).LengthSquared());
        return MathF.Sqrt(farthest);
    }

    /// <summary>
    /// A skin entry as it lies in the file, 8 bytes with the attachment as a number. Another order
    /// or type of its fields changes the format.
    /// </summary>
    private readonly record struct StoredEntry(ushort Slot, short Name, int Attachment);

    private static void WriteOne<T>(BinaryWriter file, T value) where T : unmanaged => file.Write(MemoryMarshal.AsBytes(new ReadOnlySpan<T>(in value)));

    private static T ReadOne<T>(BinaryReader file) where T : unmanaged
    {
        T value = default;
        // Goes past the reader to its stream, which works because BinaryReader has taken no bytes
        // ahead. A file that ends too early throws instead of leaving the value half filled.
        file.BaseStream.ReadExactly(MemoryMarshal.AsBytes(new Span<T>(ref value)));
        return value;
    }

    private static void WriteArray<T>(BinaryWriter file, T[] values) where T : unmanaged
    {
        // Counts elements, not bytes: three Vector2 are a 3 followed by 24 bytes.
        file.Write(values.Length);
        file.Write(MemoryMarshal.AsBytes(values.AsSpan()));
    }

    private static T[] ReadArray<T>(BinaryReader file) where T : unmanaged
    {
        // The array is filled in place, without a second copy. A count of 0 gives an empty array,
        // not null.
        T[] values = new T[file.ReadInt32()];
        file.BaseStream.ReadExactly(MemoryMarshal.AsBytes(values.AsSpan()));
        return values;
    }

    /// <summary>
    /// For items with strings or lists in them, which cannot be copied as memory. The callback must
    /// write exactly what the one given to ReadAll takes, or everything after it is misread.
    /// </summary>
    private static void WriteAll<T>(BinaryWriter file, IReadOnlyCollection<T> items, Action<T> write)
    {
        file.Write(items.Count);
        foreach (T item in items) write(item);
    }

    private static T[] ReadAll<T>(BinaryReader file, Func<T> read)
    {
        T[] items = new T[file.ReadInt32()];
        // Calls run strictly in order, as each one moves the stream on to the next item.
        for (int i = 0; i < items.Length; i++) items[i] = read();
        return items;
    }
}
