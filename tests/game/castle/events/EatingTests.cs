/*
 * Plays meals at the FoodTray through a running game and then asserts on the objects behind the
 * picture. Most tests begin with Sit, which returns a GamePlay with a princess already at the
 * table, while the others bring her there in their own way. From then on text commands, taps and
 * waits drive the game, and the row of dishes, the shows, the gift and the cameras are read
 * directly. The managers reached through Instance hold the shared state, so a test that checks
 * what was saved first closes its game and then opens the log or the data folder again. The waits
 * are part of each scenario: shortening one can change which step interrupts which.
 */
using System.Text.Json;
using KamoKIDS;
using static FeedingItemData;

namespace Tests;

/// <summary>At the laid table: buying, feeding, turning the row, and leaving in the middle of anything.</summary>
public sealed class EatingTests
{
    /// <summary>
    /// Pixel positions as text, ready to be put into a command. CAKE is the place of the slot
    /// row.Items[2], whatever dish stands there, and MOUTH lies 230 pixels above it. Both fit a
    /// window of 1280x720, so a test that resizes has to go back before it uses them again.
    /// </summary>
    private const string CAKE = "640 560", MOUTH = "640 330";

    /// <summary>
    /// Starts a game, enters the room and opens the meal; the last wait lets the table come up
    /// before the caller touches anything. The caller owns the returned game and has to dispose it.
    /// </summary>
    private static GamePlay Sit(string? log = null, int coins = 300, (int Width, int Height)? size = null, string? data = null)
    {
        GamePlay play = GamePlay.Start(log: log, size: size, data: data);
        play.Do("household 3");
        play.Do("toys 99");
        play.Do("go MainRoom");
        play.Do("until scene MainRoom within 30");
        // Set after the room is there and before the table is used, so sums can be checked
        // exactly, as in 300 coins less 50 for a dish.
        PlayerDataManager.Instance.Coins = coins;
        play.Do("use FoodTray");
        play.Wait(2.5f);
        return play;
    }

    /// <summary>
    /// Turns the row until the wanted dish stands in Items[2], where CAKE points. The loop ends
    /// after one turn per dish in the data, so an unknown food yields whatever stands there then.
    /// The result is the slot and not the dish: its Data changes as soon as the row turns again.
    /// </summary>
    private static FeedingItem Bring(GamePlay play, EatingActivityFoodType food)
    {
        FeedingItemManager row = play.Find<FeedingItemManager>();
        for (int turns = 0; turns < row.data.Count && row.Items[2].Data.FoodType != food; turns++)
        {
            play.Tap("Next");
            play.Wait(0.6f);
        }
        return row.Items[2];
    }

    /// <summary>
    /// Runs in a wide, a 4:3 and an upright window, so it finds dishes and mouth by object path
    /// instead of by pixels. The 1000 coins are there to pay for the locked dishes on show.
    /// </summary>
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    [InlineData(600, 1000)]
    public void Each_dish_is_eaten_from_where_it_stands_also_after_paying_for_it(int width, int height)
    {
        using GamePlay play = Sit(coins: 1000, size: (width, height));
        AssertGiftIsSeen(); // on the one side while it is locked, afterwards on the other
        foreach (FeedingItem dish in play.Find<FeedingItemManager>().Items)
        {
            string food = dish.Data.FoodType.ToString();
            if (dish.coinsBuyButton.Active) play.Tap(dish.coinsBuyButton.Path);
            int portions = dish.Amount;
            // A dish that is free from the start counts no portions and stays at 0; one just
            // bought holds its AmountToGet.
            Assert.Equal(dish.Data.LockType == CustomizationItemUnlockType.Unlocked ? 0 : dish.Data.AmountToGet, portions);
            play.Wait(0.5f);
            play.Drag(dish.spriteRenderer.Object.Path, "FoodTray/Parlour/Mouth");
            play.Wait(0.5f);
            Assert.True(play.Find<EatingActivityBaseItem>($"{food}_EatingActivityItem").IsRunning, $"she does not eat {food}");
            // A bought dish goes from 3 to 2, for example, while a free one is kept at 0 by
            // Math.Max instead of being expected at -1.
            Assert.Equal(Math.Max(0, portions - 1), dish.Amount);
            play.Wait(3);
        }
        AssertGiftIsSeen();

        // Checks only the left and right edges against the window's width; the height is left
        // open.
        void AssertGiftIsSeen()
        {
            Rect gift = Canvases.PixelsOf((RectTransform)play.Find<EggGiftBox>().Transform);
            Assert.True(gift.Min.X >= 0 && gift.Max.X <= width, $"the gift reaches from {gift.Min.X} to {gift.Max.X}");
        }
    }

