namespace KamoKIDS;

/// <summary>Measures the frame rate of each minute and of the whole run.</summary>
public static class FPSTrackerController
{
    public static void Init() { }
    public static void Update() { }
}
