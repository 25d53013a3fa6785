/*
 * Leads princesses through their states and checks how they answer to touch, throws, hunger, toys,
 * talks and long stretches of play. Many tests get the gallery scene from Start, and others start
 * a real room when they need its toys, its cat or its width. Follow steps the game until a state
 * is reached and returns the path, so that a test can check the way as well as the end. To reach a
 * case at once, tests also set positions, velocities and states by hand between frames. Such a
 * change has to come after whatever would overwrite it, for instance a velocity after the last
 * move of the pointer.
 */
using CreatureStateMachine.CreatureStateBehaviour;

namespace Tests;

public sealed class PrincessTests
{
    /// <summary>
    /// The step gives the new household a first frame before anybody looks at it. The caller owns
    /// the returned game and has to dispose of it.
    /// </summary>
    private static GamePlay Start(int princesses = 1, int seed = 1, int framesPerSecond = 60)
    {
        GamePlay play = GamePlay.Start("GalleryPrincesses", seed, framesPerSecond);
        play.Do($"household {princesses}");
        play.Step();
        return play;
    }

    private static PrincessBehaviour Baroque(GamePlay play) => play.Find<PrincessBehaviour>("princess_baroque");

    /// <summary>The states through which she goes until the last one named.</summary>
    private static List<CreatureState> Follow(GamePlay play, PrincessBehaviour princess, CreatureState until, float within = 10)
    {
        // The present state is already in the list, so a princess who is there from the start
        // yields one entry and no frame passes.
        List<CreatureState> states = [princess.State];
        // Running out of time raises no error here. A caller notices it only because the wanted
        // state is missing at the end of the list.
        for (float end = Clock.GameTime + within; princess.State != until && Clock.GameTime < end;)
        {
            play.Step();
            // Looks once a frame, so a state that begins and ends within one step is not recorded.
            if (princess.State != states[^1]) states.Add(princess.State);
        }
        return states;
    }

