/*
 * Runs the main room, and the way home to it from other scenes, and checks its walls, camera,
 * background, presents and touches. Each test starts its own GamePlay, sets up the household with
 * text commands and then reads RoomBase.Instance; after a change of scene it has to wait for the
 * new one before doing so. Finger moves are given in pixels of the window while the camera is
 * measured in world units, and PerPixel and CameraX connect the two. Waits and steps stand between
 * an action and its check, because the room answers over the following frames.
 */
using KamoKIDS;

namespace Tests;

public sealed class MainRoomTests
{
    /// <summary>World units on a pixel of the window.</summary>
    private static float PerPixel => 2 * RoomBase.Instance.GameCamera.size / Screen.Height;

    private static float CameraX => RoomBase.Instance.GameCamera.Position.X;

    [Fact]
    public void The_walls_go_out_as_far_as_the_room_has_ever_needed_and_no_further_than_they_can()
    {
        using GamePlay play = GamePlay.Start("GalleryPrincesses");
        RoomBase room = RoomBase.Instance;
        room.ExtendRoom(false);
        // Each wall stands one unit inside the width of its side: 9 gives -8 on the left and 48
        // gives 47 on the right.
        Assert.Equal((9, 48, -8, 47), (room.RoomWidthLeft, room.RoomWidthRight, room.LeftWall.LocalPosition.X, room.RightWall.LocalPosition.X));
        Assert.Equal((9, 48), (room.RoomWidthLeftWithoutExt, room.RoomWidthRightWithoutExt));

        room.ExtendRoomWidth(60); // until the next change
        Assert.Equal((9, 68), (room.RoomWidthLeft, room.RoomWidthRight));
        // A place at 0 needs no more room, but the call still counts as a change and takes back
        // the temporary 68.
        room.CreatePermanentExtension(0);
        Assert.Equal((9, 48), (room.RoomWidthLeft, room.RoomWidthRight));
        // The sign picks the side, and the wall goes eight units beyond the place: 60.4 + 8 =
        // 68.4, which is kept as 68. The other side stays as it is.
        room.CreatePermanentExtension(-60.4f);
        Assert.Equal((68, 48), (room.RoomWidthLeft, room.RoomWidthRight));
        // The width without extensions lags behind on purpose of the check: it stays 9 here and
        // takes over 68 only when ExtendRoom runs below.
        Assert.Equal(9, room.RoomWidthLeftWithoutExt);
        room.CreatePermanentExtension(200);
        // A place at 200 would need far more, but the right side ends at 106, and the left keeps
        // the 68 it has reached.
        Assert.Equal((68, 106), (room.RoomWidthLeft, room.RoomWidthRight));
        room.ExtendRoom(false);
        Assert.Equal((68, 106), (room.RoomWidthLeftWithoutExt, room.RoomWidthRightWithoutExt)); // nobody sets out for a place behind the wall
    }

    [Fact]
    public void The_next_toy_always_stands_under_its_glass_where_the_player_can_see_it()
    {
        const float GLASS = 2;
        using GamePlay play = GamePlay.Start("Meadow");
        play.Do("household 1");
        play.Do("go MainRoom");
        play.Until("scene MainRoom", 30);
        RoomBase room = RoomBase.Instance;
        // Unlocking a toy at the end of a round makes the next one the one to be shown. The widths
        // are read again each time, as the room may have grown with the last toy; at 9 and 48 the
        // glass could stand from -7 to 46.
        for (int toy = 0; toy < room.itemsDisplay!.toyData.Count; toy++)
        {
            room.itemsDisplay.TryInitJumperPreviewBox();
            JumperGiftBoxPreview glass = room.itemsDisplay.Preview!;
            Assert.True(glass.Object.Active);
            Assert.InRange(glass.Position.X, GLASS - room.RoomWidthLeft, room.RoomWidthRight - GLASS);
            room.itemsDisplay.UnlockMinigameUnlockableItem(toy);
        }
    }

