/*
 * Tests the portal from the locked chest to the egg of the princess of storms, and the rest the
 * portal takes between climbs. A story that spans several visits runs in several games over one
 * data folder, so each step must survive a restart. Progress is read from PlayerDataManager's
 * PortalState and star lists, which some tests set by hand to skip the earlier steps. They do so
 * before entering MainRoom, because the room prepares stars and portal from them. The private
 * helpers do the travelling, climbing and collecting.
 */
namespace Tests;

/// <summary>A won climb behind the portal leaves an egg whose stars are found one by one.</summary>
public sealed class PortalStarsTests
{
    [Fact]
    public void The_egg_of_the_stars_opens_when_the_last_one_is_found()
    {
        using GamePlay play = GamePlay.Start();
        play.Do("household 3");
        PlayerDataManager player = PlayerDataManager.Instance;
        // Stands for a won climb: state and unlocked portal are written before the room is
        // entered, and the room then lays out the five stars.
        player.PortalState = PortalStates.SpawnStar;
        SavedDataHelper.SetBool(SpecialUnlockableItems.PortalToy, true);
        play.Do("go MainRoom");
        play.Do("until scene MainRoom within 30");
        play.Wait(10);
        CollectableStarsController stars = play.Find<CollectableStarsController>();
        Assert.Equal([0, 1, 2, 3, 4], player.AvailableStars);
        Assert.Equal(("9", "1"), (stars.LockedEgg!.starsLabel.Text, stars.starsBar.starCountText.Text));

        // One star is not among those in the room, so it is marked as found by hand; without it
        // the egg would still lack one.
        player.CollectedJumperPortalStar = true;
        FindAll(play);
        Assert.Empty(player.AvailableStars);
        Assert.True(PrincessDataManager.Instance.PrincessExists(PrincessType.storm, PrincessLifeType.Egg));
        Assert.False(player.HasStars);
        Assert.False(stars.LockedEgg.IsAlive || stars.starsBar.Object.Active);
    }

    /// <summary>Those in the room, each while the bar still beats for the one before; pictures to colour have their own tests.</summary>
    private static void FindAll(GamePlay play)
    {
        // Cleared so that the stars touched below are the last ones missing.
        PlayerDataManager.Instance.AvailableDrawingStars = [];
        foreach (CollectableStar star in SceneObject.FindAll<CollectableStar>())
        {
            star.OnTouch(null!);
            star.OnTouch(null!); // counts once
            play.Wait(0.7f);
        }
        play.Wait(1);
    }

