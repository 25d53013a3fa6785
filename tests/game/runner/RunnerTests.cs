/*
 * Tests the runner by playing it through RunnerPlay, which opens the scene at a saved set and
 * level. A run stands in its intro until the first jump, so tests start it with Jump, with a press
 * of their own or with Finish, which also steers until the run ends. Some tests play whole levels
 * with several seeds and judge the outcome; others call the controller's handlers directly to
 * reach one moment. Game time moves only through Step, Wait, Until, Do and Finish, so the order of
 * calls and waits fixes what is tested.
 */
using System.Globalization;
using KamoKIDS;

namespace Tests;

/// <summary>
/// Player data, clock and scene are reached through statics, so tests with several seeds play them
/// one after the other and dispose each game before the next begins.
/// </summary>
public sealed class RunnerTests
{
    /// <summary>
    /// The first five rows are places in the story. In the last row the story is finished, so set 2
    /// counts among the endless sets.
    /// </summary>
    [Theory]
    [InlineData(0, 0, false)]
    [InlineData(1, 3, false)]
    [InlineData(2, 6, false)]
    [InlineData(3, 9, false)]
    [InlineData(4, 12, false)]
    [InlineData(2, 30, true)]
    public void Somebody_who_sees_what_comes_finishes_every_kind_of_level(int set, int level, bool isStoryFinished)
    {
        // Clumsiness and Inattention stay 0 here: each obstacle is seen and judged without error.
        // A lost run therefore means that the spawned level cannot be passed by plain, timely
        // steering.
        for (int seed = 1; seed <= 4; seed++)
        {
            using RunnerPlay play = new(seed, set: set, level: level, isStoryFinished: isStoryFinished);
            // Finish also returns when its 120 seconds are over. Such a run reports InGameplay and
            // fails below like a fall.
            RunnerState end = play.Finish();
            Assert.True(end == RunnerState.TransitionToLevelFinished,
                $"seed {seed}: {end} at {play.Princess.Position} over {play.Run.LastSingleObstacleHit.OrNone?.Name} at {play.Run.LastSingleObstacleHit.OrNone?.Position}");
        }
    }

    [Fact]
    public void The_story_leads_through_its_sets_and_then_the_endless_ones_take_turns()
    {
        // The data is made by hand and as small as possible: story sets of 3 and 2 levels and two
        // endless sets of one level each. Only the counting is tested, so templates and chunks may
        // be null.
        SpawnData nothing = new();
        RunnerActChunkDataSO ground = new() { ActType = ActType.Act1, Scenery = "", ChunkData = [new ChunkData(null!, 1)] };
        StoryLevelSet Set(int levels) => new() { LevelAmount = levels, ChunkDataSO = ground, SpawnData = nothing };
        RunnerLevelGeneratorDataSO data = new()
        {
            RunnerPortalTemplate = null!, RunnerChestTemplate = null!, LevelDataSO = new LevelDataSO { LevelLengths = [200] }, PowerUpDurationData = [], StoryLevelSets = [Set(3), Set(2)],
            EndlessLevelSetData = new EndlessLevelSetData { EndlessChunks = [ground, ground], EndlessLevelSets = [new EndlessLevelSets(1, nothing), new EndlessLevelSets(1, nothing)] },
        };
        // The default value is the very beginning: story unfinished, set 0, level 0. The list
        // below holds the places after each step, so this one is not in it.
        RunnerProgress progress = default;
        List<(bool, int, int)> places = [];
        for (int i = 0; i < 7; i++)
        {
            progress = progress.Next(data);
            places.Add((progress.IsStoryFinished, progress.SetIndex, progress.InSetIndex));
        }
        // Three levels of set 0 lead on to set 1, and the fifth step ends the story. Endless sets
        // of one level then change with each step: 0, 1 and back to 0.
        Assert.Equal([(false, 0, 1), (false, 0, 2), (false, 1, 0), (false, 1, 1), (true, 0, 0), (true, 1, 0), (true, 0, 0)], places);
        // The total goes on counting across sets and past the end of the story, while the index
        // within a set starts again.
        Assert.Equal(7, progress.TotalLevel);
    }