    /// <summary>
    /// Each round puts the same princess into another situation and then sends her to the meal
    /// through the games list. The meal must begin whatever she was doing, and leaving it prepares
    /// the next round.
    /// </summary>
    [Fact]
    public void Whoever_is_chosen_in_the_games_list_gets_her_meal_wherever_she_is()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("toys 99");
        play.Do("household 8");
        play.Wait(1);
        PrincessManager everybody = RoomBase.Instance.PrincessesManager;
        ToyFoodTray table = play.Find<ToyFoodTray>();
        Machine machine = play.Find<Machine>();
        PrincessType type = PrincessType.baroque, other = PrincessType.forest;
        // Looks her up by type at each use instead of keeping a reference, since one round
        // despawns her. Choose calls this before it runs the round's action, so she must be in the
        // room whenever a round begins.
        PrincessBehaviour Her() => everybody.FindPrincessByType(type)!;
        Choose("on the floor", static () => { });
        Choose("in a toy", () => Put("Swings"));
        Choose("in a bed", () => Put("CloudBed"));
        // The right side is read before anything is assigned, so she is lifted by 5 from where she
        // stood and sent upwards at the same time.
        Choose("in the air", () => (Her().Position, Her().rigidBody.Velocity) = (Her().Position + new Vector3(0, 5, 0), new Vector3(0, 5, 0)));
        Choose("in a talk", () => new PrincessDialog().Begin(Her(), everybody.FindPrincessByType(other)!));
        Choose("with the cat", () => play.Find<KMCCatBehaviour>().TryBeginPrincessInteraction(Her(), isHerIdea: true));
        // Both pods are filled before the matching begins, so she is taken out of a running
        // machine and not merely out of a pod.
        Choose("in the machine", () =>
        {
            machine.TryPutPrincessInPod(Her(), machine.pod1);
            machine.TryPutPrincessInPod(everybody.FindPrincessByType(other)!, machine.pod2);
            machine.BeginMatching();
        });
        // The same helper serves both rounds: first she is the child who celebrates, then the
        // party belongs to her friend.
        Choose("at her own party", () => Celebrate(type));
        Choose("at a friend's party", () => Celebrate(other));
        Choose("elsewhere", () => everybody.DespawnPrincess(type));

        void Celebrate(PrincessType child)
        {
            RoomBase.Instance.bdayController!.StartCelebration(everybody.FindPrincessByType(child)!, CelebrationTypes.BirthdayParty);
            play.Wait(3); // her guests have come
        }

        // Asserts that the toy took her, or the round would pass with her still standing on the
        // floor.
        void Put(string name)
        {
            ToyBase toy = play.Find<ToyBase>(name);
            toy.TryForceRemove(); // somebody may have found it by herself
            toy.SetEmpty();
            Assert.True(toy.EquipToy(Her()));
        }

