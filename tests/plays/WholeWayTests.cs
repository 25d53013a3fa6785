/*
 * Plays the whole game as a child would, in one test day by day until every princess is grown, in
 * the other three rounds through all activities. In the first, each pass of the inner loop does
 * one thing: the helpers are tried in order, and each returns false at once if it has nothing to
 * do, so that the next gets its turn. A visit ends when all of them decline. Helpers that leave
 * the room come back through GoHome, because the next pass looks for its objects in MainRoom.
 */
using static Tests.NewPlayer;

namespace Tests;

/// <summary>From the first egg to the last princess, through every game that brings one.</summary>
public sealed class WholeWayTests
{
    /// <summary>
    /// Both excepted values are members of the enum but nobody who could grow up, and would keep
    /// the list of the missing from ever getting empty.
    /// </summary>
    private static readonly PrincessType[] everybody = [.. Enum.GetValues<PrincessType>().Except([PrincessType.None, PrincessType.TEMPORARY_EMPTY])];

    private static PrincessDataManager Household => PrincessDataManager.Instance;
    private static PlayerDataManager Player => PlayerDataManager.Instance;

    [Fact]
    public void A_child_who_tries_everything_has_all_princesses_within_three_weeks()
    {
        using NewPlayer player = new() { FramesPerSecond = 30 };
        PrincessType[] missing = everybody;
        // Stops on the first day that leaves nobody missing. Otherwise 21 visits are made and the
        // assertion below names who is left.
        for (int day = 0; day < 21 && missing.Length > 0; day++)
        {
            player.Visit(play =>
            {
                // The second of waiting comes after each pass, before the room is looked at again.
                for (bool isBusy = true; isBusy; play.Wait(1))
                {
                    if (!IsQuiet(play)) MakeAvatar(play); // the room leads there by itself
                    // The chain stops at the first true, so at most one activity is done in a
                    // pass. While there is no adult yet, the count keeps the loop waiting without
                    // trying the activities behind it.
                    isBusy = DoNext(play) || Household.GetPrincessesCount(PrincessLifeType.Adult) == 0 || OpenChest(play) || Match(play) || FindStars(play) || Climb(play) || RunForEgg(play);
                }
                // Only adults count, so a princess who is still a baby stays on the list for the
                // next day.
                missing = [.. everybody.Where(static one => !Household.PrincessExists(one, PrincessLifeType.Adult))];
            });
            player.Now += TimeSpan.FromDays(1);
        }
        Assert.Empty(missing);
    }

    /// <summary>What one activity leaves behind is met in the next one, or at home.</summary>
    [Fact]
    public void A_round_through_every_activity_leaves_the_household_as_it_was()
    {
        using GamePlay play = GamePlay.Start("MainRoom", framesPerSecond: 30, now: new DateTimeOffset(2031, 5, 1, 10, 0, 0, TimeSpan.Zero));
        play.Do("household 10");
        play.Do("toys 99");
        const PrincessType star = PrincessType.fire;
        Player.Coins = 500;
        Player.IsFirstHorseRanchEquipCompleted = true; // nobody moves to the ranch any more
        Player.SetPrincessClothing(star, new() { [ClothType.Hat] = "Hat1" }, true);
        // The first round sets the measure and the two after it must match it, so a change that
        // only the first round makes goes unnoticed, while anything that piles up is found.
        string? before = null;
        for (int round = 0; round < 3; round++)
        {
            foreach (Scenes activity in Enum.GetValues<Scenes>().Where(static scene => scene is not (Scenes.None or Scenes.KamoKIDSIntro or Scenes.IntroScene or Scenes.LoadingScene or Scenes.MainRoom)))
            {
                TempDataManager.Instance.PrincessSelectedForActivity = star;
                play.Do($"go {activity}");
                play.Until($"scene {activity}", 30);
                play.Wait(1);
                play.Do("back");
                // Back leads from these four to the ranch and not to the room, so they need GoHome
                // as a second step. HorseRanch itself is not among them, as back leads from it
                // straight to the room.
                bool isOnRanch = activity is Scenes.HorseWash or Scenes.HorseSalon or Scenes.HorseDressUp or Scenes.HorseRanchPrincessDressUp;
                play.Until($"scene {(isOnRanch ? Scenes.HorseRanch : Scenes.MainRoom)}", 30);
                if (isOnRanch) GoHome(play);
            }
            play.Wait(3);
            RoomBase room = RoomBase.Instance;
            // Comparing rounds cannot show a loss that is the same in each of them, hence these
            // fixed bounds.
            Assert.InRange(room.PrincessesManager.SpawnedPrincessCount, 6, 10);
            // One text holds the whole state, so a failure shows which line differs. Coins stand
            // beside what the bar shows, so a bar that falls behind the purse is seen too.
            string now = $"""
                coins {Player.Coins}, shown {room.UiManager.CoinsBar.text.Text}
                wears a hat: {DressUpTests.Shows(star, "Hat1")}, of {Player.GetPrincessClothing(star).Count} things
                here: {room.PrincessesManager.SpawnedPrincessCount}, in view {room.GameCamera.size}
                music of an activity {MusicController.Instance!.sourceMusic.IsPlaying}, loud {AudioMixer.Main.ListenerVolume}, time {Clock.TimeScale}
                buttons {SceneObject.FindAll<Button>().Count(static button => button.Object.ActiveInHierarchy)}, lasting objects {SceneTree.Lasting.RootCount}
                """;
            before ??= now;
            Assert.Equal(before, now);
        }
    }

