namespace Engine;

/// <summary>A scene on its way in or out.</summary>
public sealed class SceneOperation : IOperation
{
    internal enum Kind { Single, Additive, Leave }

    /// <summary>How far a scene comes that is ready and only waits to be let in.</summary>
    private const float READY = 0.9f;

    private readonly List<Asset> inUse = [];
    private Task? preparation;
    private IEnumerator<List<SceneObject>?>? making;
    private int known, loaded;

    internal SceneOperation(string name, Kind what) => (Name, What) = (name, what);

    public string Name { get; }
    /// <summary>0 to 1. It stops at 0.9 until the scene may appear.</summary>
    public float Progress { get; private set; }
    public bool IsDone { get; private set; }
    /// <summary>Held back, a prepared scene waits; the old one goes on.</summary>
    public bool MayActivate { get; set; } = true;
    public bool IsCancelled { get; private set; }
    /// <summary>The loaded scene; none before it appears, or when it cannot be loaded.</summary>
    public Scene? Scene { get; internal set; }

    internal Kind What { get; }
    internal bool IsInBackground { get; init; }
    internal bool WorksPicturesOut { get; init; }
    /// <summary>The roots of its objects, if they were made ahead.</summary>
    internal List<SceneObject>? Drafts => making?.Current;

    /// <summary>Nobody wants the scene any more: it does not appear, and what was prepared for it may go.</summary>
    public void Cancel() => IsCancelled = true;

    /// <summary>Reads and decodes everything beside the game; true once the scene is ready and may appear.</summary>
    internal bool Prepare()
    {
        preparation ??= SceneLoader.IsDefined(Name) ? Task.CompletedTask : MainThread.RunBeside(Load);
        if (IsCancelled) return preparation.IsCompleted; // it still adds to what is in use
        bool isReady = preparation.IsCompleted && AreDraftsMade() && !Uploads.IsBusy;
        Progress = isReady ? READY : 0.99f * READY * Volatile.Read(ref loaded) / Math.Max(1, Volatile.Read(ref known));
        return isReady && MayActivate;
    }

    /// <summary>Makes as many of its objects as the frame has time for.</summary>
    private bool AreDraftsMade()
    {
        if (!preparation!.IsCompletedSuccessfully || SceneLoader.IsDefined(Name)) return true;
        making ??= SceneLoader.FindFile(Name).Data.MakeStepByStep().GetEnumerator();
        while (making.Current is null && making.MoveNext())
            if (FrameShare.IsLong) return false;
        return true;
    }

    private void Load()
    {
        SceneFile scene = SceneLoader.FindFile(Name);
        Queue<(Type Type, string Path)> waiting = new(scene.Data.References);
        HashSet<(Type, string)> seen = [.. waiting];
        inUse.Add(scene);
        while (waiting.TryDequeue(out (Type Type, string Path) next))
        {
            Volatile.Write(ref known, seen.Count);
            if (Assets.Load(next.Type, next.Path) is { } asset)
            {
                inUse.Add(asset);
                if (asset is Template { Data: { } template })
                    foreach ((Type, string) needed in template.References)
                        if (seen.Add(needed)) waiting.Enqueue(needed);
            }
            Volatile.Write(ref loaded, seen.Count - waiting.Count);
        }
        if (!WorksPicturesOut) return;
        foreach (Texture texture in inUse.OfType<Sprite>().Select(static sprite => sprite.Texture).Distinct()) texture.WorkAhead();
    }

    internal void Finish()
    {
        Progress = 1;
        inUse.Clear();
        making = null;
        IsDone = true;
    }
}
