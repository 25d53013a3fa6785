/*
 * Tests how clothes, make-up and avatar parts get onto a princess and off again.
 * ClothSkinsCacheManager keeps one skin per item name together with two counts, and putting on an
 * item copies its attachments into the princess's customization skin. Shows compares the two
 * skins, and Counts reads the numbers. The first test needs two games on one data folder, since a
 * room reads the saved clothes when it starts.
 */
using KamoKIDS;

namespace Tests;

public sealed class WornItemTests
{
    private static ClothSkinsCacheManager Clothes => ClothSkinsCacheManager.Instance;

    private static (int Wearers, int Uses) Counts(string name) => (Clothes.ItemSkins[name].PrincessRefsCount, Clothes.ItemSkins[name].UseRefsCount);

    /// <summary>Everything that an item shows can be seen on her.</summary>
    private static bool Shows(PrincessType princess, string item)
    {
        Skin shown = PrincessSkinsManager.Instance.GetPrincessCustomizationSkin(princess)!, own = PrincessSkinsManager.Instance.SkeletonData.FindSkin("items/" + item)!;
        // Compares slot by slot, so an item half covered by another does not count as shown. An
        // item without attachments fails, as it would otherwise pass for anybody.
        return own.Count > 0 && Enumerable.Range(0, own.Count).All(i => shown.Get(own[i].Slot, own[i].Name) == own[i].Attachment);
    }

