/// <summary>
/// Runs one chair's visit at the tea table, from sitting down to getting up. EndEquip draws the
/// length of the stay and starts the drink; after it she waits, and as soon as there is company
/// HandleInteraction gives her turn after turn until her time is up. InteractionState follows these
/// stages and decides whether a newcomer may start the conversation. The chairs share
/// teaTable.TalkingAnimal, which holds the chair that has the long word, so it must be given back
/// when she falls silent or leaves. The timed steps run in Show, which both BeginRemove and
/// EndRemove end.
/// </summary>
public enum TeaTableAnimalState { Empty = 0, Drinking = 1, Waiting = 2, Interacting = 3 }

/// <summary>A chair at the tea table.</summary>
public sealed class TeaTableSeat : ToyBase
{
    private const float MIN_EQUIP_TIME = 15, MAX_EQUIP_TIME = 30, DRINK_TIME = 5, GREETING_TIME = 3;
    private const float SHORTEST_TURN = 2, LONGEST_TURN = 4, LONG_WORD = 5, SHORT_WORD = 1, SHARE_OF_MOODS = 0.2f, SHARE_OF_INTERRUPTIONS = 0.4f;

    public ToyTeaTable teaTable = null!;
    /// <summary>Where she looks.</summary>
    public Direction sitDirection;
    /// <summary>At the upper edge of the table.</summary>
    public bool topPosition;
    /// <summary>Where she stands afterwards: in front of her chair.</summary>
    public float unequipXOffset, unequipZPos;
    /// <summary>Her cup is gone from the table while she drinks.</summary>
    public ClipReference sip = null!;

    /// <summary>
    /// The last thing she said. It stays null until she first talks, and then the wait in
    /// HandleInteraction passes at once.
    /// </summary>
    private PlayedSound? word;

    private ToyShow Show => field ??= new ToyShow(this);
    public TeaTableAnimalState InteractionState { get; private set; }
    public override bool GivesWay => IsFree;

    protected override void TakePose() => PlayAnimBasedOnDirection(princess!.AnimationsData.SitDirectional, loop: true);

    protected override void EndEquip()
    {
        base.EndEquip();
        PrincessBehaviour guest = princess!;
        timeInToy = Chance.Range(MIN_EQUIP_TIME, MAX_EQUIP_TIME);
        guest.SpineAnimationsController.PlayRandomAnimation(guest.animList.ActionClickEmotions, loop: false);
        guest.AddToPlaySequence(guest.AnimationsData.Neutral, loop: true);
        PlayAnimBasedOnDirection(topPosition ? guest.AnimationsData.SittingIdle02Directional : guest.AnimationsData.SittingIdle01Directional, loop: false);
        teaTable.teapot.Tracks.Play(sip);
        // Set before the table hears of her, so that OnOtherAnimalJoin on this chair does nothing
        // while she still drinks.
        InteractionState = TeaTableAnimalState.Drinking;
        Show.Begin(Drink());
        teaTable.OnAnimalSit();
    }

    private IEnumerator<Wait> Drink()
    {
        yield return Wait.Seconds(DRINK_TIME);
        OnDrinkEnd();
    }

    private void OnDrinkEnd()
    {
        PlayAnimBasedOnDirection(princess!.AnimationsData.SitDirectional, loop: true);
        InteractionState = TeaTableAnimalState.Waiting;
        // The count includes herself. Alone she stays in Waiting, and the conversation starts only
        // when OnOtherAnimalJoin is called.
        if (teaTable.OcuppiedSeats > 1) Show.Begin(HandleInteraction(0));
    }

    /// <summary>Whoever has waited for company is delighted.</summary>
    public void OnOtherAnimalJoin()
    {
        if (!IsAbleToHandleInteraction()) return;
        princess!.PlayAnimation(princess.AnimationsData.InLove, loop: false);
        Show.Begin(HandleInteraction(GREETING_TIME));
    }

    /// <summary>
    /// Only Waiting will do: a guest who is already Interacting has her loop, and a second one
    /// would give her turns twice over.
    /// </summary>
    public bool IsAbleToHandleInteraction() => state != EquippableMapObjectState.Removing && InteractionState == TeaTableAnimalState.Waiting && Princess.IsAlive;

