/*
 * Drives the salon and wash scenes through simulated presses, moves and taps, then checks tools,
 * hair, foam, coins, saved values and logged events. A press holds a tool until the release, so
 * what happens between the two is the use of that tool, and the waits let game time pass. Tests
 * about saving start the game twice on one data folder, and tests about events close the log
 * before they read it. Screen places are fixed numbers, so they depend on the default window size
 * and on where the scene puts the horse.
 */
using KamoKIDS;

namespace Tests;

/// <summary>The horse salon and the horse wash, played with a finger.</summary>
public sealed class HorseCareTests
{
    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static GamePlay Start(Scenes scene, string? data = null, string? log = null, (int, int)? size = null)
    {
        GamePlay play = GamePlay.Start($"{scene}", data: data, log: log, size: size);
        play.Wait(5); // the tools of the wash are there
        return play;
    }

    /// <summary>
    /// Leaves the finger down, so the caller can move the tool and has to release it.
    /// </summary>
    private static void PressOn(GamePlay play, string tool) => play.Press($"{tool}/Picture");

    [Fact]
    public void Hair_changes_after_a_whole_second_under_the_brush_however_many_strokes_that_takes()
    {
        string log = Path.GetTempFileName();
        using GamePlay play = Start(Scenes.HorseSalon, log: log);
        HorseSalonBrush brush = play.Find<HorseSalonBrush>("RadialBrush");
        HorseHairController hair = play.Find<HorseHairController>();
        brush.UnlockTool();
        Vector3 home = brush.Position;
        int steps = 0;
        // Counts the collision steps that pass while the old hair is still on, which measures
        // brushing time apart from the time spent moving to and fro.
        brush.OnHorseCollisionStay += () => steps += hair.CurrentlySelectedHair == HorseHairType.Wavy ? 1 : 0;

        PressOn(play, "RadialBrush");
        play.Do("move 470 380 in 0.1");
        play.Wait(0.5f);
        // Off the horse the brushing time has to stand still: 0.5 s of brushing and 1 s away must
        // not add up to a change.
        play.Do("move 200 500 in 0.1");
        play.Wait(1);
        Assert.Equal(HorseHairType.Wavy, hair.CurrentlySelectedHair);
        play.Do("move 470 380 in 0.1");
        play.Wait(0.6f);
        // The second stroke brings the total to about 1.1 s. The change has to come at exactly 50
        // counted steps, so the first stroke was neither lost nor counted double.
        Assert.Equal((HorseHairType.Curly, 50), (hair.CurrentlySelectedHair, steps));
        play.Do("expect saved RadialBrush_salonTool == 2");
        Assert.Equal(HorseHairType.Curly, Player.GetCurrentHorseHair(HorseType.mint));

        play.Wait(2);
        play.Release();
        play.Wait(1.5f);
        // Still 2 after two more seconds on the horse: one press uses up one piece at most, and
        // the released brush goes back to its place.
        Assert.Equal((2, home), (brush.UnlockedAmount, brush.Position));

        play.Tap("BackButton");
        play.Do("until scene HorseRanch within 20");
        EventLog.Close();
        // One line for each of the salon's four tools, written by the time the ranch is there,
        // including the tools that were not touched.
        Assert.Equal(4, File.ReadLines(log).Count(static line => line.Contains("tool_use_count")));
        File.Delete(log);
    }

