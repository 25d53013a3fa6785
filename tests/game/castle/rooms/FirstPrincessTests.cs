/*
 * Follows a new player from the first egg to the second princess, and checks the rules met on the
 * way: prices, the countdown, the gift for an hour's absence and the hands that show what to do.
 * Most tests act inside player.Visit, which opens the game, runs the given steps and closes it, so
 * whatever a later visit expects must have been saved by an earlier one. WaveWand and TapEgg come
 * from NewPlayer through the static using. The test with two eggs starts a GamePlay of its own,
 * because it needs a furnished room instead of a new player.
 */
using System.Globalization;
using KamoKIDS;
using static Tests.NewPlayer;

namespace Tests;

/// <summary>The first quarter of an hour of a new player, with the game closed and opened again at every stage.</summary>
public sealed class FirstPrincessTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test case, so every row of a theory begins with a
    /// fresh player.
    /// </summary>
    private readonly NewPlayer player = new();

    public void Dispose() => player.Dispose();

    /// <summary>
    /// Looks the record up on each call, so checks before and after a step both read the current
    /// one. The type must already have a record; otherwise reading a member of the result throws.
    /// </summary>
    private static PrincessData Record(PrincessType type = PrincessType.baroque) => PrincessDataManager.Instance.GetPrincessData(type)!;

    [Fact]
    public void A_new_player_gets_one_egg_opens_it_with_the_wand_and_four_taps_and_buys_the_next()
    {
        // Kept outside the visits to compare the id counter across a restart. The counter is one
        // ahead of the egg's own id, and if reopening laid another egg it would have moved on.
        int spawnId = 0;
        player.Visit(_ =>
        {
            Assert.Equal((PrincessLifeType.Egg, 4, 1), (Record().LifeType, Record().TapToBreakCounter, Record().LockCounter));
            spawnId = PlayerDataManager.Instance.GlobalPrincessId;
            Assert.Equal(spawnId - 1, Record().SpawnId);
        });
        player.Visit(play =>
        {
            Assert.Equal(spawnId, PlayerDataManager.Instance.GlobalPrincessId);
            Assert.Single(RoomBase.Instance.PrincessesManager.EggPrincesses);
            WaveWand(play);
            Assert.Equal(0, Record().LockCounter);
        });
        player.Visit(play =>
        {
            TapEgg(play);
            TapEgg(play);
            // Two of the four taps are spent. The next visit needs exactly two more, which shows
            // that the count survives closing the game.
            Assert.Equal(2, Record().TapToBreakCounter);
        });
        player.Visit(play =>
        {
            TapEgg(play);
            // After the third tap one is left: still an egg, and no portal box. The fourth must
            // change both at once, without any waiting.
            Assert.Equal((PrincessLifeType.Egg, false), (Record().LifeType, play.Find<ItemsDisplayMainRoom>().portalBox!.Object.Active));
            TapEgg(play);
            Assert.True(play.Find<ItemsDisplayMainRoom>().portalBox!.Object.Active);
            Assert.Equal(PrincessLifeType.Adult, Record().LifeType);
            Assert.Empty(RoomBase.Instance.PrincessesManager.EggPrincesses);
            Assert.True(RoomBase.Instance.PrincessesManager.FindPrincessByType(PrincessType.baroque).IsAlive);
            Assert.Equal((1, 1), (SavedData.GetInt("FirstGiftCoins", 0), SavedData.GetInt("GamesUnlocked", 0)));

            // The first moment is hers; then her presents fall one by one.
            List<int> seen = [];
            // Notes the number of boxes only when it changes, over 240 frames. Two boxes appearing
            // in the same frame would give 0, 2, 3 and fail, as would boxes lying there from the
            // first frame.
            for (int i = 0; i < 4 * 60; i++)
            {
                int there = SceneObject.FindAll<GiftboxBase>().Count;
                if (seen.Count == 0 || seen[^1] != there) seen.Add(there);
                play.Step();
            }
            Assert.Equal([0, 1, 2, 3], seen);
        });
        player.Visit(play =>
        {
            play.Find<PrincessBehaviour>("princess_baroque").Position = play.Object("Giftbox").Transform.WorldPosition - Vector3.UnitZ; // in front of her presents
            int before = RoomBase.Instance.itemsDisplay!.GetUnlockedItemCount();
            for (int toys = 1; toys <= 2; toys++)
            {
                play.Tap("Giftbox/Body");
                Assert.InRange(play.Object("OutOfBox").Transform.WorldScale.X, 0, 0.02f); // first the lid goes off
                Assert.Equal(0, SizeOfGlass());
                play.Wait(2);
                // Gives 0 after the first toy and 1 after the second, so the glass stays away
                // while a toy is still to be unpacked.
                Assert.Equal(toys - 1, SizeOfGlass()); // what can be won next comes after the last toy
                Assert.False(Inspect.Find("OutOfBox").IsAlive);
                Assert.Equal(before + toys, RoomBase.Instance.itemsDisplay.GetUnlockedItemCount());
            }
            play.Tap("CoinsGiftbox/Body");
            play.Wait(2);
            play.Tap("CollectButton");
            play.Wait(1);
            // Two toys and the coins make up the three presents, so nothing may be left to hand
            // out again.
            Assert.Empty(GiftsDataManager.Instance.Gifts);
            play.Tap("ShopButton");
            play.Wait(1);
            play.Tap("shop_ancient_greek/Price");
            play.Wait(1);
            Assert.Equal(PrincessLifeType.Egg, Record(PrincessType.ancient_greek).LifeType);

            // A missing preview and a hidden one both count as 0, so the checks above need not
            // tell them apart.
            static float SizeOfGlass() => RoomBase.Instance.itemsDisplay!.Preview is { Object.Active: true } glass ? glass.Transform.LocalScale.X : 0;
        });
        player.Visit(play =>
        {
            Assert.Equal(PrincessEggState.TimerLocked, play.Find<AnimalBabyBehaviour>("princessEgg_ancient_greek").EggState);
            // The bought egg is locked by time first, and the wand is of use only after that;
            // moving the clock saves playing through the wait.
            play.Do("clock +120");
            WaveWand(play, PrincessType.ancient_greek);
        });
        player.Visit(play =>
        {
            for (int i = 0; i < 4; i++) TapEgg(play, PrincessType.ancient_greek);
            Assert.Equal(2, RoomBase.Instance.PrincessesManager.SpawnedPrincessCount);
        });
    }

    /// <summary>
    /// The two sides of the limit: one coin short and exactly enough. A sale leaves 0 coins and
    /// closes the shop; a refusal leaves the coins untouched, adds no record and keeps the shop
    /// open.
    /// </summary>
    [Theory]
    [InlineData(-1, false)]
    [InlineData(0, true)]
    public void An_egg_is_sold_to_whoever_can_pay_it(int more, bool isSold) => player.Visit(play =>
    {
        int price = PlayerDataManager.Instance.princessesEntityData!.GetPrincessSpawnDataByType(PrincessType.ancient_greek)!.Price;
        PlayerDataManager.Instance.Coins = price + more;
        ShopController shop = RoomBase.Instance.shopController!;
        shop.ShowShop();
        play.Wait(1);
        shop.OnBuy(PrincessType.ancient_greek);
        Assert.Equal((isSold ? 0 : price + more, isSold, !isSold),
            (PlayerDataManager.Instance.Coins, PrincessDataManager.Instance.PrincessExists(PrincessType.ancient_greek), shop.IsOpen));
    });

    [Theory]
    [InlineData(61, 1)]
    [InlineData(59, 0)]
    [InlineData(61, 1, true)]
    public void Whoever_stays_away_for_an_hour_finds_a_box_of_coins(int minutes, int boxes, bool leavesByTitle = false)
    {
        player.Visit(play =>
        {
            Assert.Empty(GiftsDataManager.Instance.Gifts);
            // The other rows close the game straight from the room. This one goes back to the
            // title first, so the absence must be counted from there as well.
            if (!leavesByTitle) return;
            play.Do("back");
            play.Do("until scene IntroScene within 5");
        });
        // One minute less than the row says is added: 60 for 61, and 58 for 59, which leaves two
        // minutes for the time the visits themselves take.
        player.Now += TimeSpan.FromMinutes(minutes - 1);
        player.Visit(_ => Assert.Equal((boxes, boxes), (GiftsDataManager.Instance.Gifts.Count, SavedData.GetInt("CoinGiftActive", 0))));
    }

    [Fact]
    public void The_hour_is_counted_to_the_second_and_begins_anew_with_each_box() => player.Visit(play =>
    {
        MainRoom room = play.Find<MainRoom>();
        // Whole seconds since 1970, the same form in which appExitTime is stored. No frame runs
        // during the test, so now holds for all its calls.
        int now = (int)(Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds;

        room.TryCreateCoinGift(); // nobody has been away yet
        SavedData.SetInt("appExitTime", now - 3599);
        room.TryCreateCoinGift();
        Assert.Empty(GiftsDataManager.Instance.Gifts);

        // 3599 seconds gave nothing and 3600 give one box. Creating it also moves appExitTime to
        // now, so the next hour counts from this box.
        SavedData.SetInt("appExitTime", now - 3600);
        room.TryCreateCoinGift();
        Assert.Equal((GiftboxType.Coins, now), (Assert.Single(GiftsDataManager.Instance.Gifts).Type, SavedData.GetInt("appExitTime", 0)));
    });

    [Fact]
    public void A_countdown_shows_every_second_even_under_a_popup() => player.Visit(play =>
    {
        Label digits = play.Find<AnimalBabyBehaviour>("princessEgg_baroque").timer.display!.timeLeft;
        List<string> shown = [digits.Text];
        for (int i = 0; i < 300; i++)
        {
            // The shop lies over the room from frame 100 to 199, and the digits must go on
            // changing underneath.
            if (i == 100) RoomBase.Instance.shopController!.ShowShop();
            if (i == 200) RoomBase.Instance.shopController!.Close();
            play.Step();
            if (digits.Text != shown[^1]) shown.Add(digits.Text);
        }
        // Builds the expected row from the first text by counting down its last two digits: five
        // entries from 00:09 must read 00:09 to 00:05. A skipped second fails, and so does one
        // that shows twice.
        Assert.Equal(Enumerable.Range(0, shown.Count).Select(i => $"00:{int.Parse(shown[0][^2..], CultureInfo.InvariantCulture) - i:00}"), shown);
        // 300 frames are five seconds at 60 frames each; with the text shown at the start that
        // makes five or six entries, depending on where in a second it began.
        Assert.InRange(shown.Count, 5, 6);
    });

    [Fact]
    public void A_locked_egg_minds_no_finger_and_whoever_goes_on_tapping_it_is_still_helped() => player.Visit(play =>
    {
        play.Until("princessEgg_baroque.AnimalBabyBehaviour.EggState == LockLocked", 30);
        play.Wait(8);
        List<string> heard = [];
        // Listening starts only once the egg is locked, so sounds of the countdown before it are
        // not held against the taps.
        AudioMixer.Main.Started += (_, clip) => heard.Add(clip.Name);
        for (int tap = 0; tap < 5; tap++) TapEgg(play); // until the first hand is gone
        Assert.DoesNotContain(heard, static name => name.StartsWith(nameof(PrincessSounds.AnimalEggJump), StringComparison.Ordinal));
        // Stops as soon as a hand appears, and gives up after nine taps, so that the check below
        // fails instead of the loop running on.
        for (int tap = 0; tap < 9 && !SceneObject.FindAll<CarryingHand>().Any(); tap++) TapEgg(play);
        Assert.NotEmpty(SceneObject.FindAll<CarryingHand>());
    });

    [Fact]
    public void A_hand_shows_how_a_tool_is_carried_to_who_needs_it_until_the_player_takes_it()
    {
        player.Visit(play => // she does nothing at all
        {
            play.Until("princessEgg_baroque.AnimalBabyBehaviour.EggState == LockLocked", 30);
            AnimalBabyBehaviour egg = play.Find<AnimalBabyBehaviour>();
            // Moves the egg out of view. A hand must not come during the 13 seconds that follow,
            // though the egg needs the wand.
            RoomBase.Instance.SetCameraX(egg.Position.X + 12, clamp: true);
            play.Wait(13);
            Assert.Empty(SceneObject.FindAll<CarryingHand>()); // it would point at nothing
            RoomBase.Instance.SetCameraX(egg.Position.X, clamp: true);
            RoomBase.Instance.UiManager.ToggleUI(false); // it goes on calling during a meal
            play.Wait(7);
            RoomBase.Instance.UiManager.ToggleUI(true);
            Follow(play, "WandBox", egg.eggCenterTransform, 0);
            WaveWand(play);
            // This is the egg's own hand, which asks for taps; it is not a CarryingHand. It shows
            // after a while without a tap and goes with the first one.
            SceneObject tapping = egg.hand;
            play.Wait(7);
            Assert.True(tapping.Active);
            TapEgg(play);
            Assert.False(tapping.Active);
            for (int tap = 0; tap < 3; tap++) TapEgg(play);
            play.Wait(5);
            // The box is only tapped, not carried, which must bring the hand that shows how to
            // carry it.
            play.Tap("FoodBox");
            PrincessBehaviour princess = play.Find<PrincessBehaviour>();
            Follow(play, "FoodBox", princess.Transform, 2);
            princess.mindBubble.Show(MindBubbleState.AdultEat, 9);
            play.Wait(0.5f);
            // A tap on the bubble does not feed her: the bubble stays, and the hand comes again.
            play.Tap("princess_baroque/Bubble");
            Assert.True(princess.mindBubble.IsShowing);
            Follow(play, "FoodBox", princess.Transform, 2);
            play.Tap("FoodBox");
            play.Do("until object CarryingHand within 2");
            // Hiding and showing the interface while the hand is out must remove it by the next
            // frame.
            foreach (bool isShown in (bool[])[false, true]) RoomBase.Instance.UiManager.ToggleUI(isShown); // the photo book opens and closes
            play.Step();
            Assert.Empty(SceneObject.FindAll<CarryingHand>());
        });

        // Waits for the hand, checks that it has carried the tool's picture to the goal, then
        // takes the tool. Call it while the picture rests in its place, because that place is
        // noted first and the picture must be back there one frame after the press. Height lifts
        // the goal, as for a princess, whose origin is lower than where food is held.
        static void Follow(GamePlay play, string tool, Transform goal, float height)
        {
            RectTransform picture = play.Find<ItemBehaviour>(tool).picture!;
            Vector2 home = picture.AnchoredPosition;
            play.Do("until object CarryingHand within 14");
            play.Wait(2);
            Vector3 there = Camera.Main!.WorldToScreen(goal.WorldPosition + new Vector3(0, height, 0));
            // Both points are compared in screen units, so the goal goes through the camera while
            // the picture's position is used as it is.
            Assert.InRange(Vector2.Distance(new(there.X, there.Y), new(picture.WorldPosition.X, picture.WorldPosition.Y)), 0, 60);
            play.Press(tool);
            play.Step();
            Assert.Equal((0, home), (SceneObject.FindAll<CarryingHand>().Count, picture.AnchoredPosition));
            play.Release();
            play.Wait(4);
        }
    }

    [Fact]
    public void A_wand_falls_silent_and_goes_back_when_the_player_turns_to_another_window() => player.Visit(play =>
    {
        play.Until("princessEgg_baroque.AnimalBabyBehaviour.EggState == LockLocked", 30);
        play.Wait(8);
        play.Press("WandBox");
        play.Do("move 640 200 in 0.2");
        Assert.Equal(1, GamePlay.CountSounds("WandHold"));
        play.Do("focus off");
        // The wand is still held when the window loses focus; no release is sent, so losing focus
        // alone must end the sound and bring the wand home.
        play.Wait(1.2f);
        Assert.Equal((0, ItemState.None), (GamePlay.CountSounds("WandHold"), play.Find<UIWandItemBox>().State));
    });

    [Fact]
    public void An_egg_whose_times_cannot_be_read_begins_its_countdown_anew()
    {
        player.Visit(_ =>
        {
            // Neither text is a date. They are saved here so that the next visit meets them while
            // loading.
            Record().SetSavedTime("yesterday", "soon", 0);
            PrincessDataManager.Instance.SavePrincessData(PrincessType.baroque);
        });
        player.Visit(play =>
        {
            Assert.Contains(play.Messages, static line => line.Text.Contains("egg start end hatch times"));
            // The complaint was expected, so it is taken out before play goes on.
            play.Messages.Clear();
            play.Until("princessEgg_baroque.AnimalBabyBehaviour.EggState == LockLocked", 30);
        });
    }

    [Theory]
    [InlineData(PrincessType.fire, PrincessType.forest)]
    [InlineData(PrincessType.forest, PrincessType.fire)]
    public void The_wand_opens_the_egg_that_needs_it_though_an_open_one_lies_close(PrincessType first, PrincessType second)
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("household 1");
        play.Do("toys 99");
        TempDataManager.Instance.SkipTimesDebug = true;
        float x = -1;
        // The eggs lie at X 1 and 3, in this order in both rows; only the order in which the wand
        // visits them changes.
        foreach (PrincessType kind in (ReadOnlySpan<PrincessType>)[PrincessType.fire, PrincessType.forest])
            RoomBase.Instance.PrincessesManager.InstantiateEggPrincess(Lay(kind), new Vector3(x += 2, -1.2f, -3.5f));
        foreach (PrincessType kind in (ReadOnlySpan<PrincessType>)[first, second])
        {
            // In the second round the egg opened first still lies two units away and must not draw
            // the wand to itself.
            WaveWand(play, kind);
            Assert.Equal(PrincessEggState.CanCrack, play.Find<AnimalBabyBehaviour>($"princessEgg_{kind}").EggState);
        }

        // The record is registered before the egg is placed, so that the room and the data manager
        // share the same one. The type's number serves as its id.
        static PrincessData Lay(PrincessType kind)
        {
            PrincessData egg = new((int)kind, kind, PrincessLifeType.Egg);
            PrincessDataManager.Instance.AddNewPrincessData(kind, egg);
            return egg;
        }
    }
}
