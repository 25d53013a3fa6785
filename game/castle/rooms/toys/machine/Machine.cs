/// <summary>What the machine says of the pair in its pods.</summary>
public enum MachineResults { Waiting = 0, Correct = 1, Wrong = 2 }

/// <summary>Two princesses who go together bring the egg of a third, whom no money can buy.</summary>
public sealed class Machine : MachineToy
{
    public enum PodType { Left = 0, Right = 1 }

    private const float MATCHING_TIME = 2, COOLDOWN_TIME = 2;
    /// <summary>By then both have hopped out, and the player can turn to the egg.</summary>
    private const float SHOW_EGG_DELAY = 3.2f;
    private const float HOP_TIME = 1, HOP_WIDTH = 2, FRONT = -3;

    public SkeletonRenderer machineSpineObj = null!;
    public PopupMatchingHint matchingHint = null!;
    public MatchingSchemeData matchingSchemeData = null!;
    public MachinePod pod1 = null!, pod2 = null!;
    public List<HoverFeedback> allHoverFeedbacks = [];
    public SpineAni machineIdle = null!, machineCorrect = null!, machineWrong = null!, machineProcessing = null!;

    private SpineAnimationsController animator = null!;
    private PrincessType matchingResult;
    private MachineResults result;
    private float workingTimer, cooldownTimer;
    private bool matchingInProgress;

    /// <summary>Those of its pods: the nearer free one takes her.</summary>
    public IReadOnlyList<HoverFeedback> AllHoverFeedbacks => allHoverFeedbacks;
    /// <summary>The machine's own one is for fingers.</summary>
    public override IEnumerable<HoverFeedback> Highlights => AllHoverFeedbacks;
    public PopupMatchingHint MatchingHint => matchingHint;
    public MachineResults Result => result;
    public override bool MatchingInProgress => matchingInProgress;
    public override bool PrincessCanBeTeleportedOut => !matchingInProgress;
    public bool AreBothPodsEquipped => pod1.Princess.IsAlive && pod2.Princess.IsAlive;
    public bool IsOnePodEquipped => pod1.Princess.IsAlive || pod2.Princess.IsAlive;
    public override bool GivesWay => !IsOnePodEquipped;

    private static PrincessDataManager Household => PrincessDataManager.Instance;

    public override void Init()
    {
        base.Init();
        animator = new SpineAnimationsController(machineSpineObj.Skeleton);
        animator.Loop(machineIdle);
        // Nobody sits in it yet: a matching that was cut short can be started again.
        if (PlayerDataManager.Instance.MatchingMachineActive) PlayerDataManager.Instance.MatchingMachineActive = false;
    }

    public void SetMachineIdleAnim() => animator.Loop(machineIdle);

    /// <summary>There is somebody new: perhaps she is the one who was missing.</summary>
    public void Reconsider()
    {
        if (matchingInProgress) return;
        if (!IsOnePodEquipped) SetMachineIdleAnim();
        matchingHint.TryShowHint();
    }

    // ---- getting in

    public override void TryPutPrincessInPod(PrincessBehaviour princess, MachinePod pod)
    {
        if (!pod.Princess.IsAlive && !matchingInProgress) PutPrincessInPod(princess, pod);
    }

    private void PutPrincessInPod(PrincessBehaviour princess, MachinePod pod)
    {
        pod.Princess = princess;
        princess.PutInsidePod(pod);
        pod.boxCol.Enabled = false;
        PrincessSounds.AnimalDrop.PlayAt(Position.X);
        if (AreBothPodsEquipped) DisplayResult();
        else matchingHint.TryShowHintWithPrincess(princess.PrincessType);
    }

    private void DisplayResult()
    {
        matchingResult = matchingSchemeData.TryMatch(pod1.Princess!.PrincessType, pod2.Princess!.PrincessType);
        if (matchingResult != PrincessType.None && !Household.PrincessExists(matchingResult)) SetResultCorrect();
        else SetResultWrong();
    }

    private void SetResultCorrect()
    {
        result = MachineResults.Correct;
        animator.Loop(machineCorrect);
        matchingHint.Hide(); // it lies before their faces
        Answer(static all => all.WandPulse, static all => all.Happy);
        MainRoomToysSounds.MatchMachine_Correct.Play();
    }

    private void SetResultWrong()
    {
        result = MachineResults.Wrong;
        animator.Loop(machineWrong);
        Answer(static all => all.WandFailed, static all => all.Sad);
        MainRoomToysSounds.MatchMachine_Wrong.Play();
        if (matchingHint is { CurrentlyShownHint: not null, PopupType: PopupType.OptionalHint }) matchingHint.TryShowHint();
    }

