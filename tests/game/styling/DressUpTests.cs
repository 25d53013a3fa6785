/*
 * Drives the dress-up stages of a running game and checks that the skin drawn on a princess, the
 * player's data and the saved JSON agree. A test starts a GamePlay, enters a scene for one
 * princess, opens a tab, chooses entries by name and often goes home to compare again. The helpers
 * depend on that order: Open needs a stage that has been entered, and Choose searches the list of
 * the tab that is open. Tests about restarts run two games on one data folder. LongVisitTests and
 * MakeUpTests use Shows too.
 */
using KamoKIDS;

namespace Tests;

public sealed class DressUpTests
{
    /// <summary>
    /// Looked up anew at each use, so a test that starts a second game does not go on with a
    /// manager taken from the first.
    /// </summary>
    private static PlayerDataManager Player => PlayerDataManager.Instance;
    private static PrincessSkinsManager Skins => PrincessSkinsManager.Instance;

    /// <summary>
    /// The princess is noted before the scene change, because the go command names only the scene.
    /// After the scene is reached, another 2.5 seconds of play pass before a test touches the
    /// stage.
    /// </summary>
    private static void Enter(GamePlay play, Scenes scene, PrincessType princess)
    {
        TempDataManager.Instance.PrincessSelectedForActivity = princess;
        play.Do($"go {scene}");
        play.Do($"until scene {scene} within 30");
        play.Wait(2.5f);
    }

    /// <summary>
    /// A tab can stand for several types, so the first tab that contains the wanted type is looked
    /// up and its whole set of types is handed over, as a click would do. First throws if no tab
    /// has the type.
    /// </summary>
    private static void Open(GamePlay play, ClothType type)
    {
        play.Find<ClothesPanelController>().OnClothTypeClick(play.Find<ClothTypeScroll>().buttonDataHolder.ButtonData.First(tab => tab.Types.Contains(type)).Types);
        play.Wait(1);
    }

    /// <summary>
    /// The name must belong to the open tab: the loop ends only once a button with that name
    /// exists.
    /// </summary>
    private static void Choose(GamePlay play, string name)
    {
        ClothItemScroll list = play.Find<ClothItemScroll>();
        while (list.Buttons.All(button => button.Data!.Name != name))
        {
            // Buttons holds only the entries reached so far, so the list is scrolled on, with one
            // step of play each time, until the wanted one has a button.
            list.OnScrollFurther();
            play.Step();
        }
        list.Buttons.First(button => button.Data!.Name == name).cell.button.Click();
        play.Step();
    }

    private static void GoHome(GamePlay play, Scenes home)
    {
        // The second click lands before the scene has changed, so leaving has to stand a double
        // tap.
        play.Find<DressUpController>().btnHome.Click();
        play.Find<DressUpController>().btnHome.Click();
        play.Do($"until scene {home} within 30");
    }

    /// <summary>Everything that an item shows can be seen on her.</summary>
    internal static bool Shows(PrincessType princess, string item)
    {
        // Compares place by place: each attachment of the item's own skin must be the very one
        // found at the same slot and name in her combined skin. One place covered by something
        // else makes the answer false. An item without a skin ends in an exception, not in false.
        Skin shown = Skins.GetPrincessCustomizationSkin(princess)!, own = Skins.SkeletonData.FindSkin("items/" + item)!;
        // The count is checked because All is true for an empty skin, which would pass as shown.
        return own.Count > 0 && Enumerable.Range(0, own.Count).All(i => shown.Get(own[i].Slot, own[i].Name) == own[i].Attachment);
    }

