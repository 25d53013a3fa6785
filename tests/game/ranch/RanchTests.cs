/*
 * Plays the ranch in a running game and checks the live scene objects and the saved data behind
 * them. Most tests enter through Start, which passes through MainRoom first; the others call
 * GamePlay.Start themselves. A test then puts creatures into a known state and place, sets off one
 * action by a direct call or a simulated press, and lets game time run with Step, Wait or Until
 * before it asserts. Nothing moves between those calls, so the waits are part of each test's
 * meaning. Creatures, rooms and controllers are looked up again after a change of scene instead of
 * being kept.
 */
using KamoKIDS;

namespace Tests;

/// <summary>Life on the ranch: who is there, what they do together, and how one comes and goes.</summary>
public sealed class RanchTests
{
    /// <summary>
    /// The household command is given in MainRoom, and the room is awaited before the step to the
    /// ranch, so the ranch is entered from a room that is ready. The caller owns the returned game
    /// and has to dispose it, which the tests do with a using declaration.
    /// </summary>
    private static GamePlay Start()
    {
        GamePlay play = GamePlay.Start("MainRoom");
        play.Do("household 6");
        play.Do("until scene MainRoom within 20");
        play.Do("go HorseRanch");
        play.Do("until scene HorseRanch within 20");
        return play;
    }

    [Fact]
    public void Three_horses_live_there_and_are_found_again_where_they_stood()
    {
        using GamePlay play = GamePlay.Start("HorseRanch");
        play.Do("until scene HorseRanch within 20");
        // The sequences are compared in order, so a fourth horse, a missing one or a different
        // order fails here.
        Assert.Equal([HorseType.mint, HorseType.purple, HorseType.rainbow], play.Find<HorseManager>().Horses.Select(static horse => horse.HorseType));
        play.Do("tap MainRoomButton");
        play.Do("until scene MainRoom within 20");
        // The saved values are read after the ranch has been left. Mint must be stored at x 0 and
        // purple at some x above 0, so the two places cannot have been mixed up or both left at
        // zero.
        play.Do("expect saved HorseId == 3");
        play.Do("expect saved mintx == 0.00");
        play.Do("expect saved mintRoomID == 1");
        Assert.True(HorseDataManager.Instance.TryGetSavedHorsePosition(HorseType.purple, out Vector3 place) && place.X > 0);
    }

    [Fact]
    public void Horses_that_stood_before_princesses_hide_no_face_on_the_next_visit()
    {
        using GamePlay play = Start();
        HorseManager horses = play.Find<HorseManager>();
        // Builds the worst case: with the face offset taken off, horse.X + FaceOffset is exactly
        // princess.X, and the horse stands at depth -3 before her at -1. The factor 6 keeps the
        // pairs apart from each other. Zip stops at the shorter list, so a surplus princess stays
        // where she is.
        foreach ((HorseBehaviour horse, PrincessBehaviour princess) in horses.Horses.Zip(RoomBase.Instance.PrincessesManager.Princesses))
            (princess.Position, horse.Position) = (RoomBase.OnFloor(6 * (int)horse.HorseType, -1), RoomBase.OnFloor(6 * (int)horse.HorseType - horse.FaceOffset, -3));
        // Goes out and in again, so the ranch is built anew from what was stored.
        // RoomBase.Instance is read in each pass because the room has changed in between.
        foreach (Scenes next in (Scenes[])[Scenes.MainRoom, Scenes.HorseRanch])
        {
            RoomBase.Instance.ToScene(next);
            play.Until($"scene {next}", 30);
        }
        // Checks every horse against every princess, not only the former pairs, since moving one
        // aside could put it before another. The distance was 0 at the start and must now be above
        // 1.5.
        foreach (HorseBehaviour horse in play.Find<HorseManager>().Horses)
            foreach (PrincessBehaviour princess in RoomBase.Instance.PrincessesManager.Princesses)
                Assert.True(MathF.Abs(horse.Position.X + horse.FaceOffset - princess.Position.X) > 1.5f, $"{horse.Name} is before {princess.Name}");
    }

