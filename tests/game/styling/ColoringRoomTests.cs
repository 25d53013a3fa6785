/*
 * Paints in the Drawing scene with simulated fingers and checks what becomes of the paint: the
 * finished PNG file, the saved counts, the gifts, and the unfinished paint found at the next
 * opening. Nearly all tests begin with Open, which returns a running game that the caller must
 * dispose, and several read colours back with Pixel. On the screen the paper starts at 180, 63 and
 * measures 784 by 588, and the tests turn finger positions into picture positions with these
 * numbers. Tests that open a picture more than once pass the same data folder to each game.
 */
using KamoKIDS;

namespace Tests;

public sealed class ColoringRoomTests
{
    private const string COUNTS = "Completed_painting_counts";

    /// <summary>
    /// Stars and coins are set before the scene opens, so that they already count when the picture
    /// is tapped. Without a data folder the game gets null, and without stars an empty array.
    /// </summary>
    private static GamePlay Open(string picture, string? data = null, int coins = 0, params int[] stars)
    {
        GamePlay play = GamePlay.Start(data: data);
        PlayerDataManager.Instance.AvailableDrawingStars = stars;
        PlayerDataManager.Instance.Coins = coins;
        play.Do("go Drawing");
        play.Until("scene Drawing", 30);
        play.Wait(2);
        play.Tap(picture);
        play.Wait(1);
        return play;
    }

    /// <summary>
    /// Takes x and y as fractions of the picture from its top left corner, each from 0 to just
    /// under 1. Pixels lie row by row with four bytes each, so the middle of a 400 by 300 picture
    /// is at (150 * 400 + 200) * 4 = 240800. The fourth byte is not read.
    /// </summary>
    private static Color Pixel(Texture picture, float x, float y)
    {
        byte[] pixels = picture.ReadPixels();
        int at = ((int)(y * picture.Height) * picture.Width + (int)(x * picture.Width)) * 4;
        return new Color(pixels[at] / 255f, pixels[at + 1] / 255f, pixels[at + 2] / 255f);
    }

    [Fact]
    public void A_finished_picture_is_kept_with_the_paint_where_it_was_put()
    {
        string data = Directory.CreateTempSubdirectory("crownlings-").FullName;
        // The second round finishes the same picture again: there must still be one file,
        // Picture0.png, and only the count goes from 1 to 2.
        for (int time = 1; time <= 2; time++)
        {
            using GamePlay play = Open("egg", data);
            Color color = play.Find<ColoringController>().drawingColorsData.DrawingColors[0].Color;
            play.Do("drag 225 100 to 560 100 in 0.2"); // begins in the sky and goes on over cloud and egg
            play.Tap("Bucket");
            play.Do("tap 572 395");
            play.Tap("DoneButton"); // while the paint still spreads

            string[] files = Directory.GetFiles(Device.FilesFolder, "Picture*.png");
            Texture picture = Texture.Decode(File.ReadAllBytes(Assert.Single(files)), 1000);
            Assert.Equal(("Picture0.png", 400, 300), (Path.GetFileName(files[0]), picture.Width, picture.Height));
            // The finger came down at 225, 100, which is 45 of 784 across and 37 of 588 down the
            // paper, so pixel 22, 18 in the saved file.
            Assert.Equal(color, Pixel(picture, (225 - 180) / 784f, (100 - 63) / 588f));
            Assert.Equal(color, Pixel(picture, 0.5f, (395 - 63) / 588f));
            // Neither the stroke nor the bucket's region reaches this spot, so it must have stayed
            // white.
            Assert.Equal(Color.White, Pixel(picture, 0.5f, (250 - 63) / 588f));
            // There are fourteen counts, the egg's first: 1 and thirteen zeros after the first
            // round, 2 and thirteen zeros after the second.
            Assert.Equal($"{{\"counts\":[{time}{string.Concat(Enumerable.Repeat(",0", 13))}]}}", SavedData.GetJSON(COUNTS, null));
            Assert.Equal(50, Assert.Single(GiftsDataManager.Instance.Gifts).coinAmount);
            play.Until("scene MainRoom", 30);
        }
        Directory.Delete(data, recursive: true);
    }

