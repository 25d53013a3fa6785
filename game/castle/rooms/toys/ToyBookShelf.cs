/// <summary>A spell lets a book out of the shelf, and a small dragon cross it from one portal to the other.</summary>
public sealed class ToyBookShelf : MultipleSeatsToy
{
    /// <summary>
    /// The member names are the names of the skins on the book: ShowBook turns a number into a
    /// member and looks its text up, so renaming one breaks that lookup. The 3 given to books has
    /// to match the number of members.
    /// </summary>
    private enum BookSkinTypes { blue_book = 0, green_book = 1, red_book = 2 }

    /// <summary>
    /// The padding is taken off twice: the dragon flies 4.2 s at full size, shrinks for 0.4 s and
    /// is gone after another 0.3 s. That makes 4.9 s, just before its 5 s of travel end.
    /// </summary>
    private const float DRAGON_MOVEMENT_TIME = 5, DRAGON_MOVEMENT_TIME_PADDING = 0.4f;
    /// <summary>It grows smaller before it vanishes into the far portal.</summary>
    private const float DRAGON_SCALED_SIZE = 0.6f;

    public SkeletonRenderer figure = null!, book = null!, dragon = null!, portalLeft = null!, portalRight = null!;
    public ClipReference spell = null!, idle = null!, bookFlyingAni = null!, bookFlipingAni = null!, bookDisappearAni = null!, portalOpen = null!, portalIdle = null!, portalClose = null!;
    /// <summary>
    /// Only their local positions are read and given to the dragon, so they must share its parent,
    /// or it would start and end elsewhere.
    /// </summary>
    public Transform dragonStartPosition = null!, dragonMovePosition = null!;

    private readonly OtherEachTime books = new(3);

    /// <summary>
    /// Rest puts the stage into the state that TellShow counts on: parts hidden, the dragon at its
    /// start with no size.
    /// </summary>
    public override void Init()
    {
        base.Init();
        Rest();
    }

    /// <summary>
    /// The book runs in a routine of its own beside this one. The dragon's part waits for the spell
    /// to be cast and then takes 0.5 + 4.2 + 0.4 = 5.1 s.
    /// </summary>
    protected override IEnumerator<Wait> TellShow()
    {
        Show.Begin(ShowBook());
        SpineAni casting = Doings["casts spell"][0];
        Play(0, casting);
        Then(0, Moves.MapIdleDirectional3.Left);
        Loop(1, Moves.MapIdleDirectional2.Right);
        Loop(2, Moves.MapIdleDirectional.Right);
        Loop(3, Moves.MapIdleDirectional3.Left);
        yield return Wait.Seconds(casting.RefAni.Duration);

        // With three or more the wings are heard at once and nobody notices the portal first. With
        // one or two the wings wait half a second, until the dragon has come out.
        bool isCrowd = PrincessCount > 2;
        if (isCrowd) HearWings();
        else NoticePortal();
        Open(portalLeft);
        dragon.Object.Active = true;
        Tween.Scale(dragon.Transform, 1, 1).With(Ease.InOutSine);
        yield return Wait.Seconds(0.5f);

        if (!isCrowd) HearWings();
        Show.Play(MainRoomToysSounds.Dragon_WakeUp);
        Tween.LocalPosition(dragon.Transform, dragonMovePosition.LocalPosition, DRAGON_MOVEMENT_TIME).With(Ease.InOutSine);
        Open(portalRight);
        LookAtDragon();
        yield return Wait.Seconds(DRAGON_MOVEMENT_TIME - DRAGON_MOVEMENT_TIME_PADDING * 2);
        Tween.Scale(dragon.Transform, DRAGON_SCALED_SIZE, DRAGON_MOVEMENT_TIME_PADDING).With(Ease.InOutSine);
        yield return Wait.Seconds(DRAGON_MOVEMENT_TIME_PADDING);

        Show.Play(MainRoomToysSounds.Bookshelf_Dragon_Portal_Close);
        Tween.Scale(dragon.Transform, 0, 0.3f).With(Ease.InOutSine);
        portalLeft.Tracks.Play(portalClose);
        portalRight.Tracks.Play(portalClose);
        // The book is put away 11.25 s after it appeared, by ShowBook. If that has already
        // happened, this passes at once.
        yield return Wait.Until(() => !book.Object.Active); // it vanishes last
    }

