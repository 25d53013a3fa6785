namespace ContentBuild.Sound;

/// <summary>The recipe of one sound effect.</summary>
/// <param name="File">Where it stands, for whoever has to mend it.</param>
public sealed record Effect(string Name, string File)
{
    /// <summary>True for a building block, which sounds only as a layer of others.</summary>
    public bool IsBlock { get; init; }
    /// <summary>How many takes the game may choose from; random values differ in each.</summary>
    public int Takes { get; init; }
    /// <summary>Loudness of its loudest tenth of a second, in LUFS.</summary>
    public double Level { get; init; }
    /// <summary>Share of the sound that reaches the room around it.</summary>
    public double Room { get; init; }
    /// <summary>Length of a loop in seconds; 0 for a sound that ends.</summary>
    public double Loop { get; init; }
    public int Line { get; init; }
    public List<Layer> Layers { get; } = [];
    /// <summary>All that decides how it sounds, the blocks it uses included.</summary>
    public string Describe(IReadOnlyDictionary<string, Effect> blocks) => $"{Name} {Level} {Room} {Loop}" + string.Concat(
        Layers.Select(layer => $"\n{layer.Kind} {string.Join(' ', layer.Words)}{(blocks.TryGetValue(layer.Kind, out Effect? block) ? block.Describe(blocks) : "")}"));

    /// <summary>It plays or sings notes, which are to stay in tune with the music.</summary>
    public bool IsTuned => Layers.Exists(static layer => layer.Kind == "notes" || Array.Exists(layer.Words, NamesNote));

    /// <summary>Only sounds that place something left or right are stereo; the game places the others in the room itself.</summary>
    public bool IsWide => Layers.Exists(layer => Array.Exists(layer.Words, word => word.StartsWith("pan=", StringComparison.Ordinal)));

    private static bool NamesNote(string word) => word.Split('=', '>', '|', '~') is ["pitch" or "sing", var first, ..] && Pitch.TryRead(first) is not null;
}

/// <summary>One line of a recipe: a kind of sound and how it is made.</summary>
public sealed record Layer(string Kind, string[] Words, int Line)
{
    /// <summary>What is said, sung or played in a take: of <c>say=hep|hopa</c> the first take has the first, and so on in turn.</summary>
    public IEnumerable<string> WordsOf(int take) => Words.Select(word =>
    {
        int start = word.IndexOf('=') + 1;
        if (word[..start] is not ("say=" or "sing=" or "play=")) return word;
        string[] choices = word[start..].Split('|');
        return word[..start] + choices[(take - 1) % choices.Length];
    });
}

/// <summary>What stands in one file of recipes.</summary>
/// <param name="Table">The enumeration with the names that the game asks for, if the file serves one.</param>
public sealed record RecipeFile(string Path, string? Table, IReadOnlyList<Effect> Effects)
{
    /// <summary>Folder of its built sounds.</summary>
    public string Folder => System.IO.Path.ChangeExtension(Path, null);
}