    /// <summary>
    /// The number is how many pixels the finger travels before it is lifted, so 0 is a plain tap.
    /// In the last row a second finger opens the shop before the first one lets go, and then even a
    /// tap must not lead to the game.
    /// </summary>
    [Theory]
    [InlineData("PreviewBox/Body/Picture", 0, true)]
    [InlineData("PreviewBox/Body/Picture", 150, false)] // it pans the room
    [InlineData("RunnerPromoEgg/Promo/Float", 0, true)]
    [InlineData("RunnerPromoEgg/Promo/Float", 150, false)]
    [InlineData("RunnerPromoEgg/Promo/Float", 0, false, true)]
    public void Only_a_tap_on_the_next_prize_leads_to_its_game(string prize, int way, bool leads, bool opensShopMeanwhile = false)
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("household 6");
        RoomBase.Instance.runnerPromoEgg!.TryUpdateEgg(useDelay: false);
        play.Wait(1);
        foreach (PrincessBehaviour princess in RoomBase.Instance.PrincessesManager.Princesses) princess.Object.Active = false; // none steps in between
        SceneObject thing = play.Object(prize);
        RoomBase.Instance.SetCameraX(thing.Transform.WorldPosition.X, clamp: true);
        play.Wait(1);
        Vector2 at = Inspect.ScreenMiddle(thing)!.Value;
        // ScreenMiddle counts from the bottom of the window and the commands from the top, hence
        // the subtraction: in a window 720 high, 500 becomes 220. The invariant format keeps a
        // decimal comma of the local culture out of the command.
        play.Do(FormattableString.Invariant($"press {at.X} {Screen.Height - at.Y}"));
        play.Wait(0.1f);
        play.Do(FormattableString.Invariant($"move {at.X - way} {Screen.Height - at.Y} in 0.3"));
        if (opensShopMeanwhile) play.Do("finger 2 tap ShopButton");
        play.Do("release");
        play.Wait(1);
        Assert.Equal(leads, play.Find<GamesPopup>("GamesPopup").characterSelectionUI.IsOpen);
        Assert.Equal(0, SavedData.GetInt("notif_Runner", 0)); // what is new in the list has not been seen
    }

    [Fact]
    public void The_background_comes_as_the_room_grows_and_wears_snow_in_winter()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        RoomBase room = RoomBase.Instance;
        // The parts are collected once and stay the same; only their sprites change, which is why
        // Shown looks at them afresh.
        RoomBackgroundPart[] parts = [.. room.backgroundLoader!.GetComponentsInChildren<RoomBackgroundPart>()];
        Assert.Equal("bg2 bg1 bg8 bg7 bg3 bg10", Shown());

        room.CreatePermanentExtension(-17); // its edge is seen at -25
        Assert.Equal("bg9 bg2 bg1 bg8 bg7 bg3 bg10", Shown());

        room.backgroundLoader.LoadCustomBackground();
        // Only bg1, bg2 and bg3 change their names for winter, and the others have to stay as they
        // were instead of vanishing.
        Assert.Equal("bg9 bg2Winter bg1Winter bg8 bg7 bg3Winter bg10", Shown());
        // Growing after the change of season must bring the new part without turning the winter
        // ones back.
        room.CreatePermanentExtension(-40);
        Assert.Equal("bg6 bg9 bg2Winter bg1Winter bg8 bg7 bg3Winter bg10", Shown());

        string Shown()
        {
            play.Step();
            // A part without a sprite gives null, which OfType drops, so the text names only what
            // is loaded, in the order of the children.
            return string.Join(' ', parts.Where(static part => part.spriteName.ToString().StartsWith("bg", StringComparison.Ordinal)).Select(static part => part.spriteRenderer.sprite.OrNone?.Name).OfType<string>());
        }
    }

    /// <summary>Nobody has to wait until she has been shown everything.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    [InlineData(false, "ShopButton")]
    [InlineData(false, "ShopButton", true)]
    [InlineData(false, "HomeButton", true)]
    public void The_camera_shows_a_present_and_comes_back_unless_a_finger_takes_the_room_or_opens_something(bool isTaken, string? opens = null, bool isOnItsWay = false)
    {
        using GamePlay play = GamePlay.Start("MainRoom", now: new DateTimeOffset(2031, 5, 1, 10, 0, 0, TimeSpan.Zero));
        play.Do("household 6");
        play.Wait(3);
        RoomBase room = RoomBase.Instance;
        // Takes the camera away from where the present will appear, so that it has a way to go and
        // a place to come back to.
        room.SetCameraX(40, clamp: true);
        float before = CameraX;
        room.giftsManager!.CreateCoinsGift(10);
        play.Wait(0.5f);
        Assert.True(room.CameraMovement.IsLed);
        if (isTaken)
        {
            play.Do("drag 640 130 to 600 130 in 0.2"); // above everybody's head
            Assert.False(room.CameraMovement.IsLed);
            // Once a finger has moved the room, this is the place that counts, and the camera must
            // not return to the old one.
            before = CameraX;
        }
        if (opens is not null)
        {
            while (room.CameraMovement.IsLed && !isOnItsWay) play.Step();
            // Unless the tap is to come on the way, the steps above let the camera arrive first.
            // The position is taken after the tap, since whatever opens has to stop the tour where
            // it is.
            play.Tap(opens);
            before = CameraX;
        }
        // Enough for the way there, the stay and the way back, so a return that was only put off
        // would show up in the position.
        play.Wait(7);
        Assert.Equal((before, false, false), (CameraX, room.CameraMovement.IsLed, room.giftsManager.IsGiving));
        // However the tour ends, the present itself must not be lost.
        Assert.True(GiftsDataManager.Instance.Gifts.Single(static gift => gift.Type == GiftboxType.Coins).go.IsAlive);
    }

    /// <summary>Also who has won a toy and comes home before everybody else, and also where there is no room beside it.</summary>
    [Theory]
    [InlineData("1280x720", PrincessType.None)]
    [InlineData("1280x720", PrincessType.chinese)]
    [InlineData("720x1280", PrincessType.chinese)]
    public void A_visit_begins_with_a_present_and_somebody_who_does_not_hide_it(string window, PrincessType climber)
    {
        using GamePlay play = GamePlay.Start("Meadow");
        play.Do($"resize {window}");
        play.Do("household 3");
        // Everybody was last seen at 30, so without further care nobody would be found beside the
        // present when the visit begins.
        foreach (PrincessType type in PrincessDataManager.Instance.GetUnlockedPrincesses()) PrincessDataManager.Instance.SavePrincessPosition(type, new Vector3(30, 0, -1));
        GiftsDataManager.Instance.AddLevelItemGift(RoomID.Main, 0).SaveGifts();
        TempDataManager.Instance.PrincessSelectedForActivity = climber;
        play.Do("go MainRoom");
        play.Until("scene MainRoom", 30);
        // Single also fails when two are in view, so exactly one princess may be there at the
        // start.
        PrincessBehaviour seen = RoomBase.Instance.PrincessesManager.Princesses.Single(static princess => RoomBase.Instance.ObjIsInCameraArea(princess.Object));
        Assert.True(climber == PrincessType.None || climber == seen.PrincessType);
        // A greater Z is further from the viewer, so she stands behind the present and leaves it
        // uncovered.
        Assert.True(seen.Position.Z > play.Find<Giftbox>().Position.Z);
    }

    [Fact]
    public void Whoever_comes_home_beside_two_presents_stands_behind_both()
    {
        using GamePlay play = GamePlay.Start("Meadow");
        play.Do("household 2");
        PrincessDataManager.Instance.SavePrincessPosition(PrincessType.baroque, new Vector3(13.4f, 0, -1)); // the other has to stand further left, between them
        GiftsDataManager.Instance.AddGift(new GiftData(9.8f, -4.1f, GiftboxType.Kitchen, 0, 0, (int)RoomID.Main));
        GiftsDataManager.Instance.AddLevelItemGift(RoomID.Main, 0).SaveGifts();
        TempDataManager.Instance.PrincessSelectedForActivity = PrincessType.ancient_greek;
        play.Do("go MainRoom");
        play.Until("scene MainRoom", 30);
        PrincessBehaviour climber = RoomBase.Instance.PrincessesManager.FindPrincessByType(PrincessType.ancient_greek)!;
        // Looks at both boxes, because stepping back behind the nearer one could still leave her
        // in front of the other.
        Assert.All(SceneObject.FindAll<Giftbox>(), box => Assert.True(climber.Position.Z > box.Position.Z));
    }

    [Theory]
    [InlineData(4)]
    [InlineData(60)]
    public void The_camera_is_led_at_a_pace_that_can_be_followed_and_softly_at_both_ends(float way)
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("toys 99");
        play.Wait(3);
        CameraMovement camera = RoomBase.Instance.CameraMovement;
        camera.SetPosition(-20, clamp: true);
        // The pace starts at 0, so a sudden start counts as a jolt just like a sudden change later
        // on.
        float last = CameraX, pace = 0, fastest = 0, hardest = 0;
        camera.MoveCameraTo(last + way);
        while (camera.IsLed)
        {
            play.Step();
            float before = pace;
            // Units per second from one frame to the next; the greatest difference between two
            // such values is what hardest keeps.
            pace = (CameraX - last) / Clock.FrameTime;
            last = CameraX;
            (fastest, hardest) = (MathF.Max(fastest, pace), MathF.Max(hardest, MathF.Abs(pace - before)));
        }
        // From -20 the two rows end at -16 and 40.
        Assert.Equal(way - 20, last, 0.01f);
        float view = 2 * camera.CameraHalfWidth; // passed in half a second
        // At least half the way per second, so 60 units need a peak of 30 or more, and at most two
        // views per second with one percent to spare.
        Assert.InRange(fastest, way / 2, 2.02f * view);
        // From frame to frame the pace may change by no more than a tenth of a view per second.
        Assert.InRange(hardest, 0, 0.1f * view);
    }

    [Fact]
    public void A_present_elsewhere_waits_until_the_hand_is_empty()
    {
        using GamePlay play = GamePlay.Start("MainRoom", now: new DateTimeOffset(2031, 5, 1, 10, 0, 0, TimeSpan.Zero));
        play.Do("household 6");
        play.Wait(3);
        RoomBase room = RoomBase.Instance;
        play.Press("princess_baroque");
        play.Do("move 640 300 in 0.2");
        room.SetCameraX(40, clamp: true);
        room.giftsManager!.CreateCoinsGift(10);
        // With an empty hand half a second is enough for the camera to set out, so two seconds
        // without moving show that it is the held princess who keeps it back.
        play.Wait(2);
        Assert.Equal((true, false), (InputManager.Instance!.IsDraggingCreature, room.CameraMovement.IsLed));
        play.Release();
        play.Wait(0.5f);
        Assert.True(room.CameraMovement.IsLed);
    }

    [Fact]
    public void Furniture_moves_only_where_it_can_be_seen()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        AvatarMachine machine = play.Find<AvatarMachine>();
        play.Wait(1);
        machine.machineParent.Active = true; // it comes with the first princess
        SkeletonRenderer box = machine.machineSkeletonAnimation;
        float reach = 1.5f * RoomBase.Instance.CameraMovement.CameraHalfWidth;
        // The box keeps moving up to half a half-width beyond the edge of the view: with a
        // half-width of 8 the limit is 12, so it rests at 12.1 and moves at 11.9. The third entry
        // repeats the first to show that it is also switched off again.
        foreach ((float distance, bool moves) in new[] { (reach + 0.1f, false), (reach - 0.1f, true), (reach + 0.1f, false) })
        {
            RoomBase.Instance.SetCameraX(box.Position.X - distance, clamp: false);
            play.Step(2);
            Assert.Equal(moves, box.Enabled);
        }
    }

    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(144)]
    public void The_room_follows_two_thirds_of_a_fingers_way_and_ends_at_its_walls(int framesPerSecond)
    {
        using GamePlay play = GamePlay.Start("MainRoom", framesPerSecond: framesPerSecond);
        play.Do("press 1000 690");
        play.Do("move 700 690 in 0.4");
        // The finger went 300 pixels, so the room has to move by what 200 pixels are worth. The
        // rows with different frame rates must agree on this.
        Assert.Equal(300 * PerPixel * 2 / 3, CameraX, 0.02f);

        play.Do("finger 2 press 200 690"); // the first one keeps the room
        play.Do("finger 2 move 900 690 in 0.2");
        play.Do("finger 2 release");
        Assert.Equal(300 * PerPixel * 2 / 3, CameraX, 0.02f);

        play.Do("move 1270 690 in 0.4");
        play.Do("release");
        // Pulls far more than the room has left, so the camera ends with the edge of its view on
        // the left limit: a half-width of 8 and a room width of 9 would give -1.
        for (int i = 0; i < 3; i++) play.Do("drag 100 690 to 1270 690 in 0.3");
        Assert.Equal(RoomBase.Instance.CameraMovement.CameraHalfWidth - RoomBase.Instance.RoomWidthLeft, CameraX, 0.001f);
    }

    [Fact]
    public void A_tap_on_an_egg_offers_to_hatch_it_sooner_and_a_finger_that_moves_on_does_nothing()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("household 3");
        RoomBase.Instance.PrincessesManager.SpawnNewPrincess(PrincessType.heart, specialSpawn: false, CameraMoveTypesOnSpawn.Instant);
        play.Wait(3);
        AnimalBabyBehaviour egg = play.Find<AnimalBabyBehaviour>();
        // The egg and the timer are separate things to touch, and both have to behave alike.
        foreach (SceneObject thing in (SceneObject[])[egg.eggSpine.Object, egg.timer.Object])
        {
            Vector2 at = Inspect.ScreenMiddle(thing)!.Value;
            float before = CameraX;
            play.Do(FormattableString.Invariant($"drag {at.X} {Screen.Height - at.Y} to {at.X - 200} {Screen.Height - at.Y} in 0.3"));
            play.Wait(1);
            Assert.False(PopupsManager.Instance!.IsBlocking);
            // A drag that begins here must not pan the room either, so the position has to be
            // exactly the same.
            Assert.Equal(before, CameraX);

            at = Inspect.ScreenMiddle(thing)!.Value;
            play.Do(FormattableString.Invariant($"tap {at.X} {Screen.Height - at.Y}"));
            play.Wait(1);
            Assert.True(play.Find<SkipEggTimePopup>().IsOpen);
            // Closed again so that the second thing starts with nothing blocking the room.
            PopupsManager.Instance.CloseActivePopup();
            play.Wait(0.5f);
        }
    }

    [Fact]
    public void Neither_food_nor_the_room_stays_in_hand_behind_the_hub()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("household 3");
        play.Wait(1);
        play.Press("DrinkBox");
        play.Do("move 640 100 in 0.2");
        play.Do("finger 2 press 1000 690");
        // Fingers one and two are still down, holding the drink and the room, when the third opens
        // the hub.
        play.Do("finger 3 tap HomeButton");
        play.Wait(1.5f);
        float seen = CameraX;
        // The second finger was never lifted, yet moving it on must no longer shift the room, and
        // the drink must have been let go too.
        play.Do("finger 2 move 700 690 in 0.2");
        Assert.Equal((ItemState.None, seen), (play.Find<ItemBehaviour>("DrinkBox").State, CameraX));
    }

    [Fact]
    public void A_finger_lifted_while_the_room_takes_none_lets_go_all_the_same()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("press 1000 690");
        play.Wait(0.1f);
        InputManager.DisableTouch();
        play.Release();
        play.Step(2);
        // Lifting the finger has to end the drag even while touches are switched off, or the room
        // would still count as held once they are back.
        Assert.False(RoomBase.Instance.CameraMovement.IsDragging);
        play.Do("drag 1000 690 to 800 690 in 0.2");
        Assert.Equal(0, CameraX);
        InputManager.EnableTouch();
        // The very same drag now moves the room, which proves that the 0 above came from the
        // switch and not from a drag that could not work.
        play.Do("drag 1000 690 to 800 690 in 0.2");
        Assert.True(CameraX > 1);
    }

    [Theory]
    [InlineData(0.02f, true)]
    [InlineData(0.2f, false)] // it rests first and slides later
    public void Only_a_finger_that_moves_at_once_swipes(float restsFor, bool isSwipe)
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        Listener listener = new SceneObject("Listener").AddComponent<Listener>();
        // Stands in front of the things in the room, so that the press reaches it and not
        // something behind it.
        listener.Position = new Vector3(0, -1.5f, -10);
        listener.AddComponent<CircleCollider>().Radius = 0.5f;
        listener.AddComponent<Collideable>().touchable = listener;

        play.Press("Listener");
        play.Wait(restsFor);
        // The movement is equally quick in both rows, so only the rest before it decides whether
        // the gesture is a swipe.
        play.Do("move 900 660 in 0.05");
        play.Release();
        play.Step();
        Assert.Equal(isSwipe ? TouchGesture.Swipe : TouchGesture.None, listener.Heard!.Gesture);
        Assert.False(listener.Heard.Active);
    }

    /// <summary>
    /// Keeps the touch it is handed, so the test can still read the gesture and whether the touch
    /// is active after the finger has gone.
    /// </summary>
    private sealed class Listener : Touchable
    {
        public KamoTouch? Heard { get; private set; }

        public override void OnTouch(KamoTouch touch)
        {
            base.OnTouch(touch);
            Heard = touch;
        }
    }
}
