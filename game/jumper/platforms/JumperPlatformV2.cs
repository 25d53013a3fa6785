/// <summary>Something to stand on, for a while at least. Its template says what kind it is.</summary>
public class JumperPlatformV2 : Component
{
    private const string SQUEEZE_TRIGGER = "ActivateSqueze";

    /// <summary>Cracked, but it holds.</summary>
    public bool isBroken;
    /// <summary>Gives way at once.</summary>
    public bool isFake;
    /// <summary>Falls to pieces under her.</summary>
    public bool isCollapsing;
    /// <summary>For how many seconds it carries her.</summary>
    public float collapseTime = 2;
    /// <summary>The first one stays to the last.</summary>
    public SceneObject[] brokenParts = [];
    public Animator? animator;
    /// <summary>What it was made from.</summary>
    [NotData] public Template? kind;

    private readonly List<int> brokenPartIndexList = [];
    private SceneObject? gift, coin;
    private float collapseTimer, partCollapseTime;
    private int partToBreak;
    private bool hasAnimal;

    public bool IsPlatformBroken => isBroken;
    public bool IsPlatformFake => isFake;
    public bool IsPlatformCollapsing => isCollapsing;
    public SceneObject? Gift { get => gift.OrNone; set => gift = value; }
    public SceneObject? Coin { get => coin.OrNone; set => coin = value; }
    /// <summary>Told the number of the platform's object; answers whether she fell.</summary>
    public Func<int, bool>? OnCollapse { get; set; }
    /// <summary>It belongs to the way that is always there.</summary>
    public bool IsCorrectPath { get; set; }

    /// <summary>She stands on it.</summary>
    public bool HasAnimal
    {
        get => hasAnimal;
        set
        {
            if (!hasAnimal) MinigameSounds.JumpPlatform.Play();
            animator.OrNone?.SetTrigger(SQUEEZE_TRIGGER);
            hasAnimal = value;
        }
    }

    public override void OnCreated() => partCollapseTime = collapseTime / Math.Max(1, brokenParts.Length);

    /// <summary>It stands in its place as new.</summary>
    public override void OnEnabled()
    {
        brokenPartIndexList.Clear();
        for (int i = 1; i < brokenParts.Length; i++) brokenPartIndexList.Add(i);
        foreach (SceneObject part in brokenParts) part.Active = true;
        (collapseTimer, partToBreak, hasAnimal, IsCorrectPath) = (0, 0, false, false);
    }

    public override void OnFrame()
    {
        if (!isCollapsing || !hasAnimal) return;
        collapseTimer += Clock.FrameTime;
        if (partToBreak < brokenParts.Length && collapseTimer >= partCollapseTime * (partToBreak + 1)) BreakNext();
        if (collapseTimer >= collapseTime && OnCollapse is { } collapse && collapse(Object.Id)) hasAnimal = false;
    }

    /// <summary>Shows that a piece breaks off.</summary>
    protected virtual void BreakPart(int index) { }

    private void BreakNext()
    {
        partToBreak++;
        if (brokenPartIndexList.Count == 0)
        {
            BreakPart(0);
            return;
        }
        int place = Chance.Range(0, brokenPartIndexList.Count);
        BreakPart(brokenPartIndexList[place]);
        brokenPartIndexList.RemoveAt(place);
    }
}
