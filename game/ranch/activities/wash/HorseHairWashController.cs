/// <summary>The wash: a muddy horse is sponged, rinsed, rubbed dry and blown dry, and shines in the end.</summary>
public sealed class HorseHairWashController : MinigameHorseAnimationControllerBase
{
    private const float TOOL_APPEAR_TIMING = 4, WATER_FAUCET_CLICK_DELAY = 0.5f, BUBBLE_PUSH_FORCE = 10, RINSED_SHARE = 0.4f, BURST_TIME = 0.1f;
    private const int LEAST_RINSED = 2;

    public List<HorseWashToolBase> horseTools = [];
    /// <summary>Drops of water on the horse, seen after a rinse.</summary>
    public List<HorseWashReactionarySprite> bubblesAndWaterDroplets = [];
    public HorseFaucetBubbleSpawner horseFaucetBubbleSpawner = null!;
    /// <summary>Where bubbles are put.</summary>
    public Transform foam = null!;
    /// <summary>Sparkles on a horse that is clean and dry.</summary>
    public SceneObject shine = null!;

    private readonly Dictionary<HorseWashToolType, int> toolUsageCounts = [];
    /// <summary>
    /// Seconds since the last tap on the shower that was accepted. Taps that come too early leave
    /// it running.
    /// </summary>
    private float timeSinceLastWaterDropletSpawn;
    /// <summary>The horse reacts once each time a tool is taken.</summary>
    private bool canPlayHorseReactionaryAnimation = true;

    /// <summary>The soap bubbles on the horse. Some of them may have burst.</summary>
    public List<HorseWashReactionarySprite> SpawnedBubbles { get; } = [];

    protected override Scenes Place => Scenes.HorseWash;
    protected override (AnalyticsEventGroups, string) Event => (AnalyticsEventGroups.HorseHairWash, "ranch_horse_hair_wash");

    protected override void Open()
    {
        horseSkeleton.Wear(HorseSkinsManager.CreateBareSkin(Horse, horseSkeleton.data));
        // Every visit begins with mud, whatever was saved before. This gives the sponge something
        // to remove and keeps the shine away at first.
        PlayerDataManager.Instance.SetHorseDirtState(Horse, true);
        SpineAnimationsController.Loop(Animations.MudActive);
        foreach (HorseWashToolBase tool in horseTools)
        {
            // CountUse adds to an existing entry, so each tool type must be entered before its
            // first use.
            toolUsageCounts[tool.HorseWashToolType] = 0;
            tool.Tapped = () => HandleToolClick(tool);
            tool.Taken = () => HandleToolTaken(tool);
            tool.Released = () => HandleToolRelease(tool);
            tool.OnHorseCollision = () => HandleHorseCollision(tool);
        }
        // Until this call the tools stay out of sight, where their OnCreated has put them.
        Tween.Call(TOOL_APPEAR_TIMING, BringTools, this);
        horseFaucetBubbleSpawner.OnToolClick = SpawnFaucetWaterDroplets;
        // The shower also runs once by itself when the loading screen has gone. This must be set
        // before Start hides that screen, which it does after Open. Only the water is played: no
        // drops appear, and the horse's reaction is not used up.
        SceneTransitionController.instance.OnScreenHidden += horseFaucetBubbleSpawner.PlayParticles;
    }

    public override void OnDisabled()
    {
        base.OnDisabled();
        // Takes back what Open added, so that the transition controller does not go on calling the
        // shower of a room that was left. The controller may itself be gone by now.
        SceneTransitionController.instance.OrNone?.OnScreenHidden -= horseFaucetBubbleSpawner.PlayParticles;
    }

    private void BringTools()
    {
        foreach (HorseWashToolBase tool in horseTools) tool.MoveToInitialPosition();
    }

    public override void OnFrame()
    {
        timeSinceLastWaterDropletSpawn += Clock.FrameTime;
        // The state of the shine remembers the last result, so the horse is glad once when it
        // becomes clean and dry, and not in every frame.
        if (!shine.Active && IsCleanAndDry() && !horseTools.Exists(static tool => tool is HorseWashSponge { IsHeld: true })) Shine(); // under a sponge there will be foam in a moment
        else if (shine.Active && !IsCleanAndDry()) shine.Active = false;
    }

    /// <summary>
    /// Three things must hold: the mud is gone, no drop is active and no bubble is alive. A drop
    /// that is drying up counts as wet until its fade has ended.
    /// </summary>
    private bool IsCleanAndDry()
    {
        if (PlayerDataManager.Instance.IsHorseDirty(Horse)) return false;
        foreach (HorseWashReactionarySprite drop in bubblesAndWaterDroplets)
            if (drop.Object.Active) return false;
        // The list can still hold burst bubbles, so its length says nothing about whether the
        // horse is free of foam.
        foreach (HorseWashReactionarySprite bubble in SpawnedBubbles)
            if (bubble.IsAlive) return false;
        return true;
    }

    private void Shine()
    {
        shine.Active = true;
        BeGlad();
    }

    // ---- water

    protected override void PlayLanding() => MainRoomToysSounds.Bathtub_JumpInSplash.PlayAt(horseSkeleton.Position.X);