    [Fact]
    public void The_first_princess_curtsies_once_in_her_life_and_then_strolls_about()
    {
        string folder = Directory.CreateTempSubdirectory("crownlings-").FullName;
        using (GamePlay play = GamePlay.Start("GalleryPrincesses", data: folder))
        {
            // The second call starts its list with Walking, where the first one ended, so that
            // entry is skipped to keep it from counting twice.
            Assert.Equal([CreatureState.ShowAffection, CreatureState.Waiting, CreatureState.Walking, CreatureState.Waiting], [.. Follow(play, Baroque(play), CreatureState.Walking), .. Follow(play, Baroque(play), CreatureState.Waiting).Skip(1)]);
            KamoKIDS.SavedData.Save();
        }
        // With the saved folder she begins with Waiting, so the curtsy is remembered from one game
        // to the next.
        using (GamePlay play = GamePlay.Start("GalleryPrincesses", data: folder)) Assert.Equal(CreatureState.Waiting, Baroque(play).State);
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_thrown_princess_flies_no_faster_than_she_may_and_walks_on_where_she_lands()
    {
        using GamePlay play = Start();
        PrincessBehaviour princess = Baroque(play);
        // Lets the greeting pass first, so that the drag starts from a calm state.
        Follow(play, princess, CreatureState.Waiting);
        princess.mindBubble.Show(MindBubbleState.AdultEat);
        play.Press("princess_baroque/TouchArea");
        play.Do("move 640 300 in 0.2");
        Assert.Equal(CreatureState.Dragging, princess.State);
        Assert.False(princess.mindBubble.IsShowing); // or no toy would take her

        // The speed is 30, as 18 and 24 are the sides of a right triangle. Cut to 12, each part is
        // multiplied by 0.4, which gives 7.2 and 9.6: slower, but in the same direction.
        princess.rigidBody.Velocity = new Vector3(18, 24, 0);
        // The drag is ended by hand, straight after the velocity is set, so that no movement of
        // the pointer can replace it. The pointer itself is lifted only afterwards.
        princess.OnDragEnd(checkIfShouldEquip: true);
        Assert.True(Vector3.Distance(new Vector3(7.2f, 9.6f, 0), princess.rigidBody.Velocity) < 0.001f);
        Assert.Equal(1, GamePlay.CountSounds("AnimalThrown"));
        play.Release();
        Assert.Equal([CreatureState.GetBackUp, CreatureState.Walking], Follow(play, princess, CreatureState.Walking));
        Assert.True(MathF.Abs(princess.Position.Y - RoomBase.GetYFromZ(princess.Position.Z)) < 0.05f, $"she stands at {princess.Position}");

        play.Press("princess_baroque/TouchArea");
        Assert.Equal(CreatureState.Dragging, princess.State);
        princess.rigidBody.Velocity = new Vector3(12, 0, 0);
        princess.OnDragEnd(checkIfShouldEquip: true);
        // A speed of 12 without any upward part makes no sound of throwing. The sound of the first
        // throw no longer counts by now, or this would be 1.
        Assert.Equal(0, GamePlay.CountSounds("AnimalThrown")); // only along the floor
    }

    [Theory]
    [InlineData("princess_baroque", 0.03f)]
    [InlineData("princess_baroque", 0.15f)]
    [InlineData("Cat", 0.03f)]
    public void Whoever_is_tapped_hops_a_little_and_is_not_thrown(string name, float seconds)
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("household 1");
        RoomBase.Instance.SetCameraX(14, clamp: true);
        CreatureBehaviourBase creature = play.Find<CreatureBehaviourBase>(name);
        // Everybody is made to wait and the others are moved to X 20, so that the press at X 14
        // can meet only the creature under test.
        foreach (CreatureBehaviourBase one in SceneObject.FindAll<CreatureBehaviourBase>())
        {
            one.SetState(CreatureState.Waiting);
            one.Position = RoomBase.OnFloor(one == creature ? 14 : 20, -1);
        }
        play.Step();
        Vector3 ground = creature.Position;
        // Aims at the head, slightly to the right: 3 above the ground for a princess, 1.3 for the
        // smaller cat.
        Vector3 head = RoomBase.Instance.GameCamera.WorldToScreen(ground + new Vector3(0.2f, name == "Cat" ? 1.3f : 3, 0));
        // WorldToScreen counts height from below and the press command from above. On a screen 720
        // high, a head at 500 has to be pressed at 220.
        play.Do($"press {(int)head.X} {(int)(Screen.Height - head.Y)}");
        play.Wait(seconds);
        play.Release();
        Assert.Equal(CreatureState.GetBackUp, creature.State);
        float height = 0;
        // Keeps the highest point of the whole hop, measured from where the creature stood before
        // the press. The loop ends by itself when she leaves GetBackUp.
        for (; creature.State == CreatureState.GetBackUp; play.Step()) height = MathF.Max(height, creature.Position.Y - ground.Y);
        Assert.InRange(height, 0.3f, 1.6f);
    }

