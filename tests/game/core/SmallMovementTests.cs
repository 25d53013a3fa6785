/*
 * Runs the game through GamePlay and checks scales, positions and states after set stretches of
 * game time. A test either opens a whole scene by name or passes a begin callback that builds the
 * few objects it needs. Wait, Step, Until, Tap, Press and Do carry the game on, so what is
 * asserted depends on the order and length of those calls. Tests that take framesPerSecond run at
 * 30 and at 144 and expect the same result, with a tolerance of about a frame. Each test holds its
 * own GamePlay in a using, which ends that game with the test.
 */
using KamoKIDS;
using KamoKIDS.Subscription;
using VFXLibrary2D;

namespace Tests;

public sealed class SmallMovementTests
{
    /// <summary>
    /// Leaves only a tagged main camera, ten units in front of the plane z = 0, for tests that add
    /// their own objects after the start. The caller owns the returned game and has to dispose it.
    /// </summary>
    private static GamePlay StartEmpty() => GamePlay.Start(begin: static () =>
    {
        SceneObject eye = new("Camera") { Tag = "MainCamera" };
        eye.Transform.LocalPosition = new Vector3(0, 0, -10);
        eye.AddComponent<Camera>();
    });

    [Fact]
    public void On_the_title_a_bubble_pops_and_a_princess_ducks_under_a_finger()
    {
        using GamePlay play = GamePlay.Start(scene: "IntroScene");
        play.Until("scene IntroScene", 20);
        ParticleSystem bubbles = play.Find<ParticleSystem>("Bubbles");
        play.Wait(9);
        // A copy of the list, as the particles go on changing while the game runs.
        Particle[] there = bubbles.Particles.ToArray();
        // Takes a bubble from a limited part of the picture; First throws if none is there after
        // the nine seconds.
        Particle chosen = there.First(static bubble => bubble.Position.Y is > -1 and < 3 && bubble.Position.X < 2);
        Vector3 pixel = Camera.Main!.WorldToScreen(chosen.Position);
        // WorldToScreen counts Y from the bottom and the tap command from the top, hence the
        // subtraction from the height. The format rounds to whole pixels, and the invariant
        // culture keeps the command's spelling the same on every machine.
        play.Do(FormattableString.Invariant($"tap {pixel.X:0} {Screen.Height - pixel.Y:0}"));
        Assert.True(SceneObject.Find("PoppedBubble").IsAlive);
        play.Wait(1);
        // The popped bubble is alive right after the tap and has to be gone within one second.
        Assert.Null(SceneObject.Find("PoppedBubble"));
        // Bubbles move, so the chosen one is known again by its lifetime and size together and not
        // by its place.
        Assert.DoesNotContain(bubbles.Particles.ToArray(), bubble => bubble.Lifetime == chosen.Lifetime && bubble.Size == chosen.Size);

        Transform unicorn = play.Object("Unicorn").Transform;
        SimpleBubble thought = play.Find<SimpleBubble>("UnicornsThought/Bubble");
        play.Press("Unicorn");
        play.Wait(0.6f);
        // While the finger is down she is pressed to 0.93 of her height, and her thought opens to
        // between 1.5 and 2.
        Assert.Equal(0.93f, unicorn.LocalScale.Y, 0.001f);
        Assert.InRange(thought.Transform.LocalScale.X, 1.5f, 2);
        play.Release();
        play.Wait(0.6f);
        Assert.Equal(1, unicorn.LocalScale.Y, 0.001f);
        play.Wait(2.5f);
        // Without a new touch the thought closes by itself, about three seconds after the release.
        // Rounding lets a tiny remainder of the shrinking count as 0.
        Assert.Equal((MindBubbleDisplayState.Hide, 0), (thought.DisplayState, MathF.Round(thought.Transform.LocalScale.X, 2)));

        int taps = 0;
        // Counts clicks on the thought alone: the tap on the unicorn that opens it must not raise
        // the number, so 1 is expected at the end.
        thought.OnClick.Add(() => taps++);
        play.Tap("Unicorn");
        play.Wait(0.4f);
        play.Tap("UnicornsThought/Bubble/Thought");
        play.Wait(0.1f);
        Assert.Equal((MindBubbleDisplayState.Hide, 1), (thought.DisplayState, taps));
    }

