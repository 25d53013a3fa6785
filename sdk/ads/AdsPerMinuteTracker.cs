namespace KamoKIDS;

/// <summary>Reports how many ads a new player has seen after so many minutes of play.</summary>
public static class AdsPerMinuteTracker
{
    public static void Init() { }
    public static void Update() { }
    /// <summary>Stores what was counted.</summary>
    public static void OnApplicationQuit() { }
}
