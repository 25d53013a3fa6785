/// <summary>The two pages of tools. The second is for whoever likes it glittering.</summary>
public enum MakeUpPage { Regular = 0, Iap = 1 }

/// <summary>The tray with the tools for one part of the face at a time. It slides away while one of them is used.</summary>
public sealed class MakeUpPanelController : Component
{
    private const int DEFAULT_ITEM_COUNT_IN_SCREEN = 8;
    private const float PANEL_MOVE_DURATION = 0.45f, SHOW_BUTTON_DELAY = 0.1f, MOVE_ANIM_DURATION = 0.73f, CELL_HEIGHT = 220, BACKGROUND_CHANGE_DURATION = 0.6f;
    /// <summary>Left free beside the tray, and below it.</summary>
    private const float MARGIN = 300, LOWER_MARGIN = 23;

    /// <summary>Of the tray with one row of tools, and with two.</summary>
    private static readonly Vector2 wideSize = new(2125, 300), tallSize = new(1120, 540);

    public List<MakeUpTool> makeupTools = [];
    public List<MakeUpTypeButton> makeupTypeButtons = [];
    public Button pageSwitchButton = null!;
    public Image pageSign = null!, tray = null!;
    public Sprite starsSign = null!, heartsSign = null!, regularTray = null!, starsTray = null!, regularTab = null!, starsTab = null!;
    /// <summary>The room of the second page, above that of the first.</summary>
    public SpriteRenderer iapRoomBackgroundSpriteRenderer = null!;
    public ParticleSystem iapPageParticles = null!;
    /// <summary>Slides out of the picture.</summary>
    public RectTransform panelTransform = null!;
    /// <summary>Leave together with the tray.</summary>
    public CanvasGroup typeButtonsGroup = null!;
    public MakeUpBrush brush = null!;
    public PrincessMakeUpsManager princessMakeUpsManager = null!;
    public MakeUpSoundController soundsController = null!;
    public MakeUpAnimationController animController = null!;

    private readonly Dictionary<MakeUpType, List<MakeUpToolData>> tools = [];
    private PlayedSound? appearing, glittering;
    private MakeUpType currentMakeUpType;
    private bool isTrayShown = true;

    public MakeUpPage CurrentMakeUpPage { get; private set; }
    /// <summary>A tool was taken, or is to be bought.</summary>
    public Action<MakeUpTool, bool>? OnItemClick { get; set; }
    /// <summary>Visits to each page, and seconds there.</summary>
    public (int Visits, float Seconds)[] Pages { get; } = new (int, float)[2];

    /// <param name="all">Every tool there is.</param>
    public void Init(IReadOnlyList<MakeUpToolData> all)
    {
        foreach (MakeUpType type in Enum.GetValues<MakeUpType>())
            tools[type] = [.. all.Where(tool => tool.Type == type && NumberOf(tool.Name) > 0).OrderBy(static tool => NumberOf(tool.Name))];
        foreach (MakeUpTypeButton button in makeupTypeButtons)
        {
            button.Init();
            button.OnClick = types => SelectMakeUpType(types[0]);
        }
        foreach (MakeUpTool tool in makeupTools)
        {
            tool.panel = this;
            tool.OnClick = (_, isUnlocked) => SelectMakeupTool(tool, isUnlocked);
        }
        pageSwitchButton.Clicked.Add(SwitchMakeUpPage);
        SelectMakeUpType(Chance.Pick(makeupTypeButtons).makeUpType);
        foreach (MakeUpTool tool in makeupTools) Tween.CancelAll(tool.ContentParentTransform.Object); // they come when the player can see it
    }

    public void ReloadCurrentTools() => SelectMakeUpType(currentMakeUpType);

    public override void OnFrame()
    {
        Pages[(int)CurrentMakeUpPage].Seconds += Clock.FrameTime;
        FitScreen();
    }

    /// <summary>The tray leaves room for the buttons beside it. In an upright window it has two rows: in one, the tools would be too small for a finger.</summary>
    private void FitScreen()
    {
        Vector2 room = ((RectTransform)panelTransform.Parent!).Size;
        // a wide one would cover the jars that stand on the table
        (Vector2 size, float largest) = room.Y > room.X ? (tallSize, 1.2f) : (wideSize, 1);
        float scale = MathF.Min(largest, (room.X - 2 * MARGIN) / size.X);
        if (panelTransform.LocalScale.X == scale && panelTransform.SizeDelta == size) return;
        Tween.CancelAll(panelTransform.Object);
        panelTransform.SizeDelta = size;
        panelTransform.LocalScale = new Vector3(scale);
        panelTransform.AnchoredPosition = TrayPlace;
        PlaceTools();
    }

    /// <summary>Where its middle is, or goes.</summary>
    private Vector2 TrayPlace
    {
        get
        {
            float half = panelTransform.SizeDelta.Y / 2 * panelTransform.LocalScale.X;
            return new Vector2(0, isTrayShown ? half + LOWER_MARGIN : -half - LOWER_MARGIN);
        }
    }

    private void PlaceTools()
    {
        int rows = panelTransform.SizeDelta == tallSize ? 2 : 1, count = makeupTools.Count(static slot => slot.Object.Active), columns = (count + rows - 1) / rows;
        float scale = MathF.Min(1, (float)DEFAULT_ITEM_COUNT_IN_SCREEN / rows / columns);
        Vector2 cell = panelTransform.SizeDelta * new Vector2(0.93f, 0.86f) / new Vector2(columns, rows);
        for (int i = 0; i < count; i++)
        {
            RectTransform place = (RectTransform)makeupTools[i].Transform;
            place.AnchoredPosition = new Vector2(i % columns - (columns - 1) / 2f, (rows - 1) / 2f - i / columns) * cell;
            place.LocalScale = new Vector3(scale);
        }
    }

