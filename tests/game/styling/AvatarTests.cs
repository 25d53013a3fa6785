/*
 * Plays the game through GamePlay commands and taps to check the avatar princess: how her
 * customization stage is reached, how the looks chosen there are saved, and what she then wears
 * elsewhere. Each test starts a game of its own and reads the outcome from the singletons of that
 * running game. Most tests about looks share three helpers with a fixed order: LetLiveHere makes
 * her a resident, EnterStage opens the stage, and Choose picks an item there. Tests of a restart
 * run two games one after the other on the same data folder, so the second knows only what the
 * first one saved.
 */
using KamoKIDS;

namespace Tests;

public sealed class AvatarTests
{
    /// <summary>
    /// Asks for Instance at each use instead of keeping it, so a test that starts a second game
    /// does not go on reading a manager it fetched during the first.
    /// </summary>
    private static PrincessSkinsManager Skins => PrincessSkinsManager.Instance;

    [Fact]
    public void Two_grown_princesses_open_the_machine_and_a_new_one_lives_in_the_castle()
    {
        using GamePlay play = GamePlay.Start();
        play.Do("household 12");
        play.Do("toys 99"); // or boxes with them would lead the camera about
        play.Do("go MainRoom");
        play.Until("scene MainRoom", 30);
        play.Wait(1);
        AvatarMachine machine = play.Find<AvatarMachine>();
        // The household given above must be enough to have both locks open on arrival, because the
        // tap below is meant to open the stage without any further waiting for princesses.
        Assert.True(machine.IsBothLocksUnlocked);
        // The tap goes to a place on the screen, so the camera is first brought to the machine and
        // given two steps before the finger comes down.
        RoomBase.Instance.SetCameraX(machine.Position.X, clamp: false);
        play.Step(2);
        play.Tap("AvatarMachine/Body");
        play.Until("scene AvatarCustomization", 30);
        PrincessData avatar = PrincessDataManager.Instance.GetPrincessData(PrincessType.avatar)!;
        // Pins the spawn id and the enum's number side by side. They differ by one, 32 and 33, so
        // taking one for the other fails here.
        Assert.Equal((32, 33, PrincessLifeType.Adult), (avatar.SpawnId, (int)avatar.Type, avatar.LifeType));

        play.Wait(1);
        // The egg has to be there still before each of the four taps, so one that opened after
        // three would fail on the fourth turn. The short wait keeps the taps apart.
        for (int tap = 1; tap <= 4; tap++)
        {
            Assert.True(play.Object("GlassEgg").Active);
            play.Tap("EggTap");
            play.Wait(0.2f);
        }
        play.Wait(1);
        play.Tap("HomeButton");
        play.Until("scene MainRoom", 30);
        // Nothing was chosen on the stage, so this is the look she starts with: three entries and
        // no Costumes key. The text is compared as a whole, so the order of the keys counts too.
        Assert.Equal("{\"Skin\":\"Skin4\",\"Eyes\":\"Eyes17\",\"Eyebrows\":\"Eyebrows3\"}", SavedData.GetJSON("AvatarCustomizations", null));
        play.Wait(2);
        Assert.True(RoomBase.Instance.PrincessesManager.FindPrincessByType(PrincessType.avatar).IsAlive);
        // Leaves for the ranch and comes back, so the second check meets a MainRoom that was
        // entered again and not the one she first walked into.
        foreach (Scenes scene in (ReadOnlySpan<Scenes>)[Scenes.HorseRanch, Scenes.MainRoom])
        {
            RoomBase.Instance.ToScene(scene);
            play.Until($"scene {scene}", 30);
        }
        Assert.True(RoomBase.Instance.PrincessesManager.FindPrincessByType(PrincessType.avatar).IsAlive); // the ranch has not made her forgotten
    }

