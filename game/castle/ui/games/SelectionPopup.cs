/// <summary>Asks who comes along into a game.</summary>
public abstract class SelectionPopup : PopupController
{
    /// <summary>Somebody was chosen, or the popup was closed.</summary>
    public Action? OnActionPerformed { get; set; }
    /// <summary>It was closed without a choice.</summary>
    public bool CharacterSelectionClosed { get; protected set; }
    /// <summary>How many could come along.</summary>
    public abstract int CandidateCount { get; }
}
