/*
 * Plays the game through moments of a player's life and checks which mini games are open by then
 * and that each leads back to the room. Play runs one script after another on the same data
 * folder, each in a game of its own, and hands back a last running game to test on. The test then
 * starts every open game from its card in the popup. Whoever was chosen for it must be in the
 * camera's view afterwards, which AssertSeen checks.
 */
using KamoKIDS;

namespace Tests;

/// <summary>Games as players have them after minutes, days and weeks: the plays in <c>moments</c> make them, from nothing or from one another.</summary>
public sealed class MomentsOfPlayTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new object of this class for each row of Moments, so no row sees the progress
    /// of another.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("crownlings-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>
    /// The returned game is still running and belongs to the caller, who must dispose it before
    /// Dispose deletes the folder.
    /// </summary>
    private GamePlay Play(string[] moments)
    {
        DateTimeOffset now = new(2031, 5, 1, 10, 0, 0, TimeSpan.Zero);
        foreach (string moment in moments)
        {
            using GamePlay play = GamePlay.Start("MainRoom", data: folder, now: now);
            play.DoFile($"moments/{moment}");
            // The next game gets this progress only through the folder, so it is written before
            // the using ends this game.
            SavedData.Save();
            // Read from the game's clock, so time that passed within the moment counts: one that
            // ends at 10:25 lets the next begin at 10:35.
            now = Clock.Now.AddMinutes(10);
        }
        return GamePlay.Start("MainRoom", data: folder, now: now);
    }

    /// <summary>
    /// Each list spreads the one before it, giving 3, 6, 10 and 11 games, so their order here
    /// matters: static fields are set from top to bottom.
    /// </summary>
    private static readonly GamesList[] first = [GamesList.Jumper, GamesList.JumperPortal, GamesList.HorseRanch],
        three = [.. first, GamesList.Drawing, GamesList.Runner, GamesList.DressUpActivity],
        ten = [.. three, GamesList.MakeUpActivity, GamesList.NailActivity, GamesList.Y2kDressUp, GamesList.EatingActivity],
        all = [.. ten, GamesList.AvatarActivity];

    public static TheoryData<string[], GamesList[]> Moments => new() { { ["new"], first }, { ["new", "three"], three }, { ["ten"], ten }, { ["all"], all } };

    [Theory]
    [MemberData(nameof(Moments))]
    public void Every_game_that_is_open_by_then_starts_and_leads_back_to_the_princess(string[] moments, GamesList[] open)
    {
        using GamePlay play = Play(moments);
        play.Tap("GamesButton");
        play.Wait(1);
        // Both sides are sorted, so only the set counts: a game that opens too early fails as well
        // as one that is missing.
        Assert.Equal(open.Order(), play.Find<GamesManager>().lockableGameData.Where(static entry => entry.gameListGame.background.interactable).Select(static entry => entry.game).Order());
        play.Tap("GamesPopup/Visuals/CloseButton");
        foreach (GamesList game in open)
        {
            play.Wait(1);
            play.Tap("GamesButton");
            play.Wait(1);
            GameListGame card = play.Find<GamesManager>().lockableGameData.First(entry => entry.game == game).gameListGame;
            // A card on a hidden tab is inactive. The tab's button is named after the card's
            // parent, with "Tab" at the end.
            if (!card.Object.ActiveInHierarchy) play.Tap($"{card.Transform.Parent!.Object.Name}Tab");
            play.Wait(0.2f);
            play.Tap($"{card.Name}/Card");
            play.Wait(1);
            PrincessType chosen = PrincessType.None;
            if (play.Find<GamesPopup>("GamesPopup").characterSelectionUI.IsOpen)
            {
                if (play.Object("CharacterSelection/LeftArrow").ActiveInHierarchy) play.Tap("CharacterSelection/LeftArrow"); // to whoever came last
                play.Wait(0.5f);
                play.Tap("ChooseButton");
                chosen = TempDataManager.Instance.PrincessSelectedForActivity;
                play.Wait(1);
            }
            if (game is GamesList.JumperPortal or GamesList.EatingActivity) // both lie in the room
            {
                play.Wait(3);
                AssertSeen(play, game == GamesList.JumperPortal ? "PortalBox" : $"princess_{chosen}", game);
                if (game == GamesList.EatingActivity)
                {
                    play.Until("object ActivityUI/ExitButton", 10); // the table comes first
                    play.Tap("ExitButton");
                }
                play.Wait(1);
                continue;
            }
            Assert.True(GamesManager.IsGamePlayed(game));
            play.Until("gone GamesMenu", 30);
            play.Until($"scene {GamesManager.gamesScenes[game]}", 30);
            play.Wait(2);
            play.Do("back");
            play.Until("scene MainRoom", 30);
            if (chosen != PrincessType.None) AssertSeen(play, $"princess_{chosen}", game);
        }
    }

    /// <summary>
    /// The message is built on each call, even if the check holds, so its lookups must bear a
    /// missing component or toy.
    /// </summary>
    private static void AssertSeen(GamePlay play, string thing, GamesList game) =>
        Assert.True(RoomBase.Instance.ObjIsInCameraArea(play.Object(thing)), $"{thing} is out of sight after {game}: {play.Object(thing).GetComponent<PrincessBehaviour>().OrNone?.State} in {RoomBase.Instance.GameParent.GetComponentsInChildren<ToyBase>().FirstOrDefault(toy => toy.Princess.IsAlive && toy.Princess.Object.Name == thing).OrNone?.Name}");
}
