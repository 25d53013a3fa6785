/// <summary>What one scene tells the next. Nothing of it is saved: each start of the game begins with these values.</summary>
public sealed class TempDataManager
{
    private static readonly PerRun<TempDataManager> instance = new();

    public static TempDataManager Instance => instance.Value;

    /// <summary>She was sent to another room; the room that starts next takes her in.</summary>
    public bool UsedPrincessToMoveBetweenRooms { get; set; }
    public PrincessType PrincessSelectedForMovingBetweenRooms { get; set; } = PrincessType.None;
    public PrincessType PrincessSelectedForActivity { get; set; } = PrincessType.None;
    public HorseType HorseSelectedForActivity { get; set; } = HorseType.None;
    public ActivityEntryType EntryTypeToActivity { get; set; } = ActivityEntryType.NotSpecified;

    /// <summary>The portal closes and rests when the room next starts it.</summary>
    public bool ClosePortal { get; set; }
    /// <summary>The last jump through the portal ended without a fall.</summary>
    public bool WonPortal { get; set; }
    /// <summary>For developers: eggs hatch at once.</summary>
    public bool SkipTimesDebug { get; set; }
    /// <summary>Toys that the jumper's gifts bring in all; 0 until the main room was seen.</summary>
    public int JumperToysCount { get; set; }

    /// <summary>The room that is played, the main room while none is.</summary>
    public RoomID CurrentRoom { get; set; } = RoomID.Main;
    /// <summary>The room from which the last mini-game was started.</summary>
    public RoomID RecentlyVisitedRoom { get; set; } = RoomID.Main;
    public Scenes PreviousRoomScene => RecentlyVisitedRoom switch { RoomID.HorseRanch => Scenes.HorseRanch, RoomID.SecondRoom => Scenes.SecondRoom, _ => Scenes.MainRoom };
    /// <summary>The picture that was just coloured: the room scrolls to it. Below 0 there is none.</summary>
    public int NewPaintingIndex { get; set; } = -1;

    public bool TutorialMode { get; set; }
    /// <summary>Rooms entered since the game was started.</summary>
    public int RoomVisitCounter { get; set; }
    public int WatchAdPopupClickCounter { get; set; }
    public GamesList LastSelectedGame { get; set; } = GamesList.None;
}