    private void HearWings()
    {
        Show.Play(MainRoomToysSounds.Bookshelf_Dragon_Wing_Flap);
        Show.Play(MainRoomToysSounds.Bookshelf_Dragon_Portal_Active, 1);
    }

    /// <summary>Whoever has called it sees the portal before the dragon.</summary>
    private void NoticePortal()
    {
        Show.Play(MainRoomToysSounds.Bookshelf_Dragon_Portal_Open);
        if (!Find(0).IsAlive) return;
        Show.Play(PrincessSounds.Bookshelf_DragonReactionLeft01);
        Loop(0, Moves.Surprise);
        Then(0, Moves.Neutral);
    }

    private void Open(SkeletonRenderer portal)
    {
        portal.Object.Active = true;
        portal.Tracks.Play(portalOpen);
        portal.Tracks.ThenLoop(portalIdle);
    }

    /// <summary>
    /// With the seats filled from 0 on, two guests are heard from 0 and 1, three from 0 and 2, four
    /// from 2 and 3. Both lists need two entries, as the second guest on a side moves differently
    /// from the first.
    /// </summary>
    private void LookAtDragon()
    {
        SpineAni[] left = Doings["sees dragon, left"], right = Doings["sees dragon, right"];
        React(0, left[0], Moves.MapIdleDirectional3.Left, PrincessSounds.Bookshelf_DragonReactionLeft01, isHeard: PrincessCount < 4);
        React(1, right[1], Moves.MapIdleDirectional2.Right, PrincessSounds.Bookshelf_DragonReactionRight01, isHeard: PrincessCount == 2);
        React(2, right[0], Moves.MapIdleDirectional.Right, PrincessSounds.Bookshelf_DragonReactionRight02, isHeard: true);
        React(3, left[1], Moves.MapIdleDirectional.Left, PrincessSounds.Bookshelf_DragonReactionLeft02, isHeard: true);
        if (Find(2).IsAlive) ToyShow.Call(PrincessSounds.AnimalHappy); // a whole company
    }

    /// <param name="isHeard">No more than two cry out at once, however many they are.</param>
    private void React(int who, SpineAni reaction, SpineAni then, PrincessSounds voice, bool isHeard)
    {
        if (!Find(who).IsAlive) return;
        Play(who, reaction);
        Then(who, then);
        if (isHeard) Show.Play(voice);
    }

    private IEnumerator<Wait> ShowBook()
    {
        figure.Tracks.Loop(spell);
        book.Wear(book.data.FindSkin(((BookSkinTypes)books.Next()).ToString()));
        book.Object.Active = true;
        book.Tracks.Play(bookFlyingAni);
        book.Tracks.ThenLoop(bookFlipingAni);
        Show.Play(MainRoomToysSounds.BookShelf_BookFlying);
        yield return Wait.Seconds(bookFlyingAni.Duration);
        PlayedSound? pagesFlippingAudio = Show.Loop(MainRoomToysSounds.BookShelf_BookFlippingPages, 1);
        // The flight's own length is subtracted, so the book leaves 10.75 s after it appeared,
        // however long its flying clip is.
        yield return Wait.Seconds(10.75f - bookFlyingAni.Duration);
        book.Tracks.Play(bookDisappearAni);
        figure.Tracks.Loop(idle);
        yield return Wait.Seconds(0.5f);
        // The pages rustle in a loop, which goes on until it is stopped by the handle kept above.
        Show.Stop(pagesFlippingAudio);
        book.Object.Active = false;
    }

    protected override void Rest()
    {
        base.Rest();
        book.Object.Active = dragon.Object.Active = portalLeft.Object.Active = portalRight.Object.Active = false;
        // Tweens go first, since one still running would move or scale the dragon again after it
        // is put back.
        Tween.CancelAll(dragon);
        dragon.Transform.LocalScale = Vector3.Zero;
        dragon.Transform.LocalPosition = dragonStartPosition.LocalPosition;
        figure.Tracks.Loop(idle);
    }
}
