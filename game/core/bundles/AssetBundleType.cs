/// <summary>The bundles with content that many scenes share. A member's name is the bundle's name.</summary>
public enum AssetBundleType
{
    musictracks = 1, clothes = 2, outfit = 3, horseclothes = 4, ranchprincessclothes = 5, avatarcustomizations = 6, makeup = 7, clothesyear2000 = 8,
}
