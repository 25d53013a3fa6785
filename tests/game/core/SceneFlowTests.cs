/*
 * Plays the ways between scenes as a child would, by taps, the back key, links and direct calls to
 * SceneTransitionController. A test starts a game in some scene, asks for a change, and lets game
 * time run until the wanted scene is there or the limit is passed. Further tests look at the
 * loading cover's timing, at memory held after a change, and at bundles or scenes that fail. In
 * those failures the child has to end up in a scene that works.
 */
using System.Runtime.CompilerServices;
using KamoKIDS.AssetDeliveryPackage;

namespace Tests;

public sealed class SceneFlowTests
{
    /// <summary>
    /// Length of one frame at 60 a second. The cover's times are compared to within two of these,
    /// as a change can be noticed no sooner than at the next step.
    /// </summary>
    private const float FRAME = 1f / 60;

    [Fact]
    public void A_child_comes_from_the_logo_into_the_main_room_and_out_again()
    {
        using GamePlay play = GamePlay.Start();
        Loader loader = play.Find<Loader>();
        while (!loader.progressBarHolder.Active) play.Step();
        double logoEnded = Clock.GameTime;
        play.Do("until scene IntroScene within 2");
        Assert.InRange(Clock.GameTime - logoEnded, 0.9, 1.25); // all but the bar's own second was done while the logo danced
        play.Tap("PlayButton");
        play.Do("until scene MainRoom within 5");
        string[] told = [.. play.Messages.Select(static line => line.Text)];
        // IndexOf gives -1 for a line that is missing, which the lower bound of 0 catches. The
        // main room must have begun to load before the title scene was complete.
        Assert.InRange(Array.IndexOf(told, "Started loading scene MainRoom from None"), 0, Array.IndexOf(told, "Scene IntroScene loading complete"));
        Assert.True(TempDataManager.Instance.TutorialMode);

        play.Do("back");
        play.Wait(0.5f);
        // Pressed half a second into the change, this must neither start another nor be kept for
        // the title, where the back key leads out of the game.
        play.Do("back"); // on the way already
        play.Do("until scene IntroScene within 5");
        play.Do("back");
        play.Tap("PlayButton"); // too late
        Assert.True(KamoKIDS.Subscription.SubscriptionRoot.IsOpen);
        play.Wait(2);
        Assert.True(GameLoop.IsQuitting);
    }

    [Theory, InlineData("back", "IntroScene"), InlineData("link gamehostdl://mylink?sceneName=HorseRanch", "HorseRanch")]
    public void Who_leaves_in_the_last_second_of_the_logo_is_not_taken_at_their_word_later(string line, string expected)
    {
        using GamePlay play = GamePlay.Start();
        Loader loader = play.Find<Loader>();
        while (loader.progressBar.Value < 0.8f) play.Step();
        play.Do(line);
        play.Do($"until scene {expected} within 6");
        // A change asked for now must still be carried out. This shows that leaving during the
        // logo left behind neither a lock nor an old wish.
        SceneTransitionController.instance.ChangeScene(Scenes.MainRoom);
        play.Do("until scene MainRoom within 6");
    }

    [Theory]
    [InlineData(Scenes.HorseSalon, Scenes.HorseRanch)]
    [InlineData(Scenes.HorseRanch, Scenes.MainRoom)]
    [InlineData(Scenes.DressUp, Scenes.MainRoom)]
    [InlineData(Scenes.Jumper, Scenes.MainRoom)]
    [InlineData(Scenes.Jumper, Scenes.HorseRanch, RoomID.HorseRanch)]
    public void The_back_key_saves_and_then_leads_back(Scenes from, Scenes to, RoomID cameFrom = RoomID.Main)
    {
        using GamePlay play = GamePlay.Start(scene: from.ToString());
        // The room visited last decides where the Jumper leads back to. The salon leads to the
        // ranch even though Main is set here.
        TempDataManager.Instance.RecentlyVisitedRoom = cameFrom;
        string left = "";
        // Notes which scene is active at the moment of the call. If it came after the change, the
        // name would be that of the next scene and there would be nothing left to save.
        SceneTransitionController.instance.OnLeavingByBackKey.Add(() => left = SceneTree.Active.Name);
        play.Do("back");
        play.Do($"until scene {to} within 5");
        Assert.Equal(from.ToString(), left);
    }