    [Fact]
    public void A_sparkle_goes_on_swelling_and_shrinking_though_it_is_asked_early()
    {
        using GamePlay play = StartEmpty();
        AnimateUIParticle sparkle = new SceneObject("Sparkle").AddComponent<AnimateUIParticle>();
        List<float> sizes = [];
        foreach (float wait in new[] { 1.98f, 1.98f, 0.1f, 1.98f, 1.98f }) // a frame early, and once as a wait ends that had only begun
        {
            sparkle.AnimateParticle();
            play.Wait(wait);
            // One decimal is enough to tell large from small and forgives the last frame that is
            // missing when the wait ends at 1.98.
            sizes.Add(MathF.Round(sparkle.Transform.LocalScale.X, 1));
        }
        // The first swing may go either way, and its result picks the expected row. Starting large
        // gives 1.2, 0.4, then 0.4 again because only 0.1 seconds have passed, then 1.2 and 0.4.
        Assert.Equal(sizes[0] > 1 ? [1.2f, 0.4f, 0.4f, 1.2f, 0.4f] : [0.4f, 1.2f, 1.2f, 0.4f, 1.2f], sizes);
    }

    /// <summary>
    /// A sheet of 4 x 4 cells has 16 frames; with 2 missing, 14 remain, which at 30 per second last
    /// 14 / 30 = 0.467 seconds. With 99 missing no frame is left, and the end has to come at once.
    /// </summary>
    [Theory]
    [InlineData(2, 14 / 30f)]
    [InlineData(99, 0)]
    public void A_sheet_of_frames_ends_after_its_last_frame(int missing, float seconds)
    {
        using GamePlay play = StartEmpty();
        SceneObject thing = new("Sheet");
        SpriteRenderer picture = thing.AddComponent<SpriteRenderer>();
        var sheet = (SpriteSheetAnimation)thing.AddComponent(new SpriteSheetAnimation
        {
            spriteRenderer = picture, cellSize = new Vector2(4, 4), endFrameOffset = missing, updateMode = SpriteSheetUpdateModes.MonoUpdate, onCompleteAction = SpriteSheetActions.Callback,
        });
        // Stays null until the event comes, so the assertion below also fails when the sheet never
        // ends.
        float? ended = null;
        // Subscribed before the sequence is played, because a sheet without frames may end during
        // that very call.
        sheet.OnCompleteEvent += () => ended = Clock.GameTime;
        float begun = Clock.GameTime;
        sheet.PlaySequence();
        play.Wait(1);
        Assert.Equal(seconds, ended!.Value - begun, 0.04f);
        // Ending also hides the picture, so no last frame stays on the screen.
        Assert.False(picture.Enabled || sheet.IsPlaying);
    }