    /// <summary>
    /// With 0 she drops straight down, with 6 she also swings sideways. The dust has to be where
    /// she lands, not where she was let go.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(6)]
    public void Whoever_is_let_go_raises_some_dust_where_she_lands(float swing)
    {
        using GamePlay play = Start();
        PrincessBehaviour princess = Baroque(play);
        Follow(play, princess, CreatureState.Waiting);
        play.Press("princess_baroque/TouchArea");
        play.Do("move 640 300 in 0.2");
        play.Wait(0.3f);
        princess.rigidBody.Velocity = new Vector3(swing, 0, 0);
        princess.OnDragEnd(checkIfShouldEquip: false);
        play.Release();
        Follow(play, princess, CreatureState.Walking);
        // Compared in the frame in which she sets out, before she can walk away from the dust. A
        // second later the dust has to be gone.
        Assert.Equal(princess.Position.X, play.Object("Poof").Transform.WorldPosition.X, 0.3f);
        play.Wait(1);
        Assert.Null(Inspect.Find("Poof").OrNone);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    public void Who_is_thrown_out_of_sight_runs_back_to_the_player(int framesPerSecond)
    {
        using GamePlay play = Start(framesPerSecond: framesPerSecond);
        // The room is extended before the throw, because she has to land outside the view and
        // still be in the room.
        RoomBase.Instance.ExtendRoom(false);
        PrincessBehaviour princess = Baroque(play);
        Follow(play, princess, CreatureState.Waiting);
        play.Press("princess_baroque/TouchArea");
        play.Do("move 640 300 in 0.2");
        // This is faster than a throw may be: about 28.3 in all, so she leaves with roughly 8.5 in
        // each direction.
        princess.rigidBody.Velocity = new Vector3(20, 20, 0);
        princess.OnDragEnd(checkIfShouldEquip: true);
        play.Release();
        Follow(play, princess, CreatureState.Walking);
        // Makes sure that she did land out of sight, since otherwise the check after six seconds
        // would prove nothing.
        Assert.False(RoomBase.Instance.ObjIsInCameraArea(princess.Object));
        play.Wait(6);
        Assert.True(RoomBase.Instance.ObjIsInCameraArea(princess.Object), $"she is at {princess.Position}");
    }

    [Fact]
    public void Who_is_picked_up_at_the_edge_can_be_carried_away_before_the_room_comes_along()
    {
        using GamePlay play = Start();
        PrincessBehaviour princess = Baroque(play);
        Follow(play, princess, CreatureState.Waiting);
        RoomBase.Instance.ExtendRoom(false);
        // She stands close to the edge of what the camera shows from X 0, so that picking her up
        // puts the pointer there without any movement.
        princess.Position = princess.Position with { X = 7.2f };
        play.Step();
        play.Press("princess_baroque/TouchArea");
        play.Wait(0.6f);
        // Held still at the edge, she does not move the camera for the first 0.6 seconds, which
        // leaves time to carry her back. After another 0.6 seconds it has set off.
        Assert.Equal(0, RoomBase.Instance.GameCamera.Position.X);
        play.Wait(0.6f); // she is meant to go on in this direction
        Assert.True(RoomBase.Instance.GameCamera.Position.X > 0.5f);

        play.Do("move 640 400 in 0.2");
        float before = RoomBase.Instance.GameCamera.Position.X;
        // Coming from the middle she is carried to the edge on purpose, so here the camera must
        // have moved by more than 0.5 after only 0.3 seconds.
        play.Do("move 1270 400 in 0.1");
        play.Wait(0.2f);
        Assert.True(RoomBase.Instance.GameCamera.Position.X > before + 0.5f);
    }

    [Fact]
    public void Whoever_strolls_about_stops_in_front_of_the_toys()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("toys 99");
        play.Do("household 8");
        List<UnlockableItem> toys = SceneObject.FindAll<UnlockableItem>().FindAll(static toy => toy.Position.Z > -2); // nobody strolls further in front
        Dictionary<PrincessBehaviour, CreatureState> before = [];
        // Goes on until 30 stops have been seen in the whole household, however many frames that
        // takes.
        for (int stops = 0; stops < 30; play.Step())
        {
            foreach (PrincessBehaviour princess in RoomBase.Instance.PrincessesManager.Princesses)
            {
                // A stop is a change from Walking to Waiting between two frames, so those who wait
                // for another reason are not judged.
                if (before.GetValueOrDefault(princess) == CreatureState.Walking && princess.State == CreatureState.Waiting)
                {
                    stops++;
                    // She is hidden if she is within the toy's width, less 0.4, and further back
                    // than its front edge. With a toy at X 10 and Z 0, a HidingWidth of 2 and a
                    // Front of 1, stopping at X 11 and Z 0.5 would fail: 1 is less than 1.6, and
                    // -1 is less than 0.5.
                    Assert.DoesNotContain(toys, toy => MathF.Abs(toy.Position.X - princess.Position.X) < toy.HidingWidth - 0.4f && toy.Position.Z - toy.Front < princess.Position.Z);
                }
                before[princess] = princess.State;
            }
        }
    }

    [Theory]
    [InlineData("MainRoom")]
    [InlineData("SecondRoom")]
    public void Whoever_stands_beside_a_toy_sets_out_around_it(string room)
    {
        using GamePlay play = GamePlay.Start(room);
        play.Do("toys 99");
        play.Do("household 1");
        RoomBase.Instance.ExtendRoom(false);
        PrincessBehaviour princess = RoomBase.Instance.PrincessesManager.Princesses[0];
        foreach (UnlockableItem toy in RoomBase.Instance.Items)
        {
            RoomBase.Instance.SetCameraX(toy.Position.X, clamp: true);
            // Six places beside each toy, left or right and at three depths, with ten tries at
            // each, as a new goal is chosen every time. For i = 4 she stands 3 to the right and
            // 0.3 further back.
            for (int i = 0; i < 60; i++)
            {
                // The second part of this vector is the depth in the room, Z, and not a height.
                // The same holds for Destination.
                Vector2 beside = new(toy.Position.X + (i % 2 == 0 ? 3 : -3), toy.Position.Z + i % 3 * 0.3f);
                if (beside.Y > RoomBase.Instance.GetDepthBeforeToys(beside.X)) continue; // another toy is there
                princess.Position = RoomBase.OnFloor(beside.X, beside.Y);
                princess.StrollElsewhere();
                // Tests the straight line from her place to the goal just chosen. She need not
                // walk it.
                Assert.False(RoomBase.Instance.LeadsThroughToy(beside, princess.Destination), $"from {beside} beside {toy.Object.Name} to {princess.Destination}");
            }
        }
    }

