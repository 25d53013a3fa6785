/// <summary>Knows which games the player can play, and lists them.</summary>
public abstract class GamesManager : Component
{
    public abstract void ShowGames();
    public abstract void RefreshUnlockedGameCount();
}
