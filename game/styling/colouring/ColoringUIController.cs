/// <summary>The wall of pictures, and later the tools and paints around the chosen one. It tells what the player wants to paint with.</summary>
public sealed class ColoringUIController : Component
{
    private const float INITIAL_DRAWINGS_BUTTON_ANIM_DELAY = 0.5f, BUTTON_GAP = 0.07f, APPEARING_TIME = 0.5f;
    private const int DEFAULT_DRAWINGS_COUNT = 6;
    /// <summary>How much larger than a paint its mark is, in canvas units.</summary>
    private const float MARK_SIZE_OFFSET = 34;
    /// <summary>The height for which the pictures' places are given, in canvas units.</summary>
    private const float WALL_HEIGHT = 1536;
    /// <summary>The way home lies above the paper where there is no room beside it.</summary>
    private const float HOME_HEIGHT = 260;
    /// <summary>An upright window up to so high for its width has that room; the paper reaches up to its edge there, and takes some of the share of tools and paints.</summary>
    private const float NEARLY_SQUARE = 1.2f, TOP_MARGIN = 94, LOW_TOOLS = 0.47f;
    /// <summary>Below the paper the paint box is wide, and larger.</summary>
    private const float WIDE_BOX_SCALE = 1.46f, BOX_MARGIN = 30;
    /// <summary>What the tools need at the left.</summary>
    private const float TOOLS_WIDTH = 280;

    private static readonly Vector2 boxSize = new(563.2f, 1463.4f), wideBoxSize = new(1050, 860);

    /// <summary>Shown one after the other.</summary>
    public SceneObject uiSelection = null!, uiGame = null!;
    public Template drawingButtonPrefab = null!, colorTemplate = null!, effectTemplate = null!;
    public ScrollView scrollRect = null!;
    public SceneObject scrollBackButton = null!, scrollForwardButton = null!;
    /// <summary>Free room to the left and right of the pictures.</summary>
    public float wallMargin = 326;
    public Button btnHome = null!, btnDone = null!, btnClear = null!;
    public List<PaintingToolButton> tools = [];
    public ColorCategoryButton colorsTabButton = null!, effectsTabButton = null!;
    /// <summary>An ad opens the locked patterns.</summary>
    public Button adButton = null!;
    public RectTransform paletteMark = null!, colorParent = null!, effectsParent = null!;
    public CoinsBar coinsBar = null!;
    public CollectableStarButton starButton = null!;
    /// <summary>The paper lies in here, and what it is painted with in there.</summary>
    public RectTransform picturePosition = null!, toolsPosition = null!;
    /// <summary>Beside the paper it is narrow and high.</summary>
    public RectTransform paintBox = null!;

    private readonly List<DrawingSelectButton> pictureButtons = [];
    private readonly List<PaletteButton> paletteEffects = [];
    private PaletteButton? lastColor, lastEffect;
    private bool isButtonClickSoundEnabled;

    public IReadOnlyList<DrawingSelectButton> PictureButtons => pictureButtons;

    public event Action<PaletteColorData>? OnPaintSelect;
    public event Action<PaintingTools>? OnPaintingToolSelect;

    public override void OnEnabled()
    {
        colorsTabButton.OnClick += SelectColorsTab;
        effectsTabButton.OnClick += SelectEffectsTab;
        foreach (PaintingToolButton tool in tools) tool.OnClick += SelectPaintingTool;
        AdServices.OnRewardedAdsChange += ShowPayment;
    }

    public override void OnDisabled()
    {
        colorsTabButton.OnClick -= SelectColorsTab;
        effectsTabButton.OnClick -= SelectEffectsTab;
        foreach (PaintingToolButton tool in tools) tool.OnClick -= SelectPaintingTool;
        AdServices.OnRewardedAdsChange -= ShowPayment;
    }

    // ---- the wall of pictures