    [Fact]
    public void Who_walks_along_the_room_comes_no_further_forward()
    {
        using GamePlay play = Start();
        PrincessBehaviour princess = Baroque(play);
        princess.Position = RoomBase.OnFloor(-5, 0);
        // Called first to set her walking. It also picks a goal of its own, so the goal of this
        // test has to be written over it afterwards.
        princess.StrollElsewhere();
        princess.Destination = new Vector2(5, 0);
        princess.walkStuckTimeout = 60; // it is not the goal that she had chosen
        // Start and goal both have depth 0, so any drift towards the player shows in Z. It is
        // checked in every frame and not just on arrival.
        for (; princess.State == CreatureState.Walking; play.Step()) Assert.Equal(0, princess.Position.Z, 0.05f);
        Assert.Equal(5, princess.Position.X, 0.4f);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(5)]
    [InlineData(15)]
    public void Nobody_strolls_through_the_cats_house(int seed)
    {
        using GamePlay play = GamePlay.Start("MainRoom", seed, framesPerSecond: 30);
        play.Do("household 8");
        play.Wait(3);
        Vector3 house = play.Object("CatHouse").Transform.Position;
        RoomBase.Instance.SetCameraX(house.X, clamp: true);
        // At 30 frames a second this is 100 seconds for each seed.
        for (int frame = 0; frame < 3000; frame++)
        {
            play.Step();
            // The forbidden strip reaches 1.6 to both sides of the house and lies between 0.1 and
            // 0.5 in front of its middle. Only walking counts, so one who is there in another
            // state is no failure.
            Assert.DoesNotContain(RoomBase.Instance.PrincessesManager.Princesses,
                princess => princess.State == CreatureState.Walking && MathF.Abs(princess.Position.X - house.X) < 1.6f && princess.Position.Z - house.Z is > -0.5f and < -0.1f); // behind it she may
        }
    }

    [Fact]
    public void She_is_hungry_after_one_and_a_half_to_three_minutes_and_gives_up_hope_after_a_while()
    {
        using GamePlay play = Start();
        PrincessBehaviour princess = Baroque(play);
        Follow(play, princess, CreatureState.WaitingForFood, within: 200);
        // Measured from the start of the game and not from the end of her greeting, hence ten
        // seconds more than three minutes are allowed.
        Assert.InRange(Clock.GameTime, 90, 190);
        Assert.True(princess.mindBubble.IsShowing);
        float began = Clock.GameTime;
        Follow(play, princess, CreatureState.Walking, within: 20);
        // She hopes for 10 to 14 seconds, with a tenth of a second to spare at both ends for the
        // length of a frame.
        Assert.InRange(Clock.GameTime - began, 9.9f, 14.1f);

        // Fed, she is heard as she eats up and strolls on.
        princess.SetFoodItem(ItemType.Drink);
        princess.SetState(CreatureState.Eating);
        // The sound belongs to the drink set above and comes some time into the meal, so it is
        // counted after 1.2 seconds while she is still eating.
        play.Wait(1.2f);
        Assert.Equal(1, GamePlay.CountSounds("AnimalDrink"));
        Assert.Equal([CreatureState.Eating, CreatureState.Walking], Follow(play, princess, CreatureState.Walking));
    }

    [Fact]
    public void Who_falls_out_of_the_world_is_back_in_the_next_frame()
    {
        using GamePlay play = Start();
        PrincessBehaviour princess = Baroque(play);
        princess.Position = new Vector3(3, -101, 0);
        play.Step();
        // She comes back to a fixed place and not above the spot where she fell: X is 0 again
        // although she was at 3.
        Assert.True(Vector3.Distance(new Vector3(0, 0.364f, 1), princess.Position) < 0.1f, $"she is at {princess.Position}");
    }