    [Fact]
    public void A_press_lifts_her_in_the_next_step_and_a_second_jump_needs_a_second_press()
    {
        using RunnerPlay play = new();
        play.Game.Wait(0.5f);
        // Held down right through the landing, so that the next jump has to come from a new press
        // and not from the button still being down.
        play.Princess.HandleJumpPointerDown();
        play.Game.Wait(1.5f);
        play.Princess.HandleJumpPointerUp(); // after she has landed
        // Release and press follow each other without a frame in between. The new press must still
        // count, and lift her within three steps.
        play.Princess.HandleJumpPointerDown();
        play.Game.Step(3);
        Assert.True(play.Princess.Position.Y > 0.1f);
        play.Game.Wait(0.6f);
        float height = play.Princess.Position.Y;
        play.Game.Wait(0.2f);
        // She is sinking again although the button is still held: holding alone gives no second
        // jump.
        Assert.True(play.Princess.Position.Y < height);
        play.Princess.HandleJumpPointerUp();
        play.Jump();
        play.Game.Wait(0.2f);
        // Only the new press in the air takes her above the height she had before.
        Assert.True(play.Princess.Position.Y > height);
    }

    /// <summary>Just after it her first jump still counts; later she has those in the air, which sparkle.</summary>
    [Theory]
    [InlineData(0.05f, false)]
    [InlineData(0.2f, true)]
    public void Who_runs_off_an_edge_can_jump_and_jump_once_more(float seconds, bool sparkles)
    {
        using RunnerPlay play = new();
        // The first jump starts the run; 1.5 seconds later she is on the ground again, with her
        // jumps restored.
        play.Jump();
        play.Game.Wait(1.5f);
        play.Princess.Position += new Vector3(0, 1.5f, 0); // the ground under her has ended
        // 0.05 seconds is still within the time in which she may jump as if from the ground; 0.2
        // is past it.
        play.Game.Wait(seconds);
        play.Princess.HandleJumpPointerDown();
        play.Game.Step(3);
        // Both presses must lift her. The particles tell which kind of jump it was, since only the
        // one in the air leaves them.
        Assert.Equal((true, sparkles), (play.Princess.rigidBody2D.Velocity.Y > 0, play.Princess.jumpParticles.Count > 0));
        // Long enough for her to be falling again, so that the upward speed checked at the end can
        // only come from the last jump.
        play.Game.Wait(0.8f);
        play.Princess.HandleJumpPointerUp();
        Assert.True(play.Princess.rigidBody2D.Velocity.Y < 0);
        play.Jump();
        play.Game.Step(3);
        Assert.True(play.Princess.rigidBody2D.Velocity.Y > 0);
    }

    [Fact]
    public void Just_before_she_lands_a_press_counts_for_the_next_jump()
    {
        using RunnerPlay play = new();
        play.Jump();
        play.Game.Wait(0.55f);
        play.Jump(); // the one in the air is spent
        while (play.Princess.Position.Y > 0.6f || play.Princess.rigidBody2D.Velocity.Y > 0) play.Game.Step();
        // She is falling and close to the ground, with both jumps used, so this press can do
        // nothing at once. It is also released again before she lands.
        play.Jump();
        // Still falling right after the press, which shows that it was not taken as a third jump
        // in the air. The rise 0.2 seconds later must come from the press being remembered until
        // the landing.
        Assert.True(play.Princess.rigidBody2D.Velocity.Y < 0);
        play.Game.Wait(0.2f);
        Assert.True(play.Princess.rigidBody2D.Velocity.Y > 0);
    }

    [Fact]
    public void Whoever_runs_into_something_as_she_jumps_rises_no_further()
    {
        using RunnerPlay play = new(level: 2);
        play.Jump();
        play.Game.Wait(0.2f);
        float height = play.Princess.Position.Y;
        // Reports the collision directly, so it need not matter where this obstacle stands. It
        // comes 0.2 seconds after the jump, while she is still on her way up.
        play.Run.HandleObstacleCollision(play.Way.ObstaclePool[0]);
        play.Game.Wait(0.2f);
        // The lower bound keeps her from sinking through the ground, the upper one from being
        // carried on by the jump.
        Assert.InRange(play.Princess.Position.Y, 0, height);
    }

