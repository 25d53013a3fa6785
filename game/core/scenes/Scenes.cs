/// <summary>The game's scenes. A member's name is that of its scene.</summary>
public enum Scenes
{
    None = -1, KamoKIDSIntro = 0, MainRoom = 1, Jumper = 2, Drawing = 3, PortalJumper = 6, DressUp = 11, MakeUp = 12, LoadingScene = 13, SecondRoom = 14,
    IntroScene = 16, Runner = 17, NailActivity = 18, HorseRanch = 19, HorseWash = 20, HorseSalon = 21, HorseDressUp = 22, AvatarCustomization = 23,
    HorseRanchPrincessDressUp = 24, Y2kDressUp = 25,
}
