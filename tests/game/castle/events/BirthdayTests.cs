/*
 * Plays birthday parties in the running game and checks who comes, where guests stand and what
 * remains once a party has ended or been broken off. Begin enters MainRoom and waits until four
 * princesses can eat; a test then starts a party with the "birthday" command or StartCelebration
 * and lets game time pass through Wait, Until or Step. LookOf and AssertUntouched belong together:
 * looks are taken before the party and compared after it. A princess who has her place at a party
 * has Enabled set to false, and several tests find the members by that. The singletons read here
 * need a started game, so Begin comes first.
 */
namespace Tests;

/// <summary>A cake for one of them: who comes, what it leaves behind, and what happens when it is broken off.</summary>
public sealed class BirthdayTests
{
    /// <summary>
    /// The wait below ends only when four princesses can eat at the same moment, so the household
    /// must be at least four. A test that needs more, such as the one with twelve, goes on waiting
    /// by itself.
    /// </summary>
    private static GamePlay Begin(int household = 8, (int, int)? size = null)
    {
        GamePlay play = GamePlay.Start(framesPerSecond: 20, size: size);
        play.Do($"household {household}");
        play.Do("go MainRoom");
        play.Do("until scene MainRoom within 30");
        play.Wait(2);
        while (RoomBase.Instance.PrincessesManager.Princesses.Count(static one => one.CanEat()) < 4) play.Wait(1); // some sit on the couch
        return play;
    }

    /// <summary>All that is seen on her, in order.</summary>
    private static string LookOf(PrincessBehaviour princess)
    {
        Skin skin = princess.skeletonAnimation.Skeleton.Skin!;
        // Slot, name and hash together tell apart two skins that differ only in which attachment
        // object fills a slot. Order counts too, and such hashes mean something only within one
        // run, so compare strings taken in the same test.
        return string.Join(' ', Enumerable.Range(0, skin.Count).Select(i => $"{skin[i].Slot}:{skin[i].Name}:{skin[i].Attachment.GetHashCode()}"));
    }

    /// <summary>
    /// The look is compared for whoever is still alive, even in a toy, so that something left over
    /// from the party is found there as well. Touch is checked only outside toys, and the body and
    /// its height only while she idles, because in other states she need not stand on the floor.
    /// </summary>
    private static void AssertUntouched(IEnumerable<(PrincessBehaviour Princess, string Look)> before)
    {
        foreach ((PrincessBehaviour princess, string look) in before)
        {
            if (!princess.IsAlive) continue; // she was the one who went
            Assert.Equal(look, LookOf(princess));
            if (princess.State is CreatureState.InToy or CreatureState.MovingToToy) continue; // she has found something else to do
            Assert.True(princess is { Enabled: true, sphereCollider.Enabled: true, collideableCollider.Enabled: true }, $"{princess.KindName} cannot be touched while {princess.State}");
            if (!princess.IsIdling) continue;
            Assert.False(princess.rigidBody.isKinematic);
            // The height that belongs to her depth comes from Z, and she may be off by 0.1 up or
            // down. A guest left hanging at her party place would fail here.
            Assert.InRange(princess.Position.Y - RoomBase.GetYFromZ(princess.Position.Z), -0.1f, 0.1f);
        }
    }