    [Fact]
    public void A_boost_doubles_the_speed_for_its_whole_seconds_and_protects_her()
    {
        using RunnerPlay play = new(level: 10);
        play.Jump();
        RunnerController run = play.Run;
        run.HandlePowerUp(PowerUpType.Boost);
        // The controller gets the effect and the animator its duration, so both calls are needed
        // to stand in for a pick-up.
        play.Game.Find<RunnerPowerUpAnimator>().AnimatePowerUp(PowerUpType.Boost, 7.9f);
        play.Game.Wait(1.1f);
        Assert.Equal(16, run.GameSpeed);
        play.Game.Wait(5.8f);
        // 1.1 + 5.8 = 6.9 seconds are over, still within the 7.9. Nobody steers, so a run that
        // goes on also shows the protection at work, and the count of 1 shows that the sound was
        // not started twice.
        Assert.Equal((16, true, 1, RunnerState.InGameplay), (run.GameSpeed, run.IsInvulnerable, GamePlay.CountSounds("BoostActive"), run.CurrentRunnerState));
        play.Game.Wait(1.3f);
        // Now at 8.2 seconds, past the end: the speed is halved from 16 to its usual 8 and the
        // sound has stopped.
        Assert.Equal((8, 0), (run.GameSpeed, GamePlay.CountSounds("BoostActive")));
    }

    [Fact]
    public void Neither_slide_nor_magnet_is_heard_while_she_lies_there_but_the_magnet_again_when_she_goes_on()
    {
        using RunnerPlay play = new(level: 2);
        play.Jump();
        play.Run.HandlePowerUp(PowerUpType.Magnet);
        play.Game.Find<RunnerPowerUpAnimator>().AnimatePowerUp(PowerUpType.Magnet, 10);
        play.Princess.SetSlide(true);
        play.Game.Wait(0.5f);
        Assert.Equal((1, 1), (GamePlay.CountSounds("SlideActive"), GamePlay.CountSounds("MagnetActive")));
        // The fall comes while she is sliding and the magnet is working, and neither is ended
        // beforehand. Silencing both is left to the game.
        play.Run.HandleObstacleCollision(play.Way.ObstaclePool[0]);
        play.Game.Step(2);
        Assert.Equal((0, 0), (GamePlay.CountSounds("SlideActive"), GamePlay.CountSounds("MagnetActive")));
        play.Run.RevivePlayer(true);
        play.Game.Step(2);
        // Hardly more than half a second of the magnet's 10 has passed, so it is heard again. The
        // slide was broken off by the fall and does not come back, though nobody let the button
        // go.
        Assert.Equal((0, 1), (GamePlay.CountSounds("SlideActive"), GamePlay.CountSounds("MagnetActive")));
    }

