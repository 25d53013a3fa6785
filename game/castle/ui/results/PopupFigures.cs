/// <summary>Whoever played stands beside the popups of a mini-game: she pleads, shrugs or is glad. Runner and jumper share it.</summary>
public sealed class PopupFigures : Component
{
    private const int ACTION_TRACK = 0, VFX_TRACK = 1;
    private const float APPEAR_TIME = 0.35f;
    /// <summary>Hers, and how far below the middle a popup ends.</summary>
    private const float HEIGHT = 1150, HALF_WIDTH = 295, POPUP_END = 576, MARGIN = 60;

    public List<PopupAnimation> popupAnimations = [];
    public List<SkeletonGraphic> figures = [];
    /// <summary>Sparkles about her all the time.</summary>
    public ClipReference vfx = null!;

    private Vector2 place;

    public override void OnCreated() => place = ((RectTransform)Transform).AnchoredPosition;

    public override void OnEnabled() => Screen.Resized += Appear;
    public override void OnDisabled() => Screen.Resized -= Appear;

    /// <summary>They wear what she wears in the game.</summary>
    public void Wear(Skin? skin)
    {
        foreach (SkeletonGraphic figure in figures) figure.Wear(skin);
    }

    /// <param name="type">With <see cref="PopupAnimState.Empty"/> they go on with what they did.</param>
    public void Show(bool isShown, PopupAnimState type)
    {
        bool appears = isShown && !Object.Active;
        Object.Active = isShown;
        if (!isShown) return;
        if (appears)
        {
            Transform.LocalScale = Vector3.Zero;
            Appear();
        }
        if (type == PopupAnimState.Empty || popupAnimations.Find(each => each.state == type) is not { } chosen) return;
        for (int i = 0; i < figures.Count && i < chosen.animationReferenceAssets.Count; i++)
        {
            figures[i].Tracks.Loop(ACTION_TRACK, chosen.animationReferenceAssets[i]);
            figures[i].Tracks.Loop(VFX_TRACK, vfx);
        }
    }

    private void Appear() => Tween.Scale(Transform, TakePlace(), APPEAR_TIME).With(Ease.OutBack);

    /// <summary>In an upright window she stands below the popup, as large as there is room.</summary>
    /// <returns>How large.</returns>
    private float TakePlace()
    {
        Vector2 half = ((RectTransform)Transform.Parent!).Size / 2;
        bool isUpright = half.Y > half.X;
        float size = isUpright ? MathF.Min(1, (half.Y - POPUP_END - MARGIN) / HEIGHT) : 1;
        ((RectTransform)Transform).AnchoredPosition = isUpright ? new Vector2(0, -POPUP_END - HEIGHT * size) : place with { X = MathF.Max(place.X, HALF_WIDTH - half.X) };
        return size;
    }
}
