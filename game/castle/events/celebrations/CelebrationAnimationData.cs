/// <summary>A move that princesses make at parties.</summary>
public sealed record CelebrationAnimation
{
    /// <summary>How often it comes, beside the others of its table.</summary>
    public float ProbabilityCof { get; init; } = 1;
    public required ClipReference Animation { get; init; }
    /// <summary>Lead into it and out of it; it has both or neither.</summary>
    public ClipReference? StartAnimation { get; init; }
    public ClipReference? EndAnimation { get; init; }
    public CelebrationSounds SoundType { get; init; }

    public bool HasStartEnd => StartAnimation.IsAlive || EndAnimation.IsAlive;
}

/// <summary>What princesses do at each kind of party.</summary>
public sealed class CelebrationAnimationData : Asset
{
    public sealed record CelebrationTypeAnimations(CelebrationTypes Type, IReadOnlyList<CelebrationAnimation> Animations);

    public required IReadOnlyList<CelebrationTypeAnimations> PartyAnimations { get; init; }

    /// <summary>Made by <see cref="InitializeAnimationWeights"/>.</summary>
    public IReadOnlyDictionary<CelebrationTypes, CelebrationWeightedAnimations> BirthdayAnimations { get; private set; } = new Dictionary<CelebrationTypes, CelebrationWeightedAnimations>();

    public void InitializeAnimationWeights() => BirthdayAnimations = PartyAnimations.ToDictionary(static table => table.Type, static table => new CelebrationWeightedAnimations(table.Animations));
}

/// <summary>Draws moves by their weights.</summary>
public sealed class CelebrationWeightedAnimations
{
    private readonly List<(float Start, CelebrationAnimation Animation)> birthdayTypeAnimations = [];

    public float TotalAnimationsWeight { get; }

    public CelebrationWeightedAnimations(IReadOnlyList<CelebrationAnimation> animations)
    {
        foreach (CelebrationAnimation animation in animations)
        {
            birthdayTypeAnimations.Add((TotalAnimationsWeight, animation));
            TotalAnimationsWeight += animation.ProbabilityCof;
        }
    }

    public CelebrationAnimation GetRandomAnimation()
    {
        float weight = Chance.Range(0, TotalAnimationsWeight);
        int last = 0;
        for (int i = 1; i < birthdayTypeAnimations.Count && birthdayTypeAnimations[i].Start <= weight; i++) last = i;
        return birthdayTypeAnimations[last].Animation;
    }
}
