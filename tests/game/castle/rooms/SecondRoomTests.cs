/*
 * Plays the SecondRoom: the lesson on calling friends, the ways in and out, and the toys that
 * stand there. Tests mostly begin in the MainRoom with a household of a given size and walk
 * through the door with Go, because who comes along depends on what happened before. Use goes one
 * step further and returns with a guest already on a toy. Whether the lesson runs is decided by
 * CompletedTeleportingTutorial, which has to be set before the door is opened. The caller disposes
 * the game that Start or Use returns.
 */
namespace Tests;

public sealed class SecondRoomTests
{
    /// <summary>
    /// With isTaught left false the lesson is still to come, and a household of two or more meets
    /// it on the first visit. The half second lets the household settle before the test goes on.
    /// </summary>
    private static GamePlay Start(int princesses, bool isTaught = false)
    {
        GamePlay play = GamePlay.Start("MainRoom");
        play.Do($"household {princesses}");
        PlayerDataManager.Instance.CompletedTeleportingTutorial = isTaught;
        play.Wait(0.5f);
        return play;
    }

    /// <summary>
    /// The camera goes to the door first and a frame is stepped, so that the tap meets the door
    /// where it is now seen. The scene changes some time after the tap, hence the wait of up to 20
    /// seconds.
    /// </summary>
    private static void Go(GamePlay play, string door, string scene)
    {
        RoomBase.Instance.SetCameraX(play.Find<RoomDoor>(door).Position.X, clamp: true);
        play.Step();
        play.Tap(door + "/Body");
        play.Do($"until scene {scene} within 20");
    }

