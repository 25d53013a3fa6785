/*
 * Looks for a scene file for each member of the enumeration but None, and reports a missing one
 * where the code declares the member.
 */
using GameScenes = global::Scenes;

namespace ContentBuild.Checks;

/// <summary>Every scene that the game can go to needs its file.</summary>
internal sealed class SceneCheck : IContentCheck
{
    public IEnumerable<Gap> Find(ContentTree tree)
    {
        foreach (GameScenes scene in Enum.GetValues<GameScenes>().Where(static scene => scene != GameScenes.None))
        {
            // The slash makes the whole file name count: OldMain.scene does not stand in for
            // Main.scene.
            if (tree.WithEnding($"/{scene}.scene").Any()) continue;
            (string code, int line) = Code.Find(tree, typeof(GameScenes), scene.ToString());
            yield return new Gap(code, line, $"there is no {scene}.scene");
        }
    }
}
