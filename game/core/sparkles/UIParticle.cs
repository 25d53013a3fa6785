/// <summary>A sparkle that flies out of a burst and is used again for the next.</summary>
public sealed class UIParticle : Component
{
    [Data] public Image Image { get; set; } = null!;
    public Vector3 ScaleIncrement { get; set; }
    public Vector3 PositionIncrement { get; set; }
    public float TimePassed { get; set; }

    public void Init(Transform parent, Sprite? sprite)
    {
        Transform.SetParent(parent);
        Image.Sprite = sprite;
    }
}
