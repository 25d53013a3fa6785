/*
 * Plays with the toys, beds and tools of the MainRoom, and with one toy of the HorseRanch, frame
 * by frame. A toy goes from Empty through Equipping, Equipped and Removing back to Empty, while
 * the princess is InToy or InBed and then Walking; the tests measure these times and look at what
 * is shown, heard and saved along the way. Start gives a household of one, PutOn seats her, and
 * TimeUntil steps the game to a wanted state. Toys beyond the first ones have to be added with the
 * toys command before they are looked up.
 */
using KamoKIDS;

namespace Tests;

public sealed class ToyTests
{
    /// <summary>
    /// A household of one keeps others from taking the toy under test. The caller disposes the
    /// game.
    /// </summary>
    private static GamePlay Start(out PrincessBehaviour princess)
    {
        GamePlay play = GamePlay.Start("MainRoom");
        play.Do("household 1");
        play.Wait(0.5f);
        princess = play.Find<PrincessBehaviour>("princess_baroque");
        return play;
    }

    /// <summary>Seconds until the toy is in this state.</summary>
    private static float TimeUntil(GamePlay play, ToyBase toy, EquippableMapObjectState state)
    {
        // It gives up after 20 seconds of game time and returns about 20 instead of failing, so a
        // toy that never gets there shows up in the caller's comparison.
        float start = Clock.GameTime;
        while (toy.State != state && Clock.GameTime < start + 20) play.Step();
        return Clock.GameTime - start;
    }

    /// <summary>All toys are there, and she jumps onto one of them.</summary>
    private static ToyBase PutOn(GamePlay play, PrincessBehaviour princess, string name)
    {
        play.Do("toys 99");
        play.Step();
        ToyBase toy = play.Find<ToyBase>(name);
        // She starts right beside the toy, so the jump does not depend on where she happened to
        // stroll.
        princess.Position = toy.Position + new Vector3(1, -1, 0);
        Assert.True(toy.EquipToy(princess));
        return toy;
    }

    [Fact]
    public void A_princess_dropped_on_a_toy_stays_a_while_and_comes_back_to_where_she_stood()
    {
        using GamePlay play = Start(out PrincessBehaviour princess);
        ToyBase swing = play.Find<ToyBase>("Swings");
        // Two to the left and two in front of the swing: far enough from it that coming back to
        // this place can be told from landing beside the toy.
        princess.Position = RoomBase.OnFloor(swing.Position.X - 2, swing.Position.Z - 2);
        play.Step();
        play.Drag("princess_baroque", "Swings/Body");
        Assert.Equal((CreatureState.InToy, EquippableMapObjectState.Equipping), (princess.State, swing.State));
        // The place is noted as soon as the drag ends, while the jump has only begun. This is
        // where she has to return to within 0.2.
        Vector3 dropped = princess.Position;

        Assert.Equal(0.7f, TimeUntil(play, swing, EquippableMapObjectState.Equipped), 0.06f);
        // A toy that is in use refuses, even the one who already sits on it.
        Assert.False(swing.EquipToy(princess));
        // The stay is counted from the end of the jump and not from the drop, which is why the
        // state Equipped is awaited first.
        Assert.Equal(swing.timeInToy, TimeUntil(play, swing, EquippableMapObjectState.Removing), 0.05f);
        Assert.Equal(0.7f, TimeUntil(play, swing, EquippableMapObjectState.Empty), 0.06f);
        Assert.Equal(CreatureState.Walking, princess.State);
        Assert.Equal(dropped.X, princess.Position.X, 0.2f);
        Assert.Equal(dropped.Z, princess.Position.Z, 0.2f);
        Assert.Equal(RoomBase.GetYFromZ(princess.Position.Z), princess.Position.Y, 0.05f);

        // The refusal lasts a moment after she has landed, or she would be caught again where she
        // comes down. After 0.35 seconds it is over.
        Assert.False(swing.EquipToy(princess)); // she has only just left
        play.Wait(0.35f);
        Assert.True(swing.EquipToy(princess));
    }

    [Fact]
    public void Whoever_is_dropped_on_the_ball_lands_on_the_floor()
    {
        using GamePlay play = Start(out PrincessBehaviour princess);
        play.Find<ToyBall>().Position = RoomBase.OnFloor(-0.5f, -3); // away from the swing
        princess.Position = RoomBase.OnFloor(-2.5f, -3);
        play.Step();
        play.Drag("princess_baroque", "Ball/Body");
        play.Wait(2);
        Assert.NotEqual(CreatureState.InToy, princess.State);
        // The height of the floor depends on the depth, so y is compared with what belongs to her
        // z. The ball takes nobody in, and she must not stay hanging on top of it.
        Assert.Equal(RoomBase.GetYFromZ(princess.Position.Z), princess.Position.Y, 0.05f);
    }

    [Fact]
    public void A_toy_swells_under_whoever_is_carried_over_it_unless_it_is_in_use()
    {
        using GamePlay play = Start(out PrincessBehaviour princess);
        ToyBase couch = play.Find<ToyBase>("PinkCouch/Seat3");
        ScaleByZ size = play.Find<ScaleByZ>("PinkCouch/Body");
        // The couch is drawn at a size that depends on its depth, so the swelling is measured
        // against its own size at rest: a tenth more.
        float atRest = size.scaleMultiplier;
        play.Press("princess_baroque");
        play.MoveTo("PinkCouch/Seat3/Place", 0.3f);
        play.Wait(0.6f);
        Assert.Equal(atRest * 1.1f, size.scaleMultiplier, 0.005f);

        play.Release();
        play.Wait(1);
        // Once she sits there the toy is in use and has to be back at its size, although she is
        // still over it.
        Assert.Equal((EquippableMapObjectState.Equipped, atRest), (couch.State, MathF.Round(size.scaleMultiplier, 3)));
    }