    [Fact]
    public void Every_scene_appears_uncovered_and_every_tab_of_the_console_opens_over_it()
    {
        using GamePlay play = GamePlay.Start(scene: nameof(Scenes.IntroScene));
        // The console is opened once, before the loop, and must stay usable through the scene
        // changes that follow.
        play.Do("console");
        play.Tap("Console/Menu");
        foreach (Scenes scene in Enum.GetValues<Scenes>().Where(static scene => scene > Scenes.KamoKIDSIntro && scene != Scenes.LoadingScene))
        {
            SceneTransitionController.instance.ChangeScene(scene);
            play.Do($"until scene {scene} within 6");
            foreach (KamoKIDS.ConsoleButton tab in play.Object("Navigation/Buttons").GetComponentsInChildren<KamoKIDS.ConsoleButton>())
            {
                tab.GetComponent<Button>()!.Click();
                // A few frames for the tab to be built and shown before it is looked for.
                play.Step(3);
                Assert.True(play.Object("Tab-" + tab.ButtonText).Active);
            }
        }
        Assert.DoesNotContain(play.Messages, static line => line.Level >= LogLevel.Error);
    }

    [Theory]
    [InlineData(0.5f)] // while the cover closes
    [InlineData(1.05f)] // while the next scene loads
    public void Of_two_ways_out_the_first_counts(float between)
    {
        using GamePlay play = GamePlay.Start(scene: nameof(Scenes.IntroScene));
        SceneTransitionController.instance.ChangeScene(Scenes.Drawing);
        play.Wait(between);
        SceneTransitionController.instance.ChangeScene(Scenes.NailActivity);
        play.Do("until scene Drawing within 6");
        // A second change that was merely put off would begin after the arrival, so the test waits
        // to see that none does.
        play.Wait(3);
        Assert.Equal(nameof(Scenes.Drawing), SceneTree.Active.Name);
        SceneTransitionController.instance.ChangeScene(Scenes.MainRoom);
        play.Do("until scene MainRoom within 6");
        Assert.False(KamoKIDS.Subscription.SubscriptionRoot.IsOpen); // the title's menu
    }

    [Theory]
    [InlineData(0f)]
    [InlineData(0.15f)] // as the back key does
    public void The_cover_closes_in_a_second_and_its_text_comes_shortly_before(float delay)
    {
        using GamePlay play = GamePlay.Start(scene: nameof(Scenes.IntroScene));
        SceneTransitionController transition = SceneTransitionController.instance;
        SceneObject thing = new("Thing"), keeper = new("Keeper");
        keeper.SurviveScenes();
        // One tween belongs to an object of the scene and one to an object that outlives scenes.
        // Closing the cover must stop the first, whose object is about to go, and leave the second
        // running.
        Tween ofScene = Tween.X(thing.Transform, 5, 9), lasting = Tween.X(keeper.Transform, 5, 9);
        int shown = 0;
        transition.OnScreenShown += () => shown++;
        double begun = Clock.GameTime;
        transition.ShowLoadingScreen(true, delay, Scenes.None);
        Assert.Equal((false, true), (ofScene.IsRunning, lasting.IsRunning));

        play.Until("Greeting/Text.Image.Alpha > 0");
        // The text begins 0.84 seconds after the delay, and the screen counts as covered at one
        // second: with a delay of 0.15 that is 0.99 and 1.15.
        Assert.Equal(delay + 0.84, Clock.GameTime - begun, 2 * FRAME);
        Assert.False(transition.loadingDotsAnimator.Enabled && shown > 0);
        while (shown == 0) play.Step();
        Assert.Equal(delay + 1, Clock.GameTime - begun, 2 * FRAME);
        play.Wait(1);
        // A second of waiting would reveal a repeated call; listeners must hear of the covered
        // screen once.
        Assert.Equal(1, shown);
        // A very wide window is the hard case, as the hole in the mask has to reach across all of
        // it.
        play.Do("resize 1900x534");
        Assert.InRange(Screen.Width, 0, 0.67f * WidthOf("Hole")); // further out are the mask's edges

        transition.HideLoadingScreen(0.5f, false);
        // The cover must still be there after 1.4 seconds and be gone at 1.6: the half second of
        // delay and then about one of opening. Touches must get through again by then.
        play.Wait(1.4f);
        Assert.True(transition.FadeActive);
        play.Wait(0.2f);
        Assert.Equal((false, false), (transition.FadeActive, transition.RaycastBlock.isHit));

        float WidthOf(string name)
        {
            RectTransform place = (RectTransform)play.Object(name).Transform;
            // TransformNormal applies scale and rotation but not the position, so the result is a
            // width and not a point.
            return Vector3.TransformNormal(new Vector3(place.Rect.Width, 0, 0), place.World).X;
        }
    }

