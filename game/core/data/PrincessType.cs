/// <summary>The kinds of princesses. A member's name is part of saved keys and of asset names.</summary>
public enum PrincessType
{
    None = 0, baroque = 1, ancient_greek = 2, chinese = 3, fire = 4, cloud = 5, forest = 6, flower = 7, rose = 8, butterfly = 9, swan = 10,
    cleopatra = 11, seamaid = 12, alien = 13, ice = 14, candy = 15, heart = 16, dragon = 17, fairy = 18, celestial = 19, unicorn = 20,
    TEMPORARY_EMPTY = 21, jellyfish = 22, goldfish = 23, ocean = 24, gemini = 25, neon = 26, cowgirl = 27, mirror = 28, storm = 29, cat = 30,
    peacock = 31, cherry = 32, avatar = 33, stone_age = 34, witch = 35, kawaii_emo = 36, kawaii_rainbow = 37, kawaii_sheep = 38,
}