    [Theory]
    [InlineData("Swings", -1.5f)] // others stand before it
    [InlineData("Fountain", 1.6f)] // she hangs over it, the finger points above
    [InlineData("TeaTimeTable", 1.6f)]
    [InlineData("MagicalBookshelf", 1.6f)]
    [InlineData("MagicalPlant", 1.6f)]
    public void A_toy_takes_whoever_is_let_go_right_before_it_and_forgets_how_she_came(string name, float finger)
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("toys 99");
        play.Do("household 4");
        play.Wait(0.5f);
        UnlockableItem toy = play.Find<UnlockableItem>(name);
        RoomBase.Instance.SetCameraX(toy.Position.X, clamp: true);
        RoomBase.Instance.KMCCat!.Object.Active = false; // she would rather pet it
        PrincessBehaviour carried = play.Find<PrincessBehaviour>("princess_baroque");
        // The others are lined up right in front of the toy, where they could take the touch or
        // the drop, and the one to be carried stands 3 to the right.
        foreach (PrincessBehaviour each in RoomBase.Instance.PrincessesManager.Princesses)
        {
            each.Position = RoomBase.OnFloor(toy.Position.X + (ReferenceEquals(each, carried) ? 3 : 0), -3);
            each.SetState(CreatureState.AwaitMoveToToyState); // they stand still
        }
        // The loop has made her stand still like the others; she needs an ordinary state again
        // before she can be picked up.
        carried.SetState(CreatureState.Waiting);
        play.Step();
        play.Press("princess_baroque/TouchArea");
        // The finger is 1 plus the given offset above the foot of the toy: -1.5 gives half a unit
        // below it, 1.6 gives 2.6 above.
        Vector3 place = Camera.Main!.WorldToScreen(toy.Position + new Vector3(0, 1 + finger, 0));
        play.Do(FormattableString.Invariant($"move {place.X} {Screen.Height - place.Y} in 0.1"));
        play.Wait(0.8f);
        play.Release();
        play.Wait(0.1f);
        Assert.Equal(CreatureState.InToy, carried.State);
        play.Wait(1.5f);
        // While she is carried she is drawn before everything else and belongs to a finger. Both
        // have to be undone, or she would cover the toy and still count as touched.
        Assert.Equal((CreatureState.InToy, 0), (carried.State, carried.sortingGroup.sortingOrder));
        Assert.Null(carried.Touch);
    }

    [Fact]
    public void Whoever_stands_before_a_way_out_leaves_the_room_when_she_is_carried_and_not_for_a_tap()
    {
        using GamePlay play = Start(out PrincessBehaviour princess);
        play.Do("toys 99");
        play.Wait(0.5f);
        MakeUpTable table = play.Find<MakeUpTable>();
        RoomBase.Instance.SetCameraX(table.Position.X, clamp: true);
        Vector3 place = RoomBase.Instance.GameCamera!.WorldToScreen(table.Position + new Vector3(0.3f, 1.5f, 0));
        // Whole pixels, written with the invariant culture, so that the same text serves as the
        // target of a tap, a press and a move.
        string point = FormattableString.Invariant($"{place.X:0} {Screen.Height - place.Y:0}");
        // Two gestures end at the same point. The tap must leave her where she is; the press that
        // goes away to 300 300 and comes back has carried her, and letting go sends her out.
        foreach ((string[] touches, bool leaves) in ((string[], bool)[])[([$"tap {point}"], false), ([$"press {point}", "move 300 300 in 0.3", $"move {point} in 0.3", "release"], true)])
        {
            // She is put back before either gesture, since the first may have made her walk away.
            princess.Position = RoomBase.OnFloor(table.Position.X + 0.3f, -3);
            princess.SetState(CreatureState.Waiting);
            play.Step();
            foreach (string touch in touches) play.Do(touch);
            play.Wait(0.5f);
            Assert.Equal(leaves, princess.State == CreatureState.InToy);
            play.Wait(1);
        }
    }

    [Fact]
    public void Whoever_sits_on_a_toy_that_goes_away_stands_on_the_floor_again()
    {
        using GamePlay play = Start(out PrincessBehaviour princess);
        play.Drag("princess_baroque", "PinkCouch/Seat1/Place");
        play.Wait(2);
        // The checks follow without a step in between: she has to be freed at once while the toy
        // is being switched off, because it gets no further frames to do so.
        play.Object("PinkCouch").Active = false;
        Assert.Equal(CreatureState.Walking, princess.State);
        Assert.Equal(RoomBase.GetYFromZ(princess.Position.Z), princess.Position.Y, 0.05f);
        // On a toy her body is moved by hand; on the floor physics must have it back or she would
        // not fall or be pushed.
        Assert.False(princess.rigidBody.isKinematic);
    }

    [Fact]
    public void The_portals_box_answers_a_tap_and_comes_to_rest_as_it_was()
    {
        using GamePlay play = Start(out _);
        PortalBox item = play.Find<PortalBox>();
        RoomBase.Instance.SetCameraX(item.Position.X, clamp: true);
        do play.Step();
        while (item is PortalBox { IsPlayingIdle: true }); // it hops only when it does not stir by itself
        (string?, float) atRest = Look();
        play.Tap("PortalBox/Body");
        // After 0.2 seconds the hop is in full swing, and 1.5 seconds later clip and height must
        // equal those from before the tap.
        play.Wait(0.2f);
        Assert.NotEqual(atRest, Look());
        play.Wait(1.5f);
        Assert.Equal(atRest, Look());

        (string?, float) Look() => (item.figure.Tracks[(int)AnimationTrack.Special]?.Clip?.Name, MathF.Round(item.figure.Transform.LocalPosition.Y, 3));
    }

    [Fact]
    public void The_walker_rolls_about_with_whoever_jumps_in_and_lets_her_go_where_she_came_from()
    {
        using GamePlay play = Start(out PrincessBehaviour princess);
        play.Do("toys 99");
        play.Step();
        ToyWalker walker = play.Find<ToyWalker>();
        // She starts one unit to the right of the walker, so that jumping in and coming back are
        // both visible in x.
        float home = walker.Position.X, place = home + 1;
        Assert.InRange(home, walker.minX, walker.maxX); // or it could only ever roll one way
        princess.Position = RoomBase.OnFloor(place, -3);
        Assert.True(walker.EquipToy(princess));
        while (walker.State == EquippableMapObjectState.Equipping)
        {
            play.Step();
            Assert.InRange(princess.Position.X, home - 0.1f, place + 0.1f); // though nobody has looked at the walker yet
        }
        // Inside the walker she is hidden and a figure that belongs to it is shown in her stead.
        // The two have to change places exactly, or she would be seen twice or not at all.
        Assert.Equal((false, true), (princess.Object.Active, walker.fakeAnimal.Object.Active));
        play.Wait(1.4f);
        // It may roll either way, so only the distance counts: 1.4 seconds at its walking speed.
        Assert.Equal(1.4f * walker.walkingSpeed, MathF.Abs(walker.Position.X - home), 0.1f);

        // With the 1.4 seconds already waited this makes a ride of 5 seconds.
        Assert.Equal(3.6f, TimeUntil(play, walker, EquippableMapObjectState.Removing), 0.1f);
        Assert.Equal((true, false), (princess.Object.Active, walker.fakeAnimal.Object.Active));
        TimeUntil(play, walker, EquippableMapObjectState.Empty);
        // She returns to where she jumped from, although the walker has rolled away meanwhile.
        Assert.Equal((CreatureState.Walking, place), (princess.State, MathF.Round(princess.Position.X, 1)));
    }

    [Theory]
    [InlineData("FoodBox")]
    [InlineData("WandBox")]
    public void A_tool_hops_when_it_is_tapped_and_who_sits_in_a_toy_shakes_her_head_at_it(string tool)
    {
        using GamePlay play = Start(out PrincessBehaviour princess);
        play.Do("toys 99");
        play.Do("use Swings");
        play.Wait(3);
        ItemBehaviour item = play.Find<ItemBehaviour>(tool);
        (float rest, float highest) = (item.Position.Y, 0);
        play.Tap(tool);
        // The hop is over within 40 frames, so its highest point is collected frame by frame; a
        // single look afterwards would only find the tool at rest.
        for (int frame = 0; frame < 40; frame++)
        {
            play.Step();
            highest = MathF.Max(highest, item.Position.Y - rest);
        }
        Assert.InRange(highest, 10, 40);
        Assert.Equal(rest, item.Position.Y, 0.5f);

        List<string> heard = [];
        // The mixer reports clips as they start. Names are compared by their beginning, because a
        // sound can have several variants.
        AudioMixer.Main.Started += (_, clip) => heard.Add(clip.Name);
        play.Press(tool);
        // The aim is her lap, 1.5 above her feet, since she sits on the swing and not where she
        // stood before.
        Vector3 lap = Camera.Main!.WorldToScreen(princess.Position + new Vector3(0, 1.5f, 0));
        play.Do(FormattableString.Invariant($"move {lap.X} {Screen.Height - lap.Y} in 0.3"));
        play.Release();
        play.Wait(0.1f);
        // She refuses the tool by shaking her head and stays on the toy; the laugh follows within
        // the next 1.2 seconds.
        Assert.Equal((CreatureState.InToy, princess.AnimationsData.HeadShake.RefAni.Clip), (princess.State, princess.skeletonAnimation.Tracks[5]?.Clip));
        play.Wait(1.2f);
        Assert.Contains(heard, static name => name.StartsWith("AnimalLaugh", StringComparison.Ordinal));

        // The list is emptied so that only what is heard in bed counts from here on.
        heard.Clear();
        // She has to be off the swing before the bed can take her.
        princess.BreakOff();
        play.Do("use CloudBed");
        play.Until("CloudBed.BedBehaviour.State == Equipped");
        play.Press(tool);
        play.MoveTo("princess_baroque", 0.3f);
        play.Release();
        play.Wait(0.1f);
        // Asleep she answers the tool with a sigh and must not be woken by it.
        Assert.Equal(CreatureState.InBed, princess.State);
        Assert.Contains(heard, static name => name.StartsWith("AnimalSigh", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData("Bathtub", PrincessSounds.AnimalLaugh)]
    [InlineData("CarriageBed", PrincessSounds.AnimalSigh)] // asleep, and behind a seat of the shelf beside it
    [InlineData("MagicalBookshelf", PrincessSounds.AnimalLaugh, false)]
    public void Whoever_has_a_toy_to_herself_answers_a_finger(string toy, PrincessSounds answer, bool isHeard = true)
    {
        using GamePlay play = Start(out PrincessBehaviour princess);
        play.Do("toys 99");
        play.Do($"use {toy}");
        play.Wait(3);
        List<string> heard = [];
        AudioMixer.Main.Started += (_, clip) => heard.Add(clip.Name);
        // One unit above her position is her body, in whatever toy she sits. The y is turned round
        // because the tap command counts from the top.
        Vector3 at = Camera.Main!.WorldToScreen(princess.Position + new Vector3(0, 1, 0));
        play.Do(FormattableString.Invariant($"tap {at.X} {Screen.Height - at.Y}"));
        // Silence is expected as well as sound: on the bookshelf, a toy for several, the tap must
        // not make her laugh.
        Assert.Equal(isHeard, heard.Exists(name => name.StartsWith(answer.ToString(), StringComparison.Ordinal)));
        Assert.True(princess.State is CreatureState.InToy or CreatureState.InBed);
    }

    [Fact]
    public void A_carpet_turns_once_at_the_end_of_its_way_and_its_rider_with_it()
    {
        using GamePlay play = Start(out PrincessBehaviour princess);
        play.Do("toys 99");
        play.Step();
        ToyFlyingCarpet carpet = play.Find<ToyFlyingCarpet>();
        (carpet.minX, carpet.maxX) = (carpet.Position.X - 0.3f, carpet.Position.X + 0.3f);
        // The way has just been cut to 0.6 units, so the carpet has to turn many times within the
        // 12 seconds. The moments at which the sound of turning starts are collected here.
        List<double> turns = [];
        AudioMixer.Main.Started += (_, clip) =>
        {
            if (clip.Name.StartsWith(nameof(MainRoomToysSounds.FlyingCarpet_DirectionChange), StringComparison.Ordinal)) turns.Add(Clock.ExactGameTime);
        };
        play.Do("use FlyingCarpet");
        for (double end = Clock.ExactGameTime + 12; Clock.ExactGameTime < end;)
        {
            float before = carpet.Position.X;
            play.Step();
            // Direction is told from the movement within one frame, so frames without any are
            // passed over. Flying to the right means that her picture is mirrored.
            if (carpet.State == EquippableMapObjectState.Equipped && carpet.Position.X != before) Assert.Equal(carpet.Position.X > before, princess.skeletonAnimation.Tracks[(int)AnimationTrack.Movement]!.IsMirrored);
        }
        Assert.True(turns.Count > 5);
        // Each turn is compared with the next one. A pause of less than 0.1 seconds would mean
        // that one turn was counted twice, with the carpet flipping to and fro at the end.
        Assert.All(turns.Zip(turns.Skip(1), static (one, next) => next - one), static pause => Assert.True(pause > 0.1));
    }

    [Theory]
    [InlineData("DragonPet")]
    [InlineData("HotAirBaloon")]
    [InlineData("ShootingTarget")]
    public void Some_toys_mind_no_finger_free_or_in_use(string name)
    {
        using GamePlay play = Start(out PrincessBehaviour princess);
        play.Do("toys 99");
        play.Wait(1);
        ToyBase toy = play.Find<ToyBase>(name);
        RoomBase.Instance.SetCameraX(toy.Position.X, clamp: true);
        play.Step();
        List<string> heard = [];
        AudioMixer.Main.Started += (_, clip) => heard.Add(clip.Name);
        play.Press(name + "/Body");
        // The finger is still down here, the moment at which other toys would react.
        Assert.False(toy.Hover!.Hovering);
        play.Release();
        play.Step();
        play.Do($"use {name}");
        play.Wait(3);
        // The second half taps the rider: she stays where she is, and neither the pop nor her
        // laugh may be heard.
        play.Tap("princess_baroque");
        play.Step();
        Assert.Equal((CreatureState.InToy, toy), (princess.State, princess.toy));
        Assert.DoesNotContain(heard, static one => one.StartsWith(nameof(UISounds.Pop), StringComparison.Ordinal) || one.StartsWith(nameof(PrincessSounds.AnimalLaugh), StringComparison.Ordinal));
    }

    [Fact]
    public void The_bow_stays_in_her_hand_until_she_leaves_the_range()
    {
        using GamePlay play = Start(out PrincessBehaviour princess);
        ToyBase range = PutOn(play, princess, "ShootingTarget");
        TimeUntil(play, range, EquippableMapObjectState.Equipped);
        // Two frames pass before the bow is in her hand. From then on it is checked in each frame,
        // because a change of clip could drop it for a single one.
        for (play.Step(2); range.State == EquippableMapObjectState.Equipped; play.Step()) Assert.True(HoldsSomething());
        // One frame after the end the hand has to be empty, or she would carry the bow through the
        // room.
        play.Step();
        Assert.False(HoldsSomething());

        bool HoldsSomething() => princess.skeletonAnimation.Skeleton.Holding != Arms.None;
    }

    [Fact]
    public void A_bath_is_heard_for_as_long_as_somebody_sits_in_it()
    {
        using GamePlay play = Start(out PrincessBehaviour princess);
        ToyBase bath = PutOn(play, princess, "Bathtub");
        // She is still jumping, and the water starts only when she sits in it.
        Assert.Equal(0, CountWater());
        TimeUntil(play, bath, EquippableMapObjectState.Equipped);
        Assert.Equal(2, CountWater());
        bath.BeginRemove();
        // One frame is enough: the water stops when she begins to leave and not when the bath is
        // empty.
        play.Step();
        Assert.Equal(0, CountWater());

        static int CountWater() => SceneObject.FindAll<SoundSource>().Count(static one => one.source.Clip.OrNone?.Name is { } name && (name.Contains("Bubbling") || name.Contains("WaterMovement")));
    }

    [Fact]
    public void Whoever_is_brought_to_a_toy_for_several_calls_the_nearest_and_all_leave_together()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("toys 99");
        play.Do("household 7");
        play.Wait(1);
        MultipleSeatsToy fountain = play.Find<MultipleSeatsToy>("Fountain");
        PrincessBehaviour first = play.Find<PrincessBehaviour>("princess_baroque");
        SeatBase seat = fountain.Seats[0];

        // A running cool-down of half a second for this seat makes it refuse her. The refusal must
        // not start a company, or the others would be called for nothing.
        first.CoolDownTimer.StartTimer(seat.Object, 0.5f, false);
        Assert.False(seat.EquipToy(first, equippedByDraggingPrincess: true)); // a refusal promises nothing to anybody
        Assert.False(fountain.IsInCompany);
        play.Wait(0.6f);
        Assert.True(seat.EquipToy(first, equippedByDraggingPrincess: true));
        // While the first company gathers, a second princess who is brought cannot start another
        // one.
        Assert.False(fountain.Seats[1].EquipToy(RoomBase.Instance.PrincessesManager.Princesses[1], equippedByDraggingPrincess: true));

        // The order is taken now, before those who were called walk and their distances change.
        // Four seats less the first guest leave three.
        PrincessBehaviour[] nearest = [.. RoomBase.Instance.PrincessesManager.Princesses.Where(static other => other.State == CreatureState.AwaitMoveToToyState)
            .OrderBy(other => MathF.Abs(other.Position.X - fountain.Position.X)).Take(3)];
        float start = Clock.GameTime;
        while (!fountain.Seats.All(static seat => seat.State == EquippableMapObjectState.Equipped) && Clock.GameTime < start + 15) play.Step();
        // Guests are kept in an array, because the seats forget them when they leave.
        PrincessBehaviour[] company = [.. fountain.Seats.Select(static seat => seat.Princess!)];
        Assert.Equal(4, company.Distinct().Count());
        // Who sits on which seat does not matter, only that the first and the three nearest are
        // there.
        Assert.Equivalent(nearest.Append(first).Select(static princess => princess.Name), company.Select(static princess => princess.Name), strict: true);
        // Of seven, three were not needed. They must be free again and not stand waiting for a
        // call.
        Assert.DoesNotContain(RoomBase.Instance.PrincessesManager.Princesses, static princess => princess.State is CreatureState.AwaitMoveToToyState or CreatureState.MovingToToy);

        // As long as the company lasts nobody may leave early; a second after its end nobody may
        // still be there.
        for (; fountain.IsInCompany && Clock.GameTime < start + 40; play.Step()) Assert.All(company, static princess => Assert.Equal(CreatureState.InToy, princess.State));
        play.Wait(1);
        Assert.All(company, static princess => Assert.NotEqual(CreatureState.InToy, princess.State));
    }

    [Fact]
    public void Whoever_was_called_to_the_pillow_fight_hops_out_before_the_bed()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("toys 99");
        play.Do("household 3");
        play.Wait(1);
        play.Do("use CastleBed");
        MultipleSeatsToy bed = play.Find<MultipleSeatsToy>("CastleBed");
        // The company ends while its members are still on their seats, so they can be read from
        // there in the next line. A little later the seats would be empty.
        play.Until("CastleBed.ToyCastleBed.IsInCompany == false", within: 20);
        PrincessBehaviour[] company = [.. bed.Seats.Select(static seat => seat.Princess!)];
        Assert.Equal(3, company.Length);
        // The hop out of the bed takes about 0.7 seconds, so they have just landed and not yet
        // strolled off.
        play.Wait(0.75f);
        // A smaller z is nearer to the viewer: between -5 and the strolling depth before the toys
        // nobody stands inside the bed.
        Assert.All(company, static princess => Assert.InRange(princess.Position.Z, -5, RoomBase.Instance.GetDepthBeforeToys(princess.Position.X) + 0.1f));
    }

    [Theory]
    [InlineData("MainRoom", "YellowCouch/Seat1")]
    [InlineData("HorseRanch", "ClubStable")]
    public void Whoever_was_carried_to_a_toy_from_behind_hops_out_before_it(string scene, string name)
    {
        using GamePlay play = GamePlay.Start(scene);
        play.Do("toys 99");
        play.Do("household 1");
        play.Wait(1);
        UnlockableItem toy = play.Find<UnlockableItem>(name);
        PrincessBehaviour princess = play.Find<PrincessBehaviour>("princess_baroque");
        // She starts half a unit behind the toy. Going back to where she came from would leave her
        // there, so the landing has to be moved to the front.
        princess.Position = RoomBase.OnFloor(toy.Position.X, toy.Position.Z + 0.5f);
        // The stable hands her on to one of its places through a method of its own, while a seat
        // takes her directly.
        Assert.True(toy is MultipurposeToyBase meeting ? meeting.EquipToy(princess) : ((ToyBase)toy).EquipToy(princess));
        play.Until("princess_baroque.PrincessBehaviour.State != InToy", within: 20);
        Assert.InRange(princess.Position.Z, -5, toy.Position.Z);
    }

    /// <summary>Elsewhere she would enchant the wall behind her.</summary>
    [Theory]
    [InlineData("Fountain", 1, "Seat2", "Seat1")]
    [InlineData("Fountain", 2, "Seat3", "Seat1")]
    [InlineData("Fountain", 2, "Seat2", "Seat2")]
    [InlineData("PinkCouch", 2, "Seat1", "Seat2")]
    [InlineData("MagicalPlant", 1, "Seat2", "Seat1")]
    public void A_small_company_takes_the_seats_for_which_the_show_is_made(string name, int household, string broughtTo, string seat)
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("toys 99");
        play.Do($"household {household}");
        play.Wait(1);
        PrincessBehaviour first = play.Find<PrincessBehaviour>("princess_baroque");
        Assert.True(play.Find<SeatBase>($"{name}/{broughtTo}").EquipToy(first, equippedByDraggingPrincess: true));
        // She is brought to one seat but sits where the show needs her: alone at the fountain she
        // is moved from Seat2 to Seat1, while with two in the household Seat2 keeps her.
        Assert.Equal(seat, first.toy!.Name);
    }

    [Theory]
    [InlineData("MagicalPlant", 4, 8.5f)]
    [InlineData("Fountain", 4, 9)]
    [InlineData("MagicalBookshelf", 4, 7)]
    [InlineData("CastleBed", 3, 4.5f)]
    [InlineData("PinkCouch", 3, 5)]
    [InlineData("SingingStage", 1, 9)]
    [InlineData("ShootingTarget", 1, 4)]
    [InlineData("HotAirBaloon", 1, 20)]
    [InlineData("FlyingCarpet", 1, 4)]
    [InlineData("Bathtub", 1, 3)]
    [InlineData("Sink", 1, 6)]
    public void A_show_that_is_cut_short_leaves_nothing_sounding_and_the_toy_as_it_was(string name, int household, float moment)
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("toys 99");
        play.Do($"household {household}");
        play.Wait(1);
        UnlockableItem toy = play.Find<UnlockableItem>(name);
        // A toy for several is handled by its seats and a single toy as a list of one, so the rest
        // of the test is the same for both.
        IReadOnlyList<ToyBase> seats = toy is MultipleSeatsToy several ? several.Seats : [(ToyBase)toy];
        RoomBase.Instance.SetCameraX(toy.Position.X, clamp: true);
        play.Wait(0.1f);
        // Everything that a show may change is put into one text before it starts, so the
        // comparison at the end also reports what was left behind.
        string atRest = Look();
        play.Do($"use {name}");
        play.Wait(moment);
        // If the moment were badly chosen and nothing had begun, the final comparison would prove
        // nothing; this makes sure that the show is running.
        Assert.NotEqual(atRest, Look());
        // Guests are remembered before the removal, because the seats let go of them. Empty seats
        // are passed over.
        List<PrincessBehaviour> guests = [.. seats.Select(static seat => seat.Princess!).Where(static guest => guest.IsAlive)];
        Assert.NotEmpty(guests);

        foreach (ToyBase seat in seats) seat.TryForceRemove();
        play.Wait(0.4f); // what bubbles fades away
        Assert.Equal(atRest, Look());
        // She must leave without a trace too: off the toy, at full size, at her usual place in the
        // drawing order, able to be touched and with empty hands.
        Assert.All(guests, static guest => Assert.Equal((false, Vector3.One, 0, true, Arms.None), (guest.State == CreatureState.InToy, guest.Transform.LocalScale, guest.sortingGroup.sortingOrder, guest.sphereCollider.Enabled, guest.skeletonAnimation.Skeleton.Holding)));

        // what it shows, where, and what goes on sounding
        string Look() => string.Join("\n", toy.Object.GetComponentsInChildren<SkeletonRenderer>().Select(static one => $"{one.Name} {one.Position:0.00} {one.sortingOrder} {one.Skeleton.Skin?.Name} {one.Tracks[0]?.Clip?.Name}")
            .Concat(SceneObject.FindAll<SoundSource>().Where(static one => one.source is { Loop: true, IsPlaying: true }).Select(static one => one.source.Clip!.Name).Order()));
    }

    [Fact]
    public void A_ball_follows_the_finger_flies_no_faster_than_it_may_and_comes_to_rest_on_the_floor()
    {
        using GamePlay play = Start(out PrincessBehaviour princess);
        // She is moved out of the way, so that the ball meets nobody on its flight.
        princess.Position = RoomBase.OnFloor(8, -1);
        ToyBall ball = play.Find<ToyBall>();
        // The camera's place is noted because dragging a finger over the room might move it, and
        // with a ball in hand it must not.
        float start = ball.Position.X, camera = RoomBase.Instance.GameCamera.Position.X;
        play.Press("Ball/Body");
        play.Do("move 500 200 in 0.15");
        float thrown = 0;
        play.Release();
        // The speed is greatest just after the release, so the peak of the first 30 frames is
        // taken. One above the limit is allowed for.
        for (int i = 0; i < 30; i++)
        {
            play.Step();
            thrown = MathF.Max(thrown, ball.rb.Velocity.Length());
        }
        Assert.InRange(thrown, 2, ball.maxThrowVelocity + 1);
        Assert.Equal(camera, RoomBase.Instance.GameCamera.Position.X);
        play.Wait(8);
        Assert.NotEqual(start, ball.Position.X, 0.5f);
        Assert.Equal(RoomBase.GetYFromZ(ball.Position.Z), ball.Position.Y, 0.1f);
        // Eight seconds are enough for it to come to rest, at the height that belongs to its
        // depth.
        Assert.Equal(0, ball.rb.Velocity.Length(), 0.1f);
    }

    [Fact]
    public void Who_is_hit_by_a_ball_that_a_finger_swings_flies_no_further_than_a_thrown_one()
    {
        using GamePlay play = Start(out PrincessBehaviour princess);
        princess.SetWalkState();
        princess.Position += Vector3.UnitY; // the blow has lifted her already
        // A blow of about 64 units per second in all. Unchecked it would carry her far beyond the
        // 12 units allowed below, so her flight has to be slowed.
        princess.rigidBody.Velocity = new Vector3(-47, 30, 31);
        float start = princess.Position.X, highest = 0;
        for (int frame = 0; frame < 180; frame++)
        {
            play.Step();
            highest = MathF.Max(highest, princess.Position.Y);
        }
        // The lower limit makes sure that she was really thrown, the upper one that she was held
        // back.
        Assert.InRange(highest, 0.5f, 5);
        Assert.Equal(start, princess.Position.X, 12f);
        Assert.Equal(RoomBase.GetYFromZ(princess.Position.Z), princess.Position.Y, 0.1f);
    }

    [Fact]
    public void Whoever_is_fetched_to_where_the_ball_lies_comes_down_from_it()
    {
        using GamePlay play = Start(out PrincessBehaviour princess);
        ToyBall ball = play.Find<ToyBall>();
        ball.rb.isKinematic = true; // it would roll away sooner or later
        ball.Enabled = false;
        // She is let down from 3 above the ball, which is fixed in place and would bear her if it
        // were solid for her.
        RoomBase.Instance.PrincessesManager.MovePrincessToPos(princess, ball.Position + new Vector3(0, 3, 0), playParticles: false, soundsEnabled: false);
        play.Wait(4);
        Assert.NotEqual(CreatureState.Teleported, princess.State);
        Assert.Equal(RoomBase.GetYFromZ(princess.Position.Z), princess.Position.Y, 0.05f);
    }

    [Fact]
    public void The_dragon_flies_about_with_his_rider_and_then_goes_on_with_his_own_life()
    {
        using GamePlay play = Start(out PrincessBehaviour princess);
        play.Do("toys 99");
        play.Wait(1);
        play.Do("use DragonPet");
        ToyDragon dragon = play.Find<ToyDragon>();
        TimeUntil(play, dragon, EquippableMapObjectState.Equipped);
        // Two times are kept: start is when the ride begins, setOut the last moment at which the
        // dragon was still at his resting place before he first soared.
        float furthest = 0, start = Clock.GameTime, setOut = start;
        for (bool hasSoared = false; dragon.State == EquippableMapObjectState.Equipped && Clock.GameTime < start + 60; play.Step())
        {
            furthest = MathF.Max(furthest, MathF.Abs(princess.Position.X - dragon.Position.X));
            Assert.Equal(dragon.dragonSpine.LocalScale.X < 0, princess.skeletonAnimation.Tracks[(int)AnimationTrack.Movement]!.IsMirrored); // she looks where he flies
            hasSoared |= ReferenceEquals(dragon.figure!.Tracks[(int)AnimationTrack.Movement]?.Clip, dragon.soar.Clip);
            // He may linger before he takes off, so setOut moves on with each such frame and stops
            // for good once he has soared.
            if (!hasSoared && dragon.dragonSpine.LocalPosition == dragon.idlePlace) setOut = Clock.GameTime;
        }
        Assert.InRange(furthest, 3, 6);
        // The flight itself always takes 9 seconds, while the whole ride also contains the wait
        // before it and may last up to 45.
        Assert.Equal(9, Clock.GameTime - setOut, 0.1f);
        Assert.InRange(Clock.GameTime - start, 9, 45);
        play.Wait(1);
        Assert.Equal(RoomBase.GetYFromZ(princess.Position.Z), princess.Position.Y, 0.1f);
        // His movement clip is looked at once a second for 20 seconds. At least two different ones
        // show that he has not got stuck after the ride.
        HashSet<string?> clips = [];
        for (int second = 0; second < 20; second++)
        {
            clips.Add(dragon.figure!.Tracks[(int)AnimationTrack.Movement]?.Clip?.Name);
            play.Wait(1);
        }
        Assert.InRange(clips.Count, 2, 20);
    }

    [Fact]
    public void A_deer_peeps_out_beside_the_stage_and_the_last_bird_stays_on_the_arch_after_the_song()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("toys 99");
        play.Do("household 1");
        play.Wait(1);
        ToySingingStage stage = play.Find<ToySingingStage>();
        play.Do("use SingingStage");
        // At the start of the song the deer is already out but the third bird is not, so its being
        // there at the end comes from the show.
        Assert.Equal((true, false), (IsSeen(stage.deer), IsSeen(stage.birds[2])));
        play.Wait(30);
        Assert.True(stage.IsFree);
        Assert.Equal((true, true), (IsSeen(stage.deer), IsSeen(stage.birds[2])));

        // An animal can be active and yet drawn with nothing to see, so the height of its drawn
        // area is asked for as well.
        static bool IsSeen(SkeletonRenderer animal) => animal.Object.ActiveInHierarchy && animal.ShownArea.Size.Y > 0.1f;
    }

    [Fact]
    public void The_magic_book_has_vanished_before_the_company_leaves_the_shelf()
    {
        using GamePlay play = Start(out _);
        play.Do("toys 99");
        play.Do("use MagicalBookshelf");
        ToyBookShelf shelf = play.Find<ToyBookShelf>();
        List<string?> clips = [];
        // The clip is noted only when it changes and counts as null while the book is hidden. The
        // list therefore gives the order of its appearances, whatever their length.
        for (float start = Clock.GameTime; shelf.IsInCompany && Clock.GameTime < start + 30; play.Step())
        {
            string? clip = shelf.book.Object.Active ? shelf.book.Tracks[0]?.Clip?.Name : null;
            if (clips.Count == 0 || clips[^1] != clip) clips.Add(clip);
        }
        // The last null was noted while the company was still there, which proves that the book
        // was gone before they left.
        Assert.Equal([null, "fly", "flip", "vanish", null], clips);
    }

    [Theory]
    [InlineData(2, "Dragon_Portal_Open DragonReactionLeft01 Dragon_Wing_Flap Dragon_Portal_Active DragonReactionLeft01 DragonReactionRight01 Dragon_Portal_Close")]
    [InlineData(4, "Dragon_Wing_Flap Dragon_Portal_Active DragonReactionRight02 DragonReactionLeft02 Dragon_Portal_Close")]
    public void Two_are_startled_by_the_shelfs_portal_and_four_by_the_dragon(int household, string sounds)
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("toys 99");
        play.Do($"household {household}");
        play.Wait(1);
        List<string> heard = [];
        AudioMixer.Main.Started += (_, clip) =>
        {
            // Only names that begin with Bookshelf count, and they are cut at the hyphen:
            // Bookshelf_Dragon_Portal_Close-1 would be noted as Dragon_Portal_Close.
            if (clip.Name.Split('_', '-') is ["Bookshelf", ..]) heard.Add(clip.Name["Bookshelf_".Length..clip.Name.IndexOf('-')]);
        };
        play.Do("use MagicalBookshelf");
        play.Until("MagicalBookshelf.ToyBookShelf.IsInCompany == false", within: 40);
        // The order of the sounds matters. With two the portal opens to a reaction before the
        // wings are heard, with four the first reaction follows the active portal.
        Assert.Equal(sounds, string.Join(' ', heard));
    }

    [Theory]
    [InlineData(2, 10.3f)]
    [InlineData(3, 11.3f)]
    public void Bunny_ears_are_gone_before_the_company_leaves_the_pink_couch(int household, float time)
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do($"household {household}");
        play.Wait(1);
        MultipleSeatsToy couch = play.Find<MultipleSeatsToy>("PinkCouch");
        float appeared = 0, vanished = 0;
        // Up to ten shows are played until one has the ears; the three seconds between them let
        // the guests become free again.
        for (int show = 0; show < 10 && appeared == 0; show++) // the other spell may come first, and somebody may be busy
        {
            if (show > 0) play.Wait(3);
            play.Do("use PinkCouch");
            for (float start = Clock.GameTime; couch.IsInCompany && Clock.GameTime < start + 40; play.Step())
            {
                // Frames are passed over unless the whole household sits there and somebody wears
                // the ears, so a show that was not complete does not count.
                if (couch.Seats.Count(static seat => seat.HasCreature) < household || !couch.Seats.Any(static seat => WearsEars(seat.Princess))) continue;
                if (appeared == 0) appeared = Clock.GameTime;
                // This moves on with each frame in which ears are seen, so in the end it holds the
                // last one.
                vanished = Clock.GameTime;
            }
        }
        // The loop has stopped at the end of the company, so the present time is the moment of
        // leaving. For two it is 10.3 seconds after the ears came, for three 11.3.
        Assert.Equal(time, Clock.GameTime - appeared, 0.1f);
        // The ears must have been gone for at least 0.8 seconds by then, and for no more than 3.
        Assert.InRange(Clock.GameTime - vanished, 0.8f, 3);

        static bool WearsEars(PrincessBehaviour? guest) =>
            guest.OrNone?.SpineAnimationsController.GetTrackByIndex((int)AnimationTrack.Movement).Track?.Clip?.Name.Contains("ears-") == true;
    }

    [Fact]
    public void A_passenger_of_the_balloon_is_back_after_eighty_one_and_a_half_seconds_and_others_keep_the_player_company()
    {
        using GamePlay play = Start(out PrincessBehaviour princess);
        play.Do("household 8");
        play.Do("toys 99");
        RoomBase.Instance.ExtendRoom(false); // as when a toy comes in its present
        play.Do("use HotAirBaloon " + princess.KindName);
        ToyHotAirBaloon balloon = play.Find<ToyHotAirBaloon>();
        TimeUntil(play, balloon, EquippableMapObjectState.Equipped);
        float start = Clock.GameTime;
        play.Wait(30);
        // After 30 seconds the balloon is far off and she is drawn at its distant size. At the end
        // she must be back at 1.
        Assert.Equal(balloon.farScale, princess.Transform.LocalScale.X);
        Assert.Contains(RoomBase.Instance.PrincessesManager.Princesses, other => other != princess && RoomBase.Instance.ObjIsInCameraArea(other.Object));
        // 75 seconds have passed by now, so the remaining 6.5 fit into the 20 that TimeUntil is
        // willing to wait.
        play.Wait(45);
        TimeUntil(play, balloon, EquippableMapObjectState.Removing);
        Assert.Equal(81.5f, Clock.GameTime - start, 0.1f);
        Assert.Equal(1, princess.Transform.LocalScale.X);
    }

    [Fact]
    public void Whoever_sleeps_when_the_game_is_closed_is_found_asleep_and_wakes_when_she_would_have()
    {
        string folder = Directory.CreateTempSubdirectory("crownlings-").FullName;
        DateTime end;
        using (GamePlay play = GamePlay.Start("MainRoom", data: folder))
        {
            play.Do("toys 99");
            play.Do("household 4");
            play.Wait(1);
            play.Do("use CloudBed");
            play.Wait(2);
            BedBehaviour bed = play.Find<BedBehaviour>("CloudBed");
            // A sleep in this bed lasts 20 seconds between the two times of its timer.
            Assert.Equal((CreatureState.InBed, 20), (bed.Princess!.State, (int)MathF.Round((float)(bed.timer.TargetTime - bed.timer.StartTime).TotalSeconds)));
            // The moment of waking is kept as a point in time, because after the restart it has to
            // be the same and not 20 seconds from then.
            end = bed.timer.TargetTime;
            play.Do("quit");
        }
        using (GamePlay play = GamePlay.Start("MainRoom", data: folder))
        {
            play.Wait(1);
            BedBehaviour bed = play.Find<BedBehaviour>("CloudBed");
            PrincessBehaviour sleeper = bed.Princess!;
            Assert.Equal((CreatureState.InBed, end), (sleeper.State, bed.timer.TargetTime));
            // Her breathing has to be started again by the new game, since no sound lasts over a
            // restart.
            Assert.Contains(SoundController.Instance!.PrincessSounds[PrincessSounds.AnimalSleeping], SoundController.Instance.IsSpatialAudioClipPlaying);
            // The clock moves on by the whole length of the sleep, which is past its end whatever
            // time the two games have used up.
            play.Do("clock +20");
            play.Wait(1.5f);
            // Her waking also has to be noted in the saved beds, or the next start would put her
            // to bed again.
            Assert.Equal((CreatureState.Walking, false), (sleeper.State, BedDataManager.Instance.IsPrincessSleepingAnywhere(sleeper.PrincessType)));
        }
        Directory.Delete(folder, true);
    }

    [Fact]
    public void Nobody_loses_a_toy_when_new_ones_are_added()
    {
        // A toy is stored under its index in this list, such as 4 for TeaTimeTable. Inserting one
        // in the middle would turn the toys that were won into others, so only the beginning is
        // compared and the end stays open.
        const string ORDER = "Ball Swings PinkCouch Bathtub TeaTimeTable FoodTray Sink DragonPet CloudBed FlyingCarpet CarriageBed CastleBed MagicalBookshelf YellowCouch Harp Walker ShootingTarget Fountain MagicalPlant HotAirBaloon SingingStage";
        using GamePlay play = Start(out _);
        string order = string.Join(' ', play.Find<ItemsDisplayMainRoom>().toyData.Cast<JumperUnlockableToyData>().Select(static toy => toy.ToyType));
        Assert.True(order.StartsWith(ORDER), $"Saved games know a toy by its place: add at the end. The room lists {order}");
    }

    [Fact]
    public void Toys_won_in_any_version_stand_in_the_room_and_the_next_one_is_announced()
    {
        using GamePlay play = Start(out _);
        ItemsDisplayMainRoom display = play.Find<ItemsDisplayMainRoom>();
        // Index 4 is TeaTimeTable, stored under the older of two keys. Displaying the toys has to
        // carry it over to the sorted key.
        SavedData.SetInt("ItemUnlocked4", 1);
        display.DisplayItems();
        Assert.True(display.IsJumperToyDataUnlocked(UnlockableItemType.TeaTimeTable));
        Assert.Equal(1, SavedData.GetInt("SortedItemUnlocked4", 0));
        Assert.False(display.IsJumperToyDataUnlocked(UnlockableItemType.Bathtub));
        JumperGiftBoxPreview preview = play.Object("PreviewBox").GetComponent<JumperGiftBoxPreview>()!;
        // Index 3, Bathtub, comes before the toy that was won but is still locked, so the preview
        // announces it and stands at its place.
        Assert.Equal((true, display.toyData[3].ToyPreviewBoxPosition.X), (preview.Object.Active, preview.Position.X));
        Assert.Same(Assets.Load<Sprite>("rooms/toys/bathtub/bathtub"), preview.toy.sprite);

        // The index is looked up by type, since the list can grow. The shelf stands further to the
        // left, so winning it has to extend the room to -48.
        display.UnlockMinigameUnlockableItem(display.toyData.FindIndex(static toy => toy is JumperUnlockableToyData { ToyType: UnlockableItemType.MagicalBookshelf }));
        Assert.Equal(-48, PlayerDataManager.Instance.GetRoomExtension((int)RoomID.Main).x);
    }
}
