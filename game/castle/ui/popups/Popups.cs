/// <summary>The windows that a scene can open. Scene data holds these names.</summary>
public enum Popups
{
    AdSkipEggHatching = 0, BonusCoins = 1, WatchAdGetCoins = 2, PrivacyPolicy = 3, Shop = 4, Games = 5, Win = 6, Lose = 7, WatchAdToContinue = 8, Portal = 9,
    StarHints = 10, EggRewardsHints = 11, AdventCalendar = 12, WatchAdToSkipWashing = 13, Settings = 14, CharacterSelection = 15, CleanHand = 16,
    TakePhotoReminder = 17, MatchingScheme = 18,
}
