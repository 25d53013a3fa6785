/// <summary>Under its glass waits the toy that the jumper brings next. A tap leads there.</summary>
public sealed class JumperGiftBoxPreview : Touchable
{
    public Collider2 boxCollider2D = null!;
    public GamesManager? gamesManager;

    public override void OnFrame()
    {
        // Goes on only when a touch is still held here but is no longer active, so a tap counts on
        // release; with no touch, or a lasting one, the frame ends here.
        if (activeTouch is not { Active: false } touch) return;
        Vector3 place = RoomBase.Instance.GameCamera.ScreenToWorld(touch.ScreenPos, 0);
        OnTouchEnd(force: false);
        // A finger that slid off the box before lifting starts nothing.
        if (ReferenceEquals(World2.At(new Vector2(place.X, place.Y)), boxCollider2D)) Play();
    }

    private void Play()
    {
        // Checked before anything changes: without a living manager and its popup, the entry type
        // and dragged creatures stay as they are.
        if (gamesManager.OrNone is not { GamesPopup: { } popup } games) return;
        TempDataManager.Instance.EntryTypeToActivity = ActivityEntryType.FromMainRoom;
        InputManager.Instance.OrNone?.DropAllDraggingCreatures();
        games.ShowGames();
        popup.PlayJumperV2();
    }
}
