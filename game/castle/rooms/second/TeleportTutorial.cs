/// <summary>The first visit to the second room: somebody stands there alone and asks for friends, and the player fetches them.</summary>
public sealed class TeleportTutorial : Component
{
    private const float ASKING_TIME = 2, BUBBLE_TIME = 99, BESIDE = 2.2f, DEPTH = -1.5f, FALL_TIME = 3, STEP_ASIDE_TIME = 0.8f, ZOOM_TIME = 1.5f;

    public TutorialShop tutorialShop = null!;
    /// <summary>On the button that opens the shop.</summary>
    public NewItemNotification shopNotification = null!;
    /// <summary>Whose egg the player gets in the end.</summary>
    public PrincessType spawnedTypeAtFinish = PrincessType.TEMPORARY_EMPTY;
    /// <summary>Who asks, unless the player has brought somebody.</summary>
    public PrincessType defaultTutorialAnimalType = PrincessType.baroque;

    /// <summary>
    /// Chosen in TryStartTeleportingTutorial. The optional one is None when only two princesses are
    /// available, and then the tutorial ends after the first friend.
    /// </summary>
    [NotData] public PrincessType neededAnimalType, optionalAnimalType;
    private PrincessBehaviour mainTutorialAnimal = null!;
    /// <summary>
    /// Empty until each has been fetched. The third stays empty when there is nobody else to ask
    /// for, which Release allows.
    /// </summary>
    private PrincessBehaviour? secondaryTutorialAnimal, tertiaryTutorialAnimal;

    /// <summary>
    /// True from TryStartTeleportingTutorial until EndTutorial. SecondRoom reads it to hold back
    /// the egg rewards, the welcome and the tools.
    /// </summary>
    public bool IsRunning { get; private set; }

    private static RoomBase Room => RoomBase.Instance;
    private static RoomUIManager Ui => RoomBase.Instance.UiManager;
    private static PrincessManager Princesses => RoomBase.Instance.PrincessesManager;
    /// <summary>How far from the middle those who talk stand: in a narrow window they move together.</summary>
    private static float Beside => MathF.Min(BESIDE, Room.CameraMovement.CameraHalfWidth * PrincessManager.SHARE_OF_VIEW);

    /// <summary>
    /// Screen.Resized outlives this component, so OnDisabled must take the handler off again, or it
    /// would go on being called.
    /// </summary>
    public override void OnEnabled() => Screen.Resized += FollowShopButton;
    public override void OnDisabled() => Screen.Resized -= FollowShopButton;

    private void FollowShopButton() => StartRoutine(tutorialShop.FollowShopButton());

    /// <summary>Before the room's princesses come in. It takes two to ask and to be asked for.</summary>
    /// <param name="companion">Whom the player has brought along, or None.</param>
    public void TryStartTeleportingTutorial(float delay, PrincessType companion)
    {
        PrincessBalancer balancer = PrincessBalancer.Instance;
        // Returning here leaves IsRunning false, and the room starts as on an ordinary visit.
        if (PlayerDataManager.Instance.CompletedTeleportingTutorial || balancer.AvailablePrincesses.Count < 2) return;
        IsRunning = true;
        PlayerDataManager.Instance.BegunTeleportingTutorial = true;
        // Leaves the room to the one who asks. The others come back in SpawnRemainingAnimals.
        balancer.ClearPrincessesInRoom();
        if (companion != PrincessType.None) defaultTutorialAnimalType = companion;
        else
        {
            // The preset princess may not be available to this player; then the first one who is
            // takes her part. The list has at least two entries here.
            if (!balancer.AvailablePrincesses.Contains(defaultTutorialAnimalType)) defaultTutorialAnimalType = balancer.AvailablePrincesses[0];
            PrincessManager.Wake(defaultTutorialAnimalType);
        }
        balancer.TryToAddToRoomPrincesses(defaultTutorialAnimalType);
        // Saved before the room loads her, so that she appears left of the middle and leaves it
        // free for whoever comes down.
        PrincessDataManager.Instance.SavePrincessPosition(defaultTutorialAnimalType, RoomBase.OnFloor(-Beside, DEPTH));
        // Whoever asks must be settled by now, because FindFriend passes her over. The second
        // search also passes over the first friend.
        neededAnimalType = FindFriend(PrincessType.None);
        optionalAnimalType = FindFriend(neededAnimalType);

        tutorialShop.Initialize(neededAnimalType, optionalAnimalType);
        // For the time of the tutorial the button opens the small shop instead of the usual one.
        // EndTutorial puts the usual one back.
        Ui.OnShopButtonClick.RemoveAll();
        Ui.OnShopButtonClick.Add(tutorialShop.ShowShop);
        Ui.OnShopButtonClick.Add(tutorialShop.HideShopHint);
        Ui.ToggleAllButtons(false);
        Ui.CoinsBar.Object.Active = false;
        Room.SetCameraX(0, clamp: true);
        Room.CameraMovement.AllowMovement = false;
        StartRoutine(WaitForFirstAnimal(delay));
    }

