/*
 * Plays the make-up mirror: tools are taken from the tray, rubbed over areas of the face,
 * cancelled or wiped off, and the result is compared with the skin, the saved JSON, the sounds and
 * the log. Enter comes first, then Take, which gives the brush an area to paint; Rub moves the
 * brush as a finger would, while some tests call Swipe on the area directly. Painting ends when
 * the mirror's state returns to Idle. Masks are read and written as raw pixels where exact
 * coverage matters.
 */
using KamoKIDS;

namespace Tests;

public sealed class MakeUpTests
{
    private static PrincessSkinsManager Skins => PrincessSkinsManager.Instance;

    private static void Enter(GamePlay play, PrincessType princess)
    {
        TempDataManager.Instance.PrincessSelectedForActivity = princess;
        play.Do("go MakeUp");
        play.Do("until scene MakeUp within 30");
        play.Wait(2);
    }

    /// <summary>
    /// The type is selected first because the tray's slots are filled for one type at a time. The
    /// waits let the tray change and the tool arrive.
    /// </summary>
    private static void Take(GamePlay play, MakeUpType type, string tool)
    {
        MakeUpPanelController panel = play.Find<MakeUpPanelController>();
        panel.SelectMakeUpType(type);
        play.Wait(0.2f);
        // Active is tested before Data is read, so slots that are hidden are passed over.
        panel.makeupTools.First(slot => slot.Object.Active && slot.Data!.Name == tool).cell.button.Click();
        play.Wait(0.8f);
    }

    /// <summary>Rubs the place to and fro, and up and down.</summary>
    private static void Rub(GamePlay play, MakeUpBrush brush, int strokes)
    {
        // The area is read again for each stroke, since finishing one can hand the brush another,
        // and rubbing stops when there is none or it is complete.
        for (int i = 0; i < strokes && brush.Area is { IsCompleted: false } area; i++)
            foreach ((float x, float y) in ((float, float)[])[(-1, -1), (-0.8f, 1), (0, -1), (0, 1), (0.8f, -1), (1, 1)])
            {
                Vector3 to = area.PaintPosition + new Vector3(x * area.HalfSize.X, y * area.HalfSize.Y, 0), from = brush.Tip;
                for (int step = 1; step <= 5; step++)
                {
                    // Each leg is cut into fifths, so the brush passes over the places between
                    // instead of jumping. The path is worked out in the world, but MoveTo takes
                    // screen positions.
                    Vector3 screen = Camera.Main!.WorldToScreen(Vector3.Lerp(from, to, step / 5f));
                    brush.MoveTo(new Vector2(screen.X, screen.Y));
                    play.Step();
                }
            }
        brush.Park();
    }

    private static void GoHome(GamePlay play)
    {
        play.Find<MakeUpController>().homeButton.Click();
        play.Do("until scene MainRoom within 30");
    }

    [Fact]
    public void Every_kind_of_make_up_is_painted_on_kept_at_home_and_wiped_off_again()
    {
        string log = Path.GetTempFileName();
        using (GamePlay play = GamePlay.Start("Meadow", log: log))
        {
            Enter(play, PrincessType.rose);
            MakeUpController mirror = play.Find<MakeUpController>();
            foreach (MakeUpType type in Enum.GetValues<MakeUpType>())
            {
                Take(play, type, $"{type}_1");
                // At most 12 rounds, so a type that cannot be finished fails the check below
                // instead of running on.
                for (int i = 0; i < 12 && mirror.MakeUpState == MakeUpStates.Painting; i++)
                {
                    Rub(play, mirror.brush, 1);
                    play.Wait(1);
                }
                Assert.True(mirror.MakeUpState == MakeUpStates.Idle, $"{type} is never finished");
                play.Wait(0.6f);
            }
            GoHome(play);
            // The saved order is that in which the types were painted.
            Assert.Equal("""{"rose":{"Eyelids":"Eyelids_1","Eyelash":"Eyelash_1","Blush":"Blush_1","Facepaint":"Facepaint_1","Lips":"Lips_1"}}""", SavedData.GetJSON("AnimalMakeUp", null));

            Enter(play, PrincessType.rose);
            play.Find<MakeUpController>().cleanButton.Click();
            play.Wait(6);
            GoHome(play);
            // After wiping, her entry stays in the save but is empty.
            Assert.Equal("""{"rose":{}}""", SavedData.GetJSON("AnimalMakeUp", null));
        }
        Assert.Contains(File.ReadLines(log), static line => line.Contains("\"final_Blush\"") && line.Contains("\"Blush_1\""));
        File.Delete(log);
    }

