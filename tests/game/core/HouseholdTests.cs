/*
 * Checks what the game keeps about a player between starts and how it reads records that are old,
 * damaged or incomplete. A test starts a headless game through Start, acts on the data managers,
 * and compares either the managers' answers or the raw saved text. Tests about lasting data start
 * a second game on the same temporary folder, since ending the first one writes the file. Texts
 * put in through the saved argument stand for what an earlier game left behind. The exact JSON in
 * the asserts is the format that existing households depend on, so a changed expectation there
 * means that old saves need converting.
 */
using System.Globalization;
using KamoKIDS;

namespace Tests;

public sealed class HouseholdTests
{
    /// <summary>
    /// Pattern for the key's own value in saved_data.json, to which a test appends the expected
    /// first digit. As [^"]* cannot cross a quotation mark, the match cannot slide on to the "v" of
    /// a later key.
    /// </summary>
    private const string COUNTS_ARE_NEWS = "TrackingDataSaved\"[^\"]*\"v\"[^\"]*\"";

    /// <summary>
    /// The order in begin matters: the saved texts are put in before the Household is copied, so
    /// they are there when its managers first look. The moment has an offset of two hours, which
    /// becomes the player's local time in the tests on dates.
    /// </summary>
    private static GamePlay Start(string? folder = null, Dictionary<string, string>? saved = null, string now = "2026-05-10T12:00:00+02:00", string? log = null) =>
        GamePlay.Start(data: folder, now: DateTimeOffset.Parse(now, CultureInfo.InvariantCulture), log: log, begin: () =>
        {
            new SceneObject("KamoKIDS").AddComponent<SdkRoot>();
            foreach ((string key, string text) in saved ?? []) SavedData.SetString(key, text);
            Assets.Load<Template>("core/Household")!.Root.Copy();
        });

    /// <summary>
    /// Meant for texts without an offset; one with an offset would be converted to the time zone of
    /// the machine running the test. Comparing DateTimes looks at the ticks and not at their Kind.
    /// </summary>
    private static DateTime Moment(string text) => DateTime.Parse(text, CultureInfo.InvariantCulture);
    /// <summary>
    /// Passes null as the fallback, so a key that was not written shows up as null and not as an
    /// empty text.
    /// </summary>
    private static string? Saved(string key) => SavedData.GetJSON(key, null);

    /// <summary>The laid table moved from the sixteenth place to the sixth, and the walker from the eighth to the sixteenth.</summary>
    [Theory]
    [InlineData(5, "0 1 2 3 4", "")]
    [InlineData(8, "0 1 2 3 4 6 7 15", "5")]
    [InlineData(17, "0 1 2 3 4 5 6 7 8 9 10 11 12 13 14 15 16", "")]
    public void Toys_won_when_the_table_still_came_late_stay_and_none_comes_twice(int won, string toys, string present)
    {
        // These numbers follow the former order. With 8 won, 0 to 4 stay, 5 and 6 become 6 and 7,
        // and the walker goes from 7 to 15. That leaves 5, the table, which the old count of 8 has
        // already passed by, so it must come as a present.
        Dictionary<string, string> saved = Enumerable.Range(0, won).ToDictionary(static toy => $"SortedItemUnlocked{toy}", static _ => "1");
        (saved["ToyGiftIndex"], saved["MinigameLevel"]) = ($"{won}", "3");
        using GamePlay play = Start(saved: saved);
        GiftsDataManager gifts = GiftsDataManager.Instance;
        // Both queries are deferred and run again at each use. The loop below relies on that to
        // see the gifts it adds; turned into lists, they would keep the count from ever reaching
        // 21.
        IEnumerable<int> wonNow = Enumerable.Range(0, 21).Where(ToyOrder.IsWon), given = gifts.Gifts.Select(static gift => (int)gift.giftIndex);
        // The present for the skipped toy also raises the level from 3 to 4; without one it stays
        // at 3.
        Assert.Equal((toys, present, present == "" ? 3 : 4), (string.Join(' ', wonNow), string.Join(' ', given), PlayerDataManager.Instance.MinigameLevel));
        while (wonNow.Concat(given).Count() < 21) gifts.AddLevelItemGift(RoomID.Main, 0);
        // The loop stops at 21 toys, won and given together. If one came twice, another would be
        // missing from the run 0 to 20, so this comparison finds both gaps and duplicates.
        Assert.Equal(Enumerable.Range(0, 21), wonNow.Concat(given).Order());
    }

