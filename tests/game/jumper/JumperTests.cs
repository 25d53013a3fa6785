/*
 * Plays the climbing game through JumperPlay and checks its rules: the way up, falls, gifts, the
 * portal, records and what is seen in upright windows. A JumperPlay starts a game, enters the
 * climb and then jumps on the controller, running each jump to its end. Follow takes the platforms
 * marked as the correct path and stops once the state leaves GAMEPLAY, so its result tells how far
 * she came. Progress is read from the managers' instances, which is why a game must be running
 * when Player is asked.
 */
namespace Tests;

public sealed class JumperTests
{
    /// <summary>
    /// Looked up at each use and not kept, because some tests play several games one after the
    /// other.
    /// </summary>
    private static PlayerDataManager Player => PlayerDataManager.Instance;

    [Fact]
    public void Twenty_jumps_lead_to_the_first_gift_and_the_toy_in_it_then_stands_in_the_room()
    {
        using JumperPlay play = new();
        int gifts = GiftsDataManager.Instance.Gifts.Count;
        // Thirty jumps are allowed but only 20 made: Follow stops when landing in the top row ends
        // the play.
        Assert.Equal(20, play.Follow(30));
        // Right after the last jump the state is FAILED even though she has won; it becomes WIN
        // only in the second that follows.
        Assert.Equal((20, JumperControllerV2.JumperState.FAILED), (play.Climb.Score, play.Climb.CurrentState));
        play.Game.Wait(1.1f);
        Assert.Equal(JumperControllerV2.JumperState.WIN, play.Climb.CurrentState);
        Assert.True(play.Game.Find<JumperUIController>().winPopUp.IsOpen);
        Assert.Equal((1, 20, gifts + 1), (Player.MinigameLevel, Player.JumperHighScore, GiftsDataManager.Instance.Gifts.Count));
        play.Game.Wait(1);
        play.Game.Do("tap WinResult/Ways/BackButton");
        play.Game.Do("until scene MainRoom within 30");
        GiftData gift = GiftsDataManager.Instance.Gifts.Last(static gift => gift.Type == GiftboxType.ItemLevel);
        ItemsDisplayBase toys = RoomBase.Instance.itemsDisplay!;
        // The toy is still locked while its box is closed, and the lookup gives its data by the
        // index in the gift.
        Assert.True(toys.TryGetLockedUnlockableItemData(gift.giftIndex, out ToyDataBase? toy));
        play.Game.Wait(8); // boxes fall one after the other
        gift.go!.GetComponent<GiftboxBase>()!.OnTouch(null!);
        play.Game.Wait(2);
        // Touching the box unlocks the toy, so the same lookup now finds nothing, and an item
        // named after its type stands in the room.
        Assert.False(toys.TryGetLockedUnlockableItemData(gift.giftIndex, out _));
        Assert.Contains(SceneObject.FindAll<UnlockableItem>(), item => item.Object.Name == ((JumperUnlockableToyData)toy).ToyType.ToString());
    }

    [Fact]
    public void A_hand_on_the_arrows_leads_a_new_player_up_the_first_steps()
    {
        using JumperPlay play = new();
        JumperUIController screen = play.Game.Find<JumperUIController>();
        for (int step = 0; step < 5; step++)
        {
            Assert.True(screen.hand.Object.Active);
            // The button that the hand hangs on tells the side to jump to.
            play.Jump(screen.hand.Parent == screen.btnLeft.Transform ? -1 : 1);
            Assert.Equal(JumperControllerV2.JumperState.GAMEPLAY, play.Climb.CurrentState);
        }
        // Five jumps are shown; then the hand has to be gone.
        Assert.False(screen.hand.Object.Active);
    }