    [Fact]
    public void Points_that_pass_the_target_win_the_princess_and_what_a_full_coin_bar_leaves_begins_the_next()
    {
        using RunnerPlay play = new();
        RunnerRewardHandler rewards = play.Game.Find<RunnerRewardHandler>();
        Assert.False(rewards.infoBar.Active);
        SavedData.SetInt(DebugConsole.KEY_SAVED_STATE, 1);
        play.Game.Step(3);
        Assert.Equal((true, "jellyfish", "None"), (rewards.infoBar.Active, rewards.princessBeingUnlockedTextValue.Text, rewards.princessUnlockedTextValue.Text));
        // Gives exactly what is missing, so the case of reaching the target to the point counts as
        // reaching it.
        rewards.AddPointsInstantly(rewards.CurrentRewardData.pointsLeftToUnlockReward, false);
        Assert.Equal(("None", "jellyfish"), (rewards.princessBeingUnlockedTextValue.Text, rewards.princessUnlockedTextValue.Text));
        Assert.True(PlayerDataManager.Instance.EggRewardPrincessesData[PrincessType.jellyfish].IsEggUnlocked);
        Assert.NotNull(rewards.CurrentRewardData.princessEgg);

        // Gives the other two their points past the reward handler, so nothing has unlocked them
        // yet. The run is then left and entered again, because the check for them is made on
        // entering.
        foreach (PrincessType other in new[] { PrincessType.goldfish, PrincessType.ocean }) PlayerDataManager.Instance.AddToPrincessPointDictionary(other, 1000, true);
        play.Game.Do("go Drawing");
        play.Game.Do("until scene Drawing within 30");
        play.Enter();
        Assert.True(PlayerDataManager.Instance.EggRewardPrincessesData[PrincessType.ocean].IsEggUnlocked); // an older game had passed her by
        int coins = PlayerDataManager.Instance.Coins;
        // The scene has been loaded anew, so the handler from before no longer serves.
        rewards = play.Game.Find<RunnerRewardHandler>();
        rewards.AddPointsInstantly(430, false);
        // 400 of the 430 points are turned into 100 coins and 30 stay in the bar. The reward is
        // known at once, while the player's own coins are looked at only 1.5 seconds later.
        Assert.Equal((30, 100), (rewards.CurrentRewardData.collectedPoints, rewards.RewardedCoins));
        play.Game.Wait(1.5f);
        Assert.Equal(coins + 100, PlayerDataManager.Instance.Coins);

        // 30 + 169 = 199, so one point is missing for the next 50 coins, and that point is the one
        // still in flight below.
        rewards.AddPointsInstantly(169, false);
        rewards.AddPointsDelayed(play.Way.CollectiblePool[0], 1, false); // the last one is still flying as the window closes
        // No frame follows before the coins are read, so quitting has to count the flying point
        // and pay out immediately: 100 + 50 = 150 coins in all.
        rewards.OnQuitting();
        Assert.Equal(coins + 150, PlayerDataManager.Instance.Coins);
    }

    [Theory]
    [InlineData("quit")]
    [InlineData("tap Safe/BackButton")]
    public void Whoever_breaks_off_a_run_keeps_what_she_has_picked_up(string way)
    {
        // Two games share this folder, as the second has to find what the first one saved.
        string data = Directory.CreateTempSubdirectory("crownlings-").FullName;
        int points, before;
        using (RunnerPlay play = new(GamePlay.Start("Runner", data: data)))
        {
            before = Saved();
            // Plays five seconds, then goes on in pieces of 0.1, at most 100 of them, until a
            // picked-up thing is seen flying to the bar. Breaking off just then is the hard case.
            play.Finish(seconds: 5);
            for (int i = 0; i < 100 && !SceneObject.FindAll<ImageVisualObjectRunner>().Any(static icon => icon.Object.Active); i++) play.Finish(seconds: 0.1f);
            Label shown = play.Run.runnerUIController.distanceTraveledLabel;
            // The label counts more than has been saved so far, which proves that points are still
            // open at this moment.
            Assert.True(int.Parse(shown.Text, CultureInfo.InvariantCulture) > Saved() - before, "nothing is on its way to the bar any more");
            play.Game.Do(way);
            if (way != "quit") play.Game.Until("scene MainRoom", 30);
            // Read again after leaving, because the label may have grown since the check above;
            // this last value is what must be kept.
            points = int.Parse(shown.Text, CultureInfo.InvariantCulture); // she runs on while the doors close
        }
        // The first game is disposed and a new one reads the same folder, so the numbers come from
        // what was written and not from memory.
        using (GamePlay.Start("Meadow", data: data)) Assert.Equal((before + points, true), (Saved(), PlayerDataManager.Instance.RunnerHighscore >= points));
        Directory.Delete(data, recursive: true);

        static int Saved() => PlayerDataManager.Instance.RunnerPrincessPoints[PrincessType.jellyfish];
    }