    [Fact]
    public void Her_friends_take_their_places_by_distance_and_everybody_leaves_as_she_came()
    {
        using GamePlay play = Begin();
        BirthdayController party = play.Find<BirthdayController>();
        (PrincessBehaviour, string)[] before = [.. RoomBase.Instance.PrincessesManager.Princesses.Select(static one => (one, LookOf(one)))];
        // The looks must have been taken by now: at the party LookOf gives another string, and
        // AssertUntouched would then compare against the dressed-up one.
        play.Do("birthday 31");
        PrincessBehaviour child = party.MainAnimal!;
        Assert.Equal(CelebrationTypes.PicnicParty, party.CurrentType);
        play.Wait(1.5f);
        float[] distances = [.. party.Participants.Select(guest => Vector3.Distance(guest.Position, child.Position))];
        Assert.NotEmpty(distances);
        // Participants also holds those who got no place, so the list alone does not tell who
        // comes. Enabled turning false does.
        PrincessBehaviour[] coming = [.. party.Participants.Where(static guest => !guest.Enabled)]; // there is no place for whoever would stand beyond a wall
        Assert.NotEmpty(coming);
        Assert.All(coming, guest => Assert.True(party.hatManager.HasHat(guest)));

        play.Until("BirthdayParty.BirthdayController.State == EatCake", 30);
        // The birthday counts as soon as the cake is eaten, not when the party ends: her age is 1
        // already and no further cake is due, while the party itself is still going on.
        Assert.Equal((0, 1, false), (party.WalkingAnimals, PlayerDataManager.Instance.GetPrincessAge(child.PrincessType), BirthdayController.IsCakeDue));
        play.Until("BirthdayParty.BirthdayController.IsInProgress == false", 20);
        play.Wait(0.5f);
        AssertUntouched(before);
        Assert.False(party.cake.Object.Active);
    }

    [Fact]
    public void Five_places_are_for_the_nearest_and_others_come_only_if_they_are_seen()
    {
        using GamePlay play = Begin(12);
        PrincessManager princesses = RoomBase.Instance.PrincessesManager;
        while (princesses.Princesses.Count(static one => one.CanEat()) < 8) play.Wait(1);
        // Exactly eight stay: the first becomes the child and seven are possible guests. Anybody
        // else would stand at an unknown distance and upset the expected order. ToArray finishes
        // the query before the first one is despawned.
        PrincessBehaviour[] free = [.. princesses.Princesses.Where(static one => one.CanEat()).Take(8)];
        foreach (PrincessBehaviour other in princesses.Princesses.Except(free).ToArray()) princesses.DespawnPrincess(other.PrincessType);
        const float CHILD = 31;
        RoomBase.Instance.SetCameraX(CHILD, clamp: true);
        // With the child at 31 the others stand at 29, 33.5, 27.5, 35, 26.5, 37 and 55, so their
        // distances are 2, 2.5, 3.5, 4, 4.5, 6 and 24. The sides alternate at first, so that
        // sorting by X instead of by distance would give another order.
        foreach ((PrincessBehaviour one, float aside) in free.Zip(new[] { 0, -2, 2.5f, -3.5f, 4, -4.5f, 6, 24 })) one.Position = RoomBase.OnFloor(CHILD + aside, -1);
        BirthdayController party = play.Find<BirthdayController>();
        party.StartCelebration(free[0], CelebrationTypes.BirthdayParty);
        Vector3[] places = [];
        // They may move before the guests are chosen, so the positions are noted before each step.
        // When the list fills, places holds where they stood just before that step. The loop has
        // to run at least once, or places would be empty when it is indexed below.
        while (party.Participants.Count == 0)
        {
            places = Array.ConvertAll(free, static one => one.Position);
            play.Step();
        }
        PrincessBehaviour[] nearestFirst = [.. free.Skip(1).OrderBy(one => Vector3.Distance(places[Array.IndexOf(free, one)], places[0]))];
        Assert.Equal(nearestFirst, party.Participants);
        // Five get a hat for being nearest. The sixth, 6 away, comes because she is in view, and
        // the seventh, 24 away, is listed as a participant but gets no hat.
        Assert.Equal([true, true, true, true, true, true, false], nearestFirst.Select(party.hatManager.HasHat));
    }

    [Fact]
    public void An_upright_window_shows_three_guests_beside_each_other()
    {
        using GamePlay play = Begin(size: (600, 1000)); // and the camera is on its way to a new toy
        play.Do("birthday 2");
        play.Wait(8);
        Camera view = RoomBase.Instance.GameCamera;
        // Those with Enabled false are at the party, the child among them. Sorting by X makes
        // neighbours in the array neighbours on the screen, which the spacing check below relies
        // on.
        float[] seen = [.. RoomBase.Instance.PrincessesManager.Princesses.Where(one => !one.Enabled && view.IsBetweenEdges(one.Position, -0.5f)).Select(static one => one.Position.X).Order()];
        Assert.True(seen.Length >= 4, $"only {seen.Length} of them are seen, with her whose party it is");
        // Zipping the row with itself shifted by one gives the neighbouring pairs: four positions
        // make three pairs, and each pair must be at least 1 apart, or one guest would cover
        // another.
        Assert.All(seen.Zip(seen.Skip(1)), static pair => Assert.True(pair.Second - pair.First >= 1));
    }

