/*
 * Plays the hint bubble, the chart of recipes and a machine's button in a simulated game, by
 * script commands and direct calls. The hint tests put princesses into PrincessDataManager, let
 * the PopupMatchingHint of the GalleryMatching scene choose a pair, and compare its type and
 * result through Shown. Game time passes only when a test waits or steps, so data has to be added
 * before the bubble is asked or the next frame runs.
 */
namespace Tests;

public sealed class MatchingHintTests
{
    /// <summary>
    /// Adults are added before the bubble is asked, since it chooses from those who are there. A
    /// test can call it again in the same game to add somebody and ask anew.
    /// </summary>
    private static PopupMatchingHint Start(GamePlay play, params PrincessType[] adults)
    {
        foreach (PrincessType princess in adults) Add(princess, PrincessLifeType.Adult);
        PopupMatchingHint hint = play.Find<PopupMatchingHint>();
        hint.TryShowHint();
        play.Wait(1);
        return hint;
    }

    private static void Add(PrincessType princess, PrincessLifeType life) => PrincessDataManager.Instance.AddNewPrincessData(princess, new PrincessData((int)princess, princess, life));
    /// <summary>
    /// The result is null as long as no hint is chosen, so a comparison also fails when nothing is
    /// shown.
    /// </summary>
    private static (PopupType, PrincessType?) Shown(PopupMatchingHint hint) => (hint.PopupType, hint.CurrentlyShownHint?.ResultType);

    [Fact]
    public void A_pair_that_can_match_comes_first_and_stays_until_its_egg_is_there()
    {
        using GamePlay play = GamePlay.Start("GalleryMatching");
        // Her egg makes chinese the rival recipe: baroque is grown but her partner is not, whereas
        // baroque and forest can make flower at once.
        Add(PrincessType.ancient_greek, PrincessLifeType.Egg);
        PopupMatchingHint hint = Start(play, PrincessType.baroque, PrincessType.forest);
        Assert.Equal((PopupType.Hint, PrincessType.flower), Shown(hint));
        // The optional hint of the next test is gone after about as long, so this one has no such
        // limit.
        play.Wait(12);
        Assert.Equal(PopupState.Active, hint.State);
        Add(PrincessType.flower, PrincessLifeType.Egg);
        play.Step();
        Assert.Null(hint.CurrentlyShownHint);
        hint.TryShowHint();
        Assert.NotEqual(PrincessType.flower, hint.CurrentlyShownHint?.ResultType);
        Assert.True(hint.TryShowHintWithPrincess(PrincessType.baroque)); // she needs one who is there, but has not hatched yet
        Assert.Equal((PrincessType.chinese, false, false), (hint.CurrentlyShownHint!.ResultType, hint.hintObject.princess1.egg.Object.Active, hint.hintObject.princess2.egg.Object.Active));
    }

    [Fact]
    public void Whoever_is_missing_is_shown_as_an_egg_for_a_while_until_the_pair_is_complete()
    {
        using GamePlay play = GamePlay.Start("GalleryMatching");
        PopupMatchingHint hint = Start(play, PrincessType.baroque);
        Assert.Equal((PopupType.OptionalHint, PrincessType.chinese), Shown(hint));
        // The first place is baroque, who is there, and the second is the missing partner, drawn
        // as an egg.
        Assert.Equal((false, true), (hint.hintObject.princess1.egg.Object.Active, hint.hintObject.princess2.egg.Object.Active));
        play.Wait(11);
        Assert.Equal(PopupState.Inactive, hint.State);
        hint.TryShowHint();
        play.Wait(1);
        Start(play, PrincessType.ancient_greek);
        Assert.Equal((PopupType.Hint, PrincessType.chinese), Shown(hint));
    }

    [Fact]
    public void After_a_matching_only_a_princess_in_the_machine_brings_the_bubble_back()
    {
        using GamePlay play = GamePlay.Start("GalleryMatching");
        PopupMatchingHint hint = Start(play, PrincessType.baroque, PrincessType.ancient_greek);
        hint.BeginCoolDown();
        hint.TryShowHint();
        // Nine seconds are still within the cool-down and eleven are past it. The bubble asked for
        // meanwhile then appears without another call.
        play.Wait(9);
        Assert.Equal((PopupState.CoolDown, 0f), (hint.State, hint.Transform.LocalScale.X));
        play.Wait(2);
        Assert.Equal((PopupType.Hint, PrincessType.chinese), Shown(hint));
        hint.BeginCoolDown();
        Assert.True(hint.TryShowHintWithPrincess(PrincessType.ancient_greek));
        play.Wait(1);
        Assert.Equal((PopupState.Active, PrincessType.chinese), (hint.State, hint.CurrentlyShownHint!.ResultType));
    }

    [Fact]
    public void The_chart_begins_with_what_can_be_made_and_shows_of_those_who_are_missing_only_the_outline()
    {
        using GamePlay play = GamePlay.Start("GalleryMatching");
        Add(PrincessType.forest, PrincessLifeType.Adult);
        Add(PrincessType.dragon, PrincessLifeType.Adult);
        play.Tap("ShowChart");
        play.Wait(0.5f);
        List<DisplayMatchingSchemeListItem> recipes = [.. SceneObject.FindAll<DisplayMatchingSchemeListItem>()];
        Assert.Equal(12, recipes.Count);
        Assert.Same(EntitySpawnData.SilhouetteOf(PrincessType.stone_age), recipes.MinBy(static one => one.Transform.SiblingIndex)!.spineResult.Sprite);
        play.Tap("FurtherRecipes");
        // The second search finds only the ten further recipes, so 22 in all means that the first
        // twelve are no longer among those found.
        recipes.AddRange(SceneObject.FindAll<DisplayMatchingSchemeListItem>());
        Assert.Equal(12 + 10, recipes.Count);
        Assert.False(play.Object("FurtherRecipes").Active);
    }

    [Theory]
    [InlineData(49, true)]
    [InlineData(50, false)]
    public void A_button_on_a_machine_forgives_a_finger_that_slides_a_little(int pixels, bool isPressed)
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        SceneObject thing = new("Lever") { Tag = "Toy" };
        MachineButton button = thing.AddComponent<MachineButton>();
        thing.AddComponent(new RectCollider { Size = new Vector2(2, 2), isTrigger = true });
        thing.AddComponent(new Collideable { touchable = button });
        button.Position = new Vector3(3, 3, -8);
        Vector3 place = RoomBase.Instance.GameCamera.WorldToScreen(button.Position);
        (int x, int y) = ((int)place.X, (int)(Screen.Height - place.Y));
        play.Do($"press {x} {y}");
        play.Do($"move {x + pixels} {y} in 0.1");
        play.Release();
        play.Step(2);
        // Asking uses the click up: the left call runs first and may get true, the right one must
        // get false.
        Assert.Equal((isPressed, false), (button.HasClicked(), button.HasClicked()));
    }
}
