/*
 * Checks when tweens start, move, repeat, end and can be cancelled, by stepping a game frame by
 * frame. Each test gets its own instance and so its own game at 60 frames a second, which the test
 * of frame rates replaces. Callbacks write into a shared list, whose order shows what ended and
 * when. After each test the game must have left no messages, so an error inside a callback also
 * counts.
 */
namespace Tests;

public sealed class TweenTests : IDisposable
{
    private readonly List<string> heard = [];

    private GamePlay play = Start(60);

    private static GamePlay Start(int framesPerSecond) => GamePlay.Start(framesPerSecond: framesPerSecond, begin: static () => { });

    public void Dispose()
    {
        Assert.Empty(play.Messages);
        play.Dispose();
    }

    /// <summary>
    /// The rate must be that of the running game, or the frames would not add up to the seconds
    /// asked for.
    /// </summary>
    private void Pass(float seconds, int framesPerSecond = 60) => play.Step((int)MathF.Round(seconds * framesPerSecond));

    [Fact]
    public void Tweens_that_wait_for_whole_frames_do_not_flash_their_end_first()
    {
        for (int i = 1; i <= 20; i++)
        {
            // Declared inside the loop, so each tween checks against its own last value. A first
            // call with the end value 1 would break the limit of 0.1 a frame.
            float last = 0;
            Tween.Value(0, 1, 0.3f, now =>
            {
                Assert.InRange(now, last, last + 0.1f);
                last = now;
            }).After(i * 0.05f).OnComplete(() => heard.Add("complete"));
        }
        // The last tween waits 1 second and runs 0.3, so all are over by then.
        Pass(2);
        Assert.Equal(20, heard.Count);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(144)]
    public void A_tween_waits_moves_and_completes_at_the_same_moments_at_every_frame_rate(int framesPerSecond)
    {
        play.Dispose();
        play = Start(framesPerSecond);
        SceneObject ball = new("Ball");
        Tween tween = Tween.Position(ball.Transform, new Vector3(4, 0, 0), 1).After(0.5f)
            .OnStart(() => heard.Add($"start {ball.Transform.WorldPosition.X}")).OnComplete(() => heard.Add("complete"));
        ball.Transform.WorldPosition = new Vector3(2, 0, 0); // it starts from where the ball is once the delay is over
        Pass(0.4f, framesPerSecond);
        Assert.Empty(heard);
        Pass(0.6f, framesPerSecond);
        Assert.Equal(["start 2"], heard);
        // One second in, half a second of the move is done: halfway from 2 to 4 is 3. Had the
        // start been read at creation, it would be 2.
        Assert.InRange(ball.Transform.WorldPosition.X, 2.9f, 3.01f);
        Assert.True(tween.IsRunning);
        Pass(0.55f, framesPerSecond);
        Assert.Equal(["start 2", "complete"], heard);
        Assert.Equal(4, ball.Transform.WorldPosition.X);
        Assert.False(tween.IsRunning);
    }

    [Fact]
    public void Each_kind_brings_its_value_to_its_target()
    {
        SceneObject thing = new("Thing"), sheep = new("Sheep");
        Transform it = thing.Transform;
        sheep.Transform.LocalPosition = new Vector3(5, 0, 0);
        Image image = thing.AddComponent<Image>();
        float value = 0;

        // The sheep walks from 5 to 7 meanwhile, so the target has to be read anew during the
        // flight.
        Tween.Towards(it, sheep.Transform, 1);
        Tween.Scale(it, 2, 1).With(Ease.OutBounce);
        it.LocalAngles = new Vector3(0, 0, 350);
        Tween.Angle(it, 10, 1);
        Tween.Color(image, new Color(0, 0.5f, 1), 1);
        Tween.Alpha(thing, 0.25f, 1);
        Tween.Value(0, 3, 1, now => value = now);
        Tween.LocalX(sheep.Transform, 7, 0.5f);
        Pass(0.5f);
        Assert.InRange(it.LocalAngles.Z, 0, 360);
        // From 350 to 10 the short way is 20 degrees, which makes the middle 0; the long way round
        // would be at 180.
        Assert.True(it.LocalAngles.Z is < 3 or > 357, "the short way round leads over 0");
        Pass(0.6f);
        Assert.Equal(new Vector3(7, 0, 0), it.WorldPosition);
        Assert.Equal(new Vector3(2), it.LocalScale);
        Assert.Equal(10, it.LocalAngles.Z, 1e-3f);
        // Two tweens work on this colour; the final alpha is that of the alpha tween, not of the
        // colour's target.
        Assert.Equal(new Color(0, 0.5f, 1, 0.25f), image.Color);
        Assert.Equal(3, value);

        // Two full turns are added to the present angle, so it ends at 10 again.
        Tween.Turn(it, 720, 1);
        Tween.Along(it, new BezierPath(new Vector3(7, 0, 0), new Vector3(7, 4, 0), new Vector3(0, 4, 0), Vector3.Zero), 1);
        Pass(0.5f);
        // The middle of the curve is (7 + 3 * 7) / 8 = 3.5 across and (3 * 4 + 3 * 4) / 8 = 3 up.
        Assert.Equal(new Vector3(3.5f, 3, 0), it.WorldPosition, (a, b) => Vector3.Distance(a, b) < 0.2f);
        Pass(0.6f);
        Assert.Equal(Vector3.Zero, it.WorldPosition);
        Assert.Equal(10, it.LocalAngles.Z, 1e-2f);
    }