    /// <summary>Clumsiness and inattention of a child of five, one of ten, and of somebody who does nothing at all; the last child taps where others hold.</summary>
    [Theory]
    [InlineData("First", 0, 0, false, 0, 1, 0, 0)]
    [InlineData("First", 0, 0, false, 0.7f, 0.08f, 0.5f, 1)]
    [InlineData("Third", 0, 2, false, 0.7f, 0.08f, 0.4f, 1)]
    [InlineData("Late", 2, 30, true, 0.7f, 0.08f, 0, 0.5f)]
    [InlineData("Late", 2, 30, true, 0.35f, 0.03f, 0.1f, 0.8f)]
    [InlineData("Late", 2, 30, true, 0.7f, 0.03f, 0.4f, 1, 0.12f)]
    public void Levels_are_kind_at_first_and_a_challenge_later(string which, int set, int level, bool isStoryFinished, float clumsiness, float inattention, float from, float to, float tapTime = 0)
    {
        // The bounds are shares of these runs and are included. With 12 runs, 0.4 asks for at
        // least 5 wins, since 4.8 is not reached by 4, and 0.8 allows at most 9. In the first row
        // both bounds are 0: who overlooks everything must not win once.
        const int RUNS = 12;
        int won = 0;
        for (int seed = 1; seed <= RUNS; seed++)
        {
            using RunnerPlay play = new(seed, set: set, level: level, isStoryFinished: isStoryFinished) { Clumsiness = clumsiness, Inattention = inattention, TapTime = tapTime };
            // A fall and a run that outlasts Finish count alike as not won.
            if (play.Finish() == RunnerState.TransitionToLevelFinished) won++;
        }
        Assert.True(won >= from * RUNS && won <= to * RUNS, $"{which} level: {won} of {RUNS} runs won");
    }

    [Fact]
    public void The_way_begins_gently_and_ends_with_chest_and_portal()
    {
        for (int seed = 1; seed <= 6; seed++)
        {
            using RunnerPlay play = new(seed, level: 2); // 200 units long
            // Sorted because the pool is not kept in order of place. Eleven pieces, ten units
            // apart, must surround her without a gap before she starts.
            float[] ground = [.. play.Game.Find<RunnerChunkGenerator>().ChunkPool.Where(static chunk => chunk.Object.Active).Select(static chunk => chunk.Position.X).Order()];
            Assert.Equal([-50, -40, -30, -20, -10, 0, 10, 20, 30, 40, 50], ground);
            (float thing, float power, float lastPower, float obstacle) = (1000, 1000, 0, 1000);
            // Things are taken from pools and appear only as she comes along, so the extremes are
            // gathered frame by frame. Inactive ones are left out, as their positions mean nothing
            // for the run.
            RunnerState end = play.Finish(look: () =>
            {
                foreach (RunnerSingleCollectible each in play.Way.CollectiblePool)
                    if (each.Object.Active) thing = MathF.Min(thing, each.Position.X);
                foreach (RunnerSinglePowerUp each in play.Way.PowerUpPool)
                    if (each.Object.Active) (power, lastPower) = (MathF.Min(power, each.Position.X), MathF.Max(lastPower, each.Position.X));
                foreach (RunnerSingleObstacle each in play.Way.ObstaclePool)
                    if (each.Object.Active) obstacle = MathF.Min(obstacle, each.Position.X);
            });
            Assert.Equal(RunnerState.TransitionToLevelFinished, end);
            // Read as distances from the start: collectibles from 11, power-ups between 31 and
            // 101, and obstacles not before 41, so something pleasant comes before the first
            // danger.
            Assert.True(thing >= 11 && power >= 31 && lastPower <= 101 && obstacle >= 41, $"seed {seed}: {thing}, {power} to {lastPower}, {obstacle}");
            // Chest and portal are there only once the level's end has come up, so they may be
            // read here after the finished run but not before it.
            float chest = play.Way.SpawnedRunnerLevelFinishedChest!.Transform.WorldPosition.X, portal = play.Way.SpawnedRunnerLevelFinishedPortal!.Transform.WorldPosition.X;
            Assert.InRange(chest, 236, 246); // as far behind the level's end as its last obstacle is long
            Assert.Equal(chest + 10, portal);
        }
    }