    [Fact]
    public void Whoever_does_not_wait_for_the_machine_finds_the_way_in_the_kitchens_shop_and_brings_her_home_too()
    {
        using GamePlay play = GamePlay.Start();
        play.Do("household 12");
        PlayerDataManager.Instance.CompletedTeleportingTutorial = true;
        play.Do("go SecondRoom");
        play.Until("scene SecondRoom", 30);
        play.Wait(1);
        play.Tap("ShopButton");
        play.Wait(1);
        // Clicked through the button object found by its name, not by a tap at a place on the
        // screen.
        play.Find<ShopItemButton>("shop_avatar").button.Click();
        play.Wait(1);
        play.Tap("Avatar/Card");
        play.Until("scene AvatarCustomization", 30);
        play.Wait(1);
        for (int tap = 1; tap <= 4; tap++)
        {
            play.Tap("EggTap");
            play.Wait(0.2f);
        }
        play.Wait(1);
        play.Tap("HomeButton");
        // The way home leads to the room the stage was entered from, here SecondRoom, while the
        // machine's visitors return to MainRoom.
        play.Until("scene SecondRoom", 30);
        play.Wait(1);
        Assert.True(RoomBase.Instance.PrincessesManager.FindPrincessByType(PrincessType.avatar).IsAlive);
    }

    [Fact]
    public void Looks_chosen_on_the_stage_are_hers_in_the_castle_after_a_restart()
    {
        // Both games below use this folder. The first is disposed at the end of its block, before
        // the second one starts and reads what was saved.
        string folder = Directory.CreateTempSubdirectory("crownlings-").FullName;
        using (GamePlay play = GamePlay.Start("MainRoom", data: folder))
        {
            LetLiveHere(play);
            play.Do("household 13"); // two of them open the machine
            PlayerDataManager.Instance.Coins = 5000;
            // Entering the stage brings 150 coins as a gift. The sum is taken before and after, so
            // coin gifts that already lie there do not disturb the check.
            int coins = CoinsInGifts();
            EnterStage(play);
            Assert.Equal(coins + 150, CoinsInGifts());
            SceneObject undress = play.Object("UndressButton");
            // Kept as the measure for the zoom below: a narrower field of view means a closer
            // look. If the whole view were 50 degrees, the eyes would have to bring it under 40,
            // and the skin back to within 0.1 of 50.
            float wholeView = Camera.Main!.fieldOfView;
            Choose(play, AvatarCustomizationItemType.Costumes, "Costume1");
            // The undress button is there only while she has something to take off: it appears
            // with the costume and must be gone once the clothes are empty.
            Assert.True(undress.Active);
            play.Tap("UndressButton");
            play.Wait(1);
            Assert.False(undress.Active);
            Assert.Empty(play.Find<PrincessClothesManager>().CurrentItems);
            Choose(play, AvatarCustomizationItemType.Eyes, "Eyes3");
            Assert.True(Camera.Main!.fieldOfView < wholeView * 0.8f);
            Choose(play, AvatarCustomizationItemType.Skin, "Skin9");
            Assert.Equal(wholeView, Camera.Main!.fieldOfView, 0.1f);
            Choose(play, AvatarCustomizationItemType.Costumes, "Costume2");
            play.Tap("HomeButton");
            play.Until("scene MainRoom", 30);
        }
        using (GamePlay play = GamePlay.Start("MainRoom", data: folder))
        {
            play.Wait(2);
            Assert.Contains(SceneObject.FindAll<PrincessBehaviour>(), static one => one.PrincessType == PrincessType.avatar);
            // Costume1 was taken off and has left no trace, Costume2 is the last one chosen, and
            // Eyebrows3 is the starting value that nobody touched.
            Assert.Equal("""{"Skin":"Skin9","Eyes":"Eyes3","Eyebrows":"Eyebrows3","Costumes":"Costume2"}""", SavedData.GetJSON("AvatarCustomizations", null));
            Assert.All((string[])["Eyes3", "Costume2"], static item => Assert.True(DressUpTests.Shows(PrincessType.avatar, item), $"She has lost {item}"));
            // An item's name and the skin it stands for are two things, so the expected colour is
            // looked up through the item's data instead of being written here as Skin9.
            Assert.Equal(AvatarSkinsCacheManager.Instance.TryLoadSkinItemDataByName("Skin9")!.Skin, AvatarSkinsManager.Instance.SavedColor);
            Skin? herLooks = Skins.GetPrincessCustomizationSkin(PrincessType.avatar);
            play.Do("use AvatarMachine baroque");
            play.Wait(2);
            // Assert.Same asks for the very same Skin object, not one that looks alike. The bubble
            // over the machine and the shop's card further down must both show the skin kept for
            // her in the manager.
            Assert.Same(herLooks, play.Find<AvatarMachine>().avatarInBubble.Skeleton.Skin);
            RoomBase.Instance.shopController!.ShowShop();
            Assert.Same(herLooks, play.Find<ShopItemButton>("shop_avatar").avatar.Skeleton.Skin);
        }
        Directory.Delete(folder, recursive: true);

        // Sums only gifts of the Coins type and gives 0 when there are none.
        static int CoinsInGifts() => GiftsDataManager.Instance.Gifts.Where(static gift => gift.Type == GiftboxType.Coins).Sum(static gift => gift.coinAmount);
    }

