/*
 * Plays the main room through GamePlay and checks the matching machine: which princesses its pods
 * take, when a pair is accepted, how the egg comes, and how the chart and the hint bubble behave.
 * Start opens the scene and must run before anything reads RoomBase.Instance or the data managers,
 * since the tests share their state with the running game through these. A test then either moves
 * fingers with Drag, Tap and Press or calls the machine directly, lets game time pass with Wait,
 * and compares pods, Result and saved counters. Several values are compared as one tuple, so a
 * failure shows them together.
 */
namespace Tests;

public sealed class MachineTests
{
    /// <summary>
    /// Puts the two princesses of a valid pair five units to either side of the machine, so that
    /// neither starts in a pod. The caller owns the returned play and has to dispose of it, which
    /// the tests do with using.
    /// </summary>
    private static GamePlay Start(out Machine machine, out PrincessBehaviour baroque, out PrincessBehaviour forest, (int Width, int Height)? size = null)
    {
        GamePlay play = GamePlay.Start("MainRoom", size: size);
        play.Do("toys 0");
        play.Do("household 6");
        play.Wait(0.2f);
        machine = play.Find<Machine>();
        // The tests drag and tap things where they stand on the screen, so the machine has to be
        // in view first.
        RoomBase.Instance.SetCameraX(machine.Position.X, clamp: true);
        baroque = Call(PrincessType.baroque, machine.Position.X - 5);
        forest = Call(PrincessType.forest, machine.Position.X + 5);
        return play;
    }

    /// <summary>
    /// Takes a princess who is already in the room off her toy before moving her, so that she
    /// starts on the floor, free and Waiting. The type must be one that is spawned here, as a
    /// missing one is not handled.
    /// </summary>
    private static PrincessBehaviour Call(PrincessType type, float x)
    {
        PrincessBehaviour princess = RoomBase.Instance.PrincessesManager.FindPrincessByType(type)!;
        princess.toy.OrNone?.TryForceRemove();
        princess.Position = RoomBase.OnFloor(x, -3);
        princess.SetState(CreatureState.Waiting);
        return princess;
    }

    private static int CountEggs(PrincessType type) => RoomBase.Instance.PrincessesManager.EggPrincesses.Count(egg => egg.princessType == type);

    /// <summary>
    /// The two rows swap the pods, because the pair has to be accepted whichever of them sits in
    /// which.
    /// </summary>
    [Theory]
    [InlineData("pod1_snap", "pod2_snap")]
    [InlineData("pod2_snap", "pod1_snap")]
    public void Two_who_go_together_bring_an_egg_when_the_button_is_pressed(string hers, string others)
    {
        using GamePlay play = Start(out Machine machine, out PrincessBehaviour baroque, out PrincessBehaviour forest);
        play.Drag("princess_baroque", hers);
        play.Drag("princess_forest", others);
        Assert.Equal((CreatureState.InPod, CreatureState.InPod, MachineResults.Correct), (baroque.State, forest.State, machine.Result));

        // Read before the start, so that id + 1 further down proves that the egg used up exactly
        // one new id.
        int id = PlayerDataManager.Instance.GlobalPrincessId;
        play.Tap("MatchingMachine/Start");
        play.Press("princess_baroque"); // nobody gets out while it works
        // The work has to be still going on after 1.7 seconds and done 0.4 seconds later, so these
        // two waits enclose its end at roughly two seconds. A change of the working time has to
        // keep within them or move them.
        play.Wait(1.7f);
        play.Release();
        Assert.Equal((CreatureState.InPod, true, 0), (baroque.State, PlayerDataManager.Instance.MatchingMachineActive, CountEggs(PrincessType.flower)));
        play.Wait(0.4f);
        Assert.Equal((1, 1, false, id + 1), (CountEggs(PrincessType.flower), PlayerDataManager.Instance.MatchingCount, PlayerDataManager.Instance.MatchingMachineActive, PlayerDataManager.Instance.GlobalPrincessId));
        play.Wait(4);
        Assert.DoesNotContain(CreatureState.InPod, new[] { baroque.State, forest.State });
        // Getting out also has to undo what sitting in a pod does to the colliders: hers is solid
        // again and both pods can be hit.
        Assert.True(!baroque.sphereCollider.isTrigger && machine.pod1.boxCol.Enabled && machine.pod2.boxCol.Enabled);
    }

