/// <summary>Under its glass waits the toy that the jumper brings next. A tap leads there.</summary>
public sealed class JumperGiftBoxPreview : Touchable
{
    /// <summary>What fits under the glass, in world units.</summary>
    private const float ROOM = 1.8f;
    private const float GROW_TIME = 0.5f;

    public Collider2 boxCollider2D = null!;
    public GamesManager? gamesManager;
    public SkeletonRenderer figure = null!;
    /// <summary>The box with the toy in it, and with a question mark in its place.</summary>
    public ClipReference withToy = null!, withQuestion = null!;
    /// <summary>Stands on the plate, with its foot where the scene puts it.</summary>
    public SpriteRenderer toy = null!;

    private Vector3 plate;

    public override void OnCreated() => plate = toy.Transform.LocalPosition;

    /// <param name="picture">Of a toy. Without one the box keeps its secret.</param>
    public void Show(Sprite? picture)
    {
        toy.sprite = picture;
        ClipReference clip = picture.IsAlive ? withToy : withQuestion;
        figure.Tracks.Loop(clip.Clip.Track, clip);
        if (!picture.IsAlive) return;
        Rect area = picture.Area;
        float scale = ROOM / MathF.Max(area.Size.X, area.Size.Y);
        toy.Transform.LocalScale = new Vector3(scale, scale, 1);
        toy.Transform.LocalPosition = plate - new Vector3((area.Min.X + area.Max.X) / 2, area.Min.Y, 0) * scale;
    }

    /// <summary>It comes in a burst of stars, so many seconds from now.</summary>
    public void Grow(float after)
    {
        Transform.LocalScale = Vector3.Zero;
        Tween.Scale(Transform, 1, GROW_TIME).With(Ease.OutBack).After(after).OnStart(() =>
        {
            InteractionSounds.GiftAppear.Play();
            RoomBase.Instance.StarFXPrefab.Copy(toy.Position - Vector3.UnitZ, Quaternion.Identity, RoomBase.Instance.GameParent);
        });
    }

    public override void OnFrame()
    {
        if (activeTouch is not { } touch || !TakeTap() || Camera.Main is not { } eye) return;
        Vector3 place = eye.ScreenToWorld(touch.ScreenPos, 0);
        if (ReferenceEquals(World2.At(new Vector2(place.X, place.Y)), boxCollider2D)) Play();
    }

    private void Play()
    {
        if (gamesManager.OrNone is not { GamesPopup: not null } games) return;
        TempDataManager.Instance.EntryTypeToActivity = ActivityEntryType.FromMainRoom;
        InputManager.Instance.OrNone?.DropAllDraggingCreatures();
        games.ShowChoice(static popup => popup.PlayJumperV2());
    }
}
