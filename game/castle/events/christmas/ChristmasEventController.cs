/// <summary>Christmas in the great room: a present brings the calendar, and its doors bring coins, clothes, a tree and all that belongs to it.</summary>
public sealed class ChristmasEventController : Component
{
    /// <summary>
    /// Parts of asset paths, joined in order: a tree ornament is loaded from "events/christmas/" +
    /// "things/" + "ornaments/" + its TemplateName, anything else that is placed goes without
    /// "ornaments/". The slashes belong to the constants, so a template name brings none in front.
    /// </summary>
    private const string CHRISTMAS_GIFTS_DATA_FOLDER = "events/christmas/", GIFTS_DATA_FOLDER = "gifts", TEMPLATES_FOLDER = "things/", TREE_DECORATION_FOLDER = "ornaments/";
    private const float DECORATION_POPIN_ANIM_DURATION = 0.5f;

    public ChristmasPartyController partyController = null!;
    public AdventCalendar adventCalendar = null!;
    public Template spawnFX = null!;
    public Transform decorationsParent = null!;
    public ToyChristmasTree christmasTree = null!;
    public MainRoomChristmasParticles fairyLights = null!;

    private readonly List<ChristmasDecoration> treeDecorations = [];
    /// <summary>
    /// Decorations shrunk to nothing under the open calendar. They wait here in the order of
    /// unlocking until OnCalendarClose shows them.
    /// </summary>
    private readonly Queue<ChristmasDecoration> unlockedGifts = [];
    /// <summary>
    /// Stays empty until LoadGiftsData has run, so that must come before Init and before
    /// BringForgottenEgg, which would find no egg in it.
    /// </summary>
    private IReadOnlyList<ChristmasGiftDataBase> giftsData = [];
    private ChristmasDecoration? christmasTreeObject;
    /// <summary>
    /// Set when an ornament comes while there is no tree to hang it on; ShowUnlockedGifts clears it
    /// once the ornaments are shown.
    /// </summary>
    private bool showDecorationsAfterPopup;

    private static ChristmasEventDataManager Event => ChristmasEventDataManager.Instance;
    public ChristmasPartyController PartyController => partyController;
    public bool IsCalendarOpened => adventCalendar.IsOpen;

    /// <summary>Comes first, and in a frame of its own if there is no time for more.</summary>
    public void LoadGiftsData() => giftsData = [.. Assets.LoadAll<ChristmasGiftDataBase>(CHRISTMAS_GIFTS_DATA_FOLDER + GIFTS_DATA_FOLDER).OrderBy(static gift => gift.DayIndex)];

    /// <summary>The room is about to fill: what belongs to Christmas comes if it is the time for it.</summary>
    public void Init()
    {
        if (!Event.IsChristmasEventEnabled) return;
        // The calendar gets its gifts first, because SetReferencesAndLoadGifts below asks it for
        // IsComplete and for the days already unlocked.
        adventCalendar.Init(giftsData, Event.UnlockedChristmasGifts);
        adventCalendar.OnGiftUnlock += UnlockChristmasGift;
        adventCalendar.OnCalendarClose += OnCalendarClose;
        partyController.Initialize();
        SetReferencesAndLoadGifts();
    }

    private void SetReferencesAndLoadGifts()
    {
        fairyLights.Object.Active = christmasTree.Object.Active = true;
        christmasTree.SetReferences(RoomBase.Instance.PopupsManager, partyController);
        // A calendar unwrapped on an earlier visit stands there at once and its decorations are
        // placed again. Otherwise only the present is shown, and UnwrapCalendar does the rest when
        // it is clicked.
        if (Event.IsAdventCalendarUnlocked)
        {
            ManageCalendarToyAppearance(isSpawned: true);
            LoadUnlockedGifts();
        }
        else
        {
            christmasTree.GiftBox.Object.Active = true;
            christmasTree.GiftBox.OnGiftBoxClick += UnwrapCalendar;
        }
    }

    /// <summary>An egg that nobody took out of the calendar in time comes all the same.</summary>
    public void BringForgottenEgg()
    {
        bool isOver = !Event.IsChristmasEventEnabled || Event.UnlockedChristmasGifts.Count == 0; // or it is the next one already
        // Without an egg among the gifts nothing happens. UnlockNewEgg marks the egg as hatched
        // even if no princess has to be spawned for it.
        if (isOver && Event.HasForgottenEgg && giftsData.OfType<ChristmasEggGiftData>().FirstOrDefault() is { } egg) UnlockNewEgg(egg);
    }

    public override void OnDestroyed()
    {
        // The calendar may be gone before this component. If Init returned early the handlers were
        // never added, and removing them then does nothing.
        if (!adventCalendar.IsAlive) return;
        adventCalendar.OnGiftUnlock -= UnlockChristmasGift;
        adventCalendar.OnCalendarClose -= OnCalendarClose;
    }

    // ---- the calendar

