/*
 * Drives the cat through a running main room and checks where it goes, how it sleeps, plays and is
 * dragged, and what of it comes back from saved data. Each test gets its game and the cat from
 * Start, lets time pass with Step, Wait or Until, and then reads State and Position or calls the
 * cat's methods directly. Tests that open the game more than once hand the same data directory to
 * each Start, and close one play before the next begins. Objects in commands and conditions are
 * named by strings, so renaming one breaks these tests only when they run.
 */
using System.Text.Json;
using KamoKIDS;
using KamoKIDS.Utils;

namespace Tests;

public sealed class CatTests
{
    /// <summary>
    /// With princesses at 0 the household command is skipped, as the tests that reopen a data
    /// directory want it. The cat is looked up after 0.3 seconds of play, so it may already have
    /// left its first state.
    /// </summary>
    private static GamePlay Start(out KMCCatBehaviour cat, int princesses = 1, string? data = null)
    {
        GamePlay play = GamePlay.Start("MainRoom", data: data);
        if (princesses > 0) play.Do($"household {princesses}");
        play.Wait(0.3f);
        cat = play.Find<KMCCatBehaviour>();
        return play;
    }

    [Fact]
    public void Left_to_itself_for_half_an_hour_it_never_gets_stuck_or_lost()
    {
        using GamePlay play = Start(out KMCCatBehaviour cat, princesses: 3);
        RoomBase room = RoomBase.Instance;
        (CreatureState State, int Place) before = default;
        float since = 0;
        HashSet<CreatureState> seen = [];
        for (int second = 0; second < 1800; second++)
        {
            play.Step(60);
            seen.Add(cat.State);
            // The X position is cut to a whole number, so a move from 2.1 to 2.9 counts as
            // standing still and one to 3.0 does not. A new state or a new whole number starts the
            // 40 seconds again.
            if ((cat.State, (int)cat.Position.X) != before) (before, since) = ((cat.State, (int)cat.Position.X), Clock.GameTime);
            Assert.True(Clock.GameTime - since < 40, $"it has been {before} since {since}");
            Assert.True(-room.RoomWidthLeft < cat.Position.X && cat.Position.X < room.RoomWidthRight && cat.Position.Z is > -5.6f and < 3, $"it is at {cat.Position} after {second} seconds");
        }
        // The first set is what must have been seen at least; further states in seen do no harm.
        Assert.Superset(new HashSet<CreatureState> { CreatureState.Walking, CreatureState.Waiting, CreatureState.Petting }, seen);
    }

    [Fact]
    public void It_walks_past_its_house_and_not_through_the_walls()
    {
        using GamePlay play = Start(out KMCCatBehaviour cat);
        // The start lies 3 to the left of the house and 0.25 in front of it, so a level walk to
        // the right would cross the forbidden strip checked below.
        Vector3 house = play.Object("CatHouse").Transform.Position, beside = RoomBase.OnFloor(house.X - 3, house.Z - 0.25f);
        for (int walk = 0; walk < 300; walk++)
        {
            // Put back before each walk, so that every one of the 300 destinations is judged from
            // the same start.
            cat.Position = beside;
            cat.SetWalkState();
            // How far along the straight path the cat passes the house's X. With the house 3 to
            // the right, a destination 6 to the right gives 0.5; one only 1 to the right gives 3,
            // and one to the left is negative, and neither passes the house. Destination is flat:
            // its Y is depth on the floor, hence the comparison with Z.
            float share = (house.X - beside.X) / (cat.Destination.X - beside.X);
            if (share is > 0 and < 1) Assert.False(float.Lerp(beside.Z, cat.Destination.Y, share) - house.Z is > -0.5f and < 0);
        }
    }

    [Fact]
    public void Whoever_was_held_up_behind_its_house_comes_round_it()
    {
        using GamePlay play = Start(out _, princesses: 9); // it is full where the player looks
        play.Do("toys 99");
        RoomBase.Instance.SetCameraX(0, clamp: true);
        PrincessBehaviour princess = play.Find<PrincessBehaviour>("princess_baroque");
        Vector3 house = play.Object("CatHouse").Transform.Position;
        for (float x = -1.8f; x < 0.6f; x += 0.1f) // then comes the bathtub
        {
            Vector2 behind = new(house.X + x, house.Z + 0.2f);
            princess.Position = RoomBase.OnFloor(behind.X, behind.Y);
            // No frame runs between placing her and this call, so it is the choice of destination
            // that is judged, not the walk.
            princess.StrollElsewhere();
            Assert.False(RoomBase.Instance.LeadsThroughToy(behind, princess.Destination), $"from {behind} to {princess.Destination}");
        }
    }

