/// <summary>Knows the tuning of this scene's climb, and shows what can be won in it.</summary>
public sealed class JumperPresetController : Component
{
    private const float EGG_SCALE = 1.2f;

    public sealed class JumperPresetWithType
    {
        /// <summary>Comes with the bundle unless set.</summary>
        public JumperPresetData? presetData;
        public JumperPresetTypes presetType;
    }

    public List<JumperPresetWithType> presets = [];
    public Image progrssGiftIcon = null!;
    public MeshRenderer skyRenderer = null!;
    public List<Image> popupGiftImages = [];
    public Image? watchAdPopupPlatformImage;
    public JumperPresetTypes presetType;

    /// <summary>
    /// Built from the list by MapPresets and valid only until an entry's data changes, so a change
    /// there needs a new call. Types without live data are missing here.
    /// </summary>
    private readonly Dictionary<JumperPresetTypes, JumperPresetData> presetMap = [];
    private JumperPresetData? currentPreset;

    public JumperPresetTypes PresetType => presetType;
    /// <summary>
    /// Still null before OnCreated, or when the first entry has no data and nothing has set it
    /// since, although its type does not say so.
    /// </summary>
    public JumperPresetData CurrentPreset => currentPreset!;
    /// <summary>
    /// The last index exists because LevelDistances refuses an empty list.
    /// </summary>
    public int LastLevelDistance => CurrentPreset.LevelDistances[^1];

    private static PortalStates Portal => PlayerDataManager.Instance.PortalState;

    public override void OnCreated()
    {
        MapPresets();
        // The first entry serves, whatever its type, until Init chooses by presetType.
        currentPreset = presets.Count > 0 ? presets[0].presetData : null;
    }

    public void UpdatePresetsData(JumperPresetTypes type, JumperPresetData data)
    {
        // A type that is not in the list is ignored, not added.
        if (presets.Find(preset => preset.presetType == type) is not { } known) return;
        known.presetData = data;
        MapPresets();
        // The new data becomes current even if its type is not presetType. Icon, sky and popups
        // follow only with Init, which goes by presetType again.
        currentPreset = data;
    }

    public void Init()
    {
        // Without data for this type everything stays as it was, currentPreset included.
        if (!presetMap.TryGetValue(presetType, out JumperPresetData? data)) return;
        currentPreset = data;
        SetGiftIcon(data.GiftIcon);
        skyRenderer.material = data.SkyMaterial;
        // Has to come after currentPreset is set, because the popups are filled from
        // CurrentPreset.
        UpdatePopups(presetType);
    }

    public void SetGiftIcon(Sprite icon) => progrssGiftIcon.Sprite = icon;

    private void MapPresets()
    {
        presetMap.Clear();
        // Add throws on a key it already holds, so two entries with live data must not share a
        // type.
        foreach (JumperPresetWithType preset in presets)
            if (preset.presetData.IsAlive) presetMap.Add(preset.presetType, preset.presetData);
    }

    private void UpdatePopups(JumperPresetTypes preset)
    {
        if (watchAdPopupPlatformImage.IsAlive) watchAdPopupPlatformImage.Sprite = CurrentPreset.PlatformIcon;
        IReadOnlyList<Sprite> gifts = CurrentPreset.PopupGiftImages;
        // Tested before the preset's type, so an uncollected star goes ahead of every other gift.
        // It needs at least two popup pictures in the preset.
        if (Portal == PortalStates.SpawnStar && !PlayerDataManager.Instance.CollectedJumperPortalStar)
        {
            ShowOnly(gifts[1]);
            return;
        }
        if (preset == JumperPresetTypes.Portal)
        {
            // In any other state the portal's popups keep the pictures they have.
            if (Portal != PortalStates.SpawnEgg) return;
            ShowOnly(gifts[0]);
            if (popupGiftImages.Count > 0) popupGiftImages[0].Transform.LocalScale = new Vector3(EGG_SCALE, EGG_SCALE, 1);
            return;
        }
        // Images beyond the preset's gifts are hidden: with three images and two gifts the third
        // goes. The others get new pictures only in SpawnStar, which at this point means that the
        // star is already collected.
        for (int i = 0; i < popupGiftImages.Count; i++)
            if (i >= gifts.Count) popupGiftImages[i].Object.Active = false;
            else if (Portal == PortalStates.SpawnStar) popupGiftImages[i].Sprite = gifts[i];
    }

    private void ShowOnly(Sprite gift)
    {
        for (int i = 0; i < popupGiftImages.Count; i++)
            if (i == 0) popupGiftImages[i].Sprite = gift;
            else popupGiftImages[i].Object.Active = false;
    }
}