    [Fact]
    public void What_the_player_reached_is_there_at_the_next_start()
    {
        string folder = Directory.CreateTempSubdirectory("crownlings-").FullName;
        using (Start(folder))
        {
            // The first start writes these defaults itself, before the player has done anything.
            Assert.Equal(("0", "0", "1", "1"), (Saved("Portal"), Saved("MinigameLevel"), Saved("IsAnimalDataConverted"), Saved("SessionWithNewTracking")));
            PlayerDataManager player = PlayerDataManager.Instance;
            player.Coins = 250;
            player.IsBirthdayCakeUnlocked = true;
            player.UnlockCloth(ClothType.Top, "Striped");
            // Unlocking the same garment again must not lengthen the list: the record checked
            // below names "Striped" once.
            player.UnlockCloth(ClothType.Top, "Striped");
            player.SetPrincessClothing(PrincessType.rose, new() { [ClothType.Top] = "Striped" }, true);
            player.SetHorseSelectedHair(HorseType.mint, HorseHairType.Wavy, true);
            player.SetHorseDirtState(HorseType.rainbow, true);
            player.AddRoomExtension(1, new SerializableVector2(-48, 2.5f));
            player.SetEggRewardsStickerUnlocked(PrincessType.ocean, 0, 1); // by a game that knows of one only
            // The row of stickers grows from one to five and keeps what it had, giving true,
            // false, true, false, false.
            player.SetEggRewardsStickerUnlocked(PrincessType.ocean, 2, 5);
            player.LastTime = Moment("2026-05-10T11:30:00.25");

            PrincessDataManager.Instance.AddNewPrincessData(PrincessType.rose, new PrincessData(4, PrincessType.rose, PrincessLifeType.Adult));
            PrincessDataManager.Instance.SavePrincessPosition(PrincessType.rose, new Vector3(1.234f, 0.5f, -2.5f));
            BedDataManager.Instance.GetBedData(BedType.Cloud)!.Seats[0].AnimalType = PrincessType.rose;
            BedDataManager.Instance.SetIfBedSeatIsActive(BedType.Cloud, 0, true);
            // The two coin gifts are merged into one of 50, and the calls can be chained because
            // each hands back something to go on with. Nothing is read back here; the next start
            // shows whether SaveGifts wrote it.
            GiftsDataManager.Instance.AddOrIncreaseCoinsGift(20).AddOrIncreaseCoinsGift(30).AddLevelItemGift(RoomID.HorseRanch, 5).AddLevelItemGift(RoomID.Main, 5).SaveGifts();

            // In these records enum members used as keys are written by name, but those used as
            // values by number, as in [3] for rainbow and 4 for Wavy. Renaming the first kind or
            // renumbering the second would make existing saves unreadable or change their meaning.
            Assert.Equal("""{"Top":["Striped"]}""", Saved("UnlockedClothes"));
            Assert.Equal("""{"rose":{"Top":"Striped"}}""", Saved("AnimalClothes"));
            Assert.Equal("""{"1":{"x":-48.0,"y":2.5}}""", Saved("PermanentRoomExtensions"));
            Assert.Equal("[3]", Saved("DirtyHorses"));
            Assert.Equal("""{"mint":4}""", Saved("HorseHair"));
            Assert.Equal("""{"IsEggUnlocked":false,"IsEggSpawned":false,"CollectedStickers":[true,false,true,false,false]}""", Saved("EggRewardAnimalDataocean"));
            Assert.Equal("""{"SpawnId":4,"Type":8,"LifeType":3,"BabyLifeType":-1,"TapToBreakCounter":4,"LockCounter":1,"EggState":0,"IsEggPlaced":false,"HasAdultAppeared":false,"EggStartTime":null,"EggHatchTime":null,"SkipMinutes":0}""", Saved("roseData"));
            Assert.Equal("""{"Seats":[{"AnimalType":8,"IsActive":true,"IsSelfEquiped":false,"SleepStartTime":null,"SleepEndTime":null}]}""", Saved("CloudData"));
        }
        using (Start(folder))
        {
            PlayerDataManager player = PlayerDataManager.Instance;
            // The cake was unlocked before the restart and is expected to be locked again, unlike
            // the coins. The quarter of a second in LastTime shows that fractions survive being
            // saved.
            Assert.Equal((250, false, Moment("2026-05-10T11:30:00.25")), (player.Coins, player.IsBirthdayCakeUnlocked, player.LastTime));
            // The test did not unlock the "Rose" outfit itself; it is there along with the garment
            // that was unlocked by hand.
            Assert.True(player.IsClothUnlocked(ClothType.Top, "Striped") && player.IsClothUnlocked(ClothType.Outfit, "Rose") && player.IsHorseDirty(HorseType.rainbow));
            Assert.Equal((-48, 2.5f), (player.GetRoomExtension(1).x, player.GetRoomExtension(1).y));
            Assert.True(PrincessDataManager.Instance.TryGetSavedPrincessPosition(PrincessType.rose, out Vector3 place));
            // A place is kept to two decimals and without its height: 1.234 returns as 1.23, and
            // 0.5 as 0.
            Assert.Equal(new Vector3(1.23f, 0, -2.5f), place);
            Assert.True(BedDataManager.Instance.IsPrincessSleepingAnywhere(PrincessType.rose));
            // The gift for the ranch keeps the 5 it was asked for. The one for the main room
            // disregards its 5 and takes the next toy in turn, which is 0, and so LevelGiftIndex
            // stands at 1 afterwards.
            Assert.Equal([(GiftboxType.Coins, 50, 0), (GiftboxType.ItemLevel, 0, 5), (GiftboxType.ItemLevel, 0, 0)],
                GiftsDataManager.Instance.Gifts.Select(static gift => (gift.Type, gift.coinAmount, (int)gift.giftIndex)));
            Assert.Equal(1, GiftsDataManager.Instance.LevelGiftIndex);
        }
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Just the decimal mark follows the device. Norwegian gives a comma but still a plain hyphen
    /// as the minus sign, and Egyptian Arabic is expected to give Western digits and a point.
    /// </summary>
    [Theory, InlineData("en-US", "1.23", "-2.50"), InlineData("nb-NO", "1,23", "-2,50"), InlineData("ar-EG", "1.23", "-2.50")]
    public void Places_have_the_decimal_mark_of_the_device_and_are_found_on_any_other(string language, string x, string z)
    {
        using GamePlay play = Start();
        CultureInfo before = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new CultureInfo(language);
        // The device's language applies to the writing alone. The finally block restores the
        // former one before the place is read, so "1,23" has to be understood in a culture that
        // may use a point.
        try { SavedDataHelper.SetPosition("rose", new Vector3(1.234f, 0.5f, -2.5f)); }
        finally { CultureInfo.CurrentCulture = before; }
        Assert.Equal((x, z), (Saved("rosex"), Saved("rosez")));
        Assert.True(SavedDataHelper.TryGetPosition("rose", out Vector3 place));
        Assert.Equal(new Vector3(1.23f, 0, -2.5f), place);
    }

    [Fact]
    public void What_is_said_while_the_game_ends_is_written_too()
    {
        string folder = Directory.CreateTempSubdirectory("crownlings-").FullName;
        using (GamePlay play = Start(folder))
        {
            play.Do("focus off"); // the session's counts are saved, in case it ends suddenly
            // Gives the file time to be written while the game still runs, so that the first match
            // does not depend on the ending.
            play.Wait(2);
            Assert.Matches(COUNTS_ARE_NEWS + "1", File.ReadAllText(Path.Combine(folder, "files/saved_data.json")));
        }
        // Ending the game turns the value from 1 to 0. Finding the 0 in the file proves that the
        // last write comes after that change; a write made too early would leave the 1.
        Assert.Matches(COUNTS_ARE_NEWS + "0", File.ReadAllText(Path.Combine(folder, "files/saved_data.json")));
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData("Coins", "lots")]
    [InlineData("UnlockedClothes", """{"Top":["Striped" """)]
    [InlineData("AnimalClothes", """{"rose":5}""")]
    [InlineData("PermanentRoomExtensions", "[]")]
    [InlineData("CloudData", "{{")]
    [InlineData("GiftList", "null and void")]
    [InlineData("roseData", "\"\"")]
    public void A_damaged_record_counts_as_missing_and_its_text_is_kept(string key, string text)
    {
        using GamePlay play = Start(saved: new() { ["IsAnimalDataConverted"] = "1", [key] = text });
        // A case damages one record, yet all checks run in every case. The other records are
        // simply absent, so damaged and missing must give the same answers: no coins, no clothes,
        // no gifts, but a usable bed.
        Assert.Equal(0, PlayerDataManager.Instance.Coins);
        Assert.False(PlayerDataManager.Instance.IsClothUnlocked(ClothType.Top, "Striped"));
        Assert.Empty(PlayerDataManager.Instance.GetPrincessClothing(PrincessType.rose));
        Assert.Equal(0, PlayerDataManager.Instance.GetRoomExtension(0).x);
        Assert.NotNull(BedDataManager.Instance.GetBedData(BedType.Cloud));
        Assert.Empty(GiftsDataManager.Instance.Gifts);
        Assert.False(PrincessDataManager.Instance.PrincessExists(PrincessType.rose));
        // The unreadable text is copied under a key with the prefix "damaged_", which keeps it
        // from being lost when the record is written anew.
        Assert.Equal(text, Saved("damaged_" + key));
        Assert.DoesNotContain(play.Messages, static line => line.Level == LogLevel.Exception);
    }

    [Fact]
    public void What_a_record_lacks_or_has_too_much_harms_nothing()
    {
        using GamePlay play = Start(saved: new() { ["AnimalClothes"] = """{"rose":null}""", ["UnlockedClothes"] = """{"Top":null,"Cape":["Red"],"Hat":["Straw"]}""", ["CloudData"] = """{"Seats":[null]}""", ["EggRewardAnimalDataocean"] = """{"CollectedStickers":null}""" });
        PlayerDataManager player = PlayerDataManager.Instance;
        Assert.Empty(player.GetPrincessClothing(PrincessType.rose));
        // Top was saved as null, so adding to it needs a new list. Hat stands after both Top and
        // Cape in the record, and its "Straw" must still be read.
        player.UnlockCloth(ClothType.Top, "Plain");
        Assert.True(player.IsClothUnlocked(ClothType.Top, "Plain") && player.IsClothUnlocked(ClothType.Hat, "Straw"));
        // A missing row of stickers counts as locked, and a null seat as one in which nobody
        // sleeps.
        Assert.False(player.IsEggRewardsStickerUnlocked(PrincessType.ocean, 0) || BedDataManager.Instance.IsPrincessSleepingAnywhere(PrincessType.rose));
    }

    [Theory]
    [InlineData("", true, "0001-01-01T00:00:00")]
    [InlineData("0001-01-01T00:00:00.0000000", true, "0001-01-01T00:00:00")]
    [InlineData("2026-05-09T08:00:00.5000000Z", true, "2026-05-09T10:00:00.5")]
    [InlineData("2026-05-09T08:00:00.0000000-05:00", true, "2026-05-09T15:00:00")]
    [InlineData("5/9/2026 8:30:00 AM", false, "2026-05-09T08:30:00")]
    [InlineData("yesterday", false, "2026-05-10T12:00:00")]
    public void Moments_are_read_in_the_players_time_whoever_wrote_them(string text, bool isSound, string expected)
    {
        using GamePlay play = Start();
        // The result tells whether the text was in a form free of doubt; the moment is filled in
        // either way. The player is two hours ahead of UTC, so 08:00 with -05:00 is 13:00 UTC and
        // reads as 15:00. An empty text counts as sound and gives the earliest DateTime, while
        // "yesterday" gives the present moment and false.
        Assert.Equal(isSound, SavedDataHelper.TryGetUnfixedDateTime(text, out DateTime moment));
        // The tolerance is for the case that falls back on the present moment, which has moved on
        // a little since the start.
        Assert.Equal(Moment(expected), moment, TimeSpan.FromSeconds(0.1));
        // Sound moments must survive writing and reading exactly, without the tolerance used
        // above.
        if (isSound && SavedDataHelper.TryGetUnfixedDateTime(SavedDataHelper.DateToString(moment), out DateTime again)) Assert.Equal(moment, again);
    }

    [Theory]
    [InlineData("10/5/2026 10:00:00", "10/5/2026 11:00:00", "2026-05-10T10:00:00", "2026-05-10T11:00:00")] // begins ahead of now: day and month were exchanged
    [InlineData("5/9/2026 10:00:00", "5/9/2026 11:00:00", "2026-05-09T10:00:00", "2026-05-09T11:00:00")]
    [InlineData("4/20/2026 10:00:00", "4/20/2026 11:00:00", "2026-04-20T10:00:00", "2026-04-20T11:00:00")]
    [InlineData("4/2/2026 10:00:00", "4/3/2026 10:00:00", "2026-02-04T10:00:00", "2026-03-04T10:00:00", 172800)] // either may be right: the earlier one lets nobody wait
    public void Exchanged_days_and_months_are_put_right_once(string start, string end, string expectedStart, string expectedEnd, int longest = 3600)
    {
        using GamePlay play = Start(saved: new() { ["LastTime"] = "2026-05-10T11:00:00.0000000+02:00", ["PortalCooldownStartTime"] = start, ["PortalCooldownTime"] = end });
        PlayerDataManager player = PlayerDataManager.Instance;
        // The texts are first taken as month before day. 10/5 would be 5 October, ahead of the 10
        // May on which the test plays, so it becomes 10 May. 4/20 has no other reading. In the
        // last case 2 to 3 April becomes 4 February to 4 March, and both ends are past.
        player.LoadAndTryFixPortalCooldownTimes(longest);
        Assert.Equal((Moment(expectedStart), Moment(expectedEnd)), (player.PortalCooldownStartTime, player.PortalCooldownTime));
        // The first call has replaced the doubtful texts, so a second finds nothing to put right.
        // If it did, a correct date could be exchanged back.
        Assert.False(player.LoadAndFixDate("PortalCooldownStartTime", "PortalCooldownTime", longest, out _, out _));
    }

    [Fact]
    public void A_household_of_an_older_game_moves_in()
    {
        string folder = Directory.CreateTempSubdirectory("crownlings-").FullName;
        // This game has no Household, so no manager touches the old keys; it runs just to write
        // them into the folder. The next start then meets them as an older game would have left
        // them.
        using (GamePlay.Start(data: folder, begin: static () =>
        {
            new SceneObject("KamoKIDS").AddComponent<SdkRoot>();
            // The egg's keys end in its place, 3, while the others begin with the princess's name;
            // fireNumber links the two. The z value has a true minus sign and a decimal comma, and
            // must come out as -1.5. The -1 for rose means that she is not there.
            foreach ((string key, string text) in (IEnumerable<(string, string)>)[("fire", "0"), ("fireNumber", "3"), ("fireRoomID", "1"), ("firex", "2,25"), ("firez", "\u22121,50"), ("EggHatching3", "1"),
                ("tapToHatchCounter3", "2"), ("EggStart3", "2026-05-09T08:00:00.0000000+00:00"), ("Egg3", "2026-05-09T09:00:00.0000000+00:00"), ("EggSkipMinutes3", "20"), ("rose", "-1")])
                SavedData.SetString(key, text);
        })) { }
        using (Start(folder))
        {
            PrincessDataManager princesses = PrincessDataManager.Instance;
            PrincessData fire = princesses.GetPrincessData(PrincessType.fire)!;
            Assert.Equal((3, PrincessLifeType.Egg, 2, true), (fire.SpawnId, fire.LifeType, fire.TapToBreakCounter, fire.IsEggPlaced));
            Assert.True(princesses.TryGetPrincessStartAndEndEggTimes(PrincessType.fire, out DateTime start, out DateTime end, out int skipped));
            // The skipped minutes are handed out separately and not taken off the end: from 08:00
            // to 09:00 is still a full hour.
            Assert.Equal((TimeSpan.FromHours(1), 20), (end - start, skipped));
            Assert.True(princesses.TryGetSavedPrincessPosition(PrincessType.fire, out Vector3 place));
            Assert.Equal((new Vector3(2.25f, 0, -1.5f), RoomID.HorseRanch), (place, princesses.GetPrincessRoomID(PrincessType.fire)));
            Assert.False(princesses.PrincessExists(PrincessType.rose));
            // A place counts as occupied just for the life stages asked about, so place 3 is taken
            // for eggs and free for adults.
            Assert.True(princesses.IsPrincessPositionOccupied(3, [PrincessLifeType.Egg]));
            Assert.False(princesses.IsPrincessPositionOccupied(4, [PrincessLifeType.Egg]) || princesses.IsPrincessPositionOccupied(3, [PrincessLifeType.Adult]));
        }
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void An_opened_gift_goes_and_its_like_in_the_other_room_stays()
    {
        using GamePlay play = Start();
        GiftsDataManager gifts = GiftsDataManager.Instance;
        gifts.AddGift(new GiftData(1, 0, GiftboxType.Wardrobe, 0, 0, (int)RoomID.Main)).AddGift(new GiftData(2, 0, GiftboxType.Wardrobe, 0, 0, (int)RoomID.HorseRanch));
        // The gift to remove is found by its kind and room and not by its place: x is 9 here and 2
        // in the list. The one in the main room, at x 1, has to stay.
        gifts.RemoveGiftAndSave(new GiftData(9, 0, GiftboxType.Wardrobe, 0, 0, (int)RoomID.HorseRanch));
        Assert.Equal("""{"list":[{"x":1,"z":0,"type":4,"coinAmount":0,"giftIndex":0,"scene":0}]}""", Saved("GiftList"));
        // With no such gift left in the ranch, the like in the other room is taken instead, and
        // the list ends up empty.
        gifts.RemoveGiftAndSave(new GiftData(9, 0, GiftboxType.Wardrobe, 0, 0, (int)RoomID.HorseRanch));
        Assert.Empty(gifts.Gifts);
    }

    [Theory]
    [InlineData("2026-11-30T23:59:00+01:00", false, false, 0)]
    [InlineData("2026-12-01T00:00:00+01:00", true, true, 23)]
    [InlineData("2027-01-08T23:59:00+01:00", true, true, -15.999)]
    [InlineData("2027-01-09T00:00:00+01:00", false, true, -16)]
    public void Christmas_comes_every_year_and_lasts_into_January(string now, bool isOn, bool hasEgg, float daysToHatch)
    {
        using GamePlay play = Start(now: now, saved: new() { ["ChristmasGifts"] = "[true,true]" }); // of a season long ago
        ChristmasEventDataManager christmas = ChristmasEventDataManager.Instance;
        Assert.Equal((isOn, hasEgg), (christmas.IsChristmasEventEnabled, christmas.IsChristmasEggEnabled));
        // The egg hatches as 24 December begins: 23 days after 1 December, and 16 days before 9
        // January, hence the negative numbers. The tolerance of 0.002 days is nearly three
        // minutes. Without an egg the 0 in the data means nothing and is not compared.
        if (hasEgg) Assert.Equal(daysToHatch, christmas.GetChristmasEggHatchSeconds() / 86400, 0.002f);
        // The gifts saved in the data belong to an earlier season and must not count as opened in
        // this one; those set now must.
        Assert.Empty(christmas.UnlockedChristmasGifts);
        christmas.UnlockedChristmasGifts = [true];
        Assert.Single(christmas.UnlockedChristmasGifts);
    }

    [Fact]
    public void Events_reach_the_log_once_or_always_and_in_round_numbers()
    {
        string log = Path.GetTempFileName();
        using (Start(log: log))
        {
            AnalyticsWrapper.TrackSceneCoinsAndTime("MainRoom", 30, 90.7f);
            // A visit of zero seconds, for which no rate can be worked out, must still give plain
            // numbers.
            AnalyticsWrapper.TrackSceneCoinsAndTime("MainRoom", 30, 0);
            Assert.True(AnalyticsWrapper.TryTrackFirstEntry("drawing", ActivityEntryType.FromUI));
            Assert.False(AnalyticsWrapper.TryTrackFirstEntry("drawing", ActivityEntryType.FromUI));
            AnalyticsWrapper.TryTrackEvent(AnalyticsEventGroups.Christmas, "xmas", "door");
            AnalyticsWrapper.TryTrackEvent(AnalyticsEventGroups.None, "nothing", "at all");
            TrackingManager.instance!.TrackTeleportUsage(RoomID.Main);
            TrackingManager.instance!.TrackTeleportUsage(RoomID.Main);
            TrackingManager.instance!.TrackTeleportUsage(RoomID.HorseRanch);
            // Teleports are counted by room and saved as a total here, not logged one by one.
            TrackingManager.instance!.SaveSessionTrackingData();
            Assert.Equal(("""{"Main":2,"HorseRanch":1}""", "1"), (Saved("teleport"), Saved("TrackingDataSaved")));
        }
        // The log is read after the game has ended, when everything has been written to it.
        string[] events = [.. File.ReadLines(log).Where(static line => line.Contains("\"kind\":\"event\""))];
        // Each call for coins and time gives three events. The 90.7 seconds are cut to 90, not
        // rounded to 91, and the visit of zero seconds ends in two zeros.
        Assert.Equal(["30", "90", "1900", "30", "0", "0"], events.Take(6).Select(static line => System.Text.Json.JsonElement.Parse(line).GetProperty("value").GetRawText()));
        // Six come from the two calls above, one from the first entry into "drawing" and one from
        // Christmas. The repeated entry and the group None add nothing.
        Assert.Equal(8, events.Length);
        File.Delete(log);
    }

    [Fact]
    public void Recipes_work_in_either_order_and_only_with_both()
    {
        using GamePlay play = Start();
        MatchingSchemeData recipes = Assets.Load<MatchingSchemeData>("rooms/toys/Recipes")!;
        // The same two ingredients must give the same result whichever comes first, and one
        // ingredient taken twice gives None.
        Assert.Equal((PrincessType.chinese, PrincessType.chinese, PrincessType.None), (recipes.TryMatch(PrincessType.baroque, PrincessType.ancient_greek),
            recipes.TryMatch(PrincessType.ancient_greek, PrincessType.baroque), recipes.TryMatch(PrincessType.baroque, PrincessType.baroque)));
        Assert.False(recipes.TryGetPrincessCombination(PrincessType.baroque, out _));
    }
}
