/// <summary>Fills buttons of the egg shop from its table. The first one is shown as bought.</summary>
public sealed class GalleryShop : Component
{
    public ShopItemButton[] buttons = [];
    /// <summary>Their places in the table.</summary>
    public int[] creatures = [];
    public EggRewardsData eggRewardsData = null!;

    public override void OnStarted()
    {
        IReadOnlyList<EntitySpawnData> all = PlayerDataManager.Instance.princessesEntityData!.AllEntitySpawnData;
        for (int i = 0; i < buttons.Length; i++)
        {
            EntitySpawnData creature = all[creatures[i]];
            bool isSold = creature.Purchase == PurchaseTypes.Shop, isWon = eggRewardsData.LockedPrincesses.ContainsKey(creature.PrincessType);
            if (creature.LockKeySprite is { } key) buttons[i].SetKeySprite(key, _hasShadow: false);
            buttons[i].SetPrincessData(creature, isSold, i == 0, _showKey: !isSold && !isWon, isWon, _hideName: false);
        }
    }
}
