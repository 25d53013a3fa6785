/*
 * Tests the skins that PrincessSkinsManager puts together for a princess. The figure on the
 * gallery's stage holds a live skin, and the manager's calls add attachments to it or take them
 * off, so comparing the number of entries shows how much she wears. Other tests look at the order
 * of slots, at skins prepared for somebody not yet on stage, and at how skins are named.
 */
namespace Tests;

public sealed class PrincessSkinTests
{
    [Fact]
    public void A_princess_wears_her_own_outfit_until_it_is_taken_off()
    {
        using GamePlay play = GamePlay.Start("GalleryPrincesses");
        PrincessSkinsManager skins = PrincessSkinsManager.Instance;
        SkeletonRenderer figure = play.Find<PrincessBehaviour>().skeletonAnimation;
        Skin worn = figure.Skeleton.Skin!;
        int lashes = skins.SkeletonData.FindSkin("items/Eyelash_Default")!.Count; // whoever has no make-up has these
        // Both sums include the lashes, as the skins made here come without them.
        int dressed = worn.Count, naked = skins.CreateNakedSkin(PrincessType.baroque).Count + lashes;
        Assert.Equal(("baroque_Customization", skins.CreateDefaultSkin(PrincessType.baroque).Count + lashes), (worn.Name, dressed));
        Assert.True(dressed > naked);

        skins.FakeRemoveClothes(PrincessType.baroque);
        Assert.False(skins.PrincessContainsDefaultClothes(PrincessType.baroque));
        // The clothes are off, yet the stored answer still says that she should wear them: this
        // removal is for show only.
        Assert.True(PlayerDataManager.Instance.GetShouldHaveDefaultClothes(PrincessType.baroque, false));
        // Forces another princess's outfit onto her, to prove that the removal strips that as well
        // and not just her own clothes.
        skins.TryAddCustomDefaultClothes(PrincessType.baroque, PrincessType.fire, force: true);
        skins.TryRemoveAllPossibleAttachments(PrincessType.baroque);
        Assert.Equal(naked, worn.Count);
        // Works without force because the stored wish for her own clothes was left untouched.
        skins.TryAddDefaultClothes(PrincessType.baroque, force: false);
        Assert.Equal(dressed, worn.Count);
    }

    [Theory, InlineData("front"), InlineData("side")]
    public void A_painted_face_can_be_made_up(string view)
    {
        using GamePlay play = GamePlay.Start("GalleryPrincesses");
        SkeletonData data = PrincessSkinsManager.Instance.SkeletonData;
        // Make-up must have a higher slot number than the face paint of the same view. The place
        // is passed along so that a failure names it.
        Assert.All((string[])["cheekL", "cheekR", "nose", "eyeshadowL", "eyeshadowR", "lips"], place => Assert.True(data.Slot($"{view}/{place}") > data.Slot($"{view}/paint"), place));
    }

    [Fact]
    public void Arms_behind_her_back_hide_behind_her_body_but_not_behind_long_hair()
    {
        using GamePlay play = GamePlay.Start("GalleryPrincesses");
        SkeletonData data = PrincessSkinsManager.Instance.SkeletonData;
        ushort[] order = data.Views[0].Order(data.Slots, raised: Arms.None, lowered: Arms.Left | Arms.Right, holding: Arms.None);
        // Turns the names into positions in the drawing order, which must already be ascending:
        // back hair, arm, sleeve, body. Positions 2, 5, 6, 9 pass; a body at 4 would fail.
        int[] places = [.. ((string[])["hair-back", "armL", "sleeveR", "body"]).Select(name => Array.IndexOf(order, (ushort)data.Slot("front/" + name)))];
        Assert.Equal(places.Order(), places);
    }

    [Fact]
    public void What_is_put_on_before_she_is_seen_waits_for_her()
    {
        using GamePlay play = GamePlay.Start("GalleryPrincesses");
        PrincessSkinsManager skins = PrincessSkinsManager.Instance;
        Skin hat = new("hat"), wings = new("wings");
        // Any attachment will do; it is borrowed from the princess on stage and put under two
        // different slots.
        Attachment thing = play.Find<PrincessBehaviour>().skeletonAnimation.Skeleton.Skin![0].Attachment;
        hat.Set(1, 99, thing);
        wings.Set(2, 99, thing);
        skins.SetAttachmentsToCustomizationSkin(PrincessType.fire, hat);
        skins.SetAttachmentsToCustomizationSkin(PrincessType.fire, wings);
        // Nobody shows fire yet, so her things gather in a temporary skin.
        Assert.Equal("fire_temp", skins.GetPrincessCustomizationSkin(PrincessType.fire)!.Name);
        skins.SetCustomizationSkin(PrincessType.fire, play.Find<PrincessBehaviour>().skeletonAnimation);
        Assert.True(skins.TryGetCustomizationSkin(PrincessType.fire, out Skin? skin));
        // Both have survived: the wings did not replace the hat, and the move to the real skin
        // lost neither.
        Assert.Equal((thing, thing), (skin!.Get(1, 99), skin.Get(2, 99)));
    }

    [Theory]
    [InlineData(PrincessType.ancient_greek, SkinColorType.None, "princess/ancient greek")]
    [InlineData(PrincessType.avatar, SkinColorType.None, "skins/Dark1")]
    [InlineData(PrincessType.avatar, SkinColorType.Pink, "skins/Pink")]
    public void Skins_are_named_after_kind_or_colour(PrincessType princess, SkinColorType colour, string name)
    {
        using GamePlay play = GamePlay.Start("GalleryPrincesses");
        // Gives the avatar her own colour. Without a colour in the question she is named after
        // this one, skins/Dark1, while Pink in the question wins over it. Other princesses are
        // named after their kind, with a space for the underscore.
        PrincessSkinsManager.Instance.InitAvatarCustomSkin(SkinColorType.Dark1);
        Assert.Equal(name, PrincessSkinsManager.Instance.GetSkinName(princess, colour));
        Assert.True(PrincessSkinsManager.Instance.CreateNakedSkin(princess, colour).Count > 0);
    }
}
