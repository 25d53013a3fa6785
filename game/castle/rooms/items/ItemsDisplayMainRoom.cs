/// <summary>The toys of the main room.</summary>
public sealed class ItemsDisplayMainRoom : ItemsDisplayBase
{
    /// <summary>The book shelf opens the room as far as this.</summary>
    private const float BOOKSHELF_EXTENSION = -48;

    /// <summary>Shows the next toy where it will stand.</summary>
    public JumperGiftBoxPreview? previewBoxJumper;
    /// <summary>Comes with the first princess, and goes when the portal is out.</summary>
    public PortalBox? portalBox;
    public AvatarMachine? avatarMachine;
    public PortalData portalData = null!;

    /// <summary>So high above the portal's place stars burst.</summary>
    private const float PORTAL_STARS_HEIGHT = 3;
    /// <summary>Seconds for the portal alone, before the camera turns to the coins that came with it.</summary>
    private const float PORTAL_LOOK_TIME = 2;
    /// <summary>The portal stands this far inside the view's right edge, or in the middle of a narrow view.</summary>
    private const float PORTAL_CAMERA_MARGIN = 4;

    public static bool IsPortalAvailable => PlayerDataManager.Instance.PortalState != PortalStates.Unavailable;

    public override IEnumerator<Wait> DisplayOneByOne()
    {
        TempDataManager.Instance.JumperToysCount = toyData.Count;
        for (int place = 0; place < toyData.Count; place++)
        {
            if (itemsMap.ContainsKey(place) || !IsItemSavedAsUnlocked(UnlockedItemTypesKeys.SortedItemUnlocked, place, useOldKeyForCheck: true)) continue;
            LoadMinigameUnlockableItem(place);
            yield return Wait.Breath;
        }
        using IEnumerator<Wait> others = base.DisplayOneByOne();
        while (others.MoveNext()) yield return others.Current;
        UnlockSpecialItem(SpecialUnlockableItems.HorseRanchDoor); // always there, if only to be wondered at
        TryInitJumperPreviewBox();
        ShowPortalBox();
    }

    public override void OnPrincessHatched(PrincessBehaviour princess)
    {
        TryUnlockAvatarMachine(princess);
        (GetSpecialItem(SpecialUnlockableItems.HorseRanchDoor) as HorseRanchDoor).OrNone?.HandleDoorRecheck(princess);
        TrySpawnPortalBox(princess);
    }

    private void TryUnlockAvatarMachine(PrincessBehaviour princess) => avatarMachine.OrNone?.TryUpdateAvatarMachine(princess);

    // ---- the portal and its box

    private void ShowPortalBox()
    {
        if (IsPortalAvailable) UnloadPortalBox();
        else if (portalBox is { IsDestroyed: false, Object.Active: false } && PrincessDataManager.Instance.GetPrincessesCount(portalData.UnlockAfterPrincessLifeType) > 0) InitBox();
    }

    private void InitBox()
    {
        portalBox!.OnBoxOpen = OnBoxOpened;
        portalBox.Init(IsUnlockedBy(portalData.UnlockAfterPrincess1), IsUnlockedBy(portalData.UnlockAfterPrincess2));
        RoomBase.Instance.AddItem(portalBox); // nobody stands behind it or walks through
    }

    private bool IsUnlockedBy(PrincessType princess) => PrincessDataManager.Instance.PrincessExists(princess, portalData.UnlockAfterPrincessLifeType);

    /// <summary>She has just grown up: the first one brings the box, two others open its locks.</summary>
    private void TrySpawnPortalBox(PrincessBehaviour princess)
    {
        if (!portalBox.IsAlive) return;
        if (!portalBox.Object.Active)
        {
            InitBox();
            InteractionSounds.GiftAppear.Play();
        }
        else if (princess.PrincessType == portalData.UnlockAfterPrincess1) portalBox.UnlockLock(isFirst: true, princess);
        else if (princess.PrincessType == portalData.UnlockAfterPrincess2) portalBox.UnlockLock(isFirst: false, princess);
    }

    /// <summary>The box comes down where the portal will stand, and leaves it there.</summary>
    private void OnBoxOpened()
    {
        Vector3 place = GetSpecialItemData(SpecialUnlockableItems.PortalToy).ToyPosition;
        CameraMovement camera = RoomBase.Instance.CameraMovement;
        camera.MoveCameraTo(place.X - MathF.Max(0, camera.CameraHalfWidth - PORTAL_CAMERA_MARGIN), () =>
        {
            InputManager.SetRoomInput(false, this);
            portalBox!.FallTo(place).OnComplete(() =>
            {
                InteractionSounds.BoxDrop.Play();
                portalBox.PlayFx(place with { Y = place.Y + PORTAL_STARS_HEIGHT });
                EnablePortal();
                RoomBase.Instance.ExtendRoom(true);
                InputManager.SetRoomInput(true, this);
                UnloadPortalBox();
            });
        });
    }

