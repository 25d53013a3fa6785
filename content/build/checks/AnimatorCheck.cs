using ContentBuild.Scenes;
using Engine;

namespace ContentBuild.Checks;

/// <summary>Whatever the clips of an animator move is there, and every state that another one leads to.</summary>
internal sealed class AnimatorCheck : IContentCheck
{
    public IEnumerable<Gap> Find(ContentTree tree)
    {
        foreach (string file in tree.WithEnding(".scene").Concat(tree.WithEnding(".template")))
        {
            byte[] built = File.ReadAllBytes(Path.Combine(tree.Built, file));
            if (!Array.Exists(new BuiltData(built).Types, static one => one.Type == typeof(Animator))) continue;
            foreach (Animator animator in new SceneData(built).Make().SelectMany(static root => root.GetComponentsInChildren<Animator>(withInactive: true)))
                foreach ((string word, string sentence) in Mistakes(animator))
                    yield return new Gap($"content/{file}", 1, $"The animator of {animator.Object.Path}: {sentence}");
        }
    }

    private static IEnumerable<(string Word, string Sentence)> Mistakes(Animator animator)
    {
        if (!animator.states.IsAlive) yield break; // the program gives them
        Dictionary<string, AnimatorState> states = animator.states.States;
        foreach (string path in states.Values.SelectMany(static state => state.Keys.Keys).Distinct())
        {
            string? mistake = null;
            try { AnimatedNumber.Find(animator.Object, path); }
            catch (ContentError error) { mistake = error.Message; }
            if (mistake is not null) yield return (path, mistake);
        }
        IEnumerable<string?> followers = states.Values.SelectMany(static state => state.On.Values.Append(state.Then));
        foreach (string name in followers.Concat(animator.states.Always.Values).Append(animator.states.Start).OfType<string>().Distinct())
            if (!states.ContainsKey(name)) yield return (name, $"there is no state '{name}'.{Nearest.Hint(name, states.Keys)}");
    }
}
