/// <summary>Something pretty that stands before a wall and comes with it. It makes way when the place becomes a stage.</summary>
public sealed class DecorativeItemLoader : Component
{
    public SpriteRenderer spriteRenderer = null!;
    public BackgroundSprite spriteName;

    public SpriteRenderer SpriteRend => spriteRenderer;

    public async void LoadSprite()
    {
        Sprite? picture = await Assets.LoadBeside<Sprite>(RoomBackgroundPart.PathOf(spriteName));
        if (!IsDestroyed) spriteRenderer.sprite = picture;
    }
}