    [Fact]
    public void With_nothing_on_the_way_chest_and_portal_stand_right_behind_the_level()
    {
        using RunnerPlay play = new(level: 2, size: (600, 1000)); // 200 units long
        RunnerLevelGeneratorDataSO data = play.Run.RunnerData;
        // The data is the same except that the first story set spawns nothing. It must be
        // exchanged before the scene is loaded again, since the run already open was built from
        // the old data.
        AssetBundleDataHolder.Instance.SetRunnerData(new RunnerLevelGeneratorDataSO
        {
            RunnerPortalTemplate = data.RunnerPortalTemplate, RunnerChestTemplate = data.RunnerChestTemplate, LevelDataSO = data.LevelDataSO, PowerUpDurationData = data.PowerUpDurationData,
            StoryLevelSets = [data.StoryLevelSets[0] with { SpawnData = new SpawnData() }], EndlessLevelSetData = data.EndlessLevelSetData,
        });
        SceneLoader.Load("Runner"); // as for another try
        play.Game.Wait(2);
        Assert.Equal(RunnerState.TransitionToLevelFinished, play.Finish());
        // With no obstacle to push them back, they stand at the lowest place the other test
        // allows: chest at 236 and portal ten units on at 246.
        Assert.Equal((236, 246), (play.Way.SpawnedRunnerLevelFinishedChest!.Transform.WorldPosition.X, play.Way.SpawnedRunnerLevelFinishedPortal!.Transform.WorldPosition.X));
        play.Game.Until("Run.RunnerController.CurrentRunnerState == LevelFinished", 8); // and she walks in
        // Takes a point 1.5 to the right of the portal's middle. It must lie in the right half of
        // the picture even in this narrow window, where the view reaches least far to the side.
        Assert.InRange(Camera.Main!.WorldToViewport(play.Way.SpawnedRunnerLevelFinishedPortal!.Transform.WorldPosition + new Vector3(1.5f, 0, 0)).X, 0.5f, 1); // and is seen to
    }

    [Fact]
    public void The_same_presses_lead_through_the_same_run_at_any_frame_rate()
    {
        // Both rates can be divided by six, so a sixth of a second is a whole number of frames, 5
        // or 24, and the presses fall on the same moments in both runs.
        List<(float Y, float X)>[] runs = [.. new[] { 30, 144 }.Select(static rate =>
        {
            using RunnerPlay play = new(framesPerSecond: rate);
            List<(float, float)> places = [];
            int sixth = rate / 6;
            play.Game.Step(rate);
            for (int time = 0; time < 24; time++) // four seconds, before the first obstacle
            {
                // In seconds: a long press from 0 to 0.67, a short one from 1.5 to 1.67, and a
                // slide from 3 to 3.5.
                if (time is 0 or 9) play.Princess.HandleJumpPointerDown();
                if (time is 4 or 10) play.Princess.HandleJumpPointerUp();
                if (time is 18 or 21) play.Princess.SetSlide(time == 18);
                play.Game.Step(sixth);
                places.Add((play.Princess.Position.Y, play.Princess.Position.X));
            }
            return places;
        })];
        // Compares the runs at the same moments, not only at their end. Steps of different length
        // may differ a little, hence 0.3 units, but must not drift apart.
        for (int i = 0; i < runs[0].Count; i++)
            Assert.True(MathF.Abs(runs[0][i].Y - runs[1][i].Y) < 0.3f && MathF.Abs(runs[0][i].X - runs[1][i].X) < 0.3f, $"after {(i + 1) / 6f:0.00} s: {runs[0][i]} and {runs[1][i]}");
    }

    [Fact]
    public void Keys_do_what_fingers_do()
    {
        using RunnerPlay play = new();
        play.Game.Wait(0.5f);
        Touches.PressKey(' ');
        play.Game.Wait(0.2f);
        Assert.True(play.Princess.Position.Y > 0.5f);
        Touches.ReleaseKey(' ');
        play.Game.Wait(1.5f);
        Touches.PressKey(Key.DOWN);
        play.Game.Step(3);
        Assert.True(play.Princess.IsSliding);
        // Switched off while the key is still down. The release must get through nevertheless, or
        // she would go on sliding with nobody able to stop her.
        play.Princess.IsInputEnabled = false; // the end is near
        Touches.ReleaseKey(Key.DOWN);
        play.Game.Step(3);
        Assert.False(play.Princess.IsSliding);
    }