    [Fact]
    public void A_logo_springs_to_its_own_size_once_and_a_breathing_thing_never_ends()
    {
        using GamePlay play = StartEmpty();
        int ended = 0;
        // The fields are filled before the component is added, so they are in place when it
        // starts.
        LerpScale logo = new() { lerpState = LerpState.ScaleToCurve, curve = AnimationCurves.Spring };
        logo.OnComplete.Add(() => ended++);
        new SceneObject("Logo").AddComponent(logo);
        // A lerpCount of 0 sets no end, so this one is expected to be turning still when the logo
        // has long finished.
        LerpRotation rocking = new() { lerpState = LerpState.Lerp, lerpCount = 0, pulsateSpeed = 1, endRot = new Vector3(0, 0, 10) };
        new SceneObject("Rocking").AddComponent(rocking);
        // Checked before any frame has run: the logo must be at zero as soon as it is added, or it
        // would flash at full size first.
        Assert.Equal(Vector3.Zero, logo.Transform.LocalScale);
        play.Wait(3);
        // The spring settles at the size the object had, 1, and reports its end exactly once in
        // three seconds.
        Assert.Equal((1f, 1), (MathF.Round(logo.Transform.LocalScale.X, 2), ended));
        Assert.InRange(rocking.Transform.LocalAngles.Z, 8.5f, 10);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    public void Clouds_drift_alike_at_every_frame_rate_and_turn_at_the_end(int framesPerSecond)
    {
        using GamePlay play = GamePlay.Start(framesPerSecond: framesPerSecond, begin: static () =>
            new SceneObject("Cloud").AddComponent(new CloudMoveInteractions { minX = -1, maxX = 1, speeds = [0.02f], switchSpeedAfterTime = [100] }));
        play.Wait(0.5f);
        // A speed of 0.02 counts per sixtieth of a second whatever the frame rate: 0.02 x 60 x 0.5
        // = 0.6. The switch of speeds lies at 100, far beyond the length of the test.
        Assert.Equal(0.6f, play.Object("Cloud").Transform.LocalPosition.X, 0.05f);
        play.Wait(0.8f);
        // After 1.3 seconds the cloud has gone 1.56 units, which is 0.56 past maxX = 1, so it has
        // turned and stands at 1 - 0.56 = 0.44. The tolerance is wider as the turn falls on a
        // whole frame.
        Assert.Equal(0.44f, play.Object("Cloud").Transform.LocalPosition.X, 0.1f);
    }

    [Fact]
    public void The_title_fits_windows_of_all_shapes_and_keeps_clear_of_notches()
    {
        using GamePlay play = GamePlay.Start(begin: static () =>
        {
            SceneObject eye = new("Camera") { Tag = "MainCamera" };
            eye.Transform.LocalPosition = new Vector3(0, 0, -10);
            Camera camera = eye.AddComponent<Camera>();
            SpriteRenderer sky = new SceneObject("Sky").AddComponent<SpriteRenderer>();
            // The pivot is the upper left corner, so the sky hangs from the position set on the
            // next line and has to be moved as well as stretched to stay centred.
            sky.sprite = new Sprite(Texture.Of(1280, 720, new byte[1280 * 720 * 4])) { Pivot = Vector2.UnitY };
            sky.Transform.LocalPosition = new Vector3(-8, 4.5f, 0);
            Canvas canvas = Canvas.Create("Interface");
            canvas.referenceSize = new Vector2(1920, 1080);
            SceneObject safe = new("Safe", canvas.Transform);
            CanvasHelper helper = new() { safeAreaTransform = (RectTransform)safe.Transform };
            new SceneObject("Fitting").AddComponent(helper);
            Camera wide = new SceneObject("Wide").AddComponent<Camera>();
            wide.Object.AddComponent(new CameraSizeAdjuster { minX = 16 });
            // Added last, because it is handed the camera, canvas, helper and sky made above.
            new SceneObject("Manager").AddComponent(new AspectRatioManager { mainCamera = camera, scalers = [canvas], safeAreaHelpers = [helper], spriteBackgrounds = [sky] });
        }, settings: new Dictionary<string, string> { ["screen.notches"] = "128 0 0 0" });
        Canvas canvas = play.Find<Canvas>("Interface");
        float heard = 0;
        AspectRatioListener.OnAspectRatioChanged += aspect => heard = aspect;
        // The assertions follow without a wait, so everything has to be fitted by the time the
        // command returns.
        play.Do("resize 1024x768");
        // The canvas takes the smaller of the two ratios: 1024 / 1920 = 0.533 against 768 / 1080 =
        // 0.711. The notch of 128 pixels on the left is 128 / 1024 = 0.125 of the width.
        Assert.Equal((1024f / 1920, 0.125f), (canvas.Scale, ((RectTransform)play.Object("Safe").Transform).AnchorMin.X));
        Assert.Equal(1.333f, heard, 0.001f);
        // Sixteen units must fit across, so at 4:3 the view is 16 / (4 / 3) = 12 units high, and
        // the size is half of that.
        Assert.Equal(6, play.Find<Camera>("Wide").size, 0.001f);
        play.Do("resize 2600x1200");
        // Here the height is the tighter side: 1200 / 1080 = 1.111 against 2600 / 1920 = 1.354.
        Assert.Equal(1200f / 1080, canvas.Scale);
        Bounds sky = play.Find<SpriteRenderer>("Sky").Bounds!.Value;
        // A view 9 units high is 9 x 2600 / 1200 = 19.5 wide, so the sky has to reach from -9.75
        // to 9.75 while its lower edge stays at -4.5.
        Assert.Equal(0, Vector3.Distance(new Vector3(-9.75f, -4.5f, 0), sky.Min), 0.001f);
        Assert.Equal(9.75f, sky.Max.X, 0.001f);
        play.Do("resize 1280x720");
        // Going back to 16:9 must undo the stretching; the factors may not pile up from one resize
        // to the next.
        Assert.Equal((1, 4.5f), (play.Object("Sky").Transform.LocalScale.X, play.Find<Camera>("Wide").size));
    }

    [Fact]
    public void The_frame_rate_is_shown_on_command_and_its_button_waits_until_then()
    {
        using GamePlay play = GamePlay.Start(begin: static () => Assets.Load<Template>("devtools/FrameRate")!.Root.Copy());
        FPSLog log = FPSLog.instance!;
        Assert.False(log.debugOverlay.Active || log.panelButton.Object.Active);
        log.EnableConsole();
        play.Step();
        // One frame is too little for the slowest hundredth, so a dash stands in its place.
        Assert.Contains("1% low:   –", play.Find<Label>("Figures").Text);
        play.Wait(2);
        Assert.Contains("<color=green>FPS Cur: 60.00", play.Find<Label>("Figures").Text);
        Assert.Equal(60, log.PercentLows, 0.1f);
        play.Tap("PanelButton");
        // The same button that came with the overlay puts it away again.
        Assert.False(log.debugOverlay.Active);
    }

    [Fact]
    public void A_princess_walks_and_talks_at_once_each_at_its_own_pace()
    {
        using GamePlay play = GamePlay.Start(begin: static () =>
            new SceneObject("Princess").AddComponent(new SkeletonRenderer { data = Assets.Load<SkeletonData>("princesses/princess")! }));
        PrincessAnimationsData moves = Assets.Load<PrincessAnimationsData>("princesses/PrincessAnimations")!;
        SpineAnimationsController princess = new(play.Find<SkeletonRenderer>("Princess").Skeleton);
        // Walk and talk are played on different tracks, so the second does not replace the first
        // and both times advance.
        TrackEntry walk = princess.PlayAnimation(moves.Walk, loop: true), talk = princess.PlayAnimation(moves.Talk, loop: true);
        play.Wait(0.2f);
        Assert.True(walk.Time > 0 && talk.Time > 0 && walk != talk);
        princess.ClearTrack(moves.Talk.Ind);
        // Clearing goes by the track number of one animation and must leave the other entry in
        // place, the same object as before.
        Assert.Equal((walk, null), (princess.GetTrackByIndex(moves.Walk.Ind).Track, princess.GetTrackByIndex(moves.Talk.Ind).Track));

        princess.GetTrackByIndex(moves.Walk.Ind).TimeScale = 0.5f;
        // What is played next takes over the pace of 0.5 that was set on the walking track, while
        // what is queued begins at 1.
        Assert.Equal((0.5f, 1f), (princess.PlayAnimation(moves.Wave, loop: false).TimeScale, princess.AddToPlaySequence(moves.Walk, loop: true).TimeScale));
    }

    [Fact]
    public void A_held_button_shrinks_tells_so_and_springs_back()
    {
        using GamePlay play = GamePlay.Start(begin: static () =>
        {
            Canvas canvas = Canvas.Create("Interface");
            SceneObject button = new("Button", canvas.Transform);
            button.AddComponent<Image>();
            ((RectTransform)button.Transform).SizeDelta = new Vector2(300, 300);
            button.AddComponent<HoldButton>();
        });
        HoldButton button = play.Find<HoldButton>("Button");
        int told = 0;
        button.WhilePointerDown = () => told++;
        play.Press("Button");
        play.Wait(0.5f);
        Assert.Equal(0.7f, button.Transform.LocalScale.X, 0.001f);
        // Half a second has 30 frames at 60 per second, and the callback comes once in each; the
        // range leaves room for the frames of pressing.
        Assert.InRange(told, 28, 33);
        play.Release();
        play.Wait(0.5f);
        // Compared without a tolerance: the spring has to end on exactly the full size, not merely
        // near it.
        Assert.Equal((Vector3.One, false), (button.Transform.LocalScale, button.IsPointerDown));
    }

    [Fact]
    public void On_the_title_the_sun_rises_and_sky_and_meadow_fill_every_window()
    {
        using GamePlay play = GamePlay.Start(scene: "IntroScene");
        play.Until("scene IntroScene", 20);
        Transform hill = play.Object("CastleHill").Transform;
        // The hill starts below its place and has to be caught there before the rise is over.
        Assert.InRange(hill.LocalPosition.Y, -0.9f, -0.5f);
        play.Wait(6);
        Assert.Equal(0, hill.LocalPosition.Y, 0.01f);
        // Puts the object that leads the rise back to its origin, to show that the hill does not
        // sink with it.
        play.Object("Daybreak").Transform.LocalPosition = default;
        play.Wait(0.1f);
        Assert.Equal(0, hill.LocalPosition.Y, 0.01f); // what has risen stays

        foreach (string size in (ReadOnlySpan<string>)["1024x768", "600x900", "3440x1440", "1900x534", "1280x720"])
        {
            play.Do($"resize {size}");
            Bounds sky = play.Find<MeshRenderer>("Sky").Bounds!.Value;
            Camera camera = Camera.Main!;
            // ScreenToWorld of the full screen size is the upper right corner of the view, so the
            // sky must end just at the top edge.
            Assert.Equal(camera.ScreenToWorld(Screen.Size, 0).Y, sky.Max.Y, 0.01f);
            // Twice the camera's size is the height of the view, and times the aspect its width.
            // The sky has to match this, neither short nor too wide.
            Assert.Equal(2 * camera.size * camera.Aspect, sky.Max.X - sky.Min.X, 0.01f);
            Assert.Equal(camera.Position.X, (sky.Min.X + sky.Max.X) / 2, 0.01f);
            Bounds meadow = play.Find<SpriteRenderer>("Meadow").Bounds!.Value;
            // The meadow may reach beyond the sky on both sides but not fall short of it. The
            // window size is the message, so that a failure names the shape.
            Assert.True(meadow.Min.X <= sky.Min.X + 0.01f && meadow.Max.X >= sky.Max.X - 0.01f, size);
        }
    }

    [Fact]
    public void Gondolas_hang_upright_on_the_turning_wheel_and_shadows_go_with_their_clouds()
    {
        using GamePlay play = GamePlay.Start(scene: "IntroScene");
        play.Until("scene IntroScene", 20);
        play.Wait(4);
        Transform gondola = play.Object("Gondola1").Transform, cloud = play.Object("Cloud1").Transform, shadow = play.Object("Shadow1").Transform;
        (Vector3 hung, float cloudX, float shadowX) = (gondola.WorldPosition, cloud.WorldPosition.X, shadow.WorldPosition.X);
        play.Wait(10);
        // The straight distance shows that the wheel has carried the gondola along; its angle must
        // nevertheless still be 0.
        Assert.InRange(Vector3.Distance(hung, gondola.WorldPosition), 0.5f, 1.5f);
        Assert.Equal(0, gondola.WorldAngles.Z, 0.01f);
        Assert.Equal(0, Vector3.Distance(gondola.WorldPosition, play.Object("TiedBalloon").Transform.WorldPosition), 0.001f);
        Assert.InRange(MathF.Abs(cloud.WorldPosition.X - cloudX), 0.5f, 5);
        // Shadows lie at another depth: for each unit the cloud drifts, its shadow goes 0.8 units
        // the same way.
        Assert.Equal(0.8f * (cloud.WorldPosition.X - cloudX), shadow.WorldPosition.X - shadowX, 0.001f);
    }

    [Theory]
    [InlineData(600, 1280)]
    [InlineData(720, 1280)]
    [InlineData(768, 1024)]
    [InlineData(900, 1000)]
    public void In_upright_windows_the_castle_is_seen_whole_below_the_name_and_the_menu_below_both(int width, int height)
    {
        const float towerTop = 4.57f, belowTheLine = 150; // only the g reaches lower, and it stands beside the tower
        using GamePlay play = GamePlay.Start(scene: "IntroScene", size: (width, height));
        play.Wait(3);
        // The point of the logo is compared directly with screen pixels, both counted from the
        // bottom. From below, the order has to be menu, tower, name.
        Vector3 name = play.Object("Logo").Transform.ToWorld(new Vector3(0, -belowTheLine, 0));
        float tower = Camera.Main!.WorldToScreen(new Vector3(0, towerTop, 0)).Y;
        Assert.InRange(tower, 0, name.Y);
        Assert.InRange(play.Object("PlayButton").Transform.WorldPosition.Y, 0, tower);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    public void On_a_long_way_up_scenery_goes_out_below_and_comes_back_above(int framesPerSecond)
    {
        using GamePlay play = GamePlay.Start(scene: "GalleryClimb", framesPerSecond: framesPerSecond);
        play.Wait(0.1f);
        Transform[] stretches = [.. Enumerable.Range(1, 4).Select(number => play.Object($"Stretch{number}/Near").Transform)];
        // A hundred rounds of half a second make 50 seconds, at 0.9 units a round a way of about
        // 90 units, long enough for the stretches to be used again.
        for (int i = 0; i < 100; i++)
        {
            float[] before = [.. stretches.Select(static stretch => stretch.LocalPosition.Y)];
            play.Wait(0.5f);
            for (int s = 0; s < stretches.Length; s++)
                if (MathF.Abs(before[s]) < 8) Assert.Equal(-0.9f, stretches[s].LocalPosition.Y - before[s], 0.07f); // whatever can be seen goes on evenly
            // The first five seconds are left out; after them at least one stretch must lie near
            // the middle, so that the picture is never bare.
            if (i >= 10) Assert.Contains(stretches, static stretch => MathF.Abs(stretch.LocalPosition.Y) < 4.6f);
        }
        Assert.False(play.Object("Hills").Active);
        // Chunks that are reused carry on counting, so the four end with numbers in a row, without
        // a gap or a double.
        Assert.Equal([9, 10, 11, 12], SceneObject.FindAll<BackgroundChunk>().Select(static chunk => chunk.ChunkIndex).Where(static index => index > 0).Order());
    }

    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    public void A_hop_rises_two_units_above_its_way_and_lands_exactly_where_it_should(int framesPerSecond)
    {
        using GamePlay play = GamePlay.Start(framesPerSecond: framesPerSecond, begin: static () => new SceneObject("Frog").AddComponent<DontDestroy>());
        Transform frog = play.Object("Frog").Transform;
        AnimateFromToHandler hop = new(frog, play.Find<DontDestroy>(), freezeRotation: true);
        hop.Set(Vector3.Zero, new Vector3(6, 3, -1));
        hop.StartAnimationSequence();
        double began = Clock.GameTime;
        float top = 0;
        // Stepped frame by frame, so that the highest point is not missed between two looks.
        while (hop.IsAnimating)
        {
            play.Step();
            // The way from (0, 0) to (6, 3) has the height x / 2 at every x; taking that off
            // leaves how far the hop rises above it.
            top = MathF.Max(top, frog.WorldPosition.Y - frog.WorldPosition.X / 2);
        }
        Assert.Equal(2, top, 0.01f);
        // The tolerance is a little more than one frame at 30 per second, which is 0.033.
        Assert.Equal(0.667, Clock.GameTime - began, 0.035);
        Assert.Equal(new Vector3(6, 3, -1), frog.WorldPosition);
    }

    [Fact]
    public void A_beat_that_is_cut_short_does_not_keep_the_next_from_being_seen()
    {
        using GamePlay play = StartEmpty();
        PulsateEffect heart = new SceneObject("Heart").AddComponent<PulsateEffect>();
        heart.Pulsate();
        play.Wait(0.2f);
        // Cuts the beat off in the middle, so its own end never comes. The next one must not wait
        // for that end, nor take the half-grown size as its base.
        Tween.CancelAll(heart.Object);
        play.Wait(0.1f);
        heart.Pulsate();
        play.Wait(0.25f);
        // A quarter of a second into the new beat is its peak of 1.2; 0.4 seconds later it is back
        // at 1.
        Assert.Equal(1.2f, heart.Transform.LocalScale.X, 0.02f);
        play.Wait(0.4f);
        Assert.Equal(1, heart.Transform.LocalScale.X, 0.001f);
    }
}
