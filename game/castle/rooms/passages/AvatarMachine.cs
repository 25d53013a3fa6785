/// <summary>
/// Makes a princess of the player's own. Two golden figures keep it shut until those whom they show have grown up. Afterwards she is
/// seen in its light, and goes in to be made anew. Whoever else goes in can only call her.
/// </summary>
public sealed class AvatarMachine : LockedPassage
{
    private const PrincessType FIRST_UNLOCKING_PRINCESS = PrincessType.cleopatra, SECOND_UNLOCKING_PRINCESS = PrincessType.seamaid, PRINCESS_TO_SHOW_MACHINE = PrincessType.baroque;
    private const string MACHINE_SAVED_DATA_KEY = "AvatarMachineFirstTime";
    private const float AFTER_ACTIVATION = 0.5f, JUMP_TIME = 0.3f;
    /// <summary>Whoever stands in the way of somebody with a key is put this far beyond the cleared floor, and from the wall.</summary>
    private const float ASIDE = 5;

    private static readonly CreatureStates moveStates = new(CreatureState.Dizzy, CreatureState.Eating, CreatureState.EatingBottle, CreatureState.GetBackUp, CreatureState.None, CreatureState.PhysicsTakeOver,
        CreatureState.Pooping, CreatureState.Running, CreatureState.ShowAffection, CreatureState.StopForFood, CreatureState.Waiting, CreatureState.Walking, CreatureState.Talking, CreatureState.WaitingForFood);

    public SkeletonRenderer machineSkeletonAnimation = null!, avatarHologramRenderer = null!;
    /// <summary>All that is seen of it.</summary>
    public SceneObject machineParent = null!;
    public SimpleBubble correctPrincessBubble = null!;
    /// <summary>Who belongs here, in the bubble: a picture until the player has made her, and then she herself.</summary>
    public SpriteRenderer avatarPicture = null!;
    public SkeletonRenderer avatarInBubble = null!;
    /// <summary>Where stars fly when it jumps.</summary>
    public Transform particleSpawnPos = null!;
    /// <summary>To each side of its middle, the floor that somebody with a key needs.</summary>
    public float princessRemovingAreaWidth = 5;
    public ClipReference lockedIdleAnim = null!, lockedClickedAnim = null!, unlockedIdleAnim = null!, unlockingAnim = null!, wrongPrincessInsideAnim = null!, rightPrincessInsideAnim = null!;
    /// <summary>It cannot wait to be tapped for the first time.</summary>
    public List<ClipReference> unlockedJumpingAnims = [];
    /// <summary>Of the two figures: how each opens, and how it stands there afterwards.</summary>
    public List<ClipReference> lockOpening = [], lockOpen = [];

    private Routine? jumping;
    private bool isActivating;
    private int lastRandomAnimIndex = -1, lastRandomAnimRepetition;

    public static bool IsAvatarPrincessUnlocked => PrincessDataManager.Instance.PrincessExists(PrincessType.avatar, PrincessLifeType.Adult);
    public override bool IsFree => !isActivating && base.IsFree;

    protected override Scenes Destination => Scenes.AvatarCustomization;
    protected override float GoToSceneDelay => 1.2f;
    protected override bool SwallowsHer => false;
    private Tracks Tracks => machineSkeletonAnimation.Tracks;

    protected override PrincessType GetKeeper(int which) => which == 0 ? FIRST_UNLOCKING_PRINCESS : SECOND_UNLOCKING_PRINCESS;
    protected override bool MayPass(PrincessType traveller) => traveller == PrincessType.avatar;

    public override void Init()
    {
        base.Init();
        SetUpMachine();
    }

    /// <summary>It stands there once the first princess has grown up.</summary>
    private void SetUpMachine()
    {
        machineParent.Active = PrincessDataManager.Instance.PrincessExistsAndIsUnlocked(PRINCESS_TO_SHOW_MACHINE);
        if (!machineParent.Active) return;
        for (int i = 0; i < lockOpen.Count; i++)
            if (IsLockOpen(i)) Tracks.Loop(lockOpen[i]);
        Rest();
    }

