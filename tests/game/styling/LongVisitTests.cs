/*
 * Follows two princesses through several dress-up scenes, a make-up wipe, the ranch and a restart,
 * and checks that nothing put on is lost. Wear and Go carry out the visits, and Look compares the
 * player's data with the visible skins, once before the first game ends and once in a second game
 * on the same folder.
 */
namespace Tests;

public sealed class LongVisitTests
{
    private static PlayerDataManager Player => PlayerDataManager.Instance;

    [Fact]
    public void Whatever_was_put_on_is_seen_after_changes_elsewhere_a_trip_to_the_ranch_and_a_restart()
    {
        string folder = Directory.CreateTempSubdirectory("crownlings-").FullName;
        using (GamePlay play = GamePlay.Start("MainRoom", data: folder))
        {
            play.Do("household 6");
            play.Wait(1);
            Wear(play, Scenes.DressUp, Scenes.MainRoom, PrincessType.baroque, "Dresses1", "Shoes1");
            // Fire is dressed between two visits of baroque, so a mix-up between princesses would
            // show in Look.
            Wear(play, Scenes.DressUp, Scenes.MainRoom, PrincessType.fire, "Dresses1", "Hat1");
            // This top replaces Dresses1 but leaves the shoes.
            Wear(play, Scenes.Y2kDressUp, Scenes.MainRoom, PrincessType.baroque, "Top1Y2000");
            Player.SetPrincessMakeUp(PrincessType.fire, new() { [MakeUpType.Lips] = "Lips_1", [MakeUpType.Blush] = "Blush_2" });
            Go(play, Scenes.MakeUp, PrincessType.fire);
            play.Find<MakeUpController>().cleanButton.Click();
            // Wiping takes time; the visit ends only after it.
            play.Wait(6);
            play.Find<MakeUpController>().homeButton.Click();
            play.Do("until scene MainRoom within 30");
            Wear(play, Scenes.HorseRanchPrincessDressUp, Scenes.HorseRanch, PrincessType.fire, "Hat1Ranch");
            play.Do("back");
            play.Do("until scene MainRoom within 30");
            Look();
        }
        using (GamePlay play = GamePlay.Start("MainRoom", data: folder))
        {
            play.Do("go HorseRanch"); // where one of them stayed
            play.Do("until scene HorseRanch within 30");
            Look();
        }
        Directory.Delete(folder, recursive: true);

        // Expects the sum of all visits: later items have replaced Dresses1 and Hat1, and the
        // make-up stays wiped off.
        static void Look()
        {
            Assert.Equal(["Shoes1", "Top1Y2000"], Player.GetPrincessClothing(PrincessType.baroque).Values.Order());
            Assert.Equal(["Dresses1", "Hat1Ranch"], Player.GetPrincessClothing(PrincessType.fire).Values.Order());
            Assert.Empty(Player.GetPrincessMakeUp(PrincessType.fire));
            foreach (PrincessType princess in (PrincessType[])[PrincessType.baroque, PrincessType.fire])
                foreach (string item in Player.GetPrincessClothing(princess).Values) Assert.True(DressUpTests.Shows(princess, item), $"{princess} has lost {item}");
        }
    }

    private static void Go(GamePlay play, Scenes scene, PrincessType princess)
    {
        TempDataManager.Instance.PrincessSelectedForActivity = princess;
        play.Do($"go {scene}");
        play.Do($"until scene {scene} within 30");
        play.Wait(2.5f);
    }

    private static void Wear(GamePlay play, Scenes scene, Scenes home, PrincessType princess, params string[] items)
    {
        Go(play, scene, princess);
        DressUpController stage = play.Find<DressUpController>();
        // The type is read from the item's name: Top1Y2000 loses its last digits to become Top1Y,
        // and the part before the 1 is Top. Hat1Ranch gives Hat. This works only for items whose
        // number begins with 1.
        foreach (string item in items) stage.HandleClothChange(ClothSkinsCacheManager.LoadItem(Enum.Parse<ClothType>(item.TrimEnd("0123456789".ToCharArray()).Split('1')[0]), item)!);
        play.Step();
        stage.btnHome.Click();
        play.Do($"until scene {home} within 30");
    }
}
