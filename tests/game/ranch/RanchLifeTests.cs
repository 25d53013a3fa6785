/*
 * Runs the ranch through long stretches of simulated time and checks that horses and princesses
 * keep moving, share toys, ride, land and sound as they should. Most tests fill the household, go
 * to the ranch by command and then either wait or step frame by frame, checking a rule at every
 * step. States and positions are often set directly to force a rare situation at once. Ride is the
 * shared way to a mounted princess, and tests that need saved data or a log close the game before
 * they start it again or read the file.
 */
using System.Text.Json;

namespace Tests;

/// <summary>The ranch when nobody plays.</summary>
public sealed class RanchLifeTests
{
    [Theory]
    [InlineData(30, 6)]
    [InlineData(144, 2)]
    public void Three_horses_and_twelve_princesses_live_there_without_getting_stuck_or_lost(int framesPerSecond, int minutes)
    {
        using GamePlay play = GamePlay.Start("MainRoom", framesPerSecond: framesPerSecond);
        play.Do("household 12");
        // Moves all twelve to the ranch beforehand, since a visit by itself brings only three
        // along.
        foreach (PrincessType princess in PrincessDataManager.Instance.GetUnlockedPrincesses().ToArray())
            PrincessDataManager.Instance.SetPrincessRoomID(princess, RoomID.HorseRanch);
        play.Do("go HorseRanch");
        play.Do("until scene HorseRanch within 20");
        RoomBase ranch = RoomBase.Instance;
        CreatureBehaviourBase[] all = [.. ranch.GetCreaturesAbleToParticipate(CreatureType.Horse), .. ranch.GetCreaturesAbleToParticipate(CreatureType.Princess)];
        Assert.Equal(15, all.Length);
        // Remembers for each creature where it was last seen to move and at which second.
        Dictionary<CreatureBehaviourBase, (Vector3 Place, int Since)> still = all.ToDictionary(static one => one, static one => (one.Position, 0));
        for (int second = 0; second < minutes * 60; second += 5)
        {
            play.Wait(5);
            foreach (CreatureBehaviourBase one in all)
            {
                Assert.True(one.Position.X > -ranch.RoomWidthLeft && one.Position.X < ranch.RoomWidthRight && one.Position.Y is > -4 and < 4, $"{one.Name} is at {one.Position} after {second} s");
                // The old place is kept until a creature is more than 0.3 away from it, so slow
                // walking adds up over several checks, while trembling on the spot still counts as
                // standing.
                if (Vector3.Distance(still[one].Place, one.Position) > 0.3f) still[one] = (one.Position, second);
                // Standing is allowed for a while, as in a toy or at rest, but 150 s without
                // leaving the spot means that it is stuck.
                Assert.True(second - still[one].Since < 150, $"{one.Name} stands at {one.Position} since {still[one].Since} s: {one.State}");
            }
        }
    }