    /// <summary>
    /// The state does not go back to Waiting here, so she greets company at most once in a visit.
    /// </summary>
    private IEnumerator<Wait> HandleInteraction(float delay)
    {
        InteractionState = TeaTableAnimalState.Interacting;
        yield return Wait.Seconds(delay);
        while (equipedTimer < timeInToy && Princess is { } guest)
        {
            // Drawn before the turn begins, so speech counts towards it. With 3 seconds drawn and
            // a word of 4.5, the next turn comes after 4.5; with a word of 1 second, after 3.
            double end = Clock.ExactGameTime + Chance.Range(SHORTEST_TURN, LONGEST_TURN);
            TakeTurn(guest);
            yield return Wait.Until(() => !(word?.Source).IsAlive);
            guest.ResetTrack(AnimationTrack.Lips); // what she was saying is said
            yield return Wait.Until(() => Clock.ExactGameTime >= end);
        }
    }

    /// <summary>
    /// The order of the cases matters. Whoever has the long word gives it up on her next turn,
    /// which lets another chair take it. While someone else has it, a listener shows a mood in 20%
    /// of turns, interrupts in 40% of the remaining 80%, which is 32%, and otherwise plays a
    /// directional emotion in the last 48%.
    /// </summary>
    private void TakeTurn(PrincessBehaviour guest)
    {
        if (teaTable.OcuppiedSeats == 1) guest.Loop(guest.AnimationsData.Neutral);
        else if (ReferenceEquals(teaTable.TalkingAnimal, this))
        {
            BeSilent(guest);
            ShowMood(guest);
        }
        else if (!teaTable.TalkingAnimal.IsAlive)
        {
            teaTable.TalkingAnimal = this;
            Talk(guest, LONG_WORD);
        }
        else if (Chance.Happens(SHARE_OF_MOODS)) ShowMood(guest);
        else if (Chance.Happens(SHARE_OF_INTERRUPTIONS)) Talk(guest, SHORT_WORD);
        else PlayAnimBasedOnDirection(Chance.Pick(guest.animList.DirectionalSitEmotionAnimations), loop: true);
    }

    private static void ShowMood(PrincessBehaviour guest) => guest.SpineAnimationsController.PlayRandomAnimation(guest.animList.RegularSitEmotionAnimations, loop: true);

    private void Talk(PrincessBehaviour guest, float seconds)
    {
        guest.Loop(guest.AnimationsData.Talk);
        word = Show.Play(PrincessSounds.PrincessConversation);
        guest.mindBubble.ShowRandomEmoji(seconds, sitDirection);
    }

    private void BeSilent(PrincessBehaviour guest)
    {
        // Interrupters talk without holding the long word, and EndRemove calls this for whoever
        // leaves, so another chair's turn must not be cleared.
        if (ReferenceEquals(teaTable.TalkingAnimal, this)) teaTable.TalkingAnimal = null;
        guest.mindBubble.Hide();
    }

    public void PlayAnimBasedOnDirection(PrincessDirectionalAnimationData animation, bool loop) =>
        princess!.PlayAnimation(animation.GetDirectionAnimation(sitDirection), loop);

    // ---- getting up

    /// <summary>Whatever she was doing, her cup is on the table again.</summary>
    private void Rest()
    {
        Show.End();
        teaTable.teapot.Tracks.Loop(sip.Clip.Track, null);
    }

    /// <summary>
    /// She is set down at the seat's X plus unequipXOffset: a seat at 3 with an offset of -0.5
    /// gives 2.5.
    /// </summary>
    public override void BeginRemove()
    {
        Rest();
        beginPos = RoomBase.OnFloor(toySnapPosition.WorldPosition.X + unequipXOffset, unequipZPos);
        base.BeginRemove();
    }

    protected override void EndRemove()
    {
        // Repeats what BeginRemove did, because a guest who is taken out may get here without it.
        Rest();
        if (Princess is { } guest)
        {
            guest.ResetTrack(AnimationTrack.Lips);
            BeSilent(guest);
        }
        else if (ReferenceEquals(teaTable.TalkingAnimal, this)) teaTable.TalkingAnimal = null;
        base.EndRemove();
        InteractionState = TeaTableAnimalState.Empty;
    }
}
