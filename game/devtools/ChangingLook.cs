/// <summary>Moves one number of its picture's material there and back, so that a gallery shows all it can do.</summary>
public sealed class ChangingLook : Component
{
    /// <summary>The name that its effect knows, or "offset".</summary>
    public string property = "";
    public float from, to = 1, seconds = 1;

    private Material look = null!;

    public override void OnCreated()
    {
        Image picture = GetComponent<Image>()!;
        look = picture.Material = picture.Material!.Copy(Name);
    }

    public override void OnFrame()
    {
        float share = Clock.GameTime / seconds % 2;
        float value = float.Lerp(from, to, share > 1 ? 2 - share : share);
        if (property == "offset") look.Offset = new Vector2(value, value);
        else look.SetFloat(property, value);
    }
}
