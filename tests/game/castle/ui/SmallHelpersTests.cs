/*
 * Checks small pieces of behaviour one at a time: balloons, a follower, a scroll arrow, dragging,
 * the drag threshold, a button's scaling and a trigger that passes its guests on. Some tests open
 * a gallery or room scene, while others build a bare scene through Start and keep references to
 * what they put there. Most then alternate between waiting and asserting, so the waits are part of
 * what is checked.
 */
namespace Tests;

public sealed class SmallHelpersTests
{
    /// <summary>
    /// Counts the calls that reach it. It is never attached to a scene object and hears of a
    /// collision only through the detector that holds it.
    /// </summary>
    private sealed class Bed : BedBehaviour
    {
        public int Guests;
        public override void OnTriggerEntered(Collider3 other) => Guests++;
    }

    private sealed class Toy : ToyBase
    {
        public int Guests;
        public override void OnTriggerEntered(Collider3 other) => Guests++;
    }

    /// <summary>
    /// Makes a scene with a main camera at depth -10 and then runs build inside it. Tests assign
    /// their variables in build, so these are set only once Start has returned.
    /// </summary>
    private static GamePlay Start(Action build) => GamePlay.Start(begin: () =>
    {
        SceneObject eye = new("Camera") { Tag = "MainCamera" };
        eye.Transform.LocalPosition = new Vector3(0, 0, -10);
        eye.AddComponent<Camera>();
        build();
    });

    [Fact]
    public void Balloons_fly_out_of_sight_burst_in_time_or_when_touched_and_stay_for_good()
    {
        using GamePlay play = GamePlay.Start(scene: "GalleryBalloons");
        play.Until("object Flies");
        SceneObject flies = play.Object("Flies"), bursts = play.Object("Bursts"), waits = play.Object("Waits"), stays = play.Object("Stays");
        float ground = flies.Transform.Position.Y;
        // The start is delayed: after 0.4 seconds the balloon must still be at exactly its first
        // height.
        play.Wait(0.4f);
        Assert.Equal(ground, flies.Transform.Position.Y);
        play.Wait(3);
        // Times add up from the start: at 3.4 seconds two balloons are gone and Bursts is still
        // there, and at 4.4 seconds it is gone too.
        Assert.Equal((false, true, false), (flies.IsAlive, bursts.IsAlive, waits.IsAlive)); // the pointer has come by
        play.Wait(1);
        Assert.False(bursts.IsAlive);

        // Stays must outlive the scene it came from, so another scene is loaded and the old
        // reference is asked again.
        SceneLoader.Load("GalleryKit");
        play.Until("scene GalleryKit");
        Assert.True(stays.IsAlive);
        Assert.DoesNotContain(play.Messages, static line => line.Level >= LogLevel.Warning);
    }

    [Theory]
    [InlineData(GoToType.SMOOTH_DAMP, 0.3f)]
    [InlineData(GoToType.LERP, 0.1f)]
    public void A_follower_reaches_a_target_that_moves_and_tells_it_once(GoToType way, float smoothTime)
    {
        GoToTarget follower = null!;
        Transform target = null!;
        using GamePlay play = Start(() =>
        {
            target = new SceneObject("Target").Transform;
            // Added while disabled, so that Init can be called without any movement following. The
            // first second of waiting proves that the follower stands still until Enable.
            follower = (GoToTarget)new SceneObject("Follower").AddComponent(new GoToTarget { goToType = way, smoothTime = smoothTime, Enabled = false });
        });
        int arrived = 0;
        follower.action.Add(() => arrived++);
        follower.Init(target, 0.5f, false);
        target.Position = new Vector3(4, 0, 0);
        play.Wait(1);
        Assert.Equal(Vector3.Zero, follower.Position);
        follower.Enable();
        play.Wait(0.7f);
        // The target moves again while the follower is under way. Its action must still run just
        // once, and the final positions are compared without tolerance, so coming close is not
        // enough.
        target.Position = new Vector3(4, 2, 0);
        play.Wait(3);
        Assert.Equal((1, target.Position), (arrived, follower.Position));
    }

    [Fact]
    public void A_held_arrow_moves_the_egg_list_to_its_end_and_shrinks_meanwhile()
    {
        using GamePlay play = GamePlay.Start(scene: "MainRoom");
        play.Until("scene MainRoom", 40);
        RoomBase.Instance.PopupsManager.TryGetPopupOfType(Popups.Shop, out ShopController? shop);
        shop!.ShowShop();
        play.Wait(1);
        Image arrow = play.Object("ShopPopup/Down").GetComponent<Image>()!;
        Assert.Equal(1, shop.scrollView!.NormalizedPosition.Y, 0.01f);
        play.Press("ShopPopup/Down");
        play.Wait(1);
        // One second of holding moves the list from 1 to about 0.65. At that pace the end is
        // reached in some three seconds, so the four seconds in all are enough, and the position
        // must then stop at 0.
        Assert.Equal(0.65f, shop.scrollView.NormalizedPosition.Y, 0.02f);
        Assert.Equal(0.75f, arrow.Transform.LocalScale.X);
        Assert.NotEqual(Color.White, arrow.Color);
        play.Wait(3);
        play.Release();
        play.Wait(0.5f);
        Assert.Equal(0, shop.scrollView.NormalizedPosition.Y, 0.001f);
        Assert.Equal((1, Color.White), (arrow.Transform.LocalScale.X, arrow.Color));
    }

