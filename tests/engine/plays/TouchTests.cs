/*
 * Feeds presses, moves and releases into the touch input and checks what a component sees of them
 * frame by frame. Input comes either straight through Touches or as text commands through play.Do,
 * and Witness writes down every touch that is not stationary. The tests then compare the whole
 * list, so a surplus event fails as surely as a missing one.
 */
namespace Tests;

public class TouchTests
{
    private sealed class Witness : Component
    {
        public readonly List<string> seen = [];

        public override void OnFrame()
        {
            foreach (Touch touch in Touches.All)
                if (touch.Phase != TouchPhase.Stationary) seen.Add($"{touch.Id} {touch.Phase} {touch.Position.X} {touch.Position.Y}");
        }
    }

    [Fact]
    public void However_quick_a_tap_is_the_game_sees_it_begin_and_end()
    {
        using GamePlay play = GamePlay.Start(begin: static () => new SceneObject("Witness").AddComponent<Witness>());
        // All four calls come before the first frame. The move leaves no line of its own, the
        // release still reports its own place, and the finger's number 7 becomes the lowest free
        // id, 0, which the second press gets again.
        Touches.Press(7, new Vector2(5, 6));
        Touches.Move(7, new Vector2(8, 6));
        Touches.Release(7, new Vector2(9, 6));
        Touches.Press(7, new Vector2(1, 1));
        play.Step(5);
        Assert.Equal(["0 Began 5 6", "0 Ended 9 6", "0 Began 1 1"], play.Find<Witness>().seen);
    }

    [Fact]
    public void Losing_the_focus_ends_every_touch_and_a_lifted_finger_is_forgotten()
    {
        using GamePlay play = GamePlay.Start(begin: static () => new SceneObject("Witness").AddComponent<Witness>());
        play.Do("press 10 10");
        play.Do("finger 2 press 20 20");
        play.Do("focus off");
        play.Do("release");
        play.Do("finger 3 tap 30 20");
        // Commands count Y from the top and touches from the bottom of a screen 720 high, so 10
        // becomes 710. The release after the loss of focus adds nothing, and the next finger gets
        // id 0 again.
        Assert.Equal(["0 Began 10 710", "1 Began 20 700", "0 Canceled 10 710", "1 Canceled 20 700", "0 Began 30 700", "0 Ended 30 700"], play.Find<Witness>().seen);
    }

    [Fact]
    public void Where_one_finger_counts_others_do_nothing_until_it_is_lifted()
    {
        using GamePlay play = GamePlay.Start(begin: static () => new SceneObject("Witness").AddComponent<Witness>());
        Touches.IsSingle = true;
        play.Do("press 10 10");
        play.Do("finger 2 tap 20 20");
        play.Do("release");
        play.Do("finger 2 tap 30 20");
        Assert.Equal(["0 Began 10 710", "0 Ended 10 710", "0 Began 30 700", "0 Ended 30 700"], play.Find<Witness>().seen);

        play.Find<Witness>().seen.Clear();
        play.Do("press 10 10");
        play.Wait(0.7f); // a hand that rests there
        play.Do("finger 2 tap 20 20");
        // A finger that has rested for 0.7 seconds gives way: it is cancelled before the new one
        // begins. The new one gets id 1, as 0 is still taken.
        Assert.Equal(["0 Began 10 710", "0 Canceled 10 710", "1 Began 20 700", "1 Ended 20 700"], play.Find<Witness>().seen);
    }

    [Fact]
    public void The_first_finger_leads_unless_it_rests()
    {
        using GamePlay play = GamePlay.Start(begin: static () => new SceneObject("Witness").AddComponent<Witness>());
        // Zero stands for no leading touch, which works because no finger here is put down at X =
        // 0.
        int Leading() => Touches.TryGetLeading(out Touch touch) ? (int)touch.Position.X : 0;
        play.Do("press 10 10");
        play.Do("finger 2 press 200 20");
        Assert.Equal(10, Leading());
        // The first finger is under way for the whole 0.7 seconds and so does not count as
        // resting; it still leads when a third comes down.
        play.Do("move 50 10 in 0.7");
        play.Do("finger 3 press 300 20");
        Assert.Equal(50, Leading());
        play.Do("release");
        play.Step();
        Assert.Equal(0, Leading()); // the others do not go on with what it did
        play.Do("press 400 10");
        play.Wait(0.7f);
        // Now the finger at 400 has lain still for 0.7 seconds, so the newcomer takes the lead
        // from it.
        play.Do("finger 4 press 500 20");
        Assert.Equal(500, Leading());
    }
}
