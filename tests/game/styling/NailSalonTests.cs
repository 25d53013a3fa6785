/*
 * Plays the nail salon and the photo book from outside: a test starts a GamePlay in some scene,
 * drives it with taps, drags and typed commands, and then reads the outcome from live objects,
 * saved data or files. Waits between the steps let views change before the next touch, so
 * shortening them changes what is tested. Tests that paint go through TakeBrush first, and
 * PaintOf(0) then tells whether that nail bears polish. Painted nails are kept as files in
 * NailTemp, while photos are a picture in NailPhotos plus a JSON record under a numbered key.
 */
using KamoKIDS;

namespace Tests;

public sealed class NailSalonTests
{
    /// <summary>
    /// How a finger without pattern or gem is written in a photo's record; the expected JSON
    /// repeats it for five fingers.
    /// </summary>
    private const string BARE = "{\"PatternName\":\"None\",\"GemName\":\"None\"}";

    /// <summary>
    /// Sorted, because the order in which a directory lists its files is not guaranteed. A missing
    /// folder throws, so an empty result also proves that the folder exists.
    /// </summary>
    private static string[] FilesIn(string folder) => [.. Directory.GetFiles(Path.Combine(Device.FilesFolder, folder)).Select(static file => Path.GetFileName(file)).Order()];

    /// <summary>For the thumb.</summary>
    private static void TakeBrush(GamePlay play)
    {
        // Expects a salon that has only just started, and leaves it in the view of one finger with
        // the rose polish in use, ready for a stroke.
        play.Wait(2);
        play.Tap("NailPicks/Pick");
        play.Wait(1);
        play.Tap("Content/rose");
    }

    [Fact]
    public void Polish_lasts_for_the_visit_and_on_photos()
    {
        using GamePlay play = GamePlay.Start("NailActivity");
        TempDataManager.Instance.PrincessSelectedForActivity = PrincessType.unicorn;
        TakeBrush(play);
        play.Wait(0.3f);
        play.Do("drag 600 250 to 650 330 in 0.2");
        play.Tap("DoneButton");
        play.Wait(1.5f);
        Assert.Equal(["Nail_0.png"], FilesIn("NailTemp"));
        // Kept to compare byte for byte: opening the nail again and leaving it without a stroke
        // must not alter the stored polish.
        byte[] painted = File.ReadAllBytes(Path.Combine(Device.FilesFolder, "NailTemp", "Nail_0.png"));
        play.Tap("NailPicks/Pick");
        play.Wait(1);
        play.Tap("DoneButton");
        play.Wait(1.5f);
        Assert.Equal(painted, File.ReadAllBytes(Path.Combine(Device.FilesFolder, "NailTemp", "Nail_0.png")));

        play.Tap("CameraButton");
        play.Wait(5);
        Assert.Equal(["Photo_1_0.png"], FilesIn("NailPhotos"));
        Assert.Equal(1, SavedData.GetInt("Last_photo_number", 0));
        // The text is compared whole, so the order of the properties counts too. The five fingers
        // are bare although one is painted: polish is not part of this record, only patterns,
        // gems, rings and the tattoo are.
        Assert.Equal($"{{\"HandSkinColor\":\"Light1\",\"HandItemData\":{{\"FingerItemData\":[{string.Join(',', Enumerable.Repeat(BARE, 5))}],\"RingNames\":[\"None\",\"None\",\"None\",\"None\",\"None\"],\"TattooName\":\"None\"}}}}",
            SavedData.GetJSON("Nail_photo_1", null));
        // The camera has used number 1, so the next saves return 2, 3, 4, 5 and 6, and the one
        // after that starts over at 1: the book holds six photos, and a seventh takes the place of
        // the first.
        for (int i = 2; i <= 7; i++) Assert.Equal(i == 7 ? 1 : i, HandItemDataController.SavePhotoData(new HandItemData(), SkinColorType.Green));

        play.Tap("HomeButton"); // polish alone asks for no photo
        play.Until("scene MainRoom", 30);
        Assert.Empty(FilesIn("NailTemp"));
    }

