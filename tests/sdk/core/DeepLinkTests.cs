/*
 * Checks what deep links do: call a method of a registered controller, or lead to a scene named in
 * sceneName. The first test sets up a DeepLinkingManager with a one-route configuration and
 * registers Doorbell, whose list shows whether and with what it was called. The others start the
 * whole game, send links as "link" commands at chosen moments and wait for the scene. Log messages
 * that begin with "Started loading scene" show which scenes were really loaded.
 */
using KamoKIDS.DeepLinking;

namespace Tests;

public sealed class DeepLinkTests
{
    public enum Colour { Red, Blue }

    [DLController("mylink")]
    private sealed class Doorbell(List<string> heard)
    {
        /// <summary>
        /// Arguments are matched to the query by name. What is missing or unreadable gets its
        /// default, so "count=abc" alone prints 0, no ids, Red and no name.
        /// </summary>
        [DLRoute("door/")]
        private void Ring(int count, int[]? ids, Colour colour, string? who) => heard.Add($"{count} {string.Join('+', ids ?? [])} {colour} {who}");
    }

    /// <summary>
    /// In the first link the case of the host does not matter, "1;2;3" becomes an array, and %20
    /// turns into a space while "+" stays. An expected null means that nothing is called, as with
    /// count given twice.
    /// </summary>
    [Theory]
    [InlineData("gamehostdl://MyLink/door?count=3&ids=1;2;3&colour=Blue&who=A%20b+c", "3 1+2+3 Blue A b+c")]
    [InlineData("gamehostdl://mylink/door/?count=abc", "0  Red ")]
    [InlineData("gamehostdl://mylink/door?count=1&count=2", null)]
    [InlineData("gamehostdl://mylink/window?count=1", null)]
    [InlineData("otherdl://mylink/door", null)]
    [InlineData("no link", null)]
    public void A_link_calls_the_method_that_answers_it(string link, string? expected)
    {
        List<string> heard = [];
        using GamePlay play = GamePlay.Start(begin: () =>
        {
            // The order counts: the manager gets its configuration while its object is a draft, is
            // then placed by SetParent, and takes the controller last.
            SceneObject manager = SceneObject.Draft("Links");
            manager.AddComponent<DeepLinkingManager>().deep_link_config = new DeepLinkConfigObject
            {
                platform_deep_link_data = [new PlatformDeepLinkData { platform = "android", deep_links = [new DeepLinkData { authority = "mylink", route = "/door" }] }],
            };
            manager.Transform.SetParent(null);
            DeepLinkingManager.instance!.RegisterController(new Doorbell(heard));
        });
        play.Do($"link \"{link}\"");
        Assert.Equal(expected is null ? [] : [expected], heard);
    }

    /// <summary>
    /// LoadingScene is not on the list, so that link changes nothing and the usual start goes on to
    /// IntroScene.
    /// </summary>
    [Theory]
    [InlineData("MainRoom", "MainRoom")]
    [InlineData("LoadingScene", "IntroScene")]
    public void A_link_leads_only_to_scenes_on_the_list(string wanted, string expected)
    {
        using GamePlay play = GamePlay.Start();
        play.Do($"link gamehostdl://mylink?sceneName={wanted}");
        play.Do($"until scene {expected} within 20");
    }

    [Fact]
    public void A_link_closes_the_titles_menu_and_leaves_a_room_as_the_back_key_does()
    {
        using GamePlay play = GamePlay.Start(scene: "IntroScene");
        play.Until("object SubscriptionRoot");
        play.Do("link gamehostdl://mylink?sceneName=MainRoom");
        play.Until("scene MainRoom", within: 20);
        Assert.False(KamoKIDS.Subscription.SubscriptionRoot.IsOpen);
        play.Do("household 1");
        play.Wait(2);
        PrincessBehaviour princess = play.Find<PrincessBehaviour>();
        // She is moved so that the saved place cannot be mistaken for the one where she began.
        princess.Position += new Vector3(5, 0, 0);
        Vector3 place = default;
        play.Do("link gamehostdl://mylink?sceneName=HorseRanch");
        // Her position is noted in each frame while she lives, because it is needed after her
        // scene has gone.
        while (princess.IsAlive)
        {
            place = princess.Position;
            play.Step();
        }
        Assert.True(PrincessDataManager.Instance.TryGetSavedPrincessPosition(princess.PrincessType, out Vector3 saved));
        Assert.Equal(place.X, saved.X, 2f); // she walks on for a moment behind the cover
    }

    [Fact]
    public void A_link_that_is_clicked_again_while_its_scene_comes_opens_it_once()
    {
        using GamePlay play = GamePlay.Start();
        play.Do("link gamehostdl://mylink?sceneName=MainRoom");
        play.Wait(2);
        play.Do("link gamehostdl://mylink?sceneName=HorseRanch"); // a slip
        play.Do("link gamehostdl://mylink?sceneName=MainRoom");
        play.Until("scene MainRoom", within: 20);
        play.Wait(2);
        // One load in all: the link to HorseRanch starts none, and the repeated link to MainRoom
        // does not start a second.
        Assert.Single(play.Messages, static line => line.Text.StartsWith("Started loading scene", StringComparison.Ordinal));
    }

    [Fact]
    public void Of_two_links_that_are_clicked_before_the_screen_is_covered_the_last_one_counts()
    {
        using GamePlay play = GamePlay.Start(scene: "IntroScene");
        play.Do("link gamehostdl://mylink?sceneName=HorseRanch");
        // After 0.2 seconds the screen is not yet covered, so the second link can still replace
        // the first before HorseRanch begins to load.
        play.Wait(0.2f);
        play.Do("link gamehostdl://mylink?sceneName=MainRoom");
        play.Until("scene MainRoom", within: 40);
        Assert.DoesNotContain(play.Messages, static line => line.Text.StartsWith("Started loading scene HorseRanch", StringComparison.Ordinal));
    }

    [Fact]
    public void A_link_that_comes_during_the_logo_lets_go_of_the_title()
    {
        using GamePlay play = GamePlay.Start();
        play.Step(3);
        // The operation is fetched before the link is sent, since the loader may be gone
        // afterwards. At the end it must be done and hold no scene.
        SceneOperation title = play.Find<Loader>().Preparation!;
        play.Do("link gamehostdl://mylink?sceneName=MainRoom");
        play.Until("scene MainRoom", within: 20);
        play.Wait(1);
        Assert.Equal((true, null), (title.IsDone, title.Scene));
    }
}
