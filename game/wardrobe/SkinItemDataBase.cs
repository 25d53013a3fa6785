/// <summary>Something that can be worn. Its name is the key of its skin, its unlock record, its badge and saved looks.</summary>
public abstract class SkinItemDataBase<T> : Asset where T : struct, Enum
{
    public required T Type { get; init; }
    /// <summary>What comes off when it goes on.</summary>
    public IReadOnlyList<T> ItemsToRemoveOnEquip { get; init; } = [];
}
