/// <summary>
/// How a princess behaves while she is dressed. She poses on her own, and is delighted by the first thing of each kind; later ones
/// delight her now and then.
/// </summary>
public sealed class DressUpAnimationsController : Component
{
    private const float ANIMATION_PLAY_RANDOMISATION = 0.25f;

    private enum Reaction { None, Accessories, Glasses, Top, Pants, Skirt, Dress, Shoes, Nightwear, Wings, Outfit, Skin, Eyes, Eyebrows, Hair, Costume }

    public DressUpAnimationsData animationsData = null!;

    /// <summary>
    /// Kinds that have delighted her since this component was made. Clothes and avatar items share
    /// the set, yet each kind counts for itself even where two use the same animation, as Top and
    /// Skin do.
    /// </summary>
    private readonly HashSet<Reaction> played = [];
    private SpineAnimationsController actions = null!;
    private PrincessAnimationsData all = null!;
    private IdleAnimationData? lastIdle;
    /// <summary>
    /// The first flips with each idle picked and so makes quiet and showy ones alternate. The
    /// second is true while an idle is queued and has not started, which keeps the queue at one.
    /// </summary>
    private bool isLastAnimationFill, isIdleWaiting;
    private PlayedSound? said;

    /// <summary>She comes with a wave, which goes on until she begins to pose.</summary>
    public void Begin(PrincessAnimationsList princess)
    {
        (actions, all, lastIdle) = (princess.Actions, princess.AnimationsData, animationsData.IdleAnimations[0]);
        actions.PlayAnimation(animationsData.ByeAnimation, (int)AnimationTrack.Movement, loop: true);
        // Begin has to come before anything else here, since it sets actions and all. A tap on her
        // goes straight to the React without a kind, so it is answered each time, with no chance
        // drawn and nothing marked as played.
        princess.skeletonAnimation.GetComponent<ClickableFigure>()!.Clicked += () => React(all.DressUp5Reaction, PrincessSounds.DressUp_Reaction5General);
    }

    public TrackEntry SayBye()
    {
        SoundPlays.Hush(ref said);
        return actions.PlayAnimation(animationsData.ByeAnimation, (int)AnimationTrack.Movement, loop: false);
    }

    // ---- idles

    public void StartPlayIdles(bool instant)
    {
        if (instant)
        {
            actions.PlayAnimation(GetRandomIdleAnimation(), (int)AnimationTrack.Movement, loop: false);
            // Playing at once drops what was queued, so the flag must fall or QueueNewIdle would
            // return without adding a successor.
            isIdleWaiting = false;
        }
        QueueNewIdle();
    }

    /// <summary>One always waits behind the present one, and brings the next.</summary>
    private void QueueNewIdle()
    {
        if (isIdleWaiting) return;
        isIdleWaiting = true;
        actions.AddToPlaySequence(GetRandomIdleAnimation(), (int)AnimationTrack.Movement, loop: false).Started += _ =>
        {
            // This has to come before the call below, which would otherwise return at its guard,
            // and the chain of idles would end with the one now starting.
            isIdleWaiting = false;
            QueueNewIdle();
        };
    }

    /// <summary>Quiet ones and showy ones take turns, and no showy one follows itself.</summary>
    private ClipReference GetRandomIdleAnimation()
    {
        isLastAnimationFill = !isLastAnimationFill;
        if (isLastAnimationFill) return Chance.Pick(animationsData.IdleRequiredFillAnimations);
        IdleAnimationData next;
        // Draws again until the pick differs from the last showy one. This ends only if at least
        // two idles can be drawn. As Begin sets lastIdle to the first entry, the first showy idle
        // is another one.
        do next = PickIdle();
        while (next == lastIdle);
        lastIdle = next;
        return next.Animation;
    }

    private IdleAnimationData PickIdle()
    {
        IReadOnlyList<IdleAnimationData> idles = animationsData.IdleAnimations;
        // A weighted draw: each weight is taken off in turn until nothing is left. With weights 1,
        // 2, 1 and a draw of 2, the first leaves 1 and the second leaves -1, so the second idle is
        // picked. The loop stops at the last entry at the latest, so rounding cannot lead past the
        // end.
        float left = Chance.Range(0, idles.Sum(static idle => idle.ProbabilityCof));
        int i = 0;
        while (i < idles.Count - 1 && (left -= idles[i].ProbabilityCof) > 0) i++;
        return idles[i];
    }

