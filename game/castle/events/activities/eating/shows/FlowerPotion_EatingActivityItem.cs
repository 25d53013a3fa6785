/// <summary>Vines grow round her, and their buds open and close again.</summary>
public sealed class FlowerPotion_EatingActivityItem : EatingActivityBaseItem
{
    public List<SpriteRenderer> backgrounds = [], sparkles = [];
    /// <summary>Each bud, and in the same place the open blossom.</summary>
    public List<SpriteRenderer> blossomsClosed = [], blossomsOpened = [];

    /// <summary>
    /// The times are fixed here and do not come from Eat: the vines fade in at 2 seconds, the buds
    /// open at 4, close from 6.2 and are gone by 8.2.
    /// </summary>
    protected override IEnumerator<Wait> TellShow()
    {
        Eat();
        yield return Wait.Seconds(2);
        AnimateSpritesOpacityChange(backgrounds, 1, 1);
        AnimateSpritesOpacityChange(blossomsClosed, 1, 0.5f);
        SetSpriteOpacity(sparkles, 1);
        yield return Wait.Seconds(2);
        Bloom(true, 0.5f);
        yield return Wait.Seconds(2.2f);
        Bloom(false, 1);
        yield return Wait.Seconds(1);
        // The wait before this matches the second that Bloom(false, 1) needs, so the buds are
        // fully back before they fade out.
        AnimateSpritesOpacityChange(backgrounds, 0, 1);
        AnimateSpritesOpacityChange(blossomsClosed, 0, 1);
        SetSpriteOpacity(sparkles, 0);
    }

    private void Bloom(bool isOpen, float seconds)
    {
        AnimateSpritesOpacityChange(blossomsClosed, isOpen ? 0 : 1, seconds);
        AnimateSpritesOpacityChange(blossomsOpened, isOpen ? 1 : 0, seconds);
        foreach (SpriteRenderer blossom in blossomsOpened)
        {
            // Set back only on opening, so that it grows from 0.3 to full size in each show. On
            // closing it shrinks from the size it has.
            if (isOpen) blossom.Transform.LocalScale = new Vector3(0.3f);
            Keep(Tween.Scale(blossom.Transform, isOpen ? 1 : 0.3f, seconds).With(isOpen ? Ease.OutBack : Ease.InQuad));
        }
    }

    protected override void Rest()
    {
        SetSpriteOpacity(backgrounds, 0);
        SetSpriteOpacity(blossomsClosed, 0);
        SetSpriteOpacity(blossomsOpened, 0);
        SetSpriteOpacity(sparkles, 0);
    }
}
