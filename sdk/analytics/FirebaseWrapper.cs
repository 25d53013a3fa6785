namespace KamoKIDS;

/// <summary>The door to the analytics service for the game's own statistics. This program reports nothing to it.</summary>
public static class FirebaseWrapper
{
    public static void TrackEvent(string _category, string _action, string _label, double _value) { }
    /// <summary>An event with a name of its own and one text parameter.</summary>
    public static void TrackEvent(string _name, string _parameter, string _value) { }
}