    [Fact]
    public void A_dragged_ball_hangs_below_the_finger_in_its_own_depth_and_keeps_its_speed_when_let_go()
    {
        using GamePlay play = GamePlay.Start(scene: "GalleryPhysics");
        play.Until("object FirstBall");
        play.Wait(3);
        Body3 ball = play.Find<Body3>("FirstBall");
        // Remembered before the press, since dragging must leave the depth as it was.
        float depth = ball.Position.Z;
        play.Press("FirstBall");
        play.Do("move 640 200 in 0.5");
        play.Wait(0.5f);
        // The move command counts its height from the top of the screen and ScreenToWorld from the
        // bottom, hence the subtraction.
        Vector3 finger = Camera.Main!.ScreenToWorld(new Vector2(640, Screen.Height - 200), 0);
        // Height gets the wider tolerance, 0.5 against 0.3, as the ball hangs somewhat below the
        // finger.
        Assert.Equal((finger.X, finger.Y, depth), (ball.Position.X, ball.Position.Y, ball.Position.Z), static (wanted, got) =>
            MathF.Abs(wanted.X - got.X) < 0.3f && MathF.Abs(wanted.Y - got.Y) < 0.5f && MathF.Abs(wanted.Item3 - got.Item3) < 0.3f);
        play.Release();
        play.Wait(0.3f);
        Assert.True(ball.Position.Y < finger.Y - 0.2f);
    }

    /// <summary>
    /// The cases fit 8 percent of the dpi, with halves rounded to the even number: 256.25 gives
    /// 20.5 and becomes 20, while 268.75 gives 21.5 and becomes 22.
    /// </summary>
    [Theory]
    [InlineData(100, 8)]
    [InlineData(250, 20)]
    [InlineData(256.25f, 20)]
    [InlineData(268.75f, 22)]
    [InlineData(450, 36)]
    public void A_finger_may_tremble_over_more_pixels_where_they_are_smaller(float dpi, float pixels) => Assert.Equal(pixels, new DragThreshold().For(dpi));

    [Fact]
    public void A_button_springs_back_to_its_breathing_and_one_without_spring_ignores_fingers()
    {
        UIButtonScaler scaler = null!;
        using GamePlay play = Start(() => scaler = (UIButtonScaler)new SceneObject("Button").AddComponent(new UIButtonScaler { idleAnimationEnabled = true }));
        List<string> told = [];
        scaler.OnAnimateIn += index => told.Add($"in {index}");
        scaler.OnAnimateOut += index => told.Add($"out {index}");
        scaler.SetIndex(4);
        play.Wait(0.7f);
        Assert.Equal(0.9f, scaler.Transform.LocalScale.X, 0.01f);
        scaler.OnPointerDown(null!);
        play.Wait(0.2f);
        Assert.Equal(0.8f, scaler.Transform.LocalScale.X, 0.001f);
        scaler.OnPointerUp(null!);
        // 0.16 seconds for springing back, then the same 0.7 as after the start, so the breathing
        // is met at the same point, 0.9.
        play.Wait(0.16f + 0.7f);
        Assert.Equal(0.9f, scaler.Transform.LocalScale.X, 0.01f);
        Assert.Equal(["in 4", "out 4"], told);

        scaler.OnPointerDown(null!);
        play.Wait(0.2f);
        scaler.Object.Active = false; // the game ends while a finger holds it
        // Switching the object off and on must drop the held press and restore the full size. No
        // "out" is told for it.
        scaler.Object.Active = true;
        Assert.Equal(1, scaler.Transform.LocalScale.X);

        scaler.EnableScaling(false);
        scaler.DisableIdleAnimation();
        scaler.OnPointerDown(null!);
        play.Wait(0.3f);
        // Three messages in all: in, out and the second in. The press after EnableScaling(false)
        // adds none.
        Assert.Equal((1, 3), (scaler.Transform.LocalScale.X, told.Count));
    }

    [Fact]
    public void Whoever_falls_into_a_part_of_a_toy_or_bed_comes_to_the_toy_first()
    {
        Toy toy = new();
        Bed bed = new();
        CollisionDetector entrance = null!;
        using GamePlay play = Start(() =>
        {
            SceneObject part = new("Entrance");
            part.AddComponent(new SphereCollider { Radius = 0.5f, isTrigger = true });
            entrance = (CollisionDetector)part.AddComponent(new CollisionDetector { toy = toy, bed = bed });
        });
        // With both set, only the toy is told. Once the toy is null, the next ball goes to the
        // bed, and the toy's count stays at 1.
        Fall();
        Assert.Equal((1, 0), (toy.Guests, bed.Guests));
        entrance.toy = null;
        Fall();
        Assert.Equal((1, 1), (toy.Guests, bed.Guests));

        // Drops a new ball from height 3 through the trigger at the origin. Each call is meant to
        // add exactly one guest.
        void Fall()
        {
            SceneObject ball = new("Ball");
            ball.Transform.LocalPosition = new Vector3(0, 3, 0);
            ball.AddComponent(new SphereCollider { Radius = 0.2f });
            ball.AddComponent<Body3>();
            play.Wait(2);
        }
    }
}
