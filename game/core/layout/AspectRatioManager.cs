/// <summary>Keeps a scene filled, and its interface within reach, whatever the window's shape.</summary>
public class AspectRatioManager : Component
{
    /// <summary>Their whole reference size is always in the window.</summary>
    public List<Canvas> scalers = [];
    public List<CanvasHelper> safeAreaHelpers = [];
    public List<Image> imageBackground = [];
    public List<SpriteRenderer> spriteBackgrounds = [];
    /// <summary>These grow in width only.</summary>
    public List<SpriteRenderer> preservableSpriteBackgrounds = [];
    public Camera mainCamera = null!;

    // How everything was before the first fitting.
    private Vector2[] imageSizes = [];
    /// <summary>
    /// Entry i belongs to background i of the matching list, so adding, removing or reordering
    /// backgrounds after OnCreated breaks the pairing.
    /// </summary>
    private (Vector3 Scale, Bounds Bounds)[] sprites = [], preservableSprites = [];

    public Camera MainCamera => mainCamera;

    public override void OnCreated()
    {
        // Sizes must be read before the first UpdateAssets, which overwrites them; they are what a
        // background returns to when the window narrows again.
        imageSizes = [.. imageBackground.Select(static image => image.RectTransform.Rect.Size)];
        sprites = Measure(spriteBackgrounds);
        preservableSprites = Measure(preservableSpriteBackgrounds);

        // A listed sprite without bounds throws here, as Value is read unchecked.
        static (Vector3, Bounds)[] Measure(List<SpriteRenderer> backgrounds) => [.. backgrounds.Select(static sprite => (sprite.Transform.LocalScale, sprite.Bounds!.Value))];
    }

    public override void OnEnabled()
    {
        foreach (Canvas scaler in scalers) scaler.SmallestSize = scaler.referenceSize;
        Screen.Resized += UpdateAssets;
        // Resized only reports later changes, so the present window is fitted by hand.
        UpdateAssets();
    }

    public override void OnDisabled() => Screen.Resized -= UpdateAssets;

    public virtual void UpdateAssets()
    {
        foreach (CanvasHelper helper in safeAreaHelpers) helper.UpdateSafeArea();
        // A pixel area of 1920 by 1080 is 1920 / (1080 / 1536), about 2731 canvas units wide; a
        // narrower image is widened to that, its height following the sprite's proportions.
        for (int i = 0; i < imageBackground.Count; i++) imageBackground[i].TryFillCameraWidth(mainCamera.PixelArea, imageSizes[i], preserveAspect: true);
        for (int i = 0; i < spriteBackgrounds.Count; i++) spriteBackgrounds[i].TryFillCameraWidth(mainCamera, sprites[i].Scale, sprites[i].Bounds, preserveInitialHeight: false);
        // Only X is stretched: a sprite covering half the view gets twice its X scale and keeps
        // its Y scale.
        for (int i = 0; i < preservableSpriteBackgrounds.Count; i++)
            preservableSpriteBackgrounds[i].TryFillCameraWidth(mainCamera, preservableSprites[i].Scale, preservableSprites[i].Bounds, preserveInitialHeight: true);
    }
}
