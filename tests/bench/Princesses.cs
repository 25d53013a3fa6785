using KamoKIDS;
using SdkRoot = KamoKIDS.KamoKIDS;

namespace Bench;

/// <summary>What a household costs that lives by itself: states, bodies, talks, moods and bones.</summary>
public static class Princesses
{
    public static IEnumerable<Row> Rows =>
    [
        new("20 princesses living in a room", 1, static () =>
        {
            SdkStartup.BeforeFirstScene();
            new SceneObject("KamoKIDS").AddComponent<SdkRoot>().Enabled = false; // it would save the time played now and then
            Assets.Load<Template>("core/Household")!.Root.Copy();
            HouseholdScript.Fill(20);
            SceneLoader.Load("GalleryPrincesses");
            return static () =>
            {
                GameLoop.Step(1d / 60);
                Drawing.DrawFrame();
                GameLoop.End();
            };
        }),
    ];
}