    // ---- delight

    public void PlayAnimationByClothType(ClothType type)
    {
        (Reaction kind, SpineAni? ani, PrincessSounds sound) = type switch
        {
            ClothType.HeadAccessories => (Reaction.Accessories, all.DressUp7Reaction, PrincessSounds.DressUp_Reaction7Crowns),
            ClothType.Glasses => (Reaction.Glasses, all.DressUp6Reaction, PrincessSounds.DressUp_Reaction6Glasses),
            ClothType.Top => (Reaction.Top, all.DressUp10Reaction, PrincessSounds.DressUp_Reaction10Shirts),
            ClothType.SkirtMedium or ClothType.SkirtNarrow or ClothType.SkirtPuffyLong or ClothType.SkirtPuffyShort or ClothType.SkirtTrapeze or ClothType.Skirt
                or ClothType.SkirtNarrowShort => (Reaction.Skirt, all.DressUp9Reaction, PrincessSounds.DressUp_Reaction9WideSkirtsAndDresses),
            ClothType.Pants => (Reaction.Pants, all.DressUp11Reaction, PrincessSounds.DressUp_Reaction11Pants),
            ClothType.NightWearDress or ClothType.NightWear => (Reaction.Nightwear, all.DressUp5Reaction, PrincessSounds.DressUp_Reaction5General),
            ClothType.Shoes => (Reaction.Shoes, all.DressUp8Reaction, PrincessSounds.DressUp_Reaction8Shoes),
            ClothType.Wings or ClothType.WingsBird => (Reaction.Wings, all.DressUp12Reaction, PrincessSounds.DressUp_Reaction12Wings),
            ClothType.Outfit => (Reaction.Outfit, all.DressUp13Reaction, PrincessSounds.DressUp_Reaction13FullSet),
            ClothType.Dresses => (Reaction.Dress, all.DressUp11Reaction, PrincessSounds.DressUp_Reaction11Pants),
            _ => (Reaction.None, null, PrincessSounds.None),
        };
        // A type without a reaction arrives with a null animation, which React ignores, so she
        // simply goes on with her idles.
        React(kind, ani, sound);
    }

    public void PlayAnimationByCustomizationItem(AvatarCustomizationItemType type)
    {
        (Reaction kind, SpineAni? ani, PrincessSounds sound) = type switch
        {
            AvatarCustomizationItemType.Skin => (Reaction.Skin, all.DressUp10Reaction, PrincessSounds.DressUp_Reaction10Shirts),
            AvatarCustomizationItemType.Eyes => (Reaction.Eyes, all.DressUp6Reaction, PrincessSounds.DressUp_Reaction6Glasses),
            AvatarCustomizationItemType.Eyebrows => (Reaction.Eyebrows, all.DressUp7Reaction, PrincessSounds.DressUp_Reaction7Crowns),
            AvatarCustomizationItemType.Hair => (Reaction.Hair, all.DressUp13Reaction, PrincessSounds.DressUp_Reaction13FullSet),
            AvatarCustomizationItemType.Costumes => (Reaction.Costume, all.DressUp5Reaction, PrincessSounds.DressUp_Reaction5General),
            _ => (Reaction.None, null, PrincessSounds.None),
        };
        React(kind, ani, sound);
    }

    private void React(Reaction kind, SpineAni? ani, PrincessSounds sound)
    {
        // The null check comes first so that a kind without an animation is not marked as played.
        // Add returns true only for a new kind, which therefore always gets its reaction; chance
        // is drawn only for repeats, about one in four of which play.
        if (ani is not null && (played.Add(kind) || Chance.Range(0f, 1f) < ANIMATION_PLAY_RANDOMISATION)) React(ani, sound);
    }

    private void React(SpineAni ani, PrincessSounds sound)
    {
        // Takes the place of the idle, or of the wave from Begin, that is playing now.
        actions.PlayAnimation(ani, loop: false);
        sound.Say(ref said);
        // Clearing the first flag makes the next idle a quiet one, and clearing the second lets
        // QueueNewIdle add it behind the reaction. Without that she would have nothing to go on
        // with afterwards.
        isLastAnimationFill = isIdleWaiting = false; // what waited is gone
        QueueNewIdle();
    }
}