    [Fact]
    public void On_an_endless_climb_a_way_is_always_there_and_she_stands_where_the_grid_says()
    {
        // Platforms depend on the seed, so ten different climbs are tried.
        for (int seed = 1; seed <= 10; seed++)
        {
            using JumperPlay play = new(seed, framesPerSecond: 20, level: 1000, platformKinds: 3);
            JumperControllerV2 climb = play.Climb;
            Assert.Equal((320, Assets.PathsOf<JumperUnlockableToyData>().Count()), (climb.LevelTopRow, TempDataManager.Instance.JumperToysCount));
            // She starts in column 3 and each jump moves her one column to the side, so the first
            // row has nothing straight above her.
            Assert.Null(climb.GetPlatform(1, 3));
            for (int row = 1; row <= 70; row++)
            {
                // Follow gives 1 only if the jump was made, and the state shows that she was also
                // carried. The message names seed and row, so that a failure can be played again.
                Assert.True(play.Follow(1) == 1 && climb.CurrentState == JumperControllerV2.JumperState.GAMEPLAY, $"seed {seed}: {climb.CurrentState} in row {row}");
                JumperPlatformV2 platform = climb.GetPlatform(climb.Row, climb.Column)!;
                // Grid and figure are moved separately when the world comes down, so they are
                // compared after every landing.
                Assert.True(platform.IsCorrectPath && Vector3.Distance(platform.Position, climb.princess.WorldPosition) < 0.01f, $"seed {seed}: row {row}, {platform.Position} and {climb.princess.WorldPosition}");
                // Up to row 39 the outermost columns, 0 and 6, must be empty in the row where she
                // stands.
                if (row < 40) Assert.True(!climb.GetPlatform(climb.Row, 0).IsAlive && !climb.GetPlatform(climb.Row, 6).IsAlive);
            }
            Assert.Equal(70, climb.Score);
        }
    }

    [Theory]
    [InlineData(17)]
    [InlineData(18)]
    [InlineData(19)]
    public void After_a_fall_just_below_the_gift_she_goes_on_and_can_still_win(int row)
    {
        using JumperPlay play = new(seed: row, platformKinds: 3);
        // Going on after a fall has its price, so she needs coins before she falls.
        Player.Coins = 1000;
        // For row 17 she makes 16 jumps and then misses the seventeenth row.
        Assert.Equal(row - 1, play.Follow(row - 1));
        play.Fall();
        play.Game.Wait(2);
        play.Game.Find<JumperUIController>().WatchAdPopup.ButtonPress();
        play.Game.Wait(1.5f);
        // She comes back no lower than the row she missed, and the rest is counted from there: at
        // height 18, two more jumps reach the gift.
        Assert.True(play.Climb.Height >= row);
        play.Follow(20 - play.Climb.Height);
        Assert.Equal((20, 1), (play.Climb.Height, Player.MinigameLevel));
    }

    [Fact]
    public void A_crumbling_platform_loses_a_piece_every_half_second_and_carries_her_for_two()
    {
        using JumperPlay play = new();
        play.Follow(1);
        JumperControllerV2 climb = play.Climb;
        // A copy on its own, outside the grid, so that only this test says when somebody stands on
        // it.
        JumperPlatformV2 platform = Assets.Load<Template>("jumper/day/CrumblingLeaf")!.Copy().GetComponent<JumperPlatformV2>()!;
        int asked = 0;
        // Counts the calls and answers true each time.
        platform.OnCollapse = _ => ++asked > 0;
        int Left() => platform.brokenParts.Count(static part => part.Active);
        // One frame for the copy to start before it is stepped on.
        play.Game.Step();
        platform.HasAnimal = true;
        List<int> left = [];
        for (int half = 0; half < 3; half++)
        {
            // A little over half a second, so that the looks at 0.52, 1.04 and 1.56 seconds each
            // fall just after a piece has gone: 3, 2 and 1 are left.
            play.Game.Wait(0.52f);
            left.Add(Left());
            SpriteRenderer[] pieces = [.. platform.brokenParts.Select(static part => part.GetComponent<SpriteRenderer>()!)];
            // A piece's width in units is its pixels divided by the pixels per unit; the falling
            // particles must have the width of one of them.
            Assert.All(SceneObject.FindAll<JumperPlatformParticles>(), particles => Assert.Contains(pieces, piece =>
                MathF.Abs(particles._mainParticleSystem.startSize.X - piece.sprite!.Size.X / piece.sprite.PixelsPerUnit) < 0.001f)); // they fall in their own size
        }
        // With nobody on it the crumbling has to stop: after a second there is still one piece.
        platform.HasAnimal = false;
        play.Game.Wait(1);
        left.Add(Left());
        Assert.Equal([3, 2, 1, 1], left);
        Assert.Equal(0, asked);
        platform.HasAnimal = true;
        play.Game.Wait(0.6f);
        // Stepped on again, it goes on where it stopped. The last piece falls, the collapse is
        // reported once, and nobody is left standing on it.
        Assert.Equal((0, 1, false), (Left(), asked, platform.HasAnimal));
    }

