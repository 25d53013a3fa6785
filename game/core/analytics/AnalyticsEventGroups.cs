/// <summary>Decides whether an event of the game is sent.</summary>
public enum AnalyticsEventGroups
{
    AlwaysOn = 0, Milestones = 1, MainRoom = 2, JumperMinigame = 3, DrawingMinigame = 4, DressUpActivity = 5, RunnerMinigame = 6, PortalJumper = 7,
    MakeUpActivity = 8, NailActivity = 9, EatingActivity = 10, Christmas = 12, PageViews = 13, KMC = 14, Balance = 15, Ads = 16, HorseSalon = 17,
    /// <summary>
    /// None gets no entry in the switches of AnalyticsWrapper, so an event sent under it ends in a
    /// warning in the log and goes no further.
    /// </summary>
    HorseDressUp = 18, HorseHairWash = 19, Map = 20, HorseRanch = 21, AvatarActivity = 22, ABTesting = 23, RanchPrincessDressUp = 24, None = 26,
    Year2000PrincessDressUp = 27,
}
