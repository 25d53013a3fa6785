/// <summary>Who climbs, and what lies behind her: the sky turns its colours with the height, and stretches of scenery come and go.</summary>
public sealed partial class JumperControllerV2
{
    private const int CHUNK_RESET_INDEX = -1, BIGGEST_CHUNK_RESET_INDEX_OFFSET = 3;
    /// <summary>World units to a step of the sky.</summary>
    private const float SKY_STEP = 10;
    /// <summary>How green the sky is when the first star comes out, and when all are there.</summary>
    private const float DUSK = 0.5f, NIGHT = 0.3f;
    /// <summary>World units that an upright window shows from side to side: without the outer columns, and with them. It widens in some seconds.</summary>
    private const float NARROW_VIEW = 11.2f, WIDE_VIEW = 14.6f, WIDENING_TIME = 1.5f;
    private const string SKIN_NAME = "jumperSkin";

    private int chunkIndex, biggestChunkIndex, backgroundGradientPosition;
    private bool reverseBackgroundGradient;
    private float skyGradientOffset, widening;
    private Color shownTop, shownBottom;
    private Material? sky;

    public void UpdateCamHeightAndWidth(float aspect)
    {
        previousAspect = aspect;
        camHeight = 2 * gameCamera.size;
        camWidth = camHeight * aspect;
        transformSky.LocalScale = new Vector3(camWidth, camHeight, 1);
    }

    /// <summary>The camera is as near as the columns that are in use allow.</summary>
    private void FrameColumns()
    {
        float wanted = gridTopIndex > NARROW_ROWS ? WIDE_VIEW : NARROW_VIEW;
        if (frame.minX == wanted) return;
        frame.minX = Smooth.Follow(frame.minX, wanted, ref widening, WIDENING_TIME);
        frame.UpdateCameraSize(gameCamera.Aspect);
    }

    /// <summary>Puts up the scenery, and dresses whoever was chosen and her likeness beside the popups.</summary>
    private void UpdateAssets()
    {
        SceneObject scenery = Preset.JumperChunkData.Copy(gameCamera.Transform);
        chunkList = scenery.GetComponent<JumperChunkData>()!.ChunkList;
        TempDataManager journey = TempDataManager.Instance;
        if (journey.PrincessSelectedForActivity == PrincessType.None) journey.PrincessSelectedForActivity = princessTypeDefault;
        PrincessType who = journey.PrincessSelectedForActivity;
        PrincessSkinsManager skins = PrincessSkinsManager.Instance;
        skins.RemoveCustomSkinFromCache(who);
        if (who == PrincessType.avatar) PrincessLooks.Show(who, skelAnim);
        else skins.SetCustomSkin(who, skelAnim, SKIN_NAME, useCustomizationSkinAsBase: false);
        skelAnim.Tracks.Loop(VFX_TRACK, vfx);
        skelAnim.Tracks.Loop(MOVEMENT_TRACK, idleAnimationIDs[0]);
        uiController.Figures.Wear(skelAnim.Skeleton.Skin);
        if (!AnalyticsWrapper.TryTrackFirstEntry(GroupName, journey.EntryTypeToActivity)) AnalyticsWrapper.TryTrackEntry(Group, GroupName, journey.EntryTypeToActivity);
        journey.EntryTypeToActivity = ActivityEntryType.NotSpecified;
        presetController.Init();
        foreach (BackgroundChunk chunk in chunkList) chunk.Init(Preset.RepositionDistance, 0);
        if (Player.PortalState == PortalStates.SpawnStar) presetController.SetGiftIcon(starGiftIcon);
    }

    private void CalculateBiggestChunkIndex()
    {
        biggestChunkIndex = 0;
        foreach (BackgroundChunk chunk in chunkList) biggestChunkIndex = Math.Max(biggestChunkIndex, chunk.ChunkIndex + BIGGEST_CHUNK_RESET_INDEX_OFFSET);
    }

    private void UpdateBackgroundChunkIndex()
    {
        foreach (BackgroundChunk chunk in chunkList) chunk.SetJumperChunkIndex(chunkIndex);
    }

    private void AdvanceScenery()
    {
        if (++chunkIndex > biggestChunkIndex) chunkIndex = CHUNK_RESET_INDEX;
        backgroundGradientPosition += reverseBackgroundGradient ? -1 : 1;
        UpdateBackgroundChunkIndex();
    }

    // ---- sky

    private void BeginSky()
    {
        skyGradientOffset = camHeight * 0.5f * Preset.SkyHeightMultiplier;
        sky = skyRenderer.material;
        OnLateFrame();
    }

    private void UpdateSkyPosition() => backgroundGradientPosition = reverseBackgroundGradient ? backgroundGradientPosition - 1 : Score;

    public override void OnLateFrame()
    {
        if (!sky.IsAlive) return;
        if (backgroundGradientPosition < 0) (backgroundGradientPosition, reverseBackgroundGradient) = (0, true);
        float height = backgroundGradientPosition * SKY_STEP, multiplier = Preset.SkyGradientMultiplier;
        float top = multiplier * (height - skyGradientOffset), bottom = multiplier * (height + skyGradientOffset);
        if (top > 1 && bottom > 1) reverseBackgroundGradient = true;
        Color topColor = Preset.SkyGradient.At(top), bottomColor = Preset.SkyGradient.At(bottom);
        if (topColor == shownTop && bottomColor == shownBottom) return;
        (shownTop, shownBottom) = (topColor, bottomColor);
        sky.SetColor("_TopColor", topColor);
        sky.SetColor("_BottomColor", bottomColor);
        if (stars.IsAlive) stars.Alpha = Math.Clamp((DUSK - topColor.G) / (DUSK - NIGHT), 0, 1);
    }
}