    [Fact]
    public void The_back_key_leads_from_finger_to_hand_to_the_offer_of_a_photo_and_home()
    {
        using GamePlay play = GamePlay.Start("NailActivity");
        play.Wait(2);
        // A tattoo is put on first because leaving with something other than polish on the hand is
        // what brings up the offer of a photo.
        play.Tap("Tattoos");
        play.Wait(1.5f);
        play.Tap("Content/butterfly");
        play.Tap("Tools/Nails");
        play.Wait(1);
        play.Tap("NailPicks/Pick");
        play.Wait(1);
        play.Tap("CleanNailButton");
        play.Do("back"); // nothing, while the nail is wiped
        play.Wait(1);
        Assert.Equal(HandUIState.ShowingFinger, play.Find<HandUIController>().CurrentHandState);
        play.Do("back");
        play.Wait(1);
        Assert.Equal(HandUIState.ShowingHand, play.Find<HandUIController>().CurrentHandState);
        play.Do("back");
        play.Wait(1);
        Assert.True(play.Object("TakePhotoPopUp").Active);
        // A second press while the offer is open declines it and goes home.
        play.Do("back");
        play.Until("scene MainRoom", 30);
    }

    [Fact]
    public void The_back_key_closes_the_book_and_not_the_room_and_its_button_is_in_reach_in_upright_windows()
    {
        // The window's size is fixed when the game starts, so each way of closing gets a game of
        // its own: the back key in a wide window, the button in an upright one.
        foreach ((string way, (int, int) size) in ((string, (int, int))[])[("back", (1280, 720)), ("tap ExitButton", (600, 1000))]) // the whole book is in reach there too
        {
            using GamePlay play = GamePlay.Start("MainRoom", size: size);
            play.Do("toys 99");
            play.Wait(1);
            play.Do("use PhotoBook");
            play.Step(2);
            play.Tap("NailStand/PhotoBook");
            play.Wait(1);
            // The open book holds the camera still; closing it has to give the movement back, or
            // the room could no longer be scrolled.
            Assert.False(CameraMovement.Instance!.AllowMovement);
            play.Do(way);
            play.Wait(1);
            Assert.Empty(SceneObject.FindAll<NailPhotoBook>());
            Assert.True(CameraMovement.Instance!.AllowMovement);
            // The room has to be the active scene still, as the same back key could also have led
            // out of it.
            play.Until("scene MainRoom", 1);
        }
    }

    [Fact]
    public void Nobody_is_fed_behind_the_book_and_news_wait_for_its_end()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("household 3");
        play.Do("toys 99");
        play.Wait(1);
        play.Do("use PhotoBook");
        play.Step(2);
        // The first finger stays down from here until Release, so the book is opened by a second
        // finger in the middle of a drag.
        play.Press("DrinkBox");
        play.Do("move 640 100 in 0.2");
        ItemBehaviour drink = play.Find<ItemBehaviour>("DrinkBox");
        Assert.Equal(ItemState.Dragging, drink.State);
        play.Do("finger 2 tap NailStand/PhotoBook");
        play.Until("object PhotoBook/Book");
        // Opening the book ends the drag by itself and hides the drink, although the finger that
        // held it has not been lifted.
        Assert.Equal((false, false), (drink.State == ItemState.Dragging, drink.Object.ActiveInHierarchy));

        Assert.False(IsNewsShown());
        play.Release();
        play.Wait(1);
        play.Tap("ExitButton");
        play.Wait(1);
        // Closing the book brings back the drink and lets the held news appear.
        Assert.Equal((true, true), (drink.Object.ActiveInHierarchy, IsNewsShown()));