    /// <summary>Hangs up the pictures. Those of the ranch come once the player knows the way there.</summary>
    public void Init(IReadOnlyList<DrawingData> drawingsData, int rewardDrawingCoins)
    {
        float right = 0;
        for (int i = 0; i < drawingsData.Count; i++)
        {
            DrawingData data = drawingsData[i];
            if (data.DrawingPlace == RoomID.HorseRanch && !PlayerDataManager.Instance.CompletedTeleportingTutorial) continue;
            DrawingSelectButton button = drawingButtonPrefab.Copy(scrollRect.Content).GetComponent<DrawingSelectButton>()!;
            button.SetData(data, rewardDrawingCoins);
            button.Transform.LocalScale = Vector3.Zero;
            Tween.Scale(button.Transform, 1, APPEARING_TIME).With(Ease.OutBounce).After(INITIAL_DRAWINGS_BUTTON_ANIM_DELAY + i * BUTTON_GAP);
            pictureButtons.Add(button);
            right = MathF.Max(right, data.PositionOffset.X);
        }
        pictureButtons.Sort(static (one, other) => one.DrawingIndex.CompareTo(other.DrawingIndex));
        scrollRect.Content!.SetSize(0, right + wallMargin);
        bool isScrolling = pictureButtons.Count > DEFAULT_DRAWINGS_COUNT;
        scrollRect.Enabled = scrollBackButton.Active = scrollForwardButton.Active = isScrolling;
        ShowPayment();
    }

    /// <summary>Where there are no films, coins open pictures, and all paints are free. What is open stays open while this picture is painted.</summary>
    private void ShowPayment()
    {
        bool isForFilm = Payments.FilmOrCoins == Payment.Film;
        coinsBar.Object.Active = !isForFilm && uiSelection.IsAlive && pictureButtons.Exists(static button => button.IsLocked);
        if (!isForFilm) UnlockPaletteEffects();
    }

    public override void OnFrame()
    {
        if (!uiSelection.IsAlive) return;
        // In an upright window the wall behind them is larger, and they hang on its rails there too.
        RectTransform window = scrollRect.RectTransform, content = scrollRect.Content!;
        content.LocalScale = new Vector3(MathF.Max(1, window.Size.Y / WALL_HEIGHT));
        // In a very wide window they all fit, and hang in its middle.
        float spare = ((RectTransform)window.Parent!).Size.X - content.Size.X * content.LocalScale.X;
        window.SizeDelta = new Vector2(-MathF.Max(0, spare), 0);
        if (!scrollRect.Enabled) return;
        float seen = scrollRect.NormalizedPosition.X;
        (scrollBackButton.Active, scrollForwardButton.Active) = (spare < 0 && seen > 0.01f, spare < 0 && seen < 0.99f);
    }

    public void UnloadUISelection() => uiSelection.Destroy();

    // ---- tools and paints

    /// <summary>Fills the paint box and takes the first of everything.</summary>
    public void OpenPaintBox(ColoringPaletteData palette)
    {
        uiGame.Active = true;
        foreach (PaletteColorData data in palette.DrawingColors) Add(colorTemplate, colorParent, data);
        foreach (PaletteEffectData data in palette.DrawingEffects) paletteEffects.Add(Add(effectTemplate, effectsParent, data));
        adButton.Object.Active = paletteEffects.Exists(static effect => effect.IsLocked);
        SelectPaintingTool(PaintingTools.Pencil);
        SelectColorsTab();
        isButtonClickSoundEnabled = true;
    }

    private PaletteButton Add(Template template, RectTransform parent, PaletteColorData data)
    {
        PaletteButton button = template.Copy(parent).GetComponent<PaletteButton>()!;
        button.SetData(data, data.IsLocked && Payments.FilmOrCoins == Payment.Film);
        button.OnChosen += SelectPaint;
        return button;
    }

    public void SelectPaintingTool(PaintingTools tool)
    {
        foreach (PaintingToolButton each in tools) each.SetInHand(each.tool == tool);
        OnPaintingToolSelect?.Invoke(tool);
        Click();
    }

    public void SelectColorsTab() => SelectTab(colorsTabButton, effectsTabButton, colorParent, lastColor);
    public void SelectEffectsTab() => SelectTab(effectsTabButton, colorsTabButton, effectsParent, lastEffect);

