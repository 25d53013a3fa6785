namespace Engine;

/// <summary>Loads and leaves scenes by name.</summary>
public static class SceneLoader
{
    /// <summary>Once a frame, before anything steps: carries out what was asked for.</summary>
    internal static void GoOn() { }
}
