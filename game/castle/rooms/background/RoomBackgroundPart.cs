/// <summary>One picture of a room's background, held by its upper left corner. It is there once the room reaches as far.</summary>
public sealed class RoomBackgroundPart : Component
{
    private const string LOAD_PATH = "rooms/main/background/", WINTER = "Winter";

    public BackgroundSprite spriteName;
    public SpriteRenderer spriteRenderer = null!;
    public float width = 16;
    /// <summary>Always there: it moves with the camera.</summary>
    public bool isEverywhere;
    /// <summary>It has another picture for the winter.</summary>
    public bool isCustomizable;
    /// <summary>Stand before it.</summary>
    public List<DecorativeItemLoader> decorativeItems = [];
    public List<SceneObject> itemsToEnable = [];
    /// <summary>Hangs on it.</summary>
    public InGameAd? ad;

    private string? wantedPath;

    /// <summary>Its picture is there or on its way.</summary>
    public bool IsAskedFor => wantedPath is not null;
    /// <summary>The end of it that a growing room reaches first.</summary>
    public float Bound => Left < 0 ? Left + width : Left;
    private float Left => Transform.WorldPosition.X;

    public static string PathOf(BackgroundSprite sprite) => LOAD_PATH + sprite;

    public bool IsInside(RoomBase room) => isEverywhere || (Left < 0 ? Bound > -room.RoomWidthLeft : Bound < room.RoomWidthRight);

    /// <summary>Read beside the game: a room that grows asks for a dozen at once.</summary>
    public async void LoadBackground(bool isSnowUnlocked)
    {
        string path = wantedPath = PathOf(spriteName) + (isSnowUnlocked && isCustomizable ? WINTER : "");
        Sprite? picture = await Assets.LoadBeside<Sprite>(path);
        if (IsDestroyed || path != wantedPath) return;
        spriteRenderer.sprite = picture;
        foreach (DecorativeItemLoader item in decorativeItems) item.LoadSprite();
        foreach (SceneObject item in itemsToEnable) item.Active = true;
        if (!ad.IsAlive) return;
        ad.TryEnableAd();
        if (ad.IsEffective) InGameAd.EnabledClick = true;
    }
}
