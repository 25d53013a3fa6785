using Engine;

namespace ContentBuild.Skeletons;

/// <summary>
/// The skins of the princesses: for each kind, and for each skin colour of the avatar, one with her body, head and hair and one with
/// what she has on over it; one for each thing of the wardrobe; and one for each type of things, with all that they can cover.
/// </summary>
sealed class PrincessSkins(SkinBuild build, KindSheet kinds, Wardrobe wardrobe)
{
    public const string DRESSED = " dressup";

    private const string AVATAR = "avatar", LID = "lid";

    private sealed record Dressed(string Name, List<ShownPicture> Bare, List<ShownPicture> Full);
    private sealed record Worn(string Name, List<ShownPicture> Shown, HashSet<int> Hidden);

    public IEnumerable<Skin> Make(Action paint)
    {
        Kind avatar = kinds[AVATAR];
        Dressed[] figures =
        [
            .. kinds.Kinds.Where(kind => kind != avatar).Select(kind => Dress("princess/" + NameOf(kind.Name), kinds.LookOf(kind))),
            .. kinds.Skins.Keys.Select(skin => Dress("skins/" + skin, kinds.LookOf(avatar, skin))),
        ];
        Worn[] items = [.. wardrobe.Items.Where(item => item.Parts is not null).Select(Wear)];
        paint();
        foreach (Dressed figure in figures)
        {
            yield return build.Make(figure.Name, figure.Bare);
            yield return build.MakeOver(figure.Name + DRESSED, figure.Full, figure.Bare);
        }
        foreach (Worn item in items)
        {
            Skin skin = build.Make(item.Name, item.Shown);
            build.Hide(skin, item.Hidden);
            yield return skin;
        }
        foreach ((string type, string[] taken) in wardrobe.Slots)
        {
            Skin places = new("types/" + type);
            build.Hide(places, build.SlotsOf(taken));
            yield return places;
        }
    }

    /// <summary>What a kind is called in her skins.</summary>
    public static string NameOf(string kind) => kind.Replace('_', ' ');

    private Dressed Dress(string name, Look look) =>
        new(name, build.Find(entry => wardrobe.Bare.TryGetValue(entry, out string? bare) ? (bare, look(entry).Colors) : look(entry)), build.Find(look));

    /// <summary>An item shows its own pictures. Where it takes an entry and has none for it, it takes off what was worn there; the body itself stays.</summary>
    private Worn Wear(Item item)
    {
        string[] taken = wardrobe.Slots[item.Type];
        Palette colors = new(kinds.Defaults, kinds[AVATAR].Colors, item.Colors ?? []);
        // lids are drawn in the colour of her skin: on a painted face they close in that of the paint
        Palette lids = item.Colors?.TryGetValue(LID, out string? paint) == true ? new(kinds.Defaults, new() { ["skin"] = paint }) : colors;
        List<ShownPicture> shown = build.Find(entry => (taken.Contains(entry) ? item.Parts!.GetValueOrDefault(entry, "none") : "none", entry == LID ? lids : colors), build.SlotsOf(item.Parts!.Keys));
        return new Worn($"items/{item.Name}", shown, build.SlotsOf(taken.Where(entry => item.Parts.ContainsKey(entry) || !wardrobe.Body.Contains(entry))));
    }
}