        // BreakOff and the hidden bubble clear away what the last round left, then the action sets
        // the scene and a second passes so that it is under way. The taps after it follow a
        // player's path through the list, with a pause for each window to open.
        void Choose(string place, Action go)
        {
            Her().BreakOff();
            Her().mindBubble.Hide();
            go();
            play.Wait(1);
            play.Tap("GamesButton");
            play.Wait(0.6f);
            play.Tap("ActivitiesTab");
            play.Wait(0.2f);
            play.Tap("Eating/Card");
            play.Wait(0.6f);
            play.Tap("ChooseButton");
            // Checked before the long wait: the choice is stored at the tap, while the meal itself
            // gets four more seconds to begin.
            Assert.Equal(type, TempDataManager.Instance.PrincessSelectedForActivity);
            play.Wait(4);
            Assert.True(table.Princess.OrNone?.PrincessType == type && ActivityManager.IsAnyActive, $"no meal for whoever is {place}");
            play.Tap("ActivityUI/ExitButton");
            play.Wait(2);
        }
    }

    /// <summary>
    /// Guards the framing of the meal at both ends, with a hat that makes her taller. She is
    /// dressed before the room is entered, so she wears it when she is measured.
    /// </summary>
    [Fact]
    public void Her_hat_stays_below_the_coins_and_her_mouth_above_the_table()
    {
        using GamePlay play = GamePlay.Start();
        play.Do("household 3");
        play.Do("toys 99");
        PlayerDataManager.Instance.SetPrincessClothing(PrincessType.baroque, new() { [ClothType.Hat] = "Hat6" }, _save: true); // on a tower of hair
        play.Do("go MainRoom");
        play.Do("until scene MainRoom within 30");
        play.Do("use FoodTray baroque");
        play.Wait(2.5f);
        SkeletonRenderer she = RoomBase.Instance.PrincessesManager.FindPrincessByType(PrincessType.baroque)!.skeletonAnimation;
        // Larger Y means higher up in the pixels compared here, so "less than" puts the hat under
        // the middle of the bar. The text commands count the other way: there the cake at 560 lies
        // below the mouth at 330.
        Assert.True(Camera.Main!.WorldToScreen(she.Transform.ToWorld(new Vector3(0, she.ShownArea.Max.Y, 0))).Y < Canvases.PixelsOf((RectTransform)play.Find<CoinsBar>().Transform).Center.Y);
        // Compares heights in the world, not on the screen: the bone of the mouth against the
        // upper edge of the table's picture.
        Assert.True(she.PositionOf(she.data.Bone("mouth")).Y > play.Find<SpriteRenderer>("FoodTray/Parlour/Front/Table").Bounds!.Value.Max.Y);
    }

    [Fact]
    public void The_room_does_not_jump_after_a_meal_to_where_a_finger_went_meanwhile()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("household 3");
        play.Do("toys 99");
        play.Do("press 300 700"); // it holds the floor while another one brings her to the table
        play.Do("use FoodTray");
        play.Wait(2);
        play.Do("move 900 700");
        play.Do("release");
        // Taken from the camera of the meal after the first finger has moved and let go. The
        // room's camera must end at this same place, so neither that drag nor the ones made right
        // after leaving may shift it.
        float x = play.Find<ActivityCamera>().activityCamera.Position.X;
        play.Tap("ActivityUI/ExitButton");
        play.Do("press 900 700"); // and others come too early
        play.Do("finger 2 press DrinkBox");
        play.Do("finger 2 move 1279 300");
        play.Do("move 300 700 in 0.5");
        play.Do("finger 2 release");
        play.Do("release");
        play.Wait(3);
        Assert.Equal(x, RoomBase.Instance.GameCamera.Position.X, 0.01f);
    }

    [Fact]
    public void The_view_glides_back_after_a_meal_to_where_it_was_before()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("household 3");
        play.Do("toys 6");
        RoomBase.Instance.SetCameraX(-16, clamp: true); // the table stands at the left edge of the view
        // The test inside First has an effect: each princess asked is told to break off, and the
        // first who does is seated.
        Assert.True(play.Find<ToyFoodTray>().EquipToy(RoomBase.Instance.PrincessesManager.Princesses.First(static one => one.BreakOff())));
        play.Wait(3);
        play.Tap("ActivityUI/ExitButton");
        float x = Camera.Main!.Position.X;
        // Compares each of 90 frames with the one before. A cut from the table to the room would
        // show as one step of more than 0.5, even if the view ended in the right place.
        for (int frame = 0; frame < 90; frame++)
        {
            float before = x;
            play.Step();
            x = Camera.Main!.Position.X;
            Assert.Equal(before, x, 0.5f);
        }
        // Compared without tolerance, so the glide has to end exactly where SetCameraX put the
        // view and not just near it.
        Assert.Equal(-16, x);
    }

    /// <summary>
    /// Two things withhold input here, the opening lock and the meal. The end of the first must not
    /// hand it back while the second still runs.
    /// </summary>
    [Fact]
    public void A_meal_that_begins_while_a_lock_opens_keeps_fingers_from_the_room_to_its_end()
    {
        using GamePlay play = Sit();
        play.Tap("ExitButton");
        play.Wait(3);
        Assert.True(InputManager.Instance!.CanInteract);
        PortalBox chest = play.Find<PortalBox>();
        chest.UnlockLock(isFirst: true, RoomBase.Instance.PrincessesManager.FindPrincessByType(PrincessType.baroque)!);
        // Waits until the spell runs; the loop after it then steps to the very frame in which
        // input is taken away, and only then does the meal begin.
        play.Do("until PortalBox.KeySpell.IsInProgress == True within 1");
        while (InputManager.Instance.CanInteract) play.Step();
        PrincessBehaviour guest = RoomBase.Instance.PrincessesManager.Princesses.First(static one => one.BreakOff());
        Assert.True(play.Find<ToyFoodTray>().EquipToy(guest));
        play.Do("until PortalBox.KeySpell.IsInProgress == False within 30");
        Assert.True(ActivityManager.IsAnyActive);
        // With "or" inside Assert.False both have to be off; the last assertion wants both on
        // again.
        Assert.False(InputManager.Instance.CanInteract || CameraMovement.Instance!.AllowMovement);
        play.Tap("ExitButton");
        play.Wait(2);
        Assert.True(InputManager.Instance.CanInteract && CameraMovement.Instance.AllowMovement);
    }

    /// <summary>
    /// Follows one purchase to its end: 300 coins become 250 and three portions, the portions go
    /// down with the meals, and both the saved number and the log agree afterwards.
    /// </summary>
    [Fact]
    public void Portions_are_bought_eaten_and_come_back_when_the_next_dish_follows_at_once()
    {
        string log = Path.GetTempFileName();
        using (GamePlay play = Sit(log))
        {
            FeedingItem cake = Bring(play, EatingActivityFoodType.HeartsCupcake);
            // Taps the button under the slot at CAKE, 88 pixels further down.
            play.Do("tap 640 648");
            play.Wait(0.5f);
            Assert.Equal((250, 3, "x3"), (PlayerDataManager.Instance.Coins, cake.Amount, cake.amountText.Text));

            play.Do($"drag {CAKE} to {MOUTH} in 0.3");
            play.Wait(0.6f);
            Assert.Equal(2, cake.Amount);
            // The count stays at 2 because two things cancel out: the new portion takes one away,
            // and the interrupted one gives one back.
            play.Do($"drag {CAKE} to {MOUTH} in 0.3"); // one goes, the one she had hardly begun comes back
            play.Wait(4);
            Assert.Equal(2, cake.Amount);
            // Four seconds have passed, so the portion before is finished and nothing comes back:
            // 2 becomes 1.
            play.Do($"drag {CAKE} to {MOUTH} in 0.3");
            play.Wait(0.5f);
            Assert.Equal(1, cake.Amount);

            play.Tap("ExitButton");
            play.Wait(2);
            // Leaving about half a second after the third portion was given refunds nothing, so 1
            // is what the save holds.
            Assert.Equal(1, SavedData.GetInt("HeartsCupcake_food", 0));
        }
        // The log has one JSON object on each line and is read only after the game is closed.
        // Assert.Single also fails when the purchase was written twice.
        JsonElement bought = Assert.Single(File.ReadLines(log).Select(static line => JsonElement.Parse(line)),
            static line => line.TryGetProperty("category", out JsonElement category) && category.GetString()?.StartsWith("bought_item", StringComparison.Ordinal) == true);
        Assert.Equal(("bought_item_with_coins_from_0_to_10", "0,0;1,0;2,0;3,0;4,0;5,0;6,0;7,0;8,0;9,1;"), (bought.GetProperty("category").GetString(), bought.GetProperty("action").GetString()));
        File.Delete(log);
    }

    [Fact]
    public void Whoever_leaves_over_the_third_dish_finds_the_egg_in_the_room()
    {
        using GamePlay play = Sit();
        for (int dish = 0; dish < 3; dish++)
        {
            play.Do($"drag {CAKE} to {MOUTH} in 0.3");
            play.Wait(3.5f);
        }
        // The gift has not been tapped. The egg has to reach the room all the same, so it must not
        // depend on the box being opened.
        play.Tap("ExitButton");
        play.Wait(3);
        Assert.True(play.Find<LockedEggController>().IsEffective);
    }

    /// <summary>
    /// Follows one egg all the way: three dishes unlock it, the gift carries it to the exit button,
    /// it stands locked in the room, and a sticker earned in a second meal frees it.
    /// </summary>
    [Fact]
    public void A_gift_opens_after_three_dishes_and_a_sticker_from_a_longer_meal_frees_its_egg()
    {
        using GamePlay play = Sit();
        EggGiftBox box = play.Find<EggGiftBox>();
        PrincessType kind = box.LockedEggAnimal.Type;
        EggRewardsPlayerData reward = PlayerDataManager.Instance.EggRewardPrincessesData[kind];
        int opened = 0, arrived = 0;
        // Both events are counted and not just noted, so a second opening or a second arrival
        // would be seen.
        box.OnGiftBoxClick += (_, _) => opened++;
        box.OnHomeButtonReach += () => arrived++;
        for (int dish = 0; dish < 3; dish++)
        {
            // Tapped before each of the three dishes, when the egg is still locked; the count of 0
            // below shows that none of these taps opened the box.
            play.Tap("EggGiftBox");
            Assert.False(reward.IsEggUnlocked);
            play.Do($"drag {CAKE} to {MOUTH} in 0.3");
            play.Wait(dish < 2 ? 3.5f : 6); // the next one comes while she still chews
        }
        Assert.Equal((true, 0), (reward.IsEggUnlocked, opened));
        play.Wait(3);
        play.Do("resize 1600x900"); // the way home begins elsewhere now
        play.Tap("EggGiftBox");
        // The second tap comes while the first is being answered and must not count: one opening,
        // one arrival, and the box is gone.
        play.Tap("EggGiftBox");
        play.Wait(3);
        Assert.Equal((1, 1, false), (opened, arrived, box.Object.Active));
        // Measured after the resize, so the flight has to aim at where the button is now and not
        // at where it was when the meal began.
        Assert.True(Vector3.Distance(play.Object("ExitButton").Transform.WorldPosition, box.eggImage.Transform.WorldPosition) < 1);
        play.Do("resize 1280x720");

        play.Tap("ExitButton");
        play.Wait(3);
        Assert.Equal(kind, play.Find<LockedEggController>().princessType);
        play.Do("use FoodTray");
        play.Wait(2.5f);
        Assert.False(Inspect.Find("EggGiftBox").IsAlive); // one egg at a time
        StarsBar bar = play.Find<StarsBar>();
        // The bar must belong to the very egg from the gift and start at no stars.
        Assert.Equal((kind, "0"), (bar.LockedAnimal, bar.starCountText.Text));
        for (int dish = 0; dish < 6; dish++)
        {
            play.Do($"drag {CAKE} to {MOUTH} in 0.3");
            play.Wait(6);
        }
        play.Do("resize 1600x900"); // and so does the bar
        play.Tap("JellyfishSticker");
        play.Wait(0.6f);
        Assert.True(Vector3.Distance(bar.starsBar.Transform.WorldPosition, play.Object("JellyfishSticker").Transform.WorldPosition) < 100);
        play.Tap("ExitButton"); // it still flies
        play.Wait(5);
        // The meal was left in mid-flight, yet the sticker has to count and turn the locked egg
        // into one that the household owns.
        Assert.True(PrincessDataManager.Instance.PrincessExists(kind, PrincessLifeType.Egg));
        Assert.False(Inspect.Find("LockedEgg").IsAlive || bar.IsEffective);
    }

    [Fact]
    public void Whoever_closes_the_window_while_a_sticker_flies_has_it()
    {
        // Both games use this folder, so the second sees just what the first one saved.
        string data = Directory.CreateTempSubdirectory("crownlings-").FullName;
        using (GamePlay play = Sit(data: data))
        {
            EggRewardsCollectablesController stickers = play.Find<EggRewardsCollectablesController>();
            // Unlocks the egg and lays out the sticker by hand, which spares the test the nine
            // dishes that the long way takes.
            PlayerDataManager.Instance.SetEggRewardPrincessUnlocked(PrincessType.jellyfish);
            stickers.SpawnClickableStickers(RoomBase.Instance.eggRewardsController!.rewardsData.LockedPrincesses[PrincessType.jellyfish], default, stickers.Transform);
            play.Wait(1);
            play.Tap("JellyfishSticker");
            // Still 0 after the tap: the sticker is on its way, and only this makes the closing of
            // the game the moment under test.
            Assert.Equal(0, PlayerDataManager.Instance.GetUnlockedStickersCount(PrincessType.jellyfish));
        }
        using (GamePlay.Start("Meadow", data: data)) Assert.Equal(1, PlayerDataManager.Instance.GetUnlockedStickersCount(PrincessType.jellyfish));
        Directory.Delete(data, recursive: true);
    }

    [Fact]
    public void A_present_waits_until_the_meal_is_over_and_then_falls_where_it_is_seen()
    {
        using GamePlay play = Sit();
        RoomBase room = RoomBase.Instance;
        float seen = room.GameCamera.Position.X;
        // Picks the toy whose place is nearest to the middle of the view, so that the gift belongs
        // to something close by.
        ToyDataBase nearest = room.itemsDisplay!.toyData.MinBy(toy => MathF.Abs(toy.ToyPosition.X - seen))!;
        Assert.True(room.giftsManager!.TrySpawnGift(GiftboxType.MakeUpMirror, nearest));
        play.Wait(3);
        // The gift was accepted above but has not appeared in three seconds, so it is being held
        // back and not refused.
        Assert.False(Inspect.Find("Giftbox").IsAlive);

        play.Tap("ExitButton");
        play.Until("object Giftbox", 5);
        Assert.True(RoomBase.IsWatched);
        Assert.True(room.ObjIsInCameraArea(play.Object("Giftbox")));
    }

    /// <summary>
    /// Runs each dish's show directly, without buying or dragging, and breaks it off at a random
    /// moment. What a show changes on her has to be undone from any point, not only at its end.
    /// </summary>
    [Fact]
    public void Every_show_can_be_broken_off_and_leaves_her_as_she_was()
    {
        using GamePlay play = Sit();
        FeedingItemManager row = play.Find<FeedingItemManager>();
        PrincessBehaviour guest = play.Find<ToyFoodTray>().Princess!;
        foreach (FeedingItemData food in row.data)
        {
            EatingActivityBaseItem show = row.TryGetEatingActivityItem(food);
            // Made active before it starts, because the interruption goes through the row and not
            // through the show.
            row.SetActiveEatingActivityItem(show);
            show.StartItemAnimations(guest);
            play.Wait(0.1f);
            Assert.True(IsHeard(), $"{food.FoodType} makes no sound");
            play.Wait(Chance.Range(0, 7f) * Chance.Range(0, 1f)); // early more often than late
            row.Interrupt(canRefund: false);
            // Asked before another frame passes, so the sound has to stop within the interruption
            // itself; her figure gets two frames to settle.
            Assert.False(IsHeard(), $"{food.FoodType} is still heard");
            play.Step(2);
            Transform figure = guest.skeletonAnimation.Transform;
            Assert.True(figure.LocalScale == Vector3.One && figure.LocalPosition == Vector3.Zero, $"{food.FoodType} leaves her {figure.LocalScale} at {figure.LocalPosition}");
            Assert.False(show.Object.Active);
        }
        play.Tap("ExitButton");
        play.Wait(2.5f);
        // After leaving, size, sorting layer and collider are back, so she can be seen and touched
        // in the room as before.
        Assert.Equal((Vector3.One, 0, true), (guest.Transform.LocalScale, guest.sortingGroup.sortingLayer, guest.sphereCollider.Enabled));
        Assert.False(ActivityManager.IsAnyActive);
        Assert.True(InputManager.Instance!.CanInteract && CameraMovement.Instance!.AllowMovement);
    }

    [Fact]
    public void Frost_is_scratched_only_while_it_is_there_and_the_finger_carries_no_dish()
    {
        using GamePlay play = Sit();
        FeedingItemManager row = play.Find<FeedingItemManager>();
        EatingActivityBaseItem show = row.TryGetEatingActivityItem(row.data.Find(static food => food.FoodType == EatingActivityFoodType.FrostCocktail)!);
        row.SetActiveEatingActivityItem(show);
        show.StartItemAnimations(play.Find<ToyFoodTray>().Princess!);
        play.Until("Finger.RevealTextureCollider.RevealTextureEnabled == True");
        // Takes up the dish at CAKE while the frost can be scratched. Scratching has to pause as
        // long as the finger carries something and return once it lets go.
        play.Do($"press {CAKE}");
        play.Do("move 300 300 in 0.2");
        Assert.False(IsScratching());
        play.Wait(0.3f);
        play.Release();
        Assert.True(IsScratching());
        play.Wait(1);
        play.Do($"press {CAKE}");
        play.Do("move 300 300 in 0.2");
        // This time the frost fades while the dish is held, so letting go must not switch the
        // scratching on again.
        play.Until("FrostCocktail_EatingActivityItem/Layer.SpriteRenderer.Alpha < 0.4"); // it melts by itself
        play.Release();
        play.Wait(2);
        Assert.False(IsScratching());

        // A second run of the same show has to work after the first one melted; errors would turn
        // up among the messages.
        show.StartItemAnimations(play.Find<ToyFoodTray>().Princess!); // once more
        play.Until("Finger.RevealTextureCollider.RevealTextureEnabled == True");
        play.Do("drag 500 300 to 800 300 in 0.3");
        Assert.DoesNotContain(play.Messages, static line => line.Exception is not null);

        // Inactive children are searched too, or the lookup could come back empty while the layer
        // is hidden.
        bool IsScratching() => show.GetComponentInChildren<RevealTextureCollider>(withInactive: true)!.RevealTextureEnabled;
    }

    /// <summary>
    /// Looks only at the clips in the list for activities, so other sounds of the room do not count
    /// as the show being heard.
    /// </summary>
    private static bool IsHeard()
    {
        SoundController sounds = SoundController.Instance!;
        return sounds.activitiesSoundList.Sounds.SelectMany(static sound => sound.Clips).Any(sounds.IsSpatialAudioClipPlaying);
    }

    [Fact]
    public void The_row_goes_along_with_the_finger_and_a_second_visit_finds_it_in_its_place()
    {
        using GamePlay play = Sit(coins: 0);
        FeedingItemManager row = play.Find<FeedingItemManager>();
        // Copies the foods in slot order, so a later turn does not change a list taken earlier.
        EatingActivityFoodType[] Shown() => [.. row.Items.Select(static item => item.Data.FoodType)];
        EatingActivityFoodType[] first = Shown();
        play.Do("drag 500 660 to 700 660 in 0.2");
        play.Wait(0.7f);
        // The slots count from right to left: Items[2] is at x 640 and Items[1] at 827. One turn
        // to the right therefore puts the dish of Items[1] into Items[0], and so on along the row.
        Assert.Equal(first[1..], Shown()[..^1]); // everything has moved to the right
        play.Do("drag 700 660 to 500 660 in 0.2");
        play.Wait(0.7f);
        Assert.Equal(first, Shown());

        play.Do($"press {CAKE}");
        play.Do("move 840 560 in 0.3"); // and stays there
        play.Wait(2.6f);
        // A finger held 200 pixels to the side keeps the row turning: after 2.6 seconds it has
        // gone two places, where a short drag of the same length gave one.
        Assert.Equal(first[2..], Shown()[..^2]);
        play.Release();
        play.Tap("Previous");
        play.Wait(0.6f);
        play.Tap("Previous");
        play.Wait(0.6f);
        Assert.Equal(first, Shown());

        play.Do("tap 827 631"); // nobody can pay for it
        play.Wait(0.3f);
        Assert.Equal((0, 0), (PlayerDataManager.Instance.Coins, row.Items[1].Amount));

        play.Tap("ExitButton");
        play.Do("until FoodTray.ToyFoodTray.State == Empty within 5");
        play.Wait(0.4f);
        play.Do("use FoodTray");
        play.Wait(2.5f);
        // Each dish must stand on its own page position again, even though the second visit begins
        // soon after the first has ended.
        Assert.All(row.Items.Zip(row.pagePositions), static pair => Assert.True(Vector3.Distance(pair.First.Transform.LocalPosition, pair.Second) < 0.01f));
        Assert.True(row.Object.ActiveInHierarchy && ActivityManager.IsAnyActive);
    }

    [Fact]
    public void A_film_brings_the_dish_it_was_watched_for_though_the_row_has_turned()
    {
        using GamePlay play = Sit();
        StandInNetwork network = new();
        network.Start(play);
        // Keeps the slot, and the line after it the dish. Next moves the row to the right, so this
        // slot at the edge is the one that gets another dish.
        FeedingItem leaving = play.Find<FeedingItemManager>().Items[0];
        FeedingItemData wanted = leaving.Data;
        Assert.Equal(EatingActivityFoodType.BatCake, wanted.FoodType);
        play.Tap("Next");
        // Bought while the row is already turning, so the film belongs to BatCake although the
        // slot is about to show something else.
        leaving.TryBuy();
        play.Wait(1);
        Assert.NotEqual(wanted, leaving.Data);
        network.AdCompleted(true);
        play.Step(3);
        // The portions go to the dish that was asked for, and the new one in the slot stays at 0;
        // crediting the slot's present Data would fail here.
        Assert.Equal((wanted.AmountToGet, 0), (FeedingItemManager.GetAmount(wanted), leaving.Amount));
    }
}