    [Fact]
    public void The_runner_brings_its_bundle_each_time_and_the_jumper_once()
    {
        using GamePlay play = GamePlay.Start(scene: nameof(Scenes.MainRoom));
        // The count at the end reads the delivery's log lines, which have to be switched on for
        // it.
        AssetDelivery.LoggingEnabled = true;
        foreach (Scenes game in (Scenes[])[Scenes.Runner, Scenes.Jumper, Scenes.Runner, Scenes.Jumper])
        {
            SceneTransitionController.instance.ChangeScene(game, Scenes.MainRoom);
            play.Do($"until scene {game} within 6");
            SceneTransitionController.instance.ChangeScene(Scenes.MainRoom); // as by the back key
            play.Do("until scene MainRoom within 6");
        }
        // Both games are visited twice. The runner's bundle is fetched on both visits, and the
        // jumper's is kept after the first.
        Assert.Equal((2, 1), (Brought("runner"), Brought("jumpernormal")));

        int Brought(string bundle) => play.Messages.Count(line => line.Text.EndsWith($"GetAssetBundle, {bundle}"));
    }

    [Fact]
    public void Nothing_holds_a_scene_and_its_pictures_once_the_next_one_is_there()
    {
        using GamePlay play = GamePlay.Start(scene: nameof(Scenes.MainRoom));
        List<(string Name, WeakReference Root)> left = [];
        foreach (Scenes scene in Enum.GetValues<Scenes>().Where(static scene => scene > Scenes.KamoKIDSIntro && scene != Scenes.LoadingScene))
        {
            Remember();
            play.Do($"go {scene}");
            play.Do($"until scene {scene} within 10");
            GC.Collect();
            // The list keeps growing, so roots of all scenes left so far are looked at again.
            // Comparing names makes a failure say which object is still held.
            Assert.Empty(left.Where(static one => one.Root.IsAlive).Select(static one => one.Name));
        }

        // Kept out of line so that no reference to a root lingers in the test's own stack frame,
        // where it would keep the object alive through the collection.
        [MethodImpl(MethodImplOptions.NoInlining)]
        void Remember()
        {
            for (int i = 0; i < SceneTree.Active.RootCount; i++) left.Add(($"{SceneTree.Active.Name}/{SceneTree.Active.Root(i).Name}", new WeakReference(SceneTree.Active.Root(i))));
        }
    }

