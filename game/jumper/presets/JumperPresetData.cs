/// <summary>
/// Everything that tunes a climb. Seven columns, so that the fourth is the middle; levels of an even number of rows, so that the way ends there.
/// </summary>
public sealed class JumperPresetData : PlaceData
{
    /// <summary>A plain one, two kinds that are unlocked later, and last the one that only pretends.</summary>
    public required IReadOnlyList<Template> PlatformTemplates { get; init; }
    /// <summary>The same kinds for some of the rows.</summary>
    public IReadOnlyList<Template> PlatformTemplates2 { get; init; } = [];
    public required Template GiftPlatformTemplate { get; init; }
    public required Template GiftTemplate { get; init; }
    public required Template CoinTemplate { get; init; }
    /// <summary>Bursts where the gift is taken.</summary>
    public required Template TemplateFXGiftBox { get; init; }
    public required Template JumperChunkData { get; init; }
    public required Sprite GiftIcon { get; init; }
    /// <summary>On the popup that offers to go on.</summary>
    public required Sprite PlatformIcon { get; init; }
    public IReadOnlyList<Sprite> PopupGiftImages { get; init; } = [];

    public required Gradient SkyGradient { get; init; }
    public required Material SkyMaterial { get; init; }
    /// <summary>How far up the gradient a world unit leads.</summary>
    public required float SkyGradientMultiplier { get; init; }
    /// <summary>How many views lie between the sky's upper and its lower colour.</summary>
    public required float SkyHeightMultiplier { get; init; }

    /// <summary>In seconds.</summary>
    public required float CameraMovementSmoothTime { get; init; }
    public int GridWidth { get; init => field = value == 7 ? value : throw new ContentError("the grid has 7 columns"); } = 7;
    /// <summary>Rows that exist at a time: four of them below her.</summary>
    public required int GridHeight { get; init => field = value > 4 ? value : throw new ContentError($"{value} rows are too few"); }
    /// <summary>World units from column to column, and from row to row.</summary>
    public required float PlatformWidth { get; init; }
    public required float PlatformSpacing { get; init; }
    /// <summary>Jumps a second.</summary>
    public required float JumpSpeed { get; init; }
    public required float JumpHeight { get; init; }
    public required float FallSpeed { get; init; }
    /// <summary>The world comes down by this, once she is as high.</summary>
    public float RepositionDistance => GridHeight * PlatformSpacing;
    /// <summary>How high above her the camera looks before her first jump.</summary>
    public required float JumperCamOffset { get; init; }
    /// <summary>Height of the ground.</summary>
    public float FirstOffset { get; init; }
    /// <summary>In which row the gift waits, level by level.</summary>
    public required IReadOnlyList<int> LevelDistances
    {
        get;
        init
        {
            if (value.Count == 0) throw new ContentError("there are no levels");
            foreach (int rows in value)
                if (rows < 6 || rows % 2 != 0) throw new ContentError($"a level of {rows} rows does not end in the middle");
            field = value;
        }
    }

    public required AudioClip GiftCollectedSound { get; init; }
    public required IReadOnlyList<AudioClip> JumpSounds { get; init; }
}
