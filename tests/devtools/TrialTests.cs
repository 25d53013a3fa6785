/*
 * Plays small trial scenes with presses, taps and releases, lets game time pass and checks
 * positions, surviving objects and playback speed.
 */
namespace Tests;

public sealed class TrialTests
{
    [Fact]
    public void The_stick_flies_the_player_and_her_stars_burst_what_they_hit()
    {
        using GamePlay play = GamePlay.Start("GallerySpace");
        SpaceController space = play.Find<SpaceController>();
        play.Press("Joystick/Knob");
        play.Do("move 1279 600 in 0.1");
        play.Wait(3);
        Assert.Equal(10, space.playerTransform.LocalPosition.X, 0.01f);
        play.Release();
        play.Step();
        // One frame after the release the stick must be back at its zero position.
        Assert.Equal(default, space.transformJoystick.AnchoredPosition);

        SceneObject balloon = space.enemy.Copy(space.playerFirePoint.WorldPosition + new Vector3(3, 0, 0), Quaternion.Identity);
        // Takes away the vertical swing, so the balloon stays level with the fire point, three
        // units ahead of it.
        balloon.GetComponent<SpaceEnemy>()!.yAmplitude = 0;
        play.Wait(1.5f);
        Assert.False(balloon.IsAlive);
    }

    [Fact]
    public void A_finger_lifts_a_ball_which_falls_when_it_is_let_go()
    {
        using GamePlay play = GamePlay.Start("GalleryLift");
        play.Wait(3);
        Transform ball = play.Object("Ball2").Transform;
        Vector3 seen = Camera.Main!.WorldToScreen(ball.WorldPosition);
        // WorldToScreen counts Y from the bottom and the press command from the top, so Y is
        // turned over: at a height of 720, a ball seen at 200 is pressed at 520.
        play.Do($"press {(int)seen.X} {(int)(Screen.Height - seen.Y)}");
        play.Wait(2);
        Assert.True(ball.WorldPosition.Y > 2);
        play.Release();
        play.Wait(3);
        Assert.True(ball.WorldPosition.Y < 1.5f);
    }

    [Fact]
    public void A_movement_that_is_shown_again_keeps_its_speed()
    {
        using GamePlay play = GamePlay.Start("GalleryPreview");
        foreach (string button in (string[])["Slow", "Wave", "Again"])
        {
            play.Tap(button);
            play.Step(2);
        }
        // The last button plays the movement again, and the entry must still have the slow speed
        // of 0.4.
        Assert.Equal(0.4f, play.Find<SkeletonRenderer>().Tracks[(int)AnimationTrack.Special]!.TimeScale);
    }

    [Fact]
    public void Of_several_frame_monitors_one_stays_over_all_scenes()
    {
        using GamePlay play = GamePlay.Start("GallerySpace");
        // Adds a second monitor by hand; after the scene change, just the one on
        // PerformanceMonitorCanvas may be left.
        new SceneObject("Another").AddComponent<PerformanceMonitor>();
        play.Step(2);
        SceneLoader.Load("Meadow");
        play.Step(3);
        Assert.Equal("PerformanceMonitorCanvas", Assert.Single(SceneObject.FindAll<PerformanceMonitor>()).Name);
        play.Do("tap 20 20");
        Assert.False(play.Find<PerformanceMonitor>().Object.GetComponentInChildren<RectMask>().IsAlive);
    }
}
