/*
 * Checks who shares a room with whom and where princesses, eggs and presents come to stand in it.
 * Apart from the plain table of caps, a test starts a scene, fills it through play commands or the
 * data managers, and then calls the room's PrincessesManager or the PrincessBalancer directly.
 * Where a test goes to a room by command, it waits for the scene and only then reads
 * RoomBase.Instance.PrincessesManager, since the manager it held before belongs to the room that
 * was left. Positions are compared along X for nearness, while a smaller Z means nearer to the
 * player.
 */
namespace Tests;

public sealed class PopulationTests
{
    /// <summary>
    /// The first two rows lie on both sides of a limit: 1499 megabytes still give 12, 1500 already
    /// give 18. In the same way 3499 give 22 and 3500 give 39, so a limit itself belongs to the
    /// higher step.
    /// </summary>
    [Theory]
    [InlineData(1499, "Vulkan", 12)]
    [InlineData(1500, "Vulkan", 18)]
    [InlineData(2499, "OpenGL", 16)]
    [InlineData(3499, "OpenGL", 22)]
    [InlineData(3500, "OpenGL", 39)]
    public void A_device_shows_as_many_princesses_as_it_can(int megabytes, string graphics, int count) => Assert.Equal(count, PrincessBalancer.CapFor(megabytes, graphics));

    /// <summary>
    /// Use decides who goes: baroque is used twice, chinese and fire once, ancient_greek not at
    /// all, which gives the ascending order asserted first.
    /// </summary>
    [Fact]
    public void The_least_loved_one_makes_place_in_a_full_room()
    {
        using GamePlay play = GamePlay.Start("GalleryPrincesses");
        play.Do("household 4");
        PrincessBalancer balancer = PrincessBalancer.Instance;
        PrincessManager manager = RoomBase.Instance.PrincessesManager;
        // Four are in the room and four are allowed, so the next one can come only if another
        // leaves.
        balancer.MaxAllowedPrincesses = 4;
        foreach (PrincessType loved in (PrincessType[])[PrincessType.baroque, PrincessType.baroque, PrincessType.chinese, PrincessType.fire]) balancer.UpdatePrincessUse(loved);
        Assert.Equal([PrincessType.ancient_greek, PrincessType.chinese, PrincessType.fire, PrincessType.baroque], balancer.GetSortedByUsagePrincessesInRoom());

        // She has to be known as an adult before she is called, because an egg is refused.
        PrincessDataManager.Instance.AddNewPrincessData(PrincessType.rose, new PrincessData(9, PrincessType.rose, PrincessLifeType.Adult));
        // By use alone ancient_greek would have to go. In bed she is passed over, and the choice
        // falls on chinese, the next in the sorted list.
        manager.FindPrincessByType(PrincessType.ancient_greek)!.SetState(CreatureState.InBed); // she stays
        Assert.True(manager.MovePrincessOnScreen(PrincessType.rose, playParticles: true));
        play.Step();
        // Rose takes the third place in the list, where chinese was, and the others keep theirs.
        Assert.Equal([PrincessType.baroque, PrincessType.ancient_greek, PrincessType.rose, PrincessType.fire], balancer.PrincessesInRoom);
        Assert.Null(manager.FindPrincessByType(PrincessType.chinese));
        Assert.Equal(CreatureState.Teleported, manager.FindPrincessByType(PrincessType.rose)!.State);
    }

    /// <summary>
    /// Of a household of five, one princess is in the room on return, and one more joins every 120
    /// seconds. The count is 1 at once, 2 after 120 seconds and 3 after 240.
    /// </summary>
    [Fact]
    public void A_castle_that_the_ranch_has_emptied_fills_again_every_two_minutes()
    {
        using GamePlay play = GamePlay.Start("MainRoom", framesPerSecond: 30);
        play.Do("household 5");
        play.Do("go HorseRanch");
        play.Do("until scene HorseRanch within 20");
        PrincessDataManager.Instance.SetPrincessRoomID(PrincessDataManager.Instance.GetUnlockedPrincesses()[^1], RoomID.HorseRanch);
        play.Do("go MainRoom");
        play.Do("until scene MainRoom within 20");
        PrincessManager manager = RoomBase.Instance.PrincessesManager;
        for (int count = 1; count < 4; count++)
        {
            Assert.Equal(count, manager.SpawnedPrincessCount);
            play.Wait(120);
        }
    }

    /// <summary>
    /// Two refusals with different reasons: rose is known but still an egg, and baroque is grown up
    /// but busy in a toy. Neither call may change the number of princesses in the room.
    /// </summary>
    [Fact]
    public void Only_a_grown_up_princess_comes_when_she_is_called()
    {
        using GamePlay play = GamePlay.Start("GalleryPrincesses");
        PrincessDataManager.Instance.AddNewPrincessData(PrincessType.rose, new PrincessData(9, PrincessType.rose, PrincessLifeType.Egg));
        PrincessManager manager = RoomBase.Instance.PrincessesManager;
        Assert.False(manager.MovePrincessOnScreen(PrincessType.rose, playParticles: true));
        manager.FindPrincessByType(PrincessType.baroque)!.SetState(CreatureState.InToy);
        Assert.False(manager.MovePrincessOnScreen(PrincessType.baroque, playParticles: true));
        Assert.Equal(1, manager.SpawnedPrincessCount);
    }