        // The pattern is false for null as well, so a room without a games manager or without a
        // notification counts as showing no news.
        static bool IsNewsShown() => RoomBase.Instance.gamesManager.OrNone?.GamesNotification is { State: NotificationState.Enabled };
    }

    [Fact]
    public void A_film_brings_nothing_of_a_tab_that_another_finger_has_opened_meanwhile()
    {
        using GamePlay play = GamePlay.Start("NailActivity");
        StandInNetwork network = new();
        network.Start(play);
        play.Wait(2);
        play.Tap("NailPicks/Pick");
        play.Wait(1);
        play.Find<Button>("Near/NailPatterns").Click();
        play.Wait(1);
        // Choosing the locked pattern starts a film, and the gems are opened before it ends. Both
        // are clicked directly on their buttons, with no pause between them.
        play.Find<NailActivityItemButton>("Content/waves").button.Click();
        play.Find<Button>("Near/NailGems").Click();
        play.Wait(1);
        network.AdCompleted(true);
        play.Step(3);
        // The reward is still paid: the pattern is unlocked even though its tab is gone.
        Assert.True(PlayerDataManager.Instance.IsNailItemUnlocked(NailActivitySelectableItemType.NailPatterns, "waves"));
        // The item is put on by the tab that is open, so a late reward could end up as a gem
        // called waves; no finger may have one.
        Assert.All(play.Find<HandUIController>().Wears.FingerItemData, static finger => Assert.Equal(HandItemData.NO_ITEM_STRING, finger.GemName));
        // The gem buttons on show must agree with the saved unlocks, and not take over the state
        // of the pattern that was paid for.
        Assert.All(SceneObject.FindAll<NailActivityItemButton>(), static button => Assert.Equal(NailActivityScroll.IsItemUnlocked(button.Data), button.IsUnlocked));
    }

    /// <summary>
    /// Whether the nail picks show depends on where the last tap leads. Done and then Rings ends at
    /// the rings, so there are none; Rings and then Nails comes back to them; Done and then the
    /// camera stays with the nails.
    /// </summary>
    [Theory]
    [InlineData(false, "DoneButton", "Tools/Rings")]
    [InlineData(true, "Tools/Rings", "Tools/Nails")]
    [InlineData(true, "DoneButton", "CameraButton")]
    public void A_nail_can_be_chosen_where_nails_are_open_however_soon_after_painting(bool canChoose, params string[] taps)
    {
        using GamePlay play = GamePlay.Start("NailActivity");
        TakeBrush(play);
        play.Do("drag 600 250 to 650 330 in 0.2");
        foreach (string button in taps)
        {
            play.Tap(button);
            // Half a second is less than the 1.5 seconds that other tests allow after Done, so the
            // second tap falls into the change of view. The long wait afterwards lets all of it
            // settle before the check.
            play.Wait(0.5f);
        }
        play.Wait(5);
        Assert.Equal(canChoose, play.Object("NailPicks").ActiveInHierarchy);
    }

    [Fact]
    public void The_pad_wipes_everything_off_the_hand()
    {
        using GamePlay play = GamePlay.Start("NailActivity");
        play.Wait(2);
        play.Tap("Tattoos");
        play.Wait(1.5f);
        play.Tap("Content/butterfly");
        play.Tap("Tools/Nails");
        play.Wait(1);
        play.Tap("NailPicks/Pick");
        play.Wait(1);
        play.Tap("CleanNailButton");
        play.Wait(1);
        // There is nothing to wipe on a clean nail, so the button is gone. It returns as soon as a
        // polish is picked, before the first stroke.
        Assert.False(play.Object("CleanNailButton").Active);
        play.Tap("Content/rose");
        Assert.True(play.Object("CleanNailButton").Active);
        play.Do("drag 600 250 to 650 330 in 0.2");
        play.Tap("DoneButton");
        play.Wait(1.5f);
        HandUIController hand = play.Find<HandUIController>();
        // Makes sure that tattoo and polish are both there, or the check after wiping would prove
        // nothing.
        Assert.Equal(("butterfly", true), (hand.Wears.TattooName, hand.drawing.PaintOf(0).IsAlive));
        play.Tap("CleanHandButton");
        play.Wait(1);
        Assert.Equal((HandItemData.NO_ITEM_STRING, false), (hand.Wears.TattooName, hand.drawing.PaintOf(0).IsAlive));
        // The stored picture has to go too, not only the paint on the screen.
        Assert.Empty(FilesIn("NailTemp"));
    }

    [Fact]
    public void Polish_goes_on_a_nail_before_the_mirror_but_not_through_a_popup()
    {
        using GamePlay play = GamePlay.Start("NailActivity", size: (720, 1280), settings: new Dictionary<string, string> { ["ads"] = "test" });
        TakeBrush(play);
        // Opens a popup over the nail while the brush is already chosen.
        play.Find<CoinsBar>().addCoinsButton!.Click();
        // The same stroke is made twice. The first time the popup lies over the nail and no paint
        // may arrive; back then closes it, and the second stroke paints.
        foreach (bool isPainted in (bool[])[false, true])
        {
            play.Wait(1.5f);
            play.Do("drag 330 885 to 330 1000 in 0.2");
            Assert.Equal(isPainted, play.Find<NailDrawingController>().PaintOf(0).IsAlive);
            play.Do("back");
        }
    }

    [Fact]
    public void A_stroke_counts_once_it_reaches_the_nail()
    {
        using GamePlay play = GamePlay.Start("NailActivity");
        TakeBrush(play);
        play.Do("press 495 300");
        // The first move stays beside the nail. The second has no duration, so the finger jumps
        // from 495 to 800 at once, and paint appears only if the way between the two points counts
        // and not just its ends.
        foreach ((string move, bool isPainted) in ((string, bool)[])[("move 495 320 in 0.2", false), ("move 800 300", true)]) // across in one frame
        {
            play.Do(move);
            play.Step(2);
            Assert.Equal(isPainted, play.Find<NailDrawingController>().PaintOf(0).IsAlive);
        }
    }

    [Fact]
    public void A_brush_is_in_the_bottle_or_in_the_childs_hand()
    {
        using GamePlay play = GamePlay.Start("NailActivity");
        TakeBrush(play);
        foreach ((string act, bool isInBottle) in ((string, bool)[])[("press 600 250", false), ("release", true)])
        {
            play.Do(act);
            play.Step(2);
            Assert.Equal(isInBottle, play.Object("Content/rose/Button/Content/Cork").Active);
            // Cork and brush are opposites: exactly one of them is active, both during the press
            // and after the release.
            Assert.NotEqual(isInBottle, play.Find<NailDrawingController>().brush.Object.Active);
        }
    }

    [Fact]
    public void Two_quick_taps_put_something_on_or_take_it_off()
    {
        using GamePlay play = GamePlay.Start("NailActivity");
        // Read once and looked at throughout, so the test relies on the salon changing this same
        // object when something is put on or taken off.
        HandItemData worn = play.Find<HandUIController>().Wears;
        void TapTwice(string place, string thing, Func<string> name)
        {
            // Two taps in a row count as one. The first pair must leave the thing on and the
            // second pair must leave it off; if both taps counted, they would cancel each other
            // and the first check would fail.
            foreach (string expected in (string[])[thing, HandItemData.NO_ITEM_STRING])
            {
                play.Wait(1);
                play.Tap(place);
                play.Tap(place);
                Assert.Equal(expected, name());
            }
        }
        play.Wait(2);
        play.Tap("Tattoos");
        TapTwice("Content/butterfly", "butterfly", () => worn.TattooName);
        play.Tap("Tools/Rings");
        play.Wait(1);
        play.Tap("Content/heart");
        TapTwice("RingPicks/Pick", "heart", () => worn.RingNames[0]);
        // Haste is only ignored on the same finger. Taps on two neighbours without a pause both
        // count, so both rings go on in the first round and both come off in the second.
        foreach (string ring in (string[])["heart", HandItemData.NO_ITEM_STRING])
        {
            play.Wait(0.5f);
            play.Do("tap 520 391");
            play.Do("tap 610 362"); // the next finger's, in haste
            Assert.Equal([ring, ring], worn.RingNames[1..3]);
        }
    }

    [Fact]
    public void Only_one_photo_of_the_book_is_near_at_a_time()
    {
        using GamePlay play = GamePlay.Start("Meadow");
        // Fills four places of the book, so that the photos at index 0 and 3 can both be opened.
        for (int i = 0; i < 4; i++) HandItemDataController.SavePhotoData(new HandItemData(), SkinColorType.Green);
        NailPhotoBook book = Assets.Load<Template>("styling/nails/PhotoBook")!.Copy().GetComponent<NailPhotoBook>()!;
        play.Wait(1);
        Button[] photos = [.. book.bookTransform.Object.GetComponentsInChildren<NailPhoto>().Select(static photo => photo.GetComponent<Button>()!)];
        Transform? Near(int tapped)
        {
            photos[tapped].Click();
            play.Wait(0.5f);
            // Holds after any click: a photo that comes to the front must first send back the one
            // that was there.
            Assert.InRange(book.front.ChildCount, 0, 1);
            return book.front.ChildCount == 0 ? null : book.front[0];
        }
        Assert.Equal(photos[0].Transform, Near(0));
        Assert.Equal(photos[3].Transform, Near(3));
        // A click on the photo that is already in front puts it back.
        Assert.Null(Near(3));
    }

    [Fact]
    public void A_damaged_photo_shows_what_is_left_of_it()
    {
        using GamePlay play = GamePlay.Start("Meadow");
        // One finger instead of five, and that one null, no rings at all, and a tattoo that does
        // not exist.
        SavedData.SetJSON("Nail_photo_1", "{\"HandSkinColor\":\"Green\",\"HandItemData\":{\"FingerItemData\":[null],\"TattooName\":\"gone\"}}");
        PhotoData photo = HandItemDataController.LoadPhoto(1)!;
        // Loading fills the gaps until the data is whole, and keeps the skin colour that could
        // still be read.
        Assert.Equal((SkinColorType.Green, true), (photo.GetSkin(), photo.HandItemData.IsWhole()));
        // A number under which nothing was saved gives null, not an empty photo.
        Assert.Null(HandItemDataController.LoadPhoto(2));
    }
}
