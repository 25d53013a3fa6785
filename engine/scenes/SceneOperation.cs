namespace Engine;

/// <summary>A scene on its way in or out.</summary>
public sealed class SceneOperation : IOperation
{
    internal enum Kind { Single, Additive, Leave }

    /// <summary>How far a scene comes that is ready and only waits to be let in.</summary>
    private const float READY = 0.9f;

    internal SceneOperation(string name, Kind what) => (Name, What) = (name, what);

    public string Name { get; }
    /// <summary>0 to 1. It stops at 0.9 until the scene may appear.</summary>
    public float Progress { get; private set; }
    public bool IsDone { get; private set; }
    /// <summary>Held back, a prepared scene waits; the old one goes on.</summary>
    public bool MayActivate { get; set; } = true;
    /// <summary>The loaded scene; none before it appears, or when it cannot be loaded.</summary>
    public Scene? Scene { get; internal set; }

    internal Kind What { get; }
    internal bool IsInBackground { get; init; }

    internal bool Prepare()
    {
        Progress = READY;
        return MayActivate;
    }

    internal void Finish()
    {
        Progress = 1;
        IsDone = true;
    }
}