    /// <summary>Whoever comes to the others never does the same thing three times, whomever she meets.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_horse_and_a_princess_who_meet_pet_or_ride_and_both_go_their_way_again(bool isHerIdea)
    {
        using GamePlay play = Start();
        // Collects what she did in each of the three meetings. Two distinct states are expected at
        // the end, so the same activity three times over fails.
        HashSet<CreatureState> seen = [];
        for (int i = 0; i < 3; i++)
        {
            // One partner stays the same through all rounds: princess 0 meets horses 0, 1 and 2
            // when it is her idea, otherwise horse 0 meets princesses 0, 1 and 2.
            HorseBehaviour horse = play.Find<HorseManager>().Horses[isHerIdea ? i : 0];
            PrincessBehaviour princess = RoomBase.Instance.PrincessesManager.Princesses[isHerIdea ? 0 : i];
            horse.SetState(CreatureState.Waiting);
            princess.SetState(CreatureState.Waiting); // she may be in the middle of a talk
            Assert.True(horse.TryBeginPrincessInteraction(princess, isHerIdea), $"{i}: {horse.State} {princess.State}");
            seen.Add(princess.State);
            // Gives the two a moment to take their places. Only petting has a fixed distance to
            // check, 4 units on either side.
            play.Wait(0.3f);
            if (princess.State == CreatureState.Petting) Assert.Equal(4, MathF.Abs(horse.Position.X - princess.Position.X), 0.05f);
            // With the 0.3 before, 11 seconds have passed since they met. By then the interaction
            // must have ended by itself, and her scale must be back at one so that nothing of it
            // carries over into the next round.
            play.Wait(10.7f);
            Assert.False(horse.PrincessInteractionBehaviour.IsAlive);
            Assert.False(princess.State is CreatureState.Petting or CreatureState.HorseRiding);
            Assert.Equal(Vector3.One, princess.Transform.LocalScale);
        }
        Assert.Equal(2, seen.Count);
    }

    /// <summary>Beside the horse, the toy takes her.</summary>
    [Theory]
    [InlineData("Trough", 0)]
    [InlineData("Hutch", 0)]
    [InlineData("Trough", 1.7f)]
    public void Who_is_dropped_on_a_horse_that_stands_before_a_toy_is_with_the_horse(string name, float aside)
    {
        using GamePlay play = Start();
        HorseBehaviour horse = play.Find<HorseBehaviour>("Horse_mint");
        PrincessBehaviour princess = play.Find<PrincessBehaviour>("princess_baroque");
        MultipurposeToyBase toy = play.Find<MultipurposeToyBase>(name);
        // The press and the drag below aim at things on the screen, so the toy has to be in the
        // picture first.
        RoomBase.Instance.SetCameraX(toy.Position.X, clamp: true);
        // Clears the neighbourhood, so that nobody else takes the press or joins in. The two under
        // test can be among those moved, which is why their own places are set only after this
        // loop.
        foreach (CreatureBehaviourBase other in RoomBase.Instance.GetCreaturesAbleToParticipate(CreatureType.Horse).Concat(RoomBase.Instance.PrincessesManager.Princesses))
            other.Position = RoomBase.OnFloor(toy.Position.X - 20, -2);
        // With aside 0 the horse stands right before the toy; with 1.7 it stands that far to the
        // left and leaves the toy open to the drop.
        horse.Position = RoomBase.OnFloor(toy.Position.X - aside, -1.5f);
        princess.Position = RoomBase.OnFloor(toy.Position.X - 4.5f, -3);
        horse.SetState(CreatureState.Waiting);
        princess.SetState(CreatureState.Waiting);
        play.Step();
        play.Press("princess_baroque");
        play.MoveTo($"{name}/Body", 0.4f);
        play.Step(3);
        // Read while she is still held, because the feedback belongs to the drag. The toy may
        // offer itself only when the horse does not stand in front of it.
        Assert.Equal(aside > 0, toy.hoverFeedback!.Hovering);
        play.Release();
        play.Step();
        // Exactly one of the two gets her: aside 0 expects (true, false), the horse as partner,
        // and aside 1.7 expects (false, true), a place in the toy.
        Assert.Equal((aside == 0, aside > 0), (ReferenceEquals(horse.PrincessInteractionBehaviour, princess), princess.State == CreatureState.InToy));
    }

