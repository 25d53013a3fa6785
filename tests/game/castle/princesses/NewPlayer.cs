using KamoKIDS;

namespace Tests;

/// <summary>A child who comes to the castle again and again. What was done on one visit is there at the next.</summary>
public sealed class NewPlayer : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("crownlings-").FullName;

    /// <summary>When the next visit begins.</summary>
    public DateTimeOffset Now { get; set; } = new(2031, 5, 1, 10, 0, 0, TimeSpan.Zero);

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>One visit, from the logo on. The next one is a minute later.</summary>
    public void Visit(Action<GamePlay> visit)
    {
        using GamePlay play = GamePlay.Start(data: folder, now: Now);
        play.Do("until scene IntroScene within 15");
        play.Tap("PlayButton");
        play.Do("until scene MainRoom within 10");
        play.Wait(1);
        visit(play);
        SavedData.Save();
        Now += TimeSpan.FromMinutes(1);
    }

    public static void TapEgg(GamePlay play, PrincessType princess = PrincessType.baroque)
    {
        play.Tap($"princessEgg_{princess}/Body");
        play.Wait(0.7f);
    }

    public static void WaveWand(GamePlay play, PrincessType princess = PrincessType.baroque)
    {
        play.Until($"princessEgg_{princess}.AnimalBabyBehaviour.EggState == LockLocked", 30);
        play.Wait(8); // until the locks glow, and the wand has flown to its place
        play.Press("WandBox");
        play.MoveTo($"princessEgg_{princess}/Body", 0.4f);
        play.Wait(0.55f);
        play.Release();
        play.Wait(5);
    }
}