    [Fact]
    public void Behind_the_portal_the_first_gift_brings_the_egg_and_the_next_one_its_star()
    {
        using JumperPlay play = new(portal: PortalStates.SpawnEgg, scene: Scenes.PortalJumper);
        TempDataManager journey = TempDataManager.Instance;
        play.Fall(); // here nobody offers to go on
        play.Game.Wait(1.7f);
        Assert.Equal(JumperControllerV2.JumperState.GAMEOVER, play.Climb.CurrentState);
        Assert.Equal((false, true), (play.Game.Object("LoseResult/Again").Active, play.Game.Object("LoseResult/Rest").Active)); // nothing asks for another try
        play.Climb.uiController.Back();
        play.Game.Do("until scene MainRoom within 30");
        // A lost climb also counts as one played behind the portal, but brings nothing.
        Assert.Equal((false, 1), (journey.WonPortal, Player.PortalMinigameLevel));
        Assert.True(Player.PortalCooldownTime > PlayerClock.Now, "the castle's gate does not rest");

        foreach (PortalStates next in new[] { PortalStates.SpawnStar, PortalStates.SpawnCoins })
        {
            play.Enter(Scenes.PortalJumper);
            // More jumps than are needed, as Follow ends by itself at the gift.
            play.Follow(100);
            Assert.Equal(next, Player.PortalState);
            play.Game.Wait(1.2f);
            play.Climb.uiController.Back();
            play.Game.Do("until scene MainRoom within 30");
        }
        // One lost climb and two that were won make 3 on the portal's own count, while the level
        // of the ordinary climb stays 0.
        Assert.Equal((true, true, 3, 0), (Player.CollectedJumperPortalStar, journey.WonPortal, Player.PortalMinigameLevel, Player.MinigameLevel));
        play.Enter(Scenes.PortalJumper);
        Assert.Equal(0, play.Climb.LevelTopRow); // from now on it is for coins
    }

    /// <summary>Whenever the world comes down, and when the scenery begins again, each stretch takes exactly the place of the one before.</summary>
    [Theory]
    [InlineData(Scenes.Jumper)]
    [InlineData(Scenes.PortalJumper)]
    public void The_scenery_goes_on_without_a_jump(Scenes scene)
    {
        const float TILE = 9;
        using JumperPlay play = new(scene: scene, portal: PortalStates.SpawnEgg);
        float climbed = play.Climb.presetController.CurrentPreset.RepositionDistance;
        // A layer moves by its distance for each unit climbed. When the world comes down by the
        // whole reposition distance, the product must be exactly one tile, or the picture would
        // jump; for 18 units the distance would have to be -0.5.
        Assert.All(SceneObject.FindAll<BackgroundChunk>().SelectMany(static chunk => chunk.layers), layer => Assert.Equal(-TILE, layer.distance * climbed, 0.001f));
    }

    [Fact]
    public void Each_piece_of_the_stalk_stands_on_the_one_below_wherever_the_world_has_come_down()
    {
        using JumperPlay play = new(framesPerSecond: 20, level: 1000);
        BeanStalkController stalk = play.Climb.beanStalk!;
        for (int row = 1; row <= 40; row++)
        {
            play.Follow(1);
            // The view ends one camera size below the middle. Looking one further down takes in
            // the pieces just out of sight and leaves out those far below.
            float lowest = Camera.Main!.Position.Y - 2 * Camera.Main.size;
            float[] seen = [.. Enumerable.Range(0, stalk.Transform.ChildCount).Select(piece => stalk.Transform[piece].WorldPosition.Y).Where(height => height > lowest).Order()];
            // Pairs each height with the next one up, so a, b, c gives (a, b) and (b, c). Every
            // gap has to be one piece high, without a hole or an overlap.
            Assert.All(seen.Zip(seen.Skip(1)), pair => Assert.Equal(stalk.height, pair.Second - pair.First, 0.01f));
        }
    }