    [Fact]
    public void What_the_last_coins_buy_is_worn_at_once_and_at_home()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("household 9");
        // With 50 coins the top for 60 must be refused, and Top6 must use up the purse exactly,
        // leaving 0.
        Player.Coins = 50;
        Enter(play, Scenes.DressUp, PrincessType.rose);
        Open(play, ClothType.Top);
        Choose(play, "Top7"); // costs 60
        // A refused purchase changes neither the coins nor the lock.
        Assert.Equal((50, false), (Player.Coins, Player.IsClothUnlocked(ClothType.Top, "Top7")));
        Choose(play, "Top6");
        Assert.Equal((0, true), (Player.Coins, Shows(PrincessType.rose, "Top6")));
        // Read before going home: the purchase is saved at once, and the refused Top7 is not in
        // it.
        Assert.Equal("""{"Top":["Top6"]}""", SavedData.GetJSON("UnlockedClothes", null));
        GoHome(play, Scenes.MainRoom);
        // What she wears is saved per princess and then per type, apart from the list of what has
        // been unlocked.
        Assert.Equal("""{"rose":{"Top":"Top6"}}""", SavedData.GetJSON("AnimalClothes", null));
        Assert.True(Shows(PrincessType.rose, "Top6"));
    }

    /// <summary>What is drawn of her, place by place.</summary>
    private static string[] Look(PrincessType princess)
    {
        Skin shown = Skins.GetPrincessCustomizationSkin(princess)!;
        // Attachments whose mesh has no points draw nothing and are left out. The tint is part of
        // the text, so a mere change of colour counts as a different look, and so does a change of
        // order.
        return [.. Enumerable.Range(0, shown.Count).Where(i => shown[i].Attachment.Mesh.Points.Length > 0).Select(i => $"{shown[i].Slot} {shown[i].Name} {shown[i].Attachment.Name} {shown[i].Attachment.Tint}")];
    }

    [Fact]
    public void Whatever_she_puts_on_over_her_own_dress_she_keeps_the_dress_and_looks_the_same_at_home()
    {
        // Both games use this folder, so the second one starts from what the first has saved.
        string data = Directory.CreateTempSubdirectory().FullName;
        string[] own, kept;
        using (GamePlay play = GamePlay.Start("MainRoom", data: data))
        {
            play.Do("household 9");
            Player.Coins = 9000;
            Enter(play, Scenes.DressUp, PrincessType.rose);
            // Taken before anything is put on; taking an item off must lead back to exactly this.
            own = Look(PrincessType.rose);
            Skin dress = Skins.FindDefaultClothes(PrincessType.rose)!;
            (ClothType Type, string First, string Second)[] things =
            [
                (ClothType.Glasses, "Glasses1", "Glasses2"), (ClothType.Hat, "Hat1", "Hat2"), (ClothType.HeadAccessories, "HeadAccessories1", "HeadAccessories2"),
                (ClothType.Earrings, "Earrings1", "Earrings2"), (ClothType.Necklace, "Necklace1", "Necklace2"), (ClothType.Gloves, "Gloves1", "Gloves2"), (ClothType.Wings, "Wings1", "Wings2"),
            ];
            foreach ((ClothType type, string first, string second) in things)
            {
                Open(play, type);
                // The second item goes on over the first of the same type, so replacing is tested
                // as well as adding.
                foreach (string name in (string[])[first, second])
                {
                    Choose(play, name);
                    Skin shown = Skins.GetPrincessCustomizationSkin(PrincessType.rose)!, item = ClothSkinsCacheManager.FindSkin(name)!;
                    Assert.True(Shows(PrincessType.rose, name), name);
                    // At each place of her own dress the item wins if it has an attachment there;
                    // otherwise the dress must still show. An item that only covers the face, for
                    // example, leaves all places of the dress as they were.
                    Assert.All(Enumerable.Range(0, dress.Count), i => Assert.Equal(item.Get(dress[i].Slot, dress[i].Name) ?? dress[i].Attachment, shown.Get(dress[i].Slot, dress[i].Name)));
                }
                // The first entry of the list takes the item off again.
                Choose(play, play.Find<ClothItemScroll>().ButtonData[0].Name);
                Assert.Equal(own, Look(PrincessType.rose));
            }
            Open(play, ClothType.Glasses);
            Choose(play, "Glasses1");
            Open(play, ClothType.Costume);
            Choose(play, "Costume2"); // has nothing for the face
            Open(play, ClothType.Hat);
            Choose(play, "Hat1");
            // A costume leaves the glasses on, and a hat put on afterwards leaves the costume on.
            // The keys are sorted, so the order of dressing does not matter here.
            Assert.Equal([ClothType.Glasses, ClothType.Hat, ClothType.Costume], play.Find<DressUpController>().PrincessClothesManager.CurrentItems.Keys.Order());
            kept = Look(PrincessType.rose);
            GoHome(play, Scenes.MainRoom);
            Assert.Equal(kept, Look(PrincessType.rose));
        }
        // No stage is entered this time: the look has to come from the saved data alone.
        using (GamePlay play = GamePlay.Start("MainRoom", data: data)) Assert.Equal(kept, Look(PrincessType.rose));
        Directory.Delete(data, recursive: true);
    }

    /// <summary>
    /// The dress or costume goes on first and the top then replaces it. The undergarment that
    /// appears when she is undressed must not come back with that change.
    /// </summary>
    [Theory]
    [InlineData(ClothType.Dresses, "Dresses1")]
    [InlineData(ClothType.Costume, "Costume2")]
    public void Under_a_top_that_takes_the_place_of_a_dress_no_slip_shows(ClothType type, string dress)
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("household 9");
        Enter(play, Scenes.DressUp, PrincessType.rose);
        play.Find<DressUpController>().OnRemoveAllClothesClick();
        // Proves that the petticoat is drawn when she has nothing on; without this, its absence
        // later would say nothing.
        Assert.Contains(Look(PrincessType.rose), static part => part.Contains("petticoat"));
        Open(play, type);
        Choose(play, dress);
        Open(play, ClothType.Top);
        Choose(play, "Top1");
        // The top has pushed the dress or costume out of the worn items, so nothing but the top is
        // left to cover her.
        Assert.Equal([ClothType.Top], play.Find<DressUpController>().PrincessClothesManager.CurrentItems.Keys);
        string[] worn = Look(PrincessType.rose);
        Assert.DoesNotContain(worn, static part => part.Contains("petticoat"));
        GoHome(play, Scenes.MainRoom);
        Assert.Equal(worn, Look(PrincessType.rose));
    }

    /// <summary>
    /// Checks both directions: the animal's feet replace the boots she came in, and shoes chosen
    /// later replace the animal's feet.
    /// </summary>
    [Theory]
    [InlineData(ClothType.NightWear, "NightWear4")]
    [InlineData(ClothType.Costume, "Costume9")]
    public void No_boots_stick_out_of_the_feet_of_an_animal(ClothType type, string animal)
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("household 9");
        Player.Coins = 500;
        Enter(play, Scenes.DressUp, PrincessType.fire);
        // She must start in boots, or the next check on boots would pass without testing anything.
        Assert.Contains(Look(PrincessType.fire), static part => part.Contains("boot"));
        Open(play, type);
        Choose(play, animal);
        Assert.DoesNotContain(Look(PrincessType.fire), static part => part.Contains("boot"));
        Open(play, ClothType.Shoes);
        Choose(play, "Shoes1");
        Assert.DoesNotContain(Look(PrincessType.fire), static part => part.Contains("shoe/dino") || part.Contains("shoe/penguin"));
    }

    [Fact]
    public void Who_changes_her_fish_tail_for_a_skirt_stands_on_legs()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("household 20");
        Enter(play, Scenes.DressUp, PrincessType.seamaid);
        Skeleton figure = play.Find<DressUpController>().princessSkeleton.Skeleton;
        // Reads the attachments now shown at three front places of the figure, null where nothing
        // is drawn. It is a function because the answer has to be taken again after each change of
        // clothes.
        string?[] Below() => [.. ((string[])["legL", "shoeL", "skirt"]).Select(place => figure.Shown(figure.Data.Slot("front/" + place))?.Name)];
        Assert.Equal([null, null, "skirt/mermaid"], Below());
        Open(play, ClothType.Dresses);
        Choose(play, "Dresses1");
        play.Step();
        // Only leg and shoe are compared; the third place depends on the dress that was chosen.
        Assert.Equal(["leg/plain", "shoe/pump"], Below()[..2]);
        // With the dress off, the tail returns and legs and shoes vanish again.
        Choose(play, "DressesRemove");
        play.Step();
        Assert.Equal([null, null, "skirt/mermaid"], Below());
    }

    [Fact]
    public void One_entry_takes_off_everything_of_its_tab()
    {
        using GamePlay play = GamePlay.Start("Meadow");
        Enter(play, Scenes.Y2kDressUp, PrincessType.rose);
        Open(play, ClothType.Hat);
        // Copied before anything is chosen, so that the later lookups work on the list as it was
        // when the tab opened.
        ClothData[] hats = [.. play.Find<ClothItemScroll>().ButtonData];
        // One hat and one head accessory come from the same list, both already unlocked so that no
        // coins are needed.
        foreach (ClothType type in (ClothType[])[ClothType.Hat, ClothType.HeadAccessories]) Choose(play, hats.First(hat => hat.Type == type && hat.UnlockType == CustomizationItemUnlockType.Unlocked).Name);
        Assert.NotEmpty(play.Find<DressUpController>().PrincessClothesManager.CurrentItems);
        // Single also checks that the mixed list has exactly one entry for taking things off, not
        // one per type.
        Choose(play, Assert.Single(hats, static hat => hat.IsRemoveEntry).Name);
        Assert.Empty(play.Find<DressUpController>().PrincessClothesManager.CurrentItems);
    }

    /// <summary>
    /// With null the outfit tab is only opened and she stays in her own outfit; with a name she
    /// first puts on that of another princess.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("Baroque")] // another's
    public void An_outfit_comes_off_in_a_list_of_clothes_only_where_its_dress_is_seen(string? outfit)
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("household 9");
        Enter(play, Scenes.DressUp, PrincessType.rose);
        // Ends with taking off a skirt while a top and trousers have been chosen. That must not
        // take her outfit away.
        foreach ((ClothType tab, string? name) in ((ClothType, string?)[])[(ClothType.Outfit, outfit), (ClothType.Top, "Top1"), (ClothType.Pants, "Pants1"), (ClothType.Skirt, "SkirtRemove")])
        {
            Open(play, tab);
            if (name is not null) Choose(play, name);
        }
        Assert.True(Skins.PrincessContainsDefaultClothes(PrincessType.rose), "her crown and shoes are gone");
        Open(play, ClothType.Pants);
        play.Tap("Items/Window/Content/ClothButton");
        // The second tap follows without a wait. It must not count as a further step, so her
        // outfit is still on after both.
        play.Tap("Items/Window/Content/ClothButton"); // in haste
        Assert.True(Skins.PrincessContainsDefaultClothes(PrincessType.rose));
        play.Wait(0.5f);
        // After half a second the same button works again and now takes the outfit off, while the
        // top stays on.
        play.Tap("Items/Window/Content/ClothButton");
        Assert.False(Skins.PrincessContainsDefaultClothes(PrincessType.rose));
        Assert.Equal([ClothType.Top], play.Find<DressUpController>().PrincessClothesManager.CurrentItems.Keys);
    }

    [Theory]
    [InlineData("960x1040")]
    [InlineData("720x1280")]
    public void Her_own_dress_is_within_reach_in_narrow_windows(string size)
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("household 9");
        Enter(play, Scenes.DressUp, PrincessType.rose);
        // The window changes after the stage is built, so the stage has to rearrange itself for
        // the new size.
        play.Do($"resize {size}");
        play.Find<DressUpController>().OnRemoveAllClothesClick();
        play.Wait(1);
        // She has just been undressed, so only this tap can bring her own clothes back.
        play.Tap("Stand");
        Assert.True(Skins.PrincessContainsDefaultClothes(PrincessType.rose));
    }

    [Fact]
    public void The_ranch_counts_what_was_tried_and_takes_her_back()
    {
        string log = Path.GetTempFileName();
        using (GamePlay play = GamePlay.Start("Meadow", log: log))
        {
            Player.Coins = 1000;
            Enter(play, Scenes.HorseRanchPrincessDressUp, PrincessType.cowgirl);
            Open(play, ClothType.Top);
            Choose(play, "Top1Ranch");
            Open(play, ClothType.Dresses);
            Choose(play, "Dresses1Ranch"); // the top goes
            Open(play, ClothType.Shoes);
            // Shoes3 is tried twice and Shoes1 once, which gives the counts expected in the log
            // below.
            foreach (string shoes in (string[])["Shoes3Ranch", "Shoes1Ranch", "Shoes3Ranch"]) Choose(play, shoes);
            play.Find<DressUpController>().btnHome.Click();
            play.Wait(1.5f); // she waves goodbye
            // Going back while she is already leaving must not upset the way home.
            play.Do("back");
            play.Do("until scene HorseRanch within 30");
            // 1000 less 960: the choices cost 40 coins in all, and putting Shoes3Ranch on a second
            // time is not paid again.
            Assert.Equal(960, Player.Coins);
        }
        // The log is read only after the game has been disposed of.
        string[] told = [.. File.ReadLines(log).Where(static line => line.Contains("ranch_princess_dress_up"))];
        // The counts stand in the order of the item numbers: 1 for Shoes1, 0 for the second, 2 for
        // Shoes3, 0 for the fourth.
        Assert.Contains(told, static line => line.Contains("\"tried_cloth\"") && line.Contains("\"Shoes\"") && line.Contains("\"1;0;2;0;\""));
        // She left by the home button and by going back, yet the result is reported once.
        Assert.Single(told, static line => line.Contains("\"final_clothes\""));
        // Pairs of category and item number, with 0 for nothing worn: 1,1 fits Dresses1Ranch and
        // 4,3 fits Shoes3Ranch. The top that the dress replaced leaves 0,0.
        Assert.Contains(told, static line => line.Contains("\"final_clothes\"") && line.Contains("\"0,0;1,1;2,0;3,0;4,3;5,0;6,0;\"") && line.Contains("\"cowgirl\""));
        File.Delete(log);
    }

    /// <summary>
    /// The first game ends on the stage, without going home, while she is undressed. The next game
    /// must not show her that way.
    /// </summary>
    [Fact]
    public void Whoever_has_nothing_on_when_the_game_ends_is_found_in_her_own_clothes()
    {
        string data = Directory.CreateTempSubdirectory().FullName;
        using (GamePlay play = GamePlay.Start("MainRoom", data: data))
        {
            play.Do("household 9");
            Enter(play, Scenes.DressUp, PrincessType.rose);
            play.Find<DressUpController>().btnRemoveAllClothes.Click();
            play.Wait(2);
            Assert.False(Skins.PrincessContainsDefaultClothes(PrincessType.rose));
        }
        using (GamePlay play = GamePlay.Start("MainRoom", data: data))
        {
            play.Do("until scene MainRoom within 30");
            Assert.True(Skins.PrincessContainsDefaultClothes(PrincessType.rose));
        }
        Directory.Delete(data, recursive: true);
    }

    [Fact]
    public void The_avatar_changes_costume_and_shoes_and_can_take_her_costume_off()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("household 9");
        HouseholdScript.Welcome(PrincessType.avatar);
        // Her costume is noted twice, among her clothes and among her avatar customizations. The
        // stage has to keep both in step, which the checks further down rely on.
        Player.SetPrincessClothing(PrincessType.avatar, new() { [ClothType.Costume] = "Costume4" }, _save: true);
        Player.SetAvatarPrincessCustomizationData(new() { [AvatarCustomizationItemType.Eyes] = "Eyes3", [AvatarCustomizationItemType.Costumes] = "Costume4" }, save: true);
        Player.UnlockCloth(ClothType.Costume, "Costume1");
        Enter(play, Scenes.DressUp, PrincessType.avatar);
        Open(play, ClothType.Top);
        Choose(play, "Top1");
        Open(play, ClothType.Costume);
        Choose(play, "Costume4"); // costs 120, but she came in it
        Assert.True(Shows(PrincessType.avatar, "Costume4"));
        Choose(play, "Costume1");
        Assert.Equal("Costume1", Player.GetAvatarPrincessCustomizations[AvatarCustomizationItemType.Costumes]); // her stage marks it as worn
        Open(play, ClothType.Dresses);
        Choose(play, "Dresses1");
        Open(play, ClothType.Costume);
        Choose(play, "Costume1"); // the dress over it comes off
        Open(play, ClothType.Shoes);
        Choose(play, "Shoes1");
        // Her eyes are a customization too, and must outlast all the changes of clothes.
        Assert.True(Shows(PrincessType.avatar, "Shoes1") && Shows(PrincessType.avatar, "Eyes3"));
        Open(play, ClothType.Costume);
        Choose(play, "CostumeRemove");
        GoHome(play, Scenes.MainRoom);
        // The costume is gone from both records. The top and the dress were pushed out on the way,
        // so only the shoes remain.
        Assert.Equal("""{"avatar":{"Shoes":"Shoes1"}}""", SavedData.GetJSON("AnimalClothes", null));
        Assert.Equal("""{"Eyes":"Eyes3"}""", SavedData.GetJSON("AvatarCustomizations", null));
        play.Wait(1);
        Assert.True(Skins.PrincessContainsDefaultClothes(PrincessType.avatar));
    }

    /// <summary>
    /// Plays 300 random actions per case and checks after each that no part of her body is missing
    /// and that the items noted as worn can be seen.
    /// </summary>
    [Theory]
    [InlineData(Scenes.DressUp, 1)]
    [InlineData(Scenes.DressUp, 2)]
    [InlineData(Scenes.HorseRanchPrincessDressUp, 3)]
    [InlineData(Scenes.Y2kDressUp, 4)]
    [InlineData(Scenes.DressUp, 5, PrincessType.avatar)]
    public void Whatever_a_child_taps_she_is_whole_and_wears_what_is_noted(Scenes scene, int seed, PrincessType princess = PrincessType.fire)
    {
        using GamePlay play = GamePlay.Start("MainRoom", seed: seed);
        play.Do("household 12");
        Player.Coins = 3000;
        // Unlocked beforehand, so that random taps can put these on as well.
        for (int i = 1; i <= 4; i++) Player.UnlockCloth(ClothType.ChristmasSet, $"ChristmasSet{i}");
        Enter(play, scene, princess);
        DressUpController stage = play.Find<DressUpController>();
        ClothesPanelController panel = stage.clothesPanel;
        for (int i = 0; i < 300; i++)
        {
            // 0 undresses her, 1 taps her own clothes, 2 to 4 change the tab, and anything from 5
            // up taps an entry, so most actions try something on.
            int kind = Chance.Range(0, 20);
            if (kind == 0) stage.btnRemoveAllClothes.Click();
            else if (kind == 1) stage.defaultClothesDisplay.OnPointerClick(null!);
            else if (kind < 5)
            {
                panel.OnClothTypeClick(Chance.Pick(panel.clothTypesScroll.buttonDataHolder.ButtonData).Types);
                play.Wait(0.5f);
            }
            else if (panel.CurrentTypes.Count == 0) Chance.Pick([.. panel.clothSetScroll.Buttons]).cell.button.Click();
            else if (panel.clothesScroll.Buttons.Any()) Chance.Pick([.. panel.clothesScroll.Buttons]).cell.button.Click();
            play.Step();

            // The naked skin lists the places that make up her body. Clothes may replace what is
            // there but may not leave a place empty.
            Skin shown = Skins.GetPrincessCustomizationSkin(princess)!, bare = Skins.CreateNakedSkin(princess);
            Assert.All(Enumerable.Range(0, bare.Count), at => Assert.NotNull(shown.Get(bare[at].Slot, bare[at].Name)));
            // Items on layers below tops are exempt, as others may cover parts of them.
            Assert.All(stage.PrincessClothesManager.CurrentItems, worn => Assert.True(worn.Key.Layer < ClothType.Top.Layer || worn.Key == ClothType.NightWear || Shows(princess, worn.Value), $"{i}: {worn}")); // shoes go over the feet of pyjamas
        }
        // A copy, so that leaving the stage cannot change what is compared with the player's data.
        Dictionary<ClothType, string> look = new(stage.PrincessClothesManager.CurrentItems);
        play.Do("back");
        play.Do($"until scene {(scene == Scenes.HorseRanchPrincessDressUp ? Scenes.HorseRanch : Scenes.MainRoom)} within 30");
        Assert.Equal(look, Player.GetPrincessClothing(princess));
        // She may leave with nothing noted as worn only if her own clothes are back on.
        Assert.True(Skins.PrincessContainsDefaultClothes(princess) || look.Count > 0);
    }
}