    /// <summary>Waits until nothing leads the player's eyes any more.</summary>
    /// <returns>False if that led out of the room.</returns>
    private static bool IsQuiet(GamePlay play)
    {
        // Looks again after every frame and ends without a result once the room is gone or
        // destroyed. The limit of 60 seconds of game time turns an endless wait into a failure.
        for (float end = Clock.GameTime + 60; RoomBase.Current is { IsDestroyed: false } room; play.Step())
        {
            if (RoomBase.IsWatched && !room.CameraMovement.IsLed && !room.giftsManager!.IsGiving) return true;
            Assert.True(Clock.GameTime < end, "The player is not let go");
        }
        return false;
    }

    private static bool OpenChest(GamePlay play)
    {
        if (SceneObject.FindFirst<PortalBox>() is not { IsUnlocked: true } box) return false;
        // The tap below goes to a place on the screen, so the box has to be in view first, and the
        // two steps let the camera's move take effect.
        RoomBase.Instance.SetCameraX(box.Position.X, clamp: true);
        play.Step(2);
        play.Tap("PortalBox/Body");
        play.Until("gone PortalBox");
        return true;
    }

    /// <summary>Does what the machine's bubble shows.</summary>
    private static bool Match(GamePlay play)
    {
        if (SceneObject.FindFirst<Machine>() is not { } machine) return false;
        machine.BeginMatching(); // without a pair, it asks the bubble
        play.Wait(1);
        // False unless the bubble is a hint with a recipe, which passes the turn to the next
        // activity.
        if (machine.MatchingHint is not { PopupType: PopupType.Hint, CurrentlyShownHint: { } recipe }) return false;
        // Both places are clicked once a second until the machine reports the right result. If 120
        // seconds of game time do not bring it, the message names what could not be made.
        for (float end = Clock.GameTime + 120; machine.Result != MachineResults.Correct; play.Wait(1)) // they may be busy
        {
            Assert.True(Clock.GameTime < end, $"{recipe.ResultType} cannot be made");
            machine.FirstPrincessClick();
            machine.SecondPrincessClick();
        }
        // Now the pair is right, so this call starts the matching itself.
        machine.BeginMatching();
        play.Wait(8);
        return true;
    }

    /// <summary>
    /// A star that lies in the room goes first. Only without one is the drawing scene visited, and
    /// there the first picture with an active star is opened, so each call takes one star.
    /// </summary>
    private static bool FindStars(GamePlay play)
    {
        if (SceneObject.FindFirst<CollectableStar>() is { } star) star.OnTouch(null!);
        else if (Player.AvailableDrawingStars.Count > 0)
        {
            play.Do("go Drawing");
            play.Until("scene Drawing", 30);
            play.Wait(2);
            play.Tap(SceneObject.FindAll<DrawingSelectButton>().First(static picture => picture.Star.Object.Active).Object.Path);
            play.Wait(1);
            play.Tap("FoundStar/Star");
            play.Wait(1);
            GoHome(play);
        }
        else return false;
        play.Wait(1);
        return true;
    }

    private static bool Climb(GamePlay play)
    {
        if (Player.PortalState is not (PortalStates.SpawnEgg or PortalStates.SpawnStar)) return false;
        play.Do("go PortalJumper");
        play.Until("scene PortalJumper", 30);
        new JumperPlay(play).Follow(100);
        play.Wait(2);
        GoHome(play);
        return true;
    }

    /// <summary>Until the next egg is won, which comes out in the room.</summary>
    private static bool RunForEgg(GamePlay play)
    {
        // With no princess left, FirstOrDefault gives an empty pair whose Value is null, so the
        // pattern fails and the answer is false. Here any stage of life counts as existing, not
        // only adults.
        if (Player.EggRewardPrincessesData.FirstOrDefault(static one => !Household.PrincessExists(one.Key)) is not { Value: { } egg }) return false;
        // Stops as soon as the egg is unlocked. Eight runs must be enough, or the assertion below
        // fails.
        for (int run = 0; run < 8 && !egg.IsEggUnlocked; run++)
        {
            RunnerPlay runner = new(play);
            runner.Enter();
            runner.Finish();
            play.Wait(2);
            GoHome(play);
        }
        Assert.True(egg.IsEggUnlocked);
        return true;
    }

    /// <summary>
    /// The number of taps the egg needs is not fixed here: it is tapped every 0.3 seconds until the
    /// glass is inactive, and only then is the way home awaited.
    /// </summary>
    private static void MakeAvatar(GamePlay play)
    {
        play.Until("scene AvatarCustomization", 30);
        play.Wait(1);
        while (play.Object("GlassEgg").Active)
        {
            play.Tap("EggTap");
            play.Wait(0.3f);
        }
        play.Until("object HomeButton");
        GoHome(play);
    }

    private static void GoHome(GamePlay play)
    {
        play.Do("go MainRoom");
        play.Until("scene MainRoom", 30);
        play.Wait(1);
    }
}
