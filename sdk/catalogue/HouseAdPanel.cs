using KamoKIDS.Subscription.Assets;
using KamoKIDS.Subscription.UI;

namespace KamoKIDS.Subscription;

/// <summary>A small card in the corner with one of the maker's other games. A tap leads to it in the catalogue.</summary>
public sealed class HouseAdPanel : Component
{
    private const float GROW_TIME = 0.4f, SHRINK_TIME = 0.2f;

    public BannerGameView view = null!;
    public RectTransform card = null!;

    /// <param name="tapped">Told each time.</param>
    public void Show(GamesTabGame game, bool isAnimated, AdOffset offset, Action tapped)
    {
        view.Setup(game);
        view.Clicked.Add(_ => tapped());
        card.AnchoredPosition += new Vector2(offset.x, offset.y);
        if (isAnimated) Grow(card);
    }

    internal static void Grow(Transform card)
    {
        Vector3 size = card.LocalScale;
        card.LocalScale = Vector3.Zero;
        Tween.Scale(card, size, GROW_TIME).With(Ease.OutBack);
    }

    public void Hide(bool isAnimated)
    {
        if (isAnimated) Tween.Scale(card, 0, SHRINK_TIME).OnComplete(Object.Destroy);
        else Object.Destroy();
    }
}