    /// <summary>The way back from one of the ranch's own rooms is no new visit.</summary>
    [Fact]
    public void Only_the_first_visit_brings_three_princesses_along()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("household 9");
        // Of nine princesses three come along and six stay in the castle. Coming back from the
        // wash must leave it at 3 and not make it 6, and so must a later visit from the castle.
        foreach ((Scenes next, int princesses) in ((Scenes, int)[])[(Scenes.HorseRanch, 3), (Scenes.HorseWash, 0), (Scenes.HorseRanch, 3), (Scenes.MainRoom, 6), (Scenes.HorseRanch, 3)])
        {
            play.Do($"go {next}");
            play.Until($"scene {next}", 30);
            play.Wait(1);
            // A scene without a room counts as 0 princesses, which is what the wash expects.
            Assert.Equal(princesses, RoomBase.Current.OrNone?.PrincessesManager.SpawnedPrincessCount ?? 0);
        }
    }

    [Fact]
    public void Whoever_closes_the_game_on_the_ranch_finds_somebody_in_the_castle_the_next_time()
    {
        string data = Directory.CreateTempSubdirectory("crownlings-").FullName;
        using (GamePlay play = GamePlay.Start("MainRoom", data: data))
        {
            play.Do("household 2");
            play.Do("go HorseRanch");
            play.Until("scene HorseRanch", 30);
            Assert.Equal(2, RoomBase.Instance.PrincessesManager.SpawnedPrincessCount);
        }
        // Both princesses were on the ranch when the game closed. With the same data the castle
        // has to start with one of them and not stand empty.
        using (GamePlay play = GamePlay.Start("MainRoom", data: data)) Assert.Equal(1, RoomBase.Instance.PrincessesManager.SpawnedPrincessCount);
        Directory.Delete(data, recursive: true);
    }

    [Fact]
    public void A_ride_takes_ten_seconds_and_she_gets_off_beside_the_horse()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        (HorseBehaviour horse, PrincessBehaviour princess) = Ride(play);
        // The ten seconds count from 0.35 s after she turns to riding, so the whole wait here is
        // about 10.35 s.
        float mounted = Clock.GameTime + 0.35f;
        while (horse.PrincessInteractionBehaviour.IsAlive) play.Step();
        Assert.Equal(10, Clock.GameTime - mounted, 0.05f);
        // Taken at the moment the ride ends, because the horse walks on during the next 0.2 s and
        // would spoil the distance.
        float place = horse.Position.X;
        play.Wait(0.2f);
        Assert.InRange(MathF.Abs(princess.Position.X - place), 1.95f, 3.05f); // the horse walks on
    }

    [Fact]
    public void A_ridden_horse_is_carried_with_its_rider_but_goes_to_a_toy_without_her()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        (HorseBehaviour horse, PrincessBehaviour princess) = Ride(play);
        play.Wait(1);
        horse.SetState(CreatureState.Dragging);
        // The drawing order is brought up to date in a step, so it cannot be compared right after
        // the change of state.
        play.Step();
        Assert.Equal(horse.sortingGroup.sortingOrder, princess.sortingGroup.sortingOrder); // it does not hide her
        horse.SetState(CreatureState.InToy);
        // Checked without a step in between: going to a toy has to end the ride within the same
        // call and leave her walking.
        Assert.False(horse.PrincessInteractionBehaviour.IsAlive);
        Assert.Equal((CreatureState.InToy, CreatureState.Walking), (horse.State, princess.State));
    }

    /// <summary>
    /// Brings six princesses into the household, goes to the ranch and returns once
    /// princess_baroque sits on Horse_mint. Needs a game that was started in the castle.
    /// </summary>
    private static (HorseBehaviour Horse, PrincessBehaviour Princess) Ride(GamePlay play)
    {
        play.Do("household 6");
        play.Do("go HorseRanch");
        play.Do("until scene HorseRanch within 20");
        HorseBehaviour horse = play.Find<HorseBehaviour>("Horse_mint");
        PrincessBehaviour princess = play.Find<PrincessBehaviour>("princess_baroque");
        // An interaction may turn out to be petting instead of a ride, so each one is waited out
        // and another begun until she rides.
        do
        {
            while (horse.PrincessInteractionBehaviour.IsAlive) play.Step();
            princess.SetState(CreatureState.Waiting);
            Assert.True(horse.TryBeginPrincessInteraction(princess, isHerIdea: false));
        }
        while (princess.State != CreatureState.HorseRiding);
        return (horse, princess);
    }

    [Fact]
    public void A_horse_and_a_princess_who_meet_in_the_air_come_down_first()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        (HorseBehaviour horse, PrincessBehaviour princess) = Ride(play);
        for (int i = 0; i < 6; i++) // it pets and carries her
        {
            horse.TryRemovePrincessFromHorse();
            horse.SetState(CreatureState.Waiting);
            // Both are set to waiting and lifted to height 3, far above the floor at their depth,
            // so each round begins in the air whatever the last one was.
            princess.SetState(CreatureState.Waiting);
            (horse.Position, princess.Position) = (new Vector3(1, 3, -2), new Vector3(0, 3, -2));
            // Even rounds are her idea and odd ones the horse's, so both ways to begin are tried
            // three times.
            Assert.True(horse.TryBeginPrincessInteraction(princess, isHerIdea: i % 2 == 0));
            play.Wait(0.5f);
            Assert.Equal(RoomBase.GetYFromZ(horse.Position.Z), horse.Position.Y, 0.05f);
            // Her height is checked only when she is petted, since a rider sits above the floor.
            if (princess.State == CreatureState.Petting) Assert.Equal(RoomBase.GetYFromZ(princess.Position.Z), princess.Position.Y, 0.05f);
        }
    }

    [Theory]
    [InlineData("Trough", "mint", 2)]
    [InlineData("Sheep", "baroque", 1.3f)]
    public void Nobody_stays_before_a_toy_in_use(string name, string kind, float distance)
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("household 6");
        play.Do("go HorseRanch");
        play.Do("until scene HorseRanch within 20");
        play.Do($"use {name} {kind}");
        float toy = play.Object(name).Transform.WorldPosition.X;
        CreatureBehaviourBase[] all = [.. play.Find<HorseManager>().Horses, .. RoomBase.Instance.PrincessesManager.Princesses];
        CreatureBehaviourBase guest = all.Single(one => one.KindName == kind);
        CreatureBehaviourBase[] others = [.. all.Where(one => !ReferenceEquals(one, guest))];
        // Puts everyone else right in front of the toy, the worst case, and gives them 4.5 s to
        // clear the view.
        foreach (CreatureBehaviourBase other in others) other.Position = RoomBase.OnFloor(toy, -3);
        play.Wait(4.5f);
        Assert.Equal(CreatureState.InToy, guest.State);
        while (guest.State == CreatureState.InToy)
        {
            // Checked at every step until the guest leaves, against both the guest and the toy,
            // because the two need not be at the same place.
            foreach (CreatureBehaviourBase other in others)
                foreach (float shown in (float[])[guest.Position.X, toy]) Assert.True(MathF.Abs(other.Position.X - shown) > distance, $"{other} hides {guest} or what it plays with");
            play.Step();
        }
    }

    [Fact]
    public void Who_has_gone_aside_for_a_toy_in_use_stands_still()
    {
        using GamePlay play = GamePlay.Start("HorseRanch");
        play.Do("use Trough mint");
        play.Until("Trough.HorseRanchFoodMultipurposeToy.State == Equipped");
        HorseBehaviour horse = play.Find<HorseBehaviour>("Horse_purple");
        // The free stretch is asked for from the horse's own place, so it first has to stand on
        // the right side of the trough.
        horse.Position = RoomBase.OnFloor(play.Object("Trough").Transform.WorldPosition.X + 4, -3);
        horse.Position = RoomBase.OnFloor(RoomBase.Instance.GetStroll(horse, 0).Left - 0.25f, -3); // as near to a free place as walks end
        horse.SetState(CreatureState.Waiting);
        play.Wait(0.7f);
        Assert.Equal(CreatureState.Waiting, horse.State);
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void Who_is_thrown_at_the_wall_beside_a_toy_in_use_finds_a_way_out(int side)
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("household 6");
        play.Do("go HorseRanch");
        play.Do("until scene HorseRanch within 20");
        HorseBehaviour inToy = play.Find<HorseBehaviour>("Horse_mint");
        inToy.SetState(CreatureState.InToy);
        // The toy's user at 30.5 and the princess at 33.3 leave her only the narrow strip by the
        // wall. Her next goal has to lie within 32 of the middle, so she cannot just pick a spot
        // where she already is.
        inToy.Position = inToy.Position with { X = side * 30.5f };
        PrincessBehaviour princess = RoomBase.Instance.PrincessesManager.Princesses[0];
        princess.Position = princess.Position with { X = side * 33.3f };
        Assert.InRange(princess.NewDestinationForPrincess().X, -32, 32);
    }

    [Fact]
    public void The_ball_is_hit_in_the_same_rhythm_whoever_begins()
    {
        string log = Path.GetTempFileName();
        List<double> begins = [];
        using (GamePlay play = GamePlay.Start("MainRoom", log: log))
        {
            play.Do("household 6");
            play.Do("go HorseRanch");
            play.Do("until scene HorseRanch within 20");
            foreach (CreatureBehaviourBase first in (CreatureBehaviourBase[])[play.Find<HorseBehaviour>("Horse_mint"), play.Find<PrincessBehaviour>("princess_baroque")])
            {
                HorseRanchVolleyballMultipurposeToy court = play.Find<HorseRanchVolleyballMultipurposeToy>();
                // Asks again at every step until the court accepts the player; the limit of 120 s
                // turns an endless refusal into a failure.
                for (; !court.EquipToy(first); play.Step()) Assert.True(Clock.GameTime < 120, $"{first} never gets to play"); // whoever was invited before is tired of it for a while
                play.Until("Volleyball.HorseRanchVolleyballMultipurposeToy.State == Equipped");
                begins.Add(Clock.ExactGameTime);
                int bursts = 0;
                for (int stars = 0; court.State == EquippableMapObjectState.Equipped; play.Step())
                {
                    // Counts a burst when the number of stars grows, not the stars themselves:
                    // several that appear in one step are one hit, and stars that fade only lower
                    // the mark.
                    if (court.ballParticles.Count > stars) bursts++;
                    stars = court.ballParticles.Count;
                }
                Assert.Equal(8, Clock.ExactGameTime - begins[^1], 0.05);
                Assert.Equal(9, bursts);
                // The court has to be empty before the second player can begin.
                play.Until("Volleyball.HorseRanchVolleyballMultipurposeToy.State == Empty");
            }
        }
        // Read only after the game is closed. The times in the log are set against the start times
        // noted above.
        double[] hits = [.. File.ReadLines(log).Where(static line => line.Contains("\"sound\"") && line.Contains("JumperFallDown")).Select(static line => JsonElement.Parse(line).GetProperty("t").GetDouble())];
        File.Delete(log);
        Assert.Equal(18, hits.Length);
        // The first nine hits belong to the horse's game and the next nine to the princess's. Less
        // its own start, each has to give the same beat, to a tenth of a second.
        foreach ((double[] rally, double begin) in hits.Chunk(9).Zip(begins))
            Assert.Equal([0, 1, 1.5, 2.5, 3.5, 4.5, 5, 6, 6.5], rally.Select(hit => Math.Round(hit - begin, 1)));
    }

    [Fact]
    public void A_horse_is_heard_when_its_hooves_come_down_and_not_before()
    {
        using GamePlay play = GamePlay.Start("HorseRanch");
        play.Wait(1);
        HorseBehaviour horse = play.Find<HorseBehaviour>("Horse_purple");
        // Three landings follow: from this height, onto the trough and off it again.
        horse.Position += new Vector3(0, 3, 0);
        horse.SetState(CreatureState.GetBackUp);
        ComesDown(() => horse.State == CreatureState.GetBackUp);
        HorseRanchFoodMultipurposeToy trough = play.Find<HorseRanchFoodMultipurposeToy>();
        Assert.True(trough.EquipToy(horse));
        ComesDown(() => trough.State == EquippableMapObjectState.Equipping);
        play.Until("Trough.HorseRanchFoodMultipurposeToy.State == Removing");
        ComesDown(() => trough.State == EquippableMapObjectState.Removing);

        // Demands silence at every step while the condition holds and exactly one hoof sound at
        // the step where it ends. The second of waiting lets the count fall back to 0, which the
        // next call needs.
        void ComesDown(Func<bool> isInTheAir)
        {
            for (; isInTheAir(); play.Step()) Assert.Equal(0, GamePlay.CountSounds("MapKick"));
            Assert.Equal(1, GamePlay.CountSounds("MapKick"));
            play.Wait(1);
        }
    }

    [Fact]
    public void Hooves_are_heard_in_step_with_the_legs()
    {
        using GamePlay play = GamePlay.Start("HorseRanch");
        HorseBehaviour horse = play.Find<HorseBehaviour>("Horse_mint");
        // Any other state sets the count back to 0, so this waits for 60 steps of walking without
        // a break, when legs and sound are both well under way.
        for (int walked = 0; walked < 60; play.Step()) walked = horse.State == CreatureState.Walking ? walked + 1 : 0;
        // Other horses may be walking too, so the sound is picked by its place, and there must be
        // exactly one within 0.1 of this horse.
        AudioSource hooves = SceneObject.FindAll<SoundSource>().Select(static one => one.source).Single(one => one is { IsPlaying: true, Clip.Name: "MapWalk-1" } && MathF.Abs(one.Position.X - horse.Position.X) < 0.1f);
        TrackEntry legs = horse.skeletonAnimation.Skeleton.Tracks[horse.AnimationsData.MapWalk1.Ind]!;
        // Compares how far each is through its own round, whatever the lengths: 1.5 s into a clip
        // of 1 s gives 0.5. They may differ by 3 % of a round.
        Assert.Equal(legs.Time / legs.Clip!.Length % 1, hooves.Time / hooves.Clip!.Length % 1, 0.03);
    }

    [Fact]
    public void However_hard_a_horse_is_thrown_it_leaves_the_hand_at_the_same_speed_and_lands_on_its_feet()
    {
        using GamePlay play = GamePlay.Start("HorseRanch");
        play.Wait(1);
        HorseBehaviour horse = play.Find<HorseBehaviour>("Horse_purple");
        play.Press("Horse_purple/Figure");
        play.Do("move 200 260 in 0.4");
        Assert.Equal(CreatureState.Dragging, horse.State);
        play.Do("move 800 60 in 0.05");
        // Makes sure that the hand really was faster than the limit; otherwise the 12 after the
        // release would prove nothing.
        Assert.True(horse.rigidBody.Velocity.Length() > 20);
        play.Release();
        Assert.Equal(12, horse.rigidBody.Velocity.Length(), 0.5f);
        play.Wait(4);
        Assert.True(horse.IsGrounded && horse.State is CreatureState.Walking or CreatureState.Waiting, $"{horse.State}");
        horse.Position += new Vector3(0, 1, 0);
        // Thrown straight up at the greatest speed from one unit above its place, the horse still
        // has to be down within two seconds.
        horse.rigidBody.Velocity = new Vector3(0, horse.maxThrowVelocity, 0);
        horse.SetState(CreatureState.GetBackUp);
        play.Wait(2); // a princess would still be in the air
        Assert.True(horse.IsGrounded);
    }
}