    [Theory]
    [InlineData("Volleyball")]
    [InlineData("Hutch")]
    [InlineData("Trough")]
    [InlineData("SleepingPlace")]
    [InlineData("ClubStable")]
    public void Every_toy_takes_princess_and_horse_again_and_again_and_lets_all_go(string name)
    {
        using GamePlay play = Start();
        MultipurposeToyBase toy = play.Find<MultipurposeToyBase>(name);
        // The visit number modulo 2 picks from this array, so the four visits go princess, horse,
        // princess, horse, and each comes back once after the other has been there.
        CreatureBehaviourBase[] visitors = [play.Find<PrincessBehaviour>("princess_baroque"), play.Find<HorseBehaviour>("Horse_mint")];
        Dictionary<CreatureType, float> seats = [];
        for (int visit = 0; visit < 4; visit++)
        {
            CreatureBehaviourBase visitor = visitors[visit % 2];
            while (!visitor.CanInteract) play.Step(); // she may be in the middle of a talk
            Assert.True(toy.EquipToy(visitor), $"{visit}: {visitor.State}");
            // Time to get into place. Toy and visitor must then agree, as each keeps a state of
            // its own.
            play.Wait(1.5f);
            Assert.Equal((EquippableMapObjectState.Equipped, CreatureState.InToy), (toy.State, visitor.State));
            // TryAdd succeeds on the first visit of a kind and stores its x. On the second it
            // returns false, and the new x is compared with the stored one, so a seat that drifts
            // from visit to visit is noticed. Only these two toys are held to a fixed seat.
            if (name is "Hutch" or "SleepingPlace" && !seats.TryAdd(visitor.creatureType, visitor.Position.X)) Assert.Equal(seats[visitor.creatureType], visitor.Position.X, 0.01f);
            // The toy's own time and one second more for the way out.
            play.Wait(toy.timeInToy + 1);
            Assert.Equal(EquippableMapObjectState.Empty, toy.State);
            // Looks at everybody and not just the visitor, so company left behind in the toy is
            // found as well. The absolute value accepts a figure whose x scale is -1.
            foreach (CreatureBehaviourBase each in RoomBase.Instance.GetCreaturesAbleToParticipate(CreatureType.Horse).Concat(RoomBase.Instance.GetCreaturesAbleToParticipate(CreatureType.Princess)))
            {
                Assert.NotEqual(CreatureState.InToy, each.State);
                Assert.Equal(1, MathF.Abs(each.Transform.LocalScale.X), 0.001f);
            }
        }
    }

    [Theory, InlineData("Volleyball"), InlineData("Sheep")]
    public void Who_is_seen_behind_a_free_toy_can_be_picked_up_there(string name)
    {
        using GamePlay play = Start();
        UnlockableItem toy = play.Find<UnlockableItem>(name);
        // Moves all princesses out of the way, the tested one included; she is placed behind the
        // toy afterwards.
        foreach (PrincessBehaviour each in RoomBase.Instance.PrincessesManager.Princesses) each.Position = RoomBase.OnFloor(toy.Position.X + 20, -1);
        RoomBase.Instance.SetCameraX(toy.Position.X, clamp: true);
        PrincessBehaviour princess = play.Find<PrincessBehaviour>("princess_baroque");
        // A larger z lies farther back, so she stands 0.6 behind the toy at the same x.
        princess.Position = RoomBase.OnFloor(toy.Position.X, toy.Position.Z + 0.6f);
        princess.SetState(CreatureState.AwaitMoveToToyState); // she stands still
        princess.SetState(CreatureState.Waiting);
        play.Step();
        // Makes sure that the case is real: a plain hit test at her centre finds the toy. Without
        // this the press below could succeed simply because nothing lay over her.
        Assert.Same(toy, World2.At(princess.collideableCollider.Bounds.Center)!.GetComponent<Collideable>()!.Touchable); // its area lies before her
        play.Press("princess_baroque/TouchArea");
        play.Step();
        // The press must go to her and leave the toy untouched, so both are checked.
        Assert.Equal((CreatureState.Dragging, true), (princess.State, toy.IsFree));
    }

