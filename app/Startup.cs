using KamoKIDS;

namespace Crownlings;

/// <summary>Puts the layers together for a run, lowest first, and opens the first scene.</summary>
public static class Startup
{
    public static void Begin(StartOptions options)
    {
        SdkStartup.BeforeFirstScene();
        SceneLoader.Load(options.Scene ?? "Meadow");
    }
}