    [Fact]
    public void It_repeats_and_goes_there_and_back_as_often_as_told()
    {
        float there = 0, again = 0, forever = 0;
        Tween.Value(0, 1, 1, now => there = now).PingPong(2).OnComplete(() => heard.Add("there and back"));
        Tween.Value(0, 1, 1, now => again = now).Repeat(3).OnComplete(() => heard.Add("again"));
        Tween endless = Tween.Value(0, 1, 1, now => forever = now).PingPong();
        Pass(1.25f);
        // At 1.25 seconds the first is on its way back at 0.75, while the second has begun anew
        // and is at 0.25.
        Assert.Equal((0.75f, 0.25f), (there, again), (a, b) => MathF.Abs(a.Item1 - b.Item1) + MathF.Abs(a.Item2 - b.Item2) < 0.05f);
        Pass(1.8f);
        // Three repeats last 3 seconds, but two journeys there and back last 4, so only one is
        // over at 3.05.
        Assert.Equal(["again"], heard);
        Assert.Equal(1, again);
        Pass(1);
        Assert.Equal(["again", "there and back"], heard);
        Assert.Equal(0, there);
        Pass(100.45f);
        Assert.True(endless.IsRunning);
        // 104.5 seconds have passed in all: 52 full journeys of 2 seconds and half of a way there.
        Assert.Equal(0.5f, forever, 0.05f);
    }

    [Fact]
    public void Cancelled_tweens_and_those_of_destroyed_things_end_silently()
    {
        SceneObject duck = new("Duck"), goose = new("Goose");
        void Start(SceneObject of, string name) => Tween.X(of.Transform, 5, 1).OnComplete(() => heard.Add(name));
        Start(duck, "duck");
        Start(goose, "goose");
        // The last argument ties the tween to the duck, so its callback must fall silent once the
        // duck is destroyed, even though it touches nothing of it.
        Tween.Value(0, 1, 1, _ => Assert.False(duck.IsDestroyed), duck.Transform);
        Tween first = Tween.Call(0.1f, () =>
        {
            heard.Add("call");
            duck.DestroyNow();
        });
        Tween.CancelAll(goose);
        Pass(2);
        Assert.Equal(["call"], heard);

        Tween second = Tween.Y(goose.Transform, 1, 1); // it lives in what the first ones left behind
        // The old handle must not reach the tween that now uses its place: neither the cancel nor
        // the added callback may touch the second one.
        first.Cancel();
        first.OnComplete(() => heard.Add("wrong"));
        Assert.True(second.IsRunning);
        Tween.CancelAll();
        Assert.False(second.IsRunning);
    }

    [Fact]
    public void They_follow_the_time_scale_and_empty_ones_end_in_the_next_frame()
    {
        Clock.TimeScale = 0.25f;
        Tween.Call(1, () => heard.Add("game"));
        void Again() => Tween.Call(0, Again); // must not hang the frame
        Again();
        // At a quarter of the speed, 1.1 seconds are 0.275 of game time; the call comes only after
        // 4 seconds.
        Pass(1.1f);
        Assert.Empty(heard);
        Pass(3.1f);
        Assert.Equal(["game"], heard);
    }

    [Fact]
    public void A_thousand_running_tweens_allocate_nothing()
    {
        for (int i = 0; i < 1000; i++) Tween.Scale(new SceneObject("Star").Transform, 2, 0.5f + i / 1000f).With(Ease.InOutSine).PingPong();
        // A second goes by before measuring, so that what is allocated once at the start does not
        // count. The tweens go back and forth without end, so none finishes meanwhile.
        Pass(1);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Pass(1);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
