/*
 * Checks the signs by which the game draws the eye: badges and bubbles for news, prices, item
 * boxes, the found star and the cards of the shop. The tests change the state through the data
 * managers or the components and then read colour, scale, position or activity from the scene. The
 * news is kept in NotificationDataManager and saved, which is why the first test needs two
 * sessions on one folder. The shop tests open the shop through RoomBase.Instance and wait before
 * they touch a card.
 */
using KamoKIDS;

namespace Tests;

public sealed class BadgeTests
{
    /// <summary>
    /// Asks for Instance at each use, so the second session of a test does not work with the
    /// manager of the first.
    /// </summary>
    private static NotificationDataManager News => NotificationDataManager.Instance;

    [Fact]
    public void What_a_release_brings_gets_badges_from_the_second_session_on_and_only_for_what_is_still_new()
    {
        string folder = Directory.CreateTempSubdirectory("crownlings-").FullName;
        using (GamePlay play = GamePlay.Start(scene: "GalleryShop", data: folder))
        {
            play.Wait(0.2f);
            // A first session has no news to tell, but it leaves the mark that it has been through
            // this.
            Assert.Empty(News.GetCollectionFromType(NotificationType.Misc));
            Assert.Equal("1", SavedData.GetString("Notifications_initialized_3", null));
            // Taking the mark away makes the next start treat the news as not yet handed out. The
            // saved counts and the ice egg are there to see what that start does with things
            // already known.
            SavedData.DeleteKey("Notifications_initialized_3");
            SavedData.SetString("Notifications_Misc", """{"GamesPanelButton":5,"old":1}""");
            PrincessDataManager.Instance.AddNewPrincessData(PrincessType.ice, new PrincessData(1, PrincessType.ice, PrincessLifeType.Egg));
        }
        using (GamePlay play = GamePlay.Start(scene: "GalleryShop", data: folder))
        {
            play.Wait(0.2f);
            News.AddPendingNotification("old", NotificationType.Misc);
            IReadOnlyDictionary<string, int> misc = News.GetCollectionFromType(NotificationType.Misc);
            // The saved 5 survives the start, "old" goes from 1 to 3 when it is added again, and a
            // princess not yet owned gets 3 of her own.
            Assert.Equal((5, 3, 3), (misc["GamesPanelButton"], misc["old"], misc["ShopPrincess_seamaid"]));
            // The player has had the ice egg since the first session, so it is no news.
            Assert.DoesNotContain("ShopPrincess_ice", misc.Keys);

            NotificationController badge = play.Find<ShopItemButton>("Shop1").Notification;
            // Setting the badge up this way leaves it hidden although "old" is pending. It appears
            // with RefreshNotification.
            badge.InitNotification("old", NotificationType.Misc, false);
            Assert.False(badge.Object.Active);
            badge.RefreshNotification();
            Assert.True(badge.Object.Active);
            // One removal clears the whole notification, although its count stood at 3, and hides
            // the badge with it.
            badge.TryRemoveNotification();
            Assert.Equal((false, false), (badge.Object.Active, News.PendingNotificationExists("old", NotificationType.Misc)));
        }
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData("GamesPanelButton", "GamesButton", "NewGame")]
    [InlineData("PrincessShopButton", "ShopButton", "NewEgg")]
    public void A_button_says_that_a_release_brought_something_until_it_is_pressed(string key, string button, string bubble)
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        // Puts the news there by hand, as the start of a fresh game gives none.
        News.AddPendingNotification(key, NotificationType.Misc);
        SavedData.SetInt("notif_Drawing", 1); // seen before
        play.Do("household 2"); // one comes after the other
        play.Until($"{bubble}.NewItemNotification.State == Enabled", within: 65); // the shop rests first
        play.Wait(1);
        // The bubble grows and shrinks by scale, so being active is not enough: above 0.9 it
        // counts as shown, below 0.1 as gone.
        Assert.True(play.Object($"{bubble}/Bubble/NewBadge").ActiveInHierarchy && play.Object(bubble).Transform.LocalScale.X > 0.9f);
        play.Tap($"Hud/Buttons/{button}");
        play.Wait(1);
        // Fails if either is left over, the pending news or the visible bubble.
        Assert.False(News.PendingNotificationExists(key, NotificationType.Misc) || play.Object(bubble).Transform.LocalScale.X > 0.1f);
    }

    [Fact]
    public void A_price_lights_up_as_soon_as_the_player_can_pay_it_and_answers_like_its_egg_even_before()
    {
        using GamePlay play = GamePlay.Start(scene: "GalleryShop");
        play.Wait(0.2f);
        ShopItemButton button = play.Find<ShopItemButton>("Shop2");
        int asked = 0;
        button.OnClick.Add(() => asked++);
        // The egg costs 60: one coin less must leave the price dark, the exact sum must light it.
        foreach ((int coins, bool canPay) in new[] { (59, false), (60, true) })
        {
            PlayerDataManager.Instance.Coins = coins;
            // Given its data again after the coins have changed, so that the price is judged by
            // the new balance.
            button.SetPrincessData(button.EntityData!, true, false, false, false, false);
            Assert.Equal(canPay, button.priceGroup.interactable);
            play.Tap("Shop2/Price");
        }
        // The tap on the dark price counts too: it reaches the card's OnClick although the price
        // group is not interactable.
        Assert.Equal(2, asked);
    }

    [Fact]
    public void Boxes_at_the_edge_close_up_when_one_goes()
    {
        using GamePlay play = GamePlay.Start(begin: static () => { });
        SceneObject root = new("Food");
        // Kept inactive while it is being filled, so that the manager wakes with its slots and
        // boxes already in place.
        root.Active = false;
        FoodItemsManager manager = root.AddComponent<FoodItemsManager>();
        // The slots lie at 0, 100 and 200, so a box's X tells which slot it is in.
        manager.uiSlots = [.. Enumerable.Range(0, 3).Select(i => SceneObject.Draft($"Slot{i}", new RectTransform { AnchoredPosition = new Vector2(i * 100, 0) }).Transform).Cast<RectTransform>()];
        manager.itemBehaviours = [.. new[] { ItemType.Wand, ItemType.FoodBox, ItemType.Drink }.Select(type =>
        {
            // Each box begins at slot 0, which is also where one that was never shown is found
            // later.
            ItemBehaviour box = new SceneObject(type.ToString()).AddComponent<ItemBehaviour>();
            (box.itemType, box.slot) = (type, manager.uiSlots[0]);
            return box;
        })];
        root.Active = true;
        manager.ShowItem(ItemType.FoodBox);
        manager.ShowItem(ItemType.Drink);
        // There is no box for the cake, so this call must change nothing.
        manager.ShowItem(ItemType.BirthdayCake);
        // In the order wand, food box, drink: the wand still waits at 0, the food box has the
        // first slot and the drink the second.
        Assert.Equal([0, 0, 100], manager.itemBehaviours.Select(static box => box.Position.X));
        manager.ShowItem(ItemType.Wand);
        // The wand was shown last but stands first in itemBehaviours. It takes slot 0 and moves
        // the others on to 100 and 200, so the list decides the order, not the time of showing.
        Assert.Equal([0, 100, 200], manager.itemBehaviours.Select(static box => box.Position.X));
    }

    [Fact]
    public void A_found_star_darkens_the_screen_until_it_is_taken_once()
    {
        using GamePlay play = GamePlay.Start(scene: "GalleryStar");
        CollectableStarButton star = play.Find<CollectableStarButton>();
        int taken = 0;
        star.OnClick += () => taken++;
        play.Wait(1);
        Assert.Equal(0.7f, star.fade.Color.A, 0.01f);

        play.Tap("FoundStar/Star");
        // The second tap comes while the star is still on its way out and must not count again.
        play.Tap("FoundStar/Star");
        play.Wait(0.5f);
        Assert.Equal((1, false), (taken, star.Object.Active));
    }

    [Fact]
    public void The_shop_brings_the_two_into_view_who_bring_a_princess()
    {
        using GamePlay play = GamePlay.Start(scene: "MainRoom");
        ShopController shop = RoomBase.Instance.shopController!;
        shop.ShowShop();
        play.Wait(1);
        // Scrolls to one end first, so that the shop has to move to show the parents.
        shop.scrollView!.NormalizedPosition = Vector2.Zero;
        play.Wait(0.5f);

        play.Tap("shop_kawaii_rainbow/Card"); // candy and unicorn, rows apart
        foreach (PrincessType parent in (ReadOnlySpan<PrincessType>)[PrincessType.candy, PrincessType.unicorn])
        {
            Transform egg = play.Object($"shop_{parent}/Card/Picture").Transform;
            // Waits up to 120 steps for the picture to grow, the sign that the shop is pointing at
            // it, and stops at once so that the place is measured at that moment. If it never
            // grows, the check below fails with the parent's name.
            for (int i = 0; i < 120 && egg.LocalScale.X == 1; i++) play.Step();
            // Brought into the scroll view's own coordinates, in which its Rect is given too.
            float y = shop.scrollView.Transform.ToLocal(egg.WorldPosition).Y;
            Rect window = shop.scrollView.RectTransform.Rect;
            Assert.True(egg.LocalScale.X > 1 && y > window.Min.Y && y < window.Max.Y, $"{parent} is not shown");
        }
    }

    [Theory]
    [InlineData(PrincessType.storm)] // nobody brings her
    [InlineData(PrincessType.jellyfish)] // found in the runner, which is still closed
    public void The_card_of_an_egg_to_which_no_way_leads_yet_stays_still(PrincessType type)
    {
        using GamePlay play = GamePlay.Start(scene: "MainRoom");
        ShopController shop = RoomBase.Instance.shopController!;
        shop.ShowShop();
        play.Wait(1);
        float place = shop.scrollView!.NormalizedPosition.Y;
        // Clicks the button directly, so the card need not be in view and the test itself does not
        // scroll.
        play.Find<ShopItemButton>($"shop_{type}").button.Click();
        play.Wait(0.7f);
        Assert.True(shop.IsOpen);
        Assert.Equal(place, shop.scrollView.NormalizedPosition.Y);
        Assert.DoesNotContain(SceneObject.FindAll<ShopItemButton>(), static card => card.picture.Transform.LocalScale.X != 1);
    }

    [Fact]
    public void A_key_hangs_straight_again_though_the_shop_was_closed_while_it_wiggled()
    {
        using GamePlay play = GamePlay.Start(scene: "MainRoom");
        RoomBase.Instance.shopController!.ShowShop();
        play.Wait(1);
        ShopItemButton card = play.Find<ShopItemButton>("shop_cleopatra");
        card.PlayPulsateAnimation(true);
        play.Wait(0.1f);
        // Makes sure that the wiggle is under way, or closing the shop would prove nothing.
        Assert.NotEqual(0, card.keyMarker.LocalAngles.Z);
        play.Do("back");
        play.Wait(1);
        Assert.Equal(0, card.keyMarker.LocalAngles.Z);
    }

    [Fact]
    public void The_card_of_a_princess_who_cannot_be_fetched_says_why()
    {
        using GamePlay play = GamePlay.Start(scene: "MainRoom");
        play.Do("household 2");
        play.Do("toys 99");
        play.Wait(1);
        PrincessBehaviour princess = play.Find<PrincessBehaviour>("princess_baroque");
        // The expected sign is given as a function, because the card to read it from is looked up
        // after the shop has opened.
        foreach ((string toy, Func<ShopItemButton, Sprite> sign) in ((string, Func<ShopItemButton, Sprite>)[])[("Swings", static card => card.playingSign), ("CloudBed", static card => card.asleepSign)])
        {
            // Frees her from the toy of the pass before, so that the next one can take her.
            princess.BreakOff();
            Assert.True(play.Find<ToyBase>(toy).EquipToy(princess));
            play.Wait(3);
            RoomBase.Instance.shopController!.ShowShop();
            play.Wait(1);
            ShopItemButton card = play.Find<ShopItemButton>("shop_baroque");
            Assert.Equal((true, sign(card)), (card.busySign.Object.Active, card.busySign.Sprite));
            play.Do("back");
            play.Wait(1);
        }
    }
}