    [Fact]
    public void Who_comes_into_view_hides_no_egg_and_stands_before_the_glass_with_the_next_toy()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("household 1");
        RoomBase room = RoomBase.Instance;
        PrincessManager manager = room.PrincessesManager;
        // The preview has to be set up first, since its position is read in the next line.
        room.itemsDisplay!.TryInitJumperPreviewBox();
        Vector3 glass = room.itemsDisplay.Preview!.Position;
        manager.SpawnNewPrincess(PrincessType.rose, specialSpawn: false, CameraMoveTypesOnSpawn.Instant);
        AnimalBabyBehaviour egg = manager.FindEggPrincessByType(PrincessType.rose)!;
        // The camera jumps to the egg in the same call, but no further than the room allows, so
        // the egg's X is clamped before it is compared.
        Assert.Equal(room.CameraMovement.ClampX(egg.Position.X), room.GameCamera.Position.X, 0.01f);
        PrincessBehaviour princess = manager.Princesses[0];
        // Looks first at the egg and then at the glass. Each time she must come within 5 of the
        // spot looked at, yet keep FREE_WIDTH away from the egg, even when the egg is that very
        // spot.
        foreach (float seen in (float[])[egg.Position.X, glass.X])
        {
            room.SetCameraX(seen, clamp: true);
            Assert.True(manager.MovePrincessOnScreen(princess.PrincessType, playParticles: false));
            Assert.InRange(MathF.Abs(princess.Position.X - seen), 0, 5);
            Assert.True(MathF.Abs(princess.Position.X - egg.Position.X) >= PrincessManager.FREE_WIDTH);
        }
        // This holds for the last place only, the one at the glass: she is either in front of it,
        // with the smaller Z, or more than 2 to the side.
        Assert.True(princess.Position.Z < glass.Z || MathF.Abs(princess.Position.X - glass.X) > 2);
    }

    [Fact]
    public void Princesses_stand_where_they_stood_when_the_room_was_left()
    {
        // Both games use this folder, so the second finds what the first has saved.
        string folder = Directory.CreateTempSubdirectory("crownlings-").FullName;
        using (GamePlay play = GamePlay.Start("MainRoom", data: folder))
        {
            play.Do("household 1");
            PrincessManager manager = RoomBase.Instance.PrincessesManager;
            manager.Princesses[0].Position = new Vector3(40, 0, -2);
            // Positions have to be gathered from the princesses before the save, or the file would
            // lack the new one.
            manager.SaveAllPrincessPositions();
            KamoKIDS.SavedData.Save();
        }
        // She was put at height 0 but is expected at the height of the floor for Z -2, so X and Z
        // are kept and the height follows from them.
        using (GamePlay play = GamePlay.Start("MainRoom", data: folder))
            Assert.True(Vector3.Distance(RoomBase.OnFloor(40, -2), play.Find<PrincessBehaviour>().Position) < 0.05f);
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Whoever_stands_where_an_egg_lies_makes_way_for_it()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("household 2");
        PrincessManager manager = RoomBase.Instance.PrincessesManager;
        manager.SpawnNewPrincess(PrincessType.rose, specialSpawn: false, CameraMoveTypesOnSpawn.Instant);
        Vector3 egg = manager.FindEggPrincessByType(PrincessType.rose)!.Position;
        // Both princesses are put at the egg's X and saved there, so the room has to sort them out
        // when it is loaded again.
        foreach (PrincessBehaviour princess in manager.Princesses) princess.Position = egg with { Z = -1 };
        manager.SaveAllPrincessPositions();
        play.Do("go MainRoom");
        play.Do("until scene MainRoom within 30");
        manager = RoomBase.Instance.PrincessesManager;
        Assert.Equal(2, manager.Princesses.Count);
        // Nobody is lost, and each has moved at least 1.2 aside but no more than 3.
        Assert.All(manager.Princesses, princess => Assert.InRange(MathF.Abs(princess.Position.X - egg.X), 1.2f, 3));
    }

    [Fact]
    public void Presents_and_eggs_keep_out_of_each_others_way()
    {
        const float APART = 1.5f;
        using GamePlay play = GamePlay.Start("MainRoom");
        // The presents are only data until the room is loaded again, which puts the boxes into the
        // scene. The eggs come afterwards and must find gaps between them.
        for (int toy = 0; toy < RoomBase.FIRST_TOYS; toy++) GiftsDataManager.Instance.AddLevelItemGift(RoomID.Main, toy);
        play.Do("go MainRoom");
        play.Do("until scene MainRoom within 30");
        PrincessManager manager = RoomBase.Instance.PrincessesManager;
        foreach (PrincessType type in (PrincessType[])[PrincessType.rose, PrincessType.ice, PrincessType.candy, PrincessType.heart]) manager.SpawnNewPrincess(type, specialSpawn: false, CameraMoveTypesOnSpawn.None);
        AssertApart(RoomBase.FIRST_TOYS);

        float egg = manager.EggPrincesses[^1].Position.X;
        RoomBase.Instance.SetCameraX(egg, clamp: true);
        // The toy closest to the last egg is chosen on purpose, as its present would come down
        // near that egg.
        ToyDataBase nearest = RoomBase.Instance.itemsDisplay!.toyData.MinBy(toy => MathF.Abs(toy.ToyPosition.X - egg))!;
        Assert.True(RoomBase.Instance.giftsManager!.TrySpawnGift(GiftboxType.MakeUpMirror, nearest));
        play.Wait(6);
        AssertApart(RoomBase.FIRST_TOYS + 1);

        // Compares every box with every egg, along X only. The number of boxes is checked first,
        // so that a present which failed to appear cannot pass unnoticed.
        void AssertApart(int boxes)
        {
            GiftboxBase[] all = [.. SceneObject.FindAll<GiftboxBase>()];
            Assert.Equal(boxes, all.Length);
            Assert.All(all, box => Assert.All(manager.EggPrincesses, other => Assert.True(MathF.Abs(other.Position.X - box.Position.X) > APART, $"box at {box.Position.X}, egg at {other.Position.X}")));
        }
    }
}
