/// <summary>A small shop that offers just the one who is asked for.</summary>
public sealed class TutorialShop : PopupController
{
    private const float PULSE = 0.9f, PULSE_TIME = 0.6f, HINT_TIME = 1, HINT_SIZE = 1.15f;

    public List<ShopItemButton> buttons = [];
    /// <summary>Points at the button that opens the shop.</summary>
    public RectTransform shopButtonHint = null!, shopButton = null!;
    /// <summary>Points at whom the shop offers.</summary>
    public RectTransform animalHint = null!;

    private readonly List<EntitySpawnData> animalData = [];
    private PrincessType activePrincess;

    /// <summary>Those who will be asked for, and some who are not: the player is to see a choice.</summary>
    public void Initialize(PrincessType first, PrincessType second)
    {
        animalData.Clear();
        IReadOnlyList<EntitySpawnData> all = PlayerDataManager.Instance.princessesEntityData!.AllEntitySpawnData;
        Add(one => one.PrincessType == first);
        Add(one => one.PrincessType == second);
        Add(one => ShopController.IsPurchasable(one) && one.PrincessType != first && one.PrincessType != second);

        void Add(Func<EntitySpawnData, bool> isWanted)
        {
            foreach (EntitySpawnData one in all)
                if (animalData.Count < buttons.Count && one.EntityType == EntityType.Princess && isWanted(one)) animalData.Add(one);
        }
    }

    public void SetAvailablePrincess(PrincessType princess) => activePrincess = princess;

    public void ShowShop()
    {
        RefreshShop();
        UISounds.ButtonClick.Play();
        Object.Active = true;
    }

    public void RefreshShop()
    {
        for (int i = 0; i < buttons.Count; i++)
        {
            ShopItemButton button = buttons[i];
            button.Object.Active = i < animalData.Count;
            if (i >= animalData.Count) continue;
            bool isOffered = animalData[i].PrincessType == activePrincess;
            button.OnClick.RemoveAll();
            button.SetPrincessData(animalData[i], isOffered, isOffered, _showKey: false, _showHat: false, _hideName: false);
            if (!isOffered)
            {
                button.Deactivate();
                continue;
            }
            button.OnClick.Add(Close);
            ShowPrincessHint(button);
        }
    }

    private void ShowPrincessHint(ShopItemButton button)
    {
        animalHint.SetParent(button.Transform);
        animalHint.AnchoredPosition = default;
        Tween.CancelAll(button);
        button.Transform.LocalScale = Vector3.One;
        Tween.Scale(button.Transform, PULSE, PULSE_TIME).With(Ease.InOutSine).PingPong();
    }

    public override void OnClose()
    {
        foreach (ShopItemButton button in buttons)
        {
            Tween.CancelAll(button);
            button.Transform.LocalScale = Vector3.One;
        }
        base.OnClose();
        // Whoever closes it without an answer is shown the way again.
        if (!RoomBase.Instance.PrincessesManager.FindPrincessByType(activePrincess).IsAlive) ShowShopHint();
    }

    // ---- the way there

    public void ShowShopHint()
    {
        HideShopHint();
        shopButtonHint.Object.Active = true;
        Tween.Position(shopButtonHint, shopButton.WorldPosition, HINT_TIME).With(Ease.InOutSine)
            .OnComplete(() => Tween.Scale(shopButtonHint, HINT_SIZE, PULSE_TIME).With(Ease.InOutSine).PingPong());
    }

    /// <summary>The window has another size: from the next frame on the button has another place.</summary>
    public IEnumerator<Wait> FollowShopButton()
    {
        yield return Wait.NextFrame;
        if (shopButtonHint.Object.Active) ShowShopHint();
    }

    public void HideShopHint()
    {
        Tween.CancelAll(shopButtonHint);
        shopButtonHint.LocalScale = Vector3.One;
        shopButtonHint.AnchoredPosition = default;
        shopButtonHint.Object.Active = false;
    }
}