    [Fact]
    public void Guests_walk_round_toys_stand_before_them_and_move_to_the_beat()
    {
        using GamePlay play = Begin();
        play.Do("toys 99");
        play.Wait(1);
        BirthdayController party = play.Find<BirthdayController>();
        play.Do("birthday 31"); // where the matching machine stands
        play.Wait(2);
        while (party.WalkingAnimals > 0)
        {
            (PrincessBehaviour Guest, Vector3 From)[] steps = [.. party.Participants.Select(static guest => (guest, guest.Position))];
            play.Step();
            // Only the short stretch walked in this one step is tested, seen from above as X and
            // Z. Testing from start to place instead would report a toy that the guest had in fact
            // walked round.
            Assert.All(steps, static step => Assert.False(RoomBase.Instance.LeadsThroughToy(new Vector2(step.From.X, step.From.Z), new Vector2(step.Guest.Position.X, step.Guest.Position.Z)), $"{step.Guest.KindName} walks through a toy"));
        }
        play.Wait(0.1f);
        PrincessBehaviour[] guests = [.. party.Participants.Where(party.hatManager.HasHat)];
        // The last guest is left out of the beat check, so three with hats leave at least two
        // whose moves are measured.
        Assert.True(guests.Length >= 3);
        // Length of a beat in seconds, about 0.682, at 88 beats a minute.
        const double BEAT = 60.0 / 88;
        double now = MusicController.Instance!.mainMusic.roomMusic.sources[0].Time;
        // A smaller Z is nearer to the viewer, so a guest may stand at this depth or before it,
        // but not beyond.
        Assert.All(guests, static guest => Assert.True(guest.Position.Z <= RoomBase.Instance.GetDepthBeforeToys(guest.Position.X), $"{guest.KindName} stands behind a toy"));
        Assert.All(guests[..^1], guest => // the last one has only just come
        {
            TrackEntry move = guest.skeletonAnimation.Tracks[(int)AnimationTrack.Emotion]!;
            // Music time at which her present move ends, counted in beats. With the music at 10 s,
            // 1 s of animation left and a TimeScale of 1.1, the move ends 0.909 s later, at 10.909
            // s, which is beat 16.
            double end = (now + (move.End - move.Time) / move.TimeScale) / BEAT;
            // The end must fall within 0.15 of a whole beat, about a tenth of a second or two
            // frames at this frame rate.
            Assert.Equal(Math.Round(end), end, 0.15);
        });
    }

    [Fact]
    public void The_cats_house_hides_no_guest()
    {
        using GamePlay play = Begin();
        play.Do("birthday 2");
        play.Wait(2);
        play.Until("BirthdayParty.BirthdayController.WalkingAnimals == 0", 20);
        BirthdayController party = play.Find<BirthdayController>();
        Vector3 house = play.Object("CatHouse").Transform.Position;
        // A guest counts as hidden when she is less than 1.5 to either side of the house and not
        // at least 0.5 before it. With the house at Z 0, a guest at -0.3 would already fail.
        Assert.DoesNotContain(party.Participants.Where(party.hatManager.HasHat), guest => MathF.Abs(guest.Position.X - house.X) < 1.5f && guest.Position.Z > house.Z - 0.5f);
    }

