/*
 * Checks the list of games: which are locked and why, the bubble that announces a new one, and the
 * carousel in which a princess is chosen to come along. Open starts the main room with a given
 * number of princesses and shows the list, while Card and IsOpen read a single game's entry from
 * GamesManager. After a change in the household's gifts the tests call OpenList again before they
 * look at a lock. The choice made in the carousel is read from TempDataManager.
 */
using KamoKIDS;

namespace Tests;

public sealed class GamesListTests
{
    private static GamePlay Open(int princesses)
    {
        GamePlay play = GamePlay.Start("MainRoom");
        play.Do($"household {princesses}");
        OpenList(play);
        return play;
    }

    private static void OpenList(GamePlay play)
    {
        // Calls the manager instead of tapping the button, so it also works while the list is
        // already open.
        play.Find<GamesManager>().ShowGames();
        play.Wait(0.5f);
    }

    /// <summary>
    /// A game that is not listed makes First throw, so it cannot pass for a locked one.
    /// </summary>
    private static GameListGame Card(GamePlay play, GamesList game) => play.Find<GamesManager>().lockableGameData.First(entry => entry.game == game).gameListGame;
    /// <summary>
    /// A locked card is known by its background, which does not take taps.
    /// </summary>
    private static bool IsOpen(GamePlay play, GamesList game) => Card(play, game).background.interactable;

    /// <summary>
    /// The counter shows five minus the princesses at home: 1 leaves x4, 4 leaves x1, 5 leaves x0
    /// and the game opens.
    /// </summary>
    [Theory]
    [InlineData(1, "x4", false)]
    [InlineData(4, "x1", false)]
    [InlineData(5, "x0", true)]
    public void A_game_for_five_princesses_counts_who_is_missing_and_opens(int princesses, string counter, bool isOpen)
    {
        using GamePlay play = Open(princesses);
        Assert.Equal((counter, isOpen), (Card(play, GamesList.Y2kDressUp).princessCounterText!.Text, IsOpen(play, GamesList.Y2kDressUp)));
        // Showing the list marks an open game as seen. A locked one must stay unseen, or its
        // bubble would be lost later.
        Assert.Equal(isOpen ? 1 : 0, SavedData.GetInt("notif_Y2kDressUp", 0));
    }

    [Fact]
    public void A_bubble_points_at_a_new_game_until_it_was_seen_in_the_list()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("run add_coins 500"); // enough for an egg, which waits its turn
        play.Do("household 5");
        GamesManager games = play.Find<GamesManager>();
        play.Wait(1);
        Assert.Equal(NotificationState.Enabled, games.GamesNotification!.State);
        OpenList(play);
        // The bubble may go only if the card really came into view, so the list has to open on the
        // right tab by itself.
        Assert.True(Card(play, GamesList.Y2kDressUp).Object.ActiveInHierarchy); // on the tab that is not the first one
        play.Tap("GamesPopup/Visuals/CloseButton");
        play.Wait(0.5f);
        Assert.Equal(NotificationState.Disabled, games.GamesNotification.State);
    }

    [Fact]
    public void A_game_stays_locked_until_its_toy_is_out_of_the_gift_box()
    {
        using GamePlay play = Open(4);
        Assert.True(IsOpen(play, GamesList.MakeUpActivity));
        // A mirror still in its box closes the game again, although the number of princesses has
        // not changed.
        GiftData gift = new(0, 0, GiftboxType.MakeUpMirror, 0, 0, (int)RoomID.Main);
        GiftsDataManager.Instance.AddGift(gift);
        OpenList(play);
        Assert.False(IsOpen(play, GamesList.MakeUpActivity));
        Assert.True(Card(play, GamesList.MakeUpActivity).waitingGift!.Active);
        GiftsDataManager.Instance.RemoveGiftAndSave(gift);
        OpenList(play);
        Assert.True(IsOpen(play, GamesList.MakeUpActivity));
    }

    [Fact]
    public void Other_fingers_leave_the_choice_of_who_comes_along_as_it_is()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("household 3");
        play.Wait(0.3f);
        GamesManager games = play.Find<GamesManager>();
        play.Do("finger 2 press GamesButton"); // while it bounces in
        play.Wait(0.3f);
        // Finger 2 is still down on the button. The first request must win: the one for the
        // jumper, made right after it, may not replace the choice.
        games.ShowChoice(static popup => popup.PlayRunner()); // the first one let the egg go
        games.ShowChoice(static popup => popup.PlayJumperV2()); // and a third one the next toy's box
        play.Do("finger 2 release");
        play.Wait(1);
        // The press caught the button in the middle of its bounce, which must still end at full
        // size.
        Assert.Equal(1, play.Object("Hud/Buttons/GamesButton").Transform.LocalScale.X, 0.001f);
        List<GamesList> chosen = [];
        games.GamesPopup!.OnGameClick += chosen.Add;
        play.Tap("ChooseButton");
        play.Wait(1);
        // Comparing the whole list shows that the game was started once and that it was the
        // runner.
        Assert.Equal([GamesList.Runner], chosen);
    }

    [Fact]
    public void The_carousel_goes_round_without_an_end()
    {
        using GamePlay play = Open(3);
        play.Tap("Jumper/Card");
        play.Wait(0.5f);
        play.Tap("LeftArrow"); // from the first to the last
        play.Wait(0.5f);
        string[] names = ["baroque", "ancient greek", "chinese"];
        // One step left from princess 0 wraps round to 2. Five places share three princesses, so
        // the outer ones repeat: two to the right of 2 is 1, two to the left is 0.
        foreach ((string place, int princess) in new[] { ("Middle", 2), ("Right", 0), ("Left", 1), ("RightOuter", 1), ("LeftOuter", 0) })
            Assert.StartsWith(names[princess], play.Find<SkeletonGraphic>($"Window/{place}").Skeleton.Skin!.Name);
        play.Tap("MiddleArea"); // she herself answers, not only the button below her
        play.Wait(0.3f);
        Assert.Equal(PrincessType.chinese, TempDataManager.Instance.PrincessSelectedForActivity);
        play.Do("back"); // while she is still glad to come
        play.Wait(1);
        Assert.False(play.Find<PopupsManager>().IsBlocking);
        // Going back must also call off the start of the game, not just close the popup.
        Assert.False(GamesManager.IsGamePlayed(GamesList.Jumper));
        Assert.Equal(PrincessType.None, TempDataManager.Instance.PrincessSelectedForActivity); // or she would turn up in the next room
    }
}