    [Fact]
    public void A_picture_that_cannot_be_written_is_not_done_and_keeps_its_paint()
    {
        string data = Directory.CreateTempSubdirectory("crownlings-").FullName, inTheWay = Path.Combine(data, "files", "Picture0.png");
        // A folder with the picture's name stands where the file should go, so writing it fails.
        // The second round removes the folder and paints nothing new, so what it finishes is the
        // paint kept from the first.
        Directory.CreateDirectory(inTheWay);
        foreach (int done in (int[])[0, 1])
        {
            using GamePlay play = Open("egg", data);
            Assert.Equal(done > 0, play.Find<PictureDrawArea>().IsPainted);
            if (done == 0) play.Do("drag 225 100 to 560 100 in 0.2");
            else Directory.Delete(inTheWay);
            play.Tap("DoneButton");
            play.Until("scene MainRoom", 30);
            // Neither the count nor the gift may come from the failed attempt: both are 0 after
            // the first round and 1 after the second.
            Assert.Equal((done, done), (SavedDataHelper.GetFromJson<ColoringController.CompletedPaintingCounts>(COUNTS).counts.Sum(), GiftsDataManager.Instance.Gifts.Count));
            // File.Exists answers false for a folder, so only a picture that was really written
            // passes in the second round.
            Assert.Equal(done > 0, File.Exists(inTheWay));
        }
        Directory.Delete(data, recursive: true);
    }

    [Fact]
    public void Paint_waits_for_whoever_leaves_before_the_picture_is_done_and_a_resting_hand_does_not_stop_it()
    {
        string data = Directory.CreateTempSubdirectory("crownlings-").FullName;
        // The colours the next opening has to find, one for each region painted so far.
        List<Color> paint = [];
        void Paint(string way, Action<GamePlay> leave)
        {
            using GamePlay play = Open("egg", data);
            PictureDrawArea picture = play.Find<PictureDrawArea>();
            // Checks what the earlier games left before anything new is painted. The new colour
            // joins the list only afterwards, so it is tested by the next call.
            Assert.Equal(paint, picture.Parts.Where(static part => part.IsPainted).Select(static part => Pixel(part.Paint, 0.5f, 0.5f)));
            play.Do("press 20 700"); // a hand, beside the paper
            play.Wait(0.7f);
            play.Do("finger 2 tap Bucket");
            play.Do($"finger 2 tap {way}");
            paint.Add(play.Find<ColoringController>().drawingColorsData.DrawingColors[0].Color);
            play.Release();
            leave(play);
        }
        Paint("225 100", static _ => { }); // the window is closed at once
        Paint("572 395", static play =>
        {
            play.Wait(2);
            // Two regions have been painted by now, one in the game before and one in this, and
            // each has its file although neither button has been tapped yet.
            Assert.Equal(2, Directory.GetFiles(Path.Combine(Device.FilesFolder, "Unfinished"), "*.png", SearchOption.AllDirectories).Length); // however the game ends
            play.Tap("HomeButton");
            play.Until("scene MainRoom", 30);
        });
        Assert.Empty(Directory.GetFiles(Path.Combine(data, "files"), "Picture*.png"));
        Paint("225 100", static play =>
        {
            play.Tap("DoneButton");
            play.Until("scene MainRoom", 30);
        });
        // A finished picture starts afresh, so the list is emptied. The last call is there for the
        // check at its beginning, which must find no paint.
        paint.Clear();
        Paint("225 100", static _ => { });
        Directory.Delete(data, recursive: true);
    }

    /// <summary>
    /// Both points are given in a picture of 720 by 540: the one under the finger, then one far
    /// away that looks alike but must stay white.
    /// </summary>
    [Theory]
    [InlineData("cake", 38, 60, 278, 92)] // two pennants of a row
    [InlineData("butterfly", 645, 130, 75, 130)] // both wings
    [InlineData("rose", 60, 72, 664, 470)] // roses in opposite corners
    public void A_bucket_fills_what_is_under_the_finger_and_nothing_far_from_it(string name, int x, int y, int farX, int farY)
    {
        using GamePlay play = Open(name, coins: 150);
        play.Tap("Bucket");
        // Multiplies before dividing because these are whole numbers. For the cake, 38 becomes 180
        // + 29792 / 720 = 221 and 60 becomes 63 + 35280 / 540 = 128.
        play.Do($"tap {180 + x * 784 / 720} {63 + y * 588 / 540}");
        play.Tap("DoneButton");
        Texture picture = Texture.Decode(File.ReadAllBytes(Assert.Single(Directory.GetFiles(Device.FilesFolder, "Picture*.png"))), 1000);
        Assert.Equal((play.Find<ColoringController>().drawingColorsData.DrawingColors[0].Color, Color.White), (Pixel(picture, x / 720f, y / 540f), Pixel(picture, farX / 720f, farY / 540f)));
    }

