/// <summary>Everything the games list offers.</summary>
public enum GamesList
{
    /// <summary>
    /// None lies below zero, so the games count up from 0 and a value left at its default means
    /// Jumper.
    /// </summary>
    None = -1, Jumper = 0, JumperPortal = 1, Drawing = 2, Runner = 3, DressUpActivity = 4, EatingActivity = 5, MakeUpActivity = 6, NailActivity = 7,
    HorseHairWash = 8, HorseSalon = 9, HorseDressUp = 10, HorseRanch = 11, AvatarActivity = 12, HorsePrincessDressUp = 13, Y2kDressUp = 14,
}
