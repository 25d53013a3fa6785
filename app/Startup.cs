using KamoKIDS;

namespace Crownlings;

/// <summary>Puts the layers together for a run, lowest first, and opens the first scene.</summary>
public static class Startup
{
    /// <summary>Holds the objects that live as long as the run.</summary>
    private const string LASTING = "Lasting";

    /// <summary>The scenes that make up the first picture.</summary>
    public static string[] FirstScenes(StartOptions options) => [LASTING, options.Scene ?? nameof(Scenes.KamoKIDSIntro)];

    public static void Begin(StartOptions options)
    {
        SdkStartup.BeforeFirstScene();
        HouseholdScript.AddLines();
        SceneLoader.Load(LASTING);
        SceneLoader.Loaded += BeginServices;
        string first = options.Scene ?? nameof(Scenes.KamoKIDSIntro);
        if (Enum.TryParse(first, out Scenes scene) && scene > Scenes.KamoKIDSIntro) SceneLoader.Loaded += ChangeScene;
        else SceneLoader.Load(first);

        static void BeginServices(Scene lasting, bool isAdditive)
        {
            SceneLoader.Loaded -= BeginServices;
            SdkStartup.AfterFirstScene();
        }

        void ChangeScene(Scene lasting, bool isAdditive)
        {
            SceneLoader.Loaded -= ChangeScene;
            SceneTransitionController.instance.ChangeScene(scene);
        }
    }
}