    [Theory]
    [InlineData(Scenes.HorseSalon, "RadialBrush", 80)]
    [InlineData(Scenes.HorseWash, "Sponge1", 100)]
    public void A_tool_costs_its_price_once_and_works_at_once_until_it_is_used_up(Scenes scene, string name, int price)
    {
        // Both sessions share this folder, so the second one sees only what the first one saved.
        string data = Directory.CreateTempSubdirectory("crownlings-").FullName;
        using (GamePlay play = Start(scene, data))
        {
            HorseToolBase tool = play.Find<HorseToolBase>(name);
            // One coin short: the tap must neither unlock the tool nor take any coins.
            Player.Coins = price - 1;
            play.Tap(name + "/Picture");
            Assert.Equal((false, price - 1), (tool.IsUsable, Player.Coins));
            play.Drag(name + "/Picture", "BackButton"); // no tap, so it buys nothing either
            // Seven coins over the price show exactly what was taken: 7 left means paid once, and
            // a second tap on the owned tool must leave 7 as well.
            Player.Coins = price + 7;
            play.Drag(name + "/Picture", "BackButton");
            Assert.False(tool.IsUsable);
            play.Wait(0.5f);
            play.Tap(name + "/Picture");
            play.Wait(0.5f);
            Assert.Equal((3, 7), (tool.UnlockedAmount, Player.Coins));
            play.Tap(name + "/Picture");
            Assert.Equal((3, 7), (tool.UnlockedAmount, Player.Coins));
            tool.UseUpItem();
        }
        using (GamePlay play = Start(scene, data))
        {
            HorseToolBase tool = play.Find<HorseToolBase>(name);
            Assert.Equal(2, tool.UnlockedAmount);
            tool.UseUpItem();
            tool.UseUpItem();
            // Two pieces were left, so this third call finds none, and the amount has to stay at 0
            // instead of going to -1.
            tool.UseUpItem();
            Assert.Equal((false, 0, 7), (tool.IsUsable, tool.UnlockedAmount, Player.Coins));
        }
        Directory.Delete(data, recursive: true);
    }

    [Fact]
    public void An_ad_that_was_watched_pays_for_a_tool_and_one_broken_off_does_not()
    {
        using GamePlay play = Start(Scenes.HorseWash);
        StandInNetwork network = new();
        network.Start(play);
        HorseToolBase sponge = play.Find<HorseToolBase>("Sponge2");
        play.Tap("Sponge2/Picture");
        // The same tap is answered twice, first with a broken-off ad and then with a watched one,
        // so the answer alone decides whether the sponge is unlocked.
        network.AdCompleted(false);
        play.Wait(1);
        Assert.False(sponge.IsUsable);
        play.Tap("Sponge2/Picture");
        network.AdCompleted(true);
        play.Wait(1);
        Assert.Equal((true, 3), (sponge.IsUsable, sponge.UnlockedAmount));
    }

    [Fact]
    public void A_visit_that_the_back_key_ends_is_counted_like_any_other()
    {
        string log = Path.GetTempFileName();
        using GamePlay play = Start(Scenes.HorseSalon, log: log);
        play.Do("back");
        play.Do("until scene HorseRanch within 20");
        EventLog.Close();
        string[] events = File.ReadAllLines(log);
        File.Delete(log);
        // Leaving by the back key has to write the same four tool lines as the button does, and
        // the summary of the chosen items just once.
        Assert.Equal((4, 1), (events.Count(static line => line.Contains("tool_use_count")), events.Count(static line => line.Contains("final_custom_items"))));
    }

    [Theory]
    [InlineData(Scenes.HorseSalon, 4)]
    [InlineData(Scenes.HorseWash, 5)]
    [InlineData(Scenes.HorseDressUp, 0)]
    public void An_upright_window_shows_a_large_horse_and_has_every_tool_within_reach(Scenes scene, int count)
    {
        using GamePlay play = Start(scene, size: (600, 1000));
        Bounds room = play.Find<RoomPicture>().GetComponent<SpriteRenderer>()!.Bounds!.Value;
        float horse = 3.9f * play.Find<MinigameHorseAnimationControllerBase>().horseSkeleton.Transform.WorldScale.Y; // from hooves to ears
        // Gives a place as a share of the window's width, 0 at the left edge and 1 at the right.
        float Across(float x) => Camera.Main!.WorldToViewport(new Vector3(x, 0, 0)).X;
        // The margin of 8 % on both sides keeps a tool from counting when its middle is at the
        // very edge.
        Assert.Equal(count, SceneObject.FindAll<HorseToolBase>().Count(tool => Across(tool.Position.X) is > 0.08f and < 0.92f));
        // The camera's size is half the visible height, so the horse has to fill 40 to 50 % of the
        // window from top to bottom.
        Assert.InRange(horse / (2 * Camera.Main!.size), 0.4f, 0.5f);
        // The room picture has to reach both sides and the top, or an empty strip would show
        // there.
        Assert.True(Across(room.Min.X) <= 0 && Across(room.Max.X) >= 1 && Camera.Main!.WorldToViewport(room.Max).Y > 0.999f);
    }

