/// <summary>Soft lights all over the night sky: one picture melts into the next, and their colour wanders.</summary>
public sealed class PortalLightsBackground : Component
{
    public Camera gameCam = null!;
    /// <summary>The picture that goes, and the one that comes.</summary>
    public SpriteRenderer spriteRend = null!, nextSpriteRend = null!;
    public List<Sprite> sprites = [];
    public Gradient gradient = null!;
    public float colorChangeTime = 10, spritesChangeTime = 10;

    private int currentSpriteIndex;
    private float colorTimer, spriteTimer;
    /// <summary>
    /// The view at the last fitting, so that the scale is worked out again only when the camera's
    /// size or aspect changes.
    /// </summary>
    private Vector2 fittedView;

    public override void OnCreated() => ShowSprites();

    /// <summary>
    /// After the last picture comes the first again. The list must hold at least one.
    /// </summary>
    private void ShowSprites() => (spriteRend.sprite, nextSpriteRend.sprite) = (sprites[currentSpriteIndex], sprites[(currentSpriteIndex + 1) % sprites.Count]);

    public override void OnFrame()
    {
        FitToScreen();
        colorTimer = (colorTimer + Clock.FrameTime) % colorChangeTime;
        spriteTimer += Clock.FrameTime;
        // By now the coming picture is fully shown. It moves to spriteRend as the timer returns to
        // 0, so the change of sprites is not seen.
        if (spriteTimer >= spritesChangeTime)
        {
            spriteTimer = 0;
            currentSpriteIndex = (currentSpriteIndex + 1) % sprites.Count;
            ShowSprites();
        }
        float transition = spriteTimer / spritesChangeTime;
        // Setting the whole colour also renews the alpha each frame, so the factors below do not
        // pile up. After 2.5 of 10 seconds they are 0.75 and 0.25.
        spriteRend.color = nextSpriteRend.color = gradient.At(colorTimer / colorChangeTime);
        spriteRend.Alpha *= 1 - transition;
        nextSpriteRend.Alpha *= transition;
    }

    /// <summary>Covers the screen, whatever its shape.</summary>
    private void FitToScreen()
    {
        // The camera's size is half its height: size 5 and aspect 2 give a view of 20 by 10.
        Vector2 view = 2 * gameCam.size * new Vector2(gameCam.Aspect, 1);
        if (view == fittedView) return;
        fittedView = view;
        // The first picture is the measure for them all.
        Rect area = sprites[0].Area;
        // The larger ratio covers both directions: a view of 20 by 10 over an area of 10 by 10
        // gives 2, and what is too high lies off the screen.
        float scale = MathF.Max(view.X / area.Width, view.Y / area.Height);
        Transform.LocalScale = new Vector3(scale, scale, 1);
        spriteRend.Transform.LocalPosition = nextSpriteRend.Transform.LocalPosition = new Vector3(-area.Center, 0);
    }
}
