/*
 * Plays the advent calendar on chosen dates and checks its doors, gifts, egg and lights, as well
 * as the party at the tree. Begin starts the game with a given clock and, if wanted, a number of
 * opened doors, then enters MainRoom; Open shows the calendar popup and Calendar only finds it.
 * Two games over the same data folder stand for a restart, and the first must be disposed before
 * the next begins. Door indexes start at 0, so adventDays[6] is the seventh day.
 */
using KamoKIDS;

namespace Tests;

/// <summary>The advent calendar from its first door to the egg, over restarts, and the party at the tree.</summary>
public sealed class ChristmasTests
{
    private static GamePlay Begin(string now, string? data = null, int opened = 0, int household = 4)
    {
        GamePlay play = GamePlay.Start(framesPerSecond: 20, now: DateTimeOffset.Parse(now, System.Globalization.CultureInfo.InvariantCulture), data: data);
        play.Do($"household {household}");
        SavedData.SetInt("CHRISTMAS_2023", 1); // the greeting has been seen
        // Set before the room is loaded, so that the room is built with these doors already open.
        // With 0 nothing is written, which lets a restart keep the progress found in its data
        // folder.
        if (opened > 0) (ChristmasEventDataManager.Instance.IsAdventCalendarUnlocked, ChristmasEventDataManager.Instance.UnlockedChristmasGifts) = (true, [.. Enumerable.Repeat(true, opened)]);
        play.Do("go MainRoom");
        play.Do("until scene MainRoom within 30");
        Assert.True(play.Object("TopBar").ActiveInHierarchy && play.Object("Buttons").ActiveInHierarchy);
        return play;
    }

    private static AdventCalendar Calendar(GamePlay play) => play.Object("AdventCalendar").GetComponent<AdventCalendar>()!;

    private static AdventCalendar Open(GamePlay play)
    {
        RoomBase.Instance.PopupsManager.ShowPopup(Popups.AdventCalendar);
        play.Wait(1);
        return Calendar(play);
    }

    [Theory]
    [InlineData("2026-12-06T06:00:00Z", 153.75f)]
    [InlineData("2026-12-06T21:00:00Z", 35)]
    public void On_the_sixth_day_two_doors_wait_and_the_next_one_thaws(string now, float cover)
    {
        using GamePlay play = Begin(now, opened: 4);
        // Four opened, the fifth and sixth available, the seventh pending and 17 locked make the
        // 24 doors.
        AdventDay[] days = [.. Open(play).adventDays];
        Assert.Equal([.. Enumerable.Repeat(AdventDayState.Unlocked, 4), AdventDayState.Available, AdventDayState.Available, AdventDayState.Pending, .. Enumerable.Repeat(AdventDayState.Locked, 17)],
            days.Select(static day => day.CurrentState));
        // The cover on the seventh door shrinks as its day comes nearer: 153.75 with 18 hours to
        // go, 35 with 3. It is not in proportion to the time left, since a sixth of 153.75 would
        // be under 26.
        Assert.Equal(cover, days[6].progress.RectTransform.SizeDelta.Y, 0.1f);
    }

    [Fact]
    public void Coins_come_once_and_what_stands_in_the_room_comes_back()
    {
        string data = Directory.CreateTempSubdirectory("crownlings-").FullName;
        int coins;
        using (GamePlay play = Begin("2026-12-04T12:00:00Z", data))
        {
            play.Find<ToyChristmasGiftbox>("GiftBox").OnTouch(null!);
            // Read after the gift box has been touched, so whatever that brings is not counted
            // among the coins from the doors.
            coins = PlayerDataManager.Instance.Coins;
            AdventCalendar calendar = Open(play);
            foreach (int day in (int[])[1, 2, 3, 0]) // an ornament before there is a tree
            {
                calendar.adventDays[day].Open();
                // Opening a door again must give nothing more; the four doors together bring 50
                // coins, however often they are opened.
                calendar.adventDays[day].Open();
                play.Wait(day == 0 ? 0.2f : 5);
            }
            Assert.Equal(coins + 50, PlayerDataManager.Instance.Coins);
            calendar.Close(); // in the middle of the last gift
            play.Wait(4);
            Assert.True(play.Object("Wreath").ActiveInHierarchy && play.Object("Decorations/Garland").ActiveInHierarchy);
        }
        // No doors are passed to Begin here, so everything checked below has to come out of the
        // saved data, including the tree whose gift was cut short by closing the calendar.
        using (GamePlay play = Begin("2026-12-05T12:00:00Z", data))
        {
            Assert.Equal(coins + 50, PlayerDataManager.Instance.Coins);
            Assert.True(play.Object("Wreath").ActiveInHierarchy && play.Object("Decorations/Garland").ActiveInHierarchy && play.Object("Decorations/Tree").ActiveInHierarchy);
            ToyChristmasTree tree = play.Find<ToyChristmasTree>();
            Assert.False(tree.GiftBox.Object.Active);
            Assert.True(GiftsManager.GetCoinsGiftPos().Z < tree.Position.Z); // or nobody would see the box behind it
        }
        // A year later the same data must give a fresh calendar, with none of last year's doors
        // open.
        using (GamePlay play = Begin("2027-12-01T12:00:00Z", data)) Assert.Empty(Calendar(play).UnlockedAdventDays);
        Directory.Delete(data, recursive: true);
    }