    /// <summary>A child of five sees the next row, one of ten three rows and more.</summary>
    [Theory]
    [InlineData(0, 0, 1, 0.02f, 0.3f, 1)]
    [InlineData(0, 0, 2, 0.01f, 0.6f, 1)]
    [InlineData(9, 3, 1, 0.02f, 0, 0.3f)]
    [InlineData(9, 3, 3, 0.01f, 0.1f, 0.8f)]
    public void Levels_are_kind_at_first_and_a_challenge_later(int level, int platformKinds, int sight, float slips, float from, float to)
    {
        const int RUNS = 10;
        int won = 0;
        for (int seed = 1; seed <= RUNS; seed++)
        {
            using JumperPlay play = new(seed, framesPerSecond: 20, level: level, platformKinds: platformKinds);
            // The same seed builds the climb and drives the climber's dice, so a run can be
            // repeated exactly.
            play.Climber(sight, slips, seed);
            // A win is seen by the level having risen, whatever state the climb ended in.
            if (Player.MinigameLevel > level) won++;
        }
        // The limits are shares of the ten runs: 0.1 and 0.8 accept from 1 to 8 wins.
        Assert.True(won >= from * RUNS && won <= to * RUNS, $"level {level}, {sight} rows seen: {won} of {RUNS} climbs won");
    }

    [Fact]
    public void The_large_sign_after_a_fall_starts_the_climb_again()
    {
        using JumperPlay play = new();
        play.Fall();
        // The result needs this time to appear before its sign can be tapped.
        play.Game.Wait(2.5f);
        play.Game.Tap("LoseResult/Again");
        play.Game.Until("Climb.JumperControllerV2.CurrentState == GAMEPLAY");
        Assert.Equal("Jumper", SceneTree.Active.Name);
    }

    [Theory]
    [InlineData("quit")]
    [InlineData("back")]
    [InlineData("tap BackButton")]
    public void A_climb_that_is_broken_off_keeps_its_record(string way)
    {
        // A folder of its own, so that the second game reads just what the first one wrote.
        string data = Directory.CreateTempSubdirectory("crownlings-").FullName;
        // The block ends the first game before the next opens the same data.
        using (JumperPlay play = new(GamePlay.Start(scene: "Jumper", data: data)))
        {
            play.Follow(4);
            play.Game.Do(way);
            // Quitting leads to no other scene, so there is nothing to wait for.
            if (way != "quit") play.Game.Until("scene MainRoom", 30);
        }
        using (GamePlay.Start("Meadow", data: data)) Assert.Equal(4, Player.JumperHighScore);
        Directory.Delete(data, recursive: true);
    }

    [Fact]
    public void Whoever_taps_the_way_on_several_times_is_not_sent_off_the_platform_that_she_came_back_to()
    {
        using JumperPlay play = new();
        Player.Coins = 1000;
        play.Follow(5);
        play.Fall();
        play.Game.Wait(2.5f);
        play.Game.Do("tap 784 404"); // its price
        (int, int) place = (play.Climb.Column, play.Climb.Row);
        // Eight taps in 0.8 seconds on the same spot. The first tap has already brought her back,
        // so these reach the climb, where a tap beside her would normally make her jump.
        for (int tap = 0; tap < 8; tap++)
        {
            play.Game.Wait(0.1f);
            play.Game.Do("tap 784 404");
        }
        Assert.Equal((JumperControllerV2.JumperState.GAMEPLAY, place), (play.Climb.CurrentState, (play.Climb.Column, play.Climb.Row)));
    }

