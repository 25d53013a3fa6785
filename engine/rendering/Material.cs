namespace Engine;

/// <summary>What forces a new draw call: texture, mask, blending, effect. Shared by whoever looks alike, compared by reference.</summary>
public class Material : IDestroyable
{
    public string Name { get; set; } = "";
    public Texture? Texture { get; set; }
    public bool IsDestroyed { get; private set; }

    public Material Copy(string name) => new() { Name = name, Texture = Texture };
    public void Destroy() => IsDestroyed = true;
}