    private void UnwrapCalendar()
    {
        // Remembered so that the next Init shows the calendar instead of the present.
        // ToyCalendar.Show also ignores calls until this is set.
        Event.IsAdventCalendarUnlocked = true;
        ManageCalendarToyAppearance(isSpawned: true);
        OutOfBox.Bring(christmasTree.Calendar, christmasTree.GiftBox.pivot.WorldPosition);
    }

    /// <summary>
    /// isSpawned is true when the toy is simply put there, on loading or unwrapping, and false
    /// after the calendar was closed. So a calendar finished just now shrinks away before the
    /// player's eyes, while one finished earlier is switched off without animation.
    /// </summary>
    private void ManageCalendarToyAppearance(bool isSpawned)
    {
        christmasTree.Rug.Active = true;
        if (adventCalendar.IsComplete)
        {
            christmasTree.Calendar.HidePermanently(playAnimation: !isSpawned);
            return;
        }
        if (isSpawned) christmasTree.Calendar.Object.Active = true;
        // It pulsates only while there is a door to open, so this is asked anew after each
        // closing.
        christmasTree.Calendar.EnableIdleAnimation(adventCalendar.IsAnyDayAvailable);
    }

    /// <summary>
    /// Hung under GameParent and not under the decoration, whose scale is still zero at that moment
    /// and would shrink the effect with it.
    /// </summary>
    private void PlaySpawnFX(Transform place) => spawnFX.Copy(place.WorldPosition - Vector3.UnitZ, Quaternion.Identity, RoomBase.Instance.GameParent);

    private void OnCalendarClose()
    {
        // Done before the camera is sent to the first new decoration, which may stand beyond the
        // former edge of the room.
        RoomBase.Instance.ExtendRoom(true); // as far as its new decorations
        ShowUnlockedGifts(moveToUnlockedPosition: true);
        ManageCalendarToyAppearance(isSpawned: false);
    }

    /// <summary>One after the other, they pop up.</summary>
    private void ShowUnlockedGifts(bool moveToUnlockedPosition)
    {
        // Each call shows one decoration, and the end of its animation makes the next call. Two
        // waiting gifts therefore take three calls, and the third finds the queue empty and turns
        // to the ornaments. The callback hangs on the first entry of parts, so a decoration needs
        // at least one part for the chain to go on.
        if (unlockedGifts.TryDequeue(out ChristmasDecoration? next))
        {
            PlaySpawnFX(next.Pivot);
            next.PlayPopInAnimation(() => ShowUnlockedGifts(moveToUnlockedPosition: false), DECORATION_POPIN_ANIM_DURATION);
            // Only the first decoration draws the camera; the calls from the callback pass false,
            // so the view stays where it is for the others.
            if (moveToUnlockedPosition) RoomBase.Instance.CameraMovement.MoveCameraTo(next.Pivot.WorldPosition.X);
            PrincessSounds.EggHatch.Play();
        }
        else if (christmasTreeObject.IsAlive && showDecorationsAfterPopup)
        {
            showDecorationsAfterPopup = false;
            ShowTreeDecorations(isEnabled: true, playAnimation: true);
        }
    }

    private void ShowTreeDecorations(bool isEnabled, bool playAnimation)
    {
        foreach (ChristmasDecoration ornament in treeDecorations)
        {
            // Ornaments already in the wanted state are left alone, so those that hang there do
            // not pop up a second time.
            if (ornament.Object.Active == isEnabled) continue;
            ornament.Object.Active = isEnabled;
            if (!playAnimation) continue;
            // The animation grows each part to 1 from the scale it has, so it must start from
            // zero. Without animation the ornament keeps the scale of its template.
            ornament.SetScale(Vector3.Zero);
            ornament.PlayPopInAnimation(static () => { }, DECORATION_POPIN_ANIM_DURATION);
            PlaySpawnFX(ornament.Pivot);
        }
    }

    /// <summary>Under the open calendar nobody would see it appear.</summary>
    private void EnqueueUnlockedGift(ChristmasDecoration decoration)
    {
        // With the calendar closed, as when the room loads, the decoration just stays visible at
        // its own scale and nothing is queued.
        if (!IsCalendarOpened) return;
        decoration.SetScale(Vector3.Zero);
        unlockedGifts.Enqueue(decoration);
    }

    /// <summary>From where to where decorations stand in the room.</summary>
    public Vector2 GetMinMaxDecorations()
    {
        // X is the leftmost and Y the rightmost position. Both start at 0, so the range always
        // contains 0: parts at 3 and 12 give (0, 12), parts at -4 and 12 give (-4, 12), and no
        // decorations give (0, 0).
        Vector2 reach = default;
        foreach (ChristmasDecoration decoration in decorationsParent.Object.GetComponentsInChildren<ChristmasDecoration>())
            foreach (Transform part in decoration.parts) reach = new Vector2(MathF.Min(reach.X, part.WorldPosition.X), MathF.Max(reach.Y, part.WorldPosition.X));
        return reach;
    }