    /// <summary>Nobody eats or conjures meanwhile.</summary>
    public void HideTools()
    {
        if (Ui.FoodItemsManager is not { } tools) return;
        foreach (ItemType tool in (ReadOnlySpan<ItemType>)[ItemType.FoodBox, ItemType.Drink, ItemType.Wand]) tools.HideItem(tool);
        Princesses.ToggleEggPrincesses(false);
    }

    /// <summary>
    /// Takes the lowest enum value that is left, so the order of the list does not matter. If the
    /// values are 7, 3 and 5 and 3 asks, the first call gives 5 and the second 7. With only 3 and 5
    /// the second call gives None, and nobody is woken.
    /// </summary>
    private PrincessType FindFriend(PrincessType another)
    {
        PrincessType friend = PrincessType.None;
        foreach (PrincessType princess in PrincessBalancer.Instance.AvailablePrincesses)
            if (princess != defaultTutorialAnimalType && princess != another && (friend == PrincessType.None || princess < friend)) friend = princess;
        if (friend != PrincessType.None) PrincessManager.Wake(friend);
        return friend;
    }

    // ---- what happens

    private IEnumerator<Wait> WaitForFirstAnimal(float delay)
    {
        // The room loads its princesses only after the tutorial has been started, so she is not
        // there yet.
        yield return Wait.Until(() => Princesses.FindPrincessByType(defaultTutorialAnimalType).IsAlive);
        mainTutorialAnimal = Princesses.FindPrincessByType(defaultTutorialAnimalType)!;
        yield return Wait.Seconds(delay);
        Hold(mainTutorialAnimal);
        yield return Wait.Seconds(1.5f);
        AskForAnimal(neededAnimalType);
        yield return Wait.Seconds(0.5f);
        OfferInShop(neededAnimalType);
        StartRoutine(WaitForSecondAnimal());
    }

    private void AskForAnimal(PrincessType type)
    {
        PrincessAnimationsData moves = mainTutorialAnimal.AnimationsData;
        SoundController.Instance.OrNone?.PlayPrincessSound(PrincessSounds.PrincessConversation, _customClipDuration: ASKING_TIME);
        mainTutorialAnimal.PlayAnimation(moves.Talk, loop: false);
        mainTutorialAnimal.skeletonAnimation.Tracks.Queue(moves.Talk.Ind, null); // then her mouth is free for her moods
        mainTutorialAnimal.Loop(moves.Sad);
        // The long time is only an upper limit: Welcome hides the bubble once the friend has come
        // down.
        mainTutorialAnimal.mindBubble.ShowPrincessIcon(type, BUBBLE_TIME);
    }

    private void OfferInShop(PrincessType type)
    {
        // Must be set before the shop can be opened, since ShowShop reads it to decide which
        // button may be pressed.
        tutorialShop.SetAvailablePrincess(type);
        Ui.ToggleShopButton(true);
        shopNotification.Hide(instant: true);
        tutorialShop.ShowShopHint();
    }

    private IEnumerator<Wait> WaitForSecondAnimal()
    {
        // Goes on only when the friend is in the room and held, so the search on the next line
        // finds her.
        yield return Wait.For(Welcome(neededAnimalType));
        PrincessBehaviour friend = secondaryTutorialAnimal = Princesses.FindPrincessByType(neededAnimalType)!;
        Rejoice(friend);
        Rejoice(mainTutorialAnimal);
        yield return Wait.Seconds(1);
        yield return Wait.For(StepAside(friend));
        friend.PlayAnimation(friend.AnimationsData.Happy, loop: false);
        PrincessSounds.AnimalHappy.PlayAt(friend.Position.X);
        friend.AddToPlaySequence(friend.AnimationsData.Neutral, loop: true);
        yield return Wait.Seconds(1);
        // Nobody is left to ask for, so the tutorial ends with two princesses.
        if (optionalAnimalType == PrincessType.None)
        {
            yield return Wait.For(Finish());
            yield break;
        }
        AskForAnimal(optionalAnimalType);
        OfferInShop(optionalAnimalType);
        StartRoutine(WaitForThirdAnimal());
    }

    private IEnumerator<Wait> WaitForThirdAnimal()
    {
        yield return Wait.For(Welcome(optionalAnimalType));
        PrincessBehaviour friend = tertiaryTutorialAnimal = Princesses.FindPrincessByType(optionalAnimalType)!;
        Rejoice(friend);
        Rejoice(mainTutorialAnimal);
        // She is set by now: WaitForSecondAnimal stores her before it starts this routine.
        secondaryTutorialAnimal!.Loop(secondaryTutorialAnimal.AnimationsData.Surprise);
        SoundController.Instance.OrNone?.PlayPrincessSound(PrincessSounds.AnimalPickup, 1, true, secondaryTutorialAnimal.Position.X, 0.5f);
        yield return Wait.Seconds(1.5f);
        yield return Wait.For(Finish());
    }