    [Fact]
    public void The_first_egg_comes_when_the_greeting_has_gone()
    {
        using GamePlay play = GamePlay.Start(framesPerSecond: 20, now: new DateTimeOffset(2026, 12, 1, 12, 0, 0, default));
        play.Do("go MainRoom");
        play.Do("until scene MainRoom within 30");
        play.Wait(11);
        AnimalBabyBehaviour egg = play.Find<AnimalBabyBehaviour>();
        // The egg exists in the room already, but neither its picture nor its bubble may show
        // while the greeting is up.
        Assert.False(egg.eggSpine.Enabled || egg.mindBubble.IsShowing);
        play.Do("until gone ChristmasGreeting within 5");
        play.Wait(3);
        Assert.True(egg.eggSpine.Enabled && egg.mindBubble.IsShowing);
    }

    [Fact]
    public void Who_taps_a_door_twice_still_sees_its_gift()
    {
        using GamePlay play = Begin("2026-12-01T12:00:00Z");
        AdventCalendar calendar = Open(play);
        play.Tap("House/Day1");
        // This second tap comes before the gift is shown and must not close the calendar; only the
        // tap after the popup has appeared does.
        play.Tap("House/Day1");
        play.Wait(1.8f);
        Assert.True(calendar.IsOpen && calendar.adventDays[0].IsPopupShown);
        play.Tap("House/Day1"); // now she has seen it
        play.Wait(1.2f);
        Assert.False(calendar.IsOpen);
    }

    [Fact]
    public void A_room_with_few_toys_grows_for_what_a_door_brings()
    {
        using GamePlay play = Begin("2026-12-25T12:00:00Z", opened: 12);
        play.Wait(5); // the wardrobe's present comes first
        AdventCalendar calendar = Open(play);
        calendar.adventDays[12].Open();
        play.Wait(5);
        calendar.Close();
        play.Wait(3);
        // Being in the room is not enough: the house must be within the camera's edges, so the
        // room has to have grown to where it stands.
        Assert.True(RoomBase.Instance.GameCamera.IsBetweenEdges(play.Find<ChristmasDecoration>("GingerbreadHouse").Pivot.WorldPosition, -1.5f));
    }

    [Fact]
    public void Clothes_from_a_door_are_marked_as_new_in_the_wardrobe()
    {
        using GamePlay play = Begin("2026-12-05T12:00:00Z", opened: 4);
        Open(play).adventDays[4].Open();
        play.Wait(5);
        // The mark has to be found on the way down: on the wardrobe, on the type of clothes and on
        // the set itself. The key doubles as the message, so a failure names the level that lacks
        // it.
        Assert.All((string[])["Wardrobe", "ClothesTypesRegularDressup_17", "ClothesItems_ChristmasSet2"],
            static key => Assert.True(NotificationDataManager.Instance.PendingNotificationExists(key, NotificationType.Clothes), key));
    }

    [Theory]
    [InlineData("2026-12-25T12:00:00Z")]
    [InlineData("2026-12-25T12:00:00Z", false, 14, PrincessType.candy)] // ice lives there already
    [InlineData("2027-02-03T12:00:00Z")]
    [InlineData("2027-12-03T12:00:00Z", true)]
    public void The_egg_comes_once_taken_or_forgotten(string now, bool isNextCalendarThere = false, int household = 4, PrincessType expected = PrincessType.ice)
    {
        string data = Directory.CreateTempSubdirectory("crownlings-").FullName;
        // The first game leaves all 24 doors open and the egg untaken, which is the state that the
        // later dates start from.
        using (GamePlay play = Begin("2026-12-25T10:00:00Z", data, opened: 24, household)) play.Do("wait 1");
        using (GamePlay play = Begin(now, data, household: household))
        {
            if (ChristmasEventDataManager.Instance.IsChristmasEventEnabled)
            {
                AdventCalendar calendar = Open(play);
                // Asked for twice, the egg may come only once. When the event is not enabled
                // nobody asks, and the egg that was forgotten has to come by itself.
                calendar.christmasEgg.SpawnEgg();
                calendar.christmasEgg.SpawnEgg();
            }
            play.Wait(2);
            Assert.True(PrincessDataManager.Instance.PrincessExists(expected));
        }
        using (GamePlay play = Begin(now, data, household: household))
        {
            play.Wait(2);
            Assert.Equal(isNextCalendarThere, play.Object("ChristmasTree/Calendar").ActiveInHierarchy);
            // Adults and eggs are added up because the newcomer may be either. After one more
            // restart there is still just one extra: 5 for a household of 4, 15 for one of 14.
            Assert.Equal(household + 1, PrincessDataManager.Instance.GetPrincessesCount(PrincessLifeType.Adult) + PrincessDataManager.Instance.GetPrincessesCount(PrincessLifeType.Egg));
            if (ChristmasEventDataManager.Instance.IsChristmasEventEnabled && !isNextCalendarThere)
            {
                play.Do("run clear_xmas"); // testers begin anew, with the same egg
                // Clearing takes the egg away too, which leaves the household as it was at the
                // start.
                Assert.Equal((household, 0), (PrincessDataManager.Instance.GetPrincessesCount(PrincessLifeType.Adult), PrincessDataManager.Instance.GetPrincessesCount(PrincessLifeType.Egg)));
            }
        }
        Directory.Delete(data, recursive: true);
    }

