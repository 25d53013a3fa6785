using KamoKIDS.Subscription.Assets;
using KamoKIDS.Subscription.UI;
using KamoKIDS.Utils;

namespace KamoKIDS.Subscription;

/// <summary>
/// One of the maker's other games over the whole screen, for a few seconds. Nothing on it leads anywhere: a child is looking, and waits
/// for her game.
/// </summary>
public sealed class HouseAdCard : Component
{
    /// <summary>Seconds. An ad of which the game hears nothing for longer than five is over.</summary>
    private const float TIME = 4.2f;

    public BannerGameView view = null!;
    public RectTransform card = null!;
    /// <summary>Fills until the game goes on.</summary>
    public Image clock = null!;
    public BasicButton closeButton = null!;

    private Action<bool>? ended;
    private float passed;

    /// <param name="isCloseable">It can be ended early.</param>
    /// <param name="ended">Told once, with whether it was there to its end.</param>
    public void Begin(GamesTabGame game, bool isCloseable, Action<bool> ended)
    {
        this.ended = ended;
        view.Setup(game);
        closeButton.Object.Active = isCloseable;
        GetComponent<Canvas>()!.SmallestSize = new Vector2(1536, 1536); // an upright window shows the whole card
        Object.SurviveScenes();
        HouseAdPanel.Grow(card);
    }

    public override void OnFrame()
    {
        passed += TimeUtils.CappedUnscaledDeltaTime;
        clock.FillAmount = passed / TIME;
        if (passed >= TIME) End(isWatched: true);
    }

    /// <summary>The player has seen enough.</summary>
    public void Close() => End(isWatched: false);

    private void End(bool isWatched)
    {
        Object.Destroy();
        Action<bool>? told = ended;
        ended = null;
        told?.Invoke(isWatched);
    }
}