    /// <summary>She is out of her egg.</summary>
    private static void LetLiveHere(GamePlay play)
    {
        play.Do("household 6");
        HouseholdScript.Welcome(PrincessType.avatar);
        // With this flag off the stage opens without the egg, which is why the tests that call
        // this helper can choose items at once and never tap EggTap.
        SavedDataHelper.SetBool("FirstAvatarEntry", false);
    }

    /// <summary>
    /// Goes to the stage by command, past the machine and the shop. The three seconds after the
    /// scene has come leave it time to settle before Choose looks for its tabs.
    /// </summary>
    private static void EnterStage(GamePlay play)
    {
        play.Do("go AvatarCustomization");
        play.Until("scene AvatarCustomization", 30);
        play.Wait(3);
    }

    /// <summary>
    /// Opens the tab that offers the type, scrolls until a button carries the named item, and
    /// clicks it. The stage must be open already, and the name must be one the list holds, since
    /// only finding it ends the loop. The waits let the list change after the tab and the camera
    /// and clothes follow after the item.
    /// </summary>
    private static void Choose(GamePlay play, AvatarCustomizationItemType type, string name)
    {
        play.Find<AvatarCustomizationItemTypeScroll>().TypeButtons.First(tab => tab.Types.Contains(type)).button.Click();
        play.Wait(2);
        AvatarCustomizationItemScroll list = play.Find<AvatarCustomizationItemScroll>();
        // An item further down may have no button yet, so the list is moved on bit by bit and its
        // buttons are looked at anew after every step.
        while (list.Buttons.All(button => button.Data!.Name != name))
        {
            list.OnScrollFurther();
            play.Step();
        }
        list.Buttons.First(button => button.Data!.Name == name).cell.button.Click();
        play.Wait(1);
    }

