/// <summary>The club's cat, who lives in every room that has a place for her.</summary>
public abstract class KMCCatBehaviour : Component
{
    /// <summary>How she is, as saved games hold it.</summary>
    public abstract string SaveState { get; }

    /// <param name="saveState">How she was when the room was left; none the first time.</param>
    public abstract void Init(string? saveState);

    /// <summary>Brings her to where the player looks.</summary>
    public abstract bool MoveCatOnScreen();
}
