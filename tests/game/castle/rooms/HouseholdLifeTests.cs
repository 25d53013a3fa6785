/*
 * Leaves a household alone in the main room and samples it second by second: whether princesses
 * move about, how long they stay in toys, and whether toys start shows unasked. The last test
 * instead hatches princesses one after another while the couch calls for company, and checks that
 * the greeting is not cut short. Each test starts its own GamePlay and sets the household before
 * looking at anybody.
 */
namespace Tests;

public sealed class HouseholdLifeTests
{
    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    public void Princesses_left_to_themselves_get_about_in_the_room_and_find_its_toys(int framesPerSecond)
    {
        const int SECONDS = 300, LONGEST_REST = 60;
        using GamePlay play = GamePlay.Start("MainRoom", framesPerSecond: framesPerSecond);
        play.Do("household 12");
        play.Do("until scene MainRoom within 30");
        play.Wait(3);
        RoomBase room = RoomBase.Instance;
        Dictionary<PrincessBehaviour, (Vector3 Place, int Since)> rests = [];
        bool hasPlayed = false;
        for (int second = 0; second < SECONDS; second++)
        {
            // As many frames as the rate makes one second of play, so both rows last 300 seconds:
            // 9000 frames at 30 and 43200 at 144.
            play.Step(framesPerSecond);
            Assert.Equal(12, room.PrincessesManager.SpawnedPrincessCount);
            foreach (PrincessBehaviour princess in room.PrincessesManager.Princesses)
            {
                Vector3 place = princess.Position;
                Assert.InRange(place.X, -room.RoomWidthLeft, room.RoomWidthRight);
                Assert.InRange(place.Z, -5, 3);
                hasPlayed |= princess.State == CreatureState.InToy;
                // Distance is measured from where the rest began, not from the last second, so
                // slow steps add up: 0.1 a second ends the rest in about four. Time in a toy
                // counts as rest too.
                if (!rests.TryGetValue(princess, out (Vector3 Place, int Since) rest) || Vector3.Distance(place, rest.Place) > 0.3f) rests[princess] = (place, second);
                else Assert.True(second - rest.Since < LONGEST_REST, $"{princess.PrincessType} has been {princess.State} at {place} since {rest.Since} s");
            }
        }
        Assert.True(hasPlayed);
        Assert.DoesNotContain(play.Messages, static line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void A_room_that_nobody_touches_has_no_shows_and_princesses_who_mostly_live_outside_their_toys()
    {
        const int SECONDS = 400;
        using GamePlay play = GamePlay.Start("MainRoom", framesPerSecond: 30);
        play.Do("household 3");
        IReadOnlyList<MultipleSeatsToy> company = SceneObject.FindAll<MultipleSeatsToy>();
        // Without this the checks in the loop would pass in a room that has no such toys.
        Assert.NotEmpty(company);
        Dictionary<PrincessType, int> played = [];
        for (int second = 0; second < SECONDS; second++)
        {
            play.Step(30);
            Assert.DoesNotContain(company, static toy => toy.IsInCompany);
            // One count is one second found in a toy. Whoever never played has no entry, which
            // passes.
            foreach (PrincessBehaviour princess in RoomBase.Instance.PrincessesManager.Princesses)
                if (princess.State == CreatureState.InToy) played[princess.PrincessType] = played.GetValueOrDefault(princess.PrincessType) + 1;
        }
        // Whole-number division: at most 133 of the 400 seconds.
        Assert.All(played, static princess => Assert.InRange(princess.Value, 0, SECONDS / 3));
    }

    [Fact]
    public void Whoever_hatches_curtsies_to_the_end_though_others_are_called_to_a_toy()
    {
        const int HOUSEHOLD = 4, HATCHINGS = 20;
        using GamePlay play = GamePlay.Start("MainRoom", framesPerSecond: 30);
        play.Do($"household {HOUSEHOLD}");
        PrincessManager princesses = RoomBase.Instance.PrincessesManager;
        MultipleSeatsToy couch = play.Find<MultipleSeatsToy>("PinkCouch");
        foreach (PrincessType type in Enum.GetValues<PrincessType>().Where(static type => type > PrincessType.None && !PrincessDataManager.Instance.PrincessExists(type)).Take(HATCHINGS))
        {
            // No lock and one tap left, so the single touch below hatches her at once.
            PrincessData data = new((int)type, type, PrincessLifeType.Egg) { LockCounter = 0, TapToBreakCounter = 1 };
            PrincessDataManager.Instance.AddNewPrincessData(type, data);
            AnimalBabyBehaviour egg = princesses.InstantiateEggPrincess(data, princesses.GetEggSpawnPosition());
            play.Step();
            egg.OnTouch(null!);
            PrincessBehaviour newborn = princesses.FindPrincessByType(type)!;
            // Clears the couch, so that the call to it comes while the newborn is still greeting.
            couch.EndToyAnimations();
            play.Wait(0.9f); // who sat there is on the floor again
            play.Do("use PinkCouch");
            Assert.True(couch.IsInCompany);
            play.Wait(1);
            // The waits make 1.9 seconds since hatching here and 2.1 at the next check, so the
            // greeting must end between them. The type stands on both sides only to name the
            // princess in a failure.
            Assert.Equal((type, CreatureState.ShowAffection), (type, newborn.State));
            play.Wait(0.2f);
            Assert.Equal((type, CreatureState.Waiting), (type, newborn.State));
            // Brings the household back to four before the next egg.
            princesses.DespawnPrincess(type);
        }
    }
}