    /// <summary>She wore the costume once, or still has it on under her top.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Her_glasses_stay_on_when_a_costume_goes_on_and_comes_off(bool isUnderTop)
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        LetLiveHere(play);
        Dictionary<ClothType, string> clothes = new() { [ClothType.Top] = "Top1", [ClothType.Glasses] = "Glasses1" };
        // The looks saved below name Costume2 in both cases, but only this one also has it among
        // her clothes. Choosing it on the stage must therefore work whether or not she already has
        // it on.
        if (isUnderTop) clothes[ClothType.Costume] = "Costume2";
        PlayerDataManager.Instance.SetPrincessClothing(PrincessType.avatar, clothes, _save: true);
        PlayerDataManager.Instance.SetAvatarPrincessCustomizationData(new() { [AvatarCustomizationItemType.Costumes] = "Costume2" }, save: true);
        EnterStage(play);
        // Fetched once and read again after each choice, so the checks rely on this being the
        // manager's own dictionary that changes with her clothes.
        IReadOnlyDictionary<ClothType, string> worn = play.Find<PrincessClothesManager>().CurrentItems;
        Choose(play, AvatarCustomizationItemType.Costumes, "Costume2"); // has nothing for the face
        // The top has given way to the costume and the glasses have not. The keys are sorted
        // because a dictionary promises no order, and Glasses comes before Costume in the enum.
        Assert.Equal([ClothType.Glasses, ClothType.Costume], worn.Keys.Order());
        Choose(play, AvatarCustomizationItemType.Costumes, "CostumesRemove");
        Assert.Equal([ClothType.Glasses], worn.Keys);
        Assert.True(DressUpTests.Shows(PrincessType.avatar, "Glasses1"));
        play.Tap("HomeButton");
        // Checked right after the tap, without waiting for the room. The costume is off and the
        // top is gone, so her default clothes must be back by the time she leaves.
        Assert.True(Skins.PrincessContainsDefaultClothes(PrincessType.avatar)); // nobody waves in her slip
    }

    [Fact]
    public void Her_own_dress_stays_on_in_her_new_colour_and_the_mirror_shows_it_too()
    {
        string folder = Directory.CreateTempSubdirectory("crownlings-").FullName;
        using (GamePlay play = GamePlay.Start("MainRoom", data: folder))
        {
            LetLiveHere(play);
            EnterStage(play);
            // Only skin and eyes are chosen and no garment, so her default dress has to come
            // through both changes.
            Choose(play, AvatarCustomizationItemType.Skin, "Skin9");
            Choose(play, AvatarCustomizationItemType.Eyes, "Eyes3");
            AssertIsHerself();
            // Has to be set before the scene opens, so that the princess at the mirror is the
            // avatar.
            TempDataManager.Instance.PrincessSelectedForActivity = PrincessType.avatar;
            play.Do("go MakeUp");
            play.Until("scene MakeUp", 30);
            Skin old = Skins.SkeletonData.FindSkin("skins/Medium2")!, own = Skins.SkeletonData.FindSkin(Skins.GetSkinName(PrincessType.avatar))!;
            Skin mirrored = play.Find<MakeUpController>().princessSkeleton.Skeleton.Skin!;
            // Looks only at places where Medium2 and her own skin differ, since a shared
            // attachment proves nothing. If Medium2 has A and her skin has B, a mirror showing A
            // fails, while B or anything else there passes.
            Assert.DoesNotContain(Enumerable.Range(0, old.Count), i => old[i].Attachment != own.Get(old[i].Slot, old[i].Name) && old[i].Attachment == mirrored.Get(old[i].Slot, old[i].Name));
        }
        using (GamePlay play = GamePlay.Start("MainRoom", data: folder)) // the game ended without a way home
        {
            play.Wait(2);
            AssertIsHerself();
        }
        Directory.Delete(folder, recursive: true);

        static void AssertIsHerself()
        {
            Skin dress = Skins.CreateDefaultClothesSkin(PrincessType.avatar), shown = Skins.GetPrincessCustomizationSkin(PrincessType.avatar)!;
            Assert.Equal("skins/" + AvatarSkinsCacheManager.Instance.TryLoadSkinItemDataByName("Skin9")!.Skin, Skins.GetSkinName(PrincessType.avatar));
            // Walks through the dress and looks up each piece by slot and name in what she shows.
            // The shown skin may hold more, such as her eyes, but no piece of the dress may be
            // missing or swapped.
            Assert.All(Enumerable.Range(0, dress.Count), i => Assert.Equal(dress[i].Attachment, shown.Get(dress[i].Slot, dress[i].Name)));
            Assert.True(DressUpTests.Shows(PrincessType.avatar, "Eyes3"));
        }
    }

    [Fact]
    public void Whatever_a_child_taps_she_is_whole_and_wears_what_is_noted()
    {
        using GamePlay play = GamePlay.Start("MainRoom", seed: 3);
        LetLiveHere(play);
        PlayerDataManager.Instance.Coins = 900;
        // Saved before the stage opens, so she enters it in another princess's outfit. The
        // comparison at the end of each turn depends on whether she still has it.
        PlayerDataManager.Instance.SetPrincessClothing(PrincessType.avatar, new() { [ClothType.Outfit] = "Fire" }, _save: true);
        EnterStage(play);
        AvatarCustomizationActivityManager stage = play.Find<AvatarCustomizationActivityManager>();
        for (int i = 0; i < 200; i++)
        {
            // Zero undresses her, numbers up to 3 change the tab, and the rest click an item. A
            // zero drawn while the undress button cannot be used falls through to the second
            // branch and changes the tab instead.
            int kind = Chance.Range(0, 12);
            if (kind == 0 && stage.btnRemoveAllClothes.IsUsable) stage.btnRemoveAllClothes.Click();
            else if (kind < 4)
            {
                Chance.Pick([.. stage.typeScroll.TypeButtons]).button.Click();
                play.Wait(0.5f);
            }
            else Chance.Pick([.. stage.itemScroll.Buttons]).cell.button.Click();
            play.Step();

            Skin shown = Skins.GetPrincessCustomizationSkin(PrincessType.avatar)!, bare = Skins.CreateNakedSkin(PrincessType.avatar);
            // Each place filled on her naked skin must be filled with something in the shown one.
            // It need not be the same attachment, since chosen eyes or brows may take its place.
            Assert.All(Enumerable.Range(0, bare.Count), at => Assert.NotNull(shown.Get(bare[at].Slot, bare[at].Name)));
            // Every noted item except the skin must be seen on her. The message names the turn and
            // the item, which tells where in the 200 turns it went wrong.
            Assert.All(stage.avatarCustomizationItemManager.CurrentItems, item => Assert.True(item.Key == AvatarCustomizationItemType.Skin || DressUpTests.Shows(PrincessType.avatar, item.Value), $"{i}: {item}"));
            if (!Skins.PrincessContainsDefaultClothes(PrincessType.avatar)) continue;
            // As long as the outfit is registered the dress to expect is that of the fire
            // princess, and afterwards her own. Turns in which she wears no default clothes were
            // left above, having no dress to compare.
            Skin dress = Skins.CreateDefaultClothesSkin(stage.princessClothesManager.GetCheckIfValueWasRegistered(ClothType.Outfit) ? PrincessType.fire : PrincessType.avatar);
            Assert.All(Enumerable.Range(0, dress.Count), at => Assert.Equal(dress[at].Attachment, shown.Get(dress[at].Slot, dress[at].Name)));
        }
    }

    [Fact]
    public void Who_has_just_grown_up_opens_her_lock_and_the_second_one_starts_the_machine()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("household 10");
        play.Do("toys 99");
        play.Wait(2);
        AvatarMachine machine = play.Find<AvatarMachine>();
        PrincessManager everybody = RoomBase.Instance.PrincessesManager;
        foreach (PrincessType keeper in new[] { PrincessType.cleopatra, PrincessType.seamaid })
        {
            // Asked before each keeper arrives, so the machine must still be locked after the
            // first one has opened hers.
            Assert.False(machine.IsFree);
            HouseholdScript.Welcome(keeper);
            Assert.True(everybody.SpawnExistingPrincess(keeper, forceSpawn: true));
            machine.TryUpdateAvatarMachine(everybody.FindPrincessByType(keeper)!);
            // Only the first keeper gets time to finish. After the second the test goes on at
            // once, so the check below still finds one lock open and the other closed, and the
            // stage must then open without a tap.
            if (keeper == PrincessType.cleopatra) play.Wait(20);
        }
        Assert.True(machine.IsAnyLocksUnlocked && !machine.IsBothLocksUnlocked);
        play.Until("scene AvatarCustomization", 40);
    }

    [Fact]
    public void Whoever_has_begun_a_meal_when_the_last_lock_falls_is_not_led_away_from_it()
    {
        using GamePlay play = GamePlay.Start();
        play.Do("household 4");
        play.Do("toys 99");
        play.Do("go MainRoom");
        play.Until("scene MainRoom", 30);
        play.Wait(2);
        AvatarMachine machine = play.Find<AvatarMachine>();
        PrincessManager everybody = RoomBase.Instance.PrincessesManager;
        foreach (PrincessType keeper in new[] { PrincessType.cleopatra, PrincessType.seamaid })
        {
            HouseholdScript.Welcome(keeper);
            Assert.True(everybody.SpawnExistingPrincess(keeper, forceSpawn: true));
            machine.TryUpdateAvatarMachine(everybody.FindPrincessByType(keeper)!);
        }
        // Steps on until the game takes input away from the player, or for 30 seconds of game time
        // at most. The meal is meant to begin just then, with the last lock about to open.
        for (float end = Clock.GameTime + 30; InputManager.Instance!.CanInteract && Clock.GameTime < end;) play.Step();
        // BreakOff is called on one princess after another until one answers true, and she is the
        // one who gets the tray.
        Assert.True(play.Find<ToyFoodTray>().EquipToy(everybody.Princesses.First(static one => one.BreakOff())));
        play.Wait(25);
        // Both locks have opened while the meal is still going on, and the avatar has not been
        // unlocked. The machine has waited, and a tap on it after the meal must still lead to the
        // stage.
        Assert.True(machine.IsBothLocksUnlocked && ActivityManager.IsAnyActive);
        Assert.False(AvatarMachine.IsAvatarPrincessUnlocked);
        play.Tap("ActivityUI/ExitButton");
        play.Wait(2);
        foreach (PrincessBehaviour one in everybody.Princesses) one.Position = RoomBase.OnFloor(0, -3); // nobody stands before the machine
        RoomBase.Instance.SetCameraX(machine.Position.X, clamp: false);
        play.Step(2);
        play.Tap("AvatarMachine/Body");
        play.Until("scene AvatarCustomization", 20);
    }
}
