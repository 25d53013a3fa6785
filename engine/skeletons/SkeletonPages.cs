namespace Engine;

/// <summary>
/// The pages on which the pictures of all figures in a scene lie side by side, so that a figure is one draw call whatever it wears.
/// A scene's figures are gathered and laid out together; what is put on later goes into the free rest. The next scene begins anew.
/// </summary>
public static class SkeletonPages
{
    private sealed class State
    {
        public readonly PicturePage[] Pages = [new(isLarge: false), new(isLarge: true)];
        public int Generation = 1;
        public bool IsWatching;
    }

    private static readonly PerRun<State> state = new();

    /// <summary>Everything that was asked for can be drawn.</summary>
    public static bool IsReady => !state.Value.Pages[0].IsBusy && !state.Value.Pages[1].IsBusy;

    /// <summary>For a cover that hides the scene until everything that was asked for can be drawn. A stepped run goes on without its pictures.</summary>
    public static IEnumerator<Wait> Arrive()
    {
        while (!Run.Options.IsStepped && !IsReady) yield return Wait.NextFrame;
    }

    /// <summary>Makes the page for figures now: that takes long, and later something moves on the screen.</summary>
    public static void Prepare()
    {
        if (Drawing.IsOn) state.Value.Pages[0].Prepare();
    }

    /// <summary>Grows when the pages are emptied: whoever is still there asks again.</summary>
    internal static int Generation => state.Value.Generation;

    /// <summary>Wants everything that a skin can show to lie on a page until the next scene.</summary>
    public static void Ask(Skin skin) => Ask(skin, seen: null, isLarge: false);

    /// <param name="seen">What the figure shows instead until then. Its pictures stay, too.</param>
    /// <param name="isLarge">For close-ups, twice as fine.</param>
    internal static void Ask(Skin skin, Skin? seen, bool isLarge)
    {
        if (Drawing.IsOn) state.Value.Pages[isLarge ? 1 : 0].Ask(skin, seen);
    }

    /// <summary>Everything that a skin can show is there to be drawn.</summary>
    internal static bool Has(Skin skin, bool isLarge)
    {
        for (int i = 0; i < skin.Count; i++)
            if (skin[i].Attachment.Picture is { Store: not null, Number: >= 0 } picture && !picture.Place(isLarge).Material.IsAlive) return false;
        return true;
    }

    /// <summary>Once a frame, when all figures have been moved.</summary>
    internal static void Fill()
    {
        State now = state.Value;
        if (!now.IsWatching)
        {
            now.IsWatching = true;
            SceneLoader.Loaded += (_, isAdditive) => { if (!isAdditive) Renew(); };
        }
        foreach (PicturePage page in now.Pages) page.Fill();
    }

    private static void Renew()
    {
        state.Value.Generation++;
        foreach (PicturePage page in state.Value.Pages) page.Clear();
    }
}