    private void SelectTab(ColorCategoryButton open, ColorCategoryButton closed, RectTransform paints, PaletteButton? last)
    {
        open.SetActive(true);
        closed.SetActive(false);
        SelectPaint(last.OrNone ?? paints.Object.GetComponentsInChildren<PaletteButton>().Find(static button => !button.IsLocked)!);
    }

    private void SelectPaint(PaletteButton button)
    {
        if (button.Data is PaletteEffectData) lastEffect = button;
        else lastColor = button;
        paletteMark.SetParent(button.Transform, keepsPlace: false);
        paletteMark.AnchoredPosition = Vector2.Zero;
        paletteMark.SizeDelta = ((RectTransform)button.Transform).Size + new Vector2(MARK_SIZE_OFFSET);
        OnPaintSelect?.Invoke(button.Data);
        Click();
    }

    public void UnlockPaletteEffects()
    {
        foreach (PaletteButton effect in paletteEffects) effect.SetLocked(false);
        adButton.Object.Active = false;
    }

    private void Click()
    {
        if (isButtonClickSoundEnabled) UISounds.ButtonClick.Play();
    }

    // ---- the paper

    /// <summary>The paper lies between the tools and the paints; in an upright window it lies above both, as wide as the window.</summary>
    private void ArrangeDesk()
    {
        Vector2 desk = ((RectTransform)uiGame.Transform).Size;
        bool isUpright = desk.Y > desk.X, isHomeBeside = desk.Y < NEARLY_SQUARE * desk.X;
        float above = isHomeBeside ? TOP_MARGIN : HOME_HEIGHT, below = desk.Y * (isHomeBeside ? LOW_TOOLS : 0.5f);
        float size = isUpright ? below / WALL_HEIGHT : MathF.Min(1, desk.Y / WALL_HEIGHT); // notches take from its height
        toolsPosition.LocalScale = new Vector3(size);
        toolsPosition.SizeDelta = new Vector2(desk.X, isUpright ? below : desk.Y) / size;
        toolsPosition.AnchoredPosition = new Vector2(0, isUpright ? (below - desk.Y) / 2 : 0);
        float boxScale = isUpright ? MathF.Min(WIDE_BOX_SCALE, (toolsPosition.SizeDelta.X - TOOLS_WIDTH - BOX_MARGIN) / wideBoxSize.X) : 1;
        paintBox.SizeDelta = isUpright ? wideBoxSize : boxSize;
        paintBox.LocalScale = new Vector3(boxScale);
        paintBox.AnchoredPosition = new Vector2(-paintBox.SizeDelta.X * boxScale / 2 - BOX_MARGIN, 0);
        colorParent.GetComponent<GridLayout>()!.Columns = isUpright ? 6 : 3;
        effectsParent.GetComponent<GridLayout>()!.Columns = isUpright ? 4 : 2;
        picturePosition.AnchoredPosition = isUpright ? new Vector2(0, (below - above) / 2) : new Vector2(-145, 0);
        picturePosition.SizeDelta = isUpright ? new Vector2(-100, -below - above) : new Vector2(-849, -94);
    }

    /// <summary>Puts the paper where the tools leave room for it, as large as fits.</summary>
    public void SetPaintingPosition(SpriteRenderer paper, Camera gameCamera)
    {
        ArrangeDesk();
        Span<Vector3> corners = stackalloc Vector3[4];
        picturePosition.GetWorldCorners(corners);
        Vector3 low = gameCamera.ScreenToWorld(new Vector2(corners[0].X, corners[0].Y), 0), high = gameCamera.ScreenToWorld(new Vector2(corners[2].X, corners[2].Y), 0);
        Rect area = paper.sprite!.Area;
        float scale = MathF.Min((high.X - low.X) / area.Width, (high.Y - low.Y) / area.Height);
        paper.Transform.LocalScale = new Vector3(scale);
        paper.Position = ((low + high) / 2 - new Vector3(area.Center * scale, 0)) with { Z = paper.Position.Z };
    }
}