    /// <summary>Both turn to each other and show what they think of it.</summary>
    private void Answer(Func<PrincessAnimationsData, PrincessDirectionalAnimationData> wand, Func<PrincessAnimationsData, SpineAni> mood)
    {
        foreach (MachinePod pod in (ReadOnlySpan<MachinePod>)[pod1, pod2])
        {
            PrincessBehaviour princess = pod.Princess!;
            princess.Loop(wand(princess.AnimationsData).GetDirectionAnimation(Inwards(pod)));
            princess.Loop(mood(princess.AnimationsData));
        }
    }

    private static Direction Inwards(MachinePod pod) => pod.direction == Direction.Right ? Direction.Left : Direction.Right;

    // ---- what the bubble offers

    public void FirstPrincessClick() => HandleClickedHint(matchingHint.CurrentlyShownHint?.Type1, PodType.Left);
    public void SecondPrincessClick() => HandleClickedHint(matchingHint.CurrentlyShownHint?.Type2, PodType.Right);

    /// <summary>Whoever is tapped in the bubble comes into the machine, from wherever she is and whatever she does, unless she is here already or still to come.</summary>
    private void HandleClickedHint(PrincessType? shown, PodType podType)
    {
        if (shown is { } type && !TryCall(type, podType)) UISounds.NotEnough.Play();
    }

    private bool TryCall(PrincessType type, PodType podType)
    {
        if (matchingInProgress || !Household.PrincessExistsAndIsUnlocked(type)) return false;
        PrincessManager everybody = RoomBase.Instance.PrincessesManager;
        if (everybody.FindPrincessByType(type) is { State: CreatureState.InPod } || !everybody.CallAway(type)) return false;
        if (!everybody.FindPrincessByType(type).IsAlive) everybody.MovePrincessOnScreen(type, playParticles: false);
        return everybody.FindPrincessByType(type) is { } princess && PlacePrincessIntoPod(princess, podType);
    }

    private bool PlacePrincessIntoPod(PrincessBehaviour princess, PodType podType)
    {
        (MachinePod pod, MachinePod other) = podType == PodType.Left ? (pod1, pod2) : (pod2, pod1);
        if (pod.Princess.IsAlive) pod = other;
        if (pod.Princess.IsAlive && !MakeRoom(out pod)) return false;
        PutPrincessInPod(princess, pod);
        RoomBase.Instance.SpawnStarParticles(princess.Position);
        return true;
    }

    /// <summary>Both pods are taken: who does not belong to the pair in the bubble hops out, or it could not be followed.</summary>
    private bool MakeRoom(out MachinePod pod)
    {
        PrincessCombination shown = matchingHint.CurrentlyShownHint!;
        pod = pod1.Princess!.PrincessType == shown.Type1 || pod1.Princess.PrincessType == shown.Type2 ? pod2 : pod1;
        PrincessBehaviour other = pod.Princess!;
        if (other.PrincessType == shown.Type1 || other.PrincessType == shown.Type2) return false;
        pod.Princess = null;
        result = MachineResults.Waiting;
        SetMachineIdleAnim();
        StartRoutine(HopOut(other, pod));
        return true;
    }

    // ---- working

    /// <summary>The button was pressed. If there is nothing to do, the bubble tells what would be.</summary>
    public void BeginMatching()
    {
        if (matchingInProgress) return;
        if (result != MachineResults.Correct || !AreBothPodsEquipped)
        {
            matchingHint.EndCoolDown();
            matchingHint.TryShowHint();
            return;
        }
        (matchingInProgress, result, workingTimer) = (true, MachineResults.Waiting, 0);
        animator.Loop(machineProcessing);
        PlayerDataManager player = PlayerDataManager.Instance;
        player.MatchingMachineActive = true;
        player.SetMatchingPrincessType(1, pod1.Princess!.PrincessType);
        player.SetMatchingPrincessType(2, pod2.Princess!.PrincessType);
        matchingHint.Hide();
        TellShop(isPurchased: true);
        MainRoomToysSounds.MatchMachine_Active.Play();
    }

    private void TellShop(bool isPurchased)
    {
        if (RoomBase.Instance.shopController.OrNone is not { } shop) return;
        shop.UpdateShopPrincess(matchingResult, isPurchased);
        if (pod1.Princess.IsAlive) shop.UpdatePrincessTeleportStatus(pod1.Princess.PrincessType);
        if (pod2.Princess.IsAlive) shop.UpdatePrincessTeleportStatus(pod2.Princess.PrincessType);
    }

    public override void OnFrame()
    {
        CheckForTouchEnd();
        cooldownTimer -= Clock.FrameTime;
        if (!AreBothPodsEquipped) return;
        if (result == MachineResults.Correct && Household.PrincessExists(matchingResult)) SetResultWrong(); // she has come another way
        if (!matchingInProgress) return;
        workingTimer += Clock.FrameTime;
        if (workingTimer >= MATCHING_TIME && cooldownTimer <= 0) FinishMatchingSequence();
    }