    private void SpawnFaucetWaterDroplets()
    {
        if (timeSinceLastWaterDropletSpawn <= WATER_FAUCET_CLICK_DELAY) return;
        timeSinceLastWaterDropletSpawn = 0;
        horseFaucetBubbleSpawner.PlayParticles();
        // Shares one reaction with the tools: if the horse has reacted since a tool was last used,
        // water alone does not make it react again.
        PlayHorseReactionaryAnimation();
        // Drops that are just drying up are brought back too, so a rinse makes the whole horse
        // wet.
        foreach (HorseWashReactionarySprite drop in bubblesAndWaterDroplets) drop.Show();
        // Burst bubbles must go first. They would raise the count below, and one of them could be
        // picked to be pushed.
        SpawnedBubbles.RemoveAll(static bubble => !bubble.IsAlive);
        // Rinses 40 percent, rounded down, but at least two and no more than there are: 10 bubbles
        // lose 4, 3 lose 2, 1 loses 1. Several rinses are therefore needed for much foam.
        int count = Math.Min(SpawnedBubbles.Count, Math.Max(LEAST_RINSED, (int)(SpawnedBubbles.Count * RINSED_SHARE)));
        for (int i = 0; i < count; i++)
        {
            int at = Chance.Range(0, SpawnedBubbles.Count);
            SpawnedBubbles[at].GetComponent<Body2>()!.AddForce(new Vector2(0, -BUBBLE_PUSH_FORCE));
            SpawnedBubbles[at].TryQueueDestroy(BURST_TIME);
            // Leaves the list at once although it still fades for a moment. So it cannot be picked
            // twice, and the next draw uses the shorter list.
            SpawnedBubbles.RemoveAt(at);
        }
    }

    /// <summary>How many bubbles are near a place, and the one that came first.</summary>
    public int CountBubbles(Vector2 place, float distance, out HorseWashReactionarySprite? first)
    {
        (int count, first) = (0, null);
        foreach (HorseWashReactionarySprite bubble in SpawnedBubbles)
        {
            // Burst bubbles are passed over, and one at exactly the given distance is no longer
            // near.
            if (!bubble.IsAlive || Vector2.Distance(new Vector2(bubble.Position.X, bubble.Position.Y), place) >= distance) continue;
            // New bubbles are added at the end and removals keep the order, so the first match is
            // the oldest one. It stays null when the count is 0.
            if (count++ == 0) first = bubble;
        }
        return count;
    }

    // ---- tools

    private void HandleToolClick(HorseWashToolBase tool)
    {
        // A tap on a locked tool leads to the sale and does not count as a use.
        if (!tool.IsUsable) Sell(tool, "bought_horse_wash_item", AdLocation.KEYWORD_TOOL_UNLOCK, "horse_wash");
        else CountUse(tool);
    }

    private void HandleToolTaken(HorseWashToolBase taken)
    {
        CountUse(taken);
        // The others make room while one tool is held; HandleToolRelease brings them back.
        foreach (HorseWashToolBase tool in horseTools)
            if (tool != taken) tool.MoveToAppearFromPosition();
    }

    private void CountUse(HorseWashToolBase tool)
    {
        toolUsageCounts[tool.HorseWashToolType]++;
        // Each use of a tool gives the horse a new chance to react.
        canPlayHorseReactionaryAnimation = true;
    }

    private void HandleToolRelease(HorseWashToolBase released)
    {
        foreach (HorseWashToolBase tool in horseTools)
            if (tool != released) tool.MoveToInitialPosition();
    }

    private void HandleHorseCollision(HorseWashToolBase tool)
    {
        // The order of cases does not matter, as each is for another kind of tool. A dryer after
        // the reaction, or a sponge on a horse without mud, matches none and does nothing.
        switch (tool)
        {
            case HorseWashFan when canPlayHorseReactionaryAnimation:
                // The dryer has a reaction of its own and does not go through
                // PlayHorseReactionaryAnimation, so it must check and clear the flag itself.
                canPlayHorseReactionaryAnimation = false;
                React(Animations.HairDrying);
                break;
            case HorseWashTowel:
                PlayHorseReactionaryAnimation();
                break;
            case HorseWashSponge when PlayerDataManager.Instance.IsHorseDirty(Horse):
                PlayHorseReactionaryAnimation();
                // Clearing the state closes this case for later touches, so the mud fades only
                // once in a visit.
                PlayerDataManager.Instance.SetHorseDirtState(Horse, false);
                SpineAnimationsController.PlayAnimation(Animations.MudDisappear, loop: false);
                break;
        }
    }

    private void PlayHorseReactionaryAnimation()
    {
        // Colliders can report the horse again and again while a tool is held; only the first
        // report gets a sound and a movement.
        if (!canPlayHorseReactionaryAnimation) return;
        canPlayHorseReactionaryAnimation = false;
        SoundController.Instance.OrNone?.PlayMinigameHorseSound(HorseRanchSoundType.Bath);
        React(Chance.Happens(0.5f) ? Animations.React1 : Animations.React2);
    }

    protected override void TrackVisit() => TrackToolUse(toolUsageCounts);
}