    [Theory]
    [InlineData(5.99f, false)]
    [InlineData(6.001f, true)]
    public void A_guest_from_far_away_comes_in_at_the_edge_of_the_view(float distance, bool isFar)
    {
        using GamePlay play = Begin();
        PrincessManager princesses = RoomBase.Instance.PrincessesManager;
        PrincessBehaviour[] free = [.. princesses.Princesses.Where(static one => one.CanEat()).Take(2)];
        foreach (PrincessBehaviour other in princesses.Princesses.Except(free).ToArray()) princesses.DespawnPrincess(other.PrincessType);
        PrincessBehaviour guest = free[1];
        // Disabled, she is passed over when the party picks its guests, which leaves the first
        // place free for the call to AddParticipant further down.
        guest.Enabled = false; // she comes later than the others
        free[0].Position = free[0].Position with { X = 31 };
        BirthdayController party = play.Find<BirthdayController>();
        party.StartCelebration(free[0], CelebrationTypes.BirthdayParty);
        play.Wait(5);
        guest.Enabled = true;
        // The party was started as BirthdayParty, yet the places are those of the PicnicParty
        // formation, the type that CurrentType also shows after a "birthday" command.
        Vector3 place = party.formations.Find(static one => one.Type == CelebrationTypes.PicnicParty)!.AnimalPositions[0].WorldPosition;
        place = RoomBase.OnFloor(place);
        RoomBase.Instance.SetCameraX(31, clamp: true);
        Vector3 start = guest.Position = place with { X = place.X - distance };
        party.AddParticipant(guest);
        Camera view = RoomBase.Instance.GameCamera;
        // No step lies between AddParticipant and this check, so the jump has to happen inside the
        // call. At 5.99 she starts from where she stood; at 6.001 she is moved to the left edge of
        // the view, which is the camera's X less half the width, size times aspect.
        Assert.Equal(isFar ? view.Position.X - view.size * view.Aspect : start.X, guest.Position.X, 0.001f);
        play.Wait(3);
        Assert.Equal(place.X, guest.Position.X, 0.001f);
    }

    [Fact]
    public void Toys_let_guests_go_and_whoever_has_time_only_later_comes_later()
    {
        using GamePlay play = Begin(4);
        play.Do("use PinkCouch chinese fire");
        play.Wait(2);
        PrincessBehaviour[] seated = [.. RoomBase.Instance.PrincessesManager.Princesses.Where(static one => one.State == CreatureState.InToy)];
        Assert.NotEmpty(seated);
        PrincessBehaviour child = RoomBase.Instance.PrincessesManager.Princesses.First(static one => one.CanEat());
        // Only the seated ones and the child remain, so the party depends on guests who must first
        // get out of their toy.
        foreach (PrincessBehaviour other in RoomBase.Instance.PrincessesManager.Princesses.Except([.. seated, child]).ToArray()) RoomBase.Instance.PrincessesManager.DespawnPrincess(other.PrincessType);
        child.Position = child.Position with { X = 31 };
        BirthdayController party = play.Find<BirthdayController>();
        party.StartCelebration(child, CelebrationTypes.BirthdayParty);
        play.Until("BirthdayParty.BirthdayController.State == BlowCandles", 20);
        Assert.All(seated, guest => Assert.True(party.hatManager.HasHat(guest)));
    }

    [Fact]
    public void Each_balloon_goes_its_own_way_until_a_finger_bursts_it()
    {
        using GamePlay play = Begin();
        play.Do("birthday 2");
        play.Until("BirthdayParty.BirthdayController.State == EatCake", 30);
        BirthdayBalloon[] balloons = [.. SceneObject.FindAll<BirthdayBalloon>()];
        // Except also removes duplicates, so this counts different states and not balloons: three
        // balloons that all do the same would count as one and fail.
        Assert.True(balloons.Select(static balloon => balloon.State).Except([BirthdayBalloon.BalloonState.Idle, BirthdayBalloon.BalloonState.Exploding]).Count() > 1);
        BirthdayBalloon touched = balloons.First(static balloon => balloon.State != BirthdayBalloon.BalloonState.Exploding);
        touched.OnTouch(new KamoTouch(default, RoomBase.Instance.GameCamera));
        Assert.Equal(BirthdayBalloon.BalloonState.Exploding, touched.State);
        // Single demands exactly one entry for the pop, and hearing any of its clips is enough.
        Assert.Contains(play.Find<BirthdayController>().soundController.birthdaySounds.Single(static sound => sound.Type == CelebrationSounds.BalloonPop).Clips, SoundController.Instance!.IsSpatialAudioClipPlaying);
    }

