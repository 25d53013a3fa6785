namespace Engine;

/// <summary>Pictures for slots, by name. One skin may be shown by many skeletons while it is edited; they notice by its version.</summary>
public sealed class Skin(string name)
{
    private readonly List<uint> keys = []; // sorted: slot, then name
    private readonly List<Attachment> attachments = [];

    /// <param name="entries">In the order of slots and names.</param>
    internal Skin(string name, IReadOnlyCollection<SkinEntry> entries) : this(name)
    {
        keys.AddRange(entries.Select(entry => Key(entry.Slot, entry.Name)));
        attachments.AddRange(entries.Select(entry => entry.Attachment));
    }

    public string Name => name;
    /// <summary>Grows with each change.</summary>
    public int Version { get; private set; }
    public int Count => keys.Count;
    /// <summary>An entry by its place in the order of slots and names, which never depends on how the skin was put together.</summary>
    public SkinEntry this[int index] => new((int)(keys[index] >> 16), (short)keys[index], attachments[index]);

    public Attachment? Get(int slot, short name = NameTable.WORN)
    {
        int index = keys.BinarySearch(Key(slot, name));
        return index >= 0 ? attachments[index] : null;
    }

    public void Set(int slot, short name, Attachment attachment)
    {
        int index = keys.BinarySearch(Key(slot, name));
        if (index >= 0) attachments[index] = attachment;
        else
        {
            keys.Insert(~index, Key(slot, name));
            attachments.Insert(~index, attachment);
        }
        Version++;
    }

    public void Remove(int slot, short name = NameTable.WORN)
    {
        int index = keys.BinarySearch(Key(slot, name));
        if (index < 0) return;
        keys.RemoveAt(index);
        attachments.RemoveAt(index);
        Version++;
    }

    /// <summary>Takes over all entries of another skin; its own stay where the other has none.</summary>
    public void Add(Skin other)
    {
        for (int i = 0; i < other.Count; i++) Set(other[i].Slot, other[i].Name, other[i].Attachment);
    }

    /// <summary>Removes whatever the other skin has an entry for, whoever put it there.</summary>
    public void Remove(Skin other)
    {
        for (int i = 0; i < other.Count; i++) Remove(other[i].Slot, other[i].Name);
    }

    /// <summary>It shows something where the other has an entry too.</summary>
    public bool Covers(Skin other)
    {
        for (int i = 0; i < Count; i++)
            if (attachments[i].Mesh.Points.Length > 0 && other.keys.BinarySearch(keys[i]) >= 0) return true;
        return false;
    }

    public void Clear()
    {
        keys.Clear();
        attachments.Clear();
        Version++;
    }

    public Skin Copy(string newName)
    {
        Skin copy = new(newName);
        copy.Become(this);
        return copy;
    }

    /// <summary>Takes over all entries of another skin and loses its own.</summary>
    internal void Become(Skin other)
    {
        Clear();
        keys.AddRange(other.keys);
        attachments.AddRange(other.attachments);
    }

    private static uint Key(int slot, short name) => (uint)slot << 16 | (ushort)name;
}

public readonly record struct SkinEntry(int Slot, short Name, Attachment Attachment);