    /// <summary>
    /// The first two pairs stand 1.2 apart along the room and at nearly the same depth. In the
    /// third one stands behind the other, 0.3 aside and 1.2 in depth, and they do not talk.
    /// </summary>
    [Theory]
    [InlineData(1.2f, 0, true)]
    [InlineData(-1.2f, 0.2f, true)]
    [InlineData(0.3f, 1.2f, false)]
    public void Two_princesses_talk_if_they_meet_side_by_side(float x, float z, bool talk)
    {
        using GamePlay play = Start(2);
        PrincessBehaviour one = Baroque(play), other = play.Find<PrincessBehaviour>("princess_ancient_greek");
        one.Position = new Vector3(0, 0, 0);
        other.Position = RoomBase.OnFloor(x, z);
        one.mindBubble.Hide(); // what she thought when she came
        // This talk is made by the test and not by the room, so the test has to call Update after
        // every step or the talk would stand still.
        PrincessDialog dialog = new();
        dialog.Begin(one, other);
        Assert.Equal(talk, one.State == CreatureState.Talking && other.State == CreatureState.Talking);
        if (!talk)
        {
            // A talk that cannot take place is completed as soon as it has begun, and neither
            // princess is left in the state Talking.
            Assert.Equal(PrincessDialog.PrincessDialogState.Completed, dialog.State);
            return;
        }
        // At 60 frames a second, 3600 frames give the talk a minute to end. If it has not, the
        // check of the states below fails.
        for (int i = 0; i < 60 * 60 && dialog.State != PrincessDialog.PrincessDialogState.Completed; i++)
        {
            play.Step();
            dialog.Update();
            // The bubble has to be on the side away from the listener. With the talker at 0 and
            // the listener at 1.2 it must be left of 0, and in the other direction it must not be.
            foreach ((PrincessBehaviour talker, PrincessBehaviour listener) in new[] { (one, other), (other, one) }) // nobody's thought hangs over the other one
                Assert.True(!talker.mindBubble.IsShowing || talker.mindBubble.Position.X < talker.Position.X == talker.Position.X < listener.Position.X);
        }
        // A long talk has two to four rounds, any other exactly one.
        Assert.InRange(dialog.IterationCount, dialog.Type == PrincessDialog.DialogType.Long ? 2 : 1, dialog.Type == PrincessDialog.DialogType.Long ? 4 : 1);
        Assert.True(one.State != CreatureState.Talking && other.State != CreatureState.Talking);
    }

    [Fact]
    public void Who_is_picked_up_in_the_middle_of_a_talk_leaves_the_other_free_to_go()
    {
        using GamePlay play = Start(2);
        PrincessBehaviour one = Baroque(play), other = play.Find<PrincessBehaviour>("princess_ancient_greek");
        (one.Position, other.Position) = (default, new Vector3(1.5f, 0, 0));
        PrincessDialog dialog = new();
        dialog.Begin(one, other);
        // One update while both still talk, and one after the other has been picked up. It is this
        // second update that notices the loss and sends the one left behind on her way.
        dialog.Update();
        play.Press("princess_ancient_greek/TouchArea");
        play.Wait(0.1f);
        dialog.Update();
        Assert.Equal((CreatureState.Walking, CreatureState.Dragging), (one.State, other.State));
    }