    /// <summary>What it does while nobody is inside.</summary>
    private void Rest()
    {
        jumping?.Stop();
        bool hasAvatar = IsBothLocksUnlocked && IsAvatarPrincessUnlocked;
        avatarHologramRenderer.Object.Active = hasAvatar;
        if (hasAvatar) PrincessLooks.Show(PrincessType.avatar, avatarHologramRenderer);
        if (IsBothLocksUnlocked && !hasAvatar) jumping = StartRoutine(JumpAbout(Chance.Pick(unlockedJumpingAnims)));
        else Tracks.Loop(hasAvatar ? unlockedIdleAnim : lockedIdleAnim);
    }

    private IEnumerator<Wait> JumpAbout(ClipReference jump)
    {
        Tracks.Loop(jump);
        while (true)
        {
            yield return Wait.Seconds(JUMP_TIME);
            if (RoomBase.Instance.ObjIsInCameraArea(Object))
            {
                PlaySound(MainRoomToysSounds.AvatarMachine_UnlockedJump1);
                PlaySound(MainRoomToysSounds.AvatarMachine_UnlockedJumpParticles);
                RoomBase.Instance.StarFXPrefab.Copy(particleSpawnPos.WorldPosition - Vector3.UnitZ, Quaternion.Identity, RoomBase.Instance.GameParent);
            }
            yield return Wait.Seconds(jump.Duration - JUMP_TIME);
        }
    }

    private void PlaySound(MainRoomToysSounds sound) => sound.PlayAt(Position.X);

    // ---- its locks

    /// <summary>She has just grown up: the first of all brings the machine, and two others open it.</summary>
    public void TryUpdateAvatarMachine(PrincessBehaviour princess)
    {
        if (princess.PrincessType == PRINCESS_TO_SHOW_MACHINE) SetUpMachine();
        else LetOpen(princess);
    }

    /// <summary>Whoever strolls about before it goes elsewhere.</summary>
    protected override void MakeWay(PrincessBehaviour keeper)
    {
        RoomBase room = RoomBase.Instance;
        foreach (PrincessBehaviour other in room.PrincessesManager.Princesses)
        {
            if (ReferenceEquals(other, keeper) || !moveStates.Contains(other.State) || MathF.Abs(other.Position.X - Position.X) > princessRemovingAreaWidth) continue;
            float x = Chance.Range(ASIDE - room.RoomWidthLeft, Position.X - princessRemovingAreaWidth - ASIDE);
            room.PrincessesManager.MovePrincessToPos(other, other.Position with { X = x }, playParticles: true, soundsEnabled: false);
        }
    }

    protected override IEnumerator<Wait> OpenLock(int which)
    {
        PlaySound(which == 0 ? MainRoomToysSounds.AvatarMachine_UnlockLock1 : MainRoomToysSounds.AvatarMachine_UnlockLock2);
        Tracks.Play(lockOpening[which]);
        yield return Wait.Seconds(lockOpening[which].Duration); // it stands still while it is out of view
        Tracks.Loop(lockOpen[which]);
    }

    protected override void OnOpened()
    {
        if (IsBothLocksUnlocked && !IsAvatarPrincessUnlocked && RoomBase.IsWatched) StartRoutine(Activate());
        else Rest(); // who sits at the table or in a shop by now is not led away from there
    }

    // ---- taps

    public override void OnTouchEnd(bool force)
    {
        base.OnTouchEnd(force);
        if (force || IsOpening || isActivating) return;
        if (!IsBothLocksUnlocked)
        {
            Tracks.Play(lockedClickedAnim);
            Tracks.ThenLoop(lockedIdleAnim);
            PlaySound(MainRoomToysSounds.AvatarMachine_LockedClick);
        }
        else if (!IsAvatarPrincessUnlocked && IsFree) StartRoutine(Activate());
    }

