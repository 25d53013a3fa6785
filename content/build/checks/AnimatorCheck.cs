using Engine;

namespace ContentBuild.Checks;

/// <summary>Whatever the clips of an animator move is there, and every state that another one leads to.</summary>
internal sealed class AnimatorCheck : IObjectCheck
{
    public bool Concerns(Type component) => component == typeof(Animator);

    public IEnumerable<Gap> Find(string file, string text, IEnumerable<SceneObject> objects) =>
        from animator in objects.SelectMany(static one => one.Components).OfType<Animator>()
        from sentence in Mistakes(animator)
        select new Gap($"content/{file}", 1, $"The animator of {animator.Object.Path}: {sentence}");

    private static IEnumerable<string> Mistakes(Animator animator)
    {
        if (!animator.states.IsAlive) yield break; // the program gives them
        Dictionary<string, AnimatorState> states = animator.states.States;
        foreach (string path in states.Values.SelectMany(static state => state.Keys.Keys).Distinct())
        {
            // C# allows no yield return inside a try that has a catch, so the message is carried
            // out in this variable.
            string? mistake = null;
            try { AnimatedNumber.Find(animator.Object, path); }
            catch (ContentError error) { mistake = error.Message; }
            if (mistake is not null) yield return mistake;
        }
        IEnumerable<string?> followers = states.Values.SelectMany(static state => state.On.Values.Append(state.Then));
        // A state without a follower gives null here; OfType drops it before the lookup.
        foreach (string name in followers.Concat(animator.states.Always.Values).Append(animator.states.Start).OfType<string>().Distinct())
            if (!states.ContainsKey(name)) yield return $"there is no state '{name}'.{Nearest.Hint(name, states.Keys)}";
    }
}