    [Fact]
    public void Whoever_was_just_shrinking_away_from_a_stage_is_as_tall_as_ever_at_the_party()
    {
        using GamePlay play = Begin();
        play.Do("birthday 2");
        play.Wait(1.2f);
        // With instant false the removal takes time, so it overlaps with the gathering of the
        // guests. Whoever is caught halfway must still end at a scale of exactly one.
        RoomBase.Instance.PrincessesManager.RemovePrincessesFromArea(new Vector2(-100, 100), PrincessType.None, instant: false);
        play.Wait(3);
        Assert.All(RoomBase.Instance.PrincessesManager.Princesses, static one => Assert.Equal(Vector3.One, one.Transform.LocalScale));
    }

    [Fact]
    public void The_party_stays_together_while_the_player_looks_elsewhere_or_drops_the_cat_on_a_guest()
    {
        using GamePlay play = Begin();
        play.Do("birthday 2");
        play.Wait(8);
        (PrincessBehaviour Guest, Vector3 Place)[] party = [.. RoomBase.Instance.PrincessesManager.Princesses.Where(static one => !one.Enabled).Select(static one => (one, one.Position))];
        Assert.True(party.Length > 3);
        KMCCatBehaviour cat = RoomBase.Instance.KMCCat!;
        cat.Position = party[0].Place + new Vector3(0.5f, 1, 0);
        // A drop is imitated without a finger: the cat is put just above the guest, set to
        // Dragging and given a touch, and only then does OnDragEnd run as it would after a real
        // drag.
        cat.SetState(CreatureState.Dragging);
        cat.Touch = new KamoTouch(default, RoomBase.Instance.GameCamera);
        cat.OnDragEnd(checkIfShouldEquip: false);
        RoomBase.Instance.SetCameraX(40, clamp: true);
        play.Wait(7);
        Assert.All(party, static one => Assert.True(Vector3.Distance(one.Place, one.Guest.Position) < 0.01f, $"{one.Guest.KindName} went from {one.Place} to {one.Guest.Position}"));
    }

    [Theory]
    [InlineData(0.7f)]
    [InlineData(2.3f)]
    [InlineData(9)]
    public void A_party_that_loses_guests_and_then_its_princess_leaves_the_room_as_it_was(float after)
    {
        using GamePlay play = Begin();
        BirthdayController party = play.Find<BirthdayController>();
        PrincessManager princesses = RoomBase.Instance.PrincessesManager;
        (PrincessBehaviour, string)[] before = [.. princesses.Princesses.Select(static one => (one, LookOf(one)))];
        play.Do("birthday 2");
        play.Wait(after);
        // At 0.7 s the guests may not have been chosen yet, and then there is nobody to take away.
        // The party must outlive this loss.
        if (party.Participants.Count > 0) princesses.DespawnPrincess(party.Participants[0].PrincessType);
        play.Wait(4);
        Assert.True(party.IsInProgress);
        princesses.DespawnPrincess(party.MainAnimal!.PrincessType);
        play.Wait(7);
        Assert.Equal((false, false, 0), (party.IsInProgress, party.cake.Object.Active, party.WalkingAnimals));
        AssertUntouched(before);
    }

    [Theory]
    [InlineData(0.7f)]
    [InlineData(2.3f)]
    [InlineData(9)]
    public void Whoever_is_called_away_leaves_a_party_that_goes_on_unless_it_is_hers(float after)
    {
        using GamePlay play = Begin();
        BirthdayController party = play.Find<BirthdayController>();
        (PrincessBehaviour, string)[] before = [.. RoomBase.Instance.PrincessesManager.Princesses.Select(static one => (one, LookOf(one)))];
        play.Do("birthday 2");
        play.Wait(after);
        PrincessBehaviour child = party.MainAnimal!;
        // The order matters: BreakOff runs first, and the rest is read in the same frame, so she
        // must be touchable and without her hat at once, not some steps later.
        if (party.Participants.FirstOrDefault(static one => !one.Enabled) is { } guest) Assert.True(guest.BreakOff() && guest.Enabled && !party.hatManager.HasHat(guest));
        play.Wait(1);
        Assert.True(party.IsInProgress);
        Assert.True(child.BreakOff());
        play.Wait(7);
        // The party's own cake is put away while the box in the room is back, so a party broken
        // off can be held again.
        Assert.Equal((false, false, 0, true), (party.IsInProgress, party.cake.Object.Active, party.WalkingAnimals, play.Object("CakeBox").ActiveInHierarchy));
        AssertUntouched(before);
    }

