using System.Globalization;

/// <summary>Knows when Christmas is, and which doors of the advent calendar are open.</summary>
public sealed class ChristmasEventDataManager
{
    public const string BACKGROUND_SPRITE_NAME = "WithDecorations", XMAS_TRACKING_CATEGORY = "Xmas";
    private const string GIFTS_DATA_KEY = "ChristmasGifts", CALENDAR_DATA_KEY = "AdventCalendarUnlocked", SEASON_KEY = "ChristmasSeason", HATCHED_KEY = "ChristmasEggHatched", PRINCESS_KEY = "ChristmasEggPrincess", DATE_FORMAT = "yyyyMMdd";
    private const int MAX_SKIPPED_DAYS_COUNT = 100;
    /// <summary>Days.</summary>
    private const int CHRISTMAS_EVENT_DURATION = 39;
    private const int LAST_EVENT_GIFT_INDEX = 23;
    /// <summary>Games that did not yet save the season knew only this one.</summary>
    private const int FIRST_SEASON = 2021;

    private static readonly PerRun<ChristmasEventDataManager> instance = new();

    private IReadOnlyList<bool> unlockedChristmasGifts = SavedDataHelper.GetFromJson<List<bool>>(GIFTS_DATA_KEY);
    private int season = SavedData.GetInt(SEASON_KEY, FIRST_SEASON);
    private DateTime? customMinDate;
    private int skippedDays;

    public static ChristmasEventDataManager Instance => instance.Value;

    public DateTime CurrentDate => Clock.Now.DateTime.AddDays(skippedDays);
    public bool IsChristmasEventEnabled => StartDate <= CurrentDate && CurrentDate < StartDate.AddDays(CHRISTMAS_EVENT_DURATION);
    public bool IsChristmasEggEnabled => CurrentDate >= StartDate;

    /// <summary>The first of December, or the day that is set instead. January belongs to the season before.</summary>
    private DateTime StartDate
    {
        get
        {
            if (customMinDate is { } custom) return custom;
            DateTime now = CurrentDate;
            int year = now.Month == 1 ? now.Year - 1 : now.Year;
            return ReadDate(Settings.Text("events.christmas"), year) ?? new DateTime(year, 12, 1);
        }
    }

    /// <summary>The princess in the Christmas egg, or who came out of it; the egg says it when the event starts.</summary>
    public PrincessType EventAnimalType
    {
        get
        {
            if (field == PrincessType.None && IsChristmasEventEnabled)
                Log.Error("Christmas event animal type is NONE! Animal type must be set by ChristmasEgg when ChristmasEventController initializes.");
            return field;
        }
        set => SavedData.SetInt(PRINCESS_KEY, (int)(field = value));
    } = (PrincessType)SavedData.GetInt(PRINCESS_KEY, (int)PrincessType.None);

    public bool IsAdventCalendarUnlocked
    {
        get;
        set => SavedDataHelper.SetBool(CALENDAR_DATA_KEY, field = value);
    } = SavedDataHelper.GetBool(CALENDAR_DATA_KEY, false);

    /// <summary>One flag for each door of this season's calendar.</summary>
    public IReadOnlyList<bool> UnlockedChristmasGifts
    {
        get => season == StartDate.Year ? unlockedChristmasGifts : [];
        set
        {
            SavedDataHelper.SetAsJson(GIFTS_DATA_KEY, unlockedChristmasGifts = value);
            SavedData.SetInt(SEASON_KEY, season = StartDate.Year);
        }
    }

    /// <summary>This season's egg has left the calendar.</summary>
    public bool IsEggHatched
    {
        get => SavedData.GetInt(HATCHED_KEY, 0) == StartDate.Year;
        set => SavedData.SetInt(HATCHED_KEY, value ? unlockedChristmasGifts.Count > 0 ? season : StartDate.Year : 0);
    }

    /// <summary>Every door was opened, but nobody took the egg.</summary>
    public bool HasForgottenEgg => unlockedChristmasGifts.Count > LAST_EVENT_GIFT_INDEX && !unlockedChristmasGifts.Contains(false) && SavedData.GetInt(HATCHED_KEY, 0) != season;

    public bool IsAdventDayAvailable(int _index) => CurrentDate >= StartDate.AddDays(_index);

    /// <summary>Below 0 once it could have hatched.</summary>
    public float GetChristmasEggHatchSeconds() =>
        (float)(StartDate.AddDays(UnlockedChristmasGifts.Count > 0 ? UnlockedChristmasGifts.Count : LAST_EVENT_GIFT_INDEX) - CurrentDate).TotalSeconds;

    // ---- developer commands: they hold until the game ends

    public void DebugSkipDays(int daysCount) => skippedDays += Math.Clamp(daysCount, 0, MAX_SKIPPED_DAYS_COUNT);

    /// <param name="date">Month and day, such as 12-01.</param>
    public void DebugSetInitialEventDate(string date)
    {
        if (ReadDate(date, Clock.Now.Year) is { } start) customMinDate = start;
        else Log.Warning($"Wrong date format: {date}. Correct format: MM-dd, e.g. 12-01");
    }

    public void DebugClearGiftsData()
    {
        IsAdventCalendarUnlocked = false;
        UnlockedChristmasGifts = [];
        IsEggHatched = false;
        PrincessDataManager princesses = PrincessDataManager.Instance;
        if (!princesses.PrincessExists(EventAnimalType)) return;
        princesses.SetPrincessLifeType(EventAnimalType, PrincessLifeType.None);
        princesses.SetTapToHatchCounter(EventAnimalType, 0);
    }

    private static DateTime? ReadDate(string monthAndDay, int year) =>
        DateTime.TryParseExact($"{year:0000}{monthAndDay.Replace("-", "")}", DATE_FORMAT, CultureInfo.InvariantCulture, DateTimeStyles.None, out DateTime date) ? date : null;
}