    [Fact]
    public void Whoever_goes_home_leaves_nothing_behind()
    {
        using GamePlay play = Open("cat");
        play.Do("drag 300 300 to 600 320 in 0.2");
        play.Tap("HomeButton");
        play.Until("scene MainRoom", 30);
        Assert.Empty(Directory.GetFiles(Device.FilesFolder, "Picture*.png"));
        // The count is not merely zero: nothing was saved under the key, so the given default,
        // null, comes back.
        Assert.Null(SavedData.GetJSON(COUNTS, null));
    }

    [Theory, InlineData(149, false), InlineData(150, true)]
    public void A_locked_picture_opens_for_its_price(int coins, bool isOpened)
    {
        using GamePlay play = Open("butterfly", coins: coins);
        // The butterfly is picture 3 and costs 150. With 149 coins the money and the lock both
        // stay, while 150 are spent to the last coin and the lock is gone.
        Assert.Equal((isOpened ? 0 : coins, !isOpened), (PlayerDataManager.Instance.Coins, PlayerDataManager.Instance.GetPictureLock(3)));
        Assert.Equal(isOpened, play.Object("Desk").ActiveInHierarchy);
    }

    [Fact]
    public void A_finger_that_comes_from_beside_the_picture_paints_only_the_region_touched_before()
    {
        using GamePlay play = Open("egg");
        PictureDrawArea picture = play.Find<PictureDrawArea>();
        // The finger starts beside the paper and ends on the egg. No region has been touched yet,
        // so it paints nothing.
        play.Do("drag 20 700 to 572 395 in 0.2");
        Assert.False(picture.IsPainted);
        play.Do("tap 225 100");
        play.Do("drag 20 700 to 572 395 in 0.2");
        // The tap has chosen the sky, so the same drag may now paint there but not on the egg
        // where it ends. The bucket must keep to this as well.
        Assert.Single(picture.Parts, static part => part.IsPainted);
        play.Tap("Bucket");
        play.Do("drag 20 700 to 572 395 in 0.2");
        Assert.Single(picture.Parts, static part => part.IsPainted);
    }

    [Fact]
    public void Wiped_paint_comes_back_unless_something_new_was_painted()
    {
        using GamePlay play = Open("egg");
        PictureDrawArea picture = play.Find<PictureDrawArea>();
        play.Do("drag 225 100 to 260 100 in 0.1");
        foreach (bool isPainted in new[] { false, true, false })
        {
            play.Tap("ClearButton");
            // Clearing a second time brings the paint back, so two quick taps that both counted
            // would cancel each other. They must act as one, and the half second below lets the
            // next round count again.
            play.Tap("ClearButton"); // in haste
            Assert.Equal(isPainted, picture.IsPainted);
            play.Wait(0.5f);
        }
    }

    [Fact]
    public void A_notch_does_not_push_the_pad_over_the_bucket()
    {
        using GamePlay play = GamePlay.Start("Drawing", settings: new Dictionary<string, string> { ["screen.notches"] = "0 36 0 0" });
        play.Wait(2);
        play.Tap("egg");
        play.Wait(1);
        // The two may overlap a little: the whole bucket only has to lie beyond the middle of the
        // clear button.
        Assert.True(PlaceOf("Bucket").Min.Y > PlaceOf("ClearButton").Center.Y);

        Rect PlaceOf(string tool) => Canvases.PixelsOf((RectTransform)play.Object(tool).Transform);
    }

    [Fact]
    public void A_star_is_taken_before_its_picture_is_painted()
    {
        using GamePlay play = Open("egg", stars: [5, 0]);
        // The 0 in the list is the star lying on the egg, and the 5 belongs elsewhere. While the
        // star is there, strokes leave no paint, and taking it removes only the 0.
        PictureDrawArea picture = play.Find<PictureDrawArea>();
        play.Do("drag 225 100 to 260 100 in 0.1");
        Assert.False(picture.IsPainted);
        play.Tap("FoundStar/Star");
        play.Tap("FoundStar/Star"); // a hasty finger leaves no dot
        play.Wait(0.6f);
        Assert.False(picture.IsPainted);
        play.Do("drag 225 100 to 260 100 in 0.1");
        Assert.True(picture.IsPainted);
        Assert.Equal([5], PlayerDataManager.Instance.AvailableDrawingStars);
    }
}