    [Fact]
    public void Colour_appears_exactly_where_the_brush_is_whichever_way_she_holds_her_face()
    {
        using GamePlay play = GamePlay.Start("Meadow");
        Enter(play, PrincessType.celestial);
        Take(play, MakeUpType.Blush, "Blush_1");
        MakeUpController mirror = play.Find<MakeUpController>();
        // The blush has more than one area; the first one offered lies to the left of her middle,
        // as checked below.
        MakeUpPaintArea left = mirror.brush.Area!;
        Assert.False(left.IsDrawn);
        Vector3 middle = left.PaintPosition;
        Assert.True(middle.X < mirror.princessSkeleton.Position.X);
        Vector3 screen = Camera.Main!.WorldToScreen(middle);
        mirror.brush.MoveTo(new Vector2(screen.X, screen.Y));
        Assert.True(left.IsDrawn); // at once: it may be wiped off in the same second
        // Four bytes per pixel, the fourth being alpha. The middle pixel must be opaque, while the
        // first and the last, in opposite corners, stay transparent.
        byte[] mask = left.RenderTex!.ReadPixels();
        (int width, int height) = (left.RenderTex.Width, left.RenderTex.Height);
        Assert.Equal((255, 0, 0), (mask[(height / 2 * width + width / 2) * 4 + 3], mask[3], mask[^1]));
    }

    [Fact]
    public void An_area_is_complete_when_fewer_pixels_than_its_threshold_are_transparent()
    {
        using GamePlay play = GamePlay.Start("Meadow");
        Enter(play, PrincessType.rose);
        Take(play, MakeUpType.Eyelids, "Eyelids_1");
        MakeUpPaintArea area = play.Find<MakeUpController>().brush.Area!;
        int pixels = area.RenderTex!.Width * area.RenderTex.Height;
        // Before the first touch the whole mask counts as transparent.
        Assert.Equal(pixels, area.TransparentPixels);
        // With 1000 pixels and a threshold of 100, 900 solid ones leave 100 transparent, which is
        // not yet fewer. 901 leave 99 and complete the area. Alpha 244 still counts as
        // transparent, 245 does not.
        foreach ((int solid, byte alpha, bool isComplete) in ((int, byte, bool)[])[(pixels - area.CompletionThreshold, 255, false), (pixels, 244, false), (pixels - area.CompletionThreshold + 1, 245, true)])
        {
            byte[] mask = new byte[pixels * 4];
            for (int i = 0; i < solid; i++) mask[i * 4 + 3] = alpha;
            area.RenderTex.WritePixels(mask);
            Assert.Equal(isComplete, area.CheckIfAreaIsCompleted());
        }
    }

    [Fact]
    public void Lipstick_gets_stronger_with_each_swipe_and_a_tool_that_is_put_back_gives_back_the_one_before()
    {
        using GamePlay play = GamePlay.Start("Meadow");
        // She arrives with another lipstick on, which is what cancelling has to bring back.
        PlayerDataManager.Instance.SetPrincessMakeUp(PrincessType.rose, new() { [MakeUpType.Lips] = "Lips_2" });
        Enter(play, PrincessType.rose);
        Take(play, MakeUpType.Lips, "Lips_1");
        MakeUpController mirror = play.Find<MakeUpController>();
        MakeUpPaintArea lips = mirror.brush.Area!;
        List<float> alphas = [lips.Alpha];
        mirror.cancelButton.Click();
        play.Step();
        Skin shown = Skins.GetPrincessCustomizationSkin(PrincessType.rose)!, before = Skins.SkeletonData.FindSkin("items/Lips_2")!;
        Assert.All(Enumerable.Range(0, before.Count), i => Assert.Equal(before[i].Attachment, shown.Get(before[i].Slot, before[i].Name)));

        play.Wait(1);
        // Taken afresh after the cancel, so the swipes start again from the first strength, 0.35.
        Take(play, MakeUpType.Lips, "Lips_1");
        for (int i = 0; i < 4; i++)
        {
            mirror.brush.Area!.Swipe();
            alphas.Add(MathF.Round(mirror.brush.Area.Alpha, 4));
        }
        // The last step is cut short at full strength: 0.9 goes to 1 and no further.
        Assert.Equal([0.35f, 0.5667f, 0.7333f, 0.9f, 1], alphas);
    }

