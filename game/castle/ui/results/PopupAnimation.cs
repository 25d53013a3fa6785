/// <summary>The popups of a mini-game, as the princess beside them sees it.</summary>
public enum PopupAnimState { Empty = 0, WatchAd = 1, Lose = 2, Win = 3 }

/// <summary>What the princesses beside a popup of a mini-game do.</summary>
public sealed class PopupAnimation
{
    public PopupAnimState state;
    /// <summary>One for each figure.</summary>
    public List<ClipReference> animationReferenceAssets = [];

    public PopupAnimState State => state;
    public IReadOnlyList<ClipReference> AnimationReferences => animationReferenceAssets;
}