    [Fact]
    public void Who_fell_does_not_hang_in_the_air_behind_the_result_in_an_upright_window()
    {
        using JumperPlay play = new(GamePlay.Start(scene: "Jumper", size: (600, 1000)));
        play.Follow(10);
        play.Fall();
        play.Game.Wait(3);
        Assert.Equal(JumperControllerV2.JumperState.GAMEOVER, play.Climb.CurrentState);
        // A point 2.4 units above her feet is still under the lower edge of the view, so no part
        // of her figure shows behind the result.
        Assert.True(Camera.Main!.WorldToViewport(play.Climb.princess.WorldPosition + new Vector3(0, 2.4f, 0)).Y < 0);
    }

    [Fact]
    public void No_platform_vanishes_in_sight_when_she_jumps_in_an_upright_window()
    {
        using JumperPlay play = new(GamePlay.Start(scene: "Jumper", size: (600, 1000)));
        play.Follow(12);
        (JumperPlatformV2 Platform, Vector3 Place)[] seen = [.. SceneObject.FindAll<JumperPlatformV2>().Select(static platform => (platform, platform.Position)).Where(static one => Camera.Main!.WorldToViewport(one.Position).Y is > 0 and < 1)];
        // Called directly and followed by a single frame, since Jump would run to the landing and
        // hide what happens at the start.
        play.Climb.OnLeftButtonClick();
        play.Game.Step();
        // What was in view must be active and in exactly the same place one frame into the jump,
        // so none may be taken away or used again elsewhere yet.
        Assert.All(seen, static one => Assert.Equal((true, one.Place), (one.Platform.Object.Active, one.Platform.Position)));
    }

    [Fact]
    public void Arrow_keys_and_taps_beside_her_send_her_to_that_side()
    {
        using JumperPlay play = new();
        JumperControllerV2 climb = play.Climb;
        play.Game.Wait(0.5f);
        // From column 3 the first row can only be reached in column 2 or 4, and the one marked
        // correct decides which key is pressed.
        bool isLeft = climb.GetPlatform(1, 2) is { IsCorrectPath: true };
        Touches.PressKey(isLeft ? Key.LEFT : Key.RIGHT);
        play.Game.Step(3);
        Touches.ReleaseKey(isLeft ? Key.LEFT : Key.RIGHT);
        // Three frames are far less than a jump, so column and row already count when she leaves
        // the ground.
        Assert.Equal((isLeft ? 2 : 4, 1), (climb.Column, climb.Row));
        Skeleton figure = climb.skelAnim.Skeleton;
        Assert.Equal((false, !isLeft), (figure.View.IsFront, figure.IsFlipped)); // and turns there herself
        play.Game.Wait(0.6f);
        // The tap is on the inner side of her: from column 2 she goes right, from column 4 left,
        // and either way back to 3.
        play.Game.Do(isLeft ? "tap 600 300" : "tap 680 300"); // she stands further out
        play.Game.Wait(0.1f);
        Assert.Equal((3, 2), (climb.Column, climb.Row));
    }

    [Theory]
    [InlineData(6)]
    [InlineData(20)]
    public void A_tap_that_comes_before_she_falls_or_has_the_gift_leads_nowhere(int height)
    {
        using JumperPlay play = new();
        JumperControllerV2 climb = play.Climb;
        play.Follow(height - 1);
        // Below the gift the whole next row is removed, so that whichever side she jumps to she
        // must fall. At 20 the row stays and the jump brings the gift.
        if (height < climb.LevelTopRow)
            for (int column = 0; column <= 6; column++) climb.GetPlatform(climb.Row + 1, column).OrNone?.Object.DestroyNow();
        // Taps in every frame from the jump until the play is over, so that one falls into each
        // moment in between.
        while (climb.CurrentState == JumperControllerV2.JumperState.GAMEPLAY)
        {
            climb.OnLeftButtonClick();
            play.Game.Step();
        }
        // Only the first tap may count. The row is added even when nothing carries her there, so
        // height and score are one more than the jumps made before.
        Assert.Equal((height, height, false), (climb.Height, climb.Score, climb.IsJumping));
    }
}
