namespace Engine;

/// <summary>How what is drawn mixes with what lies behind it.</summary>
public enum Blend
{
    Cover,
    /// <summary>Takes away what lies behind where the picture is solid.</summary>
    Erase,
    /// <summary>Colours what lies behind, as glass does.</summary>
    Multiply,
    /// <summary>Adds its light.</summary>
    Sum,
}

/// <summary>
/// What forces a new draw call: textures, blending, effect. Shared by whoever looks alike, compared by reference.
/// What an effect needs is set by name; each <see cref="Effect"/> says which names it knows.
/// </summary>
public sealed class Material : Asset
{
    internal static readonly Material SheetBegin = new("(sheet begins)"), SheetEnd = new("(sheet ends)");

    public Material() { }

    public Material(string name, Effect? effect = null)
    {
        Name = name;
        if (effect is not null) Effect = effect;
    }

    public Effect Effect { get; set; } = Effect.Plain;
    public Blend Blend { get; set; }
    /// <summary>"_MainTex". With none, the sprite or whatever else wears the material brings its own.</summary>
    public Texture? Texture { get; set; }
    /// <summary>"_Color", multiplied with the colour of what wears it.</summary>
    public Color Color { get; set; } = Color.White;
    /// <summary>How far the main texture has moved: 1 is its whole width or height, to the left and down.</summary>
    public Vector2 Offset { get; set; }
    /// <summary>How often the main texture is repeated across the picture.</summary>
    public Vector2 Tiling { get; set; } = Vector2.One;

    /// <summary>What its effect asks for besides, by name.</summary>
    public Dictionary<string, Color> Colors { get; set; } = [];
    public Dictionary<string, float> Numbers { get; set; } = [];
    /// <summary>Content gives textures as pictures.</summary>
    public Dictionary<string, Sprite> Pictures
    {
        get;
        set
        {
            field = value;
            foreach ((string name, Sprite picture) in value) SetTexture(name, picture.Alone);
        }
    } = [];

    private readonly Dictionary<string, Texture?> textures = [];

    /// <summary>A texture that its effect works out from what was set.</summary>
    internal Texture? Made
    {
        get;
        set
        {
            if (!ReferenceEquals(field, value)) field.OrNone?.Release();
            field = value;
            IsChanged = false;
        }
    }

    /// <summary>Something was set since <see cref="Made"/>.</summary>
    internal bool IsChanged { get; private set; } = true;

    public Material Copy(string name)
    {
        Material copy = new(name, Effect)
        {
            Blend = Blend,
            Texture = Texture,
            Color = Color,
            Offset = Offset,
            Tiling = Tiling,
            Colors = new(Colors),
            Numbers = new(Numbers),
        };
        foreach ((string known, Texture? texture) in textures) copy.textures[known] = texture;
        return copy;
    }

    /// <summary>White unless set.</summary>
    public Color GetColor(string name) => name == "_Color" ? Color : Colors.GetValueOrDefault(name, Color.White);

    public void SetColor(string name, Color color)
    {
        IsChanged = true;
        if (name == "_Color") Color = color;
        else Colors[name] = color;
    }

    /// <summary>0 unless set.</summary>
    public float GetFloat(string name) => Numbers.GetValueOrDefault(name);

    public void SetFloat(string name, float number)
    {
        IsChanged = true;
        Numbers[name] = number;
    }

    /// <summary>None unless set.</summary>
    public Texture? GetTexture(string name) => name == "_MainTex" ? Texture : textures.GetValueOrDefault(name);

    public void SetTexture(string name, Texture? texture)
    {
        IsChanged = true;
        if (name == "_MainTex") Texture = texture;
        else textures[name] = texture;
    }

    protected override void OnReleased() => Made.OrNone?.Release();
}
