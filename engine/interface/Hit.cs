namespace Engine;

/// <summary>Something under a finger, and the point where it was met.</summary>
public readonly record struct Hit(SceneObject Object, Vector3 Point);

/// <summary>Can be asked what lies under a point of the window.</summary>
public interface IRaycaster
{
    /// <summary>Adds what it finds, foremost first.</summary>
    /// <param name="pixel">Counted from the lower left.</param>
    void Raycast(Vector2 pixel, List<Hit> hits);
}
