namespace ContentBuild.Sound;

/// <summary>Compares the recipes with the list of names that the game asks for, and the sounds of each family with each other.</summary>
public static class FamilyCheck
{
    private const double NEARLY_EQUAL = 6.5;
    private const double SAME = 0.7;

    /// <param name="list">Lines "family name".</param>
    /// <param name="made">The same for every recipe.</param>
    public static IEnumerable<string> Names(IEnumerable<string> list, IEnumerable<string> made)
    {
        var wanted = list.Select(line => string.Join(' ', Settings.WordsOf(line))).Where(line => line != "").ToList();
        var present = made.ToList();
        return wanted.Except(present).Select(name => $"no recipe for {name}")
            .Concat(present.Except(wanted).Select(name => $"no such sound: {name}"))
            .Concat(present.GroupBy(name => name).Where(group => group.Count() > 1).Select(group => $"more than one recipe for {group.Key}"));
    }

    /// <summary>Two sounds should differ by more than the takes of one, and those takes should differ at all.</summary>
    public static IEnumerable<string> Alike(IEnumerable<SoundTake> takes) =>
        from family in takes.OrderBy(take => take.Name).ThenBy(take => take.Number).GroupBy(take => take.Family)
        let members = family.ToList()
        from i in Enumerable.Range(0, members.Count)
        from j in Enumerable.Range(0, i)
        let sameSound = members[i].Name == members[j].Name
        where sameSound || members[i].Number + members[j].Number == 2
        let distance = members[i].Print.DistanceTo(members[j].Print)
        where distance < (sameSound ? SAME : NEARLY_EQUAL)
        select sameSound
            ? $"{family.Key}: the takes of {members[i].Name} are the same"
            : $"{family.Key}: {members[j].Name} and {members[i].Name} sound alike ({distance:F1})";
}

public sealed record SoundTake(string Family, string Name, int Number, SoundPrint Print);