    [Fact]
    public void A_room_dresses_everybody_as_saved_and_two_who_wear_the_same_share_its_skin()
    {
        string folder = Directory.CreateTempSubdirectory("crownlings-").FullName;
        // This game only writes the save; it has to end before the next one opens the same folder.
        using (GamePlay play = GamePlay.Start("GalleryPrincesses", data: folder))
        {
            play.Do("household 4");
            // Mixes good entries with unknown ones: a dress and an outfit that do not exist, and
            // below them eyelids that do not exist. These must be passed over without harm to the
            // rest.
            SavedData.SetJSON("AnimalClothes", """{"baroque":{"Top":"Top1","Dresses":"NoSuchDress"},"ancient_greek":{"Top":"Top1","Wings":"Wings1"},"chinese":{"Outfit":"Baroque"},"fire":{"Outfit":"Nobody"}}""");
            SavedData.SetJSON("AnimalMakeUp", """{"baroque":{"Eyelids":"Eyelids_999","Lips":"Lips_3"}}""");
        }
        using (GamePlay play = GamePlay.Start("MainRoom", data: folder))
        {
            Assert.True(Shows(PrincessType.baroque, "Top1") && Shows(PrincessType.ancient_greek, "Top1") && Shows(PrincessType.ancient_greek, "Wings1"));
            Assert.True(Shows(PrincessType.baroque, "Lips_3") && Shows(PrincessType.baroque, "Eyelash_Default"));
            Assert.Equal((1, 4), Counts("Top1")); // two by the room, one more as each comes in
            Assert.Contains(play.Messages, static line => line.Text == "Item data not found: NoSuchDress. Princess: baroque. Ignoring.");

            // An outfit named after another princess stands for that princess's own clothes, so
            // all of baroque's must be found on chinese.
            Skin dressed = PrincessSkinsManager.Instance.CreateDefaultClothesSkin(PrincessType.baroque);
            Skin chinese = PrincessSkinsManager.Instance.GetPrincessCustomizationSkin(PrincessType.chinese)!;
            Assert.All(Enumerable.Range(0, dressed.Count), i => Assert.Equal(dressed[i].Attachment, chinese.Get(dressed[i].Slot, dressed[i].Name)));
            // The unknown outfit leaves fire in her own clothes.
            Assert.True(PrincessSkinsManager.Instance.PrincessContainsDefaultClothes(PrincessType.fire));

            PrincessBehaviour greek = RoomBase.Instance.PrincessesManager.FindPrincessByType(PrincessType.ancient_greek)!;
            greek.HideHeadGear();
            // Hiding takes the wings off her skin but remembers them, so that showing the type
            // again needs no name.
            Assert.True(greek.HideClothType(ClothType.Wings));
            Assert.False(Shows(PrincessType.ancient_greek, "Wings1"));
            greek.ShowHiddenClothType(ClothType.Wings);
            Assert.True(Shows(PrincessType.ancient_greek, "Wings1"));
        }
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void An_item_counts_its_wearers_and_gives_the_body_back_when_it_comes_off()
    {
        using GamePlay play = GamePlay.Start("GalleryPrincesses");
        // Her own clothes come off first, so that the entries noted below are the bare body.
        PrincessSkinsManager.Instance.TryRemoveDefaultClothes(PrincessType.baroque, force: true);
        Skin shown = PrincessSkinsManager.Instance.GetPrincessCustomizationSkin(PrincessType.baroque)!;
        // Copied into an array, because the skin itself changes with the next call.
        SkinEntry[] before = [.. Enumerable.Range(0, shown.Count).Select(i => shown[i])];

        ClothSkinsManager skins = ClothSkinsManager.Instance;
        // Putting the same item on twice counts twice.
        Assert.True(Clothes.AddItem(PrincessType.baroque, "Pants1") && Clothes.AddItem(PrincessType.baroque, "Pants1"));
        Assert.True(Shows(PrincessType.baroque, "Pants1"));
        Assert.Equal((2, 2), Counts("Pants1"));
        // After two removals nothing is left, yet a third still returns true. It takes the wearers
        // down to -1, while the uses stop at 0.
        foreach ((int, int) left in ((int, int)[])[(1, 1), (0, 0), (-1, 0)])
        {
            Assert.True(skins.TryRemoveItemFromPrincessSkin(PrincessType.baroque, ClothType.Pants, "Pants1", ignoreCache: false));
            Assert.Equal(left, Counts("Pants1"));
        }
        // The body parts that the trousers had covered are back, in the same order as before.
        Assert.Equal(before, Enumerable.Range(0, shown.Count).Select(i => shown[i]));
        // An item at zero uses stays in the cache until this call; the counts above could still be
        // read for that reason.
        Clothes.CleanUnusedItemSkinsCache();
        Assert.DoesNotContain("Pants1", Clothes.ItemSkins.Keys);
        Assert.False(skins.TryRemoveItemFromPrincessSkin(PrincessType.avatar, ClothType.Top, "lipsTop", ignoreCache: false));
    }

    [Fact]
    public void Who_is_being_dressed_wears_one_thing_in_each_place_and_keeps_it_once_saved()
    {
        using GamePlay play = GamePlay.Start("GalleryPrincesses");
        play.Wait(0.5f); // until the bundles have come
        // The manager works on a bare object, without the wardrobe's scene around it.
        PrincessClothesManager worn = new SceneObject("Wardrobe").AddComponent<PrincessClothesManager>();
        worn.LoadItemsData(PrincessType.baroque);
        // Top2Y2000 takes the place of Top1, and the dress then takes that of both top and
        // trousers. The hat gets in nobody's way, so two of the five remain.
        foreach ((ClothType type, string name) in ((ClothType, string)[])[(ClothType.Top, "Top1"), (ClothType.Pants, "Pants1"), (ClothType.Hat, "Hat1"), (ClothType.Top, "Top2Y2000"), (ClothType.Dresses, "Dresses2Ranch")])
        {
            ClothData item = ClothSkinsCacheManager.LoadItem(type, name)!;
            worn.RegisterAnItem(item);
            worn.AddItem(item);
        }
        // Sorted, so that the order in which things were put on does not matter.
        Assert.Equal([(ClothType.Dresses, "Dresses2Ranch"), (ClothType.Hat, "Hat1")], worn.CurrentItems.Select(static one => (one.Key, one.Value)).Order());
        Assert.True(Shows(PrincessType.baroque, "Dresses2Ranch") && Shows(PrincessType.baroque, "Hat1"));
        worn.SaveSkinData();
        Assert.Equal("""{"baroque":{"Dresses":"Dresses2Ranch","Hat":"Hat1"}}""", SavedData.GetJSON("AnimalClothes", null));

        // The answer leaves out Top, whose place the dress has taken, but names Shoes although
        // none were put on.
        Assert.Equal([ClothType.Hat, ClothType.Shoes], worn.TryRemoveItemsGetModifiedList([ClothType.Top, ClothType.Hat, ClothType.Shoes], ignoreCache: false));
        worn.RemoveAllItems(ignoreCache: true);
        Assert.False(Shows(PrincessType.baroque, "Dresses2Ranch"));
        // The dress is off her skin, yet one item is still listed: with ignoreCache the figure is
        // undressed without the list being emptied.
        Assert.Single(worn.CurrentItems);
    }

    [Fact]
    public void The_avatar_has_the_colour_eyes_and_brows_that_were_chosen()
    {
        using GamePlay play = GamePlay.Start("GalleryPrincesses");
        play.Wait(0.5f);
        SkeletonRenderer figure = play.Find<PrincessBehaviour>().skeletonAnimation;
        PlayerDataManager.Instance.SetAvatarPrincessCustomizationData(new() { [AvatarCustomizationItemType.Skin] = "Skin9", [AvatarCustomizationItemType.Eyes] = "Eyes17", [AvatarCustomizationItemType.Eyebrows] = "Eyebrows3" }, save: false);
        AvatarSkinsManager avatar = AvatarSkinsManager.Instance;
        SkinColorType colour = avatar.SavedColor;
        // The colour is not saved by itself but comes from the data of the chosen skin item.
        Assert.Equal(AvatarSkinsCacheManager.Instance.TryLoadSkinItemDataByName("Skin9")!.Skin, colour);
        // The coloured body comes first, then the figure that wears it, and last the eyes and
        // brows, which are looked for on that same skin below.
        PrincessSkinsManager.Instance.InitAvatarCustomSkin(colour);
        PrincessSkinsManager.Instance.SetCustomizationSkin(PrincessType.avatar, figure);
        avatar.InitializePrincessItemSkins(PrincessType.avatar);
        // Skin9 is missing here because it only sets the body's colour; just the eyes and brows
        // are items with a cached skin.
        Assert.Equal(["Eyebrows3", "Eyes17"], avatar.CacheManager.ItemSkins.Keys.Order());
        Assert.True(Shows(PrincessType.avatar, "Eyes17") && Shows(PrincessType.avatar, "Eyebrows3"));
    }
}