    [Fact]
    public void A_party_at_the_tree_lasts_ten_seconds_and_then_she_leaves_it()
    {
        using GamePlay play = Begin("2026-12-10T12:00:00Z", opened: 3);
        PrincessManager princesses = RoomBase.Instance.PrincessesManager;
        foreach (PrincessBehaviour other in princesses.Princesses.Skip(1).ToArray()) princesses.DespawnPrincess(other.PrincessType);
        PrincessBehaviour only = princesses.Princesses[0];
        play.Until($"{only.Object.Name}.PrincessBehaviour.IsIdling == true", 60);
        RoomBase.Instance.KMCCat!.Object.Active = false; // she would stop to pet it
        play.Do("use ChristmasTree");
        play.Until("ChristmasParty.ChristmasPartyController.IsInProgress == true", 5);
        // Half a second short of the ten, so the party must still be on; 3 s later it must be
        // over. The end is thus pinned only to between 9.5 and 12.5 s.
        play.Wait(9.5f);
        ChristmasPartyController party = play.Find<ChristmasPartyController>();
        Assert.Equal((true, EquippableMapObjectState.Equipped), (party.IsInProgress, play.Find<ToyChristmasTree>().State));
        play.Wait(3);
        Assert.False(party.IsInProgress);
        Assert.True(only is { Enabled: true, rigidBody.isKinematic: false, collideableCollider.Enabled: true } && !party.hatManager.HasHat(only));
        Assert.True(play.Object("ChristmasTree/Calendar").ActiveInHierarchy);

        play.Do("use ChristmasTree");
        play.Until("ChristmasParty.ChristmasPartyController.IsInProgress == true", 5);
        play.Wait(2);
        Assert.True(only.BreakOff()); // she is called elsewhere
        // Three steps are 0.15 s: a party broken off has to free the tree, the hat and the
        // princess almost at once, without the usual ending.
        play.Step(3);
        Assert.Equal((false, EquippableMapObjectState.Empty, false, true), (party.IsInProgress, play.Find<ToyChristmasTree>().State, party.hatManager.HasHat(only), only.IsIdling));
    }

    [Fact]
    public void A_birthday_calls_nobody_from_her_own_party_at_the_tree()
    {
        using GamePlay play = Begin("2026-12-10T12:00:00Z", opened: 3);
        RoomBase.Instance.KMCCat!.Object.Active = false;
        play.Wait(2);
        play.Do("use ChristmasTree");
        play.Until("ChristmasParty.ChristmasPartyController.IsInProgress == true", 5);
        play.Wait(1);
        PrincessBehaviour guest = play.Find<ChristmasPartyController>().Participants[0];
        // She has to leave the tree before she can have her own party. The others stay there, and
        // the birthday must not fetch them as guests, so the tree remains equipped.
        Assert.True(guest.BreakOff());
        RoomBase.Instance.bdayController!.StartCelebration(guest, CelebrationTypes.BirthdayParty);
        play.Wait(3);
        Assert.Equal(EquippableMapObjectState.Equipped, play.Find<ToyChristmasTree>().State);
    }

    [Fact]
    public void Fairy_lights_come_to_each_side_with_its_toy_and_go_on_and_off()
    {
        using GamePlay play = Begin("2026-12-04T12:00:00Z"); // with ball, swing and couch
        MainRoomChristmasParticles lights = play.Find<MainRoomChristmasParticles>();
        play.Wait(0.5f);
        Assert.Equal((true, true, false), (lights.middleParticles.IsPlaying, lights.leftParticles.IsPlaying, lights.rightParticles.Object.Active));
        play.Do("toys 99");
        play.Wait(0.5f);
        Assert.True(lights.rightParticles.IsPlaying && lights.rightParticles2.IsPlaying);
        play.Wait(20);
        // Holds true, false or both. Forty samples a second apart must catch the lights on and
        // off, hence the two entries expected at the end, while both sides agree in each sample.
        HashSet<bool> seen = [];
        for (int second = 0; second < 40; second++)
        {
            seen.Add(lights.leftParticles.IsPlaying);
            Assert.Equal(lights.leftParticles.IsPlaying, lights.rightParticles2.IsPlaying);
            play.Wait(1);
        }
        Assert.Equal(2, seen.Count);
    }
}
