using System.Diagnostics.CodeAnalysis;

/// <summary>Which princesses the matching machine brings together to which new one.</summary>
public sealed class MatchingSchemeData : Asset
{
    public required IReadOnlyList<PrincessCombination> Combinations { get; init; }

    /// <summary>The two who make this princess.</summary>
    public bool TryGetPrincessCombination(PrincessType resultPrincess, [NotNullWhen(true)] out PrincessCombination? combination)
    {
        combination = Combinations.FirstOrDefault(one => one.ResultType == resultPrincess);
        return combination is not null;
    }

    /// <summary>Whom these two make, in either order; None when they make nobody.</summary>
    public PrincessType TryMatch(PrincessType type1, PrincessType type2)
    {
        foreach (PrincessCombination one in Combinations)
            if (one.Type1 == type1 && one.Type2 == type2 || one.Type1 == type2 && one.Type2 == type1) return one.ResultType;
        return PrincessType.None;
    }
}

/// <summary>A recipe of the matching machine.</summary>
public sealed record PrincessCombination(PrincessType ResultType, PrincessType Type1, PrincessType Type2);