    private static int At(PrincessType princess) => (int)PrincessDataManager.Instance.GetPrincessRoomID(princess);

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(9)]
    public void Who_stands_there_alone_asks_for_friends_until_they_have_come(int princesses)
    {
        using GamePlay play = Start(princesses);
        Go(play, "Door", "SecondRoom");
        TeleportTutorial lesson = play.Find<TeleportTutorial>();
        // Before the lesson only baroque goes through the door, whatever the size of the
        // household.
        Assert.Equal("princess_baroque", Assert.Single(RoomBase.Instance.PrincessesManager.Princesses).Object.Name);
        // The lesson asks for two friends at most, and for no more than there are: 2 princesses
        // give one round, 3 and 9 give two.
        for (int friend = 1; friend <= Math.Min(2, princesses - 1); friend++)
        {
            play.Do("until object ShopButton within 15");
            Assert.False(PlayerDataManager.Instance.CompletedTeleportingTutorial);
            // The first round is played at 4:3 and the second at 16:9, so the hand has to find the
            // button again after the window has changed its shape.
            play.Do($"resize {(friend == 1 ? "960x720" : "1280x720")}");
            play.Wait(1.5f);
            Assert.Equal(0, Vector3.Distance(lesson.tutorialShop.shopButton.WorldPosition, lesson.tutorialShop.shopButtonHint.WorldPosition), 1f); // the hand points there
            MindBubble wish = RoomBase.Instance.PrincessesManager.FindPrincessByType(PrincessType.baroque)!.mindBubble;
            Vector3 seen = Camera.Main!.WorldToScreen(wish.iconPlaceholder.Position);
            // The size is read before the tap, because the bubble answers by growing and a tenth
            // of a second later it has to be larger than this.
            float size = wish.Transform.LocalScale.X;
            play.Do(FormattableString.Invariant($"tap {seen.X} {Screen.Height - seen.Y}"));
            play.Wait(0.1f);
            Assert.True(wish.IsShowing && wish.Transform.LocalScale.X > size);
            play.Tap("ShopButton");
            play.Wait(1);
            play.Tap("TutorialShop/CloseButton"); // looking costs nothing
            play.Wait(0.5f);
            play.Tap("ShopButton");
            play.Wait(1);
            play.Tap($"Friend{friend}/Card");
            play.Wait(0.5f);
            // Baroque and the friends fetched so far: 2 after the first round, 3 after the second.
            Assert.Equal(friend + 1, RoomBase.Instance.PrincessesManager.SpawnedPrincessCount);
        }
        play.Until("Tutorial.TeleportTutorial.IsRunning == false", within: 20);
        play.Do("expect saved TeleportingTutorialComplete == 1");
        // The room holds seven. Of a household of nine, three are there through the lesson, four
        // more come at its end and two stay away.
        Assert.Equal(Math.Min(princesses, 7), RoomBase.Instance.PrincessesManager.SpawnedPrincessCount);
        Assert.True(PrincessDataManager.Instance.PrincessExists(lesson.spawnedTypeAtFinish, PrincessLifeType.Egg));
        AssertSilent(RoomBase.Instance.PrincessesManager.FindPrincessByType(PrincessType.baroque)!);
        // The lesson holds the camera and the princesses; both have to be free again when it is
        // over.
        Assert.True(RoomBase.Instance.CameraMovement.AllowMovement && RoomBase.Instance.PrincessesManager.Princesses.All(static princess => princess.IsEffective));
        play.Wait(0.5f); // the buttons bounce in
        play.Tap("ShopButton");
        play.Wait(0.5f);
        Assert.True(play.Find<ShopController>().IsOpen);
        play.Tap("ShopPopup/CloseButton");
        play.Wait(0.5f);

        Go(play, "DoorHome", "MainRoom");
        Assert.Equal(princesses, RoomBase.Instance.PrincessesManager.SpawnedPrincessCount); // nobody is left behind
    }

    [Fact]
    public void One_princess_has_nobody_to_ask_for_and_the_lesson_waits()
    {
        using GamePlay play = Start(1);
        Go(play, "Door", "SecondRoom");
        Assert.False(play.Find<TeleportTutorial>().IsRunning);
        // Neither done nor under way: the lesson stays open for a later visit with somebody to
        // call.
        Assert.False(PlayerDataManager.Instance.CompletedTeleportingTutorial || PlayerDataManager.Instance.IsLearningToTeleport);
        Assert.Single(RoomBase.Instance.PrincessesManager.Princesses);
        play.Do("until object ShopButton within 1");
    }

    [Fact]
    public void A_finger_that_rested_on_the_door_leads_nowhere_once_another_one_has_opened_the_shop()
    {
        using GamePlay play = Start(1);
        RoomBase.Instance.SetCameraX(play.Find<RoomDoor>("Door").Position.X, clamp: true);
        play.Step();
        // The first finger is still down on the door while the second opens the shop. Letting go
        // then must not count as a tap on the door, even though the finger has not moved.
        play.Press("Door/Body");
        play.Do("finger 2 tap ShopButton");
        play.Release();
        play.Wait(2);
        // The scene is already the right one if nothing went wrong; after two seconds a journey
        // through the door would have shown.
        play.Until("scene MainRoom", 1);
        Assert.True(play.Find<ShopController>().IsOpen);
    }

    [Fact]
    public void Whoever_is_dropped_at_the_door_comes_along_even_into_a_full_room()
    {
        using GamePlay play = Start(12, isTaught: true);
        // She is the last of twelve, so filling the seven places in the order of the list would
        // leave her out.
        PrincessType last = PrincessDataManager.Instance.GetUnlockedPrincesses()[^1];
        play.Do($"use MainRoom/Things/Door {last}");
        play.Do("until scene SecondRoom within 20");
        Assert.Equal(7, RoomBase.Instance.PrincessesManager.SpawnedPrincessCount);
        Assert.True(RoomBase.Instance.PrincessesManager.FindPrincessByType(last).IsAlive);
        Assert.Equal((int)RoomID.SecondRoom, At(last));

        // A visit to another scene must not forget which of the two rooms it began in. These two
        // are left by the back command, the DressUp scene below by its own button.
        foreach (Scenes away in (ReadOnlySpan<Scenes>)[Scenes.Jumper, Scenes.MakeUp])
        {
            RoomBase.Instance.ToScene(away);
            play.Do($"until scene {away} within 20");
            play.Do("back");
            play.Do("until scene SecondRoom within 20"); // where she came from
        }
        RoomBase.Instance.ToScene(Scenes.DressUp);
        play.Do("until scene DressUp within 20");
        play.Wait(5);
        play.Find<DressUpController>().btnHome.Click();
        play.Do("until scene SecondRoom within 20");
    }

    [Theory]
    [InlineData(3, 2)]
    [InlineData(1, 1)] // somebody has to be there
    public void Whoever_is_asleep_stays_in_bed_while_the_others_follow_to_the_kitchen(int princesses, int followers)
    {
        using GamePlay play = Start(princesses, isTaught: true);
        play.Do("toys 99");
        play.Do("use CloudBed baroque");
        play.Until("CloudBed.BedBehaviour.State == Equipped", within: 3);
        // At x = 40 they would be out of sight after the door if they kept their places, so being
        // in view later shows that they were placed anew. The sleeper is not idling and stays in
        // bed.
        foreach (PrincessBehaviour princess in RoomBase.Instance.PrincessesManager.Princesses)
            if (princess.IsIdling) princess.Position = RoomBase.OnFloor(40, -2); // far from where the kitchen is seen first
        Go(play, "Door", "SecondRoom");
        Assert.Equal(followers, RoomBase.Instance.PrincessesManager.SpawnedPrincessCount);
        Assert.All(RoomBase.Instance.PrincessesManager.Princesses, static princess => Assert.True(RoomBase.Instance.ObjIsInCameraArea(princess.Object)));
        // Both sides are true only for the household of one, where baroque has to come although
        // she was asleep. With three she must be missing here.
        Assert.Equal(followers == princesses, RoomBase.Instance.PrincessesManager.FindPrincessByType(PrincessType.baroque).IsAlive);
        Go(play, "DoorHome", "MainRoom");
        Assert.Equal(princesses, RoomBase.Instance.PrincessesManager.SpawnedPrincessCount);
    }

    [Fact]
    public void Whoever_was_brought_home_is_found_again_where_she_stood_last()
    {
        using GamePlay play = Start(2, isTaught: true);
        Go(play, "Door", "SecondRoom");
        play.Do("use DoorHome baroque");
        play.Do("until scene MainRoom within 20");
        PrincessManager home = RoomBase.Instance.PrincessesManager;
        // A place that can only come from this line, saved with two decimals. It is written only
        // if she counts as living in the MainRoom again after she was carried home.
        home.FindPrincessByType(PrincessType.baroque)!.Position = new Vector3(9, 0, 0);
        home.SaveAllPrincessPositions();
        play.Do("expect saved baroquex == 9.00");
    }

    [Fact]
    public void The_room_has_no_music_but_something_is_heard_wherever_the_child_looks()
    {
        using GamePlay play = Start(1, isTaught: true);
        Go(play, "Door", "SecondRoom");
        RoomBase room = RoomBase.Instance;
        float[] heard = new float[AudioMixer.SAMPLE_RATE * 2 * 5];
        // From -40 to 64 in steps of 8 these are 14 places. Near the ends the clamp holds the
        // camera back, so neighbouring stops may share a view.
        for (float x = -room.RoomWidthLeft; x < room.RoomWidthRight; x += 8)
        {
            room.SetCameraX(x, clamp: true);
            play.Step();
            // Sounds that began in the last frame are opened before rendering, so that they are
            // part of what is measured.
            AudioMixer.Main.OpenStarted();
            AudioMixer.Main.Render(heard);
            // The loudest sample counts, by its absolute value, so one clear sound within the
            // stretch is enough and pauses do no harm.
            Assert.True(heard.Max(MathF.Abs) > 0.005f, $"Nothing is heard at {x}");
        }
    }

    [Fact]
    public void There_is_much_to_play_with_and_a_show_that_is_cut_short_leaves_nothing_sounding()
    {
        using GamePlay play = Start(1, isTaught: true);
        Go(play, "Door", "SecondRoom");
        RoomBase room = RoomBase.Instance;
        Assert.Equal((40, 72, 66), (room.RoomWidthLeft, room.RoomWidthRight, PlayerDataManager.Instance.GetRoomExtension((int)RoomID.SecondRoom).y));
        PrincessBehaviour guest = Assert.Single(room.PrincessesManager.Princesses);
        foreach (string name in (ReadOnlySpan<string>)["Octopus", "VacuumCleaner", "SmoothieMaker", "WashingMachine", "Toilet", "Bath", "Easel", "MermaidBed"])
        {
            ToyBase toy = play.Find<ToyBase>(name);
            SkeletonRenderer figure = toy.GetComponentsInChildren<SkeletonRenderer>().First();
            // She strolls about and may be busy or not yet allowed back on a toy, so it is tried
            // up to thirty times, a second apart. Each try first frees her and puts her on open
            // floor.
            for (int patience = 0; !toy.Princess.IsAlive && patience < 30; patience++)
            {
                guest.toy.OrNone?.TryForceRemove(); // she may have found something by herself
                guest.Position = RoomBase.OnFloor(0, -3);
                play.Wait(1);
                if (guest.CanInteract) play.Do($"use {name}");
            }
            play.Wait(3);
            // The clip of the running show is noted before she is taken off, since the figure has
            // to have left it two frames later.
            string shown = figure.Tracks[0]!.Clip!.Name;
            Assert.Same(guest, toy.Princess);
            toy.TryForceRemove();
            play.Step(2);
            Assert.NotEqual(shown, figure.Tracks[0]?.Clip!.Name);
            // Only looping sounds are looked for; a short one may still ring out by itself.
            Assert.DoesNotContain(SceneObject.FindAll<SoundSource>(), static one => one.source is { Loop: true, IsPlaying: true });
        }
    }

    [Fact]
    public void A_picture_stays_as_she_leaves_it()
    {
        (GamePlay play, PrincessBehaviour _) = Use("Easel");
        using GamePlay __ = play;
        Skeleton easel = play.Find<SkeletonRenderer>("Easel/Body/Picture").Skeleton;
        // Use has waited 1.2 seconds since she was sent to the easel, which is too early for the
        // first part. Another 2.5 seconds bring two of the five.
        Assert.Equal("", Painted());
        play.Wait(2.5f);
        Assert.Equal("sky hill", Painted());
        play.Find<ToyBase>("Easel").TryForceRemove();
        play.Wait(1.5f);
        // The figure may go back to rest within this time, but the parts painted so far have to
        // stay visible.
        Assert.Equal("sky hill", Painted());

        // Parts are listed in the fixed order of this array and not in the order of painting, so
        // the expected text is the same however the slots are filled.
        string Painted() => string.Join(' ', from part in (string[])["sky", "hill", "castle", "sun", "heart"] where easel.Shown(easel.Data.Slot($"side/{part}-0")) is not null select part);
    }

    [Fact]
    public void Nobody_rises_from_her_chair_while_she_listens_at_the_tea_table()
    {
        using GamePlay play = Start(3, isTaught: true);
        Go(play, "Door", "SecondRoom");
        play.Do("use TeaTable/Seat1 baroque");
        play.Wait(8);
        TeaTableSeat seat = play.Find<ToyTeaTable>().Seats[0];
        // A longer stay keeps her seated while the answers are played one after another, 200
        // frames for each.
        seat.timeInToy = 60;
        PrincessBehaviour guest = seat.Princess!;
        // The top of her drawn figure while she sits quietly is the measure; 0.2 above it leaves
        // room for a nod but not for standing up.
        float sitting = guest.skeletonAnimation.ShownArea.Max.Y;
        foreach (PrincessDirectionalAnimationData answer in guest.animList.DirectionalSitEmotionAnimations)
        {
            seat.PlayAnimBasedOnDirection(answer, loop: true);
            for (int frame = 0; frame < 200; frame++)
            {
                play.Step();
                Assert.InRange(guest.skeletonAnimation.ShownArea.Max.Y, 0, sitting + 0.2f);
            }
        }
    }

    [Fact]
    public void At_the_tea_table_whoever_waited_alone_is_glad_of_company_and_one_talks_at_a_time()
    {
        using GamePlay play = Start(3, isTaught: true);
        Go(play, "Door", "SecondRoom");
        ToyTeaTable table = play.Find<ToyTeaTable>();
        // Without its collider the second seat attracts nobody who walks by, while the command
        // below can still fill it. Otherwise the first guest might not be alone for seven seconds.
        table.Seats[1].GetComponent<SphereCollider>()!.Enabled = false; // nobody strolls in
        play.Do("use TeaTable/Seat1 baroque");
        play.Wait(7);
        Assert.Equal((TeaTableAnimalState.Waiting, 1), (table.Seats[0].InteractionState, table.OcuppiedSeats));
        play.Do("use TeaTable/Seat2");
        play.Wait(1);
        // The one who waited reacts at once and the newcomer drinks first. The talk starts only
        // after that, so nobody is the speaker yet.
        Assert.Equal((TeaTableAnimalState.Interacting, TeaTableAnimalState.Drinking), (table.Seats[0].InteractionState, table.Seats[1].InteractionState));
        Assert.Null(table.TalkingAnimal);
        play.Wait(3);
        Assert.Equal((table.Seats[0], 1), (table.TalkingAnimal, GamePlay.CountSounds("PrincessConversation")));
        // The speaker herself is taken away, the harder case: the table has to forget her, stop
        // her voice and count one guest less.
        table.Seats[0].TryForceRemove();
        play.Step(2);
        Assert.Equal((null, TeaTableAnimalState.Empty, 1, 0), (table.TalkingAnimal, table.Seats[0].InteractionState, table.OcuppiedSeats, GamePlay.CountSounds("PrincessConversation")));
        // A stay lasts 30 seconds at most, so 35 are enough for the other one to leave by herself.
        for (int second = 0; second < 35 && table.OcuppiedSeats > 0; second++) play.Wait(1);
        Assert.All(table.Seats, static seat => Assert.InRange(seat.timeInToy, 15, 30));
        Assert.All(RoomBase.Instance.PrincessesManager.Princesses, AssertSilent);
    }

    [Fact]
    public void Whoever_gets_up_from_the_tea_table_can_walk_past_her_chair()
    {
        (GamePlay play, PrincessBehaviour guest) = Use("TeaTable/Seat1");
        using GamePlay _ = play;
        TeaTableSeat seat = play.Find<TeaTableSeat>("TeaTable/Seat1");
        seat.BeginRemove();
        // The destination is set only once she walks, because until then she is still on her way
        // down from the chair.
        for (; guest.State != CreatureState.Walking; play.Step()) { }
        // Her way leads along the front lane right past the seat she has just left, and it must
        // not catch her again.
        guest.Destination = new Vector2(seat.Position.X, RoomBase.STROLL_FRONT);
        play.Wait(2);
        Assert.Null(guest.toy);
    }

    /// <summary>Her lips are free for her moods and meals.</summary>
    private static void AssertSilent(PrincessBehaviour princess) => Assert.Null(princess.SpineAnimationsController.GetTrackByIndex((int)AnimationTrack.Lips).Track?.Clip);

    /// <summary>Somebody is put on a toy of the play room.</summary>
    private static (GamePlay Play, PrincessBehaviour Guest) Use(string toy, string? data = null)
    {
        GamePlay play = GamePlay.Start("MainRoom", data: data);
        play.Do("household 3");
        PlayerDataManager.Instance.CompletedTeleportingTutorial = true;
        play.Wait(0.5f);
        Go(play, "Door", "SecondRoom");
        play.Do($"use {toy}");
        // The jump is over by then, so the toy already has its guest when she is read in the next
        // line.
        play.Wait(1.2f);
        return (play, play.Find<ToyBase>(toy).Princess!);
    }

    [Fact]
    public void Whoever_reads_on_the_couch_is_found_there_with_her_book_after_a_restart()
    {
        // Both games share this folder; what the second one knows about the reader can only come
        // from there.
        string data = Directory.CreateTempSubdirectory("crownlings-").FullName;
        string reader;
        (GamePlay play, PrincessBehaviour guest) = Use("ReadingCouch", data);
        using (play)
        {
            Assert.Equal((CreatureState.InBed, true), (guest.State, Doing(guest)!.Contains("read")));
            reader = guest.Name;
            // Quitting here lets the game save before the using block ends and the next one starts
            // on the same folder.
            play.Do("quit");
        }
        using (GamePlay again = GamePlay.Start("SecondRoom", data: data))
        {
            BedBehaviour couch = again.Find<BedBehaviour>("ReadingCouch");
            Assert.Equal((reader, true), (couch.Princess!.Name, Doing(couch.Princess)!.Contains("read")));
            // Her time on the couch is measured by the clock and not by frames, so moving it on by
            // a minute ends her stay without playing it.
            again.Do("clock +60");
            again.Wait(1.5f);
            Assert.Equal(CreatureState.Walking, again.Find<PrincessBehaviour>(reader).State);
        }
        Directory.Delete(data, true);

        static string? Doing(PrincessBehaviour princess) => princess.SpineAnimationsController.GetTrackByIndex((int)AnimationTrack.Movement).Track?.Clip?.Name;
    }

    [Fact]
    public void Balls_that_leave_the_pit_fall_in_again_after_three_seconds()
    {
        (GamePlay play, PrincessBehaviour guest) = Use("BallPit");
        using GamePlay _ = play;
        Assert.Equal(CreatureState.InToy, guest.State);
        BallPitBall ball = play.Find<ToyBallPit>().balls[0];
        float home = ball.pit.WorldPosition.X;
        // Five to the right of the middle of the pit is well outside. At 2.9 seconds the ball must
        // still lie there, at 3.1 it must be back within half a unit.
        ball.Position = new Vector3(home + 5, 0.5f, -2);
        play.Wait(2.9f);
        Assert.InRange(ball.Position.X - home, 4, 6);
        play.Wait(0.2f);
        Assert.InRange(ball.Position.X - home, -0.5f, 0.5f);
        play.Wait(12);
        // Twelve more seconds give the balls time to be thrown about and brought back; none may
        // then be further than 2.1 from the middle.
        Assert.All(play.Find<ToyBallPit>().balls, one => Assert.InRange(Vector3.Distance(one.Position, one.pit.WorldPosition), 0, 2.1f));
    }

    [Fact]
    public void The_treadmill_gets_faster_under_whoever_runs_and_stops_when_she_is_taken_off()
    {
        (GamePlay play, PrincessBehaviour guest) = Use("Treadmill");
        using GamePlay _ = play;
        // Both tracks are fetched while she runs, because her legs and the belt have to speed up
        // by the same factor or her feet would slide.
        SpineTrack legs = guest.SpineAnimationsController.GetTrackByIndex((int)AnimationTrack.Movement), belt = play.Find<AnimationListTreadmill>("Treadmill/Body/Picture").TrackMovement;
        play.Wait(6);
        Assert.True(legs.TimeScale > 1.3f && belt.TimeScale == legs.TimeScale);
        play.Find<ToyBase>("Treadmill").TryForceRemove();
        play.Wait(1);
        // The belt must return to normal speed as well as to its idle clip, or it would idle too
        // fast.
        Assert.Equal((1, "idle"), (belt.TimeScale, belt.Track!.Clip!.Name));
    }

    [Theory]
    [InlineData("Treadmill", "RunnerFootsteps", 3.6f)]
    [InlineData("BallPit", "Balls", 3.6f)]
    [InlineData("Easel", "Brush", 3.6f)]
    [InlineData("WashingMachine", "WashingMachineWorkingIntense", 8)]
    public void What_she_does_on_a_toy_is_heard_until_she_leaves(string toy, string sound, float seconds)
    {
        (GamePlay play, PrincessBehaviour _) = Use(toy);
        using GamePlay __ = play;
        // Together with the 1.2 seconds in Use this is the moment at which the sound is due. The
        // washing machine reaches its intense stage later, hence 8 instead of 3.6.
        play.Wait(seconds);
        Assert.NotEqual(0, GamePlay.CountSounds(sound));
        play.Find<ToyBase>(toy).TryForceRemove();
        play.Wait(1);
        Assert.Equal(0, GamePlay.CountSounds(sound));
    }

    [Fact]
    public void The_speaker_plays_for_five_seconds_at_a_press()
    {
        (GamePlay play, PrincessBehaviour _) = Use("BallPit");
        using GamePlay __ = play;
        ParticleSystem notes = play.Object("Speaker/Notes").GetComponent<ParticleSystem>()!;
        // The speaker is away from the pit where the guest was put, so the camera has to bring it
        // into view before it can be pressed.
        RoomBase.Instance.SetCameraX(notes.Position.X, clamp: true);
        play.Step();
        play.Press("Speaker/Body");
        play.Wait(0.1f);
        Assert.True(notes.IsPlaying);
        play.Release();
        // Letting go does not end the music: 4.8 seconds after the press it still plays, and 3
        // seconds later both the harp and the notes are over.
        play.Wait(4.7f);
        Assert.Equal((true, 1), (notes.IsPlaying, GamePlay.CountSounds("Harp")));
        play.Wait(3); // the last notes fly off
        Assert.Equal((false, 0), (notes.IsPlaying, GamePlay.CountSounds("Harp")));
    }

    [Fact]
    public void An_egg_that_waits_for_its_sticker_stands_in_the_kitchen_too()
    {
        using GamePlay play = Start(6, isTaught: true);
        // The egg is promised before the door is opened, so the kitchen has to find it while it is
        // being set up.
        PlayerDataManager.Instance.SetEggRewardPrincessUnlocked(PrincessType.jellyfish);
        Go(play, "Door", "SecondRoom");
        play.Wait(4);
        LockedEggController egg = play.Find<LockedEggController>();
        StarsBar bar = play.Find<StarsBar>();
        Assert.Equal((PrincessType.jellyfish, PrincessType.jellyfish, true, "0"), (egg.princessType, bar.LockedAnimal, bar.IsEffective, bar.starCountText.Text));
        play.Tap("StarsBar");
        play.Wait(1);
        Assert.False(play.Object("EggRewardsHintsPopup/Content/Table").Active); // it stands in the great room
    }

    [Fact]
    public void Whoever_asks_for_friends_stays_in_view_though_an_egg_waits_for_its_sticker()
    {
        using GamePlay play = Start(6);
        PlayerDataManager.Instance.SetEggRewardPrincessUnlocked(PrincessType.jellyfish);
        Go(play, "Door", "SecondRoom");
        play.Wait(1);
        // The camera might turn to the egg instead; baroque has to keep her place near the middle,
        // where her wish can be seen and tapped.
        Assert.InRange(play.Find<PrincessBehaviour>("princess_baroque").Position.X, -3, 0);
        Assert.False(play.Object("StarsBar").Active); // nothing else asks for a finger
    }

    [Fact]
    public void Nobody_stands_between_the_couch_and_whoever_sits_there()
    {
        using GamePlay play = GamePlay.Start("SecondRoom");
        // A smaller z is nearer to the viewer. Whoever walks past at this x has to pass in front
        // of the seated one, so the strolling depth must lie below the depth of the seat with its
        // offset.
        Assert.All(play.Find<MultipleSeatsToy>("YellowCouch").Seats,
            static seat => Assert.True(RoomBase.Instance.GetDepthBeforeToys(seat.Position.X) < seat.toySnapPosition.WorldPosition.Z + seat.animalPosOffset.Z));
    }
}
