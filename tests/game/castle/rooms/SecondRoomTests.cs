namespace Tests;

public sealed class SecondRoomTests
{
    private static GamePlay Start(int princesses, bool isTaught = false)
    {
        GamePlay play = GamePlay.Start("MainRoom");
        play.Do($"household {princesses}");
        PlayerDataManager.Instance.CompletedTeleportingTutorial = isTaught;
        play.Wait(0.5f);
        return play;
    }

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
        Assert.Equal("princess_baroque", Assert.Single(RoomBase.Instance.PrincessesManager.Princesses).Object.Name);
        for (int friend = 1; friend <= Math.Min(2, princesses - 1); friend++)
        {
            play.Do("until object ShopButton within 15");
            Assert.False(PlayerDataManager.Instance.CompletedTeleportingTutorial);
            play.Tap("ShopButton");
            play.Wait(1);
            play.Tap("TutorialShop/CloseButton"); // looking costs nothing
            play.Wait(0.5f);
            play.Tap("ShopButton");
            play.Wait(1);
            play.Tap($"Friend{friend}/Card");
            play.Wait(0.5f);
            Assert.Equal(friend + 1, RoomBase.Instance.PrincessesManager.SpawnedPrincessCount);
        }
        play.Until("Tutorial.TeleportTutorial.IsRunning == false", within: 20);
        play.Do("expect saved TeleportingTutorialComplete == 1");
        Assert.Equal(Math.Min(princesses, 7), RoomBase.Instance.PrincessesManager.SpawnedPrincessCount);
        Assert.True(PrincessDataManager.Instance.PrincessExists(lesson.spawnedTypeAtFinish, PrincessLifeType.Egg));
        Assert.True(RoomBase.Instance.CameraMovement.AllowMovement && RoomBase.Instance.PrincessesManager.Princesses.All(static princess => princess.IsEffective));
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
        Assert.False(PlayerDataManager.Instance.CompletedTeleportingTutorial || PlayerDataManager.Instance.IsLearningToTeleport);
        Assert.Single(RoomBase.Instance.PrincessesManager.Princesses);
        play.Do("until object ShopButton within 1");
    }

    [Fact]
    public void Whoever_is_dropped_at_the_door_comes_along_even_into_a_full_room()
    {
        using GamePlay play = Start(12, isTaught: true);
        PrincessType last = PrincessDataManager.Instance.GetUnlockedPrincesses()[^1];
        play.Do($"use MainRoom/Things/Door {last}");
        play.Do("until scene SecondRoom within 20");
        Assert.Equal(7, RoomBase.Instance.PrincessesManager.SpawnedPrincessCount);
        Assert.True(RoomBase.Instance.PrincessesManager.FindPrincessByType(last).IsAlive);
        Assert.Equal((int)RoomID.SecondRoom, At(last));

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

    [Fact]
    public void There_is_much_to_play_with_and_a_show_that_is_cut_short_leaves_nothing_sounding()
    {
        using GamePlay play = Start(1, isTaught: true);
        Go(play, "Door", "SecondRoom");
        RoomBase room = RoomBase.Instance;
        Assert.Equal((24, 72, 66), (room.RoomWidthLeft, room.RoomWidthRight, PlayerDataManager.Instance.GetRoomExtension((int)RoomID.SecondRoom).y));
        PrincessBehaviour guest = Assert.Single(room.PrincessesManager.Princesses);
        foreach (string name in (ReadOnlySpan<string>)["Octopus", "VacuumCleaner", "SmoothieMaker", "WashingMachine", "Toilet", "Bath", "Easel", "MermaidBed"])
        {
            ToyBase toy = play.Find<ToyBase>(name);
            SkeletonRenderer figure = toy.GetComponentsInChildren<SkeletonRenderer>().First();
            for (int patience = 0; !toy.Princess.IsAlive && patience < 30; patience++)
            {
                guest.toy.OrNone?.TryForceRemove(); // she may have found something by herself
                guest.Position = new Vector3(0, RoomBase.GetYFromZ(-3), -3);
                play.Wait(1);
                if (guest.CanInteract) play.Do($"use {name}");
            }
            play.Wait(3);
            string shown = figure.Tracks[0]!.Clip!.Name;
            Assert.Same(guest, toy.Princess);
            toy.TryForceRemove();
            play.Step(2);
            Assert.NotEqual(shown, figure.Tracks[0]!.Clip!.Name);
            Assert.DoesNotContain(SceneObject.FindAll<SoundSource>(), static one => one.source is { Loop: true, IsPlaying: true });
        }
    }

    [Fact]
    public void At_the_tea_table_whoever_waited_alone_is_glad_of_company_and_one_talks_at_a_time()
    {
        using GamePlay play = Start(3, isTaught: true);
        Go(play, "Door", "SecondRoom");
        ToyTeaTable table = play.Find<ToyTeaTable>();
        play.Do("use TeaTable/Seat1 baroque");
        play.Wait(7);
        Assert.Equal((TeaTableAnimalState.Waiting, 1), (table.Seats[0].InteractionState, table.OcuppiedSeats));
        play.Do("use TeaTable/Seat2");
        play.Wait(1);
        Assert.Equal((TeaTableAnimalState.Interacting, TeaTableAnimalState.Drinking), (table.Seats[0].InteractionState, table.Seats[1].InteractionState));
        Assert.Null(table.TalkingAnimal);
        play.Wait(3);
        Assert.Same(table.Seats[0], table.TalkingAnimal);
        table.Seats[0].TryForceRemove();
        Assert.Equal((null, TeaTableAnimalState.Empty, 1), (table.TalkingAnimal, table.Seats[0].InteractionState, table.OcuppiedSeats));
        for (int second = 0; second < 35 && table.OcuppiedSeats > 0; second++) play.Wait(1);
        Assert.All(table.Seats, static seat => Assert.InRange(seat.timeInToy, 15, 30));
    }
}