    [Fact]
    public void A_horse_is_heard_where_it_walks()
    {
        using GamePlay play = Start();
        play.Wait(1); // nothing is heard while the ranch is uncovered
        HorseBehaviour horse = play.Find<HorseBehaviour>("Horse_mint");
        horse.StrollElsewhere();
        // Set after StrollElsewhere, so that the walk has a known goal and is long enough to be
        // still going on after three seconds.
        horse.Destination = new Vector2(20, -2);
        play.Wait(3);
        // Any clip whose name begins with MapWalk will do. The source must be playing and within
        // 0.1 of the horse after it has walked, so a sound left behind at the starting point
        // fails.
        Assert.Contains(SceneObject.FindAll<SoundSource>(), one => one.source is { IsPlaying: true, Clip.Name: { } name } && name.StartsWith(nameof(HorseRanchSoundType.MapWalk), StringComparison.Ordinal)
            && MathF.Abs(one.Position.X - horse.Position.X) < 0.1f);
    }

    [Fact]
    public void A_visit_can_be_broken_off_while_company_is_still_appearing()
    {
        using GamePlay play = Start();
        HorseBehaviour horse = play.Find<HorseBehaviour>("Horse_mint");
        Assert.True(play.Find<MultipurposeToyBase>("Hutch").EquipToy(horse));
        play.Until("Hutch.HorseRanchBunnyMultipurposeToy.State == Equipped");
        // Leaves just after the toy has become Equipped, before the company has finished
        // appearing. A longer wait would miss the moment this test is about.
        play.Wait(0.1f);
        Assert.True(horse.TryLeaveToy());
        play.Wait(2);
        Assert.Equal((EquippableMapObjectState.Empty, false), (play.Find<MultipurposeToyBase>("Hutch").State, horse.State == CreatureState.InToy));
    }

    [Fact]
    public void The_sleeping_place_counts_down_also_after_the_clock_was_set_back()
    {
        using GamePlay play = Start();
        // Records a time one hour ahead of now, so that the present looks earlier than the last
        // time known. A timer started after this must still have its time before it.
        PlayerClock.WasAt(Clock.Now.DateTime.AddHours(1));
        HorseRanchSleepMultipurposeToy place = play.Find<HorseRanchSleepMultipurposeToy>();
        Assert.True(place.EquipToy(play.Find<HorseBehaviour>("Horse_mint")));
        Assert.False(place.timer.OverTargetTime);
    }

    [Fact]
    public void A_horse_sleeps_with_closed_eyes_and_hops_out_awake()
    {
        using GamePlay play = Start();
        HorseBehaviour horse = play.Find<HorseBehaviour>("Horse_mint");
        HorseRanchSleepMultipurposeToy place = play.Find<HorseRanchSleepMultipurposeToy>();
        Assert.True(place.EquipToy(horse));
        play.Wait(2);
        Skeleton figure = horse.skeletonAnimation.Skeleton;
        while (place.State == EquippableMapObjectState.Equipped) // until its clock has run out
        {
            // Looked at every 0.1 seconds for as long as the toy is Equipped, so eyes that open in
            // between are caught. A slot that shows nothing gives null and fails too.
            Assert.Contains("closed", figure.Shown(figure.SlotInView("lashR"))?.Name);
            play.Wait(0.1f);
        }
        AniTrackRef hover = horse.AnimationsData.MapHover;
        // Checked as soon as the loop sees the new state: the hover clip has to be on its own
        // track already while the toy is still Removing.
        Assert.Equal((EquippableMapObjectState.Removing, hover.RefAni.Clip), (place.State, figure.Tracks[hover.Ind]?.Clip));
    }

    [Fact]
    public void Of_those_who_go_in_at_the_same_time_the_player_follows_the_first()
    {
        using GamePlay play = Start();
        // All three entrances must accept their visitor, half a second apart. That puts three
        // scene changes in competition, and only the first, mint into the salon, may decide where
        // the player goes and which game is remembered.
        Assert.True(play.Find<HorseMinigameEntrance>("SalonGate").EquipToy(play.Find<HorseBehaviour>("Horse_mint")));
        play.Wait(0.5f);
        Assert.True(play.Find<HorseMinigameEntrance>("WashGate").EquipToy(play.Find<HorseBehaviour>("Horse_purple")));
        play.Wait(0.5f);
        Assert.True(play.Find<HorseRanchDressUpToy>().EquipToy(RoomBase.Instance.PrincessesManager.Princesses[0]));
        play.Do("until scene HorseSalon within 20");
        Assert.Equal((HorseType.mint, GamesList.HorseSalon), (play.Find<HorseSalonController>().Horse, TempDataManager.Instance.LastSelectedGame));
    }

