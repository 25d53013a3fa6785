/// <summary>Where on a body clothes of each type are worn.</summary>
public sealed class SlotAttachmentsData : Asset
{
    private Dictionary<ClothType, SlotAttachment>? byType;

    public required IReadOnlyList<SlotAttachment> Attachments { get; init; }

    public IReadOnlyDictionary<ClothType, SlotAttachment> ClothAttachments => byType ??= Attachments.ToDictionary(static one => one.Type);

    public bool Shares(ClothType type, ClothingSlot slot) => ClothAttachments.TryGetValue(type, out SlotAttachment? places) && places.Slots.Contains(slot);
}

/// <param name="RemovesMask">A mask on her face has to go.</param>
public sealed record SlotAttachment(ClothType Type, IReadOnlyList<ClothingSlot> Slots, bool RemovesMask);

/// <summary>Of clothes that share a place, only one can be worn.</summary>
public enum ClothingSlot { Head = 0, Legs = 1, TorsoShirtNoSleeves = 2 }
