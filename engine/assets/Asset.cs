namespace Engine;

/// <summary>Something loaded from the built content: a picture, a sound, a skeleton, a template, a table.</summary>
public abstract class Asset : IDestroyable
{
    /// <summary>The last part of its path.</summary>
    public string Name { get; internal set; } = "";
    /// <summary>The path under which the game asks for it.</summary>
    public string Path { get; internal set; } = "";
    public bool IsDestroyed { get; private set; }

    /// <summary>The asset with which it shares a file. While one of them is in use, all of them stay.</summary>
    internal Asset? Home { get; set; }
    /// <summary>The other assets of its file.</summary>
    internal Dictionary<string, Asset>? Parts { get; set; }

    /// <summary>Gives back what it holds outside the managed memory. From now on it counts as none.</summary>
    public void Release()
    {
        if (IsDestroyed) return;
        IsDestroyed = true;
        OnReleased();
    }

    protected virtual void OnReleased() { }

    public override string ToString() => Path.Length > 0 ? Path : Name;
}

/// <summary>An asset whose file holds others, as a page holds pictures. The game asks for them by their own paths.</summary>
public interface IAssetGroup
{
    IEnumerable<(string Path, Asset Asset)> Parts { get; }
}
