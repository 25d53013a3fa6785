/// <summary>Fills buttons of the egg shop in the order of its table.</summary>
public sealed class GalleryShop : Component
{
    public ShopItemButton[] buttons = [];
    /// <summary>So many at the start are shown as bought.</summary>
    public int owned = 1;

    public override void OnStarted()
    {
        IReadOnlyList<EntitySpawnData> all = PlayerDataManager.Instance.princessesEntityData!.AllEntitySpawnData;
        for (int i = 0; i < buttons.Length; i++)
        {
            bool isSold = all[i].Purchase == PurchaseTypes.Shop;
            if (all[i].LockKeySprite is { } key) buttons[i].SetKeySprite(key, _hasShadow: false);
            buttons[i].SetPrincessData(all[i], isSold, i < owned, _showKey: !isSold, _showHat: false, _hideName: false);
        }
    }
}