    [Theory, InlineData(Scenes.DressUp, Scenes.MainRoom), InlineData(Scenes.Runner, Scenes.MainRoom), InlineData(Scenes.MainRoom, Scenes.IntroScene)]
    public void A_scene_that_fails_as_it_starts_leaves_nobody_behind_the_cover(Scenes failing, Scenes expected)
    {
        using GamePlay play = GamePlay.Start(scene: nameof(Scenes.NailActivity));
        SceneLoader.Loaded += (scene, _) =>
        {
            // Spares the scene the child is led back to. Without this, a fallback to MainRoom
            // would be broken by the room's line below as well.
            if (scene.Name != failing.ToString()) return;
            if (SceneObject.FindFirst<DressUpController>() is { } wardrobe) wardrobe.fade = null!;
            if (SceneObject.FindFirst<RunnerController>() is { } run) run.runnerUIController = null!;
            if (SceneObject.FindFirst<RoomBase>() is { } room) room.gameParent = null!;
        };
        SceneTransitionController.instance.ChangeScene(failing);
        // The usual way out is the main room; when that is the one that fails, it is the title.
        play.Do($"until scene {expected} within 15");
        Assert.Contains(play.Messages, line => line.Text == $"{failing} could not start");
    }

    [Fact]
    public void Where_a_bundle_does_not_come_the_child_can_try_again_or_go_back()
    {
        using GamePlay play = GamePlay.Start(scene: nameof(Scenes.DressUp));
        play.Do("packs withhold horseranch");
        SceneTransitionController.instance.ChangeScene(Scenes.HorseRanch);
        TryAgainInVainAndGoBack(play);

        play.Do("packs deliver");
        // The bundle now comes, but slowly. The earlier refusal must not be remembered, and the
        // longer way must not count as a failure.
        play.Do("packs take 3");
        SceneTransitionController.instance.ChangeScene(Scenes.HorseRanch);
        play.Do("until scene HorseRanch within 8");
    }

    [Fact]
    public void From_a_damaged_bundle_the_child_finds_back()
    {
        string content = Directory.CreateTempSubdirectory("crownlings-content-").FullName;
        try
        {
            string bundles = Directory.CreateDirectory(Path.Combine(content, Bundle.FOLDER)).FullName, damaged = Path.Combine(bundles, "horseranch" + Bundle.ENDING);
            // An empty game, started so that Assets.Folder can be read while it runs.
            using (GamePlay.Start(begin: static () => { }))
            {
                // All but the bundles is linked to save copying. The bundles are real copies
                // because one is cut short below, and through a link the cut would reach the
                // game's own file.
                foreach (string entry in Directory.EnumerateFileSystemEntries(Assets.Folder).Where(static entry => Path.GetFileName(entry) != Bundle.FOLDER))
                    File.CreateSymbolicLink(Path.Combine(content, Path.GetFileName(entry)), entry);
                foreach (string bundle in Directory.EnumerateFiles(Path.Combine(Assets.Folder, Bundle.FOLDER)))
                    File.Copy(bundle, Path.Combine(bundles, Path.GetFileName(bundle)));
            }
            using (FileStream file = File.OpenWrite(damaged)) file.SetLength(file.Length / 2);

            using GamePlay play = GamePlay.Start(scene: nameof(Scenes.DressUp), content: content);
            SceneTransitionController.instance.ChangeScene(Scenes.HorseRanch);
            TryAgainInVainAndGoBack(play);
            play.Until("gone WayBack");
            // The failed change must be over entirely; left marked as in progress, it could stand
            // in the way of the next one.
            Assert.False(SceneTransitionController.instance.SceneLoadInProgress);
        }
        finally { Directory.Delete(content, recursive: true); }
    }

    /// <summary>
    /// Expects a change that cannot succeed to be under way from DressUp, since that is where the
    /// way back must lead.
    /// </summary>
    private static void TryAgainInVainAndGoBack(GamePlay play)
    {
        play.Until("object TryAgain");
        play.Tap("TryAgain");
        // Waiting for the button to go shows that the tap began a new attempt, so the WayBack
        // found next belongs to its failure.
        play.Until("gone TryAgain");
        play.Until("object WayBack");
        play.Tap("WayBack");
        play.Do("until scene DressUp within 5");
    }
}