    /// <summary>She has been fetched, and has come down.</summary>
    private IEnumerator<Wait> Welcome(PrincessType type)
    {
        yield return Wait.Until(() => Princesses.FindPrincessByType(type).IsAlive);
        // The shop stays out of reach until OfferInShop names the next one.
        Ui.ToggleShopButton(false);
        tutorialShop.HideShopHint();
        PrincessBehaviour friend = Princesses.FindPrincessByType(type)!;
        // Off while she falls. Hold leaves it off, and Release turns it on again at the end.
        friend.collideableCollider.Enabled = false;
        float latest = Clock.GameTime + FALL_TIME;
        // The && binds first: either she is on the floor and no longer teleported, or FALL_TIME is
        // over. The time limit keeps the tutorial from hanging if she never lands properly.
        yield return Wait.Until(() => friend.IsGrounded && friend.State != CreatureState.Teleported || Clock.GameTime > latest);
        Hold(friend);
        mainTutorialAnimal.mindBubble.Hide();
    }

    private static void Rejoice(PrincessBehaviour princess)
    {
        princess.Loop(princess.AnimationsData.Happy);
        PrincessSounds.AnimalHappy.PlayAt(princess.Position.X);
    }

    /// <summary>The next one comes down in the middle.</summary>
    private static IEnumerator<Wait> StepAside(PrincessBehaviour princess)
    {
        // Only gives the direction for the animation: from x = 0 in a wide window it is 2.2 to the
        // right. The tween below does the moving, since Hold has switched off her own behaviour.
        princess.PlayWalkingAnimation(new Vector2(Beside - princess.Position.X, 0));
        yield return Wait.For(Tween.Position(princess.Transform, RoomBase.OnFloor(Beside, DEPTH), STEP_ASIDE_TIME));
        princess.Loop(princess.AnimationsData.Idle);
    }

    private IEnumerator<Wait> Finish()
    {
        SpawnRemainingAnimals();
        GiveNewPlumkin();
        yield return Wait.Seconds(1);
        Room.CameraMovement.ResetZoom(ZOOM_TIME);
        // Waits as long as the zoom takes, so the player gets the camera back only after it has
        // come to rest.
        yield return Wait.Seconds(ZOOM_TIME);
        EndTutorial();
    }

    private static void SpawnRemainingAnimals()
    {
        PrincessBalancer balancer = PrincessBalancer.Instance;
        // Fills the list that was cleared at the start. The skins are prepared from this list
        // before anybody on it is spawned.
        balancer.SetPrincessesInRoom();
        ClothSkinsManager.Instance.InitializePrincessesItemSkins(balancer.PrincessesInRoom);
        MakeUpSkinsManager.Instance.InitializePrincessesItemSkins(balancer.PrincessesInRoom);
        balancer.SpawnRoomPrincesses();
    }

    private void GiveNewPlumkin()
    {
        // Whoever already has her gets no second one. The camera does not follow her, as Finish is
        // about to reset the zoom.
        if (!PrincessDataManager.Instance.PrincessExists(spawnedTypeAtFinish)) Princesses.SpawnNewPrincess(spawnedTypeAtFinish, specialSpawn: true, CameraMoveTypesOnSpawn.None);
    }

    private void EndTutorial()
    {
        Release(mainTutorialAnimal);
        Release(secondaryTutorialAnimal);
        Release(tertiaryTutorialAnimal);
        IsRunning = false;
        // Set only at the very end. A player who leaves earlier goes through the tutorial from the
        // beginning on the next visit.
        PlayerDataManager.Instance.CompletedTeleportingTutorial = true;
        Room.TryActivateFoodUI();
        Ui.FoodItemsManager.OrNone?.ActivateFoodBoxUIElements(force: true);
        Ui.ToggleAllButtons(true);
        Ui.CoinsBar.Object.Active = true;
        Room.CameraMovement.AllowMovement = true;
        Princesses.ToggleEggPrincesses(true);
        // Takes off the tutorial's handlers first, so that one press does not open both shops. A
        // room without a shop is left with none.
        Ui.OnShopButtonClick.RemoveAll();
        if (Room.shopController.OrNone is { } shop) Ui.OnShopButtonClick.Add(shop.ShowShop);
    }

    /// <summary>She stands there and does what she is told.</summary>
    private static void Hold(PrincessBehaviour princess)
    {
        princess.SetState(CreatureState.Waiting);
        princess.Enabled = princess.collideableCollider.Enabled = false;
        // Her speed is cleared and her body made kinematic, so neither the rest of her fall nor
        // gravity moves her while the tutorial does.
        princess.rigidBody.Velocity = default;
        princess.rigidBody.isKinematic = true;
        princess.ResetTrack(AnimationTrack.Movement);
        princess.ResetTrack(AnimationTrack.Emotion);
        princess.Loop(princess.AnimationsData.Idle);
        princess.Loop(princess.AnimationsData.Neutral);
    }

    private static void Release(PrincessBehaviour? princess)
    {
        // Also covers the third princess when only two took part.
        if (!princess.IsAlive) return;
        // Undoes what Hold has switched off. The walking state comes last, when her body and
        // collider work again.
        princess.Enabled = princess.collideableCollider.Enabled = true;
        princess.rigidBody.isKinematic = false;
        princess.SetWalkState();
    }
}
