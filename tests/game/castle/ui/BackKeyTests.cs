/*
 * Opens popups in many scenes, presses the back key and checks that the player is not left
 * stranded. Enter prepares a well-filled save and goes to the scene, PressBack presses the key and
 * judges the result, and IsInReach tells whether a button would really receive a tap. The tests
 * differ in how the popup comes up: through PopupsManager, by a scripted way of taps, or by
 * playing a game to its end.
 */
using KamoKIDS;

namespace Tests;

/// <summary>Whatever is open when the back key is pressed, the player is left with something to press, or is on her way.</summary>
public sealed class BackKeyTests
{
    private static GamePlay Enter(Scenes scene)
    {
        GamePlay play = GamePlay.Start(now: new DateTimeOffset(2026, 12, 6, 10, 0, 0, TimeSpan.Zero)); // the advent calendar hangs there
        play.Do("household 6");
        SavedData.SetInt("CHRISTMAS_2023", 1);
        (ChristmasEventDataManager.Instance.IsAdventCalendarUnlocked, ChristmasEventDataManager.Instance.UnlockedChristmasGifts) = (true, [true]);
        PlayerDataManager.Instance.CompletedTeleportingTutorial = true;
        PlayerDataManager.Instance.Coins = 1000;
        play.Do($"go {scene}");
        play.Until($"scene {scene}", 30);
        play.Wait(2);
        return play;
    }

    private static void PressBack(GamePlay play, PopupController open)
    {
        // Both names are noted before the key is pressed, because the popup's scene may have been
        // left by the time they are compared or printed.
        string popup = open.Name;
        string scene = SceneTree.Active.Name;
        play.Wait(0.7f);
        // Without this check a popup that never opened would pass, since it is closed afterwards
        // too.
        Assert.True(open.IsOpen, $"{popup} is not open");
        play.Do("back");
        play.Wait(2.5f);
        // A changed scene or a running fade is enough. Otherwise the popup must have closed and at
        // least one button must be in reach.
        bool isOnHerWay = SceneTree.Active.Name != scene || SceneTransitionController.instance!.FadeActive;
        Assert.True(isOnHerWay || !open.IsOpen && SceneObject.FindAll<Button>().Any(IsInReach), $"{popup} leaves nothing to press");
    }

    private static bool IsInReach(Button button)
    {
        List<Hit> hits = [];
        // Looks at what lies frontmost at the button's middle. If a leftover panel covers it, the
        // first hit leads to another object and the button does not count. A button that is not
        // usable leaves the list empty, which gives false as well.
        if (button.IsUsable) Pointers.RaycastCanvases(Canvases.PixelsOf(button.RectTransform).Center, hits);
        return hits.Count > 0 && Pointers.Find<IPointerClick>(hits[0].Object) == button.Object;
    }

    /// <summary>
    /// The number is the least count of popups the scene must list. It keeps the loop from passing
    /// because it had nothing to go through.
    /// </summary>
    [Theory]
    [InlineData(Scenes.MainRoom, 10)]
    [InlineData(Scenes.SecondRoom, 10)]
    [InlineData(Scenes.HorseRanch, 8)]
    [InlineData(Scenes.HorseSalon, 1)]
    [InlineData(Scenes.HorseWash, 1)]
    [InlineData(Scenes.HorseDressUp, 1)]
    [InlineData(Scenes.NailActivity, 1)]
    [InlineData(Scenes.Drawing, 1)]
    [InlineData(Scenes.AvatarCustomization, 1)]
    public void Any_popup_that_a_scene_lists_gives_way_to_the_scene(Scenes scene, int atLeast)
    {
        using GamePlay play = Enter(scene);
        PopupsManager manager = PopupsManager.Instance!;
        Assert.InRange(manager.popups.Count, atLeast, 20);
        foreach (PopupKeyValue entry in manager.popups)
        {
            // The calendar is tried in MainRoom alone, even if another scene lists it.
            if (entry.popupType == Popups.AdventCalendar && scene != Scenes.MainRoom) continue;
            manager.ShowPopup(entry.popupType);
            PressBack(play, entry.popup);
            // PressBack would also accept a change of scene. Here the scene must stay, and the
            // next popup of the loop needs it too.
            Assert.Equal($"{scene}", SceneTree.Active.Name);
        }
    }

    [Theory]
    [InlineData(Scenes.MainRoom, "tap GamesButton; wait 1; tap Jumper/Card", "CharacterSelection")]
    [InlineData(Scenes.HorseRanch, "tap GamesButton; wait 1; tap ActivitiesTab; wait 1; tap Activities/HorseSalon", "HorseSelection")]
    [InlineData(Scenes.NailActivity, "tap Tattoos; wait 1.5; tap Content/butterfly; wait 1; tap Tools/HomeButton", "TakePhotoPopUp")]
    public void A_choice_on_the_way_leads_on_or_back(Scenes scene, string way, string popup)
    {
        using GamePlay play = Enter(scene);
        // The way is a small script: "; " separates the commands, which are played one after the
        // other until the popup should be open.
        foreach (string line in way.Split("; ")) play.Do(line);
        PressBack(play, play.Find<PopupController>(popup));
    }

    /// <summary>
    /// Enter would mark the teleporting tutorial as completed, so this test makes its own way to
    /// SecondRoom with that flag untouched.
    /// </summary>
    [Fact]
    public void The_shop_of_the_first_lesson_can_be_opened_again()
    {
        using GamePlay play = GamePlay.Start();
        play.Do("household 3");
        play.Do("go SecondRoom");
        play.Until("scene SecondRoom", 30);
        play.Until("object ShopButton", 15);
        play.Wait(1.5f);
        play.Tap("ShopButton");
        PressBack(play, play.Find<TutorialShop>());
    }

    /// <summary>There the buttons of the game are gone already.</summary>
    [Theory]
    [InlineData(Scenes.Jumper, 0, "LoseResult")]
    [InlineData(Scenes.Jumper, 1000, "ContinuePopup")]
    [InlineData(Scenes.Jumper, 20, "WinResult")]
    [InlineData(Scenes.PortalJumper, 0, "LoseResult")]
    [InlineData(Scenes.Runner, 0, "LoseResult")]
    [InlineData(Scenes.Runner, 1000, "ContinuePopup")]
    public void The_end_of_a_game_leads_home_or_to_its_result(Scenes scene, int coins, string popup)
    {
        using GamePlay play = Enter(scene);
        // Replaces the 1000 coins given by Enter. The balance decides what follows a fall: with 0
        // the game is lost at once, with 1000 the player is first offered to continue.
        PlayerDataManager.Instance.Coins = coins;
        if (scene == Scenes.Runner)
        {
            RunnerPlay run = new(play);
            // After a single jump the runner is left alone until the run ends by itself.
            run.Jump();
            while (run.Run.CurrentRunnerState == RunnerState.InGameplay) play.Step();
        }
        else
        {
            JumperPlay climb = new(play);
            // The expected popup also chooses how to play: a win has to be climbed for, the other
            // endings come from falling.
            if (popup == "WinResult") climb.Follow(30);
            else climb.Fall();
        }
        play.Until($"object {popup}", 10);
        PressBack(play, play.Find<PopupController>(popup));
        // Back on a result must lead home. On ContinuePopup it leads to the result, for which the
        // check in PressBack is enough.
        if (popup != "ContinuePopup") play.Until("scene MainRoom", 30);
    }
}