    /// <summary>
    /// Plays the whole way: two keepers unlock the chest, it opens into the portal, a first climb
    /// wins the stars and a second one coins. The last star then brings the egg, in another game
    /// over the same folder.
    /// </summary>
    [Fact]
    public void Two_princesses_open_the_chest_whose_portal_leads_to_the_princess_of_storms()
    {
        string folder = Directory.CreateTempSubdirectory("crownlings-").FullName;
        using (GamePlay play = GamePlay.Start(data: folder))
        {
            play.Do("household 3");
            GoHome(play);
            PortalBox box = play.Find<PortalBox>();
            RoomBase room = RoomBase.Instance;
            // The check at the head of the loop also runs before the second keeper arrives, so it
            // shows that one princess alone does not open the chest.
            foreach (PrincessType keeper in (PrincessType[])[PrincessType.fire, PrincessType.rose])
            {
                Assert.False(box.IsUnlocked);
                HouseholdScript.Welcome(keeper);
                room.PrincessesManager.SpawnExistingPrincess(keeper, RoomBase.OnFloor(30, -2), forceSpawn: true);
                room.OnPrincessHatched(keeper);
            }
            PrincessBehaviour first = play.Find<PrincessBehaviour>("princess_fire");
            // Bounded to 60 seconds of game time, so a spell that never ends fails at the
            // assertion below instead of running on.
            for (float end = Clock.GameTime + 60; box.keySpell.IsInProgress && Clock.GameTime < end;)
            {
                play.Step();
                // While the player still has control she is put back into the air each frame, so
                // she is not standing ready when the lock wants her. Once control is taken the
                // checks below apply: she stays on the floor, and the view is not led away by
                // falling gifts.
                if (InputManager.Instance!.CanInteract)
                {
                    first.Position = RoomBase.OnFloor(30, -2) + 3 * Vector3.UnitY;
                    first.SetState(CreatureState.GetBackUp); // just out of the player's hand
                    continue;
                }
                if (first.State == CreatureState.InToy) Assert.Equal(RoomBase.OnFloor(first.Position).Y, first.Position.Y, 0.2f); // she walks to the chest
                if (!room.giftsManager!.IsGiving) BringGift(room); // a box falls elsewhere in the middle of it
                Assert.False(room.CameraMovement.IsLed);
            }
            Assert.True(box.IsUnlocked);
            Assert.True(InputManager.Instance!.CanInteract);

            for (float end = Clock.GameTime + 30; (room.CameraMovement.IsLed || room.giftsManager!.IsGiving) && Clock.GameTime < end;) play.Step(); // the boxes are shown
            // Taken after the gifts that fell during the spell have settled, so the difference
            // later is the chest's bonus alone.
            int coins = CoinsInBox();
            room.SetCameraX(box.Position.X, clamp: true);
            play.Step();
            play.Tap("PortalBox/Body");
            play.Tap("PortalBox/Body"); // opens once
            Assert.Equal(coins, CoinsInBox()); // or whoever left now would get them again
            play.Until("gone PortalBox");
            Assert.Equal((PortalStates.SpawnEgg, coins + box.portalData.BoxUnlockBonusCoins), (PlayerDataManager.Instance.PortalState, CoinsInBox()));

            play.Wait(1);
            PrincessBehaviour climber = play.Find<PrincessBehaviour>("princess_rose");
            // The call in the condition is what seats her. It is repeated each frame until the
            // portal takes her or 30 seconds have passed.
            for (float end = Clock.GameTime + 30; !play.Find<PortalController>().EquipToy(climber) && Clock.GameTime < end;) play.Step(); // she may be busy
            Climb(play, PortalStates.SpawnStar);
            GoHome(play);
            Assert.Equal([0, 1, 2, 3, 4], PlayerDataManager.Instance.AvailableStars);
        }
        using (GamePlay play = GamePlay.Start(data: folder))
        {
            GoHome(play);
            play.Do("go PortalJumper");
            Climb(play, PortalStates.SpawnCoins);
            GoHome(play);
            // Asked without a stage of life, so not even an egg may exist before the last stars
            // are found.
            Assert.False(PrincessDataManager.Instance.PrincessExists(PrincessType.storm));
            FindAll(play);
            Assert.True(PrincessDataManager.Instance.PrincessExists(PrincessType.storm, PrincessLifeType.Egg));
        }
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Four visits on one folder, an hour apart from 10 to 13 o'clock, which is longer than the
    /// longest rest expected here. The first two only measure the rest. In the third it runs out
    /// while the window to pay is open, and in the fourth it is paid off.
    /// </summary>
    [Fact]
    public void The_portal_rests_longer_from_the_third_climb_on_and_takes_whom_a_finger_brings_or_the_games_list_sends_once_it_is_open()
    {
        string folder = Directory.CreateTempSubdirectory("crownlings-").FullName;
        List<double> rests = [];
        for (int climb = 0; climb < 4; climb++)
        {
            using GamePlay play = GamePlay.Start(data: folder, now: new DateTimeOffset(2026, 6, 1, 10 + climb, 0, 0, TimeSpan.Zero));
            play.Do("household 3");
            PlayerDataManager player = PlayerDataManager.Instance;
            player.PortalState = PortalStates.SpawnCoins;
            player.AvailableDrawingStars = player.AvailableStars = [];
            HouseholdScript.Welcome(PrincessType.storm);
            player.Coins = 1000;
            SavedDataHelper.SetBool(SpecialUnlockableItems.PortalToy, true);
            // Set before going home, so that the portal closes on arrival and its rest begins.
            TempDataManager.Instance.ClosePortal = true;
            GoHome(play);
            rests.Add((player.PortalCooldownTime - player.PortalCooldownStartTime).TotalSeconds);
            if (climb < 2) continue;

            PortalController portal = play.Find<PortalController>();
            if (climb == 2)
            {
                RoomBase.Instance.SetCameraX(portal.Position.X, clamp: true);
                // Leaves two seconds of rest, so it ends by itself during the wait of three while
                // the window is open.
                portal.timer.SetTime(PlayerClock.Now.AddSeconds(2), PlayerClock.Now);
                play.Tap("Portal/Countdown");
                Assert.True(PopupsManager.Instance!.IsBlocking);
                play.Wait(3);
                Assert.Equal((false, false), (portal.IsWaitingForPortal, PopupsManager.Instance.IsBlocking)); // there is nothing left to pay for
                ChooseInList(play);
                play.Tap("ChooseButton");
                play.Do("until scene PortalJumper within 20");
                continue;
            }
            ChooseInList(play);
            Assert.False(PopupsManager.Instance!.IsBlocking); // while it rests the room only moves there
            PrincessBehaviour guest = RoomBase.Instance.PrincessesManager.Princesses.First(static princess => princess.CanBeTeleported);
            // The same drag is made twice: now the portal rests and has to refuse her, and after
            // the payment it has to take her.
            Bring(play, guest, portal);
            Assert.False(portal.Princess.IsAlive);
            play.Tap("Portal/Countdown");
            play.Wait(1);
            play.Tap("SkipPortalTimePopup/Content/PriceButton");
            play.Wait(1);
            Assert.Equal((false, false, 1000 - portal.rewardsData.SkipPortalCost), (portal.IsWaitingForPortal, PopupsManager.Instance!.IsBlocking, player.Coins));
            Bring(play, guest, portal);
            play.Do("until scene PortalJumper within 20");
        }
        // In seconds: five minutes after each of the first two climbs, half an hour from the third
        // on.
        Assert.Equal([300, 300, 1800, 1800], rests);
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Whoever_comes_out_of_the_portal_sees_it_fall_shut()
    {
        using GamePlay play = GamePlay.Start();
        play.Do("household 3");
        PlayerDataManager.Instance.PortalState = PortalStates.SpawnEgg;
        SavedDataHelper.SetBool(SpecialUnlockableItems.PortalToy, true);
        TempDataManager.Instance.ClosePortal = true;
        play.Do("go MainRoom");
        play.Do("until scene MainRoom within 30");
        play.Wait(0.2f);
        PortalController portal = play.Find<PortalController>();
        TrackEntry gate = portal.gateSkeleton.Tracks[0]!;
        // Looked at 0.2 seconds after the wait for the scene ends. The closing has to be in its
        // first half, so the player still sees most of it and not a gate already shut.
        Assert.True(portal.IsWaitingForPortal && gate.Clip == portal.closeAnimation.Clip && gate.Time < gate.End / 2);
    }

    /// <summary>
    /// Opens the list and taps the portal's card, but does not confirm: whether there is anything
    /// to choose depends on the portal's rest, and the caller checks that.
    /// </summary>
    private static void ChooseInList(GamePlay play)
    {
        play.Find<GamesManager>().ShowGames();
        play.Wait(1);
        play.Tap("JumperPortal/Card");
        play.Wait(1.5f);
    }

    /// <summary>A finger carries her there from beside it.</summary>
    private static void Bring(GamePlay play, PrincessBehaviour princess, PortalController portal)
    {
        // The view goes to the portal first, so that both ends of the drag are on the screen.
        // Nothing is asserted here, because one caller expects the portal to refuse her.
        RoomBase.Instance.SetCameraX(portal.Position.X, clamp: true);
        RoomBase.Instance.PrincessesManager.MovePrincessToPos(princess, new Vector3(portal.Position.X - 4, 2, -3), playParticles: false, soundsEnabled: false);
        play.Wait(2);
        play.Do($"drag {princess.Name} to Portal/Gate/Body in 1");
        play.Wait(0.5f);
    }

    /// <summary>
    /// Adds a gift for the toy and hands over the newest entry of the list, so the box that falls
    /// is the one just recorded. It has to count as being given at once, since the caller asks for
    /// that in each frame.
    /// </summary>
    private static void BringGift(RoomBase room)
    {
        const int TOY = 9;
        Assert.True(room.itemsDisplay!.TryGetLockedUnlockableItemData(TOY, out ToyDataBase? toy));
        room.giftsManager!.CreateItemLevelGift(toy, GiftsDataManager.Instance.AddLevelItemGift(RoomID.Main, TOY).Gifts[^1]);
        Assert.True(room.giftsManager.IsGiving);
    }

    /// <summary>
    /// Counts the coins lying in gifts not yet opened, which are separate from the player's Coins.
    /// </summary>
    private static int CoinsInBox() => GiftsDataManager.Instance.Gifts.Where(static gift => gift.Type == GiftboxType.Coins).Sum(static gift => gift.coinAmount);

    /// <summary>
    /// The long wait lets the room finish what it does on arrival, such as laying out stars, before
    /// anything is checked.
    /// </summary>
    private static void GoHome(GamePlay play)
    {
        play.Do("go MainRoom");
        play.Do("until scene MainRoom within 30");
        play.Wait(10);
    }

    /// <summary>
    /// The caller must already have set off for the jumper scene; this waits for it, plays the
    /// climb and checks the state it leaves behind. That state differs between the first win, which
    /// brings stars, and the next, which brings coins.
    /// </summary>
    private static void Climb(GamePlay play, PortalStates won)
    {
        play.Do("until scene PortalJumper within 30");
        new JumperPlay(play).Follow(100);
        Assert.Equal(won, PlayerDataManager.Instance.PortalState);
        play.Wait(1.2f);
    }
}
