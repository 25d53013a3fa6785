namespace Engine;

/// <summary>How what is drawn mixes with what lies behind it.</summary>
public enum Blend { Cover, Erase, Multiply, Sum }

/// <summary>What forces a new draw call: texture, mask, blending, effect. Shared by whoever looks alike, compared by reference.</summary>
public class Material : Asset
{
    /// <summary>With none, the sprite or whatever else wears the material brings its own.</summary>
    public Texture? Texture { get; set; }
    /// <summary>Multiplied with the colour of what wears it.</summary>
    public Color Color { get; set; } = Color.White;
    public Blend Blend { get; set; }

    public Material Copy(string name)
    {
        Material copy = (Material)MemberwiseClone();
        copy.Name = name;
        return copy;
    }
}
