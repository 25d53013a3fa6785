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
            play.Step(framesPerSecond);
            Assert.Equal(12, room.PrincessesManager.SpawnedPrincessCount);
            foreach (PrincessBehaviour princess in room.PrincessesManager.Princesses)
            {
                Vector3 place = princess.Position;
                Assert.InRange(place.X, -room.RoomWidthLeft, room.RoomWidthRight);
                Assert.InRange(place.Z, -5, 3);
                hasPlayed |= princess.State == CreatureState.InToy;
                if (!rests.TryGetValue(princess, out (Vector3 Place, int Since) rest) || Vector3.Distance(place, rest.Place) > 0.3f) rests[princess] = (place, second);
                else Assert.True(second - rest.Since < LONGEST_REST, $"{princess.PrincessType} has been {princess.State} at {place} since {rest.Since} s");
            }
        }
        Assert.True(hasPlayed);
        Assert.DoesNotContain(play.Messages, static line => line.Level >= LogLevel.Error);
    }
}
