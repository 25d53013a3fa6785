namespace Engine;

/// <summary>A scene as it lies in the built content, ready to be loaded any number of times.</summary>
internal sealed class SceneFile(byte[] data) : Asset
{
    public SceneData Data { get; } = new(data);
}
