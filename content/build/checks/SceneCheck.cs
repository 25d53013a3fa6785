using GameScenes = global::Scenes;

namespace ContentBuild.Checks;

/// <summary>Every scene that the game can go to needs its file, with more in it than a name and a way back.</summary>
internal sealed class SceneCheck : IContentCheck
{
    private const string BARE = "core/BareScene";

    public IEnumerable<Gap> Find(ContentTree tree)
    {
        foreach (GameScenes scene in Enum.GetValues<GameScenes>().Where(static scene => scene != GameScenes.None))
        {
            string? file = tree.WithEnding($"/{scene}.scene").FirstOrDefault();
            if (file is not null && !tree.ReadText(file).Contains(BARE, StringComparison.Ordinal)) continue;
            (string code, int line) = Code.Find(tree, typeof(GameScenes), scene.ToString());
            yield return new Gap($"Scenes.{scene}", code, line, file is null ? $"there is no {scene}.scene" : $"{file} is still bare");
        }
    }
}