    /// <summary>She comes to be, and the player goes to make her.</summary>
    private IEnumerator<Wait> Activate()
    {
        isActivating = true;
        jumping?.Stop();
        InputManager.Instance.OrNone?.DropAllDraggingCreatures();
        InputManager.SetRoomInput(false, this);
        PlaySound(MainRoomToysSounds.AvatarMachine_Activate);
        BringAvatar();
        Tracks.Play(unlockingAnim);
        yield return Wait.Seconds(unlockingAnim.Duration);
        Tracks.Loop(unlockedIdleAnim);
        yield return Wait.Seconds(AFTER_ACTIVATION);
        BeginActivity(PrincessType.avatar, ActivityEntryType.FromMainRoom);
        GamesManager.SetGamePlayed(GamesList.AvatarActivity);
        RoomBase.Instance.ToScene(Destination);
    }

    /// <summary>From now on she lives in the castle, whichever way leads to where she is made.</summary>
    public static void BringAvatar()
    {
        if (IsAvatarPrincessUnlocked) return;
        PrincessDataManager.Instance.AddNewPrincessData(PrincessType.avatar, new PrincessData(PrincessManager.GetSpecialSpawnId(PrincessType.avatar), PrincessType.avatar, PrincessLifeType.Adult));
        PrincessBalancer.Instance.AddNewAvailablePrincess(PrincessType.avatar);
        TrackingManager.TrackNewPrincess(PrincessType.avatar, isTrackedAsHatched: false);
        RoomBase.Instance.gamesManager.OrNone?.RefreshUnlockedGameCount();
    }

    // ---- who goes in

    protected override void EndEquip()
    {
        jumping?.Stop();
        avatarHologramRenderer.Object.Active = false;
        base.EndEquip();
        if (!MayPass(princess!.PrincessType)) Refuse(princess);
    }

    protected override void GoThrough(PrincessType traveller)
    {
        SavedDataHelper.SetBool(MACHINE_SAVED_DATA_KEY, true);
        Tracks.Loop(rightPrincessInsideAnim);
        PlaySound(MainRoomToysSounds.AvatarMachine_WithCorrectPrincess);
        princess!.PlayAnimation(princess.AnimationsData.Happy, loop: false);
        PrincessSounds.AnimalHappy.PlayAt(Position.X);
        BeginActivity(traveller, ActivityEntryType.FromMainRoom);
    }

    /// <summary>It is not made for her. She wonders, or is a little sad, but never three times the same.</summary>
    private void Refuse(PrincessBehaviour guest)
    {
        Tracks.Loop(wrongPrincessInsideAnim);
        PlaySound(MainRoomToysSounds.AvatarMachine_WithIncorrectPrincess);
        int reaction = Chance.Range(0, 2);
        if (reaction != lastRandomAnimIndex) lastRandomAnimRepetition = 0;
        else if (++lastRandomAnimRepetition >= 2) reaction = 1 - reaction;
        lastRandomAnimIndex = reaction;
        PrincessAnimationsData clips = guest.AnimationsData;
        guest.PlayAnimation(reaction == 1 ? clips.Idle5 : clips.Idle4, loop: false);
        guest.PlayAnimation(reaction == 1 ? clips.Sad : clips.Surprise, loop: false);
        guest.AddToPlaySequence(clips.Idle3, loop: true);
        (reaction == 1 ? PrincessSounds.AnimalSad : PrincessSounds.AnimalSurprise).PlayAt(Position.X);
        bool isMade = IsAvatarPrincessUnlocked;
        (avatarPicture.Object.Active, avatarInBubble.Object.Active) = (!isMade, isMade);
        if (isMade) PrincessLooks.Show(PrincessType.avatar, avatarInBubble);
        correctPrincessBubble.ShowBubble(clickablePopUp: isMade);
    }

    protected override void EndRemove()
    {
        base.EndRemove();
        correctPrincessBubble.HideBubble();
        if (Object.ActiveInHierarchy) Rest(); // or else the room is being left
    }

    /// <summary>The bubble was tapped: she for whom the machine is made comes to it.</summary>
    public void TryTeleportAvatarPrincess()
    {
        RoomBase room = RoomBase.Instance;
        if (!room.PrincessesManager.CallAway(PrincessType.avatar) || !room.PrincessesManager.MovePrincessOnScreen(PrincessType.avatar, playParticles: true)) return;
        TrackingManager.instance.OrNone?.TrackTeleportUsage(room.roomID);
        room.PopupsManager.CloseActivePopup();
    }
}
