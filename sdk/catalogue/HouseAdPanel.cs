using KamoKIDS.Subscription.Assets;
using KamoKIDS.Subscription.UI;

namespace KamoKIDS.Subscription;

/// <summary>A small card in the corner with one of the maker's other games. A tap leads to it in the catalogue.</summary>
public sealed class HouseAdPanel : Component
{
    private const float GROW_TIME = 0.4f, SHRINK_TIME = 0.2f;

    public BannerGameView view = null!;
    public RectTransform card = null!;

    private readonly bool isUpright = SubscriptionRoot.PortraitMode;
    private Action? turned;

    /// <param name="tapped">Told each time.</param>
    /// <param name="turned">The hub has taken on the window's other shape, for which there is another panel.</param>
    public void Show(GamesTabGame game, bool isAnimated, AdOffset offset, Action tapped, Action turned)
    {
        this.turned = turned;
        view.Setup(game);
        view.Clicked.Add(_ => tapped());
        card.AnchoredPosition += new Vector2(offset.x, offset.y);
        if (isAnimated) Grow(card);
    }

    public override void OnFrame()
    {
        if (isUpright != SubscriptionRoot.PortraitMode) turned?.Invoke();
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