    [Fact]
    public void Whoever_is_let_go_anywhere_on_the_machine_gets_into_the_nearer_free_pod()
    {
        using GamePlay play = Start(out Machine machine, out PrincessBehaviour baroque, out PrincessBehaviour forest);
        ScaleByZ size = play.Find<ScaleByZ>("MatchingMachine/Body");
        // Kept to show at the end that the machine does not swell for somebody it has no pod for.
        float atRest = size.scaleMultiplier;
        play.Drag("princess_baroque", "MatchingMachine/Start");
        Assert.Equal(CreatureState.InPod, baroque.State);
        // Aims at the place whose number is that of the pod baroque already sits in, so forest can
        // only get in by being passed on to the other one.
        play.Drag("princess_forest", ReferenceEquals(machine.pod1.Princess, baroque) ? "Place1/Her" : "Place2/Her");
        Assert.Equal(CreatureState.InPod, forest.State);

        PrincessBehaviour third = Call(PrincessType.ancient_greek, machine.Position.X - 5);
        play.Wait(1);
        // She is pressed and moved but not released, so with both pods full she must still be
        // Dragging after half a second over the machine.
        play.Press("princess_ancient_greek");
        play.MoveTo("MatchingMachine/Start", 0.3f);
        play.Wait(0.5f);
        Assert.Equal((CreatureState.Dragging, atRest), (third.State, size.scaleMultiplier));
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(400, 860)]
    public void A_wide_machine_is_shown_as_long_as_any_of_it_is_in_view(int width, int height)
    {
        const float HALF_WIDTH = 3.5f;
        using GamePlay play = Start(out Machine machine, out _, out _, (width, height));
        // At this distance the edge of the machine just touches the edge of the view. If the
        // camera saw 9 units to each side, reach would be 12.5, and a check by the middle of the
        // machine alone would hide it too early.
        float reach = RoomBase.Instance.CameraMovement.CameraHalfWidth + HALF_WIDTH;
        foreach (float way in (float[])[-reach, 0, reach])
        {
            RoomBase.Instance.SetCameraX(machine.Position.X + way, clamp: false);
            play.Step(2);
            // The offset stands on both sides only so that a failure tells which of the three
            // positions it was.
            Assert.Equal((way, true), (way, machine.machineSpineObj.Enabled));
        }
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    [InlineData(600, 1000)]
    public void The_chart_closes_by_its_cross_a_tap_beside_it_and_the_back_key(int width, int height)
    {
        using GamePlay play = Start(out _, out _, out _, (width, height));
        play.Wait(0.3f);
        // The same chart is opened again for each way, so a way that closed it but left the room
        // blocked would also spoil the next round. The point 3 3 is in the corner of the window,
        // beside the chart.
        foreach (string way in (string[])["tap MatchingScheme/Chart/CloseButton", "tap 3 3", "back"])
        {
            play.Tap("MatchingMachine/Body");
            play.Wait(0.5f);
            PopupMatchingScheme chart = play.Find<PopupMatchingScheme>();
            play.Do(way);
            play.Wait(0.5f);
            Assert.Equal((way, false, false), (way, chart.IsOpen, RoomBase.Instance.PopupsManager.IsBlocking));
        }
    }

    [Fact]
    public void A_pair_that_brings_nobody_new_is_refused_and_can_be_changed()
    {
        using GamePlay play = Start(out Machine machine, out PrincessBehaviour baroque, out PrincessBehaviour forest);
        PrincessBehaviour greek = Call(PrincessType.ancient_greek, machine.Position.X);
        machine.TryPutPrincessInPod(baroque, machine.pod1);
        machine.TryPutPrincessInPod(greek, machine.pod2);
        machine.TryPutPrincessInPod(forest, machine.pod2);
        Assert.Equal((MachineResults.Wrong, CreatureState.Waiting), (machine.Result, forest.State)); // the one they would bring lives here, and the pod is taken
        // Pressing start with a pair that is Wrong must not set the machine to work, even though
        // both pods are full.
        machine.BeginMatching();
        Assert.False(machine.MatchingInProgress);

        // Dragging her out onto forest, who stands on the floor, empties the second pod, and
        // Result goes back from Wrong to Waiting until somebody else gets in.
        play.Drag("princess_ancient_greek", "princess_forest");
        Assert.Equal((MachineResults.Waiting, false), (machine.Result, machine.AreBothPodsEquipped));
        machine.TryPutPrincessInPod(forest, machine.pod2);
        Assert.Equal(MachineResults.Correct, machine.Result);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_came_another_way_meanwhile_keeps_her_place(bool isWorking)
    {
        using GamePlay play = Start(out Machine machine, out PrincessBehaviour baroque, out PrincessBehaviour forest);
        machine.TryPutPrincessInPod(baroque, machine.pod1);
        machine.TryPutPrincessInPod(forest, machine.pod2);
        // The rows cover both moments: the flower arrives while the pair only sits there, or after
        // the work has begun. Either way the machine has to judge the pair anew and give up the
        // egg.
        if (isWorking) machine.BeginMatching();
        PrincessData flower = new(999, PrincessType.flower, PrincessLifeType.Adult);
        PrincessDataManager.Instance.AddNewPrincessData(PrincessType.flower, flower);
        // Longer than the work takes, so an egg that was not called off would have been counted by
        // now.
        play.Wait(2.5f);
        Assert.Equal((MachineResults.Wrong, false, 0), (machine.Result, machine.MatchingInProgress, CountEggs(PrincessType.flower)));
        // Compares the object itself, since a replacement with the same type would mean that the
        // one who came first was overwritten.
        Assert.Same(flower, PrincessDataManager.Instance.GetPrincessData(PrincessType.flower));
        Assert.True(baroque.CanBeTeleported);
    }

    [Fact]
    public void A_tap_in_the_bubble_calls_her_into_the_machine()
    {
        using GamePlay play = Start(out Machine machine, out PrincessBehaviour baroque, out PrincessBehaviour forest);
        machine.FirstPrincessClick();
        // A second tap on the one who is already inside must neither put her out nor move her to
        // the other pod.
        machine.FirstPrincessClick();
        machine.SecondPrincessClick();
        Assert.Equal((baroque, forest, MachineResults.Correct), (machine.pod1.Princess, machine.pod2.Princess, machine.Result));
    }

    [Fact]
    public void Whoever_is_tapped_in_the_bubble_comes_whatever_she_does()
    {
        using GamePlay play = Start(out Machine machine, out PrincessBehaviour baroque, out PrincessBehaviour forest);
        play.Do("toys 99");
        PrincessManager everybody = RoomBase.Instance.PrincessesManager;
        AssertComes("sleeps", () => Put("CloudBed"));
        AssertComes("flies in the balloon", () => Put("HotAirBaloon"));
        AssertComes("rolls about in the walker", () => Put("Walker"));
        AssertComes("talks", () => new PrincessDialog().Begin(forest, Call(PrincessType.chinese, forest.Position.X + 1)));
        AssertComes("plays with the cat", () => play.Find<KMCCatBehaviour>().TryBeginPrincessInteraction(forest, isHerIdea: true));
        AssertComes("has her birthday", () => RoomBase.Instance.bdayController!.StartCelebration(forest, CelebrationTypes.BirthdayParty));
        // Has to stay the last case, because it despawns forest and leaves the room with a lowered
        // limit. The places are counted again without her, and the limit is then set to the number
        // still present, so there is no free place when she is called.
        AssertComes("is elsewhere and the room is full", () =>
        {
            everybody.DespawnPrincess(PrincessType.forest);
            PrincessBalancer.Instance.ClearPrincessesInRoom();
            foreach (PrincessBehaviour princess in everybody.Princesses) PrincessBalancer.Instance.TryToAddToRoomPrincesses(princess.PrincessType);
            PrincessBalancer.Instance.MaxAllowedPrincesses = everybody.SpawnedPrincessCount;
        });

        void Put(string name)
        {
            ToyBase toy = play.Find<ToyBase>(name);
            toy.TryForceRemove(); // somebody may have found it by herself
            toy.SetEmpty();
            // Without this check a toy that refused her would leave her idle, and the case would
            // pass without testing anything.
            Assert.True(toy.EquipToy(forest));
        }

        // Each round first frees forest from the pod of the round before, then starts what she is
        // to be busy with and gives it three seconds to get going. Baroque goes in first, so that
        // the bubble has to ask for forest as the second one.
        void AssertComes(string doing, Action begin)
        {
            forest.BreakOff();
            forest.mindBubble.Hide();
            begin();
            play.Wait(3);
            baroque.BreakOff();
            machine.TryPutPrincessInPod(baroque, machine.pod1);
            Assert.Equal(PrincessType.forest, machine.MatchingHint.CurrentlyShownHint?.Type2);
            machine.SecondPrincessClick();
            // Forest is compared by type and baroque by reference, since after a despawn the one
            // who comes need not be the object held in the variable.
            Assert.True(machine.pod2.Princess.OrNone?.PrincessType == PrincessType.forest && ReferenceEquals(machine.pod1.Princess, baroque), $"she does not come while she {doing}");
            Assert.Equal(MachineResults.Correct, machine.Result);
            play.Wait(1);
        }
    }

    [Fact]
    public void Two_who_do_not_go_together_make_room_for_those_who_are_tapped_in_the_bubble()
    {
        using GamePlay play = Start(out Machine machine, out PrincessBehaviour baroque, out PrincessBehaviour forest);
        PrincessBehaviour[] wrong = [Call(PrincessType.ancient_greek, machine.Position.X), Call(PrincessType.chinese, machine.Position.X + 2)];
        machine.TryPutPrincessInPod(wrong[0], machine.pod1);
        machine.TryPutPrincessInPod(wrong[1], machine.pod2);
        play.Wait(1);
        machine.BeginMatching(); // asks the bubble
        machine.FirstPrincessClick();
        machine.SecondPrincessClick();
        play.Wait(3);
        Assert.Equal((baroque, forest, MachineResults.Correct), (machine.pod1.Princess, machine.pod2.Princess, machine.Result));
        Assert.DoesNotContain(wrong, static one => one.State == CreatureState.InPod);
    }

    [Fact]
    public void Whoever_does_what_the_bubble_shows_gets_everybody_the_machine_can_make()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("toys 0");
        play.Do("household 2");
        play.Wait(0.2f);
        TempDataManager.Instance.SkipTimesDebug = true;
        // Gives the household every purchasable princess it lacks, as an adult, so that parents
        // who can be bought are at hand and those from the machine have to be made.
        foreach (EntitySpawnData one in PlayerDataManager.Instance.princessesEntityData!.AllEntitySpawnData)
        {
            if (!ShopController.IsPurchasable(one) || PrincessDataManager.Instance.PrincessExists(one.PrincessType)) continue;
            PrincessDataManager.Instance.AddNewPrincessData(one.PrincessType, new PrincessData((int)one.PrincessType, one.PrincessType, PrincessLifeType.Adult) { HasAdultAppeared = true });
            PrincessBalancer.Instance.AddNewAvailablePrincess(one.PrincessType);
        }
        Machine machine = play.Find<Machine>();
        PopupMatchingHint hint = machine.MatchingHint;
        List<PrincessType> missing = [.. machine.matchingSchemeData.Combinations.Select(static recipe => recipe.ResultType)];
        // Each round either takes one type off the list or fails, so the loop ends after as many
        // rounds as there are recipes.
        while (missing.Count > 0)
        {
            machine.BeginMatching(); // without a pair, it asks the bubble
            play.Wait(1);
            // Asking again while the hint is up must leave it a hint.
            machine.BeginMatching();
            Assert.Equal(PopupType.Hint, hint.PopupType);
            PrincessCombination recipe = hint.CurrentlyShownHint!;
            PrincessType next = recipe.ResultType;
            for (int patience = 0; !machine.AreBothPodsEquipped && patience < 120; patience++)
            {
                // While she is on her way or busy the bubble must keep to the same recipe, or the
                // two taps could call princesses of different pairs.
                Assert.Equal(next, hint.CurrentlyShownHint?.ResultType);
                machine.FirstPrincessClick();
                machine.SecondPrincessClick();
                play.Wait(1); // she may be busy
            }
            machine.BeginMatching();
            Assert.True(machine.MatchingInProgress, $"{next}: {machine.pod1.Princess.OrNone?.PrincessType} and {machine.pod2.Princess.OrNone?.PrincessType}");
            play.Wait(2.5f);
            // Remove returns false for a type that was made before, so this also catches a hint
            // that repeats itself.
            Assert.True(missing.Remove(next));
            AnimalBabyBehaviour egg = Assert.Single(RoomBase.Instance.PrincessesManager.EggPrincesses, egg => egg.princessType == next);
            Hatch(play, egg);
        }
        Assert.Equal(machine.matchingSchemeData.Combinations.Count, PlayerDataManager.Instance.MatchingCount);
    }

    /// <summary>
    /// Takes an egg through its stages in order: wait until a lock can be opened, open them all,
    /// wait until it can crack, then tap it as often as it asks. Each wait gives up after 20 times
    /// half a second, that is ten seconds.
    /// </summary>
    private static void Hatch(GamePlay play, AnimalBabyBehaviour egg)
    {
        for (int patience = 0; !egg.CanUnlockSingleLock() && patience < 20; patience++) play.Wait(0.5f);
        egg.UnlockAllLocks();
        for (int patience = 0; egg.EggState != PrincessEggState.CanCrack && patience < 20; patience++) play.Wait(0.5f);
        for (int tap = 0; tap < egg.tapToBreakCount; tap++) egg.OnTouch(null!);
        play.Wait(0.5f);
    }
}
