using KamoKIDS;

namespace Tests;

public sealed class AvatarTests
{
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
        Assert.True(machine.IsBothLocksUnlocked);
        RoomBase.Instance.SetCameraX(machine.Position.X, clamp: false);
        play.Step(2);
        play.Tap("AvatarMachine/Body");
        play.Until("scene AvatarCustomization", 30);
        PrincessData avatar = PrincessDataManager.Instance.GetPrincessData(PrincessType.avatar)!;
        Assert.Equal((32, 33, PrincessLifeType.Adult), (avatar.SpawnId, (int)avatar.Type, avatar.LifeType));

        play.Wait(1);
        for (int tap = 1; tap <= 4; tap++)
        {
            Assert.True(play.Object("GlassEgg").Active);
            play.Tap("EggTap");
            play.Wait(0.2f);
        }
        play.Wait(1);
        play.Tap("HomeButton");
        play.Until("scene MainRoom", 30);
        Assert.Equal("{\"Skin\":\"Skin4\",\"Eyes\":\"Eyes17\",\"Eyebrows\":\"Eyebrows3\"}", SavedData.GetJSON("AvatarCustomizations", null));
        play.Wait(2);
        Assert.Contains(SceneObject.FindAll<PrincessBehaviour>(), static one => one.PrincessType == PrincessType.avatar);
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
            Assert.False(machine.IsFree);
            Household.Welcome(keeper);
            Assert.True(everybody.SpawnExistingPrincess(keeper, forceSpawn: true));
            machine.TryUpdateAvatarMachine(everybody.FindPrincessByType(keeper)!);
            if (keeper == PrincessType.cleopatra) play.Wait(20);
        }
        Assert.True(machine.IsAnyLocksUnlocked && !machine.IsBothLocksUnlocked);
        play.Until("scene AvatarCustomization", 40);
    }
}