    [Fact]
    public void Who_leaves_in_the_middle_finds_no_party_hats_elsewhere_and_the_cake_again()
    {
        using GamePlay play = Begin();
        Dictionary<PrincessBehaviour, string> before = RoomBase.Instance.PrincessesManager.Princesses.ToDictionary(static one => one, LookOf);
        play.Do("birthday 2");
        play.Wait(4);
        PrincessBehaviour someone = play.Find<BirthdayController>().Participants[0];
        (PrincessType type, string look) = (someone.PrincessType, before[someone]);
        // Proves that she was dressed up when the room was left. Without it the comparison after
        // the return would pass even if no hat had ever been put on.
        Assert.NotEqual(look, LookOf(someone));
        play.Do("go MainRoom");
        play.Do("until scene MainRoom within 30");
        play.Wait(2);
        // The room has been loaded anew, so she is looked up by her type instead of through the
        // old reference.
        Assert.Equal(look, LookOf(RoomBase.Instance.PrincessesManager.FindPrincessByType(type)!));
        SceneObject cake = play.Object("CakeBox");
        Assert.Equal((true, 1), (cake.ActiveInHierarchy, cake.Transform.LocalScale.X));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_cake_is_not_for_whoever_stands_behind_her_to_whom_it_is_held(bool isBusy)
    {
        using GamePlay play = Begin();
        play.Do("run add_birthday_cake");
        PrincessBehaviour[] two = [.. RoomBase.Instance.PrincessesManager.Princesses.Where(static one => one.CanEat()).Take(2)];
        RoomBase.Instance.SetCameraX(0, clamp: true);
        (two[0].Position, two[1].Position) = (RoomBase.OnFloor(0, -3.5f), RoomBase.OnFloor(0.5f, -2.5f));
        // When the one in front is eating, the cake must go to nobody; it may not fall through to
        // the one half a unit aside and 1 further back.
        if (isBusy) two[0].SetState(CreatureState.Eating);
        play.Press("CakeBox");
        Vector3 mouth = Camera.Main!.WorldToScreen(two[0].Position + new Vector3(0.2f, 2.5f, 0));
        play.Object("Ball").Transform.Position = two[0].Position + new Vector3(0.2f, 2, -0.5f); // before both
        // The world's screen point counts Y from the bottom and the command from the top: at a
        // height of 1000, a mouth at 700 becomes 300. Invariant formatting keeps a decimal comma
        // out of the command.
        play.Do(FormattableString.Invariant($"move {mouth.X} {Screen.Height - mouth.Y} in 0.1"));
        play.Release();
        play.Step();
        Assert.Same(isBusy ? null : two[0], play.Find<BirthdayController>().MainAnimal);
    }

    [Fact]
    public void No_hand_takes_food_to_whoever_is_at_the_party()
    {
        using GamePlay play = Begin(household: 4);
        play.Do("birthday 0");
        play.Wait(8);
        // With a household of four all of them are at the party, so no one is left whom a hand
        // could feed.
        Assert.All(RoomBase.Instance.PrincessesManager.Princesses, static one => Assert.False(one.Enabled));
        play.Tap("FoodBox");
        play.Wait(0.5f);
        Assert.Empty(SceneObject.FindAll<CarryingHand>());
    }

    [Fact]
    public void An_egg_bought_during_a_party_is_there_at_once()
    {
        using GamePlay play = Begin();
        play.Do("birthday 2");
        play.Wait(4);
        PrincessManager manager = RoomBase.Instance.PrincessesManager;
        manager.SpawnNewPrincess(PrincessType.unicorn, specialSpawn: false, CameraMoveTypesOnSpawn.None);
        play.Wait(0.5f);
        // The party must still be running here, or the egg's showing would say nothing about one
        // bought during it.
        Assert.True(RoomBase.Instance.IsCelebrating);
        Assert.True(manager.FindEggPrincessByType(PrincessType.unicorn)!.eggSpine.Enabled);
    }
}
