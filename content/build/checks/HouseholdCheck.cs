/*
 * Works out which princesses the player can get at all, then holds the members of PrincessType
 * against the creature table and that set. Find loads three assets, grows the set through the
 * recipes, reports a missing entry, egg or way, and last reports pairs with more than one recipe.
 * The two path constants only say where a gap is shown.
 */
using Engine;

namespace ContentBuild.Checks;

/// <summary>Every princess stands in the table of creatures, has her egg and her key, and some way leads her to the player.</summary>
public sealed class HouseholdCheck : IContentCheck
{
    private const string CREATURES = "content/princesses/Creatures.data", RECIPES = "content/rooms/toys/Recipes.data";
    /// <summary>The portal brings the one, the avatar machine the other.</summary>
    private static readonly PrincessType[] ownWays = [PrincessType.storm, PrincessType.avatar];

    public IEnumerable<Gap> Find(ContentTree tree)
    {
        if (Assets.Load<EntitySpawnDataHolder>("princesses/Creatures") is not { } creatures || Assets.Load<MatchingSchemeData>("rooms/toys/Recipes") is not { } recipes
            || Assets.Load<EggRewardsData>("events/EggRewards") is not { } rewards) yield break; // the build names what is wrong with them

        HashSet<PrincessType> reached = [.. ownWays, .. rewards.LockedPrincesses.Keys,
            .. creatures.AllEntitySpawnData.Where(static one => one.Purchase == PurchaseTypes.Shop).Select(static one => one.PrincessType)];
        // Add is true only for a newcomer, so each round brings in one princess and the loop ends
        // when no recipe adds any. If A and B are reached, A+B=C and A+C=D, the first round adds
        // C, the second D, and the third stops.
        while (recipes.Combinations.Any(one => reached.Contains(one.Type1) && reached.Contains(one.Type2) && reached.Add(one.ResultType))) { }

        foreach (PrincessType princess in Enum.GetValues<PrincessType>().Except([PrincessType.None, PrincessType.TEMPORARY_EMPTY]))
        {
            if (creatures.GetPrincessSpawnDataByType(princess) is not { } data)
            {
                yield return new Gap(CREATURES, 1, $"{princess} is not among the creatures");
                // Without an entry there is no egg to look at, so the other two questions are
                // skipped.
                continue;
            }
            if (!data.Egg.IsAlive) yield return new Gap(CREATURES, 1, $"{princess} has no egg: draw princesses/egg/{princess}");
            if (!reached.Contains(princess)) yield return new Gap(RECIPES, 1, $"{princess} never comes to the player: the shop does not sell her and no recipe that can be made brings her");
        }
        // The smaller type goes first in the key, so A+B and B+A fall into one group and count as
        // two recipes for the same pair.
        foreach (IGrouping<(PrincessType, PrincessType), PrincessCombination> pair in recipes.Combinations.GroupBy(static one => one.Type1 < one.Type2 ? (one.Type1, one.Type2) : (one.Type2, one.Type1)).Where(static pair => pair.Count() > 1))
            yield return new Gap(RECIPES, 1, $"{pair.Key.Item1} and {pair.Key.Item2} bring both {string.Join(" and ", pair.Select(static one => one.ResultType))}");
    }
}
