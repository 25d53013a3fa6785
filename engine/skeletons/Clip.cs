namespace Engine;

/// <summary>An animation as the content build leaves it: poses, eases and late bones are worked out, a pose is a row of numbers.</summary>
public sealed class Clip
{
    public required string Name { get; init; }
    /// <summary>In seconds.</summary>
    public required float Length { get; init; }
    public required bool IsLoop { get; init; }
    /// <summary>The track it is made for.</summary>
    public required int Track { get; init; }
    /// <summary>The number of the view it needs; -1 goes with every view.</summary>
    public required int View { get; init; }
    public required ClipEvent[] Events { get; init; }
    /// <summary>The rig whose bones it moves.</summary>
    public SkeletonData Data { get; internal set; } = null!;

    /// <summary>What moves: <see cref="Steps"/> + 1 rows, evenly spread over the length, with a value for each channel.</summary>
    public required ushort[] Channels { get; init; }
    public required float[] Rows { get; init; }
    public required int Steps { get; init; }
    /// <summary>What it keeps still.</summary>
    public required ushort[] HeldChannels { get; init; }
    public required float[] HeldValues { get; init; }
    /// <summary>Pictures, sorted by slot and time.</summary>
    public required SlotKey[] SlotKeys { get; init; }

    /// <summary>Puts its values at a time into a pose; what it does not key stays.</summary>
    internal void Apply(float[] pose, short[] slots, float time, bool isMirrored)
    {
        time = Math.Clamp(time, 0, Length);
        ApplyBones(pose, time, isMirrored);
        ApplySlots(slots, time, isMirrored);
    }

    private void ApplyBones(float[] pose, float time, bool isMirrored)
    {
        float at = Length > 0 ? time / Length * Steps : 0;
        int step = Math.Min((int)at, Math.Max(Steps - 1, 0));
        float part = at - step;
        ReadOnlySpan<float> from = Rows.AsSpan(step * Channels.Length, Channels.Length);
        ReadOnlySpan<float> to = Steps == 0 ? from : Rows.AsSpan((step + 1) * Channels.Length, Channels.Length);
        if (!isMirrored)
        {
            for (int i = 0; i < from.Length; i++) pose[Channels[i]] = from[i] + (to[i] - from[i]) * part;
            for (int i = 0; i < HeldChannels.Length; i++) pose[HeldChannels[i]] = HeldValues[i];
            return;
        }
        ushort[] other = Data.OtherChannels;
        float[] signs = Data.MirrorSigns;
        for (int i = 0; i < from.Length; i++) pose[other[Channels[i]]] = (from[i] + (to[i] - from[i]) * part) * signs[Channels[i]];
        for (int i = 0; i < HeldChannels.Length; i++) pose[other[HeldChannels[i]]] = HeldValues[i] * signs[HeldChannels[i]];
    }

    private void ApplySlots(short[] slots, float time, bool isMirrored)
    {
        for (int i = 0; i < SlotKeys.Length;)
        {
            ushort slot = SlotKeys[i].Slot;
            short name = SlotKeys[i].Name; // the first key counts from the beginning
            for (; i < SlotKeys.Length && SlotKeys[i].Slot == slot; i++)
                if (SlotKeys[i].Time <= time + 0.0001f) name = SlotKeys[i].Name;
            if (name == NameTable.UNSET) continue;
            if (isMirrored && slot >= Data.RaiseSlot) name = (short)((name & 1) << 1 | name >> 1); // the other arm
            slots[isMirrored ? Data.OtherSlots[slot] : slot] = name;
        }
    }
}

/// <summary>A clip of one rig, as tables and scenes name it.</summary>
public sealed class ClipReference(Clip clip, bool isMirrored) : Asset
{
    public Clip Clip => clip;
    public SkeletonData Data => clip.Data;
    /// <summary>A side view looks the other way; from the front, left and right change places.</summary>
    public bool IsMirrored => isMirrored;
    /// <summary>In seconds.</summary>
    public float Duration => clip.Length;
}

/// <summary>What a slot shows from a time on: a picture's name, an expression, or the arms to raise.</summary>
public readonly record struct SlotKey(ushort Slot, short Name, float Time);

/// <summary>A moment that a clip names: a step, a bite, a splash.</summary>
public readonly record struct ClipEvent(float Time, string Name);