    [Fact]
    public void A_horse_that_is_tapped_before_a_gate_stays_and_one_that_is_carried_there_goes_in_for_good()
    {
        using GamePlay play = Start();
        HorseMinigameEntrance gate = play.Find<HorseMinigameEntrance>("WashGate");
        HorseBehaviour horse = play.Find<HorseBehaviour>("Horse_mint");
        RoomBase.Instance.SetCameraX(gate.Position.X, clamp: true);
        // The tap comes first because it leaves the horse outside and ready for the second pass;
        // the carried horse does not come back.
        foreach (bool isCarried in (bool[])[false, true])
        {
            horse.Position = RoomBase.OnFloor(gate.Position.X, -3);
            horse.SetState(CreatureState.Waiting);
            play.Step();
            play.Press("Horse_mint");
            play.Step(3);
            // Even a mere tap puts the horse into Dragging, though it stands right before the
            // gate. So what decides is whether it was moved onto the gate before the release.
            Assert.Equal(CreatureState.Dragging, horse.State);
            if (isCarried) play.MoveTo("WashGate/Body", 0.3f);
            play.Release();
            play.Wait(0.2f);
            Assert.Equal(isCarried, horse.State == CreatureState.InToy);
            if (!isCarried) play.Wait(1.5f);
        }
        // From 0.6 seconds after the last check until the gate goes inactive with its scene, the
        // horse must stay at height 0 in each frame. One frame at full size would show it popping
        // out again.
        for (play.Wait(0.6f); gate.Object.Active; play.Step()) Assert.Equal(0, horse.Transform.LocalScale.Y);
    }

    [Fact]
    public void What_a_horse_is_bought_it_wears_on_the_ranch_where_the_player_comes_back_to_its_gate()
    {
        using GamePlay play = Start();
        // Just the price of the saddle: the purchase must bring the coins to 0, and the second
        // attempt must be refused without changing that.
        PlayerDataManager.Instance.Coins = 150;
        Assert.True(play.Find<HorseMinigameEntrance>("DressUpGate").EquipToy(play.Find<HorseBehaviour>("Horse_mint")));
        play.Do("until scene HorseDressUp within 20");
        HorseDressUpController room = play.Find<HorseDressUpController>();
        HorseSingleClothData saddle = room.ItemsOf([HorseDressUpCustomizationItemType.Saddle]).Single(static item => item.Name == "Saddle3");
        Assert.True(room.TryBuyCloth(saddle));
        Assert.False(room.TryBuyCloth(saddle));
        Assert.Equal((0, "Saddle3"), (PlayerDataManager.Instance.Coins, PlayerDataManager.Instance.GetHorseClothing(HorseType.mint)[HorseDressUpCustomizationItemType.Saddle]));
        play.Do("tap BackButton");
        play.Do("until scene HorseRanch within 20");
        // The camera has to stand at the gate the horse went in by, not at the ranch's usual
        // starting place.
        Assert.Equal(play.Object("DressUpGate").Transform.WorldPosition.X, RoomBase.Instance.GameCamera.Position.X, 0.6f);
        Assert.Equal("mint_Customization", play.Find<HorseBehaviour>("Horse_mint").skeletonAnimation.Skeleton.Skin?.Name);
    }

    [Fact]
    public void A_princess_opens_her_lock_and_with_both_open_she_takes_the_player_there_and_back()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("household 12");
        play.Do("until scene MainRoom within 20");
        HorseRanchDoor door = play.Find<HorseRanchDoor>();
        PrincessBehaviour traveller = play.Find<PrincessBehaviour>("princess_baroque");
        // The locks may be open already in this household. Then the refusal and the opening are
        // passed over, and only the journey is tested.
        if (!door.IsBothLocksUnlocked)
        {
            Assert.False(door.EquipToy(traveller));
            // Each lock names the kind of princess who opens it. One who is not in the room gives
            // null and is skipped.
            foreach (PrincessType kind in (PrincessType[])[door.horseRanchDoorData.FirstLockPrincessType, door.horseRanchDoorData.SecondLockPrincessType])
                if (RoomBase.Instance.PrincessesManager.FindPrincessByType(kind) is { } keeper) door.HandleDoorRecheck(keeper);
            play.Wait(40);
        }
        Assert.True(door.IsBothLocksUnlocked);
        // EquipToy is tried once per frame until it succeeds or 30 seconds of game time are over.
        // Success is not asserted here; it shows in the wait for the ranch that follows.
        for (float end = Clock.GameTime + 30; !door.EquipToy(traveller) && Clock.GameTime < end;) play.Step(); // she may be busy
        play.Do("until scene HorseRanch within 20");
        AssertInFront();
        Assert.True(play.Find<HorseRanchExit>().EquipToy(play.Find<PrincessBehaviour>("princess_baroque")));
        play.Do("until scene MainRoom within 20");
        Assert.Equal(Vector3.One, play.Find<PrincessBehaviour>("princess_baroque").Transform.LocalScale);
        AssertInFront();

