/// <summary>The skin colours of the avatar. A member's name is that of its skin.</summary>
public enum SkinColorType
{
    Light1 = 0, Light2 = 1, Medium1 = 2, Medium2 = 3, Dark1 = 4, Dark2 = 5, Robot = 6, Wood = 7, BluePurple = 8, LightPurple = 9, Blue = 10, Pink = 11,
    Green = 12, None = 99,
}