    [Theory]
    [InlineData(60, true)]
    [InlineData(10, false)]
    public void After_a_fall_coins_let_her_go_on_from_there_and_without_them_she_may_try_again(int coins, bool goesOn)
    {
        using RunnerPlay play = new(level: 2) { Inattention = 1 };
        // Set before the fall, because what she is offered afterwards depends on them: 60 are
        // enough to go on, 10 are not.
        PlayerDataManager.Instance.Coins = coins;
        Assert.Equal(RunnerState.Failed, play.Finish());
        play.Game.Wait(2.5f);
        // Exactly one of the two windows may be open, whichever case it is.
        Assert.Equal((goesOn, !goesOn), (play.Run.runnerUIController.WatchAdPopup.IsOpen, play.Run.runnerUIController.losePopUp.IsOpen));
        if (!goesOn) return;

        float x = play.Princess.Position.X;
        play.Game.Tap("ContinuePopup/Content/PriceButton");
        play.Game.Wait(1);
        Assert.Equal((RunnerState.InGameplay, false), (play.Run.CurrentRunnerState, play.Run.runnerUIController.losePopUp.IsOpen));
        // Measured from where she fell: a second after paying she must be more than five units
        // farther, so she really runs and does not just stand up.
        Assert.True(play.Princess.Position.X > x + 5);
        // The ground around the place of the fall was stopped with her. Each piece within 20 units
        // has to have its background moving again.
        Assert.All(play.Game.Find<RunnerChunkGenerator>().ChunkPool.Where(chunk => chunk.Object.Active && MathF.Abs(chunk.Position.X - x) < 20),
            static chunk => Assert.True(chunk.runnerBackgroundParallaxes[0].IsParallaxEnabled));
    }

    [Fact]
    public void Whoever_goes_on_after_a_fall_has_time_to_see_what_comes()
    {
        for (int seed = 1; seed <= 8; seed++)
        {
            using RunnerPlay play = new(seed, set: 2, level: 30, isStoryFinished: true) { Inattention = 1 };
            Assert.Equal(RunnerState.Failed, play.Finish());
            play.Run.RevivePlayer(true);
            // Nobody steers in these 1.3 seconds. If she is still running afterwards, nothing that
            // could make her fall was left close in front of her.
            play.Game.Wait(1.3f);
            // The seed stands on both sides only so that a failure names it.
            Assert.Equal((seed, RunnerState.InGameplay), (seed, play.Run.CurrentRunnerState));
        }
    }

    [Fact]
    public void Who_leaves_in_the_moment_of_winning_has_won_and_leaves_once()
    {
        using RunnerPlay play = new(level: 2);
        Assert.Equal(RunnerState.TransitionToLevelFinished, play.Finish());
        play.Game.Until("Run.RunnerController.CurrentRunnerState == LevelFinished", 8);
        // Three ways out follow without a frame between them. The first must win, and the others
        // must neither leave a second time nor open the window for losers.
        play.Run.runnerUIController.Back();
        play.Run.runnerUIController.Back();
        play.Run.runnerUIController.Restart();
        Assert.False(play.Run.runnerUIController.losePopUp.IsOpen);
        play.Game.Do("until scene MainRoom within 30");
        // The level was 2 and its index in the set 0, so each has gone up by exactly one: the win
        // is kept and is not counted twice.
        Assert.Equal((3, 1), (PlayerDataManager.Instance.RunnerTotalLevel, PlayerDataManager.Instance.RunnerLevelInSetIndex));
    }

