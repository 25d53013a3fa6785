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
    private float colorTimer, spriteTimer, fittedWidth;

    public override void OnCreated() => ShowSprites();

    private void ShowSprites() => (spriteRend.sprite, nextSpriteRend.sprite) = (sprites[currentSpriteIndex], sprites[(currentSpriteIndex + 1) % sprites.Count]);

    public override void OnFrame()
    {
        FitToScreen();
        colorTimer = (colorTimer + Clock.FrameTime) % colorChangeTime;
        spriteTimer += Clock.FrameTime;
        if (spriteTimer >= spritesChangeTime)
        {
            spriteTimer = 0;
            currentSpriteIndex = (currentSpriteIndex + 1) % sprites.Count;
            ShowSprites();
        }
        float transition = spriteTimer / spritesChangeTime;
        spriteRend.color = nextSpriteRend.color = gradient.At(colorTimer / colorChangeTime);
        spriteRend.Alpha *= 1 - transition;
        nextSpriteRend.Alpha *= transition;
    }

    private void FitToScreen()
    {
        float width = 2 * gameCam.size * gameCam.Aspect;
        if (width == fittedWidth) return;
        fittedWidth = width;
        Rect area = sprites[0].Area;
        float scale = width / area.Width;
        Transform.LocalScale = new Vector3(scale, scale, 1);
        spriteRend.Transform.LocalPosition = nextSpriteRend.Transform.LocalPosition = new Vector3(-area.Center, 0);
    }
}
