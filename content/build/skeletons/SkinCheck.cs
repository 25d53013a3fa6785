using ContentBuild.Checks;
using Engine;

namespace ContentBuild.Skeletons;

/// <summary>
/// Every kind of princess and every skin colour of the avatar needs two skins: her body, and what she has on. Her movements are a table
/// that cannot be built with a gap.
/// </summary>
internal sealed class SkinCheck : IContentCheck
{
    private static readonly PrincessType[] kinds = [.. Enum.GetValues<PrincessType>().Except([PrincessType.None, PrincessType.TEMPORARY_EMPTY, PrincessType.avatar])];
    private static readonly SkinColorType[] colors = [.. Enum.GetValues<SkinColorType>().Except([SkinColorType.None])];

    public IEnumerable<string> Scope => [$"{DataType.Of(typeof(PrincessAnimationsData)).Needed.Count} movements", $"{(kinds.Length + colors.Length) * 2} skins"];

    public IEnumerable<Gap> Find(ContentTree tree)
    {
        SkeletonData? princess = Assets.Load<SkeletonData>("princesses/princess");
        return kinds.SelectMany(kind => Missing(kind, "princess/" + PrincessSkins.NameOf(kind.ToString())))
            .Concat(colors.SelectMany(color => Missing(color, $"skins/{color}")));

        IEnumerable<Gap> Missing<TMember>(TMember member, string skin) where TMember : struct, Enum
        {
            foreach (string name in (string[])[skin, skin + PrincessSkins.DRESSED])
            {
                if (princess.OrNone?.FindSkin(name) is not null) continue;
                (string file, int line) = Code.Find(tree, typeof(TMember), member.ToString());
                yield return new Gap(file, line, $"{typeof(TMember).Name}.{member} has no skin '{name}': add it to princesses/kinds.json");
            }
        }
    }
}
