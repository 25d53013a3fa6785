/// <summary>Knows how a horse wears its hair, shows it and remembers changes.</summary>
public sealed class HorseHairController : Component
{
    public HorseAnimationsData horseAnimationsData = null!;

    private HorseType horseType;
    private Skeleton horseSkeleton = null!;

    public HorseHairType CurrentlySelectedHair { get; private set; }

    /// <summary>Shows a horse's hair on a figure.</summary>
    public void Init(HorseType type, Skeleton skeleton)
    {
        (horseType, horseSkeleton) = (type, skeleton);
        UpdateHairStatus();
        HandleHairInitialization();
    }

    private void UpdateHairStatus()
    {
        PlayerDataManager player = PlayerDataManager.Instance;
        if (player.GetHorseSpawnData(horseType) is not { } spawnData) Log.Error("NullReferenceException, _horseSpawnData == null");
        else CurrentlySelectedHair = player.GetIsHairChanged(horseType) ? player.GetCurrentHorseHair(horseType) : spawnData.DefaultHorseHairType;
    }

    /// <summary>Its hair lies as it was last done. All styles share one track, so that each takes the place of the last.</summary>
    public void HandleHairInitialization()
    {
        if (SteadyPose(CurrentlySelectedHair) is { } style) horseSkeleton.Tracks.Set(style.Ind, style.RefAni, mix: 0);
        else horseSkeleton.Tracks.Set(horseAnimationsData.DefaultHair.Ind, (Clip?)null, mix: 0);
    }

    /// <summary>The hair changes before the player's eyes, and stays so.</summary>
    /// <returns>False when the horse wears it so already.</returns>
    public bool TryChangeHorseHair(HorseHairType style)
    {
        if (style == CurrentlySelectedHair) return false;
        CurrentlySelectedHair = style;
        PlayerDataManager.Instance.SetHorseSelectedHair(horseType, style, _save: true);
        if (Transition(style) is { } change) horseSkeleton.Tracks.Set(change.Ind, change.RefAni);
        else HandleHairInitialization();
        return true;
    }

    /// <summary>Each ends in the steady pose of its style.</summary>
    private AniTrackRef? Transition(HorseHairType style) => style switch
    {
        HorseHairType.Braids => horseAnimationsData.ActivityBraidHair,
        HorseHairType.Curly => horseAnimationsData.ActivityCurlyHair,
        HorseHairType.Straight => horseAnimationsData.ActivityStraightHair,
        HorseHairType.Wavy => horseAnimationsData.ActivityWavyHair,
        _ => null,
    };

    private AniTrackRef? SteadyPose(HorseHairType style) => style switch
    {
        HorseHairType.Braids => horseAnimationsData.BraidHair,
        HorseHairType.Curly => horseAnimationsData.CurlyHair,
        HorseHairType.Straight => horseAnimationsData.StraightHair,
        HorseHairType.Wavy => horseAnimationsData.WavyHair,
        _ => null,
    };
}