    // ---- which tools

    /// <summary>The tool's place among those of its type on both pages, from 1; 0 for what is no tool.</summary>
    public static int NumberOf(string toolName) => int.TryParse(toolName.AsSpan(toolName.IndexOf('_') + 1), out int number) ? number : 0;

    public IReadOnlyList<MakeUpToolData> GetToolsData(MakeUpType type) => tools[type];
    public MakeUpToolData? GetToolData(MakeUpType type, string name) => tools[type].Find(tool => tool.Name == name);

    public bool IsToolUnlocked(MakeUpToolData tool) =>
        tool.UnlockType is not (CustomizationItemUnlockType.Coins or CustomizationItemUnlockType.Ad) || PlayerDataManager.Instance.IsMakeUpToolUnlocked(tool.Type, tool.Name);

    /// <summary>The second page has as many as the tray usually holds; the first has the rest.</summary>
    private List<MakeUpToolData> ToolsOnPage()
    {
        List<MakeUpToolData> all = tools[currentMakeUpType];
        int first = all.Count - DEFAULT_ITEM_COUNT_IN_SCREEN;
        return CurrentMakeUpPage == MakeUpPage.Regular ? all[..first] : all[first..];
    }

    public void SelectMakeUpType(MakeUpType type)
    {
        currentMakeUpType = type;
        foreach (MakeUpTypeButton button in makeupTypeButtons) button.Interactable = button.makeUpType != type;
        List<MakeUpToolData> shown = ToolsOnPage();
        for (int i = 0; i < makeupTools.Count; i++)
        {
            MakeUpTool slot = makeupTools[i];
            slot.Object.Active = i < shown.Count;
            if (i >= shown.Count) continue;
            slot.SetData(shown[i], CELL_HEIGHT, IsToolUnlocked(shown[i]));
            Transform content = slot.ContentParentTransform;
            Tween.CancelAll(content.Object);
            content.LocalScale = Vector3.Zero;
            Tween.Scale(content, 1, MOVE_ANIM_DURATION).With(Ease.OutBounce).After(i * SHOW_BUTTON_DELAY);
            slot.appearParticles.Stop(vanishes: true);
            slot.appearParticles.delay = i * SHOW_BUTTON_DELAY;
            if (CurrentMakeUpPage == MakeUpPage.Iap) slot.appearParticles.Play();
        }
        PlaceTools();
        ShowWorn();
        SoundController.Instance.OrNone?.StopAudioSource(appearing);
        appearing = SoundController.Instance.OrNone?.PlayMinigameSound(MinigameSounds.MakeUpToolsAppear, 1.2f, _customClipDuration: shown.Count * 0.15f);
        if (CurrentMakeUpPage == MakeUpPage.Iap) animController.TryPlayIapPageReactionAnimation();
    }

    /// <summary>What she wears lies on the tray in light.</summary>
    public void ShowWorn()
    {
        IReadOnlyDictionary<MakeUpType, string> worn = princessMakeUpsManager.CurrentItems;
        foreach (MakeUpTool slot in makeupTools)
            if (slot.Data is { } tool) slot.Interactable = worn.GetValueOrDefault(tool.Type) != tool.Name;
    }

    public void SelectMakeupTool(MakeUpTool tool, bool isUnlocked) => OnItemClick?.Invoke(tool, isUnlocked);

    // ---- the tray

    public void ShowMakeupSelectionPanel(bool isEnabled)
    {
        isTrayShown = isEnabled;
        Tween.CancelAll(panelTransform.Object);
        Tween.AnchoredPosition(panelTransform, TrayPlace, PANEL_MOVE_DURATION).With(Ease.OutSine);
        Tween.CancelAll(typeButtonsGroup.Object);
        Tween.Alpha(typeButtonsGroup, isEnabled ? 1 : 0, PANEL_MOVE_DURATION);
        typeButtonsGroup.blocksInput = typeButtonsGroup.interactable = isEnabled;
        if (isEnabled) ShowWorn();
    }

    // ---- the other page

    public void SwitchMakeUpPage()
    {
        TrackPageSwitch();
        bool hasStars = CurrentMakeUpPage == MakeUpPage.Regular;
        CurrentMakeUpPage = hasStars ? MakeUpPage.Iap : MakeUpPage.Regular;
        UISounds.ButtonClick.Play();
        (pageSign.Sprite, tray.Sprite) = hasStars ? (heartsSign, starsTray) : (starsSign, regularTray);
        foreach (MakeUpTypeButton button in makeupTypeButtons) button.plainTab = hasStars ? starsTab : regularTab;
        Tween.CancelAll(iapRoomBackgroundSpriteRenderer.Object);
        float from = iapRoomBackgroundSpriteRenderer.Alpha;
        Tween.Value(from, hasStars ? 1 : 0, BACKGROUND_CHANGE_DURATION, alpha => iapRoomBackgroundSpriteRenderer.Alpha = alpha, iapRoomBackgroundSpriteRenderer);
        SelectMakeUpType(currentMakeUpType);
        SoundController.Instance.OrNone?.StopAudioSource(glittering);
        if (hasStars)
        {
            iapPageParticles.Play();
            glittering = SoundController.Instance.OrNone?.PlayMinigameSound(MinigameSounds.MakeUpIapPageOnSparkles, _isSpatial: true); // or it could not be stopped
            soundsController.PlayIapPageMusic();
        }
        else
        {
            iapPageParticles.Stop();
            soundsController.StopPlayingIapPageMusic();
        }
    }

    /// <summary>The page that is left was visited once more.</summary>
    public void TrackPageSwitch() => Pages[(int)CurrentMakeUpPage].Visits++;
}