    private void EnablePortal()
    {
        PlayerDataManager.Instance.PortalState = PrincessDataManager.Instance.PrincessExists(portalData.SpawnEgg) ? PortalStates.SpawnCoins : PortalStates.SpawnEgg;
        UnlockSpecialItem(SpecialUnlockableItems.PortalToy);
        // Not before: whoever leaves while the chest opens finds it closed again, and would get the coins twice.
        if (RoomBase.Instance.giftsManager.OrNone is not { } gifts) return;
        gifts.HoldBack(PORTAL_LOOK_TIME);
        gifts.CreateCoinsGift(portalData.BoxUnlockBonusCoins);
    }

    private void UnloadPortalBox()
    {
        if (portalBox.IsAlive) portalBox.Object.Destroy();
        portalBox = null;
    }

    /// <summary>As if the boxes with the first toys had been opened.</summary>
    public static void UnlockToys(int count)
    {
        ToyOrder.Convert(); // or they would be taken for those of an older game
        for (int toy = 0; toy < count; toy++) ToyOrder.SetWon(toy);
    }

    /// <summary>How many of the first toys are the player's without a gap; the next one is the first that is missing.</summary>
    public static int GetUnlockedToysCount()
    {
        int toy = 0;
        while (toy < Enum.GetValues<UnlockableItemType>().Length && ToyOrder.IsWon(toy)) toy++;
        return toy;
    }

    /// <summary>The toy stands in the room.</summary>
    public bool IsJumperToyDataUnlocked(UnlockableItemType type) => GetJumperToyData(type).IsAlive;

    /// <summary>The toy, if it stands in the room.</summary>
    public UnlockableItem? GetJumperToyData(UnlockableItemType type)
    {
        for (int place = 0; place < toyData.Count; place++)
            if (toyData[place] is JumperUnlockableToyData toy && toy.ToyType == type) return itemsMap.GetValueOrDefault(place).OrNone;
        return null;
    }

    protected override void LoadMinigameUnlockableItem(int index)
    {
        JumperUnlockableToyData toy = (JumperUnlockableToyData)toyData[index];
        if (LoadJumperItem(toy) is not { } item) return;
        ToyOrder.SetWon(index);
        itemsMap[index] = item;
        RoomBase room = RoomBase.Instance;
        if (toy.ToyType == UnlockableItemType.MagicalBookshelf) room.CreatePermanentExtension(BOOKSHELF_EXTENSION);
        else if (toy.ToyType == UnlockableItemType.HotAirBaloon) room.CreatePermanentExtension(room.MaxRoomSizeRight);
        else if (toy.ToyType == UnlockableItemType.SingingStage) room.CreatePermanentExtension(-room.MaxRoomSizeLeft);
    }

    private UnlockableItem? LoadJumperItem(JumperUnlockableToyData toy)
    {
        if (AssetBundleDataHolder.Instance.MainRoomAssetBundleSO is not MainRoomAssetBundleSO bundle) return null;
        bundle.Init();
        return bundle.ToyPrefabDictionary.TryGetValue(toy.ToyType, out Template? template) ? Place(template, toy) : null;
    }

    public override UnlockableItem? UnlockMinigameUnlockableItem(int level)
    {
        if (level < 0 || level >= toyData.Count || itemsMap.ContainsKey(level)) return null;
        LoadMinigameUnlockableItem(level);
        AnalyticsWrapper.TryTrackRoomItemUnlocked(ROOM_LABEL, ((JumperUnlockableToyData)toyData[level]).ToyType.ToString());
        return itemsMap.GetValueOrDefault(level);
    }

    public override JumperGiftBoxPreview? Preview => previewBoxJumper;

    /// <summary>Shows the box at the place of the first toy that is still missing, unless that waits in a present already.</summary>
    public override void TryInitJumperPreviewBox(bool isWatched = false)
    {
        if (!previewBoxJumper.IsAlive) return;
        bool isNew = !previewBoxJumper.Object.Active;
        previewBoxJumper.Object.Active = false;
        if (!PrincessDataManager.Instance.PrincessExistsAndIsUnlocked(PrincessType.baroque)) return;
        int next = 0;
        while (itemsMap.ContainsKey(next)) next++;
        if (next >= toyData.Count || GiftsDataManager.Instance.LevelGiftIndex > next) return;
        previewBoxJumper.Position = FindPreviewPlace(toyData[next]);
        previewBoxJumper.Object.Active = true;
        previewBoxJumper.Show(((JumperUnlockableToyData)toyData[next]).Picture);
        if (isNew && isWatched) previewBoxJumper.Grow(OutOfBox.TIME);
        RoomBase.Instance.ExtendRoom(true);
    }

    private Vector3 FindPreviewPlace(ToyDataBase toy)
    {
        if (!toy.UseToyPreviewExceptionPositions) return toy.ToyPreviewBoxPosition;
        if (IsToyUnlockedByPrincessAmountUnlocked(ToyTypesUnlockedByPrincesses.NailStandUnlocked)) return toy.ToyPreviewNailsException;
        if (IsToyUnlockedByPrincessAmountUnlocked(ToyTypesUnlockedByPrincesses.MakeUpUnlocked)) return toy.ToyPreviewMakeUpException;
        return IsToyUnlockedByPrincessAmountUnlocked(ToyTypesUnlockedByPrincesses.WardrobeUnlocked) ? toy.ToyPreviewDressUpException : toy.ToyPreviewBoxPosition;
    }
}
