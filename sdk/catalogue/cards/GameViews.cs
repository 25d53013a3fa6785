using KamoKIDS.Subscription.Assets;

namespace KamoKIDS.Subscription.UI;

/// <summary>The game's icon and what it is called.</summary>
public sealed class StandardGameView : BaseGameView
{
    private const float WIDTH_WITH_WAY = 850;

    public Label title = null!, subtitle = null!;
    /// <summary>Says that there is more behind the card. On a narrow one the words need its place.</summary>
    public SceneObject? way;

    public override void Setup(GamesTabGame game)
    {
        base.Setup(game);
        (title.Text, subtitle.Text) = (game.title, game.subtitle);
    }

    public override void OnFrame()
    {
        if (way.IsAlive) way.Active = root.Size.X >= WIDTH_WITH_WAY;
    }
}

/// <summary>A wide picture over the icon and the name. The card is as wide as the picture wants to be.</summary>
public abstract class BannerGameView : BaseGameView
{
    /// <summary>The picture's height with its frame.</summary>
    public RectTransform imageHolder = null!;
    public GamePicture icon = null!;
    public Label title = null!, subtitle = null!;

    protected abstract Texture? BannerOf(GamesTabGame game);

    public override void Setup(GamesTabGame game)
    {
        base.Setup(game);
        (title.Text, subtitle.Text, icon.Texture) = (game.title, game.subtitle, game.IconTexture);
        if (BannerOf(game) is { IsDestroyed: false } banner) image.Texture = banner;
        root.SetSize(0, PreferredSize().X);
    }

    public override void Dispose()
    {
        base.Dispose();
        icon.Texture = null;
    }

    public override Vector2 PreferredSize() =>
        Game is not null && BannerOf(Game) is { IsDestroyed: false } banner ? new Vector2(banner.Size.X / banner.Size.Y * imageHolder.Size.Y, root.Size.Y) : root.Size;
}

public sealed class TopGameView : BannerGameView
{
    protected override Texture? BannerOf(GamesTabGame game) => game.TopGamesTexture;
}

public sealed class NewGameView : BannerGameView
{
    protected override Texture? BannerOf(GamesTabGame game) => game.NewGamesTexture;
}

/// <summary>What is new in a game, in the game's own colour.</summary>
public sealed class NewContentGameView : BaseGameView
{
    public GamePicture icon = null!;
    public Image bottomGroupBackground = null!;
    public Label iconTitle = null!, iconSubtitle = null!, imageTitle = null!, imageDescription = null!;

    public override void Setup(GamesTabGame game)
    {
        base.Setup(game);
        (image.Texture, icon.Texture) = (game.NewContentTexture, game.IconTexture);
        (iconTitle.Text, iconSubtitle.Text) = (game.title, game.subtitle);
        (imageTitle.Text, imageDescription.Text) = (game.new_content_title, game.new_content_description_short);
        if (Color.TryParse(game.new_content_accent_color, out Color accent)) bottomGroupBackground.Color = accent;
    }

    public override void Dispose()
    {
        base.Dispose();
        icon.Texture = null;
    }
}
