/// <summary>Something a princess can wear. Its name is the key of its skin, of its unlock record and of saved looks.</summary>
public abstract class SkinItemDataBase<T> : Asset where T : struct, Enum
{
    public required T Type { get; init; }
    /// <summary>What comes off when it goes on.</summary>
    public virtual IReadOnlyList<T> ItemsToRemoveOnEquip { get; init; } = [];
}