    // ---- gifts

    /// <summary>What stands in the room comes back with it; everything else was given once.</summary>
    private void LoadUnlockedGifts()
    {
        // Coins must stay out of this, since GiveCoins adds the amount at every call and would pay
        // again with each visit. The tree is a ChristmasDecorationGiftData too and comes back
        // here.
        foreach (AdventDay day in adventCalendar.UnlockedAdventDays)
            if (day.GiftData is ChristmasDecorationGiftData thing) UnlockChristmasGift(thing);
        // If an ornament lay behind door 3 and the tree behind door 5, the ornament was hidden
        // when its turn came and is shown here. The flag remains set; the next closing of the
        // calendar clears it, and ornaments already active are skipped then.
        if (showDecorationsAfterPopup && christmasTreeObject.IsAlive) ShowTreeDecorations(isEnabled: true, playAnimation: false);
    }

    private void UnlockChristmasGift(ChristmasGiftDataBase gift)
    {
        switch (gift)
        {
            case ChristmasCoinsGiftData coins: GiveCoins(coins); break;
            case ChristmasClothGiftData cloth:
                PlayerDataManager.Instance.UnlockCloth(cloth.ClothingType, cloth.ClothName);
                // The notice is left out when there is no initializer; the cloth is unlocked all
                // the same.
                NotificationInitializer.Instance.OrNone?.QueueRuntimeClothesNotification(cloth.ClothName, cloth.ClothingType);
                break;
            case ChristmasEggGiftData egg: UnlockNewEgg(egg); break;
            // Must stand before the general decoration case, which would match the tree as well.
            case ChristmasDecorationGiftData { Type: ChristmasGiftType.ChristmasTree } tree: UnlockChristmasTree(tree); break;
            case ChristmasDecorationGiftData decoration: UnlockChristmasDecoration(decoration); break;
        }
    }

    /// <summary>
    /// Gives null when there is no template at the path, so callers check before they use the
    /// result.
    /// </summary>
    private static ChristmasDecoration? Place(string path, Transform parent) =>
        Assets.Load<Template>(CHRISTMAS_GIFTS_DATA_FOLDER + TEMPLATES_FOLDER + path) is { } template ? template.Copy(parent).GetComponent<ChristmasDecoration>() : null;

    private void UnlockChristmasTree(ChristmasDecorationGiftData data)
    {
        christmasTreeObject = Place(data.TemplateName, christmasTree.DecorationsParent);
        // Without a tree object ornaments go on waiting, and the tree does not become a toy.
        if (!christmasTreeObject.IsAlive) return;
        christmasTree.Calendar.ApplyAfterUnlockPosition();
        christmasTree.ShowHover();
        EnqueueUnlockedGift(christmasTreeObject);
    }

    /// <summary>
    /// An ornament is added to treeDecorations in either case. With a tree it is queued like any
    /// other gift; without one it is hidden and must not enter the queue, or it would pop up in the
    /// empty air.
    /// </summary>
    private void UnlockChristmasTreeDecoration(ChristmasDecorationGiftData data)
    {
        if (Place(TREE_DECORATION_FOLDER + data.TemplateName, christmasTree.DecorationsParent) is not { } ornament) return;
        treeDecorations.Add(ornament);
        if (christmasTreeObject.IsAlive)
        {
            EnqueueUnlockedGift(ornament);
            return;
        }
        ShowTreeDecorations(isEnabled: false, playAnimation: false);
        showDecorationsAfterPopup = true;
    }

    private void UnlockChristmasDecoration(ChristmasDecorationGiftData data)
    {
        if (data.IsTreeDecoration) UnlockChristmasTreeDecoration(data);
        else if (Place(data.TemplateName, decorationsParent) is { } decoration) EnqueueUnlockedGift(decoration);
        // Does not depend on the decoration having been placed. As decorations are unlocked again
        // on loading, the background comes back with them.
        if (data.HasCustomBackground) RoomBase.Instance.backgroundLoader.OrNone?.LoadCustomBackground();
    }

    private static void GiveCoins(ChristmasCoinsGiftData data)
    {
        PlayerDataManager.Instance.Coins += data.Amount;
        RoomBase.Instance.UiManager.CoinsBar.SetCoins(PlayerDataManager.Instance.Coins);
    }

    private void UnlockNewEgg(ChristmasEggGiftData data)
    {
        // Asked before the spawning, because FindKind looks at which princesses exist and could
        // name a different one afterwards.
        PrincessType kind = ChristmasEgg.FindKind(data);
        Event.IsEggHatched = true;
        // FindKind falls back to the egg's own princess when it finds no new one, so she may exist
        // already and must not come twice.
        if (!PrincessDataManager.Instance.PrincessExists(kind)) RoomBase.Instance.PrincessesManager.SpawnNewPrincess(kind, specialSpawn: true, CameraMoveTypesOnSpawn.Animated);
        adventCalendar.Close();
    }
}