    /// <summary>
    /// Each row names a state, the class that has to handle it and the state that follows. Where
    /// first and last are the same, she does not leave the state by herself and needs SetWalkState
    /// to get out of it. Hungry has no class of its own here but shares the one for waiting.
    /// </summary>
    [Theory]
    [InlineData(CreatureState.StopForFood, typeof(PrincessStopForFoodState), CreatureState.Walking)]
    [InlineData(CreatureState.AwaitMoveToToyState, typeof(PrincessAwaitMoveToToyState), CreatureState.Walking)]
    [InlineData(CreatureState.Teleported, typeof(PrincessTeleportedState), CreatureState.Waiting)]
    [InlineData(CreatureState.MovingToToy, typeof(PrincessMovingToToyState), CreatureState.InToy)]
    [InlineData(CreatureState.InBed, typeof(PrincessInBedState), CreatureState.InBed)]
    [InlineData(CreatureState.Petting, typeof(PrincessPettingState), CreatureState.Petting)]
    [InlineData(CreatureState.HorseRiding, typeof(PrincessHorseRidingState), CreatureState.HorseRiding)]
    [InlineData(CreatureState.InPod, typeof(PrincessInPodState), CreatureState.InPod)]
    [InlineData(CreatureState.Hungry, typeof(PrincessWaitingState), CreatureState.Hungry)]
    public void States_that_others_bring_about_end_as_they_should(CreatureState state, Type behaviour, CreatureState after)
    {
        using GamePlay play = Start();
        PrincessBehaviour princess = Baroque(play);
        Follow(play, princess, CreatureState.Waiting);
        princess.WaitTime = 1;
        // Teleported is tried from 3 above her place, so that she also has to get down before she
        // waits.
        if (state == CreatureState.Teleported) princess.Position += new Vector3(0, 3, 0);
        princess.SetState(state);
        Assert.IsType(behaviour, princess.CurrentStateBehaviour);
        // A state with a successor is followed until that comes. A lasting one is given five
        // seconds in which it must not end, except for Hungry, which is checked at once.
        if (after != state) Follow(play, princess, after);
        else if (state != CreatureState.Hungry) play.Wait(5);
        Assert.Equal(after, princess.State);
        princess.SetWalkState();
        play.Wait(1);
        // Waiting is allowed as well, since a short walk may be over within the second.
        Assert.True(princess.State is CreatureState.Walking or CreatureState.Waiting, $"she is {princess.State}");
        Assert.DoesNotContain(play.Messages, static line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void Only_a_unicorn_now_and_then_takes_off_and_comes_down_again()
    {
        using GamePlay play = Start();
        PrincessDataManager.Instance.AddNewPrincessData(PrincessType.unicorn, new PrincessData(9, PrincessType.unicorn, PrincessLifeType.Adult) { HasAdultAppeared = true });
        RoomBase.Instance.PrincessesManager.SpawnExistingPrincess(PrincessType.unicorn, forceSpawn: true);
        PrincessBehaviour unicorn = play.Find<PrincessBehaviour>("princess_unicorn"), baroque = Baroque(play);
        // Holds each change of gait once. She is looked at once a second, so a change back within
        // the same second is missed.
        List<WalkTypes> ways = [unicorn.WalkingType];
        for (int i = 0; i < 120; i++)
        {
            play.Wait(1);
            Assert.Equal(WalkTypes.Walk, baroque.WalkingType);
            Assert.NotEqual(CreatureState.TransitioningWalkState, unicorn.State); // she is on her way meanwhile
            if (unicorn.WalkingType != ways[^1]) ways.Add(unicorn.WalkingType);
        }
        // More than four entries, the first being how she began, mean at least four changes within
        // two minutes.
        Assert.True(ways.Count > 4, $"she changed {ways.Count - 1} times");
    }

    [Fact]
    public void A_princess_pulled_out_of_a_pod_forgets_it()
    {
        using GamePlay play = Start();
        PrincessBehaviour princess = Baroque(play);
        Follow(play, princess, CreatureState.Waiting);
        SceneObject thing = new("Pod");
        RestingMachine machine = thing.AddComponent<RestingMachine>();
        // The pod is put together by hand, with a collider and a machine on the same object,
        // because the scene is not asked for a real one.
        MachinePod pod = (MachinePod)thing.AddComponent(new MachinePod { podSnap = thing.Transform, boxCol = thing.AddComponent<RectCollider>(), machine = machine });
        // She is put in without the machine's help, so the test itself has to tell the pod who is
        // inside.
        pod.Princess = princess;
        princess.PutInsidePod(pod);
        play.Wait(1);
        Assert.False(princess.sortingGroup.Enabled);
        play.Press("princess_baroque/TouchArea");
        play.Wait(0.1f);
        // Being pulled out has to undo everything: she no longer knows the pod, her sortingGroup
        // is on again, and the machine has been told which pod is empty.
        Assert.Equal((CreatureState.Dragging, null, true, pod), (princess.State, princess.MachinePod, princess.sortingGroup.Enabled, machine.Emptied));
    }

    /// <summary>
    /// The least a machine needs for this test. It is never in the middle of a matching, lets her
    /// out at any time, and keeps the pod that was reported as emptied so that the test can compare
    /// it.
    /// </summary>
    private sealed class RestingMachine : MachineToy
    {
        public MachinePod? Emptied { get; private set; }
        public override bool MatchingInProgress => false;
        public override bool PrincessCanBeTeleportedOut => true;
        public override void TryPutPrincessInPod(PrincessBehaviour princess, MachinePod pod) => princess.PutInsidePod(pod);
        public override void TryForceRemove(PrincessBehaviour princess) => princess.RemovedFromPod();
        public override void ResetMachineOnPrincessDraggedOut(MachinePod pod) => Emptied = pod;
    }

    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    public void Twelve_princesses_live_for_half_an_hour_without_getting_stuck_or_lost(int framesPerSecond)
    {
        using GamePlay play = Start(12, framesPerSecond: framesPerSecond);
        IReadOnlyList<PrincessBehaviour> princesses = RoomBase.Instance.PrincessesManager.Princesses;
        // Remembers for each princess her state and when it was first seen. Only those present at
        // the start have an entry, so a newcomer in the list would end the test with an exception.
        Dictionary<PrincessBehaviour, (CreatureState State, float Since)> now = princesses.ToDictionary(static one => one, static one => (one.State, 0f));
        int walks = 0, talks = 0, meals = 0;
        for (int second = 0; second < 1800; second++)
        {
            // As many frames as make up one second, so both rates cover the same 1800 seconds of
            // play.
            play.Step(framesPerSecond);
            foreach (PrincessBehaviour princess in princesses)
            {
                RoomBase room = RoomBase.Instance;
                Assert.InRange(princess.Position.X, -room.RoomWidthLeft, room.RoomWidthRight);
                Assert.InRange(princess.Position.Z, -5, 3);
                if (princess.State == now[princess].State)
                {
                    // Judged by one look a second: whoever leaves a state and is back in it by the
                    // next look counts as having stayed.
                    Assert.True(Clock.GameTime - now[princess].Since < 60, $"{princess.Name} has been {princess.State} for a minute");
                    continue;
                }
                now[princess] = (princess.State, Clock.GameTime);
                if (princess.State == CreatureState.Walking) walks++;
                if (princess.State == CreatureState.Talking) talks++;
                if (princess.State == CreatureState.WaitingForFood) meals++;
            }
        }
        Assert.DoesNotContain(play.Messages, static line => line.Level >= LogLevel.Error);
        // Guards against a household that breaks no rule because it does nothing. For twelve
        // princesses, 2000 walks in half an hour are about one every 11 seconds for each.
        Assert.True(walks > 2000 && talks > 100 && meals > 100, $"{walks} walks, {talks} talks, {meals} meals");
    }

    [Fact]
    public void She_and_a_toy_also_live_in_a_scene_that_is_no_room()
    {
        using GamePlay play = GamePlay.Start("GalleryPhysics");
        // Without a room nothing else here marks the ground, and she has to know the slope as
        // floor to be grounded later.
        play.Object("Slope").Tag = CreatureBehaviourBase.COL_BOTTOM_TAG;
        PrincessBehaviour princess = Assets.Load<Template>("princesses/Princess")!.Copy(Vector3.Zero, Quaternion.Identity).GetComponent<PrincessBehaviour>()!;
        // There is no room to set up what is copied from a template, so the test calls Init on the
        // princess and on the swing itself.
        princess.Init(PrincessType.baroque);
        ToyBase swing = Assets.Load<Template>("rooms/toys/Swings")!.Copy(new Vector3(2, 0, 0), Quaternion.Identity).GetComponentsInChildren<ToyBase>().First();
        swing.Init();
        play.Do("press 300 300");
        Follow(play, princess, CreatureState.Walking, within: 30);
        Assert.True(princess.IsGrounded);
        Assert.True(swing.EquipToy(princess));
        Assert.Equal([CreatureState.InToy, CreatureState.Walking], Follow(play, princess, CreatureState.Walking, within: 30));
        // With no room to give its width, her next goal still has to lie within 8 of the middle.
        // The last check makes sure that no room has come into being along the way.
        Assert.InRange(princess.Destination.X, -8, 8);
        Assert.False(RoomBase.InstanceExists);
    }

    [Fact]
    public void Whoever_is_let_go_at_the_very_front_of_the_room_falls_to_the_floor()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("household 1");
        play.Wait(0.5f);
        PrincessBehaviour princess = play.Find<PrincessBehaviour>("princess_baroque");
        play.Press("princess_baroque");
        // Set while she is still held, so that she is let go from exactly this place.
        princess.Position = new Vector3(0, 1.5f, -4.2f); // as after a wipe along the floor: her body leans against the front wall
        play.Wait(0.2f);
        play.Release();
        play.Wait(2);
        // The height of the floor depends on the depth, so it is worked out for the place where
        // she ended up and not for where she was let go.
        Assert.Equal(RoomBase.GetYFromZ(princess.Position.Z), princess.Position.Y, 0.2f);
    }

    [Fact]
    public void Who_looks_where_nobody_is_for_five_seconds_gets_company()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("household 3");
        play.Object("Toys").Active = false; // so that everybody is free
        play.Wait(0.5f);
        foreach (PrincessBehaviour princess in RoomBase.Instance.PrincessesManager.Princesses) princess.SetState(CreatureState.Waiting);
        RoomBase.Instance.SetCameraX(30, clamp: true);
        // Four seconds are still too few, so nobody may be in view yet.
        play.Wait(4);
        Assert.Equal(0, CountSeen());
        float[] places = [0, 0];
        // Follows the two who are furthest to the right for up to 120 frames, or until the first
        // has passed X 15. The zeros above only let the loop begin.
        for (int i = 0; i < 120 && places[0] < 15; i++, play.Step()) places = [.. RoomBase.Instance.PrincessesManager.Princesses.Select(static princess => princess.Position.X).OrderDescending()];
        // Those who come must not run in one spot: the second has to be more than 1 behind the
        // first.
        Assert.True(places[0] - places[1] > 1, "one runs behind the other");
        play.Wait(4);
        Assert.InRange(CountSeen(), 1, 2);

        static int CountSeen() => RoomBase.Instance.PrincessesManager.Princesses.Count(static princess => RoomBase.Instance.ObjIsInCameraArea(princess.Object));
    }

