/// <summary>What lies on a nail: polish, a pattern, light and a gem. All of it is held by the nail's root.</summary>
public sealed class NailPicture
{
    private const string FOLDER = "styling/nails/";
    private readonly Image polish, pattern, gloss, gem;

    /// <summary>Its middle, as seen from the root. A gem lies there.</summary>
    public static Vector2 Middle { get; } = new Vector2(0, 118) * Image.DRAWN_PIXEL;

    /// <summary>Turned and scaled with the finger.</summary>
    public RectTransform Root { get; }
    /// <summary>The area that takes polish.</summary>
    public RectTransform Area => polish.RectTransform;
    public Transform Gem => gem.Transform;

    public NailPicture(string name, RectTransform parent)
    {
        Root = (RectTransform)new SceneObject(name, parent).Transform;
        Root.SizeDelta = Vector2.Zero;
        polish = Add("Polish", Root, Assets.Load<Sprite>(FOLDER + "mask"));
        pattern = Add("Pattern", Root);
        gloss = Add("Gloss", Root, Assets.Load<Sprite>(FOLDER + "gloss"));
        gem = Add("Gem", Root);
        Show(new FingerItemData(), null, null);
    }

    public void Show(FingerItemData finger, Texture? paint, NailActivityData? things)
    {
        polish.Object.Active = paint.IsAlive;
        if (paint.IsAlive)
        {
            polish.Material = new Material(polish.Name, Effect.Coloured);
            polish.Material.SetTexture("_ColorTex", paint);
        }
        Put(pattern, things.IsAlive ? NailActivityData.Find(things.NailPatterns, finger.PatternName)?.OnNailSprite : null);
        Put(gem, things.IsAlive ? NailActivityData.Find(things.NailGems, finger.GemName)?.ButtonSprite : null);
        gem.RectTransform.Pivot = new Vector2(0.5f);
        gem.RectTransform.AnchoredPosition = Middle;
        gloss.Object.Active = paint.IsAlive || pattern.Object.Active;
    }

    /// <summary>A picture that lies where it was drawn, counted from its parent.</summary>
    public static Image Add(string name, RectTransform parent, Sprite? sprite = null)
    {
        Image image = new SceneObject(name, parent).AddComponent<Image>();
        image.isHit = false;
        Put(image, sprite);
        return image;
    }

    public static void Put(Image image, Sprite? sprite)
    {
        image.Sprite = sprite;
        image.Object.Active = sprite.IsAlive;
        if (!sprite.IsAlive) return;
        image.RectTransform.Pivot = sprite.Pivot;
        image.SetNativeSize();
    }
}