    [Theory]
    [InlineData(1024, 768)]
    [InlineData(768, 1024)]
    public void Who_ran_is_seen_whole_with_her_result(int width, int height)
    {
        using RunnerPlay play = new(GamePlay.Start(scene: "Runner", size: (width, height)));
        play.Jump();
        // Brings about the end directly, in the order the states follow in a run: the transition
        // first, then the finished level.
        play.Run.HandleLevelEndTransition();
        play.Run.HandleLevelEnd();
        play.Game.Wait(1);
        Transform figure = play.Run.runnerUIController.Figures.Transform;
        // Her place is measured against the window: at least 14 percent of its width from the left
        // edge, and not below the bottom.
        Assert.True(figure.WorldPosition.X > 0.14f * width && figure.WorldPosition.Y >= 0, $"she stands at {figure.WorldPosition}");
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    [InlineData(600, 1000)]
    public void She_and_her_shield_stay_in_the_picture_even_if_she_jumps_twice_from_the_highest_wall(int width, int height)
    {
        // All in world units: how high she is lifted, how far her crown reaches above her
        // position, and how far the shield reaches to her left.
        const float WALL = 2.85f, CROWN = 2.4f, SHIELD = 1.8f;
        using RunnerPlay play = new(GamePlay.Start(scene: "Runner", size: (width, height)));
        Camera view = Camera.Main!;
        play.Jump();
        play.Game.Wait(1.5f);
        play.Princess.Position += new Vector3(0, WALL, 0);
        for (int jump = 0; jump < 2; jump++)
        {
            play.Princess.HandleJumpPointerDown();
            // Looked at in each frame, because the highest point and the camera's own movement may
            // fall on any of them. The second press comes while she is still in the air from the
            // first.
            for (int frame = 0; frame < 35; frame++)
            {
                play.Game.Step();
                Vector3 her = play.Princess.Position, crown = view.WorldToViewport(her + new Vector3(0, CROWN, 0)), left = view.WorldToViewport(her - new Vector3(SHIELD, 0, 0));
                // The viewport runs from 0 to 1. The crown must stay below the top, the shield
                // right of the left edge, and the ground beneath her in sight.
                Assert.True(crown.Y < 1 && left.X > 0 && view.WorldToViewport(her with { Y = 0 }).Y > 0, $"jump {jump + 1}, frame {frame}: crown at {crown.Y}, shield at {left.X}");
            }
            play.Princess.HandleJumpPointerUp();
        }
        // Proves that she got as high as the test means her to. Without it, jumps that failed
        // would leave the picture checks passing for nothing.
        Assert.True(play.Princess.Position.Y > WALL + 4);
    }

    [Fact]
    public void The_scenery_reaches_from_edge_to_edge_of_the_widest_window_wherever_she_is()
    {
        using RunnerPlay play = new(GamePlay.Start(scene: "Runner", size: (1920, 540)));
        Camera view = Camera.Main!;
        for (int place = 0; place < 12; place++)
        {
            // Moves on by ten units at a time, 120 in all, so that the tiles have to be moved
            // along again and again and a gap at any joint comes into view.
            play.Run.alwaysMovingGOTransform.Move(new Vector3(10, 0, 0));
            play.Game.Step(2);
            // The camera's size is half the height it shows, so times the aspect it gives half the
            // width.
            float half = view.size * view.Aspect, x = view.Position.X;
            // Tiles are grouped by their parent, one group for each layer, so that a wide layer
            // cannot hide a gap at the end of another.
            foreach (IGrouping<SceneObject, Bounds> layer in SceneObject.FindAll<SpriteRenderer>().Where(static picture => picture.Object.Name == "Tile").GroupBy(static picture => picture.Transform.Parent!.Object, static picture => picture.Bounds!.Value))
                Assert.True(layer.Min(static tile => tile.Min.X) < x - half && layer.Max(static tile => tile.Max.X) > x + half, $"{layer.Key.Name} ends within the picture at {x}");
        }
    }

    [Fact]
    public void A_saved_place_beyond_the_content_is_the_last_there_is()
    {
        using RunnerPlay play = new(set: 40, level: 5000);
        // Set and level lie far beyond the data and must fall back to the last act instead of
        // failing. The distance above 0 shows that a length was found as well.
        Assert.Equal(ActType.Act5, play.Run.CurrentAct);
        Assert.True(play.Run.runnerUIController.TotalLevelDistance > 0);
    }
}
