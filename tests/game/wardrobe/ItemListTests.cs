/*
 * Covers the scrolling item lists of the wardrobe and the clothes they offer. A list has fewer
 * buttons than items and gives a button new data as it scrolls, so the tests look buttons up by
 * their current item instead of holding on to them.
 */
namespace Tests;

public sealed class ItemListTests
{
    [Fact]
    public void A_list_shows_prices_and_what_is_chosen_and_keeps_both_as_its_cells_come_back()
    {
        using GamePlay play = GamePlay.Start("GalleryItems");
        play.Wait(0.5f);
        GalleryItemScroll list = play.Find<GalleryItemScroll>();
        // Without more items than buttons no cell would be reused, and the rest would prove
        // nothing.
        Assert.True(list.GetItemCount() > list.Buttons.Count());
        GalleryItemButton first = Button("Top1");
        play.Do("tap 1062 215");
        play.Step();
        // The chosen item is marked and cannot be pressed again.
        Assert.Equal((false, true), (first.Interactable, first.cell.chosenMark.Active));
        Assert.Equal((252, false), (first.cell.backgroundRectTransform.Size.Y, first.cell.lockMark.Active));

        play.Press("ItemList/Further");
        play.Wait(1.4f);
        play.Release();
        play.Wait(0.5f);
        // Top1 has left the view, so its cell is free to carry another item.
        Assert.DoesNotContain(list.Buttons, static button => button.Data!.Name == "Top1");
        GalleryItemButton locked = list.Buttons.First(static button => button.Data!.UnlockType == CustomizationItemUnlockType.Coins);
        Assert.Equal((true, true, $"{locked.Data!.Price}"), (locked.cell.lockMark.Active, locked.cell.coinButton.Object.Active, locked.cell.coinButtonPriceText.Text));
        locked.Unlock();
        Assert.Equal((false, false), (locked.cell.lockMark.Active, locked.cell.coinButton.Object.Active));

        // Held longer than the way out, 2 seconds against 1.4, so the list surely reaches its
        // start.
        play.Press("ItemList/Back");
        play.Wait(2);
        play.Release();
        play.Wait(0.5f);
        // Looked up anew, as Top1 may have come back in a different cell. The mark has to follow
        // the item, and only one button may bear it.
        Assert.False(Button("Top1").Interactable);
        Assert.Single(list.Buttons, static button => !button.Interactable);

        GalleryItemButton Button(string name) => list.Buttons.First(button => button.Data!.Name == name);
    }

    [Fact]
    public void The_tray_of_a_short_list_ends_below_its_last_thing()
    {
        using GamePlay play = GamePlay.Start("HorseDressUp");
        play.Wait(1);
        HorseDressUpCustomizationItemScroll list = play.Find<HorseDressUpCustomizationItemScroll>();
        Rect tray = Canvases.PixelsOf((RectTransform)list.Transform), last = Canvases.PixelsOf((RectTransform)list.Buttons.Last().Transform);
        // The tray may reach below the last button by half that button's height at most: for one
        // of 100 pixels, by 0 to 50.
        Assert.InRange(last.Min.Y - tray.Min.Y, 0, last.Size.Y / 2);
        Assert.False(list.scrollFurtherButton!.Object.Active);
    }

    [Theory]
    [InlineData("ClothesTabs", AssetBundleType.clothes)]
    [InlineData("RanchTabs", AssetBundleType.ranchprincessclothes)]
    [InlineData("Y2kTabs", AssetBundleType.clothesyear2000)]
    public void Of_every_kind_that_a_wardrobe_lists_there_is_a_choice(string tabs, AssetBundleType bundle)
    {
        using GamePlay play = GamePlay.Start("GalleryPrincesses");
        play.Wait(0.5f); // until the bundles have come
        // Counts only what can really be picked, without the entries for taking off, parts of
        // fusions and disabled clothes. A lookup gives an empty group for a missing type, so that
        // type fails with a count of 0 instead of an exception.
        ILookup<ClothType, ClothData> clothes = AssetBundleLoader.Instance!.LoadAllAssetsFromBundle<ClothData>(bundle)!.Where(static cloth => cloth is { IsRemoveEntry: false, IsPartOfFusion: false, Disabled: false }).ToLookup(static cloth => cloth.Type);
        foreach (ClothType type in Assets.Load<ClothTypeButtonDataHolder>($"wardrobe/{tabs}")!.ButtonData.SelectMany(static tab => tab.Types).Where(static type => type != ClothType.Outfit))
            Assert.True(clothes[type].Count() >= 4, $"{clothes[type].Count()} of {type}");
    }
}