    [Fact]
    public void Tools_come_onto_the_tray_when_it_can_be_seen()
    {
        using GamePlay play = GamePlay.Start("Meadow");
        // Enter is not used here, because its wait would let the tools arrive before the first
        // look at them.
        play.Do("go MakeUp");
        play.Do("until scene MakeUp within 30");
        Transform last = play.Find<MakeUpPanelController>().makeupTools[7].ContentParentTransform;
        Assert.Equal(0, last.LocalScale.X);
        play.Wait(1.5f);
        Assert.Equal(1, last.LocalScale.X);
    }

    [Fact]
    public void The_second_page_has_music_of_its_own_in_step_with_that_of_the_first()
    {
        using GamePlay play = GamePlay.Start("Meadow");
        Enter(play, PrincessType.rose);
        // An odd number of switches ends on the second page. Its sound must be playing once, not
        // once per visit.
        for (int i = 0; i < 3; i++) play.Find<MakeUpPanelController>().SwitchMakeUpPage();
        Assert.Equal(1, GamePlay.CountSounds("PageOnSparkles"));
        play.Wait(1);
        // The two pieces play from separate sources; the second is found by the name of its clip.
        AudioSource music = MusicController.Instance!.sourceMusic, glitter = SceneObject.FindAll<SoundSource>().Single(static one => one.source.Clip.OrNone?.Name == "makeup-glitter").source;
        Assert.Equal((1, 1), (music.Volume, glitter.Volume));
        // Both must be at the same point of the music, to within a thousandth of a second.
        Assert.Equal(music.Time, glitter.Time, 0.001);

        play.Find<MakeUpPanelController>().makeupTools[0].cell.button.Click();
        play.Wait(1);
        MakeUpBrush brush = play.Find<MakeUpBrush>();
        brush.MoveTo(new Vector2(640, 300));
        play.Step();
        Assert.Equal((true, 1), (brush.onHoldParticles.IsEmitting, GamePlay.CountSounds("HoldingSparkles")));
        // Parking the brush must end both the particles and the sound that goes with them.
        brush.Park();
        play.Wait(0.5f);
        Assert.Equal((false, 0), (brush.onHoldParticles.IsEmitting, GamePlay.CountSounds("HoldingSparkles")));
    }

    [Fact]
    public void At_the_mirror_a_band_holds_her_hair_while_her_clothes_wait_for_her()
    {
        using GamePlay play = GamePlay.Start("Meadow");
        PlayerDataManager.Instance.SetPrincessClothing(PrincessType.rose, new() { [ClothType.Dresses] = "Dresses1", [ClothType.Hat] = "Hat1" }, _save: true);
        Enter(play, PrincessType.rose);
        MakeUpController mirror = play.Find<MakeUpController>();
        // At the mirror the band is on, and the hat and dress are not drawn although they are
        // still noted as worn.
        Assert.Equal((true, false, false), (IsSeen("MakeUpBand"), IsSeen("Hat1"), IsSeen("Dresses1")));
        Take(play, MakeUpType.Lips, "Lips_1");
        mirror.brush.Area!.Swipe();
        play.Wait(1.2f);
        // The lipstick is still in use when wiping starts, so wiping also has to deal with an
        // unfinished tool.
        Assert.True(mirror.cancelButton.Object.Active);
        mirror.cleanButton.Click();
        play.Wait(6);
        Assert.False(IsSeen("Lips_1"));
        GoHome(play);
        Assert.All((string[])["Hat1", "Dresses1"], item => Assert.True(DressUpTests.Shows(PrincessType.rose, item)));

        bool IsSeen(string item)
        {
            // Looks at the skin of the figure on this stage. DressUpTests.Shows reads her
            // customization skin instead, which is why it is used only after going home.
            Skin shown = mirror.princessSkeleton.Skeleton.Skin!, own = Skins.SkeletonData.FindSkin("items/" + item)!;
            return Enumerable.Range(0, own.Count).All(i => shown.Get(own[i].Slot, own[i].Name) == own[i].Attachment);
        }
    }

    /// <summary>
    /// After 0.2 seconds the tool is still flying to its corner; after 2 it is resting there. The
    /// window is turned in both cases.
    /// </summary>
    [Theory, InlineData(0.2f), InlineData(2f)]
    public void A_tool_waits_in_its_corner_though_the_window_turns_while_it_flies_or_rests_there(float after)
    {
        using GamePlay play = GamePlay.Start("MakeUp");
        play.Wait(2);
        play.Tap("Tool1");
        play.Wait(after);
        play.Do("resize 600x1000");
        play.Wait(2);
        MakeUpBrush brush = play.Find<MakeUpBrush>();
        // The picture must end within one unit of the parking place, which itself moves with the
        // window.
        Assert.Equal(brush.parkingPlace.WorldPosition.X, brush.picture.Transform.WorldPosition.X, 1f);
        Assert.Equal(brush.parkingPlace.WorldPosition.Y, brush.picture.Transform.WorldPosition.Y, 1f);
    }