    [Fact]
    public void Foam_stays_on_the_horse_when_the_window_is_turned()
    {
        using GamePlay play = Start(Scenes.HorseWash);
        HorseHairWashController wash = play.Find<HorseHairWashController>();
        PressOn(play, "Sponge0");
        play.Do("move 560 430 in 0.5");
        play.Wait(0.5f);
        play.Release();
        // Measures the first bubble from the horse's own origin in units of the horse's scale, so
        // the result stays the same when a resize moves or scales both together.
        Vector3 OnHorse() => (wash.SpawnedBubbles[0].Position - wash.horseSkeleton.Position) / wash.horseSkeleton.Transform.WorldScale;
        Vector3 before = OnHorse();
        foreach (string size in (string[])["600x1000", "960x1040"])
        {
            play.Do($"resize {size}");
            Assert.Equal((before.X, before.Y), (OnHorse().X, OnHorse().Y), static (a, b) => MathF.Abs(a.X - b.X) + MathF.Abs(a.Y - b.Y) < 0.02f);
        }
    }

    [Fact]
    public void Bubbles_keep_their_distance_on_a_horse_that_rears()
    {
        using GamePlay play = Start(Scenes.HorseWash);
        for (int i = 0; i < 4; i++)
        {
            play.Do("tap 560 430");
            PressOn(play, "Sponge0");
            play.Do("move 560 430 in 0.1");
            play.Wait(1);
            play.Release();
            play.Wait(1);
        }
        List<HorseWashReactionarySprite> bubbles = play.Find<HorseHairWashController>().SpawnedBubbles;
        // Compares each bubble with all the others, over the foam of all four rounds together,
        // because a bubble set down while the horse moves could end up on an older one.
        Assert.All(bubbles, one => Assert.DoesNotContain(bubbles, other => other != one && Vector3.Distance(other.Position, one.Position) < 0.29f));
    }

    [Fact]
    public void A_muddy_horse_is_sponged_rinsed_and_dried_and_only_the_held_tool_stays()
    {
        using GamePlay play = Start(Scenes.HorseWash);
        HorseHairWashController wash = play.Find<HorseHairWashController>();
        HorseToolBase towel = play.Find<HorseToolBase>("Towel");
        Vector3 home = towel.Position;
        int cheers = 0;
        // Listens from the start, so the last check proves that the whole wash brings one cheer
        // and not one per step.
        AudioMixer.Main.Started += (_, clip) => cheers += clip.Name.StartsWith("ReactionHappy") ? 1 : 0;
        Assert.True(Player.IsHorseDirty(HorseType.mint));
        play.Tap("Sponge0/Picture");
        play.Wait(1);
        // A mere tap on the sponge must not send the other tools away; only holding it does.
        Assert.Equal(home, towel.Position);

        PressOn(play, "Sponge0");
        foreach (string place in (string[])["430 330", "560 470", "700 430", "520 300", "640 480"]) play.Do($"move {place} in 0.8");
        Assert.True(towel.Position.Y < home.Y - 1);
        play.Release();
        play.Wait(1);
        Assert.Equal(home, towel.Position);
        // The horse counts as clean once it is sponged, before any rinsing, and that is saved at
        // once.
        play.Do("expect saved DirtyHorses == []");

        // Cutting the foam down to ten bubbles makes the rinses countable: the first leaves 6, and
        // three more, spaced 0.6 s apart, leave none.
        foreach (HorseWashReactionarySprite bubble in wash.SpawnedBubbles.Skip(10)) bubble.Object.DestroyNow();
        play.Do("tap 700 150");
        Assert.Equal(6, wash.SpawnedBubbles.Count);
        play.Do("tap 700 150"); // too soon
        Assert.Equal(6, wash.SpawnedBubbles.Count);
        for (int rinses = 0; rinses < 3; rinses++)
        {
            play.Wait(0.6f);
            play.Do("tap 700 150");
        }
        Assert.Empty(wash.SpawnedBubbles);
        Assert.False(wash.shine.Active);

        PressOn(play, "Towel");
        // The filter runs lazily, so a drop that was wiped away on the way to another is passed
        // over when its turn comes.
        foreach (HorseWashReactionarySprite drop in wash.bubblesAndWaterDroplets.Where(static drop => drop.Object.Active)) play.MoveTo(drop.Name, 0.2f);
        play.Release();
        play.Wait(1);
        Assert.Equal((true, 1), (wash.shine.Active, cheers));
    }
}
