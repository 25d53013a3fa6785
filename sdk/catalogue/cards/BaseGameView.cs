using KamoKIDS.Subscription.Assets;

namespace KamoKIDS.Subscription.UI;

/// <summary>A card with one game of the catalogue.</summary>
public abstract class BaseGameView : Component
{
    public RectTransform root = null!;
    public GamePicture image = null!;
    public BasicButton basicButton = null!;

    public GamesTabGame? Game { get; private set; }
    public Signal<BaseGameView> Clicked { get; } = new();

    public override void OnEnabled() => basicButton.OnClick.Add(Click);
    public override void OnDisabled() => basicButton.OnClick.Remove(Click);

    public virtual void Setup(GamesTabGame game)
    {
        Game = game;
        image.Texture = game.IconTexture;
    }

    /// <summary>It lets go of its pictures, which belong to the catalogue.</summary>
    public virtual void Dispose() => image.Texture = null;

    public virtual Vector2 PreferredSize() => root.Size;

    private void Click(BasicButton button) => Clicked.Raise(this);
}