    [Theory]
    [InlineData(CreatureState.Teleported)]
    [InlineData(CreatureState.WaitingForFood)]
    [InlineData(CreatureState.StopForFood)]
    [InlineData(CreatureState.Waiting)] // for a party, which leads her
    public void A_unicorn_who_is_stopped_in_flight_stands_on_her_feet(CreatureState stop)
    {
        using GamePlay play = Start(20);
        PrincessBehaviour unicorn = play.Find<PrincessBehaviour>("princess_unicorn");
        // Waits for a flight to happen by itself, for at most 10000 frames, because the case needs
        // her real way of taking off.
        for (int i = 0; i < 10000 && unicorn is not { State: CreatureState.Walking, WalkingType: WalkTypes.Fly }; i++) play.Step();
        // For a party she is led from outside, so her own behaviour is switched off before the
        // state is set. She has to be on her feet all the same.
        unicorn.Enabled = stop != CreatureState.Waiting;
        unicorn.SetState(stop);
        // Teleporting takes its time, so its end is awaited before the gait is judged. The other
        // states must have brought her down after a single frame.
        if (stop == CreatureState.Teleported) Follow(play, unicorn, CreatureState.Waiting);
        play.Step();
        // Both have to agree: the way of walking she is set to and the clip that is really
        // playing.
        Assert.Equal((WalkTypes.Walk, "idle"), (unicorn.WalkingType, unicorn.animList.TrackMovement.Track!.Clip!.Name));
    }

    [Fact]
    public void A_unicorn_who_takes_off_in_the_middle_of_a_walk_goes_on()
    {
        using GamePlay play = Start(20);
        PrincessBehaviour unicorn = play.Find<PrincessBehaviour>("princess_unicorn");
        Follow(play, unicorn, CreatureState.Walking);
        // Each call may change between walking and flying, so it is repeated to meet changes in
        // both directions.
        for (int i = 0; i < 20; i++)
        {
            unicorn.SetWalkState(); // as a wall has her do
            Assert.True(unicorn is { State: CreatureState.Walking, CurrentStateBehaviour: PrincessWalkingState });
            string gait = unicorn.animList.TrackMovement.Track!.Clip!.Name;
            // True on both sides or false on both: a flying unicorn plays a clip for flying or for
            // sitting down on her cloud, and a walking one plays neither.
            Assert.Equal(unicorn.WalkingType == WalkTypes.Fly, gait.StartsWith("fly", StringComparison.Ordinal) || gait.StartsWith("cloud-sit-down", StringComparison.Ordinal));
        }
    }
}