    [Fact]
    public void What_is_wiped_off_stays_off_though_the_child_leaves_before_the_pad_has_passed()
    {
        using GamePlay play = GamePlay.Start("Meadow");
        Enter(play, PrincessType.rose);
        Take(play, MakeUpType.Lips, "Lips_1");
        play.Find<MakeUpController>().brush.Area!.Swipe();
        play.Find<MakeUpController>().cleanButton.Click();
        // No wait after the click: she leaves while the wiping is still under way, and the make-up
        // must be gone all the same.
        play.Do("back");
        play.Do("until scene MainRoom within 30");
        Assert.Empty(PlayerDataManager.Instance.GetPrincessMakeUp(PrincessType.rose));
    }

    [Fact]
    public void A_face_on_which_nothing_was_painted_is_rubbed_in_silence()
    {
        using GamePlay play = GamePlay.Start("Meadow");
        Enter(play, PrincessType.rose);
        // A tool is taken but not used, so there is still nothing on her face to wipe.
        Take(play, MakeUpType.Lips, "Lips_1");
        MakeUpController mirror = play.Find<MakeUpController>();
        List<string> heard = [];
        // Listening starts after the tool was taken, so only sounds from the wiping onwards are
        // collected.
        AudioMixer.Main.Started += (_, clip) => heard.Add(clip.Name);
        mirror.cleanButton.Click();
        play.Wait(3);
        // Still wiping after 3 seconds and done after 6, the time other tests here wait for it.
        Assert.Equal(MakeUpStates.RemovingMakeUp, mirror.MakeUpState);
        play.Wait(3);
        Assert.Equal((MakeUpStates.Idle, 0), (mirror.MakeUpState, mirror.princessMakeUpsManager.CurrentItems.Count));
        Assert.DoesNotContain(heard, static name => name.StartsWith("Clean", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Whatever_a_child_does_at_the_mirror_she_keeps_a_whole_face(int seed)
    {
        using GamePlay play = GamePlay.Start("MainRoom", seed: seed);
        play.Do("household 6");
        PlayerDataManager.Instance.Coins = 2000;
        Enter(play, PrincessType.fire);
        MakeUpController mirror = play.Find<MakeUpController>();
        HashSet<string> worn = [];
        for (int i = 0; i < 80; i++)
        {
            // 0 wipes, 1 cancels, 2 to 4 tap around the tray, and anything from 5 up drags across
            // the face.
            int kind = Chance.Range(0, 10);
            if (kind == 0) mirror.cleanButton.Click();
            else if (kind == 1) mirror.cancelButton.Click();
            else if (kind < 5) play.Do($"tap {Chance.Range(160, 1270)} {Chance.Range(580, 710)}"); // the tray and what is beside it
            else play.Do($"drag {Chance.Range(300, 1000)} {Chance.Range(150, 710)} to {Chance.Range(400, 900)} {Chance.Range(150, 500)} in 0.3");
            // Now and then the game runs on for a while, so that actions started earlier can
            // finish.
            if (kind == 2) play.Wait(3);

            Skin shown = Skins.GetPrincessCustomizationSkin(PrincessType.fire)!, bare = Skins.CreateNakedSkin(PrincessType.fire);
            Assert.All(Enumerable.Range(0, bare.Count), at => Assert.NotNull(shown.Get(bare[at].Slot, bare[at].Name)));
            // Gathered over the whole run, because make-up may have been wiped off again by the
            // end. The check after the loop then proves that something was painted at all.
            worn.UnionWith(mirror.princessMakeUpsManager.CurrentItems.Values);
            // Only while idle: during painting or wiping an item may be noted but not yet, or no
            // longer, fully shown.
            if (mirror.MakeUpState == MakeUpStates.Idle) Assert.All(mirror.princessMakeUpsManager.CurrentItems.Values, item => Assert.True(DressUpTests.Shows(PrincessType.fire, item), $"{i}: {item}"));
        }
        play.Do("back");
        play.Do("until scene MainRoom within 30");
        Assert.NotEmpty(worn);
        Assert.All(PlayerDataManager.Instance.GetPrincessMakeUp(PrincessType.fire).Values, item => Assert.True(DressUpTests.Shows(PrincessType.fire, item), item));
    }
}
