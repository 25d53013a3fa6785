/// <summary>Knows which games the player can play, and lists them.</summary>
public abstract class GamesManager : Component
{
    public abstract void ShowGames();
    public abstract void RefreshUnlockedGameCount();
    /// <summary>Lets a bubble point at a new game, if there is one.</summary>
    public abstract void TryShowNotification();
}