    [Fact]
    public void Dropped_on_its_house_it_stays_a_while_and_comes_out_where_it_was()
    {
        using GamePlay play = Start(out KMCCatBehaviour cat);
        SubscriptionCatHouseObject house = play.Find<SubscriptionCatHouseObject>();
        // The drag needs cat and house in view together, so the camera goes to the house first and
        // the cat is then brought to the screen.
        RoomBase.Instance.SetCameraX(house.Position.X, clamp: true);
        cat.MoveCatOnScreen();
        play.Until("Cat.KMCCatBehaviour.State == Waiting");
        play.Drag("Cat", "CatHouse");
        Assert.Equal((CreatureState.Sleeping, cat), (cat.State, house.Cat));
        play.Press("Cat"); // it wants to be alone
        play.Release();
        Assert.Equal(CreatureState.Sleeping, cat.State);
        play.Until("Cat.KMCCatBehaviour.State == Walking", within: 40);
        Assert.InRange(cat.Position.Z, -4, house.Position.Z - 0.5f); // not between its walls
        // The house must have let go of the cat, which stands on the floor at full size. The scale
        // is taken without its sign, so a mirrored cat passes too; only the height has a
        // tolerance.
        Assert.Equal((null, 1, RoomBase.GetYFromZ(cat.Position.Z)), (house.Cat, MathF.Abs(cat.Transform.LocalScale.X), cat.Position.Y), EqualityComparer<(KMCCatBehaviour?, float, float)>.Create(
            static (one, other) => ReferenceEquals(one.Item1, other.Item1) && one.Item2 == other.Item2 && MathF.Abs(one.Item3 - other.Item3) < 0.1f));
    }

    [Fact]
    public void A_nap_ends_with_the_visit_unless_the_saved_game_says_until_when_it_sleeps()
    {
        string data = Directory.CreateTempSubdirectory().FullName;
        using (GamePlay play = Start(out KMCCatBehaviour cat, princesses: 0, data: data))
        {
            SubscriptionCatHouseObject house = play.Find<SubscriptionCatHouseObject>();
            // With one kind of place left, the cat has to sleep on the top platform, away from
            // floor height, which makes the check of its height in the next visit meaningful.
            house.catPositions.RemoveAll(static one => one.AnimationSequence != CatHouseAnimationSequences.TopPlatform);
            cat.SetSleepingState(house);
            play.Wait(8);
            // A nap begun in play leaves SleepEndTime null, which is why the next visit finds the
            // cat awake.
            Assert.Equal((1, null), (GamePlay.CountSounds("SleepingLoop"), cat.SaveState.SleepEndTime));
        }
        using (Start(out KMCCatBehaviour cat, princesses: 0, data: data))
        {
            Assert.Equal((CreatureState.Waiting, RoomBase.GetYFromZ(cat.Position.Z)), (cat.State, cat.Position.Y));
            SavedDataHelper.SetAsJson("tKMCCatSaveState", new KMCCatSaveState { SleepEndTime = SavedDataHelper.DateToString(PlayerClock.Now.AddHours(1)) });
            // The cat goes right after the entry is written, so that it is not there to store its
            // own state over it when the visit ends.
            RoomBase.Instance.KMCCat!.Object.DestroyNow();
        }
        using (GamePlay play = Start(out KMCCatBehaviour cat, princesses: 0, data: data))
        {
            Assert.Equal(CreatureState.Sleeping, cat.State);
            play.Wait(1);
            Assert.Equal(1, GamePlay.CountSounds("SleepingLoop"));
            // The saved end is an hour ahead, yet the resumed nap must be over within 25 seconds
            // of play.
            play.Until("Cat.KMCCatBehaviour.State == Walking", within: 25);
            Assert.Equal(RoomBase.GetYFromZ(cat.Position.Z), cat.Position.Y, 0.1f);
        }
        Directory.Delete(data, recursive: true);
    }