    private void FinishMatchingSequence()
    {
        matchingInProgress = false;
        PlayerDataManager.Instance.MatchingMachineActive = false;
        if (Household.PrincessExists(matchingResult)) // she came another way while the machine worked, and there is only one of her
        {
            SetResultWrong();
            return;
        }
        cooldownTimer = COOLDOWN_TIME;
        SetMachineIdleAnim();
        matchingHint.BeginCoolDown();
        foreach (MachinePod pod in (ReadOnlySpan<MachinePod>)[pod1, pod2])
        {
            StartRoutine(RemovePrincessRoutine(pod.Princess!, pod));
            pod.Princess = null;
        }
        AnimalBabyBehaviour egg = RoomBase.Instance.PrincessesManager.SpawnMatchedPrincess(matchingResult);
        PlayerDataManager.Instance.MatchingCount++;
        StartRoutine(ShowEgg(egg));
    }

    /// <summary>Turns to the egg, unless the player is busy with something else by then.</summary>
    private static IEnumerator<Wait> ShowEgg(AnimalBabyBehaviour egg)
    {
        yield return Wait.Seconds(SHOW_EGG_DELAY);
        RoomBase room = RoomBase.Instance;
        if (!egg.IsAlive || !RoomBase.IsWatched) yield break;
        room.CameraMovement.MoveCameraTo(egg.Position.X, () =>
        {
            if (egg.IsAlive) room.SpawnStarParticles(egg.eggCenterTransform.WorldPosition);
        });
    }

    // ---- getting out

    /// <summary>She puts her wand away, is glad, and hops out to the front. Whoever takes her meanwhile has her.</summary>
    private static IEnumerator<Wait> RemovePrincessRoutine(PrincessBehaviour princess, MachinePod pod)
    {
        PrincessAnimationsData all = princess.AnimationsData;
        princess.PlayAnimation(all.WandPutBack.GetDirectionAnimation(Inwards(pod)), loop: false);
        princess.Loop(Chance.Pick(princess.animList.ActionClickEmotions));
        yield return Wait.Seconds(Chance.Range(0.75f, 1.25f));
        if (IsStillIn(princess, pod)) yield return Wait.For(HopOut(princess, pod));
    }

    private static IEnumerator<Wait> HopOut(PrincessBehaviour princess, MachinePod pod)
    {
        PrincessAnimationsData all = princess.AnimationsData;
        yield return Wait.For(princess.PlayAnimation(all.Squat, loop: false));
        if (!IsStillIn(princess, pod)) yield break;
        princess.Loop(all.InTheAir);
        princess.PlayLeap();
        princess.SetSortingGroup(true);
        Vector3 start = princess.Position, end = start;
        end.X += Chance.Range(-HOP_WIDTH, HOP_WIDTH);
        end.Z = Math.Clamp(start.Z + FRONT / 2, FRONT, 0);
        end = RoomBase.OnFloor(end);
        for (float time = 0; time < HOP_TIME;)
        {
            yield return Wait.NextFrame;
            if (!IsStillIn(princess, pod)) yield break;
            time = MathF.Min(time + Clock.FrameTime, HOP_TIME);
            princess.Position = MathHelper.Parabola(start, end, 1, time);
        }
        princess.PlayLanding();
        princess.RemovedFromPod();
    }

    private static bool IsStillIn(PrincessBehaviour princess, MachinePod pod) =>
        princess is { IsDestroyed: false, State: CreatureState.InPod } && ReferenceEquals(princess.MachinePod, pod);

    public override void TryForceRemove(PrincessBehaviour princess) => princess.RemovedFromPod();

    public override void ResetMachineOnPrincessDraggedOut(MachinePod pod)
    {
        pod.Princess = null;
        result = MachineResults.Waiting;
        SetMachineIdleAnim();
        PrincessBehaviour? left = pod1.Princess.OrNone ?? pod2.Princess.OrNone;
        if (!left.IsAlive) return;
        left.ResetTrack(AnimationTrack.Emotion);
        left.Loop(left.AnimationsData.WandIle.GetDirectionAnimation(Inwards(left.MachinePod!)));
        matchingHint.TryShowHintWithPrincess(left.PrincessType);
    }

    /// <summary>A tap opens the chart of all that can be made.</summary>
    public override void OnTouchEnd(bool force)
    {
        base.OnTouchEnd(force);
        if (!force && !matchingInProgress) RoomBase.Instance.PopupsManager.ShowPopup(Popups.MatchingScheme);
    }
}
