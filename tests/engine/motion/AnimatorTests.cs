/*
 * Runs an animator from its text description through triggers, clips, loops and events. The
 * description is built into bytes and read back, as content would be, and the resulting states
 * drive a bottle with a cork as its child. Events of the clips reach a diary component, whose list
 * the tests compare. Time passes only when a test waits, so each check belongs to a known moment
 * of a clip.
 */
namespace Tests;

public class AnimatorTests
{
    /// <summary>
    /// "On" leads from a trigger to a state, and "Then" names the state that follows when the clip
    /// is over. Keys are pairs of time and value; a name before the colon picks the child they act
    /// on.
    /// </summary>
    private const string BOTTLE = """
        {"AnimatorStates": {"Start": "Closed", "States": {
          "Closed": {"On": {"PlayOpen": "Opening", "PlayShake": "Shaken"}},
          "Opening": {"Then": "Open", "Events": [[0.25, "Pop"]], "Keys": {
            "Cork: at.y": [[0, 0], [0.5, 2]], "Cork: SpriteRenderer.color.a": [[0, 1], [0.5, 0]], "Cork: SpriteRenderer.sortingOrder": [[0, 0], [0.5, 3]] }},
          "Open": {"Keys": {"Cork: active": [[0, 0]]}},
          "Shaken": {"Loops": true, "Length": 0.5, "Keys": {"turn": [[0, 0], [0.25, 20], [0.5, 0]]}, "Events": [[0, "Splash"]], "On": {"PlayRest": "Closed"}}
        }}}
        """;

    private sealed class Bottle : Component
    {
        public readonly List<string> heard = [];

        public static void Make()
        {
            (byte[] built, IReadOnlyList<ContentError> errors) = DataFile.Build("bottle.data", BOTTLE, null!);
            Assert.Empty(errors);
            SceneObject bottle = new("Bottle"), cork = new("Cork");
            cork.Transform.SetParent(bottle.Transform);
            cork.AddComponent<SpriteRenderer>();
            Bottle diary = bottle.AddComponent<Bottle>();
            Animator animator = new() { states = (AnimatorStates)DataFile.Read(built) };
            // Each event named in the clips gets a signal here, before the animator joins the
            // object.
            foreach (string name in new[] { "Pop", "Splash" })
            {
                animator.events[name] = new Signal();
                animator.events[name].Add(() => diary.heard.Add(name));
            }
            bottle.AddComponent(animator);
        }
    }

    [Fact]
    public void A_trigger_leads_through_its_clip_to_the_next_state()
    {
        using GamePlay play = GamePlay.Start(begin: Bottle.Make);
        Animator bottle = play.Find<Animator>();
        Transform cork = play.Object("Cork").Transform;
        play.Wait(1);
        Assert.True(bottle.IsIn("Closed"));

        bottle.SetTrigger("PlayOpen");
        play.Wait(0.25f);
        Assert.Equal("Opening", bottle.State);
        Assert.InRange(cork.LocalPosition.Y, 0.8f, 1.1f);
        // Height runs from 0 to 2 while alpha runs from 1 to 0 over the same half second, so this
        // holds whichever frame the wait ends on.
        Assert.Equal(1 - cork.LocalPosition.Y / 2, cork.GetComponent<SpriteRenderer>()!.color.A, 1e-3f);
        play.Wait(0.4f);
        Assert.Equal("Open", bottle.State);
        // "Open" has a key only for the cork's activity, so height and sorting order keep the last
        // values of "Opening".
        Assert.Equal((2, 3, false), (cork.LocalPosition.Y, cork.GetComponent<SpriteRenderer>()!.sortingOrder, cork.Object.Active));
        Assert.Equal(["Pop"], play.Find<Bottle>().heard);
        Assert.Empty(play.Messages);
    }

    [Fact]
    public void A_loop_runs_until_a_trigger_ends_it_rests_while_switched_off_and_begins_anew_with_its_object()
    {
        using GamePlay play = GamePlay.Start(begin: Bottle.Make);
        Animator bottle = play.Find<Animator>();
        bottle.SetTrigger("PlayShake");
        play.Wait(1.3f);
        // The loop of 0.5 seconds starts at 0, 0.5 and 1, and its event at time 0 sounds at each
        // start; the next would come at 1.5.
        Assert.Equal(["Splash", "Splash", "Splash"], play.Find<Bottle>().heard);

        bottle.Enabled = false;
        float turn = bottle.Transform.LocalAngles.Z;
        play.Wait(0.3f);
        Assert.Equal(turn, bottle.Transform.LocalAngles.Z);
        bottle.Enabled = true;
        Assert.Equal("Shaken", bottle.State);
        bottle.SetTrigger("PlayRest");
        play.Step(2);
        Assert.Equal("Closed", bottle.State);

        // Switching the component off kept its state, but switching the whole object off and on
        // sends it back to the start state.
        bottle.Play("Open");
        bottle.Object.Active = false;
        bottle.Object.Active = true;
        Assert.Equal("Closed", bottle.State);
        // An unknown state leaves a message that names it and throws nothing.
        bottle.Play("Gone");
        Assert.Contains("'Gone'", Assert.Single(play.Messages).Text);
    }
}
