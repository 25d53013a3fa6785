/// <summary>Sells eggs of princesses for coins.</summary>
public sealed class ShopController : PopupController
{
    public static Sprite? GetPrincessEggSprite(PrincessType _type) => PlayerDataManager.Instance.princessesEntityData.OrNone?.GetPrincessSpawnDataByType(_type)?.Egg;
}
