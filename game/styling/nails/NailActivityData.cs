/// <summary>
/// Describes the goods of the nail salon: five lists of records that share a name, a button picture
/// and a way to be unlocked. NailActivityData hands out the list for an opened tab through ItemsOf,
/// and Find turns a stored name back into its record. LockType and Payments together decide whether
/// a thing costs nothing, an ad or coins. The kinds differ in ItemType and in what they bring for
/// drawing, such as a polish's colour or a ring's picture on the hand.
/// </summary>
public enum NailItemLockTypes { Free = 0, Coins = 2, Ad = 3 }

/// <summary>Everything there is for hands. Saved photos name these things: one that is gone shows as nothing.</summary>
public sealed class NailActivityData : Asset
{
    public required IReadOnlyList<NailColorData> NailColors { get; init; }
    public required IReadOnlyList<NailPatternData> NailPatterns { get; init; }
    public required IReadOnlyList<NailGemData> NailGems { get; init; }
    public required IReadOnlyList<RingData> Rings { get; init; }
    public required IReadOnlyList<TattooData> Tattoos { get; init; }

    /// <summary>
    /// Kinds without goods of their own, such as Nails, give an empty list and not null.
    /// </summary>
    public IReadOnlyList<NailActivityItemData> ItemsOf(NailActivitySelectableItemType type) => type switch
    {
        NailActivitySelectableItemType.NailColors => NailColors,
        NailActivitySelectableItemType.NailPatterns => NailPatterns,
        NailActivitySelectableItemType.NailGems => NailGems,
        NailActivitySelectableItemType.Rings => Rings,
        NailActivitySelectableItemType.Tattoos => Tattoos,
        _ => [],
    };

    /// <param name="name">None for an empty place.</param>
    public static T? Find<T>(IReadOnlyList<T> items, string name) where T : NailActivityItemData
    {
        // An empty place and a vanished name both give null, but only the vanished one is logged;
        // the caller must cope with null.
        if (name == HandItemData.NO_ITEM_STRING) return null;
        foreach (T item in items)
            if (item.Name == name) return item;
        Log.Warning($"There is no {typeof(T).Name} '{name}' any more");
        return null;
    }
}

/// <summary>Something for a hand.</summary>
public abstract record NailActivityItemData
{
    public required string Name { get; init; }
    public abstract NailActivitySelectableItemType ItemType { get; }
    /// <summary>In its list.</summary>
    public required Sprite ButtonSprite { get; init; }
    /// <summary>
    /// Left unset it is Free, the value 0.
    /// </summary>
    public NailItemLockTypes LockType { get; init; }
    /// <summary>Coins, also for what an ad would open where there are none.</summary>
    public int Price { get; init => field = ContentError.Least(0, value, "price"); }
    /// <summary>
    /// Worked out at each read, because the answer for an ad item comes from Payments and need not
    /// stay the same while the salon is open.
    /// </summary>
    public Payment Payment => LockType switch { NailItemLockTypes.Ad => Payments.FilmOrCoins, NailItemLockTypes.Coins => Payment.Coins, _ => Payment.None };
}

/// <summary>A bottle of polish.</summary>
public sealed record NailColorData : NailActivityItemData
{
    public override NailActivitySelectableItemType ItemType => NailActivitySelectableItemType.NailColors;
    /// <summary>With the brush; it comes out of the bottle.</summary>
    public required Sprite Cork { get; init; }
    public required Color Color { get; init; }
    /// <summary>Fancy polish has one.</summary>
    public Sprite? Pattern { get; init; }
    /// <summary>
    /// Made at the first read and then kept; polish without a pattern gives null.
    /// </summary>
    public Material? Material => field ??= Pattern.IsAlive ? Paintbrush.MakePattern(Pattern) : null;
}

public sealed record NailPatternData : NailActivityItemData
{
    public override NailActivitySelectableItemType ItemType => NailActivitySelectableItemType.NailPatterns;
    public required Sprite OnNailSprite { get; init; }
}

public sealed record NailGemData : NailActivityItemData
{
    public override NailActivitySelectableItemType ItemType => NailActivitySelectableItemType.NailGems;
}

public sealed record RingData : NailActivityItemData
{
    public override NailActivitySelectableItemType ItemType => NailActivitySelectableItemType.Rings;
    public required Sprite OnHandSprite { get; init; }
}

public sealed record TattooData : NailActivityItemData
{
    public override NailActivitySelectableItemType ItemType => NailActivitySelectableItemType.Tattoos;
    /// <summary>On dark skin its lines would be lost.</summary>
    public IReadOnlyDictionary<SkinColorType, Color> Exceptions { get; init; } = new Dictionary<SkinColorType, Color>();

    /// <summary>
    /// A skin that is not listed gets white.
    /// </summary>
    public Color GetExceptionColor(SkinColorType skin) => Exceptions.GetValueOrDefault(skin, Color.White);
}