        // Shared by both arrivals, so the traveller is looked up anew on each call. Another
        // creature hides her unless it stands farther back, with a greater z, or more than 1.5 to
        // the side; the same depth close by counts as hiding.
        void AssertInFront()
        {
            PrincessBehaviour arrival = play.Find<PrincessBehaviour>("princess_baroque");
            Assert.True(RoomBase.Instance.ObjIsInCameraArea(arrival.Object, padding: -1));
            foreach (CreatureBehaviourBase other in RoomBase.Instance.GetCreaturesAbleToParticipate(CreatureType.Horse).Concat(RoomBase.Instance.PrincessesManager.Princesses))
                Assert.True(ReferenceEquals(other, arrival) || other.Position.Z > arrival.Position.Z || MathF.Abs(other.Position.X - arrival.Position.X) > 1.5f, $"{other.Name} hides her");
        }
    }

    [Fact]
    public void The_games_list_of_the_ranch_asks_which_horse_comes_along()
    {
        using GamePlay play = Start();
        play.Tap("GamesButton");
        play.Wait(1);
        play.Tap("ActivitiesTab");
        play.Wait(1);
        play.Tap("Activities/HorseSalon");
        play.Wait(1);
        HorseBehaviour chosen = play.Find<HorseBehaviour>("Horse_rainbow");
        // Sends the horse far to the left first, so that its place near the camera at the end
        // comes from the visit to the salon.
        chosen.Position = chosen.Position with { X = -25 };
        play.Tap("HorseSelection/LeftArrow"); // from the first to the last
        play.Wait(1);
        play.Tap("HorseSelection/MiddleArea");
        play.Do("until scene HorseSalon within 20");
        Assert.Equal(HorseType.rainbow, play.Find<HorseSalonController>().Horse);
        play.Tap("BackButton");
        play.Do("until scene HorseRanch within 20");
        Assert.Equal(play.Object("SalonGate").Transform.WorldPosition.X, RoomBase.Instance.GameCamera.Position.X, 0.6f);
        Assert.Equal(RoomBase.Instance.GameCamera.Position.X, play.Find<HorseBehaviour>("Horse_rainbow").Position.X, 1);
    }

    [Fact]
    public void Boards_at_the_trough_and_the_sheep_take_taps()
    {
        using GamePlay play = GamePlay.Start("HorseRanch");
        play.Wait(1);
        // A board that is not found gives null, which fails the pattern just as one does that
        // takes no clicks.
        foreach (string toy in (string[])["Trough", "Sheep"]) Assert.True(play.Find<InGameAdUnit>($"{toy}/Board/Surface") is { IsEffective: true, HandleClick: true });
    }

    [Fact]
    public void The_podium_is_for_horses_alone()
    {
        using GamePlay play = Start();
        HorseToyBase podium = play.Find<HorseToyBase>();
        HorseBehaviour horse = play.Find<HorseBehaviour>("Horse_mint");
        float home = horse.Position.X;
        // Tried while the podium is still free, so the refusal can only be about who she is.
        Assert.False(podium.EquipToy(play.Find<PrincessBehaviour>("princess_baroque")));
        Assert.True(podium.EquipToy(horse));
        play.Wait(2);
        Assert.Equal((EquippableMapObjectState.Equipped, podium.toySnapPosition.WorldPosition.X), (podium.State, horse.Position.X));
        play.Until("Podium.HorseToyBase.State == Removed");
        // The podium must put the horse back where it was taken from, not leave it at the snap
        // position.
        Assert.Equal(home, horse.Position.X, 0.1f);
    }
}