    [Fact]
    public void A_princess_dropped_on_it_plays_with_it_and_no_play_comes_three_times()
    {
        using GamePlay play = Start(out KMCCatBehaviour cat, princesses: 2);
        play.Until("Cat.KMCCatBehaviour.State == Walking", within: 12); // it may have met somebody at once
        PrincessBehaviour princess = play.Find<PrincessBehaviour>("princess_baroque"), other = play.Find<PrincessBehaviour>("princess_ancient_greek");
        for (int i = 0; i < 6; i++)
        {
            // She is made idle again before each round; forced then starts a play although she has
            // just had one.
            princess.SetState(CreatureState.Waiting);
            Assert.True(cat.TryBeginPlay(princess, forced: true));
            Assert.Equal(CreatureState.Petting, princess.State);
            // A cat that is already playing turns others away even when forced.
            Assert.False(cat.TryBeginPlay(other, forced: true));
            play.Until("Cat.KMCCatBehaviour.State == Walking", within: 12);
            Assert.True(princess.IsIdling && !princess.rigidBody.isKinematic);
            Assert.False(cat.TryBeginPlay(princess, forced: false)); // it has had enough for now
        }
    }

    [Fact]
    public void Whoever_is_dropped_on_it_while_another_finger_carries_it_does_not_take_it_away()
    {
        using GamePlay play = Start(out KMCCatBehaviour cat);
        play.Until("Cat.KMCCatBehaviour.State == Walking", within: 12);
        // Both stand at the same depth, 4 apart, so nothing but the second finger's drag brings
        // them together.
        cat.Position = RoomBase.OnFloor(-2, -3);
        play.Find<PrincessBehaviour>("princess_baroque").Position = RoomBase.OnFloor(2, -3);
        play.Step();
        play.Press("Cat");
        play.Do("finger 2 drag princess_baroque to Cat in 0.3");
        Assert.Equal(CreatureState.Dragging, cat.State);
        play.Release();
        Assert.False(InputManager.Instance!.IsDraggingCreature); // toys swell for the next one who is carried over them
    }

    /// <summary>
    /// Saved places are brought back into the room: y -5 becomes -2 and x 1e30 becomes 60. Broken
    /// JSON gives 0, 0, and a sleep whose end has passed leaves the cat on the floor at -0.3
    /// instead of at the saved 0.1.
    /// </summary>
    [Theory]
    [InlineData("{\"x\":3.5,\"y\":-5,\"z\":0,\"SleepStartTime\":null,\"SleepEndTime\":null}", 3.5f, -2f)]
    [InlineData("{\"x\":1e30,\"y\":-1,\"z\":0}", 60f, -1f)]
    [InlineData("{\"x\":", 0f, 0f)]
    [InlineData("{\"x\":7.4,\"y\":0.1,\"z\":-0.3,\"SleepStartTime\":\"2020-01-01T10:00:00.0000000Z\",\"SleepEndTime\":\"2020-01-01T10:00:20.0000000Z\"}", 7.4f, -0.3f)] // no longer in its house
    public void It_is_found_where_it_was(string saved, float x, float y)
    {
        string data = Directory.CreateTempSubdirectory().FullName;
        // This play only stores the text and closes. SetJSON takes it raw, which lets the broken
        // case in.
        GamePlay.Start(data: data, begin: () =>
        {
            SavedData.Init(false);
            SavedData.SetJSON("tKMCCatSaveState", saved);
            SavedData.Save();
        }).Dispose();
        using (Start(out KMCCatBehaviour cat, princesses: 0, data: data))
        {
            Assert.Equal((x, y), (MathF.Round(cat.Position.X, 1), MathF.Round(cat.Position.Y, 1)));
            // Pins the names and order of the saved members; a renamed one would no longer match
            // older saves.
            Assert.Equal("x y z SleepStartTime SleepEndTime", string.Join(' ', JsonElement.Parse(RecordJson.Write(cat.SaveState)).EnumerateObject().Select(static member => member.Name)));
        }
        Directory.Delete(data, recursive: true);
    }

    /// <summary>
    /// From X 0 the cat leaves a stage of -4 to 5 on the right, 1.4 beyond its edge; if the stage
    /// reaches to 9, it goes 2 beyond the left edge.
    /// </summary>
    [Theory]
    [InlineData(-4, 5, 6.4f)]
    [InlineData(-4, 9, -6f)]
    public void It_leaves_a_stage_to_others(float left, float right, float x)
    {
        using GamePlay play = Start(out KMCCatBehaviour cat);
        cat.Position = new Vector3(0, 0, 0);
        RoomBase.Instance.TryMoveKMCCatToInitialPosition(new Vector2(left, right));
        play.Until("Cat.KMCCatBehaviour.State == Waiting");
        Assert.Equal(x, cat.Position.X, 0.3f);
    }
}
