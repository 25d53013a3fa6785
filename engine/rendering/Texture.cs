namespace Engine;

/// <summary>Pixels on the graphics card; without a window only their size.</summary>
public class Texture(int width, int height) : Asset
{
    public int Width => width;
    public int Height => height;
}
